"""Digits of several styles, and the words that are shouted during a run or at its end."""
from PIL import Image

from lettering import BLUE, GOLD, PURPLE, RED, SILVER, WHITE, Style, digits, word
from tones import TONES
from vector import circle, down, draw, path, star_points


def counters(atlas):
    k = atlas.scale
    digits(atlas, '', round(40 * k), WHITE, {'×': 'times', '+': 'add', '/': 'slash', '%': 'percent',
        ':': 'colon', '-': 'minus_sign', ',': 'comma'})
    digits(atlas, 'combo_', round(64 * k), GOLD)
    digits(atlas, 'm_', round(40 * k), BLUE)
    digits(atlas, 'BattlePoints_', round(44 * k), RED)


WORDS = {
    'title_win': ('胜利', 110, GOLD), 'title_lose': ('失败', 110, SILVER),
    'word_boss': ('首领来袭', 84, PURPLE), 'word_combo': ('连击', 52, RED), 'new_best': ('新纪录', 44, RED),
}


def shouts(atlas):
    for name, (text, size, style) in WORDS.items():
        atlas.picture(name, word(text, round(size * atlas.scale), style))


STAMPS = {                                 # a seal with a word across it: (text, tone, size)
    'reached': ('已达成', 'green', 112), 'Notreached': ('未达成', 'grey', 112), 'winner': ('挑战成功', 'red', 132),
    'full_grown': ('满级', 'yellow', 112),
    'geted_icon': ('已领取', 'green', 88), 'nogeted_icon': ('未领取', 'grey', 88),
}


def seal(text, tone, size):
    """A round seal, turned a little, as if it had been stamped on."""
    ring = circle(50, 50, 45, tone.rim) + circle(50, 50, 41.5, down(tone.light, tone.base, tone.deep))
    ring += circle(50, 50, 34, '#ffffff', opacity=.92)
    ring += circle(50, 50, 31, 'none', stroke=tone.base, stroke_width=1.6, stroke_dasharray='3 2.5')
    stars = ''.join(path(star_points(x, y, r, r * .5), tone.base) for x, y,
                    r in ((50, 27, 6), (36, 30, 4), (64, 30, 4), (50, 73, 6), (36, 70, 4), (64, 70, 4)))
    picture = draw({'seal': (ring + stars, 100, 100)}, size / 100)['seal']
    sign = word(text, round(size * .3), Style(('#ffffff', tone.light, tone.base), tone.rim))
    wide = Image.new('RGBA', (max(size, sign.width), size))
    wide.alpha_composite(picture, ((wide.width - size) // 2, 0))
    wide.alpha_composite(sign, ((wide.width - sign.width) // 2, (size - sign.height) // 2))
    return wide.rotate(10, Image.BICUBIC, expand=True)


def stamps(atlas):
    for name, (text, colour, size) in STAMPS.items():
        atlas.picture(name, seal(text, TONES[colour], round(size * atlas.scale)))


def build(atlas):
    counters(atlas)
    shouts(atlas)
    stamps(atlas)
