"""How strong the first hero of a player is who has come so far on the map. Enemies' hit points are measured by it."""
from xml.etree import ElementTree

import ids
import table_file

HERO_LEVELS = (1, 5, 8, 10, 14, 19, 24, 29, 34)             # levels of the map from which on he should have level 1, 2 …
LEVELS_A_WEAPON_LEVEL = 6                                   # of the map
# From which level of the map on it warns a player with less than these levels of hero and weapons: then a slow finger begins to lose.
# Who spends all that levels and the sign-in bring has more of both, whether he likes to buy the one or the other.
WARNED_BELOW = {1: (0, 0), 21: (3, 7), 25: (4, 8), 29: (4, 9), 34: (4, 10)}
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


def warned_below(level):
    return WARNED_BELOW[max(first for first in WARNED_BELOW if first <= level)]


def weapon_attack(level):
    return WEAPON_ATTACK[weapon_level(level)]


def blow(level):
    return HERO_ATTACK[hero_level(level)] + weapon_attack(level)
