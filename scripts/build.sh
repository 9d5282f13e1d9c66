# Shared by ./play and ./test: installs what is missing, then builds. Costs seconds when nothing changed.
set -euo pipefail
cd "$(dirname "${BASH_SOURCE[0]}")/.."
export CCACHE_BASEDIR=$PWD CCACHE_NOHASHDIR=1 JOBS=${JOBS:-$(nproc)}

say() { printf '\033[1m%s\033[0m\n' "$*"; }

install_missing() {
    local wanted missing
    wanted=$(grep -v '^#' packages.txt)
    missing=$(comm -13 <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' 2>/dev/null | sed -n 's/^installed //p' | sort -u) <(sort -u <<<"$wanted"))
    [ -n "$missing" ] || return 0
    say "Installing $(wc -w <<<"$missing") packages"
    local root=
    [ "$(id -u)" = 0 ] || root=sudo
    $root apt-get update -qq
    # shellcheck disable=SC2086
    DEBIAN_FRONTEND=noninteractive $root apt-get install -y -qq --no-install-recommends $missing >/dev/null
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
