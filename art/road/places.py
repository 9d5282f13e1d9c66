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
from roads import LENGTH, ground_colour, ground_height, surface_height
from themes import DATA, PALETTES
from thing import Thing


def shadow(t, c, x, z, radius, long=None, turn=0, strength=.75):
    """Soft shadow on the ground, drawn out away from the light."""
    away = -np.array(DATA[c.theme]['light']['towards'])[[0, 2]] * [-1, 1]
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
        y = float(surface_height(self.c.theme, x, z))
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


LIGHT = {'balloon', 'fence', 'flowers', 'tuft', 'pebbles', 'petals', 'lotus', 'foot_bridge', 'sky_lantern', 'arch', 'lantern_string',
         'ember_grass', 'crack', 'floe', 'bat', 'ship', 'boat', 'iceberg', 'pier', 'gull'}          # throw no shadow worth drawing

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


CHERRY_A = '''
arch      L 0    4 90
teahouse  L 6.8  10  8
lantern   L 2.75 8   
azalea    L 4.0  14.8 ?
tree      L 4.9  16.8 ? 1.1
stall     L 4.3  21  8
parasol   L 6.8  22.5 10
stone_lantern L 3.2 24
tree      L 5.2  27  ? 1.25
shop      L 7.2  33.5 -14 1.05
lantern   L 2.75 31
stall     L 4.3  39.4 -10
tree      L 5.0  44 ? 1.1
azalea    L 3.8  47.4 ?
pagoda    L 15   44 20 1.2
tree      L 11   3  ? 1.4
tree      L 12.5 25 ? 1.5
tree      L 10.5 39 ? 1.3
lucky_cat R 4.7  9  0 1.05
stone_lantern R 3.2 6
stone_lantern R 3.2 12
tree      R 5.0  15.5 ? 1.15
lantern_string R 3.7 21.5 0
azalea    R 4.2  25.6 ?
foot_bridge R 9.9 28 90 1.15
koi_pole  R 5.6  33 70
lantern   R 2.75 30
tree      R 4.9  37.5 ? 1.1
lantern   R 2.75 43
bamboo    R 5.4  42
bamboo    R 6.2  45
lotus     R 9.2  18 ?
lotus     R 10.4 35 ? 1.3
lotus     R 9.4  42 ?
teahouse  R 15   19 0 1.1
tree      R 13.6 10 ? 1.4
tree      R 14   33 ? 1.5
tree      R 13.4 46 ? 1.3
sky_lantern R 8  12
sky_lantern L 9  30 0 1.2
sky_lantern R 13 40 0 .8
'''


def cherry_a(c):
    place = Place(c, props.PROPS['cherry']).lay(CHERRY_A)
    return place.scatter('petals', 34, 2.4, 7, 1)


VOLCANO_A = '''
arch      L 0    27 90
forge     L 5.9  7   6
brazier   L 3.6  3
brazier   L 3.6  11.4
rock      L 4.6  14.5 ?
crystals  L 3.9  18 ? 1.05
tree      L 6.2  20 ? 1.1
banner    L 3.7  22.4 20
columns   L 5.6  31 ? 1.1
cannon    L 4.9  35.5 25
tree      L 5.4  40 ? 1.2
brazier   L 3.6  38
rock      L 4.4  44 ? .8
crystals  L 5.8  46.5 ? 1.3
floe      L 9    6  ? 1.1
floe      L 10.4 13 ? 1.4
floe      L 9.2  22 ? 1.2
floe      L 10.6 31 ? .9
floe      L 9.4  38 ? 1.5
floe      L 10.2 45 ? 1.1
lava_fall L 14.4 20  0 1.2
tower     L 14   5   0 1.3
spire     L 14.5 36  ? 1.5
spire     L 17   46  ? 1.8
skull     R 4.9  5.5 20 1.1
ember_grass R 3.2 8 ?
spire     R 6.4  11.5 ? 1.1
banner    R 3.7  15 -20
gears     R 5.4  19.5 0
chain_pillar R 4.3 23.6 ?
tree      R 6.3  30.5 ? 1.2
brazier   R 3.6  33
crystals  R 4.4  36 ? 1.1
tower     R 7.4  40.5 0 1
rock      R 4.5  44 ?
columns   R 5.0  47.5 ?
forge     R 12   27 -10 1.2
spire     R 12   6  ? 1.5
spire     R 14   40 ? 1.9
columns   R 11   17 ? 1.6
bat       R 5    20 30
bat       L 6    34 -40 1.2
'''


def volcano_a(c):
    place = Place(c, props.PROPS['volcano']).lay(VOLCANO_A)
    return place.scatter('ember_grass', 60, 2.5, 7, 1).scatter('crack', 16, 3, 7, 2)


SNOW_A = '''
arch      L 0    47 90
cabin     L 6.6  7.5 8
drift     L 3.9  4 ?
lamp      L 2.75 11
pine      L 5.0  13.5 ? 1.1
sapling   L 3.8  15.6 ?
snowman   L 4.2  18.6 20
store     L 7.0  25 -6 1.05
fish_rack L 4.2  30.8 0
lamp      L 2.75 28
pine      L 5.4  35 ? 1.25
pine      L 7.4  37 ? 1.5
igloo     L 6.2  41.6 10
drift     L 4.2  45 ? 1.1
pine      L 11   2  ? 1.6
pine      L 12   15 ? 1.8
pine      L 10.5 19 ? 1.4
pine      L 13   32 ? 1.7
pine      L 11   45 ? 1.6
cabin     L 15   26 0 1.3
lamp      R 2.75 4
barrels   R 4.2  6.5 ?
penguin   R 3.9  10 30
penguin   R 4.6  10.9 -20 .8
mooring   R 5.3  9
pier      R 5.4  15.5 180
boat      R 7.9  19.6 90 1.1
ice       R 4.0  14.6 ?
lamp      R 2.75 21
fish_rack R 4.2  25 0 .9
boat      R 7.6  9.2 80 .9
mooring   R 5.3  30.5
ship      R 9.6  35 90 1.15
barrels   R 4.0  31 ? 1.05
lamp      R 2.75 38
sapling   R 3.7  41 ? 1.1
penguin   R 4.4  44 60
drift     R 3.9  47 ?
floe      R 9    3  ? 1.3
floe      R 12   13  ? 1.8
floe      R 7.2  27.5 ? .9
floe      R 16   24 ? 2.2
floe      R 9.4  45 ? 1.4
iceberg   R 17   12 ? 1.2
iceberg   R 22   42 ? 1.7
lighthouse R 19  28 0 1.15
gull      R 6    14 20
gull      R 9    36 -60
gull      L 5    42 100
'''


def snow_a(c):
    place = Place(c, props.PROPS['snow']).lay(SNOW_A)
    return place.scatter('sapling', 8, 3.5, 6, 4, (.5, .8))


PLACES = dict(meadow=dict(side_a=meadow_a), cherry=dict(side_a=cherry_a), volcano=dict(side_a=volcano_a), snow=dict(side_a=snow_a))


if __name__ == '__main__':
    build.main({f'models/road/{theme}/{name}.glb': lambda make=make, c=PALETTES[theme]: make(c)
                for theme, places in PLACES.items() for name, make in places.items()})
