"""Makes the heroes, their weapons, wings and clips, and what they ride."""
import importlib
import pathlib
import sys
from functools import partial

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from heroes import rig, wings                                                       # noqa: E402
from heroes.rides import MECH_CLIPS, MOUNT_CLIPS, animated, bullet, mech, mount     # noqa: E402
from heroes.weapons import WEAPONS, enchant, glint, weapon                          # noqa: E402
from kit import Model, build                                                        # noqa: E402

HERE = pathlib.Path(__file__).resolve().parent
RUNS = 'run0', 'run1', 'run2', 'run3'  # by weapon tier
KEYS_A_SECOND = 30                     # a stride takes only 0.38 s


def figure(name):
    """His module is loaded only now, so that a change in it makes nothing else anew."""
    return getattr(importlib.import_module(f'heroes.{name}'), name)()


def person(name):
    return importlib.import_module('heroes.townsfolk').PEOPLE[name]()


def clips(joints, *names):
    """A file of clips only, from pose texts that continue one another."""
    m = Model('clips', joints)
    m.animate('\n'.join((HERE / f'{name}.clips').read_text() for name in names), KEYS_A_SECOND)
    return m


def greetings():
    """And the run, in which heroes wait on the title."""
    m = clips(rig.JOINTS, 'poses', 'run', 'greetings')
    m.clips = [clip for clip in m.clips if clip.name in RUNS or clip.name.startswith('greet')]
    return m


MAKERS = {
    'models/heroes/hero100.glb': partial(figure, 'knight'),
    'models/heroes/hero101.glb': partial(figure, 'ninja'),
    'models/heroes/hero102.glb': partial(figure, 'mage'),
    'models/heroes/hero103.glb': partial(figure, 'robot'),
    'models/heroes/hero104.glb': partial(figure, 'panda'),
    'models/heroes/hero105.glb': partial(figure, 'dragon'),
    'models/heroes/hero_clips.glb': partial(clips, rig.JOINTS, 'poses', 'stances', 'run'),
    'models/heroes/hero_menu_clips.glb': partial(clips, rig.JOINTS, 'poses', 'stances', 'menu'),
    'models/heroes/greetings.glb': greetings,
    'models/heroes/battle_clips.glb': partial(clips, rig.JOINTS, 'poses', 'stances', 'battle'),
    'models/heroes/mech_clip.glb': partial(clips, rig.JOINTS, 'mech_pose'),
    'models/heroes/wing_clips.glb': partial(clips, wings.JOINTS, 'wing_stances', 'wings'),
    'models/heroes/wing_menu_clips.glb': partial(clips, wings.JOINTS, 'wing_stances', 'wing_menu'),
    'models/heroes/mech.glb': partial(animated, mech, MECH_CLIPS),
    'models/heroes/mount.glb': partial(animated, mount, MOUNT_CLIPS),
    'models/heroes/bullet.glb': bullet,
    'models/weapons/glint.glb': glint,
}
for name in ('elder', 'king', 'fairy', 'cook', 'captain'):
    MAKERS[f'models/people/{name}.glb'] = partial(person, name)
for stage in (1, 2, 3):
    MAKERS[f'models/weapons/enchant{stage}.glb'] = partial(enchant, stage)
for hero, maker in WEAPONS.items():
    MAKERS[f'models/heroes/wing{99 + hero}.glb'] = partial(wings.wings, wings.WINGS[hero])
    for tier in (1, 2, 3):
        MAKERS[f'models/weapons/weapon{hero}_{tier}.glb'] = partial(weapon, maker, tier)

if __name__ == '__main__':
    build.main(MAKERS)
