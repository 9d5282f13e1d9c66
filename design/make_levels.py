#!/usr/bin/env python3
"""Makes all tables of levels from levels.txt: those of the map, of the run, of its enemies, and the stories.

The measure: a try takes about a minute and brings 50 to 300 coins on the way; the first three stars of a level bring
250 to 700 more, and a few diamonds. tests/play/check_life.py shows how fast a player gets on.
"""
import pathlib

import blocks
import ids
import table_file
from ids import COIN, DIAMOND, DOUBLE_ATTACK, DOUBLE_COIN, SHIELD
from strength import blow, warned_below

FILE = pathlib.Path(__file__).with_name('levels.txt')
GOALS = {                       # kind of level, its number in the tables, what the player reads
    'coin': (1, '收集{}枚金币'), 'distance': (2, '跑完{}米'), 'any': (3, '打败{}个敌人'), 'crow': (4, '打败{}只乌鸦'), 'bomber': (5, '打败{}个火药桶小贼'),
    'plane': (6, '击落{}架飞机'), 'stone': (7, '打败{}个石头人'), 'flyer': (8, '打败{}只蝙蝠'), 'scroll': (10, '找到{}个卷轴'),
    'hold': (11, '坚守{}秒'), 'stones': (14, '守住阵地，打败{}个石头人'), 'waves': (15, '击退{}波敌人'),
    'reward': (17, '{}秒内尽情收集金币'), 'boss': (18, '打败年兽'),
    'mimic': (12, '{}秒内夺回6件宝物'), 'escort': (13, '护送校车{}秒'), 'toad': (16, '打败大蛤蟆'), 'giant': (9, '打败冰巨人'), 'thief': (19, '追上小偷'),
    'tree': (7, '打败老树妖'), 'elder': (7, '打败石长老'), 'forest': (7, '打败老树妖和石长老'),
}
FOREST = ('tree', 'elder', 'forest')
ICONS = {'tree': 'tree', 'elder': 'elder', 'forest': 'elder'}                              # of goals that don't show their kind's
COINS, DISTANCE, KILLS, MISSES = 1, 2, 3, 5                                                # kinds of star conditions
CONDITIONS = {COINS: '收集{}枚金币', DISTANCE: '跑到{}米', KILLS: '打败{}个敌人', MISSES: '最多漏掉{}个'}
ALL_AT_ONCE = '过关就有', '这份也归你', '钻石也归你'                                       # Special levels bring three stars to whoever wins.
ENEMIES = ('crow', 'bomber', 'plane', 'stone', 'flyer')                                    # as the run numbers them
TEMPLATES = dict(zip(ENEMIES, ('CrowEnemy', 'BombEnemy', 'PlaneEnemy', 'StoneEnemy', 'FlyEnemy')))
REMAINS = {'crow': 'feathers', 'stone': 'pebbles', 'flyer': 'splinters'}                   # what flies off when it is beaten
LAID_AT_A_TIME = 48                                                                        # enemies, on all pieces of road that lie there
RUNES = dict(zip(('cyan', 'green', 'blue', 'red', 'yellow'), ids.RUNES))
PLACES = ('ruins', 'treasure')
PROPS = (SHIELD, DOUBLE_COIN, SHIELD, DOUBLE_ATTACK)                                       # one of them with every second star
VIP_LEVELS = 6
FREE_LEVELS, FIRST_CHAPTER_COST = 5, 3                                                     # energy: the first evening asks for little of it
BOMBS_FALL = 13                                                                            # from this level on
DEFENCES = ('hold', 'stones', 'waves')                                                     # the hero stands, and the enemies come to him
AT_A_TIME, HOLD_EVERY = 4, 1.25                                                             # of them; seconds between two
REACH = 120                                                                                # of a blow: nearer than this an enemy is 100 pixels high
STONE_EVERY = 2.3                                                                           # enemies: content/world/defend_stop.xml
WAVES = ((3, 1.3, 8), (4, 1.2, 11), (4, 1.1, 14))                                          # at a time, seconds between two, in all


FOUND = blocks.read(FILE)
ROADS = {name: (number, enemies.split()) for number, (name, _, enemies, _) in enumerate(FOUND['roads'], 1)}
GIFTS = {name: number for number, (name, *_) in enumerate(FOUND['gifts'], 1)}
STORIES = {name: number for number, (name, *_) in enumerate(FOUND['stories'], 1)}
BOSSES = {int(number): rest for number, *rest in FOUND['bosses']}
CHAPTERS = [int(first) for first, _ in FOUND['chapters']]
drops = {}                      # (item, count): its number in "DropConfig"


def drop(item, count):
    return drops.setdefault((item, count), len(drops) + 1)


def listed(numbers, mark=','):
    return mark.join(map(str, numbers))


def pace(level, goal, enemies):
    """Speed of the hero: 130 in the first level, 200 from the 26th on. Among enemies he jogs, so that each stays in reach for 1.4 s."""
    if goal in DEFENCES:
        return 130
    if enemies:
        return 62 + level // 8
    return 130 if level < 2 else min(140 + 5 * ((level - 2) // 2), 200)


class Level:
    def __init__(self, number, name, road, goal, carries, gift, story, _):
        self.id, self.name, self.carries = int(number), name, carries.split()
        self.goal, amount = goal.split()
        self.target = int(amount)
        self.kind, self.text = GOALS[self.goal]
        self.icon = f'mission_{ICONS.get(self.goal, self.kind)}'
        self.road, enemies = ROADS[road]
        self.enemies = enemies
        self.has_bombs = bool(enemies) and self.goal not in DEFENCES and self.id >= BOMBS_FALL
        self.gift, self.story = GIFTS[gift] if gift else 0, STORIES[story] if story else -1
        self.chapter = sum(first <= self.id for first in CHAPTERS) if self.id > 0 else 0
        self.key = self.id if self.id > 0 else 1000 - self.id      # of its rows in other tables
        self.stage = max(self.id, 1)                               # how far the player is who comes here
        self.runes = [word for word in self.carries if word in RUNES]
        self.check(road)

    def check(self, road):
        assert self.goal == 'any' or not 4 <= self.kind <= 8 or self.goal in self.enemies, f'level {self.id}: no {self.goal} on {road}'
        assert bool(self.enemies) == (3 <= self.kind <= 8 or self.goal in DEFENCES), f'level {self.id}: {road} does not suit {self.goal}'

    def other(self):
        """What its kind of goal has to know besides."""
        return {'scroll': '3,5', 'hold': f'{AT_A_TIME},{HOLD_EVERY}', 'stones': f'{AT_A_TIME},0',
                'waves': listed(map(listed, WAVES[:self.target]), '/')}.get(self.goal, '')

    def extras(self):
        """What the loader makes beforehand, because the pieces of road don't name it."""
        copies = AT_A_TIME + 2 if self.goal in DEFENCES else LAID_AT_A_TIME // max(len(self.enemies), 1) + 2
        things = [(TEMPLATES[kind], copies) for kind in self.enemies] + [(REMAINS[kind], 3) for kind in self.enemies if kind in REMAINS]
        things += [('Bomb', 18)] * self.has_bombs + [('Scroll1', 3)] * (self.goal == 'scroll')
        things += [('pet_skill', 1)] * ('pet' in self.carries) + [('FollowMan', 0)] * ('friend' in self.carries)
        return listed(map(listed, things), ';')

    def attackers(self):
        """How many come to a hero who defends himself without a pause."""
        return {'hold': self.target / HOLD_EVERY, 'stones': self.target * STONE_EVERY, 'waves': sum(wave[2] for wave in WAVES[:self.target])}[self.goal]

    def for_run(self):
        put = ('weapon' in self.carries) + 2 * ('pet' in self.carries)
        return {'id': self.id, 'type': self.kind, 'target': self.target, 'sceneId': self.road, 'moveSpeed': pace(self.stage, self.goal, self.enemies),
                'storyId': self.story, 'other': self.other(),
                'attackDistance': REACH * bool(self.enemies),
                'lostType': listed(17 + list(RUNES).index(rune) for rune in self.runes) or '-1', 'lostRandom': 100 if self.runes else 0,
                'putWeapon': put, 'skillRandom': 60 if 'skill' in self.carries else 0, 'skillRange': '4,9' if 'skill' in self.carries else '',
                'giftPackage': '1,6' if 'balloon' in self.carries else '0',
                'loop': int(self.goal == 'reward'), 'addObject': self.extras()}

    def foes(self):
        for kind, tough, most, hurts, shown, runs, strikes, enters, run, *standing in FOUND['enemies']:
            if kind in self.enemies:
                if self.goal in DEFENCES:
                    strikes, run = standing
                blows = min(float(tough) * (1 + self.stage / 20), float(most))
                yield {'levelId': self.id, 'id': ENEMIES.index(kind), 'level': 1 + self.stage // 4, 'attack': hurts,
                       'hp': round(blows * blow(self.stage)), 'activeDis': shown, 'moveDis': runs, 'attackDis': strikes,
                       'actionSpeed': enters, 'runSpeed': run}

    def mission(self):
        return {'Mission_Index': self.key, 'Mission_type': self.kind, 'Mission_Value': self.target, 'Mission_Desc': self.text.format(self.target),
                'Mission_Icon': self.icon}

    def conditions(self):
        """What one, two and three stars ask for: of coins, distance and beaten attackers more, of missed enemies and scrolls less."""
        if self.goal in DEFENCES:
            what, values = KILLS, [round(share * self.attackers()) for share in (0.5, 0.75, 0.9)]
        elif 3 <= self.kind <= 10:
            what, values = MISSES, (min(self.target - 1, 3), 1, 0) if self.goal == 'scroll' else (self.target // 2, self.target // 5, self.target // 20)
        elif self.goal == 'reward':
            what, values = COINS, [share * self.target for share in (2, 4, 6)]      # a second
        else:
            what, values = DISTANCE if self.goal == 'distance' else COINS, (self.target // 3, self.target * 2 // 3, self.target)
        for star, value in enumerate(values, 1):
            yield {'Condition_Index': 10 * self.key + star, 'Condition_type': what, 'Condition_Value': value,
                   'Condition_Desc': ALL_AT_ONCE[star - 1] if self.id < 0 else
                                     '一个也不漏掉' if (what, value) == (MISSES, 0) else CONDITIONS[what].format(value)}

    def rewards(self):
        """Drops for the first, second and third star: one each, since the rows of the level's screens show no more."""
        if self.id < 0:                         # The rows show the first two side by side, so they differ.
            return [[drop(COIN, 30)], [drop(COIN, 70)], [drop(DIAMOND, 1)]]
        coins = 10 * (self.id // 2)
        return [[drop(COIN, 250 + 2 * coins)], [drop(PROPS[self.id % 4], 1)], [drop(DIAMOND, 2 + self.chapter)]]

    def energy(self):
        return 0 if self.id <= FREE_LEVELS else FIRST_CHAPTER_COST if self.chapter == 1 else 4 + 2 * self.chapter

    def for_map(self):
        star1, star2, star3 = map(listed, self.rewards())
        # In the first chapter only three failures in a row bring the advice to get stronger, and no low level of hero or weapon.
        hero, weapon = warned_below(self.stage)
        warning = {'noticeUpgradeTypes': '4' if self.chapter == 1 else '2,3,4', 'minRoleLevel': hero, 'minWeaponLevel': weapon,
                   'minFailedTime': 3, 'rateToNoteAtFistTimes': 30} if self.stage > 3 else {}
        vip = [[drop(COIN, 50 * level)] + [drop(DIAMOND, 1)] * (level == VIP_LEVELS) for level in range(1, VIP_LEVELS + 1)]
        return {'levelID': self.id, 'levelName': self.name, 'levelcost': self.energy(),
                'levelDifficult': ('轻松', '轻松', '普通', '困难')[self.chapter], 'condition': listed(row['Condition_Index'] for row in self.conditions()),
                'missionString': self.key, 'droplist': listed(drop(RUNES[rune], 1) for rune in self.runes),
                'star1RewardIds': star1, 'star2RewardIds': star2, 'star3RewardIds': star3,
                'levelOpenCondition': int(2.4 * (self.id - 1)) if self.id > 1 and self.id % 5 == 1 else 0, 'levelGift': self.gift,
                'bigLevelId': self.chapter, **warning, 'spriteName': self.icon, 'vipRewardIds': listed(map(listed, vip), '#')}


class PartnerLevel(Level):
    """Has a list of its own, where it is found by its place."""
    def __init__(self, *fields):
        super().__init__(*fields)
        self.key, self.stage, self.chapter = 2000 + self.id, 4 + 2 * self.id, 1

    def energy(self):
        return 6

    def for_map(self):
        return {**super().for_map(), 'levelOpenCondition': 0, **({'levelDifficult': '困难'} if self is PARTNER[-1] else {})}

    def for_run(self):
        # In the dungeon the chance of a rune is tried on every piece of the road.
        return {**super().for_run(), **({'lostRandom': 20} if self is PARTNER[-1] else {})}


class BossLevel(Level):
    """One with a line in [bosses]."""
    STARS = {'coins': (COINS, CONDITIONS[COINS]), 'bus': (3, '校车生命至少{}%'), 'hits': (MISSES, '最多失手{}次'), 'slips': (3, '最多失手{}次'),
             'time': (6, '{}秒内完成')}
    FAULTLESS = {('bus', 100): '校车毫发无损', ('hits', 0): '一次也不失手', ('slips', 0): '一次也不失手'}
    LOOT = '5,11,18,26,35,45'                    # the blows that knock a treasure out of the fleeing boss
    BEHIND_BUS = {'activeDis': -105, 'moveDis': -105, 'attackDis': -38, 'runSpeed': 138}      # they set out behind the hero, and gain on it
    ESCORT_REACH = -140
    GIANT_HURTS = 2                             # of the bus's ten

    def __init__(self, *fields):
        super().__init__(*fields)
        self.speed, self.blows, self.stars, self.loaded = BOSSES[self.id]
        self.has_bombs = False

    def check(self, road):
        assert bool(self.enemies) == (self.goal == 'escort'), f'level {self.id}: {road} does not suit {self.goal}'

    def other(self):
        return self.LOOT if self.goal == 'mimic' else blow(self.stage) if self.goal in FOREST else ''

    def extras(self):
        return listed([*filter(None, [super().extras()]), *self.loaded.split()], ';')

    def for_run(self):
        reach = self.ESCORT_REACH if self.goal == 'escort' else REACH
        return {**super().for_run(), 'moveSpeed': self.speed, 'attackDistance': reach}

    def foes(self):
        """The boss on the bus has the record of a stone man."""
        yield from ({**row, **self.BEHIND_BUS, 'hp': blow(self.stage) // 2} for row in super().foes())
        if self.blows:
            yield {'levelId': self.id, 'id': ENEMIES.index('stone'), 'level': 1 + self.stage // 4, 'attack': self.GIANT_HURTS, 'hp': int(self.blows) * blow(self.stage)}

    def conditions(self):
        rule, *values = self.stars.split()
        what, text = self.STARS[rule]
        for star, value in enumerate(values, 1):
            shown = (100 - int(value)) // 10 if rule == 'slips' else int(value)         # each slip takes a tenth of the bus
            yield {'Condition_Index': 10 * self.key + star, 'Condition_type': what, 'Condition_Value': value,
                   'Condition_Desc': ALL_AT_ONCE[star - 1] if self.id < 0 else self.FAULTLESS.get((rule, shown), text.format(shown))}


def activities():
    """The daily gift's things, their chances and the names of their groups stand in three lists of one length."""
    (gift, dungeon, chain, eggs) = ({'activityName': name, 'spriteName': picture, 'descUp': says, 'descDown': below, 'brings': what}
                                    for name, picture, what, says, below in FOUND['activities'])
    things = [(group.split()[0], *thing.split('/')) for group in gift.pop('brings').split(',') for thing in group.split()[1:]]
    gift |= {'rewardStr': listed(drop(*map(int, thing.split('_'))) for _, thing, _ in things), 'rewardRateStr': listed(chance for *_, chance in things),
             'rewardDescStr': listed(group for group, *_ in things)}
    dungeon['rewardStr'], dungeon['rewardRateStr'] = dungeon.pop('brings').split('/')
    chain['rewardStr'] = listed(drop(*map(int, thing.split('_'))) for thing in chain.pop('brings').split())
    del eggs['brings']
    return [{'id': number, **row} for number, row in enumerate((gift, dungeon, chain, eggs), 1)]


def gifts():
    for name, what, opens, says in FOUND['gifts']:
        contents = [drop(*map(int, stack.split('_'))) for stack in what.split()]
        yield {'giftId': GIFTS[name], 'type': 2 if opens else 1, 'pageType': {'': -1, 'weapon': 1, 'hero': 2}[opens], 'showMsg': says,
               'rewardIds': listed(contents), 'isGuide': int(bool(opens))}


def places():
    for position, (level, look, minutes, after) in enumerate(FOUND['places']):
        yield {'levelId': level, 'positionId': position, 'typeId': PLACES.index(look), 'time': minutes, 'enterLevelId': -2, 'isDestory': int(after == 'page')}


def stories():
    for name, who, says, answer in FOUND['stories']:
        yield {'StoryID': STORIES[name], 'Storytitle': name, 'NPCWords': says, 'NPCIcon': f'npc_{who}', 'HeroWords': answer, 'HeroIcon': 'hero100_large'}


LEVELS = [(BossLevel if int(fields[0]) in BOSSES else Level)(*fields) for fields in FOUND['levels']]
assert len({fields[-1] for fields in FOUND['levels']}) == len(LEVELS), 'each level brings something new'
numbers = [level.id for level in LEVELS if level.id > 0]
assert numbers == list(range(1, len(numbers) + 1)), 'levels are numbered from 1 without a gap'
assert not any(first.goal == second.goal == 'distance' for first, second in zip(LEVELS, LEVELS[1:])), 'no distance level follows another'
PARTNER = [PartnerLevel(*fields) for fields in FOUND['partner']]
TABLES = {
    'gamelevel': ('GameLevelData', [level.for_run() for level in LEVELS]),
    'EnemyAttribute': ('EnemyAttributeData', [row for level in LEVELS for row in level.foes()]),
    'littleLevel': ('LittleConfigTmp', [level.for_map() for level in LEVELS]),
    'biglevel': ('BigLevelData', [{'levelID': number, 'levelName': name, 'levelState': 1} for number, (_, name) in enumerate(FOUND['chapters'], 1)]),
    'MissionConfig': ('LevelMission', [level.mission() for level in LEVELS + PARTNER]),
    'LevelConditionConfig': ('LevelConditions', [row for level in LEVELS + PARTNER for row in level.conditions()]),
    'GiftConfig': ('GiftConfigTmp', list(gifts())),
    'ModelLevelSepcialData': ('ModelLevel_SpecialData', list(places())),
    'Yarrowgamelevel': ('GameLevelData', [level.for_run() for level in PARTNER]),
    'YarrowEnemyAttribute': ('EnemyAttributeData', [row for level in PARTNER for row in level.foes()]),
    'Hollin_Activity_Level_Config': ('LittleConfigTmp', [level.for_map() for level in PARTNER]),
    'Hollin_Activity_Config': ('Hollin_DatasClass', activities()),
    'gamestory': ('StoryDataConstruct', list(stories())),
}
TABLES['DropConfig'] = ('DropItem', [{'Item_Index': number, 'Item_ID': item, 'Item_num': count} for (item, count), number in drops.items()])
for name, (record, rows) in TABLES.items():
    table_file.write(name, table_file.table(record, rows))
