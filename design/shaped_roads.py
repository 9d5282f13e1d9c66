"""The pieces of road that bend, climb and part. Their lines are those of art/road/ways.py, and the hero follows them on splines."""
import math
import pathlib
import sys
from xml.etree import ElementTree

sys.path.append(str(pathlib.Path(__file__).resolve().parent.parent / 'art/road'))

from ways import FORK, FORKED, SECTION, ways_of  # noqa: E402

METRE = 10
KNOTS = 20                                                         # units between two nodes of a spline
SLAB = 50                                                          # units of one solid under a hill
STRAIGHT_END = 80                                                  # before a piece's end the hero leaves its spline
PACE = {'meadow': 150, 'cherry': 175, 'volcano': 195, 'snow': 200, 'royal': 200}       # on a spline; about that of the place's levels
CHECKPOINT = STRAIGHT_END + 10                                     # and before that he learns where the middle lane now lies
USUAL, UPHILL, DOWNHILL = 0.8, 0.72, 0.95                          # the hero's factor for the spline's time
CHOICE, CHOSEN = (40, 240), 760                                    # a fork: where a swipe chooses; where the road learns of it
GATE = '<BoxTrigger size="60 80 4" centre="0 30 0"/>'


def numbers(values, mark=' '):
    return mark.join(f'{round(value, 1) + 0:g}' for value in values)


def place_on(way, x, y, z):
    """Where a place of the straight road lies on this way, and the degrees by which things are turned there."""
    right, up = way.slopes(z / METRE)
    heading = math.atan(right)
    place = (METRE * way.aside(z / METRE) + x * math.cos(heading), METRE * way.height(z / METRE) + y, z - x * math.sin(heading))
    return place, (-math.degrees(math.atan(up)), math.degrees(heading), 0)


def bent(way, record, further=0):
    """An obstacle's record of a straight piece, laid on this way and so much further along it."""
    element = ElementTree.fromstring(record)
    x, y, z = map(float, element.get('at', '0 0 0').split())
    path = element.find('*[@localPosition]')
    if path is None:
        place, turn = place_on(way, x, y, z + further)
        element.attrib |= {'at': numbers(place), 'turn': numbers(turn)}
    else:
        points = [tuple(map(float, point.split(','))) for point in path.get('localPosition').split()]
        if len(points) == 2:                                       # a straight row of coins gives only its ends
            count = int(path.get('coinCount'))
            points = [[a + (b - a) * i / count for a, b in zip(*points)] for i in range(count + 1)]
        element.attrib.pop('at', None)
        path.set('localPosition', ' '.join(numbers(place_on(way, x + dx, y + dy, z + dz + further)[0], ',') for dx, dy, dz in points))
    return ElementTree.tostring(element, encoding='unicode').replace(' />', '/>')


def marker(way, name, z, parts, tag=''):
    return f'<node name="{name}"{tag} layer="Marker" at="{numbers(place_on(way, 0, 0, z)[0])}"> {parts} </node>'


def spline(place, way, name, start=0):
    knots = range(start, way.length * METRE + 1, KNOTS)
    return [f'  <node name="{name}"> <SplinePath duration="{USUAL * (knots[-1] - start) / PACE[place]:.2f}"/>',
            '    ' + ' '.join(f'<node at="{numbers(place_on(way, 0, 0, z)[0])}"/>' for z in knots), '  </node>']


def branch(place, way, model, name, start=0):
    """The models of a way, its spline and the marker at which the hero leaves that."""
    return [*(f'  <node name="{model}_{k}" model="road/{place}/{model}_{k}"/>' for k in range(1, way.length // SECTION + 1)),
            *spline(place, way, name, start),
            '  ' + marker(way, f'{name}_ends', way.length * METRE - STRAIGHT_END, f'<CanHitTrigger/> <AroundController shift="0"/> {GATE}')]


def frame(way, splines):
    """What every shaped piece changes of the plain one."""
    length, aside = way.length * METRE, way.right * METRE
    return [f'  <set ways="{splines}"/> <set path="safe" active="false"/> <set path="end" at="{aside:g} 0 {length}"/>',
            f'  <set path="ground" size="{2 * abs(aside) + 200:g} 20 {length + 10}" centre="0 -10 {length / 2:g}"/>',
            '  <node name="entry" layer="Marker"> <CanHitTrigger autoNavigation="true" spline="/way" shift="14"/> <BoxTrigger size="60 80 4" centre="0 30 4"/> </node>']


def single(place, model):
    way = ways_of(place)[model]
    return [*frame(way, '/way'), f'  <set path="markers/end1" at="{way.right * METRE:g} 0 {way.length * METRE - CHECKPOINT}"/>', *branch(place, way, model, 'way')]


def bend(place):
    """The camera swings to the outside while the road turns."""
    way = ways_of(place)['bend']
    return [*single(place, 'bend'), '  ' + marker(way, 'swing', 60, f'<AroundController shift="{math.copysign(5, -way.right):g}" height="5"/> {GATE}')]


def hill(place):
    """Slower on the way up, faster on the way down. On the way up the camera is lowered, so that it looks up the slope."""
    way = ways_of(place)['hill']
    crest, lines = (way.begins + way.ends) / 2 * METRE, single(place, 'hill')
    for z in range(round(way.begins * METRE) + SLAB // 2, round(way.ends * METRE), SLAB):
        at, turn = place_on(way, 0, 0, z)
        lines.append(f'  <node layer="Ground" at="{numbers(at)}" turn="{numbers(turn)}"> <BoxTrigger size="60 10 {SLAB + 4}" centre="0 -5.2 0" solid="true"/> </node>')
    return [*lines, '  ' + marker(way, 'uphill', 80, f'<SplineAcceleration acceleration="{UPHILL}"/> <AroundController shift="0" height="-5"/> {GATE}'),
            '  ' + marker(way, 'downhill', crest + 40, f'<SplineAcceleration acceleration="{DOWNHILL}"/> <AroundController shift="0" height="4"/> {GATE}')]


def fork(place):
    """The right branch is the spline on which the hero comes. Each branch has a marker that chooses it, and one from which he revives.
    He may revive at the left one's start, too, and must not touch the place of the choice there."""
    assert place in FORKED, f'{place} has no fork'
    left, (begins, ends), length = FORK.mirrored(), CHOICE, FORK.length * METRE
    passed = f'<RoadTriggerUtil/> {GATE}'
    return [*frame(FORK, '/way /other_way'), f'  <set side1="/other_end" side2="/end"/> <set path="markers/end1" at="{numbers(place_on(left, 0, 0, CHOSEN)[0])}"/>',
            f'  <node name="other_end" at="{left.right * METRE:g} 0 {length}"/>',
            *branch(place, FORK, 'fork_right', 'way'), *branch(place, left, 'fork_left', 'other_way', ends),
            '  <node name="more_markers">', '    ' + marker(FORK, 'end2', CHOSEN, passed, ' tag="end"'),
            *('    ' + marker(way, 'end', length - CHECKPOINT, passed, ' tag="end"') for way in (FORK, left)), '  </node>',
            f'  <node name="choice" layer="Marker" at="0 0 {(begins + ends) / 2:g}"> <BoxTrigger size="60 80 {ends - begins - 8}" centre="0 30 0"/>',
            '    <ChooseRoadTrigger leftSpline="/other_way" rightSpline="/way" shift="-6" height="8" distance="8"/> </node>',
            '  <node name="right_sign" at="9 0 640" scale="1.8" model="machines/signpost"/>',
            '  <node name="left_sign" at="-9 0 640" turn="0 180 0" scale="1.8" model="machines/signpost"/>']


def broken_edge(place):
    """The right lane of a hill has broken away on the way up. After a revival planks lie over it."""
    at, turn = place_on(ways_of(place)['hill'], 12, 0, 250)
    return [f'  <node name="edge" layer="Marker" at="{numbers(at)}" turn="{numbers(turn)}" model="machines/shaft">',
            '    <NaviJumpTrigger safe="/mended/planks"/> <BoxTrigger size="6 2 3" centre="0 1 0"/>',
            '    <use template="world/deadly" name="deadly"> <set path="sign" at="0 13 0"/> </use> </node>',
            f'  <set safe="/mended"/> <node name="mended" at="{numbers(at)}" turn="{numbers(turn)}">',
            '    <node name="planks" at="0 2 0" scale="1.6" model="machines/hole_cover"/> </node>']
