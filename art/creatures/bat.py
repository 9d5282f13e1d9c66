"""Flyer: a bat of glass, blown by a wizard who wanted something to hang on his tree. It never forgave him the tree.

What falls down when it breaks is a model of its own, `shards`, with the clip "break".
"""
from kit import *

from .forms import SIDES, chunks, falling_apart, scowl, skin_wing

PLUM, ROSE, PINK, ICE, GLASS, DARK = '#8a1fa0', '#f06ae0', '#ffb0f0', '#58d8f0', '#d8ffff', '#4a1060'

JOINTS = {
    'root': (None, (0, 0, 0)), 'body': ('root', (0, .80, 0)), 'head': ('body', (0, .92, .04)),
    'earL': ('head', (.17, 1.22, -.02)), 'earR': ('head', (-.17, 1.22, -.02)), 'jaw': ('head', (0, .92, .22)),
    'wingL': ('body', (.20, .88, -.08)), 'wingR': ('body', (-.20, .88, -.08)),
    'legL': ('body', (.09, .56, 0)), 'legR': ('body', (-.09, .56, 0))}


def bat():
    m = Model('bat', JOINTS)
    m.add(ball((0, .72, 0), (.215, .23, .19)), PLUM, 'body', 110, ROSE)
    m.add(put(lathe([(0, -.15), (.105, 0), (0, .15)], 6, sharp=True), (0, .70, .16)), ICE, 'body', top=GLASS)
    skull = m.add(blend(.06, ball((0, 1.06, .04), (.300, .250, .255)), ball((0, .96, .13), (.20, .13, .16))), PLUM,
                  'head', 280, ROSE, ao=.5)
    eyes(m, skull, .128, 1.085, .084, 'head', '#0f90b8', '#c0ffff')
    scowl(m, skull, .128, 1.085, .084, DARK)
    m.decal([(.12, .955), (.04, .935), (-.04, .935), (-.12, .955), (-.07, .885), (0, .870), (.07, .885)], skull, DARK,
            'head', .005, 1)
    for x in (-.060, .060):
        m.add(put(blade([(.022, 0), (.016, .04), (0, .10)], .014), (x, .955, .285), (0, 0, 180)), '#ffffff', 'jaw')
    for s, side in SIDES:
        m.add(put(blade([(.06, 0), (.10, .14), (0, .40)], .04), (s * .16, 1.20, -.02), (-8, 0, -s * 24)), PLUM,
              'ear' + side, top=PINK)
        skin = skin_wing(m, s, side, (.16, .90, -.08), .70, .68, (ROSE, PINK), (PLUM, ROSE))
        for u in (.36, .70):
            m.add(put(lathe([(.05, 0), (0, .20)], 5, sharp=True), skin(u, 0), (0, 0, -s * 14)), ICE, 'wing' + side,
                  top=GLASS)
        m.add(put(lathe([(0, -.14), (.045, -.02), (.035, .06)], 5, sharp=True), (s * .09, .50, .0)), ICE, 'leg' + side,
              top=GLASS)
    return m


CLIPS = '''
pose air body.tx=0 body.ty=0 body.tz=0 body.x=0 body.y=0 body.z=0 head.x=0 head.y=0 head.z=0 *wing.x=0 *wing.y=0 *wing.z=0 *ear.z=0 *ear.x=0 *leg.x=20 jaw.x=0
pose up *wing.z=34 body.ty=-.04
pose down *wing.z=-44 body.ty=.06
pose folded *wing.z=-70 *wing.y=-46

clip run 0.46 loop
 0    @air @up body.x=24 head.x=-24 *leg.x=50 *ear.x=-20
 .5   @down body.x=28 *ear.x=-8
clip rise 0.80
 0    @air @folded body.x=30 head.x=20
 .16  @up body.x=-6 head.x=-10
 .32  @down
 .48  @up
 .64  @down
 .80  @up body.x=0
 1    @air @down
clip sink 0.80
 0    @air @up body.x=40 head.x=-30
 .7   *wing.z=50 body.x=30 *leg.x=60
 .85  @down body.x=-20 head.x=0
 1    @air @up
clip circle 0.70 loop
 0    @air @up body.z=26 head.z=-18
 .5   @down body.z=32 head.z=-18
clip ready 0.60
 0    @air @up
 .25  @down body.x=-24 head.x=-8 jaw.x=20 *ear.x=-20
 .5   @up body.x=-28 *wing.z=58 jaw.x=34 *leg.x=-20
 .8   *wing.z=64 body.ty=.10
 1    *wing.z=60 body.x=-24
clip start 0.40
 0    @air *wing.z=60 body.x=-24 jaw.x=34
 .4   @folded body.x=52 head.x=-50 jaw.x=10 *leg.x=70 *ear.x=-40
 1    @air @up body.x=26 head.x=-24 *leg.x=50 *ear.x=-20
clip attack 0.60
 0    @air @up body.x=10
 .167 @air @up body.x=-40 head.x=16 *wing.z=72 *wing.y=16 jaw.x=44 *ear.x=24 *leg.x=-40 body.s=1.08
 .5   @air @up body.x=-46 head.x=20 *wing.z=80 *wing.y=20 jaw.x=48 *ear.x=28 *leg.x=-50 body.ty=.06 body.s=1.12
 .667 @air *wing.z=-40 *wing.y=-20 body.x=34 head.x=-24 jaw.x=6 *ear.x=-40 *leg.x=60 body.s=1
 .85  @air *wing.z=-30 *wing.y=-16 body.x=30 head.x=-22 *ear.x=-36 *leg.x=60
 1    @air @up body.x=24 head.x=-24 *leg.x=50 *ear.x=-20
clip hurt 0.45
 0    @air body.x=-56 head.x=-20 *wing.z=66 *ear.z=-40 jaw.x=40 *leg.x=-50 body.s=.88
 .22  @air body.x=-56 head.x=-20 *wing.z=66 *ear.z=-40 jaw.x=40 *leg.x=-50 body.s=.88
 .6   @air @down body.x=-26 head.z=16 body.s=1.05
 1    @air @up body.s=1
clip death 0.55
 0    @air body.x=-60 head.x=-20 jaw.x=40 *wing.z=70 *leg.x=-40 body.s=.86
 .18  @air body.x=-60 head.x=-20 jaw.x=40 *wing.z=70 *leg.x=-40 body.s=.86
 .55  @folded body.x=-20 body.z=140 body.ty=-.10 head.x=20 body.s=1
 1    @folded body.x=0 body.z=300 body.ty=-.46
'''


def shards():
    """The bat's pieces in the air, and how they come to lie."""
    places = [((0, .74, 0), .20), ((.13, 1.08, .06), .19), ((-.13, 1.06, .02), .20), ((.40, 1.02, -.1), .15),
              ((-.40, 1.02, -.1), .15), ((.70, 1.14, -.15), .14), ((-.70, 1.14, -.15), .14), ((.96, .96, -.2), .10),
              ((-.96, .96, -.2), .10), ((0, 1.34, 0), .11), ((.10, .50, 0), .08), ((-.10, .50, 0), .08)]
    m = Model('shards', chunks(places))
    for i, (place, size) in enumerate(places):
        splinter = lathe([(0, -size), (size * .62, -size * .2), (size * .5, size * .35), (0, size * 1.1)], 5,
                         sharp=True)
        m.add(put(splinter, place, (20 * i, 50 * i, 35 * i)), *((ICE, f'piece{i}') if i > 8 else (ROSE, f'piece{i}')),
              top=GLASS if i % 3 else PINK)
    m.animate(falling_apart('break', .90, places, wide=.40, leap=.05))
    return m
