"""Doudou (豆豆): hatched in a baker's oven, believed he was a bun. Now he bakes for three villages."""
from kit import *

from .forms import SIDES, belly, blush, fin, skin_wing, smile

RED, FLAME, CREAM, GOLD, LIGHT = '#dc3f1c', '#ff9a3c', '#ffe9b0', '#ffb91f', '#fff0a0'
HORN, SHELL = '#fff3d0', '#fdf6e6'


def rig(hips, neck, shoulder, wing, tail, leg):
    """Heights and places of his joints."""
    joints = {'root': (None, (0, 0, 0)), 'lean': ('root', (0, hips, 0)), 'body': ('lean', (0, hips, 0)),
              'head': ('body', (0, neck, .02)), 'tail': ('body', (0, tail[0], -tail[1])),
              'tail2': ('tail', (0, tail[0], -tail[1] * 2.6))}
    for s, side in SIDES:
        joints |= {'arm' + side: ('body', (s * shoulder[0], shoulder[1], .03)),
                   'leg' + side: ('body', (s * leg[0], leg[1], 0)),
                   'wing' + side: ('body', (s * wing[0], wing[1], -wing[2]))}
    return joints


def baby():
    """Still in his shell, below and above."""
    m = Model('baby', rig(.17, .33, (.12, .27), (.06, .27, .10), (.14, .10), (.07, .08)))
    m.add(ball((0, .20, 0), (.150, .165, .140)), RED, 'body', 160, FLAME)
    m.add(put(lathe([(0, .035), (.10, .04), (.165, .09), (.178, .15), (.170, .195)], 14, crease=60)), SHELL, 'body')
    m.add(put(lathe([(.232, .655), (.200, .735), (.115, .800), (0, .820)], 14, crease=60), (0, 0, -.03)), SHELL, 'head')
    for k in range(7):                                 # the broken edges
        a = k * 2 * math.pi / 7
        for y, reach, up, joint in ((.195, .165, 1, 'body'), (.660, .228, -1, 'head')):
            tooth = plate([(-.075, -.02), (.075, -.02), (0, .065)], .010, .010)
            m.add(put(tooth, (reach * math.sin(a), y, reach * math.cos(a) - (up < 0) * .03), (0, math.degrees(a), 0),
                      (up, up, 1)), SHELL, joint)
    _face(m, .52, .245, .080)
    for s, side in SIDES:
        m.add(rod([(s * .09, .29, .03), (s * .17, .26, .05), (s * .215, .215, .06)], [.045, .042, .036], 7, 1), RED,
              'arm' + side, top=FLAME)
        m.add(ball((s * .075, .045, .05), (.060, .045, .085)), RED, 'leg' + side, 80, FLAME)
        skin_wing(m, s, side, (.06, .30, -.11), .24, .8, (GOLD, LIGHT), (RED, FLAME))
        m.add(put(lathe([(.042, 0), (.030, .05), (0, .12)], 6), (s * .10, .770, -.04), (-10, 0, -s * 16)), HORN, 'head')
    m.add(rod([(0, .13, -.08), (0, .10, -.21), (0, .18, -.31)], [.085, .055, .012]), RED, ['tail', 'tail2'], top=FLAME)
    return m


def young():
    """Out of the shell, horns and all."""
    m = Model('young', rig(.24, .46, (.13, .40), (.08, .42, .12), (.22, .12), (.09, .16)))
    _trunk(m, .27, .175, .21)
    _face(m, .69, .265, .080)
    _legs(m, 1)
    for s, side in SIDES:
        m.add(rod([(s * .10, .42, .02), (s * .20, .35, .04), (s * .245, .27, .07)], [.055, .050, .042], 7, 2), RED,
              'arm' + side, top=FLAME)
        skin_wing(m, s, side, (.07, .44, -.13), .42, .75, (GOLD, LIGHT), (RED, FLAME))
        m.add(rod([(s * .12, .87, -.03), (s * .20, .99, -.07), (s * .19, 1.12, -.15)], [.060, .042, .004]), HORN,
              'head')
        _ear(m, s, .25, .72, .17)
    _crest(m, ((.925, .06), (.915, -.09), (.84, -.20), (.72, -.25)), .15)
    _tail(m, [(0, .22, -.11), (0, .14, -.30), (.03, .18, -.47), (.05, .32, -.55)], .10, .14)
    return m


def grown():
    """Baker of the realm: gold on his breast, fire on his tail."""
    m = Model('grown', rig(.34, .66, (.16, .56), (.09, .60, .14), (.32, .14), (.11, .22)))
    _trunk(m, .40, .205, .30)
    _face(m, .915, .310, .088)
    _legs(m, 1.3)
    for s, side in SIDES:
        m.add(rod([(s * .13, .56, .02), (s * .26, .46, .03), (s * .30, .37, .08)], [.068, .060, .050], 7, 2), RED,
              'arm' + side, top=FLAME)
        m.add(put(lathe([(.05, 0), (.066, .004), (.062, .055), (.05, .06)], 8), (s * .285, .395, .055),
                  (20, 0, s * 14)), GOLD, 'arm' + side)
        skin_wing(m, s, side, (.08, .60, -.15), .60, .8, (GOLD, LIGHT), (RED, FLAME))
        horn = [(s * .15, 1.12, -.04), (s * .27, 1.26, -.10), (s * .28, 1.42, -.20), (s * .20, 1.54, -.25)]
        m.add(rod(horn, [.074, .060, .040, .004], 6, 2), GOLD, 'head', top=LIGHT)
        _ear(m, s, .28, .95, .24)
    _crest(m, ((1.185, .09), (1.19, -.08), (1.10, -.22), (.96, -.30)), .21)
    m.add(put(lathe([(.16, 0), (.215, -.035), (.225, -.015), (.165, .03)], 14), (0, .625, 0)), GOLD, 'body', top=LIGHT)
    m.add(put(lathe([(0, -.06), (.055, 0), (0, .06)], 6, sharp=True), (0, .575, .215)), '#28b0e8', 'body',
          top='#c0f6ff')
    _tail(m, [(0, .32, -.12), (0, .17, -.38), (.04, .18, -.62), (.08, .42, -.78)], .12, .24)
    return m


def _trunk(m, y, wide, high):
    body = m.add(ball((0, y, 0), (wide, high, wide * .92)), RED, 'body', 220, FLAME)
    belly(m, body, y - .01, wide * .66, high * .74, CREAM)


def _face(m, y, radius, eye):
    """Round head with a short snout; `y` is its middle."""
    k = radius / .245
    skull = m.add(blend(.07 * k, ball((0, y, 0), (radius, radius * .88, radius * .92)),
                        ball((0, y - .075 * k, .165 * k), (.145 * k, .095 * k, .110 * k))), RED, 'head', 420, FLAME,
                  ao=.5)
    eyes(m, skull, .118 * k, y + .035 * k, eye, 'head', '#1f8a5a', '#9dffb0')
    for s in (1, -1):
        m.decal(oval(s * .040 * k, y - .035 * k, .013 * k, .010 * k, 8), skull, '#8a2412', 'head', .005, 1)
    smile(m, skull, y - .098 * k, .085 * k)
    blush(m, skull, .185 * k, y - .045 * k, .030 * k)


def _legs(m, k):
    for s, side in SIDES:
        m.add(blend(.03, ball((s * .10 * k, .15 * k, 0), (.070 * k, .085 * k, .075 * k)),
                    ball((s * .11 * k, .050 * k, .035 * k), (.070 * k, .050 * k, .100 * k))), RED, 'leg' + side, 120,
              FLAME)


def _ear(m, s, x, y, size):
    m.add(put(blade([(.02, 0), (size * .32, size * .45), (0, size)], .016), (s * x * .9, y, -.04), (-20, 0, -s * 64)),
          GOLD, 'head', top=LIGHT)


def _crest(m, places, size):
    """Flames from the brow down the neck."""
    for i, (y, z) in enumerate(places):
        m.add(fin((0, y, z), 10 + 28 * i, [(.030, 0), (size * .34, size * .4), (0, size * 1.1)]), GOLD, 'head',
              top=LIGHT)


def _tail(m, spine, thick, flame):
    m.add(rod(spine, [thick, thick * .70, thick * .44, thick * .2], 7, 2), RED, ['tail', 'tail2'], top=FLAME)
    for turn, length in ((-34, .7), (0, 1), (34, .7)):
        half = [(flame * .10, 0), (flame * .26, flame * .45 * length), (0, flame * 1.2 * length)]
        m.add(put(blade(half, .03), np.add(spine[-1], (0, -.02, .01)), (-16, 0, turn)), '#ff7a1e' if turn else GOLD,
              'tail2', top=LIGHT)
