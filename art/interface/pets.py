"""Pets as icons in their three stages, and the fragments that call them."""
from pictures import emoji, fitted, layered, sticker
from tones import QUALITIES
from vector import circle, down, draw, path, radial, star_points

PETS = ('🐲', '🦊', '🐰', '🦄', '🐯', '🦅', '🐢', '🐧')
STAGES = ('', 'up', 'top')                 # as they come, grown, fully grown


def aura(tone, points):
    """Light behind a grown pet."""
    return path(star_points(48, 48, 47, 35, points), tone.base, opacity=.55) + circle(48, 48, 44,
        radial('#ffffff@.9', f'{tone.light}@.8', f'{tone.base}@.1'))


def fragment():
    """A piece of a puzzle, on which the pet looks out."""
    tone = QUALITIES[4]
    edge = 'M14 22H36A11 11 0 1 1 58 22H82V44A11 11 0 1 0 82 66V88H14Z'
    body = path(edge, tone.rim, stroke=tone.rim, stroke_width=7, stroke_linejoin='round')
    fill = down(tone.light, tone.base, tone.deep)
    return body + path(edge, fill, stroke=tone.light, stroke_width=1.5, stroke_linejoin='round')


def build(atlas):
    size = round(96 * atlas.scale)
    grounds = draw({'up': (aura(QUALITIES[2], 10), 96, 96), 'top': (aura(QUALITIES[4], 12), 96, 96),
                    'piece': (fragment(), 96, 96)}, atlas.scale)
    for number, sign in enumerate(PETS, 1):
        picture = sticker(emoji(sign), size)
        for stage in STAGES:
            atlas.picture(f'pet{number}icon{stage}',
                          layered(grounds[stage], (picture, size / 2, size * .53, size * .9)) if stage else picture)
        atlas.picture(f'petsuipian_{number}',
                      layered(grounds['piece'], (fitted(picture, size * .6), size * .47, size * .6, size * .56)))
    for name, target in {'main-jingling': 'pet1icontop', 'main-jingling-normal': 'pet1icontop',
                         'Yarrowupdate_icon': 'pet8iconup'}.items():
        atlas.alias(name, target)
