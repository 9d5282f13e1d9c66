"""Writes models as binary glTF 2.0: metres, Y up, vertex colours, one material, clips in stored order."""
import json
import struct

import numpy as np

FLOAT, SHORT, INT, BYTE = 5126, 5123, 5125, 5121
VERTICES, INDICES = 34962, 34963       # buffer targets


class _File:
    """The JSON part and the binary part of a file while it grows."""

    def __init__(self):
        self.data = bytearray()
        self.json = dict(asset=dict(version='2.0'), scene=0, scenes=[dict(nodes=[0])],
                         nodes=[], accessors=[], bufferViews=[], buffers=[])

    def array(self, values, component, kind, target=None, normalized=False, bounds=False):
        """Stores an array and returns its accessor's number."""
        values = np.ascontiguousarray(values)
        self._pad(self.data, b'\0')
        view = dict(buffer=0, byteOffset=len(self.data), byteLength=values.nbytes)
        if target:
            view['target'] = target
        self.data.extend(values.tobytes())
        self.json['bufferViews'].append(view)
        accessor = dict(bufferView=len(self.json['bufferViews']) - 1, componentType=component,
                        count=len(values), type=kind)
        if normalized:
            accessor['normalized'] = True
        if bounds:
            rows = values.reshape(len(values), -1)
            accessor['min'] = [float(v) for v in rows.min(0)]
            accessor['max'] = [float(v) for v in rows.max(0)]
        self.json['accessors'].append(accessor)
        return len(self.json['accessors']) - 1

    def floats(self, values, kind, **options):
        return self.array(np.asarray(values, np.float32), FLOAT, kind, **options)

    def write(self, path):
        """Writes the file and returns its size in bytes."""
        self._pad(self.data, b'\0')
        self.json['buffers'] = [dict(byteLength=len(self.data))]
        text = bytearray(json.dumps(self.json, separators=(',', ':')).encode())
        self._pad(text, b' ')
        size = 28 + len(text) + len(self.data)
        with open(path, 'wb') as file:
            file.write(struct.pack('<4sIII4s', b'glTF', 2, size, len(text), b'JSON') + text)
            file.write(struct.pack('<I4s', len(self.data), b'BIN\0') + self.data)
        return size

    @staticmethod
    def _pad(data, filler):
        data.extend(filler * (-len(data) % 4))


def write_model(model, path):
    """Writes a Model; returns triangles, vertices and bytes. Without parts only skeleton and clips are written."""
    file = _File()
    triangles = vertices = 0
    if model.parts:
        file.json['meshes'] = []
        file.json['materials'] = [dict(name='vertex', pbrMetallicRoughness=dict(
            baseColorFactor=[1, 1, 1, 1], metallicFactor=0, roughnessFactor=.8))]
    for piece in model.pieces:
        arrays = model.build(piece)
        file.json['meshes'].append(_mesh(file, piece, arrays, model.pivots.get(piece), bool(model.joints)))
        vertices += len(arrays[0])
        triangles += len(arrays[-1])
    _add_skeleton(file, model)
    _add_mesh_nodes(file, model)
    if model.clips:
        known = {}
        moving = list(model.joints) or model.pieces        # without a skeleton the pieces themselves move
        file.json['animations'] = [_animation(file, clip, moving, known) for clip in model.clips]
    return triangles, vertices, file.write(path)


def _mesh(file, name, arrays, pivot, skinned):
    positions, normals, colours, weights, triangles = arrays
    if pivot is not None:
        positions = positions - np.array(pivot, float)
    if colours.shape[1] == 3:                          # a fourth number says how much is seen through
        colours = np.c_[colours, np.ones(len(colours))]
    rgba = np.round(colours * 65535).astype(np.uint16)
    attributes = dict(POSITION=file.floats(positions, 'VEC3', target=VERTICES, bounds=True),
                      NORMAL=file.floats(normals, 'VEC3', target=VERTICES),
                      COLOR_0=file.array(rgba, SHORT, 'VEC4', VERTICES, normalized=True))
    if skinned:
        joints, shares = _strongest(weights)
        attributes['JOINTS_0'] = file.array(joints.astype(np.uint8), BYTE, 'VEC4', VERTICES)
        attributes['WEIGHTS_0'] = file.floats(shares, 'VEC4', target=VERTICES)
    many = len(positions) > 65535
    indices = file.array(triangles.astype(np.uint32 if many else np.uint16).ravel(),
                         INT if many else SHORT, 'SCALAR', INDICES)
    return dict(name=name, primitives=[dict(attributes=attributes, indices=indices, material=0)])


def _strongest(weights):
    """The four strongest joints of each vertex and their shares."""
    joints = np.argsort(-weights, 1)[:, :4]
    shares = np.take_along_axis(weights, joints, 1)
    if joints.shape[1] < 4:
        missing = ((0, 0), (0, 4 - joints.shape[1]))
        joints, shares = np.pad(joints, missing), np.pad(shares, missing)
    shares = np.where(shares > .004, shares, 0)
    return np.where(shares > 0, joints, 0), shares / shares.sum(1, keepdims=True)


def _add_skeleton(file, model):
    names = list(model.joints)
    if not names:
        return
    for name, (parent, place) in model.joints.items():
        base = model.joints[parent][1] if parent else (0, 0, 0)
        node = dict(name=name, translation=[round(float(a - b), 5) for a, b in zip(place, base)])
        children = [names.index(other) for other, (above, _) in model.joints.items() if above == name]
        if children:
            node['children'] = children
        file.json['nodes'].append(node)
    if model.parts:
        inverse = np.tile(np.eye(4), (len(names), 1, 1))
        inverse[:, 3, :3] = [-np.array(place, float) for _, place in model.joints.values()]
        matrices = file.floats(inverse.reshape(-1, 16), 'MAT4')
        file.json['skins'] = [dict(joints=list(range(len(names))), skeleton=0, inverseBindMatrices=matrices)]


def _add_mesh_nodes(file, model):
    first = len(file.json['nodes'])
    for number, piece in enumerate(model.pieces):
        node = dict(name=piece, mesh=number)
        if model.joints:
            node['skin'] = 0
        elif piece in model.pivots:
            node['translation'] = [float(v) for v in model.pivots[piece]]
        if piece in model.notes:
            node['extras'] = model.notes[piece]
        file.json['nodes'].append(node)
    roots = [0] if model.joints else []
    file.json['scenes'][0]['nodes'] = roots + list(range(first, len(file.json['nodes'])))


def _animation(file, clip, names, known):
    """One clip; channels that don't move cost one key, those at rest nothing. `known` shares equal arrays."""
    animation = dict(name=clip.name, channels=[], samplers=[])
    if clip.loop:
        animation['extras'] = dict(loop=True)

    def array(values, kind, **options):
        key = kind, values.tobytes()
        if key not in known:
            known[key] = file.floats(values, kind, **options)
        return known[key]

    def add(joint, path, times_of_keys, values):
        output = array(values, 'VEC4' if path == 'rotation' else 'VEC3')
        moments = array(times_of_keys, 'SCALAR', bounds=True)
        animation['samplers'].append(dict(input=moments, output=output, interpolation='LINEAR'))
        animation['channels'].append(dict(sampler=len(animation['samplers']) - 1,
                                          target=dict(node=names.index(joint), path=path)))

    tracks = [(joint, path, values) for joint, track in clip.tracks.items() for path, values in track.items()]
    held = [0] if any(_moves(values) for _, _, values in tracks) else [0, -1]      # a still pose has a length, too
    for joint, path, values in tracks:
        if _moves(values):
            add(joint, path, clip.times, values)
        elif path != 'rotation' or abs(values[0][3]) < .999999:
            add(joint, path, clip.times[held], values[held])
    if not animation['channels']:
        add(names[0], 'scale', clip.times[[0, -1]], np.ones((2, 3)))
    return animation


def _moves(values):
    return np.abs(values - values[0]).max() > 1e-5
