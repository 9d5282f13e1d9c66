"""Fits what is painted onto a figure, such as its eyes, to the finished mesh below.

Paint is laid onto the exact shape. A mesh of few triangles runs a little below that, and above it in hollows: there it
would cut through the paint, and elsewhere the paint would hover and show beside the cheek.
"""
import numpy as np

from .shapes import unit

REACH = .025                   # metres above and below the paint in which its ground is looked for
LEAST = .0012                  # metres between two layers: nearer ones flicker
HIGHEST = .012                 # metres by which paint is raised; where that isn't enough, it has too few corners for its ground
PASSES = 3
FINE = 5                       # a triangle is compared with its ground at places this share of an edge apart
SHARES = np.array([(i, j, FINE - i - j) for i in range(FINE + 1) for j in range(FINE + 1 - i)]) / FINE
HELD = .15                     # share from which on a corner lifts a place


def fitted(mesh, lift, below):
    """The mesh `lift` metres above its ground. `below` lists (mesh, lift): the ground with 0, then the paint on it."""
    positions, normals, triangles = mesh
    depth = _heights(positions, normals, below[0][0])
    seat = positions + normals * np.where(np.isfinite(depth), depth + lift, 0)[:, None]
    ways = unit(_spread(normals, triangles))
    risen = np.zeros(len(seat))
    for _ in range(PASSES):
        places = _spread(seat + normals * risen[:, None], triangles)
        missing = np.max([_heights(places, ways, other) + max((lift - its_lift) * .7, LEAST) for other, its_lift in below], 0)
        if (missing <= 0).all():
            break
        of_triangle = np.maximum(missing, 0).reshape(len(triangles), -1)
        more = np.zeros(len(seat))
        for corner in range(3):
            np.maximum.at(more, triangles[:, corner], of_triangle[:, SHARES[:, corner] > HELD].max(1))
        risen = np.minimum(risen + more, HIGHEST)
    return seat + normals * risen[:, None], normals, triangles


def _spread(values, triangles):
    """Values of the corners, mixed for places all over each triangle."""
    return np.einsum('sc,tcx->tsx', SHARES, values[triangles]).reshape(-1, 3)


def _heights(places, ways, mesh):
    """How far along its way each place meets the mesh's outer side: the farthest within reach, or -inf."""
    positions, _, triangles = mesh
    corners = positions[triangles]
    near = ((corners.min(1) <= places.max(0) + REACH) & (corners.max(1) >= places.min(0) - REACH)).all(1)
    if not near.any():
        return np.full(len(places), -np.inf)
    a, b, c = corners[near].transpose(1, 0, 2)
    u, v = b - a, c - a
    across = np.cross(u, v)
    slope = ways @ across.T
    facing = slope > 1e-12
    height = ((a * across).sum(1) - places @ across.T) / np.where(facing, slope, 1)
    met = places[:, None] + ways[:, None] * height[..., None] - a
    area = (across * across).sum(1)
    share_u = np.einsum('ptx,tx->pt', np.cross(met, v), across) / area
    share_v = np.einsum('ptx,tx->pt', np.cross(u, met), across) / area
    inside = facing & (share_u >= -1e-6) & (share_v >= -1e-6) & (share_u + share_v <= 1 + 1e-6) & (np.abs(height) < REACH)
    return np.where(inside, height, -np.inf).max(1)
