"""Tuan (团): grand master of the bamboo fist, asleep by noon. Round ears, round belly, a straw hat on his back."""
from kit import *

from .body import SIDES
from .rig import rig

INK, SOOT, SNOW, CREAM, LEAF, LIME, RED = '#2b2a38', '#4a4860', '#cfc8c4', '#f2efea', '#2f9a4e', '#7fd86a', '#d8352f'


def panda():
    m = Model('body', rig(braidL=(.21, 1.24, -.02), braidR=(-.21, 1.24, -.02), tail=(0, .40, -.17),
                          tail2=(0, .40, -.22)))
    _head(m)
    _body(m)
    _limbs(m)
    _hat(m)
    return m


def _head(m):
    skull = blend(.08, ball((0, 1.0, -.01), (.315, .285, .285)), ball((0, .905, .03), (.275, .170, .235)))
    m.add(skull, SNOW, 'head', 460, CREAM, ao=.5)
    muzzle = ball((0, .885, .235), (.100, .070, .070))
    m.add(muzzle, CREAM, 'head', 110, ao=.4)
    for side in (1, -1):
        m.decal(oval(side * .122, .955, .078, .098, 16, -.45 * side), skull, INK, 'head', .0025)
        _eye(m, skull, side)
        m.decal(oval(side * .215, .865, .030, .016, 10), skull, '#ff9d8a', 'head', .003, 1)
    m.decal([(.030, .925), (0, .932), (-.030, .925), (-.016, .902), (0, .896), (.016, .902)], muzzle, INK, 'head', .006)
    m.stroke([(-.040, .878), (-.022, .866), (0, .880), (.022, .866), (.040, .878)], [.006, .011, .010, .011, .006],
             muzzle, INK, 'head', .004)
    for s, side in SIDES:
        m.add(ball((s * .225, 1.245, -.03), (.105, .105, .060), (0, 0, -s * 25)), INK, 'braid' + side, 130, SOOT)
        m.add(ball((s * .225, 1.240, .012), (.062, .062, .030), (0, 0, -s * 25)), SOOT, 'braid' + side, 60)


def _eye(m, skull, side):
    x, y = side * .116, .948
    m.decal(oval(x, y, .050, .062, 14), skull, '#ffffff', 'head', .005)
    m.decal(oval(x - side * .006, y - .002, .040, .053, 12), skull, '#3a8a3a', 'head', .007, 1)
    m.decal(oval(x - side * .006, y + .002, .028, .040, 10), skull, '#16102a', 'head', .0085, 1)
    m.decal(oval(x + .012, y + .023, .014, .017, 8), skull, '#ffffff', 'head', .0105, 1)


def _body(m):
    m.add(blend(.06, ball((0, .60, 0), (.185, .150, .150)), ball((0, .475, .02), (.215, .150, .185))),
          SNOW, ['hips', 'chest'], 300, CREAM)
    jacket = carve(.02, puff(blend(.06, ball((0, .61, 0), (.185, .150, .150)),
                                   ball((0, .50, .01), (.212, .130, .180))), .022),
                   box((0, .55, .25), (.080, .4, .22), .03), box((0, .36, 0), (.4, .085, .4), .01))
    m.add(jacket, LEAF, ['hips', 'chest'], 380, LIME)
    m.add(lathe([(.205, .385), (.232, .395), (.230, .440), (.205, .450)], 18, sq=(1, .90)), RED, 'hips')
    m.add(ball((.10, .412, .185), (.042, .040, .032)), RED, 'hips', 60, '#ff6a4a')
    for length, x in ((.13, .085), (.10, .125)):
        m.add(put(plate([(-.022, -length), (.022, -length), (.016, 0), (-.016, 0)], .010, .004), (x, .405, .205),
                  (-8, 0, 6)), RED, 'hips')
    m.add(ring((0, .715, 0), .100, .032), RED, 'chest', 120)
    m.add(ball((0, .405, -.205), .055), INK, 'tail', 60, SOOT)


def _limbs(m):
    for s, side in SIDES:
        m.add(tube([(s * .175, .665, 0), (s * .190, .54, 0), (s * .195, .44, 0)], [.082, .072, .066]), INK,
              ['arm' + side, 'fore' + side], 120, SOOT)
        m.add(blend(.025, ball((s * .195, .385, .005), (.070, .072, .072)),
                    ball((s * .152, .390, .048), (.026, .036, .028))),
              INK, 'hand' + side, 120, SOOT)
        m.add(put(lathe([(.068, 0), (.082, .004), (.080, .050), (.066, .054)], 12), (s * .194, .440, 0)), RED,
              'fore' + side)
        m.add(tube([(s * .090, .35, 0), (s * .095, .22, 0), (s * .095, .13, 0)], [.105, .092, .085]), INK,
              ['leg' + side, 'shin' + side], 100, SOOT)
        m.add(ball((s * .098, .060, .040), (.088, .066, .125)) & above(.004), INK, 'foot' + side, 140, SOOT)


def _hat(m):
    """Carried on the back by a cord: a golden disc with rings that nobody mistakes from behind."""
    straw, light = '#c88a35', '#ffdf8a'
    at, tilt = (0, .575, -.205), (-78, 0, 0)
    m.add(put(lathe([(.0, -.012), (.235, -.030), (.245, -.016), (.165, .040), (.085, .085), (0, .115)], 18,
                    crease=12), at, tilt),
          straw, 'back', top=light)
    m.add(put(lathe([(.168, .034), (.176, .040), (.160, .052), (.150, .048)], 18), at, tilt), RED, 'back')
