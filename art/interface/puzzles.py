"""Heroes as puzzles of four pieces. `..._0` is the board of 240 x 240; piece 1 to 4 (upper left, upper right, lower left,
lower right) is 176 x 176 and belongs 60 units from the board's middle in both directions."""
import numpy as np
from PIL import Image, ImageDraw

import figures
from pictures import centred, fitted, grey, rim
from vector import circle, down, draw, radial, rect

HEROES = {'zq': 101, 'vqx': 102, 'jzrk': 104}
BOARD, PIECE = 240, 176
KNOB, REACH = 15, 11                       # radius of a knob, and how far its middle lies beyond the seam
# each seam's knob: (its middle, the piece it belongs to, the piece it is cut out of)
KNOBS = (((120 + REACH, 58), 1, 2), ((120 - REACH, 182), 4, 3), ((62, 120 - REACH), 3, 1), ((178, 120 + REACH), 2, 4))


def board(hero, size):
    """The hero before his colours, in a frame."""
    tone = figures.HEROES[hero][0]
    body = rect(0, 0, 240, 240, 18, tone.rim) + rect(5, 5, 230, 230, 14, down('#ffffff', tone.light, tone.base))
    body += rect(12, 12, 216, 216, 9, radial(tone.light, tone.base, tone.deep, at=(.5, .4), reach=.8))
    body += ''.join(circle(x, y, r, '#ffffff', opacity=.35) for x, y,
                    r in ((44, 50, 9), (196, 38, 13), (206, 92, 6), (32, 118, 6)))
    picture = draw({'board': (body, 240, 240)}, size / 240)['board']
    middle, span = figures.HEROES[hero][1]
    figure = figures.render(figures.armed(hero, 'select1', .6), size, size, middle - .2, span * 1.35, yaw=14)
    picture.alpha_composite(figures.rounded(figure, (size * .05, size * .05, size * .95, size * .95), size * .04))
    return picture


def mask(piece, size):
    """Where the piece lies on the board."""
    k = size / BOARD * 4
    shape = Image.new('L', (size * 4, size * 4))
    pen = ImageDraw.Draw(shape)
    x, y = (piece - 1) % 2 * 120, (piece - 1) // 2 * 120
    pen.rectangle((x * k, y * k, (x + 120) * k, (y + 120) * k), fill=255)
    for (u, v), owner, other in KNOBS:
        if piece in (owner, other):
            pen.ellipse([value * k for value in (u - KNOB, v - KNOB, u + KNOB, v + KNOB)], fill=255 if piece == owner
                        else 0)
    return shape.resize((size, size), Image.LANCZOS)


def cut(picture, piece, scale):
    """The piece alone, with its middle in the middle."""
    size = picture.width
    whole = Image.new('RGBA', (size * 2, size * 2))
    part = picture.copy()
    part.putalpha(Image.fromarray(np.minimum(np.asarray(picture.getchannel('A')), np.asarray(mask(piece, size)))))
    whole.paste(part, (size // 2, size // 2))
    x, y = ((size + ((60 if v else -60) * size / BOARD)) for v in ((piece - 1) % 2, (piece - 1) // 2))
    half = PIECE * scale / 2
    return rim(whole.crop((round(x - half), round(y - half), round(x + half), round(y + half))), 1.4 * scale)


def build(atlas):
    size = round(BOARD * atlas.scale)
    for code, hero in HEROES.items():
        picture = board(hero, size)
        dull = grey(picture, .85, .45)
        seams = Image.new('RGBA', dull.size)
        for piece in range(1, 5):
            edge = cut(picture, piece, atlas.scale)
            atlas.picture(f'pvesuipian_{code}_{piece}', edge)
            outline = np.asarray(mask(piece, size), float) / 255
            line = np.clip(np.hypot(*np.gradient(outline)) * 2, 0, 1) * 130
            seams.alpha_composite(Image.merge('RGBA', [Image.new('L', dull.size, 255)] * 3
                                              + [Image.fromarray(line.astype('uint8'))]))
        dull.alpha_composite(seams)
        atlas.picture(f'pvesuipian_{code}_0', dull)
        small = fitted(cut(picture, 2, atlas.scale), round(88 * atlas.scale))
        atlas.picture(f'pvesuipian_{code}_', centred(small, round(96 * atlas.scale)))
