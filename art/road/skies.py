"""Skies: a dome with the far land painted onto it in layers, like a paper theatre.

Places on it are degrees: azimuth (0 straight ahead, positive to the models' +X) and elevation above the horizon.
The game keeps the origin at the camera's place (not its turn), draws the sky without haze and behind all else.
"""
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

from forms import _ears
from kit import build
from kit.colours import mix, rgb
from thing import Thing
from themes import DATA, PALETTES

FAR = 116           # metres; each further layer stands a little nearer
BELOW = -4          # elevation to which the land's feet reach, sunk in the haze


class Sky(Thing):
    def __init__(self, theme):
        super().__init__()
        self.theme, self.radius = theme, FAR
        self.haze = DATA[theme]['haze']['colour']
        stops = [(-90, self.haze), (BELOW * 2, self.haze)] + [tuple(s) for s in DATA[theme]['sky']] + [(90, DATA[theme]['sky'][-1][1])]
        around = np.linspace(0, 360, 37)
        for (low, a), (high, b) in zip(stops[:-1], stops[1:]):
            for left, right in zip(around[:-1], around[1:]):
                self.quad([(left, low), (right, low), (right, high), (left, high)], [a, a, b, b])

    def at(self, azimuth, elevation):
        a, e = math.radians(azimuth), math.radians(elevation)
        return (self.radius * math.sin(a) * math.cos(e), self.radius * math.sin(e), self.radius * math.cos(a) * math.cos(e))

    def triangles_of(self, points, triangles, colours):
        """Both faces are not needed: it is only seen from inside."""
        corners = np.array([self.at(*p) for p in points])
        t = np.array(triangles)
        a, b, c = (corners[t[:, i]] for i in range(3))
        inward = (np.cross(b - a, c - a) * a).sum(1) < 0
        t[~inward] = t[~inward][:, ::-1]
        self.glowing.append((corners, -corners / self.radius, np.array([rgb(k) for k in colours]), t))

    def quad(self, points, colours):
        self.triangles_of(points, [(0, 1, 2), (0, 2, 3)], colours)

    def nearer(self):
        self.radius -= 1.5

    def ridge(self, heights, low, high, step=4):
        """A range of hills all round; `heights(azimuth)` is its upper edge."""
        self.nearer()
        edge = [(a, heights(a)) for a in np.arange(0, 361, step)]
        for (a, ha), (b, hb) in zip(edge[:-1], edge[1:]):
            self.quad([(a, BELOW), (b, BELOW), (b, hb), (a, ha)], [low, low, high, high])

    def cut(self, outline, low, high, at=(0, 0), size=1, flip=1):
        """A flat shape from (across, up), anticlockwise, its colour running from `low` below to `high` above."""
        points = [(at[0] - x * size * flip, at[1] + y * size) for x, y in outline]
        ups = [p[1] for p in points]
        shades = [mix(low, high, (u - min(ups)) / (max(ups) - min(ups) + 1e-9)) for u in ups]
        order = {tuple(p): i for i, p in enumerate(outline)}
        self.triangles_of(points, [[order[p] for p in t] for t in _ears(outline)], shades)

    def disc(self, azimuth, elevation, radius, colour, edge=None, sides=20):
        rim = [(azimuth + radius * math.cos(i * 2 * math.pi / sides), elevation + radius * math.sin(i * 2 * math.pi / sides)) for i in range(sides)]
        self.triangles_of([(azimuth, elevation)] + rim, [(0, 1 + i, 1 + (i + 1) % sides) for i in range(sides)], [colour] + [edge or colour] * sides)

    def cloud(self, azimuth, elevation, size, low, high):
        """Flat-bottomed cloud of four rounds."""
        for x, y, r in ((-1.7, .1, .75), (-.6, .55, 1.05), (.7, .35, .9), (1.7, .05, .6)):
            rim = [(azimuth + size * (x + r * math.cos(a)), elevation + size * max(y + r * math.sin(a), 0)) for a in np.arange(0, 6.28, .63)]
            top = elevation + size * 1.6
            colours = [mix(low, high, min(1, (p[1] - elevation) / (top - elevation))) for p in rim]
            self.triangles_of([(azimuth + size * x, elevation + size * max(y, .1))] + rim, [(0, 1 + i, 1 + (i + 1) % 10) for i in range(10)], [mix(low, high, .55)] + colours)


def waves(seed, low, high):
    """Heights that close after a full turn."""
    rng = np.random.default_rng(seed)
    parts = [(k, rng.uniform(0, 6.28), 1 / k ** .6) for k in (3, 5, 8, 13, 21)]

    def height(a):
        v = sum(w * math.sin(k * math.radians(a) + p) for k, p, w in parts) / sum(w for *_, w in parts)
        return low + (high - low) * (.5 + .75 * v)
    return height


def peaks(sky, places, low, high, cap=None):
    """Mountains (azimuth, width, height), with snow or fire on top."""
    for a, w, h in places:
        sky.nearer()
        sky.cut([(-w, BELOW), (w, BELOW), (w * .45, h * .52), (w * .16, h), (-.1 * w, h * .94), (-.5 * w, h * .42)], low, high, (a, 0))
        if cap:
            sky.cut([(-.24 * w, h * .74), (-.1 * w, h * .66), (.02 * w, h * .76), (.14 * w, h * .64), (.29 * w, h * .78), (.16 * w, h), (-.1 * w, h * .94)], mix(high, cap, .75), cap, (a, .02))


def castle(sky, a, e, size, wall, wall2, roof, roof2):
    """Fairy-tale castle: towers as (across, half width, height)."""
    sky.nearer()
    sky.cut([(-2.2, -1), (2.2, -1), (2.2, 1.3), (-2.2, 1.3)], wall, wall2, (a, e), size)
    for x, w, h in ((-2.1, .42, 2.1), (2.0, .45, 2.4), (-1.0, .38, 2.9), (.95, .36, 3.3), (0, .55, 3.9)):
        sky.radius -= .05
        sky.cut([(-w, -1), (w, -1), (w, h), (-w, h)], wall, wall2, (a + x * -size, e), size)
        sky.cut([(-w * 1.35, h), (w * 1.35, h), (0, h + w * 3.1)], roof, roof2, (a + x * -size, e), size)


def meadow(c):
    s = Sky('meadow')
    s.nearer()
    s.disc(-9.5, 9.5, 1.5, '#fffdf0', sides=24)
    s.nearer()
    for a, e, size in ((13, 7.6, 1.5), (-3.5, 9.6, 1.0), (-21, 6.5, 1.4), (30, 6, 1.8), (60, 8, 2.4), (100, 7, 2), (150, 9, 2.6), (200, 8, 2), (250, 7, 2.5), (300, 9, 2)):
        s.cloud(a, e, size, '#d5eefb', '#ffffff')
    peaks(s, [(24, 9, 7.2), (11.5, 7, 5.0), (-12, 8, 6.0), (-25, 10, 7.6), (70, 14, 7), (130, 12, 6), (190, 14, 7), (260, 12, 6), (310, 12, 7)], '#cdeaf8', '#8fc2ea', '#ffffff')
    s.ridge(waves(4, 1.4, 3.4), '#cfeefa', '#a5dccb')
    castle(s, .6, 1.9, 1.05, '#cfe6f0', '#fbfdff', '#e98a86', '#f2665e')
    s.ridge(waves(9, .8, 2.4), '#d2f0e4', '#a3e0a4', 2)
    return s


SKIES = dict(meadow=meadow)

if __name__ == '__main__':
    build.main({f'models/road/{theme}/sky.glb': lambda make=make, c=PALETTES[theme]: make(c) for theme, make in SKIES.items()})
