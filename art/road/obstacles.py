"""What stands in the lanes. One colour for each move in every place: red is jumped over, blue is slid under,
brown is gone round. Each stands in the middle of its lane, across the road, and is built facing +Z.
"""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from forms import beam, blob, block, cone, pole, prism, wheel
from kit import build
from kit.outlines import star
from kit.solids import lathe, put
from themes import PALETTES
from thing import Thing

LANE, ONE = 1.2, 1.1                    # metres between lanes; width of what blocks one
RED, RED2, BLUE, BLUE2, BROWN, BROWN2, WHITE = '#ee2f2a', '#ff6550', '#1f66ee', '#55a6ff', '#8a5026', '#cf9150', '#fffaf0'
LOW, UNDER, OVER = .6, 1.1, 1.55        # top of what is jumped; lower and upper edge of what is slid under


def lanes(width):
    """Middles of the lanes that something of this width covers."""
    count = round((width - ONE) / LANE) + 1
    return [(k - (count - 1) / 2) * LANE for k in range(count)]


def marks(t, width, y, z, up, size=.14):
    """Arrow heads that tell the way past: over or under."""
    way = size if up else -size
    arrow = [(-size * 1.3, -way * .8), (0, way * .3), (size * 1.3, -way * .8), (size * 1.3, 0), (0, way * 1.1), (-size * 1.3, 0)]
    for x in lanes(width):
        for aside in (-.27, .27):
            t.add(prism(arrow if up else arrow[::-1], .02, back=False), WHITE, at=(x + aside, y, z))


# ------------------------------------------------------------ red: jump over

def hurdle(c, width):
    """Painted plank on trestles."""
    t = Thing(outline=True)
    t.add(block(width, .36, .12, soft=.03), RED, top=RED2, at=(0, .24, 0))
    marks(t, width, .42, .07, True, .12)
    for x in lanes(width):
        for aside in (-.42, .42):
            t.add(beam((x + aside, 0, -.24), (x + aside, .52, 0), .09), WHITE)
            t.add(beam((x + aside, 0, .24), (x + aside, .52, 0), .09), WHITE)
    return t


def flower_box(c, width):
    """Long red box full of poppies."""
    t = Thing(outline=True)
    t.add(block(width, .38, .42, soft=.04, taper=1.02), RED, top=RED2)
    t.add(block(width + .02, .08, .46), WHITE, at=(0, .15, 0))
    t.add(block(width - .1, .06, .3), '#3f9f47', at=(0, .36, 0))
    for k in range(round(width / .22)):
        t.add(blob((-width / 2 + .11 + k * .22, .48, .06 * (-1) ** k), .12, 0), '#ff4d4d' if k % 2 else '#ffd9de')
    return t


def lacquer_gate(c, width):
    """Low lacquered rail with golden caps."""
    t = Thing(outline=True)
    t.add(block(width, .14, .18, soft=.03), RED, top=RED2, at=(0, .44, 0))
    t.add(block(width - .1, .26, .06), RED, top=RED2, at=(0, .16, 0))
    marks(t, width, .29, .04, True, .1)
    for x in lanes(width):
        for aside in (-.48, .48):
            t.add(block(.13, .58, .2), RED, top=RED2, at=(x + aside, 0, 0))
            t.add(block(.17, .07, .24), '#ffc83d', at=(x + aside, .53, 0))
    return t


def drums(c, width):
    """Row of red festival drums, lying."""
    t = Thing(outline=True)
    for x in lanes(width):
        for aside in (-.28, .28):
            t.add(put(lathe([(0, -.2), (.25, -.2), (.3, -.12), (.3, .12), (.25, .2), (0, .2)], 12, crease=30), (0, .3, 0),
                      (90, 0, 0)), RED, at=(x + aside, 0, 0))
            t.add(cone(.235, .02, 12, top=.235), '#fff2d0', turn=(90, 0, 0), at=(x + aside, .3, .2))
            t.add(prism(star(.13, 5), .02, back=False), '#ffb52e', at=(x + aside, .3, .235))
    return t


def spear_fence(c, width):
    """Iron fence with glowing red points."""
    t = Thing(outline=True)
    t.add(block(width, .24, .16, soft=.03), RED, top=RED2, at=(0, .14, 0))
    marks(t, width, .26, .09, True, .09)
    for k in range(round(width / .22)):
        x = -width / 2 + .11 + k * .22
        t.add(cone(.07, .24, 4), RED2, top='#ffd0a0', at=(x, .37, 0))
    for x in lanes(width):
        for aside in (-.46, .46):
            t.add(block(.12, .42, .3, taper=.7), '#3b3145', at=(x + aside, 0, 0))
    return t


def ember_log(c, width):
    """Red-hot log on iron feet."""
    t = Thing(outline=True)
    t.add(put(lathe([(0, -width / 2), (.17, -width / 2), (.2, -width / 2 + .06), (.2, width / 2 - .06), (.17, width / 2),
                     (0, width / 2)], 9, crease=30), (0, .38, 0), (0, 0, 90)), RED, top='#ff8a4a')
    for x in lanes(width):
        for aside in (-.4, 0, .4):
            t.add(cone(.215, .07, 9, top=.215), WHITE if not aside else '#3b3145', turn=(0, 0, 90), at=(x + aside + .035, .38, 0))
        for aside in (-.4, .4):
            t.add(block(.12, .24, .4, taper=.6), '#3b3145', at=(x + aside, 0, 0))
    return t


def sled(c, width):
    """Red sleds across the way."""
    t = Thing(outline=True)
    for x in lanes(width):
        t.add(block(1.08, .12, .5, soft=.03), RED, top=RED2, at=(x, .38, 0))
        t.add(block(1.0, .09, .34), WHITE, at=(x, .5, 0))
        t.add(block(1.04, .18, .05), RED, top=RED2, at=(x, .2, .2))
        for z in (-.2, .2):
            t.add(pole([(x - .55, .3, z), (x - .5, .05, z), (x - .3, .04, z), (x + .5, .04, z)], .035, 4), '#ffc83d')
    marks(t, width, .3, .23, True, .09)
    return t


def buoys(c, width):
    """Rope of red and white buoys, frozen in."""
    t = Thing(outline=True)
    for x in lanes(width):
        for aside in (-.28, .28):
            t.add(put(lathe([(0, 0), (.24, .05), (.27, .2), (.2, .42), (.07, .5), (0, .6)], 9, crease=60), (x + aside, 0, 0)),
                  RED, top=RED2)
            t.add(put(lathe([(.272, .16), (.262, .3)], 9), (x + aside, 0, 0), scale=(1.04, 1, 1.04)), WHITE)
    t.add(block(width, .08, .5, soft=.03), '#f4faff')
    return t


# ------------------------------------------------------------ blue: slide under

def posts(t, width, colour, cap, thick=.1, height=OVER + .12):
    for x in (-width / 2 + thick / 2, width / 2 - thick / 2):
        t.add(block(thick, height, thick), colour, at=(x, 0, 0))
        t.add(block(thick + .08, .1, thick + .08), cap, at=(x, height, 0))
        t.add(block(thick + .14, .12, thick + .14, soft=.04), cap, at=(x, 0, 0))


def banner(c, width):
    """Blue panel between white posts."""
    t = Thing(outline=True)
    posts(t, width, WHITE, '#ffc83d')
    t.add(block(width - .12, OVER - UNDER, .07, soft=.02), BLUE, top=BLUE2, at=(0, UNDER, 0))
    marks(t, width, (UNDER + OVER) / 2, .045, False)
    return t


def washing_line(c, width):
    """Blue shirts and sheets on a line."""
    t = Thing(outline=True)
    posts(t, width, '#c98a4a', WHITE)
    t.add(beam((-width / 2, OVER, 0), (width / 2, OVER, 0), .04), WHITE)
    for x in lanes(width):
        sheet = [(-.46, -.4), (-.2, -.45), (.06, -.4), (.3, -.45), (.46, -.4), (.46, 0), (-.46, 0)]
        t.add(prism(sheet, .05), BLUE, top=BLUE2, at=(x, OVER, 0))
        t.add(prism([(-.46, -.28), (.46, -.28), (.46, -.18), (-.46, -.18)], .07), WHITE, at=(x, OVER, 0))
    return t


def curtain(c, width):
    """Shop curtain with wave marks, hung from a bamboo rod."""
    t = Thing(outline=True)
    posts(t, width, '#5a3a78', '#ffc83d')
    t.add(beam((-width / 2 - .08, OVER, 0), (width / 2 + .08, OVER, 0), .07), '#ffc83d')
    for x in lanes(width):
        for k in range(3):
            t.add(prism([(-.155, -.45), (.155, -.45), (.165, 0), (-.165, 0)], .05), BLUE, top=BLUE2,
                  at=(x - .34 + k * .34, OVER, 0))
            t.add(cone(.09, .01, 10, top=.09), WHITE, turn=(90, 0, 0), at=(x - .34 + k * .34, OVER - .23, .03))
    return t


def lantern_bar(c, width):
    """Low-hung row of blue paper lanterns."""
    t = Thing(outline=True)
    posts(t, width, '#5a3a78', '#ffc83d')
    t.add(block(width, .1, .12), '#5a3a78', at=(0, OVER - .06, 0))
    for x in lanes(width):
        for aside in (-.3, .3):
            t.add(put(lathe([(0, -.19), (.12, -.17), (.2, -.04), (.2, .05), (.12, .16), (0, .17)], 9, crease=60),
                      (x + aside, UNDER + .2, 0)), BLUE, top=BLUE2)
            t.add(cone(.13, .05, 8, top=.13), '#ffc83d', at=(x + aside, UNDER + .34, 0))
    return t


def chain_beam(c, width):
    """Blue steel beam on chains."""
    t = Thing(outline=True)
    posts(t, width, '#4a3d58', '#8a7898', .12)
    t.add(block(width - .1, .36, .2, soft=.05), BLUE, top=BLUE2, at=(0, UNDER, 0))
    marks(t, width, UNDER + .17, .11, False, .12)
    t.add(block(width, .07, .12), '#4a3d58', at=(0, OVER, 0))
    return t


def crystal_bar(c, width):
    """Blue crystals growing down from a stone lintel."""
    t = Thing(outline=True)
    posts(t, width, '#6a5a78', '#8a7898', .14)
    t.add(block(width, .14, .24), '#6a5a78', top='#8a7898', at=(0, OVER - .04, 0))
    for k in range(round(width / .18)):
        x = -width / 2 + .19 + k * (width - .38) / (round(width / .18) - 1)
        t.add(put(cone(.12, .42 - .1 * (k % 2), 5), (x, OVER, .02), (180, 0, 0)), BLUE2, top=BLUE)
    return t


def ice_beam(c, width):
    """Beam of blue ice with snow on it."""
    t = Thing(outline=True)
    posts(t, width, '#8a5a4a', WHITE, .11)
    t.add(block(width - .1, .3, .18, soft=.04), BLUE, top=BLUE2, at=(0, UNDER + .12, 0))
    marks(t, width, UNDER + .27, .1, False, .1)
    t.add(block(width, .1, .26, soft=.05), WHITE, at=(0, OVER - .03, 0))
    for k in range(round(width / .2)):
        t.add(put(cone(.05, .14 - .05 * (k % 2), 4), (-width / 2 + .15 + k * .2, UNDER + .13, 0), (180, 0, 0)), BLUE2)
    return t


def net(c, width):
    """Blue fishing net hung up to dry."""
    t = Thing(outline=True)
    posts(t, width, '#8a5a4a', WHITE)
    t.add(block(width - .1, .08, .08), WHITE, at=(0, OVER - .06, 0))
    for x in lanes(width):
        t.add(prism([(-.5, -.36), (-.25, -.43), (0, -.36), (.25, -.43), (.5, -.36), (.5, 0), (-.5, 0)], .04), BLUE, top=BLUE2,
              at=(x, OVER - .04, 0))
        for k in range(5):
            t.add(blob((x - .44 + k * .22, UNDER + .02, .02), .06, 0), '#ffc83d')
    return t


# ------------------------------------------------------------ brown: go round

def crate_at(t, x, y, z, size, turn=0, colour=BROWN2, frame=BROWN):
    box = Thing()
    box.add(block(size * .92, size * .96, size * .92), colour, top='#e2ad6c', at=(0, size * .02, 0))
    w, s = size * .13, size
    for y0 in (0, s - w):
        box.add(block(s, w, s), frame, top='#a56a36', at=(0, y0, 0))
    for sx in (-1, 1):
        for sz in (-1, 1):
            box.add(block(w, s - 2 * w, w), frame, top='#a56a36', at=(sx * (s - w) / 2, w, sz * (s - w) / 2))
    box.add(beam((-s * .36, w, s * .475), (s * .36, s - w, s * .475), w, .03), frame)
    t.put(box, (x, y, z), turn)


def crates(c, width=ONE):
    """Two crates, one on the other."""
    t = Thing(outline=True)
    for x in lanes(width):
        crate_at(t, x, 0, 0, 1.02)
        crate_at(t, x + .06, 1.02, .04, .74, 12)
    return t


def sack_at(t, at, turn):
    """A full sack, tied at the neck, with the miller's mark."""
    sack = Thing().add(lathe([(0, 0), (.24, .02), (.28, .2), (.22, .42), (.07, .52), (.16, .64), (0, .6)], 8, crease=70), '#b88a50', top='#f4dcae')
    sack.add(lathe([(.09, .48), (.09, .55)], 6), '#6d3f1e')
    t.put(sack.add(prism(star(.12, 4, .35), .03, back=False), '#6d3f1e', at=(0, .23, .275)), at, (0, 0, turn))


def hay_cart(c, width=ONE):
    """Brown cart piled high with sacks."""
    t = Thing(outline=True)
    for x in lanes(width):
        t.add(block(1.0, .5, .95, taper=1.08), BROWN, top=BROWN2, at=(x, .34, 0))
        t.add(block(1.1, .07, 1.05), '#6d3f1e', at=(x, .82, 0))
        for aside in (-.52, .52):
            t.add(wheel(.34, .08), '#6d3f1e', at=(x + aside, .34, 0))
            t.add(wheel(.1, .14, 6), '#ffc83d', at=(x + aside, .34, 0))
        for dx, y, dz, turn in ((-.25, .84, .16, 8), (.26, .84, .12, -10), (0, .84, -.26, 0), (0, 1.14, .08, 0)):
            sack_at(t, (x + dx, y, dz), turn)
    return t


def barrels(c, width=ONE):
    """Two barrels and one on top."""
    t = Thing(outline=True)
    stave = [(.2, 0), (.265, .4), (.2, .8), (0, .78)]
    for x in lanes(width):
        for dx, y, dz in ((-.27, 0, .1), (.27, 0, .1), (0, 0, -.3), (0, .8, 0)):
            t.add(put(lathe(stave, 8, crease=40), (x + dx, y, dz)), BROWN, top=BROWN2)
            for h in (.14, .6):
                t.add(put(lathe([(.235, h), (.24, h + .08)], 8), (x + dx, y, dz), scale=(1.06, 1, 1.06)), '#ffd27a')
    return t


def big_drum(c, width=ONE):
    """Great festival drum on a stand."""
    t = Thing(outline=True)
    for x in lanes(width):
        t.add(put(lathe([(0, -.42), (.55, -.42), (.66, -.2), (.66, .2), (.55, .42), (0, .42)], 14, crease=40), (x, 1.12, 0),
                  (90, 0, 0)), BROWN, top=BROWN2)
        t.add(cone(.52, .03, 14, top=.52), '#fff2d8', turn=(90, 0, 0), at=(x, 1.12, .42))
        t.add(prism(star(.26, 3, .5), .02, back=False), BROWN, at=(x, 1.12, .47))
        for aside in (-.42, .42):
            t.add(block(.16, .7, .9, taper=.8), '#6d3f1e', at=(x + aside, 0, 0))
        t.add(block(1.1, .14, 1.0), '#6d3f1e', top=BROWN)
    return t


def barricade(c, width=ONE):
    """Wall of sharpened stakes, crossed out with two warning planks."""
    t = Thing(outline=True)
    for x in lanes(width):
        for k in range(4):
            t.add(lathe([(.14, 0), (.14, 1.35 + .14 * (k % 2)), (0, 1.68 + .14 * (k % 2))], 6, sharp=True), '#5c3418', top=BROWN2, at=(x - .41 + .274 * k, 0, 0))
        t.add(block(1.1, .2, .7, soft=.04), '#5c3418', top=BROWN, at=(x, 0, 0))
        for way in (1, -1):
            t.add(beam((x - .44 * way, .34, .17 + .02 * way), (x + .44 * way, 1.24, .17 + .02 * way), .17, .05), WHITE)
    return t


def boulder(c, width=ONE):
    """Great brown boulder, chained down."""
    t = Thing(outline=True)
    for x in lanes(width):
        t.add(blob((x, .8, 0), (.6, .92, .55), 1, rough=.12, seed=4, sharp=True, floor=0), BROWN, top='#d09a62')
        t.add(blob((x - .3, .22, .36), (.3, .3, .22), 0, sharp=True, floor=0), BROWN, top=BROWN2)
        t.add(put(lathe([(.63, -.05), (.63, .05)], 10), (x, .72, 0), (0, 0, 14), scale=(1, 1, .95)), '#3b3145')
    return t


def idol(c, width=ONE):
    """Carved stone head."""
    t = Thing(outline=True)
    for x in lanes(width):
        t.add(block(1.1, .3, 1.0, soft=.06), '#6d3f1e', top=BROWN)
        t.add(block(.95, 1.3, .85, soft=.16, taper=.86, cut=.12), BROWN, top='#d09a62', at=(x, .3, 0))
        t.add(block(.86, .16, .2), BROWN, at=(x, 1.14, .4))
        for aside in (-.2, .2):
            t.add(block(.17, .13, .06), '#ffb02e', top='#ffe27a', at=(x + aside, .99, .42), glow=True)
        t.add(block(.16, .32, .18, taper=.7), BROWN2, at=(x, .78, .42))
        t.add(block(.5, .14, .06), '#4d2a12', at=(x, .5, .43))
        for k in range(4):
            t.add(block(.09, .08, .06), WHITE, at=(x - .18 + .12 * k, .55, .45))
    return t


def logs(c, width=ONE):
    """Stacked logs with snow on top."""
    t = Thing(outline=True)
    for x in lanes(width):
        for y, places in ((.2, (-.36, 0, .36)), (.56, (-.18, .18)), (.92, (0,))):
            for dx in places:
                t.add(put(lathe([(0, -.48), (.19, -.48), (.19, .48), (0, .48)], 8, crease=30), (x + dx, y, 0), (90, 0, 0)), BROWN)
                t.add(cone(.15, .01, 8, top=.15), '#eec38c', turn=(90, 0, 0), at=(x + dx, y, .48))
        t.add(blob((x, 1.12, 0), (.3, .14, .5), 0), WHITE)
        for aside in (-.54, .54):
            t.add(block(.08, 1.5, .1), '#6d3f1e', at=(x + aside, 0, .3))
    return t


def snow_barrels(c, width=ONE):
    t = barrels(c, width)
    for x in lanes(width):
        t.add(blob((x, 1.58, 0), (.25, .12, .25), 1), WHITE)
        for aside in (-.27, .27):
            t.add(blob((x + aside, .8, .16), (.2, .07, .18), 0), WHITE)
    return t


def snow_crates(c, width=ONE):
    t = crates(c, width)
    for x in lanes(width):
        t.add(block(.8, .12, .8, soft=.06), WHITE, at=(x + .06, 1.74, .04), turn=12)
        t.add(block(.3, .1, 1.0, soft=.05), WHITE, at=(x - .38, 1.02, 0))
    return t


# name in the file: what it is, in each place
BY_THEME = dict(
    meadow=dict(jump_a=hurdle, jump_b=flower_box, slide_a=banner, slide_b=washing_line, round_a=crates, round_b=hay_cart,
                round_c=barrels),
    cherry=dict(jump_a=lacquer_gate, jump_b=drums, slide_a=curtain, slide_b=lantern_bar, round_a=big_drum, round_b=barricade,
                round_c=barrels),
    volcano=dict(jump_a=spear_fence, jump_b=ember_log, slide_a=chain_beam, slide_b=crystal_bar, round_a=boulder, round_b=idol,
                 round_c=barricade),
    snow=dict(jump_a=sled, jump_b=buoys, slide_a=ice_beam, slide_b=net, round_a=snow_crates, round_b=logs, round_c=snow_barrels),
    royal=dict(jump_a=lacquer_gate, jump_b=flower_box, slide_a=banner, slide_b=curtain, round_a=barricade, round_b=crates, round_c=barrels))


def facing_the_runner(make, theme, count):
    """The obstacle over so many lanes, its face towards those who come running."""
    return lambda: Thing(outline=True).put(make(PALETTES[theme], ONE + LANE * (count - 1)), turn=180)


def makers():
    """One lane each; what can be passed also over all three (`_wide`), what is gone round over two (`_two`)."""
    files = {}
    for theme, kinds in BY_THEME.items():
        for name, make in kinds.items():
            more, count = ('_two', 2) if name.startswith('round') else ('_wide', 3)
            files[f'models/obstacles/{theme}/{name}.glb'] = facing_the_runner(make, theme, 1)
            files[f'models/obstacles/{theme}/{name}{more}.glb'] = facing_the_runner(make, theme, count)
    return files


if __name__ == '__main__':
    build.main(makers())
