"""What can be seen of the next chapter's land, over the clouds in which the level map ends."""
import math

from PIL import Image

from figures import render_thing
from stage import model
from vector import circle, down, draw, path, radial

WIDTH, HEIGHT = 460, 250
PITCH = 8                              # of the eye: it looks far
VOLCANO = ('spire', 34, 1.0), ('spire', 428, 1.0), ('tower', 96, .8), ('palace', 356, .19), ('columns', 150, .8), ('tree', 60, .9), ('tree', 290, .8)
CITY = ('tower', 62, .62), ('tower', 398, .62), ('palace', 230, .32), ('cypress', 30, 1.0), ('cypress', 432, 1.0), ('cypress', 96, .8), ('cypress', 366, .8)


def smoke(x, y):
    return ''.join(circle(x + dx, y - dy, r, radial('#c8a4b4', '#8a6078', at=(.35, .3), reach=.8), opacity=.9)
                   for dx, dy, r in ((0, 0, 14), (15, 15, 18), (-2, 30, 15), (24, 40, 13)))


def volcano():
    cone = path('M60 250Q150 200 186 78H270Q306 200 410 250Z', down('#8a5a70', '#5a3850', '#452c44'), stroke='#33203a', stroke_width=6, stroke_linejoin='round')
    lava = path('M186 78H270L262 104Q254 138 244 108Q236 190 222 122Q212 168 200 108Z', down('#ffe27a', '#ff9a2c', '#f0501c'))
    return smoke(226, 62) + cone + lava


def hill():
    return path('M0 250Q60 168 230 160Q400 168 460 250Z', down('#7cd88c', '#4cb868', '#3a9a58'))


def far(ground, theme, things):
    """Models in a row on that ground, those at its sides lower."""
    picture = draw({'far': (ground, WIDTH, HEIGHT)}, 1)['far']
    for name, x, size in things:
        image, (foot_x, foot_y) = render_thing(model(f'props/{theme}/{name}').pose(), 30 * size, 14 if x < WIDTH / 2 else -14, PITCH)
        foot = 236 - 46 * math.cos((x - WIDTH / 2) / WIDTH * math.pi)
        layer = Image.new('RGBA', picture.size)
        layer.paste(image, (round(x - foot_x), round(foot - foot_y)))
        picture = Image.alpha_composite(picture, layer)
    return picture


def build(atlas):
    atlas.picture('beyond_chapter1', far(volcano(), 'volcano', VOLCANO))
    atlas.picture('beyond_chapter2', far(hill(), 'royal', CITY))
