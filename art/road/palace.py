"""Where a level ends and begins: the palace of each place, the plaza before it, the line from which the hero starts."""
import math

from forms import beam, blob, block, cone, flat, loft, patch, prism
from kit.outlines import star
from thing import Thing

# Walls, roofs, trim, light in the windows, flags.
STYLES = dict(
    meadow=('#dfe6f4', '#ffffff', '#e2573d', '#ff9a6a', '#ffc93c', '#ffe58a', '#4f8fe8'),
    cherry=('#e6c3d4', '#fff0ea', '#4b4a8f', '#8a84d8', '#ffc23c', '#ffe08a', '#ff7fa8'),
    volcano=('#4d4058', '#85769a', '#5a2a48', '#b0405a', '#d9a441', '#ff9a2e', '#8a5ae0'),
    snow=('#9fc8ea', '#f2fbff', '#4f8fd8', '#a8dcff', '#ffffff', '#ffe6a0', '#ff8a78'),
    royal=('#e0dcec', '#ffffff', '#2c50b8', '#7aa4f8', '#ffc93c', '#ffe58a', '#c8283c'))


def curved_roof(width, height):
    """Four-sided temple roof with lifted corners."""
    o, i = width / 2, width * .2
    low = [(-o, .2, o), (0, 0, o * .96), (o, .2, o), (o * .96, 0, 0), (o, .2, -o), (0, 0, -o * .96), (-o, .2, -o),
           (-o * .96, 0, 0)]
    high = [(-i, height, i), (0, height, i), (i, height, i), (i, height, 0), (i, height, -i), (0, height, -i), (-i, height, -i),
            (-i, height, 0)]
    return loft([[(x * .96, y - .16, z * .96) for x, y, z in low], low, high], floor=True)


def tower(t, c, x, z, radius, height):
    wall, wall2, roof, roof2, trim, light, flag = STYLES[c.theme]
    sides = 4 if c.theme == 'cherry' else 8
    turn = 45 if sides == 4 else 0
    t.add(cone(radius * 1.15, .8, sides, top=radius), wall, at=(x, 0, z), turn=turn)
    t.add(cone(radius, height, sides, top=radius * .88), wall, top=wall2, at=(x, 0, z), turn=turn)
    if c.theme == 'cherry':
        for y in (height * .55, height):
            t.add(curved_roof(radius * 3.1, radius * .9), roof, top=roof2, at=(x, y, z))
        t.add(cone(.12, 1.4, 5, top=.03), trim, at=(x, height + radius * .8, z))
    else:
        t.add(cone(radius * 1.2, .5, sides, top=radius * 1.25), trim, at=(x, height - .2, z))
        t.add(cone(radius * 1.35, radius * (3.6 if c.theme == 'volcano' else 2.7), sides), roof, top=roof2,
              at=(x, height + .3, z))
    if c.theme in ('meadow', 'royal'):
        top = height + .3 + radius * 2.7
        t.add(beam((x, top - .2, z), (x, top + 1.3, z), .07), trim)
        t.add(prism([(0, 0), (1.0, .3), (0, .6)], .04), flag, at=(x, top + .6, z))
    for y in (height * .35, height * .72):
        for way in (1, -1):
            t.add(prism([(-.22, 0), (.22, 0), (.22, .7), (0, 1.0), (-.22, .7)], .1), light,
                  at=(x, y, z + way * radius * (.72 if sides == 4 else .93)), glow=True)


def palace(c):
    """Front of 26 m with a lit gate, 16 m high; the road leads up to it."""
    wall, wall2, roof, roof2, trim, light, flag = STYLES[c.theme]
    t = Thing()
    for x in (-8.2, 8.2):
        t.add(block(8.4, 5.4, 2.2), wall, top=wall2, at=(x, 0, 0))
        for k in range(7):
            t.add(block(.75, .8, 2.3, soft=.06), wall2, at=(x - 3.6 + 1.2 * k, 5.4, 0))
        for k in (-2.2, 0, 2.2):
            t.add(prism([(-.4, 0), (.4, 0), (.4, 1.5), (0, 2.1), (-.4, 1.5)], 2.3), light, at=(x + k, 1.9, 0), glow=True)
    for x in (-3.6, 3.6):
        t.add(block(2.2, 9.4, 3.4, soft=.15), wall, top=wall2, at=(x, 0, .4))
        banner = [(-.6, 0), (-.6, -3.0), (0, -3.7), (.6, -3.0), (.6, 0)]
        t.add(prism(banner, .08), flag, at=(x, 6.6, 2.16))
        t.add(prism(star(.36), .12), trim, at=(x, 5.0, 2.16))
    t.add(block(5.2, 3.0, 3.0), wall, top=wall2, at=(0, 6.4, .4))
    t.add(block(9.6, .5, 3.8, soft=.1), trim, at=(0, 9.3, .4))
    arch = [(-2.5, 0), (2.5, 0), (2.5, 4.6)] + [(2.5 * math.cos(a), 4.6 + 1.8 * math.sin(a))
                                                for a in [i * math.pi / 6 for i in range(1, 6)]] + [(-2.5, 4.6)]
    t.add(prism(arch, .1, back=False), light, top='#ffffff', at=(0, 0, .9), glow=True)
    t.add(prism(star(1.1), .4), trim, at=(0, 8.0, 1.9))
    if c.theme == 'cherry':
        for y, w in ((9.8, 12), (12.6, 8.6)):
            t.add(curved_roof(w, w * .2), roof, top=roof2, at=(0, y, .4))
        t.add(block(5, 2.6, 3), wall, top=wall2, at=(0, 10.8, .4))
        t.add(cone(.2, 2.2, 6, top=.04), trim, at=(0, 14.2, .4))
    else:
        tower(t, c, 0, -1.5, 2.1, 13.2)
    for x, z, r, h in ((-5.6, -1.6, 1.4, 10.4), (5.6, -1.6, 1.4, 10.4), (-12.4, 0, 1.6, 7.8), (12.4, 0, 1.6, 7.8)):
        tower(t, c, x, z, r, h)
    return t


def plaza(c):
    """Round paved place, 17 m across, level with the road."""
    t = Thing()
    wall, wall2, roof, roof2, trim, light, flag = STYLES[c.theme]
    ring = lambda r: [(r * math.cos(a), -r * math.sin(a)) for a in [i * math.pi / 12 for i in range(24)]]
    t.add(loft([[(x, -.3, z) for x, z in ring(8.7)], [(x, .012, z) for x, z in ring(8.5)]]), c.kerb_side, top=c.kerb2, plain=True)
    for r, y, colour in ((8.0, .02, c.road), (5.6, .03, c.road2), (4.9, .04, c.road), (2.6, .05, c.road3)):
        t.add(patch(ring(r), y), colour, plain=True)
    t.add(flat([[(0, .07, 0), (4.6 * math.cos(a), .06, -4.6 * math.sin(a)),
                 (1.3 * math.cos(a + w), .06, -1.3 * math.sin(a + w))][::1 if w > 0 else -1]
                for a in [i * math.pi / 4 for i in range(8)] for w in (.39, -.39)]), c.kerb2, plain=True)
    return t


def start_line(c):
    """Chequered line over the lanes with flags at both ends."""
    t = Thing()
    for i in range(12):
        for k in range(3):
            x0, z0 = -1.8 + .3 * i, -.45 + .3 * k
            t.add(patch([(x0, z0 + .3), (x0 + .3, z0 + .3), (x0 + .3, z0), (x0, z0)], .015), '#ffffff' if (i + k) % 2
                  else '#3a3450', plain=True)
    for x in (-2.5, 2.5):
        t.add(cone(.2, .2, 6, top=.14), '#5a5470', at=(x, -.08, 0))
        t.add(beam((x, 0, 0), (x, 2.6, 0), .08), '#ffffff')
        t.add(blob((x, 2.65, 0), .12, 0), '#ffc93c')
        t.add(prism([(0, 0), (-.9 if x > 0 else .9, -.3), (0, -.6)][::-1 if x > 0 else 1][::-1], .04), '#ff5f57', at=(x, 2.55, 0))
    return t
