"""Nianbao (年饱), the feast beast: sleeps all year and wakes on the one night when everybody cooks.
He can't bear two things: red paper and loud bangs. Nobody ever tried to ask him in.

In his clips he stands 2.2 m behind the origin: there is the hero's place when they fight.
"""
from kit import *

from .forms import SIDES, fin, scowl

RED, CORAL, GOLD, LIGHT, FLAME, CREAM, WINE, TEETH = ('#c81f2a', '#ff6a44', '#ffb41e', '#fff0a0', '#ff7a1e', '#ffe6b8',
                                                      '#5a1028', '#fffaf0')

JOINTS = {
    'root': (None, (0, 0, 0)), 'hips': ('root', (0, .80, 0)), 'chest': ('hips', (0, 1.15, .05)),
    'head': ('chest', (0, 1.85, .30)),
    'jaw': ('head', (0, 1.78, .38)), 'earL': ('head', (.66, 2.42, .15)), 'earR': ('head', (-.66, 2.42, .15)),
    'armL': ('chest', (.72, 1.62, .05)), 'foreL': ('armL', (1.02, 1.12, .10)), 'handL': ('foreL', (1.06, .62, .18)),
    'armR': ('chest', (-.72, 1.62, .05)), 'foreR': ('armR', (-1.02, 1.12, .10)), 'handR': ('foreR', (-1.06, .62, .18)),
    'legL': ('hips', (.38, .72, 0)), 'footL': ('legL', (.42, .20, .05)),
    'legR': ('hips', (-.38, .72, 0)), 'footR': ('legR', (-.42, .20, .05)),
    'tail': ('hips', (0, .90, -.50)), 'tail2': ('tail', (0, 1.20, -.95))}


def feast_beast():
    m = Model('feast_beast', JOINTS)
    body = m.add(blend(.18, ball((0, 1.38, .02), (.74, .56, .56)), ball((0, .92, 0), (.56, .40, .48))), RED,
                 ['hips', 'chest'], 350, CORAL)
    m.decal(oval(0, 1.12, .42, .37, 16), body, GOLD, 'chest', .026)
    m.decal(oval(0, 1.12, .35, .30, 16), body, CREAM, 'chest', .034)
    for side in (1, -1):                               # fur in curls, as it is painted on his pictures
        curl = [(.30, 1.62), (.46, 1.56), (.50, 1.42), (.40, 1.36), (.34, 1.44)]
        m.stroke([(side * x, y) for x, y in curl], [.02, .06, .07, .06, .02], body, GOLD, 'chest', .03)
    _head(m)
    _mane(m)
    for s, side in SIDES:
        _arm(m, s, side)
        _leg(m, s, side)
    for y, z, lean, size in ((1.66, -.40, 40, .30), (1.34, -.50, 62, .28), (1.02, -.46, 84, .24)):
        m.add(fin((0, y, z), lean, [(.05, 0), (size * .5, size * .4), (0, size * 1.3)]), GOLD, 'chest', top=LIGHT)
    m.add(rod([(0, .86, -.36), (0, .90, -.70), (0, 1.22, -.95), (0, 1.60, -.92)], [.17, .14, .11, .08], 10, 2), RED,
          ['tail', 'tail2'], top=CORAL)
    for turn, length in ((-38, .40), (0, .58), (38, .40)):
        m.add(put(blade([(.06, 0), (.15, length * .4), (0, length)], .07), (0, 1.55, -.92), (8, 0, turn)), GOLD,
              'tail2', top=LIGHT)
    return m


def _head(m):
    skull = m.add(blend(.12, ball((0, 2.28, .36), (.70, .52, .56)), ball((0, 2.10, .72), (.50, .22, .34))), RED, 'head',
                  340, CORAL, ao=.5)
    eyes(m, skull, .285, 2.36, .185, 'head', '#e8a01e', '#fff08a')
    scowl(m, skull, .285, 2.36, .19, WINE, slope=.35)
    for s, side in SIDES:                              # brows like flames
        for k, (x, y, turn, length) in enumerate(((.10, 2.62, 74, .30), (.22, 2.68, 46, .34), (.36, 2.70, 18, .30))):
            m.add(put(blade([(.07, 0), (.085, length * .4), (0, length)], .05), (s * x, y - .04, .80 - .10 * k),
                      (-10, 0, -s * turn)), GOLD, 'head', top=LIGHT)
        m.add(put(blade([(.10, 0), (.16, .14), (0, .42)], .06), (s * .60, 2.42, .20), (0, s * 30, -s * 62)), RED,
              'ear' + side, top=CORAL)
        m.add(rod([(s * .30, 2.70, .12), (s * .52, 2.98, .06), (s * .50, 3.28, -.12)], [.13, .09, .010], 7, 2), CREAM,
              'head', top=GOLD)
        m.add(put(blade([(.05, 0), (.06, .06), (0, .24)], .05), (s * .26, 1.96, .98), (-8, 0, 180)), TEETH, 'head')
    m.add(ball((0, 2.20, 1.06), (.15, .11, .10)), WINE, 'head', 80, '#a83050')
    m.add(put(lathe([(0, 0), (.15, .01), (.16, .05), (.11, .07), (0, .08)], 10), (0, 2.66, .78), (62, 0, 0)), '#28b0e8',
          'head', top='#d0f8ff')
    m.add(ball((0, 1.90, .56), (.43, .16, .36)), WINE, 'head', 110)                     # the throat
    m.add(blend(.06, ball((0, 1.68, .62), (.47, .13, .40)), ball((0, 1.70, .36), (.40, .17, .26))), RED, 'jaw', 180,
          CORAL)
    m.add(ball((0, 1.775, .64), (.39, .07, .33)), WINE, 'jaw', 80)
    m.add(ball((0, 1.82, .72), (.22, .06, .26)), '#ff6a80', 'jaw', 60)
    for x, size in ((-.37, .22), (-.20, .14), (.20, .14), (.37, .22)):
        m.add(put(lathe([(.060, 0), (0, size)], 5), (x, 1.78, .94 - abs(x) * .45)), TEETH, 'jaw')


def _mane(m):
    """Curls of fire round the face: from afar he is a burning sun."""
    for k in range(11):
        a = math.radians(-125 + 25 * k)
        reach = .98 + .12 * (k % 2)
        x, y = math.sin(a), math.cos(a)
        way = [(x * .50, 2.20 + y * .42, .06), (x * .78, 2.20 + y * .68, -.02),
               (x * reach, 2.20 + y * reach * .88 + .06, .10)]
        m.add(rod(way, [.20, .17, .02], 8, 2), GOLD if k % 2 else FLAME, 'head', top=LIGHT if k % 2 else GOLD)


def _arm(m, s, side):
    m.add(blend(.06, ball((s * .78, 1.60, .05), (.27, .27, .26)),
                tube([(s * .84, 1.5, .05), (s * 1.02, 1.12, .10)], [.21, .17])), RED, 'arm' + side, 150, CORAL)
    m.add(rod([(s * 1.00, 1.20, .08), (s * 1.05, .90, .13), (s * 1.06, .62, .18)], [.19, .19, .18], 12, 2), RED,
          'fore' + side, top=CORAL)
    m.add(put(lathe([(.20, 0), (.33, -.06), (.29, .10), (.18, .20)], 9, sharp=True), (s * 1.05, .74, .16)), GOLD,
          'fore' + side, top=LIGHT)
    m.add(ball((s * 1.07, .46, .24), (.27, .24, .29)), RED, 'hand' + side, 100, CORAL)
    for k in (-1, 0, 1):
        m.add(put(lathe([(.06, 0), (0, .20)], 5), (s * 1.07 + k * .15, .38, .46), (118, 0, 0)), TEETH, 'hand' + side)


def _leg(m, s, side):
    m.add(rod([(s * .34, .82, 0), (s * .42, .46, .03), (s * .42, .18, .04)], [.27, .22, .19], 8, 1), RED, 'leg' + side,
          top=CORAL)
    m.add(put(lathe([(.19, 0), (.30, -.05), (.27, .09), (.17, .17)], 9, sharp=True), (s * .42, .28, .04)), GOLD,
          'leg' + side, top=LIGHT)
    m.add(ball((s * .43, .12, .16), (.24, .15, .34)) & above(.004), RED, 'foot' + side, 100, CORAL)
    for k in (-1, 0, 1):
        m.add(put(lathe([(.055, 0), (0, .15)], 5), (s * .43 + k * .13, .07, .44 - .04 * abs(k)), (96, 0, 0)), TEETH,
              'foot' + side)


CLIPS = '''
pose calm hips.tx=0 hips.ty=0 hips.tz=-2.2 hips.x=0 hips.y=0 hips.z=0 chest.x=0 chest.y=0 chest.z=0 head.x=0 head.y=0 head.z=0 jaw.x=0 *arm.x=0 *arm.y=0 *arm.z=6 *fore.x=-14 *fore.z=0 *hand.x=0 *leg.x=0 *leg.z=0 *foot.x=0 *ear.z=0 tail.x=0 tail.y=0 tail2.x=0 tail2.y=0
pose crouch @calm hips.ty=-.22 hips.x=14 chest.x=16 head.x=-20 *arm.x=-20 *arm.z=20 *leg.x=-30 *foot.x=16
pose roar @calm chest.x=-20 head.x=-22 jaw.x=30 *arm.z=58 *arm.x=-14 *fore.x=-50 *ear.z=-16 tail.x=-20 tail2.x=-20
pose struck @calm chest.x=-28 head.x=-20 jaw.x=26 *arm.z=70 *arm.x=20 *fore.x=-40 hips.tz=-2.4 *ear.z=20
pose sits @calm hips.ty=-.34 hips.x=-12 chest.x=10 head.x=16 *leg.x=-74 *leg.z=14 *arm.z=14 *arm.x=10 jaw.x=18 *ear.z=26

clip stand 2.0 loop
 0    @calm tail.y=-16 tail2.y=-14
 .5   chest.x=5 head.x=-3 hips.ty=-.04 *arm.z=12 *fore.x=-22 jaw.x=8 tail.y=16 tail2.y=20 *ear.z=-6
clip action 3.0
 0    @roar hips.ty=5.0 *leg.x=-40
 .16  @roar hips.ty=.4 *leg.x=-20 *arm.z=110
 .20  @crouch hips.ty=-.36 chest.x=40 head.x=-30 *arm.x=-60 *leg.x=-46
 .34  @crouch hips.ty=-.30
 .46  @calm chest.x=10 head.x=16
 .58  @roar
 .62  @roar head.z=8 jaw.x=38
 .68  @roar head.z=-8 jaw.x=32
 .74  @roar head.z=8 jaw.x=38
 .80  @roar head.z=-6 jaw.x=30
 .92  @crouch
 1    @calm
clip enters 1.8
 0    @roar hips.ty=5.0 *leg.x=-40
 .27  @roar hips.ty=.4 *leg.x=-20 *arm.z=110
 .33  @crouch hips.ty=-.36 chest.x=40 head.x=-30 *arm.x=-60 *leg.x=-46
 .50  @crouch hips.ty=-.30
 .64  @roar
 .70  @roar head.z=8 jaw.x=38
 .78  @roar head.z=-8 jaw.x=32
 .86  @roar head.z=8 jaw.x=38
 1    @calm
clip qte 4.0
 0    @calm
 .12  @roar armR.z=-120 chest.y=-24
 .20  @crouch hips.tz=-2.0 chest.y=30 armR.x=-90 armR.z=-10 jaw.x=30
 .28  @crouch hips.tz=-2.05 chest.y=26 armR.x=-70
 .32  @struck chest.y=-40 head.z=16
 .40  @calm hips.tz=-2.3 chest.x=12
 .46  @roar armL.z=110 chest.y=24
 .50  @struck chest.y=40 head.z=-18 hips.tz=-2.5
 .60  @crouch hips.tz=-2.3
 .70  @roar hips.tz=-2.2
 .76  @roar *arm.z=110 *arm.x=-30
 .80  @struck hips.ty=-.30 chest.x=38 head.x=40 *arm.x=-30 *arm.z=40 hips.tz=-2.5
 .90  @crouch hips.ty=-.30 head.x=20 hips.tz=-2.4
 1    @calm
clip qte_dodge 3.0
 0    @calm
 .08  @roar armL.z=130 armL.x=-40 chest.y=24
 .17  @crouch hips.tz=-1.9 chest.y=-34 armL.x=-94 armL.z=-10 jaw.x=34
 .26  @crouch hips.tz=-2.0 chest.y=-26 armL.x=-60
 .36  @roar armR.z=-130 armR.x=-40 chest.y=-24
 .45  @crouch hips.tz=-1.9 chest.y=34 armR.x=-94 armR.z=10 jaw.x=34
 .60  @calm chest.x=14 hips.tz=-2.1
 .71  @calm chest.x=6 hips.tz=-2.1
 .76  @struck hips.tz=-2.9 hips.ty=.14 chest.x=-36
 .86  @crouch hips.tz=-2.8 head.x=20
 1    @calm
clip qte_finish 3.6
 0    @calm
 .16  @roar *arm.z=110
 .30  @crouch head.x=-40 jaw.x=20
 .50  @roar head.x=-50 *arm.x=-40 *arm.z=90
 .70  @roar head.x=-56 *arm.x=-60 *arm.z=100 jaw.x=36
 .735 @struck hips.ty=-.50 chest.x=46 head.x=50 *arm.x=-20 *arm.z=60 *leg.x=-50
 .80  @crouch hips.ty=-.40 chest.x=36 head.x=30
 .90  @crouch hips.ty=-.30 head.x=10 head.z=14
 1    @calm chest.x=10 head.x=14 hips.ty=-.06
clip failed 1.4
 0    @roar *arm.x=-150 *arm.z=20
 .13  @crouch hips.tz=-1.7 chest.x=44 *arm.x=-66 *arm.z=0 *fore.x=-6 jaw.x=34 head.x=-36
 .34  @crouch hips.tz=-1.8 chest.x=40 *arm.x=-60
 .54  @roar chest.x=-12 head.z=10 jaw.x=22
 .66  @roar chest.x=-12 head.z=-10 jaw.x=34
 .78  @roar chest.x=-12 head.z=10 jaw.x=22
 1    @calm
clip call 1.4
 0    @calm
 .12  @crouch
 .28  @roar armL.x=-60 armL.z=10 foreL.x=-100 armR.z=-60 head.x=-36
 .40  @roar armR.x=-60 armR.z=-10 foreR.x=-100 armL.z=60 foreL.x=-50 head.x=-36 jaw.x=40
 .52  @roar armL.x=-60 armL.z=10 foreL.x=-100 armR.z=-60 foreR.x=-50 head.x=-36
 .64  @roar armR.x=-60 armR.z=-10 foreR.x=-100 armL.z=60 foreL.x=-50 head.x=-36 jaw.x=40
 .84  @crouch
 1    @calm
clip dizzy 1.6
 0    @calm
 .2   @calm hips.z=10 chest.z=8 head.z=-20 *arm.z=30 hips.ty=-.05
 .42  @calm hips.z=-10 chest.z=-8 head.z=20 *arm.z=34 hips.ty=-.05 jaw.x=16
 .62  @calm hips.z=5 head.z=-16 *arm.z=40 chest.x=-10
 .76  @sits hips.ty=-.44
 .84  @sits hips.ty=-.28 head.z=14
 1    @sits
clip hurt 0.50
 0    @sits chest.x=-32 head.x=-24 head.z=20 *arm.z=84 jaw.x=40 chest.s=.95
 .2   @sits chest.x=-32 head.x=-24 head.z=20 *arm.z=84 jaw.x=40 chest.s=.95
 .5   @sits chest.x=-2 head.z=-12 *arm.z=40 chest.s=1.02
 1    @sits chest.s=1
clip death 2.4
 0    @calm chest.x=10 head.x=14 hips.ty=-.06
 .14  @roar head.z=14 *arm.z=80
 .26  @roar head.z=-14 *arm.z=50 hips.z=6
 .40  @crouch hips.z=-4 head.x=30
 .56  @calm hips.ty=-.30 hips.x=-50 chest.x=-10 head.x=-20 *arm.z=96 *leg.x=-30 jaw.x=30
 .66  @calm hips.ty=-.28 hips.x=-86 chest.x=-4 head.x=10 *arm.z=100 *leg.x=-20 jaw.x=30
 .72  hips.ty=-.20 *leg.x=-44
 .80  hips.ty=-.28 *leg.x=-14 *foot.x=0
 1    hips.x=-86 hips.ty=-.28 head.x=14 jaw.x=14
'''
