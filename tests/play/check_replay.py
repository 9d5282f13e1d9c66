"""A second try is like the first: a level of each type is won, started again from its result screen, and won again up to that screen.
After a lost try the road of the next one carries what it would have carried anyway, and nothing of the lost one.
"""
import collections
import os
import tempfile
from xml.etree import ElementTree

from player import FIRST_HERO, Player

LONGEST = 200                           # seconds from a start to the result
LONGEST_OPENING = 1800                  # frames
ENERGY = 240
RESULT, AGAIN, AGAIN_TEXT = 'GameLevelOverPanel', 'btnLeft', '重新挑战'
ON_THE_WAY = ('btnCollect', 'btnClose', 'btnLeftToCenter') # of what comes between the goal and the result screen's keys
NOT_REPLAYED = {17, 18}                 # the reward level can be entered once, and the holiday boss has a test of its own
RATING, MORE_IS_BETTER = 97, {1, 2, 9, 11, 13, 14, 15, 16, 19}      # the cell that the stars are counted by; after three there is no other try
MORTAL = 5                              # the hero's level; awakened, he revives by himself
OFFERS = 8                              # to revive or to grow, before the result of a lost run
FAR, LOST_AFTER = 300, 15               # where something is dropped, and seconds of a lost run
FIRST_OF_TYPE, LAST_OF_TYPE = {}, {}
for row in ElementTree.parse('content/tables/gamelevel.xml').getroot():
    if int(row.findtext('id')) > 2 and int(row.findtext('type')) not in NOT_REPLAYED:       # after the lessons
        FIRST_OF_TYPE.setdefault(int(row.findtext('type')), int(row.findtext('id')))
        LAST_OF_TYPE[int(row.findtext('type'))] = int(row.findtext('id'))


def win(player, level):
    """Plays on until the result screen offers another try."""
    for _ in range(LONGEST):
        player.say('seconds 1')
        player.follow_guide()
        hero = player.hero()
        assert not hero or hero['state'] != 'dead', f'level {level} is lost: {hero}'
        if not hero or not hero['goal']['completed']:
            continue
        player.say(f'cell {RATING} {0 if hero["goal"]["type"] in MORE_IS_BETTER else 9999}')
        keys = {widget['name'] for widget in player.say('widgets')['widgets'] if widget.get('enabled')}
        if AGAIN in keys and player.say('screens')['screens'][-1] == RESULT:
            return
        for key in filter(keys.__contains__, ON_THE_WAY):
            player.say('seconds 0.7')   # it may still be flying in
            player.say(f'tap {key}')
            break
    raise AssertionError(f'level {level} never reaches its result: {player.say("screens")} {player.hero()}')


def try_again(player):
    """Each time on the same road."""
    player.say('seed 1')
    player.say(f'tap {AGAIN}')
    player.say('seconds 1')
    for key in [widget for widget in player.say('widgets')['widgets'] if widget.get('text') == AGAIN_TEXT][:1]:         # a prompt came between
        player.say('seed 1')
        player.say('tap {} {}'.format(*key['at']))


def lose(player):
    """Declines all offers."""
    player.say('fall')
    for _ in range(OFFERS):
        if RESULT in player.say('screens')['screens']:
            player.say('seconds 2')
            return
        player.say('seconds 2')
        player.say('key Escape')
    raise AssertionError(f'a lost run never reaches its result: {player.say("screens")}')


def next_road(player):
    """What the hero of another try sees ahead when he sets out, but for the look of the road and its coins."""
    try_again(player)
    for _ in range(LONGEST_OPENING):
        if player.say('screens')['screens'] == ['GameRunUI']:
            break
        player.say('frames 1')
    return collections.Counter(thing['name'] for thing in player.say('things')['things'] if not thing['name'].startswith(('coin', 'scene')))


CHOSEN = [int(level) for level in os.environ['LEVELS'].split(',')] if os.getenv('LEVELS', 'all') != 'all' else []

for number in CHOSEN or FIRST_OF_TYPE.values():
    with tempfile.TemporaryDirectory() as folder, Player(folder) as somebody:
        somebody.say(f'upgrade {FIRST_HERO} 9')
        somebody.say(f'give {ENERGY} 50')
        somebody.start(number)
        somebody.say('autoplay on')
        win(somebody, number)
        try_again(somebody)
        somebody.say('seconds 2')
        assert not somebody.hero()['goal']['completed'], f'level {number} does not start again: {somebody.say("screens")}'
        win(somebody, number)

with tempfile.TemporaryDirectory() as folder, Player(folder) as somebody:
    somebody.say(f'upgrade {FIRST_HERO} {MORTAL}')
    somebody.say(f'give {ENERGY} 200')
    for number in CHOSEN or LAST_OF_TYPE.values():
        somebody.start(number)
        lose(somebody)
        road = next_road(somebody)
        somebody.say(f'lay heart 0 {FAR}')
        somebody.say('autoplay on')
        somebody.say(f'seconds {LOST_AFTER}')
        somebody.say('autoplay off')
        lose(somebody)
        again = next_road(somebody)
        assert again == road, f'the next try of level {number} finds {again - road} more and {road - again} less'
