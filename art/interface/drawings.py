"""Finds an icon's artwork by name: one of our drawings, or for a small sign that has none, a glyph of the emoji font."""
import functools

import gear
import outfits
import signposts
from pictures import emoji
from vector import draw, group

DRAWINGS = gear.DRAWINGS | outfits.DRAWINGS | signposts.DRAWINGS
SCALE = 2.5
MARGIN = 12                                # some drawings reach beyond their field


@functools.lru_cache
def artwork(name):
    """The picture without a rim, cropped to what is drawn."""
    if not name.isascii():
        return emoji(name)
    field = 96 + 2 * MARGIN
    picture = draw({name: (group(DRAWINGS[name](), (MARGIN, MARGIN)), field, field)}, SCALE)[name]
    return picture.crop(picture.getbbox())
