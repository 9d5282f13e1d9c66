"""A level of each kind is won by who plays well, with a hero as strong as it expects, and lost by who does nothing.

LEVELS=all plays every level of the map, and finds the runes that they promise, and no others; LEVELS=12,30 does so for these. The same
seed gives the same run.
"""
import os
import re
import tempfile
from xml.etree import ElementTree

from player import Player, map_levels

KINDS = {'coins': 3, 'distance': 29, 'any enemy': 32, 'crows': 2, 'carriers': 5, 'planes': 10, 'stone men': 15, 'flyers': 13, 'scrolls': 7,
         'holding out': 22, 'holding against stone men': 19, 'waves': 39, 'reward': -2, 'a lent pet': 9,
         'a fork and a hill': 4, 'a fork in the royal city': 41}
HARMLESS = {-2}                         # nothing on its road can hurt
LONGEST = 150                           # seconds of a level
CHOSEN = os.getenv('LEVELS', '')
LEVELS = [level for level in map_levels() if level > 0 and (CHOSEN == 'all' or str(level) in CHOSEN.split(','))]
assert LEVELS or not CHOSEN, f'the map has no level {CHOSEN}'
RUNES = {'cyanfushi': 1040, 'greendfushi': 1041, 'bluefushi': 1042, 'redfushi': 1043, 'yellowdfushi': 1044}   # on the road, and in the store
DROPS = {row.findtext('Item_Index'): int(row.findtext('Item_ID')) for row in ElementTree.parse('content/tables/DropConfig.xml').getroot()}
PROMISED = {level: {DROPS[drop] for drop in (row.findtext('droplist') or '').split(',') if drop} for level, row in map_levels().items()}
CHECKED = LEVELS or [max(map_levels())]   # without a choice, the last level: its boss leaves a rune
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


def counts_past_goals(player):
    """What the run's display counts beyond its goal, such as 265/250, while he runs on to the exit."""
    player.say('seconds 1')
    shown = player.say('widgets GameRunUI')['widgets'] if 'GameRunUI' in player.say('screens')['screens'] else []
    counts = [re.fullmatch(r'(\d+)/(\d+)', widget.get('text', '')) for widget in shown]
    return [count[0] for count in counts if count and int(count[1]) > int(count[2])]


def passes_rune(level, seed):
    """Whether he comes by a rune before the level is over. It must be of a colour that the level promises."""
    with tempfile.TemporaryDirectory() as data, Player(data, '--seed', seed) as player:
        player.strengthen(level)
        player.start(level)
        player.say('autoplay on')
        runes = set()                   # how far they lie along the road
        while 'GameLevelOverPanel' not in player.say('screens')['screens'] and player.hero()['state'] != 'dead':
            player.say('seconds 1')
            player.follow_guide()
            found = [thing for thing in player.say('things')['things'] if thing['name'] in RUNES]
            wrong = {thing['name'] for thing in found if RUNES[thing['name']] not in PROMISED[level]}
            assert not wrong, f'level {level} does not promise {wrong}'
            runes |= {thing['at'][2] for thing in found}
            if runes and player.hero()['at'][2] > min(runes):
                return True
    return False


def second_level(seed):
    with tempfile.TemporaryDirectory() as data, Player(data, '--seed', seed) as player:
        return play(player, 2, True)


for number in LEVELS if CHOSEN else KINDS.values():
    with tempfile.TemporaryDirectory() as folder, Player(folder, '--seed', '1') as somebody:
        end = play(somebody, number, True)
        assert end['goal']['completed'] and end['coins'] > 0, f'level {number} is not won: {end}'
        assert not (wrong := counts_past_goals(somebody)), f'level {number} counts {wrong}'
        if number in KINDS.values() and number not in HARMLESS:
            end = play(somebody, number, False)
            assert end['state'] == 'dead' and not end['goal']['completed'], f'level {number} is not lost: {end}'

for number in CHECKED:
    if PROMISED[number]:
        assert any(passes_rune(number, str(seed)) for seed in range(1, TRIES + 1)), f'level {number} promises a rune that nobody can reach'
    else:
        assert not passes_rune(number, '1'), f'level {number} has a rune that it does not promise'

once = second_level('7')
assert once == second_level('7')
assert any(second_level(seed) != once for seed in ('8', '9', '10', '11'))   # two seeds may happen to end alike
