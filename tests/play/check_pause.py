"""A paused run stands still: whatever lies on the road or flies above it is where it was when he comes back, and silent meanwhile.

LEVELS=all pauses every level of the map; LEVELS=12,30 does so with these.
"""
import os
import re
import tempfile
from pathlib import Path

from player import Player, map_levels

KINDS = {'doors of spikes': 17, 'all enemies': 15, 'the escort': 16, 'the toad on the bus': 20, 'the stone boss': 30, 'waves': 39}
CHOSEN = os.getenv('LEVELS', '')
LEVELS = KINDS.values() if not CHOSEN else map_levels() if CHOSEN == 'all' else map(int, CHOSEN.split(','))
OF_A_LEVEL = {'finish', 'story_mark'}   # obstacles that don't stand alone
SOURCES = {path.stem: path.read_text() for path in sorted(Path('content/world/obstacles').glob('*.xml')) if path.stem not in OF_A_LEVEL}
AHEAD, MOMENTS = 420, 5                 # of the hero. He is paused so often on the way there, on which they wake
PAUSE = 'GamePauseUI'
RUNS, RESTS = 1.7, 1.3                  # seconds
PAUSES = 24
OF_SCREENS = 'music/', 'screens/', 'talk/'      # sounds that may go on
WITH_OFFER = 4                          # the first level in which a fallen hero is offered a revival


def world(player):
    """What the hero may still meet; the road on which he came goes soon after he has left it."""
    return {(each['path'], *each['low'], *each['high']) for each in player.say('volumes')['volumes'] if 'startRoad' not in each['path']}


def restless(player, seconds=0):
    """What of the run still sounds, although it has rested for that long: it loops, or has begun meanwhile."""
    return {each['name'] for each in player.say('sounds')['sounds']
            if not each['name'].startswith(OF_SCREENS) and (each['loops'] or each['time'] < seconds)}


def rest(player, where):
    """Pauses the run, if he can stop now, and compares what is there before and after. Answers whether he could."""
    player.say('key Escape')
    player.say('frames 6')
    if PAUSE not in player.say('screens')['screens']:
        return False
    before = world(player)
    player.say(f'seconds {RESTS}')
    moved = world(player) ^ before
    assert not moved, f'{where}: in a paused run these move: ' + ', '.join(map(str, sorted(moved)))
    assert not (heard := restless(player, RESTS)), f'{where}: in a paused run these sound: {heard}'
    player.say('tap btnContinue')
    return True


def pause_often(level):
    with tempfile.TemporaryDirectory() as data, Player(data) as player:
        player.say('drawing off')
        player.strengthen(level)
        player.start(level)
        rests = 0
        player.say('autoplay on')
        for _ in range(PAUSES):
            player.say(f'seconds {RUNS}')
            player.follow_guide()
            hero = player.hero()
            if hero['state'] == 'dead' or hero['goal']['completed']:
                break
            rests += rest(player, f'level {level}')
        assert rests, f'level {level} was never paused'


def every_obstacle():
    """All at once, one in the other."""
    with tempfile.TemporaryDirectory() as data, Player(data) as player:
        player.start(1)
        for name in SOURCES:
            player.say(f'lay {name} 1 {AHEAD}')
        for _ in range(MOMENTS):
            player.say('seconds 0.3')
            assert rest(player, 'every obstacle')


def rumbling_obstacles():
    """Each with a sound that goes round and round is heard while it moves, and no longer."""
    rumbling = [name for name, source in SOURCES.items() if re.search('<AudioSource[^>]* loop="true"', source)]
    assert rumbling
    for name in rumbling:
        with tempfile.TemporaryDirectory() as data, Player(data) as player:
            player.start(WITH_OFFER)
            player.say(f'lay {name} 0 {AHEAD}')
            player.until(lambda: restless(player))
            assert rest(player, name)
            player.say('frames 6')
            assert restless(player), f'{name} stays silent after a pause'
            player.say('fall')
            player.say('seconds 3')
            assert 'NoteUpgradeUI' in player.say('screens')['screens']
            assert not restless(player), f'{name} is heard while a revival is offered'


every_obstacle()
rumbling_obstacles()
for number in LEVELS:
    pause_often(number)
