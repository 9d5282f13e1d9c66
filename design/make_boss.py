#!/usr/bin/env python3
"""Makes the tables of the holiday boss: its levels, and the minions that it calls.

The measure: at level 1 a fight of three minutes takes about 1500 hit points; a hero gains a fifth from one boss level
to the next, and what his weapon adds. Who loses half-way three times has the level's reward all the same.
"""
import strength
import table_file

LEVELS = 15
DIAMOND, COIN, ENERGY, DOUBLE_ATTACK, ONE_HIT, FIRECRACKER, SPLINTER, EGG = 1, 2, 240, 1000, 1002, 1003, 1045, 1160
# Crow, bomb carrier, plane, flyer, stone man. Who comes is the place's matter. Hit points of a crow's worth, distance of the attack, speed.
MINIONS = (1, 40, 36), (.7, 40, 40), (.9, 40, 44), (1, 40, 44), (1.6, 78, 24)
STEPS = (.6, 3, 4), (.3, 2.5, 5), (0, 2, 6)        # while it has this share of its hit points: seconds between two minions, and how many come


def armed(level):
    """How many times as hard as without a weapon the hero strikes who has the boss's level."""
    place = strength.HERO_LEVELS[min(level, len(strength.HERO_LEVELS)) - 1]
    return strength.blow(place) / strength.HERO_ATTACK[strength.hero_level(place)]


def hit_points(level):
    return round(1500 * 1.2 ** (level - 1) * armed(level), -2)


def rewards(level):
    return (COIN, 400 + 100 * level), (FIRECRACKER, 1), (DIAMOND, 2 + level // 3)


def groups(level):
    """One of these is drawn."""
    for special in ((SPLINTER, 1), (DOUBLE_ATTACK, 2), (EGG, 1) if level % 3 == 0 else (ONE_HIT, 1)):
        yield ','.join(f'{item}_{count}' for item, count in (*rewards(level), special))


def level_row(level):
    whole = hit_points(level)
    return {'index': level, 'BossHP': int(whole), 'LastBeatHP': int(whole * .2), 'PhysicalNeed': min(8 + level // 3, 12), 'ExpNeed': int(whole * 1.5), 'ExpRatBoss': 1,
            'ExpRatFreak': 10 + 2 * level, 'strAngryHP': f'{int(whole * .7)}_{int(whole * .4)}', 'ExpRewards': ';'.join(groups(level))}


def step_rows(level):
    minions = [(kind, round(tough * (20 + 9 * level) * armed(level)), level, 1, reach, speed) for kind, (tough, reach, speed) in enumerate(MINIONS)]
    for share, seconds, most in STEPS:
        yield {'nIndex': level, 'bossLastHp': int(hit_points(level) * share), 'interval': seconds, 'maxEnemyCount': most,
               'strEnemyAttribute': ','.join('_'.join(map(str, minion)) for minion in minions)}


ALL = range(1, LEVELS + 1)
table_file.write('QuenthConfig', table_file.table('QuenthVO', [level_row(level) for level in ALL]))
table_file.write('QuenthSmartBossCfg', table_file.table('BossStepConfig', [row for level in ALL for row in step_rows(level)]))
