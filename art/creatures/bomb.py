"""The bomb that falls on the road, and the mark that tells where. It knows what will become of it, hence the face."""
from kit import *

from .forms import scowl

IRON, STEEL, RIM, RED, FLAME, GOLD = '#1d1f30', '#4a5072', '#ffb43c', '#e0282f', '#ff7a1e', '#ffe14d'

JOINTS = {'root': (None, (0, 0, 0)), 'body': ('root', (0, .52, 0)), 'fuse': ('body', (0, 1.06, 0)),
          'spark': ('fuse', (.16, 1.38, -.04))}


def fuse(m, x=0, y=1.0, z=0, size=1, joint='fuse', spark='spark'):
    """Cap, cord and the spark that eats its way down; the cap's foot stands at the place."""
    m.add(put(lathe([(.17, 0), (.19, .02), (.19, .10), (.13, .13), (0, .13)], 10), (x, y, z), (0, 0, 0), size), RIM,
          joint, top=GOLD)
    cord = [(x, y + .10 * size, z), (x + .02 * size, y + .26 * size, z),
            (x + .16 * size, y + .36 * size, z - .04 * size)]
    m.add(tube(cord, [.036 * size, .032 * size, .030 * size], n=2), '#e8dcc0', joint, 40)
    tip = np.array(cord[-1])
    for turn, length, colour, top in ((0, .19, RED, FLAME), (45, .13, FLAME, GOLD)):
        star4 = star(length * size, 5, .42)
        m.add(put(plate(star4, .05 * size, .05 * size), tip, (0, 0, turn)), colour, spark, top=top)


def bomb():
    m = Model('bomb', JOINTS)
    ball_ = m.add(ball((0, .52, 0), .50), IRON, 'body', 420, STEEL, ao=.5)
    m.add(band(ball_, .26, .055, .016, 20), RED, 'body', top=FLAME)
    fuse(m)
    eyes(m, ball_, .165, .64, .112, 'body', '#ff5a2a', GOLD)
    scowl(m, ball_, .165, .64, .112, '#171a2c', 'body')
    m.stroke([(-.20, .37), (-.10, .42), (0, .38), (.10, .42), (.20, .37)], [.02, .040, .036, .040, .02], ball_,
             '#f4f0ff', 'body', .010)
    return m


CLIPS = '''
clip fall 0.80 loop
 0    body.z=-9 body.x=14 fuse.z=8 spark.s=1 spark.z=0
 .25  spark.s=1.4 spark.z=60
 .5   body.z=9 fuse.z=-8 spark.s=.9 spark.z=120
 .75  spark.s=1.3 spark.z=200
clip lie 0.60 loop
 0    body.s=1 body.z=0 spark.s=1 spark.z=0
 .3   body.s=1.06 spark.s=1.5 spark.z=80
 .6   body.s=1 spark.s=.8 spark.z=150
'''


def mark():
    """Where the bomb will land: rings that close in on the spot, flat on the road."""
    m = Model('mark', {'root': (None, (0, .03, 0)), 'rings': ('root', (0, .03, 0)), 'arrows': ('root', (0, .03, 0))})
    m.mark(outline=False, glow=True)
    _ring(m, 'root', 0, .36, '#7a1420', 0)
    _ring(m, 'rings', .50, .60, '#ff3a2a', .004)
    _ring(m, 'rings', .76, .82, '#ff7a3a', .004)
    for turn in (45, 135, 225, 315):
        arrow = np.array([(-.10, 1.02), (0, .84), (.10, 1.02)])
        m.add(put((np.c_[arrow, np.zeros(3)], np.tile([0., 0, 1], (3, 1)), np.array([[0, 1, 2]])), (0, .036, 0),
                  (-90, turn, 0)), '#ffd24a', 'arrows', ao=0)
    return m


AIM = {'root': (None, (0, .03, 0)), 'mark': ('root', (0, .03, 0))}


def aim():
    """Lies below an enemy that is about to strike, flat on the road, and closes in on it."""
    m = Model('aim', AIM)
    m.mark(outline=False, glow=True)
    _ring(m, 'mark', .66, .76, '#ff2030', .002)
    _ring(m, 'mark', .76, .79, '#fff0d0', .002)
    return m


def aim_high():
    """The same for one that flies: four wedges round it."""
    m = Model('aim_high', AIM)
    m.mark(outline=False, glow=True)
    for turn in (45, 135, 225, 315):
        for size, colour, lift in ((1, '#6a0a18', 0), (.74, '#ffd42a', .01)):
            wedge = np.array([(-.15, .14), (0, -.13), (.15, .14)]) * size + [0, .86]
            m.add(put((np.c_[wedge, np.zeros(3)], np.tile([0., 0, 1], (3, 1)), np.array([[0, 1, 2]])), (0, .04 + lift, 0), (-90, turn, 0)),
                  colour, 'mark', ao=0)
    return m


def _ring(m, joint, inner, outer, colour, lift, n=20):
    a = np.arange(n) * 2 * np.pi / n
    rim = np.c_[np.sin(a), np.zeros(n), np.cos(a)]
    points = np.r_[rim * outer, rim * inner] + [0, .03 + lift, 0]
    triangles = [t for i in range(n) for t in ((i, (i + 1) % n, n + i), (n + i, (i + 1) % n, n + (i + 1) % n))]
    m.add((points, np.tile([0., 1, 0], (2 * n, 1)), np.array(triangles[::2] if not inner else triangles)), colour,
          joint, ao=0)


MARK_CLIPS = '''
clip warn 0.50 loop
 0    rings.s=1.12 arrows.s=1.10 arrows.y=0
 .5   rings.s=.92 arrows.s=.90 arrows.y=45
 1    rings.s=1.12 arrows.s=1.10 arrows.y=90
'''

AIM_CLIPS = '''
clip aim 1.20
 0    mark.s=1.9
 1    mark.s=1
'''
