"""Large pictures of what the shop and the packs sell, and the furniture of the shop and egg screens."""
import math

from PIL import Image

import goods
from lettering import Style, word
from pictures import layered
from tones import NAVY
from treasures import CHESTS, GOLDEN, WHITE, chest, coin, gem, money_bag
from vector import circle, down, draw, ellipse, line, path, radial, rect, rimmed, slant

PILE, PACK = 180, 300                   # units across
DIAMOND = ('#c8f7ff', '#3fb8f8', '#1d7fe0', '#1558b4')


def ring(count, x, y, reach, size):
    """Places for things that lie side by side in a shallow arc, in shares of the picture; the middle ones come last."""
    steps = sorted((i - (count - 1) / 2 for i in range(count)), key=abs, reverse=True)
    return [(x + step * reach, y - abs(step) * .02, size) for step in steps]


# What a pile is made of, from the back to the front: a thing and its places.
PILES = {
    'pile_coins_1': (('coin', ring(1, .5, .36, 0, .46) + ring(2, .5, .6, .36, .46)),),
    'pile_coins_2': (('bag', [(.5, .44, .84)]), ('coin', [(.2, .78, .3), (.8, .78, .3), (.64, .83, .3)])),
    'pile_coins_3': (('wood', [(.5, .44, .92)]), ('coin', ring(3, .5, .36, .17, .24) + ring(5, .5, .85, .18, .26))),
    'pile_diamonds_1': (('diamond', [(.44, .48, .62), (.74, .68, .34)]),),
    'pile_diamonds_2': (('diamond', ring(2, .5, .42, .42, .46) + [(.5, .6, .58)]),),
    'pile_diamonds_3': (('diamond', ring(2, .5, .3, .3, .38) + ring(2, .5, .56, .56, .4) + [(.5, .62, .6)]),),
    'pile_diamonds_4': (('bag', [(.5, .44, .84)]), ('diamond', [(.2, .78, .34), (.8, .78, .34), (.5, .64, .44)])),
    'pile_diamonds_5': (('purple', [(.5, .44, .92)]), ('diamond', ring(3, .5, .36, .19, .3) + ring(4, .5, .85, .22, .28))),
    'gift_warrior': (('swords', [(.5, .3, .6)]), ('gold', [(.5, .58, .8)]), ('coin', ring(3, .5, .52, .15, .18) + [(.14, .86, .2), (.27, .9, .18)]),
                     ('diamond', [(.5, .47, .24), (.7, .9, .18)]), ('shield', [(.85, .78, .3)])),
}


# What an offer gives more for each yuan than the smallest of its kind, in design/make_shop.py
RIBBONS = {'pile_diamonds_3': '多送50%', 'pile_diamonds_4': '多送100%', 'pile_diamonds_5': '最划算', 'pile_coins_2': '多送50%', 'pile_coins_3': '多送120%'}


def ribbon(text, size):
    """A red band with a few words, to lie across the foot of a picture."""
    sign = word(text, round(size * .15), Style(('#ffffff', '#fff6c8', '#ffe45a'), '#630f20'))
    band = draw({'band': (rect(2, 2, 92, 22, 7, down('#ff7a5a', '#e8242c', '#a8141f'), stroke='#630f20', stroke_width=2.4), 96, 26)}, size / 96)['band']
    band.alpha_composite(sign, (max((band.width - sign.width) // 2, 0), max((band.height - sign.height) // 2, 0)))
    return band


def piles(atlas):
    parts = {'coin': coin(), 'diamond': gem(*DIAMOND), 'bag': money_bag(), 'swords': goods.swords(), 'shield': goods.shield(),
             'purple': chest(('#dfb0ff', '#8f4ae0', '#54259a'), GOLDEN, GOLDEN, open=True),
             **{kind: chest(*CHESTS[f'chest_{kind}'], open=True) for kind in ('wood', 'gold')}}
    drawn = draw({name: (body, 96, 96) for name, body in parts.items()}, 4)
    for name, layers in PILES.items():
        size = round((PACK if name.startswith('gift') else PILE) * atlas.scale)
        things = [(drawn[part], x * size, y * size, share * size) for part, places in layers for x, y, share in places]
        picture = layered(Image.new('RGBA', (size, size)), *things)
        if name in RIBBONS:
            band = ribbon(RIBBONS[name], size)
            picture.alpha_composite(band, (0, size - band.height))
        atlas.picture(name, picture)


def enlarged(atlas, name, body):
    atlas.picture(name, draw({name: (body, 96, 96)}, PACK / 96 * atlas.scale)[name])


def month_card():
    body = rect(6, 20, 84, 56, 7, slant('#fff2a8', '#ffc02a', '#e8820e')) + rect(9, 23, 78, 50, 5, slant('#9a5cf0', '#4a2aa8'))
    body += path('M9 56Q48 30 87 44V28Q87 23 82 23H14Q9 23 9 28Z', WHITE, opacity=.16)
    body += path('M36 31A17 17 0 1 0 46 59A19 19 0 0 1 36 31Z', down(*GOLDEN)) + goods.star(42, 43, 4.5)
    body += line('M55 39Q67 35 66 43Q65 47 60 47Q68 48 66 55Q62 60 54 56', '#ffe873', 3.6) + ellipse(77, 47.5, 5.4, 10, 'none', stroke='#ffe873', stroke_width=3.6)
    return rimmed(body, NAVY, 1.6)


def nest(light, base, deep):
    """Twigs that an egg stands in, 260 x 110."""
    body = ellipse(130, 92, 116, 16, '#0a1030', opacity=.4) + path('M10 40Q20 104 130 104T250 40Z', down(base, deep), stroke=deep, stroke_width=4)
    for i in range(26):
        x, y = 26 + i * 8, 58 + 12 * (i % 3) + 14 * math.sin(math.pi * i / 25) - 8
        body += line(f'M{x - 14} {y:.0f}q16 {8 - 14 * (i % 2)} 34 {6 * (i % 3) - 6}', light if i % 2 else deep, 3.5, opacity=.8)
    return body + ellipse(130, 40, 120, 30, down(light, base), stroke=deep, stroke_width=3) + ellipse(130, 40, 94, 19, radial('#3a1c0c', deep))


def awning():
    """The striped roof of the shop, 760 x 130."""
    body = ''
    for i in range(10):
        fill = down('#c81e34', '#ff5a54') if i % 2 else down('#d8d0c8', WHITE)
        body += path(f'M{76 * i} 0h76v92a38 32 0 0 1 -76 0Z', fill, stroke='#630f20', stroke_width=2.5)
    return body + rect(0, 84, 760, 8, 0, '#630f20', opacity=.14)


def sky(top, middle, bottom, shine):
    """A ground that is stretched over the whole window, 90 x 160."""
    return rect(0, 0, 90, 160, 0, down(top, middle, bottom)) + circle(45, 70, 70, radial(f'{shine}@.55', f'{shine}@0'))


def gifts(atlas):
    enlarged(atlas, 'gift_large', goods.gift())
    enlarged(atlas, 'gift_green', goods.gift(goods.GREEN))
    enlarged(atlas, 'month_card', month_card())


def nests(atlas):
    atlas.sketch('nest', nest('#f0c880', '#c08a44', '#6e4218'), 260, 110)
    atlas.sketch('nest_golden', nest('#fff6b0', '#ffc52c', '#a85a0a'), 260, 110)
    atlas.sketch('sky_night', sky('#0c1040', '#2c1c78', '#5a2a8c', '#8a5cf0'), 90, 160)


def build(atlas):
    piles(atlas)
    atlas.picture('crown_large', draw({'crown': (goods.crown(), 96, 96)}, PILE / 96 * atlas.scale)['crown'])
    atlas.sketch('awning', awning(), 760, 130)
    atlas.sketch('sky_shop', sky('#1c5cc0', '#3f9af0', '#1c4a9c', '#a8e4ff'), 90, 160)
