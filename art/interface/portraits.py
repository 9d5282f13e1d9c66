"""Makes the pictures that show the game's own models: heroes, weapons and pets as icons, the ground of the level map,
title and loading pictures. The models must be made first."""
import functools
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from kit import build                      # noqa: E402


def map_half(theme, number):
    import mapground
    return mapground.half(theme, number)


MAKERS = {f'pictures/map_{theme}_{number}.png': functools.partial(map_half, theme, number)
          for theme in ('meadow', 'cherry', 'snow', 'volcano') for number in (1, 2)}

if __name__ == '__main__':
    build.main(MAKERS)
