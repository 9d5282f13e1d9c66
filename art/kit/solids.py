"""Meshes for thin and hard-edged things, for which a distance field would fray.

Each operation returns a mesh (positions, normals, triangles) that `Model.add` takes like a shape.
"""
import math

import numpy as np

from .shapes import euler, smooth_path, unit


def flat(triangles):
    """Faceted mesh from corner positions (n, 3, 3); triangles without area are dropped."""
    corners = np.array(triangles, float)
    across = np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0])
    real = np.linalg.norm(across, axis=1) > 1e-10
    corners, normals = corners[real], unit(across[real])
    return corners.reshape(-1, 3), np.repeat(normals, 3, 0), np.arange(len(corners) * 3).reshape(-1, 3)


def put(mesh, at=(0, 0, 0), rot=(0, 0, 0), scale=1):
    """The mesh scaled (one number or three; a negative one mirrors), turned by degrees, moved."""
    positions, normals, triangles = mesh
    rotation = euler(*rot)
    scale = np.ones(3) * scale
    if np.prod(scale) < 0:
        triangles = triangles[:, ::-1]
    return (positions * scale) @ rotation.T + np.array(at, float), unit((normals / scale) @ rotation.T), triangles


def merge(*meshes):
    """Several meshes as one."""
    positions, normals, triangles, count = [], [], [], 0
    for p, n, t in meshes:
        positions.append(p)
        normals.append(n)
        triangles.append(t + count)
        count += len(p)
    return np.concatenate(positions), np.concatenate(normals), np.concatenate(triangles)


def plate(outline, thick, bevel=.01, ridge=None):
    """Plate from an outline in XY (anticlockwise, convex or nearly), half `thick` to each side of Z = 0.

    Its rim is bevelled; `ridge` raises the middle of both faces, as on a star or shield.
    """
    outer = np.array(outline, float)
    inner = _inset(outer, bevel)
    centre = inner.mean(0)
    rim = max(thick - bevel, 0)
    count = len(outer)
    triangles = []
    for side in (1, -1):
        for i in range(count):
            j = (i + 1) % count
            a, b = [*outer[i], side * rim], [*outer[j], side * rim]
            c, d = [*inner[j], side * thick], [*inner[i], side * thick]
            middle = [*centre, side * (thick + (ridge or 0))]
            face = [[a, b, c], [a, c, d], [d, c, middle]]
            triangles += face if side > 0 else [t[::-1] for t in face]
    if thick > bevel:
        for i in range(count):
            a, b = outer[i], outer[(i + 1) % count]
            triangles += [[[*a, -rim], [*b, -rim], [*b, rim]], [[*a, -rim], [*b, rim], [*a, rim]]]
    return flat(triangles)


def _inset(outline, by):
    """The outline moved inwards by `by`."""
    after = unit(np.roll(outline, -1, 0) - outline)
    before = unit(outline - np.roll(outline, 1, 0))
    normal_after = np.c_[-after[:, 1], after[:, 0]]
    normal_before = np.c_[-before[:, 1], before[:, 0]]
    inwards = unit(normal_before + normal_after)
    return outline + inwards * (by / np.maximum((inwards * normal_after).sum(1), .35))[:, None]


def blade(half, thick, edge=.003):
    """Blade along +Y with a ridge in the middle; `half` lists (half width, y) from guard to tip."""
    half = np.array(half, float)
    triangles = []
    for (width0, y0), (width1, y1) in zip(half[:-1], half[1:]):
        ridge0 = thick if width0 > 1e-6 else edge
        ridge1 = thick if width1 > 1e-6 else edge
        for sx in (1, -1):
            for sz in (1, -1):
                a, b = [sx * width0, y0, 0], [sx * width1, y1, 0]
                c, d = [0, y1, sz * ridge1], [0, y0, sz * ridge0]
                quad = [[a, b, c], [a, c, d]]
                triangles += quad if sx * sz > 0 else [t[::-1] for t in quad]
    return flat(triangles)


def lathe(profile, n=16, crease=40, sq=(1, 1), phase=0, sharp=False):
    """Turns a profile of (radius, y), bottom to top on the outside, round Y in `n` steps.

    Profile corners under `crease` degrees are shaded smooth. `sq` squashes X and Z, `phase` turns the
    steps, `sharp` gives flat sides as on a gem.
    """
    profile = np.array(profile, float)
    angles = (np.arange(n + 1) + phase) * 2 * np.pi / n
    round_x, round_z = np.sin(angles) * sq[0], np.cos(angles) * sq[1]
    normals_at = _profile_normals(profile, crease)
    positions, normals, triangles = [], [], []
    for i, (start, end) in enumerate(zip(profile[:-1], profile[1:])):
        for (radius, y), (out, up) in zip((start, end), normals_at[i]):
            positions.append(np.c_[radius * round_x, np.full(n + 1, y), radius * round_z])
            normals.append(np.c_[out * np.sin(angles) / sq[0], np.full(n + 1, up), out * np.cos(angles) / sq[1]])
        first = 2 * i * (n + 1)
        for k in range(n):
            a, b, c, d = first + k, first + k + 1, first + n + 2 + k, first + n + 1 + k
            if start[0] > 1e-6:
                triangles.append((a, b, c))
            if end[0] > 1e-6:
                triangles.append((a, c, d))
    positions, normals, triangles = np.concatenate(positions), unit(np.concatenate(normals)), np.array(triangles)
    return flat(positions[triangles]) if sharp else (positions, normals, triangles)


def _profile_normals(profile, crease):
    """For each stretch of the profile its normal (out, up) at both ends, shared over soft corners."""
    along = unit(np.diff(profile, axis=0))
    own = np.c_[along[:, 1], -along[:, 0]]
    soft = math.cos(math.radians(crease))

    def shared(i, neighbour):
        meets = 0 <= neighbour < len(own) and own[i] @ own[neighbour] > soft
        return unit(own[i] + own[neighbour]) if meets else own[i]

    return [(shared(i, i - 1), shared(i, i + 1)) for i in range(len(own))]


def band(onto, y, half, lift=.010, n=24, slope=0):
    """A closed ribbon pulled tight round a shape at height `y`: belts, headbands, rings on a limb.

    It is 2 x `half` high, stands out by `lift` metres and rises by `slope` metres for each metre of z.
    """
    centre = (onto.lo + onto.hi) / 2
    angles = np.arange(n) * 2 * np.pi / n
    out = np.c_[np.sin(angles), np.zeros(n), np.cos(angles)]

    def edge(height):
        points = centre * [1, 0, 1] + out * np.linalg.norm(onto.hi - onto.lo)
        for _ in range(60):
            points[:, 1] = y + height + slope * (points[:, 2] - centre[2])
            points = points - out * onto(points)[:, None] * .8
        return points

    low, high = edge(-half), edge(half)
    reach = np.maximum(((low - centre) * out).sum(1), ((high - centre) * out).sum(1))
    for _ in range(2):                                 # over a hollow it runs straight
        reach = np.maximum(reach, (np.roll(reach, 1) + np.roll(reach, -1)) / 2)
    reach = np.maximum(reach, np.minimum(np.roll(reach, 1), np.roll(reach, -1)))[:, None]
    low, high = (centre * [1, 0, 1] + out * reach + edge * [0, 1, 0] for edge in (low, high))
    rows = [low - out * .01, low + out * lift, low + out * lift, high + out * lift, high + out * lift, high - out * .01]
    down = np.tile([0., -1, 0], (n, 1))
    positions = np.concatenate(rows)
    normals = np.concatenate([down, down, out, out, -down, -down])
    triangles = []
    for row in (0, 2, 4):
        for i in range(n):
            a, b = row * n + i, row * n + (i + 1) % n
            triangles += [(a, b, b + n), (a, b + n, a + n)]
    return positions, normals, np.array(triangles)


def rod(points, radii, n=6, steps=3):
    """Round rod of few triangles along a smooth curve through the points: horns, tails, thin limbs, cords.

    It is open where it starts and round or, with a small last radius, pointed where it ends.
    """
    path, radius = smooth_path(np.array(points, float), np.array(radii, float) * np.ones(len(points)), steps)
    along = unit(np.gradient(path, axis=0))
    side = np.cross(along[0], [0, 0, 1] if abs(along[0][2]) < .8 else [1, 0, 0])
    angles = np.arange(n) * 2 * np.pi / n
    positions, normals = [], []
    for place, r, ahead in zip(path, radius, along):
        side = unit(side - ahead * (side @ ahead))     # carried along without twist
        out = np.outer(np.cos(angles), side) + np.outer(np.sin(angles), np.cross(ahead, side))
        positions.append(place + out * r)
        normals.append(out)
    positions = np.concatenate([*positions, [path[-1] + along[-1] * radius[-1] * .7]])
    normals = np.concatenate([*normals, [along[-1]]])
    triangles = []
    for i in range(len(path) - 1):
        for k in range(n):
            a, b = i * n + k, i * n + (k + 1) % n
            triangles += [(a, b, b + n), (a, b + n, a + n)]
    last = (len(path) - 1) * n
    triangles += [(last + k, last + (k + 1) % n, last + n) for k in range(n)]
    return positions, normals, np.array(triangles)


def sheet(point, nu=8, nv=8, thick=.012):
    """Closed cloth, wing or flag: `point(u, v)` gives its middle surface for u and v in 0..1."""
    grid = np.array([[point(u / nu, v / nv) for v in range(nv + 1)] for u in range(nu + 1)], float)
    normal = unit(np.cross(np.gradient(grid, axis=0), np.gradient(grid, axis=1)))
    positions = np.r_[(grid + normal * thick / 2).reshape(-1, 3), (grid - normal * thick / 2).reshape(-1, 3)]
    normals = np.r_[normal.reshape(-1, 3), -normal.reshape(-1, 3)]
    back = (nu + 1) * (nv + 1)
    number = np.arange(back).reshape(nu + 1, nv + 1)
    triangles = []
    for i in range(nu):
        for j in range(nv):
            a, b, c, d = number[i, j], number[i + 1, j], number[i + 1, j + 1], number[i, j + 1]
            triangles += [(a, b, c), (a, c, d), (back + a, back + c, back + b), (back + a, back + d, back + c)]
    rim = list(number[:, 0]) + list(number[-1, 1:]) + list(number[-2::-1, -1]) + list(number[0, -2:0:-1])
    for a, b in zip(rim, rim[1:] + rim[:1]):
        triangles += [(a, back + a, back + b), (a, back + b, b)]
    return positions, normals, np.array(triangles)
