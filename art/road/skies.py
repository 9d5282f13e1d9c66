"""Skies: a dome with the far land painted onto it in layers, like a paper theatre.

Places on it are degrees: azimuth (0 straight ahead, positive to the models' +X) and elevation above the horizon.
The game keeps the origin at the camera's place (not its turn), draws the sky without haze and behind all else.
"""
import json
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

FAR = 117           # metres; each further layer stands a little nearer
BELOW = -4          # elevation to which the land's feet reach, sunk in the haze


LIGHTS = json.loads(pathlib.Path(__file__).with_name('lights.json').read_text(encoding='utf-8'))


class Sky(Thing):
    """The sky of a theme in its own light, or in one of lights.json. The land is painted in the theme's own colours, and then
    tinted for the light. Clouds go into a model of their own, because a level may lift or hide them."""

    def __init__(self, theme, light=None):
        super().__init__()
        self.theme, self.radius, self.clouds = theme, FAR, Thing()
        self.light = LIGHTS[theme][light] if light else {}
        self.stops, self.haze = self.light.get('sky', DATA[theme]['sky']), self.light.get('haze', DATA[theme]['haze']['colour'])
        self.night, self.tinted = self.light.get('moon', False), False
        # Below the dome's foot the game shows the same colour by itself.
        stops = [(BELOW * 2, self.haze), *map(tuple, self.stops), (90, self.stops[-1][1])]
        around = np.linspace(0, 360, 37)
        for (low, a), (high, b) in zip(stops[:-1], stops[1:]):
            for left, right in zip(around[:-1], around[1:]):
                self.quad([(left, low), (right, low), (right, high), (left, high)], [a, a, b, b])
        self.radius = FAR - .8
        if self.night:
            stars(self, 260, 3, '#fff6d8')
            self.nearer()
            self.disc(7, 7, 3.2, mix(self.air(7), '#fff6d8', .45), 'air')
            self.nearer()
            self.disc(7, 7, 1.5, '#fffbe6')
        self.tinted = bool(light)

    def in_this_light(self, colours, points):
        """Colours of the land under this light; its feet sink into this haze."""
        sunk = np.clip(1 - np.array([elevation for _, elevation in points]) / 2.5, self.light.get('veil', .12), 1)[:, None]
        return colours * rgb(self.light['tint']) * (1 - sunk) + rgb(self.haze) * sunk

    def at(self, azimuth, elevation):
        a, e = math.radians(azimuth), math.radians(elevation)
        return (self.radius * math.sin(a) * math.cos(e), self.radius * math.sin(e), self.radius * math.cos(a) * math.cos(e))

    def triangles_of(self, points, triangles, colours, into=None):
        """Triangles over the corners (azimuth, elevation), seen from inside. Wide ones are split, to follow the round."""
        points, colours, waiting, done = list(points), [rgb(k) for k in colours], list(triangles), []
        middles = {}
        while waiting:
            t = waiting.pop()
            wide, i = max((max(abs(p - q) for p, q in zip(points[t[i]], points[t[i - 1]])), i) for i in range(3))
            if wide <= 5 or self.radius == FAR:
                done.append(t)
                continue
            a, b, c = t[i - 1], t[i], t[i - 2]
            key = min(a, b), max(a, b)
            if key not in middles:
                middles[key] = len(points)
                points.append(tuple((p + q) / 2 for p, q in zip(points[a], points[b])))
                colours.append((colours[a] + colours[b]) / 2)
            waiting += [(a, middles[key], c), (middles[key], b, c)]
        corners = np.array([self.at(*p) for p in points])
        t = np.array(done)
        a, b, c = (corners[t[:, i]] for i in range(3))
        inward = (np.cross(b - a, c - a) * a).sum(1) < 0
        t[~inward] = t[~inward][:, ::-1]
        colours = self.in_this_light(np.array(colours), points) if self.tinted else np.array(colours)
        (into or self).glowing.append((corners, -corners / self.radius, colours, t))

    def quad(self, points, colours):
        self.triangles_of(points, [(0, 1, 2), (0, 2, 3)], colours)

    def nearer(self):
        self.radius -= .4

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

    def air(self, elevation):
        """Colour of the open sky there, as it must be painted to look so in this light."""
        stops = self.stops
        tone = np.array([np.interp(elevation, [s[0] for s in stops], [rgb(s[1])[i] for s in stops]) for i in range(3)])
        if self.tinted:
            veil = self.light.get('veil', .12)
            tone = np.clip((tone - rgb(self.haze) * veil) / (1 - veil) / rgb(self.light['tint']), 0, 1)
        return '#' + ''.join(f'{round(255 * v):02x}' for v in tone)

    def disc(self, azimuth, elevation, radius, colour, edge=None, sides=20):
        """A round in one colour, or fading towards `edge`; the edge 'air' melts into the sky."""
        rim = [(azimuth + radius * math.cos(i * 2 * math.pi / sides), elevation + radius * math.sin(i * 2 * math.pi / sides))
               for i in range(sides)]
        self.triangles_of([(azimuth, elevation)] + rim, [(0, 1 + i, 1 + (i + 1) % sides) for i in range(sides)],
                          [colour] + [self.air(p[1]) if edge == 'air' else edge or colour for p in rim])

    def cloud(self, azimuth, elevation, size, low, high):
        """Flat-bottomed cloud of four rounds."""
        for x, y, r in ((-1.7, .1, .75), (-.6, .55, 1.05), (.7, .35, .9), (1.7, .05, .6)):
            rim = [(azimuth + size * (x + r * math.cos(a)), elevation + size * max(y + r * math.sin(a), 0))
                   for a in np.arange(0, 6.28, .63)]
            top = elevation + size * 1.6
            colours = [mix(low, high, min(1, (p[1] - elevation) / (top - elevation))) for p in rim]
            self.triangles_of([(azimuth + size * x, elevation + size * max(y, .1))] + rim,
                              [(0, 1 + i, 1 + (i + 1) % 10) for i in range(10)], [mix(low, high, .55)] + colours, self.clouds)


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
        sky.cut([(-w, BELOW), (w, BELOW), (w * .45, h * .52), (w * .16, h), (-.1 * w, h * .94), (-.5 * w, h * .42)], low, high,
                (a, 0))
        if cap:
            sky.cut([(-.24 * w, h * .74), (-.1 * w, h * .66), (.02 * w, h * .76), (.14 * w, h * .64), (.29 * w, h * .78),
                     (.16 * w, h), (-.1 * w, h * .94)], mix(high, cap, .75), cap, (a, .02))


def castle(sky, a, e, size, wall, wall2, roof, roof2):
    """Fairy-tale castle: towers as (across, half width, height)."""
    sky.nearer()
    sky.cut([(-2.2, -1), (2.2, -1), (2.2, 1.3), (-2.2, 1.3)], wall, wall2, (a, e), size)
    for x, w, h in ((-2.1, .42, 2.1), (2.0, .45, 2.4), (-1.0, .38, 2.9), (.95, .36, 3.3), (0, .55, 3.9)):
        sky.radius -= .05
        sky.cut([(-w, -1), (w, -1), (w, h), (-w, h)], wall, wall2, (a + x * -size, e), size)
        sky.cut([(-w * 1.35, h), (w * 1.35, h), (0, h + w * 3.1)], roof, roof2, (a + x * -size, e), size)


def meadow(c, light=None):
    s = Sky('meadow', light)
    s.nearer()
    if not s.night and light != 'rain':
        s.disc(*((-8, 5.6, 3) if light else (-9.5, 9.5, 1.5)), '#fffdf0', sides=24)
    s.nearer()
    for a, e, size in ((13, 7.6, 1.5), (-3.5, 9.6, 1.0), (-21, 6.5, 1.4), (30, 6, 1.8), (60, 8, 2.4), (100, 7, 2), (150, 9, 2.6),
                       (200, 8, 2), (250, 7, 2.5), (300, 9, 2)):
        s.cloud(a, e, size, '#d5eefb', '#ffffff')
    peaks(s, [(24, 9, 7.2), (11.5, 7, 5.0), (-12, 8, 6.0), (-25, 10, 7.6), (70, 14, 7), (130, 12, 6), (190, 14, 7), (260, 12, 6),
              (310, 12, 7)], '#cdeaf8', '#8fc2ea', '#ffffff')
    s.ridge(waves(4, 1.4, 3.4), '#cfeefa', '#a5dccb')
    castle(s, .6, 1.9, 1.05, '#cfe6f0', '#fbfdff', '#e98a86', '#f2665e')
    s.ridge(waves(9, .8, 2.4), '#d2f0e4', '#a3e0a4', 2)
    return s


def temple(sky, a, e, size, tiers, wall, wall2, roof, roof2, light):
    """Tower with curved roofs and lit windows."""
    sky.nearer()
    w, y = 1.5, 0
    for k in range(tiers):
        sky.radius -= .05
        sky.cut([(-w * .62, y - .3), (w * .62, y - .3), (w * .62, y + .75), (-w * .62, y + .75)], wall, wall2, (a, e), size)
        for x in (-.36, 0, .36):
            sky.cut([(x * w - .1, y + .12), (x * w + .1, y + .12), (x * w + .1, y + .42), (x * w - .1, y + .42)], light, light,
                    (a, e + .001), size)
        sky.cut([(-w * 1.12, y + .78), (-w * .7, y + .62), (w * .7, y + .62), (w * 1.12, y + .78), (w * .5, y + 1.12),
                 (-w * .5, y + 1.12)], roof, roof2, (a, e + .002), size)
        y, w = y + 1.1, w * .84
    sky.cut([(-.07, y), (.07, y), (0, y + .9)], roof, roof2, (a, e), size)


def cherry(c, light=None):
    s = Sky('cherry', light)
    s.nearer()
    if not light:
        s.disc(-3.4, 6.4, 5.6, '#ffe7cf', '#ffc3bd', 28)
        s.nearer()
        s.disc(-3.4, 6.4, 3.9, '#fff6dc', '#ffeccb', 28)
    s.nearer()
    for a, e, size in ((-9.5, 6.2, 1.2), (6, 8.8, 1.1), (15, 6.4, 1.6), (-24, 8, 1.7), (50, 7, 2.2), (95, 8, 2), (140, 7, 2.4),
                       (190, 9, 2), (240, 7, 2.4), (290, 8, 2), (325, 9, 1.8)):
        s.cloud(a, e, size, '#ffb9b4', '#ffe3dc')
    peaks(s, [(15, 12, 7.0), (75, 16, 8), (135, 13, 7), (200, 15, 8), (265, 13, 7), (318, 12, 6.4), (-22, 10, 5)], '#f9c0cf',
          '#a986d0', '#ffe6ee')
    s.ridge(waves(5, 1.2, 3.4), '#f9c4cf', '#c795d2')
    temple(s, 1.2, 2.2, .92, 5, '#b985c4', '#c9a0d0', '#7a5ab0', '#9a78c8', '#ffe08a')
    temple(s, -9, 2.0, .6, 3, '#c795cc', '#d3abd6', '#9473bc', '#ae8ccc', '#ffe6a0')
    s.ridge(waves(12, .8, 2.5), '#f5bfd0', '#dc94c4', 2)
    s.nearer()
    for a, e, r in ((-6, 9, .16), (3.6, 8.2, .2), (8.5, 10.3, .14), (-12, 10.6, .2), (5.5, 11.2, .12), (-1.8, 10.8, .14),
                    (12, 8.9, .16), (-16, 7.5, .14)):
        s.cut([(-.7, -1), (.7, -1), (1, .6), (0, 1.1), (-1, .6)], '#ff9a4e', '#ffe9a0', (a, e), r)
    return s


def stars(sky, count, seed, colour):
    rng = np.random.default_rng(seed)
    for a, e, r in zip(rng.uniform(0, 360, count), rng.uniform(7, 60, count), rng.uniform(.05, .13, count)):
        sky.cut([(0, -1), (.3, 0), (0, 1), (-.3, 0)], colour, colour, (a, e), r * 1.6)


def rounded(line, times=2):
    """The line with its corners cut, again and again."""
    line = np.array(line, float)
    for _ in range(times):
        cut = np.stack([.75 * line[:-1] + .25 * line[1:], .25 * line[:-1] + .75 * line[1:]], 1).reshape(-1, 2)
        line = np.r_[line[:1], cut[1:-1], line[-1:]]
    return line


def smoke(sky, line, radii, billows=9):
    """A plume that drifts along a line, lit by the fire where it begins. Each billow is lighter above, so that it
    stands out from the one behind; the last ones melt into the air."""
    rng, shares = np.random.default_rng(4), np.linspace(0, 1, len(line))
    for share in np.linspace(1, 0, billows):
        x, y, r = (np.interp(share, shares, values) for values in (*zip(*line), radii))
        r *= rng.uniform(.85, 1.15)
        low, high = (mix(mix(near, far, min(share * 2.2, 1)), sky.air(y), max(share - .3, 0) * 1.25)
                     for near, far in (('#8a3a40', '#43233f'), ('#d0694a', '#6b3a58')))
        for dx, dy, size in ((rng.uniform(-.7, -.4), rng.uniform(.2, .5), .62), (rng.uniform(.4, .7), rng.uniform(-.3, .3), .66), (0, 0, 1)):
            sky.radius -= .02
            angles = np.arange(16) * math.pi / 8
            rim = [(x + r * (dx + size * math.cos(a)), y + r * (dy + size * .92 * math.sin(a))) for a in angles]
            sky.triangles_of([(x + r * dx, y + r * dy)] + rim, [(0, 1 + i, 1 + (i + 1) % 16) for i in range(16)],
                             [low] + [mix(low, high, max(math.sin(a + .4), 0) ** 1.5) for a in angles])


def volcano(c, light=None):
    s = Sky('volcano', light)
    s.nearer()
    if not light:
        stars(s, 130, 8, '#ffd9b0')
        s.nearer()
        s.disc(0, 7.5, 8.5, '#ff9a3e', 'air', 28)
    for a, e, size in ((-15, 8.4, 1.3), (17, 9, 1.5), (60, 8, 2), (150, 9, 2.4), (240, 8, 2.2), (310, 9, 2)):
        s.cloud(a, e, size, '#a2483f', '#6e3348')
    s.nearer()
    smoke(s, [(.1, 8.6), (.2, 10.2), (1.6, 12.2), (5, 14), (10, 15.2), (16, 15.8)], [.9, 1.5, 2.2, 2.8, 3, 2.4])
    w, h = 11, 8.4                                                        # the volcano straight ahead
    s.nearer()
    s.cut([(-w, BELOW), (w, BELOW), (w * .5, 2.6), (w * .2, 6.2), (w * .13, h), (w * .03, h - .5), (-w * .05, h - .35),
           (-w * .12, h), (-w * .24, 5.6), (-w * .55, 2.2)], '#a84a3c', '#4a2440')
    s.radius -= .3
    s.cut([(-1.3, h + .02), (-.55, h - .35), (.33, h - .5), (1.4, h + .02), (.4, h + .5), (-.5, h + .4)], '#ffdf6a', '#ffb03a')
    for stream in ([(-.9, h - .1), (-1.2, 7.0), (-2.4, 5.6), (-2.2, 4.2), (-4.0, 2.6), (-4.8, -.5)],
                   [(.4, h - .4), (.7, 6.6), (.2, 5.2), (1.2, 3.6), (.9, 1.6), (1.8, -.8)],
                   [(1.0, h - .2), (1.9, 6.4), (2.6, 5.0), (4.2, 3.4), (4.6, 1.6), (6.0, -.6)]):
        stream = rounded(stream)
        for k, ((x0, y0), (x1, y1)) in enumerate(zip(stream[:-1], stream[1:])):
            half, next_half = .20 + .016 * k, .216 + .016 * k
            s.quad([(-(x0 - half), y0), (-(x0 + half), y0), (-(x1 + next_half), y1), (-(x1 - next_half), y1)],
                   [mix('#ffc44a', '#ff7a28', place / len(stream)) for place in (k, k, k + 1, k + 1)])
    peaks(s, [(17, 9, 5.4), (-15, 8, 4.8), (-27, 9, 6.5), (70, 14, 7), (125, 12, 6), (190, 15, 8), (255, 12, 6), (305, 12, 7)],
          '#b04c3c', '#572a45')
    s.ridge(waves(21, 1.0, 3.2), '#b44f3c', '#74353f', 3)
    for a, w, h in ((7.5, .5, 4.6), (8.6, .7, 5.6), (9.9, .45, 4.9), (-7.6, .55, 5.0), (-8.8, .4, 4.2), (11, .4, 4.0)):
        s.radius -= .05
        s.cut([(-w, 0), (w, 0), (w, h - 1), (w * 1.3, h - .9), (w * 1.3, h - .5), (0, h + .6), (-w * 1.3, h - .5),
               (-w * 1.3, h - .9), (-w, h - 1)], '#8a3c3e', '#452540', (a, 0))
        s.cut([(-.1, h - 1.9), (.1, h - 1.9), (.1, h - 1.4), (-.1, h - 1.4)], '#ffc04a', '#ffd97a', (a, 0))
    s.ridge(waves(33, .6, 2.2), '#b9523f', '#8c3f40', 2)
    return s


def aurora(sky, line, height, colour):
    """A curtain of light over a line of (azimuth, elevation), strongest at its foot."""
    sky.nearer()
    for (a, e), (b, f) in zip(line[:-1], line[1:]):
        foot = [mix(sky.air(y), colour, .55) for y in (e, f)]
        sky.quad([(a, e), (b, f), (b, f + height * .3), (a, e + height * .3)],
                 [*foot, mix(sky.air(f + height * .3), colour, .3), mix(sky.air(e + height * .3), colour, .3)])
        sky.quad([(a, e + height * .3), (b, f + height * .3), (b, f + height), (a, e + height)],
                 [mix(sky.air(e + height * .3), colour, .3), mix(sky.air(f + height * .3), colour, .3), sky.air(f + height),
                  sky.air(e + height)])


def snow(c, light=None):
    s = Sky('snow', light)
    s.nearer()
    if light != 'storm':
        s.tinted = False                                                      # it shines by itself
        aurora(s, [(a, 8.2 + 1.3 * math.sin(a * .35)) for a in range(-36, 37, 3)], 7, '#8ff5d6')
        aurora(s, [(a, 10.6 + 1.1 * math.sin(a * .3 + 2)) for a in range(-36, 37, 3)], 6, '#c7a6ff')
        s.tinted = bool(light)
    s.nearer()
    for a, e, size in ((-14, 6.4, 1.3), (17, 7.4, 1.5), (48, 7, 2), (95, 8, 2), (140, 7, 2.2), (190, 9, 2), (240, 7, 2.2),
                       (290, 8, 2), (325, 8, 1.8)):
        s.cloud(a, e, size, '#d3e8f7', '#ffffff')
    peaks(s, [(13, 8, 7.2), (24, 9, 8.6), (-9.5, 7, 6.2), (5, 7, 5.2), (66, 14, 8), (125, 12, 7), (185, 14, 8), (250, 13, 7),
              (300, 12, 7), (-24, 10, 5)], '#d5e9f6', '#8fb4dc', '#ffffff')
    s.ridge(waves(14, 1.0, 2.8), '#e0f0fa', '#b5d3ea')
    castle(s, 0, 1.8, 1.0, '#b5dcf2', '#f4fcff', '#6fa8e0', '#9fd0f6')
    s.ridge(waves(19, .6, 2.0), '#e6f3fb', '#d2e6f4', 2)
    return s


def royal(c, light=None):
    s = Sky('royal', light)
    s.nearer()
    for a, e, size in ((-13, 8, 1.4), (14, 9, 1.2), (45, 7, 2), (100, 8, 2), (150, 7, 2.4), (205, 9, 2), (260, 7, 2.4), (315, 8, 2)):
        s.cloud(a, e, size, '#f4e4d0', '#ffffff')
    s.ridge(waves(7, 1.6, 3.6), '#eeeadc', '#b4cfe0')
    for a, size in ((-17, .7), (16, .75), (-9, 1), (9.5, 1), (90, 1), (180, 1.2), (270, 1)):
        castle(s, a, 1.2, size, '#dcdcec', '#ffffff', '#6a8ad8', '#4a6ad0')
    castle(s, 0, 1.6, 1.75, '#e8dcc8', '#ffffff', '#e8a828', '#ffd860')
    s.ridge(waves(2, .6, 1.8), '#f0ecdc', '#a0d4b0', 2)
    return s


SKIES = dict(meadow=meadow, cherry=cherry, volcano=volcano, snow=snow, royal=royal)


def makers():
    files = {}
    for theme, make in SKIES.items():
        for light in (None, *LIGHTS[theme]):
            ending = f'_{light}' if light else ''
            files[f'models/road/{theme}/sky{ending}.glb'] = lambda make=make, c=PALETTES[theme], light=light: make(c, light)
            files[f'models/road/{theme}/clouds{ending}.glb'] = lambda make=make, c=PALETTES[theme], light=light: make(c, light).clouds
    return files


if __name__ == '__main__':
    build.main(makers())
