# What the commands share: bringing what is missing and, in the project's folder, building what has changed.
# --help shows the lines at the top of a command; play and drive leave it to their programs.
case ${0##*/}:${1-} in
    play:* | drive:*) ;;
    *:--help) [ -e "$0" ] || cd "$OLDPWD"; sed -n '2,/^[^#]/s/^# \{0,1\}//p' "$0"; exit ;;
esac

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en

# need THING=PACKAGE...: libraries, programs and files, and where Debian has them. Where they can't be installed, it names what is missing and fails.
# Other systems bring the libraries.
need() {
    local system libraries each thing missing=() as=()
    system=$(uname)
    [ "$system" != Linux ] || libraries=$(PATH=$PATH:/sbin:/usr/sbin ldconfig -p 2>/dev/null)
    for each in "$@"; do
        thing=${each%%=*}
        case $thing in
            *.so*) [ "$system" != Linux ] || [[ $libraries == *"$thing"* ]] ;;
            *) command -v "$thing" >/dev/null || [ -e "$thing" ] ;;
        esac || missing+=("$each")
    done
    [ ${#missing[@]} -gt 0 ] || return 0
    if [ "$system" != Linux ]; then
        echo "Missing here: ${missing[*]%%=*}" >&2
        return 1
    fi
    echo "Installing ${missing[*]#*=}" >&2
    [ "$(id -u)" = 0 ] || as=(sudo -n)
    local apt=("${as[@]}" env DEBIAN_FRONTEND=noninteractive apt-get -qq -o DPkg::Lock::Timeout=120 -o Acquire::Retries=3)
    { "${apt[@]}" update && "${apt[@]}" install --no-install-recommends "${missing[@]#*=}"; } >/dev/null 2>&1 </dev/null && return
    echo "That did not work here: ${missing[*]%%=*} missing. On Debian and its relatives: sudo apt-get install ${missing[*]#*=}" >&2
    return 1
}

# build PROJECT WHERE [FOLDER]: builds the project in this folder into bin/WHERE, unless nothing changed since the last time, also not in FOLDER.
# With kind=win-x64 before it for that kind of computer, with all that the program needs there.
build() { alone build_changed "$@"; }

# alone COMMAND...: two that build at once wait for each other, where the system has a way to; what they start must not keep the lock.
alone() {
    mkdir -p bin
    exec 9>bin/lock
    ! command -v flock >/dev/null || flock 9
    "$@" 9>&-
    local status=$?
    exec 9>&-
    return $status
}

build_changed() {
    local project=$1 where=bin/$2 each log
    if ! command -v dotnet >/dev/null; then
        echo "Huebloom is built with the .NET 10 SDK, which is not here: https://dotnet.microsoft.com/download" >&2
        return 1
    fi
    # These would be made by the build, and their folders would count as changed.
    for each in src/*/ "$project"/; do mkdir -p "$where" "${each}bin" "${each}obj"; done
    [ -f "$where/.built" ] && [ -z "$(changed_since "$where/.built" "$project" "${@:3}")" ] && return
    touch "$where/.started"
    tools/fonts/fetch >&2
    echo "Building Huebloom" >&2
    if ! log=$(dotnet publish "$project" -c Release ${kind:+-r "$kind" --self-contained} -o "$where" -v quiet </dev/null 2>&1); then
        echo "$log" >&2
        return 1
    fi
    grep -o 'warning .*' <<<"$log" | sort -u >&2
    mv "$where/.started" "$where/.built"
}

changed_since() {
    local built=$1
    shift
    find src "$@" global.json Directory.*.props \( -name bin -o -name obj \) -prune -o -newer "$built" -print | head -1
}
