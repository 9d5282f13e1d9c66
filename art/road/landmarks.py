"""The landmark of each level: what its name promises, beside and above the road. design/looks.txt says whose is which.

A landmark takes the place of a piece's scenery, and brings its own clearing. It is built around the origin, facing the
runner, and keeps 3.4 m from the middle of the road below the camera's 6 m.
"""
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import monuments as m
import places
from forms import beam, blob, block, cone, pole, prism
from kit import build
from kit.outlines import oval, star
from kit.solids import lathe
from monuments import DARK, FORWARD, GAY, GOLD, GOLD2, ICE, ICE2, IRON, IRON2, LAVA, LAVA2, PAPER, RED, RED2, STONE2, WOOD, WOOD2
from props import PROPS
from themes import PALETTES
from thing import Thing

STANDS_AT = 34      # metres into its piece
CLEARING = 13, 46   # between these only low things are left of the theme's scenery
LOW = 1.4           # metres
LANDMARKS = {}      # name: (theme, surroundings, maker)


def of(theme, surroundings):
    """The clearing lies in these surroundings of the theme: the ones that the landmark's level shows most."""
    def enlist(make):
        LANDMARKS[make.__name__] = theme, surroundings, make
        return make
    return enlist


def prop(c, name):
    return PROPS[c.theme][name](c)


def pair(thing, away, z=0, y=0, turn=0, size=1):
    """The thing on both sides of the road, each turned a little towards it."""
    return Thing().put(thing, (away, y, z), -turn, size).put(thing, (-away, y, z), turn, size)


# ------------------------------------------------------------ the windmill village

@of('meadow', 'side_c')
def starting_gate(c):
    t = pair(m.column(7.6, .3, RED, PAPER), 4.2).put(m.bunting(8.4), (0, 7.5, 0))
    for k in range(10):
        balloon = Thing().add(blob((0, 0, 0), (.55, .68, .55), 1), GAY[k % 5], top=PAPER)
        t.put(balloon, ((-1) ** k * (4.3 + .5 * (k // 2 % 2)), 2.4 + .62 * k, .7))
    return t


@of('meadow', 'side_d')
def scarecrows(c):
    man = m.strut(Thing().add(pole([(0, 0, 0), (0, 4.4, 0)], .1), WOOD), [(-1.7, 3.5, 0), (1.7, 3.5, 0)], .4, '#4f8fe8')
    man.add(cone(.95, 2, 6, top=.5), '#4f8fe8', top='#8fc0ff', at=(0, 1.8, 0)).add(blob((0, 4.5, 0), .72, 1), '#f0b060', top=PAPER)
    man.add(lathe([(1.3, 0), (.6, .2), (0, 1.3)], 9), '#c8902c', top=GOLD2, at=(0, 4.9, 0))
    for x in (-1, 1):
        man.add(blob((x * .26, 4.55, .64), .12, 0), DARK).put(m.crow(1.3), (x * 1.3, 3.7, 0))
    return pair(man, 5.3, turn=12).put(pair(man, 6, -9, size=1.2)).put(pair(prop(c, 'haystack'), 4.8, 5))


@of('meadow', 'side_b')
def coin_arch(c):
    t = pair(m.column(4.4, .4), 4.7)
    for place in m.bow(4.7, 5.2, 2.8, 9):
        t.put(m.coin(.85), place)
    return t


@of('meadow', 'side_d')
def springs(c):
    coil = [(math.cos(k * .45), k * .056, math.sin(k * .45)) for k in range(78)]
    t = Thing()
    for k, (x, z, size) in enumerate(((4.9, 3, 1), (-4.9, 3, 1), (5.4, -6, 1.35), (-5.4, -6, 1.35))):
        spring = Thing().add(pole(coil, .14, 5), '#8fa0b8', top='#ffffff').add(cone(1.25, .4, 12, top=1.25, floor=True), GAY[k], at=(0, 4.3, 0))
        t.put(spring.put(m.bobbing(Thing().add(prism(star(.9), .3), GOLD, top=GOLD2), .5, 8), (0, 6, 0)), (x, 0, z), size=size)
    return t


@of('meadow', 'side_a')
def powder_camp(c):
    keg, stack = m.barrel(1.9, RED, RED2), Thing()
    for x, y in ((-.8, 0), (.8, 0), (2.4, 0), (0, 1.9), (1.6, 1.9)):
        stack.put(keg, (x, y, 0))
    stack.put(m.bomb(.85), (.8, 3.8, 0))
    return Thing().put(stack, (5.1, 0, 0)).put(stack, (-6.7, 0, 2)).put(pair(m.tent(2.2, DARK), 6.4, -8))


@of('meadow', 'side_d')
def scroll_ruins(c):
    t = pair(m.column(8.6, .6), 4.5).put(m.open_scroll(6.6, 2.2), (0, 8.7, .3))
    for x, z, height in ((4.6, 6, 3.2), (-4.8, 5, 4.6), (5.2, 11, 1.8), (-4.5, 10, 2.2), (6.8, -4, 6), (-6.8, -4, 5)):
        t.put(m.column(height), (x, 0, z))
    return t


@of('meadow', 'side_b')
def water_wheels(c):
    wheel = Thing().add(pole([(2.5 * math.cos(k * math.pi / 6), 2.5 * math.sin(k * math.pi / 6), .5) for k in range(13)], .16, 4), WOOD2)
    for k in range(12):
        wheel.add(block(.16, 2.6, .16), WOOD, turn=(0, 0, 30 * k)).add(block(.14, .8, 1.2, floor=True), WOOD2, turn=(0, 0, 30 * k),
                                                                       at=(-2.2 * math.sin(k * math.pi / 6), 2.2 * math.cos(k * math.pi / 6), 0))
    t = pair(m.spinning(wheel, (0, 0, 1), 2), 6.5, y=2.6).put(pair(prop(c, 'barn'), 7.4, -4, size=1.6))
    t.add(block(15, .5, 1.2, floor=True), WOOD, top=WOOD2, at=(0, 6.5, 0)).add(block(15.2, .12, .9), c.water2, at=(0, 7, 0), glow=True)
    for x in (-1, 1):
        t.add(block(.8, 6.9, .3), c.water, top='#ffffff', at=(x * 7.9, 0, .9), glow=True).add(beam((x * 3.6, 0, -.8), (x * 3.6, 6.6, -.4), .25), WOOD)
        t.add(block(6, .16, 9), c.water, top=c.water2, at=(x * 5.4, -.08, 2.5), plain=True)
    return t


@of('meadow', 'side_c')
def tournament(c):
    t = Thing().put(m.sword(7.5), (4.4, 6.5, 0), (0, 0, 62)).put(m.sword(7.5), (-4.4, 6.5, .3), (0, 0, -62)).put(pair(m.column(6.7, .3, WOOD, WOOD2), 4.4))
    for k, (x, z) in enumerate(((5.8, 4), (-5.8, 4), (6.2, -5), (-6.2, -5))):
        t.put(m.tent(1.9, GAY[2 * (k % 2)]), (x, 0, z))
    return t


@of('meadow', 'side_a')
def brewery(c):
    tun = Thing().put(m.barrel(4.6), (0, 2.1, -2.3), FORWARD).add(prism(oval(0, 0, 1.4, 1.4), .1), '#f0cc90', at=(0, 2.1, 2.3))
    tun.add(beam((0, 1.6, 2.3), (0, 1.6, 3), .25), GOLD).put(m.barrel(3), (0, 5.2, -1.5), FORWARD)
    tun.add(prism(star(.8), .2), RED, at=(0, 5.2, 1.5))
    return pair(tun, 5.7, turn=8).put(pair(m.barrel(1.6), 4.3, 6))


@of('meadow', 'side_d')
def airfield(c):
    sock = Thing().add(pole([(0, 0, 0), (0, 5, 0)], .07), PAPER).add(cone(.45, 2, 6, top=.2), RED, top=PAPER, at=(0, 4.7, 0), turn=(0, 0, -80))
    t = Thing().put(m.airship(10, '#e8e0d0', '#ffffff', RED), (0, 9, -4)).put(sock, (4.2, 0, 4))
    return t.put(m.plane(4.2, GAY[1], RED), (-5.8, 1, 3), (-12, 25, 0)).put(m.plane(4.2, GAY[2], PAPER), (6, 1, -3), (-12, -25, 0))


@of('meadow', 'side_b')
def harvest(c):
    pumpkin = Thing().add(pole([(0, 1.5, 0), (.1, 2, 0), (.4, 2.2, 0)], .13), c.leaf)
    for k in range(7):
        pumpkin.add(blob((.5 * math.cos(k * .9), .8, .5 * math.sin(k * .9)), (.62, .82, .62), 1), '#e86a14', top='#ffb040')
    t = pair(pumpkin, 6.2, size=2.1).put(pair(pumpkin, 4.8, 6)).put(pair(pumpkin, 6.2, y=3.3, size=1.2))
    return t.put(pair(prop(c, 'sunflowers'), 7, -7, size=4))


# ------------------------------------------------------------ the lantern fair

def great_lantern(radius, colour):
    t = Thing().add(blob((0, 0, 0), (1, .85, 1), 2), colour, top='#ffc070', glow=True)
    for y in (.72, -.92):
        t.add(cone(.45, .2, 8, top=.45, floor=True), GOLD, at=(0, y, 0))
    return Thing().put(t, size=radius)


@of('cherry', 'side_c')
def lantern_gate(c):
    t = pair(m.column(9.2, .3, c.timber, RED), 4.2).add(beam((-6, 9.1, 0), (6, 9.1, 0), .4), c.timber)
    for x in (-2.6, 0, 2.6):
        t.put(great_lantern(1.15, RED), (x, 7.7, 0))
    for y in (2.4, 4.2, 6, 7.8):
        t.put(pair(great_lantern(.8, '#ff8a2a'), 5.4, y=y))
    return t


@of('cherry', 'side_d')
def bat_gate(c):
    t = pair(prop(c, 'pagoda'), 6.4, -2).put(m.bobbing(m.bat(8.5, '#8a3ad0', '#e090ff')), (0, 8.2, 0))
    return t.put(pair(m.bobbing(m.bat(2.2, '#8a3ad0', '#e090ff'), .4, 5), 4.8, 4, 4.6))


@of('cherry', 'side_a')
def drum_towers(c):
    drum = Thing().add(lathe([(0, -.9), (1.6, -.9), (1.9, 0), (1.6, .9), (0, .9)], 14), RED, turn=FORWARD)
    drum.add(prism(oval(0, 0, 1.5, 1.5), 1.86), PAPER).add(prism(star(.9, 8, .6), 1.92), RED)
    tower = m.strut(Thing(), [(-1.6, 0, 0), (-1, 3.4, 0), (1, 3.4, 0), (1.6, 0, 0)], .3, c.timber)
    return pair(tower.move('drum', (0, 4.8, 0), drum, sway=((0, 0, 1), 9, 6)), 5.6, turn=10).put(m.bunting(9), (0, 7.7, -1))


@of('cherry', 'side_b')
def stone_heads(c):
    return pair(m.stone_head(6), 6, turn=18).put(pair(m.stone_head(3.2), 4.9, 8, turn=25)).put(pair(m.stone_head(8), 7, -9, turn=15))


@of('cherry', 'side_c')
def clockwork_gate(c):
    half = [(9, 0), (9, 8.6), (0, 8.6), (0, 7.2), (2.4, 6.5), (3.9, 4.4), (4, 2), (3.6, 0)]
    t = Thing().add(prism(half, .8), c.wall2, top=c.wall).add(prism(half, .8), c.wall2, top=c.wall, turn=180)
    t.add(block(19, .6, 1.6, taper=.94, floor=True), c.roof, top=c.roof2, at=(0, 8.6, 0))
    return t.put(pair(m.gear(1.6), 5.8, .6, 5.8)).put(pair(m.gear(1.1, RED, RED2, -3), 5.6, .6, 3.3)).put(pair(m.gear(.9, turns=-3), 3.6, .6, 7.4))


@of('cherry', 'side_b')
def scroll_court(c):
    t = pair(prop(c, 'teahouse'), 7.4, -5, size=1.6)
    for z, away in ((5, 4.9), (0, 5.2)):
        stand = Thing().add(pole([(0, 0, -.2), (0, 6.6, -.2)], .1), c.timber).put(m.open_scroll(2, 4.4), (0, 6.2, 0))
        t.put(pair(stand, away, z, turn=10, size=1 - z * .05))
    return t


@of('cherry', 'side_c')
def firework_stands(c):
    t = Thing()
    for k in range(4):
        t.put(pair(m.rocket(4 + .7 * k, GAY[k]), 4.2 + .8 * k, 3 - k))
    for k, (x, y, z, radius) in enumerate(((0, 9.6, -8, 3), (-5, 8.4, -3, 2.2), (5, 8.8, -4, 2.3), (-3, 12, -14, 2.6), (4, 12.6, -15, 2.6))):
        t.put(m.burst(radius, GAY[k]), (x, y, z))
    return t


@of('cherry', 'side_d')
def coin_spikes(c):
    t = Thing()
    for away, z, height in ((4.6, 7, 2.4), (4.9, 1, 4), (6.6, 2, 3), (5.2, -6, 6)):
        spike = Thing().add(cone(.9, height, 6), '#6a5a9a', top='#ffffff').put(m.spinning(m.coin(.95), turns=4), (0, height + .8, 0))
        t.put(pair(spike, away, z))
    return t


@of('cherry', 'side_b')
def guardian_cats(c):
    return pair(prop(c, 'lucky_cat'), 6.2, turn=15, size=2.9).put(pair(prop(c, 'koi_pole'), 7, -6, size=1.6))


@of('cherry', 'side_d')
def hoard(c):
    heap = Thing().add(blob((0, 0, 0), (2.2, 2.8, 2.2), 1, rough=.1, floor=0), GOLD, top=GOLD2).put(m.spinning(m.coin(1.1), turns=4), (0, 4.2, 0))
    for k in range(6):
        heap.add(blob((1.6 * math.cos(k), .8 + .25 * k, 1.5 * math.sin(k * .5) + .3), .4, 0, sharp=True), GAY[k % 5], glow=True)
    return pair(heap, 5.9).put(pair(heap, 4.7, 7, size=.5))


# ------------------------------------------------------------ the iron city

@of('volcano', 'side_a')
def lava_gate(c):
    t = pair(Thing().add(block(3.4, 8.6, 3, soft=.3, taper=.85), IRON, top=IRON2).add(block(1.3, 7, .3), LAVA, top=LAVA2, at=(0, 0, 1.5), glow=True), 5.4)
    t.add(block(9, 1.8, 2.2, floor=True), IRON, top=IRON2, at=(0, 6.4, 0))
    return t.put(prop(c, 'skull'), (0, 6.6, 1.4), size=1.4).put(pair(prop(c, 'brazier'), 5.4, y=8.6, size=1.3))


@of('volcano', 'side_a')
def watchtowers(c):
    t = pair(prop(c, 'tower'), 5.4, size=1.35).put(pair(prop(c, 'banner'), 4.6, 6, size=1.3))
    for k in range(6):
        t.put(pair(Thing().add(cone(.3, 2.6, 5), WOOD, top=WOOD2), 3.9 + .6 * k, 3))
    return t.add(block(9, .4, 1, floor=True), IRON, top=IRON2, at=(0, 6.4, 0))


@of('volcano', 'side_c')
def crucibles(c):
    pot = Thing().add(lathe([(0, 0), (1.1, .2), (1.5, 1.4), (1.4, 2.2), (1.2, 2.2)], 10), IRON, top=IRON2, at=(0, 4, 0))
    pot.add(cone(1.25, .1, 10, top=1.25), LAVA2, at=(0, 6.1, 0), glow=True).add(block(.6, 6, .3), LAVA, top=LAVA2, at=(0, 0, 1.5), glow=True)
    m.strut(pot, [(-1.8, 0, 0), (-1.6, 5.2, 0), (1.6, 5.2, 0), (1.8, 0, 0)], .3, IRON)
    for k in range(3):
        pot.put(m.coin(.7), (-1 + k, .7 + .7 * (k % 2), 2.4))
    return pair(pot, 5.6)


@of('volcano', 'side_d')
def iron_airship(c):
    t = Thing().put(m.airship(12, IRON, IRON2, LAVA), (0, 9.6, -6))
    return t.put(pair(m.bobbing(m.plane(2.8, RED, DARK), .4, 4), 5, 3, 5.4)).put(pair(prop(c, 'cannon'), 5, 5, size=1.4))


@of('volcano', 'side_b')
def iron_arms(c):
    t = Thing()
    for side in (1, -1):
        joints = [(side * 5.2, 0, 0), (side * 6.2, 4.4, 0), (side * 4.6, 8, 0), (side * 2, 8, 0)]
        m.strut(t, joints, .8, '#e8a020')
        for joint in joints[1:]:
            t.add(blob(joint, .72, 1), IRON, top=IRON2)
        for up in (1, -1):
            m.strut(t, [joints[-1], (side * 1.2, 8 + up, 0), (side * .4, 8 + up * .5, 0)], .3, IRON2)
        t.add(cone(1.1, 9, 8, top=.7), '#7a3a3a', top='#c86a50', at=(side * 7.6, 0, -7)).put(m.cloud(1.1, IRON2, STONE2), (side * 7.6, 10, -7))
    return t.put(pair(m.gear(1.3, IRON2, STONE2), 5.2, 1, 1.4))


@of('volcano', 'side_a')
def bomb_dump(c):
    return pair(m.bomb(2.1), 5.9, turn=10).put(pair(m.bomb(.9), 4.5, 6)).put(pair(m.barrel(2, RED, RED2), 4.6, -5))


@of('volcano', 'side_c')
def scroll_press(c):
    t = pair(Thing().add(block(1.6, 9, 2, soft=.2), IRON, top=IRON2), 4.6).put(m.open_scroll(6.2, 2.1), (0, 8.5, .8))
    t.add(pole([(-4.6, 9, 0), (4.6, 9, 0)], .7, 10), PAPER)
    return t.put(pair(m.gear(1.5), 5, 1.2, 6.8)).put(pair(m.gear(1.1, IRON2, STONE2, -3), 5, 1.2, 4.3)).put(pair(m.barrel(2.2, '#f0d49a', PAPER), 4.8, 4))


@of('volcano', 'side_b')
def bat_cave(c):
    t = Thing()
    for k, (x, y, _) in enumerate(m.bow(6.4, 1.2, 8, 11)):
        t.add(blob((x, y, 0), (2.1, 2, 2.4), 1, rough=.14, seed=k, sharp=True), c.wall2, top=c.stone2)
    for x, y in ((-2, 7), (1.8, 7.2), (-4.7, 4.4), (4.7, 3.6)):
        t.put(m.bobbing(m.bat(2.3), .25, 6), (x, y, 3))
    return t.put(pair(prop(c, 'crystals'), 5, 4, size=1.8))


@of('volcano', 'side_d')
def broken_viaduct(c):
    t = Thing()
    for turn, reach in ((0, 1), (180, 1.9)):
        span = [(3.9, 0), (5.6, 0), (5.6, 4.6), (7, 6), (8.4, 4.6), (8.4, 0), (10, 0), (10, 8.4), (reach, 8.4), (reach + .7, 7.7), (reach + .2, 7.1), (3, 6.4),
                (3.9, 5)]
        t.add(prism(span, 2), c.stone, top=c.stone2, turn=turn)
    for x, y in ((.4, 7.2), (-.6, 7.9)):
        t.put(m.bobbing(m.rock((.4, .35, .4), c.stone, c.stone2), .2, 4), (x, y, 0))
    return t.put(pair(m.rock((1, .8, 1), c.stone, c.stone2), 4.8, 4))


@of('volcano', 'side_b')
def hot_rocks(c):
    cairn = Thing()
    for k, (y, radius) in enumerate(((1.5, 2), (4.2, 1.5), (6.2, 1))):
        cairn.add(blob((0, y, 0), radius, 1, rough=.16, seed=k, sharp=True), DARK, top=IRON2).add(blob((0, y, 0), radius * .95, 1), LAVA, top=LAVA2, glow=True)
    return pair(cairn, 5.9).put(pair(cairn, 4.7, 7, size=.45))


# ------------------------------------------------------------ the ice harbour

@of('snow', 'side_a')
def harbour_lights(c):
    t = pair(prop(c, 'lighthouse'), 5.3, size=1.1).add(beam((-5, 8.6, 0), (5, 8.6, 0), .14), IRON)
    anchor = m.strut(Thing(), [(0, 0, 0), (0, 2, 0)], .26, GOLD).add(beam((-.6, 1.5, 0), (.6, 1.5, 0), .22), GOLD)
    return t.put(m.strut(anchor, [(-1.1, .8, 0), (-.7, .2, 0), (0, 0, 0), (.7, .2, 0), (1.1, .8, 0)], .26, GOLD), (0, 6.6, 0))


@of('snow', 'side_c')
def cranes(c):
    t = Thing()
    for k, side in enumerate((1, -1)):
        z = -4 * k
        m.strut(t, [(side * 4.4, 0, z), (side * 4.9, 9, z), (side * 5.4, 0, z)], .35, RED)
        m.strut(t, [(side * 6.6, 9, z), (side * 1.2, 9.4, z), (side * 4.9, 7, z)], .3, RED).add(beam((side * 1.6, 9.3, z), (side * 1.6, 8, z), .08), DARK)
        t.put(m.bobbing(m.crate(1.6, GAY[1 + k]), .15), (side * 1.6, 6.5, z))
        for n, (x, y) in enumerate(((4.4, 0), (6, 0), (5.1, 1.5))):
            t.put(m.crate(1.5, GAY[(n + 2 * k) % 5]), (side * x, y - .1, 4))
    return t


@of('snow', 'side_d')
def frozen_coins(c):
    cube = Thing().add(block(2.6, 2.6, 2, soft=.2), ICE, top=ICE2).put(m.coin(1), (0, 1.3, 1))
    return pair(cube, 5.2, y=-.3, turn=10).put(pair(cube, 5.3, y=2.3, turn=-6, size=.9)).put(pair(cube, 5.2, y=4.6, turn=14, size=.75)).put(pair(cube, 4.5, 7, size=.6))


@of('snow', 'side_b')
def ice_giants(c):
    giant = Thing().add(block(2.8, 3.2, 1.8, soft=.3, taper=1.15), ICE, top=ICE2).put(m.stone_head(3.2, ICE, ICE2, '#2050d0'), (0, 3.2, 0))
    for x in (-1.9, 1.9):
        giant.add(block(.9, 2.8, 1.1, soft=.25), ICE, top=ICE2, at=(x, .3, .2))
    return pair(giant, 6.1, y=-.4, turn=15).put(pair(m.crystal(2.6, .5), 4.2, 6))


@of('snow', 'side_d')
def avalanche(c):
    t = Thing().add(cone(9, 17, 7), '#7f9cc4', top='#ffffff', at=(-13, -1, -9)).add(cone(7, 13, 6), '#7f9cc4', top='#ffffff', at=(11.5, -1, -13))
    for k, (x, y, z, size) in enumerate(((-8.6, 9, -5, 1.7), (-7, 6.2, -2, 1.9), (-6.9, 3, 1, 2), (-6, .9, 5, 1.5), (7.6, 5.6, -8, 1.6), (6.6, 2, -5, 1.8))):
        t.put(m.bobbing(m.cloud(size, '#b8d0ea', '#ffffff', k), .3, 9 + k), (x, y, z))
    ball = Thing().add(blob((0, 0, 0), 1, 1, rough=.1), '#b8d0ea', top='#ffffff')
    for x, y, z, size in ((-4.6, 1, 9, 1), (-4.3, 4.6, 4, .7), (4.6, 1.1, 0, 1.1), (-2.6, 7.6, 0, .6), (0, 8.4, -2, .4)):
        t.put(m.spinning(ball, (1, 0, 0), 12), (x, y, z), size=size)
    return t


@of('snow', 'side_b')
def frozen_scrolls(c):
    spire = m.crystal(8, 1.8).put(m.open_scroll(1.9, 3.6), (0, 5.4, 1.85))
    return pair(spire, 5.6, y=-.3).put(pair(m.crystal(3.4, .7), 4.3, 4)).put(pair(m.crystal(5, 1), 7.4, 2, -.8))


@of('snow', 'side_d')
def white_squadron(c):
    t = pair(Thing().add(cone(.9, 4, 6, top=.6), RED, top=PAPER).add(blob((0, 4.5, 0), 1, 1), ICE, top=ICE2), 4.7)
    for k in range(-2, 3):
        t.put(m.bobbing(m.plane(3.4, '#ffffff', RED), .25, 3 + abs(k)), (2.9 * k, 9 - .7 * abs(k), -3 * abs(k)), (50, 0, -7 * k))
    return t


@of('snow', 'side_c')
def coin_whirlwinds(c):
    whirl = Thing().add(lathe([(.15, 0), (.5, 3), (1.5, 7.4), (0, 7.4)], 8, crease=80), '#a8c8e8', top='#ffffff')
    for k in range(12):
        reach = .7 + .11 * k
        whirl.put(m.coin(.35 + .025 * k), (reach * math.sin(k * 2.1), .8 + .56 * k, reach * math.cos(k * 2.1)), math.degrees(k * 2.1))
    return pair(m.spinning(whirl, turns=6), 5.6)


@of('snow', 'side_a')
def harbour_fort(c):
    keep = Thing().add(cone(2, 5.4, 8, top=1.7), c.stone, top=c.stone2).add(cone(2.1, .5, 8, top=2.1), '#ffffff', at=(0, 5.4, 0))
    for k in range(8):
        keep.add(block(.7, .7, .5), c.stone2, at=(1.8 * math.sin(k * math.pi / 4), 5.9, 1.8 * math.cos(k * math.pi / 4)), turn=45 * k)
    keep.add(cone(.5, 2, 8, top=.4), DARK, at=(0, 3.6, 1), turn=(80, 0, 0)).add(pole([(0, 5.9, 0), (0, 8.8, 0)], .07), DARK)
    return pair(keep.add(prism([(0, 0), (1.6, .5), (0, 1)], .05), RED, at=(0, 7.8, 0)), 5.8, y=-.6, turn=14).put(m.bunting(9), (0, 7.6, 0))


@of('snow', 'side_a')
def icebreaker(c):
    ship = Thing().add(prism([(0, -6), (2.4, -2), (2.4, 6), (-2.4, 6), (-2.4, -2)], 3.4), RED, at=(0, 1.7, 0), turn=(-90, 0, 0))
    ship.add(block(3.6, 2, 4.4, soft=.2), PAPER, at=(0, 3.4, -1.6)).add(block(3.7, .5, 4.5), '#2f6ad8', at=(0, 4.4, -1.6))
    ship.add(cone(.8, 2.4, 8, top=.7), GOLD, top=DARK, at=(0, 5.4, -1.6)).put(m.cloud(.9, STONE2, '#ffffff'), (0, 8.6, -2))
    t = Thing().put(ship, (7.2, -.8, 0), (-7, -8, 0)).put(m.crystal(6, 1.6), (-5.6, 0, 0)).put(m.crystal(3.4, .9), (-4.6, 0, 4))
    for k in range(4):
        t.add(block(1.6, .4, 1.8), ICE, top=ICE2, at=(4.6 + k, .2, 6 + k % 2), turn=(25, 50 * k, 15))
    return t


# ------------------------------------------------------------ the royal city

@of('royal', 'side_a')
def triumphal_arch(c):
    half = [(7, 0), (7, 9), (0, 9), (0, 7.2), (2.2, 6.7), (3.7, 5.4), (3.7, 0)]
    t = Thing().add(prism(half, 2.4), c.wall2, top=c.wall).add(prism(half, 2.4), c.wall2, top=c.wall, turn=180)
    t.add(block(15, .6, 3, floor=True), GOLD, top=GOLD2, at=(0, 9, 0)).add(prism(star(.9), .3), GOLD, top=GOLD2, at=(0, 8.1, 1.25))
    cloth = Thing().add(prism([(-.7, 0), (-.7, -4), (0, -4.8), (.7, -4), (.7, 0)], .1), c.accent).add(prism(star(.5), .16), GOLD2, at=(0, -1.6, 0))
    return t.put(pair(cloth, 5.3, 1.3, 8.4))


@of('royal', 'side_c')
def royal_guards(c):
    return pair(prop(c, 'guard'), 5.9, turn=15, size=3.1).put(pair(prop(c, 'guard'), 4.6, 7, turn=25, size=1.4))


@of('royal', 'side_b')
def crown_gate(c):
    crown = Thing().add(lathe([(2.9, 0), (3, .7), (2.8, .7), (2.8, 0), (2.9, 0)], 16), GOLD, top=GOLD2).add(blob((0, .5, 0), (2.6, 1.5, 2.6), 1, floor=.2), c.accent)
    for k in range(10):
        point = Thing().add(prism([(-.95, .6), (.95, .6), (0, 2.3)], .15), GOLD, top=GOLD2, at=(0, 0, 2.9)).add(blob((0, 2.4, 2.9), .24, 0), '#ffffff', glow=True)
        crown.put(point.add(blob((0, .4, 3), .26, 0, sharp=True), GAY[k % 5], glow=True), turn=36 * k)
    t = pair(m.column(6.6, .55, c.wall2, c.wall), 4.4).put(m.spinning(crown, turns=1), (0, 6.7, 0)).put(pair(prop(c, 'tower'), 7.6, -5, size=1.3))
    return t.put(pair(prop(c, 'guard'), 4.4, 5, turn=30, size=1.1))


def landmark(name, shade=True):
    """The landmark in its clearing, as the scenery of a piece."""
    theme, surroundings, make = LANDMARKS[name]
    place = places.Place(PALETTES[theme], shade=shade)

    def stays(words):
        if words[0] == 'scatter' or not CLEARING[0] < float(words[3]) < CLEARING[1]:
            return words[0] != 'arch'
        top = max(part[0][:, 1].max() for parts in place.prop(words[0]).freeze().lists() for part in parts)
        return top < LOW and float(words[3]) < STANDS_AT - 8

    return place.lay([words for words in places.layouts(theme)[surroundings][1] if stays(words)]).put(make(place.c), (0, 0, STANDS_AT), 180)


if __name__ == '__main__':
    build.main({f'models/landmarks/{name}.glb': lambda name=name: landmark(name) for name in LANDMARKS})
