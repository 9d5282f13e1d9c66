"""A thing is a bag of coloured triangles that can be put into another thing: a lantern into a stall, a stall into
a street. Parts that move are kept apart and become nodes of their own in the file.
"""
import numpy as np

from kit.clips import Clip, clips_from_text
from kit.colours import lin, rgb
from kit.gltf import write_model
from kit.shapes import euler, unit

IDLE = 12           # seconds of the clip "idle": every motion in it goes a whole number of times
STEPS = 48          # keys of that clip
SHADE = np.array([.50, .38, .56])      # what is left of a colour in a dark corner


def turned(turn):
    """Rotation by degrees round the upright axis, or by (x, y, z)."""
    return euler(*(turn if np.ndim(turn) else (0, turn, 0)))


class Mover:
    """A part that the game may turn, or that the clip "idle" moves by itself: `spin` = (axis, turns),
    `sway` = (axis, degrees to each side, times), `bob` = (metres, times), all within IDLE seconds."""

    def __init__(self, name, pivot, thing, spin=None, sway=None, bob=None):
        self.name, self.pivot, self.thing = name, np.array(pivot, float), thing
        self.spin, self.sway, self.bob = spin, sway, bob

    def placed(self, at, turn, size):
        """The same part where its owner is put down somewhere."""
        rotation = turned(turn)
        motions = [motion and (tuple(rotation @ np.array(motion[0], float)), *motion[1:]) for motion in (self.spin, self.sway)]
        thing = Thing().put(self.thing, turn=turn, size=size)
        return Mover(self.name, self.pivot * size @ rotation.T + at, thing, *motions, self.bob)

    def track(self):
        """Its rotation and place over the clip "idle"."""
        t, track = np.linspace(0, 1, STEPS + 1), {}
        if self.spin or self.sway:
            axis = unit(np.array((self.spin or self.sway)[0], float))
            half = np.pi * t * self.spin[1] if self.spin else np.radians(self.sway[1]) / 2 * np.sin(2 * np.pi * t * self.sway[2])
            track['rotation'] = np.c_[np.sin(half)[:, None] * axis, np.cos(half)]
        if self.bob:
            track['translation'] = self.pivot + np.outer(np.sin(2 * np.pi * t * self.bob[1]) * self.bob[0], (0, 1, 0))
        return track


class Thing:
    """`outline` asks the game for a dark rim; leave it off for ground and far things.

    Its parts are lists of positions, normals, colours and triangles: `lit` ones get shade in their corners,
    `plain` ones (ground, painted shadows) don't, `glowing` ones take no light either.
    """

    def __init__(self, outline=False, floating=False):
        self.lit, self.plain, self.glowing, self.movers, self.outline = [], [], [], [], outline
        self.floating = floating                        # no ground below it that would shade it
        self.text = ''

    def add(self, mesh, colour, top=None, at=(0, 0, 0), turn=(0, 0, 0), size=1, glow=False, plain=False, shade=None):
        """Adds a mesh in one colour, or in a gradient from `colour` below to `top` above.

        `glow` keeps it bright at night; `shade(positions)` may give a colour for each corner instead.
        """
        positions, normals, triangles = mesh
        rotation, size = turned(turn), np.ones(3) * size
        if shade is not None:
            colours = shade(positions)
        else:
            colours = np.ones((len(positions), 3)) * rgb(colour)
            if top is not None:
                y = positions[:, 1]
                share = ((y - y.min()) / (np.ptp(y) + 1e-9))[:, None]
                colours = colours * (1 - share) + rgb(top) * share
        if np.prod(size) < 0:
            triangles = triangles[:, ::-1]
        positions = (positions * size) @ rotation.T + np.array(at, float)
        normals = unit((normals / size) @ rotation.T)
        (self.glowing if glow else self.plain if plain else self.lit).append((positions, normals, colours, triangles))
        return self

    def put(self, other, at=(0, 0, 0), turn=0, size=1):
        """Puts a whole thing in, turned and scaled as by add()."""
        rotation, at = turned(turn), np.array(at, float)
        for own, theirs in zip(self.lists(), other.lists()):
            own += [(p * size @ rotation.T + at, n @ rotation.T, c, t) for p, n, c, t in theirs]
        self.movers += [mover.placed(at, turn, size) for mover in other.movers]
        return self

    def lists(self):
        return self.lit, self.plain, self.glowing

    def move(self, name, pivot, thing, **motion):
        """Puts a thing at `pivot` as a part that moves; see Mover for the motions."""
        self.movers.append(Mover(name, pivot, thing, **motion))
        return self

    def freeze(self):
        """The same thing with its moving parts standing still in it, for where they would cost too much."""
        still = Thing(self.outline, self.floating)
        still.lit, still.plain, still.glowing = map(list, self.lists())
        for mover in self.movers:
            still.put(mover.thing.freeze(), mover.pivot)
        return still

    def shaded(self, strength=.8):
        """The same thing with the shade in its corners painted on, for one that is put down many times."""
        whole = self.freeze()
        solid = whole.lit + whole.glowing
        copy = Thing(self.outline, self.floating)
        copy.glowing, copy.text = list(self.glowing), self.text
        copy.plain = self.plain + (occlude(self.lit, solid, strength, ground=not self.floating) if self.lit else [])
        for mover in self.movers:
            part = mover.thing
            painted = Thing()
            painted.glowing, painted.plain = list(part.glowing), list(part.plain)
            if part.lit:
                there = occlude([(p + mover.pivot, n, c, t) for p, n, c, t in part.lit], solid, strength,
                                ground=not self.floating)
                painted.plain += [(p - mover.pivot, n, c, t) for p, n, c, t in there]
            copy.movers.append(Mover(mover.name, mover.pivot, painted, mover.spin, mover.sway, mover.bob))
        return copy

    def animate(self, text):
        """Clips in pose text (kit/clips.py); joints are the moving parts."""
        self.text += text + '\n'
        return self

    def triangles(self):
        return sum(len(part[3]) for parts in self.lists() for part in parts) + sum(m.thing.triangles() for m in self.movers)

    def save(self, path):
        """Writes the .glb, with shade painted into its corners."""
        return write_model(Finished(self.shaded()), path)


class Finished:
    """A thing as the glTF writer wants it: pieces with arrays, pivots, notes and clips.

    Pieces: "still" (lit by the light), "glow" (shines by itself, marked in its extras), then each moving part.
    A part that glows partly is two pieces, NAME and NAME_glow; a second part of one name gets a number.
    """

    def __init__(self, thing):
        self.joints, self.parts, self.clips, self.pivots, self.notes = {}, [], [], {}, {}
        self.outline = thing.outline
        self._add('still', thing.lit + thing.plain)
        self._add('glow', thing.glowing, glow=True)
        tracks, count = {}, {}
        for mover in thing.movers:
            count[mover.name] = count.get(mover.name, 0) + 1
            name = mover.name + (str(count[mover.name]) if count[mover.name] > 1 else '')
            for piece, parts in ((name, mover.thing.lit + mover.thing.plain), (name + '_glow', mover.thing.glowing)):
                self._add(piece, parts, piece != name, mover.pivot)
                if parts and mover.track():
                    tracks[piece] = mover.track()
        if tracks:
            clip = Clip('idle', IDLE, True)
            clip.times, clip.tracks = np.linspace(0, IDLE, STEPS + 1), tracks
            self.clips.append(clip)
        self.clips += clips_from_text(thing.text, {name: (None, tuple(place)) for name, place in self.pivots.items()})

    def _add(self, piece, parts, glow=False, pivot=None):
        if not parts:
            return
        if pivot is not None:
            self.pivots[piece] = pivot
            parts = [(p + pivot, n, c, t) for p, n, c, t in parts]
        self.parts.append((piece, joined(parts)))
        self.notes[piece] = dict(outline=False) if glow or not self.outline else {}
        if glow:
            self.notes[piece]['glow'] = True

    @property
    def pieces(self):
        return [name for name, _ in self.parts]

    def build(self, piece):
        positions, normals, colours, triangles = dict(self.parts)[piece]
        rows = np.round(np.c_[positions, normals, lin(np.clip(colours, 0, 1))], 4)
        rows, place = np.unique(rows, axis=0, return_inverse=True)      # flat faces share their equal corners
        return rows[:, :3], rows[:, 3:6], rows[:, 6:], None, place.ravel()[triangles]


def joined(parts):
    """All parts as one list of positions, normals, colours and triangles."""
    count, triangles = 0, []
    for part in parts:
        triangles.append(part[3] + count)
        count += len(part[0])
    return [np.concatenate([part[i] for part in parts]) for i in range(3)] + [np.concatenate(triangles)]


def occlude(parts, solid, strength, cell=.14, reach=1.5, ground=True):
    """Darkens corners that see little of the sky, towards a warm violet.

    The triangles of `solid` are drawn into a grid of cells; from each corner rays go out and meet them or not.
    """
    low = np.min([p.min(0) for p, *_ in solid], 0) - 2 * cell
    high = np.max([p.max(0) for p, *_ in solid], 0) + 2 * cell
    cell = max(cell, (np.prod(high - low) / 6e6) ** (1 / 3))
    filled = np.zeros(np.ceil((high - low) / cell).astype(int) + 1, bool)
    for p, _, _, t in solid:
        a, b, c = (p[t[:, i]] for i in range(3))
        edge = np.sqrt(np.linalg.norm(np.cross(b - a, c - a), axis=1)).max()
        steps = int(np.clip(np.ceil(edge * 1.6 / cell), 1, 40))
        i, j = np.triu_indices(steps + 1)
        u, v = (i / steps)[:, None, None], ((steps - j) / steps)[:, None, None]
        filled[tuple(((a * (1 - u - v) + b * u + c * v - low) / cell).astype(int).T)] = True
    p, n, c, _ = joined(parts)
    blocked, weights = np.zeros(len(p)), np.zeros(len(p))
    for ray in _rays(24):
        facing = np.clip(n @ ray, 0, 1)
        lit = np.flatnonzero(facing)
        start = p[lit] + n[lit] * cell * 1.2
        q = start + ray * np.arange(1.8 * cell, reach, cell)[:, None, None]         # steps, corners, axes
        hit = filled.ravel()[np.ravel_multi_index(((q - low) / cell).astype(int).T, filled.shape, 'clip')].any(1)
        if ground:
            hit |= (q[..., 1] < np.minimum(p[lit, 1], 0)).any(0)
        blocked[lit] += facing[lit] * hit
        weights += facing
    amount = np.clip(strength * blocked / (weights + 1e-6), 0, .8)[:, None]
    colours = np.split(c * (1 - amount) + c * SHADE * amount, np.cumsum([len(part[0]) for part in parts]))
    return [(p, n, c, t) for (p, n, _, t), c in zip(parts, colours)]


def _rays(count):
    """Directions spread evenly over the upper part of a sphere."""
    k = np.arange(count) + .5
    up = 1 - k / count * 1.35
    around = np.sqrt(1 - up ** 2)
    return np.c_[around * np.cos(k * 2.39996), up, around * np.sin(k * 2.39996)]
