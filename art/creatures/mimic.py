"""Runaway (逃逃箱): a treasure chest that got tired of being opened. What is knocked out of it, it never misses."""
from kit import *

from .forms import SIDES

WOOD, OAK, GOLD, LIGHT, WINE, TONGUE, CREAM, TEAL, AQUA = ('#9a4a1e', '#e09a4a', '#ffbe28', '#fff0a0', '#5a1438',
                                                           '#ff6a8a', '#fffaf0', '#1f8a9a', '#7fe0e0')

JOINTS = {
    'root': (None, (0, 0, 0)), 'body': ('root', (0, .50, 0)), 'lid': ('body', (0, 1.06, -.36)),
    'tongue': ('body', (0, 1.04, .10)),
    'armL': ('body', (.66, .84, 0)), 'armR': ('body', (-.66, .84, 0)),
    'legL': ('body', (.30, .42, 0)), 'footL': ('legL', (.30, .10, 0)), 'legR': ('body', (-.30, .42, 0)),
    'footR': ('legR', (-.30, .10, 0))}


def mimic():
    m = Model('mimic', JOINTS)
    m.add(put(plate([(-.58, -.30), (.58, -.30), (.66, .30), (-.66, .30)], .42, .05), (0, .75, 0)), WOOD, 'body',
          top=OAK)
    for x in (-.58, 0, .58):
        m.add(put(plate(rect(.075, .33), .455, .015), (x, .76, 0)), GOLD, 'body', top=LIGHT)
    m.add(put(plate(rect(.58, .34), .05, .02), (0, 1.045, .02), (90, 0, 0)), WINE, 'body')
    for k in range(5):                                 # coins that look out
        m.add(put(lathe([(0, -.03), (.13, -.03), (.13, .03), (0, .03)], 9, crease=30),
                  (-.36 + .18 * k, 1.09, -.06 + .08 * (k % 2)), (70 - 20 * k, 40 * k, 0)), GOLD, 'body', top=LIGHT)
    for k in range(6):
        m.add(put(lathe([(.06, 0), (0, .15)], 5), (-.50 + .20 * k, 1.05, .38)), CREAM, 'body')
        m.add(put(lathe([(.06, 0), (0, .15)], 5), (-.50 + .20 * k, 1.20, .44), (150, 0, 0)), CREAM, 'lid')
    arch = [(.45 * math.cos(a), .36 * math.sin(a)) for a in np.linspace(0, math.pi, 8)]
    lid = put(put(plate(arch, .67, .04), rot=(0, 90, 0)), (0, 1.20, .02), (-12, 0, 0))
    m.add(lid, WOOD, 'lid', top=OAK)
    for x in (-.58, 0, .58):
        rib = [(u * 1.06, v * 1.08 + .0) for u, v in arch]
        m.add(put(put(plate(rib, .075, .015), rot=(0, 90, 0)), (x, 1.20, .02), (-12, 0, 0)), GOLD, 'lid', top=LIGHT)
    brow = m.add(mirror(ball((.26, 1.50, .36), (.20, .20, .13))), CREAM, 'lid', 300)
    eyes(m, brow, .26, 1.50, .140, 'lid', '#1f8a9a', '#a0fff0')
    _look_back(m)
    tongue = [(0, 1.06, .10), (.02, 1.12, .46), (.06, .94, .66), (.04, .72, .66)]
    m.add(rod(tongue, [.13, .14, .13, .09], 6, 2), TONGUE, 'tongue', top='#ffa0b0')
    for s, side in SIDES:
        m.add(rod([(s * .62, .84, 0), (s * .84, .74, .04), (s * .90, .54, .12)], [.065, .060, .055], 6, 2), TEAL,
              'arm' + side, top=AQUA)
        m.add(ball((s * .91, .46, .15), .10), CREAM, 'arm' + side, 50)
        m.add(rod([(s * .30, .46, 0), (s * .31, .10, 0)], [.085, .070], 7, 1), TEAL, 'leg' + side, top=AQUA)
        m.add(ball((s * .31, .08, .08), (.13, .085, .20)) & above(.004), '#d8283c', 'foot' + side, 70, '#ff7a6a')
    return m


def _look_back(m):
    """Who chases him sees his back: there he keeps a second pair of eyes, and hinges with a patch between them."""
    back = Model('back', JOINTS)
    brow = back.add(mirror(ball((.27, 1.47, .30), (.19, .19, .13))), CREAM, 'lid', 300)
    eyes(back, brow, .27, 1.50, .130, 'lid', '#1f8a9a', '#a0fff0')
    for x in (-.29, .29):
        back.add(put(plate(rect(.06, .17), .03, .01), (x, .96, .43)), GOLD, 'body', top=LIGHT)
    for turn in (35, -55):
        back.add(put(plate(rect(.17, .05), .02, .008), (.29, .68, .44), (0, 0, turn)), '#ffb8a0', 'body', top='#ffe0d0')
    back.turn(y=180)
    m.join(back)


CLIPS = '''
pose calm body.tx=0 body.ty=0 body.tz=0 body.x=0 body.y=0 body.z=0 lid.x=0 tongue.x=0 tongue.y=0 *arm.x=0 *arm.z=0 *leg.x=0 *foot.x=0

clip run 0.40 loop mirror
 0    @calm body.ty=.03 body.x=10 body.z=7 lid.x=-4 legL.x=-66 footL.x=14 legR.x=56 footR.x=36 armL.x=50 armR.x=-60 *arm.z=24 tongue.x=-20
 .25  body.ty=.14 body.z=0 lid.x=-24 legL.x=-6 legR.x=-10 footR.x=20 *arm.x=0 tongue.x=-50
clip left_hurt 0.50
 0    @calm body.z=30 body.y=34 body.ty=.14 lid.x=-60 tongue.x=-70 *arm.z=90 legL.x=-50 legR.x=40
 .2   @calm body.z=30 body.y=34 body.ty=.14 lid.x=-60 tongue.x=-70 *arm.z=90 legL.x=-50 legR.x=40
 .6   body.z=10 body.y=10 lid.x=-16 body.ty=.02
 1    @calm body.x=10
clip right_hurt 0.50
 0    @calm body.z=-30 body.y=-34 body.ty=.14 lid.x=-60 tongue.x=-70 *arm.z=90 legL.x=40 legR.x=-50
 .2   @calm body.z=-30 body.y=-34 body.ty=.14 lid.x=-60 tongue.x=-70 *arm.z=90 legL.x=40 legR.x=-50
 .6   body.z=-10 body.y=-10 lid.x=-16 body.ty=.02
 1    @calm body.x=10
clip roll 0.80
 0    @calm body.x=10 body.ty=0
 .2   @calm body.x=70 body.ty=.20 *leg.x=-110 *arm.x=-60
 .5   body.x=190 body.ty=.50 *leg.x=-120
 .8   body.x=310 body.ty=.20
 1    @calm body.x=370
clip round 1.60
 0    @calm body.x=10
 .16  @calm body.ty=.20 body.y=90
 .28  @calm body.ty=0 body.y=180 lid.x=-20
 .40  @calm body.y=180 lid.x=-44 tongue.x=-30 tongue.y=30 armL.z=120 armL.x=-20 armR.z=-120 armR.x=-20 body.z=8
 .50  body.z=-8 tongue.y=-30 lid.x=-30
 .60  body.z=8 tongue.y=30 lid.x=-44
 .70  body.z=-8 tongue.y=-30 lid.x=-30 *arm.z=110
 .84  @calm body.ty=.20 body.y=270
 1    @calm body.x=10 body.y=360
'''
