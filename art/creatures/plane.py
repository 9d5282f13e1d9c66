"""Plane: a toy that was wound up too far. And the bomber, its big sister, who throws things out of her belly."""
from kit import *

from .forms import SIDES, scowl

RED, FLAME, CREAM, STEEL, PALE, DARK, GOLD = '#d0202e', '#ff6a4a', '#fff0d0', '#8fa0b8', '#eef3fa', '#2a2f48', '#ffc42e'

JOINTS = {'root': (None, (0, 0, 0)), 'body': ('root', (0, .82, 0)), 'prop': ('body', (0, .76, .72))}


def plane():
    m = Model('plane', JOINTS)
    _hull(m, RED, FLAME, CREAM)
    wing = [(.18, -.20), (.82, -.13), (.89, 0), (.82, .13), (.18, .22)]
    for s, side in SIDES:
        points = [(s * x, z) for x, z in wing][::s]
        m.add(put(plate(points, .035, .035), (0, .80, .06), (90, 0, s * 5)), RED, 'body', top=FLAME)
        m.add(put(plate(oval(s * .62, 0, .13, .13, 10), .042, .010), (0, .80, .06), (90, 0, s * 5)), CREAM, 'body')
    _propeller(m, GOLD)
    return m


def _hull(m, colour, top, mouth):
    """Body and face: the engine is its mouth, the windscreen its eyes."""
    m.add(blend(.05, ball((0, .82, .10), (.35, .35, .50)), tube([(0, .84, -.1), (0, .92, -.78)], [.26, .09])), colour,
          'body', 280, top, ao=.5)
    m.add(put(lathe([(.27, 0), (.325, .03), (.315, .12), (.255, .16)], 14), (0, .76, .46), (90, 0, 0)), STEEL, 'body',
          top=PALE)
    m.add(put(lathe([(.27, 0), (0, .01)], 14), (0, .76, .60), (90, 0, 0)), '#5a1428', 'body')
    for k in range(8):
        a = math.radians(45 * k)
        tooth = plate([(-.070, 0), (.070, 0), (0, .135)], .014, .014)
        m.add(put(tooth, (.265 * math.sin(a), .76 + .265 * math.cos(a), .625), (0, 0, 180 - 45 * k)), mouth, 'body')
    brow = m.add(ball((0, 1.13, .16), (.315, .215, .22)), PALE, 'body', 190, ao=.4)
    eyes(m, brow, .125, 1.165, .100, 'body', '#d8641e', GOLD)
    scowl(m, brow, .125, 1.155, .095, colour, 'body', slope=.28)
    m.add(put(put(plate([(-.12, 0), (.13, 0), (.04, .36), (-.10, .38)], .028, .028), rot=(0, 90, 0)), (0, .94, -.72)),
          colour, 'body', top=top)
    for s in (1, -1):
        points = [(0, -.10), (s * .36, -.08), (s * .36, .04), (0, .12)][::s]
        m.add(put(plate(points, .024, .024), (0, .92, -.72), (90, 0, 0)), colour, 'body', top=top)


def _propeller(m, colour):
    m.add(put(lathe([(.09, 0), (.085, .06), (0, .15)], 8), (0, .76, .62), (90, 0, 0)), colour, 'prop', top='#fff0a0')
    for turn in (0, 120, 240):
        m.add(put(blade([(.030, 0), (.070, .22), (.045, .36), (0, .40)], .02), (0, .76, .72), (0, 18, turn)), DARK,
              'prop')


CLIPS = '''
clip run 0.30 loop
 0    prop.z=0 body.z=3 body.ty=0 body.x=4
 .5   prop.z=360 body.z=-3 body.ty=.04
 1    prop.z=720 body.z=3 body.ty=0
clip attack 0.60
 0    prop.z=0 body.x=4 body.z=0 body.ty=0 body.s=1
 .167 prop.z=480 body.x=-36 body.z=0 body.ty=.12 body.s=1.08
 .25  body.z=14
 .333 body.z=-14
 .417 body.z=14
 .5   prop.z=1920 body.x=-40 body.z=0 body.ty=.14 body.s=1.12
 .667 body.x=26 body.ty=0 body.s=1
 1    prop.z=3600 body.x=4 body.z=0 body.ty=0
clip rise 0.70
 0    prop.z=0 body.x=0 body.ty=0
 .4   body.x=-34
 1    prop.z=1440 body.x=4
clip sink 0.70
 0    prop.z=0 body.x=0 body.ty=0
 .4   body.x=34
 1    prop.z=1440 body.x=4
clip circle 0.60 loop
 0    prop.z=0 body.z=26 body.ty=0
 .5   prop.z=720 body.z=32 body.ty=.05
 1    prop.z=1440 body.z=26 body.ty=0
'''

GREEN, OLIVE = '#4a7a3a', '#a0cf6a'
BOMBER = {'root': (None, (0, 0, 0)), 'body': ('root', (0, .82, 0)), 'propL': ('body', (.80, .80, .34)),
          'propR': ('body', (-.80, .80, .34)), 'doorL': ('body', (.12, .50, 0)), 'doorR': ('body', (-.12, .50, 0))}


def bomber():
    """Seen from behind and below; twice as large in the game."""
    m = Model('bomber', BOMBER)
    _hull(m, GREEN, OLIVE, CREAM)
    wing = [(.15, -.24), (1.46, -.12), (1.56, 0), (1.46, .14), (.15, .28)]
    for s, side in SIDES:
        points = [(s * x, z) for x, z in wing][::s]
        m.add(put(plate(points, .045, .045), (0, .84, .0), (90, 0, s * 4)), GREEN, 'body', top=OLIVE)
        m.add(put(plate(star(.15, 5, .45, s * 1.16, 0), .055, .012), (0, .84, .0), (90, 0, s * 4)), GOLD, 'body')
        m.add(put(lathe([(0, -.40), (.10, -.24), (.145, .10), (.12, .22), (0, .24)], 9), (s * .80, .80, .06),
                  (90, 0, 0)), STEEL, 'body', top=PALE)
        for turn in (0, 90, 180, 270):
            m.add(put(blade([(.03, 0), (.06, .20), (0, .34)], .018), (s * .80, .80, .32), (0, 18, turn)), DARK,
                  'prop' + side)
        m.add(put(plate([(-.11, -.26), (.11, -.26), (.11, .26), (-.11, .26)], .014, .010), (s * .11, .49, .0),
                  (90, 0, s * 12)), RED, 'door' + side)
    return m


BOMBER_CLIPS = '''
clip run 0.40 loop
 0    propL.z=0 propR.z=0 body.z=2 body.ty=0
 .5   propL.z=360 propR.z=-360 body.z=-2 body.ty=.04
 1    propL.z=720 propR.z=-720 body.z=2 body.ty=0
clip drop 0.50
 0    propL.z=0 propR.z=0 *door.z=0 body.ty=0
 .3   *door.z=80
 .5   body.ty=.10
 .7   *door.z=80
 1    propL.z=720 propR.z=-720 *door.z=0 body.ty=0
'''
