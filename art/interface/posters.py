"""Whole pictures of 720 x 1280: heroes on the roads of the four places, for the title, while loading and behind menus."""
import numpy as np
from PIL import ImageFilter

from figures import armed
from stage import place
from vector import blur, down, draw, ellipse, path, radial, rect, star_points

# hero: (lane side, height, distance ahead, clip, moment); they run towards the one who looks
TITLE = {100: (0, 0, .1, 'run1', .12), 102: (-.86, 0, .8, 'run0', .62), 101: (.86, 0, .8, 'run2', .3),
         103: (-.98, .95, 2.6, 'jump', .5), 104: (1.0, .9, 2.6, 'jump', .45), 105: (0, 1.3, 3.1, 'fly', .3)}
LOADING = {
    'meadow': {100: (-.35, 0, .4, 'run1', .15), 103: (.62, 0, 1.1, 'run0', .6)},
    'cherry': {101: (.35, 0, .4, 'run2', .62), 104: (-.62, 0, 1.1, 'run1', .12)},
    'volcano': {104: (.38, 0, .5, 'run1', .6), 100: (-.55, .5, 1.3, 'jump', .5)},
    'snow': {105: (-.35, 0, .4, 'run0', .12), 102: (.62, 0, 1.1, 'run1', .62)},
}


def runners(cast):
    """The cast turned to the viewer, each a little inwards."""
    return [(armed(hero, clip, moment), (x, y, ahead), 180 + 11 * np.sign(x), 1) for hero,
            (x, y, ahead, clip, moment) in cast.items()]


def title():
    return place('meadow', runners(TITLE), eye=np.array([0, 1.6, -3.5]), tilt=2, field=58)


def loading(theme):
    return place(theme, runners(LOADING[theme]), eye=np.array([0, 1.25, -2.9]), tilt=-3, field=58)


def podium():
    """A round golden stand, 500 x 170 units."""
    gold, shade = down('#fff6b0', '#ffc42c', '#e88a12'), '#a85a08'
    body = ellipse(250, 108, 246, 58, '#0a1430', opacity=.35, filter=blur(6)) + ellipse(250, 92, 240, 62, '#5e2c08')
    body += ellipse(250, 88, 236, 59, down('#f0a020', shade))
    body += rect(14, 62, 472, 26, 0, shade) + ellipse(250, 64, 236, 59, '#5e2c08') + ellipse(250, 61, 232, 56.5, gold)
    body += ellipse(250, 60, 204, 47, '#b8680c')
    body += ellipse(250, 61.5, 202, 46, radial('#fffef0', '#ffe9a0', '#ffc850', reach=.55))
    star = star_points(0, 0, 92, 50)
    body += f'<g transform="translate(250 62) scale(1 .24)">{path(star, "#ffb52e", opacity=.55)}</g>'
    body += ellipse(110, 26, 46, 5, '#ffffff', opacity=.7, transform='rotate(-12 110 26)')
    return draw({'podium': (body, 500, 170)}, 1)['podium']


def scenery(theme):
    """A place out of focus, before which menus show a hero. Half the size is enough for a blurred picture."""
    blurred = place(theme, [], eye=np.array([0, 1.9, -3.5]), tilt=6, field=52).filter(ImageFilter.GaussianBlur(3.2))
    return blurred.reduce(2)
