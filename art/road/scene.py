"""Pictures of composed places as the run's camera sees them: light, haze and sky from themes.json."""
import sys

import numpy as np
from PIL import Image

sys.path.insert(0, '/work/shared/art/gen')
from view import L, fp  # noqa: E402

from kit.colours import lin, rgb, screen
from themes import DATA
from thing import Thing, joined, occlude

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
    """`still`, `glow` and `sky` are lists of parts; returns the picture."""
    data = DATA[theme]
    w, h = WIDTH * fine, HEIGHT * fine
    a = np.radians(tilt)
    view = np.array([[-1, 0, 0], [0, np.cos(a), np.sin(a)], [0, -np.sin(a), np.cos(a)]])      # right, up, ahead
    scale = h / 2 / np.tan(np.radians(field) / 2)
    depth = np.full(w * h, 1e9, np.float32)
    normal, colour = np.zeros((w * h, 3), np.float32), np.zeros((w * h, 3), np.float32)

    def draw(parts, lit):
        if not parts:
            return
        p, n, c, t = joined(parts)
        q, n, c, t = clipped((p - eye) @ view.T, n, c, t)
        d = np.maximum(q[:, 2], .05)
        on_screen = np.ascontiguousarray(np.c_[w / 2 + q[:, 0] / d * scale, h / 2 - q[:, 1] / d * scale, -1 / d], np.float32)
        n, c = np.ascontiguousarray(n if lit else n * 0, np.float32), np.ascontiguousarray(lin(np.clip(c, 0, 1)), np.float32)
        t = np.ascontiguousarray(t, np.int32)
        L.raster(len(t), fp(t), fp(on_screen), fp(n), fp(c), w, h, fp(depth), fp(normal), fp(colour), 0)

    y, x = np.mgrid[0:h, 0:w]
    rays = np.stack([(x.ravel() - w / 2) / scale, (h / 2 - y.ravel()) / scale, np.ones(w * h)], 1) @ view
    high = np.degrees(np.arctan2(rays[:, 1], np.hypot(rays[:, 0], rays[:, 2])))
    stops = data['sky']
    back = np.stack([np.interp(high, [s[0] for s in stops], [rgb(s[1])[i] for s in stops]) for i in range(3)], 1)
    draw(list(sky), False)
    back = np.where((depth < 1e8)[:, None], screen(colour), back)
    depth[:] = 1e9
    draw(list(still), True)
    draw(list(glow), False)
    hit = depth < 1e8
    length = np.linalg.norm(normal, axis=1)
    n = normal / (length[:, None] + 1e-6)
    light = np.array(data['light']['from']) * [-1, 1, 1]
    facing = n @ (light / np.linalg.norm(light))
    ramp = np.clip((facing + .15) / .8, 0, 1)
    ramp = (ramp * ramp * (3 - 2 * ramp))[:, None]
    shaded = colour * (np.array(data['light']['shade']) * (1 - ramp) + np.array(data['light']['bright']) * ramp)
    shaded = np.where((length > .1)[:, None], shaded, colour)
    far = -1 / np.minimum(depth, -1e-4)
    haze = data['haze']
    share = np.clip((far * 10 - haze['from']) / (haze['to'] - haze['from']), 0, 1)[:, None]
    out = np.where(hit[:, None], screen(shaded) * (1 - share) + rgb(haze['colour']) * share, back)
    out = out.reshape(HEIGHT, fine, WIDTH, fine, 3).mean((1, 3))
    return Image.fromarray((np.clip(out, 0, 1) * 255).astype(np.uint8))
