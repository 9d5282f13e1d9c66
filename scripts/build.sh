# Shared by ./play and ./test: installs what is missing, then builds. Costs seconds when nothing changed.
set -euo pipefail
cd "$(dirname "${BASH_SOURCE[0]}")/.."
export CCACHE_BASEDIR=$PWD CCACHE_NOHASHDIR=1 JOBS=${JOBS:-$(nproc)}

say() { printf '\033[1m%s\033[0m\n' "$*"; }

install_missing() {
    local wanted missing install root=
    wanted=$(grep -v '^#' packages.txt)
    mapfile -t missing < <(comm -13 <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' 2>/dev/null | sed -n 's/^installed //p' | sort -u) <(sort -u <<<"$wanted"))
    [ ${#missing[@]} -gt 0 ] || return 0
    install=(apt-get install --no-install-recommends "${missing[@]}")
    [ "$(id -u)" = 0 ] || root=sudo
    # Debian's installer sets up sudo only where root got no password.
    if [ -n "$root" ] && ! { command -v sudo && sudo true; } >/dev/null; then
        say "${#missing[@]} packages are missing, and you can't install them with sudo. Run this as root, then $0 again:"
        echo "apt-get update && ${install[*]}"
        exit 1
    fi
    say "Looking for ${#missing[@]} packages"
    $root apt-get update -qq
    say "Installing them and what they need, $($root env LC_ALL=C "${install[@]}" --assume-no | sed -n 's/^Need to get \(.*\) of archives.*/\1/p') to fetch: this takes some minutes"
    $root env DEBIAN_FRONTEND=noninteractive "${install[@]}" -y -qq >/dev/null
}

# configure FOLDER CMAKE OPTIONS...
configure() {
    [ -f "build/$1/build.ninja" ] || cmake -G Ninja -B "build/$1" "${@:2}" . >/dev/null
}

# build FOLDER TARGETS... -- CMAKE OPTIONS...
build() {
    local folder=build/$1 targets=() options=()
    shift
    while [ $# -gt 0 ] && [ "$1" != -- ]; do targets+=("$1"); shift; done
    [ $# = 0 ] || { shift; options=("$@"); }
    configure "${folder#build/}" "${options[@]}"
    say "Building $folder"
    if [ -t 1 ]; then
        ninja -C "$folder" -j "$JOBS" "${targets[@]}"
    else                               # a log needs no line for each file
        ninja -C "$folder" -j "$JOBS" "${targets[@]}" | sed -uE 's|^\[([1-9][0-9]*00)/([0-9]+)\].*|  \1 of \2|; /^(\[[0-9]+\/|ninja: (Entering|no work))/d'
    fi
}
