"""Where battles are fought: a round floor of black stone in a lake of lava, walled in by the iron city.

The heroes stand at the origin and look along +Z, where the boss rises out of his pit.
"""
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

import monuments as m
from distant import Scenery
from forms import block, cone, patch
from kit import build
from monuments import GOLD, GOLD2, IRON, IRON2
from props import PROPS
from themes import PALETTES
from thing import Thing

C = PALETTES['volcano']
FLOOR, RINGS = 7.5, (1.3, 2.9, 4.6, 6.2, 7.5)      # radii in metres
PIT = 11                                           # ahead of the heroes
LAKE = -1.1                                        # the lava's height
WALL = 27                                          # radius, around a point halfway to the pit


def prop(name):
    return PROPS['volcano'][name](C).freeze()


def on_circle(radius, degrees, y=0, ahead=0):
    return radius * math.sin(math.radians(degrees)), y, ahead + radius * math.cos(math.radians(degrees))


def sector(inner, outer, start, end, y):
    """A flat piece of a ring."""
    angles = np.linspace(start, end, 3)
    corners = [on_circle(outer, a) for a in angles] + [on_circle(inner, a) for a in angles[::-1]]
    return patch([(x, z) for x, _, z in corners], y)


def floor():
    """Rings of flagstones with glowing joints around a golden sun."""
    t = Thing().add(cone(FLOOR + .1, -LAKE - .06, 32, top=FLOOR + .45), C.kerb_side, top=C.kerb, at=(0, LAKE, 0), plain=True)
    t.add(cone(FLOOR, .02, 32, top=FLOOR), C.seam, at=(0, -.05, 0), plain=True, glow=True)
    rng = np.random.default_rng(3)
    for ring, (inner, outer) in enumerate(zip(RINGS, RINGS[1:])):
        count = 10 + 6 * ring
        for k in range(count):
            start, gap = 360 * (k + ring % 2 / 2) / count, 2.2 / outer
            t.add(sector(inner + .04, outer - .04, start + gap, start + 360 / count - gap, 0),
                  rng.choice([C.road, C.road2, C.road3]) if ring < 3 else (C.kerb, C.kerb2)[k % 2], plain=True)
    t.add(cone(RINGS[0] - .05, .03, 20, top=RINGS[0] - .05), C.kerb, at=(0, -.03, 0), plain=True)
    for k in range(8):
        t.add(sector(.3, 1.1, 45 * k - 9, 45 * k + 9, .02), GOLD, plain=True)
    for degrees in (58, 84):
        for side in (1, -1):
            t.put(PROPS['volcano']['brazier'](C), on_circle(FLOOR - .5, side * degrees), size=1.7)
    return t


def causeway():
    """By which the heroes come."""
    t = Thing()
    for k in range(9):
        t.add(block(6.4, -LAKE, 2.3, soft=.08), C.kerb_side, top=(C.road, C.road3)[k % 2], at=(0, LAKE - .01, -FLOOR - .8 - 2.4 * k), plain=True)
    for side in (1, -1):
        for z in (-19, -23, -27):
            t.put(prop('banner'), (side * 3.9, LAKE, z), size=1.6)
    return t


def lake():
    """Lava that is brightest at the pit and flows in streaks, with crusts adrift."""
    def heat(positions):
        x, z = positions[:, 0], positions[:, 2]
        near = np.clip(np.hypot(x, z - PIT) / 22, 0, 1)[:, None]
        streak = near * (.5 + .5 * np.sin(.8 * x + 1.7 * np.sin(.45 * z)) * np.sin(.35 * z + 1.3 * np.sin(.5 * x)))[:, None]
        cooled = (1 - streak) * np.array([.5, .03, .02]) + streak * np.array([1, .4, .03])
        return (1 - near) * np.array([1, .62, .05]) + near * cooled

    t, rings = Thing(), (0, 7, 14, 16.5, 19, 21.5, 24, 27, 30, 34, 38, 44, 60)
    for inner, outer in zip(rings, rings[1:]):
        wide = 15 if inner < 14 else 7.5
        for start in np.arange(0, 360, wide):
            t.add(sector(inner + .001, outer, start, start + wide, LAKE), C.water, at=(0, 0, PIT), plain=True, glow=True, shade=heat)
    rng = np.random.default_rng(5)
    for k in range(26):
        place = on_circle(rng.uniform(10, 21), 360 * k / 26 + rng.uniform(-5, 5), LAKE, 4)
        if abs(place[0]) > 5:
            t.put(prop(('floe', 'rock', 'floe', 'crystals')[k % 4]), place, rng.uniform(0, 360), rng.uniform(1, 1.8))
    return t


def wall():
    """Cliffs, towers and falls of lava all around, open where the causeway passes."""
    t, rng = Thing(), np.random.default_rng(7)
    for k, degrees in enumerate(range(-162, 163, 12)):
        height = rng.uniform(7, 11) + 2 * math.cos(math.radians(degrees))
        t.put(m.rock((4.6, height, 4), '#f0602c', '#7a2438', seed=k), on_circle(WALL + 4, degrees, LAKE, PIT / 2), degrees)
    for degrees, name, size in ((19, 'lava_fall', 2.6), (36, 'tower', 2.1), (56, 'chain_pillar', 2.4), (78, 'lava_fall', 2.2), (100, 'tower', 1.9),
                                (124, 'chain_pillar', 2.2), (148, 'tower', 1.8), (167, 'spire', 2)):
        for side in (1, -1):
            t.put(prop(name), on_circle(WALL - 2, side * degrees, LAKE, PIT / 2), side * degrees + 180, size)
    for side in (1, -1):
        t.put(m.column(11, .8, IRON, IRON2), (side * 10.5, LAKE, PIT + 6)).put(m.gear(2, GOLD, GOLD2), (side * 10.5, 11.5, PIT + 6))
    return t


def arena():
    return Scenery().put(floor()).put(causeway()).put(lake()).put(wall())


if __name__ == '__main__':
    build.main({'models/road/between/arena.glb': arena})
