#!/usr/bin/env python3
"""Makes the table "VipLevelMessage": what VIP levels are called and what they bring."""
import table_file

# Of the props' ten seconds only whole ones count.
# name | yuan | days, or nothing for life | coins, score and time of props, percent | revivals | turns of the wheel | each day, with * what isn't shown
LEVELS = '''
草原贵客 | 6   | 7  | 5 5 10   | 1 | 1 | 2_500 1_2
灯笼贵客 | 12  | 30 | 10 10 10 | 1 | 1 | 2_1000 1_5 3_1
铁城贵客 | 30  | 30 | 15 15 20 | 2 | 2 | 2_1500 1_10 4_1 240_10*
冰港贵客 | 60  |    | 20 20 20 | 2 | 2 | 2_2000 1_15 1000_1 240_10*
王城贵客 | 98  |    | 30 30 30 | 3 | 3 | 2_3000 1_20 1002_1 240_20*
星空贵客 | 198 |    | 50 50 30 | 5 | 3 | 2_5000 1_30 1160_1 240_30*
'''
LINES = '金币加成：+{}%', '分数加成：+{}%', '道具时间：+{}%', '复活机会：+{}次', '抽奖机会：+{}次'              # the screen compares them line by line


def row(level, line):
    name, yuan, days, bonuses, revivals, turns, gifts = (field.strip() for field in line.split('|'))
    numbers = [*bonuses.split(), revivals, turns]
    return {'level': level, 'name': name, 'price': yuan, 'time': days, 'IconName': f'vip_{level}',
            'Daily_Props_Str': ','.join(f'{gift.rstrip("*")}_{int(gift[-1] != "*")}' for gift in gifts.split()),
            'Act_Attributes_Str': ','.join(f'{kind}_{number}{"%" if kind < 3 else ""}' for kind, number in enumerate(numbers)),
            'Show_Attributes_Str': '#'.join(text.format(number) for text, number in zip(LINES, numbers))}


table_file.write('VipLevelMessage', table_file.table('VipLevelMessage', [row(level, line) for level, line in enumerate(LEVELS.strip().splitlines(), 1)]))
