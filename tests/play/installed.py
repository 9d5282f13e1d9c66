"""An installed copy of the game that lacks some models, so that it must download them."""
import os
import pathlib
import shutil
import sys

from player import PROGRAM

sys.path.insert(0, 'scripts')
import pack_hero


def install_without_models(folder, heroes=(), pets=()):
    """Returns the program. The tables stay: they describe the heroes who exist, wherever their models are."""
    absent = {path for hero in heroes for name, path in pack_hero.own_files(hero).items() if '/' in name}
    absent |= {pack_hero.ART / 'models' / 'pets' / f'{pet}.glb' for pet in pets}
    for source in (pack_hero.CONTENT, pack_hero.ART):
        shutil.copytree(source, folder / 'share' / 'threelanes' / source.name, copy_function=os.symlink,
                        ignore=lambda inside, names: [name for name in names if pathlib.Path(inside, name) in absent])
    (folder / 'bin').mkdir()
    return shutil.copy(PROGRAM, folder / 'bin')
