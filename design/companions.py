"""The pets: who they are, whom they go with, what they can do. Their tables and items are made from this."""
import dataclasses


@dataclasses.dataclass
class Pet:
    name: str
    story: str
    flag: str                           # of its element
    hero: int                           # its best friend
    strength: float                     # in the battle mode; Doudou's is 1
    price: tuple                        # fragments, or diamonds
    skill: str
    effect: str
    icon: str
    seconds: tuple                      # how long the skill lasts, at level 1 and fully grown
    cooldown: tuple                     # seconds until it can be used again


PETS = {
    31: Pet('豆豆', '在面包炉里孵出来的小龙，一直以为自己是个面包。如今他打个嗝，就能烤熟三个村子的早餐。', 'flag_fire', 100, 1, (20, 50),
            '炉火连珠', '深吸一口气，喷出一排热腾腾的火球，带着面包香。', 'skill_fireballs', (2, 4), (30, 18)),
    32: Pet('九儿', '和月亮下棋输了的小狐狸。每耍赖一次“再来一局”，就多长出一条尾巴，到现在还没玩够。', 'flag_night', 101, 1.1, (30, 150),
            '九尾狐火', '尾巴一甩，变出一圈蓝色的狐火，呼呼地往前滚。', 'skill_foxfire', (2, 4), (30, 18)),
    33: Pet('糯糯', '本该在月亮上捣药的兔子，偷偷改捣年糕，一脚踩空掉了下来。锤子，她一直没松手。', 'flag_rose', 102, 1.1, (40, 250),
            '年糕重锤', '“嘿——咻！”一锤砸下去，整条路都弹了起来，敌人全粘在天上。', 'skill_wave', (3, 5), (32, 20)),
    34: Pet('招招', '朝钱招招手，钱就来了。有一次他朝雨招了招手，从那以后大家都求他别乱招。', 'flag_light', 104, 1.1, (50, 350),
            '招财进宝', '小爪子一挥，路上铺满金币，还会自己跳进口袋。', 'skill_coins', (4, 8), (36, 24)),
    35: Pet('憨憨', '最后一头猛犸，连冰河都舍不得冻着他。什么也不怕，除了老鼠。', 'flag_earth', 104, 1.25, (60, 450),
            '猛犸巨人', '把力气借给英雄！英雄呼地变成巨人，一脚踩平一大片。', 'skill_giant', (5, 9), (40, 28)),
    36: Pet('啾啾', '从雷雨云里掉下来的小鸡，蛋壳还嗡嗡响。谁要是摸了他，先准备一把梳子。', 'flag_bolt', 103, 1.2, (80, 550),
            '啾啾惊雷', '小翅膀一拍，飘来一朵乌云，把三条跑道挨个劈一遍。', 'skill_thunder', (3, 5), (32, 20)),
    37: Pet('波波', '他在书上读到“天空是更大的海”，就游了上去。书没有骗他，他还顺路带上了自己的小岛。', 'flag_ice', 105, 1.35, (100, 700),
            '云海翻浪', '尾巴一拍，云朵变成大浪，哗啦啦给整条路洗了个澡。', 'skill_tide', (3, 6), (34, 20)),
    38: Pet('星铃', '从前是一颗星星，因为太想跑步，就变成了小马。跑起来的时候，夜空少一颗星，路上多一颗星。', 'flag_light', 102, 1.5, (120, 900),
            '星落如雨', '铃声一响，满天的星星都来帮忙，一颗一颗砸在敌人头上。', 'skill_stars', (4, 7), (34, 18)),
}
