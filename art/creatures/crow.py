"""Crow: one of a gang that takes whatever glitters and runs off on foot, for flying looks guilty."""
from kit import *

from .forms import SIDES, scowl

NIGHT, DUSK, BLUE, PALE, BEAK, GOLD, RED, ROSE = ('#231a66', '#4a3db8', '#8a80f0', '#f4f0ff', '#f0901a', '#ffd34a',
                                                  '#d8283c', '#ff6a6a')

JOINTS = {
    'root': (None, (0, 0, 0)), 'body': ('root', (0, .40, 0)), 'head': ('body', (0, .82, .02)),
    'jaw': ('head', (0, .93, .24)), 'crest': ('head', (0, 1.24, -.10)),
    'wingL': ('body', (.30, .74, -.02)), 'tipL': ('wingL', (.46, .50, -.02)),
    'wingR': ('body', (-.30, .74, -.02)), 'tipR': ('wingR', (-.46, .50, -.02)),
    'legL': ('body', (.15, .34, 0)), 'footL': ('legL', (.16, .08, 0)),
    'legR': ('body', (-.15, .34, 0)), 'footR': ('legR', (-.16, .08, 0)),
    'tail': ('body', (0, .44, -.30)), 'scarf': ('body', (0, .80, -.26))}


def crow():
    m = Model('crow', JOINTS)
    body = m.add(blend(.10, ball((0, .54, -.02), (.345, .30, .32)), ball((0, .72, .01), (.27, .20, .25))), NIGHT,
                 'body', 170, DUSK)
    m.decal(oval(0, .50, .20, .18, 14), body, BLUE, 'body', .012)
    _head(m)
    for s, side in SIDES:
        _wing(m, s, side)
        _leg(m, s, side)
    for turn, length in ((-30, .36), (0, .46), (30, .36)):
        feather = blade([(.05, 0), (.10, length * .6), (0, length)], .035)
        m.add(put(feather, (0, .44, -.24), (-70, turn, 0)), NIGHT, 'tail', top=DUSK)
    m.add(put(lathe([(.20, -.055), (.285, -.02), (.275, .035), (.19, .06)], 12, crease=60), (0, .815, 0)), RED, 'body',
          top=ROSE)
    for turn, length in ((18, .42), (-14, .34)):
        end = plate([(-.09, -length), (0, -length * .80), (.09, -length), (.05, 0), (-.05, 0)], .012, .012)
        m.add(put(end, (.04, .81, -.24), (34, 0, turn)), RED, 'scarf', top=ROSE)
    return m


def _head(m):
    skull = m.add(blend(.05, ball((0, 1.03, .02), (.315, .275, .285)), mirror(ball((.17, .95, .12), (.14, .13, .13)))),
                  NIGHT, 'head', 310, DUSK, ao=.5)
    for s in (1, -1):                                  # pale round the eyes, to be seen from afar
        m.decal(oval(s * .145, 1.085, .118, .118, 14), skull, PALE, 'head', .003, 1)
    eyes(m, skull, .132, 1.080, .090, 'head', '#d82a3a', '#ffb04a')
    scowl(m, skull, .132, 1.080, .090, NIGHT)
    m.add(tube([(0, .965, .20), (0, .965, .45), (0, .90, .74)], [.125, .090, .008], flat=((0, 1, 0), 1.2)), BEAK,
          'head', 80, GOLD)
    m.add(tube([(0, .885, .18), (0, .845, .50)], [.095, .020], flat=((0, 1, 0), 1.5)), '#b85a10', 'jaw', 36, BEAK)
    for x, y, z, width in ((.02, 1.68, -.26, .085), (.16, 1.55, -.26, .070), (-.15, 1.58, -.18, .070)):
        m.add(tube([(x * .4, 1.20, -.04), (x * .9, 1.42, -.10), (x, y, z)], [width, width * .75, .006], n=2), NIGHT,
              'crest', 30, BLUE)


def _wing(m, s, side):
    m.add(tube([(s * .26, .76, -.02), (s * .42, .62, -.03), (s * .47, .46, -.02)], [.10, .105, .085],
               flat=((0, 0, 1), 1.5)), NIGHT, ['wing' + side, 'tip' + side], 70, DUSK)
    for turn, length, z in ((-6, .30, .03), (14, .34, -.02), (36, .28, -.07)):
        feather = blade([(.045, 0), (.062, length * .55), (0, length)], .03)
        m.add(put(feather, (s * .455, .49, z), (0, 0, 180 + s * (turn - 6))), DUSK, 'tip' + side, top=NIGHT)


def _leg(m, s, side):
    m.add(put(lathe([(.05, 0), (.13, .07), (.10, .16)], 7), (s * .15, .24, 0)), DUSK, 'leg' + side)
    m.add(put(lathe([(.044, 0), (.044, .22)], 6), (s * .155, .05, 0)), BEAK, 'leg' + side)
    toes = [(-.05, -.11), (.05, -.11), (.05, 0), (.16, .10), (.07, .09), (0, .20), (-.07, .09), (-.16, .10), (-.05, 0)]
    m.add(put(plate([(s * x, z) for x, z in toes][::s], .030, .030, .010), (s * .16, .030, 0), (90, 0, 0), (1, 1, 1)),
          GOLD, 'foot' + side)


CLIPS = '''
pose easy *wing.x=0 *wing.y=0 *wing.z=6 *tip.z=0 *leg.x=0 *foot.x=0 body.ty=0 body.tz=0 body.x=0 body.y=0 body.z=0 head.x=0 head.y=0 head.z=0 jaw.x=0 crest.x=0 tail.x=0 scarf.x=0
pose flung @easy *wing.z=96 *tip.z=16 jaw.x=34 crest.x=30 scarf.x=-30 *leg.x=-34

clip stand 1.6 loop
 0    @easy head.y=-16 crest.x=-4
 .2   body.ty=-.02 *wing.z=12 scarf.x=8
 .45  head.y=16 head.z=6 body.ty=0 *wing.z=6
 .5   jaw.x=24 crest.x=14
 .58  jaw.x=0 crest.x=-4
 .75  body.ty=-.02 *wing.z=12
clip run 0.44 loop mirror
 0    @easy body.ty=.02 body.x=20 body.z=5 head.x=-16 legL.x=-62 footL.x=10 legR.x=52 footR.x=40 *wing.x=46 *wing.z=44 *tip.z=-10 crest.x=-34 tail.x=-10 scarf.x=46 jaw.x=18
 .25  body.ty=.12 body.z=0 legL.x=-4 legR.x=-8 footR.x=20 *wing.z=62 crest.x=-20 tail.x=10 scarf.x=60
clip sneak 0.70 loop mirror
 0    @easy body.x=10 body.z=7 legL.x=-40 footL.x=30 legR.x=20 *wing.x=-64 *wing.z=20 *tip.z=-30 head.y=10
 .25  body.ty=.05 body.z=0 legL.x=-16 legR.x=-30 footR.x=30
clip hurt1 0.35
 0    @easy body.x=-42 head.x=-24 *wing.z=92 *tip.z=14 jaw.x=40 crest.x=34 body.ty=.08 body.s=.90
 .29  @easy body.x=-42 head.x=-24 *wing.z=92 *tip.z=14 jaw.x=40 crest.x=34 body.ty=.08 body.s=.90
 .57  @easy body.x=-10 head.x=4 *wing.z=40 jaw.x=10 body.s=1.06
 1    @easy body.x=10 body.s=1
clip hurt2 0.50
 0    @flung body.x=-56 body.ty=.10 head.x=-16 body.s=.88
 .2   @flung body.x=-56 body.ty=.10 head.x=-16 body.s=.88
 .4   @flung body.x=-44 body.ty=.20 head.x=16 body.s=1.05
 .7   @flung body.x=-26 body.ty=.08 head.x=20 head.z=14 body.s=1
 1    @easy body.x=12 head.x=10 *wing.z=24
clip dizzy 0.70
 0    @easy body.x=12 head.x=10 *wing.z=24
 .2   body.z=-9 head.z=-16 head.y=20 crest.x=12
 .45  body.z=9 head.z=16 head.y=-20 *wing.z=34
 .7   body.z=-7 head.z=-12 head.y=14
 .85  body.z=0 head.z=0 head.y=0 jaw.x=0
 .92  body.x=-8 head.x=-14 crest.x=-24 *wing.z=50
 1    @easy body.x=10
clip ready 0.70
 0    @easy body.ty=-.10 body.x=14 *leg.x=-30 *wing.z=30 *wing.x=10
 .14  @easy body.ty=.02 body.x=-34 head.x=22 *wing.z=128 *tip.z=16 *wing.x=-16 jaw.x=40 crest.x=34 *leg.x=10 *foot.x=40 scarf.x=-30 body.s=1.08
 .43  @easy body.ty=.04 body.x=-40 head.x=26 *wing.z=138 *tip.z=20 *wing.x=-20 jaw.x=44 crest.x=40 *leg.x=4 *foot.x=40 scarf.x=-34 body.s=1.12
 .57  @easy body.x=20 head.x=0 *wing.z=70 *wing.x=50 *leg.x=-78 *foot.x=-30 jaw.x=10 crest.x=-30 scarf.x=50 body.s=1.04
 .85  @easy body.x=14 *wing.z=62 *wing.x=46 *leg.x=-84 *foot.x=-34 jaw.x=30 crest.x=-30 scarf.x=40 body.s=1
 1    @easy body.ty=-.10 *leg.x=-30 *wing.z=60 body.x=18 jaw.x=0
clip fly_attack 0.56
 0    @easy body.ty=-.10 *leg.x=-30 *wing.z=60 body.x=18
 .24  @easy body.ty=.14 body.x=-30 head.x=-16 *wing.z=130 *wing.x=-20 jaw.x=40 *leg.x=-20
 .46  body.ty=.04 body.tz=.22 body.x=52 head.x=4 *wing.z=40 *wing.x=60 jaw.x=0 *leg.x=30 tail.x=-30 scarf.x=60 crest.x=-30
 .62  body.tz=.22 body.x=48
 1    @easy body.x=10
clip attack 0.60
 0    @easy
 .25  body.x=-24 body.tz=-.08 head.x=-14 *wing.z=60 jaw.x=36 crest.x=20
 .44  body.x=46 body.tz=.18 head.x=14 jaw.x=0 *wing.x=60 crest.x=-30 scarf.x=40
 .56  body.x=34 jaw.x=30
 .68  body.x=46 jaw.x=0
 1    @easy
clip death 0.80
 0    @flung body.ty=.10 body.x=-50 head.x=-26 body.s=.86
 .125 @flung body.ty=.10 body.x=-50 head.x=-26 body.s=.86
 .25  @flung body.ty=.34 body.x=-130 head.x=-10 body.s=1.06
 .5   @flung body.ty=.30 body.x=-330 head.x=10 *leg.x=-50 body.s=1
 .7   @flung body.ty=.02 body.x=-448 head.x=20 *leg.x=-60
 .82  body.ty=.04 *leg.x=-60 *wing.z=92
 1    @flung body.ty=-.06 body.x=-448 *wing.z=84 *leg.x=-84 *foot.x=30 head.x=10 crest.x=20
'''
