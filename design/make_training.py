#!/usr/bin/env python3
"""Makes the tables of the growth line: experience for stars, train levels, and what can be trained.

The measure: who wins the map's levels with three stars each is at train level 28 after the last one; the rest comes
from bought stars. Training one value to the end costs 27,000 to 41,000 coins.
"""
import table_file
from ids import MAP_LEVELS

TRAIN_LEVELS, GROW_LEVELS = 30, 30
# By the number of GrowType: the train level that opens the first grow level, the bonus there and for each further
# one (percent, for attack points), coins of the first click. What "crit" adds is its share of all points of strength in training.
VALUES = {'score': (1, 2, 2, 20), 'itemtime': (2, 0, 0, 20), 'coin': (3, 1, 1, 25), 'attack': (4, 1, 1, 30), 'crit': (6, 1, 1, 30)}
# Props last ten seconds, and only whole ones count. These grow levels bring one more each.
ITEM_TIME, SECONDS_FROM = 1, (1, 10, 20, 30)


def need(level):
    """Experience that reaches a train level: each asks for more than the one before."""
    return round(3.55 * (level - 1) ** 2 + 10 * (level - 1))


def passed(level):
    star = 10 + level // 2
    return {'PassLevel': level, 'Star1Exp': star, 'Star2Exp': star, 'Star3Exp': star + 5, 'StarAllExp': 3 * star + 5}


def detail_id(value, level):
    return 100 * value + level + 100


def detail(value, level):
    opens, first, more, coins = list(VALUES.values())[value]
    seconds = sum(level >= start for start in SECONDS_FROM) if value == ITEM_TIME else 0
    return {'id': detail_id(value, level), 'AddValue': first + more * level + 10 * seconds, 'UnLockStarNum': max(opens, level), 'NeedUpgradeTime': 3 + level // 5,
            'coinCostNum': round(coins * 1.11 ** level / 5) * 5, 'ForceUnlockDiamondNum': 10 + 2 * level}


TABLES = {
    'GrowData_LevelExpConfig': ('GrowData_LevelExpVO', [{'Level': level, 'NeedExp': need(level), 'CurrExp': need(level + 1) - need(level), 'LastExp': need(level)}
                                                        for level in range(1, TRAIN_LEVELS + 1)]),
    'GrowData_PassedlevelExpConfig': ('GrowData_PassedLevelExpVO', [passed(level) for level in range(1, MAP_LEVELS[-1] + 2)]),
    'GrowData_AdditionConfigList': ('GrowData_AdditionConfig', [{'level': level, **{f'{name}AddConfigId': detail_id(value, level) for value, name in enumerate(VALUES)}}
                                                                for level in range(GROW_LEVELS + 1)]),
    'GrowData_DetailConfigList': ('GrowData_DetailConfig', [detail(value, level) for value in range(len(VALUES)) for level in range(GROW_LEVELS + 1)]),
}
for name, (record, rows) in TABLES.items():
    table_file.write(name, table_file.table(record, rows))
