"""Three weapons for each hero, plainer ones first; and the shine that enchanted ones get.

They are drawn upright, then turned: in the file the grip is at the origin and the weapon points to +Z, which
is how the heroes' joint `weapon` holds it.
"""
from kit import *

GRIP, LEATHER = '#5a3524', '#8a5a32'


def weapon(maker, tier):
    """A finished weapon of the given tier, 1 to 3."""
    m = Model('weapon')
    maker(m, tier - 1)
    m.turn(90, 0, 90)
    return m


def _grip(m, bottom, top, radius, colour=GRIP, sides=7):
    m.add(lathe([(0, bottom), (radius, bottom + .005), (radius * .82, (bottom + top) / 2), (radius, top), (0, top)],
                sides), colour)


def _collar(m, y, radius, colour, sides=6):
    """A small raised ring on a shaft."""
    m.add(put(lathe([(radius - .008, 0), (radius, .010), (radius - .008, .020)], sides), (0, y, 0)), colour)


def _gem(m, y, size, colour, light='#ffffff', x=0, z=0, deep=1.4):
    m.add(put(lathe([(0, -size), (size, 0), (0, size)], 6, sharp=True), (x, y, z), (0, 0, 0), (1, 1, deep)), colour,
          top=light)


# ---------------------------------------------------------------- 1: swords that catch fire

def sword(m, t):
    """A squire's blade, a knight's, the phoenix."""
    steel = ('#b8c4d2', '#d8e6f6', '#ff8a2a')[t]
    gold = ('#9a6a3a', '#f2b632', '#ffc83d')[t]
    _grip(m, -.085, .05, .026, (LEATHER, '#8a2a2a', '#7a1f2a')[t])
    _gem(m, -.10, (.026, .030, .036)[t], gold, '#fff0a0')
    if t == 0:
        m.add(blade([(.046, .06), (.048, .44), (0, .60)], .018), steel, top='#f4f8ff')
        m.add(plate([(-.105, .072), (-.095, .040), (.095, .040), (.105, .072)], .024, .008), gold)
    elif t == 1:
        m.add(blade([(.050, .06), (.046, .24), (.066, .50), (0, .72)], .020), steel, top='#ffffff')
        m.add(blade([(.018, .08), (.014, .40), (0, .50)], .025), '#ff6a3a', top='#ffd25a')
        m.add(plate([(-.150, .115), (-.120, .050), (0, .025), (.120, .050), (.150, .115), (.040, .080),
                     (-.040, .080)], .026, .008), gold)
        _gem(m, .060, .026, '#e8413c', '#ffb0a0')
    else:
        m.add(blade([(.055, .06), (.078, .26), (.050, .36), (.086, .56), (.050, .66), (0, .90)], .022), '#e8412a',
              top='#ffe14d')
        m.add(blade([(.022, .08), (.030, .40), (0, .70)], .028), '#ffd23a', top='#ffffff')
        for side in (1, -1):                           # two wings for a guard
            for turn, length in ((68, .21), (42, .17), (16, .12)):
                m.add(put(blade([(.026, 0), (.034, length * .5), (0, length)], .014), (side * .02, .055, 0),
                          (0, 0, -side * turn)),
                      '#ff9a2a', top='#ffe98a')
        _gem(m, .060, .034, '#3ad0ff', '#e0ffff')


# ---------------------------------------------------------------- 2: blades of the night

def crescent(m, t):
    """A training blade, a moonlit katana, the crescent itself."""
    _grip(m, -.13, .035, .022, ('#3a2f6b', '#2a2148', '#3a1030')[t], 6)
    for y in (-.09, -.04):
        _collar(m, y, .030, ('#9a8ac0', '#e0356f', '#ffc83d')[t])
    if t < 2:
        length, width = (.58, .74)[t], (.030, .034)[t]
        m.add(_curved(length, width, .016, .07 + .03 * t), ('#aab4c8', '#c8d4ff')[t], top='#ffffff')
        m.add(put(lathe([(0, 0), (.062, .004), (.062, .020), (0, .024)], 8), (0, .030, 0), (0, 0, 0), (1, 1, .8)),
              ('#6a5a8a', '#f2b632')[t])
        if t:
            m.add(put(plate(rect(.010, .050), .006, .003), (.040, -.165, 0), (0, 0, 18)), '#e0356f')
            m.add(put(plate(rect(.010, .065), .006, .003), (.012, -.180, 0), (0, 0, 4)), '#ff7aa0')
        return
    m.add(_curved(.86, .050, .018, .16), '#8a5ae8', top='#ffd0f4')
    m.add(_curved(.66, .020, .024, .10), '#ff5aa8', top='#ffffff')
    moon = [(.135 * math.cos(a), .135 * math.sin(a)) for a in np.linspace(-2.5, 2.5, 9)]
    inner = [(-.032 + .108 * math.cos(a), .108 * math.sin(a)) for a in np.linspace(-2.4, 2.4, 9)]
    m.add(put(_strip(moon, inner, .016), (0, .120, 0), (0, 0, -90)), '#ffc83d', top='#fff0a0')
    _gem(m, .040, .026, '#7dfff0')


def _curved(length, width, thick, bend, steps=5):
    """A blade along +Y that bends back to -X."""
    triangles = []
    rows = []
    for i in range(steps + 1):
        u = i / steps
        half = width * (1 - u ** 5 * .98)
        x, y = -bend * u * u, .03 + length * u
        rows.append(([x + half, y, 0], [x - half, y - half * .2, 0], [x - half * .2, y, thick * (1 - u ** 4)],
                     [x - half * .2, y, -thick * (1 - u ** 4)]))
    for (a0, b0, f0, r0), (a1, b1, f1, r1) in zip(rows[:-1], rows[1:]):
        for q in ((f0, a0, a1, f1), (b0, f0, f1, b1), (a0, r0, r1, a1), (r0, b0, b1, r1)):
            triangles += [[q[0], q[1], q[2]], [q[0], q[2], q[3]]]
    return flat(triangles)


def _strip(outer, inner, thick):
    """A flat band between two lines of equally many points, both faces and both rims."""
    triangles = []
    for (a, b), (d, c) in zip(zip(outer[:-1], outer[1:]), zip(inner[:-1], inner[1:])):
        top = [[*p, thick] for p in (a, b, c, d)]
        low = [[*p, -thick] for p in (a, b, c, d)]
        for q in (top, low[::-1], [low[0], low[1], top[1], top[0]], [top[3], top[2], low[2], low[3]]):
            triangles += [[q[0], q[1], q[2]], [q[0], q[2], q[3]]]
    return flat(triangles)


# ---------------------------------------------------------------- 3: star staffs

def staff(m, t):
    """A wand with a wooden star, a moon staff, a sceptre that carries a small sun system."""
    wood = ('#a8683a', '#6a3fc0', '#3b2a80')[t]
    low, high = (-.20, -.30, -.34)[t], (.40, .50, .56)[t]
    m.add(lathe([(0, low), (.020, low + .01), (.017, high), (0, high)], 7), wood,
          top=('#d89a5a', '#a77bf0', '#8a62e0')[t])
    if t == 0:
        m.add(put(plate(star(.130), .028, .012, .014), (0, high + .09, 0)), '#ffc83d', top='#fff3a0')
        return
    gold = '#ffc83d'
    for y in (low + .04, -.06, .07, high - .02):
        _collar(m, y, .034, gold)
    arc = np.linspace(math.radians(-215), math.radians(35), 9)
    outer = [(.150 * math.cos(a), .150 * math.sin(a)) for a in arc]
    inner = [(.120 * math.cos(a) * .93, .035 + .112 * math.sin(a)) for a in arc]
    m.add(put(_strip(outer, inner, .018), (0, high + .155, 0)), gold, top='#fff3a0')
    if t == 1:
        _gem(m, high + .175, .062, '#ff5ab0', '#ffe0f4', deep=1)
        return
    m.add(put(plate(star(.088), .030, .010, .016), (0, high + .180, 0)), '#ff8a2a', top='#fff3a0')
    for side in (1, -1):
        for turn, length in ((64, .20), (38, .15)):
            m.add(put(blade([(.020, 0), (.030, length * .5), (0, length)], .012), (side * .03, high, 0),
                      (0, 0, -side * turn)),
                  '#8a5af0', top='#ffd0ff')
        _gem(m, high + .300 - .03 * side, .028, '#3ad0ff', '#e0ffff', x=side * .150)


# ---------------------------------------------------------------- 4: tools of a tinkerer

def hammer(m, t):
    """A spanner, a power hammer, a hammer with a rocket in its back."""
    steel, cyan, orange, dark = '#9fb0c8', '#28c8e8', '#ff8a2a', '#2c3550'
    high = (.40, .46, .50)[t]
    m.add(lathe([(0, -.12), (.024, -.11), (.020, high), (0, high)], 7), ('#8fa0b8', dark, dark)[t],
          top=('#dfe8f2', '#5a6a9a', '#5a6a9a')[t])
    m.add(lathe([(.026, -.10), (.030, -.09), (.030, .05), (.026, .06)], 7), orange)
    if t == 0:
        left = [(-.05, -.02), (0, -.02), (0, .055), (-.045, .085), (-.040, .165), (-.090, .150), (-.105, .050)]
        right = [(-x, y) for x, y in reversed(left)]
        for half in (left, right):
            m.add(put(plate(half, .030, .008), (0, high, 0)), steel, top='#eef4fb')
        return
    head = (.115, .135)[t - 1]
    m.add(put(lathe([(0, -.17), (head, -.165), (head, -.075), (head * .72, -.055), (head * .72, .055), (head, .075),
                     (head, .165), (0, .17)], 8),
              (0, high + .03, 0), (0, 22.5, 90)), steel, top='#ffffff')
    for x in (-.120, .120):
        m.add(put(lathe([(head + .001, -.016), (head + .012, -.010), (head + .012, .010), (head + .001, .016)], 8),
                  (x, high + .03, 0), (0, 22.5, 90)), (cyan, orange)[t - 1])
    if t == 1:
        _gem(m, high + .135, .035, cyan, '#e0ffff', deep=1)
        return
    m.add(put(lathe([(.060, 0), (.095, -.075), (.080, -.075), (.045, -.02)], 8), (-.165, high + .03, 0), (0, 0, -90)),
          dark)
    m.add(put(lathe([(.060, 0), (.045, .09), (0, .20)], 6, sharp=True), (-.200, high + .03, 0), (0, 0, 90)), orange,
          top='#fff3a0')
    for turn in (-35, 0, 35):
        m.add(put(blade([(.028, 0), (.040, .07), (0, .17)], .014), (.0, high + .125, 0), (0, 0, turn)), cyan,
              top='#e0ffff')


# ---------------------------------------------------------------- 5: sticks of the bamboo school

def pole(m, t):
    """Fresh bamboo, an iron-shod pole, a jade pole with golden dragon heads' manes."""
    low, high = -.42, .62
    body, light = (('#5aa83a', '#a8e06a'), ('#7a2a24', '#d8453a'), ('#129a6a', '#8affc8'))[t]
    m.add(lathe([(0, low), (.027, low + .006), (.027, high - .006), (0, high)], 7), body, top=light)
    rings = ((-.25, -.08, .10, .27, .44), (-.16, .16), (-.16, -.12, .16, .20))[t]
    for y in rings:
        _collar(m, y, .036, ('#3f8a2a', '#ffc83d', '#ffc83d')[t], 7)
    if t == 0:
        for turn, length in ((48, .17), (78, .14)):
            m.add(put(blade([(.010, 0), (.030, length * .4), (0, length)], .006), (.02, .45, 0), (0, 0, -turn)),
                  '#3f9a3a', top='#a8f07a')
        return
    for end, way in ((high, 1), (low, -1)):
        cap = lathe([(.028, -.13), (.042, -.12), (.042, -.01), (0, .016)], 7)
        m.add(put(cap, (0, end, 0), (0, 0, 0 if way > 0 else 180)), ('#9fb0c8', '#ffc83d')[t - 1],
              top=('#ffffff', '#fff0a0')[t - 1])
        if t == 2:
            for turn in (-62, 62) if way < 0 else (-70, -35, 35, 70):
                m.add(put(blade([(.018, 0), (.026, .06), (0, .14)], .012), (0, end - way * .06, 0),
                          (0, 0, turn if way > 0 else 180 + turn)),
                      '#ff7a2a', top='#ffe14d')
            _gem(m, end + way * .030, .036, '#ff4a4a', '#ffd0c0', deep=1)


# ---------------------------------------------------------------- 6: spears of the sea

def trident(m, t):
    """A pearl diver's spear, a coral trident, the sea king's own."""
    low, high = -.40, .42
    shaft, light = (('#8a9ab0', '#dfe8f2'), ('#128a9a', '#5ee0d0'), ('#0f5a9a', '#5ad0ff'))[t]
    m.add(lathe([(0, low), (.020, low + .01), (.018, high), (0, high)], 7), shaft, top=light)
    metal, tip = (('#5ec8d8', '#e0ffff'), ('#ff7a5a', '#ffe0c0'), ('#ffc83d', '#fff8d0'))[t]
    _gem(m, low - .01, (.026, .030, .040)[t], ('#fff6ea', '#fff6ea', '#3affe0')[t])
    _collar(m, high - .02, .038, '#ffc83d')
    m.add(put(blade([(.026, 0), (.052, .08), (0, (.24, .30, .36)[t])], .018), (0, high, 0)), metal, top=tip)
    if t == 0:
        return
    reach, length = (.100, .125)[t - 1], (.21, .27)[t - 1]
    for side in (1, -1):
        arm = [(0, 0), (side * reach * .6, .010), (side * reach, .055)]
        inner = [(0, .035), (side * reach * .5, .042), (side * reach * .72, .075)]
        m.add(put(_strip(arm, inner, .014) if side > 0 else _strip(inner, arm, .014), (0, high, 0)), metal)
        m.add(put(blade([(.018, 0), (.034, length * .35), (0, length)], .014), (side * reach * .86, high + .050, 0),
                  (0, 0, -side * 7)), metal, top=tip)
        if t == 2:
            for turn, size in ((108, .14), (80, .17)):
                m.add(put(blade([(.016, 0), (.030, size * .5), (0, size)], .010), (side * .02, high - .015, 0),
                          (0, 0, -side * turn)),
                      '#12b0b0', top='#b0fff0')
    if t == 2:
        _gem(m, high + .035, .040, '#ff5a7a', '#ffe0e8')


WEAPONS = {1: sword, 2: crescent, 3: staff, 4: hammer, 5: pole, 6: trident}


# ---------------------------------------------------------------- shine

def enchant(stage):
    """What a lit enchant stage adds, 1 to 3: crystals, a ring of light, an aura. Grey; the game gives the colour."""
    m = Model('shine')
    m.mark(outline=False)
    if stage == 1:
        for i in range(4):
            a, y = i * math.pi * .7, .16 + .15 * i
            m.add(put(lathe([(0, -.045), (.020, 0), (0, .045)], 4, sharp=True),
                      (.115 * math.cos(a), y, .115 * math.sin(a))), '#909090', top='#ffffff')
    elif stage == 2:
        for y, radius, tilt in ((.12, .150, 14), (.42, .125, -12)):
            m.add(put(lathe([(radius, -.010), (radius + .012, 0), (radius, .010), (radius - .006, 0),
                             (radius, -.010)], 18), (0, y, 0), (tilt, 0, tilt)), '#c8c8c8')
    else:
        for i in range(6):
            a = i * 60
            flame = blade([(.034, 0), (.060, .20), (.024, .46), (0, .72)], .010)
            m.add(put(flame, (.050 * math.sin(math.radians(a)), .05 + .03 * (i % 2),
                              .050 * math.cos(math.radians(a))), (7, a, 0)), '#5a5a5a', top='#a8a8a8')
    m.turn(90, 0, 90)
    return m


def glint():
    """A four-pointed flash for a plain weapon's tip, where the game puts it."""
    m = Model('shine')
    m.mark(outline=False)
    for turn in ((90, 0, 0), (0, 90, 0)):      # both planes hold the blade, so that it shines from all sides
        m.add(put(plate(star(.13, 4, .16), .004, .002), (0, 0, 0), turn), '#ffffff')
    return m
