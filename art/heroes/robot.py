"""Ding (叮): built from a kettle, two radios and a dream of flying. Antenna, booster backpack, heart on a spring."""
from kit import *

from .body import SIDES
from .rig import rig

WHITE, PEARL, CYAN, ORANGE, DARK, METAL = '#b9c6da', '#e9eff7', '#28c8e8', '#ff8a2a', '#2c3550', '#8fa0b8'


def robot():
    m = Model('body', rig(hair=(0, 1.27, -.02), hair2=(0, 1.38, -.02), cape=(0, .60, -.16), cape2=(0, .40, -.24)))
    _head(m)
    _body(m)
    _limbs(m)
    _boosters(m)
    return m


def _head(m):
    shell = blend(.08, box((0, 1.0, -.01), (.30, .255, .275), .17), ball((0, 1.03, -.02), (.30, .28, .28)))
    m.add(shell, WHITE, 'head', 420, PEARL, ao=.5)
    glass = shell & box((0, .965, .25), (.225, .150, .2), .10)
    m.add(puff(glass, .010), DARK, 'head', 260, '#46547e', ao=0)
    screen = puff(shell, .010)
    for side in (1, -1):
        m.decal(oval(side * .100, .985, .040, .062, 14), screen, CYAN, 'head', .004)
        m.decal(oval(side * .100, .985, .029, .048, 12), screen, '#9af4ff', 'head', .006, 1)
        m.decal(oval(side * .112, 1.010, .012, .015, 8), screen, '#ffffff', 'head', .008, 1)
        m.decal(oval(side * .175, .905, .024, .012, 8), screen, '#ff7a9a', 'head', .005, 1)
        m.add(put(lathe([(.075, 0), (.090, .012), (.090, .040), (.060, .060), (0, .064)], 14),
                  (side * .285, 1.0, -.02), (0, 0, -90 * side)), ORANGE, 'head', top='#ffb45a')
    m.stroke([(-.042, .895), (-.020, .880), (0, .876), (.020, .880), (.042, .895)], [.006, .011, .012, .011, .006],
             screen, '#9af4ff', 'head', .006)
    m.add(put(lathe([(.055, 0), (.050, .02), (.018, .035), (.014, .13), (0, .13)], 10), (0, 1.275, -.02)), METAL,
          'hair')
    m.add(ball((0, 1.435, -.02), .052), ORANGE, 'hair', 80, '#ffd25a')
    m.add(sheet(_stripe(shell), 1, 9, .026), CYAN, 'head', top='#8ff0ff', ao=0)


def _stripe(shell):
    """From the antenna down the back of the head, lying on the shell."""
    def point(u, v):
        angle = math.radians(95 + 125 * v)                     # from the front over the top
        out = np.array([0, math.sin(angle), math.cos(angle)])
        place = np.array([.090 * (u - .5), 1.0, -.01]) + out * .5
        for _ in range(30):
            place = place - out * shell(place[None])[0] * .8
        return place

    return point


def _body(m):
    m.add(blend(.05, box((0, .60, 0), (.170, .125, .130), .08), drum((0, .475, 0), .150, .07, .04)),
          WHITE, ['hips', 'chest'], 230, PEARL)
    m.add(ring((0, .720, 0), .085, .030), DARK, 'chest', 120)
    m.add(put(lathe([(.078, 0), (.078, .016), (.060, .026), (0, .026)], 16), (0, .605, .122), (90, 0, 0)), DARK,
          'chest')
    heart = [(0, -.048), (.046, 0), (.040, .030), (.020, .036), (0, .020), (-.020, .036), (-.040, .030), (-.046, 0)]
    m.add(put(plate(heart, .014, .006, .005), (0, .603, .150)), '#ff5a6a', 'chest')
    m.add(lathe([(.150, .385), (.182, .400), (.182, .450), (.150, .462)], 16, sq=(1, .86)), CYAN, 'hips', top='#8ff0ff')


def _limbs(m):
    for s, side in SIDES:
        m.add(ball((s * .185, .672, 0), (.078, .075, .080)), CYAN, 'arm' + side, 90, '#8ff0ff')
        m.add(tube([(s * .175, .65, 0), (s * .185, .54, 0), (s * .195, .46, 0)], .040), METAL,
              ['arm' + side, 'fore' + side], 80)
        m.add(drum((s * .193, .455, 0), .070, .055, .025, taper=.85), WHITE, 'fore' + side, 110, PEARL)
        m.add(blend(.02, ball((s * .195, .375, .005), (.062, .066, .066)),
                    ball((s * .155, .385, .045), (.026, .036, .028))),
              DARK, 'hand' + side, 110, METAL)
        m.add(tube([(s * .085, .37, 0), (s * .09, .22, 0), (s * .09, .14, 0)], .048), METAL,
              ['leg' + side, 'shin' + side], 70)
        m.add(ball((s * .09, .225, .035), (.058, .052, .050)), CYAN, 'shin' + side, 60)
        boot = blend(.05, drum((s * .093, .125, -.005), .092, .065, .03, taper=.80),
                     ball((s * .095, .055, .045), (.092, .066, .130)))
        m.add(boot & above(.004), WHITE, 'foot' + side, 190, PEARL)
        m.add(band(boot, .066, .013, .006, 16), ORANGE, 'foot' + side)


def _boosters(m):
    m.add(box((0, .585, -.165), (.130, .130, .075), .035), DARK, 'chest', 110, '#5a6a9a')
    for side in (1, -1):
        tank = drum((side * .105, .585, -.225), .070, .125, .060)
        m.add(tank, ORANGE, 'chest', 130, '#ffc05a')
        m.add(put(lathe([(.030, .06), (.070, 0), (.062, 0), (.026, .05)], 12), (side * .105, .415, -.225)), METAL,
              'chest')
        m.add(put(blade([(.075, 0), (.050, .10), (0, .15)], .014), (side * .175, .545, -.235), (0, 0, -62 * side)),
              CYAN, 'chest', top='#8ff0ff')
