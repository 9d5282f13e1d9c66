"""Makes the pictures of the interface: the atlases by family and the large single pictures."""
import importlib
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from kit import build                      # noqa: E402

from atlas import Atlas                    # noqa: E402


def atlas_of(scale, *families):
    """An atlas with the sprites of some modules; `scale` is its pixels for one unit of the canvas."""
    def make():
        atlas = Atlas(scale)
        for family in families:
            importlib.import_module(family).build(atlas)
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
    'pictures/older.png': atlas_of(4 / 3, 'older'),
    'pictures/things.png': atlas_of(4 / 3, 'things', 'skills'),
    'pictures/shop.png': atlas_of(4 / 3, 'shop'),
    'pictures/doors.png': atlas_of(4 / 3, 'doors'),
}

if __name__ == '__main__':
    build.main(MAKERS)
