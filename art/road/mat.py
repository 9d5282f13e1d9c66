"""A white mat that lies on the road. It is the one model with texture coordinates: a road gives it a picture."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

from kit import build, gltf

gltf.KINDS[2] = 'VEC2'                 # no other model stores pairs
WIDTH, LENGTH, ABOVE = 3.4, 4.6, .03   # metres. It is seen at a flat angle, so its picture is stretched along the road


class Mat:
    def save(self, path):
        file = gltf._File()
        uv = np.array([(0, 0), (1, 0), (1, 1), (0, 1)], float)
        corners = np.c_[(.5 - uv[:, 0]) * WIDTH, np.full(4, ABOVE), (.5 - uv[:, 1]) * LENGTH]
        attributes = dict(POSITION=file.floats(corners, target=gltf.VERTICES, bounds=True),
                          NORMAL=file.floats([(0, 1, 0)] * 4, target=gltf.VERTICES),
                          TEXCOORD_0=file.floats(uv, target=gltf.VERTICES))
        indices = file.array(np.array([0, 2, 1, 0, 3, 2], np.uint16), gltf.INDICES)
        file.json['meshes'] = [dict(name='mat', primitives=[dict(attributes=attributes, indices=indices)])]
        file.json['nodes'] = [dict(name='mat', mesh=0)]
        return file.write(path)


if __name__ == '__main__':
    build.main({'models/props/mat.glb': Mat})
