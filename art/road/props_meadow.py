"""What stands in the windmill village. Everything faces +Z."""
import math

import numpy as np

from forms import beam, blob, block, cone, gable, join, patch, pole, prism, puffs, quad, roof
from kit.solids import flat, lathe, put
from thing import Thing


def tree(c):
    """Round apple tree."""
    t = Thing()
    t.add(pole([(0, -.1, 0), (.04, .6, 0), (0, 1.3, 0)], [.2, .13, .14]), c.trunk)
    t.add(puffs([(0, 1.75, 0, .85, .68, .85), (.38, 2.25, .1, .58), (-.36, 2.35, -.1, .55), (.02, 2.8, 0, .46)], seed=3), c.leaf,
          top=c.leaf2)
    for x, y, z in ((.55, 1.75, .62), (-.6, 1.6, .55), (.1, 2.3, .62), (-.55, 2.4, .42), (.75, 2.2, .4)):
        t.add(blob((x, y, z), .1, 0), c.accent2)
    return t


def poplar(c):
    """Slim tall tree."""
    t = Thing()
    t.add(pole([(0, -.1, 0), (0, .8, 0)], .13), c.trunk)
    t.add(put(lathe([(0, .55), (.42, .8), (.62, 1.5), (.52, 2.5), (.26, 3.5), (0, 4.2)], 8, crease=80), (0, 0, 0)), c.leaf,
          top=c.leaf2)
    return t


def bush(c):
    t = Thing()
    t.add(puffs([(0, .3, 0, .5, .42, .45), (.42, .22, .06, .34), (-.4, .2, .04, .32)], seed=5), c.bush, top=c.leaf2)
    return t


def flowers(c):
    """A tuft of tulips and daisies, leaning towards the light."""
    t = tuft(c)
    for k, (x, z, h) in enumerate(((0, .05, .42), (.2, .1, .32), (-.2, .06, .34), (.1, -.16, .28), (-.14, -.14, .3))):
        petals = [(.12 * (1 if i % 2 else .5) * math.cos(i * math.pi / 5), .12 * (1 if i % 2 else .5) * math.sin(i * math.pi / 5))
                  for i in range(10)]
        t.add(patch(petals[::-1], 0), ('#ffffff', c.accent2, c.accent)[k % 3], at=(x, h, z), turn=(20, 70 * k, 12))
        t.add(cone(.045, .05, 4), c.accent if k % 3 < 2 else '#e8743b', at=(x, h, z))
    return t


def tuft(c):
    """Grass."""
    t = Thing()
    for x, z, h, lean in ((0, 0, .34, .05), (.1, .05, .24, .14), (-.1, .04, .26, -.12), (.02, -.1, .22, .02)):
        t.add(cone(.05, h, 3, bend=lean), c.leaf, top=c.leaf2, at=(x, 0, z))
    return t


def pebbles(c):
    t = Thing()
    for x, z, r in ((0, 0, .16), (.24, .08, .11), (-.1, .2, .08)):
        t.add(blob((x, r * .3, z), (r, r * .7, r), 0, floor=0, sharp=True), c.stone, top=c.stone2)
    return t


def sunflowers(c):
    t = Thing()
    for x, z, h, a in ((0, 0, 1.35, 10), (.42, .1, 1.1, -14), (-.4, .05, 1.2, 20)):
        t.add(pole([(x, 0, z), (x, h, z)], .035, 4), c.leaf)
        t.add(flat([[(0, .02, 0), (.3, .12, .1), (.16, -.06, .14)], [(0, .02, 0), (-.16, -.06, .14), (-.3, .12, .1)]]), c.leaf2,
              at=(x, h * .5, z))
        petals = [(.27 * (1 if i % 2 else .7) * math.cos(i * math.pi / 8), .27 * (1 if i % 2 else .7) * math.sin(i * math.pi / 8))
                  for i in range(16)]
        t.add(prism(petals, .03), c.accent, at=(x, h, z + .04), turn=(-12, a, 0))
        t.add(cone(.13, .05, 7, top=.1), '#7a4a28', at=(x, h, z + .05), turn=(78, a, 0))
    return t


def fence(c):
    """Two metres of low picket fence along X."""
    t = Thing()
    for y in (.22, .48):
        t.add(beam((-1, y, 0), (1, y, 0), .07, .04), c.wall2)
    for k in range(6):
        x = -.84 + k * .336
        t.add(prism([(-.08, 0), (.08, 0), (.08, .62), (0, .74), (-.08, .62)], .05), c.wall, at=(x, 0, .04))
    return t


def window(t, c, x, y, z, w=.5, h=.55, turn=0, light=None):
    """Window with shutters, on the wall that faces `turn`."""
    part = Thing()
    part.add(block(w + .12, h + .12, .06), c.timber, at=(0, -.06, 0))
    part.add(block(w, h, .08), light or '#8fd4f2', top='#d9f6ff', glow=bool(light))
    part.add(block(.05, h, .1), c.timber)
    part.add(block(w + .3, .07, .2), c.wall2, at=(0, -.1, .06))
    t.put(part, (x, y, z), turn)


def cottage(c, roof_colour=None, roof_light=None):
    """Half-timbered house, 3.2 m wide."""
    t = Thing()
    low, high = roof_colour or c.roof, roof_light or c.roof2
    t.add(block(3.1, .35, 2.7, soft=.06), c.stone, top=c.stone2)
    t.add(block(2.9, 1.75, 2.5), c.wall2, top=c.wall, at=(0, .35, 0))
    t.add(gable(2.9, 1.5, 2.5), c.wall, at=(0, 2.1, 0))
    for x in (-1.42, 1.42):
        for z in (-1.22, 1.22):
            t.add(block(.16, 1.75, .16), c.timber, at=(x, .35, z))
    for z in (1.27, -1.27):
        t.add(beam((-1.45, 2.1, z), (1.45, 2.1, z), .16, .08), c.timber)
        t.add(beam((0, 2.1, z), (0, 3.4, z), .14, .08), c.timber)
        t.add(beam((-.9, 2.14, z), (0, 3.0, z), .1, .06), c.timber)
        t.add(beam((.9, 2.14, z), (0, 3.0, z), .1, .06), c.timber)
    t.add(roof(3.7, 1.9, 3.1, thick=.16, sag=.12, steps=2), low, top=high, at=(0, 1.88, 0))
    t.add(block(.45, 1.1, .45), c.stone, top=c.stone2, at=(.8, 2.7, -.5))
    t.add(block(.56, .12, .56), c.timber, at=(.8, 3.8, -.5))
    t.add(prism([(-.36, 0), (.36, 0), (.36, .95), (.2, 1.2), (-.2, 1.2), (-.36, .95)], .1), c.timber, at=(-.6, .35, 1.26))
    t.add(prism([(-.28, 0), (.28, 0), (.28, .92), (.15, 1.12), (-.15, 1.12), (-.28, .92)], .14), c.accent, at=(-.6, .35, 1.26))
    t.add(block(.9, .2, .5), c.stone2, at=(-.6, 0, 1.5))
    window(t, c, .65, 1.0, 1.27)
    for side in (90, -90):
        window(t, c, math.copysign(1.47, side), 1.0, 0, turn=side)
    for x in (.42, .62, .82):
        t.add(blob((x, .98, 1.42), .1, 0), c.accent2)
    return t


def barn(c):
    return cottage(c, '#3f7fd0', '#7fc0ff')


def windmill(c):
    """Stone mill, its sails are the part "sails"."""
    t = Thing()
    t.add(cone(1.55, 3.9, 10, top=1.0), c.wall2, top=c.wall)
    t.add(cone(1.62, .5, 10, top=1.55), c.stone, top=c.stone2)
    t.add(cone(1.2, .18, 10, top=1.2), c.timber, at=(0, 3.75, 0))
    t.add(cone(1.25, 1.5, 10), c.roof, top=c.roof2, at=(0, 3.92, 0))
    t.add(prism([(-.36, 0), (.36, 0), (.36, .95), (.2, 1.2), (-.2, 1.2), (-.36, .95)], .3), c.timber, at=(0, .2, 1.45))
    t.add(block(.5, .5, .2), '#8fd4f2', at=(0, 2.2, 1.18))
    sails = Thing()
    sails.add(cone(.2, .5, 6, top=.14), c.timber, turn=(90, 0, 0), at=(0, 0, -.3))
    for k in range(4):
        blade = join([beam((0, .1, 0), (0, 2.5, 0), .1, .06)])
        sails.add(blade, c.timber, turn=(0, 0, 45 + 90 * k))
        sails.add(prism([(.05, .6), (.62, .6), (.62, 2.45), (.05, 2.45)], .04), c.accent2 if k % 2
                  else '#fffaf0', turn=(0, 0, 45 + 90 * k))
    t.move('sails', (0, 3.55, 1.5), sails, spin=((0, 0, 1), 2))
    return t


def haystack(c):
    t = Thing()
    t.add(put(lathe([(.72, 0), (.8, .3), (.62, .8), (0, 1.25)], 9, crease=70), (0, 0, 0)), '#d99a2e', top='#ffdc6a')
    t.add(beam((0, 1.1, 0), (0, 1.5, 0), .06), c.trunk)
    return t


def bale(c):
    """Rolled bale of straw, lying."""
    t = Thing()
    t.add(put(lathe([(0, -.45), (.5, -.45), (.55, -.38), (.55, .38), (.5, .45), (0, .45)], 12, crease=30), (0, .53, 0),
              (0, 0, 90)), '#dfa436', top='#ffdf78')
    return t


def well(c):
    t = Thing()
    t.add(put(lathe([(.72, 0), (.7, .62), (.56, .7), (.5, .62), (.5, .35), (0, .35)], 10, crease=20), (0, 0, 0)), c.stone,
          top=c.stone2)
    for x in (-.6, .6):
        t.add(block(.12, 1.75, .12), c.timber, at=(x, 0, 0))
    t.add(roof(1.2, .55, 1.7, thick=.08), c.roof, top=c.roof2, at=(0, 1.6, 0), turn=90)
    t.add(beam((-.6, 1.2, 0), (.6, 1.2, 0), .1), c.trunk)
    t.add(cone(.13, .24, 7, top=.17), c.accent, at=(0, .8, 0))
    return t


def lantern(c):
    """Lantern on a post, 2.2 m high."""
    t = Thing()
    t.add(cone(.16, .2, 6, top=.12), c.stone)
    t.add(pole([(0, 0, 0), (0, 1.75, 0)], .055), c.timber)
    t.add(cone(.12, .36, 6, top=.19), c.glow, top='#fff6c8', at=(0, 1.72, 0), glow=True)
    t.add(cone(.28, .24, 6), c.roof, top=c.roof2, at=(0, 2.08, 0))
    return t


def sign(c):
    """Wooden signpost with two arrows."""
    t = Thing()
    t.add(block(.12, 1.5, .12), c.trunk)
    arrow = [(-.4, -.12), (.3, -.12), (.5, 0), (.3, .12), (-.4, .12)]
    t.add(prism(arrow, .06), c.wall2, at=(.08, 1.2, .08), turn=(0, 15, 0))
    t.add(prism([(-x, y) for x, y in arrow[::-1]], .06), c.wall, at=(-.06, .88, .08), turn=(0, -12, 0))
    return t


def stall(c):
    """Market stall with a striped awning and fruit."""
    t = Thing()
    t.add(block(2.1, .75, .8), c.timber, top=c.trunk)
    t.add(block(2.25, .08, .95), c.wall2, at=(0, .75, 0))
    for x in (-1, 1):
        t.add(block(.08, 2.0, .08), c.timber, at=(x, 0, -.4))
        t.add(block(.08, 1.75, .08), c.timber, at=(x, 0, .42))
    for k in range(6):
        x0, x1 = -1.2 + k * .4, -.8 + k * .4
        t.add(flat(quad((x0, 1.68, .8), (x1, 1.68, .8), (x1, 2.12, -.5), (x0, 2.12, -.5)) + quad((x0, 1.5, .82), (x1, 1.5, .82),
                (x1, 1.68, .8), (x0, 1.68, .8))),
              c.accent if k % 2 else '#fffaf0')
    for x, colour in ((-.7, '#ff5a4a'), (0, '#ffb02e'), (.7, '#8fd24a')):
        t.add(block(.6, .12, .6), c.trunk, at=(x, .83, .05))
        for dx, dz in ((-.15, -.1), (.15, -.1), (0, .14)):
            t.add(blob((x + dx, 1.0, .05 + dz), .14, 0), colour)
    return t


def cow(c):
    """Spotted cow, grazing."""
    t = Thing()
    t.add(blob((0, .72, 0), (.42, .36, .62), 1), '#fff8ee', top='#ffffff')
    t.add(blob((.22, .85, .1), (.24, .2, .26), 0), '#5b4a48')
    t.add(blob((-.2, .8, -.3), (.25, .2, .22), 0), '#5b4a48')
    t.add(blob((0, .78, .78), (.2, .22, .24), 1), '#fff8ee')
    t.add(blob((0, .68, .96), (.15, .11, .12), 0), '#ffb3b0')
    for x in (-.26, .26):
        t.add(blob((x, .92, .74), (.12, .05, .06), 0), '#5b4a48')
        for z in (-.36, .36):
            t.add(block(.15, .5, .15), '#fff8ee', at=(x * .9, 0, z))
    return t


def balloon(c):
    """Hot-air balloon; hangs 8 m up and bobs as the part "balloon"."""
    bag = Thing()
    for k in range(10):
        strip = lathe([(.3, -1.4), (1.15, -.5), (1.45, .5), (1.0, 1.3), (0, 1.6)], 10, crease=80)
        p, n, tri = strip
        keep = [i for i in range(len(tri))
                if int(round((math.atan2(*(p[tri[i]].mean(0)[[0, 2]])) / (2 * math.pi) * 10 - .5))) % 10 == k]
        bag.add(join([(p, n, tri[keep])]), ('#ff5f57', '#fff6e0', '#ffc93c', '#fff6e0')[k % 4] if k < 8
                else ('#ff5f57', '#fff6e0')[k % 2])
    bag.add(block(.55, .4, .55), c.trunk, top=c.wall2, at=(0, -2.4, 0))
    for x in (-.22, .22):
        for z in (-.22, .22):
            bag.add(beam((x, -2.0, z), (x * 1.2, -1.35, z * 1.2), .03), c.timber)
    return Thing().move('balloon', (0, 8, 0), bag, bob=(.35, 2))


def arch(c):
    """Rose arch over the road: 7.4 m between its posts, 6.2 m clear."""
    t = Thing()
    for x in (-4.0, 4.0):
        for z in (-.4, .4):
            t.add(block(.22, 5.9, .22), c.wall, at=(x, 0, z))
        for y in (.8, 1.9, 3.0, 4.1, 5.2):
            t.add(block(.1, .1, .9), c.wall2, at=(x, y, 0))
        t.add(puffs([(x, .3, 0, .6, .5, .6), (x * 1.05, 5.1, 0, .6, .7, .7)], seed=2), c.bush, top=c.leaf2)
    way = [(4.0 * math.cos(a), 5.8 + 2.1 * math.sin(a)) for a in [i * math.pi / 8 for i in range(9)]]
    for (x0, y0), (x1, y1) in zip(way[:-1], way[1:]):
        for z in (-.4, .4):
            t.add(beam((x0, y0, z), (x1, y1, z), .18), c.wall)
    garland = [(4.1 * math.cos(a), 6.0 + 2.3 * math.sin(a), 0, .56 + .14 * (k % 2)) for k, a in enumerate(np.linspace(.05, 3.09, 13))]
    t.add(puffs(garland, seed=5), c.leaf, top=c.leaf2)
    rose = [(.2 * math.cos(a), .2 * math.sin(a)) for a in np.arange(5) * 2 * math.pi / 5]
    for k, (x, y, _, radius) in enumerate(garland):
        t.add(prism(rose, 2 * radius + .04), (c.accent2, '#ffffff', '#ff5f6e')[k % 3], at=(x, y + .14 * (-1) ** k, 0), turn=(0, 0, 25 * k))
    return t


def pond(c):
    """Pond with reeds and a duck."""
    t = Thing()
    rim = lambda r: [(r * 1.4 * math.cos(a) * (1 + .1 * math.sin(3 * a)), -r * math.sin(a))
                     for a in [i * math.pi / 7 for i in range(14)]]
    t.add(patch(rim(1.5), .035), c.stone2, plain=True)
    t.add(patch(rim(1.36), .05), c.water, plain=True)
    t.add(patch(rim(.8), .06), c.water2, plain=True)
    for x, z, h in ((-1.6, -.5, 1.1), (-1.75, -.2, .9), (-1.45, -.75, .8), (1.5, .6, 1.0), (1.7, .35, .8)):
        t.add(beam((x, 0, z), (x + .06, h, z), .04), c.leaf)
        t.add(cone(.07, .3, 5, top=.07), '#7a4a28', at=(x + .06, h, z))
    t.add(blob((.3, .14, 0), (.34, .2, .22), 1, floor=.02), '#ffffff')
    t.add(blob((.58, .4, 0), .15, 1), '#ffffff')
    t.add(cone(.06, .16, 4), '#ff9a2e', turn=(0, 0, -90), at=(.7, .38, 0))
    return t


def hives(c):
    """Three beehives on a bench."""
    t = Thing()
    t.add(block(2.3, .12, .6), c.trunk, at=(0, .35, 0))
    for x in (-.9, .9):
        t.add(block(.14, .36, .5), c.trunk, at=(x, 0, 0))
    for x in (-.75, 0, .75):
        t.add(put(lathe([(.3, 0), (.34, .2), (.27, .48), (.12, .66), (0, .7)], 8, crease=60), (x, .47, 0)), '#e8a030',
              top='#ffd97a')
        t.add(cone(.07, .04, 6, top=.07), '#5a3418', turn=(90, 0, 0), at=(x, .6, .32))
    return t


ALL = dict(tuft=tuft, pebbles=pebbles, tree=tree, poplar=poplar, bush=bush, flowers=flowers, sunflowers=sunflowers, fence=fence,
           cottage=cottage, barn=barn,
           windmill=windmill, haystack=haystack, bale=bale, well=well, lantern=lantern, sign=sign, stall=stall, cow=cow,
           balloon=balloon, arch=arch, pond=pond, hives=hives)
