"""Road pieces: 50 m long, running ahead (+Z) from the middle of their near edge, the paving at y 0.

The ground beside the road repeats every piece, so that any piece fits any other.
"""
import functools
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

from forms import block, join, loft, patch, quad
from kit import build
from kit.colours import mix, rgb
from kit.solids import flat
from themes import PALETTES, THEMES_FILE
from thing import Thing

LENGTH = 50
HALF = 1.8          # paved to each side
KERB = .4
LANE = 1.2
GROUND = -.08       # height of the ground beside the kerb

# (distance from the middle line, height, how much it rolls) of the ground beside the road
PROFILES = dict(
    meadow=[(2.2, -.08, 0), (3.4, -.08, 0), (6, -.05, 0), (9, .1, .1), (13, .6, .5), (19, 2.0, 1.2), (28, 3.0, 1.8), (60, 4.5, 2)],
    cherry=[(2.2, -.08, 0), (3.4, -.08, 0), (6, -.05, 0), (9, .1, .1), (13, .6, .5), (19, 2.0, 1.2), (28, 3.0, 1.8), (60, 4.5, 2)],
    volcano=[(2.2, -.08, 0), (3.4, -.08, 0), (6, -.05, 0), (9, .1, .1), (13, .6, .5), (19, 2.0, 1.2), (28, 3.0, 1.8), (60, 4.5, 2)],
    snow=[(2.2, -.08, 0), (3.4, -.08, 0), (6, -.05, 0), (9, .1, .1), (13, .6, .5), (19, 2.0, 1.2), (28, 3.0, 1.8), (60, 4.5, 2)])


def ground_height(theme, x, z):
    """Height of the ground at a place beside the road."""
    x0, y0, r0 = np.array(PROFILES[theme]).T
    away = np.abs(x)
    turn = 2 * np.pi * np.asarray(z) / LENGTH
    roll = np.sin(turn + np.sign(x) * 1.3) * .6 + np.sin(2 * turn + np.sign(x)) * .4
    return np.interp(away, x0, y0) + np.interp(away, x0, r0) * roll


def ground_colour(c, x, z):
    """Colour of the ground there, as shares of screen values."""
    away = np.abs(x)[:, None]
    near = np.clip((away - 2.2) / 2.2, 0, 1)
    far = np.clip((away - 9) / 14, 0, 1)
    wave = (.5 + .5 * np.sin(2 * np.pi * np.asarray(z) / 12.5 + np.abs(x) * .5))[:, None]
    colour = rgb(c.verge) * (1 - near) + (rgb(c.ground) * wave + rgb(c.ground2) * (1 - wave)) * near
    return colour * (1 - far) + rgb(c.far) * far


def ground(c):
    """Ground to both sides out to 60 m."""
    columns = [row[0] for row in PROFILES[c.theme]]
    rows = np.linspace(0, LENGTH, 13)
    triangles = []
    for side in (1, -1):
        for near, far in zip(columns[:-1], columns[1:]):
            for z0, z1 in zip(rows[:-1], rows[1:]):
                corners = [(side * x, float(ground_height(c.theme, side * x, z)), z) for x, z in ((near, z0), (near, z1), (far, z1), (far, z0))]
                triangles += quad(*corners[::side])
    return flat(triangles)


def slab(x0, x1, z0, z1, edge=.035):
    """One paving stone with slanted edges, its top at y 0."""
    low = [(x0, -.03, z1), (x1, -.03, z1), (x1, -.03, z0), (x0, -.03, z0)]
    high = [(x0 + edge, 0, z1 - edge), (x1 - edge, 0, z1 - edge), (x1 - edge, 0, z0 + edge), (x0 + edge, 0, z0 + edge)]
    return loft([low, high])


def paving(t, c, seed, start=0, end=LENGTH, split=.12):
    """Three lanes of stones, 2.5 m long, some of them broken in two, over glowing or earthen seams."""
    rng = np.random.default_rng(seed)
    t.add(patch([(-HALF, end), (HALF, end), (HALF, start), (-HALF, start)], -.028), c.seam, plain=True, glow=c.theme == 'volcano')
    tones = {c.road: [], c.road2: [], c.road3: []}
    for lane in range(3):
        x0, x1 = -HALF + lane * LANE + .03, -HALF + (lane + 1) * LANE - .03
        for k, z0 in enumerate(np.arange(start, end - .01, 2.5)):
            z1 = min(z0 + 2.5, end)
            tone = c.road3 if rng.random() < .1 else (c.road, c.road2)[(k + lane) % 2]
            if rng.random() < split:
                cut = z0 + rng.uniform(.8, 1.7)
                tones[tone] += [slab(x0, x1, z0 + .02, cut - .02), slab(x0, x1, cut + .02, z1 - .02)]
            else:
                tones[tone].append(slab(x0, x1, z0 + .02, z1 - .02))
    for colour, stones in tones.items():
        if stones:
            t.add(join(stones), colour, plain=True)


def kerbs(t, c):
    for side in (1, -1):
        for k in range(20):
            t.add(block(KERB, .2, 2.5 - .04, soft=.05), c.kerb_side, top=c.kerb if k % 2 else c.kerb2, at=(side * (HALF + KERB / 2), -.08, k * 2.5 + 1.25))


def road(c, seed=1):
    t = Thing()
    t.add(ground(c), c.ground, plain=True, shade=lambda p: ground_colour(c, p[:, 0], p[:, 2]))
    paving(t, c, seed)
    kerbs(t, c)
    return t


def makers():
    files = {'models/road/themes.json': THEMES_FILE.read_text}
    for theme, c in PALETTES.items():
        for seed, name in enumerate(('road_a', 'road_b', 'road_c'), 1):
            files[f'models/road/{theme}/{name}.glb'] = lambda c=c, seed=seed: road(c, seed)
    return files


if __name__ == '__main__':
    build.main(makers())
