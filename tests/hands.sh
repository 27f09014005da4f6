# What tests/window, tests/wine and tests/archive share: a virtual screen of 1600 x 900, a real mouse on it, and checks that are counted. They source it from the project's folder, after tools/ready.sh.
if [ "$(uname)" != Linux ]; then
    echo "This plays on a screen that nobody sees, which needs Linux" >&2
    exit 1
fi
need libGL.so.1=libgl1 Xvfb=xvfb xdotool=xdotool compare=imagemagick || exit 1
work=$(mktemp -d)
leave() { kill $game $helpers 2>/dev/null; rm -rf "$work"; }
trap leave EXIT
passed=0 failed=0

check() {
    if eval "$2"; then
        passed=$((passed + 1))
    else
        failed=$((failed + 1))
        echo "Not so: $1"
    fi
}

# The last line of a test.
sum_up() {
    [ "$failed" = 0 ] || cat "$work/log"
    echo "$passed passed, $failed failed"
    [ "$failed" = 0 ]
}

patiently() { for _ in {1..200}; do eval "$1" && return; sleep 0.1; done; return 1; }
said() { grep -qs "$1" "$work/log"; }
look() { import -window root "$work/$1.png"; }
differ() { compare -metric AE -fuzz 5% "$work/$1.png" "$work/$2.png" null: 2>&1 | awk '{ exit !($1 > 500) }'; }

# place X Y: from the game's units to the screen's.
place() { awk -v x="$1" -v y="$2" 'BEGIN { print int(800 + x * 1.40625), int(450 - y * 1.40625) }'; }

# Plays a level of Mode3-MatchTheShape with --seed 1: each of the three things below is tried on each silhouette above. What is wrong flies back.
play_level() {
    local thing silhouette part
    sleep 9 # the board comes, and things begin to wait
    for thing in -85 139 363; do
        for silhouette in -111 139 389; do
            xdotool mousemove $(place $thing -161) mousedown 1
            for part in 1 2 3 4 5; do
                xdotool mousemove $(place $((thing + (silhouette - thing) * part / 5)) $((-161 + 307 * part / 5)))
                sleep 0.05
            done
            xdotool mouseup 1
            sleep 1.5
        done
    done
}

mkfifo "$work/number"
Xvfb -displayfd 3 -screen 0 1600x900x24 -nolisten tcp 3>"$work/number" 2>/dev/null &
helpers=$!
read -r number <"$work/number"
export DISPLAY=:$number
