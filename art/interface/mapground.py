"""The ground of a chapter on the level map: 720 x 2560 units in two pictures, the lower one first.

`NODES` are the places of a chapter's twenty levels in units from the middle of the lower edge; the trail painted
on the ground runs through them, and nothing tall stands near it. Props are renders of the models along the road.
"""
import functools
import json
import math

import numpy as np
from PIL import Image

from figures import render_thing
from stage import ART, model
from vector import blur, down, draw, ellipse, line, path, rect

WIDTH, HEIGHT = 720, 2560
SCALE = 1                                  # pixels for one unit
THEMES = json.loads((ART / 'road/themes.json').read_text())

NODES = [(round(205 * math.sin(i * .92 + .35 * math.sin(i * .5))), 190 + i * 117) for i in range(20)]

CLEARINGS = ((50, 775), (-20, 1243), (50, 1594), (170, 2245), (-150, 380))       # for special levels
PONDS = ((-370, 640), (375, 1130), (-365, 1800), (370, 2200), (378, 330))
POND = (140, 105)                          # half width and height

# What stands about in each theme. Woods: (trees, groups of them). Small things: (model, size, how many, how far apart).
WOODS = {
    'meadow': (('tree', 'poplar', 'tree', 'bush'), 17), 'cherry': (('tree', 'plum', 'tree', 'azalea', 'bamboo'), 18),
    'snow': (('pine', 'pine', 'sapling'), 18), 'volcano': (('tree', 'spire', 'rock', 'columns'), 12),
    'royal': (('cypress', 'cypress', 'topiary'), 16),
}
SMALL = {
    'meadow': (('haystack', 1, 4, 46), ('bale', 1, 4, 40), ('cow', 1.15, 6, 42), ('sunflowers', 1.3, 7, 36),
               ('fence', 1.2, 5, 44), ('bush', 1, 12, 34), ('flowers', 1.7, 26, 22), ('tuft', 1.6, 34,
                16), ('pebbles', 1.3, 12, 20)),
    'cherry': (('stall', 1, 3, 56), ('lucky_cat', 1, 2, 46), ('parasol', 1, 4, 46), ('koi_pole', .8, 3, 34),
               ('stone_lantern', 1.2, 9, 30), ('lantern', 1.1, 9, 26), ('azalea', 1, 14, 34), ('petals', 2, 34, 20)),
    'snow': (('igloo', .9, 2, 58), ('snowman', 1.1, 5, 40), ('penguin', 1.4, 9, 32), ('fish_rack', .9, 2, 48),
             ('barrels', 1.1, 5, 32), ('lamp', 1, 6, 24), ('ice', 1.2, 9, 32), ('drift', 1.2, 18, 30), ('sapling', 1,
              14, 26)),
    'volcano': (('cannon', 1, 4, 50), ('skull', .8, 2, 48), ('brazier', 1, 7, 32), ('banner', .8, 5, 28),
                ('crystals', 1.2, 12, 34), ('chain_pillar', .9, 4, 36), ('rock', .9, 10, 38), ('crack', 2, 16,
                 30), ('ember_grass', 1.5, 30, 18)),
    'royal': (('statue', 1, 12, 36), ('banner', .8, 14, 28), ('guard', .9, 12, 28), ('lamp', 1, 14, 24), ('flowers', 1.7, 40, 22)),
}
# Large things from below to above, with their size; each goes to the side that the trail leaves free.
LARGE = {
    'meadow': (('cottage', 1.1), ('windmill', 1.1), ('barn', 1.1), ('stall', 1.1), ('well', 1.1), ('cottage', 1.1),
               ('barn', 1.1), ('well', 1.1), ('windmill', 1.1)),
    'cherry': (('teahouse', 1), ('shop', .9), ('pagoda', .62), ('stall', 1.1), ('shop', .9), ('lucky_cat', 1.3),
               ('teahouse', 1), ('pagoda', .7)),
    'snow': (('cabin', 1), ('igloo', 1.1), ('store', 1), ('lighthouse', .62), ('cabin', 1), ('snowman', 1.5),
             ('store', 1), ('iceberg', .8), ('lighthouse', .7)),
    'volcano': (('forge', 1), ('tower', .72), ('lava_fall', .62), ('gears', .9), ('forge', 1), ('skull', 1.2),
                ('tower', .8), ('lava_fall', .7)),
    'royal': (('fountain', 1.1), ('palace', .3), ('mansion', .9), ('tower', .7), ('fountain', 1.1), ('mansion', .9), ('colonnade', .7), ('tower', .7)),
}
AFLOAT = {'meadow': (), 'cherry': ('lotus', 'lotus'), 'snow': ('boat', 'floe'), 'volcano': ('floe', 'floe'), 'royal': ()}
WITHOUT_SHADOW = {'lotus', 'boat', 'floe', 'petals', 'crack', 'tuft', 'ember_grass', 'drift'}
UNITS_A_METRE = 32
# The lands of each chapter from below to above, each with the first of its levels, counted within the chapter: design/levels.txt.
CHAPTERS = {1: (('meadow', 1), ('cherry', 12)), 2: (('volcano', 1), ('snow', 11)), 3: (('royal', 1),)}
BLEND = 70                                 # units over which one land's ground turns into the next


@functools.lru_cache
def trail():
    """Smooth line through the nodes, from below the picture to above it."""
    points = [(NODES[0][0] - 60, -80), *NODES, (NODES[-1][0] - 18, HEIGHT + 60)]
    ends = [points[0], *points, points[-1]]
    out = []
    for a, b, c, d in zip(ends, ends[1:], ends[2:], ends[3:]):
        for t in np.arange(0, 1, .1):
            out.append([.5 * (2 * q + (r - p) * t + (2 * p - 5 * q + 4 * r - s) * t * t
                              + (3 * q - p - 3 * r + s) * t ** 3) for p, q, r, s in zip(a, b, c, d)])
    return np.array(out)


def on_picture(x, y):
    return WIDTH / 2 + x, HEIGHT - y


def blob(rng, x, y, rx, ry, points=9):
    """A round shape with an uneven edge."""
    corners = [(x + rx * math.cos(a) * r, y + ry * math.sin(a) * r) for a,
               r in ((2 * math.pi * i / points, rng.uniform(.8, 1.15)) for i in range(points))]
    middles = [((a[0] + b[0]) / 2, (a[1] + b[1]) / 2) for a, b in zip(corners, corners[1:] + corners[:1])]
    d = f'M{middles[-1][0]:.0f} {middles[-1][1]:.0f}'
    for corner, middle in zip(corners, middles):
        d += f'Q{corner[0]:.0f} {corner[1]:.0f} {middle[0]:.0f} {middle[1]:.0f}'
    return d + 'Z'


@functools.lru_cache
def hills():
    """[(x, y of its foot, half its width, height)] from the furthest to the nearest: where the trail leaves room."""
    rng, found = np.random.default_rng(21), []
    for _ in range(600):
        x, y, reach = rng.uniform(-330, 330), rng.uniform(0, HEIGHT), rng.uniform(64, 165)
        clear = all(math.dist((x, y), place) > reach + 60 for place in CLEARINGS)
        if free(x, y, reach * .5) and clear and all(math.hypot((x - a) / (reach + b), (y - c) / (reach + b) * 1.5) > .72 for a, c, b, _ in found):
            found.append((x, y, reach, reach * rng.uniform(.62, .86)))
    return sorted(found, key=lambda spot: -spot[1])


def lighter(colour):
    return '#' + ''.join(f'{round(int(colour[i:i + 2], 16) * .76 + 61):02x}' for i in (1, 3, 5))


def hill(c, x, y, reach, height):
    """Lit from the upper left, with its shadow on the other side."""
    dome = f'M{x - reach:.0f} {y:.0f}C{x - reach * .72:.0f} {y - height * .5:.0f} {x - reach * .5:.0f} {y - height:.0f} {x - reach * .06:.0f} {y - height:.0f}' \
           f'S{x + reach * .7:.0f} {y - height * .42:.0f} {x + reach:.0f} {y:.0f}Q{x:.0f} {y + reach * .3:.0f} {x - reach:.0f} {y:.0f}Z'
    crown = f'M{x - reach * .56:.0f} {y - height * .62:.0f}Q{x - reach * .34:.0f} {y - height * 1.02:.0f} {x + reach * .04:.0f} {y - height * .93:.0f}' \
            f'Q{x - reach * .2:.0f} {y - height * .84:.0f} {x - reach * .56:.0f} {y - height * .62:.0f}Z'
    shade = f'M{x + reach:.0f} {y:.0f}Q{x:.0f} {y + reach * .3:.0f} {x - reach:.0f} {y:.0f}Q{x + reach * .1:.0f} {y + reach * .04:.0f} {x + reach * .52:.0f} {y - height * .6:.0f}' \
            f'Q{x + reach * .82:.0f} {y - height * .28:.0f} {x + reach:.0f} {y:.0f}Z'
    return (ellipse(x + reach * .2, y + reach * .08, reach * .96, reach * .22, c['shadow'], opacity=.35) + path(dome, down(lighter(c['ground']), c['ground2']))
            + path(shade, c['shadow'], opacity=.3) + path(crown, '#ffffff', opacity=.34))


def ground(theme):
    """Grass in two shades, hills, ponds at the edges, the trail."""
    c, rng = THEMES[theme]['palette'], np.random.default_rng(7)
    body = rect(0, 0, WIDTH, HEIGHT, 0, c['ground'])
    for _ in range(34):
        x, y = rng.uniform(-40, WIDTH + 40), rng.uniform(0, HEIGHT)
        body += path(blob(rng, x, y, rng.uniform(70, 190), rng.uniform(40, 90)), c['ground2'] if rng.random() < .6
                     else c['verge'], opacity=.5)
    body += ''.join(hill(c, *on_picture(x, y), reach, height) for x, y, reach, height in hills())
    for pond in PONDS:
        x, y = on_picture(*pond)
        shape = blob(rng, x, y, *POND)
        body += path(shape, c['shadow'], transform='translate(0 -5)')
        body += path(shape, c['road'], stroke=c['road'], stroke_width=16) + path(shape, down(c['water'], c['water2']))
        body += ''.join(line(f'M{x + dx - 22} {y + dy}q11 -7 22 0t22 0', '#ffffff', 3, opacity=.6) for dx,
                        dy in ((60 if x < 0 else -70, -30), (40 if x < 0 else -46, 26)))
    way = 'M' + 'L'.join('%.1f %.1f' % on_picture(*point) for point in trail())
    body += line(way, c['shadow'], 86, opacity=.35, transform='translate(0 7)') + line(way, c['kerb_side'], 82)
    body += line(way, c['road2'], 72) + line(way, c['road'], 56)
    for _ in range(260):
        x, y = rng.uniform(0, WIDTH), rng.uniform(0, HEIGHT)
        if free(x - WIDTH / 2, HEIGHT - y, 12):
            body += line(f'M{x:.0f} {y:.0f}l-3 -9M{x + 5:.0f} {y:.0f}l3 -8', c['shadow'], 2.6, opacity=.35)
    return body


@functools.lru_cache
def prop(theme, name, turn, size):
    """(picture, pixels from its left and upper edge to its foot)"""
    figure = model(f'props/{theme}/{name}').pose()
    return render_thing(figure, UNITS_A_METRE * SCALE * size, turn)


def free(x, y, room):
    """Neither on the trail nor in a pond."""
    way = trail()
    dry = all(math.hypot((x - px) / (POND[0] + room), (y - py) / (POND[1] + room)) > 1.08 for px, py in PONDS)
    return dry and np.hypot(way[:, 0] - x, way[:, 1] - y).min() > 44 + room


def spots(theme):
    """[(model, x, y, turn, size)] from the furthest to the nearest."""
    rng, way, placed = np.random.default_rng(3), trail(), []

    def fits(x, y, room):
        clear = room < 25 or all(math.dist((x, y + 30), place) > 80 + room for place in CLEARINGS)
        alone = all(math.hypot(x - q[1], y - q[2]) > (room + q[5]) * .8 for q in placed)
        return abs(x) < 350 and free(x, y, room) and clear and alone

    for i, (name, size) in enumerate(LARGE[theme]):
        y = 330 + i * (HEIGHT - 330) / len(LARGE[theme])
        for _ in range(200):
            x = -math.copysign(rng.uniform(190, 275), np.interp(y, way[:, 1], way[:, 0]))
            if fits(x, y, 74):
                placed.append((name, x, y, 28 if x < 0 else -28, size, 74))
                break
            y += rng.uniform(-14, 14)
    trees, groups = WOODS[theme]
    for _ in range(groups):
        cx, cy = rng.uniform(-350, 350), rng.uniform(0, HEIGHT)
        for _ in range(14):
            x, y = cx + rng.normal(0, 62), cy + rng.normal(0, 52)
            if fits(x, y, 27) and free(x, y + 62, 0):
                placed.append((str(rng.choice(trees)), x, y, 0, float(rng.choice([.95, 1.1, 1.3])), 27))
    for name, size, count, room in SMALL[theme]:
        for _ in range(count * 12):
            x, y = rng.uniform(-350, 350), rng.uniform(0, HEIGHT)
            if count and fits(x, y, room):
                placed.append((name, x, y, float(rng.choice([0, 35, 70, -40])), size, room))
                count -= 1
    for x, y in PONDS:
        for dx, dy, name in zip((342, 300), (-44, 30), AFLOAT[theme]):
            placed.append((name, math.copysign(dx, x), y + dy, float(rng.choice([0, 30, 60])), 1, 0))
    return sorted((spot[:5] for spot in placed), key=lambda spot: -spot[2])


def lands(chapter):
    """(theme, lower edge, upper edge) of each land of a chapter; they meet half-way between two levels."""
    edges = [-HEIGHT, *((NODES[first - 2][1] + NODES[first - 1][1]) / 2 for _, first in CHAPTERS[chapter][1:]), 2 * HEIGHT]
    return [(theme, low, high) for (theme, _), low, high in zip(CHAPTERS[chapter], edges, edges[1:])]


def grounds(chapter, top):
    """One half of a chapter's bare ground. Each land is laid over the one below it, with a soft and wavy edge."""
    picture = None
    rows, columns = np.mgrid[0:HEIGHT // 2 * SCALE, 0:WIDTH * SCALE] / SCALE
    for theme, low, _ in lands(chapter):
        land = draw({'ground': (f'<g transform="translate(0 {-top})">{ground(theme)}</g>', WIDTH, HEIGHT // 2)}, SCALE)['ground']
        share = np.clip((HEIGHT - top - rows - low + 18 * np.sin(columns / 55)) / BLEND + .5, 0, 1)
        picture = Image.composite(land, picture or land, Image.fromarray((255 * share).astype(np.uint8)))
    return picture


def half(chapter, number):
    """The lower (1) or upper (2) half of a chapter's ground."""
    top = HEIGHT / 2 if number == 1 else 0
    picture = grounds(chapter, top)
    shades = {theme: draw({'shade': (ellipse(60, 30, 56, 24, THEMES[theme]['palette']['shadow'], opacity=.55, filter=blur(3)), 120, 60)}, SCALE)['shade']
              for theme, _ in CHAPTERS[chapter]}
    standing = [(theme, *spot) for theme, low, high in reversed(lands(chapter)) for spot in spots(theme) if low + BLEND / 2 < spot[2] < high - BLEND]
    for theme, name, x, y, turn, size in standing:
        shade = shades[theme]
        left, foot = on_picture(x, y)
        foot -= top
        if not -80 < foot < HEIGHT / 2 + 400:
            continue
        image, (foot_x, foot_y) = prop(theme, name, turn, size)
        if name not in WITHOUT_SHADOW:
            under = shade.resize((max(8, round(image.width * 1.02)), max(6, round(image.width * .42))),
                                 Image.BILINEAR)
            picture.paste(under, (round(left * SCALE - under.width * .46), round(foot * SCALE - under.height * .55)),
                          under)
        picture.paste(image, (round(left * SCALE - foot_x), round(foot * SCALE - foot_y)), image)
    return picture.convert('RGB')
