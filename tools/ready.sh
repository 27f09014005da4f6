# What play, test, bench and drive share: bringing what is missing and building what has changed. They source it from the project's folder.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en

# Asked for as LIBRARY=PACKAGE. Only Linux lacks any; a machine without them is told what to type.
need_libraries() {
    [ "$(uname)" = Linux ] || return 0
    local known each missing=()
    known=$(PATH=$PATH:/sbin:/usr/sbin ldconfig -p 2>/dev/null)
    for each in "$@"; do
        [[ $known == *"${each%%=*}"* ]] || missing+=("${each#*=}")
    done
    [ ${#missing[@]} = 0 ] || install_packages "${missing[@]}"
}

install_packages() {
    local as=()
    [ "$(id -u)" = 0 ] || as=(sudo -n)
    echo "Installing $*" >&2
    "${as[@]}" apt-get -qq -o DPkg::Lock::Timeout=120 update >/dev/null 2>&1 </dev/null
    DEBIAN_FRONTEND=noninteractive "${as[@]}" apt-get -qq -o DPkg::Lock::Timeout=120 install --no-install-recommends "$@" >/dev/null 2>&1 </dev/null ||
        echo "That did not work here. On Debian and its relatives: sudo apt-get install $*" >&2
}

# build PROJECT WHERE: builds the project in this folder into bin/WHERE, unless nothing changed since the last time.
build() {
    local project=$1 where=bin/$2 log
    if ! command -v dotnet >/dev/null; then
        echo "Huebloom is built with the .NET 10 SDK, which is not here: https://dotnet.microsoft.com/download" >&2
        return 1
    fi
    mkdir -p "$where" "$project"/{bin,obj} src/*/{bin,obj}
    [ -f "$where.built" ] && [ -z "$(changed_since "$where.built" "$project")" ] && return
    touch "$where.started"
    tools/fonts/fetch >&2
    echo "Building Huebloom" >&2
    if ! log=$(dotnet publish "$project" -c Release -o "$where" -v quiet </dev/null 2>&1); then
        echo "$log" >&2
        return 1
    fi
    mv "$where.started" "$where.built"
}

changed_since() {
    find src "$2" global.json Directory.*.props \( -name bin -o -name obj \) -prune -o -newer "$1" -print | head -1
}
