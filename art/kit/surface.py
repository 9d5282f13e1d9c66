"""From a shape to a mesh: a fine even surface, thinned to a triangle budget, with exact normals.

A mesh is everywhere the same three arrays: positions (n, 3), normals (n, 3), triangles (m, 3),
anticlockwise seen from outside.
"""
import heapq
import math

import numpy as np

from .shapes import grad, unit

MOST_CELLS = 90        # along the longest side, so that a flat or long shape stays affordable
SPARE, EVEN = 1e-4, 1e-2       # what long edges cost when a mesh is thinned: flat places go coarse, or stay even


def sculpt(shape, tris, bends=False):
    """Mesh of a shape with about `tris` triangles; sharp tips stay sharp, normals are the field's own.

    `bends` spreads the triangles more evenly, so that an arm keeps corners at its elbow.
    """
    size = np.sort(shape.hi - shape.lo)
    step = max(float(np.sqrt(size[1] * size[2] / tris)), float(size[2] / MOST_CELLS))
    positions, _, triangles = skin_surface(shape, step)
    if len(triangles) > tris:
        positions, triangles = thin(positions, triangles, tris, EVEN if bends else SPARE)
    positions = _unfolded(positions, _pulled(shape, positions, step, 2), triangles)
    return positions, unit(grad(shape, positions, step * .2)), triangles


def _unfolded(before, after, triangles):
    """The vertices' new places, but the old ones where a triangle would fold over, as it may at thin tips.

    The outline would show such folds as dark specks.
    """
    facing = _face_normals(before, triangles)
    after = after.copy()
    for _ in range(8):
        folded = (_face_normals(after, triangles) * facing).sum(1) < .2
        if not folded.any():
            break
        back = np.unique(triangles[folded])
        after[back] = before[back]
    return after


def _face_normals(positions, triangles):
    a, b, c = (positions[triangles[:, i]] for i in range(3))
    return unit(np.cross(b - a, c - a))


def compact(triangles, *arrays):
    """The arrays without the rows of unused vertices, and then the triangles in their new numbers."""
    used, numbers = np.unique(triangles, return_inverse=True)
    return *(array[used] for array in arrays), numbers.reshape(triangles.shape)


def skin_surface(shape, step):
    """Even mesh over a shape by surface nets, with cells of size `step`."""
    positions, quads = _surface_net(shape, step)
    halves = np.concatenate([quads[:, [0, 1, 2]], quads[:, [0, 2, 3]]])
    for _ in range(3):
        positions = _unfolded(positions, _evened(shape, positions, quads, step), halves)
    return positions, unit(grad(shape, positions, step * .15)), _split_quads(positions, quads)


def _pulled(shape, positions, step, times):
    """Points moved along the gradient onto the surface, at most half a cell at a time."""
    for _ in range(times):
        gradient = grad(shape, positions)
        slope = np.maximum((gradient * gradient).sum(1), .05)
        positions = positions - np.clip((shape(positions) / slope)[:, None] * gradient, -step / 2, step / 2)
    return positions


def _surface_net(shape, step):
    """One vertex in each cell that the surface crosses, one quad round each grid edge that it crosses."""
    lo, hi = shape.lo - 1.6 * step, shape.hi + 1.6 * step
    count = np.ceil((hi - lo) / step).astype(int) + 1
    axes = [lo[i] + step * np.arange(count[i]) for i in range(3)]
    grid = np.stack(np.meshgrid(*axes, indexing='ij'), -1)
    distance = shape(grid.reshape(-1, 3)).reshape(count)
    centre, crossed = _cell_centres(distance, count)
    numbers = np.full(count - 1, -1)
    numbers[crossed] = np.arange(crossed.sum())
    positions = lo + step * (np.argwhere(crossed) + centre[crossed])
    quads = [_quads_along(axis, distance < 0, numbers, count) for axis in range(3)]
    return positions, np.concatenate(quads)


def _cell_centres(distance, count):
    """For each cell the mean of its edges' crossing points, and whether there are any."""
    def corner(offset):
        return distance[tuple(slice(offset[i], count[i] - 1 + offset[i]) for i in range(3))]

    total = np.zeros((*(count - 1), 3))
    crossings = np.zeros(count - 1)
    for axis in range(3):
        for u in (0, 1):
            for v in (0, 1):
                start = [0] * 3
                start[(axis + 1) % 3], start[(axis + 2) % 3] = u, v
                end = list(start)
                end[axis] = 1
                d0, d1 = corner(start), corner(end)
                crossed = (d0 < 0) != (d1 < 0)
                point = np.array(start, float) * np.ones((*d0.shape, 1))
                point[..., axis] = np.where(crossed, d0 / np.where(crossed, d0 - d1, 1), 0)
                total += point * crossed[..., None]
                crossings += crossed
    return total / np.maximum(crossings, 1)[..., None], crossings > 0


def _quads_along(axis, inside, numbers, count):
    """Quads round the crossed grid edges that run along one axis."""
    b, c = (axis + 1) % 3, (axis + 2) % 3
    near = [slice(1, count[i] - 1) for i in range(3)]
    far = list(near)
    near[axis], far[axis] = slice(0, count[axis] - 1), slice(1, count[axis])
    near, far = tuple(near), tuple(far)
    crossed = inside[near] != inside[far]
    edge = np.argwhere(crossed)
    edge[:, b] += 1
    edge[:, c] += 1

    def cell(db, dc):
        at = edge.copy()
        at[:, b] += db
        at[:, c] += dc
        return numbers[at[:, 0], at[:, 1], at[:, 2]]

    quads = np.stack([cell(-1, -1), cell(0, -1), cell(0, 0), cell(-1, 0)], 1)
    leaving = inside[near][crossed]
    quads[~leaving] = quads[~leaving][:, ::-1]
    return quads


def _evened(shape, positions, quads, step):
    """Vertices moved towards their neighbours' mean, along the surface only."""
    total = np.zeros_like(positions)
    neighbours = np.zeros(len(positions))
    for i in range(4):
        np.add.at(total, quads[:, i], positions[quads[:, (i + 1) % 4]] + positions[quads[:, (i + 3) % 4]])
        np.add.at(neighbours, quads[:, i], 2)
    normal = unit(grad(shape, positions))
    shift = total / neighbours[:, None] - positions
    along = shift - normal * (shift * normal).sum(1, keepdims=True)
    return _pulled(shape, positions + .6 * along, step, 2)


def _split_quads(positions, quads):
    """Two triangles a quad, cut along the shorter diagonal."""
    first = np.linalg.norm(positions[quads[:, 0]] - positions[quads[:, 2]], axis=1)
    second = np.linalg.norm(positions[quads[:, 1]] - positions[quads[:, 3]], axis=1)
    use_first = (first <= second)[:, None]
    return np.concatenate([np.where(use_first, quads[:, [0, 1, 2]], quads[:, [0, 1, 3]]),
                           np.where(use_first, quads[:, [0, 2, 3]], quads[:, [1, 2, 3]])])


# ---------------------------------------------------------------- thinning

def thin(positions, triangles, want, evenness=SPARE):
    """The closed mesh with about `want` triangles: edges whose loss changes the form least go first."""
    thinner = _Thinner(positions, triangles, evenness)
    left = thinner.run(want)
    return compact(left, np.array(thinner.positions))


def lighten(positions, triangles, want, kept, bending):
    """About `want` triangles of a finished figure, between corners that it has: they keep colour, normal and joints.

    Corners at open edges and creases stay, as do those marked in `kept`; among `bending` ones triangles stay even.
    """
    edges = np.sort(triangles[:, [0, 1, 1, 2, 2, 0]].reshape(-1, 2), 1)
    edges, uses = np.unique(edges, axis=0, return_counts=True)
    kept = kept.copy()
    kept[edges[uses != 2]] = True
    return _Lightener(positions, triangles, kept, bending).run(want)


def _plane_sums(positions, triangles):
    """For each vertex the sum of its triangles' squared plane distances, as ten factors of a quadric."""
    a, b, c = (positions[triangles[:, i]] for i in range(3))
    across = np.cross(b - a, c - a)
    normal = unit(across)
    plane = np.c_[normal, -(normal * a).sum(1)]
    square = np.einsum('ti,tj->tij', plane, plane) * np.linalg.norm(across, axis=1)[:, None, None]
    row, column = np.triu_indices(4)
    factors = square[:, row, column] * np.where(row == column, 1, 2)
    sums = np.zeros((len(positions), 10))
    for i in range(3):
        np.add.at(sums, triangles[:, i], factors)
    return sums


class _Thinner:
    """Collapses edges in the order of their cost. Plain lists and tuples: faster here than numpy."""

    def __init__(self, positions, triangles, evenness):
        self.evenness = evenness
        self.positions = [tuple(p) for p in positions.tolist()]
        self.faces = [tuple(t) for t in triangles.tolist()]
        self.sums = _plane_sums(positions, triangles).tolist()
        self.faces_of = [set() for _ in self.positions]
        for number, face in enumerate(self.faces):
            for vertex in face:
                self.faces_of[vertex].add(number)
        self.version = [0] * len(self.positions)
        self.heap = []
        for a, b in {(min(f[i], f[(i + 1) % 3]), max(f[i], f[(i + 1) % 3])) for f in self.faces for i in range(3)}:
            self.offer(a, b)

    def run(self, want):
        alive = len(self.faces)
        while alive > want and self.heap:
            _, a, b, version_a, version_b, point = heapq.heappop(self.heap)
            outdated = self.version[a] != version_a or self.version[b] != version_b
            if outdated or len(self.around(a) & self.around(b)) != 2 or self.folds(a, b, point):
                continue
            alive -= self.collapse(a, b, point)
        return np.array([face for face in self.faces if face])

    def offer(self, a, b):
        """Puts the edge into the queue with the best of three places for the remaining vertex."""
        (ax, ay, az), (bx, by, bz) = self.positions[a], self.positions[b]
        q = [x + y for x, y in zip(self.sums[a], self.sums[b])]
        best = None
        for u in (.5, 0., 1.):
            point = ax + (bx - ax) * u, ay + (by - ay) * u, az + (bz - az) * u
            error = _error(q, *point)
            if best is None or error < best[0] - 1e-12:
                best = error, point
        self.queue(a, b, *best, self.evenness)

    def queue(self, a, b, error, point, evenness):
        cost = error + evenness * math.dist(self.positions[a], self.positions[b]) ** 4     # among equals the short edge first
        heapq.heappush(self.heap, (cost, a, b, self.version[a], self.version[b], point))

    def around(self, vertex):
        return {other for face in self.faces_of[vertex] for other in self.faces[face]} - {vertex}

    def folds(self, a, b, point):
        """Would a remaining triangle turn by more than about 70 degrees?"""
        for vertex in (a, b):
            for number in self.faces_of[vertex]:
                face = self.faces[number]
                if a in face and b in face:
                    continue
                before = _normal(*[self.positions[w] for w in face])
                after = _normal(*[point if w == vertex else self.positions[w] for w in face])
                dot = sum(i * j for i, j in zip(before, after))
                if dot <= .3 * math.sqrt(sum(i * i for i in before) * sum(i * i for i in after)):
                    return True
        return False

    def collapse(self, a, b, point):
        """Moves `a` to the point, gives it b's faces and returns how many faces vanished."""
        self.positions[a] = point
        self.sums[a] = [x + y for x, y in zip(self.sums[a], self.sums[b])]
        self.version[a] += 1
        self.version[b] = -1
        vanished = 0
        for number in list(self.faces_of[b]):
            face = self.faces[number]
            if a in face:
                for vertex in face:
                    self.faces_of[vertex].discard(number)
                self.faces[number] = None
                vanished += 1
            else:
                self.faces[number] = tuple(a if vertex == b else vertex for vertex in face)
                self.faces_of[a].add(number)
        self.faces_of[b] = set()
        for vertex in self.around(a):
            self.offer(a, vertex)
        return vanished


class _Lightener(_Thinner):
    """Collapses an edge into one of its ends."""

    def __init__(self, positions, triangles, kept, bending):
        self.kept, self.bending = kept.tolist(), bending.tolist()
        super().__init__(positions, triangles, SPARE)

    def offer(self, a, b):
        q = [x + y for x, y in zip(self.sums[a], self.sums[b])]
        for stays, goes in ((a, b), (b, a)):
            if not self.kept[goes]:
                point = self.positions[stays]
                self.queue(stays, goes, _error(q, *point), point, EVEN if self.bending[goes] else self.evenness)


def _error(q, x, y, z):
    """What a quadric says of a point."""
    return (q[0] * x * x + q[1] * x * y + q[2] * x * z + q[3] * x + q[4] * y * y
            + q[5] * y * z + q[6] * y + q[7] * z * z + q[8] * z + q[9])


def _normal(a, b, c):
    ux, uy, uz = b[0] - a[0], b[1] - a[1], b[2] - a[2]
    vx, vy, vz = c[0] - a[0], c[1] - a[1], c[2] - a[2]
    return uy * vz - uz * vy, uz * vx - ux * vz, ux * vy - uy * vx
