"""The picture never jumps while the hero runs: not where an ambush begins or ends, nor when he becomes a giant or himself again, nor
where a road parts, bends or climbs, nor when he takes off or has won.

Each frame of a run is looked at, as it is drawn. A failure tells its moment, and where in the picture he was before and after.
"""
import concurrent.futures
import tempfile

from player import Player

FRAME = 1 / 60                          # seconds
# How far one frame may lie outside the pace of those around it: units of the canvas, which is 1280 high and 720 wide; and his way.
MOST = {'aside': 10, 'soles': 10, 'tall': 10, 'pet aside': 10, 'at': 1.5}
CUTS = {"super skill's close-up", 'mech'}       # another picture follows at once
MAMMOTH = 35
# level and hero, what is done before, seconds that nobody looks at and those that are, what is done when
RUNS = (
    ('endless', '', 0, 57, {}),
    ('endless', '', 0, 57, {10: 'tap btnPet', 45: 'tap btnPet'}),
    ('endless', '', 0, 57, {49: 'tap btnPet'}),
    ('endless', '', 47, 6, {0.3: 'skill super'}),       # as an ambush begins, and the view widens
    ('4', '', 0, 57, {33: 'tap btnPet'}),
    ('4', '', 0, 20, {5: 'skill super', 17.5: 'tap btnPet'}),
    ('4 103', 'give 103 1, upgrade 103 7', 0, 8, {}),
    ('30', '', 10, 28, {}),
)


def leap(places):
    """By how much the middle one of three steps is longer or shorter than both others."""
    first, step, last = (after - before for before, after in zip(places, places[1:]))
    return max(step - max(first, last), min(first, last) - step, 0)


def leaps(level, before, skipped, seconds, deeds):
    with tempfile.TemporaryDirectory() as data, Player(data) as player:
        player.say('drawing off')
        for command in filter(None, [f'pet {MAMMOTH}', *before.split(', ')]):
            player.say(command)
        player.start(level)
        player.say('autoplay on')
        player.say(f'seconds {skipped}')
        seen = []
        for frame in range(round(seconds / FRAME)):
            time = frame * FRAME
            for moment in [moment for moment in deeds if moment <= time]:
                assert player.say(deeds.pop(moment)) == {'ok': True}, f'{level} {moment}'
                seen = []               # it takes some frames
            player.say('frames 1')
            now = player.say('view')
            if not seen or CUTS & set(seen[-1]['effects']) != CUTS & set(now['effects']):
                seen = [now, now]
            seen = [*seen[-3:], now]
            for what in MOST:
                places = [view[what] for view in seen]
                if len(places) > 3 and leap(places) > MOST[what]:
                    yield f'level {level}, {time:.2f} s, at {now["at"]} on {now["road"]}: "{what}" goes from {places[0]} to {places[1:]}'


if __name__ == '__main__':
    with concurrent.futures.ThreadPoolExecutor(2) as games:
        found = [leap for some in games.map(lambda run: [*leaps(*run)], RUNS) for leap in some]
    assert not found, '\n'.join(['', *found])
