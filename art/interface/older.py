"""Pictures that only the older family of hero and run panels asks for: words on their keys, level marks, equipment."""
from drawings import artwork
from lettering import WHITE, word
from pictures import fitted, grey, rim
from tones import TONES
from vector import down, draw, radial, rect
from widgets import button_face

KEYS = {                                   # a key with its word: (text, tone, width, height of the word's middle from above)
    'game_start': ('开始游戏', 'yellow', 240, .46), 'open_hero': ('解锁英雄', 'green', 240, .46),
    'openhero': ('开启英雄', 'green', 200, .46), 'hero_lvup': ('英雄升级', 'blue', 200, .4),      # The missing levels stand below it.
}
WORDS = {'upgrade': '升 级', 'toplevel': '已满级', 'equip': '领 取', 'equipalready': '已领取'}
LEVELS_LEFT = {'four': '差5级', 'three': '差4级', 'two': '差3级', 'one': '差2级', 'null': '差1级'}   # at levels 0 to 4 of 5

EQUIPMENT = ('helmet breastplate gauntlet boot ring necklace', 'ribbon tunic scarf slipper fan lantern',
             'pointed_hat robe wand heeled_boot crystal_ball book', 'dish robot_arm battery robot_leg chip wrench')
HERO_TONES = ('blue', 'red', 'purple', 'grey')


def keys(atlas):
    height = 84
    for name, (text, colour, width, middle) in KEYS.items():
        tone = TONES[colour]
        key = draw({'key': (button_face(tone, width, height, 24), width, height)}, atlas.scale)['key']
        sign = word(text, round(36 * atlas.scale), WHITE._replace(edge=tone.rim))
        key.alpha_composite(sign, ((key.width - sign.width) // 2, round(key.height * middle - sign.height / 2)))
        atlas.picture(name, key)
    for table, size, edge in ((WORDS, 32, '#6e3206'), (LEVELS_LEFT, 28, '#20397c')):
        for name, text in table.items():
            atlas.picture(name, word(text, round(size * atlas.scale), WHITE._replace(edge=edge)))


def equipment(atlas):
    size = round(72 * atlas.scale)
    for hero, (names, colour) in enumerate(zip(EQUIPMENT, HERO_TONES)):
        tone = TONES[colour]
        body = rect(1, 1, 70, 70, 16, tone.rim) + rect(4, 4, 64, 64, 13, down(tone.light, tone.base, tone.deep))
        body += rect(9, 9, 54, 54, 9, radial('#ffffff', tone.light, tone.base, at=(.5, .35), reach=.8))
        ground = draw({'slot': (body, 72, 72)}, atlas.scale)['slot']
        for number, name in enumerate(names.split(), 1):
            thing = fitted(artwork(name), size * .66)
            layer = ground.copy()
            layer.paste((0, 0, 0, 0), (0, 0, *layer.size))
            layer.alpha_composite(thing, ((size - thing.width) // 2, (size - thing.height) // 2))
            icon = ground.copy()
            icon.alpha_composite(rim(layer, size * .024))
            atlas.picture(f'{hero}item{number}', icon)
            atlas.picture(f'{hero}item{number}_close', grey(icon, .7))


def build(atlas):
    keys(atlas)
    equipment(atlas)
