"""Each boss, the escort and the chase are lost by who does nothing, and won with real taps and slides, or with skills.

Winning again from the result screen is in check_replay.py.
"""
import itertools
import os
import tempfile

from player import Player

LEVELS = {'fleeing chest': 6, 'thief': 11, 'escort': 16, 'toad': 20, 'tree': 25, 'stone elder': 30, 'giant': 35, 'elder at a run': 40, 'throne': 43}
CHASE = 11                              # it is steered, as any road
LONGEST = 220                           # seconds of a level


def fight(player):
    """Taps a target if there is one, else slides across the nearest thing that can be struck. Returns the time."""
    for widget in player.say('widgets')['widgets']:
        if widget['name'] == 'target' and widget.get('enabled'):
            player.say('tap {} {}'.format(*widget['at']))
            return player.say('seconds 0.25')['time']
    for target in sorted((target for target in player.say('targets')['targets'] if target['worthABlow']), key=lambda target: target['ahead']):
        left, bottom, right, top = target['box']
        x, y = (left + right) / 2, (bottom + top) / 2
        if abs(x) < 250 and -380 < y < 480:         # clear of the display's keys
            player.say(f'drag {x - 35} {y} {x + 35} {y} 0.1')
            return player.say('seconds 0.15')['time']
    return player.say('seconds 0.1')['time']


def idle(player):
    return player.say('seconds 1')['time']


def with_skills():
    """A move that fires one of the hero's powers every few seconds, whatever the boss is doing."""
    powers = itertools.cycle(('1', '2', 'mech', 'super'))

    def move(player):
        player.say(f'skill {next(powers)}')
        return player.say('seconds 4.3')['time']
    return move


if __name__ == '__main__':
    for number in map(int, os.getenv('LEVELS').split(',')) if os.getenv('LEVELS', 'all') != 'all' else LEVELS.values():
        with tempfile.TemporaryDirectory() as folder, Player(folder, '--seed', '1') as somebody:
            somebody.strengthen(number)
            somebody.start(number)
            assert somebody.finish(idle, LONGEST)['state'] == 'dead', f'level {number} is won by doing nothing'
            somebody.start(number)
            somebody.say(f'autoplay {"on" if number == CHASE else "off"}')
            last = somebody.finish(idle if number == CHASE else fight, LONGEST)
            assert last['goal']['completed'], f'level {number} is not won: {last}'
            somebody.start(number)
            somebody.say('autoplay on')
            last = somebody.finish(with_skills(), LONGEST)
            assert last['goal']['completed'], f'level {number} is not won with skills: {last}'
