"""A level of each kind is won by who plays well, with a hero as strong as the map advises, and lost by who does nothing.

LEVELS=all plays every level of the map, and finds the runes that they promise; LEVELS=12,44 does so for these. The same
seed gives the same run.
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
ROWS = ElementTree.parse('content/tables/littleLevel.xml').getroot()
CHOSEN = os.getenv('LEVELS', '')
LEVELS = [row for row in ROWS if int(row.findtext('levelID')) > 0 and (CHOSEN == 'all' or row.findtext('levelID') in CHOSEN.split(','))]
assert LEVELS or not CHOSEN, f'the map has no level {CHOSEN}'
WITH_RUNES = [int(row.findtext('levelID')) for row in LEVELS if row.findtext('droplist')]
RUNE = 'fushi'                          # at the end of their names on the road
TRIES = 6                               # a scroll may lie where the rune would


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


def passes_rune(level, seed):
    with tempfile.TemporaryDirectory() as data, Player(data, '--seed', seed) as player:
        player.strengthen(level)
        player.start(level)
        player.say('autoplay on')
        runes = set()                   # how far they lie along the road
        while 'GameLevelOverPanel' not in player.say('screens')['screens'] and player.hero()['state'] != 'dead':
            player.say('seconds 1')
            player.follow_guide()
            runes |= {thing['at'][2] for thing in player.say('things')['things'] if thing['name'].endswith(RUNE)}
            if runes and player.hero()['at'][2] > min(runes):
                return True
    return False


def second_level(seed):
    with tempfile.TemporaryDirectory() as data, Player(data, '--seed', seed) as player:
        return play(player, 2, True)


for number in [int(row.findtext('levelID')) for row in LEVELS] if CHOSEN else KINDS.values():
    with tempfile.TemporaryDirectory() as folder, Player(folder, '--seed', '1') as somebody:
        end = play(somebody, number, True)
        assert end['goal']['completed'] and end['coins'] > 0, f'level {number} is not won: {end}'
        if number in KINDS.values() and number not in HARMLESS:
            end = play(somebody, number, False)
            assert end['state'] == 'dead' and not end['goal']['completed'], f'level {number} is not lost: {end}'

for number in WITH_RUNES:
    assert any(passes_rune(number, str(seed)) for seed in range(1, TRIES + 1)), f'level {number} promises a rune that nobody can reach'

once = second_level('7')
assert once == second_level('7')
assert any(second_level(seed) != once for seed in ('8', '9', '10', '11'))   # two seeds may happen to end alike
