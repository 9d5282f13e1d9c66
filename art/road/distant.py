"""Scenery for all distances: cut into slices across the road, each of which also has fewer triangles for when it is far.

The game then skips what lies behind the camera, and draws a far slice in fewer triangles. These are further index lists of
the same corners, in the extras "coarser" of a mesh's primitive, one for each of DISTANCES.
"""
import ctypes
import json
import struct

import numpy as np

from kit.glb import Glb
from thing import Finished

DEPTH = 12.5                            # metres of a slice
DISTANCES = {25: .05, 60: .15}          # metres from which a list is used, and how far its surface may move then
WORTH = .9                              # of the triangles before: with more, a list is not worth its memory
LEAST = 100                             # triangles that are worth the trouble

SIMPLIFY = ctypes.CDLL('libmeshoptimizer.so').meshopt_simplify
SIMPLIFY.restype = ctypes.c_size_t
SIMPLIFY.argtypes = (ctypes.c_void_p, ctypes.c_void_p, ctypes.c_size_t, ctypes.c_void_p, ctypes.c_size_t, ctypes.c_size_t,
                     ctypes.c_size_t, ctypes.c_float, ctypes.c_uint, ctypes.c_void_p)


class Sliced(Finished):
    """A thing whose parts that stand still are a piece for each slice. `solid` says how many of a piece's first triangles
    may become fewer: what is painted on the ground would lose its form."""

    def __init__(self, thing):
        self.solid = {}
        super().__init__(thing)

    def _add(self, piece, parts, glow=False, pivot=None):
        if pivot is not None:
            super()._add(piece, parts, glow, pivot)
            return
        slices = {}
        for part in parts:
            middle = (part[0][:, 2].min() + part[0][:, 2].max()) / 2
            slices.setdefault(int(middle // DEPTH), []).append(part)
        for number, own in sorted(slices.items()):
            own.sort(key=lies_flat)
            self.solid[f'{piece}{number}'] = sum(len(part[3]) for part in own if not lies_flat(part))
            super()._add(f'{piece}{number}', own, glow)


def lies_flat(part):
    return part[1][:, 1].min() > .99


def coarser(positions, triangles, tolerance):
    """Fewer triangles between the same corners, whose surface lies no further than that from the old one."""
    positions = np.ascontiguousarray(positions, np.float32)
    triangles = np.ascontiguousarray(triangles, np.uint32).ravel()
    fewer = np.empty_like(triangles)
    count = SIMPLIFY(fewer.ctypes.data, triangles.ctypes.data, len(triangles), positions.ctypes.data, len(positions), 12,
                     0, tolerance / np.ptp(positions, 0).max(), 0, None)
    return fewer[:count]


def add_coarser(path, solid):
    """Adds the lists to a finished file. `solid` is that of Sliced."""
    model = Glb(path)
    data = bytearray(model.bin)
    for mesh in model.g['meshes']:
        primitive, = mesh['primitives']
        positions, triangles = model.acc(primitive['attributes']['POSITION']), model.acc(primitive['indices'])
        lists, last, end = [primitive['indices']], len(triangles), solid.get(mesh['name'], 0) * 3
        for tolerance in DISTANCES.values():
            fewer = np.r_[coarser(positions, triangles[:end], tolerance), triangles[end:].ravel()] if end >= LEAST * 3 else triangles
            if not 0 < len(fewer) < WORTH * last:
                lists.append(lists[-1])
                continue
            last = len(fewer)
            lists.append(len(model.g['accessors']))
            model.g['accessors'].append(dict(bufferView=len(model.g['bufferViews']), componentType=5123, count=len(fewer), type='SCALAR'))
            model.g['bufferViews'].append(dict(buffer=0, byteOffset=len(data), byteLength=2 * len(fewer)))
            data += fewer.astype(np.uint16).tobytes()
            data += bytes(-len(data) % 4)
        if lists[-1] != lists[0]:
            primitive['extras'] = dict(coarser=lists[1:])
    model.g['buffers'][0]['byteLength'] = len(data)
    text = json.dumps(model.g, separators=(',', ':')).encode()
    text += b' ' * (-len(text) % 4)
    with open(path, 'wb') as file:
        file.write(struct.pack('<4sIII4s', b'glTF', 2, 28 + len(text) + len(data), len(text), b'JSON') + text)
        file.write(struct.pack('<I4s', len(data), b'BIN\0') + data)
