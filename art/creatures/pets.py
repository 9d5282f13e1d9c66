"""Makes the pets, ids 31 to 38: one file each, with its three stages and all clips."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from creatures import dragon                                                        # noqa: E402
from creatures.stages import Stages                                                 # noqa: E402
from kit import build                                                               # noqa: E402

HERE = pathlib.Path(__file__).parent
SCREENS = 'select stand level_up evolve'               # screens take these by their place
RUN = 'ui_stand cheer run play jump slide left right attack'


def pet(species, ways, screens=SCREENS):
    """`ways` names the clip text of each stage."""
    whole = Stages(species.baby(), species.young(), species.grown())
    whole.animate(*[(HERE / f'{way}.clips').read_text() for way in ways.split()], order=f'{screens} {RUN}'.split())
    return whole


PETS = {
    1: lambda: pet(dragon, 'two_legs two_legs flying', f'{SCREENS} select_grown'),
}

if __name__ == '__main__':
    build.main({f'models/pets/pet{number}.glb': make for number, make in PETS.items()})
