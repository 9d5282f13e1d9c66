"""Stone man: once a guardian at the roadside. Moss grew over the sign that said whom to let through, so nobody passes.

What is left of him is a model of its own, `rubble`: the clip "break" lets him fall apart, backwards he rises from it.
It takes his place at the blow that kills him, so his clip "death" is a single pose.
"""
from kit import *

from .forms import SIDES, chunks, falling_apart, scowl

ROCK, PALE, DARK, MOSS, LEAF, EMBER, GLOW = '#2f6f80', '#9fdcd2', '#24505f', '#5fa82e', '#c4f05a', '#ff5a14', '#ffd84a'

JOINTS = {
    'root': (None, (0, 0, 0)), 'hips': ('root', (0, .42, 0)), 'chest': ('hips', (0, .62, 0)),
    'head': ('chest', (0, 1.06, .10)),
    'armL': ('chest', (.46, 1.06, 0)), 'fistL': ('armL', (.60, .72, .02)),
    'armR': ('chest', (-.46, 1.06, 0)), 'fistR': ('armR', (-.60, .72, .02)),
    'legL': ('hips', (.20, .40, 0)), 'legR': ('hips', (-.20, .40, 0))}


def stone_man():
    m = Model('stone_man', JOINTS)
    body = m.add(blend(.08, box((0, .90, -.02), (.44, .28, .32), .13), box((0, .60, 0), (.32, .18, .26), .10)), ROCK,
                 'chest', 190, PALE)
    m.stroke([(-.34, 1.00), (-.20, .88), (-.25, .74), (-.10, .62)], [.02, .065, .058, .014], body, EMBER, 'chest', .008)
    m.stroke([(.36, .78), (.24, .84), (.20, .98)], [.016, .060, .014], body, EMBER, 'chest', .008)
    m.add(put(lathe([(0, -.10), (.115, 0), (0, .10)], 6, sharp=True), (0, .84, .27), (0, 0, 0)), EMBER, 'chest',
          top=GLOW)
    _head(m)
    for s, side in SIDES:
        m.add(blend(.05, ball((s * .50, 1.10, 0), (.20, .18, .21)), box((s * .55, .86, 0), (.10, .14, .11), .05)), ROCK,
              'arm' + side, 90, PALE)
        m.add(ball((s * .52, 1.22, -.01), (.165, .075, .175)), MOSS, 'arm' + side, 44, LEAF)
        m.add(blend(.04, box((s * .62, .52, .03), (.185, .20, .19), .07, (0, 0, s * 6)),
                    box((s * .62, .36, .05), (.20, .10, .205), .06)), ROCK, 'fist' + side, 104, PALE)
        m.add(put(lathe([(.17, 0), (.205, .02), (.205, .07), (.17, .09)], 9), (s * .61, .66, .02), (0, 0, s * 6)),
              EMBER, 'fist' + side, top=GLOW)
        m.add(blend(.04, box((s * .21, .26, 0), (.13, .16, .14), .05),
                    box((s * .22, .09, .05), (.17, .095, .22), .055)), DARK, 'leg' + side, 84, ROCK)
    return m


def _head(m):
    skull = m.add(blend(.05, box((0, 1.30, .10), (.285, .235, .25), .11), box((0, 1.14, .17), (.235, .10, .22), .07)),
                  ROCK, 'head', 210, PALE, ao=.5)
    eyes(m, skull, .118, 1.300, .078, 'head', '#ff8a1e', GLOW)
    scowl(m, skull, .118, 1.300, .080, DARK, slope=.35)
    m.stroke([(-.15, 1.115), (-.08, 1.145), (-.02, 1.120), (.05, 1.148), (.15, 1.118)], [.02, .038, .034, .038, .02],
             skull, '#2a2238', 'head', .008)
    m.add(ball((-.05, 1.525, .05), (.20, .055, .17)), MOSS, 'head', 60, LEAF)
    for x, tilt, size in ((-.10, 26, .16), (-.03, -18, .20)):
        m.add(put(blade([(.006, 0), (.045, size * .6), (0, size)], .010), (x, 1.55, .04), (0, 30, tilt)), LEAF, 'head',
              top='#d8ff8a')


CLIPS = '''
pose firm hips.ty=0 hips.x=0 hips.y=0 hips.z=0 chest.x=0 chest.y=0 chest.z=0 head.x=0 head.y=0 head.z=0 *arm.x=0 *arm.y=0 *arm.z=4 *fist.x=0 *fist.z=0 *leg.x=0 *leg.z=0
pose heavy @firm hips.ty=-.08 chest.x=22 head.x=-16 *arm.x=-20 *arm.z=16 *leg.x=-22
pose high @firm chest.x=-18 head.x=-6 *arm.x=-168 *arm.z=-4 *fist.x=-10

clip stand 1.8 loop
 0    @firm
 .5   chest.x=4 head.x=4 hips.ty=-.02 *arm.z=9 *fist.x=-8
clip run 0.62 loop mirror
 0    @firm hips.ty=-.02 hips.z=5 chest.x=16 chest.y=-14 head.x=-14 head.y=10 legL.x=-50 legR.x=44 armL.x=44 armR.x=-50 *arm.z=14 fistR.x=-30
 .25  hips.ty=.08 hips.z=0 chest.y=0 head.y=0 legL.x=-6 legR.x=-10 *arm.x=0
clip drop 0.70
 0    @high hips.x=-10 *leg.x=-30
 .85  @high hips.x=6 *leg.x=-46 *arm.x=-150
 .95  @heavy hips.ty=-.14 chest.x=34 *arm.x=-46 *leg.x=-34
 1    @heavy hips.ty=-.14 chest.x=30 *arm.x=-40 *leg.x=-34
clip ready 0.80
 0    @heavy hips.ty=-.14 chest.x=30 *arm.x=-40 *leg.x=-34
 .3   @firm chest.x=-14 head.x=-10 *arm.x=-30 *arm.z=70 *fist.x=-60
 .45  *arm.z=20 *arm.x=-56 *fist.x=-70 chest.x=0
 .60  *arm.z=60
 .75  *arm.z=20
 1    @firm chest.x=8
clip attack 0.90
 0    @firm chest.x=10 *arm.x=-40
 .167 @high hips.ty=.06 chest.x=-20 head.x=10 chest.s=1.06
 .444 @high hips.ty=.10 chest.x=-28 head.x=14 chest.s=1.09
 .60  @heavy chest.x=44 *arm.x=-66 *arm.z=0 hips.ty=-.12 head.x=-30 chest.s=1
 .76  chest.x=42 hips.ty=-.11
 1    @firm
clip hurt 0.45
 0    @firm hips.x=-22 chest.x=-24 chest.y=28 head.x=-24 head.y=-30 *arm.z=70 *arm.x=-24 hips.ty=.05 chest.s=.95
 .22  @firm hips.x=-22 chest.x=-24 chest.y=28 head.x=-24 head.y=-30 *arm.z=70 *arm.x=-24 hips.ty=.05 chest.s=.95
 .56  @firm hips.x=-6 chest.x=-4 chest.y=-6 head.x=4 *arm.z=30 chest.s=1.02
 1    @firm chest.x=6 chest.s=1
clip death 0.01
 0    @firm hips.x=-20 chest.x=-30 *arm.z=86 *arm.x=-24 head.x=-30 chest.s=.94
'''


def rubble():
    """The stone man's pieces where he stood, and how they come to lie."""
    places = [((0, .92, 0), .30), ((.24, .66, .06), .21), ((-.24, .66, .04), .21), ((0, 1.30, .10), .27),
              ((.50, 1.06, 0), .19), ((-.50, 1.06, 0), .19), ((.62, .46, .03), .21), ((-.62, .46, .03), .21),
              ((.21, .18, .04), .17), ((-.21, .18, .04), .17)]
    m = Model('rubble', chunks(places))
    for i, (place, size) in enumerate(places):
        stone = box(place, (size, size * .82, size * .9), size * .28, (11 * i, 37 * i, 7 * i))
        m.add(stone, ROCK, f'piece{i}', 44, PALE)
        if i in (3, 4, 5):
            m.add(ball(np.add(place, (0, size * .8, 0)), (size * .8, size * .3, size * .8)), MOSS, f'piece{i}', 36,
                  LEAF)
    m.add(put(lathe([(0, -.10), (.115, 0), (0, .10)], 6, sharp=True), (0, .90, .27)), EMBER, 'piece0', top=GLOW)
    m.animate(falling_apart('break', 1.1, places, wide=.55))
    return m
