# What ./play and ./test share: they find out what is missing, fetch it, and say plainly when that can't be done.
# Sourced from the top folder of the source tree.

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 NPM_CONFIG_UPDATE_NOTIFIER=false
stamps=build/stamps

fail() {
    echo "$1" >&2
    exit 1
}

# is_current NAME PATH...: nothing below the paths has changed since "mark_current NAME".
is_current() {
    local stamp="$stamps/$1"
    shift
    [ -e "$stamp" ] && [ -z "$(find "$@" \( -name bin -o -name obj -o -name node_modules \) -prune -o -newer "$stamp" -print -quit)" ]
}

# The time counts at which the work began: a file that was saved meanwhile is newer.
mark_begin() { mkdir -p "$stamps" && touch "$stamps/$1.begun"; }
mark_current() { mv "$stamps/$1.begun" "$stamps/$1"; }

# run WHAT COMMAND...: shows the output of a command only when it fails, with the likely reason first.
run() {
    local what=$1 log
    shift
    log=$(mktemp)
    if "$@" >"$log" 2>&1; then rm -f "$log"; return; fi
    if grep -qiE 'no space left|disk quota' "$log"; then
        echo "$what failed: the disk is full. Rendmark needs about 1 GB; free some space and try again." >&2
    elif grep -qiE 'NU1301|ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ETIMEDOUT|Temporary failure|Could not resolve' "$log"; then
        echo "$what failed: a package registry can't be reached. Connect to the network and try again." >&2
    else
        grep -E 'error|^E:' "$log" | sort -u | head -20 >&2 || tail -20 "$log" >&2
        echo "$what failed." >&2
    fi
    rm -f "$log"
    exit 1
}

need_sdk() {
    command -v dotnet >/dev/null && dotnet --list-sdks | grep -q '^10\.' && return
    fail "Rendmark needs the .NET 10 SDK: get it from https://dotnet.microsoft.com/download/dotnet/10.0 and try again."
}

# Fonts and icons come from npm packages. The build fetches them too, but can't say as plainly what it lacks.
need_art() {
    [ art/node_modules/.package-lock.json -nt art/package-lock.json ] && return
    command -v npm >/dev/null || fail \
        "Rendmark needs npm for its fonts and icons. It comes with Node.js from https://nodejs.org; Debian has a package npm. Get it and try again."
    echo "Fetching fonts and icons..."
    run "Fetching fonts and icons" npm ci --prefix art --no-audit --no-fund
    touch art/node_modules/.package-lock.json
}

# need_libraries [PACKAGE...]: the system libraries that a window needs, and these packages.
need_libraries() {
    [ "$(uname)" = Linux ] || return 0
    local missing=("$@") known
    known=$(/sbin/ldconfig -p)
    while read -r library package; do
        [[ $known == *"$library"* ]] || missing+=("$package")
    done <<'END'
libicuuc.so libicu
libGL.so.1 libgl1
libX11.so.6 libx11-6
libXrandr.so.2 libxrandr2
libXinerama.so.1 libxinerama1
libXcursor.so.1 libxcursor1
libXi.so.6 libxi6
libXext.so.6 libxext6
libXfixes.so.3 libxfixes3
libasound.so.2 libasound2
END
    [ -n "$(find /usr/lib -path '*/dri/*_dri.so' -print -quit 2>/dev/null)" ] || missing+=(libgl1-mesa-dri)
    [ ${#missing[@]} -eq 0 ] || install_packages "${missing[@]}"
}

install_packages() {
    command -v apt-get >/dev/null || fail "These system libraries are missing: $*. Install them and try again."
    local as_root=() names
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || fail "Install these packages as root and try again: $(package_names "$@")"
        as_root=(sudo)
    fi
    echo "Installing system libraries: $*"
    run "Fetching the list of packages" "${as_root[@]}" apt-get update -q
    read -ra names <<<"$(package_names "$@")"
    run "Installing ${names[*]}" "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -qy --no-install-recommends "${names[@]}"
}

# Some packages carry a version or an addition in their names, which differ between systems.
package_names() {
    local name
    for name in "$@"; do
        case $name in
            libicu)
                # Nothing is found before the list of packages was fetched; this one brings the right one along.
                name=$(apt-cache pkgnames libicu | grep -E '^libicu[0-9]+$' | sort -V | tail -n 1)
                echo "${name:-libicu-dev}"
                ;;
            libasound2) apt-cache pkgnames libasound2t64 | grep -x libasound2t64 || echo libasound2 ;;
            *) echo "$name" ;;
        esac
    done | xargs
}

# Without a display a virtual one takes its place. Sets the array "screen" to what goes before a command.
need_display() {
    screen=()
    local tools=()
    if [ "$(uname)" = Linux ] && [ -z "${DISPLAY:-}" ]; then
        screen=(xvfb-run -a -s "-screen 0 1920x1080x24")
        command -v xvfb-run >/dev/null || tools+=(xvfb)
        command -v xauth >/dev/null || tools+=(xauth)
    fi
    need_libraries "${tools[@]}"
}

build_packs() {
    local builder=$1
    is_current packs content "$(dirname "$builder")"/*.dll && return
    echo "Building the content packs..."
    mark_begin packs
    "$builder" content packs || exit 1
    mark_current packs
}
