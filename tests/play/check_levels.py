"""A level of each kind is won by who plays well, with a hero as strong as the map advises, and lost by who does nothing.

LEVELS=all plays every level of the map. The same seed gives the same run.
"""
import os
import tempfile
from xml.etree import ElementTree

from player import Player

KINDS = {'coins': 3, 'distance': 29, 'any enemy': 32, 'crows': 2, 'carriers': 5, 'planes': 10, 'stone men': 15, 'flyers': 13, 'scrolls': 7,
         'holding out': 22, 'holding against stone men': 19, 'waves': 39, 'reward': -2, 'a lent pet': 9,
         'a fork and a hill': 4, 'a fork in the royal city': 41}
HARMLESS = {-2}                         # nothing on its road can hurt
LONGEST = 150                           # seconds of a level
LEVELS = [int(row.findtext('levelID')) for row in ElementTree.parse('content/tables/littleLevel.xml').getroot()]


def play(player, level, skilled):
    """Answers the hero at the goal, at his death, or when the time is over."""
    player.strengthen(level)
    player.start(level)
    player.say(f'autoplay {"on" if skilled else "off"}')
    for _ in range(LONGEST):
        player.say('seconds 1')
        player.follow_guide()
        hero = player.hero()
        if hero['state'] == 'dead' or hero['goal']['completed']:
            break
    return hero


def second_level(seed):
    with tempfile.TemporaryDirectory() as data, Player(data, '--seed', seed) as player:
        return play(player, 2, True)


for number in [level for level in LEVELS if level > 0] if os.getenv('LEVELS') == 'all' else KINDS.values():
    with tempfile.TemporaryDirectory() as folder, Player(folder, '--seed', '1') as somebody:
        end = play(somebody, number, True)
        assert end['goal']['completed'] and end['coins'] > 0, f'level {number} is not won: {end}'
        if number in KINDS.values() and number not in HARMLESS:
            end = play(somebody, number, False)
            assert end['state'] == 'dead' and not end['goal']['completed'], f'level {number} is not lost: {end}'

assert second_level('7') == second_level('7') != second_level('8')
