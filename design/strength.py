"""How strong the first hero of a player is who has come so far on the map. Enemies' hit points are measured by it."""
from xml.etree import ElementTree

import ids
import table_file

HERO_LEVELS = (1, 5, 8, 10, 14, 19, 24, 29, 34)             # levels of the map from which on he should have level 1, 2 …
LEVELS_A_WEAPON_LEVEL = 6                                   # of the map
EARNED_HERO_LEVELS = (1, 5, 8, 10, 29, 38)                  # the same for who lives from what levels bring: his weapon makes up for it
TWO_WEAPONS = 10                                            # levels
ENOUGH = 0.87                                               # of that strength: a flyer still falls at the first blow, a stone man at the second
FIRST_HERO = 100


def column(table, owner, who, field):
    return [int(row.findtext(field)) for row in ElementTree.parse(table_file.TABLES / f'{table}.xml').getroot() if row.findtext(owner) == str(who)]


HERO_ATTACK = column('role_level_config_', 'itemId', FIRST_HERO, 'attack')                             # by his level
WEAPON_ATTACK = [0, *(attack for weapon in ids.CHAINS[FIRST_HERO] for attack in column('weapon_level_property_', 'weaponId', weapon, 'attackAdd'))]


def hero_level(level):
    return sum(first <= level for first in HERO_LEVELS)


def weapon_level(level):
    """The levels of one weapon are followed by those of the next; 0 is none."""
    return level // LEVELS_A_WEAPON_LEVEL


def advice(level):
    """The levels of hero and weapon below which the map warns a player, because he may lose. Nobody has to own the last weapon."""
    hero = sum(first <= level for first in EARNED_HERO_LEVELS)
    return hero, next(weapon for weapon, attack in enumerate(WEAPON_ATTACK) if weapon == TWO_WEAPONS or HERO_ATTACK[hero] + attack >= ENOUGH * blow(level))


def weapon_attack(level):
    return WEAPON_ATTACK[weapon_level(level)]


def blow(level):
    return HERO_ATTACK[hero_level(level)] + weapon_attack(level)
