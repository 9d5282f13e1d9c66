"""Pets as icons in their three stages, the fragments that call them, large pictures for cards, and the eggs."""
import numpy as np

from pictures import centred, fitted, layered, sticker
from stage import model
from tones import QUALITIES
from vector import circle, down, draw, path, radial, star_points

from kit.viewer import shot

STAGES = {'': 1, 'up': 2, 'top': 3}        # as they come, grown, fully grown
PETS = range(1, 9)
WAVES = 'select', .54
LEAPS = 'cheer', .14
POSES = {1: LEAPS, 2: LEAPS, 3: WAVES, 4: WAVES, 5: LEAPS, 6: LEAPS, 7: LEAPS, 8: LEAPS}       # on cards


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


def figure(number, stage, clip='ui_stand', t=0.):
    return model(f'pets/pet{number}').pose(clip, t, hidden=[f'level{other}'
                                                            for other in STAGES.values() if other != stage])


def whole(figure, size, yaw=24):
    """All of it, cut to its edges."""
    picture = shot(figure, size * 2, size * 2, yaw, 8, alpha=True, ground=False, ss=2,
                   outline=.0105 * np.ptp(figure[0], axis=0).max())
    return picture.crop(picture.getbbox())


def build(atlas):
    size, card = round(96 * atlas.scale), round(240 * atlas.scale)
    grounds = draw({'up': (aura(QUALITIES[2], 10), 96, 96), 'top': (aura(QUALITIES[4], 12), 96, 96),
                    'piece': (fragment(), 96, 96)}, atlas.scale)
    for number in PETS:
        icons = {name: sticker(whole(figure(number, stage), size), size) for name, stage in STAGES.items()}
        for name, icon in icons.items():
            atlas.picture(f'pet{number}icon{name}', layered(grounds[name], icon) if name else icon)
        small = fitted(icons[''], size * .72), size * .47, size * .56, size * .68
        atlas.picture(f'petsuipian_{number}', layered(grounds['piece'], small))
        large = fitted(whole(figure(number, 3, *POSES[number]), card, 16), card * .98)
        atlas.picture(f'pet{number}_large', centred(large, card))
    for name in ('egg', 'egg_golden'):
        atlas.picture(f'pet_{name}', sticker(whole(model(f'pets/{name}').pose(), size), size))
    for name, target in {'main-jingling': 'pet1icontop', 'main-jingling-normal': 'pet1icontop',
                         'Yarrowupdate_icon': 'pet8iconup'}.items():
        atlas.alias(name, target)
