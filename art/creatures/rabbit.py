"""Nuonuo (糯糯): pounds rice cakes on the moon, fell off while tasting them. She never lets go of the hammer."""
from kit import *

from .forms import SIDES, blush, crescent, lashes

FUR, SNOW, ROSE, PINK, WOOD, OAK, GOLD, LIGHT, NIGHT, SKY = ('#e6d6ee', '#ffffff', '#ff8ab0', '#ffc8d8', '#9a5a2a',
                                                             '#e0a060', '#ffc42e', '#fff0a0', '#4a3fa8', '#8a9af8')


def rig(k, lift=0):
    joints = {'root': (None, (0, 0, 0)), 'body': ('root', (0, .12 * k + lift, 0)),
              'head': ('body', (0, .33 * k + lift, .01)), 'tail': ('body', (0, .15 * k + lift, -.15 * k)),
              'top': ('body', (0, .40 * k + lift, -.20 * k))}
    for s, side in SIDES:
        joints |= {'arm' + side: ('body', (s * .12 * k, .28 * k + lift, .03)),
                   'leg' + side: ('body', (s * .08 * k, .08 * k + lift, .02)),
                   'ear' + side: ('head', (s * .085 * k, .68 * k + lift, -.02))}
    return joints


def baby():
    """A rice cake with ears."""
    m = Model('baby', rig(1))
    _body(m, 1, 0)
    _head(m, 1, 0, .34)
    _hammer(m, 1, 0, .75)
    return m


def young():
    k, lift = 1.16, .05
    m = Model('young', rig(k, lift))
    _body(m, k, lift)
    _head(m, k, lift, .46)
    _apron(m, k, lift)
    _hammer(m, k, lift, 1)
    return m


def grown():
    """With the moon on her back, since it kept following her."""
    k, lift = 1.30, .12
    m = Model('grown', rig(k, lift))
    _body(m, k, lift)
    skull = _head(m, k, lift, .62)
    _apron(m, k, lift)
    _hammer(m, k, lift, 1.25)
    y = .50 * k + lift
    m.decal([(.040, y + .125 * k), (0, y + .155 * k), (-.040, y + .125 * k), (-.018, y + .118 * k), (0, y + .130 * k),
             (.018, y + .118 * k)], skull, GOLD, 'head', .006, 1)
    m.add(put(crescent(.58, .06), (0, .58 * k + lift, -.30 * k), (0, 0, 38)), GOLD, 'top', top=LIGHT)
    for x, y, size in ((.42, .30, .10), (.30, .54, .07)):
        m.add(put(plate(star(size, 5, .5), .024, .012), (x, y * k + .30 + lift, -.30 * k)), SNOW, 'top')
    for s in (1, -1):
        def ribbon(u, v, s=s):
            sway = math.sin(u * 4.2)
            y = .36 * k + lift - .12 * u + .09 * sway - .075 * v
            return s * (.10 + .42 * u + .05 * sway), y, -.12 * k - .30 * u
        m.add(sheet(ribbon, 7, 1, .014), NIGHT, 'top', top=SKY)
    return m


def _body(m, k, lift):
    m.add(blend(.04, ball((0, .19 * k + lift, 0), (.150 * k, .155 * k, .140 * k)),
                ball((0, .30 * k + lift, 0), (.11 * k, .08 * k, .10 * k))), FUR, 'body', 200, SNOW)
    m.add(ball((0, .15 * k + lift, -.155 * k), .060 * k), SNOW, 'tail', 80)
    for s, side in SIDES:
        m.add(rod([(s * .08 * k, .30 * k + lift, .02), (s * .17 * k, .25 * k + lift, .05 * k),
                   (s * .205 * k, .19 * k + lift, .09 * k)], [.048 * k, .046 * k, .042 * k], 7, 1), FUR, 'arm' + side,
              top=SNOW)
        if lift:
            m.add(rod([(s * .07 * k, .14 * k + lift, 0), (s * .085 * k, .05, .01)], [.065 * k, .055 * k], 7, 1), FUR,
                  'leg' + side, top=SNOW)
        m.add(ball((s * .088 * k, .042 * k, .055 * k), (.060 * k, .042 * k, .115 * k)) & above(.002), SNOW,
              'leg' + side, 80)


def _head(m, k, lift, ear):
    y = .50 * k + lift
    skull = m.add(blend(.05 * k, ball((0, y, .01), (.215 * k, .185 * k, .190 * k)),
                        mirror(ball((.115 * k, y - .06 * k, .06 * k), (.12 * k, .10 * k, .115 * k)))), FUR, 'head', 420,
                  SNOW, ao=.5)
    eyes(m, skull, .108 * k, y + .010 * k, .068 * k, 'head', '#c02a5a', '#ffa0c0')
    lashes(m, skull, .108 * k, y + .010 * k, .068 * k)
    m.decal([(.022 * k, y - .036 * k), (0, y - .032 * k), (-.022 * k, y - .036 * k), (0, y - .058 * k)], skull, ROSE,
            'head', .006, 1)
    m.stroke([(-.038 * k, y - .074 * k), (-.018 * k, y - .086 * k), (0, y - .070 * k), (.018 * k, y - .086 * k),
              (.038 * k, y - .074 * k)], [.004 * k, .009 * k, .008 * k, .009 * k, .004 * k], skull, '#8e2b35', 'head',
             .004)
    blush(m, skull, .172 * k, y - .055 * k, .032 * k, ROSE)
    for s, side in SIDES:
        lean = .16 + .05 * ear
        way = [(s * .085 * k, y + .13 * k, -.02), (s * (.085 + lean * .5) * k, y + .14 * k + ear * .5, -.05),
               (s * (.085 + lean) * k, y + .13 * k + ear * .95, -.02)]
        m.add(rod(way, [.050 * k, .078 * k, .035 * k], 7, 2), FUR, 'ear' + side, top=SNOW)
        way = np.array(way) + [0, 0, .045 * k]
        m.add(rod(way, [.025 * k, .052 * k, .020 * k], 5, 2), PINK, 'ear' + side, top=ROSE)
    return skull


def _apron(m, k, lift):
    m.add(put(lathe([(.150 * k, 0), (.172 * k, .01), (.145 * k, .12 * k), (.115 * k, .17 * k)], 14),
              (0, .16 * k + lift, 0)), NIGHT, 'body', top=SKY)
    m.add(put(lathe([(.105 * k, 0), (.130 * k, .008), (.125 * k, .04), (.10 * k, .045)], 12), (0, .325 * k + lift, .0)),
          GOLD, 'body', top=LIGHT)
    m.add(put(plate(star(.052 * k, 5, .5), .014, .008), (0, .25 * k + lift, .150 * k), (-18, 0, 0)), GOLD, 'body',
          top=LIGHT)


def _hammer(m, k, lift, size):
    """In her right hand, as large as she is brave."""
    def held(mesh, along=0, turn=0):
        upright = put(mesh, (along, .36, 0), (0, 0, turn))
        return put(upright, (-.205 * k, .19 * k + lift, .09 * k), (-14, 0, 30), size)

    m.add(put(rod([(0, -.12, 0), (0, .36, 0)], .022, 6, 1), (-.205 * k, .19 * k + lift, .09 * k), (-14, 0, 30), size),
          WOOD, 'armR', top=OAK)
    m.add(held(lathe([(0, -.17), (.095, -.17), (.108, -.13), (.108, .13), (.095, .17), (0, .17)], 10, crease=30),
               turn=90), WOOD, 'armR', top=OAK)
    for side in (1, -1):
        m.add(held(lathe([(.108, -.018), (.122, 0), (.108, .018)], 10), side * .11, 90), GOLD, 'armR', top=LIGHT)
