#!/usr/bin/env python3
"""Makes the tables of eggs: what the normal ones bring by chance, and the packs of the advanced ones.

An entry is an item, how many, and a third number: of normal eggs the chance in percent, in packs 1 for what shines.
Item -1 is the fragment that the player collects.
"""
import cast
import companions
import ids
import table_file
from ids import COIN, DIAMOND, DOUBLE_ATTACK, DOUBLE_COIN, EGG, ENERGY, ONE_HIT, SHIELD, SPLINTER, WHEEL_TICKET

FRAGMENT = -1
PROPS = (SHIELD, 1, 4), (DOUBLE_COIN, 1, 4), (DOUBLE_ATTACK, 1, 4), (ONE_HIT, 1, 2)
MONEY = (COIN, 800, 12), (COIN, 5000, 2), (DIAMOND, 5, 8), (DIAMOND, 30, 1)
NORMAL = {
    'pet': ((FRAGMENT, 1, 30), (FRAGMENT, 2, 25), (FRAGMENT, 5, 8), *MONEY, *PROPS),
    'evolve': ((FRAGMENT, 1, 30), (FRAGMENT, 3, 20), (SPLINTER, 20, 13), *MONEY, *PROPS),
    'weapon': (*((rune, 3, 12) for rune in ids.RUNES), (SPLINTER, 20, 3), *MONEY, *PROPS),
    'role': (*((rune, 2, 10) for rune in ids.RUNES), (WHEEL_TICKET, 1, 10), (SPLINTER, 20, 3), *MONEY, *PROPS),
}
# What lies in packs beside the main thing. Packs take turns, and so do these.
CYAN, GREEN, BLUE, RED, YELLOW = ids.RUNES
EXTRAS = (
    ((COIN, 1500), (COIN, 3000, 1), (RED, 3), (SHIELD, 1), (DOUBLE_COIN, 1), (DOUBLE_ATTACK, 1)),
    ((YELLOW, 3), (BLUE, 3), (GREEN, 3), (COIN, 2000), (DOUBLE_COIN, 1), (DIAMOND, 10, 1)),
    ((SHIELD, 2), (DOUBLE_COIN, 2), (WHEEL_TICKET, 1), (DOUBLE_ATTACK, 2), (ONE_HIT, 1, 1), (COIN, 2000)),
    ((WHEEL_TICKET, 1), (COIN, 1000), (CYAN, 3), (ENERGY, 20), (DIAMOND, 15), (EGG, 1, 1)),
)
WORTH = 65                              # diamonds that a pet's pack brings in fragments, of the 80 that it costs


def text(entries):
    return ','.join('_'.join(map(str, entry)) for entry in entries)


def pack(item, entries):
    return {'itemId': item, 'content': text(entry if len(entry) == 3 else (*entry, 0) for entry in entries)}


def pet_packs():
    """No pack brings a whole pet, except the first one of the cheapest: that egg is the first that a player opens."""
    easiest = min(companions.PETS, key=lambda number: companions.PETS[number].price)
    for number, pet in companions.PETS.items():
        needed, diamonds = pet.price
        for turn, extras in enumerate(EXTRAS):
            fragments = needed if (number, turn) == (easiest, 0) else min(round(WORTH * needed / diamonds), needed * 3 // 4)
            small = fragments // 8
            yield pack(number, ((FRAGMENT, small), (FRAGMENT, small), (FRAGMENT, 2 * small), (FRAGMENT, fragments - 4 * small, 1), *extras))


def weapon_packs():
    """First that of a ticket; then, by the weapons that the hero has, the next one. Who has all gets what makes them stronger."""
    for hero, chain in ids.CHAINS.items():
        rune = ids.RUNES[cast.HEROES[hero].rune]
        more = (rune, 5), (rune, 10), (SPLINTER, 20)
        yield pack(hero, ((rune, 20, 1), *more, *EXTRAS[0]))
        for weapon, extras in zip(chain, EXTRAS[1:]):
            yield pack(hero, ((weapon, 1, 1), *more, *extras))
        yield pack(hero, ((rune, 60, 1), *more, *EXTRAS[0]))


def role_packs():
    for extras in EXTRAS:
        yield pack(0, (*((rune, 4) for rune in ids.RUNES[:3]), (SPLINTER, 40, 1), *extras))


def evolve_packs():
    """Shown with fragments between them, until there are ten things."""
    for extras in EXTRAS:
        yield pack(0, extras)


for kind, entries in NORMAL.items():
    assert sum(chance for _, _, chance in entries) == 100, f'chances of the {kind} egg'
EGGS = {field: value for kind, entries in NORMAL.items() for field, value in ((f'{kind}EggPrice', '{},{}'.format(*ids.EGGS[kind])), (f'{kind}EggItems', text(entries)))}
table_file.write('openEggConfig', table_file.table('OpenEggConfig', [EGGS]))
for name, packs in {'pet': pet_packs, 'weapon': weapon_packs, 'role': role_packs, 'evolve': evolve_packs}.items():
    table_file.write(f'{name}EggRewardPackConfig', table_file.table('EggRewardPack', [{'id': number, **row} for number, row in enumerate(packs(), 1)]))
