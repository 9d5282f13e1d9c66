"""Whole stretches of scenery, 50 m long, both sides of the road in one file, to be laid with any road piece.

A layout is text: one thing a line, `name side distance ahead [turn] [size]`. Side is L or R as the runner sees it,
distance and ahead in metres; a thing faces the road unless it is turned. `?` draws a turn.
"""
import functools
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

import props
from forms import cone, patch
from kit import build
from kit.colours import rgb
from kit.solids import flat
from roads import LENGTH, ground_colour, ground_height
from themes import DATA, PALETTES
from thing import Thing


def shadow(t, c, x, z, radius, long=None, turn=0, strength=.75):
    """Soft shadow on the ground, drawn out away from the light."""
    away = -np.array(DATA[c.theme]['light']['from'])[[0, 2]] * [-1, 1]
    away = away / np.linalg.norm(away)
    rim, core = [], []
    for a in np.arange(10) * 2 * math.pi / 10:
        d = np.array([math.cos(a), math.sin(a)])
        reach = 1 + .55 * max(d @ away, 0)
        rim.append((x + d[0] * radius * reach * 1.25, z + d[1] * radius * reach * 1.25))
        core.append((x + d[0] * radius * reach * .72, z + d[1] * radius * reach * .72))
    points = np.array([(x, z)] + core + rim)
    height = ground_height(c.theme, points[:, 0], points[:, 1]) + .025
    colours = ground_colour(c, points[:, 0], points[:, 1])
    share = np.array([strength] * 11 + [0] * 10)[:, None]
    colours = colours * (1 - share) + rgb(c.shadow) * share
    triangles = []
    for i in range(10):
        j = (i + 1) % 10
        triangles += [(0, 1 + j, 1 + i), (1 + i, 1 + j, 11 + j), (1 + i, 11 + j, 11 + i)]
    t.plain.append((np.c_[points[:, 0], height, points[:, 1]], np.tile([0., 1, 0], (21, 1)), colours, np.array(triangles)))


class Place(Thing):
    """Scenery in the making."""

    def __init__(self, c, props):
        super().__init__()
        self.c, self.props, self.made = c, props, {}

    def prop(self, name):
        if name not in self.made:
            self.made[name] = self.props[name](self.c)
        return self.made[name]

    def lay(self, text, seed=1):
        rng = np.random.default_rng(seed)
        for line in text.strip().splitlines():
            words = line.split('#')[0].split()
            if not words:
                continue
            name, side, away, ahead = words[0], 1 if words[1] == 'L' else -1, float(words[2]), float(words[3])
            turn = words[4] if len(words) > 4 else '0'
            turn = rng.uniform(0, 360) if turn == '?' else float(turn)
            size = float(words[5]) if len(words) > 5 else 1
            self.stand(name, side * away, ahead, turn - 90 * side, size)
        return self

    def stand(self, name, x, z, turn=0, size=1):
        prop = self.prop(name)
        y = float(ground_height(self.c.theme, x, z))
        self.put(prop, (x, y, z), turn, size)
        whole = prop.freeze()
        spread = np.concatenate([p for p, *_ in whole.lit + whole.glowing])
        low = spread[spread[:, 1] < 3]
        if len(low) and name not in LIGHT:
            shadow(self, self.c, x, z, size * np.percentile(np.hypot(low[:, 0], low[:, 2]), 88))

    def scatter(self, name, count, near, far, seed, size=(.8, 1.2)):
        """Small things strewn over both sides between two distances."""
        rng = np.random.default_rng(seed)
        for _ in range(count):
            x = rng.uniform(near, far) * rng.choice([-1, 1])
            z = rng.uniform(.3, LENGTH - .3)
            self.put(self.prop(name), (x, float(ground_height(self.c.theme, x, z)), z), rng.uniform(0, 360), rng.uniform(*size))
        return self


LIGHT = {'balloon', 'fence', 'flowers', 'tuft', 'pebbles'}          # throw no shadow worth drawing

MEADOW_A = '''
cottage   L 6.6  8   8
fence     L 3.0  3
fence     L 3.0  5.1
fence     L 3.0  10.8
fence     L 3.0  12.9
bush      L 4.2  2.4 ?
sunflowers L 3.6 12.4
tree      L 4.8  16.5 ? 1.1
lantern   L 2.75 20
stall     L 4.2  24  10
tree      L 7.2  22  ? 1.2
barn      L 7.8  31  -20
haystack  L 4.6  30 ?
poplar    L 5.2  36  ? 1.1
poplar    L 5.6  39.5 ? 1.25
poplar    L 5.1  43  ?
bush      L 3.7  46.5 ?
windmill  L 14   47  30 1.5
tree      R 4.4  4  ? 1.15
bush      R 3.6  6.8 ?
well      R 4.6  10 20
lantern   R 2.75 7.4
cottage   R 7.4  17 -12 1.05
fence     R 3.0  14
fence     R 3.0  16.1
fence     R 3.0  18.2
flowers   R 3.4  15 ?
flowers   R 3.5  17.6 ?
tree      R 4.6  23 ? 1.2
cow       R 5.6  28 60
cow       R 7.8  31 -130
bale      R 4.3  33 70
bale      R 5.2  34.6 20
tree      R 4.9  39 ? 1
sign      R 2.9  41
lantern   R 2.75 33
tree      R 9    41 ? 1.4
bush      R 3.8  45 ?
tree      R 12   6 ? 1.5
tree      R 14   26 ? 1.5
poplar    R 11   29.5 ? 1.3
poplar    R 12.5 32 ? 1.4
tree      L 12   13 ? 1.4
tree      L 13   35 ? 1.5
balloon   R 10   38 0 1
'''


def meadow_a(c):
    place = Place(c, props.PROPS['meadow']).lay(MEADOW_A)
    return place.scatter('tuft', 60, 2.5, 7, 1).scatter('flowers', 14, 2.6, 5, 2).scatter('pebbles', 8, 2.5, 4, 3)


PLACES = dict(meadow=dict(side_a=meadow_a))

if __name__ == '__main__':
    build.main({f'models/road/{theme}/{name}.glb': lambda make=make, c=PALETTES[theme]: make(c)
                for theme, places in PLACES.items() for name, make in places.items()})
