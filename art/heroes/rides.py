"""What heroes sit in and stand on: the mech, and the mount with its two guns."""
from kit import *

from .body import SIDES

MECH = {'root': (None, (0, 0, 0)), 'hips': ('root', (0, .78, 0)), 'chest': ('hips', (0, .98, 0)),
        'Player': ('chest', (0, .93, -.02)),                           # the seated hero's feet are put here
        'armL': ('chest', (.74, 1.42, 0)), 'foreL': ('armL', (.92, 1.02, .05)), 'fistL': ('foreL', (.95, .66, .12)),
        'armR': ('chest', (-.74, 1.42, 0)), 'foreR': ('armR', (-.92, 1.02, .05)), 'fistR': ('foreR', (-.95, .66, .12)),
        'legL': ('hips', (.32, .74, 0)), 'shinL': ('legL', (.36, .42, .04)),
        'legR': ('hips', (-.32, .74, 0)), 'shinR': ('legR', (-.36, .42, .04))}
RED, FLAME, STEEL, PALE, DARK, CYAN, GOLD = '#d8352f', '#ff7a4a', '#8fa0b8', '#e4ebf4', '#2c3550', '#28c8e8', '#ffc83d'


def mech():
    """A walking armchair with fists."""
    m = Model('mech', MECH)
    _hull(m)
    for s, side in SIDES:
        _mech_arm(m, s, side)
        _mech_leg(m, s, side)
    return m


def _hull(m):
    shell = carve(.04, blend(.10, ball((0, 1.24, -.04), (.68, .50, .58)), box((0, 1.02, 0), (.44, .20, .40), .12)),
                  ball((0, 1.72, .06), (.42, .50, .42)))
    m.add(shell, RED, 'chest', 440, FLAME)
    m.add(put(lathe([(.40, -.02), (.46, .0), (.46, .05), (.40, .07)], 20), (0, 1.57, .06), (4, 0, 0), (1, 1, 1)),
          GOLD, 'chest')
    m.add(box((0, 1.14, .02), (.28, .06, .24), .05), DARK, 'chest', 60)
    m.add(box((0, 1.62, -.42), (.22, .30, .07), .06, (-8, 0, 0)), DARK, 'chest', 90, '#5a6a9a')
    for side in (1, -1):                               # two round lamps make it a face
        m.add(put(lathe([(.13, 0), (.15, .02), (.14, .07), (.10, .07), (0, .055)], 14), (side * .25, 1.20, .52),
                  (78, side * 18, 0)), GOLD, 'chest')
        m.add(put(lathe([(.095, 0), (.075, .03), (0, .04)], 12), (side * .262, 1.207, .580), (78, side * 18, 0)),
              CYAN, 'chest', top='#e0ffff')
        m.add(drum((side * .24, 1.30, -.62), .13, .22, .08, (12, 0, 0)), STEEL, 'chest', 120, PALE)
        m.add(put(lathe([(.06, .08), (.14, 0), (.12, 0), (.05, .06)], 10), (side * .24, 1.02, -.68), (12, 0, 0)),
              DARK, 'chest')
    m.add(put(plate([(-.16, .03), (-.12, -.06), (.12, -.06), (.16, .03)], .04, .015), (0, 1.00, .50)), DARK, 'chest')
    m.add(drum((0, .80, 0), .30, .10, .05), DARK, 'hips', 90, STEEL)


def _mech_arm(m, s, side):
    m.add(ball((s * .78, 1.44, 0), (.24, .22, .25)), RED, 'arm' + side, 170, FLAME)
    m.add(put(lathe([(.24, -.02), (.262, 0), (.262, .05), (.24, .07)], 14), (s * .79, 1.37, 0), (0, 0, s * 12)), GOLD,
          'arm' + side)
    m.add(tube([(s * .82, 1.36, 0), (s * .92, 1.02, .05)], .10), DARK, 'arm' + side, 60)
    m.add(drum((s * .94, .88, .08), .19, .20, .07, (-10, 0, s * 4), taper=.75), STEEL, 'fore' + side, 150, PALE)
    fist = blend(.04, box((s * .95, .58, .14), (.17, .14, .17), .08), box((s * .83, .60, .26), (.05, .07, .07), .035))
    m.add(fist, RED, 'fist' + side, 190, FLAME)
    for k in (-1, 0, 1):
        m.add(put(lathe([(.045, 0), (.045, .03), (0, .05)], 7), (s * .95 + k * .10, .56, .30), (90, 0, 0)), GOLD,
              'fist' + side)


def _mech_leg(m, s, side):
    m.add(tube([(s * .30, .76, 0), (s * .36, .42, .04)], .11), DARK, 'leg' + side, 60)
    m.add(ball((s * .36, .46, .08), (.15, .14, .15)), GOLD, 'shin' + side, 80, '#fff0a0')
    foot = blend(.07, drum((s * .37, .28, .02), .19, .16, .07, taper=.80),
                 box((s * .38, .10, .10), (.21, .11, .33), .09))
    m.add(foot & above(.004), RED, 'shin' + side, 230, FLAME)


MECH_CLIPS = '''
clip stand 1.6 loop
 0    hips.ty=0 chest.x=0 *arm.z=6 *arm.x=0 *fore.x=-20
 .5   hips.ty=-.03 chest.x=2 *arm.z=10 *fore.x=-26
clip skill 2.0
 0    hips.ty=0 chest.x=0 chest.y=0 *arm.x=0 *arm.z=6 *fore.x=-20 *leg.x=0 *shin.x=0
 .16  hips.ty=-.10 chest.x=14 *arm.x=34 *fore.x=-70 *leg.x=-26 *shin.x=28
 .28  hips.ty=.06 chest.x=-10 armL.x=-80 armR.x=40 foreL.x=-6 foreR.x=-80 chest.y=-24 *leg.x=0 *shin.x=0
 .40  armL.x=30 armR.x=-88 foreL.x=-80 foreR.x=-6 chest.y=26
 .52  armL.x=-88 armR.x=30 foreL.x=-6 foreR.x=-80 chest.y=-26
 .66  hips.ty=.14 chest.x=-18 chest.y=0 *arm.x=-160 *arm.z=0 *fore.x=-20 *leg.x=10
 .76  hips.ty=-.14 chest.x=30 *arm.x=-62 *fore.x=-4 *leg.x=-34 *shin.x=40
 .88  hips.ty=-.14 chest.x=28
 1    hips.ty=0 chest.x=0 *arm.x=0 *arm.z=6 *fore.x=-20 *leg.x=0 *shin.x=0
'''

MOUNT = {'root': (None, (0, 0, 0)), 'board': ('root', (0, .22, 0)), 'Player': ('board', (0, .30, .02)),
         'muzzleL': ('board', (.36, .27, .52)), 'muzzleR': ('board', (-.36, .27, .52))}


def mount():
    """A flying surfboard with a friendly shark's face and a gun at each side."""
    m = Model('mount', MOUNT)
    hull = tube([(0, .20, -.62), (0, .18, -.30), (0, .18, .20), (0, .22, .55), (0, .30, .78)],
                [.16, .28, .32, .24, .04], flat=((0, 1, 0), 2.9))
    m.add(hull, '#1f7ac8', 'board', 420, '#6ad0ff')
    m.add(put(lathe([(.16, 0), (.20, .012), (.16, .024)], 14), (0, .285, .02), (0, 0, 0), (1, 1, 1.5)), '#ffffff',
          'board')
    m.add(put(blade([(.16, 0), (.10, .16), (0, .34)], .03), (0, .24, -.50), (-28, 90, 0)), '#ff8a2a', 'board',
          top='#ffd25a')
    for s, side in SIDES:
        m.add(ball((s * .20, .275, .50), (.060, .050, .060)), '#ffffff', 'board', 60)
        m.add(ball((s * .222, .285, .545), (.030, .032, .026)), '#16102a', 'board', 40)
        m.add(drum((s * .36, .27, .20), .070, .17, .03, (90, 0, 0)), STEEL, 'board', 90, PALE)
        m.add(put(lathe([(.045, -.01), (.062, 0), (.062, .10), (.045, .11)], 10), (s * .36, .27, .41), (90, 0, 0)),
              GOLD, 'board')
        m.add(put(lathe([(0, 0), (.046, .002)], 10), (s * .36, .27, .515), (-90, 0, 0)), DARK, 'board')
        m.add(put(lathe([(.05, .06), (.10, 0), (.08, 0), (.04, .05)], 10), (s * .16, .19, -.62), (-90, 0, 0)), DARK,
              'board')
    return m


MOUNT_CLIPS = '''
clip stand 1.2 loop
 0    board.ty=0 board.x=-3 board.z=2
 .5   board.ty=.05 board.x=2 board.z=-2
clip fire 0.20
 0    board.tz=0 board.x=-3
 .3   board.tz=-.06 board.x=-8
 1    board.tz=0 board.x=-3
'''


def bullet():
    """What the mount's guns send after a target."""
    m = Model('bullet')
    m.add(put(lathe([(0, -.10), (.055, -.06), (.060, .04), (0, .14)], 8), (0, 0, 0), (90, 0, 0)), '#ff8a2a',
          top='#fff3a0')
    for turn in (0, 90, 180, 270):
        m.add(put(blade([(.022, 0), (.030, .03), (0, .09)], .008),
                  (.03 * math.sin(math.radians(turn)), .03 * math.cos(math.radians(turn)), -.06),
                  (-50, 0, -turn)), '#28c8e8')
    return m


def animated(maker, text):
    """The model with the clips of a pose text."""
    m = maker()
    m.animate(text)
    return m
