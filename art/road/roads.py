"""Road pieces: 50 m long, running ahead (+Z) from the middle of their near edge, the paving at y 0.

The ground beside the road repeats every piece, so that any piece fits any other.
"""
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

from distant import Scenery
from forms import beam, blob, block, cone, patch, quad
from kit import build
from kit.colours import mix, rgb
from kit.solids import flat
from land import BRIDGE, GAP, LENGTH, RAVINES, Land
from paving import HALF, pave
from themes import PALETTES, THEMES_FILE

KERB = .4


def wear(t, c, seed, start=0, end=LENGTH):
    """What has gathered on the stones: grass, petals or snow. Few and far between, so that it never flickers."""
    rng = np.random.default_rng(seed + 50)
    for z in np.arange(start + 1, end - 1, 1.7):
        z += rng.uniform(-.4, .4)
        edge = rng.choice([-1, 1]) * rng.uniform(1.6, 1.78)
        if c.theme == 'meadow':
            for dx in (0, .07, -.06):
                t.add(cone(.03, rng.uniform(.1, .18), 3, bend=dx), c.leaf, top=c.leaf2, at=(edge + dx, -.02, z + dx), plain=True)
        elif c.theme == 'cherry':
            for _ in range(4):
                x, far, turn = rng.uniform(-1.75, 1.75), z + rng.uniform(-.8, .8), rng.uniform(0, 360)
                t.add(patch([(-.05, .035), (.05, .035), (.035, -.045), (-.035, -.045)]),
                      rng.choice(['#ffb3d1', '#ff94bd', '#ffffff']), at=(x, .012, far), turn=turn, plain=True)
        elif c.theme == 'snow':
            drift(t, c, np.sign(edge), z, rng.uniform(.14, .42), rng.uniform(.6, 1.3))


def drift(t, c, side, z, wide, half):
    """Snow that the wind has laid against the kerb; it runs out over the ice without an edge."""
    angles = np.linspace(0, math.pi, 9)
    rim = np.c_[side * (HALF - wide * np.sin(angles)), np.full(9, .008), z + half * np.cos(angles)]
    positions = np.r_[[(side * HALF, .10, z)], rim]
    normals = np.tile((0., 1, 0), (10, 1))
    triangles = np.array([(0, i + 1, i) if side > 0 else (0, i, i + 1) for i in range(1, 9)])
    colours = np.r_[[rgb('#ffffff')], np.tile(rgb(mix(c.road, '#ffffff', .4)), (9, 1))]
    t.add((positions, normals, triangles), '#ffffff', plain=True, shade=lambda _: colours)


def kerbs(t, c, start=0, end=LENGTH):
    """Stones of two colours in turn, slanted towards the road; only the row's two ends are closed."""
    profile = (HALF, -.03), (HALF + .09, .12), (HALF + KERB - .04, .12), (HALF + KERB, -.09)
    joints = [*np.arange(start, end - .01, 2.5), end]
    for k, ends in enumerate(zip(joints[:-1], joints[1:])):
        near, far = ([(x, y, z) for x, y in profile] for z in ends)
        faces = [triangle for i in range(3) for triangle in quad(near[i], far[i], far[i + 1], near[i + 1])]
        faces += quad(*near) * (k == 0) + quad(*far[::-1]) * (k == len(joints) - 2)
        for side in (1, -1):
            t.add(flat(faces), c.kerb_side, top=c.kerb if k % 2 else c.kerb2, size=(side, 1, 1), plain=True)


def road(c, seed=1):
    """Plain piece."""
    t = Scenery()
    Land(c).lay(t)
    pave(t, c, seed, 0, LENGTH)
    wear(t, c, seed)
    kerbs(t, c)
    return t


def bank_wall(t, c, z, towards):
    """Face of the road's bed at the edge of a ravine; `towards` is the way in which it looks along Z."""
    for x in range(6):
        for row in range(3):
            w, h = 4.4 / 6, 1.2
            t.add(block(w - .04, h - .04, .5), c.wall2 if (x + row) % 2
                  else c.stone, top=c.stone2, at=(-2.2 + w * (x + .5), -.06 - h * (row + 1), z - .25 * towards))


def railing(t, c, start, end):
    """Rails beside a bridge, in the manner of the place; knee-high, so that the lanes stay in sight."""
    post, cap, rail = dict(meadow=(c.stone2, c.accent2, c.stone2), cherry=('#a03a68', '#ffc83d', '#c4507c'),
                           volcano=('#4a4056', '#ff9a2e', '#85789a'), snow=('#7a5560', '#ffffff', '#fff0d0'),
                           royal=(c.stone2, c.kerb, c.kerb))[c.theme]
    for side in (1, -1):
        x = side * (HALF + KERB / 2)
        for z in np.arange(start + .3, end, 2.9):
            t.add(block(.26, .62, .26), post, at=(x, 0, z))
            t.add(blob((x, .7, z), .15, 0), cap, glow=c.theme == 'volcano')
        for y in (.22, .46):
            t.add(beam((x, y, start), (x, y, end), .1, .08), rail)


def bridge(c):
    """The road crosses a river, a lava stream or an arm of the sea."""
    t, (start, end) = Scenery(), BRIDGE
    Land(c, RAVINES['bridge']).lay(t)
    pave(t, c, 4, 0, LENGTH)
    kerbs(t, c)
    bank_wall(t, c, start + .5, 1)
    bank_wall(t, c, end - .5, -1)
    t.add(block(4.5, .42, end - start), c.wall2, top=c.stone2, at=(0, -.5, (start + end) / 2))
    for z in np.linspace(start, end, 5)[1:-1]:
        t.add(block(4.0, 3.2, 1.3, cut=.3), c.stone, top=c.stone2, at=(0, -3.6, z))
    railing(t, c, start + .6, end - .6)
    return t


def gap(c):
    """The road is broken away over its whole width: jumped over, or crossed by a plank bridge."""
    t, (start, end) = Scenery(), GAP
    Land(c, RAVINES['gap']).lay(t)
    for z0, z1, seed in ((0, start, 1), (end, LENGTH, 2)):
        pave(t, c, seed, z0, z1)
        wear(t, c, seed, z0, z1)
        kerbs(t, c, z0, z1)
    bank_wall(t, c, start, 1)
    bank_wall(t, c, end, -1)
    rng = np.random.default_rng(6)
    for z, way in ((start, 1), (end, -1)):
        for k in range(5):
            t.add(block(rng.uniform(.4, .8), .16, rng.uniform(.3, .6)), c.road2, top=c.road,
                  at=(-1.7 + .85 * k, -.17, z + way * rng.uniform(.0, .14)), turn=rng.uniform(-12, 12))
        for side in (1, -1):                                              # posts that warn
            t.add(block(.14, 1.2, .14), '#ffffff', at=(side * 2.35, -.08, z - way * .5))
            t.add(block(.2, .3, .2), '#ff4a3c', at=(side * 2.35, .7, z - way * .5))
    return t


def makers():
    files = {'models/road/themes.json': THEMES_FILE.read_text}
    for theme, c in PALETTES.items():
        for seed, name in enumerate(('road_a', 'road_b', 'road_c'), 1):
            files[f'models/road/{theme}/{name}.glb'] = lambda c=c, seed=seed: road(c, seed)
        for name, make in (('bridge', bridge), ('gap', gap)):
            files[f'models/road/{theme}/{name}.glb'] = lambda c=c, make=make: make(c)
    return files


if __name__ == '__main__':
    build.main(makers())
