# Sourced by the scripts at the top: installs what is missing and builds a preset.

say() { printf '%s\n' "$*" >&2; }

install_missing_packages() {
    local package missing=() apt=(apt-get)
    while read -r package; do
        case $package in '' | '#'*) continue ;; esac
        [ "$(dpkg-query -W -f '${db:Status-Status}' "$package" 2>/dev/null)" = installed ] || missing+=("$package")
    done <"$top/tools/packages.txt"
    [ ${#missing[@]} -eq 0 ] && return

    say "These packages are missing and will be installed now: ${missing[*]}"
    if [ "$(id -u)" != 0 ]; then
        if ! command -v sudo >/dev/null; then
            say "That needs root. Run as root: apt-get install --no-install-recommends ${missing[*]}"
            exit 1
        fi
        apt=(sudo apt-get)
    fi
    "${apt[@]}" update -qq
    DEBIAN_FRONTEND=noninteractive "${apt[@]}" install -y -qq --no-install-recommends "${missing[@]}" >&2
}

# build PRESET [TARGET ...]
build() {
    local preset=$1 log="$top/build/$1.log"
    shift
    mkdir -p "$top/build"
    say "Building ($preset) ..."
    if ! { (cd "$top" && cmake --preset "$preset") &&
        cmake --build "$top/build/$preset" ${1:+--target "$@"}; } >"$log" 2>&1; then
        grep -E -A5 'error|Error|FAILED' "$log" | head -n 60 >&2
        say "The build failed; all of its output is in $log"
        exit 1
    fi
}
