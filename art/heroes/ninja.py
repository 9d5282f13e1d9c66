"""Lan (岚): steals only sweets and back-flips out of every argument. Long ponytail, scarf ends like pink flames."""
from kit import *

from .body import SIDES, TORSO, arms, face, head, legs, lock, torso
from .rig import rig

NIGHT, DUSK, PINK, ROSE, METAL = '#3a2f6b', '#5b4aa6', '#e0356f', '#ff7aa0', '#dfe6f2'


def ninja():
    m = Model('body', rig(hair=(0, 1.24, -.20), hair2=(0, 1.02, -.45), cape=(0, .70, -.12), cape2=(0, .56, -.25)))
    head(m, '#ffdcc0')
    face(m, '#b0306a', '#ff9ac0', '#2a1f4a', 'cat', lash=True)
    _headband(m, _hair(m))
    torso(m, NIGHT, DUSK)
    arms(m, NIGHT, DUSK, '#2a2148', bare='#ffdcc0')
    legs(m, '#2a2148', '#2a2148', PINK, DUSK)
    _dress(m)
    _scarf(m)
    return m


def _hair(m):
    dark, light = '#241a46', '#6a55c0'
    cap = carve(.03, ball((0, 1.035, -.025), (.310, .282, .300)), ball((0, .87, .22), (.268, .222, .30)),
                ball((0, .70, -.02), (.33, .19, .36)))
    fringe = [lock((.05, 1.27, .08), (-.06, 1.20, .28), (-.20, 1.03, .245), r=[.06, .072, .010]),
              lock((.05, 1.27, .08), (.05, 1.19, .295), (.03, 1.045, .305), r=[.06, .055, .009]),
              lock((.05, 1.27, .08), (.17, 1.18, .235), (.245, 1.03, .20), r=[.06, .062, .010]),
              mirror(lock((.272, 1.08, .06), (.305, .95, .10), (.265, .76, .135), r=[.045, .042, .007]))]
    hair = m.add(blend(.02, cap, *fringe), dark, 'head', 760, light)
    tail = tube([(0, 1.22, -.20), (0, 1.36, -.33), (0, 1.16, -.50), (0, .86, -.50), (.01, .58, -.40)],
                [.055, .105, .125, .092, .008])
    wisps = [lock((.05, 1.10, -.50), (.12, .88, -.53), (.13, .70, -.47), r=[.07, .05, .006]),
             lock((-.05, 1.10, -.50), (-.11, .92, -.55), (-.14, .77, -.52), r=[.07, .05, .006])]
    m.add(blend(.02, tail, *wisps), dark, ['hair', 'hair2'], 330, light)
    m.add(ring((0, 1.265, -.235), .050, .030, (-55, 0, 0)), PINK, 'hair', 90)
    for side in (1, -1):
        m.add(ball((side * .085, 1.315, -.205), (.075, .045, .035), (0, 0, side * 32)), PINK, 'hair', 70, ROSE)
    return hair


def _headband(m, hair):
    """Tied over the hair, with the village's plate in front."""
    m.add(band(hair, 1.128, .026, .012, 26, .10), PINK, 'head', ao=.3)
    m.add(put(plate(rect(.085, .036, .012), .014, .007), (0, 1.160, .352), (-10, 0, 0)), METAL, 'head')


def _dress(m):
    m.add(lathe([(.168, .345), (.232, .300), (.236, .312), (.165, .46)], 12, sq=(1, .88)), NIGHT, 'hips', top=DUSK)
    m.add(lathe([(.166, .425), (.194, .430), (.192, .505), (.160, .510)], 16, sq=(1, .90)), PINK, 'hips', top=ROSE)
    m.add(mirror(ball((.062, .475, -.185), (.070, .045, .030), (0, 0, 28))), PINK, 'hips', 80, ROSE)
    for side in (1, -1):                               # the collar's two crossing edges
        m.stroke([(side * .085, .690), (side * .045, .640), (0, .585), (-side * .040, .535)], [.024, .028, .028, .026],
                 TORSO, METAL, 'chest', .008 + .003 * side)
    for s, side in SIDES:
        m.add(put(lathe([(.056, 0), (.070, .004), (.067, .085), (.054, .09)], 10), (s * .192, .425, 0)), METAL,
              'fore' + side)


def _scarf(m):
    m.add(blend(.03, ring((0, .712, 0), .098, .046), ring((0, .745, .01), .100, .036, (6, 0, 0))), PINK, 'chest', 210,
          ROSE)
    for side in (1, -1):
        def ribbon(u, v, side=side):
            wave = math.sin(v * 5.2 + side) * .022
            return (side * (.045 + .075 * v) + (u - .5) * (.085 + .035 * v), .715 - .36 * v + wave,
                    -.135 - .30 * v + .02 * abs(u - .5))
        m.add(sheet(ribbon, 2, 6, .013), PINK, ['cape', 'cape2'], top=ROSE)
