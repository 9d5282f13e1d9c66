"""On a bend, a hill and a fork, each skill hits what stands on his road within its reach, and at a stop the stone men beside him.

The hero lets it go as he comes to the place. Every obstacle in reach has to be gone before he gets there; those on a fork's other branch
don't count. SKILLS=all plays all skills, and SKILLS="pet *; super skill" those so named in crossings.py. SEED=7 lays other roads.
"""
import concurrent.futures
import fnmatch
import os
import sys
import tempfile

from crossings import DEEDS, MAMMOTH
from player import Player

SEED, ROADS = int(os.getenv('SEED', 1)), 30    # the first road, and how many may be tried
# The level, and how far along its road. Some roads have nothing there, or no hill.
PLACES = {'bend': (12, 2110), 'hill': (4, 5590), 'fork': (4, 2880)}
STOP = 19                               # its goal counts the stone men
NEAR, FAR = 50, 340                     # ahead of him: what stands between them is in reach
TURNED = 250                            # What flies straight on misses an obstacle so far ahead.
METEORS, BOLTS = 'hero 102 weapon 3 skill 1', 'hero 103 weapon 3 skill 2'
COMES_DOWN = {METEORS: 0.6, BOLTS: 0.6}                                # seconds. What he reaches sooner he knocks away himself.
GIANTS = {'hero 101 weapon 3 skill 2', f'pet {MAMMOTH}'}               # strike only what they run into
MECH, HIDES = 'mech', 'hero 102 weapon 3 skill 2'                      # strike nobody by themselves
ALL = [name for name in DEEDS if ('weapon 3 skill' in name or name.startswith('pet ') or name in (MECH, 'super skill')) and name != HIDES]
# One of each that moves in a way of its own: a wave, stars, a giant, meteors, rows of shots, a rolling coin and a swooping cloud
CHOSEN = f'hero 100 weapon 3 skill 1; hero 101 weapon 3 skill ?; {METEORS}; pet 31; pet 34; pet 36; super skill'
STEP, LONGEST = 0.04, 60                # seconds between two looks, and of a run
FALLS = 5                               # seconds until each skill has struck
REACHED = 8                             # units before an obstacle
OTHER_BRANCH = 60                       # so far beside him when he gets there


def obstacles(game, here):
    """How far ahead those are that still stand, by their place."""
    found = {}
    for volume in game.say('volumes')['volumes']:
        low, high = volume['low'], volume['high']
        if 'zhangai' in volume['path'] and any(f'_{way}_' in volume['path'] for way in ('round', 'jump', 'slide')):
            found[(low[0] + high[0]) / 2, low[2]] = low[2] - here
    return found


def start(game, level, skill, seed=SEED):
    deed = DEEDS[skill]
    for command in filter(None, ('drawing off', deed.before, f'seed {seed}')):
        game.say(command)
    game.start(level, deed.hero)
    game.say('autoplay on 4 0 0')


def wait(game, true):
    end = game.say('frames 1')['time'] + LONGEST
    while not true():
        assert game.say(f'seconds {STEP}')['time'] < end, 'he never comes to it'


def come_to(game, skill, place, seed):
    """What then stands in his reach, and how far ahead; nothing if this road leads straight to it."""
    level, at = PLACES[place]
    start(game, level, skill, seed)
    wait(game, lambda: game.hero()['at'][2] >= at)
    near = {where: ahead for where, ahead in obstacles(game, game.hero()['at'][2]).items() if NEAR < ahead < FAR}
    return near if game.say('view')['bent'] and max(near.values(), default=0) > TURNED else {}


def spared(game, skill, left):
    """How far ahead of him stood what he then came to."""
    assert game.say(DEEDS[skill].does).get('ok', True), f'the run refuses {skill}'
    begun = game.say('frames 1')['time']
    while left:
        now = game.say(f'seconds {STEP}')['time'] - begun
        assert now < LONGEST, f'he stands still after {skill}'
        x, _, here = game.hero()['at']
        standing = obstacles(game, here)
        left = {where: ahead for where, ahead in left.items() if where in standing}
        for where in [where for where in left if standing[where] < REACHED]:
            ahead = left.pop(where)
            if abs(where[0] - x) < OTHER_BRANCH and now > COMES_DOWN.get(skill, 0):
                yield ahead


def spared_on(place, skill):
    for seed in range(SEED, SEED + ROADS):
        with tempfile.TemporaryDirectory() as data, Player(data) as game:
            if left := come_to(game, skill, place, seed):
                return list(spared(game, skill, left))
    raise AssertionError(f'no road has an obstacle on a {place}')


def fells_stone_man(game, skill):
    """The first one, as soon as a finger could strike him."""
    start(game, STOP, skill)
    wait(game, lambda: 'stop' in game.say('view')['holds'])
    game.say('autoplay off')
    wait(game, lambda: any(target['name'] == 'StoneEnemy' for target in game.say('targets')['targets']))
    game.say(DEEDS[skill].does)
    game.say(f'seconds {FALLS}')
    return game.hero()['goal']['done'] > 0


def play(skill):
    found = []
    for place in () if skill in GIANTS else PLACES:
        found += [f'{skill} spares an obstacle on a {place}, {ahead:.0f} ahead' for ahead in spared_on(place, skill)]
    with tempfile.TemporaryDirectory() as data, Player(data) as game:
        if skill != MECH and not fells_stone_man(game, skill):
            found.append(f'{skill} spares a stone man')
    return found


if __name__ == '__main__':
    wanted = os.getenv('SKILLS', CHOSEN)
    skills = [skill for skill in ALL if wanted == 'all' or any(fnmatch.fnmatch(skill, name.strip()) for name in wanted.split(';'))]
    assert skills, f'no skill is called {wanted}'
    with concurrent.futures.ThreadPoolExecutor(int(os.getenv('JOBS', 3))) as games:
        found = [fault for faults in games.map(play, skills) for fault in faults]
    print(*found, f'{len(skills)} skills, {len(found)} faults', sep='\n')
    sys.exit(bool(found))
