"""Jiu'er (九儿): a fox who lost a bet with the moon and got a tail for every time she asked for another game."""
from kit import *

from .forms import SIDES, blush, four_legged, lashes

FUR, GLOW, CREAM, SNOW, DARK, RED, GOLD, FOXFIRE, ICE = ('#e87a1e', '#ffc05a', '#ffeccc', '#fffaf0', '#5a2a1e',
                                                         '#e0305a', '#ffc42e', '#28b8e8', '#c8ffff')


def baby():
    m = Model('baby', four_legged(1))
    _body(m, 1, 0)
    _head(m, 1, 0, .29)
    _tail(m, 1, 0, 0, .17, .42)
    m.add(put(lathe([(.105, 0), (.128, .01), (.125, .035), (.10, .045)], 12), (0, .275, .10), (24, 0, 0)), RED, 'body',
          top='#ff8aa0')
    m.add(ball((0, .255, .235), .042), GOLD, 'body', 80, '#fff0a0')
    return m


def young():
    """Three tails."""
    k, lift = 1.18, .05
    m = Model('young', four_legged(k, lift))
    _body(m, k, lift)
    _head(m, k, lift, .36)
    for turn in (-42, 0, 42):
        _tail(m, k, lift, turn, .15, .52)
    _scarf(m, k, lift)
    return m


def grown():
    """Nine of them, with fire at the ends."""
    k, lift = 1.30, .14
    m = Model('grown', four_legged(k, lift))
    _body(m, k, lift)
    skull = _head(m, k, lift, .46)
    y = .485 * k + lift
    m.decal([(0, y + .075 * k), (.022 * k, y + .108 * k), (0, y + .145 * k), (-.022 * k, y + .108 * k)], skull, RED,
            'head', .006, 1)
    for s in (1, -1):
        m.stroke([(s * .20 * k, y - .02 * k), (s * .155 * k, y - .055 * k)], [.006, .022], skull, RED, 'head', .006)
        m.stroke([(s * .20 * k, y - .055 * k), (s * .150 * k, y - .080 * k)], [.006, .020], skull, RED, 'head', .006)
    for i in range(9):
        _tail(m, k, lift, -88 + 22 * i, .105, .66 if i % 2 else .74, 7, 1, flame=not i % 2)
    _scarf(m, k, lift)
    return m


def _body(m, k, lift):
    m.add(blend(.05, ball((0, .22 * k + lift, -.06 * k), (.135 * k, .125 * k, .165 * k)),
                ball((0, .235 * k + lift, .07 * k), (.12 * k, .125 * k, .11 * k))), FUR, 'body', 200, GLOW)
    m.add(ball((0, .235 * k + lift, .115 * k), (.095 * k, .105 * k, .09 * k)), SNOW, 'body', 90)
    for s, side in SIDES:
        for joint, z in (('arm', .09), ('leg', -.11)):
            top, foot = (s * .060 * k, .20 * k + lift, z * k), (s * .085 * k, .035 * k, z * k + .02 * k)
            m.add(rod([top, foot], [.055 * k, .047 * k], 10, 1), FUR, joint + side, top=GLOW)
            m.add(ball((foot[0], .035 * k, foot[2] + .012 * k), (.055 * k, .038 * k, .066 * k)), DARK, joint + side, 50)


def _head(m, k, lift, ear):
    y = .485 * k + lift
    skull = m.add(blend(.05 * k, ball((0, y, .10 * k), (.225 * k, .185 * k, .185 * k)),
                        ball((0, y - .055 * k, .25 * k), (.085 * k, .065 * k, .075 * k)),
                        mirror(tube([(.13 * k, y - .05 * k, .12 * k), (.265 * k, y - .055 * k, .09 * k)],
                                    [.085 * k, .012 * k]))), FUR, 'head', 450, GLOW, ao=.5)
    for s in (1, -1):
        m.decal(oval(s * .115 * k, y - .080 * k, .075 * k, .050 * k, 12, s * .25), skull, SNOW, 'head', .0022)
    eyes(m, skull, .105 * k, y + .020 * k, .066 * k, 'head', '#b0306a', '#ffb0d0')
    lashes(m, skull, .105 * k, y + .020 * k, .066 * k)
    m.add(ball((0, y - .035 * k, .318 * k), (.026 * k, .020 * k, .018 * k)), '#2b1a2e', 'head', 50)
    m.stroke([(-.035 * k, y - .088 * k), (-.016 * k, y - .098 * k), (0, y - .086 * k), (.016 * k, y - .098 * k),
              (.035 * k, y - .088 * k)], [.004 * k, .009 * k, .008 * k, .009 * k, .004 * k], skull, DARK, 'head', .004)
    blush(m, skull, .165 * k, y - .045 * k, .026 * k)
    for s, side in SIDES:
        at, turn = (s * .130 * k, y + .105 * k, .07 * k), (-6, s * 14, -s * 20)
        m.add(put(blade([(.085 * k, 0), (.080 * k, ear * .30), (0, ear)], .045 * k), at, turn), FUR, 'ear' + side,
              top=DARK)
        m.add(put(blade([(.052 * k, 0), (.048 * k, ear * .26), (0, ear * .72)], .030 * k),
                  np.add(at, (0, .012, .030 * k)), turn), '#ffb0a0', 'ear' + side, top=CREAM)
    return skull


def _tail(m, k, lift, turn, thick, length, sides=12, steps=3, flame=False):
    """One tail, `turn` degrees from upright; its end is white, or burns with the blue fire."""
    a = math.radians(turn)
    root = np.array((0, .25 * k + lift, -.17 * k))

    def at(share, back):
        return root + (length * share * math.sin(a), length * share * (.35 + .65 * math.cos(a)), -back * k)

    m.add(rod([root, at(.26, .16), at(.50, .21)], [thick * .35, thick * .80, thick * .88], sides, steps), FUR,
          ['tail', 'tail2'], top=GLOW)
    tip = rod([at(.46, .20), at(.72, .225), at(1.04, .14)], [thick * 1.02, thick * .96, .006], sides, steps)
    m.add(tip, FOXFIRE if flame else SNOW, 'tail2', top=ICE if flame else '#ffffff')


def _scarf(m, k, lift):
    m.add(put(lathe([(.110 * k, 0), (.140 * k, .01), (.135 * k, .045), (.105 * k, .055)], 12),
              (0, .285 * k + lift, .095 * k), (24, 0, 0)), RED, 'body', top='#ff8aa0')
    m.add(ball((0, .262 * k + lift, .245 * k), .046), GOLD, 'body', 70, '#fff0a0')
