#!/bin/bash
# Without a display: the game opens as for a new player, plays its first level by itself, tells how it went and
# leaves pictures in build/shots.
set -euo pipefail
cd "$(dirname "$0")/.."
mkdir -p build/shots
data=$(mktemp -d)
trap 'rm -rf "$data"' EXIT
{
    printf 'frames 40\nshot build/shots/start.png\nframes 120\ntap toggle\ntap btnStart\n'
    printf 'seconds 5\nshot build/shots/title.png\n'
    printf 'tap btnAdventure\nseconds 1\nshot build/shots/heroes.png\ntap btnStartGame\nseconds 8\nshot build/shots/map.png\ntap level1\nseconds 1\ntap btnStar\nautoplay on\n'
    for picture in 1 2 3 4 5 6 7; do
        echo "seconds 6"
        echo "shot build/shots/level1-$picture.png"
    done
    printf 'until panel GameLevelOverPanel 30\nseconds 2.6\nshot build/shots/result.png\nhero\nstats\nquit\n'
} | build/release/threelanes --drive --offscreen --data "$data" --seed 1 "$@" 2>"$data/log" | python3 -c '
import json, sys
for line in sys.stdin:
    answer = json.loads(line)
    if "error" in answer:
        sys.exit("the game answered: " + answer["error"])
    if answer.get("hero"):
        hero = answer["hero"]
        goal = hero["goal"]
        print("The hero ran {distance} m, took {coins} coins and has {hp} of {maxHp} hearts left.".format(**hero))
        print("Goal {done} of {target}: {0}".format("reached" if goal["completed"] else "not reached yet", **goal))
    if "frameMs" in answer:
        print("A frame took {median} ms (median).".format(**answer["frameMs"]))
' || { cat "$data/log" >&2; exit 1; }
echo "Pictures: build/shots/start.png, title.png, heroes.png, map.png, level1-1.png to level1-7.png, result.png"
