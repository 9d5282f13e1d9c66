"""Solid shapes as signed distance fields.

A shape answers for any points how far they lie from its surface (negative inside), so shapes can be
melted together, cut and mirrored before a mesh is made of them. Metres, Y up, models face +Z, the
character's left is +X.
"""
import numpy as np


class Shape:
    """A distance field with the box that holds it.

    `field` takes points (n, 3) and returns n distances; `lo` and `hi` are opposite corners of a box
    around the surface. `a | b` joins, `a - b` cuts, `a & b` keeps what both share, all with sharp seams.
    """

    def __init__(self, field, lo, hi):
        self.field = field
        self.lo = np.array(lo, float)
        self.hi = np.array(hi, float)

    def __call__(self, points):
        return self.field(points)

    def __or__(self, other):
        return Shape(lambda p: np.minimum(self(p), other(p)),
                     np.minimum(self.lo, other.lo), np.maximum(self.hi, other.hi))

    def __sub__(self, other):
        return Shape(lambda p: np.maximum(self(p), -other(p)), self.lo, self.hi)

    def __and__(self, other):
        return Shape(lambda p: np.maximum(self(p), other(p)),
                     np.maximum(self.lo, other.lo), np.minimum(self.hi, other.hi))


# ---------------------------------------------------------------- turning and measuring

def euler(x=0, y=0, z=0):
    """Rotation matrix for degrees about X, then Y, then Z. Points are turned by `points @ euler(...).T`."""
    (cx, cy, cz), (sx, sy, sz) = np.cos(np.radians([x, y, z])), np.sin(np.radians([x, y, z]))
    about_x = np.array([[1, 0, 0], [0, cx, -sx], [0, sx, cx]])
    about_y = np.array([[cy, 0, sy], [0, 1, 0], [-sy, 0, cy]])
    about_z = np.array([[cz, -sz, 0], [sz, cz, 0], [0, 0, 1]])
    return about_z @ about_y @ about_x


def unit(vectors):
    """The vectors with length 1; those of length 0 stay 0."""
    return vectors / (np.linalg.norm(vectors, axis=-1, keepdims=True) + 1e-12)


def grad(shape, points, step=1e-4):
    """Gradient of a shape's field: the direction away from its surface."""
    gradient = np.empty_like(points)
    for axis in range(3):
        offset = np.zeros(3)
        offset[axis] = step
        gradient[:, axis] = (shape(points + offset) - shape(points - offset)) / (2 * step)
    return gradient


def _turned_reach(rotation, half):
    """Half size of the box around a turned box."""
    return np.abs(rotation) @ np.asarray(half, float)


# ---------------------------------------------------------------- basic shapes

def ball(at, radius, rot=None):
    """Ball, or ellipsoid where `radius` is three half axes. `rot` turns it, in degrees."""
    at = np.array(at, float)
    radius = np.array(radius, float) * np.ones(3)
    rotation = euler(*rot) if rot else None

    def field(points):
        local = points - at
        if rotation is not None:
            local = local @ rotation
        nearness = np.linalg.norm(local / radius, axis=1)
        slope = np.linalg.norm(local / radius ** 2, axis=1) + 1e-9
        return nearness * (nearness - 1) / slope

    reach = radius.max() if rot else radius
    return Shape(field, at - reach, at + reach)


def box(at, half, r=.02, rot=None):
    """Box with half sizes `half` and edges rounded by `r`."""
    at = np.array(at, float)
    half = np.array(half, float)
    rotation = euler(*rot) if rot else np.eye(3)

    def field(points):
        beyond = np.abs((points - at) @ rotation) - (half - r)
        return np.linalg.norm(np.maximum(beyond, 0), axis=1) + np.minimum(beyond.max(1), 0) - r

    reach = _turned_reach(rotation, half)
    return Shape(field, at - reach, at + reach)


def drum(at, rad, half, r=.02, rot=None, taper=1):
    """Upright cylinder, `half` its half height, edges rounded by `r`; `taper` is top radius : bottom radius."""
    at = np.array(at, float)
    rotation = euler(*rot) if rot else np.eye(3)

    def field(points):
        local = (points - at) @ rotation
        height = np.clip(local[:, 1] / half * .5 + .5, 0, 1)
        radius = rad * (1 + (taper - 1) * height)
        out = np.hypot(local[:, 0], local[:, 2]) - radius + r
        up = np.abs(local[:, 1]) - half + r
        return np.minimum(np.maximum(out, up), 0) + np.hypot(np.maximum(out, 0), np.maximum(up, 0)) - r

    widest = rad * max(1, taper)
    reach = _turned_reach(rotation, (widest, half, widest))
    return Shape(field, at - reach, at + reach)


def ring(at, radius, r, rot=None):
    """Lying ring: `radius` to the middle of the bead, `r` the bead's own radius."""
    at = np.array(at, float)
    rotation = euler(*rot) if rot else np.eye(3)

    def field(points):
        local = (points - at) @ rotation
        return np.hypot(np.hypot(local[:, 0], local[:, 2]) - radius, local[:, 1]) - r

    return Shape(field, at - radius - r, at + radius + r)


def tube(points, rad, flat=None, n=5):
    """Smooth curve through `points` with a radius at each; good for limbs, locks of hair, horns.

    `flat=(axis, factor)` squashes it along an axis. `n` pieces are drawn between two points.
    """
    path = np.array(points, float)
    radii = np.array(rad, float) * np.ones(len(path))
    if len(path) > 2:
        path, radii = smooth_path(path, radii, n)
    if flat is not None:
        axis = unit(np.array(flat[0], float))
        squash = flat[1] - 1

    def field(p):
        nearest = np.full(len(p), 1e9)
        for a, b, ra, rb in zip(path[:-1], path[1:], radii[:-1], radii[1:]):
            along = b - a
            t = np.clip((p - a) @ along / (along @ along + 1e-12), 0, 1)
            off = p - a - t[:, None] * along
            if flat is not None:
                off = off + np.outer(off @ axis, axis) * squash
            nearest = np.minimum(nearest, np.linalg.norm(off, axis=1) - (ra + (rb - ra) * t))
        return nearest

    return Shape(field, (path - radii[:, None]).min(0), (path + radii[:, None]).max(0))


def smooth_path(path, radii, n):
    """Catmull-Rom curve through points and radii, `n` steps from one to the next."""
    through = np.c_[path, radii]
    ends = np.r_[[2 * through[0] - through[1]], through, [2 * through[-1] - through[-2]]]
    steps = []
    for i in range(1, len(ends) - 2):
        a, b, c, d = ends[i - 1:i + 3]
        for t in np.arange(n) / n:
            steps.append(.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t
                               + (3 * b - a - 3 * c + d) * t ** 3))
    curve = np.array(steps + [ends[-2]])
    return curve[:, :3], np.maximum(curve[:, 3], 1e-3)


# ---------------------------------------------------------------- shapes made of shapes

def _smooth_min(a, b, softness):
    share = np.clip(.5 + .5 * (b - a) / softness, 0, 1)
    return b + (a - b) * share - softness * share * (1 - share)


def blend(softness, *shapes):
    """The shapes melted into one; `softness` is about the width of the fillet in metres."""
    def field(points):
        distance = shapes[0](points)
        for shape in shapes[1:]:
            distance = _smooth_min(distance, shape(points), softness)
        return distance

    return Shape(field, np.min([s.lo for s in shapes], 0) - softness / 4,
                 np.max([s.hi for s in shapes], 0) + softness / 4)


def carve(softness, shape, *tools):
    """`shape` with the tools' room cut away, the cut's edge rounded by `softness`."""
    def field(points):
        distance = -shape(points)
        for tool in tools:
            distance = _smooth_min(distance, tool(points), softness)
        return -distance

    return Shape(field, shape.lo, shape.hi)


def mirror(shape):
    """The part of a shape at +X, there and once more at -X."""
    def field(points):
        folded = points.copy()
        folded[:, 0] = np.abs(folded[:, 0])
        return shape(folded)

    lo, hi = shape.lo.copy(), shape.hi.copy()
    reach = max(abs(lo[0]), abs(hi[0]))
    lo[0], hi[0] = -reach, reach
    return Shape(field, lo, hi)


def flip(shape):
    """The shape's mirror image, only at the other side."""
    def field(points):
        return shape(points * np.array([-1, 1, 1]))

    return Shape(field, [-shape.hi[0], shape.lo[1], shape.lo[2]], [-shape.lo[0], shape.hi[1], shape.hi[2]])


def puff(shape, by):
    """The shape grown by `by` metres on all sides."""
    return Shape(lambda p: shape(p) - by, shape.lo - by, shape.hi + by)


def turned(shape, rotation):
    """The shape turned about the origin by a rotation matrix."""
    middle, half = (shape.lo + shape.hi) / 2 @ rotation.T, (shape.hi - shape.lo) / 2
    reach = _turned_reach(rotation, half)
    return Shape(lambda p: shape(p @ rotation), middle - reach, middle + reach)


def above(y=0):
    """All room above the height `y`: `shape & above(.004)` gives a foot its flat sole."""
    return Shape(lambda p: y - p[:, 1], (-99, y, -99), (99, 99, 99))
