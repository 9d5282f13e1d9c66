"""Whoever taps twice buys once: the page may have turned at the first tap, and something dearer may lie under the finger.

Each deal is played with one tap, and with two on either half of its key, where different things may come up. All must have paid
the same. A key that leads to another page is a deal that costs nothing, and two taps must lead to the same page as one.
"""
import shutil

from customer import ON_HEROES, ON_LOBBY, ON_MAP
from deals import DEALS, Deal
from trials import SETTLING, Buyer, play_deals

QUICK = {'hero: wake', 'pet: quick evolution', 'weapon: super enchantment', 'VIP: daily gift', 'training: cheap stars', 'wheel: pets', 'egg: another one'}
LEADING_ON = [Deal(f'on the {place}: {key}', way, key) for place, way, keys in (
    ('hero screen', ON_HEROES, ('btnShowUpgrade', 'btnWeapon', 'btnStartGame', 'btnBack')),
    ('map', ON_MAP, ('btnEnchant', 'level1', 'btnBack')),
    ('lobby', ON_LOBBY, ('HeroInfo', 'PetInfo'))) for key in keys]
LEFT, RIGHT = 0.25, 0.75                # of a key's width
BETWEEN = 'seconds 0.4'                 # the two taps
# These rise step by step for coins, and are tapped fast on purpose.
STEPS = {'hero: level', 'hero: level, beside his wings', 'weapon', 'weapon: upgrade', 'weapon: evolution', 'skill: upgrade on its page',
         'pet: upgrade', 'training', 'training: stars for coins'}


def tap_half(he, key, half):
    """A key that is told by its text alone is tapped there."""
    he.say('seconds 0.9')               # An offer takes no taps until he has noticed it.
    if key.startswith('='):
        return he.take(key)
    left, bottom, right, top = next(widget['box'] for widget in he.widgets() if f'/{widget["path"]}'.endswith(f'/{key}'))
    he.say(f'tap {left + (right - left) * half} {(bottom + top) / 2}')


def paid(taps, half, deal, saved):
    """The older menus have a wallet of their own, of which only the rest is known."""
    with Buyer(shutil.copytree(saved, saved.parent / f'{taps} at {half}'), *deal.options, '--set', 'payments=grant') as he:
        he.take(deal.way)
        he.say('payments')
        tap_half(he, deal.key, half)
        for _ in range(taps - 1):
            he.say(BETWEEN)
            he.say('tap')
        for wait in [step for step in deal.steps.split(', ') if step.startswith('seconds')] + [SETTLING]:
            he.say(wait)
        shown = {'he sees': he.screens()} if deal in LEADING_ON else {}
        return he.spent() | {'older diamonds left': he.say('belongings')['older currency 1']} | shown


def trial(deal, saved):
    once = paid(1, LEFT, deal, saved)
    for half in (LEFT, RIGHT):
        twice = paid(2, half, deal, saved)
        assert once == twice, f'one tap costs {once}, and two at {half} of the key {twice}'
    return f'{once} is paid once'


if __name__ == '__main__':
    tapped = [deal for deal in DEALS if deal.key and deal.name not in STEPS]
    play_deals(trial, QUICK | {deal.name for deal in LEADING_ON}, tapped + LEADING_ON)
