"""Gugu (咕咕), toll keeper by his own appointment: sits on every coach that passes, throws stones at who asks why.

In his clips he sits 1.6 m behind the origin: there is the hero's place when they fight on the coach's roof.
"""
from kit import *

from .forms import SIDES, chunks, falling_apart, scowl

BLUE, SKY, SUN, CREAM, WINE, TONGUE, RED, ROSE, ROCK, PALE, EMBER = (
    '#1f56c0', '#4aa8f0', '#ffc42e', '#fff0c0', '#5a1438', '#ff6a80', '#d8283c', '#ff7a6a', '#4a4460', '#8a80a8',
    '#ff6a1e')

JOINTS = {
    'root': (None, (0, 0, 0)), 'body': ('root', (0, .45, 0)), 'head': ('body', (0, .95, .12)),
    'jaw': ('head', (0, .92, .10)),
    'armL': ('body', (.62, .80, .20)), 'handL': ('armL', (.84, .40, .42)),
    'armR': ('body', (-.62, .80, .20)), 'handR': ('armR', (-.84, .40, .42)),
    'legL': ('body', (.50, .34, -.10)), 'legR': ('body', (-.50, .34, -.10))}


def toad():
    m = Model('toad', JOINTS)
    body = m.add(blend(.12, ball((0, .60, -.02), (.72, .54, .62)), ball((0, .86, .04), (.58, .34, .50))), BLUE, 'body',
                 420, SKY)
    m.decal(oval(0, .50, .46, .34, 16), body, CREAM, 'body', .03)
    for x, y, z, r in ((.42, .98, -.36, .13), (-.30, 1.05, -.36, .15), (.08, .74, -.62, .17), (-.55, .68, -.36, .13),
                       (.56, .62, -.30, .12)):
        m.add(ball((x, y, z), (r, r * .7, r * .7)), SUN, 'body', 60)
    _head(m)
    for s, side in SIDES:
        m.add(rod([(s * .56, .84, .16), (s * .82, .66, .28), (s * .84, .38, .42)], [.17, .145, .125], 10, 2), BLUE,
              'arm' + side, top=SKY)
        m.add(put(lathe([(.14, 0), (.18, .01), (.18, .09), (.14, .10)], 10), (s * .84, .44, .40), (20, 0, 0)), RED,
              'arm' + side, top=ROSE)
        for turn in (-34, 0, 34):
            a = math.radians(turn)
            m.add(rod([(s * .84, .34, .42), (s * .84 + .26 * math.sin(a), .14, .50 + .22 * math.cos(a))], [.085, .075],
                      8, 1), SUN, 'hand' + side)
        m.add(blend(.06, ball((s * .62, .36, -.06), (.26, .32, .34), (0, s * 20, 0)),
                    ball((s * .72, .08, .18), (.22, .08, .30))), BLUE, 'leg' + side, 260, SKY)
        for k in (-1, 0, 1):
            m.add(ball((s * .72 + k * .15, .07, .48 - .05 * abs(k)), (.08, .065, .09)), SUN, 'leg' + side, 40)
    return m


def _head(m):
    skull = m.add(blend(.10, ball((0, 1.22, .16), (.60, .30, .46)), mirror(ball((.32, 1.46, .20), (.20, .20, .19)))),
                  BLUE, 'head', 640, SKY, ao=.5)
    eyes(m, skull, .315, 1.465, .130, 'head', '#e83a1e', '#ffd84a')
    scowl(m, skull, .315, 1.500, .130, '#12306c', slope=.14)
    for s in (1, -1):
        m.decal(oval(s * .07, 1.32, .026, .018, 8), skull, '#12306c', 'head', .02, 1)
        m.decal(oval(s * .44, 1.20, .10, .055, 12), skull, SUN, 'head', .02, 1)
    m.add(ball((0, 1.02, .20), (.54, .09, .42)), WINE, 'head', 100)
    m.add(ball((0, .95, .24), (.58, .14, .46)), CREAM, 'jaw', 310, ao=.2, hide=False)
    m.add(ball((0, 1.00, .26), (.30, .06, .34)), TONGUE, 'jaw', 70)
    m.add(put(lathe([(.46, .02), (.50, .0), (.47, .14), (.30, .20), (0, .22)], 14, crease=30), (0, 1.42, -.12),
              (-24, 0, 0)), RED, 'head', top=ROSE)
    m.add(put(plate(star(.11), .03, .012), (0, 1.60, .145), (-58, 0, 0)), SUN, 'head')
    for turn in (24, -20):
        end = plate([(-.10, -.40), (0, -.32), (.10, -.40), (.05, 0), (-.05, 0)], .016, .016)
        m.add(put(end, (0, 1.36, -.56), (30, 0, turn)), RED, 'head', top=ROSE)


CLIPS = '''
pose calm body.tx=0 body.ty=0 body.tz=-1.6 body.x=0 body.y=0 body.z=0 body.s=1 head.x=0 head.y=0 head.z=0 jaw.x=0 *arm.x=0 *arm.y=0 *arm.z=0 *hand.x=0 *leg.x=0 *leg.z=0
pose puffed @calm body.s=1.08 body.x=-14 head.x=-12 jaw.x=26 *arm.z=44
pose struck @calm body.x=-24 body.tz=-1.75 head.x=-14 head.z=14 jaw.x=30 *arm.z=60 *leg.x=-20

clip fall 1.6
 0    @puffed body.ty=4.0 *leg.x=-40 *arm.z=90
 .30  @puffed body.ty=.3 *leg.x=-20 *arm.z=100
 .36  @calm body.ty=-.20 body.x=18 *arm.z=30 body.s=1.06
 .50  @calm body.ty=.12
 .60  @calm body.ty=-.05
 .72  @puffed
 .86  @puffed jaw.x=12
 1    @calm
clip qte 4.0
 0    @calm
 .14  @puffed armR.x=-110
 .22  @calm body.tz=-1.4 body.x=16 armR.x=-60 jaw.x=20
 .32  @struck body.y=-34
 .40  @calm body.x=10 head.z=8
 .46  @puffed armL.x=-110
 .50  @struck body.y=34 body.tz=-1.9
 .62  @calm body.x=8
 .72  @puffed body.ty=.10 *arm.z=80
 .785 @calm body.ty=-.22 body.x=30 head.x=30 *arm.z=60 jaw.x=10 body.tz=-1.8 body.s=1.04
 .90  @calm body.ty=-.12 head.x=16
 1    @calm
clip failed 1.4
 0    @puffed *arm.x=-130
 .14  @calm body.tz=-1.2 body.x=36 *arm.x=-50 jaw.x=34 head.x=-20
 .34  @calm body.tz=-1.3 body.x=30 *arm.x=-40
 .54  @puffed body.ty=.12
 .64  @puffed body.ty=0 jaw.x=14
 .76  @puffed body.ty=.12
 1    @calm
clip death 1.8
 0    @calm
 .12  @struck
 .26  @struck head.z=-16 body.z=10
 .42  @puffed body.s=1.16 jaw.x=40 *arm.z=100
 .55  @calm body.ty=.9 body.x=-120 *arm.z=90 *leg.x=-40 jaw.x=30 body.s=.96
 .72  @calm body.ty=.35 body.x=-178 *arm.z=80 *leg.x=-30 jaw.x=30
 .82  body.ty=.42 *leg.x=-60
 1    @calm body.ty=.35 body.x=-178 *arm.z=84 *leg.x=-20 jaw.x=24
clip throw_left 0.90
 0    @calm
 .28  @calm body.y=-30 body.x=-14 armL.x=60 armL.z=30 head.y=24
 .42  @calm body.y=-36 body.x=-18 armL.x=-160 armL.z=20 head.y=28 jaw.x=16
 .55  @calm body.y=30 body.x=20 armL.x=-60 armL.z=-10 handL.x=20 head.y=-20 jaw.x=26
 .72  @calm body.y=20 body.x=12 armL.x=-20
 1    @calm
clip throw_right 0.90
 0    @calm
 .28  @calm body.y=30 body.x=-14 armR.x=60 armR.z=-30 head.y=-24
 .42  @calm body.y=36 body.x=-18 armR.x=-160 armR.z=-20 head.y=-28 jaw.x=16
 .55  @calm body.y=-30 body.x=20 armR.x=-60 armR.z=10 handR.x=20 head.y=20 jaw.x=26
 .72  @calm body.y=-20 body.x=12 armR.x=-20
 1    @calm
clip stand 1.6 loop
 0    @calm
 .3   body.s=1.03 jaw.x=8 head.x=-3
 .5   body.s=1 jaw.x=0
 .75  body.s=1.03 jaw.x=8 *arm.z=5
'''


def stone():
    """What he and the stone boss of the forest throw, about its middle: a glowing heart in a broken crust, which no rock at the
    roadside has. It flies ("fly") and breaks ("break")."""
    places = [((.18, .11, .16), .17), ((-.19, .15, .11), .16), ((.02, -.18, .18), .16), ((.18, -.06, -.19), .17), ((-.21, -.11, -.08), .17),
              ((.04, .25, -.08), .15), ((-.07, .06, -.26), .15), ((0, 0, 0), .32)]
    m = Model('stone', chunks(places))
    *crust, (heart, size) = places
    m.add(ball(heart, size), EMBER, f'piece{len(crust)}', 120, SUN, ao=.3)
    for i, (place, size) in enumerate(crust):
        m.add(box(place, (size, size * .85, size * .9), size * .35, (31 * i, 47 * i, 13 * i)), ROCK, f'piece{i}', 44, PALE)
    m.animate('clip fly 0.60 loop\n0 root.x=0\n.5 root.x=180\n1 root.x=360')
    m.animate(falling_apart('break', .60, places, wide=.9, leap=.3))
    return m
