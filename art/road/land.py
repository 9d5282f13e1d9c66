"""The ground beside the road: hills, canals, the quay, and ravines that cross the road."""
import numpy as np

from forms import patch, quad
from kit.colours import mix, rgb
from kit.solids import flat

LENGTH = 50         # metres of a road piece; the ground repeats with it, so that any piece fits any other
EDGE = 2.2          # of the road, with its kerb

# The ground beside the road, by place and side (+X, -X): distance from the middle line, height, how much it
# rolls along the road, colour. Two rows close together make a hard edge.
HILLS = [(2.2, -.08, 0, 'verge'), (3.4, -.08, 0, 'ground'), (6, -.05, 0, 'ground'), (9, .1, .1, 'ground'),
         (13, .6, .5, 'ground2'),
         (19, 2.0, 1.2, 'far'), (28, 3.0, 1.8, 'far'), (60, 4.5, 2, 'far')]
CANAL = [(2.2, -.08, 0, 'verge'), (3.4, -.08, 0, 'ground'), (7.6, -.06, 0, 'ground'), (7.9, -.7, 0, 'shadow'),
         (11.9, -.7, 0, 'shadow'),
         (12.2, -.02, 0, 'ground'), (16, .5, .3, 'ground2'), (22, 2.0, 1.0, 'far'), (32, 3.2, 1.6, 'far'), (60, 4.5, 2, 'far')]
QUAY = [(2.2, -.08, 0, 'verge'), (3.4, -.08, 0, 'ground'), (5.0, -.08, 0, 'ground'), (5.02, -.06, 0, 'stone2'),
        (5.6, -.06, 0, 'stone2'),
        (5.62, -.1, 0, 'stone'), (5.7, -1.2, 0, 'stone'), (60, -1.2, 0, 'water')]
GROUNDS = dict(meadow=(HILLS, HILLS), cherry=(HILLS, CANAL), volcano=(CANAL, HILLS), snow=(HILLS, QUAY), royal=(HILLS, HILLS))

# What fills the low places: side, from, to, height; and the height of the water or lava in a ravine.
FLUIDS = dict(cherry=(-1, 7.8, 12, -.35), volcano=(1, 7.8, 12, -.3), snow=(-1, 5.65, 60, -.75))


RAVINE_LEVEL = dict(meadow=-1.2, cherry=-1.1, volcano=-1.0, snow=-.75, royal=-1.2)


class Ravine:
    """A cut across the road from `start` to `end`; its banks slant over `bank` metres."""

    def __init__(self, start, end, bank, depth=3.4):
        self.start, self.end, self.bank, self.depth = start, end, bank, depth

    def share(self, z):
        """0 on firm ground, 1 where it is deepest."""
        t = np.clip(np.minimum(np.asarray(z) - self.start, self.end - np.asarray(z)) / self.bank, 0, 1)
        return t * t * (3 - 2 * t)


# Those of the road pieces.
BRIDGE, GAP = (8, 42), (22, 28)
RAVINES = dict(bridge=Ravine(*BRIDGE, 3.5), gap=Ravine(GAP[0] - .3, GAP[1] + .3, 1.4))


class Land:
    """Height and colour of the ground of a theme at places (x, z), and its mesh."""

    def __init__(self, c, ravine=None):
        self.c, self.ravine = c, ravine

    def height(self, x, z):
        turn = 2 * np.pi * np.asarray(z) / LENGTH
        heights = []
        for side, rows in zip((1, -1), GROUNDS[self.c.theme]):
            away, y, roll, _ = zip(*rows)
            hill = np.sin(turn + side * 1.3) * .6 + np.sin(2 * turn + side) * .4
            heights.append(np.interp(np.abs(x), away, y) + np.interp(np.abs(x), away, roll) * hill)
        height = np.where(np.asarray(x) > 0, *heights)
        if self.ravine:
            deep = self.ravine.share(z)
            height = height * (1 - deep) - self.ravine.depth * deep
        return height

    def surface(self, x, z):
        """Height of the ground there, or of what floods it."""
        x, height = np.asarray(x), self.height(x, z)
        side, near, far, level = FLUIDS.get(self.c.theme, (1, 0, 0, 0))
        flooded = (x * side > near) & (x * side < far)
        if self.ravine:
            cut = (np.asarray(z) > self.ravine.start) & (np.asarray(z) < self.ravine.end)
            height = np.where(cut, np.maximum(height, RAVINE_LEVEL[self.c.theme]), height)
            flooded &= ~cut
        return np.where(flooded, np.maximum(height, level), height)

    def colour(self, x, z):
        """Colours there, as shares of screen values."""
        colours = []
        for rows in GROUNDS[self.c.theme]:
            away = [row[0] for row in rows]
            tones = np.array([rgb(getattr(self.c, row[3])) for row in rows])
            colours.append(np.stack([np.interp(np.abs(x), away, tones[:, i]) for i in range(3)], 1))
        wave = 1 + .035 * np.sin(2 * np.pi * np.asarray(z) / 12.5 + np.abs(x) * .5)[:, None]
        colour = np.where(np.asarray(x)[:, None] > 0, *colours) * wave
        if self.ravine:
            deep = self.ravine.share(z)[:, None]
            colour = colour * (1 - deep) + rgb(self.c.stone) * .8 * deep
        return colour

    def lay(self, thing):
        """Adds the ground out to 60 m, and the water or lava in it."""
        along = np.linspace(0, LENGTH, 13)
        if self.ravine:
            r = self.ravine
            steps = [r.start, r.start + r.bank / 2, r.start + r.bank, r.end - r.bank, r.end - r.bank / 2, r.end]
            along = np.unique(np.r_[[z for z in along if not r.start - 1 < z < r.end + 1], steps])
        triangles = []
        for side, rows in zip((1, -1), GROUNDS[self.c.theme]):
            columns = [row[0] for row in rows]
            for near, far in zip(columns[:-1], columns[1:]):
                for z0, z1 in zip(along[:-1], along[1:]):
                    corners = [(side * x, float(self.height(side * x, z)), z)
                               for x, z in ((near, z0), (near, z1), (far, z1), (far, z0))]
                    triangles += quad(*corners[::side])
        positions, normals, triangles = flat(triangles)
        middle = positions.reshape(-1, 3, 3).mean(1).repeat(3, 0)          # keeps hard edges hard
        thing.add((positions, normals, triangles), self.c.ground, plain=True,
                  shade=lambda p: self.colour(p[:, 0] * .999 + middle[:, 0] * .001, p[:, 2]))
        self._flood(thing, along)

    def _flood(self, thing, along):
        theme, triangles = self.c.theme, []

        def pool(xs, zs, y):
            for x0, x1 in zip(xs[:-1], xs[1:]):
                for z0, z1 in zip(zs[:-1], zs[1:]):
                    triangles.extend(quad((x0, y, z1), (x1, y, z1), (x1, y, z0), (x0, y, z0)))

        cut = self.ravine and (self.ravine.start, self.ravine.end)
        if theme in FLUIDS:
            side, near, far, level = FLUIDS[theme]
            xs = sorted(side * x for x in ([near, far] if far < 20 else [near, 14, 28, far]))
            pool(xs, [z for z in along if not cut or z <= cut[0]], level)
            if cut:
                pool(xs, [z for z in along if z >= cut[1]], level)
                low = RAVINE_LEVEL[theme]
                if low < level:                                            # it falls into the ravine
                    x0, x1 = xs[0], xs[-1]
                    triangles.extend(quad((x0, low, cut[0] + .4), (x1, low, cut[0] + .4), (x1, level, cut[0]),
                                          (x0, level, cut[0])))
                    triangles.extend(quad((x1, low, cut[1] - .4), (x0, low, cut[1] - .4), (x0, level, cut[1]),
                                          (x1, level, cut[1])))
        if cut:
            pool([-60, -28, -14, -5, 5, 14, 28, 60], np.linspace(*cut, 2 + int((cut[1] - cut[0]) / 8)), RAVINE_LEVEL[theme])
        if not triangles:
            return

        def ripple(p):
            share = (.5 + .5 * np.sin(2 * np.pi * p[:, 2] / 12.5 + p[:, 0] + 3 * p[:, 1]))[:, None]
            return rgb(self.c.water) * (1 - share) + rgb(self.c.water2) * share
        thing.add(flat(triangles), self.c.water, plain=True, glow=theme == 'volcano', shade=ripple)
        self._streak(thing)

    def _streak(self, thing):
        """Light on the waves, or in the cracks of lava, where the run's camera sees it."""
        rng, lava = np.random.default_rng(11), self.c.theme == 'volcano'
        for _ in range(110):
            x, z, half = rng.uniform(3, 14) * rng.choice([-1, 1]), rng.uniform(1, LENGTH - 1), rng.uniform(.3, .8)
            xs, zs = np.array([x - half, x, x + half, x]), np.array([z, z + half * .3, z, z - half * .3])
            level = self.surface(xs, zs)
            if (level > self.height(xs, zs) + .05).all() and np.ptp(level) == 0:
                colour = ('#fff0a0' if rng.random() < .5 else '#d0380e') if lava else mix(self.c.water2, '#ffffff', .7)
                thing.add(patch(list(zip(xs, zs)), level[0] + .03), colour, plain=True, glow=lava)
