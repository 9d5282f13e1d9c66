"""Pictures of composed places as the run's camera sees them: light, haze and sky from themes.json.

    python3 art/road/scene.py cherry side_a,side_b           build/art/sheets/place-cherry.png
    python3 art/road/scene.py snow bridge+river,side_c       another road piece below a place
"""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np
from PIL import Image

import obstacles
import pickups
import places
import roads
import skies
from kit.colours import lin, rgb, screen
from kit.glb import Glb
from kit.shapes import unit
from kit.viewer import Canvas
from themes import DATA, PALETTES
from thing import Thing, joined

OUTPUT = pathlib.Path(__file__).resolve().parents[2] / 'build/art'
WIDTH, HEIGHT, FINE = 720, 1280, 2
EYE = np.array([0, 3.7, -5.9])
TILT, FIELD = 18, 60


def clipped(q, n, c, t, near=.3):
    """Cuts off what lies behind the eye (depth is the third number of each corner)."""
    behind = (q[:, 2][t] < near).sum(1)
    new, triangles = [], []
    for corners in t[(behind > 0) & (behind < 3)]:
        rows, cut = [np.r_[q[i], n[i], c[i]] for i in corners], []
        for a, b in zip(rows, rows[1:] + rows[:1]):
            if a[2] >= near:
                cut.append(a)
            if (a[2] < near) != (b[2] < near):
                cut.append(a + (b - a) * (near - a[2]) / (b[2] - a[2]))
        first = len(q) + len(new)
        new += cut
        triangles += [(first, first + i, first + i + 1) for i in range(1, len(cut) - 1)]
    t = t[behind == 0]
    if not new:
        return q, n, c, t
    new = np.array(new)
    return np.r_[q, new[:, :3]], np.r_[n, new[:, 3:6]], np.r_[c, new[:, 6:]], np.r_[t, triangles]


def picture(theme, still, glow, sky=(), eye=EYE, tilt=TILT, field=FIELD, fine=FINE):
    """`still`, `glow` and `sky` are lists of parts; `fine` is the number of samples across a pixel."""
    data = DATA[theme]
    w, h = WIDTH * fine, HEIGHT * fine
    a = np.radians(tilt)
    view = np.array([[-1, 0, 0], [0, np.cos(a), np.sin(a)], [0, -np.sin(a), np.cos(a)]])      # right, up, ahead
    scale = h / 2 / np.tan(np.radians(field) / 2)

    def draw(canvas, parts, lit):
        if parts:
            p, n, c, t = joined(parts)
            q, n, c, t = clipped((p - eye) @ view.T, n * lit, lin(np.clip(c, 0, 1)), t)
            d = np.maximum(q[:, 2], .05)
            canvas.fill(t, np.c_[w / 2 + q[:, 0] / d * scale, h / 2 - q[:, 1] / d * scale, -1 / d], n, c)

    behind, front = Canvas(w, h), Canvas(w, h)
    draw(behind, [(p + eye, n, c, t) for p, n, c, t in sky], False)
    draw(front, still, True)
    draw(front, glow, False)
    near, far = front.hit, behind.hit & ~front.hit
    out = _sky(data['sky'], w, h, scale, view)
    out[far] = screen(behind.colour[far])
    haze = data['haze']
    share = np.clip((-10 / front.depth[near] - haze['start']) / (haze['end'] - haze['start']), 0, 1)[:, None]
    lit = screen(_lit(front.normal[near], front.colour[near], data['light'], view[2]))
    out[near] = lit * (1 - share) + np.float32(rgb(haze['colour'])) * share
    return Image.fromarray((np.clip(out, 0, 1) * 255 + .5).astype(np.uint8).reshape(h, w, 3)).reduce(fine)


def _sky(stops, w, h, scale, view, coarse=8):
    """Colour of the sky at each pixel, by the angle above the horizon; worked out for every eighth across."""
    y, x = np.mgrid[0:h, 0:w:coarse]
    rays = np.stack([(x.ravel() - w / 2) / scale, (h / 2 - y.ravel()) / scale, np.ones(x.size)], 1) @ view
    high = np.degrees(np.arctan2(rays[:, 1], np.hypot(rays[:, 0], rays[:, 2])))
    colours = np.stack([np.interp(high, [s[0] for s in stops], [rgb(s[1])[i] for s in stops]) for i in range(3)], 1)
    return np.repeat(np.float32(colours), coarse, 0)


def _lit(normals, colours, light, ahead):
    """The game's own light: a sun in two soft steps, light from above and below, a rim and a little gloss."""
    length = np.linalg.norm(normals, axis=1)[:, None]
    sun = unit(np.array(light['towards']) * [-1, 1, 1])             # the models' x is the game's mirrored
    ways = np.float32([sun, -ahead, unit(sun - ahead), (0, 1, 0)])
    facing, to_eye, between, up = (ways @ (normals / (length + 1e-6)).T)[..., None]
    high = .5 + .5 * up
    steps = .5 * _step(-.25, .2, facing) + .5 * _step(.2, .65, facing)
    below, above, direct = (np.float32(light[name]) for name in ('below', 'above', 'sun'))
    shine = (1 - np.clip(to_eye, 0, 1)) ** 3 * high * light['rim'] + np.maximum(between, .1) ** 16 * light['gloss']
    return np.where(length > .1, colours * (below * (1 - high) + above * high + steps * direct) + shine, colours)


def _step(low, high, value):
    t = np.clip((value - low) / (high - low), 0, 1)
    return t * t * (3 - 2 * t)


def compose(theme, pieces, behind=8):
    """Parts of a stretch of road: `pieces` are places, or road+place; the hero stands `behind` metres into the first."""
    still, glow = [], []
    for k, piece in enumerate(pieces):
        ground, _, place = piece.rpartition('+')
        c = PALETTES[theme]
        things = [getattr(roads, ground)(c) if ground else roads.road(c, k % 3 + 1), places.make(theme, place)]
        for whole in (thing.shaded().freeze() for thing in things):
            there = [[(p + [0, 0, places.LENGTH * k - behind], n, colours, t) for p, n, colours, t in parts]
                     for parts in (whole.lit + whole.plain, whole.glowing)]
            still += there[0]
            glow += there[1]
    lanes = Thing()
    for name, lane, ahead in (('jump_a', 0, 17), ('round_a', 1, 17), ('slide_a', -1, 17), ('round_b', -1, 34), ('jump_b', 1, 34),
                              ('slide_b', 0, 34)):
        lanes.put(obstacles.BY_THEME[theme][name](PALETTES[theme], obstacles.ONE), (-obstacles.LANE * lane, 0, ahead), 180)
    for k in range(6):
        lanes.put(pickups.coin(), (obstacles.LANE, .7, 3 + 2.4 * k), 30 * k)
    whole = lanes.shaded()
    return still + whole.plain, glow + whole.glowing


def view(theme, pieces):
    """The stretch of road with the first hero running on it."""
    still, glow = compose(theme, pieces)
    figure, clips = (Glb(OUTPUT / f'models/heroes/{name}.glb') for name in ('hero100', 'hero_clips'))
    positions, normals, colours, triangles = figure.pose('run0', .1, clips)
    still.append((positions, normals, screen(colours[:, :3]), triangles))
    return picture(theme, still, glow, skies.SKIES[theme](PALETTES[theme]).glowing)


if __name__ == '__main__':
    if len(sys.argv) != 3:
        sys.exit(__doc__)
    target = OUTPUT / 'sheets' / f'place-{sys.argv[1]}.png'
    target.parent.mkdir(parents=True, exist_ok=True)
    view(sys.argv[1], sys.argv[2].split(',')).save(target)
    print(target)
