"""Shapes of light for effects: white or nearly, to be tinted, see-through by the alpha of their corners.

The game draws them without light, best adding to what lies behind, and moves, turns and fades them.
"""
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

from forms import _ball
from kit import build
from kit.gltf import write_model


class Shine:
    """Corners with an alpha each; every face can be seen from both sides."""

    joints, clips, pivots = {}, [], {}
    parts = pieces = ['shine']
    notes = dict(shine=dict(outline=False, glow=True))

    def __init__(self):
        self.corners, self.alphas, self.triangles = [], [], []

    def face(self, *corners, back=True):
        """A triangle or a fan of them; each corner is ((x, y, z), alpha). Without `back` only its front is seen."""
        first = len(self.corners)
        for place, alpha in corners:
            self.corners.append(place)
            self.alphas.append(alpha)
        for i in range(1, len(corners) - 1):
            self.triangles += [(first, first + i, first + i + 1)] + [(first, first + i + 1, first + i)] * back

    def band(self, inner, outer):
        """A strip between two lines of ((x, y, z), alpha)."""
        for a, b, c, d in zip(inner[:-1], outer[:-1], outer[1:], inner[1:]):
            self.face(a, b, c, d)

    def build(self, _piece):
        alphas = np.clip(self.alphas, 0, 1)[:, None]
        corners = np.array(self.corners, float)
        return corners, np.tile([0., 1, 0], (len(corners), 1)), np.c_[np.ones((len(corners), 3)),
                                                                      alphas], None, np.array(self.triangles)

    def save(self, path):
        return write_model(self, path)


def around(radius, y=0, start=0, turn=2 * math.pi, steps=32, alpha=lambda t: 1):
    """Points of an arc round the upright axis, with alpha by the share of the way."""
    return [((radius * math.sin(start + turn * t), y, radius * math.cos(start + turn * t)), alpha(t))
            for t in np.linspace(0, 1, steps + 1)]


def bubble():
    """Shield round a hero, 1 m radius: bright edges on its far side, a breath of them before him."""
    s = Shine()
    points, faces = _ball(1)
    for order, edge, middle in ((1, .28, .06), (-1, .8, .1)):              # outside, inside
        for face in faces:
            corners = points[face[::order]]
            inner = corners + (corners.mean(0) - corners) * .16
            s.face(*[(tuple(p), middle) for p in inner], back=False)
            for i in range(3):
                j = (i + 1) % 3
                s.face((tuple(corners[i]), edge), (tuple(corners[j]), edge), (tuple(inner[j]), middle), (tuple(inner[i]), middle),
                       back=False)
    return s


def slash():
    """Crescent of a sword's blow, 1.5 m wide, level; its tail fades."""
    s = Shine()
    steps, turn, start = 22, math.radians(220), -math.radians(110)
    sharp = lambda t: t ** 1.3 * (1 - max(0, t - .92) / .08)
    width = lambda t: .5 * math.sin(math.pi * min(t * 1.02, 1) ** .8)
    outer = around(1.5, 0, start, turn, steps, sharp)
    ring = lambda share, alpha: [(((1.5 - width(t) * share) * math.sin(start + turn * t), .03 * share,
                                   (1.5 - width(t) * share) * math.cos(start + turn * t)), alpha * sharp(t))
                                   for t in np.linspace(0, 1, steps + 1)]
    s.band(ring(.3, 1), outer)
    s.band(ring(1, 0), ring(.3, 1))
    return s


def shock_wave():
    """Ring on the ground, 1 m radius, with a low wall of light; grows by scaling."""
    s = Shine()
    s.band(around(.45, .02, alpha=lambda t: 0), around(.93, .02, alpha=lambda t: .55))
    s.band(around(.93, .02, alpha=lambda t: .55), around(1, .02))
    s.band(around(1, .02), around(1.07, .3, alpha=lambda t: 0))
    return s


def magnet_ring():
    """Rings that draw inwards: three arcs with arrow heads, lying level."""
    s = Shine()
    for k in range(3):
        for radius, strong in ((1, 1), (.72, .6)):
            start, turn = k * 2 * math.pi / 3 + radius, math.radians(84)
            fade = lambda t, strong=strong: strong * math.sin(math.pi * t) ** .5
            s.band(around(radius - .035, 0, start, turn, 10, fade), around(radius + .035, 0, start, turn, 10, fade))
        a = k * 2 * math.pi / 3 + 1 + math.radians(42)
        at = lambda r, aside: (r * math.sin(a) + aside * math.cos(a), 0, r * math.cos(a) - aside * math.sin(a))
        s.face((at(.82, 0), 1), (at(1.0, .14), .7), (at(.95, 0), .9), (at(1.0, -.14), .7))
    return s


def speed_lines():
    """Streaks along Z round the hero, 6 m long, open in the middle."""
    s = Shine()
    rng = np.random.default_rng(5)
    for k in range(26):
        a, r = k * 2.39996, rng.uniform(1.1, 2.3)
        z, length, w = rng.uniform(-3, 1), rng.uniform(1.4, 3.2), rng.uniform(.02, .05)
        x, y, ax, ay = r * math.cos(a), 1 + r * math.sin(a), -math.sin(a) * w, math.cos(a) * w
        if y < .05:
            continue
        s.face(((x, y, z), 0), ((x + ax, y + ay, z + length * .6), .9), ((x, y, z + length), 0),
               ((x - ax, y - ay, z + length * .6), .9))
    return s


def heal_spiral():
    """Two ribbons that wind upwards, 2 m high."""
    s = Shine()
    for start in (0, math.pi):
        low, high = [], []
        for t in np.linspace(0, 1, 31):
            a, r = start + t * 3.4 * math.pi, .72 - .22 * t
            alpha = math.sin(math.pi * t) ** .8
            place = (r * math.sin(a), 2 * t, r * math.cos(a))
            low.append((place, 0))
            high.append(((place[0], place[1] + .17 * math.sin(math.pi * t), place[2]), alpha))
        s.band(low, high)
    return s


def pillar():
    """Column of light, 0.7 m radius and 3 m high, for a new level or a revival."""
    s = Shine()
    for radius, strong, high in ((.7, .5, 3), (.45, .75, 2.2)):
        s.band(around(radius, 0, steps=18, alpha=lambda t: strong * (.75 + .25 * math.cos(t * 6 * 2 * math.pi))),
               around(radius, high, steps=18, alpha=lambda t: 0))
    s.band(around(0, .02, steps=18, alpha=lambda t: .6), around(.95, .02, steps=18, alpha=lambda t: 0))
    return s


def rune_circle():
    """Magic circle lying on the ground, 1 m radius: rings, a six-pointed star and runes."""
    s = Shine()
    for inner, outer, strong in ((.94, 1, 1), (.84, .86, .8), (.5, .53, .8), (0, .5, .14)):
        s.band(around(inner, .02, alpha=lambda t: strong), around(outer, .02, alpha=lambda t: strong))

    def line(a, b, w=.016, strong=1):
        (x0, z0), (x1, z1) = a, b
        n = math.hypot(x1 - x0, z1 - z0) / w
        dx, dz = (z1 - z0) / n, -(x1 - x0) / n
        s.face(((x0 + dx, .02, z0 + dz), strong), ((x1 + dx, .02, z1 + dz), strong), ((x1 - dx, .02, z1 - dz), strong),
               ((x0 - dx, .02, z0 - dz), strong))
    spot = lambda r, a: (r * math.sin(a), r * math.cos(a))
    for k in range(6):
        line(spot(.84, k * math.pi / 3), spot(.84, (k + 2) * math.pi / 3))
        a = (k + .5) * math.pi / 3
        line(spot(.62, a - .05), spot(.74, a - .05), .02)
        line(spot(.74, a - .05), spot(.66, a + .09), .018)
        line(spot(.62, a + .08), spot(.68, a + .02), .018)
    return s


def _rings(*rings):
    s = Shine()
    for inner, outer, strong in rings:
        s.band(around(inner, .02, alpha=lambda t: strong), around(outer, .02, alpha=lambda t: strong))
    return s


def _spokes(s, count, corners, strong=1):
    """Repeats a flat outline of (across, outwards) corners round the middle."""
    for k in range(count):
        sin, cos = math.sin(2 * math.pi * k / count), math.cos(2 * math.pi * k / count)
        s.face(*(((out * sin + across * cos, .02, out * cos - across * sin), strong) for across, out in corners))
    return s


def stand_circle():
    """The ground that a hero holds: a ring with battlements, 1 m radius."""
    return _spokes(_rings((.78, .86, 1), (0, .78, .12)), 12, ((-.12, .85), (.12, .85), (.135, 1), (-.135, 1)))


def sun_circle():
    """Power gathering under a hero: a disc with rays, 1 m radius."""
    return _spokes(_rings((.52, .58, 1), (0, .52, .25)), 14, ((-.10, .62), (.10, .62), (0, 1)))


def flower_circle():
    """Where a pet works its magic: a blossom in a ring, 1 m radius."""
    return _spokes(_rings((.93, 1, 1), (0, .14, .9)), 6, ((0, .2), (.18, .52), (.14, .74), (0, .84), (-.14, .74), (-.18, .52)), .7)


def safe_arrows():
    """Road that is safe after a revival: three chevrons pointing ahead, 2 m across."""
    s = Shine()
    for z, strong in ((-1.1, .45), (-.2, .7), (.7, 1)):
        for side in (1, -1):
            s.face(*(((x * side, .02, z + ahead), strong) for x, ahead in ((0, .6), (1, -.2), (1, -.6), (0, .2))))
    return s


def target():
    """Mark on the lane where something will fall, 1 m across."""
    s = Shine()
    for inner, outer in ((.42, .5), (.2, .25)):
        s.band(around(inner, .03, steps=20), around(outer, .03, steps=20))
    for k in range(4):
        a = k * math.pi / 2
        at = lambda r, w: (r * math.sin(a) + w * math.cos(a), .03, r * math.cos(a) - w * math.sin(a))
        s.face((at(.3, 0), 1), (at(.62, .06), 1), (at(.62, -.06), 1))
    s.band(around(0, .02, steps=20, alpha=lambda t: .1), around(.42, .02, steps=20, alpha=lambda t: .45))
    return s


def burst():
    """Flat star of rays facing Z, 1 m radius, for behind what has just been won."""
    s = Shine()
    for k in range(12):
        a, r, w = k * math.pi / 6, 1 if k % 2 else .72, .11
        s.face(((0, 0, 0), .9), ((r * math.cos(a - w), r * math.sin(a - w), 0), 0), ((r * math.cos(a), r * math.sin(a), 0), .25),
               ((r * math.cos(a + w), r * math.sin(a + w), 0), 0))
    return s


def whirl():
    """Whirlwind, 2.4 m high: three bands that widen upwards; turn it."""
    s = Shine()
    for k in range(3):
        low, high = [], []
        for t in np.linspace(0, 1, 33):
            a, y = k * 2 * math.pi / 3 + t * 3.2 * math.pi, 2.4 * t
            r = .16 + .75 * t ** 1.3
            low.append(((r * math.sin(a), y, r * math.cos(a)), .1 * (1 - t)))
            high.append(((r * 1.05 * math.sin(a + .1), y + .24, r * 1.05 * math.cos(a + .1)), .85 * math.sin(math.pi * t) ** .7))
        s.band(low, high)
    return s


def lightning():
    """Bolt from 5 m up down to the origin, seen from all sides."""
    s = Shine()
    rng = np.random.default_rng(9)
    for turn in (0, math.pi / 2):
        left, right, glow_left, glow_right = [], [], [], []
        for k, y in enumerate(np.linspace(0, 5, 10)):
            x = 0 if k == 0 else rng.uniform(-.32, .32)
            put = lambda off: ((x + off) * math.cos(turn), y, (x + off) * math.sin(turn))
            w = .04 + .008 * k
            left.append((put(-w), 1))
            right.append((put(w), 1))
            glow_left.append((put(-w * 4), 0))
            glow_right.append((put(w * 4), 0))
        s.band(left, right)
        s.band(glow_left, [(p, .45) for p, _ in left])
        s.band([(p, .45) for p, _ in right], glow_right)
    return s


MAKERS = dict(bubble=bubble, slash=slash, shock_wave=shock_wave, magnet_ring=magnet_ring, speed_lines=speed_lines,
              heal_spiral=heal_spiral, pillar=pillar,
              rune_circle=rune_circle, stand_circle=stand_circle, sun_circle=sun_circle, flower_circle=flower_circle,
              safe_arrows=safe_arrows, target=target, burst=burst, whirl=whirl, lightning=lightning)

if __name__ == '__main__':
    build.main({f'models/effects/{name}.glb': make for name, make in MAKERS.items()})
