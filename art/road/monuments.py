"""The parts of which the levels' landmarks are put together. Each stands on its origin and faces +Z."""
import math

import numpy as np

from forms import beam, blob, block, cone, pole, prism, puffs, wheel
from kit.outlines import oval, star
from kit.solids import lathe
from thing import Thing

GOLD, GOLD2, WOOD, WOOD2, IRON, IRON2 = '#f0a81e', '#ffe27a', '#7a4a2a', '#c08a50', '#43384f', '#8f84a2'
STONE, STONE2, ICE, ICE2, LAVA, LAVA2 = '#8d8a98', '#d8d4dc', '#58b4ec', '#e4f8ff', '#ff5a1c', '#ffd23c'
RED, RED2, PAPER, DARK = '#e0382e', '#ff7a5a', '#fff4d6', '#2c2440'
GAY = ('#ff5f57', '#ffc93c', '#4fb9ea', '#7fd85a', '#ff8ad0')
FORWARD = (90, 0, 0)        # turns what stands upright so that it points at the runner


def coin(radius):
    """Standing on edge, its middle at the origin."""
    t = Thing().add(cone(radius, radius * .22, 14, top=radius, floor=True), GOLD, turn=FORWARD, at=(0, 0, -radius * .11))
    return t.add(prism(star(radius * .66), radius * .34), GOLD2, glow=True)


def spinning(thing, axis=(0, 1, 0), turns=2):
    return Thing().move('spinner', (0, 0, 0), thing, spin=(axis, turns))


def bobbing(thing, metres=.3, times=3):
    return Thing().move('bobber', (0, 0, 0), thing, bob=(metres, times))


def barrel(height, colour=WOOD, light=WOOD2):
    t = Thing().add(lathe([(0, 0), (.33, 0), (.43, .5), (.33, 1), (0, 1)], 10, crease=40), colour, top=light, size=height)
    for y in (.2, .72):
        t.add(lathe([(.4, y), (.41, y + .08)], 10), IRON, size=height)
    return t


def column(height, radius=.55, colour=STONE, light=STONE2):
    t = Thing().add(block(radius * 2.6, .4, radius * 2.6, soft=.06), colour)
    t.add(cone(radius, height, 8, top=radius * .88), colour, top=light)
    return t.add(block(radius * 2.4, .3, radius * 2.4), light, at=(0, height - .3, 0))


def open_scroll(width, height):
    """Hanging from its origin, with red rods and lines of writing."""
    t = Thing().add(block(width, height, .06), '#f0d49a', top=PAPER, at=(0, -height, 0), glow=True)
    for y in (0, -height):
        t.add(pole([(-width * .6, y, 0), (width * .6, y, 0)], .09 * width ** .5, 6), RED, top=RED2)
    for k, x in enumerate(np.linspace(-.3, .3, max(3, int(width * 1.5))) * width):
        t.add(block(.12, height * (.62 - .14 * (k % 3)), .1), WOOD, at=(x, -height * (.8 - .14 * (k % 3)), 0))
    return t


def gear(radius, colour=GOLD, light=GOLD2, turns=2):
    teeth = [(radius * (1 if k % 4 < 2 else .8) * math.cos(k * math.pi / 16), radius * (1 if k % 4 < 2 else .8) * math.sin(k * math.pi / 16))
             for k in range(32)]
    t = Thing().add(prism(teeth, .3), colour, top=light).add(prism(oval(0, 0, radius * .3, radius * .3, 8), .5), IRON)
    return spinning(t, (0, 0, 1), turns)


def bunting(width, sag=.7):
    """A line of pennants from -width / 2 to width / 2; its ends are at the origin's height."""
    line = [(x * width / 2, -sag * (1 - x * x), 0) for x in np.linspace(-1, 1, 13)]
    t = Thing().add(pole(line, .04, 3), PAPER)
    for k, place in enumerate(line[1:-1]):
        t.add(prism([(-.3, 0), (0, -.65), (.3, 0)], .04), GAY[k % 5], at=place)
    return t


def tent(radius, colour):
    t = Thing().add(cone(radius, radius, 10, top=radius * .95), '#f0e0c8', top=PAPER)
    t.add(cone(radius * 1.2, radius * 1.3, 10), colour, top=PAPER, at=(0, radius, 0))
    t.add(prism([(-.3, 0), (.3, 0), (0, .8)], .2), DARK, at=(0, 0, radius * .95), size=radius)
    t.add(pole([(0, radius * 2.2, 0), (0, radius * 2.3 + 1, 0)], .05, 4), WOOD)
    return t.add(prism([(0, 0), (.9, .25), (0, .5)], .04), colour, at=(0, radius * 2.3 + .5, 0))


def sword(length):
    t = Thing().add(prism([(-.06, .2), (.06, .2), (.06, .9), (0, 1), (-.06, .9)], .025), '#aebcd0', top='#ffffff', size=length)
    t.add(block(.28, .04, .05), GOLD, top=GOLD2, at=(0, .17 * length, 0), size=length)
    return t.add(cone(.025, .17, 6, top=.025), RED, size=length)


def crow(size):
    t = Thing().add(blob((0, .3, 0), (.3, .3, .36), 1), DARK, top='#5a5080')
    t.add(cone(.1, .25, 4), GOLD, at=(0, .36, .3), turn=FORWARD)
    for x in (-.12, .12):
        t.add(blob((x, .46, .26), .07, 0), '#ffffff')
    return Thing().put(t, size=size)


def bat(span, colour=DARK, light='#7a4ab0'):
    """Spread flat, its body at the origin."""
    half = [(0, -.16), (.14, -.06), (.22, -.17), (.32, -.04), (.42, -.12), (.5, .14), (.28, .18), (.07, .05), (.06, .19), (0, .12)]
    t = Thing().add(prism(half + [(-x, y) for x, y in half[-2:0:-1]], .03), colour, top=light, size=span)
    for x in (-.03, .03):
        t.add(blob((x * span, .04 * span, .02 * span), .018 * span, 0), LAVA2, glow=True)
    return t


def airship(length, colour, light, trim):
    """Lying across the road, its middle at the origin."""
    t = Thing().add(blob((0, 0, 0), (.5, .17, .17), 2), colour, top=light, size=length)
    for x in (-.2, 0, .2):
        t.add(wheel(.178 - abs(x) * .07, .035, 14), trim, at=(x * length, 0, 0), size=length)
    t.add(prism([(.36, 0), (.56, -.18), (.56, .18)], .02), trim, size=length)
    t.add(block(.26, .07, .09, taper=1.2, floor=True), WOOD, top=WOOD2, at=(0, -.23 * length, 0), size=length)
    return bobbing(t)


def plane(span, colour, trim):
    t = Thing().add(blob((0, 0, 0), (.11, .11, .4), 1), colour, size=span)
    for y in (-.06, .14):
        t.add(block(1, .03, .2, floor=True), trim if y > 0 else colour, at=(0, y * span, .05 * span), size=span)
    t.add(block(.03, .2, .12), trim, at=(0, 0, -.34 * span), size=span)
    return t.add(prism(star(.17, 3, .2), .02), DARK, at=(0, 0, .41 * span), size=span)


def stone_head(height, colour=STONE, light=STONE2, eyes='#7ff0ff'):
    t = Thing().add(block(.66, 1, .55, soft=.1, taper=.86, cut=.07), colour, top=light)
    t.add(block(.62, .1, .14), colour, at=(0, .68, .25)).add(block(.13, .3, .14, taper=.6), light, at=(0, .38, .28))
    t.add(block(.36, .07, .05), DARK, at=(0, .2, .27))
    for x in (-.16, .16):
        t.add(block(.14, .08, .04), eyes, at=(x, .58, .26), glow=True)
    return Thing().put(t, size=height)


def bomb(radius):
    t = Thing().add(blob((0, 1, 0), 1, 2), DARK, top='#6a6090').add(cone(.3, .3, 8, top=.3), GOLD, at=(0, 1.9, 0))
    t.add(pole([(0, 2.1, 0), (.1, 2.5, 0), (.45, 2.7, 0)], .06, 4), PAPER).add(prism(star(.45, 7), .1), LAVA2, at=(.55, 2.8, 0), glow=True)
    return Thing().put(t.add(prism(star(.45, 4, .35), .1), RED2, at=(0, 1, .97), turn=(0, 0, 45), glow=True), size=radius)


def burst(radius, colour):
    """A firework that stands in the sky and turns."""
    t = Thing()
    for k in range(14):
        t.add(prism([(0, .3), (.05, .85), (0, 1), (-.05, .85)], .01, back=False), colour, top='#ffffff', turn=(0, 0, k * 360 / 14),
              size=radius * (1 - .3 * (k % 2)), glow=True)
    return spinning(t, (0, 0, 1), 1)


def rocket(height, colour):
    t = Thing().add(pole([(0, 0, 0), (0, .5, 0)], .015, 4), WOOD2).add(cone(.09, .4, 8, top=.09), colour, top=PAPER, at=(0, .4, 0))
    return Thing().put(t.add(cone(.13, .2, 8), GOLD, top=GOLD2, at=(0, .8, 0)), size=height)


def rock(radii, colour, light, seed=1):
    return Thing().add(blob((0, radii[1] * .7, 0), radii, 1, rough=.16, seed=seed, sharp=True, floor=0), colour, top=light)


def crystal(height, radius):
    return Thing().add(lathe([(radius * .8, 0), (radius, height * .72), (0, height)], 6, sharp=True), ICE, top=ICE2)


def cloud(size, low, high, seed=1):
    balls = [(0, 0, 0, 1), (.9, -.2, .2, .7), (-.9, -.15, .1, .75), (.2, .7, -.2, .7)]
    return Thing().add(puffs([tuple(size * value for value in ball) for ball in balls], seed=seed), low, top=high)


def crate(size, colour):
    t = Thing().add(block(1, 1, 1, soft=.04, floor=True), colour, size=size)
    for y in (.15, .75):
        t.add(block(1.04, .1, 1.04), PAPER, at=(0, y * size, 0), size=size)
    return t


def strut(t, points, width, colour):
    """Beams along a line of points."""
    for start, end in zip(points[:-1], points[1:]):
        t.add(beam(start, end, width), colour)
    return t


def bow(radius, foot, rise, count):
    """Points of an arch over the road, from one foot to the other."""
    return [(radius * math.cos(a), foot + rise * math.sin(a), 0) for a in np.linspace(0, math.pi, count)]
