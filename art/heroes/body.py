"""What all heroes have: head, face, arms, hands, legs, boots. Each takes its colours; clothes come on top."""
from kit import *

HEAD = blend(.10, ball((0, 1.0, 0), (.285, .27, .265)), ball((0, .90, .03), (.235, .155, .215)))
TORSO = blend(.06, ball((0, .60, 0), (.155, .14, .125)), drum((0, .50, 0), .165, .07, .04, taper=.85))
EYE_APART, EYE_HEIGHT, EYE_SIZE = .112, .938, .080
WARM = '#ff8468'               # of a face towards the chin, where shade would leave it grey
SIDES = ((1, 'L'), (-1, 'R'))


def head(m, skin='#ffd9b8', ears=True):
    """The bald head; hair, hats and helmets are shaped around it."""
    m.add(HEAD, mix(skin, WARM, .27), 'head', 420, skin, ao=.3)
    if ears:
        m.add(mirror(ball((.285, .945, -.01), (.035, .055, .04))), skin, 'head', 70)


def face(m, iris='#2a66c8', light='#7fd0ff', brow='#6b3a1a', mouth='smile', lash=False, brows=True, blush='#ff9d8a'):
    """Eyes, brows, cheeks and mouth. `mouth`: smile, grin, cat, calm. `lash` draws the lids out into lashes."""
    eyes(m, HEAD, EYE_APART, EYE_HEIGHT, EYE_SIZE, 'head', iris, light)
    for side in (1, -1):
        _lid(m, side, lash)
        if brows:
            m.stroke([(side * x, y) for x, y in ((.060, 1.030), (.085, 1.046), (.120, 1.050), (.160, 1.036))],
                     [.012, .019, .018, .005], HEAD, brow, 'head', .004)
        m.decal(oval(side * .185, .862, .034, .017, 10), HEAD, blush, 'head', .003, 1)
    _mouth(m, mouth)


def _lid(m, side, lash):
    """A thick upper lid along the eye's rim; a lash ends in a flick, a plain one runs down thinly."""
    wide, high = EYE_SIZE * .76, EYE_SIZE * 1.04
    angles, widths = (158, 132, 106, 80, 54, 28, 4), (.006, .012, .017, .020, .021, .018, .007)
    line = [(wide * math.cos(math.radians(a)), high * math.sin(math.radians(a))) for a in angles]
    if lash:
        line[-2:] = [(wide * 1.05, high * .52), (wide * 1.38, high * .60)]
        widths = (.006, .012, .018, .022, .024, .022, .002)
    m.stroke([(side * (EYE_APART + x), EYE_HEIGHT + y) for x, y in line], widths, HEAD, '#2b1a2e', 'head', .0115)


def _mouth(m, kind):
    dark, tongue = '#8e2b35', '#ff7f86'
    if kind == 'smile':
        m.decal([(.036, .862), (.02, .856), (0, .854), (-.02, .856), (-.036, .862), (-.024, .834), (0, .824),
                 (.024, .834)],
                HEAD, dark, 'head', .004, 1)
        m.decal(oval(0, .834, .015, .007, 8), HEAD, tongue, 'head', .006, 1)
    elif kind == 'grin':
        m.decal([(.050, .868), (.02, .858), (0, .856), (-.02, .858), (-.050, .868), (-.034, .834), (0, .822),
                 (.034, .834)],
                HEAD, dark, 'head', .004, 1)
        m.decal([(.040, .862), (0, .852), (-.040, .862), (-.032, .848), (0, .840), (.032, .848)],
                HEAD, '#ffffff', 'head', .006, 1)
    elif kind == 'cat':
        m.stroke([(-.046, .860), (-.030, .846), (-.012, .848), (0, .860), (.012, .848), (.030, .846), (.046, .860)],
                 [.006, .010, .010, .008, .010, .010, .006], HEAD, dark, 'head')
    else:
        m.stroke([(-.032, .852), (0, .845), (.036, .858)], [.005, .010, .005], HEAD, dark, 'head')


def arms(m, sleeve, top=None, glove='#8a4b2a', bare=None):
    """Both arms with mittens; `bare` is the colour of a forearm without sleeve."""
    for s, side in SIDES:
        upper = tube([(s * .165, .665, 0), (s * .185, .54, 0), (s * .195, .44, 0)], [.062, .055, .050])
        m.add(upper, bare or sleeve, ['arm' + side, 'fore' + side], 100, bare or top)
        if bare:
            m.add(tube([(s * .162, .672, 0), (s * .180, .575, 0)], [.072, .074]), sleeve, 'arm' + side, 70, top)
        hand(m, s, side, glove)


def hand(m, s, side, glove):
    """A mitten with a thumb; round at the wrist, so that it may turn there as it likes."""
    m.add(blend(.025, ball((s * .195, .420, 0), .056), ball((s * .195, .375, .005), (.058, .064, .062)),
                ball((s * .160, .385, .045), (.024, .036, .026), (20, 0, 0))), glove, 'hand' + side, 120)


def legs(m, trousers, boots, cuff=None, boot_top=None):
    """Both legs with rounded boots; `cuff` adds a band at the boot's upper end."""
    for s, side in SIDES:
        m.add(tube([(s * .085, .36, 0), (s * .09, .22, 0), (s * .09, .14, 0)], [.078, .070, .066]),
              trousers, ['leg' + side, 'shin' + side], 90)
        shaft = drum((s * .09, .145, 0), .080, .055, .025, taper=1.12)
        toe = ball((s * .092, .055, .045), (.080, .064, .122))
        m.add(blend(.05, shaft, toe) & above(.004), boots, 'foot' + side, 180, boot_top)
        if cuff:
            m.add(put(lathe([(.07, 0), (.098, .006), (.100, .036), (.07, .042)], 12), (s * .09, .175, 0)),
                  cuff, 'shin' + side)


def torso(m, colour, top, tris=220):
    """The upper body under whatever is worn."""
    m.add(TORSO, colour, ['hips', 'chest'], tris, top)


def belt(m, colour, buckle=None):
    m.add(lathe([(.165, .426), (.190, .430), (.189, .478), (.160, .482)], 16, sq=(1, .87)), colour, 'hips')
    if buckle:
        m.add(put(plate(rect(.045, .035, .01), .014, .008), (0, .455, .166)), buckle, 'hips')


def lock(*points, r):
    """A strand of hair through the points."""
    return tube(points, r, n=3)
