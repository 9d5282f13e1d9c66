"""Fights are won by aiming and, where bombs fall, lost by rubbing one spot; their enemies are large enough to aim at; no level hurts at once.

LEVELS=all plays every fight of the map, and the start of every level.
"""
import os
import tempfile
from xml.etree import ElementTree

from player import Player, map_levels

EVERY_LEVEL = os.getenv('LEVELS') == 'all'
LONGEST = 150                           # seconds of a level
STROKE, BETWEEN_STROKES = 0.1, 0.2      # seconds; with the frames of pressing and lifting, three strokes a second
REACH, LEAST_HEIGHT = 120, 100          # ahead of the hero, as in design/make_levels.py; of 1280
SAFE_START = 3                          # seconds: the goal is shown for half of them
FIRST_ENEMY = 5                         # seconds until it can be struck, unless a story is told
AMBUSH, AMBUSHERS = 830, 7              # its length, and how many wait there
SPOTS = ((0, 200), (0, 100), (0, 0), (0, -150), (-150, 60), (150, 60))
WIDE = 0, 120, 160                      # the third is half the stroke: it meets whatever comes, from lane to lane
WITH_BOMBS = [int(row.findtext('id')) for row in ElementTree.parse('content/tables/gamelevel.xml').getroot()
              if ';Bomb,' in row.findtext('addObject', '')]
WITH_BUS = {16, 20, 35}                 # check_bosses.py plays those
FIGHTS = sorted({int(row.findtext('levelId')) for row in ElementTree.parse('content/tables/EnemyAttribute.xml').getroot()} - WITH_BUS)


def play(level, move):
    """Repeats a move until the level is won or lost. Returns the hearts that are left, 0 when it isn't won."""
    with tempfile.TemporaryDirectory() as data, Player(data) as player:
        player.strengthen(level)
        player.start(level)
        hero = player.finish(move, LONGEST)
        return hero['hp'] * hero['goal']['completed']


def overlaps(a, b):
    return a[0] < b[2] and b[0] < a[2] and a[1] < b[3] and b[1] < a[3]


def aim(player):
    """One short stroke across the nearest enemy, unless a bomb is in the way."""
    targets = player.say('targets')['targets']
    bombs = [target['box'] for target in targets if target['name'] == 'Bomb']
    for target in sorted((target for target in targets if target['worthABlow'] and target['ahead'] <= REACH), key=lambda target: target['ahead']):
        left, bottom, right, top = target['box']
        if top < bottom:                # behind the camera, which shows a find from close by
            continue
        assert top - bottom >= LEAST_HEIGHT, f'too small to aim at: {target}'
        x, y = (left + right) / 2, (bottom + top) / 2
        if abs(x) < 320 and not any(overlaps((x - 50, y - 10, x + 50, y + 90), bomb) for bomb in bombs):
            player.say(f'drag {x - 35} {y} {x + 35} {y} {STROKE}')
            return player.say(f'seconds {BETWEEN_STROKES}')['time']
    return player.say('seconds 0.1')['time']


def rub(x, y, half=110):
    def move(player):
        for side in (half, -half):
            player.say(f'drag {x - side} {y} {x + side} {y - 10} 0.15')
        return player.say('frames 1')['time']
    return move


def go_up_and_down(player):
    for low, high in ((-60, 220), (220, -60)):
        player.say(f'drag 0 {low} 0 {high} 0.15')
    return player.say('frames 1')['time']


def press_space(player):
    player.say('key Space')
    return player.say('seconds 0.3')['time']


def hurt_at_start(player, level):
    player.start(level)
    player.say(f'seconds {SAFE_START}')
    hero = player.hero()
    return hero['hp'] < hero['maxHp']


def has_enemy_soon(player, level):
    player.start(level)
    begun = player.say('frames 1')['time']
    while player.say('seconds 0.1')['time'] < begun + FIRST_ENEMY:
        if any(target['worthABlow'] for target in player.say('targets')['targets']):
            return True
    return False


def fight_ambush(player):
    """Lets the autoplayer reach the endless run's first ambush, and aims through it. Returns the hero before and after."""
    player.start('endless')
    player.say('autoplay on')
    while not any(widget['path'].endswith('ambush/banner') for widget in player.say('widgets')['widgets']):
        assert player.say('seconds 0.25')['time'] < LONGEST, 'no ambush is announced'
    player.say('autoplay off')
    before = player.hero()
    while player.hero()['at'][2] < before['at'][2] + AMBUSH and player.hero()['state'] != 'dead':
        aim(player)
    player.say('autoplay on')
    player.say('seconds 2')
    return before, player.hero()


if __name__ == '__main__':
    for number in FIGHTS if EVERY_LEVEL else (18, 22, 32):
        assert play(number, aim), f'level {number} is not won by aiming'
        for spot in (*SPOTS, WIDE) if number in WITH_BOMBS else ():
            assert not play(number, rub(*spot)), f'level {number} is won by rubbing at {spot}'
    for number in WITH_BOMBS if EVERY_LEVEL else (28,):
        aimed, blind = play(number, aim), play(number, go_up_and_down)
        assert aimed > blind + 1, f'level {number} leaves {aimed} hearts to who aims, and {blind} to a finger that only goes up and down'
    assert play(28, press_space), 'level 28 is not won with the keyboard'

    with tempfile.TemporaryDirectory() as folder, Player(folder) as runner:
        met, left = fight_ambush(runner)
        assert left['hp'] == met['hp'] and left['kills'] - met['kills'] == AMBUSHERS and left['speed'] >= met['speed'], (met, left)

    with tempfile.TemporaryDirectory() as folder, Player(folder) as idler:
        for number in [level for level in map_levels() if level > 0] if EVERY_LEVEL else (3, 5, 7, 21, 22, 26, 28, 29, 32, 38):
            for _ in range(2):          # a level's story is told only the first time
                assert not hurt_at_start(idler, number), f'level {number} hurts in its first seconds'
        for number in (5, 8, 37):
            idler.start(number)         # tells its story
            assert has_enemy_soon(idler, number), f'level {number} begins with an empty road'
