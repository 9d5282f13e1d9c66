"""What stands round the iron city below the volcano. Everything faces +Z."""
import math

import numpy as np

from forms import beam, blob, block, cone, loft, patch, pole, prism, quad, roof, thin, wheel
from kit.solids import flat, lathe, put
from thing import Thing

LAVA, LAVA2, IRON, IRON2, BONE = '#ff5a1c', '#ffd84a', '#4a4056', '#85789a', '#ecdcc8'


def tree(c):
    """Burnt tree with glowing leaves."""
    t = Thing()
    t.add(pole([(0, -.1, 0), (.1, .9, 0), (-.06, 1.9, .04), (.25, 2.9, 0)], [.26, .17, .12, .03]), c.trunk)
    for line in ([(0, 1.2, 0), (.6, 1.7, .1), (1.0, 2.35, .05)], [(0, 1.6, 0), (-.55, 2.0, 0), (-.85, 2.6, -.1)],
                 [(0, .9, 0), (-.45, 1.2, .3), (-.6, 1.6, .35)]):
        t.add(pole(line, [.11, .07, .02], 4), c.trunk)
    for x, y, z, r in ((1.0, 2.45, .05, .5), (.25, 3.0, 0, .62), (-.86, 2.7, -.1, .5), (-.6, 1.75, .35, .32),
                       (.62, 1.9, .1, .32)):
        t.add(blob((x, y, z), (r, r * .75, r), 0, sharp=True), '#e8452c', top='#ffb347')
    return t


def rock(c):
    t = Thing()
    t.add(blob((0, .4, 0), (.75, .85, .62), 1, rough=.14, seed=3, sharp=True, floor=0), c.stone, top=c.stone2)
    t.add(blob((.65, .15, .3), (.36, .36, .3), 0, sharp=True, floor=0), c.stone, top=c.stone2)
    return t


def spire(c):
    """Tall fang of rock with a vein of lava."""
    t = Thing()
    t.add(loft([[(r * math.cos(a) + .1 * y * .3, y, -r * math.sin(a)) for a in [i * 2 * math.pi / 7 + y for i in range(7)]]
                for r, y in ((1.25, 0), (.95, 1.3), (.62, 2.9), (.1, 4.6))]), c.stone, top=c.stone2)
    t.add(pole([(.3, .2, .98), (.05, 1.0, .95), (.35, 1.8, .72), (.2, 2.6, .62)], [.07, .09, .06, .02], 4), LAVA, top=LAVA2,
          glow=True)
    t.add(blob((-.9, .3, .5), (.5, .6, .45), 0, sharp=True, floor=0), c.stone, top=c.stone2)
    return t


def columns(c):
    """Six-sided basalt columns."""
    t = Thing()
    for x, z, h in ((0, 0, 1.9), (.52, .0, 1.35), (-.52, .05, 1.5), (.26, .45, .95), (-.27, .46, 1.15), (.25, -.45, 2.3),
                    (-.28, -.45, 1.75), (.78, .46, .5), (-.8, .5, .6)):
        t.add(loft([[(x + .29 * math.cos(a), y, z - .29 * math.sin(a)) for a in [i * math.pi / 3 for i in range(6)]]
                    for y in (0, h)]), c.stone, top=c.stone2)
    return t


def crystals(c):
    """Violet crystals that shine."""
    t = Thing()
    for x, z, h, r, lean, turn in ((0, 0, 1.5, .24, 4, 0), (.3, .1, 1.0, .18, 26, 60), (-.3, .05, 1.1, .19, 24, 250),
                                   (.05, .3, .75, .15, 30, 350), (-.12, -.25, .9, .16, 22, 160)):
        part = put(loft([[(q * math.cos(a), y, -q * math.sin(a)) for a in [i * 2 * math.pi / 5 for i in range(5)]]
                         for q, y in ((r * .75, 0), (r, h * .7), (.01, h))]), (0, 0, 0), (lean, 0, 0))
        t.add(part, '#7a4be0', top='#d8b0ff', at=(x, -.05, z), turn=turn, glow=True)
    t.add(blob((0, 0, 0), (.6, .2, .5), 0, sharp=True, floor=0), c.stone)
    return t


def ember_grass(c):
    t = Thing()
    for x, z, h, lean in ((0, 0, .4, .05), (.12, .06, .28, .16), (-.12, .04, .3, -.14)):
        t.add(cone(.05, h, 3, bend=lean), '#8a2f3a', top='#ff9a3c', at=(x, 0, z))
    return t


def crack(c):
    """Glowing crack in the ground."""
    t = Thing()
    for line, widths in (([(-1.6, .06), (-1.0, -.05), (-.5, .03), (.1, -.05), (.8, .05), (1.6, .01)], (0, .05, .08, .10, .06, 0)),
                         ([(.1, -.05), (.45, -.28), (1.0, -.42)], (.08, .05, 0))):
        way = np.gradient(np.array(line), axis=0)
        aside = np.c_[-way[:, 1], way[:, 0]] / np.linalg.norm(way, axis=1)[:, None] * np.array(widths)[:, None]
        left, right = line + aside, line - aside
        for k in range(len(line) - 1):
            t.add(patch([left[k], left[k + 1], right[k + 1], right[k]], .03), LAVA, glow=True,
                  shade=lambda p: np.tile([1., .55, .16], (len(p), 1)))
    return t


def brazier(c):
    """Fire bowl on a tripod; "flame" flickers."""
    t = Thing()
    for k in range(3):
        a = k * 2 * math.pi / 3
        t.add(beam((.42 * math.sin(a), 0, .42 * math.cos(a)), (.1 * math.sin(a), 1.2, .1 * math.cos(a)), .08), IRON)
    t.add(put(lathe([(.12, 1.05), (.42, 1.25), (.5, 1.5), (.4, 1.5), (0, 1.4)], 8, crease=30), (0, 0, 0)), IRON, top=IRON2)
    flame = Thing()
    flame.add(put(lathe([(0, -.1), (.34, .08), (.24, .45), (.02, 1.0)], 6, crease=80), (0, 0, 0)), '#ff6a1c', top='#ffe27a',
              glow=True)
    flame.add(cone(.13, .5, 5), '#fff2b0', at=(.16, 0, .16), glow=True)
    t.move('flame', (0, 1.5, 0), flame, sway=((0, 0, 1), 9, 9))
    return t


def skull(c):
    """Horned dragon skull, 1.7 m high."""
    t = Thing()
    t.add(blob((0, .95, -.25), (.82, .72, .8), 1, sharp=False), BONE, top='#fff6e6')
    t.add(block(.95, .5, 1.0, soft=.14, taper=.75), BONE, top='#fff6e6', at=(0, .42, .6))
    t.add(block(.9, .28, 1.0, taper=1.05), '#cdb8a4', top=BONE, at=(0, 0, .5))
    for x in (-1, 1):
        t.add(blob((x * .38, .98, .42), (.2, .2, .16), 0), '#ff6a1c', top=LAVA2, glow=True)
        t.add(blob((x * .4, 1.22, .4), (.26, .1, .2), 0), '#cdb8a4')
        t.add(blob((x * .17, .78, 1.08), (.07, .09, .05), 0), '#5a3a48')
        t.add(pole([(x * .6, 1.3, -.4), (x * 1.15, 1.6, -.5), (x * 1.4, 2.1, -.25), (x * 1.3, 2.5, .05)], [.2, .16, .1, .01], 6),
              '#6a5464', top='#a5909c')
        for k in range(3):
            t.add(put(cone(.07, .24, 4), (x * .36, .46, .42 + .27 * k), (180, 0, 0)), '#ffffff')
    return t


def forge(c):
    """Smithy with a glowing furnace and a chimney."""
    t = Thing()
    t.add(block(3.3, .3, 2.9), c.wall2, top=c.wall)
    t.add(block(3.0, 1.9, 2.5, taper=.95), c.wall2, top=c.wall, at=(0, .3, 0))
    t.add(prism([(-.55, 0), (.55, 0), (.55, .75), (.3, 1.1), (-.3, 1.1), (-.55, .75)], .3), IRON, at=(-.6, .3, 1.15))
    t.add(prism([(-.42, 0), (.42, 0), (.42, .7), (.22, .96), (-.22, .96), (-.42, .7)], .36), LAVA, top=LAVA2, at=(-.6, .34, 1.15),
          glow=True)
    for x in (.45, 1.0):
        t.add(block(.34, .5, .12), '#ff9a2e', top=LAVA2, at=(x, 1.05, 1.2), glow=True)
        t.add(block(.05, .54, .16), IRON, at=(x, 1.03, 1.2))
    t.add(roof(3.7, 1.2, 3.2, thick=.2), c.roof, top=c.roof2, at=(0, 2.05, 0), turn=90)
    t.add(block(.9, 2.4, .9, taper=.75), c.wall2, top=c.wall, at=(.8, 2.2, -.4))
    t.add(block(.86, .2, .86), IRON, at=(.8, 4.55, -.4))
    t.add(block(.55, .12, .55), LAVA2, at=(.8, 4.7, -.4), glow=True)
    for x in (-1.5, 1.5):
        for z in (-1.25, 1.25):
            t.add(block(.26, 2.1, .26, taper=.8), IRON, top=IRON2, at=(x, .1, z))
    return t


def tower(c):
    """Watchtower with spikes and lit slits, 6.5 m high."""
    t = Thing()
    t.add(cone(1.35, .8, 8, top=1.15), c.wall2)
    t.add(cone(1.08, 4.3, 8, top=.85), c.wall2, top=c.wall, at=(0, .6, 0))
    t.add(cone(.95, .6, 8, top=1.3), IRON, top=IRON2, at=(0, 4.7, 0))
    for k in range(8):
        a = k * math.pi / 4 + .39
        t.add(block(.42, .5, .26), IRON2, at=(1.15 * math.sin(a), 5.3, 1.15 * math.cos(a)), turn=math.degrees(a))
    t.add(cone(.9, 1.7, 8), c.roof, top='#a3405a', at=(0, 5.3, 0))
    for y, a in ((1.6, 0), (3.2, 0), (2.4, 90), (2.4, -90), (3.6, 180)):
        part = Thing()
        part.add(block(.24, .62, .2), '#ff9a2e', top=LAVA2, at=(0, 0, 1.02 - y * .03), glow=True)
        part.add(block(.38, .08, .3), IRON, at=(0, -.06, 1.02 - y * .03))
        t.put(part, (0, y, 0), a)
    return t


def banner(c):
    """War banner, waving."""
    t = Thing()
    t.add(pole([(0, 0, 0), (0, 4.1, 0)], .07, 5), IRON)
    t.add(beam((-.75, 3.7, 0), (.75, 3.7, 0), .08), IRON)
    t.add(cone(.12, .4, 4), '#ffc83d', at=(0, 4.05, 0))
    cloth = Thing()
    cloth.add(prism([(-.62, 0), (-.62, -1.9), (-.3, -1.6), (0, -2.1), (.3, -1.6), (.62, -1.9), (.62, 0)], .05), '#6a3fb8',
              top='#9a6af0')
    cloth.add(prism([(0, -.35), (-.3, -.85), (0, -1.25), (.3, -.85)], .09), '#ffc83d')
    t.move('cloth', (0, 3.68, .06), cloth, sway=((1, 0, 0), 7, 4))
    return t


def cannon(c):
    t = Thing()
    t.add(put(lathe([(0, -.7), (.34, -.6), (.36, -.3), (.27, .8), (.33, .85), (.33, 1.0), (.2, 1.0), (.2, .8)], 9, crease=30),
              (0, .8, 0), (78, 0, 0)), IRON, top=IRON2)
    t.add(block(.62, .5, 1.3, taper=.85), '#7a4a34', at=(0, .2, -.1))
    for x in (-.45, .45):
        t.add(wheel(.42, .12), '#5d3826', at=(x, .42, .05))
        t.add(wheel(.12, .18, 6), '#ffc83d', at=(x, .42, .05))
    for x, y in ((.9, .2), (1.3, .2), (1.1, .52)):
        t.add(blob((x, y, .2), .2, 1), IRON, top=IRON2)
    return t


def gears(c):
    """Machine wall with two turning wheels."""
    t = Thing()
    t.add(block(3.0, 2.6, .7, soft=.08), c.wall2, top=c.wall, at=(0, 0, -.45))
    t.add(block(3.2, .26, .9), IRON, at=(0, 2.55, -.45))
    t.add(pole([(-1.4, .2, 0), (-1.4, 2.9, 0), (-1.4, 3.3, -.4)], .13, 6), '#b5713e', top='#e8a860')
    for name, x, y, r, count, turns, colour in (('wheel', -.35, 1.45, .95, 10, 2, '#b5713e'),
                                                ('pinion', .98, .95, .52, 6, -3, '#ffc83d')):
        wheel = Thing()
        wheel.add(put(lathe([(.0, -.1), (r * .86, -.1), (r * .86, .1), (0, .1)], count * 2, crease=20), (0, 0, 0), (90, 0, 0)),
                  colour)
        tooth = Thing().add(block(r * .24, r * .3, .2), colour, at=(0, r * .8, 0))
        for k in range(count):
            wheel.put(tooth, turn=(0, 0, k * 360 / count))
        wheel.add(cone(r * .3, .16, 6, top=r * .24), IRON, turn=(90, 0, 0), at=(0, 0, .05))
        t.move(name, (x, y, .12), wheel, spin=((0, 0, 1), turns))
    return t


def chain_pillar(c):
    """Broken pillar with a chain."""
    t = Thing()
    t.add(block(1.1, .4, 1.1, soft=.08), c.wall2, top=c.wall)
    t.add(loft([[(r * math.cos(a), y + (.35 * math.cos(a) if k == 2 else 0), -r * math.sin(a))
                 for a in [i * math.pi / 4 for i in range(8)]] for k, (r, y) in enumerate(((.42, .4), (.38, 1.6), (.36, 2.8)))]),
                 c.wall2, top=c.wall)
    t.add(put(lathe([(.44, -.08), (.44, .08)], 8), (0, 1.9, 0), (0, 0, 8)), IRON2)
    for k in range(5):
        t.add(block(.09, .2, .05) if k % 2 else block(.05, .2, .09), IRON2, at=(.46, 1.7 - .2 * k, .1))
    t.add(blob((.9, .22, .5), (.42, .3, .36), 0, sharp=True, floor=0), c.wall2, top=c.wall)
    return t


def lava_fall(c):
    """Cliff 6 m wide with lava running down."""
    t = Thing()
    for x, w, h, d in ((-2.3, 1.7, 4.6, 1.5), (-1.0, 1.2, 5.4, 1.1), (1.0, 1.2, 5.0, 1.1), (2.3, 1.8, 4.0, 1.6),
                       (0, 1.4, 4.3, .8)):
        t.add(block(w, h, d, soft=.3, taper=.85, cut=.2), c.stone, top=c.stone2, at=(x, 0, 0))
    for z, y in ((.5, 4.35),):
        t.add(flat(quad((-.55, .1, .95), (.55, .1, .95), (.42, y, z), (-.42, y, z)) + quad((-.42, y, z), (.42, y, z),
                (.4, y + .05, -.5), (-.4, y + .05, -.5))), LAVA, top=LAVA2, glow=True)
    t.add(patch([(1.3 * math.cos(a), 1.3 - .85 * math.sin(a)) for a in [i * math.pi / 5 for i in range(10)]], .06), LAVA,
          shade=lambda p: np.tile([1., .7, .2], (len(p), 1)), glow=True)
    return t


def floe(c):
    """Crust that floats on the lava."""
    t = Thing()
    t.add(loft([[(r * math.cos(a) * (1 + .25 * math.sin(3 * a)), y, -r * math.sin(a))
                 for a in [i * 2 * math.pi / 7 for i in range(7)]] for r, y in ((1.0, -.05), (.86, .1))]), c.ground2, top=c.stone)
    return t


def bat(c):
    """Flies 6 m up; its wings beat."""
    body = Thing()
    body.add(blob((0, 0, 0), (.2, .2, .26), 0), '#4a3058', top='#7a5090')
    for x in (-.1, .1):
        body.add(cone(.07, .2, 3), '#4a3058', at=(x, .14, .1))
        body.add(blob((x * .8, .04, .22), .045, 0), LAVA2, glow=True)
    t = Thing().move('bat', (0, 6, 0), body, bob=(.3, 3))
    for way, name in ((1, 'wingL'), (-1, 'wingR')):
        wing = Thing()
        points = [(0, 0, .12), (way * .5, .1, .16), (way * .95, 0, .05), (way * .7, -.02, -.12), (way * .4, -.02, -.06),
                  (0, 0, -.14)]
        wing.add(thin(*[[points[0], points[i], points[i + 1]] for i in range(1, 5)]), '#5a3a70')
        t.move(name, (way * .14, 6, 0), wing, sway=((0, 0, way), 38, 24))
    return t


def arch(c):
    """Gate of the iron city over the road: 7.4 m between its pillars, 6.3 m clear."""
    t = Thing()
    for x in (-4.3, 4.3):
        t.add(block(1.3, 7.6, 1.5, soft=.2, taper=.82, cut=.15), c.wall2, top=c.wall, at=(x, 0, 0))
        for y in (1.2, 3.4, 5.6):
            t.add(block(1.28 - y * .02, .26, 1.5 - y * .02), IRON, top=IRON2, at=(x, y, 0))
        t.add(cone(.5, 1.5, 4), IRON, top=IRON2, at=(x, 7.5, 0), turn=45)
        t.add(block(.3, .9, .2), '#ff9a2e', top=LAVA2, at=(x, 4.1, -.66), glow=True)
        t.add(block(.3, .9, .2), '#ff9a2e', top=LAVA2, at=(x, 4.1, .66), glow=True)
    t.add(block(8.2, .9, 1.0, soft=.12), c.wall2, top=c.wall, at=(0, 6.5, 0))
    t.add(block(8.3, .18, 1.1), IRON, at=(0, 6.42, 0))
    for k in range(9):
        t.add(cone(.14, .55, 4), IRON2, at=(-3.2 + .8 * k, 7.38, 0))
    for z, turn in ((.5, 0), (-.5, 180)):
        t.put(skull(c), (0, 6.55, z), turn, .62)
    return t


ALL = dict(tree=tree, rock=rock, spire=spire, columns=columns, crystals=crystals, ember_grass=ember_grass, crack=crack,
           brazier=brazier, skull=skull,
           forge=forge, tower=tower, banner=banner, cannon=cannon, gears=gears, chain_pillar=chain_pillar, lava_fall=lava_fall,
           floe=floe, bat=bat, arch=arch)
