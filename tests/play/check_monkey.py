"""Monkeys play, each on a saved game of his own, and are killed and started again.

MONKEYS=100 MOVES=200 makes it a long run; with FIRST_MONKEY=37 MONKEYS=1 one of them does the same again.
"""
import os
import random
import tempfile

from monkey import Monkey, TITLE

DIAMONDS, COINS, ENERGY, LEVELS_OPEN, FIRST_PET = 1, 2, 240, 1150, 31
FIRST_WEAPONS = {101: 1102, 102: 1104, 103: 1106, 104: 1108, 105: 1115}        # of the other heroes
PROPS = (3, 4, 1000, 1001, 1002)
LIVES, MOVES = 2, int(os.getenv('MOVES', 40))                                  # moves in each life


def consent(he, first=TITLE):
    he.wait(lambda: he.reads('隐私'))
    for button in ('btnAgree', 'toggle', 'btnStart'):
        he.tap(button)
    he.wait(lambda: he.top() == first)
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


PASTS = (newcomer, poor, rich, other_hero)


def let_loose(number):
    dice = random.Random(number)
    settings = ('--set', f'payments={dice.choice(["grant", "refuse"])}', '--set', f'service={dice.choice(["on", "on", "off"])}')
    with tempfile.TemporaryDirectory() as data:
        had = [0, 0]
        for life in range(LIVES):
            with Monkey(dice, data, '--seed', str(1 + number * LIVES + life), *settings) as he:
                he.story.append(f'monkey {number}, life {life}: {settings}')
                assert all(now >= then for now, then in zip(he.money(), had)), f'he had {had}, and finds {he.money()}'
                had = [0, 0]                                        # unless he stays to be asked again
                if life == 0:
                    consent(he)
                    PASTS[number % len(PASTS)](he)
                else:
                    he.wait(lambda: he.reads('开始游戏'))
                he.fool_about(MOVES)
                if dice.random() < 0.5:
                    he.go_home()
                had = he.money()


if __name__ == '__main__':
    first = int(os.getenv('FIRST_MONKEY', 0))
    for monkey in range(first, first + int(os.getenv('MONKEYS', len(PASTS)))):
        print('monkey', monkey, flush=True)
        let_loose(monkey)
