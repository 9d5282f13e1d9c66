"""The wheels of the activities and their large icons."""
import math

import keepsakes
from keepsakes import BLUE, GREEN, PURPLE, RED, WHITE, YELLOW, wedge
from vector import circle, down, line, path, polar, radial, rect, slant

SIZE = 660
MIDDLE = SIZE / 2
FACE = 282                                 # radius of the part that holds the prizes
TOP = -math.pi / 2


def bulbs(count, lit):
    """Every second lamp of the rim; the other half is the same picture, turned by one lamp."""
    places = [polar(MIDDLE, MIDDLE, 303, TOP + i * 2 * math.pi / count).split() for i in range(0, count, 2 if lit else 1)]
    if lit:
        return ''.join(circle(x, y, 19, radial(WHITE, '#fff6a8', '#ffe45a@0')) for x, y in places)
    return ''.join(circle(x, y, 8, '#ffd84a', stroke=YELLOW.rim, stroke_width=2) for x, y in places)


def wheel(slots, rim, colours):
    body = circle(MIDDLE, MIDDLE, 328, rim.rim) + circle(MIDDLE, MIDDLE, 323, slant(YELLOW.light, YELLOW.base, YELLOW.deep))
    body += circle(MIDDLE, MIDDLE, 317, down(rim.base, rim.deep)) + circle(MIDDLE, MIDDLE, FACE + 8, slant(YELLOW.deep, YELLOW.base, YELLOW.light))
    step = 2 * math.pi / slots
    for i in range(slots):
        body += path(wedge(MIDDLE, MIDDLE, FACE, TOP + i * step, TOP + (i + 1) * step), colours[i % len(colours)], stroke='#e9a63c', stroke_width=3)
    body += circle(MIDDLE, MIDDLE, FACE, radial('#ffffff@.75', '#ffffff@.1', '#ffffff@0', '#8a3206@.16'))
    return body + bulbs(24, False)


def marker(slots):
    """The light on one slot; its tip is the lower middle of the picture."""
    half = math.pi / slots
    return path(wedge(100, 294, FACE, TOP - half, TOP + half), down('#ffe45a@.85', '#fff6a8@.3'), stroke='#ff7a14', stroke_width=8, stroke_linejoin='round')


def needle():
    shape = 'M40 8L70 96H10Z'
    body = path(shape, RED.rim, stroke=RED.rim, stroke_width=12, stroke_linejoin='round')
    return body + path(shape, RED.base, stroke=RED.base, stroke_width=4, stroke_linejoin='round') + path('M40 8L10 96H40Z', RED.light, opacity=.7)


def hub():
    body = circle(96, 98, 93, YELLOW.rim) + circle(96, 96, 88, slant(YELLOW.light, YELLOW.base, YELLOW.deep)) + circle(96, 96, 76, RED.rim)
    return body + circle(96, 95, 73, down('#ff8a6a', RED.base, RED.deep)) + path('M36 76Q50 28 96 28T156 76Q96 58 36 76Z', WHITE, opacity=.35)


def bunting():
    """A string of pennants across the screen."""
    def height(x):
        return 8 + 46 * math.sin(math.pi * (x % 360) / 360)
    tones = (RED, YELLOW, GREEN, BLUE, PURPLE)
    body = ''.join(path(f'M{x} {height(x):.1f}L{x + 48} {height(x + 48):.1f}L{x + 24} {height(x + 24) + 54:.1f}Z', down(tones[i % 5].light, tones[i % 5].base),
                        stroke=tones[i % 5].rim, stroke_width=2.5, stroke_linejoin='round') for i, x in enumerate(range(6, 720, 60)))
    return body + line('M' + 'L'.join(f'{x} {height(x):.1f}' for x in range(0, 721, 12)), '#fff3d8', 4)


def gauge():
    """What fills the money tree's upright bar."""
    return rect(0, 0, 32, 420, 14, down('#ffe45a', '#9fe84a', '#2fb43a')) + rect(6, 10, 7, 400, 3.5, WHITE, opacity=.5)


def wheel_of_ten(atlas):
    atlas.sketch('wheel_of_ten', wheel(10, PURPLE, ('#fff8e4', '#e8d2ff')), SIZE, SIZE)


def wheel_of_twelve(atlas):
    atlas.sketch('wheel_of_twelve', wheel(12, RED, ('#fff8e4', '#ffdca0')), SIZE, SIZE)
    atlas.sketch('bunting', bunting(), 720, 114)


def wheel_parts(atlas):
    atlas.sketch('wheel_lamps', bulbs(24, True), SIZE, SIZE)
    atlas.sketch('wheel_marker_12', marker(12), 200, 300)
    atlas.sketch('wheel_marker_10', marker(10), 200, 300)
    atlas.sketch('wheel_needle', needle(), 80, 104)
    atlas.sketch('wheel_hub', hub(), 192, 192)


def build(atlas):
    atlas.sketch('tree_gauge', gauge(), 32, 420)
    keepsakes.add(atlas, keepsakes.SIGNS, 1.75)
