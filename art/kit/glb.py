"""Reads .glb files and poses them, for pictures and checks.

A posed figure is four arrays: positions, normals, colours (linear red, green, blue, and 1 where an outline
is drawn), triangles.
"""
import json
import struct

import numpy as np

COMPONENTS = {5120: 'i1', 5121: 'u1', 5122: 'i2', 5123: 'u2', 5125: 'u4', 5126: 'f4'}
WIDTHS = dict(SCALAR=1, VEC2=2, VEC3=3, VEC4=4, MAT4=16)
FULL = {'u1': 255, 'u2': 65535, 'i1': 127, 'i2': 32767}


class Glb:
    """A loaded file: `g` is its JSON part. `world` holds each node's matrix by name after `pose`."""

    def __init__(self, path):
        with open(path, 'rb') as file:
            data = file.read()
        length = struct.unpack('<I', data[12:16])[0]
        self.g = json.loads(data[20:20 + length])
        self.bin = data[28 + length:]
        self.world = {}

    @property
    def clips(self):
        """Clip names in stored order."""
        return [clip.get('name') for clip in self.g.get('animations', [])]

    def acc(self, number):
        """An accessor's values as floats, one row an element."""
        accessor = self.g['accessors'][number]
        view = self.g['bufferViews'][accessor['bufferView']]
        kind = COMPONENTS[accessor['componentType']]
        width = WIDTHS[accessor['type']]
        start = view.get('byteOffset', 0) + accessor.get('byteOffset', 0)
        size = np.dtype(kind).itemsize
        strides = view.get('byteStride', size * width), size
        values = np.ndarray((accessor['count'], width), '<' + kind, self.bin, start, strides).astype(float)
        return values / FULL[kind] if accessor.get('normalized') else values

    def length(self, clip):
        """Seconds of a clip."""
        animation = self._animation(clip)
        return max(self.acc(s['input'])[-1, 0] for s in animation['samplers'])

    def _animation(self, clip):
        for animation in self.g.get('animations', []):
            if animation.get('name') == clip:
                return animation
        raise KeyError(f'no clip {clip}; there are {self.clips}')

    def pose(self, clip=None, t=0, clips=None, hidden=()):
        """The figure at share `t` of a clip. `clips` is another file whose clips fit by joint name."""
        nodes = [dict(node) for node in self.g['nodes']]
        if clip:
            (clips or self)._apply(clip, t, nodes)
        matrices = self._matrices(nodes)
        self.world = {node.get('name'): matrices[i] for i, node in enumerate(nodes) if i in matrices}
        return join([self._posed(node, matrices[i], matrices) for i, node in enumerate(nodes)
                     if 'mesh' in node and i in matrices and node.get('name') not in hidden])

    def _apply(self, clip, t, nodes):
        """Writes the clip's values into the joints of the same names."""
        animation = self._animation(clip)
        moment = self.length(clip) * t
        named = {node.get('name'): node for node in nodes if 'skin' not in node}
        for channel in animation['channels']:
            target = self.g['nodes'][channel['target']['node']]['name']
            if target in named:
                sampler = animation['samplers'][channel['sampler']]
                path = channel['target']['path']
                named[target][path] = self._value(sampler, moment, path == 'rotation')

    def _value(self, sampler, moment, rotation):
        times, values = self.acc(sampler['input'])[:, 0], self.acc(sampler['output'])
        i = int(np.clip(np.searchsorted(times, moment, 'right') - 1, 0, max(len(times) - 2, 0)))
        j = min(i + 1, len(times) - 1)
        u = 0 if i == j else np.clip((moment - times[i]) / (times[j] - times[i]), 0, 1)
        if not rotation:
            return values[i] * (1 - u) + values[j] * u
        value = values[i] * (1 - u) + values[j] * u * np.copysign(1, values[i] @ values[j])
        return value / np.linalg.norm(value)

    def _matrices(self, nodes):
        matrices = {}

        def walk(number, above):
            matrices[number] = above @ node_matrix(nodes[number])
            for child in nodes[number].get('children', []):
                walk(child, matrices[number])

        for root in self.g['scenes'][0]['nodes']:
            walk(root, np.eye(4))
        return matrices

    def _posed(self, node, matrix, matrices):
        return join([self._primitive(node, primitive, matrix, matrices)
                     for primitive in self.g['meshes'][node['mesh']]['primitives']])

    def _primitive(self, node, primitive, matrix, matrices):
        attributes = primitive['attributes']
        positions, normals = self.acc(attributes['POSITION']), self.acc(attributes['NORMAL'])
        colours = np.ones((len(positions), 4))
        if 'COLOR_0' in attributes:
            colours[:, :3] = self.acc(attributes['COLOR_0'])[:, :3]
        triangles = self.acc(primitive['indices']).astype(int).reshape(-1, 3)
        notes = node.get('extras', {})
        colours[:, 3] = notes.get('outline', True)
        colours[triangles[len(triangles) - notes.get('flat', 0):], 3] = 0
        if 'skin' in node:
            skin = self.g['skins'][node['skin']]
            inverse = self.acc(skin['inverseBindMatrices']).reshape(-1, 4, 4).transpose(0, 2, 1)
            bones = np.stack([matrices[joint] @ bind for joint, bind in zip(skin['joints'], inverse)])
            joints = self.acc(attributes['JOINTS_0']).astype(int)
            moves = np.einsum('vk,vkij->vij', self.acc(attributes['WEIGHTS_0']), bones[joints])
        else:
            moves = np.tile(matrix, (len(positions), 1, 1))
        return (np.einsum('vij,vj->vi', moves[:, :3, :3], positions) + moves[:, :3, 3],
                np.einsum('vij,vj->vi', moves[:, :3, :3], normals), colours, triangles)


def node_matrix(node):
    """A node's own 4x4 matrix."""
    if 'matrix' in node:
        return np.array(node['matrix'], float).reshape(4, 4).T
    x, y, z, w = node.get('rotation', (0, 0, 0, 1))
    turn = np.array([[1 - 2 * (y * y + z * z), 2 * (x * y - z * w), 2 * (x * z + y * w)],
                     [2 * (x * y + z * w), 1 - 2 * (x * x + z * z), 2 * (y * z - x * w)],
                     [2 * (x * z - y * w), 2 * (y * z + x * w), 1 - 2 * (x * x + y * y)]])
    matrix = np.eye(4)
    matrix[:3, :3] = turn * np.array(node.get('scale', (1, 1, 1)))
    matrix[:3, 3] = node.get('translation', (0, 0, 0))
    return matrix


def join(figures):
    """Several posed figures as one."""
    arrays, count = [[], [], [], []], 0
    for positions, normals, colours, triangles in figures:
        for array, rows in zip(arrays, (positions, normals, colours, triangles + count)):
            array.append(rows)
        count += len(positions)
    return [np.concatenate(array) for array in arrays]


def moved(figure, matrix):
    """A posed figure under a 4x4 matrix: put a weapon into a hand with `moved(weapon, hero.world['weapon'])`."""
    positions, normals, colours, triangles = figure
    return [positions @ matrix[:3, :3].T + matrix[:3, 3], normals @ matrix[:3, :3].T, colours, triangles]


def placed(figure, at=(0, 0, 0), yaw=0, scale=1):
    """A posed figure scaled, turned about Y by degrees and moved."""
    cos, sin = np.cos(np.radians(yaw)), np.sin(np.radians(yaw))
    matrix = np.eye(4)
    matrix[:3, :3] = np.array([[cos, 0, sin], [0, 1, 0], [-sin, 0, cos]]) * scale
    matrix[:3, 3] = at
    return moved(figure, matrix)
