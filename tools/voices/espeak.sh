# The speakers of every other language.
#
# voice: a variant of espeak-ng. size: above 1 a smaller body, so a younger voice. pitch: 0 to 99. pace: words a minute.
# tone: effects of sox.
declare -A speakers=(
  #          voice size pitch pace tone
  [narrator]="f2 0.95 40 145 treble -2"
  [pipkin]="  f2 1.12 55 135 treble -2"
  [dabbet]="  f5 1.10 65 135 treble -3"
  [fennett]=" f5 1.03 50 135 treble -2"
  [wenlo]="   m1 0.97 30 140 bass 3 treble -2"
)

speak() { # speaker words file
  local voice size pitch pace seconds
  read -r voice size pitch pace tone <<<"${speakers[$1]}"
  # Said twice: a toddler needs half a second to take in a word, so short ones come slower the second time.
  for _ in measured final; do
    espeak-ng -v "$language+$voice" -p "$pitch" -s "$(calc "printf \"%d\", $pace / $size")" -w "$3.wav" "$2"
    sox "$3.wav" "$3" silence 1 0.01 0.3% reverse silence 1 0.01 0.3% reverse gain -6 speed "$size"
    seconds=$(soxi -D "$3")
    pace=$(calc "s = 0.5 / $seconds; print $pace / (s > 1.5 ? 1.5 : s > 1 ? s : 1)")
  done
}
