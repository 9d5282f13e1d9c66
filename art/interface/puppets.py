"""The pieces of flat figures: pets and the holiday spirit cut out of their models, the money tree, a chest and an egg.

`skeletons.py` writes the texts in which the pieces of models hang together.
"""
import collections

import numpy as np
from PIL import Image, ImageChops, ImageDraw

from stage import model
from tones import GOLD, NAVY
from treasures import CHESTS
from vector import circle, down, ellipse, line, path, radial, rect, rimmed

from kit.viewer import shot

YAW = 16
Layer = collections.namedtuple('Layer', 'name picture joint middle')       # places: units from between the feet

# Layers from the back to the front, each with the joint round which it turns. It takes the joints below that one.
PET = 'tail', 'wingR', 'wingL', 'body', 'head'
UNCUT = {(8, 'head')}                                                      # her mane would lie before her neck
SPIRIT = 'tail', 'hips', 'armL', 'armR', 'head'
PET_SIZES, SPIRIT_SIZE = (185, 210, 230), 400                              # units along the longer side; a pet's by stage
SPIRITS = {'yellow': ((1, .06, 0), (.52, .62, 0), (0, 0, .9)), 'blue': ((0, .55, .5), (.22, .6, 0), (.95, 0, 0))}  # of its red coat


def pet(number, stage):
    joints = {name: f'{name}{stage}' for name in PET if (number, name) not in UNCUT}
    return cut(model(f'pets/pet{number}'), f'level{stage}', joints, 'body', PET_SIZES[stage - 1])


def spirit(colour):
    def dyed(colours):
        red = np.clip(1.5 - 3.5 * colours[:, 1] / (colours[:, 0] + 1e-3), 0, 1)[:, None]
        return np.c_[colours[:, :3] * (1 - red) + colours[:, :3] @ np.transpose(SPIRITS[colour]) * red, colours[:, 3]]
    return cut(model('bosses/feast_beast'), 'feast_beast', {name: name for name in SPIRIT}, 'hips', SPIRIT_SIZE, dyed)


def cut(file, part, joints, trunk, size, dyed=lambda colours: colours):
    """The layers of a model's part at rest; what hangs on none of the joints goes with the trunk."""
    others = [node['name'] for node in file.g['nodes'] if 'mesh' in node and node['name'] != part]
    positions, normals, colours, triangles = file.pose(hidden=others)
    owners = _owners(file, part, triangles, joints, trunk)
    turn = np.radians(YAW)
    flat = np.array([[np.cos(turn), 0], [0, 1], [-np.sin(turn), 0]])
    units = size / np.ptp(positions @ flat, axis=0).max()
    for name, joint in joints.items():
        own = triangles[owners == name]
        if not len(own):
            continue
        seen = positions[own.ravel()] @ flat * units
        middle, (w, h) = np.round((seen.min(0) + seen.max(0)) / 2), np.ptp(seen, axis=0).astype(int) // 2 * 2 + 10
        picture = shot((positions, normals, dyed(colours), own), int(w), int(h), YAW, 0, look=flat @ middle / units,
                       span=h / units, outline=2.2 / units, ss=3, persp=0, alpha=True)
        yield Layer(name, picture, file.world[joint][:3, 3] @ flat * units, middle)


def _owners(file, part, triangles, joints, trunk):
    """The layer of each triangle. A surface is never torn: all of it goes where most of it belongs."""
    nodes = file.g['nodes']
    layers, starts = [trunk] * len(nodes), {joint: name for name, joint in joints.items()}
    for number, node in enumerate(nodes):                                  # parents come first
        layers[number] = starts.get(node['name'], layers[number])
        for child in node.get('children', []):
            layers[child] = layers[number]
    mesh = next(mesh for mesh in file.g['meshes'] if mesh['name'] == part)
    strongest = file.acc(mesh['primitives'][0]['attributes']['JOINTS_0'])[:, 0].astype(int)
    owners = np.array(layers)[strongest[triangles[:, 0]]]
    surfaces = _surfaces(triangles)
    for surface in np.unique(surfaces):
        owners[surfaces == surface] = collections.Counter(owners[surfaces == surface]).most_common(1)[0][0]
    return owners


def _surfaces(triangles):
    """For each triangle the lowest corner among all that hang together with it."""
    lowest = np.arange(triangles.max() + 1)
    while (np.ptp(lowest[triangles], axis=1) > 0).any():
        np.minimum.at(lowest, triangles, lowest[triangles].min(1, keepdims=True))
    return lowest[triangles[:, 0]]


def tree(atlas):
    """A mound, a leaf, a stem, a trunk and one cloud of leaves: every age of the tree is put together from these."""
    def piece(name, body, w, h):
        atlas.sketch(f'puppet_{name}', rimmed(body, NAVY, 3.4, max(w, h)), w, h)

    pebbles = ''.join(ellipse(x, y, r, r * .6, '#e8b878') for x, y, r in ((74, 52, 9), (190, 46, 7), (132, 62, 6), (214, 62, 8)))
    piece('mound', path('M10 66Q40 14 140 10Q240 14 270 66Q140 92 10 66Z', down('#c88a4a', '#7a4218')) + pebbles, 280, 90)
    piece('leaf', path('M8 62Q10 6 112 10Q100 74 8 62Z', down('#cdf76c', '#3fae2a')) + line('M14 58Q50 34 92 22', '#e8ffb0', 3.5), 120, 76)
    piece('stem', path('M12 114Q18 60 13 8H27Q34 60 30 114Z', down('#a8e850', '#3f9a26')), 42, 122)
    bark = line('M112 290Q122 230 114 180M146 280Q138 236 144 200', '#6a3612', 5, opacity=.55)
    piece('trunk', path('M62 316Q108 290 104 200Q102 150 24 70L44 52Q96 96 116 128L114 10H146L146 116Q172 84 218 48L236 68'
                        'Q156 140 156 200Q152 290 200 316Q130 330 62 316Z', down('#d0904c', '#8a4c1c')) + bark, 260, 334)
    balls = (62, 128, 52), (198, 128, 52), (130, 142, 50), (82, 74, 52), (178, 74, 52), (130, 62, 54)
    cloud = ''.join(circle(x, y, r, '#2c9430') for x, y, r in balls)
    cloud += ''.join(circle(x - 3, y - 7, r - 9, radial('#c4f566', '#5ccc3c', '#3aa632', at=(.38, .25), reach=.8)) for x, y, r in balls[::-1])
    piece('crown', cloud, 260, 200)


def chest(atlas):
    """Box, shut lid, open lid and the gold in it; each 280 wide."""
    wood, band, _ = CHESTS['chest_gold']

    def piece(name, body, h):
        atlas.sketch(f'puppet_{name}', rimmed(body, NAVY, 4, 280), 280, h)

    box = rect(14, 8, 252, 122, 18, down(wood[1], wood[2])) + line('M22 56H258M22 92H258', wood[2], 3)
    box += ''.join(rect(x, 8, 32, 122, 0, down(*band)) + circle(x + 16, 52, 5, band[2]) + circle(x + 16, 90, 5, band[2]) for x in (48, 200))
    box += rect(10, 8, 260, 20, 8, down(*band)) + rect(10, 114, 260, 18, 8, down(*band[1:]))
    box += rect(108, 8, 64, 66, 18, band[2]) + rect(113, 10, 54, 57, 15, down(*band)) + circle(140, 33, 10, NAVY) + rect(135, 34, 10, 22, 4, NAVY)
    piece('box', box, 140)
    lid = path('M14 104V72Q20 10 92 8H188Q260 10 266 72V104Z', down(*wood[:2]))
    lid += path('M48 104V66Q52 22 86 8H112Q80 30 80 70V104ZM232 104V66Q228 22 194 8H168Q200 30 200 70V104Z', down(*band))
    lid += path('M32 54Q44 22 88 19H186Q146 28 94 31T32 54Z', '#ffffff', opacity=.45) + rect(10, 92, 260, 18, 8, down(*band))
    piece('lid', lid, 118)
    piece('lid_open', path('M16 124L40 30Q140 -10 240 30L264 124Z', down(*band)) + path('M36 120L55 42Q140 10 225 42L244 120Z',
                                                                                       down('#3a0c14', wood[2])), 132)
    coins = (50, 50), (230, 50), (86, 36), (196, 36), (122, 28), (160, 28), (104, 52), (142, 48), (180, 52)
    piece('gold', ''.join(circle(x, y, 21, GOLD[2]) + circle(x - 1, y - 2, 17, radial(*GOLD[:2], at=(.35, .3))) for x, y in coins), 80)


def egg(atlas, size=240):
    """The normal egg in two halves of one size, broken along a zigzag."""
    whole = shot(model('pets/egg').pose(), size, size, alpha=True, ss=3, outline=.009)
    upper = Image.new('L', whole.size)
    ImageDraw.Draw(upper).polygon([(size, 0), (0, 0), *((size * i / 10, size * (.46 + .08 * (i % 2))) for i in range(11))], 255)
    for name, mask in (('top', upper), ('bottom', ImageChops.invert(ImageChops.offset(upper, 0, -2)))):
        half = whole.copy()
        half.putalpha(ImageChops.multiply(whole.getchannel('A'), mask))
        atlas.picture(f'puppet_egg_{name}', half)


def figures():
    """{name: layers} of all that is cut out of models."""
    pets = {f'pet{number}_{stage}': list(pet(number, stage)) for number in range(1, 9) for stage in (1, 2, 3)}
    return pets | {colour: list(spirit(colour)) for colour in SPIRITS}


def build(atlas):
    for figure, layers in figures().items():
        for layer in layers:
            atlas.picture(f'puppet_{figure}_{layer.name}', layer.picture)
    for make in (tree, chest, egg):
        make(atlas)
