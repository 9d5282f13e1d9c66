"""Checks every model that was made: sound structure, the clips that rules rely on, triangle budgets.

    python3 art/check.py [FOLDER]          FOLDER: build/art/models

Prints one line a fault and ends with 1 when there are any.
"""
import json
import pathlib
import struct
import sys

ART = pathlib.Path(__file__).resolve().parent
sys.path.insert(0, str(ART))

import numpy as np                                                                  # noqa: E402

from kit import budgets                                                             # noqa: E402
from kit.glb import COMPONENTS, WIDTHS, Glb                                         # noqa: E402

MOST_JOINTS = 60                       # that the game can move in one figure
MOST_CORNERS = 65536                   # of a part

# Most triangles of a file, by the beginning of its name; the longest fitting one counts. Of stages one is drawn.
BUDGETS = {
    '': 3000,
    'heroes/hero': budgets.HERO, 'heroes/wing': 800, 'heroes/mech': 3600, 'heroes/mount': 1300,
    'weapons/': 400,
    'pets/': budgets.PET, 'enemies/': budgets.ENEMY, 'bosses/': budgets.BOSS,
    'people/': budgets.HERO,           # they are built on the heroes' body
    'road/': 14000,                    # 50 m with all that stands beside them
    'landmarks/': 14000,               # each takes the place of such a side
    'props/': 1800, 'pickups/': 500,
} | {f'road/{theme}/road_': 2500 for theme in ('meadow', 'cherry', 'volcano', 'snow', 'royal')}

TIERS = range(4)
STANCES = [f'stand{t}' for t in TIERS] + [f'select{t}' for t in TIERS]
BY_TIER = ('run', 'attack', 'shift_left', 'shift_right')
RUN = [f'{move}{t}' for move in BY_TIER for t in TIERS] + '''
    run_happy run_spin speedup jump jump_flip land slide slide_dive stand_attack select_attack skill fly_start fly
    fly_land change change_stay stomp win death qte qte_dodge qte_finish qte_failed'''.split()

# Clips that must be there, in any order.
NEEDED = {
    'heroes/hero_clips': STANCES + RUN, 'heroes/mech': ['stand', 'skill'], 'heroes/mech_clip': ['MechSkill'],
    'heroes/greetings': [f'greet{hero}' for hero in range(100, 106)],
    'enemies/crow': 'stand run sneak hurt1 hurt2 dizzy ready fly_attack attack death'.split(),
    'enemies/carrier': 'stand run sneak attack hurt'.split(), 'enemies/plane': 'run rise sink circle attack'.split(),
    'enemies/bomber': ['run', 'drop'], 'enemies/bat': 'run rise sink circle ready start attack hurt death'.split(),
    'enemies/shards': ['break'], 'enemies/stone_man': 'stand run drop ready attack hurt death'.split(),
    'enemies/rubble': ['break'], 'enemies/bomb': ['fall', 'lie'], 'enemies/bomb_mark': ['warn'],
    'enemies/aim_mark': ['aim'], 'enemies/aim_mark_high': ['aim'],
    'bosses/feast_beast': 'stand action enters qte qte_dodge qte_finish failed call dizzy hurt death'.split(),
    'bosses/toad': 'stand fall qte failed throw_left throw_right death'.split(), 'bosses/stone': ['fly', 'break'],
    'bosses/mimic': 'run left_hurt right_hurt roll round'.split(),
    'bosses/stone_elder': 'stand throw launch hurt death'.split(), 'bosses/fig_tree': 'stand rise attack hurt death'.split(),
    'bosses/sprout': 'run rise attack left_hurt right_hurt death1 death2'.split(),
}
NEEDED |= {f'pets/pet{n}': 'ui_stand cheer run play jump slide left right attack'.split() for n in range(1, 9)}
# Parts that the game switches by name.
STAGES = {f'pets/pet{n}': ['level1', 'level2', 'level3'] for n in range(1, 9)}
PARTS = {'bosses/cinder_king': ['anger1', 'anger2', 'horn']} | STAGES
# Menus take clips by their place: here the list must be just this.
IN_ORDER = {
    'heroes/hero_menu_clips': STANCES + ['wake'], 'heroes/wing_menu_clips': STANCES + ['wake', 'MechSkill'],
    'bosses/cinder_king': '''stand stand_angry fist_start fist_hit fist_miss breath_start breath_hit breath_miss hurt death
        laugh skill stone_start stone_hit stone_miss horns_start horns_hit horns_miss'''.split(),
}

# Metres from the joints of the head and of the cape's lower half: the helmet's middle; the cape in its middle and at its edge.
HERO_CLIPS = 'heroes/hero_clips', 'heroes/hero_menu_clips', 'heroes/greetings', 'heroes/battle_clips', 'heroes/mech_clip'
HELMET, CAPE, HELMET_REACH = np.array([0, .3, 0, 1]), np.array([[0, -.11, -.01, 1], [0, -.22, -.02, 1]]), .4
MOMENTS, UNSEEN = 17, {'slide', 'slide_dive', 'death', 'attack3'}      # He lies on his cape, or whirls too fast for it to be seen.

# ... and here it must begin with this.
PET = 'select stand level_up evolve'.split()
FIRST = {f'pets/pet{n}': PET for n in (3, 4, 5, 6, 8)} | {f'pets/pet{n}': PET + ['select_grown'] for n in (1, 2)}
FIRST['pets/pet7'] = 'select select_grown stand stand_grown level_up level_up_grown evolve'.split()


def main():
    folder = pathlib.Path(sys.argv[1]) if len(sys.argv) > 1 else ART.parent / 'build/art/models'
    files = sorted(folder.rglob('*.glb'))
    faults = [] if files else [f'{folder}: no models']
    for path in files:
        name = path.relative_to(folder).with_suffix('').as_posix()
        faults += [f'{name}: {fault}' for fault in readable_faults_of(path, name)]
    print('\n'.join(faults) if faults else f'{len(files)} models are sound')
    sys.exit(bool(faults))


def readable_faults_of(path, name):
    """The file's faults up to the one that makes it unreadable."""
    try:
        yield from faults_of(path, name)
    except (KeyError, IndexError, ValueError, TypeError, struct.error) as error:
        yield f'unreadable ({type(error).__name__}: {error})'


def faults_of(path, name):
    """Sentences on all that is wrong with one file."""
    yield from frame_faults(path.read_bytes())
    file = Glb(path)
    yield from accessor_faults(file)
    yield from node_faults(file)
    for missing in set(PARTS.get(name, [])) - {mesh.get('name') for mesh in file.g.get('meshes', [])}:
        yield f'part {missing} is missing'
    counts = [0]
    for mesh in file.g.get('meshes', []):
        for primitive in mesh['primitives']:
            counts.append(file.g['accessors'][primitive['indices']]['count'] // 3)
            yield from (f'part {mesh.get("name")}: {fault}' for fault in mesh_faults(file, primitive))
    yield from clip_faults(file, name)
    budget = BUDGETS[max((start for start in BUDGETS if name.startswith(start)), key=len)]
    triangles = max(counts) if name in STAGES else sum(counts)
    if triangles > budget:
        yield f'{triangles} triangles, the budget is {budget}'


def frame_faults(data):
    magic, version, length = struct.unpack('<4sII', data[:12])
    if magic != b'glTF' or version != 2:
        yield 'no binary glTF 2.0'
    if length != len(data):
        yield f'says it is {length} bytes long, but has {len(data)}'
    json.loads(data[20:20 + struct.unpack('<I', data[12:16])[0]])


def accessor_faults(file):
    """Does each array lie within its view, and each view within the file?"""
    for i, view in enumerate(file.g.get('bufferViews', [])):
        if view.get('byteOffset', 0) + view['byteLength'] > len(file.bin):
            yield f'view {i} runs past the end of the file'
    for i, accessor in enumerate(file.g.get('accessors', [])):
        size = np.dtype(COMPONENTS[accessor['componentType']]).itemsize
        view = file.g['bufferViews'][accessor['bufferView']]
        element = size * WIDTHS[accessor['type']]
        end = accessor.get('byteOffset', 0) + (accessor['count'] - 1) * view.get('byteStride', element) + element
        if end > view['byteLength']:
            yield f'array {i} runs past the end of its view'
        elif (view.get('byteOffset', 0) + accessor.get('byteOffset', 0)) % size:
            yield f'array {i} is not aligned'
        elif not np.isfinite(file.acc(i)).all():
            yield f'array {i} holds numbers that are none'


def node_faults(file):
    nodes = file.g['nodes']
    for kind, names in (('part', [n.get('name') for n in nodes if 'mesh' in n]),
                        ('joint', [n.get('name') for n in nodes if 'mesh' not in n])):
        for name in sorted({n for n in names if names.count(n) > 1 or not n}, key=str):
            yield f'{kind} name {name} is missing or stands twice'
    children = [child for node in nodes for child in node.get('children', [])] + file.g['scenes'][0]['nodes']
    if sorted(children) != list(range(len(nodes))):
        yield 'the nodes are no tree'
    for skin in file.g.get('skins', []):
        if len(skin['joints']) > MOST_JOINTS:
            yield f'{len(skin["joints"])} joints, at most {MOST_JOINTS} can be moved'
        if file.g['accessors'][skin['inverseBindMatrices']]['count'] != len(skin['joints']):
            yield 'joints and their matrices differ in number'


def mesh_faults(file, primitive):
    """Do the arrays fit each other, and do indices, normals and weights make sense?"""
    arrays = {name: file.acc(number) for name, number in primitive['attributes'].items()}
    count = len(arrays['POSITION'])
    for name, array in arrays.items():
        if len(array) != count:
            yield f'{name} has {len(array)} entries for {count} corners'
    if count > MOST_CORNERS:
        yield f'{count} corners, at most {MOST_CORNERS} can be drawn'
    indices = file.acc(primitive['indices'])
    if not len(indices) or len(indices) % 3:
        yield f'{len(indices)} indices make no triangles'
    elif indices.max() >= count:
        yield 'a triangle names a corner that is not there'
    if np.abs(np.linalg.norm(arrays['NORMAL'], axis=1) - 1).max() > .02:
        yield 'a normal is not of length 1'
    if 'WEIGHTS_0' in arrays:
        if np.abs(arrays['WEIGHTS_0'].sum(1) - 1).max() > .01:
            yield 'weights of a corner do not add up to 1'
        if arrays['JOINTS_0'].max() >= min(len(skin['joints']) for skin in file.g['skins']):
            yield 'a corner hangs on a joint that is not there'


def clip_faults(file, name):
    clips = file.clips
    for missing in (clip for clip in NEEDED.get(name, []) if clip not in clips):
        yield f'clip {missing} is missing'
    if name in IN_ORDER and clips != IN_ORDER[name]:
        yield f'clips must be {" ".join(IN_ORDER[name])}, in this order'
    if name in FIRST and clips[:len(FIRST[name])] != FIRST[name]:
        yield f'clips must begin with {" ".join(FIRST[name])}'
    if name in HERO_CLIPS:
        yield from cape_faults(file)
    if len(set(clips)) < len(clips):
        yield 'two clips of one name'
    for clip in file.g.get('animations', []):
        for sampler in clip['samplers']:
            times = file.acc(sampler['input'])[:, 0]
            if (np.diff(times) <= 0).any():
                yield f'clip {clip["name"]}: its times do not rise'
            if len(times) != file.g['accessors'][sampler['output']]['count']:
                yield f'clip {clip["name"]}: times and values differ in number'
        if not clip['channels'] or file.length(clip['name']) <= 0:
            yield f'clip {clip["name"]}: has no length'


def cape_faults(file):
    """A cape that flies up too far goes through the helmet."""
    knight = Glb(ART.parent / 'build/art/models/heroes/hero100.glb')
    for clip in sorted(set(file.clips) - UNSEEN):
        for i in range(MOMENTS):
            knight.pose(clip, i / (MOMENTS - 1), file)
            helmet = (knight.world['head'] @ HELMET)[:3]
            if min(np.linalg.norm((knight.world['cape2'] @ part)[:3] - helmet) for part in CAPE) < HELMET_REACH:
                yield f'clip {clip}: the cape is in the helmet after {i / (MOMENTS - 1):.0%}'
                break


if __name__ == '__main__':
    main()
