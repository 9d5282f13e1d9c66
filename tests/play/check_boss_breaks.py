"""Fights are won although the window goes away at every turn and the pet strikes whenever it can,
after a battle and a fight that was left in its midst."""
import itertools
import tempfile

from check_bosses import LONGEST, fight
from player import Player

FIGHTS = {20: 11, 35: 8.5, 30: 10, 'boss': 10}      # level: the second, in a scene of its boss, at which it is left
PETS = itertools.cycle((32, 33, 36, 37))
PAUSE, HELP = 'GamePauseUI', 'NewYearActivityHelpPanel'
MOVES_BETWEEN = 17


def top(player):
    return next(name for name in reversed(player.say('screens')['screens']) if name != 'AlertTip')


def look_away(player):
    """For longer than any target or stone waits. Answers whether the run paused: in a lesson it waits anyway."""
    player.say('away')
    if top(player) != PAUSE:
        return False
    before = player.hero()
    player.say('seconds 3')
    after = player.hero()
    assert (after['hp'], after['at']) == (before['hp'], before['at']), f'the pause changes {before} to {after}'
    player.say('tap btnContinue')
    return True


def distracted(pauses):
    moves = itertools.count()

    def move(player):
        if top(player) == HELP:
            player.say('seconds 0.6')
            player.say('tap btnClose')
        if next(moves) % MOVES_BETWEEN == 0:
            pauses.append(look_away(player))
            for key in player.say('widgets')['widgets']:
                if key['name'] == 'btnPet' and key.get('enabled'):
                    player.say('tap {} {}'.format(*key['at']))
        return fight(player)
    return move


with tempfile.TemporaryDirectory() as folder, Player(folder) as somebody:
    somebody.strengthen(max(level for level in FIGHTS if level != 'boss'))
    somebody.say('battle')
    somebody.say('seconds 8')
    for level, midst in FIGHTS.items():
        somebody.start(level)
        somebody.say(f'seconds {midst}')
        somebody.say('away')
        somebody.say('seconds 1')
        somebody.say('tap btnHome')
        somebody.say('seconds 3')
        somebody.start(level)
        somebody.say(f'pet {next(PETS)} 6')
        paused = []
        last = somebody.finish(distracted(paused), LONGEST)
        assert last['goal']['completed'], f'level {level} is not won: {last}'
        assert sum(paused) > 2, f'level {level} does not pause'
