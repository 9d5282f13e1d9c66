"""What the heroes' skills throw down the road. All fly to +Z and are seen from behind and above, on bright roads:
so they are large, strongly coloured and have an outline. The game adds trails and particles.
"""
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

from effects import Shine
from forms import blob, block, cone, pole, prism, smooth
from kit import Model, ball, blade, blend, build, lathe, mix, oval, plate, put, rgb, rod, star
from thing import Thing

AHEAD = (90, 0, 0)                     # turns what stands upright to +Z
GOLD, PALE_GOLD, WHITE = '#ffa510', '#fff0a0', '#ffffff'
DEEP_SEA, SEA, FOAM = '#1458d8', '#38c4f8', '#f2fdff'


def flying():
    return Thing(outline=True, floating=True)


def skin(rings):
    """A smooth tube through closed rings of corners."""
    rings = np.array(rings, float)
    count, sides = rings.shape[:2]
    triangles = []
    for i in range(count - 1):
        for k in range(sides):
            a, b = i * sides + k, i * sides + (k + 1) % sides
            triangles += [(a, b, b + sides), (a, b + sides, a + sides)]
    positions, triangles = rings.reshape(-1, 3), np.array(triangles)
    a, b, c = (positions[triangles[:, i]] for i in range(3))
    inside_out = np.einsum('ij,ij', a, np.cross(b, c)) < 0
    return smooth(positions, triangles[:, ::-1] if inside_out else triangles)


# ---- knight

def crescent(edge, body):
    """The arc of a blow, 4.4 m from tip to tip, standing across the road."""
    def make():
        rings = []
        for t in np.linspace(-1, 1, 19):
            a, thick = t * 1.25, .015 + .62 * (1 - t * t)
            out = np.array([math.sin(a), math.cos(a), 0])
            rim = out * (2.3, 2.1, 0) + (0, -.62, .5 * (1 - t * t))
            rings.append([rim, rim - out * thick * .4 + (0, 0, .2 * thick), rim - out * thick, rim - out * thick * .4 - (0, 0, .2 * thick)])
        return flying().add(skin(rings), body, plain=True,
                            shade=lambda p: np.tile([rgb(edge), rgb(mix(edge, body, .7)), rgb(body), rgb(mix(edge, body, .7))], (len(p) // 4, 1)))
    return make


def holy_sword():
    """Of light, 4 m long, upright on its pommel."""
    t = flying()
    t.add(blade([(.26, .85), (.34, 1.1), (.30, 3.3), (0, 4.0)], .09), '#ffd040', top=WHITE, plain=True)
    t.add(prism([(-.2, .62), (.2, .62), (.62, .74), (.86, 1.12), (.5, .94), (-.5, .94), (-.86, 1.12), (-.62, .74)], .24), '#ff8a00', top='#ffc830', plain=True)
    t.add(cone(.09, .6, 6, .09), '#c83a20', at=(0, .08, 0), plain=True)
    t.add(blob((0, .04, 0), .16, 0), GOLD, plain=True)
    t.add(blob((0, .8, 0), (.17, .17, .2), 1), '#28a0ff', top='#c0f0ff', plain=True)
    return t


def arrow():
    """Burning, 2 m long about its middle."""
    t = flying()
    t.add(cone(.05, 1.5, 5, .05, floor=True), '#a02818', at=(0, 0, -.9), turn=AHEAD, plain=True)
    t.add(lathe([(0, 0), (.24, .1), (.2, .34), (0, .8)], 6), '#ff4a10', top='#ffe860', at=(0, 0, .35), turn=AHEAD, plain=True)
    feather = prism([(0, 0), (.3, -.18), (.3, .2), (0, .5)], .03)
    for roll in (90, 210, 330):
        t.add(put(put(feather, rot=AHEAD), (0, 0, -.9), (0, 0, roll)), '#ff3018', top='#ffa020', plain=True)
    return t


# ---- ninja

def shuriken():
    """Lying flat, 1.5 m across; the clip "idle" spins it."""
    star_ = flying()
    wing = plate([(-.2, .1), (.2, .1), (.26, .42), (-.12, .78)], .035, .03, .07)
    for k in range(4):
        star_.add(put(put(wing, rot=(0, 0, 90 * k)), rot=AHEAD), '#7a38e8' if k % 2 else '#b070ff', plain=True)
    star_.add(lathe([(0, -.09), (.24, -.07), (.24, .07), (0, .1)], 10), '#2a1860', plain=True)
    star_.add(blob((0, 0, 0), .14, 1), '#ff3a8a', top='#ffc0dc', plain=True)
    return flying().move('star', (0, 0, 0), star_, spin=((0, 1, 0), 20))


# ---- witch

def meteor():
    """A glowing rock, 1.3 m across, with stars stuck in it."""
    t = flying()
    t.add(blob((0, 0, 0), .62, 1, rough=.16, seed=3, sharp=True), '#ff7a1e', top='#6a2ab8', plain=True)
    for turn in ((20, 170, 0), (-50, 120, 20), (-30, 240, 10), (0, 40, 0), (-20, -50, 30)):
        t.add(put(put(plate(star(.24), .04, .01, .08), (0, 0, .58)), rot=turn), '#ffe450', plain=True)
    return t


def tail():
    """Of light, behind whatever flies to +Z: 0.5 m radius at the origin, 3 m long."""
    s = Shine()
    ring = lambda radius, z, alpha: [((radius * math.cos(a), radius * math.sin(a), z * (1 + .25 * (k % 2))), alpha)
                                     for k, a in enumerate(np.linspace(0, 2 * math.pi, 11))]
    s.band(ring(.3, .35, .3), ring(.52, -.2, .8))
    s.band(ring(.52, -.2, .8), ring(.12, -2.6, 0))
    return s


# ---- robot

def missile():
    """1.5 m long about its middle."""
    t = flying()
    along = dict(at=(0, 0, -.7), turn=AHEAD)
    t.add(lathe([(0, .1), (.17, .1), (.26, .45), (.27, .9)], 10), '#dfe8f8', **along)
    t.add(lathe([(.27, .9), (.28, 1.0), (.2, 1.3), (0, 1.55)], 10), '#f03030', **along)
    t.add(lathe([(.275, .6), (.285, .66), (.275, .72)], 10), '#2a7cf0', **along)
    t.add(lathe([(0, .02), (.18, -.04), (.13, .12)], 8), '#ffd040', glow=True, **along)
    fin = prism([(.15, .1), (.56, -.1), (.52, .3), (.24, .58)], .06)
    for roll in (45, 135, 225, 315):
        t.add(put(put(fin, rot=AHEAD), (0, 0, -.7), (0, 0, roll)), '#f03030')
    return t


def satellite():
    """3.6 m wide with its panels; its lens looks down."""
    t = flying()
    t.add(blob((0, 0, 0), (.5, .46, .5), 1), '#c8d4ec', top=WHITE)
    t.add(lathe([(0, -.52), (.42, -.66), (.46, -.6), (.24, -.34)], 10), GOLD, top=PALE_GOLD)
    t.add(blob((0, -.64, 0), .22, 1), '#40e8ff', glow=True)
    t.add(cone(.03, .4, 4, .03), '#50688c', at=(0, .42, 0))
    t.add(blob((0, .86, 0), .1, 0), '#ff4040', glow=True)
    t.add(pole([(-.8, 0, 0), (.8, 0, 0)], .06), '#50688c')
    for side in (1, -1):
        t.add(blob((side * .17, .08, -.45), (.07, .11, .05), 1), '#18b8ff', glow=True)
        t.add(put(block(1.14, .8, .06, floor=True), (0, -.4, 0)), GOLD, at=(side * 1.25, 0, 0), turn=(20, 0, 0))
        for x in (-.35, 0, .35):
            t.add(put(block(.3, .68, .1, floor=True), (x, -.34, 0)), '#1840c0', top='#48a8ff', at=(side * 1.25, 0, 0), turn=(20, 0, 0))
    return t


def bolt():
    """From 4.5 m up down to the origin."""
    outline = [(0, 0), (.5, 1.75), (.12, 1.65), (.62, 3.1), (.22, 3.0), (.55, 4.5), (-.2, 4.5), (-.42, 2.5), (-.02, 2.6), (-.4, 1.15), (.02, 1.28)]
    return flying().add(prism(outline, .16), '#ffd818', top='#fffbd0', plain=True)


# ---- panda

def paw():
    """A palm 2.6 m wide, upright on its wrist, pads on both sides."""
    t = flying()
    pads = [(0, .85, .82, .7), (-1.0, 1.62, .3, .38), (-.38, 2.12, .33, .42), (.38, 2.12, .33, .42), (1.0, 1.62, .3, .38)]
    t.add(blob((0, 1.15, 0), (1.2, 1.15, .3), 2), '#22202e', top='#4a4660')
    for x, y, rx, ry in pads:
        t.add(blob((x, y, 0), (rx + .12, ry + .12, .28), 1), '#2a2838', top='#4a4660')
        t.add(plate(oval(x, y, rx * .85, ry * .85, 12), .32, .03, .38), '#ffb020', top='#fff080', glow=True)
    return t


def rocks():
    """A row of them that breaks through the road, from kerb to kerb."""
    t, rng = Thing(outline=True), np.random.default_rng(4)
    for k, x in enumerate(np.linspace(-1.9, 1.9, 7)):
        high, lean = rng.uniform(.8, 1.15) + .25 * abs(x), (rng.uniform(5, 22), rng.uniform(0, 70), -x * 9)
        t.add(put(block(.62, high, .62, taper=.15), rot=(0, lean[1], 0)), '#8a4a22', top='#f0b860', at=(x, -.1, .35 * (k % 2)), turn=(lean[0], 0, lean[2]))
        t.add(blob((x + .25, .08, -.4), .2, 0, sharp=True), '#58b030', top='#a8e860')
    return t


def whirlwind():
    """2.6 m high, with bamboo caught in it; the clip "idle" spins it."""
    wind = flying()
    for start, low, high in ((0, '#149a58', '#7ae868'), (math.pi, '#58d890', '#f0ffd8')):
        share = np.linspace(0, 1, 34)
        turn, reach = start + share * 6 * math.pi, .08 + .85 * share ** 1.4
        points = np.c_[reach * np.sin(turn), 2.5 * share, reach * np.cos(turn)]
        wind.add(pole(points, .02 + .15 * np.sin(math.pi * share ** 1.6) ** .6, 4), low, top=high, plain=True)
    for turn, y in ((0, 1.0), (130, 1.6), (250, 2.2)):
        stick = flying()
        for k in range(3):
            stick.add(lathe([(0, 0), (.085, 0), (.06, .06), (.06, .26), (.085, .32), (0, .32)], 5), '#3a9a20', top='#c8f060', at=(0, .32 * k - .5, 0), plain=True)
        wind.put(flying().put(stick, (.55 + .28 * y, y, 0), (50, 0, 15)), turn=turn)
    return flying().move('wind', (0, 0, 0), wind, spin=((0, 1, 0), 20))


# ---- dragon girl

def wave():
    """A breaker from kerb to kerb, 1.4 m high, that curls ahead."""
    profile = [(-2.4, 0), (-1.4, .2), (-.7, .6), (-.2, 1.1), (.25, 1.35), (.7, 1.2), (.8, .9), (.45, .85), (.3, .5), (.7, 0)]
    size = lambda x: max(1 - (x / 2.3) ** 4, .01) * (1 + .1 * math.cos(x * 4))
    back = lambda x: -.12 * x * x
    rings = [[(x, y * size(x), z * (.3 + .7 * size(x)) + back(x)) for z, y in profile] for x in np.linspace(-2.3, 2.3, 25)]

    def water(p):
        share = np.clip(p[:, 1:2] / 1.2 + .14 * np.cos(p[:, :1] * 8.2), 0, 1)
        return rgb(DEEP_SEA) * (1 - share) + rgb(SEA) * share
    t = flying().add(skin(rings), SEA, shade=water, plain=True)
    for k, x in enumerate(np.linspace(-2.15, 2.15, 15)):
        t.add(blob((x, 1.3 * size(x), .2 + back(x)), .25 + .08 * (k % 2), 1), '#b8ecff', top=FOAM, plain=True)
    for x, y, z in ((-1.2, .75, -.8), (.3, .55, -.95), (1.3, .8, -.75), (-.4, .95, -.5)):
        t.add(blob((x, y, z), (.22, .07, .1), 0), FOAM, plain=True)
    return t


LINKS, LINK = 12, .44                  # of the dragon's body; metres from one to the next


def dragon():
    """Of water, 6 m long behind its head at the origin; the clip "swim" winds it from side to side."""
    m = Model('dragon', {'root': (None, (0, 0, 0))} | {f'link{i}': ('root', (0, 0, -LINK * i)) for i in range(LINKS + 1)})
    _dragon_head(m, 'link0')
    for i in range(1, LINKS + 1):
        z, r, joint = -LINK * i, .42 - .022 * i, f'link{i}'
        m.add(blob((0, 0, z), (r, r, .46), 1), DEEP_SEA, joint, top='#50e0ff' if i % 2 else '#28b8f0', ao=0)
        m.add(put(prism([(-.2, 0), (.2, 0), (.3, .36)], .08), (0, r - .08, z), (0, 90, 0)), GOLD, joint, top=PALE_GOLD, ao=0)
    for side in (1, -1):
        for i in (3, 8):
            m.add(rod([(side * .2, -.1, -LINK * i), (side * .62, -.1, -LINK * i - .2), (side * .8, -.3, -LINK * i + .1)], [.13, .1, .04], 5, 2), SEA, f'link{i}', ao=0)
    for turn in (-35, 0, 35):
        m.add(put(blob((0, 0, -.42), (.16, .07, .48), 0), (0, 0, -LINK * LINKS - .2), (0, turn, 0)), '#b8ecff', f'link{LINKS}', top=FOAM, ao=0)
    m.animate(_swimming())
    return m


def _dragon_head(m, joint):
    m.add(blend(.12, ball((0, .05, .15), (.5, .44, .52)), ball((0, -.04, .72), (.34, .24, .42))), '#2080f0', joint, 220, '#58e4ff')
    m.add(put(blob((0, 0, .3), (.26, .09, .4), 1), (0, -.3, .35), (20, 0, 0)), FOAM, joint, ao=0)
    for side in (1, -1):
        m.add(blob((side * .34, .24, .42), .15, 1), WHITE, joint, ao=0)
        m.add(blob((side * .4, .26, .49), .09, 0), '#14205a', joint, ao=0)
        m.add(rod([(side * .2, .36, .05), (side * .36, .8, -.2), (side * .62, 1.15, -.3)], [.1, .08, .02], 5, 2), GOLD, joint, top=PALE_GOLD, ao=0)
        m.add(rod([(side * .34, .74, -.16), (side * .24, 1.05, -.4)], [.06, .02], 4, 1), PALE_GOLD, joint, ao=0)
        m.add(rod([(side * .26, 0, .95), (side * .8, .12, .7), (side * 1.15, -.05, .1)], [.04, .035, .015], 4, 3), PALE_GOLD, joint, ao=0)
        for y in (.22, -.08):
            m.add(put(blob((0, 0, -.25), (.12, .14, .4), 0), (side * .4, y, 0), (y * 90, -side * 50, 0)), FOAM, joint, ao=0)


def _swimming(keys=12, sway=1.15, rise=.4, lag=.5):
    """A wave that runs from head to tail; each link looks along it."""
    lines = ['clip swim 1.0 loop']
    for key in range(keys):
        poses = []
        for i in range(LINKS + 1):
            phase = 2 * math.pi * key / keys - lag * i
            yaw = math.degrees(math.atan(sway * lag / LINK * math.cos(phase)))
            poses.append(f'link{i}.tx={sway * math.sin(phase):.3f} link{i}.ty={rise * math.cos(phase):.3f} link{i}.y={yaw:.1f}')
        lines.append(f' {key / keys:.4f} ' + ' '.join(poses))
    return '\n'.join(lines)


# ---- for all

def wake():
    """Light on the road behind a blow: 1 m wide, fading over 1 m in tongues."""
    s = Shine()
    across = np.linspace(-.5, .5, 13)
    s.band([((x, .03, 0), .9 * (abs(x) < .5)) for x in across], [((x, .03, -1 if k % 2 else -.5), 0) for k, x in enumerate(across)])
    return s


def rays():
    """A wheel of them facing Z, 1 m radius, for behind the hero in the dark."""
    s = Shine()
    for k in range(14):
        edges = [(k + side) * 2 * math.pi / 14 for side in (0, .55)]
        s.face(((0, 0, 0), 1), *[((math.cos(a), math.sin(a), 0), 0) for a in edges])
    return s


def disc():
    """Behind the sign of a skill that lies on the road, 1.5 m across, facing the runner."""
    t = flying()
    t.add(plate(star(.8, 12, .84), .04, .02), GOLD, top='#ffe450', plain=True)
    t.add(plate(oval(0, 0, .62, .62, 20), .07, .01), '#8038e8', top='#281468', glow=True)
    return t


def fist():
    """The mech's, flying by itself: 1.6 m wide."""
    t = flying()
    t.add(put(block(1.3, .9, 1.0, soft=.16, cut=.2, floor=True), (0, -.45, .3)), '#c82020', top='#ff6a3a')
    for x in (-.5, -.17, .17, .5):
        t.add(blob((x, .2, .82), (.2, .34, .3), 1), GOLD, top=PALE_GOLD)
    t.add(blob((.72, -.1, .5), (.2, .2, .36), 1), GOLD, top=PALE_GOLD)
    t.add(lathe([(0, .05), (.36, 0), (.5, .1), (.44, .6)], 10), '#38446c', at=(0, 0, -.7), turn=AHEAD)
    t.add(lathe([(.5, .3), (.56, .4), (.5, .5)], 10), GOLD, at=(0, 0, -.7), turn=AHEAD)
    t.add(blob((0, 0, -.68), (.32, .32, .14), 1), '#80f0ff', glow=True)
    return t


MAKERS = dict(holy_crescent=crescent('#ff8400', '#fff04a'), fire_crescent=crescent('#e81818', '#ffe060'), holy_sword=holy_sword, arrow=arrow,
              shuriken=shuriken, meteor=meteor, tail=tail, missile=missile, satellite=satellite, bolt=bolt, paw=paw, rocks=rocks,
              whirlwind=whirlwind, wave=wave, dragon=dragon, wake=wake, rays=rays, disc=disc, fist=fist)

if __name__ == '__main__':
    build.main({f'models/skills/{name}.glb': make for name, make in MAKERS.items()})
