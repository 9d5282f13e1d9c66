"""Things of the road that help the hero, come along it or end it, the same in every place.

What runs by itself faces +Z, its way ahead; all else shows its face to the runner (-Z) as it stands.
Colours keep their meaning: red over, blue under, brown round; green and yellow help.
"""
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

from forms import beam, blob, block, cone, flat, join, loft, patch, pole, prism, quad, wheel
from kit import build
from kit.outlines import star
from kit.solids import lathe, plate, put
from obstacles import BROWN, BROWN2, ONE, RED, WHITE, crate_at, lanes
from thing import Thing

STEEL, STEEL2, DARK, DARK2, GOLD, GOLD2 = '#93a4bb', '#f2f7ff', '#4a4560', '#7c7898', '#ffb52e', '#ffe27a'
GREEN, GREEN2 = '#22b05a', '#8df09a'


def flat_arrow(half):
    """Arrow head lying on the ground that points ahead."""
    tip, notch, thick = half * .34, -half * .42, half * .62
    left = [(-half, notch), (0, tip), (0, tip + thick), (-half, notch + thick)]
    return join([patch(left[::-1]), patch([(-x, z) for x, z in left])])


# ------------------------------------------------------------ helpers of the hero

def springboard(width=ONE):
    """Green board on a coil; clip "spring" throws."""
    t = Thing(outline=True)
    t.add(block(width, .1, 1.0, soft=.03), DARK, top=DARK2)
    for x in lanes(width):
        for y in (.12, .2, .28):
            t.add(put(lathe([(.16, -.03), (.22, 0), (.16, .03)], 8), (x, y, .22)), GOLD, top=GOLD2)
    board = Thing()
    board.add(block(width, .1, 1.05, soft=.03), GREEN, top=GREEN2, at=(0, .1, .5))
    for x in lanes(width):
        for z in (.28, .62):
            board.add(flat_arrow(.3), WHITE, at=(x, .21, z))
    t.move('board', (0, .1, -.5), Thing().put(board, turn=(-17, 0, 0)))
    t.animate('''clip spring 0.6
 0   board.x=0
 .12 board.x=12
 .3  board.x=-38
 .5  board.x=8
 .75 board.x=-5
 1   board.x=0''')
    return t


def speed_plate():
    """Glowing plate that makes the hero faster."""
    t = Thing(outline=True)
    t.add(block(1.14, .05, 2.4), '#2a4f9c', top='#3f78d8')
    for z, tone in ((-.75, '#6ff2ff'), (0, '#a6fbff'), (.75, '#e6ffff')):
        t.add(flat_arrow(.44), tone, at=(0, .06, z), glow=True)
    for x in (-.6, .6):
        t.add(block(.07, .09, 2.44), GOLD, top=GOLD2, at=(x, 0, 0))
    return t


def breakable(make, pieces):
    """A thing that is whole as the part "whole" and flies apart in the clip "break"."""
    t = Thing(outline=True)
    t.move('whole', (0, 0, 0), make)
    lines = [[' 0 whole.s=1'], [' .08 whole.s=1.08'], [' .16 whole.s=.01'], [' 1 whole.s=.01']]
    for k, (x, y, z, piece) in enumerate(pieces):
        t.move(f'bit{k}', (x, y, z), piece)
        out = f'bit{k}.tx={x * 2.6:.2f} bit{k}.tz={1.2 + z * 2 + .3 * (k % 3):.2f}'
        lines[0].append(f'bit{k}.s=.01 bit{k}.tx=0 bit{k}.ty=0 bit{k}.tz=0 bit{k}.x=0')
        lines[1].append(f'bit{k}.s=.01')
        lines[2].append(f'bit{k}.s=1 bit{k}.ty={.5 + .25 * (k % 3):.2f}')
        lines[3].append(f'{out} bit{k}.ty={-y:.2f} bit{k}.x={240 + 70 * k} bit{k}.s=.05')
    bits = ' '.join(f'bit{k}.s=.01' for k in range(len(pieces)))
    return t.animate('\n'.join(['clip stand 1.2 loop', f' 0 whole.s=1 {bits}', f' .5 whole.s=1.02 {bits}',
                                'clip break 0.7'] + [' '.join(line) for line in lines]))


def weak_crate():
    """Crate of light wood with a crack; any attack breaks it."""
    whole = Thing()
    crate_at(whole, 0, 0, 0, 1.0, colour='#f0cf8c', frame='#d8a458')
    whole.add(prism([(-.3, .82), (-.06, .5), (-.2, .46), (.12, .1), (.02, .42), (.18, .48), (-.12, .84)], .04), '#6d3f1e',
              at=(0, 0, -.49))
    planks = []
    for k, (x, y, z) in enumerate(((-.3, .2, 0), (.3, .25, .1), (-.25, .7, .1), (.28, .75, -.1), (0, .5, -.2), (.05, .9, .2))):
        plank = Thing()
        plank.add(block(.5, .12, .2), '#f0cf8c' if k % 2 else '#d8a458', at=(0, -.06, 0))
        planks.append((x, y, z, plank))
    return breakable(whole, planks)


def pot():
    """Painted jar that breaks."""
    whole = Thing()
    whole.add(lathe([(.2, 0), (.38, .3), (.4, .5), (.26, .78), (.22, .86), (.3, .94), (.24, .94), (0, .8)], 10, crease=60),
              '#3f9fb0', top='#8fe0dc')
    whole.add(lathe([(.395, .36), (.41, .5)], 10), GOLD2)
    shards = []
    for k, (x, y, z) in enumerate(((-.2, .2, 0), (.2, .25, .1), (-.15, .6, .1), (.18, .6, -.1), (0, .4, -.2))):
        shard = Thing()
        shard.add(prism([(-.14, -.12), (.14, -.08), (.04, .16)], .05), '#3f9fb0', top='#8fe0dc')
        shards.append((x, y, z, shard))
    return breakable(whole, shards)


# ------------------------------------------------------------ what comes along the road

def cart():
    """Runaway mine cart. Clip "run"."""
    t = Thing(outline=True)
    body = Thing()
    body.add(loft([[(x * s, y, z * s) for x, z in ((-.42, .52), (.42, .52), (.42, -.52), (-.42, -.52))]
                   for y, s in ((0, .84), (.72, 1.08))], floor=True), BROWN, top=BROWN2)
    body.add(block(1.0, .1, 1.22), DARK, top=DARK2, at=(0, .68, 0))
    for x, z, r, tone in ((-.2, .25, .27, '#b06ae8'), (.2, .2, .3, '#ffb52e'), (0, -.25, .32, '#5fc0f0'),
                          (.22, -.2, .22, '#ff7a5a')):
        body.add(blob((x, .86, z), r, 0, sharp=True), tone)
    for x in (-.22, .22):
        body.add(blob((x, .4, .56), (.1, .12, .06), 0), '#fff6d8')
        body.add(blob((x * .9, .39, .61), .045, 0), '#3a2418')
        body.add(block(.2, .05, .06), '#3a2418', at=(x, .53, .6), turn=(0, 0, 18 if x > 0 else -18))
    t.move('body', (0, .34, 0), body)
    for k, (x, z) in enumerate(((-.46, .34), (.46, .34), (-.46, -.34), (.46, -.34))):
        part = Thing()
        part.add(wheel(.24, .1), DARK)
        part.add(block(.12, .36, .07), GOLD, at=(0, -.18, 0))
        t.move(f'wheel{k}', (x, .24, z), part)
    wheels = lambda a: ' '.join(f'wheel{k}.x={a}' for k in range(4))
    return t.animate(f'''clip run 0.5 loop
 0   {wheels(0)} body.ty=0 body.z=0
 .25 body.ty=.05 body.z=3
 .5  body.ty=0 body.z=0
 .75 body.ty=.05 body.z=-3
 1   {wheels(360)}''')


def barrel():
    """Barrel that rolls along +Z. Clip "run"."""
    part = Thing()
    part.add(put(lathe([(0, -.52), (.4, -.52), (.5, -.18), (.5, .18), (.4, .52), (0, .52)], 12, crease=30), (0, 0, 0),
                 (0, 0, 90)), BROWN, top=BROWN2)
    for x in (-.3, .3):
        part.add(put(lathe([(.475, -.05), (.475, .05)], 12), (x, 0, 0), (0, 0, 90)), GOLD2)
    part.add(put(prism(star(.24, 5), 1.08), (0, 0, 0), (0, 90, 0)), WHITE)
    part.add(block(.7, .04, .2), '#5d3418', at=(0, .47, 0))
    return Thing(outline=True).move('barrel', (0, .5, 0), part).animate('clip run 0.6 loop\n 0 barrel.x=0\n 1 barrel.x=360')


def snowball(radius=.6):
    """Snowball with twigs and tracks, so that its rolling shows; "model" is turned by the game."""
    part = Thing()
    part.add(blob((0, 0, 0), radius, 2, rough=.03, seed=3), '#cfe2f2', top='#ffffff')
    for k in range(7):
        up = 1 - (k + .5) / 3.5
        a, r = k * 2.4, math.sqrt(1 - up * up)
        spot = np.array([r * math.cos(a), up, r * math.sin(a)]) * radius
        part.add(blob(spot, radius * .2, 0), ('#9fc4e0', '#8a5a4a', '#b8d4ea')[k % 3])
    return Thing(outline=True).move('model', (0, radius, 0), part).animate('clip run 0.8 loop\n 0 model.x=0\n 1 model.x=360')


def snail():
    """Harmless snail. Clips "stand", "run" and "kick"; it creeps to its own right (-X), where it looks."""
    t = Thing(outline=True)
    body = Thing()
    body.add(blob((.05, .12, 0), (.62, .14, .24), 1, floor=-.01), '#ffcf8a', top='#ffe8c0')
    body.add(pole([(-.4, .12, 0), (-.56, .4, 0), (-.6, .52, 0)], [.15, .13, .14], 6), '#ffcf8a', top='#ffe8c0')
    for z in (-.09, .09):
        body.add(pole([(-.6, .55, z), (-.68, .8, z * 1.6)], .03, 4), '#ffcf8a')
        body.add(blob((-.69, .84, z * 1.6), .08, 0), WHITE)
        body.add(blob((-.755, .84, z * 1.6), .04, 0), '#3a2448')
    t.move('body', (0, 0, 0), body)
    shell = Thing()
    shell.add(put(lathe([(0, -.2), (.26, -.2), (.42, -.1), (.42, .1), (.26, .2), (0, .2)], 12, crease=60), (0, 0, 0), (90, 0, 0)),
              '#e86a9a', top='#ffb0d0')
    for way in (1, -1):
        for r, w in ((.3, .06), (.15, .07)):
            shell.add(put(lathe([(r - w, .2), (r, .22), (r + .01, .19)], 10), (0, 0, 0), (90 * way, 0, 0)), '#fff0d8')
    t.move('shell', (.12, .5, 0), shell)
    return t.animate('''clip stand 1.6 loop
 0  body.s=1 shell.ty=0
 .5 body.s=1.03 shell.ty=.03
clip run 0.9 loop
 0  body.tx=0 shell.z=0
 .5 body.tx=-.06 shell.z=5
clip kick 0.8
 0  body.x=0 shell.x=0 body.s=1 shell.ty=0
 .3 body.x=200 shell.x=260 body.s=.9 shell.ty=.2
 1  body.x=700 shell.x=1000 body.s=.5 shell.ty=0''')


def wood_pail():
    """Pail that drops from above. Clip "fall" is its landing, "open" its lid springing off."""
    t = Thing(outline=True)
    pail = Thing()
    pail.add(lathe([(.38, 0), (.5, .86), (.44, .86), (.4, .6), (0, .56)], 10, crease=30), BROWN, top=BROWN2)
    for y, r in ((.14, .41), (.64, .49)):
        pail.add(lathe([(r, y), (r + .015, y + .1)], 10), GOLD)
    pail.add(cone(.4, .04, 10, top=.4), '#8ff0ff', at=(0, .6, 0), glow=True)
    t.move('pail', (0, 0, 0), pail)
    lid = Thing()
    lid.add(cone(.52, .1, 10, top=.48, floor=True), '#6d3f1e', top=BROWN2)
    lid.add(block(.3, .1, .1), GOLD, at=(0, .1, 0))
    t.move('lid', (0, .86, 0), lid)
    return t.animate('''clip fall 0.35
 0  pail.s=1.1 lid.ty=.1
 .3 pail.s=.9 lid.ty=-.08
 .6 pail.s=1.04 lid.ty=.05
 1  pail.s=1 lid.ty=0
clip open 0.5
 0  lid.ty=0 lid.x=0 lid.tz=0
 .4 lid.ty=.9 lid.x=120 lid.tz=.4
 1  lid.ty=-.78 lid.x=186 lid.tz=.85''')


def bomb():
    """Round bomb with a burning fuse."""
    t = Thing(outline=True)
    t.add(blob((0, .42, 0), .42, 1), '#3a3450', top='#7a74a0')
    t.add(cone(.14, .12, 7, top=.14), '#8a84b0', at=(0, .8, 0))
    t.add(pole([(0, .9, 0), (.06, 1.02, 0), (.17, 1.08, 0)], .03, 4), BROWN2)
    t.add(blob((.19, 1.1, 0), .09, 0), '#fff0a0', glow=True)
    for x in (-.14, .14):
        t.add(blob((x, .5, -.37), (.085, .11, .05), 0), WHITE)
        t.add(blob((x * .9, .49, -.41), .04, 0), '#3a2448')
        t.add(block(.18, .045, .05), RED, at=(x, .61, -.38), turn=(0, 0, -20 if x < 0 else 20))
    return t


def glider():
    """Toy plane that takes off ahead, along +Z; "propeller" turns."""
    t = Thing(outline=True)
    t.add(put(lathe([(0, -1.1), (.08, -1.05), (.26, -.2), (.3, .5), (.2, .8), (0, .84)], 8, crease=60), (0, .62, 0), (90, 0, 0)),
          '#ff9a3c', top='#ffd07a')
    t.add(block(3.0, .08, .62, cut=.12), '#fff2d8', top='#ffffff', at=(0, .86, .2))
    t.add(block(1.0, .06, .34), '#fff2d8', at=(0, .7, -.95))
    t.add(prism([(-.2, 0), (.2, 0), (.1, .42), (-.1, .42)], .06), '#ff6f5e', at=(0, .7, -.95), turn=90)
    for x in (-1.2, 1.2):
        t.add(block(.4, .1, .66), '#ff6f5e', at=(x, .85, .2))
    for x in (-.28, .28):
        t.add(beam((x * .5, .45, .35), (x, .18, .35), .06), DARK)
        t.add(wheel(.17, .08, 8), DARK, at=(x, .17, .35))
    prop = Thing()
    prop.add(block(.14, 1.1, .05), BROWN2, at=(0, -.55, 0))
    prop.add(blob((0, 0, .04), .09, 0), GOLD)
    return t.move('propeller', (0, .62, .9), prop, spin=((0, 0, 1), 24))


# ------------------------------------------------------------ bridges, doors, the end of a level

def plank_bridge(broken=False):
    """Bridge of 7 m over all lanes, for a gap of 6 m."""
    t = Thing()
    end = 7
    for k in range(14):
        z = .25 + .5 * k
        if broken and 4 <= k <= 9:
            if k in (4, 9):
                t.add(block(1.6, .1, .4), '#c9a070', at=(-1.0 if k == 4 else .9, -.12, z),
                      turn=(18 if k == 4 else -18, 6, 8))
            continue
        t.add(block(3.7, .1, .45, soft=.02), '#d8b080' if k % 2 else '#c9a070', top='#f0d0a0', at=(0, -.08, z))
    for x in (-1.95, 1.95):
        for z in (.1, end / 2, end - .1):
            if not (broken and z == end / 2):
                t.add(block(.18, .8, .18), '#9a7048', top='#c9a070', at=(x, -.1, z))
                t.add(blob((x, .78, z), .12, 0), GOLD2)
        spans = ((.1, 1.6), (end - 1.6, end - .1)) if broken else ((.1, end / 2), (end / 2, end - .1))
        for a, b in spans:
            sag = .5 if broken else .14
            t.add(pole([(x, .6, a), (x, .6 - sag * .6, (a + b) / 2),
                        (x, .6 - (sag if broken else 0), b)], .035, 4), '#fff0d0')
    return t


def exit_door():
    """Gate at the end of a level: 5 m between its pillars, 6.2 m clear. Clip "open" throws both wings back.

    "sign" is the board over the arch, which the game shows and writes on.
    """
    t = Thing(outline=True)
    wall, wall2, trim = '#c9d8f0', '#f8fbff', '#4a7fe0'
    for x in (-3.15, 3.15):
        t.add(block(1.3, .6, 1.5, soft=.1), '#8fa4cc', top=wall, at=(x, 0, 0))
        t.add(block(1.05, 6.6, 1.2, cut=.1), wall, top=wall2, at=(x, .5, 0))
        t.add(block(1.35, .35, 1.5, soft=.08), GOLD, top=GOLD2, at=(x, 7.0, 0))
        t.add(cone(.85, 2.1, 8), trim, top='#8fb8ff', at=(x, 7.35, 0))
        t.add(blob((x, 9.5, 0), .16, 0), GOLD2)
        for y in (2.0, 4.2):
            t.add(prism([(-.2, 0), (.2, 0), (.2, .6), (0, .85), (-.2, .6)], 1.24), '#ffe08a', top='#fff6c8', at=(x, y, 0),
                  glow=True)
    arc = [(-2.7, 5.4)] + [(-2.62 * math.cos(a), 5.4 + 1.15 * math.sin(a))
                           for a in [i * math.pi / 8 for i in range(1, 8)]] + [(2.7, 5.4)]
    for a, b in zip(arc[:-1], arc[1:]):
        face = [(*a, .5), (*b, .5), (b[0], 7.4, .5), (a[0], 7.4, .5)]
        for corners in (face, [(x, y, -z) for x, y, z in face[::-1]]):
            t.add(flat(quad(*corners)), wall, top=wall2)
        t.add(flat(quad((b[0], b[1], .5), (a[0], a[1], .5), (a[0], a[1], -.5), (b[0], b[1], -.5))), GOLD)
    t.add(block(5.6, .3, 1.3, soft=.06), GOLD, top=GOLD2, at=(0, 7.35, 0))
    for k in range(6):
        t.add(block(.5, .5, 1.0, soft=.05), wall2, at=(-2.25 + .9 * k, 7.65, 0))
    t.add(prism(star(.75, 5), .5), GOLD2, at=(0, 8.75, 0))
    sign = Thing()
    sign.add(block(3.4, 1.0, .16, soft=.03), trim, top='#7fb0ff', at=(0, -.5, 0))
    sign.add(block(3.6, .12, .24), GOLD, at=(0, .46, 0))
    sign.add(block(3.6, .12, .24), GOLD, at=(0, -.58, 0))
    t.move('sign', (0, 6.9, -.72), sign)
    for name, way in (('doorL', 1), ('doorR', -1)):
        wing = Thing()
        points = [(0, 0), (2.6, 0), (2.6, 6.2), (1.6, 6.05), (.7, 5.75), (0, 5.25)]
        outline = [(-way * x, y) for x, y in points]
        wing.add(prism(outline if way < 0 else outline[::-1], .16), trim, top='#9cc2ff')
        for y in (.7, 2.6, 4.5):
            wing.add(block(2.5, .22, .24), GOLD, top=GOLD2, at=(-way * 1.3, y, 0))
        wing.add(blob((-way * 2.3, 2.3, -.16), .14, 0), GOLD2)
        t.move(name, (way * 2.62, 0, .1), wing)
    return t.animate('''clip open 1.3
 0   doorL.y=0 doorR.y=0
 .12 doorL.y=-3 doorR.y=3
 .7  doorL.y=112 doorR.y=-112
 .85 doorL.y=100 doorR.y=-100
 1   doorL.y=104 doorR.y=-104''')


def war_banner():
    """A blue banner with a golden star, hung from a spear; "cloth" swings. It is low, so that it hides no attacker."""
    t = Thing(outline=True)
    t.add(cone(.18, .12, 8, top=.13), DARK)
    t.add(pole([(0, 0, 0), (0, 1.75, 0)], .035, 6), BROWN)
    t.add(put(cone(.08, .26, 6), (0, 1.72, 0)), GOLD2)
    t.add(pole([(-.34, 1.6, 0), (.34, 1.6, 0)], .03, 6), GOLD2)
    cloth = Thing()
    for z in (-.06, .06):
        for side in (1, -1):
            cloth.add(put(plate([(0, 0), (0, -.72), (.29, -.95), (.29, 0)], .008, .004), (0, 0, z), scale=(side, 1, 1)), '#2f6fd8')
        cloth.add(put(plate(star(.18), .02, .008), (0, -.34, z)), GOLD2)
    return t.move('cloth', (0, 1.58, 0), cloth, sway=((0, 1, 0), 10, 8))


def goal_line():
    """Arch of balloons over the road with a chequered band: 4.9 m wide inside, 6 m clear."""
    t = Thing()
    tones = ('#ff5f6e', '#ffc93c', '#4fb0ff', '#7be07a', '#c48aff')
    way = [(3.1, .35), (3.2, 1.1), (3.25, 1.85), (3.25, 2.6), (3.2, 3.35), (3.05, 4.1), (2.8, 4.8), (2.4, 5.45), (1.85, 5.95),
           (1.2, 6.3), (.45, 6.5)]
    for k, (x, y) in enumerate(way + [(-x, y) for x, y in way[::-1]]):
        t.add(blob((x, y + .3, .12 * (-1) ** k), .42, 1), tones[k % 5])
    for i in range(14):
        for k in range(2):
            t.add(patch([(-1.8 + i * 3.6 / 14, .35 * (k + 1)), (-1.8 + (i + 1) * 3.6 / 14, .35 * (k + 1)),
                         (-1.8 + (i + 1) * 3.6 / 14, .35 * k), (-1.8 + i * 3.6 / 14, .35 * k)], .015), WHITE if (i + k) % 2
                         else '#34304a', plain=True)
    return t


def bus():
    """Travellers' bus that the hero guards; drives along +Z. Clips "run" and "hurt". Its roof is 2.35 m high."""
    t = Thing(outline=True)
    body = Thing()
    body.add(block(1.7, 1.15, 3.5, soft=.08, cut=.1), '#ffb21c', top='#ffd65a', at=(0, 0, 0))
    body.add(block(1.6, .72, 2.9, soft=.1, taper=.95, cut=.1), '#ffc93c', top='#ffe27a', at=(0, 1.13, -.2))
    body.add(block(1.62, .12, 2.95, soft=.05), '#fffaf0', at=(0, 1.83, -.2))
    for z in (-1.2, -.45, .3):
        body.add(block(1.66, .46, .56), '#5fb8e8', top='#c9f0ff', at=(0, 1.22, z))
    for z in (1.2, -1.62):
        body.add(block(1.25, .46, .12), '#5fb8e8', top='#c9f0ff', at=(0, 1.22, z))
    body.add(block(1.74, .13, 3.54, cut=.1), '#e8503c', at=(0, .62, 0))
    for x in (-.55, .55):
        body.add(blob((x, .5, 1.74), .15, 0), '#fff6c8', glow=True)
        body.add(block(.24, .16, .08), '#ff4a3c', at=(x, .42, -1.76), glow=True)
    body.add(block(1.8, .16, .2), STEEL, top=STEEL2, at=(0, .04, 1.74))
    body.add(block(1.8, .16, .2), STEEL, top=STEEL2, at=(0, .04, -1.74))
    for x, z, w, tone in ((-.35, -.9, .6, '#c0603a'), (.36, -.8, .5, '#4f9a6a'), (0, -.2, .66, '#8a5ac0')):
        body.add(block(w, .28, .5, soft=.04), tone, at=(x, 1.94, z))
    t.move('body', (0, .42, 0), body)
    for k, (x, z) in enumerate(((-.74, 1.05), (.74, 1.05), (-.74, -1.05), (.74, -1.05))):
        part = Thing()
        part.add(wheel(.36, .26, 12), '#3a3448')
        part.add(wheel(.18, .3, 6), WHITE)
        t.move(f'wheel{k}', (x, .36, z), part)
    wheels = lambda a: ' '.join(f'wheel{k}.x={a}' for k in range(4))
    return t.animate(f'''clip run 0.4 loop
 0   {wheels(0)} body.ty=0 body.x=0 body.z=0
 .3  body.ty=.05 body.x=-1 body.z=1
 .6  body.ty=.01 body.x=.6 body.z=-1
 1   {wheels(360)}
clip hurt 0.5
 0   body.ty=0 body.z=0 body.x=0 {wheels(0)}
 .2  body.ty=.2 body.z=9 body.x=-3
 .5  body.ty=0 body.z=-6 body.x=2
 .75 body.ty=.06 body.z=2
 1   body.ty=0 body.z=0 body.x=0 {wheels(360)}''')


def hole_cover():
    """Round lid over a shaft."""
    t = Thing()
    t.add(cone(.52, .05, 14, top=.48), DARK, top=DARK2)
    t.add(patch([(.34 * math.cos(a), -.34 * math.sin(a)) for a in [i * math.pi / 4 for i in range(8)]], .06), GOLD)
    t.add(prism(star(.28, 4, .4), .02), DARK, turn=(90, 0, 0), at=(0, .07, 0))
    return t


def shaft():
    """The same shaft left open: black, in a brown frame."""
    t = Thing(outline=True)
    t.add(block(1.0, .02, 1.6), '#120c1c', glow=True)
    for side in (-1, 1):
        t.add(block(.12, .22, 1.8), BROWN, top=BROWN2, at=(side * .52, 0, 0))
        t.add(block(1.1, .22, .12), BROWN, top=BROWN2, at=(0, 0, side * .85))
    return t


def bonfire():
    """A heap of burning logs in a lane."""
    t = Thing(outline=True)
    for k in range(5):
        t.add(cone(.11, 1.1, 6, top=.09), '#4a2a1a', top=BROWN2, at=(.42 * math.sin(k * 1.26), 0, .42 * math.cos(k * 1.26)), turn=(-24, k * 72, 0))
    for x, height in ((0, 1.75), (-.24, 1.1), (.24, 1.25)):
        t.add(cone(.3, height, 6, bend=x * .5), '#ff4a14', top='#ffe45a', at=(x, 0, 0), glow=True)
    return t


def divider():
    """Twelve metres of low rail between two lanes."""
    t = Thing(outline=True)
    for k in range(6):
        t.add(block(.14, .12, 2, floor=True), GOLD if k % 2 else DARK, at=(0, .4, -5 + 2 * k))
        t.add(block(.1, .4, .1), DARK, at=(0, 0, -5.9 + 2.36 * k))
    return t


def signpost():
    """An arrow that points to the runner's right."""
    t = Thing(outline=True)
    t.add(block(.14, 2, .14), BROWN, top=BROWN2)
    return t.add(prism([(.6, -.2), (.6, .2), (-.2, .2), (-.2, .45), (-.8, 0), (-.2, -.45), (-.2, -.2)], .2), '#2fa84f', top='#9be36a', at=(0, 1.7, 0))


def millstone():
    """A great wheel on its edge, its middle at the origin."""
    t = Thing(outline=True, floating=True)
    t.add(wheel(1, .4, 12), '#8d8a98', top='#d8d4dc')
    return t.add(block(.6, .3, 1.4, floor=True), BROWN, at=(0, -.15, 0))


MAKERS = dict(
    shaft=shaft, bonfire=bonfire, divider=divider, signpost=signpost, millstone=millstone,
    springboard=springboard, speed_plate=speed_plate,
    weak_crate=weak_crate, pot=pot, cart=cart, barrel=barrel, snowball=snowball,
    snail=snail, wood_pail=wood_pail, bomb=bomb, glider=glider,
    bridge=plank_bridge, bridge_broken=lambda: plank_bridge(True),
    hole_cover=hole_cover, exit_door=exit_door, war_banner=war_banner, goal_line=goal_line, bus=bus)

if __name__ == '__main__':
    build.main({f'models/machines/{name}.glb': make for name, make in MAKERS.items()})
