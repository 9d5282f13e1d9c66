"""The crystal tunnel between two places: the run crosses it while the light, the sky and the land outside change.
Pieces of 50 m like those of roads.py. Each begins with the rock face that is seen from outside.
"""
import pathlib
import sys
import types

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

from forms import blob, cone, flat, patch
from kit import build
from land import LENGTH
from paving import pave
from roads import kerbs
from thing import Thing

COLOURS = types.SimpleNamespace(
    theme='tunnel', seam='#5b4a86', road='#a79bd0', road2='#978ac4', road3='#b9aee0', kerb='#ffe08a', kerb2='#6fd8e8', kerb_side='#51447e')
ROCK, ROCK2, GROUND = '#54487f', '#8a7bb8', '#6a5c98'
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


if __name__ == '__main__':
    build.main({'models/road/between/tunnel.glb': tunnel})
