# The English speakers.
#
# voice: of flite. size: above 1 a smaller body, so a younger voice. pitch: in hertz, and how far it moves around it
# (rms has a pitch of his own, 105 times the size). pace: above 1 slower. tone: effects of sox; "even" lifts quiet
# words towards the loud ones.
even="norm -3 compand 0.001,0.1 6:-70,-75,-45,-45,-30,-22,0,-10 0 -90 0.003"
declare -A speakers=(
  #          voice size pitch range pace tone
  [narrator]="slt 0.91 185 26 1.25 treble 2"
  [mother]="  slt 0.90 210 34 1.20 bass 3"
  [granny]="  slt 0.86 195 34 1.35 bass 2 tremolo 5.5 15"
  [dabbet]="  slt 0.99 285 36 1.22 treble 2"
  [fennett]=" slt 1.00 235 42 1.25 treble 4"
  [pipkin]="  awb 1.13 232 38 1.28 treble 2 $even"
  [grandpa]=" awb 0.94 112 18 1.18 bass 1 treble 2 $even"
  [baby]="    awb 1.30 350 45 1.25 treble 1 $even"
  [father]="  rms 0.95 100 0 1.15 bass 1 treble 2"
  [founder]=" rms 1.00 105 0 1.10 treble 2"
  [wenlo]="   rms 1.15 121 0 1.22 bass 3"
  [egg]="     kal16 1.15 260 34 1.20 echo 0.9 0.8 28 0.3 $even"
)

speak() { # speaker words file
  local words=$2 kept=9999 voice size pitch range pace start end
  read -r voice size pitch range pace tone <<<"${speakers[$1]}"
  [[ $words =~ ^([0-9.]+)x\ (.*) ]] && pace="$pace * ${BASH_REMATCH[1]}" words=${BASH_REMATCH[2]}

  # flite tells when each sound ends: the first is silence, the last one kept ends the clip.
  [[ $words == *'|'* ]] && kept=$(flite -voice "$voice" -t "${words%%|*}" -ps -o /dev/null | tr ' ' '\n' | grep -vcE '^(pau)?$')
  # Said twice: a toddler needs half a second to take in a word, so short ones come slower the second time.
  for _ in measured final; do
    read -r start end < <(flite -voice "$voice" -t "${words//|/}" -psdur -o "$3.wav" \
      --setf duration_stretch="$(calc "print $size * $pace")" \
      --setf int_f0_target_mean="$(calc "print $pitch / $size")" \
      --setf int_f0_target_stddev="$(calc "print $range / $size")" |
      awk -v RS=' ' -v kept="$kept" -F: 'NR == 1 { start = $2 } $2 && $1 != "pau" && n++ < kept { end = $2 }
        END { print start - 0.02, end + 0.02 }')
    pace=$(calc "s = 0.5 * $size / ($end - $start); print $pace * (s > 1.5 ? 1.5 : s > 1 ? s : 1)")
  done
  sox "$3.wav" "$3" trim "$start" "=$end" gain -6 speed "$size"
}
