"""Hanhan (憨憨): the last mammoth, the only one whom the great cold was ever sorry for. Is afraid of mice."""
from kit import *

from .forms import SIDES, blush, four_legged, smile

WOOL, FLUFF, PINK, TUSK, BLUE, SKY, GOLD, LIGHT, STONE, PALE, RED, ROSE = (
    '#7a4630', '#d89a68', '#ffb0a8', '#fff6e0', '#2a5ac0', '#7ab8ff', '#ffc42e', '#fff0a0', '#8a90b0', '#e0e6f6',
    '#d8283c', '#ff7a6a')


def rig(k, lift=0):
    joints = four_legged(k, lift)
    joints['tail'] = ('body', (0, .34 * k + lift, -.24 * k))
    joints['tail2'] = ('tail', (0, .24 * k + lift, -.30 * k))
    joints['jaw'] = ('head', (0, .44 * k + lift, .30 * k))             # his trunk
    joints['top'] = ('body', (0, .52 * k + lift, -.05 * k))
    for s, side in SIDES:
        joints['ear' + side] = ('head', (s * .22 * k, .56 * k + lift, .10 * k))
    return joints


def baby():
    """A ball of wool with a trunk."""
    m = Model('baby', rig(1))
    _body(m, 1, 0)
    _head(m, 1, 0, 0)
    return m


def young():
    k, lift = 1.18, .03
    m = Model('young', rig(k, lift))
    _body(m, k, lift)
    _head(m, k, lift, .20)
    _rug(m, k, lift)
    return m


def grown():
    """Carries a castle, in case somebody needs one."""
    k, lift = 1.34, .08
    m = Model('grown', rig(k, lift))
    _body(m, k, lift)
    _head(m, k, lift, .40)
    _rug(m, k, lift)
    y = .50 * k + lift
    m.add(put(lathe([(.20, 0), (.215, .02), (.20, .24), (.235, .27), (.235, .33), (.19, .33), (.19, .28), (0, .28)], 10,
                    crease=30), (0, y, -.06 * k)), STONE, 'top', top=PALE)
    for i in range(5):
        a = i * 2 * math.pi / 5
        m.add(put(plate(rect(.050, .035), .020, .010), (.215 * math.sin(a), y + .36, -.06 * k + .215 * math.cos(a)),
                  (0, math.degrees(a), 0)), PALE, 'top')
    for s in (1, -1):
        m.add(put(plate([(-.035, 0), (.035, 0), (.035, .09), (0, .12), (-.035, .09)], .012, .006),
                  (s * .20, y + .08, -.06 * k), (0, 90, 0)), '#3a3048', 'top')
    m.add(rod([(0, y + .26, -.06 * k), (0, y + .72, -.06 * k)], .014, 5, 1), GOLD, 'top')
    m.add(put(plate([(0, 0), (.26, .085), (0, .17)], .012, .012), (.01, y + .52, -.06 * k), (0, 60, 0)), RED, 'top',
          top=ROSE)
    return m


def _body(m, k, lift):
    hump = blend(.07 * k, ball((0, .31 * k + lift, -.07 * k), (.215 * k, .195 * k, .215 * k)),
                 ball((0, .42 * k + lift, .02 * k), (.15 * k, .12 * k, .13 * k)))
    m.add(hump, WOOL, 'body', 260, FLUFF)
    for i in range(9):                                 # the coat's hem
        a = math.radians(40 * i + 10)
        at = (.172 * k * math.sin(a), .27 * k + lift, -.07 * k + .172 * k * math.cos(a))
        m.add(put(blade([(.080 * k, 0), (.072 * k, .05 * k), (0, .17 * k)], .030 * k), at,
                  (180 - 16, math.degrees(a), 0)), FLUFF, 'body', top=WOOL)
    for s, side in SIDES:
        for joint, z in (('arm', .09), ('leg', -.16)):
            m.add(rod([(s * .065 * k, .28 * k + lift, z * .6 * k), (s * .115 * k, .05 * k, z * k)], [.055 * k, .082 * k], 12,
                      1), WOOL, joint + side, top=FLUFF)
            m.add(put(lathe([(0, 0), (.088 * k, .002), (.092 * k, .03 * k), (.07 * k, .05 * k)], 12),
                      (s * .115 * k, 0, z * k + .005)), FLUFF, joint + side)
    m.add(rod([(0, .34 * k + lift, -.26 * k), (0, .20 * k + lift, -.31 * k)], [.022 * k, .016 * k], 5, 1), FLUFF,
          'tail')
    m.add(ball((0, .18 * k + lift, -.315 * k), .038 * k), WOOL, 'tail2', 50)


def _head(m, k, lift, tusk):
    y = .56 * k + lift
    skull = m.add(blend(.06 * k, ball((0, y, .14 * k), (.225 * k, .200 * k, .190 * k)),
                        ball((0, y - .08 * k, .25 * k), (.12 * k, .10 * k, .10 * k))), WOOL, 'head', 400, FLUFF, ao=.5)
    eyes(m, skull, .115 * k, y + .015 * k, .064 * k, 'head', '#2a6ac0', '#a0e0ff')
    blush(m, skull, .175 * k, y - .060 * k, .030 * k, PINK)
    smile(m, skull, y - .118 * k, .10 * k)
    trunk = [(0, y - .045 * k, .30 * k), (0, y - .13 * k, .42 * k), (0, y - .12 * k, .53 * k), (0, y + .0 * k, .56 * k)]
    m.add(rod(trunk, [.070 * k, .058 * k, .050 * k, .056 * k], 12, 3), WOOL, 'jaw', top=FLUFF)
    m.add(put(lathe([(.054 * k, 0), (.058 * k, .012 * k), (0, .014 * k)], 12), trunk[-1], (6, 0, 0)), PINK, 'jaw')
    for i, (x, turn, length) in enumerate(((-.05, 34, .13), (.03, -6, .17), (.08, -44, .12))):
        m.add(put(blade([(.040 * k, 0), (.036 * k, length * .4 * k), (0, length * k)], .030 * k),
                  (x * k, y + .165 * k, .13 * k), (-8, 0, turn)), WOOL, 'head', top=FLUFF)
    for s, side in SIDES:
        m.add(ball((s * .265 * k, y + .005 * k, .08 * k), (.125 * k, .130 * k, .032 * k), (0, s * 26, s * 10)), WOOL,
              'ear' + side, 100, FLUFF)
        if tusk:
            way = [(s * .085 * k, y - .10 * k, .29 * k), (s * (.16 * k + tusk * .12), y - .20 * k,
                                                          .32 * k + tusk * .45),
                   (s * .13 * k, y - .14 * k + tusk * .45, .36 * k + tusk * .85)]
            m.add(rod(way, [.034 * k, .034 * k, .004], 6, 2), TUSK, 'head', top='#ffffff')


def _rug(m, k, lift):
    """A saddle cloth with a golden hem."""
    def cloth(wide, low, up):
        def point(u, v):
            a = (u - .5) * 2 * wide
            reach = .222 * k + up
            y, z = .31 * k + lift + math.cos(a) * reach * .96, -.17 * k + .19 * k * v + (v - .5) * low
            return math.sin(a) * reach, y, z
        return point

    m.add(sheet(cloth(1.75, .03, .010), 8, 2, .016), GOLD, 'body', top=LIGHT)
    m.add(sheet(cloth(1.60, -.02, .022), 8, 2, .016), BLUE, 'body', top=SKY)
