#!/usr/bin/env python3
"""Writes the six text tables of the older menus, content/older; `--check` only compares them.

A line is a JSON object of strings, in ASCII, and ends with a carriage return and a line feed.
"""
import json

from table_file import CONTENT, keep

# name, his two skills, attack and hit points at levels 0 to 4 (as the older screens' own tables have them), luck at level 0
HEROES = (
    ('骑士炎', ('圣光冲击', '烈焰箭雨'), (150, 250, 500, 800, 1200), (200, 300, 500, 1000, 2000), 4),
    ('忍者岚', ('影舞手里剑', '巨大化之术'), (100, 200, 400, 600, 1000), (200, 300, 500, 1000, 2000), 10),
    ('魔女星', ('流星雨', '星光隐身'), (100, 200, 400, 600, 1000), (300, 450, 600, 1000, 2000), 14),
    ('机甲叮', ('飞弹齐射', '卫星天雷'), (200, 400, 650, 1000, 1500), (400, 500, 600, 1200, 2200), 6),
)
COMMON_SKILLS = ('闪电风暴', '烈焰风暴')
LEVELS, GROWTH = 7, 1.25                       # beyond level 4, each is a quarter stronger
OWN_FIRST, COMMON_FIRST = 3, 1                 # what a level puts into an empty slot
SKILL_LEVELS = ((1, 100), (2, 90), (3, 80))    # casts, energy

# kind, words, whether the target is paid
KINDS = {
    'coins': ('金币', '拥有{}金币', False), 'metres': ('单局砍杀距离', '单局奔跑{}米', False), 'kills': ('单局砍杀敌人', '单局打败{}个敌人', False),
    'level': ('人物等级', '英雄升级到LV{}', False), 'skills': ('获得专属技能', '拥有{}个专属技能', False),
    **{colour: (f'{word}色符石', f'收集{{}}个{word}色符石', True)
       for colour, word in (('red', '红'), ('yellow', '黄'), ('blue', '蓝'), ('green', '绿'), ('cyan', '青'))},
}
ATTACK, LIFE, TOOL_TIME, REVIVE, LESS_DAMAGE = 1, 2, 4, 5, 8
# Two conditions and two rewards each. The smallest reward box holds only cyan runes, so those come first.
EQUIPMENT = (
    ((('metres', 100), ('kills', 3)), ((LIFE, 50), (ATTACK, 10))),
    ((('kills', 10), ('cyan', 8)), ((LIFE, 100), (LESS_DAMAGE, 5))),
    ((('level', 3), ('coins', 3000)), ((ATTACK, 50), (LIFE, 50))),
    ((('metres', 1000), ('green', 2)), ((LIFE, 150), (TOOL_TIME, 2))),
    ((('skills', 2), ('red', 3)), ((ATTACK, 100), (LIFE, 100))),
    ((('kills', 25), ('blue', 4)), ((ATTACK, 200), (REVIVE, 1))),
)
COINS, DIAMONDS, YUAN = 1, 2, 3
TOOLS = (                                      # name, seconds, price, currency, words. The last one shows the shield's clock
    ('道具礼包', 0, 6, YUAN, '四种道具各2个'), ('魔法护盾', 10, 500, COINS, '抵挡一次伤害，最长10秒'),
    ('双倍攻击', 10, 500, COINS, '10秒内攻击加倍'), ('生命回复', 0, 5, DIAMONDS, '回复一半生命'), ('一击必杀', 10, 10, DIAMONDS, '消灭眼前所有敌人'),
)
ENEMIES, DISTANCE = 1, 5
RUN_MISSIONS = ((DISTANCE, 200), (ENEMIES, 3), (DISTANCE, 400), (ENEMIES, 6), (DISTANCE, 600), (ENEMIES, 10), (DISTANCE, 1000), (ENEMIES, 15))
CONDITIONS = list(dict.fromkeys(condition for conditions, _ in EQUIPMENT for condition in conditions))


def missions():
    for number, (kind, target) in enumerate(CONDITIONS, 1):
        name, words, paid = KINDS[kind]
        shown = target + 1 if kind == 'level' else target  # the screens call level 1 "LV2"
        yield dict(missionId=number, missionType=name, missionNumber=target, expendable=int(paid), missionDesc=words.format(shown))


def equipment():
    for hero in range(1, len(HEROES) + 1):
        for number, (conditions, rewards) in enumerate(EQUIPMENT, 1):
            yield dict(HeroId=hero, EquipID=number, Mission_ID=','.join(str(CONDITIONS.index(each) + 1) for each in conditions),
                       Achieved_Award=','.join(f'{kind}_{value}' for kind, value in rewards))


def skill(hero, number, name, level, words):
    casts, energy = SKILL_LEVELS[level - 1]
    return dict(heroID=hero, SkillID=number, SkillName=name, levelID=level, SkillCost=energy, Skilldesc=words, Proptype=1,
                Propdesc='释放次数,次', PropvalueExclusive=casts, PropvalueUnexclusive=1)


def skills():
    for number, name in enumerate(COMMON_SKILLS):
        yield skill(-1, number, name, 1, '通用技能。能量满时释放一次，不能升级。')
    for hero, (owner, names, *_) in enumerate(HEROES, 1):
        for slot, name in enumerate(names):
            for level in range(1, len(SKILL_LEVELS) + 1):
                yield skill(hero, 2 * hero + slot, name, level, f'{owner}的绝技。只有本人才能升级，连续释放。')


def tools():
    for number, (name, seconds, price, currency, words) in enumerate(TOOLS, 1):
        yield dict(ToolsID=number, ToolsTime=seconds, ToolsPrice=price, ToolsName=name, ToolsDesc=words, ToolsPriceType=currency)


def at_level(values, level):
    return values[level] if level < len(values) else round(values[-1] * GROWTH ** (level - len(values) + 1))


def heroes():
    for hero, (name, own, attack, life, luck) in enumerate(HEROES, 1):
        for level in range(LEVELS):
            second = level >= 2
            yield dict(RoleID=hero, RoleName=name, levelID=level + 1, RoleAttack=at_level(attack, level), RoleMaxHp=at_level(life, level),
                       RoleLucky=luck + 2 * level, OpenSkill=f'{own[0]},{COMMON_SKILLS[0] if second else ""}',
                       OpenSkilltype=f'{OWN_FIRST},{COMMON_FIRST}' if second else OWN_FIRST)


def run_missions():
    for number, (kind, target) in enumerate(RUN_MISSIONS, 1):
        yield dict(missionID=number, missionType=kind, missiondesc='砍杀敌人：' if kind == ENEMIES else '奔跑米数：', missionvalue=target,
                   missionRewards=50 * number)


def write(rows):
    file = CONTENT / 'older' / f'{rows.__name__}.txt'
    text = ''.join(json.dumps({key: str(value) for key, value in row.items()}) + '\r\n' for row in rows()).encode()
    keep(file, text)


if __name__ == '__main__':
    for table in (missions, equipment, skills, tools, heroes, run_missions):
        write(table)
