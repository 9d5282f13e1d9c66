"""Single pictures that the game asks for by paths of their own (`Texture/...` and others), one pixel for each unit."""
import functools
import math
import pathlib

import figures
import keepsakes
from drawings import artwork
from lettering import GOLD, SILVER, WHITE, word
from pictures import grey, layered, sticker
from tones import TONES
from vector import circle, down, draw, ellipse, path, radial, rect, slant, star_points
from widgets import button_face

from kit import build

RED, PURPLE, YELLOW = TONES['red'], TONES['purple'], TONES['yellow']
RAYS = [(math.cos(a), math.sin(a), math.cos(a + .13), math.sin(a + .13))
        for a in (i * math.pi / 12 for i in range(24))]


def outcome(won):
    """The heading of a finished level, 560 x 180."""
    tone = YELLOW if won else TONES['grey']
    leaves = ''.join(path(f'M{280 + side * x} {y}q{side * 34} -8 {side * 40} -44q{-side * 36} 4 {-side * 40} 44Z',
                          down(tone.light, tone.base), stroke=tone.rim, stroke_width=3) for side in (-1,
                              1) for x, y in ((150, 168), (182, 140), (200, 106), (206, 72)))
    glow = ellipse(280, 96, 270, 80, radial(f'{tone.light}@.8', f'{tone.base}@.35', f'{tone.base}@0'))
    picture = draw({'ground': (glow + leaves, 560, 180)}, 1)['ground']
    sign = word('挑战成功' if won else '挑战失败', 96, GOLD if won else SILVER)
    picture.alpha_composite(sign, ((560 - sign.width) // 2, 92 - sign.height // 2))
    return picture


CHANNELS = {                               # the home button of activities: (picture, colour)
    'ChannelIcon_Pallor': (keepsakes.present, 'blue'),
    'ChannelIcon_Hollin': (keepsakes.pennant, 'purple'),
    'ChannelIcon_Osker': (keepsakes.balloon, 'blue'),
    'ChannelIcon_Veltis': (keepsakes.wheel, 'green'),
    'ChannelIcon_Pimlet': (keepsakes.candy, 'red'),
    'ChannelIcon_Dorv': (keepsakes.podium, 'blue'),
    'ChannelIcon_Zandry': (keepsakes.lollipop, 'purple'),
    'tolvantelmoney': (keepsakes.bear, 'yellow'),
    'login': (keepsakes.gate, 'green'),
    'reward': (keepsakes.present, 'yellow'),
}
CHANNEL_WORDS = {                          # as the page that opens; the others read 活动
    'ChannelIcon_Hollin': '领奖',
    'ChannelIcon_Dorv': '资料',
    'tolvantelmoney': '卡片',
    'login': '登录',
    'reward': '领奖',
}


def channel(name):
    sign, colour = CHANNELS[name]
    tone = TONES[colour]
    key = draw({'key': (button_face(tone, 104, 108, 30), 104, 108)}, 1)['key']
    text = word(CHANNEL_WORDS.get(name, '活动'), 28, WHITE._replace(edge=tone.rim))
    return layered(key, (keepsakes.picture(sign, 160), 52, 42, 66), (text, 52, 84, text.width))


def entry(text, small, hero, tone, sign):
    """A wide entry of the activity list, 600 x 190, with a hero at its right end."""
    rays = ''.join(path(f'M430 110L{430 + 700 * c:.0f} {110 + 700 * s:.0f}L{430 + 700 * e:.0f} {110 + 700 * f:.0f}Z',
                        '#ffffff', opacity=.14) for c, s, e, f in RAYS)
    body = rect(2, 6, 596, 182, 30, '#081230', opacity=.35) + rect(1, 1, 598, 182, 30, tone.rim)
    body += rect(5, 5, 590, 174, 26, slant(tone.light, tone.base, tone.deep))
    inner = f'<clipPath id="in">{rect(5, 5, 590, 174, 26, "none")}</clipPath><g clip-path="url(#in)">{rays}</g>'
    edge = rect(7, 7, 586, 170, 24, 'none', stroke=down('#ffffff@.9', '#ffffff@.2'), stroke_width=3)
    picture = draw({'ground': (body + inner + edge, 600, 190)}, 1)['ground']
    middle, span = figures.HEROES[hero][1]                     # A weapon would cross the face.
    figure = figures.render(figures.posed(hero, 'stand0', .3), 250, 250, middle - .22 * span, 1.25 * span, yaw=-14)
    picture.alpha_composite(figures.rounded(figure, (0, 0, 250, 174), 20), (340, 5))
    heading, line = word(text, 62, GOLD), word(small, 26, WHITE._replace(edge=tone.rim))
    picture.alpha_composite(heading, (34, 34))
    picture.alpha_composite(line, (40, 126))
    return layered(picture, (keepsakes.picture(sign, 160), 552, 46, 76))


SPECIALS = (('每日奖励', keepsakes.present), ('月光秘境', keepsakes.gate), ('精灵试炼', keepsakes.pennant), ('欢乐砸蛋', keepsakes.cracked_egg))


def special(number, colour):
    """One of the four things of an edition's own page, 220 x 200."""
    text, sign = SPECIALS[number]
    tone = TONES[colour]
    body = rect(2, 6, 216, 192, 34, '#081230', opacity=.35) + rect(1, 1, 218, 192, 34, tone.rim)
    body += rect(5, 5, 210, 184, 30, down(tone.light, tone.base, tone.deep))
    body += circle(110, 84, 66, radial('#ffffff@.85', '#ffffff@0'))
    picture = draw({'ground': (body, 220, 200)}, 1)['ground']
    heading = word(text, 36, WHITE._replace(edge=tone.rim))
    return layered(picture, (keepsakes.picture(sign, 240), 110, 82, 124), (heading, 110, 164, heading.width))


def absent(hero):
    """Stands in for a hero whose model is not there yet, 420 x 560."""
    return grey(figures.render(figures.armed(hero, 'stand0', .2), 420, 560, .78, 1.95), .82)


def all_heroes():
    """The pack of all heroes, 560 x 560: heads that look out of a present."""
    size = 560
    glow = draw({'glow': (circle(280, 260, 270, radial('#fff6a8@.95', '#ffd84a@.5', '#ffd84a@0'))
                          + path(star_points(280, 260, 268, 150, 12), '#ffffff', opacity=.3), size, size)}, 1)['glow']
    heads = [(figures.head(hero, figures.posed(hero), 240), x, y, 214) for hero, x,
             y in ((105, 280, 96), (103, 122, 168), (104, 438, 168), (101, 158, 330), (102, 408, 322),
                   (100, 280, 250))]
    return layered(glow, *heads, (sticker(artwork('present'), 400), 280, 446, 220))


class Folder:
    """Pictures of one folder, made together: {name: what makes it}. The build asks for the first of them."""

    def __init__(self, **makers):
        self.makers = makers

    def save(self, path):
        for name, make in self.makers.items():
            make().save(pathlib.Path(path).with_name(f'{name}.png'))


def channels():
    return Folder(**{name: functools.partial(channel, name) for name in CHANNELS})


def entries():
    return Folder(lucky=lambda: entry('每日转盘', '每天免费转一次', 101, RED, keepsakes.wheel),
                  shilianchou=lambda: entry('十连抽', '一次开出十件宝物', 102, PURPLE, keepsakes.cracked_egg))


def specials():
    colours = {'Hollin': 'purple', 'Other': 'blue'}
    return Folder(**{f'{edition}{i}': functools.partial(special, i, colour)
                     for edition, colour in colours.items() for i in range(len(SPECIALS))})


def avatars():
    return Folder(**{f'brellow_{hero - 99}': functools.partial(absent, hero) for hero in figures.HEROES})


def belt():
    """A piece of the chain beside the older panels, 64 x 420. It repeats from end to end."""
    links = ''.join(rect(6, y + 3, 52, 36, 9, down('#ffe27a', '#d98a1c'), stroke='#6e3206', stroke_width=3) for y in range(0, 420, 42))
    return draw({'belt': (rect(20, 0, 24, 420, 0, '#6e3206') + links, 64, 420)}, 1)['belt']


if __name__ == '__main__':
    build.main({'Texture/wintittle1.png': lambda: outcome(False), 'Texture/wintittle2.png': lambda: outcome(True),
                'Texture/ChannelIcon/ChannelIcon_Pallor.png': channels,
                'Texture/ChannelActivity/lucky.png': entries, 'ActivityTexture/Hollin0.png': specials,
                'Texture/older_belt.png': belt, 'Avatar/brellow_1.png': avatars, 'petegg/roleGift.png': all_heroes})
