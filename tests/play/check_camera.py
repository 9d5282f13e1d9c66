"""The picture never jumps while the hero runs: not where an ambush begins or ends, nor when he becomes a giant or himself again, nor
where a road parts, bends or climbs.

Each step of a run is looked at. A failure tells its moment, and where in the picture he was before and after.
"""
import concurrent.futures
import tempfile

from player import Player

STEP = 0.02                             # seconds
# From one step to the next: up and aside in units of the canvas, which is 1280 high and 720 wide; a share of his size.
MOST_LEAP, MOST_ASIDE, MOST_GROWTH = 20, 45, 0.07
MOVES = {'jump', 'springboard', 'super skill', 'mech', 'win camera'}    # he leaps by himself, or another camera leads
WAITS = 0.5                             # seconds in which the pet makes a giant of him
MAMMOTH = 35
# level, seconds, when he becomes a giant
RUNS = ('endless', 68, []), ('endless', 68, [12, 54]), ('endless', 68, [59]), ('4', 64, [40]), ('4', 24, [21])


def leapt(before, now, calm):
    return (abs(now['aside'] - before['aside']) > MOST_ASIDE
            or (calm and (abs(now['soles'] - before['soles']) > MOST_LEAP or abs(now['tall'] / before['tall'] - 1) > MOST_GROWTH)))


def leaps(level, seconds, changes):
    with tempfile.TemporaryDirectory() as data, Player(data) as player:
        player.say('drawing off')
        player.say(f'pet {MAMMOTH}')
        player.start(level)
        player.say('autoplay on')
        before, calm = None, 0
        for step in range(round(seconds / STEP)):
            time = step * STEP
            if changes and time >= changes[0]:
                changes = changes[1:]
                player.say('tap btnPet')
                calm = time + WAITS
            player.say(f'seconds {STEP}')
            now = player.say('view')
            if before and not MOVES & set(now['effects']) and not now['holds'] and leapt(before, now, time > calm):
                yield (f'level {level}, {time:.2f} s, at {now["at"]} on {now["road"]}: from {before["aside"]} {before["soles"]} '
                       f'to {now["aside"]} {now["soles"]}, {before["tall"]} to {now["tall"]} tall')
            before = now


if __name__ == '__main__':
    with concurrent.futures.ThreadPoolExecutor(2) as games:
        found = [leap for some in games.map(lambda run: [*leaps(*run)], RUNS) for leap in some]
    assert not found, '\n'.join(['', *found])
