"""Monkeys play, each on a saved game of his own, and are killed and started again.

MONKEYS=100 MOVES=200 makes it a long run; with FIRST_MONKEY=37 MONKEYS=1 one of them does the same again.
His number decides a monkey's past and settings. A long run goes on after a failure, and lists the screens that nobody reached.
"""
import os
import pathlib
import random
import sys
import tempfile

from monkey import Monkey, OlderMonkey, TITLE
from visitor import MAP

DIAMONDS, COINS, ENERGY, LEVELS_OPEN, FIRST_PET = 1, 2, 240, 1150, 31
FIRST_WEAPONS = {101: 1102, 102: 1104, 103: 1106, 104: 1108, 105: 1115}        # of the other heroes
PROPS = (3, 4, 1000, 1001, 1002)
LIVES, MOVES = 2, int(os.getenv('MOVES', 35))                                  # moves in each life
MONKEYS = int(os.getenv('MONKEYS', 4))
SCREENS = pathlib.Path(__file__).parents[2] / 'content' / 'screens'
SETTINGS = {                                                                   # what stands here twice comes twice as often
    'payments': ['grant', 'refuse'],
    'service': ['on', 'on', 'on', 'off'],
    'platform': ['android', 'android', 'android', 'ios', 'desktop', 'test'],
    'edition': [''] * 6 + 'osker osker2 trindle pallor hollin yarrow brisa dorv veltis nubbin marrowby feldrix pure'.split(),
    'sim_carrier': ['', '', 'Dalvo', 'Feldra', 'Wessa'],
    'service_params': ['', 'ShowBtUI=0'],
    'advert_trouble': ['none', 'none', 'none', 'fail', 'slow', 'closed'],
}
OFFERS = 'heroes pets packs cheap lucky starter warrior box video pet prop'.split()
ACTIVITIES = ('ActivityUI', 'LotteryUI', 'ExchangeUI', 'ActivityChristmasMainPanel', 'NewYearActivityPanel', 'RankUI', 'VIPShowPanel',
              'UIChannelActivityMainPanel', 'UIPrizeCupMainPanel', 'Online_activity_Panel')


def consent(he, first=TITLE):
    he.wait(lambda: he.reads('隐私'))
    for button in ('btnAgree', 'toggle', 'btnStart'):
        he.tap(button)
    he.wait(lambda: first in he.screens())
    he.say('seconds 0.5')


def open_levels(he):
    he.do(f'give {LEVELS_OPEN} {he.dice.randint(2, 43)}')


def newcomer(_):
    pass


def poor(he):
    open_levels(he)
    for item, left in ((DIAMONDS, 0), (COINS, 0), (ENERGY, he.dice.choice([0, 5, 20]))):
        he.do(f'give {item} {left - he.owned(item)}')


def rich(he):
    open_levels(he)
    for item, count in ((DIAMONDS, 5000), (COINS, 500000), (ENERGY, 400), *((prop, 9) for prop in PROPS)):
        he.do(f'give {item} {count}')
    he.do(f'pet {FIRST_PET + he.dice.randrange(8)} {he.dice.randint(1, 15)}')


def other_hero(he):
    rich(he)
    hero = he.dice.choice(list(FIRST_WEAPONS))
    he.do(f'give {hero} 1')
    he.do(f'give {FIRST_WEAPONS[hero]} 1')
    he.do(f'level {he.dice.choice(["endless", he.dice.randint(1, 43)])} {hero}')


def veteran(he):
    """He has every door of the map before him."""
    he.back_to(TITLE)
    rich(he)
    he.do(f'give {LEVELS_OPEN} {43 - he.owned(LEVELS_OPEN)}')
    he.open_map()


def challenger(he):
    """Before the teaching battle, which can't be left, or after it."""
    veteran(he)
    if he.dice.random() < 0.7:
        he.do('testing PVECancelTeach')
    if he.sees('hollinActivityTitle'):                                         # a partner's page covers the map
        he.tap('hollinActivityTitle')
        he.back_to(MAP)
    if he.sees('btnBattle'):
        he.do('tap btnBattle')


def fighter(he):
    he.dice.choice([poor, rich])(he)
    he.do('testing PVECancelTeach')
    battles = [f'battle 100 -1 {helper} -1' for helper in (-1, 101, 102, 104)]
    he.do(he.dice.choice(['duel', *battles, 'panel Arena01_PvpMainPanel 300']))


def visitor(he):
    """Some activities have no button until their day comes."""
    veteran(he)
    he.dice.choice([poor, newcomer])(he)
    he.do(f'panel {he.dice.choice(ACTIVITIES)} 300')


def customer(he):
    he.dice.choice([poor, rich])(he)
    he.do(f'offer {he.dice.choice(OFFERS)}')


def nostalgic(he):
    """He plays the older menus."""
    he.dice.choice([newcomer, poor, rich])(he)


PASTS = (newcomer, other_hero, veteran, fighter, poor, rich, challenger, visitor, customer, nostalgic)


def let_loose(number):
    dice = random.Random(number)
    past = PASTS[number % len(PASTS)]
    kind, menus = (OlderMonkey, 'older') if past is nostalgic else (Monkey, 'present')
    settings = [f'{name}={dice.choice(values)}' for name, values in SETTINGS.items()] + [f'menus={menus}']
    print('monkey', number, past.__name__, *settings, flush=True)
    options = [word for setting in settings for word in ('--set', setting)]
    with tempfile.TemporaryDirectory() as data:
        had = [0, 0]
        for life in range(LIVES):
            with kind(dice, data, '--seed', str(1 + number * LIVES + life), *options) as he:
                he.story.append(f'life {life}')
                assert all(now >= then for now, then in zip(he.money(), had)), f'he had {had}, and finds {he.money()}'
                had = [0, 0]                                        # unless he stays to be asked again
                if life == 0:
                    consent(he, he.HOME)
                    past(he)
                else:
                    he.wait(lambda: he.reads('开始游戏'))
                he.fool_about(MOVES)
                if dice.random() < 0.5:
                    he.go_home()
                had = he.money()


def never_reached():
    return sorted({layout.stem for layout in SCREENS.glob('*/[A-Z]*.xml')} - Monkey.seen)


if __name__ == '__main__':
    first, failed = int(os.getenv('FIRST_MONKEY', 0)), []
    for monkey in range(first, first + MONKEYS):
        try:
            let_loose(monkey)
        except AssertionError as failure:
            failed.append(monkey)
            print(f'{failure}\nmonkey {monkey} failed', flush=True)
    print('never reached:', *never_reached())
    sys.exit(f'these monkeys failed: {failed}' if failed else 0)
