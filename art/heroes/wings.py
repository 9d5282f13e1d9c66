"""Wings of the awakened heroes, one pair each. The origin is the heroes' joint `back`; they have clips of their own."""
from kit import *

from .body import SIDES

JOINTS = {'root': (None, (0, 0, 0)),
          'wingL': ('root', (.05, .02, -.03)), 'wingL2': ('wingL', (.34, .20, -.06)),
          'wingR': ('root', (-.05, .02, -.03)), 'wingR2': ('wingR', (-.34, .20, -.06))}


def wings(maker):
    m = Model('wings', JOINTS)
    for s, side in SIDES:
        maker(m, s, side)
    return m


def _feathers(m, s, side, rows, colour, top, joint):
    """A fan of feathers: each row is (root x, root y, degrees from upright, length, width)."""
    for i, (x, y, turn, length, width) in enumerate(rows):
        feather = blade([(width * .55, 0), (width, length * .45), (width * .75, length * .78), (0, length)], .012)
        m.add(put(feather, (s * x, y, -.05 - .012 * (i % 2)), (8, 0, -s * turn)), colour, joint + side, top=top)


def phoenix(m, s, side):
    """Knight: flames that grew feathers."""
    m.add(tube([(s * .03, .0, -.02), (s * .20, .15, -.05), (s * .36, .21, -.06)], [.040, .038, .026]), '#ffc83d',
          'wing' + side, 60, '#fff0a0')
    _feathers(m, s, side, [(.10, .08, 150, .26, .050), (.18, .13, 135, .33, .055), (.26, .17, 118, .38, .058)],
              '#d8352f', '#ff8a2a', 'wing')
    _feathers(m, s, side, [(.33, .20, 102, .42, .058), (.36, .21, 82, .46, .056), (.37, .22, 62, .44, .050),
                           (.36, .22, 42, .34, .044)],
              '#ff7a2a', '#ffe14d', 'wing')


def raven(m, s, side):
    """Ninja: black feathers that end in pink."""
    m.add(tube([(s * .03, .0, -.02), (s * .20, .17, -.05), (s * .38, .20, -.06)], [.036, .034, .022]), '#3a2f6b',
          'wing' + side, 60, '#6a55c0')
    _feathers(m, s, side, [(.12, .09, 160, .28, .040), (.20, .15, 146, .36, .044), (.28, .18, 130, .42, .046)],
              '#2a2148', '#5b4aa6', 'wing')
    _feathers(m, s, side, [(.35, .20, 114, .48, .046), (.38, .20, 96, .52, .044), (.39, .20, 78, .46, .038)],
              '#3a2f6b', '#ff5a9a', 'wing')


def fairy(m, s, side):
    """Mage: four petals of starlight."""
    upper = [(.02, 0), (.22, -.03), (.48, .01), (.64, .13), (.62, .26), (.46, .30), (.18, .20)]
    lower = [(.02, -.02), (.10, -.22), (.26, -.35), (.40, -.32), (.42, -.17), (.22, -.05)]
    for outline, colour, top in ((upper, '#ff8ad0', '#fff0ff'), (lower, '#9a7af8', '#e0d0ff')):
        points = outline if s > 0 else [(-x, y) for x, y in reversed(outline)]
        m.add(put(plate(points, .012, .008), (0, 0, -.05)), colour, 'wing' + side, top=top)
        inner = [(.08 + (x - .08) * .62, y * .62 + .02) for x, y in outline]
        points = inner if s > 0 else [(-x, y) for x, y in reversed(inner)]
        m.add(put(plate(points, .018, .006), (0, 0, -.05)), top, 'wing' + side, top='#ffffff')
    for x, y in ((.50, .16), (.29, -.23)):
        m.add(put(plate(star(.045), .024, .006), (s * x, y, -.05)), '#ffc83d', 'wing' + side, top='#fff3a0')


def jets(m, s, side):
    """Robot: three folding panels and a booster."""
    m.add(tube([(s * .03, .0, -.02), (s * .20, .11, -.05), (s * .34, .17, -.06)], .032), '#5a6a9a', 'wing' + side, 50)
    for x, y, turn, length, width, colour, top in ((.20, .10, 128, .34, .062, '#8fa0b8', '#dfe8f2'),
                                                   (.28, .14, 104, .44, .066, '#b9c6da', '#e9eff7'),
                                                   (.34, .17, 80, .52, .066, '#b9c6da', '#e9eff7')):
        panel = plate([(-width * .5, 0), (width, 0), (width, length * .80), (width * .2, length),
                       (-width, length * .72)], .016, .008)
        m.add(put(panel, (s * x, y, -.06), (8, 0, -s * turn), (s, 1, 1)), colour, 'wing' + side, top=top)
        stripe = plate(rect(width * .35, length * .22), .022, .005)
        m.add(put(stripe, (s * (x + .5 * length * math.sin(math.radians(turn))),
                           y + .5 * length * math.cos(math.radians(turn)), -.09 - .04 * length),
                  (8, 0, -s * turn)), '#28c8e8', 'wing' + side)
    m.add(put(lathe([(0, -.10), (.045, -.07), (.050, .05), (.030, .09), (0, .09)], 9), (s * .34, .17, -.07)),
          '#ff8a2a', 'wing' + side, top='#ffc05a')


def leaves(m, s, side):
    """Panda: bamboo leaves, as the wind left them."""
    m.add(tube([(s * .03, .0, -.02), (s * .20, .14, -.05), (s * .40, .20, -.06)], [.026, .024, .016]), '#5aa83a',
          'wing' + side, 50)
    _feathers(m, s, side, [(.08, .05, 152, .28, .045), (.16, .11, 136, .36, .050), (.24, .15, 118, .40, .052)],
              '#2f8a3e', '#7fd86a', 'wing')
    _feathers(m, s, side, [(.32, .18, 102, .44, .050), (.40, .20, 84, .42, .046), (.36, .19, 58, .32, .040),
                           (.24, .15, 40, .24, .036)],
              '#3f9a3a', '#c8f58a', 'wing')


def drake(m, s, side):
    """Dragon: a real one's, still growing."""
    def skin(u, v):
        scallop = 1 - .30 * abs(math.sin(u * 9.42))
        hang = v * (.26 + .16 * math.sin(u * 3)) * scallop
        return s * (.03 + .72 * u), .04 + .30 * math.sin(u * 2.0) - hang, -.05 - .05 * u

    m.add(sheet(skin, 12, 1, .014), '#128a9a', 'wing' + side, top='#8affe8')
    m.add(tube([skin(u, .02) for u in (0, .33, .66, 1)], [.040, .036, .030, .014]), '#ffc83d', 'wing' + side, 90,
          '#fff0a0')
    for u in (.33, .66):
        (x, y, z), (x2, y2, _) = skin(u, 0), skin(u, 1)
        finger = blade([(.026, 0), (.018, math.hypot(x2 - x, y2 - y) * .6), (0, math.hypot(x2 - x, y2 - y) * 1.04)],
                       .022)
        m.add(put(finger, (x, y, z), (0, 0, 180)), '#ffc83d', 'wing' + side)
    m.add(put(blade([(.022, 0), (.028, .05), (0, .14)], .014), (s * .46, .33, -.07), (0, 0, -s * 20)), '#ff7a5a',
          'wing' + side, top='#ffd0a0')


WINGS = {1: phoenix, 2: raven, 3: fairy, 4: jets, 5: leaves, 6: drake}
