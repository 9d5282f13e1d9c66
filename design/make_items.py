#!/usr/bin/env python3
"""Makes the table "items": all that a player can own, collect or count."""
import cast
import companions
import ids
import table_file

CURRENCIES = '''
1    | diamond | diamond | 4 | 钻石 | 闪闪发光的宝石，珍贵的东西都用它来换。
2    | coin    | coin    | 1 | 金币 | 跑道上到处都是，用来升级英雄和武器。
240  | energy  | energy  | 1 | 体力 | 每次闯关都要消耗，会随着时间慢慢恢复。
801  | ticket  | ticket  | 3 | 抽奖券 | 可以免费转一次幸运大转盘。
802  | ticket  | ticket_blue | 2 | 免费挑战券 | 可以不花体力闯一关。
804  | star    | rank_1  | 2 | 关卡星星 | 关卡表现越好，得到的星星越多。
1160 | ticket  | pet_egg_golden | 4 | 奇迹蛋 | 可以免费进行一次奇迹探险。
'''
# No reward holds a magnet or a potion: a run has no key for the first, and the count of the second is the VIP's free revivals.
PROPS = '''
3    | prop | shield        | 2 | 魔法护盾 | 替你挡下一次碰撞或攻击。
4    | prop | double_coin   | 2 | 双倍金币 | 一段时间内捡到的金币翻倍。
20   | prop | magnet        | 2 | 磁铁 | 一段时间内把附近的金币都吸过来。
800  | prop | potion        | 3 | 复活药水 | 倒下以后马上站起来，继续向前跑。
1000 | prop | double_attack | 2 | 双倍攻击 | 一段时间内攻击力翻倍。
1001 | prop | potion        | 2 | 生命回复 | 马上恢复生命，再跑一程。
1002 | prop | one_hit       | 3 | 一击必杀 | 一下打倒眼前所有的敌人。
1003 | prop | firecracker   | 3 | 爆竹 | 把年兽吓晕一会儿，还会让它受伤。
'''
OTHERS = '''
0    |       | box      | 1 | 无 | 什么也没有。
11   |       | skill_attack | 1 | 精灵技能 | 精灵跟着英雄一起战斗时使出的本领。
21   |       | skateboard | 2 | 坐骑碎片 | 拼起来可以得到新的坐骑。
70   |       | bow      | 1 | 捕梦网 | 在许愿池里捞东西用的网。
150  |       | scroll   | 2 | 技能书 | 记着英雄们的绝招。
803  | vip   | crown    | 5 | 贵客 | 贵客每天都有礼物，跑起来还有加成。
805  | car   | bus      | 4 | 校车 | 护送任务要用到它，别让它坏在半路上。
806  |       | bomb     | 2 | 炸弹 | 危险！离它远一点。
807  |       | clover   | 1 | 青草 | 路边长着的四叶草。
808  |       | icon_clock | 1 | 时间 | 比赛还剩下的时间。
820  |       | fruit    | 2 | 燃料 | 给机甲加满能量。
110  | mech  | mech     | 6 | 守护机甲 | 遇到危险时叫它来，坐上去横冲直撞。
850  |       | backpack | 1 | 装备 | 英雄身上穿戴的东西。
900  |       | balloon  | 1 | 皮肤 | 给英雄换个样子。
930  | rider | mount    | 5 | 飞行滑板 | 站在上面飞驰，两侧还能开火。
960  | rider | skateboard | 3 | 雪板 | 在雪地里滑得飞快。
1020 |       | scroll   | 2 | 红色卷轴 | 写着古老咒语的卷轴。
1021 |       | Scroll2  | 2 | 绿色卷轴 | 写着古老咒语的卷轴。
1022 |       | Scroll3  | 2 | 蓝色卷轴 | 写着古老咒语的卷轴。
1150 |       | icon_map | 1 | 冒险进度 | 你在地图上走到的最远一关。
1320 | tool  | christ_kettle    | 2 | 水壶 | 给摇钱树浇水，让它快快长大。
1321 | tool  | christ_magnifier | 2 | 放大镜 | 聚起阳光，给摇钱树暖一暖。
1322 | tool  | christ_shovel    | 2 | 铁锹 | 给摇钱树松松土。
1330 |       | tree     | 4 | 摇钱树 | 你种大的摇钱树。
1399 |       | icon_medal | 4 | 荣誉勋章 | 送给一路陪伴我们的朋友。
'''
PRICES = {801: ids.WHEEL}                # by item: its row in the price table
LATER_PETS = range(39, 50)                 # numbers kept for pets to come
RUNES = {'cyan': '青色符石', 'green': '绿色符石', 'blue': '蓝色符石', 'red': '红色符石', 'yellow': '黄色符石'}
ELEMENTS = {'flag_fire': '火焰', 'flag_ice': '寒冰', 'flag_wind': '疾风', 'flag_bolt': '雷电', 'flag_earth': '大地',
            'flag_light': '圣光', 'flag_night': '暗影', 'flag_rose': '治愈', 'flag_steel': '机械', 'gem_purple': '紫晶'}
PUZZLES = {1053: ('zq', 101), 1055: ('vqx', 102), 1057: ('jzrk', 104)}
FISH = ('小红鱼', '小黄鱼', '小蓝鱼', '花斑鱼', '银鳞鱼', '黄金鱼')
TOYS = ('小熊卡', '气球卡', '糖果卡', '棒棒糖卡')
# the five lines along which a hero's training grows, and the stars that are bought for it
GROWTH = (('icon_trophy', '得分训练', '跑步得到的分数更多。'), ('icon_clock', '道具训练', '道具的效果更持久。'), ('coin', '金币训练', '每次冒险得到更多金币。'),
          ('double_attack', '攻击训练', '英雄的攻击力更高。'), ('icon_target', '综合训练', '让训练评分更高。'))
ENCHANT_STAGES = (('初阶', 3, 500), ('进阶', 4, 400), ('终阶', 5, 300))    # with the value at which it is done, as in WeaponEnchanting.h


def item(number, tag, sprite, quality, name, description, price=0):
    return {'itemId': number, 'name': name, 'spriteName': sprite, 'price': price, 'description': description, 'tag': tag, 'quality': quality}


def listed(text):
    """Rows of a list above, with their fields."""
    return [[field.strip() for field in line.split('|')] for line in text.strip().splitlines()]


def heroes():
    for number, hero in cast.HEROES.items():
        yield item(number, 'role', f'hero{number}', 5, hero.name, hero.story)
        for tier, (weapon, (name, story)) in enumerate(zip(ids.CHAINS[number], hero.weapons), 1):
            yield item(weapon, 'weapon', f'weap{number - 99}_{tier}', 2 + tier, name, story)
        for stage, (enchantment, (word, quality, goal)) in enumerate(zip(ids.enchant_stages(number), ENCHANT_STAGES), 1):
            yield item(enchantment, 'enchant', f'enchant_{stage}', quality, f'{hero.element}附魔·{word}', f'满{goal}点，{hero.name}的武器就会发出{word}光芒，闯关时也闪闪发亮。')


def collections():
    for number, (colour, name) in zip(ids.RUNES, RUNES.items()):
        yield item(number, 'fragment', f'rune_{colour}', 2, name, '闯关时能捡到，武器附魔和兑换道具都用得上。')
    yield item(1045, 'fragment', 'puzzle', 3, '神兵残片', '凑齐了可以换一件厉害的武器。')
    for number, (sprite, name) in enumerate(ELEMENTS.items(), 51):
        yield item(number, 'fragment', sprite, 3, f'{name}碎片', f'藏着{name}力量的碎片，可以兑换道具。')
    for number, (code, pictured) in PUZZLES.items():
        hero = cast.HEROES[pictured].name
        yield item(number, 'puzzle', f'pvesuipian_{code}_', 4, f'{hero}拼图', f'集齐四块，{hero}就会加入队伍。')
        yield item(number + 1, 'puzzle', f'pvesuipian_{code}_4', 5, f'{hero}最后一块拼图', f'{hero}拼图里最难找到的一块。')
    for number, name in enumerate(FISH, 71):
        yield item(number, '', 'icon_wave', 1, name, '许愿池里游来游去的小鱼。')
    for number, (name, sprite) in enumerate(zip(TOYS, ('toy_bear', 'balloon', 'candy', 'lollipop')), 201):
        yield item(number, '', sprite, 2, name, '每日转盘送的纪念卡片，一共有四种。')


def pets():
    yield item(30, '', 'icon_paw', 1, '小白', '住在营地里的小精灵，会给你指路。')
    for number, pet in companions.PETS.items():
        yield item(number, 'pet', f'pet{number - 30}icon', 4, pet.name, pet.story)
        yield item(ids.PET_FRAGMENTS[number], 'fragment', f'petsuipian_{number - 30}', 3, f'{pet.name}碎片', f'集齐以后，可以召唤{pet.name}。')
        yield item(ids.pet_skill(number), 'petskill', pet.icon, 4, pet.skill, pet.effect)
    for number in LATER_PETS:
        yield item(number, '', 'icon_paw', 4, '神秘精灵', '它还没有来到这条路上。')


def rows():
    for text in (CURRENCIES, PROPS, OTHERS):
        for number, tag, sprite, quality, name, description in listed(text):
            yield item(int(number), tag, sprite, int(quality), name, description, PRICES.get(int(number), 0))
    yield from heroes()
    yield from pets()
    yield from collections()
    for number, (sprite, name, description) in enumerate(GROWTH, 1190):
        yield item(number, 'growth', sprite, 3, name, description)
    yield item(1195, 'growth', 'rank_1', 3, '训练之星', '额外的星星，让训练等级升得更快。')


ROWS = sorted(rows(), key=lambda row: row['itemId'])
assert len({row['itemId'] for row in ROWS}) == len(ROWS), 'two items have one number'
table_file.write('items', table_file.table('Item', ROWS))
