"""Long (珑): a sea dragon's youngest daughter who ran away to run. Silver waves of hair, antlers, a finned tail."""
from kit import *

from .body import SIDES, arms, face, head, legs, lock, torso
from .rig import rig

SEA, FOAM, GOLD, PEARL, CORAL = '#128a9a', '#5ee0d0', '#ffc83d', '#fff6ea', '#ff7a5a'


def dragon():
    m = Model('body', rig(hair=(0, 1.00, -.27), hair2=(0, .76, -.30), tail=(0, .42, -.13), tail2=(0, .34, -.40)))
    head(m, '#ffe6d6', ears=False)
    face(m, '#0f8a8a', '#8affe0', '#7a9ab0', 'smile', lash=True, blush='#ffa0a0')
    _hair(m)
    _antlers(m)
    torso(m, SEA, FOAM)
    arms(m, PEARL, '#ffffff', '#ffe6d6', bare='#ffe6d6')
    legs(m, '#ffe6d6', SEA, GOLD, FOAM)
    _dress(m)
    _tail(m)
    return m


def _hair(m):
    dark, light = '#6f9fd0', '#dcecf8'
    cap = carve(.03, ball((0, 1.035, -.025), (.314, .284, .300)), ball((0, .87, .22), (.268, .222, .30)),
                ball((0, .66, .02), (.33, .17, .30)))
    fringe = [lock((.03, 1.27, .08), (.12, 1.19, .26), (.235, 1.02, .215), r=[.06, .07, .010]),
              lock((-.03, 1.27, .08), (-.12, 1.19, .26), (-.235, 1.02, .215), r=[.06, .07, .010]),
              lock((0, 1.27, .08), (.0, 1.18, .30), (-.01, 1.08, .305), r=[.05, .040, .008]),
              mirror(lock((.275, 1.06, .05), (.315, .90, .10), (.285, .70, .13), (.315, .58, .11),
                          r=[.05, .046, .036, .007]))]
    m.add(blend(.02, cap, *fringe), dark, 'head', 720, light)
    waves = [mirror(lock((.10, 1.02, -.22), (.19, .82, -.29), (.16, .62, -.29), (.24, .46, -.33),
                         r=[.14, .105, .085, .008])),
             lock((0, 1.02, -.24), (0, .80, -.33), (.02, .58, -.32), (-.02, .38, -.37), r=[.15, .115, .095, .008])]
    m.add(blend(.025, *waves), dark, ['hair', 'hair2'], 420, light)


def _antlers(m):
    stem = tube([(.13, 1.24, .0), (.185, 1.38, -.03), (.285, 1.50, -.09)], [.044, .036, .014])
    prong = tube([(.175, 1.36, -.02), (.165, 1.43, .03), (.185, 1.50, .045)], [.030, .026, .012])
    for s, side in SIDES:
        branch = blend(.015, stem, prong)
        m.add(branch if s > 0 else flip(branch), GOLD, 'head', 130, '#fff0a0')
        for turn, size in ((62, .17), (35, .20), (5, .16)):            # fin ears
            fin = blade([(.012, 0), (.036, size * .6), (0, size)], .010)
            m.add(put(fin, (s * .290, .955, -.03), (-28, 0, -s * turn)), SEA, 'head', top=FOAM)


def _dress(m):
    m.add(lathe([(.17, .310), (.262, .272), (.268, .286), (.165, .46)], 10, sq=(1, .9), sharp=True), PEARL, 'hips',
          top='#ffffff')
    m.add(lathe([(.168, .355), (.240, .325), (.245, .338), (.165, .47)], 10, sq=(1, .9), phase=.5, sharp=True), SEA,
          'hips', top=FOAM)
    m.add(lathe([(.166, .430), (.194, .434), (.192, .484), (.160, .488)], 16, sq=(1, .90)), GOLD, 'hips')
    m.add(lathe([(.090, .735), (.122, .704), (.190, .652), (.194, .664), (.120, .742), (.092, .748)], 14,
                sq=(1, .82)), GOLD, 'chest')
    for s, side in SIDES:
        m.add(put(lathe([(.052, 0), (.070, .004), (.068, .030), (.052, .034)], 10), (s * .193, .430, 0)), GOLD,
              'fore' + side)


def _tail(m):
    spine = [(0, .40, -.10), (0, .33, -.25), (.02, .27, -.42), (.05, .34, -.58), (.07, .46, -.66)]
    m.add(tube(spine, [.085, .078, .058, .036, .014]), SEA, ['tail', 'tail2'], 200, FOAM)
    for y, z, size, turn in ((.425, -.21, .055, -30), (.355, -.36, .050, -12), (.360, -.52, .040, 35)):
        m.add(put(blade([(.012, 0), (.030, size * .5), (0, size * 1.6)], .010), (.02, y - .02, z), (turn, 90, 0)),
              CORAL, 'tail2' if z < -.3 else 'tail', top='#ffb08a')
    for tilt in (-32, 8, 48):
        m.add(put(blade([(.020, 0), (.050, .09), (0, .21)], .012), (.065, .44, -.645), (-28, 0, tilt)), CORAL,
              'tail2', top='#ffd0a0')
