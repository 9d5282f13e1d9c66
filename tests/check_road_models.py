"""Obstacles have the sizes that the rules of the run rely on, nothing of the scenery reaches into the hero's way or
the camera's, and a whole view keeps its budget of triangles."""
import json
import pathlib
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
sys.path[:0] = [str(ROOT / 'art'), str(ROOT / 'art/road')]
sys.dont_write_bytecode = True

import numpy as np                                                                  # noqa: E402

import distant                                                                      # noqa: E402
import landmarks                                                                    # noqa: E402
import machines                                                                     # noqa: E402
import obstacles                                                                    # noqa: E402
import places                                                                       # noqa: E402
import roads                                                                        # noqa: E402
import skies                                                                        # noqa: E402
from themes import PALETTES                                                         # noqa: E402

SCALE = json.loads((ROOT / 'art/scale.json').read_text())
METRE = SCALE['unitsPerMetre']
HEAD_ROOM = SCALE['road']['clearAbove'] / METRE
BESIDE = SCALE['road']['clearBeside'] / METRE - .35      # lamps and twigs may reach in a little
KNEE = 1.1              # what is lower hides nothing and may stand nearer to the road
VIEW = 60000            # triangles that scenery may take of a view; two pieces of road are in sight at once
faults = []


def corners(thing):
    whole = thing.freeze()
    return np.concatenate([part[0] for parts in whole.lists() for part in parts])


def lower_edge(thing, x):
    """Height at which the thing begins above a point of the lane."""
    lowest = 9
    for parts in thing.freeze().lists():
        for p, _, _, triangles in parts:
            for i in range(3):
                a, b = p[triangles[:, i]], p[triangles[:, (i + 1) % 3]]
                crossing = (a[:, 0] < x) != (b[:, 0] < x)
                a, b = a[crossing], b[crossing]
                heights = a[:, 1] + (b[:, 1] - a[:, 1]) * (x - a[:, 0]) / (b[:, 0] - a[:, 0])
                lowest = min([lowest, *heights])
    return lowest


def from_above(parts):
    """Their mean colour, and the area that they cover."""
    areas, colours = [], []
    for p, _, c, triangles in parts:
        a, b, d = (p[triangles[:, i]] for i in range(3))
        areas.append(abs(np.cross(b - a, d - a)[:, 1]))
        colours.append(areas[-1] @ c[triangles].mean(1))
    return np.sum(colours, 0) / np.concatenate(areas).sum(), np.concatenate(areas).sum()


def expect(right, what):
    if not right:
        faults.append(what)


for theme, kinds in obstacles.BY_THEME.items():
    for name, make in kinds.items():
        thing = make(PALETTES[theme], obstacles.ONE)
        p = corners(thing)
        top, label = p[:, 1].max(), f'{theme}/{name}'
        if name.startswith('jump'):
            expect(abs(top - SCALE['lowBar']['height'] / METRE) < .05, f'{label}: {top:.2f} m high')
        if name.startswith('slide'):
            under = min(lower_edge(thing, x) for x in np.linspace(-.3, .3, 15))
            expect(abs(under - SCALE['highBar']['lowerEdge'] / METRE) < .06, f'{label}: lower edge at {under:.2f} m')
        if name.startswith('round'):
            expect(SCALE['block']['leastHeight'] / METRE - .01 <= top <= SCALE['block']['mostHeight'] / METRE, f'{label}: {top:.2f} m high')
        expect(np.ptp(p[:, 0]) < 1.32, f'{label}: {np.ptp(p[:, 0]):.2f} m wide, reaches into the next lane')

door = corners(machines.exit_door())
inside = door[(np.abs(door[:, 0]) < 2) & (np.abs(door[:, 2]) > .3)]                # its wings stand at z 0.1 and swing away
expect(inside[:, 1].min() > HEAD_ROOM, f'exit door: only {inside[:, 1].min():.2f} m clear')

for theme, c in PALETTES.items():
    sizes = {}
    for name in places.layouts(theme):
        place = places.make(theme, name, shade=False)
        sizes[name] = place.triangles()
        p = corners(place)
        if name in ('start', 'end'):
            p = p[(p[:, 2] > 18) & (p[:, 2] < 40)]                                     # the palace stands across the road
        near = p[(np.abs(p[:, 0]) < BESIDE) & (p[:, 1] > KNEE) & (p[:, 1] < HEAD_ROOM)]
        expect(not len(near), f'{theme}/{name}: something reaches to {np.round(near[:1], 1)}')
    view = 2 * (max(sizes.values()) + roads.bridge(c).triangles()) + skies.SKIES[theme](c).triangles()
    expect(view < VIEW, f'{theme}: {view} triangles in a view')

# Stones with the colour of their edges, and lost shadows, showed as a line that ran ahead of the hero.
for theme, c in PALETTES.items():
    for name, thing in (('paving', roads.road(c)), ('shadows', places.make(theme, 'side_d', shade=False))):
        lying = [part for part in thing.plain if distant.lies(part) and np.ptp(part[0][:, 2]) < distant.DEPTH]
        colour, area = from_above(lying)
        for metres, tolerance in distant.DISTANCES.items():
            far_colour, far_area = from_above([distant.coarser(part, tolerance) for part in lying])
            change = abs(far_colour - colour).max()
            expect(change < .02 and abs(far_area / area - 1) < .03,
                   f'{theme}: from {metres} m the {name} change their colour by {change:.3f} and cover {far_area / area:.3f} of the ground')

for name, (theme, *_) in landmarks.LANDMARKS.items():
    place = landmarks.landmark(name, shade=False)
    p = corners(place)
    near = p[(np.abs(p[:, 0]) < BESIDE) & (p[:, 1] > KNEE) & (p[:, 1] < HEAD_ROOM)]
    expect(not len(near), f'{name}: something reaches to {np.round(near[:1], 1)}')
    expect(2 * (place.triangles() + roads.road(PALETTES[theme]).triangles()) < VIEW, f'{name}: {place.triangles()} triangles')

print('\n'.join(faults) or 'all well')
sys.exit(bool(faults))
