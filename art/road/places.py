"""Whole stretches of scenery, 50 m long, both sides of the road in one file, to be laid with any road piece.

The layouts are text, layouts/THEME.txt:

    place side_a              a word on it
    cottage L 6.6 8 10 1.1    thing, side as the runner sees it, metres away, metres ahead, turn, size
    scatter tuft 60 2.5 7     thing, how many, between which distances, size

A thing faces the road unless it is turned; `?` draws a turn. `place river on bridge` stands on the ground of that
road piece instead of the plain one.
"""
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

import distant
import props
from kit import build
from kit.colours import rgb
from land import LENGTH, RAVINES, Land
from themes import DATA, PALETTES

LAYOUTS = pathlib.Path(__file__).with_name('layouts')

# These throw no shadow worth drawing.
LIGHT = {'balloon', 'fence', 'flowers', 'tuft', 'pebbles', 'petals', 'lotus', 'foot_bridge', 'sky_lantern', 'arch',
         'lantern_string', 'palace', 'plaza', 'start_line',
         'ember_grass', 'crack', 'floe', 'bat', 'ship', 'boat', 'iceberg', 'pier', 'gull'}


class Place(distant.Scenery):
    """Scenery in the making."""

    def __init__(self, c, land=None, shade=True):
        super().__init__()
        self.c, self.land, self.shade, self.made = c, land or Land(c), shade, {}

    def prop(self, name):
        if name not in self.made:
            prop = props.PROPS[self.c.theme][name](self.c)
            self.made[name] = prop.shaded() if self.shade else prop
        return self.made[name]

    def lay(self, lines):
        """Lays what the lines of a layout say."""
        rng = np.random.default_rng(len(lines))
        for words in lines:
            if words[0] == 'scatter':
                self.scatter(words[1], int(words[2]), float(words[3]), float(words[4]), float(words[5]) if len(words) > 5
                             else 1, rng)
                continue
            name, side, away, ahead, turn, size = words + ['0', '1'][len(words) - 4:]
            side = dict(L=1, R=-1)[side]                                  # the models' +X is the runner's left
            turn = rng.uniform(0, 360) if turn == '?' else float(turn)
            self.stand(name, side * float(away), float(ahead), turn - 90 * side, float(size))
        return self

    def stand(self, name, x, z, turn=0, size=1):
        prop = self.prop(name)
        self.put(prop, (x, float(self.land.surface(x, z)), z), turn, size)
        whole = prop.freeze()
        spread = np.concatenate([part[0] for parts in whole.lists() for part in parts])
        low = spread[spread[:, 1] < 3]
        if len(low) and name not in LIGHT:
            self.shadow(x, z, size * np.percentile(np.hypot(low[:, 0], low[:, 2]), 88))

    def scatter(self, name, count, near, far, size, rng):
        """Small things strewn over both sides between two distances."""
        for _ in range(count):
            x, z = rng.uniform(near, far) * rng.choice([-1, 1]), rng.uniform(.3, LENGTH - .3)
            turn, own, height = rng.uniform(0, 360), size * rng.uniform(.8, 1.2), float(self.land.height(x, z))
            if height > -.2:                                              # not in the water
                self.put(self.prop(name), (x, height, z), turn, own)

    def shadow(self, x, z, radius, strength=.75):
        """Soft shadow on the ground, drawn out away from the sun."""
        away = -np.array(DATA[self.c.theme]['light']['towards'])[[0, 2]] * [-1, 1]
        away = away / np.linalg.norm(away)
        ways = [np.array([math.cos(a), math.sin(a)]) for a in np.arange(10) * math.pi / 5]
        rings = [[(x, z) + d * radius * (1 + .55 * max(d @ away, 0)) * reach for d in ways] for reach in (.72, 1.25)]
        points = np.array([(x, z)] + rings[0] + rings[1])
        height = self.land.height(points[:, 0], points[:, 1]) + .025
        share = np.array([strength] * 11 + [0] * 10)[:, None]
        colours = self.land.colour(points[:, 0], points[:, 1]) * (1 - share) + rgb(self.c.shadow) * share
        triangles = []
        for i in range(10):
            j = (i + 1) % 10
            triangles += [(0, 1 + j, 1 + i), (1 + i, 1 + j, 11 + j), (1 + i, 11 + j, 11 + i)]
        self.plain.append((np.c_[points[:, 0], height, points[:, 1]], np.tile([0., 1, 0], (21, 1)), colours, np.array(triangles)))


def layouts(theme):
    """The places of a theme: {name: (road piece on whose ground it stands, lines of words)}."""
    places = {}
    for line in (LAYOUTS / f'{theme}.txt').read_text(encoding='utf-8').splitlines():
        words = line.split()
        if words and words[0] == 'place':
            lines = []
            places[words[1]] = words[3] if words[2:3] == ['on'] else None, lines
        elif words:
            lines.append(words)
    return places


def make(theme, name, shade=True):
    """A place of a theme; without `shade` it is had in a moment, for whoever only measures it."""
    c = PALETTES[theme]
    piece, lines = layouts(theme)[name]
    return Place(c, Land(c, RAVINES.get(piece)), shade).lay(lines)


if __name__ == '__main__':
    build.main({f'models/road/{theme}/{name}.glb': lambda theme=theme, name=name: make(theme, name) for theme in PALETTES
                for name in layouts(theme)})
