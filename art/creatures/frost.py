"""The cold ones.

Dongye (冻爷), the ice giant: slept in the glacier until the bus's horn woke him, and means to have a word with the driver.
His snowmen keep watch by the road. They hold their breath, and whoever knocks one over lets all that cold out.
"""
from kit import *

from .forms import SIDES, chunks, falling_apart, scowl
from .stoneman import JOINTS

DEEP, ICE, CLEAR, SNOW, SHADE, NIGHT = '#2f62c8', '#6ab8f4', '#d4f6ff', '#ffffff', '#b4ccf0', '#1c2458'
IVORY, AMBER, SUN, SCARF, CARROT = '#ffe9b8', '#ff8a1e', '#ffe060', '#e0304a', '#ff7a1e'


def _crystal(m, at, length, wide, rot, joint):
    m.add(put(lathe([(wide * .7, 0), (wide, length * .6), (0, length)], 5, sharp=True), at, rot), ICE, joint, top=CLEAR)


def ice_giant():
    """Has the stone man's joints, and so moves by his clips."""
    m = Model('ice_giant', JOINTS)
    body = m.add(blend(.12, ball((0, .92, -.02), (.47, .33, .35)), ball((0, .60, .02), (.35, .24, .30))), DEEP, 'chest',
                 200, ICE)
    m.decal(oval(0, .64, .22, .17, 14), body, CLEAR, 'chest', .010)
    m.add(put(lathe([(.33, 0), (.38, .02), (.38, .10), (.34, .12)], 10), (0, .40, .01)), NIGHT, 'hips')
    m.add(put(lathe([(0, -.08), (.085, 0), (0, .08)], 6, sharp=True), (0, .46, .37)), AMBER, 'hips', top=SUN)
    for x, length, tilt in ((-.26, .56, 30), (0, .70, 0), (.26, .56, -30)):
        _crystal(m, (x, 1.02, -.26), length, .10, (-24, 0, tilt), 'chest')
    _head(m)
    for s, side in SIDES:
        m.add(tube([(s * .50, 1.06, 0), (s * .60, .72, .02)], [.16, .12]), DEEP, 'arm' + side, 70, ICE)
        m.add(blend(.06, ball((s * .50, 1.14, 0), (.23, .16, .23)), ball((s * .62, 1.05, .02), .14)), SHADE,
              'arm' + side, 90, SNOW)
        _crystal(m, (s * .54, 1.22, 0), .34, .075, (0, 0, -s * 28), 'arm' + side)
        m.add(box((s * .63, .46, .04), (.20, .20, .20), .05, (0, s * 12, s * 6)), ICE, 'fist' + side, 90, CLEAR)
        m.add(ball((s * .61, .69, .02), (.21, .08, .21)), SHADE, 'fist' + side, 56, SNOW)
        _crystal(m, (s * .78, .48, .04), .20, .055, (0, 0, -s * 80), 'fist' + side)
        m.add(blend(.06, ball((s * .21, .27, 0), (.15, .17, .15)), ball((s * .23, .09, .07), (.18, .10, .24))), SHADE,
              'leg' + side, 84, SNOW)
    return m


def _head(m):
    skull = m.add(blend(.06, ball((0, 1.32, .12), (.28, .24, .25)), ball((0, 1.17, .19), (.24, .12, .21))), ICE, 'head',
                  220, CLEAR, ao=.4)
    eyes(m, skull, .112, 1.335, .072, 'head', AMBER, SUN)
    scowl(m, skull, .112, 1.345, .082, SNOW, slope=.45)
    m.decal(oval(0, 1.175, .135, .048, 10), skull, NIGHT, 'head', .006)
    m.add(ball((0, 1.26, .385), (.055, .045, .05)), DEEP, 'head', 30, ICE)
    m.add(ball((0, 1.50, .07), (.25, .10, .23)), SHADE, 'head', 70, SNOW)
    for x, length in ((-.18, .20), (-.09, .30), (0, .38), (.09, .30), (.18, .20)):  # a beard of icicles
        m.add(put(lathe([(.058, 0), (.045, length * .45), (0, length)], 5, sharp=True), (x, 1.11, .36 - abs(x) * .45),
                  (166, 0, 0)), SHADE, 'head', top=SNOW)
    for s, _ in SIDES:
        m.add(rod([(s * .22, 1.42, .10), (s * .40, 1.48, .12), (s * .46, 1.66, .14), (s * .38, 1.80, .16)],
                  [.075, .065, .045, .006], 6, 2), '#d8a860', 'head', top=IVORY)
        m.add(put(lathe([(.028, 0), (0, .10)], 5), (s * .095, 1.14, .385)), SNOW, 'head')


def ice_blocks():
    """The giant's pieces where he stood, and how they come to lie."""
    places = [((0, .92, 0), .30), ((.22, .62, .06), .21), ((-.22, .62, .04), .21), ((0, 1.32, .12), .25),
              ((.52, 1.10, 0), .19), ((-.52, 1.10, 0), .19), ((.63, .46, .04), .20), ((-.63, .46, .04), .20),
              ((.22, .18, .04), .16), ((-.22, .18, .04), .16)]
    m = Model('ice_blocks', chunks(places))
    for i, (place, size) in enumerate(places):
        m.add(box(place, (size, size * .85, size * .9), size * .15, (23 * i, 41 * i, 13 * i)), ICE if i % 3 else DEEP,
              f'piece{i}', 44, CLEAR)
    m.animate(falling_apart('break', 1.1, places, wide=.55))
    return m


BALLS = [((0, .36, 0), .40), ((0, .86, 0), .30), ((0, 1.30, 0), .27)]


def snowman():
    """Each ball is a piece, so that the one model both stands and falls apart."""
    m = Model('snowman', chunks(BALLS))
    surfaces = [m.add(ball(place, size), SHADE, f'piece{i}', 130, SNOW) for i, (place, size) in enumerate(BALLS)]
    eyes(m, surfaces[2], .105, 1.35, .066, 'piece2', DEEP, ICE)
    scowl(m, surfaces[2], .105, 1.35, .068, NIGHT, 'piece2', .3)
    m.add(put(lathe([(.05, 0), (0, .22)], 6), (0, 1.26, .25), (90, 0, 0)), CARROT, 'piece2')
    m.add(put(lathe([(.22, 0), (.27, .03), (.27, .09), (.20, .12)], 10), (0, 1.02, 0)), SCARF, 'piece1')
    for x, length, tilt in ((-.12, .26, 24), (0, .38, 0), (.12, .26, -24)):
        _crystal(m, (x, 1.50, 0), length, .07, (0, 0, tilt), 'piece2')
    for s, _ in SIDES:
        m.add(rod([(s * .26, .90, 0), (s * .48, 1.00, .04), (s * .60, 1.20, .06)], [.035, .03, .02], 5, 1), '#6a4428',
              'piece1')
    m.animate('''
clip stand 1.2 loop
 0    piece1.z=-4 piece2.z=-9 piece2.tx=.04
 .5   piece1.z=4 piece2.z=9 piece2.tx=-.04
''' + falling_apart('break', .7, BALLS, wide=.9))
    return m


def rime():
    """The ice that holds a frozen enemy."""
    m = Model('rime', {'root': (None, (0, 0, 0))})
    for i in range(9):
        turn = 40 * i
        out = .46 + .10 * (i % 2)
        _crystal(m, (out * math.sin(math.radians(turn)), -.03, out * 1.2 * math.cos(math.radians(turn))),
                 .62 + .22 * (i * 5 % 3), .15, (16, turn, 0), 'root')
    return m
