"""Yan (炎): a boy who wants to be a knight so badly that his sword caught fire. Copper mane, red cape, never late."""
from kit import *

from .body import SIDES, arms, belt, face, head, legs, lock, torso
from .rig import rig


def knight():
    m = Model('body', rig(cape=(0, .68, -.13), cape2=(0, .46, -.19)))
    head(m)
    face(m, '#2a66c8', '#7fd0ff', '#7a3a14', 'grin')
    _mane(m)
    torso(m, '#2f6fd8', '#5aa8ff')
    arms(m, '#2f6fd8', '#5aa8ff', '#8a4b2a')
    legs(m, '#3a4475', '#8a4b2a', '#ffc83d')
    _armour(m)
    _cape(m)
    return m


def _mane(m):
    """Spikes to all sides: from behind he is a sun."""
    cap = carve(.03, ball((0, 1.035, -.025), (.318, .290, .305)), ball((0, .87, .22), (.268, .222, .30)),
                ball((0, .70, -.02), (.33, .16, .36)))
    fringe = [lock((.02, 1.25, .12), (.10, 1.18, .275), (.17, 1.045, .285), r=[.075, .062, .008]),
              lock((-.02, 1.26, .12), (-.05, 1.19, .285), (-.005, 1.055, .315), r=[.075, .062, .008]),
              lock((-.08, 1.24, .1), (-.17, 1.17, .235), (-.215, 1.03, .235), r=[.075, .062, .008]),
              mirror(lock((.285, 1.06, .06), (.305, .96, .085), (.285, .86, .10), r=[.05, .040, .006]))]
    crown = [lock((0, 1.24, 0), (.06, 1.37, -.03), (.17, 1.46, -.10), r=[.11, .078, .008]),
             lock((0, 1.24, -.05), (-.08, 1.37, -.09), (-.16, 1.45, -.19), r=[.11, .078, .008]),
             lock((0, 1.2, -.15), (.02, 1.30, -.27), (.04, 1.33, -.44), r=[.12, .085, .008])]
    sides = [mirror(lock((.2, 1.12, -.05), (.32, 1.13, -.09), (.44, 1.20, -.16), r=[.12, .080, .008])),
             mirror(lock((.18, 1.0, -.12), (.30, .97, -.17), (.41, .97, -.27), r=[.12, .072, .008])),
             mirror(lock((.08, .92, -.2), (.12, .84, -.28), (.17, .79, -.37), r=[.11, .065, .008]))]
    m.add(blend(.022, cap, *fringe, *crown, *sides), '#a8501c', 'head', 1150, '#ffa23d')


def _armour(m):
    gold, steel = '#ffc83d', '#e9eef6'
    m.add(lathe([(.17, .335), (.222, .318), (.225, .328), (.165, .46)], 16, sq=(1, .86)), '#2f6fd8', 'hips',
          top='#5aa8ff')
    belt(m, '#8a4b2a', gold)
    m.add(put(plate([(0, -.075), (.062, -.02), (.062, .06), (-.062, .06), (-.062, -.02)], .016, .010, .006),
              (0, .595, .128), (-6, 0, 0)), steel, 'chest')
    flame = [(0, -.038), (.030, -.012), (.022, .018), (.010, .006), (0, .046), (-.014, .012), (-.024, .022),
             (-.030, -.012)]
    m.add(put(plate(flame, .008, .004), (0, .598, .147), (-6, 0, 0)), '#ff6a2a', 'chest', top='#ffc83d')
    for s, side in SIDES:
        m.add(ball((s * .174, .676, 0), (.088, .070, .088)), gold, 'arm' + side, 100, '#ffe27a')
        m.add(put(lathe([(.052, 0), (.072, .004), (.074, .055), (.056, .06)], 10), (s * .192, .435, 0)), steel,
              'fore' + side)
    m.add(ring((0, .705, 0), .094, .040), '#d8352f', 'chest', 150, '#ff6a4a')


def _cape(m):
    """Short enough to stay off the road in a slide, wide enough to be his colour from behind."""
    def cloth(u, v):
        x = (u - .5) * 2
        fold = math.cos(x * 6.3) * .018 * v
        return x * (.135 + .16 * v), .705 - .43 * v - .03 * x * x * (1 - v) + fold, -.118 - .13 * v ** .8 + .07 * x * x

    m.add(sheet(cloth, 8, 5, .014), '#b81f2e', ['cape', 'cape2'], top='#ff4f3a')
