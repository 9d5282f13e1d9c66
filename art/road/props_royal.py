"""What stands in the palace gardens of the royal city. Everything faces +Z."""
import math

import palace
from forms import beam, blob, block, cone, pole, prism, roof
from kit.outlines import star
from kit.solids import lathe
from props_meadow import flowers, tuft
from thing import Thing

GOLD, GOLD2 = '#f0a81e', '#ffe27a'
SHIELD = [(-.5, 0), (-.5, -.9), (0, -1.35), (.5, -.9), (.5, 0)]


def cypress(c):
    t = Thing()
    t.add(block(.8, .5, .8, soft=.06, taper=1.1), c.stone, top=c.stone2)
    return t.add(lathe([(0, .5), (.42, .7), (.55, 1.4), (.36, 2.8), (0, 4.1)], 8, crease=80), c.leaf, top=c.leaf2)


def topiary(c):
    """Three clipped balls in an urn."""
    t = Thing()
    t.add(lathe([(.3, 0), (.14, .16), (.36, .5), (.4, .6), (0, .6)], 8), c.stone, top=c.stone2)
    t.add(pole([(0, .5, 0), (0, 2.1, 0)], .05, 4), c.trunk)
    for y, radius in ((1.05, .46), (1.75, .33), (2.25, .21)):
        t.add(blob((0, y, 0), radius, 1), c.leaf, top=c.leaf2)
    return t


def hedge(c):
    """Four metres of rose hedge along X."""
    t = Thing()
    t.add(block(4, .75, .7, soft=.14), c.bush, top=c.leaf2)
    for k in range(7):
        t.add(blob((-1.7 + .57 * k, .5 + .24 * (k % 2), .33 - .2 * (k % 2)), .11, 0), c.accent2 if k % 3 else '#ffffff')
    return t


def lamp(c):
    """Golden lamp with three lights."""
    t = Thing()
    t.add(cone(.2, .4, 6, top=.08), c.roof, top=c.roof2)
    t.add(pole([(0, .3, 0), (0, 2.5, 0)], .05, 5), GOLD, top=GOLD2)
    t.add(beam((-.38, 2.15, 0), (.38, 2.15, 0), .06), GOLD)
    for x, y in ((-.38, 2.35), (.38, 2.35), (0, 2.7)):
        t.add(blob((x, y, 0), .17, 0), c.glow, top='#ffffff', glow=True)
    return t


def banner(c):
    """The king's colours on a mast; the cloth faces along the road."""
    t, cloth = Thing(), Thing()
    t.add(pole([(0, 0, 0), (0, 4.6, 0)], .06, 5), GOLD, top=GOLD2)
    t.add(cone(.13, .4, 4), GOLD2, at=(0, 4.6, 0))
    cloth.add(beam((-.6, 0, 0), (.6, 0, 0), .07), GOLD)
    cloth.add(prism([(x, y * 1.6) for x, y in SHIELD], .16), c.accent, top='#ff6a72')
    cloth.add(prism(star(.32), .2), GOLD2, at=(0, -.85, 0))
    return t.put(cloth, (0, 4.3, 0), 90)


def colonnade(c):
    """Four columns under a cornice, 7 m along X."""
    t = Thing()
    t.add(block(7, .3, 1.5, soft=.05), c.stone, top=c.stone2)
    for x in (-2.7, -.9, .9, 2.7):
        t.add(cone(.3, 3.2, 8, top=.25), c.wall2, top=c.wall, at=(x, .3, 0))
        t.add(block(.7, .22, .7), GOLD, top=GOLD2, at=(x, 3.4, 0))
    t.add(block(7, .5, 1.2), c.wall2, top=c.wall, at=(0, 3.6, 0))
    return t.add(roof(1.6, .5, 7.2), c.roof, top=c.roof2, at=(0, 4.1, 0), turn=90)


def fountain(c):
    t = Thing()
    t.add(lathe([(1.7, 0), (1.75, .45), (1.5, .45), (1.5, .3)], 12), c.stone, top=c.stone2)
    t.add(cone(1.5, .36, 12, top=1.5), c.water, top=c.water2, plain=True)
    t.add(lathe([(.3, .3), (.18, 1.2), (.9, 1.5), (0, 1.5)], 10), c.wall2, top=c.wall)
    t.add(lathe([(.95, .4), (.9, 1.45), (.5, 1.9), (.14, 1.8), (.1, 2.6), (0, 2.9)], 10, crease=80), c.water2, top='#ffffff', glow=True)
    return t


def guard(c, body=None, light=None):
    """A knight with a halberd, 2.6 m high, in the king's red unless he is carved from something."""
    t = Thing()
    steel, steel2, coat = body or '#aebcd0', light or '#f4f8ff', body or c.accent
    for x in (-.17, .17):
        t.add(block(.26, .55, .34, soft=.05), steel, top=steel2, at=(x, 0, .03))
        t.add(blob((x * 2.5, 1.15, 0), .2, 1), steel, top=steel2)
        t.add(beam((x * 2.6, 1.1, 0), (x * 3, .75, .15), .17), steel)
    t.add(cone(.42, .8, 8, top=.33), coat, top=light or '#ff6a72', at=(0, .5, 0))
    t.add(blob((0, 1.62, 0), (.42, .4, .4), 1), steel, top=steel2)
    t.add(block(.5, .11, .14), '#3a3450', at=(0, 1.56, .33))
    t.add(blob((0, 2.1, -.08), (.1, .22, .3), 1), coat)
    t.add(pole([(.55, 0, .2), (.55, 2.5, .2)], .035, 4), body or GOLD)
    t.add(prism([(0, 0), (.36, -.14), (.42, .3), (.08, .26), (0, .62), (-.08, .2)], .05), steel, top=steel2, at=(.55, 2.1, .2))
    t.add(prism(SHIELD, .1), body or c.roof, top=light or c.roof2, at=(-.42, 1.1, .36), size=.55)
    return t.add(prism(star(.15), .1), light or GOLD2, at=(-.42, .8, .39))


def statue(c):
    t = Thing().add(block(1.3, .8, 1.3, soft=.08, taper=.9), c.stone, top=c.stone2)
    return t.put(guard(c, GOLD, GOLD2), (0, .8, 0))


def mansion(c):
    """Town house of two floors under a blue roof."""
    t = Thing()
    t.add(block(4.6, 3.8, 3), c.wall2, top=c.wall)
    t.add(block(4.8, .18, 3.2), GOLD, top=GOLD2, at=(0, 3.7, 0))
    t.add(block(4.8, 1.4, 3.2, taper=.62), c.roof, top=c.roof2, at=(0, 3.88, 0))
    pane = prism([(-.26, 0), (.26, 0), (.26, .8), (0, 1.05), (-.26, .8)], .1)
    for y in (.6, 2.2):
        for x in (-1.5, 0, 1.5):
            t.add(pane, c.glow, top='#ffffff', at=(x, y, 1.5), glow=True)
        for side in (1, -1):
            t.add(pane, c.glow, top='#ffffff', at=(side * 2.3, y, 0), turn=90, glow=True)
    return t


def tower(c):
    t = Thing()
    palace.tower(t, c, 0, 0, 1.1, 5.2)
    return t


def arch(c):
    """Golden gate over the road: 7.4 m between its pillars, 6.3 m clear."""
    t = Thing()
    for x in (-4.3, 4.3):
        t.add(block(1.1, .7, 1.1, soft=.08), c.stone, top=c.stone2, at=(x, 0, 0))
        t.add(cone(.42, 5.6, 8, top=.36), c.wall2, top=c.wall, at=(x, .7, 0))
        t.add(blob((x, 6.5, 0), .5, 1), GOLD, top=GOLD2)
    t.add(pole([(4.3 * math.cos(k * math.pi / 8), 6.5 + 1.6 * math.sin(k * math.pi / 8), 0) for k in range(9)], .16), GOLD, top=GOLD2)
    t.add(prism(SHIELD, .4), c.accent, at=(0, 8.6, 0), size=1.3)
    return t.add(prism(star(.42), .6), GOLD2, at=(0, 7.9, 0))


ALL = dict(tuft=tuft, flowers=flowers, cypress=cypress, topiary=topiary, hedge=hedge, lamp=lamp, banner=banner, colonnade=colonnade,
           fountain=fountain, guard=guard, statue=statue, mansion=mansion, tower=tower, arch=arch)
