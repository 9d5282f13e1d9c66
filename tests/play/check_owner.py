"""Whoever owns every hero, weapon and pet at its highest level pays for nothing that he can't use: each purchase brings him
something, or isn't offered any more.

He plays the deals of deals.py. One more of a hero, weapon or pet that he has is of no use, and neither are fragments, unless they
can be exchanged.
"""
from xml.etree import ElementTree

from deals import DEALS, SAVINGS
from trials import SETTLING, Buyer, play_deals

HEROES, PETS, WEAPONS, ENCHANTMENTS = range(100, 106), range(31, 39), range(1100, 1118), range(1200, 1218)
ALL = ', '.join(f'give {item} 1' for item in (*HEROES, *WEAPONS, *ENCHANTMENTS))
HIGHEST = ', '.join([*(f'upgrade {item} {level}' for items, level in ((HEROES, 10), (WEAPONS, 5), (ENCHANTMENTS, 9999)) for item in items),
                     *(f'pet {pet} 15' for pet in PETS)])
FRAGMENTS = {f'item {item}' for item in (*range(1046, 1053), 1059)}
EXCHANGED = {f'item {row.text}' for row in ElementTree.parse('content/tables/exchange_config.xml').iter('itemId')}
OWNED_ONCE = [f'item {item}' for item in (*HEROES, *PETS, *WEAPONS)]

QUICK = {'hero', 'weapon', 'pack: heroes', 'egg: from the saucer', 'holiday boss: pack'}
# A revival leaves nothing that could be counted, and after a lost battle he is offered nothing else. A won one ends without an offer.
OTHERS = {'revival', 'older: revival dialog', 'championship: reward of a rank', *(deal.name for deal in DEALS if deal.name.startswith('battle: help'))}


def save(saved):
    with Buyer(saved) as he:
        he.take(f'{SAVINGS}, {ALL}')


def gained(before, after):
    """What there is more of now, or at a higher level. Counts read "2 at 5.0"."""
    def figures(value):
        return [float(word) for word in str(value).replace(' at ', ' ').replace('True', '1').replace('False', '0').split()]
    for name in before:
        old, new = before[name], after[name]
        if name in OWNED_ONCE:          # then only its level counts
            old, new = old.split(' at ')[1], new.split(' at ')[1]
        if old != new and figures(new) > figures(old) and name not in FRAGMENTS - EXCHANGED:
            yield name


def trial(deal, saved):
    with Buyer(saved) as he:            # after the deal's past, which may have lowered something
        he.take(HIGHEST)
    with Buyer(saved, *deal.options) as he:
        before = {}
        try:
            he.take(deal.way)
            he.say('payments')
            before = he.say('belongings')
            he.take(deal.steps)
        except AssertionError as failure:
            missing = str(failure).splitlines()[0]
            assert 'nothing to tap' in missing or 'is covered' in missing or 'no "' in missing, missing
            if not before:
                return f'not offered: {missing}'
        he.say(SETTLING)
        paid = he.spent()
        if not paid:
            return 'nothing is paid'
        goods = list(gained(before, he.say('belongings')))
        assert goods, f'{paid} is paid for nothing'
        return f'{paid} is paid for {goods}'


if __name__ == '__main__':
    play_deals(trial, QUICK, [deal for deal in DEALS if deal.name not in OTHERS], save)
