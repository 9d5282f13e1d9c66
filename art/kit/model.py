"""A model in the making: coloured parts on a skeleton, then a .glb file."""
import numpy as np

from .clips import clips_from_text
from .colours import SHADOW, lin, rgb
from .gltf import write_model
from .painted import fitted
from .shapes import Shape, euler, grad, turned, unit
from .surface import compact, lighten, sculpt

BURIED = .012                  # metres below another part's surface from which on nothing is drawn
SHADE_REACHES = ((.03, .5), (.07, .3), (.14, .2))      # how far folds are looked for, and their weight


class Part:
    """One closed coloured surface and how it is bound and shaded."""

    def __init__(self, mesh, colour, joint, piece, top=None, hide=False, ao=1, shape=None, solid=True,
                 ground=None, lift=0):
        self.mesh = mesh
        self.colour = rgb(colour)
        self.top = rgb(top) if top else None
        self.joint = joint
        self.joints = {joint} if isinstance(joint, str) else set(joint)
        self.piece = piece
        self.hide = hide       # drop what lies inside other parts
        self.ao = ao
        self.shape = shape     # that it was made of, where there is one
        self.own = shape if solid else None        # the same, if it shades and hides others
        self.painted = lift > 0    # lies flat on another part, as an eye does: its `ground`, `lift` metres below it
        self.ground = ground
        self.lift = lift


class Model:
    """Collects parts, clips and notes, and writes them as one .glb.

    `joints` is `{name: (parent, (x, y, z))}`, parents first, places in metres from the ground between the
    feet; without joints the model is static. `piece` names the mesh node to which the next parts belong:
    whatever the game switches by path must be a piece of its own. `pivots[piece]` gives a static piece its
    own origin, for parts that the game turns or moves. With a `budget` the first piece is thinned until all
    together have no more triangles.
    """

    def __init__(self, name, joints=None):
        self.name = name
        self.joints = joints or {}
        self.parts = []
        self.clips = []
        self.piece = name
        self.pivots = {}
        self.notes = {}
        self.budget = None

    # ------------------------------------------------------------ adding parts

    def add(self, shape, col, joint='root', tris=200, top=None, hide=True, ao=1, solid=True):
        """Adds a shape (or a finished mesh) and returns it.

        `top` is the colour at its upper end, `joint` one name or a list to bend between, `tris` the
        triangle budget of a shape. `ao` weakens the shade in folds (faces: .55). `solid=False` keeps a
        shape from shading and hiding others.
        """
        if isinstance(shape, Shape):
            part = Part(sculpt(shape, tris, bends=not isinstance(joint, str)), col, joint, self.piece, top, hide, ao,
                        shape, solid)
        else:
            part = Part(shape, col, joint, self.piece, top, ao=ao)
        self.parts.append(part)
        return shape

    def decal(self, outline, onto, col, joint, lift=.003, rings=2):
        """Lays a flat XY outline onto a shape from the front, `lift` metres above it."""
        outline = np.array(outline, float)
        centre, count = outline.mean(0), len(outline)
        points = [centre]
        for r in range(1, rings + 1):
            points += list(centre + (outline - centre) * r / rings)
        triangles = []
        for i in range(count):
            j = (i + 1) % count
            triangles.append([0, 1 + i, 1 + j])
            for r in range(rings - 1):
                a = 1 + r * count
                triangles += [[a + i, a + count + i, a + count + j], [a + i, a + count + j, a + j]]
        self._lay(np.array(points), np.array(triangles), onto, col, joint, lift)

    def stroke(self, line, width, onto, col, joint, lift=.004):
        """Lays a line of varying width onto a shape from the front: brows, mouths, cracks."""
        line = np.array(line, float)
        width = np.array(width, float) * np.ones(len(line))
        along = unit(np.gradient(line, axis=0))
        aside = np.c_[-along[:, 1], along[:, 0]] * width[:, None] / 2
        count = len(line)
        triangles = [t for i in range(count - 1)
                     for t in ([i, count + i, count + i + 1], [i, count + i + 1, i + 1])]
        self._lay(np.r_[line + aside, line - aside], np.array(triangles), onto, col, joint, lift)

    def _lay(self, flat_points, triangles, onto, col, joint, lift):
        points = np.c_[flat_points, np.full(len(flat_points), onto.hi[2] + .05)]
        for _ in range(40):                            # walk back along Z until the surface is met
            points[:, 2] -= np.clip(onto(points), -.05, .05) * .9
        normals = unit(grad(onto, points))
        points = points + normals * lift
        a, b, c = (points[triangles[:, i]] for i in range(3))
        if np.cross(b - a, c - a)[:, 2].sum() < 0:
            triangles = triangles[:, ::-1]
        ground = next((part for part in reversed(self.parts) if part.shape is onto), None)
        self._take(Part((points, normals, triangles), col, joint, self.piece, ao=0, ground=ground, lift=lift))

    def join(self, other):
        """Takes over the parts of another model with the same joints."""
        for part in other.parts:
            part.piece = self.piece
            self._take(part)

    def _take(self, part):
        self.parts.append(part)
        if part.painted:                               # the game draws no outline round it
            self.mark(flat=self.notes.get(self.piece, {}).get('flat', 0) + len(part.mesh[2]))

    def turn(self, x=0, y=0, z=0):
        """Turns all parts added so far about the origin: a sword drawn upright, then `turn(90, 0, 90)`."""
        rotation = euler(x, y, z)
        for part in self.parts:
            positions, normals, triangles = part.mesh
            part.mesh = positions @ rotation.T, normals @ rotation.T, triangles
            if part.own:
                part.own = turned(part.own, rotation)

    # ------------------------------------------------------------ clips, notes, file

    def animate(self, text, fps=20, strict=True):
        """Adds the clips of a pose text (see clips.py) in their order."""
        self.clips += clips_from_text(text, self.joints, fps, strict)

    def mark(self, **notes):
        """Notes for the game on the current piece, written as its `extras`: `mark(outline=False)`."""
        self.notes.setdefault(self.piece, {}).update(notes)

    def save(self, path):
        """Writes the .glb; returns triangles, vertices and bytes."""
        return write_model(self, path)

    # ------------------------------------------------------------ finished meshes

    @property
    def pieces(self):
        """Names of the mesh nodes in the order in which they were begun."""
        return list(dict.fromkeys(part.piece for part in self.parts))

    def build(self, piece):
        """A piece's finished arrays: positions, normals, linear colours, joint weights, triangles."""
        parts = sorted((part for part in self.parts if part.piece == piece), key=lambda part: part.painted)
        meshes = [self._visible(part) if part.hide else part.mesh for part in parts]
        if self.budget and piece == self.pieces[0]:
            others = sum(len(self.build(other)[-1]) for other in self.pieces[1:])
            meshes = self._within(self.budget - others, parts, meshes)
        meshes = _painted_on(parts, meshes)
        arrays, count = ([], [], [], [], []), 0
        for part, (positions, normals, triangles) in zip(parts, meshes):
            if not len(triangles):
                continue
            colours = lin(np.clip(self._shaded(part, positions, normals), 0, 1))
            weights = self._weights(positions, part.joint)
            for array, rows in zip(arrays, (positions, normals, colours, weights, triangles + count)):
                array.append(rows)
            count += len(positions)
        return tuple(np.concatenate(array) for array in arrays)

    def _within(self, budget, parts, meshes):
        """The parts' meshes with no more triangles than that: first goes what is buried, then what changes the form least."""
        if sum(len(mesh[2]) for mesh in meshes) <= budget:
            return meshes
        meshes = [part.mesh if part.painted else self._visible(part) for part in parts]
        sizes = [len(mesh[0]) for mesh in meshes]
        firsts = np.cumsum([0] + sizes)
        positions, normals = (np.concatenate([mesh[i] for mesh in meshes]) for i in (0, 1))
        triangles = lighten(positions, np.concatenate([mesh[2] + first for mesh, first in zip(meshes, firsts)]), budget,
                            kept=np.repeat([part.painted for part in parts], sizes),
                            bending=np.repeat([len(part.joints) > 1 for part in parts], sizes))
        owners = np.searchsorted(firsts, triangles[:, 0], 'right') - 1
        return [compact(triangles[owners == number], positions, normals) for number in range(len(parts))]

    def _solids_near(self, positions, reach):
        """Shapes that may come within `reach` of the points."""
        lo, hi = positions.min(0) - reach, positions.max(0) + reach
        return [p for p in self.parts if p.own and (p.own.lo <= hi).all() and (p.own.hi >= lo).all()]

    def _visible(self, part):
        """The part's mesh without triangles that lie in parts which move with it; a bending arm needs all of its own."""
        positions, normals, triangles = part.mesh
        buried = np.zeros(len(positions), bool)
        for other in self._solids_near(positions, 0):
            if other is not part and other.joints & part.joints:
                buried |= other.own(positions) < -BURIED
        return compact(triangles[~buried[triangles].all(1)], positions, normals)

    def _shaded(self, part, positions, normals):
        """Colours with the part's gradient and the shade of nearby shapes baked in."""
        colours = np.ones((len(positions), 3)) * part.colour
        if part.top is not None:
            height = positions[:, 1]
            share = np.clip((height - height.min()) / (np.ptp(height) + 1e-9), 0, 1)[:, None]
            colours = colours * (1 - share) + part.top * share
        solids = self._solids_near(positions, SHADE_REACHES[-1][0] * 2) if part.ao else []
        if not solids:
            return colours
        shade = np.zeros(len(positions))
        for reach, weight in SHADE_REACHES:
            ahead = positions + normals * reach
            free = np.min([other.own(ahead) for other in solids], 0)
            shade += weight * np.clip((reach - free) / reach, 0, 1)
        shade = np.clip(shade * .9 * part.ao, 0, .75)[:, None]
        return colours * (1 - shade) + colours * SHADOW * shade

    def _weights(self, positions, joint):
        """Share of each joint in each vertex: all to one joint, or by nearness to the bones of a list."""
        names = list(self.joints)
        weights = np.zeros((len(positions), len(names) or 1))
        if not names:
            return weights
        if isinstance(joint, str):
            weights[:, names.index(joint)] = 1
            return weights
        for name in joint:
            start = np.array(self.joints[name][1], float)
            along = self._bone_end(name) - start
            t = np.clip((positions - start) @ along / (along @ along + 1e-9), 0, 1)
            distance = np.linalg.norm(positions - start - t[:, None] * along, axis=1)
            weights[:, names.index(name)] = 1 / (distance + .01) ** 5
        return weights / weights.sum(1, keepdims=True)

    def _bone_end(self, joint):
        """Where a joint's bone ends: at its first child, else a little below."""
        for parent, place in self.joints.values():
            if parent == joint:
                return np.array(place, float)
        return np.array(self.joints[joint][1], float) + [0, -.08, 0]


def _painted_on(parts, meshes):
    """The meshes, with what is painted fitted to the others: the lowest layer first."""
    fit = dict(zip(parts, meshes))
    layers = {}
    for part in sorted((part for part in parts if part.ground in fit), key=lambda part: part.lift):
        below = layers.setdefault(part.ground, [(fit[part.ground], 0)])
        fit[part] = fitted(fit[part], part.lift, below)
        below.append((fit[part], part.lift))
    return [fit[part] for part in parts]
