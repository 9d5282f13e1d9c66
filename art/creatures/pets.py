"""Makes the pets, ids 31 to 38: one file each, with its three stages and all clips."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from creatures import bird, cat, dragon, egg, fox, mammoth, rabbit, unicorn, whale   # noqa: E402
from creatures.stages import Stages                                                 # noqa: E402
from kit import build                                                               # noqa: E402

HERE = pathlib.Path(__file__).parent
SCREENS = 'select stand level_up evolve'               # screens take these by their place
SCREENS_7 = 'select select_grown stand stand_grown level_up level_up_grown evolve'
RUN = 'ui_stand cheer run play jump slide left right attack'


def pet(species, ways, screens=SCREENS):
    """`ways` names the clip text of each stage."""
    whole = Stages(species.baby(), species.young(), species.grown())
    whole.animate(*[(HERE / f'{way}.clips').read_text() for way in ways.split()], order=f'{screens} {RUN}'.split())
    return whole


def hatching(*colours, **more):
    m = egg.egg(*colours, **more)
    m.animate(egg.CLIPS)
    return m


PETS = {
    'pet1': lambda: pet(dragon, 'two_legs two_legs flying', f'{SCREENS} select_grown'),
    'pet2': lambda: pet(fox, 'four_legs four_legs four_legs', f'{SCREENS} select_grown'),
    'pet3': lambda: pet(rabbit, 'two_legs two_legs two_legs'),
    'pet4': lambda: pet(cat, 'two_legs two_legs two_legs'),
    'pet5': lambda: pet(mammoth, 'four_legs four_legs four_legs'),
    'pet6': lambda: pet(bird, 'two_legs flying flying'),
    'pet7': lambda: pet(whale, 'flying flying flying', SCREENS_7),
    'pet8': lambda: pet(unicorn, 'four_legs four_legs four_legs'),
    'egg': lambda: hatching('#e8c890', '#fffaf0', '#4ab0f0'),
    'egg_golden': lambda: hatching('#f0a01e', '#fff0a0', '#fffaf0', golden=True),
}

if __name__ == '__main__':
    build.main({f'models/pets/{name}.glb': make for name, make in PETS.items()})
