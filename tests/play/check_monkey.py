"""Monkeys play, each on a saved game of his own, and are killed and started again.

His number decides a monkey's settings and his past: an even one has one of PASTS, and an odd one first runs an errand of errands.py.
MONKEYS=300 MOVES=60 is the long sweep, which goes on after a failure, and also fails if a screen or a setting was left out.
With FIRST_MONKEY=37 MONKEYS=1 one of them does the same again; with FIRST_MONKEY=1000 others are sent, who need not see everything.
"""
import collections
import os
import pathlib
import random
import socket
import sys
import tempfile
from concurrent.futures import ProcessPoolExecutor

from customer import options_of
from errands import ERRANDS
from installed import install_without_models
from monkey import EXPECTED, Monkey, OlderMonkey, TITLE
from player import ALL_BUTTONS, map_levels
from visitor import MAP

DIAMONDS, COINS, ENERGY, LEVELS_OPEN, FIRST_PET = 1, 2, 240, 1150, 31
FIRST_WEAPONS = {101: 1102, 102: 1104, 103: 1106, 104: 1108, 105: 1115}        # of the other heroes
PROPS, LAST_LEVEL = (3, 4, 1000, 1001, 1002), max(map_levels())
LIVES, MOVES = 2, int(os.getenv('MOVES', 35))                                  # moves in each life
MONKEYS = int(os.getenv('MONKEYS', 4))
SWEEP = 200                                                                    # So many monkeys must reach everything.
DRAWN = 3                                                                      # Drawing takes most of the time: one in so many sees it.
AT_ONCE = min(3, int(os.getenv('JOBS', 3)))
FLEETING = {'LoadingGameResourcePanel'}                                        # shows for a few frames; check_older.py looks at it
FAILED_DOWNLOAD = 'exception : |LoadFromCache|设置失败宠物'                    # a pet without its model can't be taken along
SCREENS = pathlib.Path(__file__).parents[2] / 'content' / 'screens'
SETTINGS = {                                                                   # what stands here twice comes twice as often
    'payments': ['grant', 'refuse'],
    'service': ['on', 'on', 'on', 'off'],
    'platform': ['android', 'android', 'android', 'ios', 'desktop', 'test'],
    'edition': [''] * 6 + 'osker osker2 trindle pallor hollin yarrow brisa dorv veltis nubbin marrowby feldrix pure'.split(),
    'sim_carrier': ['', '', 'Dalvo', 'Feldra', 'Wessa'],
    'service_params': ['', *(ALL_BUTTONS + more for more in ('', ',ShowBtUI=0', ',ShowBtUI=0,ShowCheapPos=2',
                                                             ',ShowGiftsbox=6_2_50_2,DoubleGiftBox=2_3_50_2,ShowCheapRmbStar=1'))],
    'network': ['on'] * 7 + ['off'],
    'advert_trouble': ['none', 'none', 'none', 'fail', 'slow', 'closed'],
}


def consent(he, first=TITLE):
    he.wait(lambda: he.reads('隐私'))
    for button in ('toggle', 'btnStart'):
        he.tap(button)
    he.wait(lambda: first in he.screens())
    he.say('seconds 0.5')


def open_levels(he):
    he.do(f'give {LEVELS_OPEN} {he.dice.randint(2, LAST_LEVEL)}')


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
    he.do(f'level {he.dice.choice(["endless", he.dice.randint(1, LAST_LEVEL)])} {hero}')


def veteran(he):
    """He has every door of the map before him."""
    he.back_to(TITLE)
    rich(he)
    he.do(f'give {LEVELS_OPEN} {LAST_LEVEL - he.owned(LEVELS_OPEN)}')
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
    he.do(he.dice.choice(battles))


def nostalgic(he):
    """He plays the older menus."""
    he.dice.choice([newcomer, poor, rich])(he)


PASTS = (newcomer, other_hero, veteran, fighter, poor, rich, challenger, nostalgic)


class Plan:
    """What a monkey's number stands for. Each errand is first run with the default settings, where it must lead to its screen."""

    def __init__(self, number, dice):
        turn = number // 2
        self.settings = {name: dice.choice(values) for name, values in SETTINGS.items()}
        self.errand = ERRANDS[turn % len(ERRANDS)] if number % 2 else None
        self.past = None if self.errand else PASTS[turn % len(PASTS)]
        self.must_arrive = self.errand and turn < len(ERRANDS)
        if self.must_arrive:
            self.settings = {name: values[0] for name, values in SETTINGS.items()} | {'service_params': ALL_BUTTONS}
        self.settings['menus'] = 'older' if self.past is nostalgic else 'present'
        if self.errand:
            self.settings |= dict(setting.split('=', 1) for setting in self.errand.settings.split())

    def __str__(self):
        return ' '.join([f'to {self.errand.screen}' if self.errand else self.past.__name__, *self.assignments()])

    def assignments(self):
        return [f'{name}={value}' for name, value in self.settings.items()]

    def begin(self, he):
        if self.past:
            consent(he, he.HOME)
            return self.past(he)
        try:
            he.take(self.errand.steps)
            he.await_screen(self.errand.screen)
        except AssertionError:          # Other settings may have closed the way; he goes on from where he is.
            if self.must_arrive or he.game.poll() is not None:
                raise
        he.look_around(MOVES // 5)


def live(number, dice, plan, folder, **extras):
    kind = OlderMonkey if plan.settings['menus'] == 'older' else Monkey
    had = None
    for life in range(LIVES):
        date = f'2026-05-{dice.choice([1, 1, 2, 9]) if life else 1:02}'
        with kind(dice, folder / 'data', '--seed', str(1 + number * LIVES + life), '--date', date, *options_of(plan.assignments()), **extras) as he:
            he.story.append(f'life {life}')
            he.say('drawing on' if number % DRAWN == 0 else 'drawing off')
            assert not had or all(now >= then for now, then in zip(he.money(), had)), f'he had {had}, and finds {he.money()}'
            had = None                  # unless he stays to be asked again
            if life == 0:
                plan.begin(he)
            else:
                he.wait(lambda: he.reads('开始游戏') or he.reads('隐私'))
            he.fool_about(MOVES)
            if dice.random() < 0.5:
                he.go_home()
            had = he.money()


def let_loose(number):
    """Returns his settings, the screens that he saw, and whether all went well."""
    dice = random.Random(number)
    plan = Plan(number, dice)
    report, fine = f'monkey {number} {plan}', True
    Monkey.seen.clear()
    with tempfile.TemporaryDirectory() as folder, socket.create_server(('127.0.0.1', 0)) as silent_server:
        folder, extras = pathlib.Path(folder), {}
        if plan.errand and plan.errand.downloads:
            plan.settings['model_server'] = f'http://127.0.0.1:{silent_server.getsockname()[1]}/225/'
            extras = {'program': install_without_models(folder, heroes=[102], pets=['pet3']), 'expected': f'{EXPECTED}|{FAILED_DOWNLOAD}'}
        try:
            live(number, dice, plan, folder, **extras)
        except AssertionError as failure:
            report, fine = f'{report}\n{failure}\nmonkey {number} failed', False
    print(report, flush=True)
    return plan.assignments(), Monkey.seen, fine


def left_out(assignments, seen):
    wanted = {f'{name}={value}' for name, values in SETTINGS.items() for value in values} | {'menus=older', 'menus=present'}
    return sorted({layout.stem for layout in SCREENS.glob('*/[A-Z]*.xml')} - set(seen) - FLEETING) + sorted(wanted - assignments)


if __name__ == '__main__':
    first = int(os.getenv('FIRST_MONKEY', 0))
    numbers, all_assignments, all_seen, failed = range(first, first + MONKEYS), set(), collections.Counter(), []
    with ProcessPoolExecutor(AT_ONCE) as cages:
        for monkey, (its_assignments, its_seen, went_well) in zip(numbers, cages.map(let_loose, numbers)):
            all_assignments.update(its_assignments)
            all_seen += its_seen
            failed += [] if went_well else [monkey]
    missed = left_out(all_assignments, all_seen) if MONKEYS >= SWEEP and not first else []      # Later errands may fail to arrive.
    print(len(all_seen), 'screens; the rarest:', *(f'{screen} {lives}' for screen, lives in all_seen.most_common()[-10:]))
    sys.exit(f'these monkeys failed: {failed}; never reached: {missed}' if failed or missed else 0)
