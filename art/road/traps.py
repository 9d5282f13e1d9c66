"""Traps and the machines that wake when the hero comes, the same in every place.

They show their face to the runner (-Z) as they stand. Colours keep their meaning: red over, blue under, brown round.
"""
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

from forms import beam, blob, block, cone, pole, prism, wheel
from kit import build
from kit.outlines import star
from kit.solids import lathe, put
from obstacles import BLUE, BLUE2, BROWN, BROWN2, LANE, ONE, RED, RED2, WHITE, lanes
from thing import Thing

STEEL, STEEL2, DARK, DARK2, GOLD, GOLD2 = '#93a4bb', '#f2f7ff', '#4a4560', '#7c7898', '#ffb52e', '#ffe27a'


def chevrons(t, width, y, z, up, size=.1, colour=WHITE):
    """Arrow heads towards the runner."""
    way = size if up else -size
    arrow = [(-size * 1.3, -way * .8), (0, way * .3), (size * 1.3, -way * .8), (size * 1.3, 0), (0, way * 1.1), (-size * 1.3, 0)]
    for x in lanes(width):
        for aside in (-.27, .27):
            t.add(prism(arrow if up else arrow[::-1], .03), colour, at=(x + aside, y, z))


def spike_rows(t, width, depth, height, base=0):
    """Red like everything that is jumped over, and white-hot at the tips: steel is lost on a grey road."""
    count = round(width / .24)
    for i in range(count):
        for k in range(round(depth / .26)):
            t.add(cone(.09, height - .08 * (k % 2), 5), RED, top='#fff0c0',
                  at=(-width / 2 + (i + .5) * width / count, base, -depth / 2 + .13 + .26 * k))


# ------------------------------------------------------------ traps

def spikes(width=ONE):
    """Strip of spikes in a red frame: jumped over."""
    t = Thing(outline=True)
    t.add(block(width, .16, .72, soft=.03), RED, top=RED2)
    chevrons(t, width, .08, -.37, True, .05)
    spike_rows(t, width - .1, .52, .4, .14)
    return t


def spike_trap():
    """Grate from which "spikes" rise; the game moves them between 1.2 m below and their place."""
    t = Thing(outline=True)
    t.add(block(1.1, .06, 1.1), BROWN, top=BROWN2)
    t.add(block(.94, .02, .94), '#3a2a30', at=(0, .055, 0))
    part = Thing()
    spike_rows(part, .9, .9, 1.1)
    part.add(block(.92, .06, .92), DARK, at=(0, -.02, 0))
    return t.move('spikes', (0, .05, 0), part)


def spike_door():
    """Wall on rollers set with spikes; it travels from side to side."""
    t = Thing(outline=True)
    t.add(block(1.1, 1.5, .3, soft=.05), BROWN, top=BROWN2, at=(0, .14, 0))
    for y in (.24, 1.34):
        t.add(block(1.14, .14, .36), DARK, top=DARK2, at=(0, y, 0))
    for x in (-.33, 0, .33):
        for y in (.62, 1.08):
            t.add(put(cone(.1, .34, 5), (x, y, -.14), (-90, 0, 0)), STEEL, top=STEEL2)
    for x in (-.36, .36):
        t.add(put(wheel(.15, .34, 8), (0, 0, 0), (0, 90, 0)), DARK, at=(x, .15, 0))
    return t


def stone_door():
    """Carved slab that slides out of the wall."""
    t = Thing(outline=True)
    t.add(block(1.1, 1.8, .45, soft=.07, cut=.05), BROWN, top='#d09a62')
    t.add(prism([(-.32, .3), (.32, .3), (.32, 1.5), (-.32, 1.5)], .5), '#6d3f1e')
    t.add(prism(star(.26, 4, .4), .54), GOLD2, at=(0, .95, 0))
    return t


def sliding_stones():
    """Two low red blocks, "left" and "right", that clap together in the lane."""
    t = Thing(outline=True)
    t.add(block(1.2, .03, .5), '#5a4a5c')
    for name, way in (('left', 1), ('right', -1)):                       # the models' +X is the runner's left
        part = Thing()
        part.add(block(.52, .56, .5, soft=.05), RED, top=RED2)
        part.add(block(.54, .12, .52), WHITE, at=(0, .2, 0))
        t.move(name, (.28 * way, .02, 0), part)
    return t


def hanging_stones():
    """The same in blue, hanging from a beam: they are slid under."""
    t = Thing(outline=True)
    for x in (-.62, .62):
        t.add(block(.1, 1.9, .12), DARK, top=DARK2, at=(x, 0, -.3))
    t.add(block(1.4, .14, .7), DARK2, at=(0, 1.8, -.05))
    for name, way in (('left', 1), ('right', -1)):
        part = Thing()
        part.add(block(.52, .66, .5, soft=.05), BLUE, top=BLUE2)
        part.add(block(.54, .12, .52), WHITE, at=(0, .2, 0))
        t.move(name, (.28 * way, 1.12, 0), part)
    return t


def rocking_stone():
    """Great round stone; the game rocks it about its middle."""
    t = Thing(outline=True)
    part = Thing()
    part.add(put(lathe([(0, -.28), (.72, -.28), (.82, -.18), (.82, .18), (.72, .28), (0, .28)], 14, crease=30), (0, 0, 0),
                 (90, 0, 0)), BROWN, top='#d09a62')
    part.add(prism(star(.5, 6, .55), .62), '#6d3f1e')
    part.add(prism(star(.22, 6, .55), .66), GOLD)
    return t.move('stone', (0, .82, 0), part)


def falling_stone():
    """Square stone that drops onto the lane; its origin is its foot."""
    t = Thing(outline=True)
    t.add(block(1.05, 1.05, 1.0, soft=.1, cut=.1), BROWN, top='#d09a62')
    for x in (-.24, .24):
        t.add(prism([(x - .13, .66), (x + .13, .6), (x + .13, .78), (x - .13, .78)], .06), '#3a2418', at=(0, 0, -.5))
    t.add(prism([(-.3, .22), (.3, .22), (.22, .38), (-.22, .38)], .06), '#3a2418', at=(0, 0, -.5))
    t.add(block(.2, .26, .9), DARK, at=(0, 1.02, 0))
    return t


def stump():
    """Hollow stump that tips over about its foot."""
    t = Thing(outline=True)
    t.add(lathe([(.6, 0), (.46, .16), (.42, 1.3), (.46, 1.6), (.34, 1.6), (.3, 1.35), (0, 1.3)], 9, crease=40), BROWN, top=BROWN2)
    for k in range(5):
        a = k * 2 * math.pi / 5
        t.add(beam((.36 * math.sin(a), .2, .36 * math.cos(a)), (.72 * math.sin(a), 0, .72 * math.cos(a)), .16), BROWN)
    t.add(pole([(.38, .9, 0), (.68, 1.15, 0), (.76, 1.4, 0)], [.09, .06, .02], 5), BROWN)
    t.add(blob((.76, 1.42, 0), .12, 0), '#6fbf4a')
    return t


def board():
    """Plank wall on skids, pushed in from the side."""
    t = Thing(outline=True)
    for k in range(5):
        t.add(block(.21, 1.55 + .08 * (k % 2), .12, soft=.02), BROWN2 if k % 2 else BROWN, at=(-.44 + .22 * k, .08, 0))
    for y in (.42, 1.18):
        t.add(block(1.14, .14, .2), '#6d3f1e', at=(0, y, 0))
    for x in (-.4, .4):
        t.add(block(.14, .12, .9), '#6d3f1e', at=(x, 0, 0))
        t.add(beam((x, .1, .38), (x, .95, .05), .1), '#6d3f1e')
    return t


def saw_wheel(radius, teeth=14):
    """Toothed disc standing across the road."""
    t = Thing()
    rim = [(radius * (1 if i % 2 else .84) * math.cos(a), radius * (1 if i % 2 else .84) * math.sin(a))
           for i, a in enumerate(np.arange(2 * teeth) * math.pi / teeth)]
    t.add(prism(rim, .06), STEEL, top=STEEL2)
    t.add(put(cone(radius * .3, .14, 8, radius * .3, floor=True), (0, 0, -.07), (90, 0, 0)), DARK)
    t.add(put(cone(radius * .14, .2, 6, radius * .14, floor=True), (0, 0, -.1), (90, 0, 0)), GOLD)
    return t


def saw():
    """Saw that stands out of a slot; "blade" turns."""
    t = Thing(outline=True)
    t.add(block(1.1, .2, .5, soft=.04), BROWN, top=BROWN2)
    t.add(block(.98, .03, .16), '#3a2a30', at=(0, .19, 0))
    return t.move('blade', (0, .72, 0), saw_wheel(.66), spin=((0, 0, 1), 18))


def saw_cart():
    """Saw on rails that runs to and fro along a path."""
    t = Thing(outline=True)
    t.add(block(.8, .3, .9, soft=.05), BROWN, top=BROWN2, at=(0, .12, 0))
    for x in (-.42, .42):
        for z in (-.3, .3):
            t.add(wheel(.16, .08, 8), DARK, at=(x, .16, z))
    return t.move('blade', (0, .78, 0), saw_wheel(.6), spin=((0, 0, 1), 18))


def pendulum():
    """Blue axe on a beam; it is slid under, and swings by itself."""
    t = Thing(outline=True)
    for x in (-.62, .62):
        t.add(block(.12, 3.1, .14), DARK, top=DARK2, at=(x, 0, 0))
        t.add(beam((x, 0, -.4), (x, .9, 0), .1), DARK)
        t.add(beam((x, 0, .4), (x, .9, 0), .1), DARK)
    t.add(block(1.5, .16, .2), DARK2, at=(0, 3.05, 0))
    axe = Thing()
    axe.add(beam((0, 0, 0), (0, -1.5, 0), .08), '#6d3f1e')
    axe.add(prism([(-.46, -1.86), (0, -1.98), (.46, -1.86), (.3, -1.62), (.08, -1.42), (-.08, -1.42), (-.3, -1.62)], .1), BLUE,
            top=BLUE2)
    axe.add(prism([(-.46, -1.86), (0, -1.98), (.46, -1.86), (0, -1.9)], .12), STEEL2)
    return t.move('axe', (0, 3.1, 0), axe, sway=((0, 0, 1), 16, 8))


def drum():
    """Blue drum that hangs in a frame; it is slid under, and swings by itself."""
    t = Thing(outline=True)
    for x in (-.6, .6):
        t.add(block(.1, 2.9, .12), DARK, top=DARK2, at=(x, 0, 0))
        t.add(blob((x, 3.08, 0), .11, 0), GOLD2)
    t.add(block(1.4, .14, .18), GOLD, top=GOLD2, at=(0, 2.86, 0))
    part = Thing()
    for x in (-.2, .2):
        part.add(beam((x, 0, 0), (x, -.9, 0), .05), GOLD)
    middle = (0, -1.3, 0)
    part.add(put(lathe([(.42, -.3), (.5, -.12), (.5, .12), (.42, .3)], 12, crease=60), middle, (90, 0, 0)), BLUE, top=BLUE2)
    part.add(put(cone(.43, .62, 12, .43, floor=True), (0, -1.3, -.31), (90, 0, 0)), BLUE, top=BLUE2)
    part.add(prism([(-.27, .14), (0, -.26), (.27, .14)], .68), WHITE, at=middle)
    for k in range(8):
        part.add(blob((.43 * math.cos(k * math.pi / 4), -1.3 + .43 * math.sin(k * math.pi / 4), -.3), .05, 0), GOLD2)
    return t.move('drum', (0, 2.9, 0), part, sway=((1, 0, 0), 28, 7))


def flame_jet():
    """Brazen dragon mouth in the ground; "flame" leaps up."""
    t = Thing(outline=True)
    t.add(lathe([(.55, 0), (.55, .14), (.42, .3), (.3, .34), (.26, .26), (0, .22)], 10, crease=30), BROWN, top=BROWN2)
    for k in range(6):
        a = k * math.pi / 3
        t.add(cone(.07, .26, 4), GOLD, at=(.4 * math.sin(a), .26, .4 * math.cos(a)))
    flame = Thing()
    flame.add(lathe([(0, 0), (.27, .16), (.33, .55), (.2, 1.1), (0, 1.6)], 8, crease=80), '#ff5a1c', top='#ffd84a', glow=True)
    flame.add(lathe([(0, .0), (.17, .12), (.2, .4), (0, 1.0)], 6, crease=80), '#fff2b0', at=(0, .05, -.2), glow=True)
    t.move('flame', (0, .24, 0), flame, sway=((0, 0, 1), 5, 18))
    t.animate('''clip burst 1.6 loop
 0  flame_glow.s=.05
 .3 flame_glow.s=.12
 .4 flame_glow.s=1.08
 .7 flame_glow.s=1
 .8 flame_glow.s=.05''')
    return t


def thorns():
    """Ball of thorny vines."""
    t = Thing(outline=True)
    t.add(blob((0, .78, 0), (.52, .72, .46), 1, rough=.08, seed=5, sharp=True, floor=0), BROWN, top=BROWN2)
    for k in range(22):
        up = 1 - (k + .5) / 22 * 1.5
        a, r = k * 2.4, math.sqrt(max(1 - up * up, 0))
        way = np.array([r * math.cos(a), up, r * math.sin(a)])
        spot = way * [.5, .68, .44] + [0, .78, 0]
        pitch, turn = math.degrees(math.acos(up)), math.degrees(math.atan2(way[0], way[2]))
        t.add(put(put(cone(.07, .26, 4), (0, 0, 0), (pitch, 0, 0)), spot, (0, turn, 0)), '#5d3418', top='#f2d2a4')
    t.add(blob((0, 1.56, 0), .14, 0), '#d9488a')
    return t


def warning():
    """Sign that hangs over a trap that kills; its origin is its middle."""
    t, sign = Thing(outline=True, floating=True), Thing()
    corners = lambda r: [(r * math.cos(a), r * math.sin(a)) for a in (math.pi / 2, 7 * math.pi / 6, 11 * math.pi / 6)]
    sign.add(prism(corners(.44), .04), '#ff2a1c', glow=True)
    sign.add(prism(corners(.3), .07), '#ffe23c', glow=True)
    sign.add(block(.07, .19, .1), '#2a1420', at=(0, -.02, 0))
    sign.add(block(.07, .06, .1), '#2a1420', at=(0, -.12, 0))
    return t.move('sign', (0, 0, 0), sign, bob=(.07, 18))


# ------------------------------------------------------------ machines that wake

def arm_frame(t):
    """Housing beside the lane, to the runner's right."""
    t.add(block(.7, 1.1, .9, soft=.06), BROWN, top=BROWN2, at=(-1.05, 0, 0))
    t.add(block(.76, .14, .96), DARK, top=DARK2, at=(-1.05, .9, 0))
    t.add(blob((-1.05, 1.2, 0), .2, 1), GOLD, top=GOLD2)


def arm_machine():
    """Iron arm beside the lane. Clip "fall" brings it down, "roll" turns its drum of spikes."""
    t = Thing(outline=True)
    arm_frame(t)
    arm = Thing()
    arm.add(beam((0, 0, 0), (.62, 0, 0), .2), DARK, top=DARK2)
    t.move('arm', (-1.05, 1.2, 0), arm)
    drum = Thing()
    drum.add(put(lathe([(0, -.5), (.26, -.5), (.3, -.42), (.3, .42), (.26, .5), (0, .5)], 10, crease=30), (0, 0, 0), (0, 0, 90)),
             BROWN, top=BROWN2)
    for k in range(4):
        for x in (-.3, 0, .3):
            drum.add(put(cone(.07, .2, 4), (x, .28 * math.cos(k * math.pi / 2), .28 * math.sin(k * math.pi / 2)), (k * 90, 0, 0)),
                     STEEL, top=STEEL2)
    t.move('drum', (0, 1.2, 0), drum)
    t.animate('''clip fall 0.6
 0   arm.z=78 drum.tx=-.84 drum.ty=.95
 .7  arm.z=-6 drum.tx=0 drum.ty=-.08
 .85 arm.z=3 drum.tx=0 drum.ty=.03
 1   arm.z=0 drum.tx=0 drum.ty=0
clip roll 0.6 loop
 0   drum.x=0
 1   drum.x=-90''')
    return t


def arm_machine_broken():
    """The same, wrecked. Clip "dead" throws the drum off."""
    t = Thing(outline=True)
    arm_frame(t)
    arm = Thing()
    arm.add(beam((0, 0, 0), (.4, .1, 0), .2), DARK, top=DARK2)
    t.move('arm', (-1.05, 1.2, 0), arm)
    drum = Thing()
    drum.add(put(lathe([(0, -.5), (.26, -.5), (.3, -.42), (.3, .42), (.26, .5), (0, .5)], 10, crease=30), (0, 0, 0), (0, 0, 90)),
             BROWN, top=BROWN2)
    t.move('drum', (0, 1.2, 0), drum)
    t.animate('''clip dead 0.9
 0  drum.ty=0 drum.tx=0 drum.x=0 drum.z=0 drum.s=1 arm.z=0
 .3 drum.ty=1.1 drum.tz=1.2 drum.x=160 arm.z=24
 .7 drum.ty=.2 drum.tz=3.2 drum.x=420 drum.s=.8 arm.z=-30
 1  drum.ty=-.6 drum.tz=4.4 drum.x=560 drum.z=40 drum.s=.1 arm.z=-26''')
    return t


def glass_frame(t):
    for x in (-.68, .68):
        t.add(block(.2, 2.6, .3, soft=.03), BROWN, top=BROWN2, at=(x, 0, 0))
        t.add(block(.3, .2, .4), DARK, at=(x, 0, 0))
    t.add(block(1.7, .36, .5, soft=.05), BROWN, top=BROWN2, at=(0, 2.5, 0))
    t.add(blob((0, 2.95, 0), .16, 1), GOLD, top=GOLD2)


def glass_machine():
    """Gate with a pane of glass. Clip "drop" lets it down into the lane."""
    t = Thing(outline=True)
    glass_frame(t)
    pane = Thing()
    pane.add(block(1.14, 1.6, .1), '#6fd0e8', top='#d8fbff')
    pane.add(prism([(-.4, .3), (-.2, .3), (.2, 1.4), (0, 1.4)], .13), '#ffffff')
    pane.add(block(1.18, .1, .16), DARK2, at=(0, 1.55, 0))
    t.move('pane', (0, 0, 0), pane)
    t.animate('''clip drop 0.5
 0   pane.ty=1.25
 .6  pane.ty=-.02
 .75 pane.ty=.1
 1   pane.ty=0''')
    return t


def glass_machine_broken():
    """Clip "dead" scatters the pane."""
    t = Thing(outline=True)
    glass_frame(t)
    text = ['clip dead 0.8']
    first, last = [], []
    for k in range(9):
        x, y = (k % 3 - 1) * .36, .3 + (k // 3) * .52
        shard = Thing()
        shard.add(prism([(-.18, -.24), (.16, -.2), (.2, .22), (-.1, .26)], .07), '#8fdcf0', top='#e6fdff')
        t.move(f'shard{k}', (x, y, 0), shard)
        first.append(f'shard{k}.tx=0 shard{k}.ty=0 shard{k}.tz=0 shard{k}.x=0 shard{k}.s=1')
        last.append(f'shard{k}.tx={x * 2.2:.2f} shard{k}.ty={-y + .9 * (k % 2):.2f} shard{k}.tz={2 + .4 * (k % 4):.1f} shard{k}.x={200 + 60 * k} shard{k}.s=.1')
    t.animate('\n'.join(text + [' 0 ' + ' '.join(first), ' 1 ' + ' '.join(last)]))
    return t


def sawing_machine():
    """Saw on a folding arm. Clip "action" swings it into the lane, "roll" turns it."""
    t = Thing(outline=True)
    arm_frame(t)
    arm = Thing()
    arm.add(beam((0, 0, -.16), (1.05, -.3, -.16), .14), DARK, top=DARK2)
    t.move('arm', (-1.05, 1.2, 0), arm)
    t.move('blade', (0, .82, 0), saw_wheel(.58))
    t.animate('''clip action 0.7
 0  arm.z=88 blade.tx=-.76 blade.ty=1.4 blade.z=0
 .7 arm.z=-5 blade.tx=0 blade.ty=-.06 blade.z=-200
 1  arm.z=0 blade.tx=0 blade.ty=0 blade.z=-360
clip roll 0.5 loop
 0 blade.z=0
 1 blade.z=-360''')
    return t


MAKERS = dict(
    spikes=spikes, spikes_wide=lambda: spikes(ONE + 2 * LANE), spike_trap=spike_trap, spike_door=spike_door,
    stone_door=stone_door, sliding_stones=sliding_stones, hanging_stones=hanging_stones,
    rocking_stone=rocking_stone, falling_stone=falling_stone,
    stump=stump, board=board, saw=saw, saw_cart=saw_cart, pendulum=pendulum, drum=drum, flame_jet=flame_jet, thorns=thorns,
    warning=warning, arm_machine=arm_machine, arm_machine_broken=arm_machine_broken, glass_machine=glass_machine,
    glass_machine_broken=glass_machine_broken, sawing_machine=sawing_machine)

if __name__ == '__main__':
    build.main({f'models/machines/{name}.glb': make for name, make in MAKERS.items()})
