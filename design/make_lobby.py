#!/usr/bin/env python3
"""Makes the table "PVEItemList": the cards of heroes and pets in the battle lobby."""
import cast
import companions
import table_file

FEWEST_STARS, MOST_STARS = 3, 5


def cards(figures, portrait):
    """The weakest of their kind has the fewest stars, the strongest the most."""
    low, high = (pick(figure.strength for figure in figures.values()) for pick in (min, max))
    for number, figure in figures.items():
        stars = FEWEST_STARS + round((MOST_STARS - FEWEST_STARS) * (figure.strength - low) / (high - low))
        yield {'id': number, 'name': figure.name, 'spriteName': portrait(number), 'starNum': stars}


rows = [*cards(cast.HEROES, lambda hero: f'hero{hero}_large'), *cards(companions.PETS, lambda pet: f'pet{pet - 30}_large')]
table_file.write('PVEItemList', table_file.table('PVEItem', rows))
