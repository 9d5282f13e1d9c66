"""Fits what is painted onto a figure, such as its eyes, to the finished mesh below.

It is laid onto the exact shape, but a mesh of few triangles runs a little below that, and above it in hollows:
there it would cut through the paint, and elsewhere the paint would hover and show beside the cheek.
"""
import numpy as np

from .shapes import unit

REACH = .025                   # metres above and below the paint in which its ground is looked for
LEAST = .0012                  # metres between two layers: nearer ones flicker
FINE = 5                       # parts of an edge between the places that are looked at
PASSES = 3
HIGHEST = .012                # metres by which paint is raised: where that isn't enough, it has too few corners for its ground


def fitted(mesh, lift, below):
    """The mesh `lift` metres above its ground. `below` lists (mesh, lift): the ground with 0, then the paint on it."""
    positions, normals, triangles = mesh
    depth = _heights(positions, normals, *below[0][0])
    seated = np.isfinite(depth)
    positions = positions + normals * np.where(seated, depth + lift, 0)[:, None]
    shares = _shares()
    seat, risen = positions, np.zeros(len(positions))
    for _ in range(PASSES):
        places = np.einsum('sc,tcx->tsx', shares, positions[triangles]).reshape(-1, 3)
        ways = unit(np.einsum('sc,tcx->tsx', shares, normals[triangles]).reshape(-1, 3))
        missing = np.zeros(len(places))
        for other, its_lift in below:
            gap = max((lift - its_lift) * .7, LEAST)
            height = _heights(places, ways, other[0], other[1], other[2])
            missing = np.maximum(missing, np.where(np.isfinite(height), height + gap, 0))
        if not missing.any():
            break
        of_triangle = missing.reshape(len(triangles), -1)
        raised = np.zeros(len(risen))
        for corner in range(3):
            most = (of_triangle * (shares[:, corner] > .15)).max(1)
            np.maximum.at(raised, triangles[:, corner], most)
        risen = np.minimum(risen + raised, HIGHEST)
        positions = seat + normals * risen[:, None]
    return positions, normals, triangles


def _shares():
    """Places spread over a triangle, as shares of its corners."""
    return np.array([(i, j, FINE - i - j) for i in range(FINE + 1) for j in range(FINE + 1 - i)]) / FINE


def _heights(places, ways, positions, _normals, triangles):
    """How far along its way each place meets the mesh's outer side: the highest within reach, or -inf."""
    a, b, c = (positions[triangles[:, i]] for i in range(3))
    near = ((np.minimum(np.minimum(a, b), c) <= places.max(0) + REACH)
            & (np.maximum(np.maximum(a, b), c) >= places.min(0) - REACH)).all(1)
    a, b, c = a[near], b[near], c[near]
    if not len(a):
        return np.full(len(places), -np.inf)
    u, v = b - a, c - a
    across = np.cross(u, v)
    slope = ways @ across.T                                        # above 0 where the triangle faces that way
    facing = slope > 1e-12
    slope = np.where(facing, slope, 1)
    height = ((a * across).sum(1) - places @ across.T) / slope
    met = places[:, None] + ways[:, None] * height[..., None] - a
    area = (across * across).sum(1)
    share_u = np.einsum('ptx,tx->pt', np.cross(met, v), across) / area
    share_v = np.einsum('ptx,tx->pt', np.cross(u, met), across) / area
    inside = facing & (share_u >= -1e-6) & (share_v >= -1e-6) & (share_u + share_v <= 1 + 1e-6) & (np.abs(height) < REACH)
    return np.where(inside, height, -np.inf).max(1)
