"""Scenery for all distances: cut into slices across the road, each of which also has fewer triangles for when it is far.

The game then skips what lies behind the camera, and draws a far slice in fewer triangles. These are further index lists in
the extras "coarser" of a mesh's primitive, one for each of DISTANCES. Each part becomes simpler for itself, so none takes
another's colour.
"""
import ctypes
import json
import struct

import numpy as np

from kit.glb import Glb
from kit.gltf import write_model
from thing import Finished, Thing

DEPTH = 12.5                            # metres of a slice
DISTANCES = {20: .05, 45: .15}          # metres from which a list is used, and how far its surface may move then
WORTH = .9                              # of the triangles before: with more, a list is not worth its memory
LEAST = 8                               # triangles of a part that are worth the trouble
LEFT = .4                               # of a part's surface: with less, it vanishes, as reeds and twigs would
SMALL = .5                              # metres: grass and flowers may do so from far
THIN = .05                              # metres: what is no higher lies on the ground
CONTRAST = 2                            # metres by which white then seems to lie above black, so that painted forms are kept
SHARPER = 3                             # times less may what lies on the ground change: it is seen by its edges, which give way first
BRIGHTNESS = .3, .6, .1                 # of red, green and blue
BLURRED = .1                            # metres: when so much isn't seen, nor are the slanted edges of a flat stone, or grass
UPRIGHT = .99                           # height of a normal that points up

SIMPLIFY = ctypes.CDLL('libmeshoptimizer.so').meshopt_simplify
SIMPLIFY.restype = ctypes.c_size_t
SIMPLIFY.argtypes = (ctypes.c_void_p, ctypes.c_void_p, ctypes.c_size_t, ctypes.c_void_p, ctypes.c_size_t, ctypes.c_size_t,
                     ctypes.c_size_t, ctypes.c_float, ctypes.c_uint, ctypes.c_void_p)


class Scenery(Thing):
    """A thing that is so large that the camera stands in the midst of it."""

    def save(self, path):
        sliced = Sliced(self.shaded())
        size = write_model(sliced, path)
        add_coarser(path, sliced.coarser)
        return size


class Sliced(Finished):
    """A thing whose parts that stand still are a piece for each slice. Once a piece is built, `coarser` holds its further lists."""

    def __init__(self, thing):
        self.counts, self.coarser = {}, {}
        super().__init__(thing)

    def _add(self, piece, parts, glow=False, pivot=None):
        if pivot is not None:
            super()._add(piece, parts, glow, pivot)
            return
        slices = {}
        for part in parts:
            for number, share, simplify in cut(part):
                slices.setdefault(number, []).append((share, simplify))
        for number, own in sorted(slices.items()):
            own.sort(key=lambda item: hiding_first(*item))
            levels = [[part for part, _ in own]]
            for tolerance in DISTANCES.values():
                fewer = [simplify(part, tolerance) for part, simplify in own]
                levels.append(fewer if 0 < size(fewer) < WORTH * min(filter(None, map(size, levels))) else [])
            self.counts[f'{piece}{number}'] = list(map(size, levels))
            super()._add(f'{piece}{number}', sum(levels, []), glow)

    def build(self, piece):
        *corners, triangles = super().build(piece)
        if piece in self.counts:
            triangles, *self.coarser[piece] = np.split(triangles, np.cumsum(self.counts[piece][:-1]))
        return *corners, triangles


def lies(part):
    """On the ground, as stones and painted shadows do: it shows by its colours, not by its form."""
    return np.ptp(part[0][:, 1]) < THIN or part[1][:, 1].min() > UPRIGHT


def hiding_first(part, simplify):
    """Sorts what the run's camera sees in front before what that hides, which then costs less to draw."""
    if simplify is not coarser:
        return 2, 0
    return (1, -part[0][:, 1].max()) if lies(part) else (0, part[0][:, 2].min())


def size(parts):
    return sum(len(part[3]) for part in parts)


def cut(part):
    """The part as (slice, share, how it becomes simpler). Only the ground is longer than a slice and has a share in several.
    It stays as it is, or it would cover what is painted on it."""
    positions, normals, colours, triangles = part
    ahead = positions[:, 2]
    if np.ptp(ahead) <= DEPTH:
        return [(int((ahead.min() + ahead.max()) / 2 // DEPTH), part, coarser)]
    slices, shares = (ahead[triangles].mean(1) // DEPTH).astype(int), []
    for number in np.unique(slices):
        corners, own = np.unique(triangles[slices == number], return_inverse=True)
        shares.append((number, (positions[corners], normals[corners], colours[corners], own.reshape(-1, 3)), lambda share, _: share))
    return shares


def coarser(part, tolerance):
    """The part in fewer triangles, whose surface lies no further than that from the old one."""
    if len(part[3]) < LEAST:
        return part
    if not lies(part):
        return simplified(part, part[0], tolerance)
    if tolerance > BLURRED and part[1][:, 1].min() < UPRIGHT:
        part = in_one_colour(part)
    return simplified(part, part[0] + np.outer(part[2] @ BRIGHTNESS * CONTRAST, (0, 1, 0)), tolerance / SHARPER)


def areas(part):
    """Of its triangles, twice."""
    a, b, c = (part[0][part[3][:, i]] for i in range(3))
    return np.linalg.norm(np.cross(b - a, c - a), axis=1)


def in_one_colour(part):
    """A flat stone without its shaded edges."""
    positions, normals, colours, triangles = part
    shares = areas(part)
    mean = shares @ colours[triangles].mean(1) / shares.sum()
    level = np.c_[positions[:, 0], np.full(len(positions), positions[:, 1].max()), positions[:, 2]]
    return level, np.tile((0., 1, 0), (len(positions), 1)), np.tile(mean, (len(positions), 1)), triangles


def simplified(part, places, tolerance):
    """The same, with the places by which the surface is measured. Hard edges have several corners in one: each triangle takes
    those that fit its face."""
    positions, normals, colours, triangles = part
    places, place_of = np.unique(places.astype(np.float32), axis=0, return_inverse=True)
    place_of = place_of.ravel()
    old = place_of[triangles].astype(np.uint32)
    new = np.empty_like(old)
    count = SIMPLIFY(new.ctypes.data, old.ctypes.data, old.size, places.ctypes.data, len(places), 12,
                     0, tolerance / np.ptp(places, 0).max(), 0, None)
    if count == old.size:
        return part
    new = new.ravel()[:count].reshape(-1, 3)
    a, b, c = (places[new[:, i]] for i in range(3))
    fit = np.cross(b - a, c - a) @ normals.T
    corners = np.stack([np.where(place_of == new[:, i:i + 1], fit, -np.inf).argmax(1) for i in range(3)], 1)
    used, fewer = np.unique(corners, return_inverse=True)
    simple = positions[used], normals[used], colours[used], fewer.reshape(-1, 3)
    vanishes = areas(simple).sum() < LEFT * areas(part).sum()
    return part if vanishes and (tolerance < BLURRED or np.ptp(positions, 0).max() > SMALL) else simple


def add_coarser(path, coarser):
    """Adds the lists to a finished file. An empty one means that the one before it will do."""
    model = Glb(path)
    data = bytearray(model.bin)
    for mesh in model.g['meshes']:
        primitive, = mesh['primitives']
        lists = [primitive['indices']]
        for triangles in coarser.get(mesh['name'], []):
            if not len(triangles):
                lists.append(lists[-1])
                continue
            lists.append(len(model.g['accessors']))
            model.g['accessors'].append(dict(bufferView=len(model.g['bufferViews']), componentType=5123, count=triangles.size, type='SCALAR'))
            model.g['bufferViews'].append(dict(buffer=0, byteOffset=len(data), byteLength=2 * triangles.size))
            data += triangles.astype(np.uint16).tobytes()
            data += bytes(-len(data) % 4)
        if lists[-1] != lists[0]:
            primitive['extras'] = dict(coarser=lists[1:])
    model.g['buffers'][0]['byteLength'] = len(data)
    text = json.dumps(model.g, separators=(',', ':')).encode()
    text += b' ' * (-len(text) % 4)
    with open(path, 'wb') as file:
        file.write(struct.pack('<4sIII4s', b'glTF', 2, 28 + len(text) + len(data), len(text), b'JSON') + text)
        file.write(struct.pack('<I4s', len(data), b'BIN\0') + data)
