"""Small marks of the standard kit: symbols on keys, badges, arrows, stars, hearts, guide finger, light and shade."""
import math

from tones import NAVY, TONES
from vector import across, blur, circle, down, ellipse, group, line, path, polar, radial, rect, rimmed, star_points
from widgets import OFF, WHITE, button_face, lighter, pressed

# ---- symbols: white lines and shapes on a field of 48 x 48

GEAR = star_points(24, 24, 20.5, 15.5, 8, 0)
SYMBOLS = {
    'close': line('M14 14L34 34M34 14L14 34', WHITE, 7.5), 'back': line('M30 11L16 24L30 37', WHITE, 7.5),
    'pause': line('M17 13V35M31 13V35', WHITE, 8),
    'play': path('M16 11L37 24L16 37Z', WHITE, stroke=WHITE, stroke_width=5, stroke_linejoin='round'),
    'home': path('M24 8L41 23H36V39H28V29H20V39H12V23H7Z', WHITE, stroke=WHITE, stroke_width=3,
                 stroke_linejoin='round'),
    'retry': line('M36.5 24A12.5 12.5 0 1 1 31 13.6', WHITE, 6) + path('M27 6L41 12.5L29 22Z', WHITE, stroke=WHITE,
        stroke_width=2, stroke_linejoin='round'),
    'next': path('M9 12L23 24L9 36ZM25 12L39 24L25 36Z', WHITE, stroke=WHITE, stroke_width=4,
                 stroke_linejoin='round'),
    'tick': line('M12 25L21 34L37 14', WHITE, 7.5), 'add': line('M24 12V36M12 24H36', WHITE, 7.5),
    'less': line('M12 24H36', WHITE, 7.5), 'info': circle(24, 13, 4.2, WHITE) + line('M24 23V36', WHITE, 7.5),
    'help': line('M16.5 18A8 8 0 1 1 26 25.6Q24 26.5 24 29', WHITE, 6.5) + circle(24, 38, 4, WHITE),
    'alert': line('M24 11V26', WHITE, 7.5) + circle(24, 37, 4.2, WHITE),
    'settings': path(f'{GEAR}M24 17.5A6.5 6.5 0 1 0 24 30.5A6.5 6.5 0 1 0 24 17.5Z', WHITE, stroke=WHITE,
                     stroke_width=3.5, stroke_linejoin='round', fill_rule='evenodd'),
    'sound': path('M9 19H16L26 11V37L16 29H9Z', WHITE, stroke=WHITE, stroke_width=3,
                  stroke_linejoin='round') + line('M32 18Q35.5 24 32 30M37 13Q43 24 37 35', WHITE, 3.8),
    'sound_off': path('M9 19H16L26 11V37L16 29H9Z', WHITE, stroke=WHITE, stroke_width=3,
                      stroke_linejoin='round') + line('M32 19L41 29M41 19L32 29', WHITE, 4.4),
    'music': line('M17 34V13L36 9V30', WHITE, 4.6) + ellipse(13.5, 35, 5.8, 4.8, WHITE) + ellipse(32.5, 31, 5.8, 4.8,
        WHITE),
    'music_off': line('M17 34V13L36 9V30', WHITE, 4.6) + ellipse(13.5, 35, 5.8, 4.8, WHITE) + ellipse(32.5, 31, 5.8,
        4.8, WHITE) + line('M9 9L39 39', '#f5483e', 5),
    'lock': line('M16 22V17A8 8 0 0 1 32 17V22', WHITE, 5.2) + rect(10.5, 21, 27, 19, 5, WHITE),
    'person': circle(24, 16, 8.5, WHITE) + path('M8 39Q8 27 24 27T40 39Z', WHITE, stroke=WHITE, stroke_width=2,
        stroke_linejoin='round'),
    'video': rect(7, 12, 34, 25, 6, WHITE) + path('M20 18.5L30 24.5L20 30.5Z', NAVY),
    'list': line('M19 14H38M19 24H38M19 34H38', WHITE, 5.4) + line('M10 14H10.1M10 24H10.1M10 34H10.1', WHITE, 6.4),
    'more': circle(11, 24, 4.6, WHITE) + circle(24, 24, 4.6, WHITE) + circle(37, 24, 4.6, WHITE),
    'edit': path('M11 37L13.5 27L31 9.5L38.5 17L21 34.5Z', WHITE, stroke=WHITE, stroke_width=2.5,
                 stroke_linejoin='round'),
    'exit': line('M26 11H13V37H26', WHITE, 5.6) + line('M23 24H39M32 16.5L39.5 24L32 31.5', WHITE, 5.6),
    'up': line('M24 37V13M13.5 22L24 11.5L34.5 22', WHITE, 7),
    'swap': line('M10 18H36M29 10L37 18L29 26', WHITE, 5) + line('M38 31H12M19 24L11 31L19 39', WHITE, 5),
}


KEYS = {                                   # round keys with a symbol on them: name -> (colour, symbol)
    'btn_close': ('red', 'close'), 'btn_back': ('yellow', 'back'), 'btn_pause': ('blue', 'pause'),
    'btn_settings': ('blue', 'settings'), 'btn_help': ('blue', 'help'), 'btn_home': ('yellow', 'home'),
    'btn_retry': ('green', 'retry'), 'btn_next': ('green', 'next'),
}


def symbols(atlas):
    for name, drawing in SYMBOLS.items():
        atlas.sketch(f'sym_{name}', rimmed(drawing, NAVY, 2.4), 48, 48)
    for name, (colour, symbol) in KEYS.items():
        tone = TONES[colour]
        for state, face, sunk in (('', tone, 0), ('_hover', lighter(tone), 0), ('_pressed', pressed(tone), 4),
                                  ('_disabled', OFF, 0)):
            sign = rimmed(SYMBOLS[symbol], face.rim, 2.4)
            atlas.sketch(name + state, button_face(face, 72, 78, 36, sunk=sunk, lip=6)
                         + group(sign, (10, 9.5 + sunk), 1.08), 72, 78)
    atlas.alias('main_music', 'sym_music')
    atlas.alias('main_unmusic', 'sym_music_off')


def badges(atlas):
    red = down('#ff9377', '#f03440', '#d01c38')
    shine = ellipse(12.5, 10.5, 4, 2.2, WHITE, opacity=.85, transform='rotate(-30 12.5 10.5)')
    dot = circle(18, 19.5, 16, '#081230', opacity=.35) + circle(18, 17.5, 16.5, WHITE) + circle(18, 17.5, 13.2, red)
    atlas.sketch('badge', dot + shine, 36, 37)
    atlas.sketch('badge_alert', dot + rect(15.7, 8.5, 4.6, 11, 2.3, WHITE) + circle(18, 24, 2.6, WHITE), 36, 37)
    wide = rect(1, 3, 46, 33, 16.5, '#081230', opacity=.35) + rect(1, 1, 46, 33, 16.5, WHITE)
    wide += rect(4.3, 4.3, 39.4, 26.4, 13.2, red)
    atlas.sketch('badge_wide', wide, 48, 37, (19, 17, 19, 18))
    for name, colour, cross in (('plus', 'green', 'M20 12V27M12.5 19.5H27.5'), ('minus', 'red', 'M12.5 19.5H27.5')):
        tone = TONES[colour]
        disc = circle(20, 21.5, 18.5, '#081230', opacity=.35) + circle(20, 19.5, 19, tone.rim)
        disc += circle(20, 19, 16, down(tone.light, tone.base, tone.deep))
        atlas.sketch(name, disc + line(cross, tone.rim, 8.5) + line(cross, WHITE, 5), 40, 41)


def arrows(atlas):
    gold = down('#fff6a0', '#ffc02a', '#ee8a12')
    shapes = {'left': ('M51 14L23 40L51 66', 'M49 16L26 37'), 'right': ('M29 14L57 40L29 66', 'M28 17L51 37'),
              'up': ('M14 53L40 25L66 53', 'M16 49L38 27'), 'down': ('M14 27L40 55L66 27', 'M16 28L38 50')}
    for name, (shape, shine) in shapes.items():
        atlas.sketch(f'arrow_{name}', line(shape, '#6e3206', 26) + line(shape, gold, 17)
                     + line(shine, WHITE, 4, opacity=.8), 80, 80)
    # Beside a value that has become better, or that is still the same.
    for name, (shape, shine), edge, faces in (('better', shapes['down'], '#15481a', ('#cdf76c', '#5ccc2c', '#2c8f1f')),
                                              ('even', ('M19 40L61 40.1', 'M20 37L60 37'), '#5b6579', ('#d5dae4', '#b4becd', '#98a3b6'))):
        atlas.sketch(f'arrow_{name}', line(shape, edge, 26) + line(shape, down(*faces), 17) + line(shine, WHITE, 4, opacity=.8), 80, 80)
    glint = path('M32 4Q35 29 60 32Q35 35 32 60Q29 35 4 32Q29 29 32 4Z', '#ffe14a', stroke='#f39a12', stroke_width=2.5)
    atlas.sketch('glint', glint + ellipse(32, 32, 6, 6, WHITE, opacity=.9), 64, 64)


# ---- stars, hearts

def star(x, y, size, faces, edge):
    """A fat star with a bright and a shaded half to each arm."""
    outer, inner = size, size * .56
    whole = star_points(x, y, outer, inner)
    facets = ''
    for i in range(5):
        a, b = math.radians(-90 + 72 * i), math.radians(-90 + 72 * i + 36)
        facets += path(f'M{x} {y}L{polar(x, y, outer, a)}L{polar(x, y, inner, b)}Z', faces[2], opacity=.55)
    wide = size * .24
    return (path(whole, edge, stroke=edge, stroke_width=wide + size * .2, stroke_linejoin='round')
            + path(whole, down(*faces), stroke=down(*faces), stroke_width=wide, stroke_linejoin='round')
            + facets + ellipse(x - size * .2, y - size * .38, size * .13, size * .26, WHITE, opacity=.75,
                               transform=f'rotate(24 {x - size * .2} {y - size * .38})'))


def stars(atlas):
    gold, dull = ('#fff9b0', '#ffd12e', '#f39a12'), ('#6d7ea6', '#4c5c86', '#3a4870')
    for name, faces, edge in (('star', gold, '#7a3d08'), ('star_black', dull, '#232f56')):
        atlas.sketch(name, star(32, 34, 21.5, faces, edge), 64, 64)
    atlas.alias('star_off', 'star_black')
    for name, faces, edge in (('star_big', gold, '#7a3d08'), ('star_big_off', dull, '#232f56')):
        atlas.sketch(name, star(76, 80, 52, faces, edge), 152, 152)
    heart = 'M32 54C8 38 8 25 10 20C14 9 27 9 32 19C37 9 50 9 54 20C56 25 56 38 32 54Z'
    for name, faces, edge in (('heart', ('#ff9d9d', '#f7324a', '#c4143a'), '#5c0c22'),
                              ('heart_off', dull, '#232f56')):
        shape = path(heart, edge, stroke=edge, stroke_width=9, stroke_linejoin='round')
        shape += path(heart, down(*faces), stroke=down(*faces), stroke_width=2, stroke_linejoin='round')
        atlas.sketch(name, shape + ellipse(20, 22, 5.5, 4, WHITE, opacity=.8, transform='rotate(-35 20 22)'), 64, 64)
    for name, target in {'geme_level': 'heart', 'geme_levelbg': 'heart_off', 'smallstart': 'star',
                         'smallxiaoxinxin': 'star_black'}.items():
        atlas.alias(name, target)


# ---- guide finger, light and shade

def guide(atlas):
    hand = ('M38 66V26A8 8 0 0 1 54 26V52L57 53A7 7 0 0 1 69 56A7 7 0 0 1 81 60A6.5 6.5 0 0 1 92 65V84'
            'Q92 104 74 108H54Q44 106 37 95L22 74A7.5 7.5 0 0 1 34 64Z')
    body = path(hand, NAVY, stroke=NAVY, stroke_width=9, stroke_linejoin='round')
    body += path(hand, down('#fff3e2', '#ffd9b0', '#f3b27c'))
    body += line('M57 54V66M69 57V68M81 61V70', '#b8703a', 3) + line('M44 25V44', WHITE, 4, opacity=.9)
    cuff = rect(46, 100, 42, 20, 6, NAVY) + rect(49.5, 103.5, 35, 13, 4, down('#ff8a7a', '#e2303c'))
    atlas.sketch('finger', cuff + body, 104, 124)
    burst = ''.join(line(f'M{polar(46, 26, 26, a)}L{polar(46, 26, 40, a)}', '#fff3a0', 6)
                    for a in (math.pi * (.72 + i * .29) for i in range(6)))
    atlas.sketch('touch', group(cuff + body, (12, 2)), 132, 144)
    atlas.sketch('touch_down', rimmed(group(burst, (12, 18)), NAVY, 2.5, 150) + group(cuff + body, (14, 20), .95),
                 132, 144)
    ripple = circle(64, 64, 50, 'none', stroke='#fff3a0', stroke_width=10, filter=blur(4))
    ripple += circle(64, 64, 50, 'none', stroke=WHITE, stroke_width=5)
    atlas.sketch('finger_ring', ripple, 128, 128)


def light(atlas):
    rays = ''
    for i in range(16):
        a = 2 * math.pi * i / 16
        b = a + math.pi / 16
        rays += f'M128 128L{polar(128, 128, 190, a)}L{polar(128, 128, 190, b)}Z'
    fade = '<mask id="fade"><circle cx="128" cy="128" r="127" fill="' + radial('#ffffff', '#ffffff@.8',
        '#ffffff@0') + '"/></mask>'
    atlas.sketch('rays', fade + group(f'<g mask="url(#fade)">{path(rays, WHITE)}</g>', scale=.625), 160, 160)
    soft = radial('#ffffff', '#ffffff@.62', '#ffffff@.25', '#ffffff@.07', '#ffffff@0')
    atlas.sketch('glow', circle(40, 40, 40, soft), 80, 80)
    sparkle = 'M32 2Q34 30 62 32Q34 34 32 62Q30 34 2 32Q30 30 32 2Z'
    atlas.sketch('sparkle', circle(32, 32, 20, radial('#ffffff@.7', '#ffffff@0')) + path(sparkle, WHITE), 64, 64)
    atlas.sketch('white', rect(0, 0, 8, 8, 0, WHITE), 8, 8, (2, 2, 2, 2))
    atlas.sketch('shade', rect(0, 0, 8, 8, 0, '#060d24'), 8, 8, (2, 2, 2, 2))
    atlas.sketch('fade_down', rect(0, 0, 8, 64, 0, down('#060d24', '#060d24@0')), 8, 64)
    atlas.sketch('fade_up', rect(0, 0, 8, 64, 0, down('#060d24@0', '#060d24')), 8, 64)
    atlas.sketch('shadow', ellipse(64, 24, 63, 23, radial('#0a1430@.75', '#0a1430@.6', '#0a1430@0')), 128, 48)
    atlas.sketch('rule', rect(0, 0, 160, 3, 1.5, across('#c9a566@0', '#c9a566', '#c9a566@0')), 160, 3)
    spin = ''.join(circle(40 + 27 * math.cos(i * math.pi / 4), 40 + 27 * math.sin(i * math.pi / 4), 4 + i * .62,
                          WHITE, opacity=round(.25 + i * .107, 2)) for i in range(8))
    atlas.sketch('spinner', rimmed(spin, NAVY, 2), 80, 80)


def build(atlas):
    for part in (symbols, badges, arrows, stars, guide, light):
        part(atlas)
