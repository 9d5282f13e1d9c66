"""Who can strike is seen: no living enemy is still hidden when the hero is near him.

LEVELS=all looks at every level with enemies, and at the endless run; LEVELS=16,39 does so at these.
"""
import os
import tempfile
from xml.etree import ElementTree

from player import Player

CHOSEN = os.getenv('LEVELS', '')
BOSS_ALONE = {20, 35}                   # on the bus
FIGHTS = sorted({int(row.findtext('levelId')) for row in ElementTree.parse('content/tables/EnemyAttribute.xml').getroot()} - BOSS_ALONE)
LEVELS = (15, 16, 'endless') if not CHOSEN else (*FIGHTS, 'endless') if CHOSEN == 'all' else CHOSEN.split(',')
NEAR = 90                               # about as far as he runs in three quarters of a second
LONGEST = 150                           # seconds
BETWEEN = 0.2
STROKES = 0.8                           # a second: so few that enemies come near


def meet(level):
    with tempfile.TemporaryDirectory() as data, Player(data) as player:
        player.say('drawing off')
        if level != 'endless':
            player.strengthen(level)
        player.start(level)
        player.say(f'autoplay on {STROKES}')
        met = 0
        for _ in range(int(LONGEST / BETWEEN)):
            player.say(f'seconds {BETWEEN}')
            player.follow_guide()
            hero = player.hero()
            if hero['state'] == 'dead' or hero['goal']['completed']:
                break
            near = [enemy for enemy in player.say('enemies')['enemies'] if 0 < enemy['ahead'] < NEAR and not enemy['dead']]
            hidden = [enemy for enemy in near if not enemy['seen']]
            assert not hidden, f'level {level}: the hero is at {hero["at"]}, and these are hidden: {hidden}'
            met += len(near)
        assert met, f'nobody is met on level {level}'


for number in LEVELS:
    meet(number)
