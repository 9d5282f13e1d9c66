#!/usr/bin/python3
"""Packs a hero for the model server: pack_hero.py HERO FOLDER, as in `pack_hero.py 105 /srv/225`.

The archive holds his models from build/art, the templates of his pickups and skills, his trail and his
texts. game/heroes/rules/HeroBundle.h tells what the game does with it."""
import pathlib
import shutil
import sys
import tempfile
from xml.etree import ElementTree

from pack_archive import pack

ROOT = pathlib.Path(__file__).resolve().parent.parent
CONTENT, ART = ROOT / 'content', ROOT / 'build' / 'art'


def skill_names(number):
    rows = ElementTree.parse(CONTENT / 'data' / 'SkillControlData.xml').getroot()
    return [row.findtext('skillName') for row in rows[2 * number - 2:2 * number]]


def own_files(hero):
    """What belongs to this hero alone, by its name in the archive."""
    number = hero - 99
    models = [f'heroes/hero{hero}', f'heroes/wing{hero}', *(f'weapons/weapon{number}_{tier}' for tier in (1, 2, 3))]
    templates = [f'pickups/{kind}{number}_{slot}' for kind in ('skill', 'WP') for slot in (1, 2)]
    templates += [f'skills/{name}' for name in skill_names(number)]
    files = {f'models/{name}.glb': ART / 'models' / f'{name}.glb' for name in models}
    files |= {f'world/{name}.xml': CONTENT / 'world' / f'{name}.xml' for name in templates}
    files[f'RolePrefabConfig_{number}.xml'] = CONTENT / 'tables' / f'RolePrefabConfig_{number}.xml'
    files[f'RoleModelControlData_{number}.xml'] = CONTENT / 'data' / f'RoleModelControlData_{number}.xml'
    return {name: path for name, path in files.items() if path.exists()}


def trail(hero):
    """The sparks behind the player's finger, as the run's display has them for this hero."""
    looks = list(ElementTree.parse(CONTENT / 'screens' / 'run_screens' / 'parts' / 'trail.xml').iter('look'))
    look = looks[(hero - 100) % len(looks)]
    return (f'<node name="trail_{hero - 99}"> <Particles picture="{look.get("sparks")}" colour="{look.get("colour")}" '
            f'endColour="{look.get("colour")}00" rate="70" most="40" life="0.25 0.5" speed="40 190" size="28 52" endSize="0.2"/> </node>\n')


def bundle(hero):
    with tempfile.TemporaryDirectory() as folder:
        folder = pathlib.Path(folder)
        for name, path in (own_files(hero) | {'SkillControlData.xml': CONTENT / 'data' / 'SkillControlData.xml'}).items():
            (folder / name).parent.mkdir(parents=True, exist_ok=True)
            shutil.copy(path, folder / name)
        (folder / 'world' / 'trails').mkdir()
        (folder / 'world' / 'trails' / f'trail_{hero - 99}.xml').write_text(trail(hero))
        return pack(folder)


if __name__ == '__main__':
    if len(sys.argv) != 3 or not sys.argv[1].isdigit():
        sys.exit(__doc__)
    (pathlib.Path(sys.argv[2]) / f'Role_{int(sys.argv[1]) - 99}.archive').write_bytes(bundle(int(sys.argv[1])))
