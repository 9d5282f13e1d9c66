"""Road pieces: 50 m long, running ahead (+Z) from the middle of their near edge, the paving at y 0.

The ground beside the road repeats every piece, so that any piece fits any other.
"""
import functools
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

from forms import block, cone, join, loft, patch, quad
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

# The ground beside the road, by place and side (+X, -X): distance from the middle line, height, how much it
# rolls along the road, colour. Two rows close together make a hard edge.
HILLS = [(2.2, -.08, 0, 'verge'), (3.4, -.08, 0, 'ground'), (6, -.05, 0, 'ground'), (9, .1, .1, 'ground'), (13, .6, .5, 'ground2'),
         (19, 2.0, 1.2, 'far'), (28, 3.0, 1.8, 'far'), (60, 4.5, 2, 'far')]
CANAL = [(2.2, -.08, 0, 'verge'), (3.4, -.08, 0, 'ground'), (7.6, -.06, 0, 'ground'), (7.9, -.7, 0, 'shadow'), (11.9, -.7, 0, 'shadow'),
         (12.2, -.02, 0, 'ground'), (16, .5, .3, 'ground2'), (22, 2.0, 1.0, 'far'), (32, 3.2, 1.6, 'far'), (60, 4.5, 2, 'far')]
QUAY = [(2.2, -.08, 0, 'verge'), (3.4, -.08, 0, 'ground'), (5.0, -.08, 0, 'ground'), (5.02, -.06, 0, 'stone2'), (5.6, -.06, 0, 'stone2'),
        (5.62, -.1, 0, 'stone'), (5.7, -1.2, 0, 'stone'), (60, -1.2, 0, 'water')]
GROUNDS = dict(meadow=(HILLS, HILLS), cherry=(HILLS, CANAL), volcano=(CANAL, HILLS), snow=(HILLS, QUAY))

# What fills the low places: side, from, to, height.
FLUIDS = dict(cherry=(-1, 7.8, 12, -.35), volcano=(1, 7.8, 12, -.3), snow=(-1, 5.65, 60, -.75))


def ground_height(theme, x, z):
    """Height of the ground at places beside the road."""
    turn = 2 * np.pi * np.asarray(z) / LENGTH
    heights = []
    for side, rows in zip((1, -1), GROUNDS[theme]):
        away, y, roll, _ = zip(*rows)
        hill = np.sin(turn + side * 1.3) * .6 + np.sin(2 * turn + side) * .4
        heights.append(np.interp(np.abs(x), away, y) + np.interp(np.abs(x), away, roll) * hill)
    return np.where(np.asarray(x) > 0, *heights)


def surface_height(theme, x, z):
    """Height of the ground there, or of what floods it."""
    height = ground_height(theme, x, z)
    side, near, far, level = FLUIDS.get(theme, (1, 0, 0, 0))
    return np.where((np.asarray(x) * side > near) & (np.asarray(x) * side < far), np.maximum(height, level), height)


def ground_colour(c, x, z):
    """Colours of the ground there, as shares of screen values."""
    colours = []
    for rows in GROUNDS[c.theme]:
        away = [row[0] for row in rows]
        tones = np.array([rgb(getattr(c, row[3])) for row in rows])
        colours.append(np.stack([np.interp(np.abs(x), away, tones[:, i]) for i in range(3)], 1))
    wave = 1 + .035 * np.sin(2 * np.pi * np.asarray(z) / 12.5 + np.abs(x) * .5)[:, None]
    return np.where(np.asarray(x)[:, None] > 0, *colours) * wave


def ground(t, c):
    """Ground to both sides out to 60 m, and the water or lava in it."""
    along = np.linspace(0, LENGTH, 13)
    triangles = []
    for side, rows in zip((1, -1), GROUNDS[c.theme]):
        columns = [row[0] for row in rows]
        for near, far in zip(columns[:-1], columns[1:]):
            for z0, z1 in zip(along[:-1], along[1:]):
                corners = [(side * x, float(ground_height(c.theme, side * x, z)), z) for x, z in ((near, z0), (near, z1), (far, z1), (far, z0))]
                triangles += quad(*corners[::side])
    positions, normals, triangles = flat(triangles)
    inner = positions.reshape(-1, 3, 3).mean(1).repeat(3, 0)              # keeps hard edges hard
    t.add((positions, normals, triangles), c.ground, plain=True, shade=lambda p: ground_colour(c, p[:, 0] * .999 + inner[:, 0] * .001, p[:, 2]))
    if c.theme in FLUIDS:
        side, near, far, y = FLUIDS[c.theme]
        triangles = []
        for x0, x1 in ((near, far),) if far < 20 else ((near, 14), (14, 28), (28, far)):
            for z0, z1 in zip(along[:-1], along[1:]):
                triangles += quad(*[(side * x, y, z) for x, z in ((x0, z0), (x0, z1), (x1, z1), (x1, z0))][::side])

        def ripple(p):
            share = (.5 + .5 * np.sin(2 * np.pi * p[:, 2] / 12.5 + p[:, 0]))[:, None]
            return rgb(c.water) * (1 - share) + rgb(c.water2) * share
        t.add(flat(triangles), c.water, plain=True, glow=c.theme == 'volcano', shade=ripple)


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


def wear(t, c, seed, start=0, end=LENGTH):
    """What has gathered on the stones: grass, petals, cracks or snow. Few and far between, so that it never flickers."""
    rng = np.random.default_rng(seed + 50)
    for z in np.arange(start + 1, end - 1, 1.7):
        z += rng.uniform(-.4, .4)
        seam = rng.choice([-.6, .6]) + rng.uniform(-.05, .05)
        edge = rng.choice([-1, 1]) * rng.uniform(1.6, 1.78)
        if c.theme == 'meadow':
            for dx in (0, .07, -.06):
                t.add(cone(.03, rng.uniform(.1, .18), 3, bend=dx), c.leaf, top=c.leaf2, at=(edge + dx, -.02, z + dx), plain=True)
        elif c.theme == 'cherry':
            for _ in range(4):
                x, far, turn = rng.uniform(-1.75, 1.75), z + rng.uniform(-.8, .8), rng.uniform(0, 360)
                t.add(patch([(-.05, .035), (.05, .035), (.035, -.045), (-.035, -.045)]), rng.choice(['#ffb3d1', '#ff94bd', '#ffffff']), at=(x, .012, far), turn=turn, plain=True)
        elif c.theme == 'volcano':
            line = [(seam, z), (seam + rng.uniform(-.3, .3), z + .3), (seam + rng.uniform(-.5, .5), z + .75)]
            t.add(join([patch([(x0 - w, z0), (x1 - .5 * w, z1), (x1 + .5 * w, z1), (x0 + w, z0)], .012) for (x0, z0), (x1, z1), w in zip(line[:-1], line[1:], (.035, .018))]), c.seam, plain=True, glow=True)
        else:
            w, d = rng.uniform(.14, .4), rng.uniform(.3, .9)
            side = np.sign(edge)
            t.add(patch([(side * HALF - side * w * math.sin(a) * (1 + .2 * math.sin(3 * a)), z + side * d * math.cos(a)) for a in [math.pi - i * math.pi / 6 for i in range(7)]], .02), '#ffffff', plain=True)


def kerbs(t, c):
    for side in (1, -1):
        for k in range(20):
            t.add(block(KERB, .2, 2.5 - .04, soft=.05), c.kerb_side, top=c.kerb if k % 2 else c.kerb2, at=(side * (HALF + KERB / 2), -.08, k * 2.5 + 1.25))


def road(c, seed=1):
    t = Thing()
    ground(t, c)
    paving(t, c, seed)
    wear(t, c, seed)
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
