"""What stands at the lantern fair under the cherry trees. Everything faces +Z."""
import math

from forms import beam, blob, block, cone, patch, pole, prism, puffs, quad, roof
from kit.outlines import star
from kit.solids import flat, lathe, put
from thing import Thing

GOLD, GOLD2, PAPER = '#ffb52e', '#ffe27a', '#fff3dc'


def tree(c):
    """Cherry tree in full bloom."""
    t = Thing()
    t.add(pole([(0, -.1, 0), (.08, .7, .02), (-.1, 1.4, 0), (-.3, 1.9, .05)], [.22, .15, .12, .08]), c.trunk)
    t.add(pole([(0, 1.0, 0), (.35, 1.5, .05), (.6, 1.9, 0)], [.1, .08, .06], 4), c.trunk)
    t.add(puffs([(-.4, 2.35, .05, .82, .62, .78), (.65, 2.2, -.05, .72, .54, .68), (.12, 2.85, 0, .7, .52, .66),
                 (.05, 2.1, .45, .5, .36, .4)], seed=11), c.leaf, top=c.leaf2)
    return t


def plum(c):
    """Slender young tree, paler."""
    t = Thing()
    t.add(pole([(0, -.1, 0), (.05, .8, 0), (0, 1.5, 0)], [.12, .08, .07]), c.trunk)
    t.add(puffs([(0, 1.85, 0, .56, .5, .56), (.16, 2.4, 0, .4, .36, .4)], seed=4), '#e58fc9', top='#fff0f7')
    return t


def azalea(c):
    t = Thing()
    t.add(puffs([(0, .28, 0, .5, .36, .45), (.42, .2, .05, .32), (-.4, .18, .04, .3)], seed=6), c.bush, top='#ffc0e2')
    return t


def bamboo(c):
    t = Thing()
    for x, z, h, lean in ((0, 0, 3.6, .3), (.3, .15, 3.0, .5), (-.28, .1, 3.2, -.3), (.1, -.3, 2.6, .1)):
        t.add(pole([(x, -.1, z), (x + lean * .3, h * .55, z), (x + lean, h, z)], [.07, .06, .03], 4), '#6fb07a', top='#b6e08a')
        for k in range(4):
            y = h * (.5 + .14 * k)
            for way in (1, -1):
                t.add(flat([[(0, 0, 0), (.32 * way, -.16, .1), (.55 * way, -.05, 0)][::way],
                            [(0, 0, 0), (.55 * way, -.05, 0), (.32 * way, -.16, .1)][::way]]), '#8fcf7a',
                            at=(x + lean * (y / h) ** 2, y, z), turn=40 * k)
    return t


def petals(c):
    """Fallen petals on the ground."""
    t = Thing()
    for k in range(7):
        a, r = k * 2.4, .12 + .09 * k
        t.add(patch([(-.07, .05), (.07, .05), (.05, -.06), (-.05, -.06)], .03), '#ffd3e6' if k % 2
              else '#ff9cc4', at=(r * math.cos(a), 0, r * math.sin(a)), turn=50 * k, plain=True)
    return t


def hall_roof(width, depth, height, c, t, y):
    """Curved roof with golden ridge."""
    t.add(roof(width, height, depth, thick=.14, sag=height * .16, lift=.22, steps=3), c.roof, top=c.roof2, at=(0, y, 0), turn=90)
    t.add(beam((-depth / 2 * .98, y + height + .16, 0), (depth / 2 * .98, y + height + .16, 0), .12), GOLD)


def lattice(t, c, x, y, z, w, h, turn=0):
    """Paper window, lit from inside."""
    part = Thing()
    part.add(block(w + .12, h + .12, .06), c.timber, at=(0, -.06, 0))
    part.add(block(w, h, .09), c.glow, top='#fff2b8', glow=True)
    for k in range(1, 3):
        part.add(block(.035, h, .12), c.timber, at=(-w / 2 + k * w / 3, 0, 0))
    part.add(block(w, .035, .12), c.timber, at=(0, h / 2, 0))
    t.put(part, (x, y, z), turn)


def teahouse(c):
    """One floor, curved roof, paper windows."""
    t = Thing()
    t.add(block(3.4, .4, 2.8, soft=.06), c.stone, top=c.stone2)
    t.add(block(2.8, 1.75, 2.2), c.wall2, top=c.wall, at=(0, .4, 0))
    for x in (-1.45, -.5, .5, 1.45):
        t.add(cone(.09, 1.8, 6, top=.09), c.timber, at=(x, .4, 1.3))
    t.add(block(3.1, .16, .16), c.timber, at=(0, 2.1, 1.3))
    lattice(t, c, -.95, .95, 1.1, .62, .8)
    lattice(t, c, .95, .95, 1.1, .62, .8)
    for side in (90, -90):
        lattice(t, c, math.copysign(1.4, side), .95, 0, 1.1, .8, side)
    t.add(block(.75, 1.35, .12), c.timber, at=(0, .4, 1.08))
    t.add(block(.56, 1.2, .16), '#6b2e5a', at=(0, .4, 1.08))
    hall_roof(3.4, 3.9, 1.25, c, t, 2.2)
    for x in (-1.2, 1.2):
        t.put(paper_lantern(c), (x, 1.72, 1.5), 0, .8)
    return t


def shop(c):
    """Two floors with a balcony."""
    t = Thing()
    t.add(block(3.2, .3, 2.8), c.stone, top=c.stone2)
    t.add(block(2.8, 1.7, 2.3), c.wall2, top=c.wall, at=(0, .3, 0))
    t.add(block(3.3, .14, 2.9), c.timber, at=(0, 2.0, 0))
    t.add(block(2.3, 1.25, 1.9), c.wall, at=(0, 2.14, 0))
    for x in (-1.5, -.75, 0, .75, 1.5):
        t.add(block(.07, .5, .07), c.timber, at=(x, 2.14, 1.36))
    t.add(block(3.1, .07, .08), GOLD, at=(0, 2.6, 1.36))
    lattice(t, c, 0, 2.45, .95, 1.3, .65)
    lattice(t, c, -.85, .85, 1.15, .65, .75)
    lattice(t, c, .85, .85, 1.15, .65, .75)
    for side in (90, -90):
        lattice(t, c, math.copysign(1.4, side), .9, 0, .9, .7, side)
        lattice(t, c, math.copysign(1.15, side), 2.5, 0, .8, .55, side)
    t.add(block(.6, 1.2, .1), '#6b2e5a', at=(0, .3, 1.15))
    t.add(roof(1.5, .5, 3.5, thick=.1, sag=.08, lift=.12, steps=2), c.roof, top=c.roof2, at=(0, 1.75, 1.2), turn=90)
    hall_roof(2.9, 3.3, 1.1, c, t, 3.35)
    return t


def pagoda(c):
    """Five storeys, 9 m high."""
    t = Thing()
    t.add(block(3.6, .5, 3.6, soft=.08), c.stone, top=c.stone2)
    y, w = .5, 2.5
    for k in range(5):
        h = 1.15 - k * .06
        t.add(block(w, h, w), c.wall2, top=c.wall, at=(0, y, 0))
        for side in range(4):
            part = Thing()
            part.add(block(w * .4, h * .55, .06), c.glow, top='#fff2b8', at=(0, h * .2, w / 2), glow=True)
            part.add(block(w * .06, h, .08), c.timber, at=(-w * .44, 0, w / 2))
            part.add(block(w * .06, h, .08), c.timber, at=(w * .44, 0, w / 2))
            t.put(part, (0, y, 0), 90 * side)
        y += h
        o, i = w * .86, w * .42
        rims = [[(-o, .16, o), (0, -.02, o), (o, .16, o), (o, -.02, 0), (o, .16, -o), (0, -.02, -o), (-o, .16, -o),
                 (-o, -.02, 0)],
                [(-i, .5, i), (0, .5, i), (i, .5, i), (i, .5, 0), (i, .5, -i), (0, .5, -i), (-i, .5, -i), (-i, .5, 0)]]
        triangles = []
        for a in range(8):
            b = (a + 1) % 8
            triangles += quad(rims[0][a], rims[0][b], rims[1][b], rims[1][a])
            under = [(x * .98, yy - .1, z * .98) for x, yy, z in (rims[0][a], rims[0][b])]
            triangles += quad(under[0], under[1], rims[0][b], rims[0][a]) + [[under[1], under[0], (0, .0, 0)]]
        t.add(flat(triangles), c.roof, top=c.roof2, at=(0, y - .06, 0))
        y, w = y + .38, w * .86
    t.add(cone(.14, 1.3, 6, top=.03), GOLD, top=GOLD2, at=(0, y, 0))
    for k in range(3):
        t.add(cone(.24 - .05 * k, .08, 8, top=.24 - .05 * k), GOLD2, at=(0, y + .3 + .25 * k, 0))
    return t


def paper_lantern(c, colour=None):
    """Round lantern hanging from its origin."""
    t = Thing()
    t.add(put(lathe([(0, -.5), (.16, -.47), (.27, -.28), (.27, -.2), (.16, -.05), (0, -.03)], 8, crease=70), (0, 0, 0)), colour
          or '#ff7a4a', top='#ffd08a', glow=True)
    t.add(cone(.14, .05, 6, top=.14), GOLD, at=(0, -.08, 0))
    t.add(cone(.03, .2, 4, top=.05), GOLD, at=(0, -.72, 0))
    return t


def lantern(c):
    """Lantern on a hooked post, 2.4 m high."""
    t = Thing()
    t.add(cone(.15, .18, 6, top=.12), c.stone)
    t.add(pole([(0, 0, 0), (0, 2.1, 0), (0, 2.38, .16), (0, 2.3, .45)], .05, 4), '#5a3a78')
    t.put(paper_lantern(c), (0, 2.28, .45))
    return t


def lantern_string(c):
    """Two posts 6 m apart along X, with five lanterns between them."""
    t = Thing()
    for x in (-3, 3):
        t.add(pole([(x, 0, 0), (x, 3.1, 0)], .07, 5), '#5a3a78')
        t.add(blob((x, 3.15, 0), .12, 0), GOLD)
    line = [(x, 3.0 - .55 * (1 - (x / 3) ** 2), 0) for x in (-3, -2, -1, 0, 1, 2, 3)]
    t.add(pole(line, .02, 3), '#5a3a78')
    for k, (x, y, z) in enumerate(line[1:-1]):
        t.put(paper_lantern(c, ('#ff7a4a', '#ffb03a', '#ff6fa0')[k % 3]), (x, y, z), 0, .85)
    return t


def stone_lantern(c):
    t = Thing()
    t.add(block(.62, .16, .62, soft=.03), c.stone, top=c.stone2)
    t.add(cone(.16, .6, 6, top=.13), c.stone, top=c.stone2, at=(0, .16, 0))
    t.add(block(.5, .1, .5), c.stone2, at=(0, .74, 0))
    t.add(block(.32, .3, .32), c.glow, at=(0, .84, 0), glow=True)
    for x in (-.17, .17):
        for z in (-.17, .17):
            t.add(block(.07, .3, .07), c.stone2, at=(x, .84, z))
    t.add(cone(.5, .3, 4, top=.1), c.stone, top=c.stone2, at=(0, 1.12, 0), turn=45)
    t.add(blob((0, 1.48, 0), .1, 0), c.stone2)
    return t


def stall(c):
    """Food stall with a curtain and a lantern."""
    t = Thing()
    t.add(block(2.1, .8, .8), '#7a3f62', top='#a8577c')
    t.add(block(2.3, .08, .95), '#f6c9a0', at=(0, .8, 0))
    for x in (-1, 1):
        t.add(block(.09, 2.2, .09), '#5a3a78', at=(x, 0, -.35))
        t.add(block(.09, 2.2, .09), '#5a3a78', at=(x, 0, .42))
    for k in range(6):
        x0, x1 = -1.25 + k * 2.5 / 6, -1.25 + (k + 1) * 2.5 / 6
        t.add(flat(quad((x0, 2.0, .85), (x1, 2.0, .85), (x1, 2.5, 0), (x0, 2.5, 0)) + quad((x0, 2.5, 0), (x1, 2.5, 0),
                (x1, 2.0, -.8), (x0, 2.0, -.8))
                   + quad((x0, 1.78, .86), (x1, 1.78, .86), (x1, 2.0, .85), (x0, 2.0, .85))), '#ff8fb0' if k % 2 else PAPER)
    for k in range(5):                                                    # skewers of dumplings
        x = -.7 + k * .35
        for i in range(2):
            t.add(blob((x, .97 + i * .14, .1), .08, 0), ('#ffb0cf', '#fff6e8', '#a8d88a')[(k + i) % 3])
    t.put(paper_lantern(c), (-1.1, 2.0, .75), 0, .7)
    t.put(paper_lantern(c, '#ffb03a'), (1.1, 2.0, .75), 0, .7)
    return t


def parasol(c):
    """Tea bench under a great paper umbrella."""
    t = Thing()
    t.add(pole([(0, 0, 0), (0, 2.5, 0)], .05, 5), '#5a3a78')
    for k in range(10):
        a, b = k * math.pi / 5, (k + 1) * math.pi / 5
        rim = [(1.25 * math.sin(q), 2.05, 1.25 * math.cos(q)) for q in (a, b)]
        t.add(flat([[rim[0], rim[1], (0, 2.6, 0)], [rim[1], rim[0], (0, 2.5, 0)]]), '#ff7f9c' if k % 2 else PAPER)
    t.add(block(1.5, .1, .5), '#7a3f62', top='#a8577c', at=(.1, .42, .5))
    for x in (-.5, .7):
        t.add(block(.1, .42, .4), '#5a3a78', at=(x, 0, .5))
    t.add(cone(.1, .12, 6, top=.12), PAPER, at=(.3, .52, .5))
    return t


def koi_pole(c):
    """Fish banners on a mast, swaying."""
    t = Thing()
    t.add(pole([(0, 0, 0), (0, 5.2, 0)], .06, 5), '#5a3a78')
    t.add(blob((0, 5.3, 0), .16, 0), GOLD)
    for k, (y, colour, light) in enumerate(((4.7, '#3f7fd8', '#bfe0ff'), (3.9, '#ff6f5e', '#ffd9c0'),
                                            (3.2, '#ffb52e', '#fff0c0'))):
        fish = Thing()
        fish.add(put(lathe([(.17, 0), (.22, -.5), (.13, -1.2), (.02, -1.45)][::-1], 7, crease=70), (0, 0, 0), (0, 0, 90),
                     (1, 1, .7)), colour, top=light)
        fish.add(prism([(1.35, 0), (1.75, -.24), (1.65, 0), (1.75, .24)], .03), colour)
        fish.add(blob((.16, .08, .14), .06, 0), '#ffffff')
        t.move('fish', (.08, y, 0), fish, sway=((0, 1, .25), 16, 3 + k))
    return t


def lucky_cat(c):
    """Beckoning cat on a cushion, 2.3 m high; "paw" waves."""
    t = Thing()
    t.add(put(lathe([(0, 0), (.9, 0), (1.0, .12), (.9, .25), (0, .27)], 10, crease=70), (0, 0, 0)), '#7d4fc0', top='#a67ce6')
    t.add(blob((0, .95, 0), (.72, .78, .62), 1), '#fff4ea', top='#ffffff')
    t.add(blob((0, 1.75, .06), (.62, .52, .52), 1), '#ffffff')
    for x in (-.38, .38):
        t.add(cone(.2, .36, 4), '#ffffff', at=(x, 2.05, 0), turn=45)
        t.add(cone(.1, .22, 4), '#ff9fb4', at=(x, 2.08, .08), turn=45)
        t.add(block(.16, .045, .04), '#4a3048', at=(x * .55, 1.8, .55))
        t.add(blob((x * .8, 1.62, .46), (.1, .06, .05), 0), '#ffb3c4')
        t.add(blob((x * .9, .35, .5), (.22, .16, .26), 0), '#ffffff')
    t.add(blob((0, 1.7, .6), .055, 0), '#ff7f9c')
    t.add(put(lathe([(.52, -.05), (.56, .05)], 10), (0, 1.32, .05), scale=(1, 1.4, .95)), '#ff5a4d')
    t.add(blob((0, 1.22, .56), .12, 0), GOLD2)
    t.add(cone(.26, .06, 9, top=.26), GOLD, top=GOLD2, turn=(80, 0, 0), at=(-.2, .85, .62))
    paw = Thing()
    paw.add(pole([(0, 0, 0), (.16, .45, .1), (.1, .85, .16)], [.17, .15, .17], 6), '#ffffff')
    paw.add(blob((.1, .95, .18), .19, 0), '#ffffff')
    t.move('paw', (.58, 1.15, .15), paw, sway=((1, 0, 0), 18, 8))
    return t


def foot_bridge(c):
    """Little arched bridge along X, 5 m long, over the canal."""
    t = Thing()
    arch = lambda x: .75 * (1 - (x / 2.6) ** 2)
    xs = [-2.6 + .65 * k for k in range(9)]
    for a, b in zip(xs[:-1], xs[1:]):
        t.add(flat(quad((a, arch(a), .7), (b, arch(b), .7), (b, arch(b), -.7), (a, arch(a), -.7))), '#c98f7a', top='#e8b39a')
        for z in (-.72, .72):
            t.add(beam((a, arch(a) - .08, z), (b, arch(b) - .08, z), .16, .1), c.timber)
            t.add(beam((a, arch(a) + .55, z), (b, arch(b) + .55, z), .08, .08), c.timber)
    for x in xs[::2]:
        for z in (-.72, .72):
            t.add(block(.1, .7, .1), c.timber, at=(x, arch(x) - .05, z))
            t.add(blob((x, arch(x) + .7, z), .08, 0), GOLD)
    return t


def lotus(c):
    """Leaves and a flower, floating."""
    t = Thing()
    for x, z, r in ((0, 0, .42), (.62, .3, .3), (-.5, .42, .26)):
        t.add(patch([(x + r * math.cos(a), z - r * math.sin(a)) for a in [i * math.pi / 4 + .3 for i in range(8)]], .02),
              '#4fa58c', plain=True)
    for k in range(6):
        t.add(cone(.08, .28, 3), '#ff9cc4', top='#fff0f6', at=(.1 * math.sin(k), .03, .1 * math.cos(k)),
              turn=(28 * math.cos(k), 0, -28 * math.sin(k)))
    return t


def sky_lantern(c):
    """Paper lantern that has risen 9 m and bobs there."""
    part = Thing()
    part.add(put(lathe([(.3, -.5), (.46, .1), (.36, .5), (0, .6)], 7, crease=60), (0, 0, 0)), '#ff9a3e', top='#ffe08a', glow=True)
    return Thing().move('lantern', (0, 9, 0), part, bob=(.5, 1))


def arch(c):
    """Festival gate over the road: 7.6 m between its pillars, 6.4 m clear."""
    t = Thing()
    for x in (-4.2, 4.2):
        t.add(block(.9, .7, .9, soft=.1), c.stone, top=c.stone2, at=(x, 0, 0))
        t.add(cone(.3, 7.4, 8, top=.26), '#8a3a78', top='#b04a8a', at=(x, .6, 0))
        t.add(block(.75, .2, .75), GOLD, at=(x, 6.4, 0))
        t.add(roof(1.3, .6, 1.9, thick=.12, sag=.1, lift=.2, steps=2), c.roof, top=c.roof2, at=(x, 7.8, 0), turn=90)
    t.add(block(8.8, .42, .4), '#8a3a78', top='#b04a8a', at=(0, 7.0, 0))
    t.add(block(8.2, .12, .5), GOLD, at=(0, 7.4, 0))
    t.add(block(2.3, 1.0, .3), '#5a3a9a', top='#7a55c0', at=(0, 7.25, 0))
    for x in (-.7, 0, .7):
        t.add(prism(star(.26, 5), .36), GOLD2, at=(x, 7.75, 0))
    t.add(roof(1.7, .9, 4.2, thick=.14, sag=.14, lift=.3, steps=3), c.roof, top=c.roof2, at=(0, 8.25, 0), turn=90)
    t.add(beam((-2.0, 9.35, 0), (2.0, 9.35, 0), .14), GOLD)
    for x in (-3.2, -2.1, 2.1, 3.2):
        t.put(paper_lantern(c), (x, 7.0, 0), 0, 1.2)
    return t


ALL = dict(tree=tree, plum=plum, azalea=azalea, bamboo=bamboo, petals=petals, teahouse=teahouse, shop=shop, pagoda=pagoda,
           lantern=lantern,
           lantern_string=lantern_string, stone_lantern=stone_lantern, stall=stall, parasol=parasol, koi_pole=koi_pole,
           lucky_cat=lucky_cat,
           foot_bridge=foot_bridge, lotus=lotus, sky_lantern=sky_lantern, arch=arch)
