"""Materials and small helpers that the icon drawings share. A material is (light, base, deep)."""
from vector import ellipse, line, path, slant, star_points

WHITE = '#ffffff'
INK = '#1c2f66'
RED = ('#ffa48e', '#f2443c', '#b01c30')
ORANGE = ('#ffd98a', '#ff8f2a', '#d4500f')
GOLD = ('#fff7b0', '#ffc52c', '#d97a0c')
GREEN = ('#d2f77a', '#5ccc2c', '#24862a')
TEAL = ('#c4fff0', '#34cdb0', '#12807a')
BLUE = ('#b4f0ff', '#38a2f6', '#175cbe')
PURPLE = ('#eec8ff', '#a45df5', '#602cb4')
PINK = ('#ffe0ec', '#ff78ac', '#c82c70')
STEEL = ('#ffffff', '#c4d2e6', '#7486a6')
IRON = ('#8f98c0', '#474e78', '#24284a')
WOOD = ('#f0bc7c', '#b8702f', '#77401a')
PAPER = ('#fffef4', '#ffedbe', '#e4b872')


def lit(material):
    return slant(*material)


def solid(d, material, soften=3):
    """A filled outline whose corners are rounded off."""
    return path(d, lit(material), stroke=lit(material), stroke_width=soften, stroke_linejoin='round')


def bar(d, material, width):
    """A round rod along a line, with a light streak."""
    return line(d, material[2], width) + line(d, material[1], width * .72) + line(d, material[0], width * .2, opacity=.8)


def gloss(x, y, length, turn=-40):
    return ellipse(x, y, length, length * .42, WHITE, opacity=.75, transform=f'rotate({turn} {x} {y})')


def star(x, y, radius, material=GOLD):
    return solid(star_points(x, y, radius, radius * .5), material, radius * .22)


def twinkle(x, y, radius, colour=WHITE):
    return path(star_points(x, y, radius, radius * .3, 4), colour)


def turned(body, degrees):
    """A drawing rotated about the middle of its 96 x 96 field."""
    return f'<g transform="rotate({degrees} 48 48)">{body}</g>'


def mirrored(body):
    """A drawing of the left half, and its mirror image."""
    return body + f'<g transform="translate(96 0) scale(-1 1)">{body}</g>'
