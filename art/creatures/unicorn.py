"""Xingling (星铃): was a wishing star, until somebody wished for a pony. She has no regrets, and wings by now."""
from kit import *

from .forms import SIDES, blush, four_legged, lashes

LILAC, SNOW, GOLD, LIGHT, HOOF = '#d8c8f4', '#ffffff', '#ffc42e', '#fff0a0', '#ffb0d8'
RAINBOW = (('#e8306a', '#ff8ab0'), ('#f08a1e', '#ffd06a'), ('#e8c01e', '#fff08a'), ('#2fa85a', '#a0f0a0'),
           ('#2a7ae0', '#90d8ff'), ('#8a3fd8', '#d0a0ff'))


def rig(k, lift=0):
    joints = four_legged(k, lift) | {'top': ('head', (0, .60 * k + lift, .06 * k))}
    for s, side in SIDES:
        joints['wing' + side] = ('body', (s * .11 * k, .30 * k + lift, 0))
    return joints


def baby():
    m = Model('baby', rig(1, .03))
    _body(m, 1, .03)
    _head(m, 1, .03, .10)
    _mane(m, 1, .03, 3, .8)
    return m


def young():
    k, lift = 1.14, .10
    m = Model('young', rig(k, lift))
    _body(m, k, lift)
    _head(m, k, lift, .24)
    _mane(m, k, lift, 5, 1)
    return m


def grown():
    k, lift = 1.24, .19
    m = Model('grown', rig(k, lift))
    _body(m, k, lift)
    _head(m, k, lift, .40)
    _mane(m, k, lift, 6, 1.2)
    for s, side in SIDES:
        for i, (colour, top) in enumerate(RAINBOW):
            length = .34 + .07 * i
            half = [(.030, 0), (.055, length * .45), (.045, length * .75), (0, length)]
            m.add(put(blade(half, .018), (s * (.11 * k + .030 * i), .30 * k + lift + .022 * i, -.03 - .012 * (i % 2)),
                      (-30, 0, -s * (100 - 13 * i))), colour, 'wing' + side, top=top)
        m.add(put(lathe([(.0, 0), (.055, .02), (.045, .11), (0, .16)], 7), (s * .10 * k, .27 * k + lift, -.02),
                  (0, 0, -s * 44)), SNOW, 'wing' + side)
    y = .50 * k + lift
    m.add(put(lathe([(.110 * k, 0), (.128 * k, .004), (.126 * k, .03), (.10 * k, .034)], 12),
              (0, .335 * k + lift, .085 * k), (28, 0, 0)), GOLD, 'body', top=LIGHT)
    m.add(put(plate(star(.065, 5, .5), .018, .010), (0, .300 * k + lift, .225 * k), (-10, 0, 0)), GOLD, 'body',
          top=LIGHT)
    m.add(put(lathe([(.175 * k, 0), (.185 * k, .012), (.178 * k, .03)], 14), (0, y + .105 * k, .065 * k), (-10, 0, 0)),
          GOLD, 'head', top=LIGHT)
    return m


def _body(m, k, lift):
    m.add(blend(.05, ball((0, .225 * k + lift, -.07 * k), (.128 * k, .125 * k, .165 * k)),
                tube([(0, .25 * k + lift, .06 * k), (0, .37 * k + lift, .10 * k)], [.115 * k, .085 * k])), LILAC,
          'body', 220, SNOW)
    for s, side in SIDES:
        for joint, z in (('arm', .08), ('leg', -.13)):
            m.add(rod([(s * .052 * k, .23 * k + lift, z * .8 * k), (s * .080 * k, .12 * k, z * k),
                       (s * .082 * k, .03 * k, z * k + .01)], [.048 * k, .044 * k, .054 * k], 10, 2), LILAC,
                  joint + side, top=SNOW)
            m.add(put(lathe([(0, 0), (.064 * k, .002), (.058 * k, .042 * k), (.045 * k, .05 * k)], 12),
                      (s * .082 * k, 0, z * k + .012)), HOOF, joint + side)


def _head(m, k, lift, horn):
    y = .50 * k + lift
    skull = m.add(blend(.06 * k, ball((0, y, .095 * k), (.200 * k, .180 * k, .185 * k)),
                        ball((0, y - .065 * k, .225 * k), (.115 * k, .085 * k, .095 * k))), LILAC, 'head', 400, SNOW,
                  ao=.5)
    eyes(m, skull, .108 * k, y + .018 * k, .066 * k, 'head', '#7a3fd0', '#e0b0ff')
    lashes(m, skull, .108 * k, y + .018 * k, .066 * k)
    for s in (1, -1):
        m.decal(oval(s * .035 * k, y - .060 * k, .010 * k, .008 * k, 8), skull, '#b080c0', 'head', .005, 1)
    m.stroke([(-.045 * k, y - .098 * k), (0, y - .112 * k), (.045 * k, y - .098 * k)], [.004 * k, .010 * k, .004 * k],
             skull, '#a04a80', 'head', .005)
    blush(m, skull, .160 * k, y - .045 * k, .028 * k)
    m.add(put(lathe([(.036 * k, 0), (.030 * k, horn * .3), (.032 * k, horn * .34), (.022 * k, horn * .62),
                     (.024 * k, horn * .66), (0, horn)], 7), (0, y + .150 * k, .165 * k), (26, 0, 0)), GOLD, 'top',
          top=LIGHT)
    for s, side in SIDES:
        at, turn = (s * .125 * k, y + .120 * k, .05 * k), (-6, s * 14, -s * 22)
        m.add(put(blade([(.040 * k, 0), (.052 * k, .06 * k), (0, .17 * k)], .030 * k), at, turn), LILAC, 'ear' + side,
              top=SNOW)


def _mane(m, k, lift, colours, size):
    """Locks in the colours of the rainbow, from the brow down the neck and to one side, and a tail of them."""
    y = .50 * k + lift
    for i in range(6):
        colour, top = RAINBOW[i % colours]
        a = math.radians(8 + 27 * i)
        out = np.array((0, math.cos(a), -math.sin(a)))
        root = np.array((0, y, .085 * k)) + out * .165 * k
        fall = np.array((-.11, -.05, -.03)) * size
        way = [root, root + out * .085 * size + fall * .2, root + out * .085 * size + fall,
               root + out * .02 + fall * 1.7 + (0, -.06 * size, 0)]
        m.add(rod(way, [.065 * k, .070 * k, .055 * k, .006], 9, 2), colour, 'head', top=top)
    for i in range(colours):
        colour, top = RAINBOW[i]
        x = (i - (colours - 1) / 2) * .055 * size
        way = [(x * .3, .27 * k + lift, -.20 * k), (x, .35 * k + lift, -.20 * k - .12 * size),
               (x * 1.8, .22 * k + lift, -.20 * k - .23 * size), (x * 2.1, .06 * k + lift, -.20 * k - .20 * size)]
        m.add(rod(way, [.035 * k, .060 * k, .056 * k, .005], 8, 3), colour, ['tail', 'tail2'], top=top)
