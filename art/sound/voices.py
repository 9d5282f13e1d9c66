"""Heroes, pets and people of the story: short calls, and lines that are really said.

The screens ask for some of these by fixed names (roleSound/hero_1, petSkill/pet_1_skill ...); they are kept.
"""
import pathlib
import re
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from kit import build                                                               # noqa: E402
from sound.recording import maker                                                   # noqa: E402
from sound.speech import Speaker, say                                               # noqa: E402
from sound.waves import *                                                           # noqa: E402, F403

YAN = Speaker(235, 1.28, breath=.04)
LAN = Speaker(285, 1.22, pace=.16)
XING = Speaker(330, 1.42, span=9, pace=.15)
DING = Speaker(250, 1.2, span=4, pace=.17, metal=62)
TUAN = Speaker(150, 1.08, pace=.23, breath=.05)
LONG = Speaker(265, 1.2, span=5, pace=.22, breath=.08)
GUIDE = Speaker(270, 1.2, span=8, pace=.17)
WOMAN = Speaker(205, 1.16, pace=.17, breath=.06)
MAN = Speaker(120, 1., pace=.17)
ELDER = Speaker(95, .98, span=6, pace=.24, breath=.12)
VILLAIN = Speaker(78, .88, span=5, pace=.22, breath=.1)
FAIRY = Speaker(300, 1.25, span=9, pace=.16, breath=.06)
COOK = Speaker(190, 1.1, span=8, pace=.165)
KING = Speaker(105, .95, span=5, pace=.21, breath=.05)
WARLORD = Speaker(88, .92, span=5, pace=.17, breath=.08)


# Of the names that match; else normal, as what is said in the quiet of the menus.
KINDS = {'talk/(?!role_page)|roleUpgrade/|roleSkill/': 'voice', r'hero\d/attack': 'often'}


# ---- what goes with a hero's skill

def flames(length=.9):
    return even(layers((0, 1, moving(noise(length), 700, 3200, .7) * fade(length, .05, 4)),
                       (0, .5, crackle(length, 120) * fade(length, .05, 3)), (0, .8, thump(150, 50, .4, 8))))


def gust(length=.9):
    return even(layers((0, 1, moving(noise(length), 500, 4200, .35) * shape(length, (0, 0), (length * .5, 1), (length, 0))),
                       (.1, .7, moving(noise(length * .7), 3000, 700, .3) * fade(length * .7, .1, 5))))


def stars(length=.9):
    return even(room(layers(*[(i * .05, .5, bell(n, .5, 7)) for i, n in enumerate((96, 91, 98, 93, 100, 95, 103))],
                            (0, .4, thump(300, 90, .3, 12))), .35))


def laser(length=.7):
    shots = [(i * .13, .7, saw(glide(1900, 240, .13), 6) * fade(.13, .002, 16)) for i in range(4)]
    return even(layers(*shots, (.5, 1, thump(200, 50, .4, 8)), (.5, .6, moving(noise(.4), 5000, 400) * fade(.4, .003, 8))))


def quake(length=.9):
    return even(layers((0, 1, thump(130, 35, .7, 5)), (.05, .7, crackle(.8, 130, 150, 200, 3500) * fade(.8, .01, 4)),
                       (0, .5, moving(noise(.6), 1500, 150, .7) * fade(.6, .003, 6))))


def wave(length=1.):
    return even(layers((0, 1, moving(noise(length), 350, 2600, .8) * shape(length, (0, 0), (.4, 1), (length, 0))),
                       (.3, .4, moving(noise(.7), 4500, 1500, .5) * fade(.7, .05, 5)), (.3, .6, thump(140, 60, .4, 8))))


# hero n: who; what is said when chosen, when stronger, at the two skills; what goes with the skills
HEROES = {
    # 看我的 更强了 火焰斩 烧起来
    1: (YAN, 'kan4 wo3 de5', 'geng4 qiang2 le5', 'huo3 yan4 zhan3', 'shao1 qi3 lai2', flames),
    # 风来了 再快一点 旋风 乱舞
    2: (LAN, 'feng1 lai2 le5', 'zai4 kuai4 yi4 dian3', 'xuan2 feng1', 'luan4 wu3', gust),
    # 星星走起 好亮呀 流星雨 变
    3: (XING, 'xing1 xing1 zou3 qi3', 'hao3 liang4 ya5', 'liu2 xing1 yu3', 'bian4', stars),
    # 启动完成 升级完成 发射 全力输出
    4: (DING, 'qi3 dong4 wan2 cheng2', 'sheng1 ji2 wan2 cheng2', 'fa1 she4', 'quan2 li4 shu1 chu1', laser),
    # 吃饱了，跑 力气大了 大地震 嘿呀
    5: (TUAN, 'chi1 bao3 le5 , pao3', 'li4 qi4 da4 le5', 'da4 di4 zhen4', 'hei1 ya5', quake),
    # 随我来 龙醒了 海浪 龙吟
    6: (LONG, 'sui2 wo3 lai2', 'long2 xing3 le5', 'hai3 lang4', 'long2 yin2', wave),
}
# What else they say when chosen: whoever looks through his heroes hears them again and again.
GREETINGS = {
    # 我冲在前面 准备好啦 火力全开
    1: ('wo3 chong1 zai4 qian2 mian4', 'zhun3 bei4 hao3 la1', 'huo3 li4 quan2 kai1'),
    # 跟上我 别眨眼 走吧
    2: ('gen1 shang4 wo3', 'bie2 zha2 yan3', 'zou3 ba5'),
    # 又念错啦 变变变 许个愿吧
    3: ('you4 nian4 cuo4 la1', 'bian4 bian4 bian4', 'xu3 ge4 yuan4 ba5'),
    # 电量满格 目标锁定 叮，出发
    4: ('dian4 liang4 man3 ge2', 'mu4 biao1 suo3 ding4', 'ding1 , chu1 fa1'),
    # 竹笋带好了 翻个跟头 再吃一口
    5: ('zhu2 sun3 dai4 hao3 le5', 'fan1 ge4 gen1 tou5', 'zai4 chi1 yi4 kou3'),
    # 去看世界 海风真好 别告诉龙宫
    6: ('qu4 kan4 shi4 jie4', 'hai3 feng1 zhen1 hao3', 'bie2 gao4 su4 long2 gong1'),
}


def blade(start=900, end=4600):
    return even(moving(noise(.24), start, end, .45) * fade(.24, .05, 16))


def upbeat(length=2.45):
    """Horns and a drum that grow until music/won answers them: between the goal and the result nothing else sounds."""
    grows = 10 ** (shape(length, (0, -12), (length - .1, 0)) / 20) * shape(length, (0, 0), (.1, 1), (length - .1, 1), (length, 0))
    horns = 0
    for n in 55, 67, 71, 74, 77:
        phase = wobble(tone(note(n), length), 5.5, .12)
        horns += saw(phase, 3) + grows * saw(phase, 9)
    roll = layers(*[(i * .07, 1, thump(200, 110, .09, 30) + .4 * click(900, 5000, .09, 45)) for i in range(int(length / .07))])
    return layers((0, 1, even(horns)), (0, .5, even(roll)))[:len(grows)] * grows


def breath(speaker, length):
    """Let out through the teeth."""
    return even(band(noise(length), 700 * speaker.size, 2600 * speaker.size) * fade(length, .03, 14))


def called(speaker, words, effect):
    """A skill: the shout and, a moment later, what it does."""
    return layers((0, 1, even(say(speaker, words, .5))), (.12, .8, effect()))


def hero_sounds(n):
    speaker, chosen, stronger, first, second, effect = HEROES[n]
    return {
        f'roleSound/hero_{n}': lambda: say(speaker, chosen, .15),
        **{f'roleSound/hero_{n}~{take}': lambda words=words: say(speaker, words, .15) for take, words in enumerate(GREETINGS[n], 2)},
        f'roleUpgrade/up_hero{n}': lambda: layers((0, .35, even(tune(bell, .06, (79, 84, 88), length=.4))),
                                                  (.1, 1, even(say(speaker, stronger, .2)))),
        f'roleSkill/skill_hero{n}_1': lambda: called(speaker, first, effect),
        f'roleSkill/skill_hero{n}_2': lambda: called(speaker, second, lambda: slower(effect(), 1.12)),
        f'hero{n}/attack': lambda: layers((0, 1, even(say(speaker, 'ha4', .5))), (.02, .5, blade())),
        # Whoever strikes forty times a minute doesn't shout each time.
        f'hero{n}/attack~2': lambda: layers((0, .5, breath(speaker, .14)), (.02, 1, blade())),
        f'hero{n}/attack~3': lambda: layers((0, .4, breath(speaker, .2)), (.03, 1, blade(700, 3900))),
        f'hero{n}/hurt': lambda: say(speaker, 'ao4', .3),
        f'hero{n}/change': lambda: layers((0, .8, even(tune(bell, .045, (60, 64, 67, 72, 76, 79, 84), length=.4))),
                                          (.2, 1, even(say(speaker, 'bian4 shen1', .5)))),               # 变身
        f'hero{n}/win': lambda: layers((0, 1, even(say(speaker, 'ying2 le5 , ye1', .5))), (0, 1.3, upbeat())),      # 赢了，耶
    }


# ---- weapons: what it is to take one up

def steel(number, length=.9):
    ring = fm(tone(note(number), length), 2.76, 1.2) * fade(length, .002, 6)
    ring += .5 * fm(tone(note(number) * 2.09, length), 1.41, .8) * fade(length, .002, 8)
    return layers((0, .5, even(moving(noise(.3), 2500, 8000, .4) * fade(.3, .08, 12))), (.08, 1, even(ring)))


def wood(number):
    return layers((0, .6, even(moving(noise(.25), 600, 2600, .5) * fade(.25, .05, 12))),
                  (.12, 1, even(fm(tone(note(number), .3), 1.6, 1.3) * fade(.3, .001, 14))),
                  (.12, .5, even(thump(190, 80, .2, 14))))


def staff(number):
    return layers((0, .6, even(moving(noise(.4), 1200, 6000) * shape(.4, (0, 0), (.25, 1), (.4, 0)))),
                  (.15, 1, even(tune(bell, .06, (number, number + 4, number + 7, number + 12), length=.5))))


def heavy(number):
    return layers((0, 1, even(thump(140, 45, .5, 8))), (0, .6, even(fm(tone(note(number), .8), 1.83, 2) * fade(.8, .001, 7))),
                  (0, .4, even(click(700, 5000, .1, 30))))


def mightier(weapon, number):
    """The second of its kind: deeper, with a sparkle."""
    return lambda: layers((0, 1, slower(weapon(number), 1.1)), (.18, .35, even(tune(bell, .05, (91, 95, 98), length=.4))))


WEAPONS = {
    'weapon_hero1_1': lambda: steel(81), 'weapon_hero1_2': mightier(steel, 81),
    'weapon_hero2_1': lambda: steel(88, .6),
    'weapon_hero3_1': lambda: staff(79),
    'weapon_hero4_1': lambda: heavy(64),
    'weapon_hero5_1': lambda: wood(60), 'weapon_hero5_2': mightier(wood, 60),
    'weapon_hero6_1': lambda: steel(76, 1.1), 'weapon_hero6_2': mightier(steel, 76),
    'weapon_all': lambda: layers((0, .9, steel(84)), (.1, .5, even(staff(84)))),
}


# ---- pets: a cry when chosen, and what they do

def cry(start, end, length, calls=1, tremble=(20, .5), brightness=6, gap=.05):
    one = saw(wobble(glide(start, end, length, .8), *tremble), brightness)
    one *= shape(length, (0, 0), (length * .15, 1), (length * .7, .8), (length, 0))
    one = even(band(one, start * .7, start * 7))
    return layers(*[(i * (length + gap), 1 - .15 * i, slower(one, 1 - .06 * i)) for i in range(calls)])


PETS = {
    1: (lambda: cry(330, 520, .32, 2, (32, 1.1), 10), flames),
    2: (lambda: cry(1500, 2300, .09, 4, (30, .3), 3, .04), gust),
    3: (lambda: cry(620, 480, .42, 1, (7, .4), 8), stars),
    4: (lambda: cry(260, 300, .16, 3, (45, 1.3), 12), wave),
    5: (lambda: cry(540, 380, .12, 2, (25, .6), 9, .09), quake),
    6: (lambda: layers((0, 1, cry(900, 1500, .22, 2, (9, .8), 3)), (.1, .5, even(tune(bell, .07, (93, 96, 100), length=.5)))),
        stars),
    7: (lambda: cry(210, 150, .5, 1, (22, 1.2), 14), quake),
    8: (lambda: cry(420, 780, .55, 1, (5, .9), 5), wave),
}


# ---- lines

# Name, who says it, how much of a shout it is (in tenths), and the words.
LINES = '''
battle_1     woman   1  dui4 zhang3 , wo3 hui2 bu4 liao3 tou2 le5 , ni3 kuai4 zou3 ba5        队长，我回不了头了，你快走吧
battle_2     man     1  bu4 , wo3 bu2 hui4 fang4 qi4 de5 , xiang1 xin4 wo3 , xian1 zi3        不，我不会放弃的，相信我，仙子
battle_3     woman   3  wo3 kong4 zhi4 bu2 zhu4 zi4 ji3 le5 , ni3 kuai4 zou3 , a1             我控制不住自己了，你快走，啊
battle_4     man     2  xian1 zi3 , wo3 yi2 ding4 hui4 jiu4 ni3 de5 , deng3 wo3               仙子，我一定会救你的，等我
battle_hurt  guide   2  xiao3 xin1 , kuai4 yong4 ji4 neng2                                    小心，快用技能

welcome      guide   1  huan1 ying2 hui2 lai2                                                 欢迎回来
choose       guide   1  xuan3 yi2 ge4 ying1 xiong2 ba5                                        选一个英雄吧
up           guide   2  wang3 shang4 hua2 , tiao4                                             往上滑，跳
down         guide   2  wang3 xia4 hua2                                                       往下滑
left         guide   2  wang3 zuo3 bian1                                                      往左边
right        guide   2  wang3 you4 bian1                                                      往右边
good         guide   2  zuo4 de5 hao3                                                         做得好
great        guide   3  tai4 bang4 le5                                                        太棒了
go_on        guide   2  ji4 xu4 pao3                                                          继续跑
weak         guide   1  bie2 hui1 xin1 , zai4 lai2                                            别灰心，再来
pet          guide   2  dai4 shang4 wo3 ba5                                                   带上我吧
role_page    guide   1  bian4 de5 geng4 qiang2 ba5                                            变得更强吧
role_page~2  guide   1  hai2 neng2 zai4 sheng1 yi4 ji2 ne5                                    还能再升一级呢
role_page~3  guide   2  ying1 xiong2 , jia1 you2                                              英雄，加油
role_page~4  guide   1  lian4 hao3 le5 , cai2 qu4 mao4 xian3                                  练好了，才去冒险
tree         guide   2  yao2 qian2 shu4 kai1 hua1 la1                                         摇钱树开花啦
tree_found   guide   1  yi2 , yi4 ke1 xiao3 shu4                                              咦，一棵小树
tree_full    guide   3  man3 la1                                                              满啦
'''

# The first sentence of both lines of each story, or the first two where there is time: who speaks, his words, then the
# hero's. check.py compares them with the table of the stories.
STORIES = '''
demon    hou3 , shei2 gan3 chao3 wo3 guo4 nian2                            吼谁敢吵我过年
         nian2 shou4                                                       年兽
elder    pao3 de5 zhen1 kuai4                                              跑得真快
         jiao1 gei3 wo3 ba5                                                交给我吧
fairy    xiao3 ying1 xiong2 , gan4 de5 piao4 liang5                        小英雄干得漂亮
         na4 jiu4 yi4 zhi2 pao3 dao4 wang2 cheng2                          那就一直跑到王城
cook     guai4 wu5 ban1 bao3 zang4 , jin1 bi4 sa3 le5 yi2 lu4              怪物搬宝藏金币撒了一路
         yi4 mei2 ye3 bu2 hui4 la4 xia4                                    一枚也不会落下
elder    xiao3 xin1 bao4 zhe5 huo3 yao4 tong3 de5 jia1 huo5                小心抱着火药桶的家伙
         xian1 xia4 shou3 wei2 qiang2                                      先下手为强
fairy    juan4 zhou2 shang4 xie3 zhe5 zen3 me5 da3 bai4 mo2 wang2          卷轴上写着怎么打败魔王
         wo3 hui4 zheng1 da4 yan3 jing1 de5                                我会睁大眼睛的
captain  mo2 wang2 de5 fei1 ji1 lai2 le5                                   魔王的飞机来了
         rang4 ta1 men5 chang2 chang5 wo3 de5 li4 hai5                     让它们尝尝我的厉害
cook     huan1 ying2 lai2 dao4 deng1 long2 ji2 shi4                        欢迎来到灯笼集市
         na4 jiu4 pao3 zhe5 guang4 yi4 quan1                               那就跑着逛一圈
elder    shi2 tou5 ren2 hen3 jie1 shi5                                     石头人很结实
         shi2 tou5 ye3 pa4 wo3 san1 fen1                                   石头也怕我三分
king     da4 ha2 ma5 tiao4 shang4 le5 xiao4 che1                           大蛤蟆跳上了校车
         bi4 xia4 fang4 xin1                                               陛下放心
captain  qian2 mian4 shi4 mo2 wang2 de5 rong2 yan2 tie3 cheng2             前面是魔王的熔岩铁城
         hao3 tang4 hao3 tang4 , chong1 guo4 qu4                           好烫好烫冲过去
captain  gong1 chang3 li3 de5 ji1 qi4 quan2 dou1 feng1 le5                 工厂里的机器全都疯了
         bi3 ji1 qi4 hai2 kuai4 , jiu4 shi4 wo3                            比机器还快就是我
fairy    hu1 , hao3 leng3                                                  呼好冷
         pao3 qi3 lai2 jiu4 bu4 leng3 la1                                  跑起来就不冷啦
king     shi2 zhang3 lao3 you4 lai2 le5                                    石长老又来了
         na4 jiu4 bian1 pao3 bian1 da3                                     那就边跑边打
warlord  heng1 , xiang3 na2 hui2 bao3 zang4                                哼想拿回宝藏
         na4 jiu4 yi2 ge4 yi2 ge4 lai2                                     那就一个一个来
king     bao3 zang4 jiu4 zai4 wang2 zuo4 hou4 mian4                        宝藏就在王座后面
         zui4 hou4 yi2 zhang4 , wo3 lai2 la1                               最后一仗我来啦
cook     nei4 zhi1 bao3 xiang1 zhang3 tui3 pao3 le5                        那只宝箱长腿跑了
         zhan4 zhu4 , ba3 bao3 wu4 liu2 xia4                               站住把宝物留下
cook     xiao3 tou1 juan3 zou3 le5 jin1 nian2 de5 shou1 cheng2             小偷卷走了今年的收成
         ta1 pao3 bu2 guo4 wo3 de5                                         他跑不过我的
fairy    hai2 zi5 men5 yao4 zuo4 xiao4 che1 qu4 kan4 deng1 hui4            孩子们要坐校车去看灯会
         lai2 yi2 ge4 , da3 yi2 ge4                                        来一个打一个
elder    xian1 da3 dao3 chong1 guo4 lai2 de5 xiao3 shu4 jing1              先打倒冲过来的小树精
         kan4 wo3 gei3 ta1 xiu1 xiu5 zhi1                                  看我给它修修枝
captain  shi2 zhang3 lao3 reng1 shen2 me5 , ni3 jiu4 da3 shen2 me5         石长老扔什么你就打什么
         reng1 wan2 le5 , jiu4 lun2 dao4 wo3                               扔完了就轮到我
fairy    bing1 ju4 ren2 lai2 le5                                           冰巨人来了
         xiu1 xiang3 za2 dao4 xiao4 che1                                   休想砸到校车
fairy    cai3 shang4 tan2 huang2 ban3 , fei1 dao4 yun2 li3 jian3 jin1 bi4  踩上弹簧板飞到云里捡金币
         wo3 yao4 fei1 la1                                                 我要飞啦
ninja    zhe4 me5 duo1 guai4 wu5 , suan4 wo3 yi2 ge4                       这么多怪物算我一个
         you3 ni3 zai4 , wo3 shen2 me5 dou1 bu2 pa4                        有你在我什么都不怕
elder    tian1 hei1 le5 , bian1 fu2 yao4 chu1 lai2 la1                     天黑了蝙蝠要出来啦
         wo3 ke3 bu2 pa4 hei1                                              我可不怕黑
captain  shou3 zhu4 zhe4 zuo4 gang3 shao4                                  守住这座岗哨
         yi2 bu4 ye3 bu2 tui4                                              一步也不退
captain  guai4 wu5 zuo4 chuan2 lai2 le5                                    怪物坐船来了
         lai2 duo1 shao3 , da3 duo1 shao3                                  来多少打多少
'''
SPEAKERS = dict(guide=GUIDE, woman=WOMAN, man=MAN, demon=VILLAIN, elder=ELDER, fairy=FAIRY, cook=COOK, captain=MAN, king=KING,
                warlord=WARLORD, hero=YAN, ninja=LAN)
LOUD_IN_STORIES = dict(demon=2, warlord=1, captain=1, fairy=0, hero=1)         # in tenths of a shout


def line(text):
    """The name of a line and what makes it."""
    name, speaker, push, words = text.split(None, 3)
    spoken = re.match(r'[a-z0-9 ,]+', words)[0]
    return name, lambda: say(SPEAKERS[speaker], spoken, int(push) / 10)


def stories():
    """Of each line: the name of its sound, who says it, his words in pinyin and in writing."""
    for i, text in enumerate(STORIES.strip().splitlines()):
        speaker, words, written = re.fullmatch(r'(\w*) +([a-z0-9 ,]+?) +(\S+)', text).groups()
        yield f'talk/{"answer" if i % 2 else "story"}_{i // 2 + 1}', speaker or 'hero', words, written


def table():
    sounds = {}
    for n in HEROES:
        sounds.update(hero_sounds(n))
    for name, weapon in WEAPONS.items():
        sounds[f'weapon/{name}'] = weapon
    for k, (call, deed) in PETS.items():
        sounds[f'pet/pet_{k}'] = call
        sounds[f'petSkill/pet_{k}_skill'] = lambda call=call, deed=deed: layers((0, .9, call()), (.15, .8, deed()))
    for name, make in map(line, filter(None, LINES.splitlines())):
        sounds[f'talk/{name}'] = make
    for name, speaker, words, _ in stories():
        sounds[name] = lambda speaker=speaker, words=words: say(SPEAKERS[speaker], words, LOUD_IN_STORIES.get(speaker, 0) / 10)
    sounds['attack'] = lambda: steel(84, .5)
    return sounds


if __name__ == '__main__':
    build.main({f'sounds/{name}.ogg': maker(name, make, next((kind for names, kind in KINDS.items() if re.match(names, name)), 'normal'))
                for name, make in table().items()})
