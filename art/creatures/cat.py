"""Zhaozhao (招招): waves at money, and money comes. He once waved at the rain; nobody asked him to do that again."""
from kit import *

from .forms import SIDES, belly, blush

CREAM, SNOW, GINGER, COAL, RED, ROSE, GOLD, LIGHT, JADE, MINT, PINK = (
    '#f2dcc0', '#fffaf0', '#f0913a', '#4a4458', '#d8283c', '#ff7a6a', '#ffb91f', '#fff0a0', '#1f9a6a', '#8af0b0',
    '#ff9aa8')


def rig(k, lift=0):
    joints = {'root': (None, (0, 0, 0)), 'body': ('root', (0, .12 * k + lift, 0)),
              'head': ('body', (0, .36 * k + lift, .01)), 'tail': ('body', (0, .12 * k + lift, -.15 * k)),
              'tail2': ('tail', (0, .16 * k + lift, -.34 * k)), 'top': ('head', (0, .75 * k + lift, 0))}
    for s, side in SIDES:
        joints |= {'arm' + side: ('body', (s * .13 * k, .28 * k + lift, .02)),
                   'leg' + side: ('body', (s * .09 * k, .08 * k + lift, .02)),
                   'ear' + side: ('head', (s * .14 * k, .68 * k + lift, 0))}
    return joints


def baby():
    """A kitten with one coin to his name."""
    m = Model('baby', rig(1))
    _body(m, 1, 0)
    _head(m, 1, 0)
    _coin(m, (0, .20, .17), .085, 'body', -12)
    return m


def young():
    k, lift = 1.18, .04
    m = Model('young', rig(k, lift))
    _body(m, k, lift)
    _head(m, k, lift)
    _collar(m, k, lift)
    _coin(m, (.215 * k, .17 * k + lift, .13 * k), .14, 'armL', -8)
    return m


def grown():
    """God of the till: robe, hat and a coin as large as a cartwheel."""
    k, lift = 1.32, .09
    m = Model('grown', rig(k, lift))
    _body(m, k, lift)
    _head(m, k, lift)
    robe = [(.165 * k, 0), (.205 * k, .012), (.165 * k, .14 * k), (.115 * k, .225 * k)]
    m.add(put(lathe(robe, 16), (0, .115 * k + lift, 0)), RED, 'body', top=ROSE)
    m.add(put(lathe([(.168 * k, 0), (.212 * k, .0), (.208 * k, .045), (.17 * k, .045)], 16), (0, .11 * k + lift, 0)),
          GOLD, 'body', top=LIGHT)
    _collar(m, k, lift)
    y = .69 * k + lift
    m.add(put(lathe([(.11, 0), (.145, .01), (.135, .11), (.10, .15), (0, .17)], 12), (0, y, -.01), (-4, 0, 0)), RED,
          'top', top=ROSE)
    m.add(put(lathe([(.13, 0), (.158, .008), (.156, .045), (.13, .05)], 12), (0, y, -.01), (-4, 0, 0)), GOLD, 'top',
          top=LIGHT)
    for s in (1, -1):                                  # the hat's wings
        wing = plate([(0, -.03), (.20, -.045), (.25, 0), (.20, .045), (0, .03)][::1], .014, .010)
        m.add(put(wing, (s * .12, y + .075, -.05), (0, 0 if s > 0 else 180, 0)), COAL, 'top')
    m.add(put(lathe([(0, -.04), (.035, 0), (0, .04)], 6, sharp=True), (0, y + .09, .145)), JADE, 'top', top=MINT)
    _coin(m, (0, .36 * k + lift, -.27 * k), .40, 'body', 0)
    _coin(m, (.215 * k, .17 * k + lift, .13 * k), .14, 'armL', -8)
    return m


def _body(m, k, lift):
    body = m.add(blend(.04, ball((0, .19 * k + lift, 0), (.165 * k, .160 * k, .150 * k)),
                       ball((0, .31 * k + lift, 0), (.12 * k, .08 * k, .11 * k))), CREAM, 'body', 200, SNOW)
    belly(m, body, .165 * k + lift, .085 * k, .085 * k, '#ffffff')
    m.add(rod([(0, .12 * k + lift, -.12 * k), (0, .10 * k + lift, -.28 * k), (0, .22 * k + lift, -.36 * k),
               (0, .36 * k + lift, -.32 * k)], [.050 * k, .046 * k, .044 * k, .036 * k], 7, 2), GINGER,
          ['tail', 'tail2'], top=CREAM)
    for s, side in SIDES:
        m.add(rod([(s * .08 * k, .30 * k + lift, .02), (s * .175 * k, .26 * k + lift, .04 * k),
                   (s * .205 * k, .18 * k + lift, .08 * k)], [.050 * k, .050 * k, .048 * k], 7, 1), CREAM, 'arm' + side,
              top=SNOW)
        if lift:
            m.add(rod([(s * .07 * k, .14 * k + lift, 0), (s * .09 * k, .05, .01)], [.068 * k, .060 * k], 7, 1), CREAM,
                  'leg' + side, top=SNOW)
        m.add(ball((s * .095 * k, .045 * k, .065 * k), (.066 * k, .045 * k, .095 * k)) & above(.002), SNOW,
              'leg' + side, 80)


def _head(m, k, lift):
    y = .515 * k + lift
    skull = m.add(blend(.05 * k, ball((0, y, .01), (.240 * k, .190 * k, .195 * k)),
                        mirror(ball((.13 * k, y - .065 * k, .06 * k), (.12 * k, .09 * k, .115 * k)))), CREAM, 'head',
                  280, SNOW, ao=.5)
    for x, r, colour, turn in ((.105, .070, GINGER, -.5), (-.115, .062, COAL, .5)):
        m.decal(oval(x * k, y + .115 * k, r * k, .034 * k, 12, turn), skull, colour, 'head', .005, 1)
    eyes(m, skull, .112 * k, y + .005 * k, .066 * k, 'head', '#c8861e', '#fff08a')
    m.decal([(.020 * k, y - .040 * k), (0, y - .036 * k), (-.020 * k, y - .040 * k), (0, y - .060 * k)], skull, PINK,
            'head', .006, 1)
    m.stroke([(-.050 * k, y - .070 * k), (-.026 * k, y - .090 * k), (0, y - .072 * k), (.026 * k, y - .090 * k),
              (.050 * k, y - .070 * k)], [.004 * k, .010 * k, .009 * k, .010 * k, .004 * k], skull, '#8e2b35', 'head',
             .004)
    blush(m, skull, .180 * k, y - .055 * k, .030 * k)
    for s, side in SIDES:
        for dy in (.010, -.022):
            m.stroke([(s * .165 * k, y - .035 * k + dy * k), (s * .225 * k, y - .028 * k + dy * 1.8 * k)],
                     [.006 * k, .003 * k], skull, COAL, 'head', .005)
        at, turn = (s * .135 * k, y + .125 * k, 0), (-6, s * 10, -s * 24)
        colour = GINGER if s > 0 else COAL
        m.add(put(blade([(.090 * k, 0), (.072 * k, .08 * k), (0, .19 * k)], .045 * k), at, turn), colour, 'ear' + side)
        m.add(put(blade([(.055 * k, 0), (.045 * k, .06 * k), (0, .13 * k)], .03 * k), np.add(at, (0, .008, .028 * k)),
                  turn), PINK, 'ear' + side)
    return skull


def _collar(m, k, lift):
    m.add(put(lathe([(.115 * k, 0), (.148 * k, .01), (.143 * k, .045), (.11 * k, .052)], 14), (0, .325 * k + lift, .0)),
          RED, 'body', top=ROSE)
    m.add(ball((0, .325 * k + lift, .150 * k), .048), GOLD, 'body', 80, LIGHT)


def _coin(m, at, radius, joint, lean):
    """An old coin with a square hole."""
    r = radius
    m.add(put(lathe([(0, -.10 * r), (.84 * r, -.10 * r), (.88 * r, -.16 * r), (r, 0), (.88 * r, .16 * r),
                     (.84 * r, .10 * r), (0, .10 * r)], 12, crease=30), at, (90 + lean, 0, 0)), GOLD, joint, top=LIGHT)
    for z in (1, -1):
        m.add(put(plate(rect(.24 * r, .24 * r), .05 * r, .02 * r), np.add(at, (0, 0, z * .10 * r)), (lean, 0, 0)),
              '#8a4a12', joint)
