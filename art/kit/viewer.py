"""Draws posed figures without a graphics card, in the game's look: soft two-step light, rim, dark outline.

    figure = Glb('hero100.glb').pose('run', .25)
    shot(figure, 360, 460, yaw=25).save('hero.png')
"""
import ctypes
import hashlib
import os
import pathlib
import subprocess

import numpy as np
from PIL import Image

from .colours import lin, rgb, screen
from .shapes import unit

OUTLINE_SHADE = .16            # of the surface's own colour
LIGHT_FROM = unit(np.array([.45, .75, .5]))            # seen from the camera


def shot(m, w=360, h=460, yaw=25, pitch=8, look=None, span=None, outline=.007, bg=('#bfe8ff', '#f4fbff'), ss=2,
         persp=.12, ground=True, alpha=False, cam=None, fov=50, fog=None):
    """Picture of a posed figure, `w` x `h` pixels.

    Without `cam` the figure is seen from `yaw` (0 its face, 180 its back) and `pitch` degrees, `span`
    metres high, with `look` in the middle. With `cam` the eye stands there and looks at `look`, `fov`
    degrees high; `fog` is (from, full, '#rrggbb') in metres. `alpha` leaves the background clear.
    """
    positions, normals, colours, triangles = m
    size = (w * ss, h * ss)
    if look is None:
        look = (positions.min(0) + positions.max(0)) / 2
    look = np.array(look, float)
    if cam is None:
        span = span or np.ptp(positions, axis=0).max() * 1.15
        view = _Orbit(size, look, span, yaw, pitch, persp)
    else:
        view = _Eye(size, np.array(cam, float), look, fov)
        triangles = triangles[(view.depth(positions)[triangles] > .2).all(1)]
    canvas = Canvas(*size)
    if outline:
        lined = triangles[(colours[triangles][:, :, 3] > 0).all(1)]
        hull = positions + _hull_normals(positions, normals) * outline
        canvas.fill(lined, view.project(hull), np.zeros_like(normals), colours[:, :3] * OUTLINE_SHADE, back=True)
    canvas.fill(triangles, view.project(positions), normals, colours[:, :3])
    hit = canvas.hit
    light = _lit(canvas.normal[hit], canvas.colour[hit], view)
    if fog and cam is not None:
        light = _fogged(canvas.depth[hit], light, *fog)
    pixels = np.zeros((size[1], size[0], 4), np.uint8)
    if not alpha:
        shade = _ground_shadow(size, view, positions) if ground and cam is None else 1
        pixels[..., :3], pixels[..., 3] = _background(size, bg) * shade * 255, 255
    pixels.reshape(-1, 4)[hit] = np.c_[np.clip(screen(light), 0, 1), np.ones(len(light))] * 255 + .5
    return Image.fromarray(pixels).reduce(ss).convert('RGBA' if alpha else 'RGB')


def sheet(pictures, cols):
    """Pictures of one size side by side, `cols` in a row."""
    w, h = pictures[0].size
    whole = Image.new('RGB', (w * cols, h * ((len(pictures) + cols - 1) // cols)), 'white')
    for i, picture in enumerate(pictures):
        whole.paste(picture, (i % cols * w, i // cols * h))
    return whole


class _Orbit:
    """Looks at a point from an angle, nearly without perspective."""

    def __init__(self, size, look, span, yaw, pitch, persp):
        a, b = np.radians([yaw, pitch])
        about_y = np.array([[np.cos(a), 0, -np.sin(a)], [0, 1, 0], [np.sin(a), 0, np.cos(a)]])
        about_x = np.array([[1, 0, 0], [0, np.cos(b), -np.sin(b)], [0, np.sin(b), np.cos(b)]])
        self.axes = about_x @ about_y
        self.size, self.look, self.span, self.persp = size, look, span, persp
        self.scale = size[1] / span
        self.tilt = np.sin(b)

    def project(self, points):
        seen = (points - self.look) @ self.axes.T
        nearer = 1 / (1 - seen[:, 2] / self.span * self.persp * 2)
        return np.c_[self.size[0] / 2 + seen[:, 0] * self.scale * nearer,
                     self.size[1] / 2 - seen[:, 1] * self.scale * nearer, -seen[:, 2]]


class _Eye:
    """Stands at a point and looks at another, with real perspective."""

    def __init__(self, size, eye, look, fov):
        self.ahead = unit(look - eye)
        right = unit(np.cross(self.ahead, [0, 1, 0]))
        self.axes = np.stack([right, np.cross(right, self.ahead), -self.ahead])
        self.size, self.eye = size, eye
        self.focal = size[1] / 2 / np.tan(np.radians(fov) / 2)

    def depth(self, points):
        return (points - self.eye) @ self.ahead

    def project(self, points):
        seen = (points - self.eye) @ self.axes.T
        depth = np.maximum(-seen[:, 2], .05)
        return np.c_[self.size[0] / 2 + seen[:, 0] / depth * self.focal,
                     self.size[1] / 2 - seen[:, 1] / depth * self.focal, -1 / depth]


class Canvas:
    """Depth, normal and colour of each pixel."""

    def __init__(self, width, height):
        self.width, self.height = width, height
        self.depth = np.full(width * height, 1e9, np.float32)
        self.normal = np.zeros((width * height, 3), np.float32)
        self.colour = np.zeros((width * height, 3), np.float32)

    def fill(self, triangles, points, normals, colours, back=False):
        inputs = [np.ascontiguousarray(a, np.float32) for a in (points, normals, colours)]
        triangles = np.ascontiguousarray(triangles, np.int32)
        _rasteriser().raster(len(triangles), _pointer(triangles), *map(_pointer, inputs), self.width, self.height,
                             _pointer(self.depth), _pointer(self.normal), _pointer(self.colour), int(back))

    @property
    def hit(self):
        return self.depth < 1e8


def _hull_normals(positions, normals):
    """Normals averaged over equal positions, so that the hull of a faceted piece doesn't tear."""
    _, place = np.unique(np.round(positions, 4), axis=0, return_inverse=True)
    place = place.ravel()
    total = np.zeros((place.max() + 1, 3))
    np.add.at(total, place, normals)
    return unit(total[place])


def _lit(normals, colours, view):
    """Linear light of pixels; those without a normal (the outline) keep their colour."""
    length = np.linalg.norm(normals, axis=1)[:, None]
    light, towards = view.axes.T @ LIGHT_FROM, view.axes[2]
    ways = np.float32([light, towards, unit(light + towards), (0, 1, 0)])
    to_light, to_eye, between, up = (ways @ (normals / (length + 1e-6)).T)[..., None]
    ramp = np.clip((to_light + .25) / .9, 0, 1)
    ramp = ramp * ramp * (3 - 2 * ramp)
    sky = .5 + .5 * up
    amount = (.50 + .15 * sky) * np.float32([.92, .92, 1.06]) + ramp * np.float32([.66, .62, .55])
    rim = np.clip(1 - to_eye, 0, 1) ** 3 * sky
    shine = np.clip(between, .5, 1) ** 40
    return np.where(length > .1, colours * amount + (rim * .22 + shine * .14), colours)


def _fogged(depth, light, start, full, colour):
    share = np.clip((-1 / np.minimum(depth, -1e-4) - start) / (full - start), 0, 1)[:, None] ** .8
    return light * (1 - share) + lin(rgb(colour)) * share


def _background(size, colours):
    down = np.linspace(0, 1, size[1])[:, None, None]
    return np.broadcast_to(rgb(colours[0]) * (1 - down) + rgb(colours[1]) * down, (size[1], size[0], 3))


def _ground_shadow(size, view, positions):
    x, y = np.meshgrid(np.arange(size[0]) + .5, np.arange(size[1]) + .5)
    centre = view.project(np.array([[positions[:, 0].mean(), 0, positions[:, 2].mean()]]))[0]
    radius = .3 * view.scale
    distance = np.hypot((x - centre[0]) / radius, (y - centre[1]) / (radius * max(view.tilt, .12)))
    return (1 - .3 * np.clip(1.25 - distance, 0, 1) ** .7)[..., None]


# ---------------------------------------------------------------- the compiled part

_library = None


def _pointer(array):
    return array.ctypes.data_as(ctypes.c_void_p)


def _rasteriser():
    """raster.c as a library, compiled at first use and kept in the user's cache folder."""
    global _library
    if _library is None:
        source = pathlib.Path(__file__).with_name('raster.c')
        mark = hashlib.sha256(source.read_bytes()).hexdigest()[:16]
        folder = pathlib.Path(os.environ.get('XDG_CACHE_HOME') or pathlib.Path.home() / '.cache') / 'threelanes-art'
        library = folder / f'raster-{mark}.so'
        if not library.exists():
            folder.mkdir(parents=True, exist_ok=True)
            fresh = folder / f'raster-{mark}-{os.getpid()}.so'      # several programs may compile at once
            subprocess.check_call(['gcc', '-O3', '-shared', '-fPIC', '-o', fresh, source, '-lm'])
            fresh.replace(library)
        _library = ctypes.CDLL(str(library))
    return _library
