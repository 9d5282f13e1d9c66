"""An atlas: many named sprites in one picture, with a JSON file beside it that says where each one is.

    {"scale": 2,                                    pixels of the picture for one unit of the 720 x 1280 canvas
     "sprites": {"btn_green": [x, y, w, h], ...},   in pixels of the picture, from its top left corner
     "slice": {"btn_green": [l, t, r, b], ...},     borders that keep their size when the sprite is stretched, in pixels
     "alias": {"demon": "diamond", ...}}            a second name for the same sprite
"""
import json

from PIL import Image

import vector

LARGEST = 2048
PADDING = 4                                # repeated edge pixels, so that smoothing and halving never read a neighbour


class Atlas:
    """Collects the sprites of one family. Names are unique over all atlases of the game."""

    def __init__(self, scale):
        self.scale = scale
        self.pictures = {}
        self.slices = {}
        self.aliases = {}
        self._sketches = {}

    def sketch(self, name, body, w, h, slice=None):
        """A sprite drawn from SVG text; size and slice borders in design units."""
        self._claim(name)
        self._sketches[name] = (body, w, h)
        if slice:
            self.slices[name] = [round(border * self.scale) for border in slice]

    def picture(self, name, image, slice=None):
        """A ready picture, already at the atlas's scale; slice borders in its pixels."""
        self._claim(name)
        self.pictures[name] = image.convert('RGBA')
        if slice:
            self.slices[name] = list(slice)

    def alias(self, name, target):
        self._claim(name)
        self.aliases[name] = target

    def _claim(self, name):
        if name in self._sketches or name in self.pictures or name in self.aliases:
            raise ValueError(f'sprite "{name}" is defined twice')

    def render(self):
        """Draws the sketches; afterwards `pictures` holds every sprite."""
        self.pictures.update(vector.draw(self._sketches, self.scale))
        self._sketches = {}
        return self

    def save(self, png):
        self.render()
        missing = [f'{name} -> {target}' for name, target in self.aliases.items() if target not in self.pictures]
        if missing:
            raise ValueError('aliases without a sprite: ' + ', '.join(missing))
        places, size = pack({name: image.size for name, image in self.pictures.items()})
        sheet = Image.new('RGBA', size)
        for name, (x, y) in places.items():
            _paste_with_edges(sheet, self.pictures[name], x, y)
        sheet.save(png, compress_level=1)          # the build packs it anew
        table = {'scale': self.scale,
                 'sprites': {name: [*places[name], *self.pictures[name].size] for name in sorted(places)},
                 'slice': dict(sorted(self.slices.items())),
                 'alias': dict(sorted(self.aliases.items()))}
        with open(str(png).removesuffix('.png') + '.json', 'w', encoding='utf-8') as out:
            json.dump(table, out, ensure_ascii=False, indent=0)


def _paste_with_edges(sheet, image, x, y):
    w, h = image.size
    edge = image.crop((0, 0, 1, h)).resize((PADDING, h)), image.crop((w - 1, 0, w, h)).resize((PADDING, h))
    sheet.paste(image, (x, y))
    sheet.paste(edge[0], (x - PADDING, y))
    sheet.paste(edge[1], (x + w, y))
    row = (x - PADDING, x + w + PADDING)
    sheet.paste(sheet.crop((row[0], y, row[1], y + 1)).resize((w + 2 * PADDING, PADDING)), (row[0], y - PADDING))
    sheet.paste(sheet.crop((row[0], y + h - 1, row[1], y + h)).resize((w + 2 * PADDING, PADDING)), (row[0], y + h))


def pack(sizes):
    """{name: (w, h)} -> ({name: (x, y)}, size of the sheet): the smallest of a few widths that holds them all."""
    best = None
    for width in (512, 1024, 2048):
        places, height = _shelves(sizes, width)
        if places and height <= LARGEST and (best is None or width * height < best[1][0] * best[1][1]):
            best = places, (width, height)
    if not best:
        raise ValueError(f'{len(sizes)} sprites do not fit into one atlas; split the family')
    return best


def _shelves(sizes, width):
    """Each sprite goes where the skyline is lowest, tallest first."""
    skyline = [(0, 0, width)]              # (x, y, width) from left to right
    places, height = {}, 0
    for name, (w, h) in sorted(sizes.items(), key=lambda entry: (-entry[1][1], -entry[1][0], entry[0])):
        w, h = w + 2 * PADDING, h + 2 * PADDING
        spot = _lowest(skyline, w, width)
        if not spot:
            return None, 0
        y, x = spot
        places[name] = (x + PADDING, y + PADDING)
        height = max(height, y + h)
        skyline = _raise(skyline, x, w, y + h)
    return places, (height + 3) // 4 * 4


def _lowest(skyline, w, width):
    best = None
    for i, (x, _, _) in enumerate(skyline):
        if x + w > width:
            break
        y = max(top for left, top, span in skyline[i:] if left < x + w)
        if best is None or (y, x) < best:
            best = (y, x)
    return best


def _raise(skyline, x, w, top):
    pieces = [(x, top, w)]
    for left, y, span in skyline:
        if left < x:
            pieces.append((left, y, min(span, x - left)))
        if left + span > x + w:
            start = max(left, x + w)
            pieces.append((start, y, left + span - start))
    return sorted(pieces)
