"""The two old ones of the forest, and who helps them.

Panlao (磐老), a boulder with a garden on his head: throws stones at whoever treads on the moss.
Ronggu (榕姑), the fig tree: all who ever carved a heart into her bark are still on her list. Her sprouts run errands.
"""
from kit import *

from .forms import SIDES, scowl

ROCK, PALE, DARK, MOSS, LEAF, EMBER, SUN = '#6a5a7a', '#c8b8d0', '#3a3048', '#4f9a3e', '#b4ee5a', '#ff7a1e', '#ffd84a'
BARK, OAK, HOLLOW = '#6a4428', '#b8824a', '#2a1620'
CROWN, LIME, FRUIT, ROSE = '#2f8a4a', '#9be36a', '#e0356f', '#ff9ac0'

ELDER = {
    'root': (None, (0, 0, 0)), 'body': ('root', (0, .30, 0)), 'head': ('body', (0, 1.45, .30)),
    'beard': ('head', (0, 1.42, .70)),
    'armL': ('body', (1.02, 1.40, .05)), 'fistL': ('armL', (1.38, .82, .20)),
    'armR': ('body', (-1.02, 1.40, .05)), 'fistR': ('armR', (-1.38, .82, .20))}


def _weathering(m, body):
    """Cracks that glow from an ember in his belly, and the stones and moss that have gathered round his foot."""
    m.add(put(lathe([(0, -.22), (.21, 0), (0, .22)], 6, sharp=True), (0, .62, .62)), EMBER, 'body', top=SUN)
    for s, _ in SIDES:
        for crack in (((.14, .70), (.40, .82), (.46, 1.04), (.68, 1.16), (.72, 1.42)), ((.14, .56), (.34, .46), (.44, .54), (.64, .34))):
            line = [(s * x, y) for x, y in crack]
            for width, colour, lift in ((.12, DARK, .025), (.055, EMBER, .035)):
                m.stroke(line, [width] * (len(line) - 1) + [width * .2], body, colour, 'body', lift)
        m.add(ball((s * .60, .10, .56), (.30, .15, .18)), MOSS, 'body', 36, LEAF)
    for x, z, size in ((-.92, .50, .26), (-.22, .76, .17), (.26, .78, .13), (.94, .46, .23)):
        m.add(put(lathe([(size, 0), (size * .8, size * .9), (0, size * 1.3)], 5, sharp=True), (x, 0, z), (0, 90 * x, 0)), ROCK, 'root', top=PALE)


def stone_elder():
    m = Model('stone_elder', ELDER)
    body = m.add(blend(.14, box((0, 1.05, 0), (.98, .62, .66), .26), box((0, .42, .02), (.80, .42, .60), .20)) & above(0),
                 ROCK, 'body', 260, PALE)
    _weathering(m, body)
    skull = m.add(blend(.10, box((0, 1.82, .30), (.56, .38, .44), .17), box((0, 1.60, .52), (.40, .16, .34), .12)),
                  ROCK, 'head', 240, PALE, ao=.5)
    eyes(m, skull, .23, 1.86, .150, 'head', EMBER, SUN)
    scowl(m, skull, .23, 1.86, .155, MOSS, slope=.18)
    for x, length in ((-.26, .42), (-.09, .62), (.09, .66), (.26, .44)):           # a beard of moss
        m.add(put(blade([(.13, 0), (.10, length * .5), (0, length)], .08), (x, 1.56, .80 - abs(x) * .3), (12, 0, 180)),
              MOSS, 'beard', top=LEAF)
    m.add(ball((0, 2.19, .22), (.50, .10, .40)), MOSS, 'head', 70, LEAF)
    m.add(rod([(.08, 2.2, .15), (.12, 2.5, .1), (.08, 2.72, .1)], [.075, .06, .05], 6, 1), BARK, 'head', top=OAK)
    m.add(blend(.10, ball((.08, 2.90, .10), (.36, .27, .34)), ball((-.12, 2.80, .18), .20)), CROWN, 'head', 130, LIME)
    for s, side in SIDES:
        m.add(blend(.08, ball((s * 1.06, 1.42, .04), (.36, .34, .36)),
                    box((s * 1.26, 1.08, .12), (.17, .24, .18), .07)), ROCK, 'arm' + side, 110, PALE)
        m.add(ball((s * 1.08, 1.72, .02), (.29, .10, .30)), MOSS, 'arm' + side, 50, LEAF)
        m.add(blend(.06, box((s * 1.42, .60, .24), (.30, .32, .30), .12),
                    box((s * 1.42, .36, .30), (.33, .15, .33), .10)), ROCK, 'fist' + side, 110, PALE)
    return m


ELDER_CLIPS = '''
pose calm body.x=0 body.y=0 body.z=0 body.ty=0 body.tz=0 head.x=0 head.y=0 head.z=0 beard.x=0 *arm.x=0 *arm.z=0 *fist.x=0

clip stand 2.0 loop
 0    @calm
 .5   body.x=3 head.x=4 *arm.z=5 beard.x=-6
clip throw 1.93
 0    @calm
 .22  @calm body.y=28 armR.x=-150 armR.z=-30 head.y=-20
 .30  @calm body.y=34 body.x=-8 armR.x=-170 armR.z=-24 head.y=-26
 .38  @calm body.y=-26 body.x=20 armR.x=-56 fistR.x=20 head.y=16 beard.x=-24
 .50  @calm body.y=-28 armL.x=-150 armL.z=30 head.y=20
 .58  @calm body.y=-34 body.x=-8 armL.x=-170 armL.z=24 head.y=26
 .655 @calm body.y=26 body.x=20 armL.x=-56 fistL.x=20 head.y=-16 beard.x=-24
 1    @calm
clip launch 1.00
 0    @calm
 .25  @calm body.x=16 *arm.z=-10 *arm.x=-40
 .45  @calm body.x=-16 *arm.z=100 head.x=-20 beard.x=-30
 .75  @calm body.x=-14 *arm.z=106 head.x=-18
 1    @calm
clip hurt 0.50
 0    @calm
 .25  @calm body.x=-14 head.x=-14 head.z=10 *arm.z=40 beard.x=-30
 1    @calm
clip death 1.8
 0    @calm
 .15  @calm body.x=-14 head.x=-20 *arm.z=70
 .35  @calm body.z=6 head.z=14 *arm.z=30
 .50  @calm body.z=-6 head.z=-14 *arm.z=20
 .75  @calm body.x=16 head.x=34 *arm.x=-20 body.ty=-.3 beard.x=-40
 1    @calm body.x=26 head.x=44 *arm.x=-34 body.ty=-.55 beard.x=-50
'''

TREE = {
    'root': (None, (0, 0, 0)), 'trunk': ('root', (0, .20, 0)), 'crown': ('trunk', (0, 2.25, 0)),
    'jaw': ('trunk', (0, 1.02, .50)),
    'armL': ('trunk', (.56, 1.70, .05)), 'foreL': ('armL', (1.25, 2.00, .15)),
    'armR': ('trunk', (-.56, 1.70, .05)), 'foreR': ('armR', (-1.25, 2.00, .15))}


def fig_tree():
    m = Model('fig_tree', TREE)
    trunk = m.add(blend(.16, tube([(0, -.05, 0), (0, .7, 0), (0, 1.5, 0), (0, 2.3, -.05)], [.78, .60, .56, .48]),
                        ball((0, 1.35, .20), (.52, .42, .42))) & above(0), BARK, 'trunk', 330, OAK)
    for k in range(7):                                 # roots
        a = math.radians(-120 + 40 * k)
        way = [(.46 * math.sin(a), .42, .46 * math.cos(a)), (.90 * math.sin(a), .14, .90 * math.cos(a)),
               (1.30 * math.sin(a), .03, 1.30 * math.cos(a))]
        m.add(rod(way, [.23, .15, .03], 6, 1), BARK, 'root', top=OAK)
    eyes(m, trunk, .23, 1.52, .150, 'trunk', '#6fae1e', '#e8ff9a')
    scowl(m, trunk, .23, 1.52, .150, '#3a2014', 'trunk', slope=.35)
    m.add(put(lathe([(.075, 0), (.05, .14), (0, .24)], 6), (0, 1.30, .60), (78, 0, 0)), OAK, 'trunk')
    m.decal([(.30, 1.14), (.12, 1.08), (0, 1.12), (-.12, 1.08), (-.30, 1.14), (-.22, .86), (-.08, .80), (0, .86),
             (.10, .80), (.22, .86)], trunk, HOLLOW, 'trunk', .02)
    m.add(blend(.20, ball((0, 2.72, 0), (1.02, .56, .90)), ball((.62, 2.55, .25), .46), ball((-.64, 2.60, .20), .48),
                ball((.05, 3.15, -.05), .56)), CROWN, 'crown', 360, LIME)
    for x, y, z in ((.62, 2.38, .66), (-.50, 2.42, .72), (.10, 2.62, .86), (-.92, 2.66, .40), (.94, 2.78, .34)):
        m.add(ball((x, y, z), (.11, .13, .11)), FRUIT, 'crown', 36, ROSE)
    for s, side in SIDES:
        m.add(rod([(s * .40, 1.66, .05), (s * .90, 1.72, .10), (s * 1.26, 2.02, .15)], [.20, .16, .13], 7, 2), BARK,
              'arm' + side, top=OAK)
        for turn, length in ((-28, .46), (6, .58), (40, .44)):
            a = math.radians(turn)
            tip = (s * (1.26 + length * math.sin(a + .4)), 2.0 + length * math.cos(a + .4), .34)
            m.add(rod([(s * 1.24, 1.98, .14), tip], [.105, .02], 5, 1), OAK, 'fore' + side)
        m.add(ball((s * 1.02, 2.06, .06), (.24, .16, .22)), CROWN, 'arm' + side, 50, LIME)
    return m


TREE_CLIPS = '''
pose calm trunk.x=0 trunk.y=0 trunk.z=0 crown.x=0 crown.y=0 crown.z=0 crown.s=1 *arm.x=0 *arm.y=0 *arm.z=0 *fore.x=0 *fore.z=0

clip stand 2.4 loop
 0    @calm crown.z=-2
 .5   trunk.z=2 crown.z=3 crown.s=1.02 *arm.z=8 *fore.x=10
clip rise 2.2
 0    @calm trunk.ty=-3.6 *arm.z=-60 crown.s=.5
 .35  trunk.ty=-.4 crown.s=.7
 .50  @calm trunk.ty=.10 trunk.x=-8 *arm.z=30 crown.s=1.10
 .62  trunk.ty=0 crown.s=.96
 .74  @calm trunk.x=10 *arm.x=40 *arm.z=10 crown.z=8
 .86  @calm crown.z=-8
 1    @calm
clip attack 1.60
 0    @calm
 .30  @calm trunk.x=-14 *arm.z=44 *arm.x=-20 crown.x=-8
 .42  @calm trunk.x=22 *arm.x=90 *arm.z=-10 *fore.x=30 crown.x=14 crown.s=1.05
 .60  @calm trunk.x=20 *arm.x=84 crown.x=6
 1    @calm
clip hurt 0.50
 0    @calm
 .25  @calm trunk.x=-14 trunk.z=6 crown.z=10 *arm.z=30 crown.s=.95
 .6   crown.z=-6 trunk.z=-3
 1    @calm
clip death 2.0
 0    @calm
 .15  @calm trunk.x=-14 *arm.z=50 crown.s=1.06
 .35  @calm trunk.z=8 crown.z=12 *arm.z=20
 .50  @calm trunk.z=-8 crown.z=-14 *arm.z=-10
 .75  @calm trunk.x=10 crown.x=20 *arm.z=-60 crown.s=.8
 1    @calm trunk.x=16 crown.x=26 *arm.z=-74 *fore.z=-20 crown.s=.6
'''

SPROUT = {
    'root': (None, (0, 0, 0)), 'body': ('root', (0, .30, 0)), 'leaf': ('body', (0, .98, 0)),
    'armL': ('body', (.26, .56, 0)), 'armR': ('body', (-.26, .56, 0)), 'legL': ('body', (.13, .24, 0)),
    'legR': ('body', (-.13, .24, 0))}


def sprout():
    m = Model('sprout', SPROUT)
    seed = m.add(blend(.08, ball((0, .56, 0), (.32, .33, .28)), ball((0, .86, 0), (.13, .14, .12))), BARK, 'body', 240,
                 OAK)
    eyes(m, seed, .125, .62, .088, 'body', '#6fae1e', '#e8ff9a')
    scowl(m, seed, .125, .62, .088, '#3a2014', 'body')
    m.decal([(.10, .46), (0, .44), (-.10, .46), (-.06, .39), (0, .375), (.06, .39)], seed, HOLLOW, 'body', .010, 1)
    for s, side in SIDES:
        m.add(put(blade([(.03, 0), (.14, .20), (.10, .36), (0, .48)], .03), (s * .02, .96, 0), (-8, 0, -s * 46)), CROWN,
              'leaf', top=LIME)
        m.add(rod([(s * .26, .58, 0), (s * .42, .50, .05), (s * .46, .34, .12)], [.055, .045, .012], 5, 2), BARK,
              'arm' + side, top=OAK)
        m.add(rod([(s * .12, .30, 0), (s * .15, .14, 0), (s * .15, .05, .12)], [.075, .065, .05], 6, 2), BARK,
              'leg' + side, top=OAK)
    return m


SPROUT_CLIPS = '''
pose calm body.ty=0 body.tz=0 body.x=0 body.y=0 body.z=0 leaf.x=0 leaf.z=0 *arm.x=0 *arm.z=0 *leg.x=0

clip run 0.36 loop mirror
 0    @calm body.x=16 body.z=9 legL.x=-64 legR.x=54 *arm.z=70 leaf.x=-30
 .25  body.ty=.08 body.z=0 legL.x=-6 legR.x=-8 leaf.x=-10 *arm.z=90
clip rise 0.80
 0    @calm body.ty=-1.5 *arm.z=-30 leaf.x=-20
 .4   @calm body.ty=.30 *arm.z=110 leaf.x=30 body.y=180
 .7   @calm body.ty=-.06 body.y=360 *leg.x=-20 leaf.x=-20
 1    @calm body.y=360 body.x=10
clip attack 0.70
 0    @calm
 .3   @calm body.x=-24 *arm.x=-150 body.ty=.04
 .5   @calm body.x=40 body.tz=.14 *arm.x=-50 leaf.x=40
 .65  body.x=34 body.tz=.12
 1    @calm
clip left_hurt 0.40
 0    @calm
 .3   @calm body.z=30 body.y=30 *arm.z=90 leaf.z=-30
 1    @calm
clip right_hurt 0.40
 0    @calm
 .3   @calm body.z=-30 body.y=-30 *arm.z=90 leaf.z=30
 1    @calm
clip death1 0.70
 0    @calm
 .3   @calm body.ty=.40 body.x=-60 *arm.z=110 *leg.x=-30
 .7   @calm body.ty=-.02 body.x=-88 *arm.z=90 *leg.x=-50
 1    @calm body.ty=-.02 body.x=-88 *arm.z=84 *leg.x=-20 leaf.x=-10
clip death2 0.70
 0    @calm
 .4   @calm body.ty=.50 body.y=400 *arm.z=110 leaf.x=30
 1    @calm body.ty=-1.3 body.y=900 *arm.z=-20 leaf.x=0
'''
