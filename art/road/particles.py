"""The sheet of small pictures for effects: white with soft alpha, tinted by the game.

Each is a formula over a square from -1 to 1 (x right, y up) that gives its alpha.
"""
import json
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np
from PIL import Image

from kit import build

CELL, COLUMNS, FINE, MARGIN = 128, 8, 3, .05
FAINTEST = .5 / 255                    # alpha that isn't rounded to none
SMOOTHED = 4                           # pixels by which a small copy may spread what can be seen
STRIPS = 8                             # between the places where an outline is measured
WORTHWHILE = .75                       # of the whole: a larger outline saves nothing
N = CELL * FINE
Y, X = np.mgrid[0:N, 0:N]
X, Y = (X + .5) / N * 2 - 1, 1 - (Y + .5) / N * 2
R, A = np.hypot(X, Y), np.arctan2(Y, X)


def ease(low, high, value):
    """0 below `low`, 1 above `high`, smooth between; `low` may be the greater one."""
    t = np.clip((value - low) / (high - low), 0, 1)
    return t * t * (3 - 2 * t)


def clouds(seed, first=3, layers=4):
    """Soft noise between 0 and 1."""
    rng, total = np.random.default_rng(seed), np.zeros((N, N))
    for k in range(layers):
        n = first * 2 ** k
        grid = rng.random((n + 2, n + 2))
        u, v = (X + 1) / 2 * n, (Y + 1) / 2 * n
        i, j = u.astype(int), v.astype(int)
        u, v = ease(0, 1, u - i), ease(0, 1, v - j)
        total += (grid[j, i] * (1 - u) * (1 - v) + grid[j, i + 1] * u * (1 - v) + grid[j + 1, i] * (1 - u) * v + grid[j + 1,
                i + 1] * u * v) / 2 ** k
    return total / 2


def shape(*corners, soft=.02):
    """A filled polygon; those that overlap leave a hole."""
    inside, near = np.zeros((N, N), bool), np.full((N, N), 9.)
    for (x0, y0), (x1, y1) in zip(corners, corners[1:] + corners[:1]):
        inside ^= ((y0 > Y) != (y1 > Y)) & (X < (x1 - x0) * (Y - y0) / (y1 - y0 + 1e-12) + x0)
        near = np.minimum(near, away((x0, y0), (x1, y1)))
    return ease(-soft, soft, np.where(inside, near, -near))


def away(a, b):
    """Distance to a line between two points."""
    dx, dy = b[0] - a[0], b[1] - a[1]
    t = np.clip(((X - a[0]) * dx + (Y - a[1]) * dy) / (dx * dx + dy * dy + 1e-12), 0, 1)
    return np.hypot(X - a[0] - t * dx, Y - a[1] - t * dy)


def line(*points, width=.06, soft=.03):
    return ease(width + soft, width, np.min([away(a, b) for a, b in zip(points[:-1], points[1:])], 0))


def ball(x, y, rx, ry=None, soft=.03):
    r = np.hypot((X - x) / rx, (Y - y) / (ry or rx))
    return ease(1 + soft / rx, 1 - soft / rx, r)


def rays(count, inner, outer, power=1, turn=0):
    """Edge of a star with `count` points."""
    wave = np.abs(((A - math.pi / 2 + turn) % (2 * math.pi / count)) / (math.pi / count) - 1) ** power
    return inner + (outer - inner) * wave


def petal():
    return ease(.02, -.02, np.hypot(X * (1.55 - .35 * Y),
                                    Y + .06) - .82 + .26 * np.exp(-(X / .13) ** 2) * (Y > 0)) * (.72 + .28 * ease(-.8, .6, Y))


def leaf():
    u, v = (X + Y) / 2 ** .5, (Y - X) / 2 ** .5
    blade = ease(.02, -.02, np.abs(v) - .42 * (1 - (u / .92) ** 2) * (1 - .25 * u))
    return blade * (1 - .45 * ease(.05, .02, np.abs(v))) * (np.abs(u) < .92) + line((-.62, -.62), (-.82, -.86), width=.03)


def magic():
    rings = np.exp(-((R - .9) / .025) ** 2) + np.exp(-((R - .66) / .02) ** 2)
    for turn in (0, math.pi):
        a = (A + math.pi / 2 + turn) % (2 * math.pi / 3) - math.pi / 3
        rings = np.maximum(rings, np.exp(-((R * np.cos(a) - .33) / .02) ** 2) * (R < .67))
    return rings


def crack():
    lines = [line(*[(L * t * math.cos(a + .5 * math.sin(k * 9 + 5 * t) * t),
                     L * t * math.sin(a + .5 * math.sin(k * 9 + 5 * t) * t)) for t in (0, .3, .55, .8, 1)], width=.012, soft=.05)
             * ease(L, L * .5, R) for k, (a, L) in enumerate(zip(np.arange(7) * .9, (.95, .6, .9, .7, .95, .55, .8)))]
    return np.max(lines, 0)


def heart():
    x, y = X * 1.36, Y * 1.36 + .14
    return ease(.03, -.03, np.hypot(x, y - .78 * np.sqrt(np.abs(x))) - .98)


def flame():
    x, y = X / 1.5, (Y + .1) / 1.5
    body = 1 - np.hypot(x * (1.25 + 1.3 * np.clip(y + .35, 0, 2)), (y + .28) * np.where(y > -.28, .62, 1.3)) / .56
    return ease(0, .45, body + (clouds(4, 4, 3) - .5) * .75 * ease(-.5, 0, y))


PICTURES = dict(
    # light
    glow=lambda: np.clip(1 - R, 0, 1) ** 2.2,
    dot=lambda: ball(0, 0, .8, soft=.08),
    spark=lambda: np.clip(np.exp(-np.abs(X * Y) * 90) * np.clip(1 - R, 0, 1) ** 1.3 + np.exp(-R * R * 60), 0, 1),
    star=lambda: ease(.03, -.03, R - rays(5, .40, .92, 1.5)),
    ring=lambda: np.exp(-((R - .74) / .07) ** 2) + .35 * ease(.2, .74, R) * (R < .74),
    trail=lambda: np.exp(-(Y / .3) ** 2) * ease(-1, .9, X) * ease(1, .9, X),
    streak=lambda: np.exp(-(Y / (.05 + .07 * ease(-1, .7, X))) ** 2) * ease(-1, .6, X) * ease(1, .8, X),
    lines=lambda: np.clip(np.sin(A * 13 + 3 * np.sin(A * 5)) * 2 - .9, 0, 1) * ease(.35, 1, R) * ease(1, .95, R),
    # smoke, fire, weather
    puff=lambda: ease(0, .42, 1 - R - .55 * clouds(1)) * (.75 + .25 * ease(-.6, .7, Y - X)),
    dust=lambda: np.max([ball(x, y, r, soft=.16)
                         for x, y, r in ((-.42, -.2, .36), (.1, -.1, .5), (.52, -.28, .3), (-.1, .22, .34))],
                         0) * (.7 + .3 * ease(-.5, .5, Y)),
    flame=flame,
    ember=lambda: ease(.35, .1, np.abs(X) * 1.2 + np.abs(Y) * .8 - .25 * clouds(7)),
    snow=lambda: np.exp(-(np.abs(R * np.sin((A % (np.pi / 3)) - np.pi / 6)) / .045) ** 2) * ease(.92, .82, R)
    + np.exp(-(np.abs(R * np.cos((A % (np.pi / 3)) - np.pi / 6) - .62) / .035) ** 2) * (np.abs((A % (np.pi / 3)) - np.pi / 6) < .3) + np.exp(-(R / .16) ** 2),
    drop=lambda: ease(0, .06, .52 - np.hypot(X * (1 + np.clip(Y + .1, 0, 1) * 2.6), (Y + .2) * np.where(Y > -.2, .52, 1))),
    bubble=lambda: ease(.92, .86, R) * (.12 + .8 * ease(.62, .9, R)) + .9 * ball(-.34, .4, .16, .11, .05),
    leaf=leaf,
    # of places and pickups
    petal=petal,
    feather=lambda: (lambda u, v: ease(.03, -.03,
                                       np.abs(v) - .3 * np.maximum(1 - u * u,
                                                                   0) ** .7) * (np.abs(u) < .95) * (.65 + .35 * np.cos(u * 26 + np.abs(v) * 18)))((X + Y) / 2 ** .5, (Y - X + .25 * X * X) / 2 ** .5),
    note=lambda: np.maximum.reduce([ball(-.38, -.52, .27, .2), ball(.42, -.38, .27, .2),
                                    line((-.15, -.5), (-.15, .62), width=.055), line((.65, -.36), (.65, .76), width=.055),
                                    shape((-.2, .46), (.7, .6), (.7, .86), (-.2, .72))]),
    heart=heart,
    plus=lambda: np.maximum(shape((-.2, -.78), (.2, -.78), (.2, .78), (-.2, .78)),
                            shape((-.78, -.2), (.78, -.2), (.78, .2), (-.78, .2))),
    paper=lambda: shape((-.62, -.3), (.5, -.52), (.64, .34), (-.48, .54)) * (.6 + .4 * ease(-.2, .2, X + Y)),
    paw=lambda: np.maximum.reduce([ball(0, -.28, .44, .36), ball(-.58, .16, .17, .24), ball(-.22, .52, .17, .25),
                                   ball(.22, .52, .17, .25), ball(.58, .16, .17, .24)]),
    coin=lambda: ball(0, 0, .86) * (.55 + .45 * ease(.60, .66, R)) + .45 * ease(.02, -.02, R - rays(5, .2, .48, 1.5)),
    # blows
    slash=lambda: ease(0, .04, .95 - R) * ease(0, .16, np.hypot(X + .30, Y - .10) - .74) * ease(.1, .6,
            1.25 - np.abs(A - .1) * .62),
    hit=lambda: ease(.04, -.04, R - rays(9, .46, .92, 1.3, .2)),
    bolt=lambda: line(*[(.24 * x, y) for x, y in zip((0, 1, -.6, .7, -1, .5, -.8, .6, 0), np.linspace(-.95, .95, 9))], width=.03,
                      soft=.07),
    shard=lambda: ease(0, .03, .85 - np.abs(X) * 2.6 - np.abs(Y)) * (.6 + .4 * (X > 0)),
    crack=crack,
    magic=magic,
    swirl=lambda: np.clip(np.cos(A * 2 - 9 * R ** .7) * 1.6 - .3, 0, 1) * ease(.95, .7, R) * ease(0, .25,
            R) + np.exp(-(R / .16) ** 2),
    arrow=lambda: np.maximum(shape((-.8, -.5), (0, .12), (.8, -.5), (.8, -.1), (0, .55), (-.8, -.1)), 0))


def blank_borders(alpha):
    """How many rows and columns show nothing: left, top, right, bottom. What isn't drawn costs no time."""
    rows, columns = (np.flatnonzero(alpha.max(axis) >= FAINTEST) for axis in (1, 0))
    ends = columns[0], rows[0], CELL - 1 - columns[-1], CELL - 1 - rows[-1]
    return [max(int(end) - SMOOTHED, 0) for end in ends]


def outline(alpha):
    """How many pixels are blank on the left and on the right, at even heights from the top to the bottom of what isn't. Straight
    lines from one to the next leave out most of what is blank: half of a crescent's square. Empty if that is little."""
    left, top, right, bottom = blank_borders(alpha)
    heights = np.linspace(top, CELL - bottom, STRIPS + 1)
    rows = list(zip(*(side(seen, heights) for seen in (alpha >= FAINTEST, alpha[:, ::-1] >= FAINTEST))))
    widths = [CELL - sum(row) for row in rows]
    area = sum(a + b for a, b in zip(widths, widths[1:])) / 2 / STRIPS
    return rows if area < WORTHWHILE * (CELL - left - right) else []


def side(seen, heights):
    """The left side of an outline: as far to the right as what can be seen allows."""
    strip = heights[1] - heights[0]
    first = np.where(seen.any(1), seen.argmax(1), CELL) - 1                # smoothing draws in the pixel beside it
    ends = [min(first[int(max(high - strip, 0)):int(high + strip) + 1]) for high in heights]
    for i, high in enumerate(heights):                                     # from a safe place as far as its neighbours let it go
        room = CELL / 2
        for y, most in enumerate(first):
            for edge in (y, y + 1):
                share, other = abs(edge - high) / strip, i + (1 if edge > high else -1)
                if share < .999 and 0 <= other <= STRIPS:
                    room = min(room, (most - share * ends[other]) / (1 - share))
        ends[i] = max(ends[i], room)
    return [max(math.floor(end), 0) for end in ends]


class Sheet:
    """All pictures in rows of eight; effects.json beside it says where each lies."""

    def save(self, path):
        rows = -(-len(PICTURES) // COLUMNS)
        pixels = np.full((rows * CELL, COLUMNS * CELL, 4), 255, np.uint8)
        pixels[..., 3] = 0
        places, blank, outlines = {}, {}, {}
        edge = ease(0, MARGIN, 1 - np.maximum(np.abs(X), np.abs(Y)))       # nothing touches the neighbours
        for i, (name, draw) in enumerate(PICTURES.items()):
            alpha = (np.clip(draw(), 0, 1) * edge).reshape(CELL, FINE, CELL, FINE).mean((1, 3))
            x, y = i % COLUMNS * CELL, i // COLUMNS * CELL
            pixels[y:y + CELL, x:x + CELL, 3] = np.round(alpha * 255)
            places[name] = [x, y, CELL, CELL]
            blank[name] = blank_borders(alpha)
            if ends := outline(alpha):
                outlines[name] = ends
        Image.fromarray(pixels).save(path)
        table = dict(scale=1, sprites=places, blank=blank, outline=outlines)
        pathlib.Path(path).with_suffix('.json').write_text(json.dumps(table, indent=0))


if __name__ == '__main__':
    build.main({'pictures/effects.png': Sheet})
