"""The crystal tunnel between two places: the run crosses it while the light, the sky and the land outside change.
Pieces of 50 m like those of roads.py. Each begins with the rock face that is seen from outside.
"""
import pathlib
import sys
import types

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

from forms import blob, block, cone, flat, patch, prism
from kit import build
from kit.outlines import star
from land import LENGTH
from paving import pave
from roads import kerbs
from thing import Thing

COLOURS = types.SimpleNamespace(
    theme='tunnel', seam='#5b4a86', road='#a79bd0', road2='#978ac4', road3='#b9aee0', kerb='#ffe08a', kerb2='#6fd8e8', kerb_side='#51447e')
ROCK, ROCK2, GROUND = '#54487f', '#8a7bb8', '#6a5c98'
GOLD, GOLD2 = '#e8a020', '#ffe27a'
CRYSTALS = ('#6ff0ff', '#ff9be0', '#ffe27a')
# From the left foot over the top to the right one, in metres: wide and high enough for the camera in a jump.
ARCH = [(-3.9, -.1), (-4.3, 2.2), (-3.9, 4.6), (-2.4, 6.8), (0, 7.6), (2.4, 6.8), (3.9, 4.6), (4.3, 2.2), (3.9, -.1)]
CLIFF = [(-75, -.1), (-62, 15), (-38, 19), (-17, 22), (0, 25), (17, 21), (38, 20), (62, 14), (75, -.1)]
STEP = 5            # metres between two rings: haze is worked out at corners


def facing(triangles, towards):
    """Flat faces, each turned so that it looks at a point."""
    turned = []
    for triangle in triangles:
        a, b, c = map(np.array, triangle)
        turned.append(triangle if np.dot(np.cross(b - a, c - a), towards - (a + b + c) / 3) > 0 else triangle[::-1])
    return flat(turned)


def rings():
    """The arch every few metres, rough but for the ends, which fit those of the next piece."""
    rng = np.random.default_rng(8)
    for z in range(0, LENGTH + 1, STEP):
        rough = 0 if z in (0, LENGTH) else .35
        yield [(x * (1 + rng.uniform(0, rough) * (0 < i < 8) * .4), y + rng.uniform(0, rough) * (y > 3), z) for i, (x, y) in enumerate(ARCH)]


def tunnel():
    t = Thing()
    ground = [patch([(-4.4, z + STEP), (4.4, z + STEP), (4.4, z), (-4.4, z)], -.06) for z in range(0, LENGTH, STEP)]
    for piece in ground:
        t.add(piece, GROUND, plain=True)
    pave(t, COLOURS, 3, 0, LENGTH)
    kerbs(t, COLOURS)
    walls = list(rings())
    for near, far in zip(walls[:-1], walls[1:]):
        faces = []
        for i in range(len(ARCH) - 1):
            faces += [[near[i], near[i + 1], far[i + 1]], [near[i], far[i + 1], far[i]]]
        t.add(facing(faces, np.array([0, 3, near[0][2] + STEP / 2])), ROCK, top=ROCK2, plain=True)
    front = []
    for i in range(len(ARCH) - 1):
        inner, outer = [(x, y, 0) for x, y in ARCH[i:i + 2]], [(x, y, 3) for x, y in CLIFF[i:i + 2]]
        front += [[inner[0], inner[1], outer[1]], [inner[0], outer[1], outer[0]]]
    t.add(facing(front, np.array([0, 5, -900])), ROCK, top=ROCK2, plain=True)
    rng = np.random.default_rng(5)
    for k, z in enumerate(np.arange(2.5, LENGTH, 4.1)):
        side, colour = (1, -1)[k % 2], CRYSTALS[k % 3]
        for lean, size in ((0, 1), (24, .7), (-22, .6)):
            t.add(cone(.2 * size, 1.5 * size * rng.uniform(.8, 1.2), 5), colour, top='#ffffff', at=(side * (3.55 + lean * .012), -.05, z + lean * .014),
                  turn=(lean, 0, side * 14), glow=True)
        if k % 3 == 0:
            t.add(cone(.25, 1.3, 5), CRYSTALS[(k + 1) % 3], top='#ffffff', at=(-side * 1.7, 7.3, z), turn=(180, 0, 0), glow=True)
    for x, y in ((-2.9, 1.2), (2.9, 1.2)):                                            # beside the mouth
        t.add(blob((x * 2.2, y, -1.2), (1.6, 1.5, 1.2), 1, .2, 4, sharp=True, floor=-.1), ROCK, top=ROCK2)
    return t


def gate():
    """Stands before the first piece: 7.4 m between its pillars, 6.6 m clear. The game writes the next place's name on its board, whose
    middle is 7.7 m up and .5 m before the foot.
    """
    t = Thing(outline=True)
    for side in (1, -1):
        x = 4.3 * side
        t.add(block(1.3, .7, 1.3, soft=.08), ROCK, top=ROCK2, at=(x, 0, 0))
        t.add(block(.8, 6.6, .8, cut=.12, taper=.86), '#7a5ad0', top='#a48cf0', at=(x, .7, 0))
        t.add(block(1.1, .3, 1.1, soft=.05), GOLD, top=GOLD2, at=(x, 7.3, 0))
        for lean, size in ((0, 1), (26, .6), (-26, .6)):
            t.add(cone(.32 * size, 2.1 * size, 6), CRYSTALS[0], top='#ffffff', at=(x + lean * .012, 7.55, 0), turn=(0, 0, -lean), glow=True)
        t.add(blob((x, 4.4, -.62), .3, 1), '#ffe27a', glow=True)
    t.add(block(7.6, 1.9, .5, soft=.06), '#4a2f96', top='#6a48c8', at=(0, 6.75, -.1))
    for y in (6.65, 8.55):
        t.add(block(7.9, .22, .7, soft=.04), GOLD, top=GOLD2, at=(0, y, -.1))
    return t.add(prism(star(.62, 5), .4), GOLD2, at=(0, 9.3, -.1))


if __name__ == '__main__':
    build.main({'models/road/between/tunnel.glb': tunnel, 'models/road/between/gate.glb': gate})
