"""On a bend, a hill and a fork, each skill hits what stands on his road within its reach, and at a stop the stone men beside him.

The hero lets it go as he comes to the place. Every obstacle in reach has to be gone before he gets there; those on a fork's other branch
don't count. SKILLS=all plays all skills, and SKILLS="pet *; super skill" those so named in crossings.py.
"""
import concurrent.futures
import fnmatch
import os
import sys
import tempfile

from crossings import DEEDS, MAMMOTH
from player import Player

# The level, and how far along its road. What flies straight on from there misses the next obstacle.
PLACES = {'bend': (12, 2310), 'hill': (4, 5590), 'fork': (4, 2880)}
STOP = 19                               # its goal counts the stone men
NEAR, FAR = 50, 340                     # ahead of him: what stands between them is in reach
METEORS, BOLTS = 'hero 102 weapon 3 skill 1', 'hero 103 weapon 3 skill 2'
SPARED = {METEORS: 60, BOLTS: 60}       # They come down ahead of him, and spare what is so near.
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


def start(game, level, skill):
    deed = DEEDS[skill]
    for command in filter(None, ('drawing off', deed.before, 'seed 6')):
        game.say(command)
    game.start(level, deed.hero)
    game.say('autoplay on 4 0 0')


def wait(game, true):
    end = game.say('frames 1')['time'] + LONGEST
    while not true():
        assert game.say(f'seconds {STEP}')['time'] < end, 'he never comes to it'


def spared(game, skill, place):
    """How far ahead of him stood what he then came to."""
    level, at = PLACES[place]
    start(game, level, skill)
    wait(game, lambda: game.hero()['at'][2] >= at)
    left = {where: ahead for where, ahead in obstacles(game, game.hero()['at'][2]).items() if SPARED.get(skill, NEAR) < ahead < FAR}
    assert left, f'there is no obstacle on the {place}'
    assert game.say(DEEDS[skill].does).get('ok', True), f'the run refuses {skill}'
    end = game.say('frames 1')['time'] + LONGEST
    while left:
        assert game.say(f'seconds {STEP}')['time'] < end, f'he stands still on the {place}'
        x, _, here = game.hero()['at']
        standing = obstacles(game, here)
        left = {where: ahead for where, ahead in left.items() if where in standing}
        for where in [where for where in left if standing[where] < REACHED]:
            ahead = left.pop(where)
            if abs(where[0] - x) < OTHER_BRANCH:
                yield ahead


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
        with tempfile.TemporaryDirectory() as data, Player(data) as game:
            found += [f'{skill} spares an obstacle on a {place}, {ahead:.0f} ahead' for ahead in spared(game, skill, place)]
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
