"""Bomb carrier: an imp who was told that the thing on his head is a melon. Nobody told him what the string is for."""
from kit import *

from .bomb import FLAME, GOLD, IRON, RED, STEEL, fuse
from .forms import SIDES, scowl

LIME, LEAF, PALE, BELT, SHOE = '#5fb82a', '#b4ee5a', '#e6ffb0', '#7a3fb8', '#5a2f8e'

JOINTS = {
    'root': (None, (0, 0, 0)), 'body': ('root', (0, .26, 0)), 'head': ('body', (0, .44, 0)),
    'earL': ('head', (.25, .66, -.02)), 'earR': ('head', (-.25, .66, -.02)),
    'armL': ('body', (.16, .40, 0)), 'armR': ('body', (-.16, .40, 0)),
    'legL': ('body', (.10, .20, 0)), 'legR': ('body', (-.10, .20, 0)),
    'load': ('body', (0, .88, 0)), 'fuse': ('load', (0, 1.60, 0)), 'spark': ('fuse', (.14, 1.86, -.03))}


def carrier():
    m = Model('carrier', JOINTS)
    m.add(ball((0, .31, 0), (.175, .17, .15)), LIME, 'body', 90, LEAF)
    m.add(put(lathe([(.155, .17), (.190, .18), (.188, .25), (.16, .26)], 12, sq=(1, .9))), BELT, 'body')
    skull = m.add(blend(.05, ball((0, .63, 0), (.285, .215, .240)), ball((0, .55, .10), (.21, .12, .17))), LIME, 'head',
                  240, LEAF, ao=.5)
    eyes(m, skull, .122, .655, .074, 'head', '#d83a1e', '#ffc04a')
    scowl(m, skull, .122, .655, .074, '#2f6a16')
    grin = [(.15, .555), (.06, .530), (-.06, .530), (-.15, .555), (-.09, .475), (0, .460), (.09, .475)]
    m.decal(grin, skull, '#5a1830', 'head', .005, 1)
    for x in (-.075, .05):
        m.decal([(x - .022, .536), (x, .486), (x + .022, .536)], skull, '#ffffff', 'head', .008, 1)
    for s, side in SIDES:
        m.add(put(blade([(.05, 0), (.085, .10), (0, .36)], .035), (s * .23, .655, -.02), (0, s * 20, -s * 72)), LIME,
              'ear' + side, top=LEAF)
        m.add(rod([(s * .13, .40, 0), (s * .30, .56, .02), (s * .33, .88, .04)], [.055, .052, .050], 6, 2), LIME,
              'arm' + side, top=LEAF)
        m.add(ball((s * .325, .95, .05), (.080, .085, .080)), PALE, 'arm' + side, 44)
        m.add(ball((s * .11, .065, .05), (.095, .065, .145)) & above(.004), SHOE, 'leg' + side, 64, BELT)
        m.add(rod([(s * .10, .22, 0), (s * .11, .08, 0)], [.062, .055], 6, 1), LIME, 'leg' + side)
    load = m.add(ball((0, 1.24, 0), .37), IRON, 'load', 190, STEEL, ao=.5)
    m.add(band(load, 1.24, .055, .014, 16), RED, 'load', top=FLAME)
    m.decal(star(.15, 5, .5, 0, 1.38), load, GOLD, 'load', .012, 1)
    fuse(m, 0, 1.575, 0, .85)
    return m


CLIPS = '''
pose easy body.tx=0 body.ty=0 body.tz=0 body.x=0 body.y=0 body.z=0 head.x=0 head.y=0 head.z=0 *arm.x=0 *arm.z=0 *leg.x=0 *leg.z=0 *ear.z=0 *ear.x=0 load.x=0 load.z=0 load.ty=0 load.tz=0 fuse.z=0 spark.s=1 spark.z=0

clip stand 1.2 loop
 0    @easy load.z=-5 body.z=3
 .25  spark.s=1.4 spark.z=60 body.ty=-.02 *ear.z=10
 .5   load.z=5 body.z=-3 body.ty=0 spark.s=.8 spark.z=120 *ear.z=0
 .75  spark.s=1.4 spark.z=200 body.ty=-.02 *ear.z=10
clip run 0.40 loop mirror
 0    @easy body.ty=.01 body.x=12 body.z=7 head.x=-10 load.z=-9 load.x=-8 legL.x=-62 legR.x=52 *ear.x=-20 spark.s=1.3
 .25  body.ty=.08 body.z=0 load.z=0 load.ty=.04 legL.x=-6 legR.x=-6 *ear.z=20 spark.s=.9 spark.z=90
clip sneak 0.70 loop mirror
 0    @easy body.z=10 load.z=-12 head.y=24 legL.x=-40 legR.x=20 spark.s=1.3
 .25  body.ty=.05 body.z=0 load.z=0 legL.x=-10 legR.x=-30 spark.s=.9 spark.z=80
clip attack 0.60
 0    @easy body.ty=-.08 body.x=10 *leg.x=-34 spark.s=1.4
 .17  @easy body.ty=-.05 body.x=-30 head.x=16 load.x=-24 load.tz=-.08 *leg.x=24 *ear.z=-40 spark.s=2.8 spark.z=90
 .5   @easy body.ty=-.07 body.x=-36 head.x=20 load.x=-30 load.tz=-.10 *leg.x=28 *ear.z=-44 spark.s=3.4 spark.z=240
 .67  @easy body.ty=.04 body.x=30 head.x=-20 load.x=26 load.tz=.16 *leg.x=-50 *leg.z=16 *ear.z=30 spark.s=2.4 spark.z=300
 .85  @easy body.x=28 head.x=-18 load.x=22 load.tz=.14 *leg.x=-40 *leg.z=16 *ear.z=26 spark.s=2 spark.z=360
 1    @easy body.ty=-.04 body.x=14 spark.z=400
clip hurt 0.45
 0    @easy body.ty=.12 body.x=-44 head.x=-20 load.x=-20 load.ty=.06 *leg.x=-50 *ear.z=50 spark.s=1.8 spark.z=60
 .22  @easy body.ty=.12 body.x=-44 head.x=-20 load.x=-20 load.ty=.06 *leg.x=-50 *ear.z=50 spark.s=2 spark.z=90
 .6   body.ty=.06 body.x=-22 head.x=-10 load.ty=.10 load.z=12 spark.s=2.6
 1    @easy body.x=-14 load.z=-8 head.x=-24 spark.s=3.2 spark.z=200
'''
