"""Large pictures of the activities: the money tree's garden, the festive hall, and the publisher's other game."""
import math
import random

import pets
from banners import Folder
from lettering import GOLD, WHITE, word
from pictures import layered
from tones import TONES
from vector import circle, down, draw, ellipse, path, polar, radial, rect, slant, star_points

from kit import build

WIDTH, HEIGHT = 720, 1280


def picture(body, width=WIDTH, height=HEIGHT):
    return draw({'all': (body, width, height)}, 1)['all']


def rays(x, y, opacity):
    return ''.join(path(f'M{x} {y}L{polar(x, y, 1400, a)}L{polar(x, y, 1400, a + .13)}Z', '#ffffff', opacity=opacity)
                   for a in (i * math.pi / 12 for i in range(24)))


def puff(x, y, size, fill):
    return ''.join(circle(x + dx * size, y + dy * size, r * size, fill) for dx, dy, r in ((-1, .2, .6), (-.3, -.2, .85), (.5, 0, .7), (1.1, .28, .5), (0, .3, .55)))


def garden():
    chance = random.Random(4)
    body = rect(0, 0, WIDTH, 900, 0, down('#2f8ff0', '#8fd8ff', '#fff2c8')) + rays(360, 620, .09)
    body += ''.join(puff(x, y, size, '#ffffff') for x, y, size in ((90, 300, 56), (640, 380, 48), (470, 220, 30)))
    body += path('M0 760Q120 620 260 740Q420 640 560 720Q650 660 720 700V960H0Z', down('#9fdcc0', '#78c8a0'))
    body += ''.join(puff(x, 812 + chance.randint(-14, 10), 44, down('#6fd05a', '#2f9a48')) for x in range(0, 780, 96))
    body += path('M0 860Q360 770 720 860V1280H0Z', down('#b8ee62', '#62c23a', '#3a9a34')) + ellipse(360, 950, 290, 84, '#e6ff9a', opacity=.45)
    for _ in range(46):
        x, y, size = chance.randint(10, 710), chance.randint(900, 1270), chance.uniform(4, 7)
        petal = chance.choice(('#ffffff', '#ffe45a', '#ffb4d2'))
        if abs(x - 360) > 220 or y > 1040:
            body += ''.join(circle(*polar(x, y, size, i * 1.257).split(), size * .75, petal) for i in range(5)) + circle(x, y, size * .6, '#ff9d14')
    return picture(body)


def hall():
    chance = random.Random(7)
    body = rect(0, 0, WIDTH, HEIGHT, 0, down('#2a1468', '#6a2cb8', '#b04ac8', '#3a1878')) + rays(360, 520, .05)
    body += circle(360, 520, 460, radial('#ffd0f0@.45', '#ffd0f0@0'))
    for _ in range(60):
        size = chance.uniform(4, 13)
        body += path(star_points(chance.randint(0, WIDTH), chance.randint(0, HEIGHT), size, size * .3, 4), '#fff6c8', opacity=round(chance.uniform(.25, .8), 2))
    return picture(body)


def pet(number, size):
    return pets.whole(pets.figure(number, 1), size)


def ground(width, height, corner):
    tone = TONES['green']
    return picture(rect(0, 0, width, height, corner, tone.rim) + rect(4, 4, width - 8, height - 8, corner - 4, slant('#fff27d', tone.light, tone.base)), width, height)


def match_icon():
    return layered(ground(128, 128, 30), (pet(1, 160), 64, 62, 112))


def match_banner():
    title = word('精灵排排队', 52, GOLD)
    return layered(ground(520, 120, 24), (pet(1, 160), 66, 60, 108), (pet(3, 160), 454, 60, 108), (title, 260, 60, title.width))


def match_poster():
    board = ('1325', '3111', '2534')
    faces = {number: pet(int(number), 140) for number in set(''.join(board))}
    poster = ground(540, 640, 30)
    poster.alpha_composite(picture(rect(26, 190, 488, 384, 24, '#15481a', opacity=.55) + rect(150, 322, 358, 120, 22, '#fff6a8'), 540, 640))
    title, line = word('精灵排排队', 84, GOLD), word('三个一排，砰！', 34, WHITE)
    cells = [(faces[number], 90 + 120 * column, 260 + 122 * row, 110) for row, numbers in enumerate(board) for column, number in enumerate(numbers)]
    return layered(poster, (title, 270, 100, title.width), (line, 270, 604, line.width), *cells)


def promotion():
    return Folder(match_icon=match_icon, match_banner=match_banner, match_poster=match_poster)


if __name__ == '__main__':
    build.main({'pictures/garden.png': garden, 'pictures/hall.png': hall, 'Texture/Promotion/match_icon.png': promotion})
