"""Plain forms with few triangles for what stands beside the road.

Each returns a mesh (positions, normals, triangles), standing on y 0 unless said otherwise.
"""
import functools
import math

import numpy as np

from kit.shapes import unit
from kit.solids import flat


def quad(a, b, c, d):
    """Two triangles, corners anticlockwise as seen from outside."""
    return [[a, b, c], [a, c, d]]


def thin(*triangles):
    """A sheet without thickness, to be seen from both sides."""
    return flat([*triangles, *[t[::-1] for t in triangles]])


def loft(rings, lid=True, floor=False):
    """Faceted body through rings of corners (x, y, z), each anticlockwise seen from above."""
    triangles = []
    count = len(rings[0])
    for low, high in zip(rings[:-1], rings[1:]):
        for i in range(count):
            j = (i + 1) % count
            triangles += quad(low[i], low[j], high[j], high[i])
    for end in [rings[-1]] * lid + [rings[0][::-1]] * floor:
        triangles += [[end[0], end[i], end[i + 1]] for i in range(1, count - 1)]
    return flat(triangles)


def _level(width, depth, y, cut=0, x=0, z=0):
    """Corners of a rectangle at height y, anticlockwise seen from above."""
    w, d = width / 2, depth / 2
    if not cut:
        corners = [(-w, d), (w, d), (w, -d), (-w, -d)]
    else:
        corners = [(-w + cut, d), (w - cut, d), (w, d - cut), (w, -d + cut),
                   (w - cut, -d), (-w + cut, -d), (-w, -d + cut), (-w, d - cut)]
    return [(x + a, y, z + b) for a, b in corners]


def block(width, height, depth, soft=0, taper=1, cut=0, floor=False):
    """Box. `soft` slants the upper edge, `taper` scales the top, `cut` takes off the upright edges."""
    rings = [_level(width, depth, 0, cut)]
    if soft:
        lean = 1 + (taper - 1) * (1 - soft / height)
        rings.append(_level(width * lean, depth * lean, height - soft, cut))
    rings.append(_level(width * taper - 2 * soft, depth * taper - 2 * soft, height, max(cut - soft * .4, 0)))
    return loft(rings, floor=floor)


def beam(start, end, width, depth=None):
    """Square bar between two points."""
    start, end = np.array(start, float), np.array(end, float)
    along = unit(end - start)
    aside = unit(np.cross(along, (0, 0, 1) if abs(along[2]) < .9 else (0, 1, 0)))
    across = np.cross(aside, along)
    corners = [aside * x * width / 2 + across * z * (depth or width) / 2 for x, z in ((-1, 1), (1, 1), (1, -1), (-1, -1))]
    return loft([[tuple(start + c) for c in corners], [tuple(end + c) for c in corners]], floor=True)


def gable(width, height, depth, over=0):
    """Triangular prism along Z: the upper wall of a house. `over` lets the ridge stand out at both ends."""
    w, d = width / 2, depth / 2
    front, back = [(-w, 0, d), (w, 0, d), (0, height, d + over)], [(-w, 0, -d), (w, 0, -d), (0, height, -d - over)]
    return flat([front, back[::-1]] + quad(front[1], back[1], back[2], front[2]) + quad(back[0], front[0], front[2], back[2]))


def roof(width, height, depth, thick=.12, sag=0, lift=0, steps=1):
    """Saddle roof along Z from eaves to eaves, its ridge at `height`.

    `sag` bends the slopes inwards and `lift` raises the ends of the ridge and eaves, as on a temple.
    """
    half = width / 2
    profile = []
    for i in range(steps + 1):
        t = i / steps
        profile.append((half * (1 - t), height * t - sag * math.sin(math.pi * t)))
    line = [(-x, y) for x, y in profile] + [(x, y) for x, y in profile[-2::-1]]
    ends = [(-depth / 2, lift), (0, 0), (depth / 2, lift)] if lift else [(-depth / 2, 0), (depth / 2, 0)]

    def at(i, end, down=0):
        (x, y), (z, up) = line[i], ends[end]
        return (x, y + up * (.4 + .6 * abs(x) / half) - down, z * (1 + .04 * abs(x) / half * bool(lift)))

    triangles = []
    for i in range(len(line) - 1):
        for end in range(len(ends) - 1):
            triangles += quad(at(i, end), at(i, end + 1), at(i + 1, end + 1), at(i + 1, end))
            triangles += quad(at(i, end, thick), at(i + 1, end, thick), at(i + 1, end + 1, thick), at(i, end + 1, thick))
        last = len(ends) - 1
        triangles += quad(at(i, last, thick), at(i + 1, last, thick), at(i + 1, last), at(i, last))
        triangles += quad(at(i, 0), at(i + 1, 0), at(i + 1, 0, thick), at(i, 0, thick))
    for i, order in ((0, 1), (len(line) - 1, -1)):
        for end in range(len(ends) - 1):
            triangles += quad(*[at(i, end, thick), at(i, end + 1, thick), at(i, end + 1), at(i, end)][::order])
    return flat(triangles)


def cone(radius, height, sides=8, top=0, bend=0, floor=False):
    """Cone or, with `top`, a round post; smooth sides, `bend` moves its tip along X, `floor` closes it below."""
    angles = np.arange(sides + 1) * 2 * np.pi / sides
    out = np.c_[np.sin(angles), np.zeros(sides + 1), np.cos(angles)]
    slope = unit(out + [0, (radius - top) / height, 0])
    low, high = out * radius, out * top + [bend, height, 0]
    triangles = []
    for i in range(sides):
        triangles.append((i, i + 1, sides + 2 + i))
        if top:
            triangles.append((i, sides + 2 + i, sides + 1 + i))
    positions, normals = np.r_[low, high], np.r_[slope, slope]
    if top:
        lid = len(positions)
        positions, normals = np.r_[positions, high], np.r_[normals, np.tile([0., 1, 0], (sides + 1, 1))]
        triangles += [(lid, lid + i, lid + i + 1) for i in range(1, sides - 1)]
    if floor:
        lid = len(positions)
        positions, normals = np.r_[positions, low], np.r_[normals, np.tile([0., -1, 0], (sides + 1, 1))]
        triangles += [(lid, lid + i + 1, lid + i) for i in range(1, sides - 1)]
    return positions, normals, np.array(triangles)


def wheel(radius, thick, sides=10):
    """Closed disc standing across X, its middle at the origin."""
    positions, normals, triangles = cone(radius, thick, sides, radius, floor=True)
    aside = np.array([[0, 1, 0], [1, 0, 0], [0, 0, -1]])
    return (positions - [0, thick / 2, 0]) @ aside, normals @ aside, triangles


@functools.lru_cache(None)
def _ball(detail):
    """Unit sphere of 20, 80, 320 triangles."""
    g = (1 + 5 ** .5) / 2
    points = [(-1, g, 0), (1, g, 0), (-1, -g, 0), (1, -g, 0), (0, -1, g), (0, 1, g), (0, -1, -g), (0, 1, -g),
              (g, 0, -1), (g, 0, 1), (-g, 0, -1), (-g, 0, 1)]
    faces = [(0, 11, 5), (0, 5, 1), (0, 1, 7), (0, 7, 10), (0, 10, 11), (1, 5, 9), (5, 11, 4), (11, 10, 2), (10, 7, 6),
             (7, 1, 8), (3, 9, 4), (3, 4, 2), (3, 2, 6), (3, 6, 8), (3, 8, 9), (4, 9, 5), (2, 4, 11), (6, 2, 10), (8, 6, 7),
             (9, 8, 1)]
    points = [unit(np.array(p, float)) for p in points]
    for _ in range(detail):
        middle, finer = {}, []
        for face in faces:
            edges = []
            for a, b in zip(face, face[1:] + face[:1]):
                key = min(a, b), max(a, b)
                if key not in middle:
                    middle[key] = len(points)
                    points.append(unit(points[a] + points[b]))
                edges.append(middle[key])
            (a, b, c), (ab, bc, ca) = face, edges
            finer += [(a, ab, ca), (b, bc, ab), (c, ca, bc), (ab, bc, ca)]
        faces = finer
    return np.array(points), np.array(faces)


def smooth(positions, triangles):
    """The mesh with normals averaged over each corner's faces."""
    a, b, c = (positions[triangles[:, i]] for i in range(3))
    across = np.cross(b - a, c - a)
    normals = np.zeros_like(positions)
    for i in range(3):
        np.add.at(normals, triangles[:, i], across)
    return positions, unit(normals), triangles


def blob(centre, radii, detail=1, rough=0, seed=0, sharp=False, floor=None):
    """Ball with three half axes; `rough` makes it lumpy, `sharp` faceted as a rock, `floor` cuts it flat below."""
    points, triangles = _ball(detail)
    radii = np.ones(3) * radii
    if rough:
        phase = np.random.default_rng(seed).uniform(0, 6.28, 6)
        waves = sum(np.sin(points[:, i % 3] * (2.3 + i * .6) + phase[i]) for i in range(6)) / 6
        points = points * (1 + rough * 1.6 * waves)[:, None]
    positions = points * radii + np.array(centre, float)
    if floor is not None:
        positions = positions * [1, 1, 1]
        positions[:, 1] = np.maximum(positions[:, 1], floor)
    return flat(positions[triangles]) if sharp else smooth(positions, triangles)


def puffs(balls, detail=1, rough=.06, seed=0):
    """Several blobs grown into one another (crown, bush, cloud); what lies hidden inside is left out.

    `balls` lists (x, y, z, radius) or (x, y, z, rx, ry, rz).
    """
    balls = [tuple(b) + (b[3], b[3]) if len(b) == 4 else tuple(b) for b in balls]
    parts = []
    for k, b in enumerate(balls):
        p, n, t = blob(b[:3], b[3:], detail, rough, seed + k)
        hidden = np.zeros(len(p), bool)
        for other in balls[:k] + balls[k + 1:]:
            hidden |= (((p - other[:3]) / np.array(other[3:])) ** 2).sum(1) < .86
        parts.append((p, n, t[~hidden[t].all(1)]))
    return join(parts)


def join(meshes):
    """Several meshes as one, without corners that no triangle uses."""
    positions, normals, triangles, count = [], [], [], 0
    for p, n, t in meshes:
        used = np.unique(t)
        renumbered = np.zeros(len(p), int)
        renumbered[used] = np.arange(len(used))
        positions.append(p[used])
        normals.append(n[used])
        triangles.append(renumbered[t] + count)
        count += len(used)
    return np.concatenate(positions), np.concatenate(normals), np.concatenate(triangles)


def pole(points, radius, sides=5):
    """Round bar along a line of points; `radius` is one number or one for each point."""
    points = np.array(points, float)
    radius = np.ones(len(points)) * radius
    along = unit(np.gradient(points, axis=0))
    steady = next((axis for axis in (2, 0, 1) if np.abs(along[:, axis]).max() < .9), 0)     # never along the bar, which would twist it
    aside = unit(np.cross(along, np.eye(3)[steady]))
    across = np.cross(along, aside)
    angles = np.arange(sides) * 2 * np.pi / sides
    out = aside[:, None] * np.cos(angles)[None, :, None] + across[:, None] * np.sin(angles)[None, :, None]
    positions = (points[:, None] + out * radius[:, None, None]).reshape(-1, 3)
    triangles = []
    for i in range(len(points) - 1):
        for k in range(sides):
            a, b = i * sides + k, i * sides + (k + 1) % sides
            triangles += [(a, b, b + sides), (a, b + sides, a + sides)]
    return positions, out.reshape(-1, 3), np.array(triangles)


def patch(outline, y=0):
    """Flat piece of ground from corners (x, z), anticlockwise seen from above; convex."""
    corners = [(x, y, z) for x, z in outline]
    return flat([[corners[0], corners[i], corners[i + 1]] for i in range(1, len(corners) - 1)])


def prism(outline, depth, back=True):
    """Board cut along an outline in XY (anticlockwise, may be hollowed), its faces at Z = ± depth / 2."""
    triangles, d = [], depth / 2
    for a, b, c in _ears(outline):
        triangles.append([(*a, d), (*b, d), (*c, d)])
        if back:
            triangles.append([(*c, -d), (*b, -d), (*a, -d)])
    for a, b in zip(outline, outline[1:] + outline[:1]):
        triangles += quad((*a, -d), (*b, -d), (*b, d), (*a, d))
    return flat(triangles)


def _ears(outline):
    """Splits a simple polygon into triangles."""
    rest, triangles = [tuple(p) for p in outline], []

    def cross(a, b, c):
        return (b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0])

    while len(rest) > 3:
        for i in range(len(rest)):
            a, b, c = rest[i - 1], rest[i], rest[(i + 1) % len(rest)]
            if cross(a, b, c) > 0 and not any(
                    min(cross(a, b, p), cross(b, c, p), cross(c, a, p)) > -1e-9 for p in rest if p not in (a, b, c)):
                triangles.append((a, b, c))
                del rest[i]
                break
        else:
            break
    return triangles + [tuple(rest[:3])]
