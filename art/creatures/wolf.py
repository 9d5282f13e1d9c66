"""Taitai (苔苔): the fig tree's watchdog, a wolf who slept so long in her shade that moss grew on his back."""
from kit import *

from .forms import SIDES, scowl

FUR, MIST, CREAM, DARK, MOSS, LEAF = '#4a5a86', '#9ab0d8', '#f0ead8', '#241c34', '#3f9a4a', '#b4ee5a'

JOINTS = {'root': (None, (0, 0, 0)), 'body': ('root', (0, .50, -.10)), 'head': ('body', (0, .74, .26)), 'tail': ('body', (0, .64, -.46))}
for s, side in SIDES:
    JOINTS |= {'arm' + side: ('body', (s * .19, .46, .20)), 'leg' + side: ('body', (s * .19, .46, -.34))}


def wolf():
    m = Model('wolf', JOINTS)
    m.add(blend(.10, ball((0, .58, .12), (.30, .30, .30)), ball((0, .54, -.28), (.23, .22, .26))), FUR, 'body', 160, MIST)
    skull = m.add(blend(.06, ball((0, .94, .38), (.34, .28, .27))), FUR, 'head', 200, MIST)
    m.add(ball((0, .83, .66), (.14, .10, .19)), CREAM, 'head', 70)
    m.add(ball((0, .89, .83), (.06, .045, .04)), DARK, 'head', 30)
    eyes(m, skull, .15, 1.0, .082, 'head', '#e8a01e', '#fff0a0')
    scowl(m, skull, .15, 1.0, .082, DARK)
    m.add(rod([(0, .62, -.46), (0, .80, -.68), (0, 1.10, -.76)], [.06, .15, .02], 6, 2), FUR, 'tail', top=CREAM)
    for z, size in ((.02, .20), (-.26, .16)):
        m.add(ball((0, .80 + z * .3, z), (size, .09, size)), MOSS, 'body', 40, LEAF)
    for s, side in SIDES:
        m.add(rod([(s * .19, 1.10, .34), (s * .29, 1.44, .32)], [.12, .01], 5, 1), FUR, 'head', top=MOSS)
        m.add(rod([(s * .26, .88, .38), (s * .48, .78, .32)], [.11, .01], 5, 1), CREAM, 'head')
        m.add(rod([(s * .08, .77, .74), (s * .08, .66, .75)], [.028, .004], 4, 1), '#ffffff', 'head')
        for joint, z in (('arm', .20), ('leg', -.34)):
            m.add(rod([(s * .19, .50, z), (s * .20, .20, z - .02), (s * .20, .07, z + .06)], [.11, .075, .09], 6, 2), CREAM, joint + side, top=FUR)
    return m


CLIPS = '''
pose calm body.ty=0 body.tz=0 body.x=0 body.y=0 body.z=0 head.x=0 head.y=0 tail.x=0 *arm.x=0 *leg.x=0

clip run 0.56 loop
 0    @calm body.ty=-.14 body.x=10 head.x=-8 *arm.x=40 *leg.x=-44 tail.x=10
 .5   @calm body.x=-10 head.x=8 *arm.x=-60 *leg.x=54 tail.x=-36
clip attack 0.60
 0    @calm
 .25  @calm body.ty=.16 body.x=-40 head.x=20 *arm.x=-70
 .5   @calm body.tz=.30 body.x=14 head.x=14 *arm.x=-50 *leg.x=40
 1    @calm
clip left_hurt 0.40
 0    @calm body.z=32 body.y=24 head.y=30 head.x=-30
 .25  @calm body.z=32 body.y=24 head.y=30 head.x=-30
 1    @calm
clip right_hurt 0.40
 0    @calm body.z=-32 body.y=-24 head.y=-30 head.x=-30
 .25  @calm body.z=-32 body.y=-24 head.y=-30 head.x=-30
 1    @calm
clip thrown 0.80
 0    @calm
 .5   @calm body.x=-180 *arm.x=-60 *leg.x=60
 1    @calm body.x=-360 *arm.x=-30 *leg.x=30
clip death 0.70
 0    @calm
 .35  @calm body.ty=.30 body.z=50 head.x=-24 *arm.x=-40 *leg.x=40
 .7   @calm body.ty=-.22 body.z=92 *arm.x=-24 *leg.x=24
 1    @calm body.ty=-.22 body.z=88 head.x=14 tail.x=-50
'''
