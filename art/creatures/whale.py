"""Bobo (波波): a whale who read that the sky is the larger sea. He was right, and brought his island."""
from kit import *

from .forms import SIDES, blush, smile

DEEP, WAVE, PALE, FOAM, SNOW, GREEN, LIME, SAND, RED, ROSE, GOLD, LIGHT, WOOD = (
    '#2a62c8', '#6ac4ff', '#eaf6ff', '#c8ecff', '#ffffff', '#3f9a4a', '#a8e870', '#f2d49a', '#e0343c', '#ff8a7a',
    '#ffc42e', '#fff0a0', '#8a5a34')


def rig(k):
    joints = {'root': (None, (0, 0, 0)), 'body': ('root', (0, .32 * k, 0)), 'head': ('body', (0, .33 * k, .08 * k)),
              'top': ('body', (0, .54 * k, 0)), 'tail': ('body', (0, .32 * k, -.24 * k)),
              'tail2': ('tail', (0, .42 * k, -.48 * k))}
    for s, side in SIDES:
        joints['wing' + side] = ('body', (s * .22 * k, .24 * k, .05 * k))
    return joints


def baby():
    """All head and wonder."""
    m = Model('baby', rig(1))
    _whale(m, 1)
    _fountain(m, 1, .8)
    return m


def young():
    """Clouds like to ride on him."""
    k = 1.22
    m = Model('young', rig(k))
    _whale(m, k)
    _fountain(m, k, 1.1)
    for x, y, z, r in ((.30, .16, .06, .10), (.34, .14, -.12, .08), (-.30, .15, .10, .11), (-.34, .13, -.08, .09),
                       (.0, .08, -.05, .13), (.14, .09, .12, .09), (-.15, .09, -.16, .10)):
        m.add(ball((x * k, y * k, z * k), (r * k, r * .72 * k, r * k)), FOAM, 'body', 90, SNOW)
    return m


def grown():
    """The island, with a lighthouse for those who fly at night."""
    k = 1.42
    m = Model('grown', rig(k))
    _whale(m, k)
    y = .575 * k
    m.add(put(lathe([(.20 * k, -.05), (.225 * k, 0), (.17 * k, .045), (0, .06)], 14), (0, y, -.04 * k)), SAND, 'top')
    m.add(put(lathe([(.175 * k, .02), (.165 * k, .055), (0, .085)], 12), (0, y, -.04 * k)), GREEN, 'top', top=LIME)
    tower = [(.078, 0), (.062, .24), (.085, .25), (.085, .275), (.05, .275), (.05, .34), (.075, .345), (0, .44)]
    m.add(put(lathe(tower[:2], 9), (.06, y + .05, -.02)), SNOW, 'top')
    m.add(put(lathe([(.0735, .075), (.0695, .135)], 9, crease=1), (.06, y + .05, -.02), (0, 0, 0), (1.04, 1, 1.04)),
          RED, 'top')
    m.add(put(lathe([(.062, .24), (.085, .25), (.085, .275), (.0, .275)], 9, crease=20), (.06, y + .05, -.02)), RED,
          'top', top=ROSE)
    m.add(put(lathe([(.045, .27), (.045, .34), (0, .34)], 7, crease=20), (.06, y + .05, -.02)), GOLD, 'top', top=LIGHT)
    m.add(put(lathe([(.075, .335), (0, .44)], 9), (.06, y + .05, -.02)), RED, 'top', top=ROSE)
    m.add(rod([(-.13, y + .03, -.08), (-.16, y + .18, -.10), (-.14, y + .30, -.10)], [.022, .018, .015], 5, 1), WOOD,
          'top')
    for turn in range(0, 360, 72):                     # a palm
        leaf = put(blade([(.010, 0), (.045, .10), (0, .20)], .012), rot=(112, 0, 0))
        m.add(put(leaf, (-.14, y + .30, -.10), (0, turn, 0)), GREEN, 'top', top=LIME)
    return m


def _whale(m, k):
    hull = m.add(blend(.09 * k, ball((0, .36 * k, .04 * k), (.275 * k, .225 * k, .285 * k)),
                       tube([(0, .34 * k, -.18 * k), (0, .34 * k, -.34 * k), (0, .44 * k, -.50 * k)],
                            [.15 * k, .085 * k, .05 * k])), DEEP, ['body', 'tail'], 500, WAVE, ao=.5)
    jaw = m.add(ball((0, .275 * k, .075 * k), (.245 * k, .150 * k, .262 * k)), FOAM, 'body', 220, PALE)
    for x in (-.14, -.07, 0, .07, .14):                # furrows of the throat
        m.stroke([(x * k, .245 * k), (x * .92 * k, .19 * k), (x * .8 * k, .155 * k)], [.004 * k, .008 * k, .004 * k],
                 jaw, WAVE, 'body', .004)
    eyes(m, hull, .160 * k, .415 * k, .064 * k, 'body', '#1f4aa8', '#a0e8ff')
    blush(m, hull, .215 * k, .355 * k, .028 * k, joint='body')
    smile(m, jaw, .325 * k, .14 * k, 'body')
    for s, side in SIDES:
        flipper = [(.0, -.05), (.12, -.10), (.27, -.12), (.22, -.02), (.10, .06), (0, .07)]
        fin = put(plate([(x * k, z * k) for x, z in flipper], .026 * k, .022 * k), rot=(90, 0, -14))
        m.add(put(fin, (s * .21 * k, .25 * k, .05 * k), scale=(s, 1, 1)), DEEP, 'wing' + side, top=WAVE)
        fluke = [(-.02, -.03), (.10, -.06), (.25, -.14), (.22, -.01), (.10, .09), (-.02, .08)]
        m.add(put(put(plate([(x * k, z * k) for x, z in fluke], .026 * k, .020 * k), rot=(64, 0, 0)),
                  (0, .455 * k, -.51 * k), scale=(s, 1, 1)), DEEP, 'tail2', top=WAVE)


def _fountain(m, k, size):
    """Water that falls outwards in five jets."""
    for i in range(5):
        a = i * 2 * math.pi / 5 + .3
        out = np.array((math.sin(a), 0, math.cos(a)))
        way = [(0, .56 * k, .02), np.add((0, .56 * k + .20 * size, .02), out * .03),
               np.add((0, .56 * k + .24 * size, .02), out * .10 * size),
               np.add((0, .56 * k + .14 * size, .02), out * .17 * size)]
        m.add(rod(way, [.034, .030 * size, .036 * size, .022 * size], 6, 2), '#58c8f0', 'top', top='#e0faff')
