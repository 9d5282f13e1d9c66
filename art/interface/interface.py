"""Makes the pictures of the interface: the atlases by family and the large single pictures."""
import importlib
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from kit import build                      # noqa: E402

from atlas import Atlas                    # noqa: E402


def atlas_of(scale, *families):
    """An atlas with the sprites of some modules; `scale` is its pixels for one unit of the canvas.

    A family is a module's `build`, or another of its functions, 'shop.gifts'. The game loads an atlas whole, so large
    sprites that few screens show get one of their own.
    """
    def make():
        atlas = Atlas(scale)
        for family in families:
            module, _, function = family.partition('.')
            getattr(importlib.import_module(module), function or 'build')(atlas)
        return atlas
    return make


def logo():
    import logo
    return logo.title()


MAKERS = {
    'pictures/logo.png': logo,
    'pictures/interface.png': atlas_of(1.5, 'widgets'),
    'pictures/marks.png': atlas_of(1.5, 'marks'),
    'pictures/lettering.png': atlas_of(1.5, 'counters'),
    'pictures/run.png': atlas_of(1.5, 'rundisplay'),
    'pictures/map.png': atlas_of(1.5, 'mapmarks'),
    'pictures/prizes.png': atlas_of(1.5, 'prizes'),
    'pictures/activities.png': atlas_of(1.25, 'activities'),
    'pictures/wheels.png': atlas_of(1.25, 'activities.wheel_parts'),
    'pictures/wheel_ten.png': atlas_of(1.25, 'activities.wheel_of_ten'),
    'pictures/wheel_twelve.png': atlas_of(1.25, 'activities.wheel_of_twelve'),
    'pictures/older.png': atlas_of(4 / 3, 'older'),
    'pictures/things.png': atlas_of(4 / 3, 'things', 'skills'),
    'pictures/shop.png': atlas_of(4 / 3, 'shop'),
    'pictures/gifts.png': atlas_of(4 / 3, 'shop.gifts'),
    'pictures/nests.png': atlas_of(4 / 3, 'shop.nests'),
    'pictures/doors.png': atlas_of(4 / 3, 'doors'),
}

if __name__ == '__main__':
    build.main(MAKERS)
