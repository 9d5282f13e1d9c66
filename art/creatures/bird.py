"""Jiujiu (啾啾): fell out of a thundercloud in an egg that hummed. Whoever strokes him needs a comb afterwards."""
from kit import *

from .forms import SIDES, belly, blush, fin

SUN, LEMON, BLUE, SKY, CREAM, BEAK, GOLD, LIGHT, BOLT = ('#ffb81f', '#fff08a', '#1f4fd0', '#5ac8ff', '#fffaf0',
                                                         '#f0701e', '#ffc42e', '#fff0a0', '#ffe63a')


def rig(k, lift=0):
    joints = {'root': (None, (0, 0, 0)), 'lean': ('root', (0, .17 * k + lift, 0)),
              'body': ('lean', (0, .17 * k + lift, 0)), 'head': ('body', (0, .33 * k + lift, .02)),
              'jaw': ('head', (0, .44 * k + lift, .18 * k)), 'top': ('head', (0, .66 * k + lift, 0)),
              'tail': ('body', (0, .18 * k + lift, -.15 * k)), 'tail2': ('tail', (0, .16 * k + lift, -.40 * k))}
    for s, side in SIDES:
        joints |= {'wing' + side: ('body', (s * .15 * k, .30 * k + lift, -.02)),
                   'leg' + side: ('body', (s * .07 * k, .10 * k + lift, 0))}
    return joints


def baby():
    """Fluff that gives off sparks."""
    m = Model('baby', rig(1))
    m.add(ball((0, .22, 0), (.175, .165, .165)), SUN, 'body', 180, LEMON)
    _head(m, 1, 0, SUN, LEMON)
    _bolt(m, (0, .645, .02), .24, 'top', 0)
    for s, side in SIDES:
        m.add(ball((s * .205, .225, -.01), (.040, .100, .070), (0, 0, s * 32)), SUN, 'wing' + side, 90, LEMON)
        _foot(m, s, side, 1, 0)
    for turn in (-24, 24):
        m.add(put(blade([(.02, 0), (.035, .06), (0, .13)], .02), (0, .20, -.14), (-66, turn, 0)), SUN, 'tail',
              top=LEMON)
    return m


def young():
    """Blue comes through where lightning struck."""
    k, lift = 1.18, .08
    m = Model('young', rig(k, lift))
    body = m.add(blend(.05, ball((0, .22 * k + lift, 0), (.165 * k, .175 * k, .155 * k)),
                       ball((0, .32 * k + lift, 0), (.12 * k, .08 * k, .11 * k))), BLUE, 'body', 200, SKY)
    belly(m, body, .20 * k + lift, .105 * k, .125 * k, LEMON)
    _head(m, k, lift, BLUE, SKY)
    for y, z, lean in ((.655, .05, 10), (.665, -.05, 40)):
        m.add(fin((0, y * k + lift, z), lean, [(.03, 0), (.065, .09), (0, .24)]), SUN, 'top', top=LEMON)
    for s, side in SIDES:
        _wing(m, s, side, k, lift, 4, .38)
        _foot(m, s, side, k, lift)
    for turn in (-26, 0, 26):
        m.add(put(blade([(.03, 0), (.06, .16), (0, .34)], .02), (0, .17 * k + lift, -.12 * k), (-50, 0, turn)), BLUE,
              'tail', top=SUN)
    return m


def grown():
    """Thunder follows him home."""
    k, lift = 1.42, .16
    m = Model('grown', rig(k, lift))
    body = m.add(blend(.05, ball((0, .21 * k + lift, 0), (.165 * k, .195 * k, .155 * k)),
                       ball((0, .34 * k + lift, 0), (.125 * k, .09 * k, .115 * k))), BLUE, 'body', 200, SKY)
    belly(m, body, .19 * k + lift, .105 * k, .135 * k, CREAM)
    _head(m, k, lift, BLUE, SKY)
    m.add(put(lathe([(.115 * k, 0), (.165 * k, -.02), (.155 * k, .03), (.11 * k, .05)], 14), (0, .345 * k + lift, .0)),
          GOLD, 'body', top=LIGHT)
    _bolt(m, (0, .165 * k + lift, .168 * k), .13, 'body', 0)
    for y, z, lean, size in ((.63, .08, 6, .26), (.66, -.02, 28, .34), (.63, -.12, 54, .30)):
        m.add(fin((0, y * k + lift, z), lean, [(.03, 0), (size * .26, size * .38), (0, size)]), GOLD, 'top', top=LIGHT)
    for s, side in SIDES:
        _wing(m, s, side, k, lift, 6, .60)
        _foot(m, s, side, k, lift)
    for turn, length in ((-44, .64), (0, .84), (44, .64)):
        tail = [(-.06, 0), (.07, 0), (.13, .34), (.04, .31), (.11, .70), (.02, .66), (0, 1), (-.09, .56), (-.01, .59),
                (-.12, .22), (-.03, .25)]
        m.add(put(plate([(x, y * length) for x, y in tail], .020, .010), (0, .17 * k + lift, -.12 * k), (-46, 0, turn)),
              BOLT, ['tail', 'tail2'], top='#fff8b0')
    return m


def _head(m, k, lift, colour, top):
    y = .485 * k + lift
    skull = m.add(blend(.05 * k, ball((0, y, .02), (.220 * k, .190 * k, .195 * k)),
                        mirror(ball((.12 * k, y - .06 * k, .07 * k), (.11 * k, .09 * k, .11 * k)))), colour, 'head',
                  280, top, ao=.5)
    if colour == BLUE:
        for s in (1, -1):
            m.decal(oval(s * .108 * k, y + .005 * k, .084 * k, .096 * k, 14), skull, CREAM, 'head', .002, 1)
    eyes(m, skull, .108 * k, y + .012 * k, .068 * k, 'head', '#e0701e', '#ffe88a')
    blush(m, skull, .172 * k, y - .062 * k, .028 * k)
    m.add(put(lathe([(.058 * k, 0), (.050 * k, .03 * k), (0, .115 * k)], 7), (0, y - .038 * k, .190 * k), (96, 0, 0),
              (1, 1, 1)), BEAK, 'head', top=GOLD)
    m.add(put(lathe([(.040 * k, 0), (0, .070 * k)], 6), (0, y - .070 * k, .185 * k), (104, 0, 0)), '#c0501a', 'jaw')
    return skull


def _wing(m, s, side, k, lift, count, length):
    """A fan of feathers; the long ones end in gold."""
    y = .31 * k + lift
    m.add(rod([(s * .12 * k, y, -.02), (s * (.15 * k + length * .28), y + length * .20, -.05),
               (s * (.15 * k + length * .56), y + length * .22, -.07)], [.060, .052, .030], 6, 2), BLUE, 'wing' + side,
          top=SKY)
    for i in range(count):
        share = i / (count - 1)
        at = (s * (.15 * k + length * (.10 + .46 * share)), y + length * (.10 + .13 * share), -.05 - .015 * (i % 2))
        feather = length * (.46 + .26 * share)
        half = [(.045, 0), (.070, feather * .45), (.05, feather * .78), (0, feather)]
        m.add(put(blade(half, .018), at, (8, 0, -s * (168 - 86 * share))), BLUE if i % 2 else SKY, 'wing' + side,
              top=SKY if i % 2 else GOLD)


def _foot(m, s, side, k, lift):
    m.add(rod([(s * .07 * k, .10 * k + lift, 0), (s * .075 * k, .025 + lift * .6, .01)], .020 * k, 5, 1), BEAK,
          'leg' + side)
    toes = [(-.02, -.05), (.02, -.05), (.055, .06), (.02, .05), (0, .085), (-.02, .05), (-.055, .06)]
    m.add(put(plate([(x * k, -z * k) for x, z in toes][::-1], .014, .014), (s * .075 * k, .016 + lift * .6, .02),
              (90, 0, 0)), BEAK, 'leg' + side)


def _bolt(m, at, size, joint, turn):
    """The sign of thunder."""
    zigzag = [(-.10, 0), (.14, .52), (.02, .50), (.30, 1), (-.22, .42), (-.06, .44), (-.28, 0)]
    m.add(put(plate([(x * size, y * size) for x, y in zigzag], .018, .010), at, (0, 0, turn)), BOLT, joint,
          top='#fff8b0')
