"""Finds an icon's drawing by its name."""
import functools

import gear
import outfits
import signposts
from vector import draw, group

DRAWINGS = gear.DRAWINGS | outfits.DRAWINGS | signposts.DRAWINGS
SCALE = 2.5
MARGIN = 12                                # some drawings reach beyond their field


@functools.lru_cache
def artwork(name):
    """The picture without a rim, cropped to what is drawn."""
    field = 96 + 2 * MARGIN
    picture = draw({name: (group(DRAWINGS[name](), (MARGIN, MARGIN)), field, field)}, SCALE)[name]
    return picture.crop(picture.getbbox())
