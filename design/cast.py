"""The heroes: who they are, what they fight with, what they can do. Tables of items, heroes, weapons and skills are made from this."""
import dataclasses


@dataclasses.dataclass
class Skill:
    name: str
    story: str
    icon: str
    model: str                          # what the upgrade prompt shows
    shots: tuple = (1, 1)               # things set free, at weapon level 1 and 5
    between: float = 0                  # seconds from one to the next
    seconds: tuple = (2, 2)             # how long it lasts, at weapon level 1 and 5
    cooldown: tuple = (25, 17)          # seconds, at weapon level 1 and 5


@dataclasses.dataclass
class Hero:
    name: str
    story: str
    element: str                        # one word
    flag: str
    pet: int
    rune: int                           # what enchants his weapons: its place in ids.RUNES
    strength: float                     # of his blows; the knight's is 1
    joins: int                          # the level at which he joins
    attack: str                         # bars of the hero screen at levels 1 to 5
    life: str                           # and hit points in a run
    defence: int                        # the same bar at all of them, because no blow is weaker for it
    wings: str                          # what they do: a key of WINGS
    woken: tuple                        # how the wake page tells it: the skill, its power, what it does for the score
    weapons: tuple                      # name and story, the first to the best
    skills: tuple                       # of the first weapon, and of the others


# What wings do, as the game numbers it, and how much of it at levels 6 to 10.
WINGS = {
    'protect': (1, (1, 2, 3, 4, 5)),                        # hits that hurt nobody
    'attack': (2, (10, 15, 20, 30, 40)),                    # more damage with each blow
    'rush': (3, (1500, 2000, 2500, 3200, 4000)),            # a flight at the start, so far
    'magnet': (4, (15, 20, 25, 35, 45)),                    # seconds
    'revive': (5, (1, 1, 2, 2, 3)),                         # so many times
}

HEROES = {
    100: Hero(
        '骑士炎', '王国里最年轻的骑士，跑得比自己的披风还快。“我冲在最前面，大家就不会害怕！”', '火焰', 'flag_fire', pet=31, rune=3,
        strength=1, joins=1, attack='23344', life='33445', defence=2, wings='revive',
        woken=('凤凰之翼：倒下以后浴火重生，马上接着跑。', '等级越高，一局里重生的次数越多。', '多一次机会，就多一段路程和分数。'),
        weapons=(('勇气之剑', '刚出炉的铁剑，沉甸甸的。炎说，勇气也是这个重量。'),
                 ('王国大剑', '国王亲手交给炎的剑，金色的护手闪闪发亮，炎每天要擦三遍。'),
                 ('凤凰圣剑', '剑身是一团不会熄灭的火，挥动时能听见凤凰清亮的鸣叫。')),
        skills=(Skill('圣光冲击', '一剑劈下，金色的光浪向前滚去，路上的敌人全都站不稳。', 'skill1_2', 'effects/shock_wave', shots=(1, 3), between=.8, seconds=(2, 3)),
                Skill('烈焰箭雨', '高举宝剑大喊一声，火箭成排飞出，专挑跑在前面的敌人。', 'skill1_1', 'effects/burst', shots=(3, 6), between=.25, cooldown=(30, 20)))),
    101: Hero(
        '忍者岚', '话很少，脚步更轻。等你听见风声，她已经站在终点，还顺手收拾了一路的敌人。', '疾风', 'flag_wind', pet=32, rune=0,
        strength=1.15, joins=1, attack='23445', life='33344', defence=1, wings='attack',
        woken=('夜鸦之翼：每一刀都带着黑羽，打得更疼。', '等级越高，每次攻击附带的伤害越多。', '敌人倒得更快，连击的分数更高。'),
        weapons=(('疾风短刀', '薄得像一片叶子，藏在袖子里谁也看不见。'),
                 ('旋风太刀', '刀柄上系着红穗，舞起来就是一阵旋风，落叶也会被切成两半。'),
                 ('夜鸦之刃', '传说中的忍者留下的刀，护手是一弯月牙，出鞘时只有乌鸦知道。')),
        skills=(Skill('影舞手里剑', '数不清的手里剑从影子里飞出来，一个敌人也不放过。', 'skill2_1', 'effects/slash', shots=(4, 8), between=.2),
                Skill('巨大化之术', '嘭的一声变成巨人，障碍和敌人统统踩扁。岚说，这不算偷懒。', 'skill_giant', 'pickups/giant', seconds=(5, 8), cooldown=(34, 24)))),
    102: Hero(
        '魔女星', '帽子大得能装下一整个书包的小魔女。咒语经常念错，不过念错的那些往往更厉害！', '星光', 'flag_light', pet=33, rune=4,
        strength=1.1, joins=2, attack='23445', life='33344', defence=1, wings='magnet',
        woken=('星蝶之翼：翅膀撒下星尘，附近的金币自己飞过来。', '等级越高，吸金币的时间越长。', '捡到的金币越多，分数也越高。'),
        weapons=(('星星魔杖', '新手魔女每人一根。星的这根总爱在半夜发光。'),
                 ('月牙法杖', '顶着一弯月牙，轻轻一点就有流星落下。记得先许愿，再躲开。'),
                 ('银河权杖', '杖头里藏着一整条银河，摇一摇能听见星星碰撞的声音。')),
        skills=(Skill('流星雨', '抬头看！燃烧的流星一颗接一颗砸向前方的敌人。', 'skill3_1', 'effects/pillar', shots=(1, 2), between=1.5, seconds=(3, 4)),
                Skill('星光隐身', '披上星光谁也看不见。敌人挠着头，星已经跑远了。', 'skill_change', 'effects/rune_circle', seconds=(5, 9), cooldown=(32, 22)))),
    103: Hero(
        '机甲叮', '“叮！电量满格！”会给自己拧螺丝的机器人男孩，最喜欢柠檬味的机油。', '雷电', 'flag_bolt', pet=36, rune=2,
        strength=1.05, joins=3, attack='22344', life='34445', defence=3, wings='rush',
        woken=('喷射之翼：一开局就点火起飞，冲过最前面的一段路。', '等级越高，飞得越远。', '飞过的路程和金币全都算分。'),
        weapons=(('万能扳手', '本来是拧螺丝用的，敲敌人也很顺手，叮叮当当响个不停。'),
                 ('雷霆重锤', '每一锤都带着电光，打完架还能给自己充电。'),
                 ('喷火战锤', '锤头后面装了火箭发动机。它落下的时候，连山也要往旁边让一让。')),
        skills=(Skill('飞弹齐射', '背包打开，小火箭排着队飞出去。叮给每一枚都起了名字。', 'skill4_1', 'effects/burst', shots=(3, 6), between=.25),
                Skill('卫星天雷', '呼叫卫星！闪电从天上劈下来，一道比一道响。', 'skill4_2', 'effects/lightning', shots=(1, 2), between=1.5, seconds=(3, 4), cooldown=(30, 20)))),
    104: Hero(
        '熊猫团', '功夫练了十年，竹笋吃了十年。看着圆滚滚，翻起跟头来谁也追不上。', '大地', 'flag_earth', pet=35, rune=1,
        strength=1.2, joins=3, attack='23445', life='44455', defence=2, wings='protect',
        woken=('青竹之翼：竹叶围着身体打转，替阿团挡下攻击。', '等级越高，能挡下的攻击越多。', '不受伤，连击就不断，分数也更高。'),
        weapons=(('青竹长棍', '刚从竹林里砍来的，饿了还能咬一口。'),
                 ('朱漆长棍', '两头包着银子的好棍子，阿团每天抱着它睡觉。'),
                 ('定海神针', '想长就长，想短就短，不用的时候可以当牙签。')),
        skills=(Skill('震地熊掌', '一掌拍在地上，整条路都跟着跳了一下，敌人全飞起来了。', 'skill5_1', 'effects/shock_wave', shots=(1, 3), between=.8, seconds=(2, 3)),
                Skill('竹林风暴', '长棍越转越快，卷起一阵带着竹香的大风。', 'skill5_2', 'effects/whirl', shots=(2, 4), between=.6, seconds=(2, 4), cooldown=(28, 18)))),
    105: Hero(
        '龙女珑', '从龙宫偷偷跑出来看世界的小公主。角还没有长齐，脾气已经很像大海了。', '海浪', 'flag_ice', pet=37, rune=2,
        strength=1.35, joins=4, attack='23345', life='44555', defence=2, wings='attack',
        woken=('苍龙之翼：展开双翼，每一击都有龙的力量。', '等级越高，每次攻击附带的伤害越多。', '敌人倒得更快，连击的分数更高。'),
        weapons=(('潮汐长枪', '带着海水的味道，贴在耳边能听见浪花。'),
                 ('珊瑚三叉戟', '海底的珊瑚长了一百年才长成这个样子，小鱼们都认得它。'),
                 ('龙王三叉戟', '龙宫里的宝贝，能让大海听话。父王还没发现它不见了。')),
        skills=(Skill('怒海狂涛', '珑往前一指，大浪凭空涌来，把敌人冲得干干净净。', 'skill6_1', 'effects/shock_wave', shots=(1, 3), between=.8, seconds=(2, 3)),
                Skill('飞龙在天', '召来一条水做的飞龙，绕着赛道呼啸而过。', 'skill6_2', 'effects/whirl', shots=(2, 4), between=.6, seconds=(2, 4), cooldown=(28, 18)))),
}
