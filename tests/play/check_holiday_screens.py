"""From the map's button to the holiday boss, through a friend's help and a lost fight to the next boss,
which is beaten with real taps and slides."""
import tempfile

from check_bosses import fight
from visitor import MAP, Visitor

HERO, ENERGY, COINS, KILLS_CELL = 100, 240, 2, 42
PAGE, RESULT, RUN = 'NewYearActivityPanel', 'NewYearActivityResultPanel', 'GameRunUI'


def lose(he):
    he.wait(lambda: he.top() == 'NoteUpgradeUI', 30, lambda: he.say('fall'))    # a woken hero starts under protection
    he.tap('btnClose', then=RESULT)


with tempfile.TemporaryDirectory() as data, Visitor(data) as he:
    he.start_game()
    he.open_map()
    he.tap('btnBoss', then=PAGE)
    he.say('seconds 10')                # the summoning and the first visit's arrows
    assert he.gains(ENERGY, lambda: he.tap('btnEnter', then=RUN)) < 0
    he.wait(lambda: he.hero()['speed'] > 0)
    he.say('display angry')
    he.wait(lambda: he.sees('BtnQuenthHelp'))
    he.tap('BtnQuenthHelp', then='NewYearActivityHelpPanel')
    he.tap('btnAccept', then=RUN)
    assert he.say(f'item {HERO}')['level'] == 6

    lose(he)
    he.wait(lambda: he.reads('重新挑战'))
    he.tap('BtnFight', then=RUN)
    he.wait(lambda: he.hero()['speed'] > 0)
    he.say(f'cell {KILLS_CELL} 500')    # experience enough for the level
    lose(he)
    assert he.gains(COINS, lambda: he.wait(lambda: he.reads('继续挑战'))) == 500
    he.tap('BtnFight', then=PAGE)
    assert he.reads('第2关')
    he.say(f'upgrade {HERO} 10')
    he.say(f'give {ENERGY} 20')
    he.say('seconds 5')
    he.tap('btnEnter', then=RUN)
    he.wait(lambda: he.top() == RESULT, 100, lambda: (he.follow_guide(), fight(he)))
    assert he.gains(COINS, lambda: he.wait(lambda: he.reads('继续挑战'))) == 600
    he.tap('BtnFight', then=PAGE)
    assert he.reads('第3关')
    he.back_to(MAP)
