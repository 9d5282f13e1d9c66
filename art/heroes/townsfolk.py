"""The people who speak in stories. They are built on the heroes' body and skeleton, and are seen from the chest up."""
from kit import *

from .body import HEAD, SIDES, arms, belt, face, head, legs, lock, torso
from .rig import rig

GOLD, PALE_GOLD = '#ffc83d', '#fff3a0'


def _dressed(cloth, light, hands='#ffd9b8', skin='#ffd9b8'):
    m = Model('body', rig())
    head(m, skin)
    torso(m, cloth, light)
    arms(m, cloth, light, hands)
    legs(m, cloth, '#6a4028')
    belt(m, '#6a4028', GOLD)
    return m


def _hair_cap():
    return carve(.03, ball((0, 1.035, -.025), (.312, .282, .298)), ball((0, .90, .22), (.268, .25, .30)), ball((0, .70, -.02), (.33, .17, .36)))


def _moustache(m, dark, light, curl=0):
    m.add(mirror(lock((.012, .878, .262), (.075, .858, .262), (.155, .852 + curl, .225), r=[.022, .034, .008])), dark, 'head', 160, light)
    m.add(ball((0, .905, .262), (.034, .028, .03)), '#ffb89a', 'head', 70)


def _beard(m, dark, light, tip):
    cheeks = mirror(lock((.255, .93, .06), (.20, .81, .14), (.06, .75, .19), r=[.04, .062, .07]))
    m.add(blend(.04, cheeks, lock((0, .77, .19), (0, (.77 + tip) / 2, .22), (.01, tip, .22), r=[.085, .085, .012])), dark, 'head', 420, light)


def elder():
    """The village elder: bald, with a topknot, heavy white brows and a long beard."""
    m = _dressed('#2f8a62', '#62c890')
    face(m, '#6a4a28', '#c89a58', mouth='calm', brows=False)
    white, shade = '#ffffff', '#c8cce0'
    m.add(mirror(lock((.05, 1.04, .255), (.14, 1.065, .235), (.26, .99, .17), r=[.02, .036, .008])), shade, 'head', 180, white)
    m.add(blend(.03, mirror(lock((.27, 1.05, -.02), (.30, .98, -.08), (.2, .92, -.2), r=[.04, .06, .07])), ball((0, 1.33, -.03), .085)), shade, 'head', 320, white)
    m.add(ring((0, 1.272, -.03), .058, .02), '#d8352f', 'head', 100)
    m.add(rod([(-.17, 1.31, -.03), (.18, 1.36, -.03)], [.012, .012]), GOLD, 'head')
    _moustache(m, shade, white, -.05)
    _beard(m, shade, white, .50)
    return m


def king():
    m = _dressed('#b81f3e', '#f0505a', '#ffffff')
    face(m, '#2a66c8', '#7fd0ff', '#8a5a2a', 'smile')
    m.add(blend(.03, _hair_cap(), mirror(ball((.29, .90, -.06), (.075, .10, .11)))), '#9a6430', 'head', 480, '#d8a060')
    _moustache(m, '#9a6430', '#d8a060', .05)
    m.add(lock((0, .79, .2), (0, .74, .225), (0, .68, .23), r=[.045, .045, .008]), '#9a6430', 'head', 90, '#d8a060')
    m.add(ball((0, 1.29, -.01), (.2, .14, .2)), '#b81f3e', 'head', 160, '#f0505a')
    m.add(put(lathe([(.22, 0), (.255, .005), (.26, .085), (.225, .09)], 18), (0, 1.19, -.01)), '#e89a14', 'head', top=GOLD)
    for angle in range(0, 360, 60):
        x, z = math.sin(math.radians(angle)), math.cos(math.radians(angle))
        m.add(put(plate([(-.11, 0), (.11, 0), (0, .17)], .014, .008), (.238 * x, 1.27, .238 * z - .01), (10, angle, 0)), GOLD, 'head', top=PALE_GOLD)
        m.add(ball((.268 * x, 1.445, .268 * z - .01), .028), PALE_GOLD, 'head', 40)
        m.add(ball((.26 * x, 1.235, .26 * z - .01), .028), '#2fb8ff' if angle % 120 else '#ff3050', 'head', 40)
    m.add(ring((0, .69, 0), .15, .066), '#e0e0f0', 'chest', 220, '#ffffff')
    m.add(put(plate(star(.055), .014, .007, .005), (0, .58, .145)), GOLD, 'chest')
    return m


def fairy():
    m = _dressed('#3fb86a', '#b0f080', '#ffe6d2', '#ffe6d2')
    face(m, '#14907a', '#8affd0', '#2a8a80', 'smile', lash=True)
    fringe = [lock((.04, 1.28, .08), (.14, 1.19, .26), (.24, 1.03, .21), r=[.06, .07, .01]),
              lock((.04, 1.28, .08), (-.07, 1.20, .275), (-.21, 1.06, .235), r=[.06, .08, .01]),
              mirror(lock((.27, 1.08, .02), (.31, .90, .02), (.27, .72, .06), r=[.05, .06, .008]))]
    m.add(blend(.02, _hair_cap(), *fringe, mirror(ball((.24, 1.29, -.04), .105))), '#22b0a8', 'head', 900, '#a8ffe4')
    m.add(mirror(lock((.28, .95, .03), (.36, .99, .03), (.44, 1.06, .01), r=[.04, .032, .005])), '#ffe6d2', 'head', 120)
    for petal in range(5):
        a = petal * 2 * math.pi / 5
        m.add(ball((.19 + .052 * math.sin(a), 1.22 + .052 * math.cos(a), .225), (.038, .038, .02)), '#ff8ab8', 'head', 40, '#ffe0ec')
    m.add(ball((.19, 1.22, .245), .026), GOLD, 'head', 40)
    for s, _ in SIDES:
        for x, y, long, turn in ((.36, .80, .27, .6), (.30, .53, .19, -.35)):
            m.add(put(plate(oval(0, 0, long, long * .45, 16, turn * s), .006, .004), (s * x, y, -.2)), '#9fdcff', 'chest', top='#ffffff', ao=0)
    m.add(ring((0, .705, 0), .09, .028), '#ff8ab8', 'chest', 120)
    return m


def cook():
    m = _dressed('#e4e6f2', '#ffffff')
    face(m, '#7a4a1a', '#e0a050', '#3a2418', 'grin')
    m.add(_hair_cap(), '#3a2418', 'head', 380, '#6a4430')
    _moustache(m, '#3a2418', '#6a4430', .07)
    m.add(put(lathe([(.24, 0), (.275, .005), (.265, .13), (.22, .135)], 18), (0, 1.15, -.01)), '#e4e6f2', 'head', top='#ffffff')
    puffs = [ball((.17 * math.sin(a), 1.37, .17 * math.cos(a) - .01), .135) for a in np.arange(6) * math.pi / 3]
    m.add(blend(.02, ball((0, 1.41, 0), .15), *puffs), '#dcdff0', 'head', 600, '#ffffff')
    m.add(blend(.02, ring((0, .705, 0), .094, .036), mirror(lock((0, .69, .13), (.04, .65, .15), (.07, .59, .15), r=[.03, .03, .006]))), '#e03a30', 'chest', 220, '#ff7a50')
    return m


def captain():
    """Commands the city guard: a plumed helmet, a scar and a short black beard."""
    steel, shine = '#8492b4', '#eef4ff'
    m = _dressed('#27407e', '#4a6cc0', '#6a4028', '#f0bc94')
    face(m, '#3a4a68', '#9ab4d8', '#241a20', 'calm', blush='#e89a7a')
    m.stroke([(.19, .92), (.165, .885), (.15, .85)], [.004, .012, .004], HEAD, '#b0584a', 'head', .006)
    _beard(m, '#241a20', '#4a3a40', .68)
    helmet = carve(.015, ball((0, 1.04, -.015), (.325, .305, .315)), box((0, .87, .24), (.235, .215, .26), .08), ball((0, .66, 0), (.4, .17, .4)))
    m.add(helmet, steel, 'head', 700, shine)
    m.add(band(ball((0, 1.04, -.015), (.325, .305, .315)), 1.125, .028, .012), GOLD, 'head')
    m.add(put(plate(star(.062), .014, .007, .006), (0, 1.19, .275), (-25, 0, 0)), GOLD, 'head', top=PALE_GOLD)
    m.add(lock((0, 1.32, .06), (.02, 1.47, -.02), (.12, 1.47, -.2), (.22, 1.28, -.33), r=[.035, .085, .09, .012]), '#c8202e', 'head', 240, '#ff6a4a')
    m.add(ball((0, .6, .03), (.16, .12, .125)), steel, 'chest', 160, shine)
    for s, side in SIDES:
        m.add(ball((s * .19, .68, 0), (.105, .075, .1)), '#e89a14', 'arm' + side, 110, PALE_GOLD)
    return m


PEOPLE = {make.__name__: make for make in (elder, king, fairy, cook, captain)}
