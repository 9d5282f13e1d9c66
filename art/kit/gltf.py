"""Writes models as binary glTF 2.0: metres, Y up, vertex colours, one material, clips in stored order.

Numbers are no finer than the eye: a byte for each part of a normal, colour or weight, two for those of a rotation.
"""
import json
import struct

import numpy as np

COMPONENTS = dict(int8=5120, uint8=5121, int16=5122, uint16=5123, uint32=5125, float32=5126)
KINDS = {1: 'SCALAR', 3: 'VEC3', 4: 'VEC4', 16: 'MAT4'}
VERTICES, INDICES = 34962, 34963       # buffer targets
SMALL_NORMALS = 'KHR_mesh_quantization'


class _File:
    """The JSON part and the binary part of a file while it grows."""

    def __init__(self):
        self.data = bytearray()
        self.among_keys = False        # the last view holds keys of clips
        self.json = dict(asset=dict(version='2.0'), scene=0, scenes=[dict(nodes=[0])],
                         nodes=[], accessors=[], bufferViews=[], buffers=[])

    def array(self, values, target=None, bounds=False, key=False, **notes):
        """Stores an array, one row an element, and returns its accessor's number."""
        rows = np.ascontiguousarray(values).reshape(len(values), -1)
        accessor = dict(componentType=COMPONENTS[rows.dtype.name], count=len(rows), type=KINDS[rows.shape[1]], **notes)
        if bounds:
            accessor |= dict(min=_short(rows.min(0)), max=_short(rows.max(0)))
        self.json['accessors'].append(self._store(rows, target, key) | accessor)
        return len(self.json['accessors']) - 1

    def floats(self, values, **options):
        return self.array(np.asarray(values, np.float32), **options)

    def shares(self, values, kind, **options):
        """Numbers between -1 or 0 and 1, as whole numbers of that kind."""
        return self.array(np.round(values * np.iinfo(kind).max).astype(kind), normalized=True, **options)

    def _store(self, rows, target, key):
        """Where the rows now lie. All keys of clips share one view: its description would outweigh most of them."""
        self._pad(self.data, b'\0')
        views = self.json['bufferViews']
        if not (key and self.among_keys):
            views.append(dict(buffer=0, byteOffset=len(self.data), **(dict(target=target) if target else {})))
        self.among_keys = key
        if target == VERTICES and rows[0].nbytes % 4:  # each corner begins at a multiple of four bytes
            rows = np.pad(rows, ((0, 0), (0, 1)))
            views[-1]['byteStride'] = rows[0].nbytes
        offset = len(self.data) - views[-1]['byteOffset']
        self.data.extend(rows.tobytes())
        views[-1]['byteLength'] = offset + rows.nbytes
        return dict(bufferView=len(views) - 1, **(dict(byteOffset=offset) if offset else {}))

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


def _short(numbers):
    """Single floats with the fewest digits that give them back."""
    return [float(str(number)) for number in numbers]


def write_model(model, path):
    """Writes a Model; returns triangles, vertices and bytes. Without parts only skeleton and clips are written."""
    file = _File()
    triangles = vertices = 0
    if model.parts:
        file.json |= dict(meshes=[], extensionsUsed=[SMALL_NORMALS], extensionsRequired=[SMALL_NORMALS])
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
    attributes = dict(POSITION=file.floats(positions, target=VERTICES, bounds=True),
                      NORMAL=file.shares(normals, np.int8, target=VERTICES),
                      COLOR_0=file.shares(colours, np.uint8, target=VERTICES))
    if skinned:
        joints, shares = _strongest(weights)
        attributes['JOINTS_0'] = file.array(joints.astype(np.uint8), VERTICES)
        attributes['WEIGHTS_0'] = file.shares(shares, np.uint8, target=VERTICES)
    indices = file.array(triangles.astype(np.uint32 if len(positions) > 65535 else np.uint16).ravel(), INDICES)
    return dict(name=name, primitives=[dict(attributes=attributes, indices=indices, material=0)])


def _strongest(weights):
    """The four strongest joints of each vertex and their shares, in 255ths that add up to a whole."""
    joints = np.argsort(-weights, 1)[:, :4]
    shares = np.take_along_axis(weights, joints, 1)
    if joints.shape[1] < 4:
        missing = ((0, 0), (0, 4 - joints.shape[1]))
        joints, shares = np.pad(joints, missing), np.pad(shares, missing)
    shares = np.floor(shares / shares.sum(1, keepdims=True) * 255)
    shares[:, 0] += 255 - shares.sum(1)
    return np.where(shares > 0, joints, 0), shares / 255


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
        matrices = file.floats(inverse.reshape(-1, 16))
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

    def once(store, values, *arguments, **options):
        content = values.shape, values.tobytes()
        if content not in known:
            known[content] = store(values, *arguments, key=True, **options)
        return known[content]

    def add(joint, path, times_of_keys, values):
        output = once(file.shares, values, np.int16) if path == 'rotation' else once(file.floats, values)
        animation['samplers'].append(dict(input=once(file.floats, times_of_keys, bounds=True), output=output))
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
