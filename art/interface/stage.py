"""Pictures of the game's own models, in the light of its places: figures on the road, seen by the run's camera."""
import pathlib
import sys

import numpy as np

ART = pathlib.Path(__file__).resolve().parent.parent
sys.path.insert(1, str(ART))
sys.path.append(str(ART / 'road'))

import scene                                                                        # noqa: E402
from kit.colours import rgb, screen                                                 # noqa: E402
from kit.glb import Glb, placed                                                     # noqa: E402
from kit.shapes import unit                                                         # noqa: E402

MODELS = ART.parent / 'build/art/models'
OUTLINE = .011                             # metres that the dark hull stands off
OUTLINE_SHADE = .16


def model(name):
    return Glb(str(MODELS / f'{name}.glb'))


def hull(figure, width=OUTLINE):
    """The figure's dark outline: its mesh grown along its normals and turned inside out."""
    positions, normals, colours, triangles = figure
    _, place = np.unique(np.round(positions, 4), axis=0, return_inverse=True)
    place = place.ravel()
    even = np.zeros((place.max() + 1, 3))
    np.add.at(even, place, normals)
    lined = triangles[(colours[triangles][:, :, 3] > 0).all(1)]
    return positions + unit(even[place]) * width, np.zeros_like(normals), screen(colours[:,
        :3] * OUTLINE_SHADE), lined[:, ::-1]


def figure_parts(figure, at, yaw=0, scale=1):
    """(lit part, unlit part) of a posed figure put somewhere on the road."""
    there = placed(figure, at, yaw, scale)
    return (there[0], there[1], screen(there[2][:, :3]), there[3]), hull(there, OUTLINE * scale)


def world_parts(name, ahead=0):
    """A model of the surroundings as (lit parts, parts that shine by themselves)."""
    lit, glowing = [], []
    file = model(name)
    nodes = [node.get('name') for node in file.g['nodes'] if 'mesh' in node]
    for node in file.g['nodes']:
        if 'mesh' not in node:
            continue
        p, n, c, t = file.pose(hidden=[other for other in nodes if other != node['name']])
        part = (p + [0, 0, ahead], n, screen(c[:, :3]), t)
        (glowing if node.get('extras', {}).get('glow') else lit).append(part)
    return lit, glowing


def shadow(theme, at, radius):
    """A flat round shadow on the road."""
    angles = np.arange(24) * 2 * np.pi / 24
    rim = np.c_[np.cos(angles) * radius, np.zeros(24), np.sin(angles) * radius * .8]
    positions = np.r_[[[0, 0, 0]], rim] + [at[0], .012, at[2] + .05]
    colour = rgb(scene.DATA[theme]['palette']['road2']) * [.62, .6, .72]
    triangles = np.array([(0, 1 + (i + 1) % 24, 1 + i) for i in range(24)])
    return positions, np.zeros((25, 3)), np.tile(colour, (25, 1)), triangles


def place(theme, figures, pieces=2, **camera):
    """The road of a theme as the run's camera sees it, with `figures`: [(posed figure, place, yaw, scale)]."""
    lit, glowing = [], []
    for i in range(pieces):
        for name in (f'road/{theme}/road_a', f'road/{theme}/side_a'):
            still, shining = world_parts(name, i * 50 - 8)
            lit += still
            glowing += shining
    for figure, at, yaw, scale in figures:
        body, rim = figure_parts(figure, at, yaw, scale)
        lit.append(body)
        glowing += [rim, shadow(theme, at, .34 * scale)]
    eye = camera.get('eye', scene.EYE)
    sky = [(p + eye, n, c, t) for p, n, c, t in sum(world_parts(f'road/{theme}/sky'), [])]
    return scene.picture(theme, lit, glowing, sky, **camera)
