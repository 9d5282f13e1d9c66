#!/bin/bash
# Without a display: lets the game play by itself and leaves pictures in build/shots.
cd "$(dirname "$0")/.."
mkdir -p build/shots
data=$(mktemp -d)
trap 'rm -rf "$data"' EXIT
build/release/threelanes --drive --offscreen --data "$data" "$@" <<END
frames 90
shot build/shots/1.png
frames 60
shot build/shots/2.png
stats
quit
END
echo "Pictures: $PWD/build/shots"
