"""The two old ones of the forest, and who helps them.

Panlao (磐老), a boulder with a garden on his head: throws stones at whoever treads on the moss.
Ronggu (榕姑), the fig tree: all who ever carved a heart into her bark are still on her list. Her sprouts run errands.
Before the throne both have put on all that they own.
"""
from typing import NamedTuple

from kit import *

from .forms import SIDES, scowl

ROCK, PALE, DARK, MOSS, LEAF, EMBER, SUN = '#6a5a7a', '#c8b8d0', '#3a3048', '#4f9a3e', '#b4ee5a', '#ff7a1e', '#ffd84a'
BARK, OAK, HOLLOW = '#6a4428', '#b8824a', '#2a1620'
CROWN, LIME, FRUIT, ROSE = '#2f8a4a', '#9be36a', '#e0356f', '#ff9ac0'
GOLD, SHINE, RUBY = '#e09a1e', '#ffe27a', '#ff2a5a'


class Stone(NamedTuple):
    rock: str
    pale: str
    dark: str
    moss: str
    leaf: str
    ember: str
    sun: str


class Wood(NamedTuple):
    bark: str
    oak: str
    crown: str
    lime: str
    fruit: str
    rose: str
    iris: str
    glint: str


AT_HOME = Stone(ROCK, PALE, DARK, MOSS, LEAF, EMBER, SUN)
AT_COURT = Stone('#2c2a52', '#7a78c8', '#12102c', '#7a1e8a', '#e070ff', '#1ec8ff', '#c8ffff')
IN_LEAF = Wood(BARK, OAK, CROWN, LIME, FRUIT, ROSE, '#6fae1e', '#e8ff9a')
IN_SILK = Wood('#3a2444', '#8a5a98', '#a01440', '#ff5a6a', '#ffb41e', '#fff0a0', '#ff2a5a', '#ffd0a0')


def _coronet(m, joint, at, radius, points, height, tilt=0):
    """A golden hoop with points and a ruby in each gap."""
    x, y, z = at
    m.add(put(lathe([(radius, 0), (radius * 1.08, .05), (radius * 1.10, height * .32), (radius * .98, height * .34), (radius * .92, .04), (radius, 0)], 14),
              at, (tilt, 0, 0)), GOLD, joint, top=SHINE)
    for k in range(points):
        a = 2 * math.pi * k / points
        out = x + radius * 1.04 * math.sin(a), y + height * .26, z + radius * 1.04 * math.cos(a)
        m.add(put(lathe([(height * .20, 0), (height * .13, height * .4), (0, height * .95)], 4, sharp=True), out, (0, math.degrees(a), 0)), GOLD, joint, top=SHINE)
        if k % 2 == 0:
            m.add(ball(np.add(out, (.07 * math.sin(a), -height * .06, .07 * math.cos(a))), height * .12), RUBY, joint, 30, ROSE)

ELDER = {
    'root': (None, (0, 0, 0)), 'body': ('root', (0, .30, 0)), 'head': ('body', (0, 1.45, .30)),
    'beard': ('head', (0, 1.42, .70)),
    'armL': ('body', (1.02, 1.40, .05)), 'fistL': ('armL', (1.38, .82, .20)),
    'armR': ('body', (-1.02, 1.40, .05)), 'fistR': ('armR', (-1.38, .82, .20))}


def _weathering(m, body, look):
    """Cracks that glow from an ember in his belly, and the stones and moss that have gathered round his foot."""
    m.add(put(lathe([(0, -.22), (.21, 0), (0, .22)], 6, sharp=True), (0, .62, .62)), look.ember, 'body', top=look.sun)
    for s, _ in SIDES:
        for crack in (((.14, .70), (.40, .82), (.46, 1.04), (.68, 1.16), (.72, 1.42)), ((.14, .56), (.34, .46), (.44, .54), (.64, .34))):
            line = [(s * x, y) for x, y in crack]
            for width, colour, lift in ((.12, look.dark, .025), (.055, look.ember, .035)):
                m.stroke(line, [width] * (len(line) - 1) + [width * .2], body, colour, 'body', lift)
        m.add(ball((s * .60, .10, .56), (.30, .15, .18)), look.moss, 'body', 36, look.leaf)
    for x, z, size in ((-.92, .50, .26), (-.22, .76, .17), (.26, .78, .13), (.94, .46, .23)):
        m.add(put(lathe([(size, 0), (size * .8, size * .9), (0, size * 1.3)], 5, sharp=True), (x, 0, z), (0, 90 * x, 0)), look.rock, 'root', top=look.pale)


def stone_elder(look=AT_HOME):
    m = Model('stone_elder', ELDER)
    royal = look == AT_COURT
    body = m.add(blend(.14, box((0, 1.05, 0), (.98, .62, .66), .26), box((0, .42, .02), (.80, .42, .60), .20)) & above(0),
                 look.rock, 'body', 260, look.pale)
    _weathering(m, body, look)
    skull = m.add(blend(.10, box((0, 1.82, .30), (.56, .38, .44), .17), box((0, 1.60, .52), (.40, .16, .34), .12)),
                  look.rock, 'head', 240, look.pale, ao=.5)
    eyes(m, skull, .23, 1.86, .150, 'head', look.ember, look.sun)
    scowl(m, skull, .23, 1.86, .155, look.moss, slope=.55 if royal else .18)
    for x, length in ((-.26, .42), (-.09, .62), (.09, .66), (.26, .44)):           # a beard of moss
        m.add(put(blade([(.13, 0), (.10, length * .5), (0, length)], .08), (x, 1.56, .80 - abs(x) * .3), (12, 0, 180)),
              look.moss, 'beard', top=look.leaf)
    m.add(ball((0, 2.19, .22), (.50, .10, .40)), look.moss, 'head', 70, look.leaf)
    if royal:
        _coronet(m, 'head', (0, 2.16, .24), .50, 8, .62)
        for s, side in SIDES:                          # horns of stone on his shoulders
            for x, size, lean in ((.86, .34, 8), (1.12, .46, 24), (1.36, .32, 44)):
                m.add(put(lathe([(size * .40, 0), (size * .26, size * .7), (0, size * 1.7)], 5, sharp=True), (s * x, 1.66, 0), (0, 0, -s * lean)), GOLD,
                      'arm' + side, top=SHINE)
        return _arms(m, look)
    m.add(rod([(.08, 2.2, .15), (.12, 2.5, .1), (.08, 2.72, .1)], [.075, .06, .05], 6, 1), BARK, 'head', top=OAK)
    m.add(blend(.10, ball((.08, 2.90, .10), (.36, .27, .34)), ball((-.12, 2.80, .18), .20)), CROWN, 'head', 130, LIME)
    return _arms(m, look)


def _arms(m, look):
    for s, side in SIDES:
        m.add(blend(.08, ball((s * 1.06, 1.42, .04), (.36, .34, .36)),
                    box((s * 1.26, 1.08, .12), (.17, .24, .18), .07)), look.rock, 'arm' + side, 110, look.pale)
        m.add(ball((s * 1.08, 1.72, .02), (.29, .10, .30)), look.moss, 'arm' + side, 50, look.leaf)
        m.add(blend(.06, box((s * 1.42, .60, .24), (.30, .32, .30), .12),
                    box((s * 1.42, .36, .30), (.33, .15, .33), .10)), look.rock, 'fist' + side, 110, look.pale)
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
 0    @calm body.x=-18 body.y=10 head.x=-22 head.z=16 *arm.z=60 beard.x=-40 body.s=.95
 .2   @calm body.x=-18 body.y=10 head.x=-22 head.z=16 *arm.z=60 beard.x=-40 body.s=.95
 .5   @calm body.x=4 head.x=6 head.z=-4 *arm.z=16 beard.x=10 body.s=1.02
 1    @calm body.s=1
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


def fig_tree(look=IN_LEAF):
    m = Model('fig_tree', TREE)
    royal = look == IN_SILK
    trunk = m.add(blend(.16, tube([(0, -.05, 0), (0, .7, 0), (0, 1.5, 0), (0, 2.3, -.05)], [.78, .60, .56, .48]),
                        ball((0, 1.35, .20), (.52, .42, .42))) & above(0), look.bark, 'trunk', 330, look.oak)
    for k in range(7):                                 # roots
        a = math.radians(-120 + 40 * k)
        way = [(.46 * math.sin(a), .42, .46 * math.cos(a)), (.90 * math.sin(a), .14, .90 * math.cos(a)),
               (1.30 * math.sin(a), .03, 1.30 * math.cos(a))]
        m.add(rod(way, [.23, .15, .03], 6, 1), look.bark, 'root', top=look.oak)
    eyes(m, trunk, .23, 1.52, .150, 'trunk', look.iris, look.glint)
    scowl(m, trunk, .23, 1.52, .150, '#3a2014', 'trunk', slope=.35)
    m.add(put(lathe([(.075, 0), (.05, .14), (0, .24)], 6), (0, 1.30, .60), (78, 0, 0)), look.oak, 'trunk')
    m.decal([(.30, 1.14), (.12, 1.08), (0, 1.12), (-.12, 1.08), (-.30, 1.14), (-.22, .86), (-.08, .80), (0, .86),
             (.10, .80), (.22, .86)], trunk, HOLLOW, 'trunk', .02)
    m.add(blend(.20, ball((0, 2.72, 0), (1.02, .56, .90)), ball((.62, 2.55, .25), .46), ball((-.64, 2.60, .20), .48),
                ball((.05, 3.15, -.05), .56)), look.crown, 'crown', 360, look.lime)
    for x, y, z in ((.62, 2.38, .66), (-.50, 2.42, .72), (.10, 2.62, .86), (-.92, 2.66, .40), (.94, 2.78, .34)):
        m.add(ball((x, y, z), (.11, .13, .11)), look.fruit, 'crown', 36, look.rose)
    if royal:
        _coronet(m, 'crown', (0, 2.62, .10), .98, 10, .50)
        for k in range(9):                             # her leaves stand up like flames
            a = 2 * math.pi * k / 9
            m.add(put(lathe([(.24, 0), (.20, .35), (0, .86)], 5, sharp=True), (.58 * math.sin(a), 2.92, .50 * math.cos(a)),
                      (24 * math.cos(a), 0, -24 * math.sin(a))), look.crown, 'crown', top=look.lime)
    for s, side in SIDES:
        m.add(rod([(s * .40, 1.66, .05), (s * .90, 1.72, .10), (s * 1.26, 2.02, .15)], [.20, .16, .13], 7, 2), look.bark,
              'arm' + side, top=look.oak)
        for turn, length in ((-28, .46), (6, .58), (40, .44)):
            a = math.radians(turn)
            tip = (s * (1.26 + length * math.sin(a + .4)), 2.0 + length * math.cos(a + .4), .34)
            m.add(rod([(s * 1.24, 1.98, .14), tip], [.105, .02], 5, 1), look.oak, 'fore' + side)
        m.add(ball((s * 1.02, 2.06, .06), (.24, .16, .22)), look.crown, 'arm' + side, 50, look.lime)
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
 0    @calm trunk.x=-18 trunk.z=8 crown.x=-8 crown.z=14 *arm.z=46 crown.s=.90
 .2   @calm trunk.x=-18 trunk.z=8 crown.x=-8 crown.z=14 *arm.z=46 crown.s=.90
 .6   @calm trunk.x=3 trunk.z=-4 crown.z=-8 crown.s=1.05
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
clip attack 0.80
 0    @calm
 .125 @calm body.x=-30 *arm.x=-160 *arm.z=20 body.ty=.04 leaf.x=-30 body.s=1.10
 .375 @calm body.x=-36 *arm.x=-170 *arm.z=26 body.ty=.06 leaf.x=-36 body.s=1.16
 .5   @calm body.x=44 body.tz=.18 *arm.x=-50 leaf.x=40 body.s=1
 .65  body.x=38 body.tz=.16
 1    @calm
clip left_hurt 0.40
 0    @calm body.z=38 body.y=30 *arm.z=110 leaf.z=-40 body.s=.9
 .25  @calm body.z=38 body.y=30 *arm.z=110 leaf.z=-40 body.s=.9
 .6   @calm body.z=-8 body.s=1.04
 1    @calm body.s=1
clip right_hurt 0.40
 0    @calm body.z=-38 body.y=-30 *arm.z=110 leaf.z=40 body.s=.9
 .25  @calm body.z=-38 body.y=-30 *arm.z=110 leaf.z=40 body.s=.9
 .6   @calm body.z=7 body.s=1.04
 1    @calm body.s=1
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
