"""What the hero collects. The middle of each floats at its origin, so that it can turn in place; chests stand."""
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import numpy as np

from forms import beam, blob, block, cone, pole, prism
from kit import build
from kit.colours import rgb
from kit.outlines import oval, star
from kit.solids import lathe, plate, put
from thing import Thing

GOLD, GOLD2, PALE, SILVER, SILVER2 = '#ffae12', '#ffe45a', '#fff6b0', '#aebcd0', '#f4f8ff'
RED, RED2, BLUE, BLUE2, GREEN, GREEN2, WOOD, WOOD2 = '#e8322e', '#ff7a66', '#2470ee', '#6cc0ff', '#2fa84f', '#9be36a', '#8a5026', '#cf9150'


def disc(t, size, thick, sides):
    """Coin blank with a raised rim, facing along Z."""
    rim = [(0, -.6), (.74, -.6), (.8, -1), (1, -.9), (1, .9), (.8, 1), (.74, .6), (0, .6)]
    t.add(put(lathe([(r * size, y * thick) for r, y in rim], sides, crease=50), (0, 0, 0), (90, 0, 0)), GOLD, top=GOLD2)


def coin(size=.275, sides=12):
    """Gold coin with a star. There are many at once, so it has few triangles."""
    t = Thing(outline=True, floating=True)
    rim = [(0, -.03), (.78, -.045), (1, -.045), (1, .045), (.78, .045), (0, .03)]
    t.add(put(lathe([(r * size, y * size / .275) for r, y in rim], sides, crease=25), (0, 0, 0), (90, 0, 0)), GOLD, top=GOLD2)
    t.add(prism(star(.17 * size / .275), .1 * size / .275), PALE)
    return t


def coin_far():
    """The same from afar: its middle is pale where the star would be."""
    t = Thing(outline=True, floating=True)
    disc = lathe([(r * .275, y) for r, y in [(0, -.04), (1, -.04), (1, .04), (0, .04)]], 9)
    pale = lambda places: np.where(np.hypot(places[:, :1], places[:, 1:2]) < .1, rgb(PALE), rgb('#ffd636'))
    t.add(put(disc, (0, 0, 0), (90, 0, 0)), GOLD, shade=pale)
    return t


def big_coin():
    """Worth many: larger, with a crown and a ring of pearls."""
    t = Thing(outline=True, floating=True)
    disc(t, .45, .09, 18)
    crown = [(-.2, -.14), (.2, -.14), (.25, .13), (.11, 0), (0, .19), (-.11, 0), (-.25, .13)]
    t.add(prism(crown, .17), PALE)
    for k in range(10):
        a = k * math.pi / 5
        t.add(blob((.385 * math.sin(a), .385 * math.cos(a), 0), (.035, .035, .115), 0), PALE)
    return t


def gem(colour=BLUE, light='#a8f0ff'):
    t = Thing(outline=True, floating=True)
    t.add(lathe([(0, -.32), (.27, .06), (.17, .2), (0, .2)], 8, sharp=True), colour, top=light)
    return t


def watermelon():
    """A slice; it stands for the whole fruit."""
    t = Thing(outline=True, floating=True)
    half = lambda r: [(r * math.cos(a), .16 - r * math.sin(a)) for a in [math.pi - i * math.pi / 9 for i in range(10)]]
    t.add(prism(half(.42), .2), GREEN, top=GREEN2)
    t.add(prism(half(.375), .215), '#f4ffd8')
    t.add(prism(half(.34), .23), '#ff3d4f', top='#ff7a74')
    for x, y in ((-.18, .06), (0, .04), (.18, .06), (-.09, -.06), (.09, -.06)):
        t.add(plate(oval(x, y, .022, .035, 6), .125, .004), '#402030')
    return t


def orange():
    t = Thing(outline=True, floating=True)
    t.add(blob((0, -.03, 0), (.31, .29, .31), 2), '#ff8a12', top='#ffc23c')
    t.add(cone(.03, .1, 5, top=.02), WOOD, at=(0, .24, 0))
    t.add(prism([(0, 0), (.14, -.04), (.3, .07), (.15, .12)], .03), GREEN, top=GREEN2, at=(.01, .27, 0))
    return t


def strawberry():
    t = Thing(outline=True, floating=True)
    t.add(lathe([(0, -.36), (.13, -.25), (.28, .02), (.26, .16), (.13, .23), (0, .24)], 10, crease=70), RED, top='#ff5a5a')
    for k in range(12):
        a, y = k * 2.4, -.2 + .03 * k
        r = .07 + .23 * min(1, (y + .36) / .36)
        t.add(blob((r * math.sin(a), y, r * math.cos(a)), .022, 0), PALE)
    for k in range(6):
        t.add(cone(.06, .22, 3), GREEN, top=GREEN2, at=(.04 * math.sin(k * 1.05), .22, .04 * math.cos(k * 1.05)),
              turn=(68 * math.cos(k * 1.05), 0, -68 * math.sin(k * 1.05)))
    t.add(cone(.03, .12, 5, top=.02), GREEN, at=(0, .22, 0))
    return t


def chest():
    """Stands on the ground; the clip "open" throws the lid back and shows the gold."""
    t = Thing(outline=True)
    t.add(block(1.0, .5, .68, soft=.03), WOOD, top=WOOD2)
    t.add(block(.88, .02, .56), '#4a2a18', at=(0, .5, 0))
    for x in (-.44, 0, .44):
        t.add(block(.11, .52, .73), GOLD, top=GOLD2, at=(x, 0, 0))
    lid = Thing()
    arc = [(.36 * math.cos(a), .32 * math.sin(a)) for a in [i * math.pi / 7 for i in range(8)]]
    lid.add(prism(arc, 1.02), WOOD, top=WOOD2, turn=90, at=(0, 0, .34))
    for x in (-.44, 0, .44):
        lid.add(prism([(a * 1.07, b * 1.1) for a, b in arc], .11), GOLD, top=GOLD2, turn=90, at=(x, .01, .34))
    lid.add(block(.88, .02, .56), '#4a2a18', at=(0, -.012, .34))
    lid.add(block(.2, .2, .07), GOLD2, at=(0, -.1, .7))
    lid.add(blob((0, .01, .74), .045, 0), '#5a3a1a')
    t.move('lid', (0, .5, -.34), lid)
    gold = Thing()
    gold.add(block(.86, .1, .54), GOLD, top=GOLD2, at=(0, -.06, 0))
    for x, y, z, tilt in ((-.29, .04, .12, (24, 0, 14)), (.28, .04, .13, (20, 0, -16)), (-.02, .05, .15, (32, 0, 4)), (-.15, .09, -.03, (14, 0, 18)),
                          (.14, .10, -.02, (20, 0, -12)), (-.30, .05, -.14, (10, 0, 12)), (.29, .05, -.13, (8, 0, -18))):
        gold.add(cone(.16, .05, 8, top=.15), '#ff9a10', top='#ffc628', at=(x, y, z), turn=tilt)
        gold.add(cone(.09, .056, 6, top=.085), PALE, at=(x, y, z), turn=tilt)
    t.move('gold', (0, .36, 0), gold)
    t.animate('''clip open 0.9
 0   lid.x=0 gold.ty=0 gold.s=1
 .12 lid.x=6
 .45 lid.x=-118 gold.ty=.1 gold.s=1.05
 .62 lid.x=-100 gold.ty=.16 gold.s=1.12
 1   lid.x=-108 gold.ty=.14 gold.s=1.08
clip closed 1 loop
 0 lid.x=0
 .8 lid.x=0
 .88 lid.x=-7
 .95 lid.x=0''')
    return t


# ------------------------------------------------------------ power-ups

def magnet():
    t = Thing(outline=True, floating=True)
    way = [(-.25, .32, 0), (-.26, .05, 0), (-.19, -.18, 0), (0, -.28, 0), (.19, -.18, 0), (.26, .05, 0), (.25, .32, 0)]
    t.add(pole(way, .115, 8), RED, top=RED2)
    for x in (-.25, .25):
        t.add(cone(.12, .15, 8, top=.12, floor=True), SILVER, top=SILVER2, at=(x, .24, 0))
    return t


def shield():
    t = Thing(outline=True, floating=True)
    outline = [(0, -.42), (.22, -.24), (.34, .02), (.34, .3), (.17, .29), (0, .38), (-.17, .29), (-.34, .3), (-.34, .02),
               (-.22, -.24)]
    t.add(plate(outline, .07, .03), GOLD, top=GOLD2)
    t.add(plate([(x * .76, y * .76) for x, y in outline], .1, .03, ridge=.03), BLUE, top=BLUE2)
    t.add(plate(star(.16, x=0, y=.03), .15, .02), SILVER2)
    return t


def double_coins():
    """Two coins, one behind the other, with a plus."""
    t = Thing(outline=True, floating=True)
    t.put(coin(.25), (-.13, .12, -.07)).put(coin(.27), (.1, -.08, .07))
    t.add(prism([(-.045, -.15), (.045, -.15), (.045, -.045), (.15, -.045), (.15, .045), (.045, .045), (.045, .15), (-.045, .15),
                 (-.045, .045), (-.15, .045), (-.15, -.045), (-.045, -.045)], .16), GREEN, top=GREEN2, at=(.24, .28, 0))
    return t


def double_attack():
    """Crossed swords."""
    t = Thing(outline=True, floating=True)
    for way in (1, -1):
        part = Thing()
        part.add(plate([(-.06, -.1), (.06, -.1), (.065, .34), (0, .46), (-.065, .34)], .035, .02, ridge=.015), SILVER,
                 top=SILVER2)
        part.add(block(.28, .07, .1), GOLD, top=GOLD2, at=(0, -.15, 0))
        part.add(cone(.035, .17, 6, top=.035), RED, at=(0, -.32, 0))
        part.add(blob((0, -.34, 0), .055, 0), GOLD2)
        t.put(part, (0, 0, .05 * way), (0, 0, 42 * way))
    return t


def giant():
    """Mushroom that makes big."""
    t = Thing(outline=True, floating=True)
    t.add(lathe([(0, -.36), (.15, -.35), (.18, -.25), (.14, -.02), (0, 0)], 9, crease=70), '#ffe9c8', top='#fff8e8')
    t.add(lathe([(0, -.06), (.3, -.08), (.37, .02), (.31, .22), (.17, .35), (0, .39)], 12, crease=60), '#8a3fe0', top='#c88aff')
    for a, y, r in ((0, .14, .09), (72, .2, .07), (144, .12, .085), (216, .2, .07), (288, .12, .085)):
        out = .335 if y < .16 else .29
        t.add(blob((out * math.sin(math.radians(a)), y, out * math.cos(math.radians(a))), r, 0), PALE)
    t.add(blob((0, .37, 0), (.1, .05, .1), 0), PALE)
    return t


def heart():
    t = Thing(outline=True, floating=True)
    half = [(0, .2), (-.09, .32), (-.22, .35), (-.35, .27), (-.4, .12), (-.34, -.06), (-.18, -.25)]
    line = half + [(0, -.4)] + [(-x, y) for x, y in half[:0:-1]]
    t.add(plate(line, .13, .06, ridge=.05), RED, top='#ff7f8a')
    t.add(blob((-.16, .18, .13), (.07, .05, .03), 0), '#ffe3e3')
    return t


def energy():
    """Yellow bolt."""
    t = Thing(outline=True, floating=True)
    t.add(prism([(-.04, -.42), (.26, .1), (.05, .08), (.2, .42), (-.12, .42), (-.26, -.06), (-.04, -.04)], .16), '#ffc21a',
          top='#fff27a')
    return t


def star_power():
    """Star of protection."""
    t = Thing(outline=True, floating=True)
    t.add(plate(star(.42, 5, .52), .11, .05, ridge=.06), GOLD, top='#fff27a')
    for x in (-.08, .08):
        for z in (-.17, .17):
            t.add(blob((x, .03, z), (.028, .055, .02), 0), '#4a3020')
    return t


def one_kill():
    """Comet that strikes everything at once."""
    t = Thing(outline=True, floating=True)
    t.add(blob((.08, -.12, 0), .24, 1, rough=.05, sharp=True), '#5a3fc0', top='#a88aff')
    for dx, dy, r, tone in ((-.1, .1, .2, '#ff7a2a'), (-.22, .26, .14, '#ffae3a'), (-.33, .4, .08, '#fff0a0')):
        t.add(blob((dx, dy, 0), r, 0), tone)
    t.add(plate(star(.14, 5, x=.1, y=-.12), .27, .02), GOLD2)
    return t


def firecracker():
    t = Thing(outline=True, floating=True)
    for x, y in ((-.13, 0), (.13, .04), (0, -.08)):
        z = .1 if x == 0 else -.04
        t.add(lathe([(0, -.26), (.1, -.26), (.1, .2), (0, .2)], 8, crease=30), RED, top=RED2, at=(x, y, z))
        t.add(cone(.105, .06, 8, top=.105), GOLD2, at=(x, y + .1, z))
        t.add(pole([(x, y + .2, z), (x * .4, y + .32, z), (0, .42, 0)], .015, 3), WOOD)
    t.add(blob((0, .45, 0), .07, 0), '#fff2a0', glow=True)
    return t


# ------------------------------------------------------------ collectables

def scroll():
    """Half unrolled between two red rods, a golden seal on it: the goal of a level, so twice as large as a coin."""
    t = Thing(outline=True, floating=True)
    t.add(block(.86, .66, .05, floor=True), '#2a50c8', top='#5a8cf8', at=(0, -.33, 0))
    t.add(block(.8, .48, .08, floor=True), '#fff8e4', at=(0, -.24, 0))
    t.add(prism(star(.2), .12), GOLD, top=GOLD2)
    for x in (-.47, .47):
        t.add(cone(.12, .8, 8, top=.12, floor=True), RED, top=RED2, at=(x, -.4, 0))
        for y in (-.47, .47):
            t.add(blob((x, y, 0), .1, 0), GOLD, top=GOLD2)
    return t


def rune(colour, light):
    """Rune stone: a six-sided tablet with a mark that shines."""
    def make():
        t = Thing(outline=True, floating=True)
        t.add(plate([(.3 * math.sin(a), .38 * math.cos(a)) for a in [-i * math.pi / 3 for i in range(6)]], .1, .05), colour,
              top=light)
        mark = [(-.05, -.2), (.05, -.2), (.05, -.02), (.16, .1), (.09, .16), (0, .07), (-.09, .16), (-.16, .1), (-.05, -.02)]
        t.add(prism(mark, .23), '#ffffff', glow=True)
        return t
    return make


def lucky_knot():
    """Holiday charm with a tassel."""
    t = Thing(outline=True, floating=True)
    t.add(plate([(0, -.16), (.24, .08), (0, .32), (-.24, .08)], .07, .03), RED, top=RED2)
    t.add(plate([(0, -.06), (.14, .08), (0, .22), (-.14, .08)], .1, .02), GOLD2)
    for x in (-.24, .24):
        t.add(put(lathe([(.05, -.03), (.085, 0), (.05, .03)], 7), (x, .08, 0), (90, 0, 0)), RED)
    t.add(cone(.1, .26, 6, top=.04), RED, at=(0, -.44, 0))
    t.add(blob((0, -.18, 0), .055, 0), GOLD2)
    return t


def mystery_box():
    t = Thing(outline=True, floating=True)
    t.add(block(.56, .44, .56, soft=.03), '#7a3fe0', top='#b285ff', at=(0, -.32, 0))
    t.add(block(.62, .14, .62, soft=.03), '#8f55f0', top='#c9a2ff', at=(0, .1, 0))
    for turn in (0, 90):
        t.add(block(.12, .6, .64), GOLD, top=GOLD2, at=(0, -.335, 0), turn=turn)
    for way in (1, -1):
        t.add(blob((.13 * way, .33, 0), (.13, .08, .06), 0), GOLD2)
    return t


def gift_balloon():
    """Red balloon carrying a present; its origin is the middle of the balloon."""
    t = Thing(outline=True, floating=True)
    t.add(lathe([(0, -.62), (.16, -.5), (.46, -.02), (.42, .32), (.22, .52), (0, .56)], 12, crease=70), '#ff4d6a', top='#ffb0bc')
    for x in (-.1, .1):
        t.add(beam((x * 2, -1.02, 0), (x * .3, -.6, 0), .02), '#ffffff')
    t.put(mystery_box(), (0, -1.2, 0), 0, .8)
    return t


def bucket():
    t = Thing(outline=True, floating=True)
    t.add(lathe([(0, -.28), (.2, -.28), (.3, .18), (.33, .2), (.33, .24), (.27, .24), (.26, .14), (0, .12)], 10, crease=30), BLUE,
          top=BLUE2)
    t.add(cone(.26, .01, 10, top=.26), '#9fe4ff', at=(0, .13, 0))
    t.add(pole([(-.31, .2, 0), (-.22, .42, 0), (0, .5, 0), (.22, .42, 0), (.31, .2, 0)], .025, 4), SILVER)
    return t


def magnifier():
    t = Thing(outline=True, floating=True)
    t.add(put(lathe([(.2, -.05), (.29, -.05), (.29, .05), (.2, .05), (.2, -.05)], 12, crease=30), (.05, .12, 0), (90, 0, 0)),
          GOLD, top=GOLD2)
    t.add(put(lathe([(0, -.03), (.21, 0), (0, .03)], 12), (.05, .12, 0), (90, 0, 0)), '#8fd8ff', top='#e8fbff')
    t.add(beam((-.13, -.07, 0), (-.36, -.36, 0), .1), WOOD, top=WOOD2)
    return t


def spade():
    t = Thing(outline=True, floating=True)
    t.add(plate([(0, -.46), (.14, -.34), (.17, -.04), (-.17, -.04), (-.14, -.34)], .04, .02, ridge=.02), SILVER, top=SILVER2)
    t.add(beam((0, -.08, 0), (0, .34, 0), .07), WOOD, top=WOOD2)
    t.add(block(.26, .08, .09), RED, top=RED2, at=(0, .34, 0))
    return t


def paw():
    """Badge of the pets: their skill can be had here."""
    t = Thing(outline=True, floating=True)
    t.add(put(lathe([(0, -.06), (.33, -.06), (.38, 0), (.33, .06), (0, .06)], 14, crease=30), (0, 0, 0), (90, 0, 0)), '#ff9a3c',
          top='#ffd07a')
    for x, y, rx, ry in ((0, -.08, .15, .12), (-.18, .08, .055, .075), (-.07, .17, .055, .08), (.07, .17, .055, .08),
                         (.18, .08, .055, .075)):
        t.add(plate(oval(x, y, rx, ry, 9), .09, .02), '#fffaf0')
    return t


MAKERS = dict(
    coin=lambda: coin(sides=16), coin_far=coin_far, big_coin=big_coin, gem=gem, watermelon=watermelon, orange=orange, strawberry=strawberry, chest=chest,
    magnet=magnet, shield=shield, double_coins=double_coins, double_attack=double_attack, giant=giant,
    heart=heart,
    energy=energy, star=star_power, one_kill=one_kill, firecracker=firecracker,
    scroll=scroll, rune_red=rune('#d9303a', '#ff8f86'), rune_green=rune('#2a9d4a', '#98ea88'),
    rune_blue=rune('#2a62e0', '#8ac0ff'),
    rune_cyan=rune('#1fa6b8', '#9af4f0'), rune_yellow=rune('#e8a212', '#fff08a'),
    lucky_knot=lucky_knot, mystery_box=mystery_box, gift_balloon=gift_balloon, bucket=bucket, magnifier=magnifier, spade=spade,
    paw=paw)

if __name__ == '__main__':
    build.main({f'models/pickups/{name}.glb': make for name, make in MAKERS.items()})
