"""Heroes as pictures: heads for lists, framed heads, busts for dialogues and cards, whole figures. All are renders."""
import functools

import numpy as np
from PIL import Image, ImageDraw

from pictures import RIM_WIDTH, centred, fitted, rim, sticker
from stage import model
from tones import Tone
from vector import down, draw, radial, rect
from widgets import WHITE

from kit.glb import join, moved
from kit.viewer import shot

# each hero's ground colours, and where his face is: (height of its middle, span of the head picture) in metres
HEROES = {
    100: (Tone('#bfe8ff', '#4f9cf0', '#2456b0', '#12306c'), (1.03, .98)),
    101: (Tone('#ffc4da', '#f0588c', '#9a2258', '#4c1030'), (1.06, 1.0)),
    102: (Tone('#eccaff', '#a862f2', '#5f2cae', '#311565'), (1.14, 1.22)),
    103: (Tone('#c8fff4', '#3fc4cf', '#16708c', '#0b3a4c'), (1.05, 1.0)),
    104: (Tone('#e4ffb4', '#7cc83c', '#35802a', '#1a4618'), (1.02, .9)),
    105: (Tone('#fff2b8', '#ffb93c', '#c8740e', '#633208'), (1.07, 1.02)),
}


@functools.lru_cache
def clips():
    return model('heroes/hero_clips')


def posed(hero, clip=None, t=0):
    return model(f'heroes/hero{hero}').pose(clip, t, clips() if clip else None)


def render(figure, width, height, middle, span, yaw=16, pitch=5):
    """A see-through picture; `middle` is the height that stands in its centre, `span` the metres it is high."""
    return shot(figure, width, height, yaw, pitch, look=(0, middle, 0), span=span, alpha=True, ground=False, ss=3,
                outline=.0115)


def render_thing(figure, pixels, turn=0, pitch=32):
    """A thing that stands on the ground, `pixels` for a metre: (picture cut to its edges, place of its foot on it)."""
    positions = figure[0]
    reach = np.hypot(positions[:, 0], positions[:, 2]).max()
    span = (np.ptp(positions[:, 1]) + 2 * reach) * 1.1 + .1
    middle = (positions[:, 1].min() + positions[:, 1].max()) / 2
    size = round(span * pixels)
    image = shot(figure, size, size, turn, pitch, look=(0, middle, 0), span=span, alpha=True, ground=False, ss=2,
                 persp=0, outline=1.6 / pixels)
    left, top, right, bottom = image.getbbox()
    return image.crop((left, top, right, bottom)), (size / 2 - left, size / 2
        + middle * np.cos(np.radians(pitch)) * pixels - top)


def rounded(image, box, radius):
    """Only what lies in the round-cornered box."""
    mask = Image.new('L', (image.width * 2, image.height * 2))
    ImageDraw.Draw(mask).rounded_rectangle([v * 2 for v in box], radius * 2, fill=255)
    mask = mask.resize(image.size, Image.LANCZOS)
    out = Image.new('RGBA', image.size)
    out.paste(image, (0, 0), mask)
    return out


def head(hero, figure, size):
    """Head and shoulders without a ground, for slots."""
    _, (middle, span) = HEROES[hero]
    bust = rounded(render(figure, size, size, middle, span * 1.04), (-size, -size, size * 2, size * .95), size * .2)
    return rim(centred(fitted(bust.crop(bust.getbbox()), size * .91), size), size * RIM_WIDTH)


def card(tone):
    body = rect(1, 1, 94, 94, 20, tone.rim) + rect(4, 4, 88, 88, 17, down(WHITE, tone.light, tone.base))
    body += rect(9, 9, 78, 78, 12.5, tone.rim, opacity=.7)
    return body + rect(11, 11, 74, 74, 11, radial(tone.light, tone.base, tone.deep, at=(.5, .35), reach=.8))


def framed(hero, figure, size):
    """The head in a frame of the hero's colour; hair and hats reach over its upper edge."""
    tone, (middle, span) = HEROES[hero]
    ground = draw({'card': (card(tone), 96, 96)}, size / 96)['card']
    inner = render(figure, size, size, middle - span * .055, span * .98)
    inner = rounded(inner, (size * .115, -size, size * .885, size * .885), size * .11)
    ground.alpha_composite(rounded(inner, (size * .03, size * .03, size * .97, size * 2), size * .18))
    return ground


def armed(hero, clip, t, tier=2):
    """The hero in a pose, weapon in hand."""
    file = model(f'heroes/hero{hero}')
    figure = file.pose(clip, t, clips())
    return join([figure, moved(model(f'weapons/weapon{hero - 99}_{tier}').pose(), file.world['weapon'])])


def thing(name, size, yaw=25, pitch=12, turn=0, clip=None):
    """A whole model as an icon."""
    figure = model(name).pose(clip, .2 if clip else 0)
    picture = shot(figure, size * 2, size * 2, yaw, pitch, alpha=True, ground=False, ss=2,
                   outline=.01 * np.ptp(figure[0], axis=0).max()).rotate(turn, Image.BICUBIC, expand=True)
    return sticker(picture.crop(picture.getbbox()), size)


def busts(atlas):
    k = atlas.scale
    for hero, (_, (middle, span)) in HEROES.items():
        bust = render(posed(hero, 'stand0', .3), round(220 * k), round(240 * k), middle - span * .14, span * 1.32,
                      yaw=22)
        atlas.picture(f'hero{hero}_large', bust)
    for number, hero in ((2, 101), (6, 105)):
        atlas.alias(f'enter_hero{number}_icon', f'hero{hero}_large')


def belongings(atlas):
    size = round(96 * atlas.scale)
    for n in range(1, 7):
        for tier in (1, 2, 3):
            atlas.picture(f'weap{n}_{tier}', thing(f'weapons/weapon{n}_{tier}', size, yaw=90, pitch=0, turn=-45))
        atlas.picture(f'wing{n}', thing(f'heroes/wing{99 + n}', size, yaw=180, pitch=5))


def build(atlas):
    busts(atlas)
    belongings(atlas)
