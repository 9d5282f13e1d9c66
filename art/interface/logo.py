"""The game's title as a picture: four golden letters over three lanes that race towards the horizon."""
from PIL import Image

from lettering import Style, word
from pictures import fitted
from tones import TONES
from vector import down, draw, path, star_points
from widgets import ribbon

WIDTH, HEIGHT = 640, 360
# letter, its middle, size, turn
LETTERS = (('三', 116, 178, 158, -8), ('路', 256, 152, 160, -3), ('英', 392, 152, 160, 3), ('雄', 530, 178, 166, 8))
FACE = Style(('#fffff2', '#fff08a', '#ffc42c', '#ff8a12'), '#9a2a10', None, .058)
NAVY = '#123a8c'


def one_colour(colour, thick):
    return Style((colour, colour), colour, None, thick)


def lanes():
    """Red, yellow and blue road, broad in front and narrow far away."""
    ways = ((24, 218, 232, 288, '#ff8a70', '#e02a3c'), (218, 422, 288, 352, '#fff08a', '#ffa514'),
            (422, 616, 352, 408, '#9aeaff', '#2384ec'))
    shapes = [(f'M{a} 268Q{(a + b) / 2} {290 if a > 100 and b < 600 else 282} {b} 268L{d} 22H{c}Z',
               down(dark, light)) for a, b, c, d, light, dark in ways]
    whole = ''.join(path(d, colour, stroke=colour, stroke_width=width, stroke_linejoin='round')
                    for colour, width in ((NAVY, 26), ('#ffffff', 11)) for d, _ in shapes)
    dashes = ''.join(path(f'M{320 - w} {y}L{320 - w * .9} {y - h}H{320 + w * .9}L{320 + w} {y}Z', '#ffffff',
                          opacity=.8) for y, w, h in ((262, 9, 26), (70, 4, 14), (44, 3, 9)))
    return whole + ''.join(path(d, fill) for d, fill in shapes) + dashes


def marks():
    shape = star_points(44, 46, 30, 15.5)
    star = ''.join(path(shape, fill, stroke=edge, stroke_width=width, stroke_linejoin='round')
                   for fill, edge, width in ((NAVY, NAVY, 20), ('#ffffff', '#ffffff', 11),
                                             (down('#fffbd0', '#ffc42c', '#ff9a14'), '#ffd84a', 4)))
    glint = path('M40 0Q43 37 80 40Q43 43 40 80Q37 43 0 40Q37 37 40 0Z', '#ffffff')
    return {'star': (star, 88, 92), 'glint': (glint, 80, 80)}


def title():
    """640 x 360 units, 1.5 pixels each."""
    tone = TONES['red']
    pictures = draw({'lanes': (lanes(), WIDTH, HEIGHT), 'ribbon': (ribbon(tone.light, tone.base, tone.deep, NAVY),
        200, 84)} | marks(), 2)
    picture = pictures['lanes']

    def put(image, x, y):
        picture.alpha_composite(image, (round(x * 2 - image.width / 2), round(y * 2 - image.height / 2)))

    for style in (one_colour(NAVY, .155), one_colour('#ffffff', .105), FACE):          # all edges lie under all letters
        for letter, x, y, size, turn in LETTERS:
            put(word(letter, size * 2, style).rotate(-turn, Image.BICUBIC, expand=True), x, y)
    band = pictures['ribbon']
    wide = Image.new('RGBA', (640, band.height))
    for left, right, start, end in ((0, 120, 0, 120), (120, band.width - 120, 120, 520),
                                    (band.width - 120, band.width, 520, 640)):
        wide.paste(band.crop((left, 0, right, band.height)).resize((end - start, band.height)), (start, 0))
    put(wide, WIDTH / 2, 304)
    put(word('THREE LANES', 68, Style(('#ffffff', '#ffffff', '#ffe6c8'), tone.rim)), WIDTH / 2, 298)
    put(pictures['star'], WIDTH / 2, 42)
    for x, y, size in ((196, 92, 60), (592, 96, 84), (56, 104, 56), (470, 232, 44)):
        put(pictures['glint'].resize((size, size), Image.LANCZOS), x, y)
    return fitted(picture, round(WIDTH * 1.5))
