"""Jin (烬), king of cinders: sat on his hoard until the fire below it went out. Now he wants everybody's.

He rises from the ground to his belt. Two parts show his mood: `anger1` and `anger2`; hide what he doesn't feel.
The part `horn` breaks off in a fight and leaves a stump.
Fist and stone strike the hero on the left of the screen, breath and horns the one on the right. These clips end
in the blow: the game blends them into his stand. They and `skill` are short, because the player can only watch them.
"""
from kit import *

from .forms import SIDES, scowl

COAL, ASH, IRON, STEEL, LAVA, FIRE, GOLD, LIGHT, WINE = ('#3a2a4a', '#8a6a9a', '#4a4560', '#a8a2c8', '#ff5a14',
                                                         '#ffb02a', '#ffc42e', '#fff0a0', '#4a0f2a')

JOINTS = {
    'root': (None, (0, 0, 0)), 'chest': ('root', (0, .30, 0)), 'head': ('chest', (0, 1.95, .25)),
    'jaw': ('head', (0, 1.98, .50)),
    'crown': ('head', (0, 2.95, .15)),
    'armL': ('chest', (1.25, 1.70, .05)), 'foreL': ('armL', (1.85, 1.00, .30)), 'handL': ('foreL', (1.95, .45, .90)),
    'armR': ('chest', (-1.25, 1.70, .05)), 'foreR': ('armR', (-1.85, 1.00, .30)), 'handR': ('foreR', (-1.95, .45, .90))}


def cinder_king():
    m = Model('king', JOINTS)
    body = m.add(blend(.16, ball((0, 1.35, .0), (1.16, .66, .72)), ball((0, .55, 0), (.86, .62, .62))) & above(-.12),
                 COAL, 'chest', 340, ASH)
    for side in (1, -1):
        for crack, width in ((((.30, 1.84), (.50, 1.60), (.40, 1.42), (.62, 1.18)), .07),
                             (((.24, 1.30), (.36, 1.10), (.28, .92)), .05)):
            m.stroke([(side * x, y) for x, y in crack], [width * .3] + [width] * (len(crack) - 2) + [width * .2], body,
                     LAVA, 'chest', .03)
    m.add(put(lathe([(0, -.24), (.26, 0), (0, .24)], 6, sharp=True), (0, 1.36, .70)), LAVA, 'chest', top=LIGHT)
    m.add(put(lathe([(.80, 0), (.94, .04), (.94, .20), (.80, .24)], 16, sq=(1, .78)), (0, .36, 0)), GOLD, 'chest',
          top=LIGHT)
    for k in range(9):                                 # the ground that he broke
        a = math.radians(40 * k + 8)
        stone = lathe([(.30, -.15), (.24, .10 + .08 * (k % 3)), (0, .22 + .10 * (k % 3))], 5, sharp=True)
        m.add(put(stone, (1.08 * math.sin(a), 0, .84 * math.cos(a)), (0, 47 * k, 12)), IRON, 'root', top=STEEL)
    _head(m)
    for s, side in SIDES:
        _arm(m, s, side)
    _anger(m)
    m.piece = 'horn'
    m.add(rod([(.72, 2.66, .11), (.92, 2.72, .10), (1.02, 3.12, .22)], [.147, .13, .010], 7, 2), IRON, 'head', top=STEEL)
    return m


def _head(m):
    skull = m.add(blend(.10, ball((0, 2.45, .28), (.62, .54, .55)), ball((0, 2.20, .55), (.48, .24, .36))), COAL,
                  'head', 340, ASH, ao=.5)
    eyes(m, skull, .245, 2.47, .165, 'head', '#ff6a14', LIGHT)
    scowl(m, skull, .245, 2.47, .165, '#1e1228', slope=.42)
    m.add(ball((0, 2.10, .50), (.42, .14, .36)), WINE, 'head', 70)
    m.add(blend(.08, ball((0, 1.92, .56), (.50, .14, .40)), box((0, 1.80, .86), (.16, .16, .07), .05)), COAL, 'jaw',
          150, ASH)
    m.add(ball((0, 2.005, .58), (.40, .06, .32)), LAVA, 'jaw', 60, FIRE)
    for x, size, joint, y in ((-.34, .26, 'jaw', 2.0), (.34, .26, 'jaw', 2.0), (-.16, -.16, 'head', 2.13),
                              (.16, -.16, 'head', 2.13)):
        m.add(put(lathe([(.06, 0), (0, abs(size))], 5), (x, y, .92 - abs(x) * .40), (0, 0, 180 if size < 0 else 0)),
              '#fff6e0', joint)
    m.add(put(lathe([(.44, 0), (.50, .02), (.52, .20), (.45, .20)], 14, crease=20), (0, 2.82, .20), (-6, 0, 0)), GOLD,
          'crown', top=LIGHT)
    for k in range(7):
        a = k * 2 * math.pi / 7
        m.add(put(blade([(.15, 0), (.10, .12), (0, .38 + .10 * (k == 0))], .05),
                  (.48 * math.sin(a), 2.98, .20 + .48 * math.cos(a)), (0, math.degrees(a), 0)), GOLD, 'crown',
              top=LIGHT)
    m.add(rod([(-.48, 2.60, .12), (-.92, 2.72, .10), (-1.02, 3.12, .22)], [.17, .13, .010], 7, 2), IRON, 'head', top=STEEL)
    m.add(rod([(.48, 2.60, .12), (.74, 2.66, .11)], [.17, .14], 7, 2), IRON, 'head', top=STEEL)
    m.add(ball((.74, 2.66, .11), (.06, .12, .12)), LAVA, 'head', 30, FIRE)


def _arm(m, s, side):
    m.add(blend(.08, ball((s * 1.24, 1.72, .05), (.46, .42, .44)),
                tube([(s * 1.35, 1.6, .05), (s * 1.82, 1.05, .28)], [.30, .26])), COAL, 'arm' + side, 130, ASH)
    m.add(put(lathe([(.50, -.05), (.55, .02), (.40, .30), (0, .42)], 9, sharp=True), (s * 1.32, 1.78, .05),
              (0, 0, -s * 28)), IRON, 'arm' + side, top=STEEL)
    for k, turn in ((0, 10), (1, 44)):
        m.add(put(lathe([(.10, 0), (0, .34)], 5), (s * (1.42 + .20 * k), 2.10 - .16 * k, .05), (0, 0, -s * turn)), GOLD,
              'arm' + side, top=LIGHT)
    m.add(rod([(s * 1.80, 1.08, .25), (s * 1.92, .74, .55), (s * 1.95, .50, .84)], [.26, .31, .30], 8, 1), IRON,
          'fore' + side, top=STEEL)
    m.add(put(lathe([(.31, -.05), (.38, 0), (.38, .12), (.31, .16)], 10), (s * 1.93, .64, .66), (52, 0, 0)), GOLD,
          'fore' + side, top=LIGHT)
    m.add(blend(.07, box((s * 1.96, .36, 1.02), (.36, .32, .32), .15),
                box((s * 1.66, .36, 1.12), (.12, .14, .20), .08)), COAL, 'hand' + side, 130, ASH)
    for k in range(3):
        m.add(put(lathe([(.11, 0), (0, .18)], 5), (s * 1.96 + (k - 1) * .22, .50, 1.30), (62, 0, 0)), LAVA,
              'hand' + side, top=FIRE)


def _anger(m):
    """Flames that come with the first and the second bad mood."""
    for piece, places in (('anger1', ((.95, 2.20, -.10, .70), (1.55, 2.05, -.05, .60))),
                          ('anger2', ((.60, 2.35, -.25, 1.10), (1.10, 2.25, -.20, 1.20), (1.65, 2.05, -.10, .90),
                                      (.20, 2.75, -.40, 1.25)))):
        m.piece = piece
        m.mark(outline=False, glow=True)
        for x, y, z, size in places:
            for s in (1, -1):
                flame = lathe([(0, -.10), (size * .24, size * .14), (size * .16, size * .46), (0, size)], 6, crease=60)
                m.add(put(flame, (s * x, y, z), (-14, 0, -s * 12)), LAVA, 'chest', top=LIGHT, ao=0)


CLIPS = '''
pose calm chest.x=0 chest.y=0 chest.z=0 chest.ty=0 chest.tz=0 chest.s=1 head.x=0 head.y=0 head.z=0 jaw.x=0 crown.ty=0 crown.z=0 *arm.x=0 *arm.y=0 *arm.z=0 *fore.x=0 *fore.y=0 *fore.z=0 *hand.x=0
pose wide @calm chest.x=-14 head.x=-16 jaw.x=22 *arm.z=50 *fore.x=-40
pose slam @calm chest.x=34 head.x=-28 jaw.x=22 chest.tz=.20
pose fist @calm chest.y=-30 chest.x=-14 armR.z=-164 armR.x=-8 foreR.x=-14 head.y=18 jaw.x=26 armL.z=26
pose breath @calm chest.x=-20 chest.y=14 chest.s=1.08 chest.ty=.2 head.x=8 head.y=6 jaw.x=44 *arm.z=70 *arm.x=16 *fore.x=-70
pose stone @calm chest.x=-12 chest.y=-8 chest.ty=.3 head.x=10 *arm.x=-10 *arm.z=172 *fore.x=0 *fore.z=24 jaw.x=34
pose horns @calm chest.x=18 chest.y=12 chest.tz=-.6 chest.ty=.4 head.x=30 head.y=4 jaw.x=6 *arm.z=96 *arm.x=54 *fore.x=-20

clip stand 2.4 loop
 0    @calm
 .5   chest.x=3 chest.ty=.05 head.x=3 *arm.z=4 *fore.x=-6 jaw.x=5
clip stand_angry 1.4 loop
 0    @calm chest.x=12 head.x=-10 *arm.z=14 *fore.x=-26 jaw.x=8
 .25  chest.z=3 head.z=5
 .5   chest.ty=.08 chest.x=8 *arm.z=22 *fore.x=-34 jaw.x=18
 .75  chest.z=-3 head.z=-5
clip fist_start 0.12
 0    @calm
 .30  @calm chest.y=-20 chest.x=-8 armR.z=-120 foreR.x=-40 head.y=10 jaw.x=14
 1    @fist
clip fist_hit 0.38
 0    @fist
 .12  @slam chest.y=24 armR.x=-20 armR.z=20 foreR.x=10 armL.z=30 armL.x=20
 1    @slam chest.y=22 armR.x=-16 armR.z=18 armL.z=26
clip fist_miss 0.42
 0    @fist
 .13  @calm chest.y=-50 chest.x=-24 armR.x=-60 armR.z=-90 foreR.x=-60 head.x=-20 head.z=-14 jaw.x=34 crown.ty=.35 crown.z=16
 1    @calm chest.y=-30 chest.x=-16 armR.z=-60 head.z=12 head.x=-10 jaw.x=20 crown.ty=0
clip breath_start 0.13
 0    @calm
 .35  @calm chest.x=12 chest.y=8 head.x=14 *arm.z=20 *fore.x=-30
 1    @breath
clip breath_hit 0.46
 0    @breath
 .12  @calm chest.x=26 chest.y=12 chest.tz=.3 head.x=-4 head.y=4 jaw.x=46 *arm.x=46 *arm.z=40 *fore.x=-30
 1    @calm chest.x=30 chest.y=16 chest.tz=.3 head.x=-8 head.y=6 jaw.x=42 *arm.x=50 *arm.z=44 *fore.x=-30
clip breath_miss 0.46
 0    @breath
 .12  @calm chest.x=-30 chest.y=-10 chest.s=1 head.x=-40 head.z=10 jaw.x=4 *arm.x=-50 *arm.z=30 *fore.x=-80 crown.ty=.30 crown.z=-14
 .48  @calm chest.x=22 head.x=20 jaw.x=40 *arm.x=-20 *fore.x=-50 crown.ty=0
 .66  @calm chest.x=8 head.x=4 jaw.x=8 *arm.x=-20 *fore.x=-50
 1    @calm chest.x=22 head.x=20 jaw.x=40 *arm.x=-20 *fore.x=-50
clip hurt 0.50
 0    @calm chest.x=-20 chest.tz=-.20 head.x=-18 head.z=14 jaw.x=32 *arm.z=32 crown.ty=.06
 .2   @calm chest.x=-20 chest.tz=-.20 head.x=-18 head.z=14 jaw.x=32 *arm.z=32 crown.ty=.20
 .5   @calm chest.x=-6 head.z=-6 jaw.x=10
 1    @calm
clip death 1.9
 0    @calm
 .08  @wide chest.x=-26 head.z=12 crown.ty=.30 jaw.x=34
 .18  @wide head.z=-14 crown.ty=0
 .28  @wide head.z=14 chest.z=6
 .38  @calm chest.x=20 head.x=24 *arm.z=10 *fore.x=-20
 .48  @wide chest.x=-20 *arm.x=-120 jaw.x=36 head.x=-26
 .58  @wide chest.x=-22 *arm.x=-130 jaw.x=36 chest.ty=-.3
 .74  @calm chest.x=10 head.x=-30 *arm.x=-140 *arm.z=20 chest.ty=-1.6 jaw.x=30 crown.ty=.1
 .86  @calm chest.ty=-2.7 head.x=-30 *arm.x=-150 *arm.z=16 crown.ty=.4 crown.z=0
 1    @calm chest.ty=-4.4 head.x=-30 *arm.x=-150 *arm.z=16 crown.ty=1.45 crown.z=14
clip laugh 1.4
 0    @calm
 .14  @wide head.x=-24 *arm.z=20 *fore.x=-60
 .24  @wide chest.ty=.12 jaw.x=34 head.x=-28 *arm.z=26 *fore.x=-66
 .34  @wide chest.ty=0 jaw.x=16 head.x=-20 *arm.z=20 *fore.x=-60
 .44  @wide chest.ty=.12 jaw.x=34 head.x=-28 *arm.z=26 *fore.x=-66
 .54  @wide chest.ty=0 jaw.x=16 head.x=-20 *arm.z=20 *fore.x=-60
 .64  @wide chest.ty=.12 jaw.x=34 head.x=-28 *arm.z=26 *fore.x=-66
 .74  @wide chest.ty=0 jaw.x=16 head.x=-20
 1    @calm
clip skill 0.7
 0    @calm
 .40  @wide *arm.x=-120 *arm.z=40 chest.x=-20 jaw.x=30
 .79  @wide *arm.x=-150 *arm.z=30 chest.x=-26 jaw.x=36 chest.ty=.15
 .92  @slam *arm.x=-24 *arm.z=4 chest.x=40 *fore.x=14
 1    @slam *arm.x=-20 chest.x=36
clip stone_start 0.15
 0    @calm
 .30  @calm chest.x=34 chest.ty=-.3 head.x=-10 *arm.x=-30 *arm.z=-6 *fore.x=-10
 .75  @calm chest.x=-6 head.x=0 *arm.x=-30 *arm.z=150 *fore.x=0 *fore.z=24 jaw.x=20
 1    @stone
clip stone_hit 0.42
 0    @stone
 .11  @slam chest.y=-14 *arm.x=-70 *arm.z=-6 *fore.x=-10
 1    @slam chest.y=-14 *arm.x=-50 *arm.z=4 *fore.x=-10
clip stone_miss 0.46
 0    @stone
 .14  @calm chest.x=18 chest.ty=-.7 head.x=34 head.z=10 *arm.x=-150 *arm.z=40 *fore.x=-70 jaw.x=30 crown.ty=-.1
 .60  @calm chest.x=6 chest.ty=-.5 head.x=10 head.z=-16 *arm.z=30 jaw.x=10 crown.z=12
 1    @calm chest.x=6 chest.ty=-.2 head.x=10 head.z=14 *arm.z=20 jaw.x=10 crown.z=-10
clip horns_start 0.13
 0    @calm
 .40  @calm chest.x=-16 head.x=-20 chest.y=6 jaw.x=30 *arm.z=60 *fore.x=-60
 1    @horns
clip horns_hit 0.40
 0    @horns
 .10  @calm chest.x=46 chest.y=16 chest.tz=1.2 head.x=20 jaw.x=10 *arm.z=60 *arm.x=50 *fore.x=-20
 1    @calm chest.x=44 chest.y=16 chest.tz=1.1 head.x=10 jaw.x=20 *arm.z=50 *arm.x=50 *fore.x=-20
clip horns_miss 0.46
 0    @horns
 .13  @calm chest.x=-30 chest.tz=-.4 head.x=-40 jaw.x=34 *arm.z=80 *fore.x=-20 crown.ty=.5 crown.z=30
 .60  @calm chest.x=-6 chest.z=8 head.x=-6 head.z=20 jaw.x=14 *arm.z=24 crown.ty=.02 crown.z=18
 1    @calm chest.x=-2 chest.z=-6 head.z=-18 jaw.x=14 *arm.z=18 crown.z=-16 crown.ty=0
'''
