"""Xing (星): reads the stars and trips over her own hat. The widest brim in the land, two pink tails under it."""
from kit import *

from .body import SIDES, arms, belt, face, head, legs, lock, torso
from .rig import rig

VIOLET, LILAC, GOLD, NAVY = '#6a3fc0', '#a77bf0', '#ffc83d', '#3b2a80'


def mage():
    m = Model('body', rig(braidL=(.29, 1.03, -.07), braidR=(-.29, 1.03, -.07), hair=(0, 1.45, -.10),
                          hair2=(.04, 1.58, -.2)))
    head(m, '#ffe2cc')
    face(m, '#8a3fc0', '#ff9be8', '#a83a78', 'smile', lash=True)
    _hair(m)
    _hat(m)
    torso(m, VIOLET, LILAC)
    arms(m, VIOLET, LILAC, '#fff4fb')
    legs(m, '#f3e6ff', NAVY, GOLD, VIOLET)
    _robe(m)
    m.budget = budgets.HERO
    return m


def _hair(m):
    dark, light = '#d0408c', '#ffa6d2'
    cap = carve(.03, ball((0, 1.035, -.025), (.312, .282, .298)), ball((0, .87, .22), (.268, .222, .30)),
                ball((0, .70, -.02), (.33, .17, .36)))
    fringe = [lock((0, 1.27, .08), (.11, 1.19, .27), (.225, 1.03, .225), r=[.06, .07, .010]),
              lock((0, 1.27, .08), (-.09, 1.19, .275), (-.225, 1.03, .225), r=[.06, .07, .010]),
              lock((0, 1.27, .08), (.02, 1.18, .30), (.03, 1.055, .305), r=[.06, .055, .009]),
              mirror(lock((.27, 1.08, .06), (.30, .95, .09), (.27, .79, .12), r=[.045, .040, .007]))]
    m.add(blend(.02, cap, *fringe), dark, 'head', 580, light)
    for s, side in SIDES:
        tail = lock((s * .28, 1.02, -.07), (s * .44, 1.00, -.10), (s * .50, .77, -.13), (s * .43, .52, -.12),
                    r=[.05, .110, .092, .008])
        curl = lock((s * .45, .93, -.09), (s * .57, .78, -.09), (s * .63, .64, -.05), r=[.075, .058, .007])
        m.add(blend(.03, tail, curl), dark, 'braid' + side, 230, light)
        m.add(ball((s * .315, 1.025, -.07), (.045, .065, .065)), GOLD, 'braid' + side, 56)


def _hat(m):
    tilt, at = (-12, 0, 5), (0, 1.200, -.045)
    m.add(put(lathe([(.20, -.02), (.50, -.050), (.525, -.025), (.50, .000), (.255, .030)], 20), at, tilt), VIOLET,
          'head', top=LILAC)
    cone = tube([(0, 1.235, -.06), (-.02, 1.43, -.10), (.03, 1.60, -.18), (.17, 1.64, -.28)], [.258, .160, .088, .016])
    m.add(cone, VIOLET, 'head', 180, LILAC)
    m.add(band(cone, 1.268, .034, .010, 16, .21), GOLD, 'head')
    m.add(put(plate(star(.062), .016, .008, .006), (.035, 1.292, .198), (-25, 0, 5)), '#fff3a0', 'head')
    m.add(ball((.185, 1.63, -.30), .040), GOLD, 'head', 60, '#fff3a0')
    for angle, height, size in ((158, 1.40, .050), (232, 1.38, .040)):
        a = math.radians(angle)
        radius = .252 - (height - 1.23) * .50
        m.add(put(plate(star(size), .008, .008), (radius * math.sin(a), height, -.09 + radius * math.cos(a)),
                  (0, angle, 0)), '#fff3a0', 'head')


def _robe(m):
    m.add(lathe([(.17, .30), (.275, .255), (.280, .270), (.165, .46)], 18, sq=(1, .9)), VIOLET, 'hips', top=LILAC)
    m.add(lathe([(.266, .252), (.284, .250), (.282, .278), (.262, .285)], 18, sq=(1, .9)), GOLD, 'hips')
    belt(m, NAVY, GOLD)
    m.add(lathe([(.085, .735), (.120, .700), (.205, .622), (.212, .632), (.118, .748), (.088, .752)], 16, sq=(1, .82)),
          NAVY, 'chest', top=VIOLET)
    m.add(put(plate(star(.045), .014, .007, .005), (0, .655, .165), (-35, 0, 0)), GOLD, 'chest')
    for s, side in SIDES:
        m.add(put(lathe([(.055, .01), (.088, 0), (.092, .014), (.056, .085)], 12), (s * .194, .425, 0)), LILAC,
              'fore' + side)
