"""Numbers that several tables share: who belongs to whom, and where the price table holds each price."""

import pathlib

import blocks

MAP_LEVELS = range(1, 1 + sum(int(number) > 0 for number, *_ in blocks.read(pathlib.Path(__file__).with_name('levels.txt'))['levels']))
HEROES, PETS = range(100, 106), range(31, 39)
CHAINS = {100: (1100, 1101, 1110), 101: (1102, 1103, 1111), 102: (1104, 1105, 1112),       # each hero's weapons, the first to the best
          103: (1106, 1107, 1113), 104: (1108, 1109, 1114), 105: (1115, 1116, 1117)}
PET_FRAGMENTS = dict(zip(PETS, (1046, 1047, 1048, 1049, 1050, 1051, 1052, 1059)))          # what calls each pet
RUNES = range(1040, 1045)           # cyan, green, blue, red, yellow: dropped in a run, spent on enchantments
DIAMOND, COIN, SHIELD, DOUBLE_COIN, ENERGY = 1, 2, 3, 4, 240
WHEEL_TICKET, DOUBLE_ATTACK, ONE_HIT, FIRECRACKER, SPLINTER, EGG = 801, 1000, 1002, 1003, 1045, 1160


def enchant_stages(hero):
    """The items of the three stages in which a hero's weapons are enchanted."""
    return range(1200 + 3 * (hero - 100), 1203 + 3 * (hero - 100))


def pet_skill(pet):
    """The item of a pet's skill."""
    return 1171 + pet - 31


# Prices

FREE = 1
WHEEL = 20                          # one turn of the lucky wheel
PROP, CHEAP_PROP, DEAR_PROP = 8, 9, 10
STARS_FOR_COINS, STARS_FOR_DIAMONDS = 4100, 4101
EGGS = {'role': (4010, 4011), 'pet': (4020, 4021), 'evolve': (4030, 4031), 'weapon': (4040, 4041)}         # normal, advanced


def hero_level(hero, level):
    """Of reaching this level, 1 to 10; the first one is the price of the hero."""
    return 1000 + 20 * (hero - 100) + level


def hero_step(hero, step):
    """Of `one_key` (to level 10), `wake_up` (to level 6 at once) or `wing_up` (the last step before waking)."""
    return hero_level(hero, 11 + ('one_key', 'wake_up', 'wing_up').index(step))


def weapon_click(weapon, level):
    """Of one upgrade click while the weapon has this level, 0 to 5."""
    return 2000 + 10 * (weapon - 1100) + level


def weapon_step(weapon, step):
    """Of `call` (the weapon itself), `one_key` (the next weapon at once) or `enchant` (the super enchantment)."""
    return weapon_click(weapon, 6 + ('call', 'one_key', 'enchant').index(step))


def pet_step(pet, step):
    """Of `call`, `skill`, evolving into stage 2 or 3 (`evolve2`, `evolve3`), or all levels up to there at once (`quick2`, `quick3`)."""
    return 3000 + 10 * (pet - 31) + ('call', 'skill', 'evolve2', 'evolve3', 'quick2', 'quick3').index(step)


def pet_level(level):
    """Of one step while any pet has this level, 1 to 11."""
    return 3200 + level
