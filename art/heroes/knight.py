"""Yan (炎): a boy who wants to be a knight so badly that his sword caught fire. Blue helmet, red plume and cape, never late."""
from kit import *

from .body import SIDES, arms, belt, face, head, legs, lock, torso
from .rig import rig


def knight():
    m = Model('body', rig(cape=(0, .68, -.13), cape2=(0, .46, -.19), hair=(0, 1.33, -.06), hair2=(0, 1.36, -.30)))
    head(m)
    face(m, '#2a66c8', '#7fd0ff', '#7a3a14', 'grin')
    _hair(m)
    _helmet(m)
    torso(m, '#2f6fd8', '#5aa8ff')
    arms(m, '#2f6fd8', '#5aa8ff', '#8a4b2a')
    legs(m, '#3a4475', '#8a4b2a', '#ffc83d')
    _armour(m)
    _cape(m)
    m.budget = budgets.HERO
    return m


def _hair(m):
    """What the helmet leaves free: a fringe, sideburns and a few locks at the nape."""
    fringe = [lock((.03, 1.18, .17), (.11, 1.14, .255), (.17, 1.045, .265), r=[.06, .052, .008]),
              lock((-.02, 1.19, .17), (-.04, 1.14, .27), (-.005, 1.055, .295), r=[.06, .052, .008]),
              lock((-.10, 1.17, .15), (-.17, 1.12, .22), (-.215, 1.03, .22), r=[.06, .05, .008]),
              mirror(lock((.262, 1.06, .09), (.275, .96, .11), (.262, .86, .12), r=[.04, .034, .006]))]
    nape = [lock((x, .92, -.17), (x * 1.15, .84, -.215), (x * 1.45, .775, -.25), r=[.07, .05, .008]) for x in (-.13, 0, .13)]
    m.add(blend(.022, *fringe), '#a8501c', 'head', 340, '#ffa23d')
    m.add(blend(.022, *nape), '#a8501c', 'head', 150, '#ffa23d')


def _helmet(m):
    """Blue and gold, so that he stands out from road and crates; the plume streams as he runs."""
    gold, pale = '#f0a820', '#ffe27a'
    dome = ball((0, 1.04, -.02), (.322, .305, .312))
    opening = box((0, .90, .25), (.245, .245, .25), .10)
    m.add(carve(.015, dome, opening) & above(.885), '#1f4fc0', 'head', 520, '#62b0ff')
    m.add(band(dome, 1.085, .024, .012, 20, .34), gold, 'head', top=pale)
    m.add(rod([(0, 1.04 + .308 * math.cos(a), -.02 + .316 * math.sin(a)) for a in np.radians([52, 20, -15, -50, -85, -118])], .024, steps=2), gold, 'head', top=pale)
    m.add(put(plate(star(.058), .014, .007, .006), (0, 1.225, .245), (-36, 0, 0)), pale, 'head')
    wing = [(0, -.05), (.09, -.02), (.17, .10), (.19, .23), (.09, .16), (.02, .08)]
    for s, _ in SIDES:
        m.add(put(plate(wing, .014, .008, .006), (s * .30, 1.06, -.03), (0, s * 28, 0), (s, 1, 1)), '#d8e4f8', 'head', top='#ffffff')
        m.add(ball((s * .312, 1.02, -.01), (.03, .06, .06)), gold, 'head', 50, pale)
    plume = tube([(0, 1.33, .02), (0, 1.44, -.08), (0, 1.43, -.25), (0, 1.30, -.41)], [.035, .078, .082, .010], n=3)
    m.add(plume, '#d8202e', ['hair', 'hair2'], 200, '#ff7a3a')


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
    """Round at the shoulders, folded and swallow-tailed, with a golden hem and his flame. It stays off the road in a slide."""
    def cloth(u, v):
        x = (u - .5) * 2
        length = .40 + .085 * math.sin(abs(x) * 2.4) ** 2
        fold = math.cos(x * 9.4) * .026 * v * abs(x) ** .5
        return (x * (.15 + .15 * v ** .6), .71 - length * v - .04 * x * x * (1 - v), -.125 - .13 * v ** .7 + .085 * x * x + fold)

    def flame(u, v):
        width = .16 * math.sin(math.pi * v ** 1.7) + .004
        x, y, z = cloth(.5 + (u - .5) * 2 * width + .05 * (1 - v) ** 2, .25 + .52 * v)
        return x, y, z - .012

    joints = ['cape', 'cape2']
    m.add(sheet(lambda u, v: cloth(u, v * .9), 12, 4, .014), '#b81f2e', joints, top='#ff4f3a')
    m.add(sheet(lambda u, v: cloth(u, .9 + v * .1), 12, 1, .018), '#ffc83d', joints)
    m.add(sheet(flame, 2, 6, .006), '#ffb020', joints, top='#fff3a0', ao=0)
