#!/usr/bin/env python3
"""Makes the table of the fragment exchange: so many of the first item buy one of the second.

Whoever has a pet goes on finding its fragments. A whole set of them, which would call the pet, buys a small thing; the
more such a set is worth, the better it is. An egg must cost far more fragments than it holds.
"""
import companions
import ids
import table_file
from ids import DOUBLE_ATTACK, DOUBLE_COIN, EGG, ONE_HIT, SHIELD, SPLINTER, WHEEL_TICKET

SPECIAL_WEAPONS = 1108, 1109
FOR_PETS = (300, EGG), (200, WHEEL_TICKET), (100, DOUBLE_ATTACK), (0, DOUBLE_COIN)          # from so many diamonds that the pet costs


def offer(item, reward, amount):
    return {'itemId': item, 'rewardItemId': reward, 'amount': amount}


def offers():
    for rune, reward, amount in zip(ids.RUNES, (DOUBLE_ATTACK, DOUBLE_COIN, ONE_HIT, SHIELD, SPECIAL_WEAPONS[0]), (20, 30, 50, 80, 100)):
        yield offer(rune, reward, amount)
    yield offer(SPLINTER, SPECIAL_WEAPONS[1], 200)
    for number, pet in companions.PETS.items():
        fragments, diamonds = pet.price
        yield offer(ids.PET_FRAGMENTS[number], next(reward for least, reward in FOR_PETS if diamonds >= least), fragments)


table_file.write('exchange_config', table_file.table('ExchangeItem', offers()))
