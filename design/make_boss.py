#!/usr/bin/env python3
"""Makes the tables of the holiday boss: its levels, and the minions that it calls.

The measure: a slow finger needs a minute and a half for the boss of its hero's level. Most of that are the taps while it is
dizzy, so its hit points grow as they do. Who loses half-way three times has the level's reward all the same.
"""
import strength
import table_file
from ids import COIN, DIAMOND, DOUBLE_ATTACK, EGG, FIRECRACKER, ONE_HIT, SPLINTER

LEVELS = 15
# Crow, bomb carrier, plane, flyer, stone man. Who comes is the place's matter. Hit points of a crow's worth, distance of the attack, speed.
MINIONS = (1, 40, 50), (.7, 40, 52), (.9, 40, 56), (1, 40, 56), (1.2, 78, 36)
TAPS = strength.column('role_level_config_', 'itemId', strength.FIRST_HERO, 'TouchAttack')      # hit points of one, by the hero's level
WORTH_TAPS = 32
STEPS = (.6, 1.7, 3), (.3, 1.5, 3), (0, 1.4, 4)        # while it has this share of its hit points: seconds between two minions, and how many come


def armed(level):
    """How many times as hard as without a weapon the hero strikes who has the boss's level."""
    place = strength.HERO_LEVELS[min(level, len(strength.HERO_LEVELS)) - 1]
    return strength.blow(place) / strength.HERO_ATTACK[strength.hero_level(place)]


def hit_points(level):
    """The last levels are for a hero who can't grow any more, but has learnt to use his tools."""
    known = min(level, len(TAPS) - 1)
    return round(WORTH_TAPS * TAPS[known] * 1.3 ** (level - known), -1)


def rewards(level):
    return (COIN, 400 + 100 * level), (FIRECRACKER, 1), (DIAMOND, 2 + level // 3)


def groups(level):
    """One of these is drawn."""
    for special in ((SPLINTER, 20), (DOUBLE_ATTACK, 2), (EGG, 1) if level % 3 == 0 else (ONE_HIT, 1)):
        yield ','.join(f'{item}_{count}' for item, count in (*rewards(level), special))


def level_row(level):
    whole = hit_points(level)
    return {'index': level, 'BossHP': int(whole), 'LastBeatHP': int(whole * .2), 'PhysicalNeed': min(8 + level // 3, 12), 'ExpNeed': int(whole * 1.5), 'ExpRatBoss': 1,
            'ExpRatFreak': 10 + 2 * level, 'strAngryHP': f'{int(whole * .45)}_{int(whole * .3)}', 'ExpRewards': ';'.join(groups(level))}


def step_rows(level):
    minions = [(kind, round(tough * (20 + 9 * level) * armed(level)), level, 1, reach, speed) for kind, (tough, reach, speed) in enumerate(MINIONS)]
    for share, seconds, most in STEPS:
        yield {'nIndex': level, 'bossLastHp': int(hit_points(level) * share), 'interval': seconds, 'maxEnemyCount': most,
               'strEnemyAttribute': ','.join('_'.join(map(str, minion)) for minion in minions)}


ALL = range(1, LEVELS + 1)
table_file.write('QuenthConfig', table_file.table('QuenthVO', [level_row(level) for level in ALL]))
table_file.write('QuenthSmartBossCfg', table_file.table('BossStepConfig', [row for level in ALL for row in step_rows(level)]))
