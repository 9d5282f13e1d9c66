"""Words and digits drawn as pictures: coloured faces, one or two edges, a drop below. For titles, counters and shouts;
ordinary text is drawn by the game itself."""
import functools
from collections import namedtuple

import numpy as np
from PIL import Image, ImageChops, ImageDraw, ImageFont

FONT = '/usr/share/fonts/truetype/smiley-sans/SmileySans-Oblique.ttf'
FINER = 2                                  # drawn larger and scaled down, for smooth edges

# face: colours from top to bottom; edge: next to the face; outer: round the edge, or none; thick: of the size
Style = namedtuple('Style', 'face edge outer thick', defaults=(None, .09))

GOLD = Style(('#fffef0', '#ffe45a', '#ff9d14'), '#8a3206', '#4a1a04')
WHITE = Style(('#ffffff', '#ffffff', '#d8ecff'), '#20397c')
RED = Style(('#fff0c8', '#ff8a5a', '#e8242c'), '#6a0c1c', '#ffffff')
BLUE = Style(('#ffffff', '#a8ecff', '#3a9cf4'), '#0f3474', '#ffffff')
GREEN = Style(('#fbffe0', '#b8f25a', '#3fae26'), '#15481a', '#ffffff')
SILVER = Style(('#ffffff', '#d4dfee', '#93a4bd'), '#3a4664', '#1c2440')
PURPLE = Style(('#ffffff', '#e6b8ff', '#a050f0'), '#3d1478', '#ffffff')


@functools.lru_cache
def _font(size):
    return ImageFont.truetype(FONT, size)


def _rgb(colour):
    return [int(colour[i:i + 2], 16) for i in (1, 3, 5)]


def _shaded(width, height, top, bottom, colours):
    """Rows of colour that run through `colours` between the rows top and bottom."""
    at = np.clip((np.arange(height) - top) / max(bottom - top, 1), 0, 1) * (len(colours) - 1)
    table = np.array([_rgb(c) for c in colours], float)
    rows = np.stack([np.interp(at, range(len(colours)), table[:, i]) for i in range(3)], 1)
    return Image.fromarray(np.broadcast_to(rows[:, None], (height, width, 3)).astype('uint8'), 'RGB')


def _letters(text, font, size, spacing, thick, shape, at):
    """Mask of the text with every stroke `thick` pixels fatter on all sides."""
    mask = Image.new('L', shape)
    x, y = at
    for letter in text:
        layer = Image.new('L', shape)
        ImageDraw.Draw(layer).text((x, y), letter, font=font, fill=255, anchor='ls', stroke_width=thick)
        mask = ImageChops.lighter(mask, layer)
        x += font.getlength(letter) + spacing
    return mask


def word(text, size, style=GOLD, spacing=0, tight=True):
    """The word in letters `size` pixels high, cut to its edges (`tight`) or to a full line of text."""
    size, spacing = size * FINER, spacing * FINER
    font = _font(size)
    bold = round(size * .012)
    edge = bold + round(size * style.thick)
    outer = edge + round(size * style.thick * .75) if style.outer else edge
    margin = outer + round(size * .1)
    shape = (round(font.getlength(text) + spacing * (len(text) - 1)) + 2 * margin + size // 5, round(size * 1.25)
             + 2 * margin)
    masks = [_letters(text, font, size, spacing, thick, shape, (margin, margin + size)) for thick in (0, edge, outer)]
    masks[0] = _bolder(masks[0], bold)     # the stroker leaves seams where strokes cross
    image = _coloured(masks, style, size, margin)
    image = image.convert('RGBa').resize((shape[0] // FINER, shape[1] // FINER), Image.BOX).convert('RGBA')
    left, top, right, bottom = image.getbbox()
    box = left - 1, top - 1, right + 1, bottom + 1
    return image.crop(box if tight else (box[0], 0, box[2], image.height))


def _bolder(mask, pixels):
    """Grown to all sides a pixel at a time: Pillow's own filter takes seconds for large letters."""
    for dx, dy in ((1, 0), (-1, 0), (0, 1), (0, -1)) * pixels:
        mask = ImageChops.lighter(mask, ImageChops.offset(mask, dx, dy))
    return mask


def _coloured(masks, style, size, margin):
    face, edge, outer = masks
    image, drop = Image.new('RGBA', face.size), round(size * .06)
    for mask, colour in ((outer, style.outer or style.edge), (edge, style.edge)):
        for y in (drop, 0):
            image.paste(Image.new('RGB', face.size, colour), (0, y), mask)
    image.paste(_shaded(*face.size, margin + size * .14, margin + size, style.face), (0, 0), face)
    lit = ImageChops.subtract(face, ImageChops.offset(face, round(size * .012), round(size * .028)))
    image.paste(Image.new('RGB', face.size, '#ffffff'), (0, 0), lit.point(lambda v: round(v * .8)))
    return image


def digits(atlas, prefix, size, style, extra=''):
    """Sprites prefix + "0" to "9", all of one height, and others for the signs in `extra` (sign: name of its sprite)."""
    signs = {str(i): str(i) for i in range(10)} | (extra or {})
    pictures = {name: word(sign, size, style, tight=False) for sign, name in signs.items()}
    top = min(p.getbbox()[1] for p in pictures.values())
    bottom = max(p.getbbox()[3] for p in pictures.values())
    for name, picture in pictures.items():
        atlas.picture(prefix + name, picture.crop((0, top, picture.width, bottom)))
