"""The paving: three lanes of stones whose joints never meet across the road, cut and adorned in each place's manner.

It fills half of the screen. Its tones stay close together, so that what stands on it is seen first.
"""
import collections
import math

import numpy as np

from forms import patch
from kit.colours import mix, rgb
from kit.shapes import unit

HALF = 1.8          # paved to each side
LANE = 1.2
JOINT, SUNK = .022, -.028              # half the width of a joint, and its height
ON_TOP = .01        # of what is inlaid

# Metres: least and most length of a stone, of its cut corners, and the width of its shaded edge; that edge's colour and share.
Cut = collections.namedtuple('Cut', 'length corner edge tint share')
CUTS = dict(meadow=Cut((1.7, 3.3), (.06, .24), .10, '#b8843e', .6), cherry=Cut((2.5, 2.5), (.16, .16), .09, '#9a6488', .6),
            volcano=Cut((2.5, 2.5), (.09, .09), .11, '#4a2634', .85), snow=Cut((1.9, 3.4), (.08, .30), .15, '#ffffff', .85),
            royal=Cut((2.5, 2.5), (.2, .2), .06, '#b89040', .6), tunnel=Cut((1.9, 3.4), (.08, .30), .12, '#2a2060', .6))


def pave(t, c, seed, start, end):
    rng, cut = np.random.default_rng(seed), CUTS[c.theme]
    for near in np.arange(start, end - .01, 5):        # in short pieces, because haze is worked out at corners
        far = min(near + 5, end)
        t.add(patch([(-HALF, far), (HALF, far), (HALF, near), (-HALF, near)], SUNK), c.seam, plain=True, glow=c.theme == 'volcano')
    for lane in range(3):
        x = (lane - 1) * LANE
        joints = _joints(rng, cut, start, end, lane)
        for k, (near, far) in enumerate(zip(joints[:-1], joints[1:])):
            tone = c.road3 if rng.random() < .16 else mix(c.road, c.road2, (k + lane) % 2 * .6 + rng.uniform(0, .4))
            _stone(t, rng, cut, tone, x, near + JOINT, far - JOINT)
            if far - near > 1.6:
                ADORNMENTS[c.theme](t, rng, tone, x, near, far, lane == 1, k)


def _joints(rng, cut, start, end, lane):
    """Where the stones of a lane meet; the middle lane begins with half a stone."""
    joints = [start, start + rng.uniform(*cut.length) * (.5 if lane == 1 else 1)]
    while joints[-1] < end - .9:
        joints.append(joints[-1] + rng.uniform(*cut.length))
    return joints[:-1] + [end]


def _stone(t, rng, cut, tone, x, near, far):
    """Eight corners below and eight above; its face grows a little lighter towards the far end."""
    def ring(inset, y):
        left, right, front, back = x - LANE / 2 + JOINT + inset, x + LANE / 2 - JOINT - inset, near + inset * 1.5, far - inset * 1.5
        a, b, c, d = np.maximum(corners - inset * .3, .02)
        return [(left, y, back - a * 1.4), (left + a, y, back), (right - b, y, back), (right, y, back - b * 1.4),
                (right, y, front + c * 1.4), (right - c, y, front), (left + d, y, front), (left, y, front + d * 1.4)]

    corners = rng.uniform(*cut.corner, 4)
    low, high = np.array(ring(0, SUNK + .008)), np.array(ring(cut.edge, 0))
    normals = np.r_[unit(unit(low - high) * .35 + (0, 1, 0)), np.tile((0., 1, 0), (8, 1))]
    triangles = [corners for i in range(8) for corners in ((i, (i + 1) % 8, 8 + (i + 1) % 8), (i, 8 + (i + 1) % 8, 8 + i))]
    triangles += [(8, 8 + i, 9 + i) for i in range(1, 7)]
    face = rgb(tone) * np.repeat((1.025, .965), 4)[:, None]
    colours = np.r_[face * (1 - cut.share) + rgb(cut.tint) * cut.share, face]
    t.add((np.r_[low, high], normals, np.array(triangles)), tone, plain=True, shade=lambda _: colours)


def _inlay(t, outline, colour, x, z, turn=0, layer=1):
    t.add(patch(outline), colour, at=(x, ON_TOP * layer, z), turn=turn, plain=True)


def _round(across, along, corners):
    return [(across * math.sin(a), along * math.cos(a)) for a in np.arange(corners) * 2 * math.pi / corners]


def _worn(t, rng, tone, x, near, far, middle, number):
    """Shallow hollows, as in old sandstone."""
    if rng.random() < .4:
        x, z = x + rng.uniform(-.2, .2), rng.uniform(near + .6, far - .6)
        for dx, dz, size in ((0, 0, .12), (.17, .26, .06)):
            _inlay(t, _round(size, size * 1.6, 6), mix(tone, '#b8843e', .22), x + dx, z + dz)


def _blossom(t, rng, tone, x, near, far, middle, number):
    """A cherry blossom in every third stone of the middle lane."""
    if middle and number % 3 == 1:
        for petal in range(5):
            _inlay(t, [(0, .05), (-.15, .27), (-.08, .43), (.08, .43), (.15, .27)], mix(tone, '#e8709c', .42), x, (near + far) / 2, 72 * petal)
        _inlay(t, _round(.08, .08, 5), '#ffe0a0', x, (near + far) / 2, layer=1.6)


def _rivets(t, rng, tone, x, near, far, middle, number):
    """Every other plate is riveted down."""
    if number % 2:
        for dx in (-.36, .36):
            for z in (near + .36, far - .36):
                _inlay(t, _round(.06, .085, 4), mix(tone, '#ffe0c0', .5), x + dx, z)


def _glints(t, rng, tone, x, near, far, middle, number):
    """Two slanted streaks of light say ice."""
    if rng.random() < .7:
        z = rng.uniform(near + .7, max(far - 1.1, near + .7))
        for dz, half, width in ((0, .3, .2), (.34, .2, .07)):
            _inlay(t, [(-half, half + width), (half, width - half), (half, -half), (-half, half)], mix(tone, '#ffffff', .38), x, z + dz)


def _crest(t, rng, tone, x, near, far, middle, number):
    """A golden star on a blue field in every other stone of the middle lane."""
    if middle and number % 2:
        _inlay(t, _round(.4, .8, 4), mix(tone, '#4a6ad8', .45), x, (near + far) / 2)
        _inlay(t, _round(.16, .32, 4), '#ffe08a', x, (near + far) / 2, layer=1.6)


ADORNMENTS = dict(royal=_crest, meadow=_worn, cherry=_blossom, volcano=_rivets, snow=_glints, tunnel=_glints)
