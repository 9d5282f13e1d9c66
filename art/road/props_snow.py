"""What stands in the ice harbour. Everything faces +Z."""
import math

from forms import beam, blob, block, cone, gable, loft, pole, prism, quad, roof, thin
from kit.solids import flat, lathe, put
from thing import Thing

SNOW, SNOW2, WOOD, WOOD2, LIT = '#dcecf8', '#ffffff', '#7a5560', '#a87c7c', '#ffd66b'


def pine(c):
    """Snow-laden pine, 3.6 m high."""
    t = Thing()
    t.add(cone(.17, .7, 6, top=.14), c.trunk, at=(0, -.05, 0))
    for y, r, h in ((.5, 1.05, 1.3), (1.25, .82, 1.2), (2.0, .58, 1.25)):
        t.add(put(lathe([(0, y + .12), (r, y), (r * .62, y + h * .42)], 8, crease=20), (0, 0, 0)), c.leaf, top=c.leaf2)
        t.add(put(lathe([(r * .68, y + h * .34), (r * .42, y + h * .62), (0, y + h)], 8, crease=80), (0, 0, 0), (0, 12, 0)), SNOW,
              top=SNOW2)
    return t


def sapling(c):
    t = Thing()
    t.add(cone(.08, .4, 5, top=.07), c.trunk)
    t.add(cone(.5, 1.1, 7), c.leaf, top=c.leaf2, at=(0, .25, 0))
    t.add(cone(.3, .7, 7), SNOW, top=SNOW2, at=(0, .72, 0))
    return t


def drift(c):
    """Heap of snow."""
    t = Thing()
    t.add(blob((0, -.05, 0), (.9, .42, .6), 1, rough=.06, seed=2, floor=-.05), SNOW, top=SNOW2)
    return t


def pane(t, x, y, z, w=.5, h=.6, turn=0):
    """Lit window with a snowy sill."""
    part = Thing()
    part.add(block(w + .14, h + .14, .06), SNOW2, at=(0, -.07, 0))
    part.add(block(w, h, .09), LIT, top='#fff0b8', glow=True)
    part.add(block(.05, h, .12), SNOW2)
    part.add(block(w, .05, .12), SNOW2, at=(0, h / 2, 0))
    part.add(block(w + .22, .09, .2, soft=.04), SNOW2, at=(0, -.12, .06))
    t.put(part, (x, y, z), turn)


def cabin(c, wall=None, wall2=None):
    """Wooden house under a thick roof of snow."""
    t = Thing()
    low, high = wall or c.wall2, wall2 or c.wall
    t.add(block(3.1, .35, 2.7), c.stone, top=c.stone2)
    t.add(block(2.8, 1.8, 2.4), low, top=high, at=(0, .35, 0))
    t.add(gable(2.8, 1.55, 2.4), high, at=(0, 2.15, 0))
    for x in (-1.4, 1.4):
        for z in (-1.2, 1.2):
            t.add(block(.15, 1.85, .15), SNOW2, at=(x, .32, z))
    t.add(block(2.9, .13, .08), SNOW2, at=(0, 2.1, 1.22))
    t.add(roof(3.6, 1.95, 3.1, thick=.1), WOOD, at=(0, 1.9, 0))
    t.add(roof(3.72, 2.0, 3.2, thick=.26, sag=.06, steps=2), SNOW, top=SNOW2, at=(0, 2.12, 0))
    t.add(block(.48, 1.2, .48), c.stone, top=c.stone2, at=(.8, 2.9, -.4))
    t.add(block(.62, .16, .62, soft=.06), SNOW2, at=(.8, 4.08, -.4))
    t.add(block(.8, 1.4, .1), SNOW2, at=(-.65, .35, 1.2))
    t.add(block(.62, 1.28, .14), '#3f7f9c', top='#5fa6c0', at=(-.65, .35, 1.2))
    t.add(prism([(.2 * math.cos(a), .2 * math.sin(a)) for a in [i * math.pi / 4 for i in range(8)]], .06), '#3f9a6a',
          at=(-.65, 1.25, 1.29))
    pane(t, .6, 1.05, 1.2)
    pane(t, 0, 2.5, 1.2, .42, .42)
    for side in (90, -90):
        pane(t, math.copysign(1.4, side), 1.05, 0, .8, .6, side)
    t.add(block(1.0, .2, .5, soft=.06), SNOW2, at=(-.65, 0, 1.5))
    return t


def store(c):
    """The same house in blue-green."""
    return cabin(c, '#3f8a9a', '#62b3b4')


def snowman(c):
    t = Thing()
    t.add(blob((0, .48, 0), (.56, .52, .54), 1), SNOW, top=SNOW2)
    t.add(blob((0, 1.16, 0), (.4, .38, .4), 1), SNOW, top=SNOW2)
    t.add(blob((0, 1.68, 0), .31, 1), SNOW, top=SNOW2)
    t.add(put(cone(.07, .36, 5), (0, 1.68, .26), (90, 0, 0)), '#ff8a2e')
    for x in (-.11, .11):
        t.add(blob((x, 1.78, .26), .04, 0), '#3a3448')
        t.add(pole([(x * 3, 1.2, 0), (x * 6.4, 1.5, .1), (x * 7.6, 1.72, .12)], .03, 4), WOOD)
    for y in (1.02, 1.24):
        t.add(blob((0, y, .37), .045, 0), '#3a3448')
    t.add(put(lathe([(.26, -.07), (.33, 0), (.26, .08)], 8), (0, 1.42, 0)), '#ff6f5e')
    t.add(block(.16, .5, .08), '#ff6f5e', at=(.16, .96, .34))
    t.add(cone(.34, .05, 9, top=.34), '#4a4468', at=(0, 1.92, 0))
    t.add(cone(.22, .34, 9, top=.21), '#4a4468', at=(0, 1.95, 0))
    return t


def lighthouse(c):
    """Striped tower, 8 m high; "lamp" turns."""
    t = Thing()
    t.add(blob((0, 0, 0), (2.0, .7, 1.8), 1, rough=.1, sharp=True, floor=0), c.stone, top=c.stone2)
    for k in range(5):
        r = 1.15 - .11 * k
        t.add(cone(r, 1.15, 10, top=r - .11), ('#ff6f5e', '#ffffff')[k % 2], at=(0, .4 + 1.15 * k, 0))
    t.add(cone(.92, .16, 10, top=.92), '#4a4468', at=(0, 6.15, 0))
    for k in range(8):
        a = k * math.pi / 4
        t.add(block(.05, .4, .05), '#4a4468', at=(.85 * math.sin(a), 6.3, .85 * math.cos(a)))
    t.add(cone(.5, .85, 8, top=.5), LIT, top='#fff6cf', at=(0, 6.3, 0), glow=True)
    t.add(cone(.78, .75, 10), '#e25a50', top='#ff8a78', at=(0, 7.15, 0))
    t.add(blob((0, 7.95, 0), .1, 0), '#ffc94a')
    lamp = Thing()
    for way in (1, -1):
        lamp.add(thin([(.2 * way, 0, .1), (3.6 * way, .42, 0), (3.6 * way, -.42, 0)]), '#ffe9a8', glow=True)
    t.move('lamp', (0, 6.75, 0), lamp, spin=((0, 1, 0), 2))
    return t


def ship(c):
    """Two-masted ship, 7 m long along X, floating; lies at the water's height."""
    hull = Thing()
    rings = []
    for y, l, w in ((-.6, 2.5, .7), (.3, 3.2, 1.15), (1.0, 3.6, 1.25)):
        rings.append([(l, y + (.35 if y > .9 else 0), 0), (l * .6, y, -w), (-l * .75, y, -w),
                      (-l * .95, y + (.3 if y > .9 else 0), -w * .6), (-l * .95, y + (.3 if y > .9 else 0), w * .6),
                      (-l * .75, y, w), (l * .6, y, w)])
    hull.add(loft(rings), '#8a4a48', top='#c87862')
    hull.add(block(5.6, .14, 2.0), '#d9a878', at=(-.3, .95, 0))
    hull.add(block(1.5, .9, 1.7, soft=.08), '#c87862', at=(-2.3, 1.0, 0))
    hull.add(block(1.6, .14, 1.8, soft=.05), SNOW2, at=(-2.3, 1.9, 0))
    for x, h, s in ((.9, 5.2, 1.25), (-1.1, 4.6, 1.05)):
        hull.add(pole([(x, .9, 0), (x, h + .5, 0)], .09, 5), WOOD)
        for y0, y1, w in ((1.7, h * .62, s), (h * .66, h, s * .75)):
            foot, belly, head = [[(x + out, y, side * half * w) for half in (1, -1)] for out, y, side in
                                 ((.1, y0, 1), (.55, (y0 + y1) / 2, .95), (.1, y1, .85))]
            hull.add(thin(*quad(*foot, *belly[::-1]), *quad(*belly, *head[::-1])), '#fff3e0', top='#ffffff')
        hull.add(prism([(0, 0), (.8, .18), (0, .36)], .03), '#ff6f5e', at=(x, h + .12, 0))
    hull.add(beam((3.4, 1.3, 0), (4.6, 1.8, 0), .12), WOOD)
    return Thing().move('ship', (0, 0, 0), hull, sway=((1, 0, 0), 4, 3))


def boat(c):
    """Small fishing boat with an awning, bobbing."""
    hull = Thing()
    hull.add(loft([[(1.5 * k, y, 0), (.8 * k, y, -.55 * k), (-1.1 * k, y, -.5 * k), (-1.1 * k, y, .5 * k), (.8 * k, y, .55 * k)]
                   for k, y in ((.7, -.25), (1.0, .4))]), '#3f8a9a', top='#7cc4c4')
    hull.add(block(1.7, .06, .8), '#e8c49a', at=(-.2, .4, 0))
    hull.add(block(.8, .7, .7, soft=.05), '#fff3e0', at=(-.45, .42, 0))
    hull.add(block(.95, .12, .85, soft=.05), '#ff6f5e', at=(-.45, 1.12, 0))
    hull.add(pole([(.4, .4, 0), (.4, 1.9, 0)], .04, 4), WOOD)
    hull.add(blob((.4, 1.92, 0), .08, 0), LIT, glow=True)
    return Thing().move('boat', (0, 0, 0), hull, sway=((1, 0, 0), 6, 4))


def lamp(c):
    """Harbour lamp, 2.4 m high."""
    t = Thing()
    t.add(cone(.18, .25, 6, top=.12), '#4a4468')
    t.add(pole([(0, 0, 0), (0, 2.0, 0)], .055, 5), '#4a4468')
    t.add(cone(.13, .38, 6, top=.2), LIT, top='#fff2c0', at=(0, 1.95, 0), glow=True)
    t.add(cone(.28, .2, 6), '#4a4468', at=(0, 2.33, 0))
    t.add(cone(.2, .14, 6), SNOW2, at=(0, 2.43, 0))
    return t


def barrels(c):
    """Fish barrels; grey, so that nobody takes them for what blocks a lane."""
    t = Thing()
    for x, z, lid in ((0, 0, 1), (.62, .1, 0), (.28, .55, 1)):
        t.add(put(lathe([(.24, 0), (.31, .32), (.31, .48), (.25, .8), (0, .8)], 8, crease=40), (x, 0, z)), '#6f88a4',
              top='#a3bdd4')
        t.add(blob((x, .8, z), (.25, .12, .25), 0), SNOW2 if lid else '#8fd0e8')
    return t


def fish_rack(c):
    """Fish hung up to dry."""
    t = Thing()
    for x in (-1.1, 1.1):
        t.add(beam((x, 0, -.5), (x, 1.9, 0), .09), WOOD)
        t.add(beam((x, 0, .5), (x, 1.9, 0), .09), WOOD)
    for y, z in ((1.85, 0), (1.1, .2)):
        t.add(beam((-1.3, y, z), (1.3, y, z), .08), WOOD2)
    for k in range(6):
        x = -.9 + .36 * k
        t.add(put(lathe([(0, -.62), (.09, -.42), (.1, -.25), (.02, -.06)], 5, crease=80), (x, 1.82, 0), scale=(1, 1, .5)),
              '#7fb4cc', top='#d8ecf4')
        t.add(flat([[(x - .1, 1.0, .02), (x + .1, 1.0, .02), (x, 1.22, .02)],
                    [(x + .1, 1.0, 0), (x - .1, 1.0, 0), (x, 1.22, 0)]]), '#7fb4cc')
    return t


def penguin(c):
    t = Thing()
    t.add(blob((0, .45, 0), (.3, .42, .27), 1), '#3f4668', top='#5a6490')
    t.add(blob((0, .43, .13), (.2, .3, .19), 1), '#ffffff')
    t.add(blob((0, .9, .02), (.21, .2, .2), 1), '#3f4668', top='#5a6490')
    t.add(put(cone(.06, .16, 4), (0, .88, .2), (90, 0, 0)), '#ff9a2e')
    for x in (-.08, .08):
        t.add(blob((x, .95, .17), .04, 0), '#ffffff')
        t.add(blob((x * 1.4, .03, .1), (.1, .05, .15), 0), '#ff9a2e')
        t.add(blob((x * 4, .5, 0), (.06, .26, .14), 0), '#3f4668')
    t.add(put(lathe([(.2, -.05), (.24, .04)], 8), (0, .75, .02)), '#ff6f5e')
    return t


def igloo(c):
    t = Thing()
    t.add(put(lathe([(1.5, 0), (1.42, .55), (1.05, 1.05), (.55, 1.36), (0, 1.46)], 12, sharp=True), (0, 0, 0)), '#c4dcf0',
          top=SNOW2)
    t.add(loft([[(r * math.cos(a), max(r * math.sin(a), 0), z) for a in [i * math.pi / 6 for i in range(7)]]
                for r, z in ((.62, 1.0), (.62, 1.9))][::-1], lid=False), '#c4dcf0', top=SNOW2)
    t.add(prism([(.62 * math.cos(a), .62 * math.sin(a)) for a in [i * math.pi / 6 for i in range(7)]], .05), SNOW2,
          at=(0, 0, 1.86))
    t.add(prism([(.42 * math.cos(a), .45 * math.sin(a)) for a in [i * math.pi / 6 for i in range(7)]], .06), '#ffb84e',
          top='#ffe39a', at=(0, 0, 1.89), glow=True)
    return t


def iceberg(c):
    """Lies in the water."""
    t = Thing()
    t.add(loft([[(r * math.cos(a) * (1 + .18 * math.sin(2 * a + y)) + x, y, -r * math.sin(a))
                 for a in [i * 2 * math.pi / 7 + .2 * y for i in range(7)]]
                 for r, y, x in ((2.2, -.3, 0), (1.9, .7, .1), (1.0, 2.4, .4), (.15, 3.6, .5))]), '#8fc8e6', top='#ffffff')
    t.add(loft([[(r * math.cos(a) - 1.9, y, -r * math.sin(a) + .6) for a in [i * 2 * math.pi / 6 for i in range(6)]]
                for r, y in ((1.0, -.3), (.8, .5), (.15, 1.4))]), '#8fc8e6', top='#ffffff')
    return t


def floe(c):
    """Flat ice on the water."""
    t = Thing()
    t.add(loft([[(r * math.cos(a) * (1 + .2 * math.sin(3 * a)), y, -r * math.sin(a))
                 for a in [i * 2 * math.pi / 8 for i in range(8)]] for r, y in ((1.0, -.06), (.92, .14))]), '#a8d8ee',
                 top='#f6fcff')
    return t


def ice(c):
    """Blue ice crystals."""
    t = Thing()
    for x, z, h, r, lean, turn in ((0, 0, 1.3, .24, 5, 0), (.3, .1, .85, .17, 26, 60), (-.3, .05, .95, .18, 24, 250),
                                   (.05, .3, .6, .14, 30, 350)):
        t.add(put(loft([[(q * math.cos(a), y, -q * math.sin(a)) for a in [i * 2 * math.pi / 5 for i in range(5)]]
                        for q, y in ((r * .75, 0), (r, h * .7), (.01, h))]), (0, 0, 0), (lean, 0, 0)), '#7cc8ee', top='#eafaff',
                        at=(x, -.05, z), turn=turn)
    t.add(blob((0, 0, 0), (.65, .2, .55), 0, floor=0), SNOW2)
    return t


def mooring(c):
    """Bollard with a coil of rope, for the edge of the quay."""
    t = Thing()
    t.add(cone(.2, .55, 7, top=.17), '#4a4468', top='#7a74a0')
    t.add(cone(.27, .14, 7, top=.27), '#4a4468', top='#7a74a0', at=(0, .5, 0))
    for y in (.12, .22):
        t.add(put(lathe([(.22, -.06), (.3, 0), (.22, .06)], 8), (0, y, 0)), '#e8c49a')
    return t


def pier(c):
    """Jetty along Z, 5 m long, from the quay out over the water."""
    t = Thing()
    for k in range(7):
        t.add(block(1.5, .1, .66), WOOD2 if k % 2 else '#9a7078', at=(0, -.02, .35 + .72 * k))
    for z in (.6, 2.8, 4.9):
        for x in (-.7, .7):
            t.add(cone(.11, 2.0, 6, top=.1), WOOD, at=(x, -1.2, z))
            t.add(blob((x, .82, z), (.14, .08, .14), 0), SNOW2)
    return t


def gull(c):
    """Flies 6 m up; its wings beat."""
    body = Thing()
    body.add(blob((0, 0, 0), (.11, .1, .3), 0), '#ffffff')
    body.add(put(cone(.04, .12, 4), (0, 0, .28), (90, 0, 0)), '#ffb52e')
    t = Thing().move('gull', (0, 6, 0), body, bob=(.4, 2))
    for way, name in ((1, 'wingL'), (-1, 'wingR')):
        wing = Thing()
        points = [(0, 0, .12), (way * .45, .08, .08), (way * .95, -.02, -.12), (way * .4, .04, -.1), (0, 0, -.1)]
        wing.add(thin(*[[points[0], points[i], points[i + 1]] for i in range(1, 4)]), '#ffffff')
        t.move(name, (way * .08, 6, 0), wing, sway=((0, 0, way), 26, 12))
    return t


def arch(c):
    """Gate of ice over the road: 7.4 m between its pillars, 6.2 m clear."""
    t = Thing()
    for x in (-4.4, 4.4):
        t.add(loft([[(x + r * math.cos(a), y, -r * math.sin(a)) for a in [i * math.pi / 3 + .3 * y for i in range(6)]]
                    for r, y in ((1.0, 0), (.8, 2.4), (.72, 5.0), (.6, 7.0))]), '#7cc0ea', top='#e2f6ff')
        t.add(blob((x, 0, 0), (1.3, .5, 1.2), 1, floor=0), SNOW, top=SNOW2)
        t.add(blob((x, 7.05, 0), (.8, .35, .75), 1), SNOW2)
    xs = [-4.4 + .8 * k for k in range(12)]
    curve = lambda x: 6.3 + 1.3 * (1 - (x / 4.4) ** 2)
    for a, b in zip(xs[:-1], xs[1:]):
        t.add(flat(quad((a, curve(a), .5), (b, curve(b), .5), (b, curve(b) + .8, .4),
                        (a, curve(a) + .8, .4)) + quad((b, curve(b), -.5), (a, curve(a), -.5), (a, curve(a) + .8, -.4),
                                                       (b, curve(b) + .8, -.4))
                   + quad((b, curve(b), .5), (a, curve(a), .5), (a, curve(a), -.5), (b, curve(b), -.5))), '#8fd0f2',
                   top='#d8f2ff')
        t.add(flat(quad((a, curve(a) + .8, .5), (b, curve(b) + .8, .5), (b, curve(b) + 1.05, 0),
                        (a, curve(a) + 1.05, 0)) + quad((b, curve(b) + .8, -.5), (a, curve(a) + .8, -.5), (a, curve(a) + 1.05, 0),
                                                        (b, curve(b) + 1.05, 0))), SNOW, top=SNOW2)
        t.add(put(cone(.12, .5 + .4 * (round(a * 10) % 3 == 0), 4), ((a + b) / 2, curve((a + b) / 2) + .02, 0), (180, 0, 0)),
              '#d8f2ff', top='#8fd0f2')
    return t


ALL = dict(pine=pine, sapling=sapling, drift=drift, cabin=cabin, store=store, snowman=snowman, lighthouse=lighthouse, ship=ship,
           boat=boat, lamp=lamp,
           barrels=barrels, fish_rack=fish_rack, penguin=penguin, igloo=igloo, iceberg=iceberg, floe=floe, ice=ice,
           mooring=mooring, pier=pier, gull=gull, arch=arch)
