"""The endless run never hangs, never drops the hero through the road, never hurts who plays well, and never leaves him idle for long.

Each seed leads through all places, until he is as fast as he gets. SEEDS=200 makes it a long run; SEEDS=17-17 plays one again.
"""
import os
import re
import tempfile
from itertools import groupby

from player import Player

LONGEST, LOOK_EVERY = 540, 2            # seconds
LEAST_WAY = 20                          # between two looks: a lesson holds him for a moment
MOST_IDLE = 1.5                         # seconds from one move to the next, on average behind the first land


def pace(seed, looks):
    """Prints how fast each land is, and how often it asks for a move. Answers what is wrong with that."""
    place = re.compile(r'scene_([a-z]+)')
    seconds, moves, paces = 0, 0, []
    for name, stretch in groupby(looks, lambda view: (place.match(view['road']) or ['', 'tunnel'])[1]):
        stretch = list(stretch)
        made, fastest = stretch[-1]['moves'] - stretch[0]['moves'], max(view['pace'] for view in stretch)
        spent = LOOK_EVERY * (len(stretch) - 1)
        print(f'seed {seed}: {name:8} {spent:3} s at up to {fastest:.0f}, a move every {spent / max(made, 1):.1f} s')
        if paces:
            seconds, moves = seconds + spent, moves + made
        if name != 'tunnel':
            paces.append(fastest)
    if paces != sorted(paces):
        return f'he slows down from land to land: {paces}'
    return f'a move only every {seconds / moves:.2f} s' if seconds > MOST_IDLE * moves else None


def fault(seed):
    with tempfile.TemporaryDirectory() as data, Player(data, '--seed', str(seed)) as player:
        player.start('endless')
        player.say('autoplay on')
        before, looks = player.hero(), []
        for time in range(0, LONGEST, LOOK_EVERY):
            player.say(f'seconds {LOOK_EVERY}')
            hero = player.hero()
            looks.append(player.say('view') | player.say('watched'))
            for what, happened in (('is hurt', hero['hp'] < before['hp'] or hero['state'] == 'dead'), ('falls', hero['at'][1] < -1),
                                   ('hangs', hero['at'][2] < before['at'][2] + LEAST_WAY)):
                if happened:
                    pace(seed, looks)
                    return f'seed {seed}: after {time} seconds he {what} on {looks[-1]["road"]} at {looks[-1]["along"]}: {hero}'
            before = hero
    wrong = pace(seed, looks)
    return wrong and f'seed {seed}: {wrong}'


*first, last = map(int, os.getenv('SEEDS', '2').split('-'))
faults = [found for seed in range(first[0] if first else 1, last + 1) if (found := fault(seed))]
assert not faults, '\n'.join(['', *faults])
