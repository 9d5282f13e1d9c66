"""Icons of everything one can own or earn: 96 x 96 in design units."""
from PIL import Image

import keepsakes
import treasures
from drawings import artwork
from lettering import GOLD, WHITE, word
from pictures import centred, fitted, layered, sticker

# what players own and use
GOODS = {
    'shield': 'shield', 'magnet': 'magnet', 'firecracker': 'firecracker', 'one_hit': 'blast', 'potion': 'potion', 'bomb': 'bomb', 'rocket': 'rocket',
    'fruit': 'melon', 'key': 'key', 'crown': 'crown', 'egg': 'egg', 'gift': 'present', 'red_packet': 'red_packet', 'scroll': 'scroll',
    'book': 'book', 'puzzle': 'puzzle', 'clover': 'clover', 'wand': 'wand', 'bone': 'bone',
    'bus': 'bus', 'skateboard': 'skateboard', 'shoe': 'boot',
    'wings': 'wings', 'lantern': 'lantern', 'bow': 'bow',
    'tree': 'tree', 'backpack': 'backpack', 'dice': 'dice', 'box': 'crate', 'icon_heroes': 'swords', 'icon_lock': 'padlock',
}

OTHER_NAMES = {
    'demon': 'diamond', 'gem': 'diamond', 'xr_zuanshi': 'diamond', 'chest': 'chest_gold',
    'christ_kettle': 'bucket', 'christ_magnifier': 'magnifier',
    'christ_shovel': 'spade', 'toolsscrystal': 'diamond', 'tools_gift': 'gift', 'tools_protect': 'shield',
    'tools_doubleattack': 'double_attack', 'tools_hprecover': 'potion', 'tools_yjbsha': 'one_hit', 'Item2': 'shoe',
    'Item4': 'icon_heroes', 'Item5': 'bomb', 'Item6': 'skill_attack', 'Scroll1': 'shoe',
}


def with_sign(base, text, style, size):
    """A thing with a word in its lower right corner, such as "双"."""
    sign = word(text, round(size * .4), style)
    corner = Image.new('RGBA', (size, size))
    corner.paste(sign, (size - sign.width - 2, size - sign.height - 2))
    return layered(base, corner)


def tinted(image, turn):
    """The same picture with its colours turned by some degrees."""
    hue, saturation, value = image.convert('RGB').convert('HSV').split()
    hue = hue.point(lambda h: (h + turn * 256 // 360) % 256)
    out = Image.merge('HSV', (hue, saturation, value)).convert('RGB')
    out.putalpha(image.getchannel('A'))
    return out


HEAPS = {3: ((0, -.5), (-.42, .1), (.42, .1)), 4: ((0, -.5), (-.5, 0), (.5, 0), (0, .22)),
         7: ((0, -.95), (-.5, -.5), (.5, -.5), (-.92, .05), (.92, .05), (0, -.1), (0, .4))}


def heap(icon, size, count):
    """A pile of one thing, the nearest in front."""
    middle = size * 1.5
    base = Image.new('RGBA', (size * 3, size * 3))
    pile = layered(base, *((icon, middle + x * size * .8, middle + y * size * .8, size) for x, y in HEAPS[count]))
    return centred(fitted(pile.crop(pile.getbbox()), size * .96), size)


def shop_heaps(atlas, size):
    """Pictures of the amounts that a shop sells."""
    coin, diamond, bag, chest = (atlas.pictures[name] for name in ('coin', 'diamond', 'money_bag', 'chest_wood_open'))
    heaps = {
        'shop_1': heap(coin, size, 4), 'shop_2': coin, 'shop_3': layered(chest, (coin, size * .8, size * .76, size * .4)),
        'shop_4': diamond, 'shop_5': heap(diamond, size, 3), 'shop_6': heap(diamond, size, 4),
        'shop_7': layered(bag, (diamond, size * .74, size * .76, size * .46)), 'zuanshi  4': heap(diamond, size, 7),
    }
    for name, picture in heaps.items():
        atlas.picture(name, picture)


def build(atlas):
    treasures.build(atlas)
    keepsakes.add(atlas, keepsakes.GOODS)
    size = round(96 * atlas.scale)
    for name, glyph in GOODS.items():
        atlas.picture(name, sticker(artwork(glyph), size))
    atlas.render()
    atlas.picture('double_coin', with_sign(atlas.pictures['coin'], '双', WHITE, size))
    atlas.picture('double_attack', with_sign(sticker(artwork('swords'), size), '双', GOLD, size))
    shop_heaps(atlas, size)
    for name, turn in (('Scroll2', 120), ('Scroll3', 200)):
        atlas.picture(name, tinted(atlas.pictures['scroll'], turn))
    for name, target in OTHER_NAMES.items():
        atlas.alias(name, target)
