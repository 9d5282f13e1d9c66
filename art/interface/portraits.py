"""Makes the pictures that show the game's own models: heroes, weapons and pets as icons, the ground of the level map,
title and loading pictures. The models must be made first."""
import importlib
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from kit import build                      # noqa: E402


def made_by(module, function, *arguments):
    """Loads a module only when its picture is asked for."""
    return lambda: getattr(importlib.import_module(module), function)(*arguments)


def atlas_of(scale, family):
    def make():
        atlas = importlib.import_module('atlas').Atlas(scale)
        importlib.import_module(family).build(atlas)
        return atlas
    return make


MAKERS = {f'pictures/{family}.png': atlas_of(scale, family)
          for family, scale in dict(heads=4 / 3, figures=4 / 3, puzzles=4 / 3, pets=4 / 3, foes=1.5, speakers=4 / 3, puppets=1, runners=1).items()}
MAKERS['pictures/title.png'] = made_by('posters', 'title')
for theme in ('meadow', 'cherry', 'snow', 'volcano'):
    MAKERS[f'pictures/loading_{theme}.png'] = made_by('posters', 'loading', theme)
for chapter in (1, 2, 3):
    for number in (1, 2):
        MAKERS[f'pictures/map_chapter{chapter}_{number}.png'] = made_by('mapground', 'half', chapter, number)
for theme in ('meadow', 'cherry', 'snow', 'volcano'):
    MAKERS[f'pictures/scenery_{theme}.png'] = made_by('posters', 'scenery', theme)
MAKERS['pictures/stand.png'] = made_by('posters', 'podium')

if __name__ == '__main__':
    build.main(MAKERS)
