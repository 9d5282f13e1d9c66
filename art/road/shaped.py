"""Models of the roads that bend, climb and part: a straight road with its wayside, warped along a line of ways.py.

Each is cut into sections of 50 m, `bend_1`, `bend_2` and so on, which all have their origin at the start of the piece.
"""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

import places
import roads
from distant import Scenery
from kit import build
from land import EDGE
from paving import HALF, SUNK
from themes import PALETTES
from thing import Thing
from ways import SECTION, ways_of

SQUARE_TO, SHEARED_FROM = 5, 22     # metres from the middle: near things turn with the road, far ones only shift, so nothing folds
GROUND = -.08                       # the height at which the grounds of two branches meet
SEAMS_SUNK = .05                    # on a hill, or their long faces would cut through the stones
ROOM = 2.5                          # between a thing and the other branch's ground
SCATTERED = 3                       # one in so many of a layout's small things is kept


def warped(way, points):
    """Points of the straight road on this way. The models' +X is the runner's left."""
    x, y, z = points.T
    y = y - SEAMS_SUNK * (way.rise > 0) * ((y <= SUNK) & (np.abs(x) <= HALF))
    heading = np.arctan(-way.slopes(z)[0]) * np.clip((SHEARED_FROM - np.abs(x)) / (SHEARED_FROM - SQUARE_TO), 0, 1)
    return np.c_[x * np.cos(heading) - way.aside(z), y + way.height(z), z - x * np.sin(heading)]


def to_the_middle(way, part):
    """A branch's share of a part: what would lie beyond the line between the two branches ends on that line."""
    points, normals, colours, triangles = part
    bent = warped(way, points)
    beyond = bent[:, 0] * np.sign(way.right) > 0
    bent[beyond, 0] = 0
    bent[beyond & (np.abs(points[:, 0]) > HALF), 1] = GROUND
    return bent, normals, colours, triangles[~beyond[triangles].all(1)]


def wayside(theme, start, room):
    """The quietest scenery of a theme, thinned out. `room(side, z)` is how far from the road things may stand."""
    lines = places.layouts(theme)['side_d'][1]
    standing = [words for k, words in enumerate(lines) if words[0] != 'scatter' and (k + start // SECTION) % 3]
    kept = [words for words in standing if float(words[2]) + ROOM < room(words[1], start + float(words[3]))]
    scattered = [[*words[:2], int(words[2]) // SCATTERED, *words[3:]] for words in lines if words[0] == 'scatter']
    return places.Place(PALETTES[theme]).lay(kept + scattered)


def section(theme, name, number):
    way, start, forks = ways_of(theme)[name], number * SECTION, name.startswith('fork')
    inner = 'L' if way.right > 0 else 'R'
    straight = Thing().put(roads.road(PALETTES[theme], number + 1), (0, 0, start))
    straight.put(wayside(theme, start, lambda side, z: abs(way.aside(z)) - EDGE if forks and side == inner else np.inf), (0, 0, start))
    bent = Scenery()
    for own, parts in zip(bent.lists(), straight.lists()):
        own += [to_the_middle(way, part) if forks else (warped(way, part[0]), *part[1:]) for part in parts]
        own[:] = [part for part in own if len(part[3])]
    for mover in straight.movers:
        bent.put(mover.thing.freeze(), warped(way, mover.pivot[None])[0])
    return bent


if __name__ == '__main__':
    build.main({f'models/road/{theme}/{name}_{number + 1}.glb': lambda theme=theme, name=name, number=number: section(theme, name, number)
                for theme in PALETTES for name, way in ways_of(theme).items() for number in range(way.length // SECTION)})
