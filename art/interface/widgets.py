"""The standard kit: buttons, panels, bars, slots and small marks that every screen is made of."""
from tones import CREAM, GOLD, NAVY, NIGHT, QUALITIES, TONES, Tone
from vector import across, circle, down, ellipse, group, line, path, radial, rect

WHITE = '#ffffff'


def mixed(a, b, share):
    """The colour that is `share` of the way from a to b."""
    pair = [[int(c[i:i + 2], 16) for i in (1, 3, 5)] for c in (a, b)]
    return '#' + ''.join(f'{round(x + (y - x) * share):02x}' for x, y in zip(*pair))


def lighter(tone):
    return Tone(mixed(tone.light, WHITE, .4), mixed(tone.base, tone.light, .38), mixed(tone.deep, tone.base, .3),
                tone.rim)


# ---- buttons

def button_face(tone, w, h, r, sunk=0, lip=7):
    """A chunky key: dark rim, lip below, glossy face. `sunk` moves the face down into its lip."""
    top, face = 4 + sunk, h - 10 - lip
    body = rect(1.5, 5, w - 3, h - 5, r, '#081230', opacity=.3)
    body += rect(1, 1 + sunk * .6, w - 2, h - 4 - sunk * .6, r, tone.rim)
    body += rect(4, 4 + sunk, w - 8, h - 10 - sunk, r - 3, tone.deep)
    body += rect(4, top, w - 8, face, r - 3, down(tone.light, mixed(tone.light, tone.base, .75),
        tone.base, tone.base))
    body += rect(5.2, top + 1.2, w - 10.4, face - 2.4, r - 4.2, 'none',
                 stroke=down('#ffffff@.9', '#ffffff@.15', '#ffffff@.4'), stroke_width=2.4)
    if r * 2 >= w:                         # a round key: the gloss is a cap
        body += ellipse(w / 2, top + face * .29, w * .34, face * .22, down('#ffffff@.62', '#ffffff@.08'))
        return body + ellipse(w * .27, top + face * .2, 5, 2.6, WHITE, opacity=.95,
                              transform=f'rotate(-38 {w * .27} {top + face * .2})')
    body += rect(8, top + 3.2, w - 16, min(19, face * .42), min(r - 6, 11), down('#ffffff@.62', '#ffffff@.1'))
    return body + ellipse(r - 6.5, top + 7, 3.6, 1.9, WHITE, opacity=.95,
                          transform=f'rotate(-28 {r - 6.5} {top + 7})')


def pressed(tone):
    return Tone(mixed(tone.light, tone.base, .45), mixed(tone.base, tone.deep, .22), tone.deep, tone.rim)


def add_key(atlas, name, tone, w, h, r, slice, lip=7):
    """A button in its states: normal, hover, pressed."""
    atlas.sketch(name, button_face(tone, w, h, r, lip=lip), w, h, slice)
    atlas.sketch(f'{name}_hover', button_face(lighter(tone), w, h, r, lip=lip), w, h, slice)
    atlas.sketch(f'{name}_pressed', button_face(pressed(tone), w, h, r, sunk=lip - 2, lip=lip), w, h, slice)


OFF = Tone('#c9ced8', '#a3abb9', '#7f889a', '#59627a')


def buttons(atlas):
    for shape, w, h, r, slice, lip in (('btn', 64, 72, 21, (26, 28, 26, 32), 7),
                                       ('small', 44, 46, 14, (17, 20, 17, 22), 5)):
        atlas.sketch(f'{shape}_disabled', button_face(OFF, w, h, r, lip=lip), w, h, slice)
        for colour, tone in TONES.items():
            add_key(atlas, f'{shape}_{colour}', tone, w, h, r, slice, lip)
            atlas.alias(f'{shape}_{colour}_disabled', f'{shape}_disabled')
    atlas.sketch('round_disabled', button_face(OFF, 72, 78, 36, lip=6), 72, 78)
    for colour in ('blue', 'green', 'yellow', 'red'):
        add_key(atlas, f'round_{colour}', TONES[colour], 72, 78, 36, None, 6)
        atlas.alias(f'round_{colour}_disabled', 'round_disabled')


# ---- panels

def framed(w, h, r, frame, ground, rim=NAVY, border=9):
    """A light ground in a thick coloured frame, with a drop shadow."""
    inner = 3 + border
    body = rect(2, 6, w - 4, h - 7, r, '#081230', opacity=.35)
    body += rect(1, 1, w - 2, h - 5, r, rim)
    body += rect(3.5, 3.5, w - 7, h - 10, r - 2.5, frame)
    body += rect(4.7, 4.7, w - 9.4, h - 12.4, r - 3.7, 'none', stroke=down('#ffffff@.85', '#ffffff@.2'),
                 stroke_width=2)
    body += rect(inner - 2, inner - 2, w - 2 * inner + 4, h - 2 * inner, r - inner + 3, rim, opacity=.55)
    return body + rect(inner, inner, w - 2 * inner, h - 2 * inner - 4, r - inner + 1, ground)


def panels(atlas):
    blue, gold = down('#8fd8ff', '#4a9ff0', '#2f78d8'), down('#ffe98a', '#ffb52e', '#e8860f')
    cream, edge = down('#fffdf4', CREAM, '#fbeccb'), (34, 34, 34, 38)
    atlas.sketch('panel', framed(96, 100, 28, blue, cream), 96, 100, edge)
    atlas.sketch('panel_gold', framed(96, 100, 28, gold, cream, '#6e3206'), 96, 100, edge)
    atlas.sketch('panel_blue', framed(96, 100, 28, down('#c8f0ff', '#7cc4ff', '#4d93e6'),
                                      down('#3d78cf', '#2b5cb0', '#234c98')), 96, 100, edge)
    atlas.sketch('panel_purple', framed(96, 100, 28, down('#f3d2ff', '#b877f7', '#8544d6'),
                                        down('#5d3bb0', '#472b92', '#3a227c'), '#2a1560'), 96, 100, edge)
    for name, top, bottom in (('panel_dark', .58, .74), ('panel_tip', .92, .97)):     # a tip has to be read over other writing
        glass = rect(1, 1, 62, 62, 20, down(f'{NIGHT}@{top}', f'{NIGHT}@{bottom}'))
        glass += rect(2.5, 2.5, 59, 59, 18.5, 'none', stroke=down('#d8f0ff@.75', '#9fd0ff@.3'), stroke_width=2)
        atlas.sketch(name, glass, 64, 64, (24, 24, 24, 24))
    card = rect(1, 3, 62, 60, 16, '#9a7a3c', opacity=.45) + rect(1, 1, 62, 59, 16, '#e2c68c')
    card += rect(3, 3, 58, 55, 14, down(WHITE, '#fff6dc'))
    atlas.sketch('card', card, 64, 64, (20, 20, 20, 22))
    card = rect(1, 3, 62, 60, 16, '#0c2554', opacity=.5) + rect(1, 1, 62, 59, 16, '#78b6f4')
    card += rect(3, 3, 58, 55, 14, down('#f4fbff', '#d6ecff'))
    atlas.sketch('card_blue', card, 64, 64, (20, 20, 20, 22))
    hole = rect(0, 0, 48, 48, 14, '#c9a566', opacity=.75) + rect(1, 3, 46, 44, 13, '#f3dfb4')
    hole += rect(0, 0, 48, 48, 14, down('#8a6426@.35', '#8a6426@0', '#ffffff@.2'))
    atlas.sketch('inset', hole, 48, 48, (18, 18, 18, 18))
    hole = rect(0, 0, 48, 48, 14, '#0a1b40', opacity=.45) + rect(1, 46, 46, 1.5, 1, '#ffffff', opacity=.0)
    atlas.sketch('inset_dark', hole, 48, 48, (18, 18, 18, 18))
    pill = rect(0, 0, 64, 44, 22, down(f'{NIGHT}@.85', f'{NIGHT}@.62'))
    pill += rect(1.5, 1.5, 61, 41, 20.5, 'none', stroke=down('#ffffff@.15', '#ffffff@.55'), stroke_width=2)
    atlas.sketch('pill', pill, 64, 44, (24, 21, 24, 21))
    pill = rect(0, 0, 64, 44, 22, '#e2c68c') + rect(2, 2, 60, 40, 20, down('#fff1cd', '#fffaf0'))
    atlas.sketch('pill_light', pill, 64, 44, (24, 21, 24, 21))
    bubble = path('M40 84L34 104L64 86Z', NAVY) + rect(1, 1, 126, 88, 30, NAVY) + path('M42 80L39 97L62 83Z', WHITE)
    bubble += rect(5, 5, 118, 80, 26, down(WHITE, '#eaf6ff'))
    atlas.sketch('bubble', bubble, 128, 106, (66, 36, 36, 40))
    tip = rect(0, 0, 160, 56, 4, across(f'{NIGHT}@0', f'{NIGHT}@.85', f'{NIGHT}@.85', f'{NIGHT}@0'))
    tip += rect(0, 0, 160, 2.5, 0, across('#ffd84a@0', '#ffd84a', '#ffd84a@0'))
    tip += rect(0, 53.5, 160, 2.5, 0, across('#ffd84a@0', '#ffd84a', '#ffd84a@0'))
    atlas.sketch('tip', tip, 160, 56)


def ribbon(light, base, deep, rim):
    tail = path('M3 24H46V80H3L18 52Z', rim) + path('M8 28H44V76H8L22 52Z', down(base, deep))
    fold = path('M30 64L48 80V62Z', mixed(rim, '#000000', .45))
    sides = tail + fold + group(tail + fold, (200, 0), '-1 1')
    plate = rect(26, 3, 148, 66, 13, rim) + rect(29.5, 6.5, 141, 59, 10, down(light, base, deep))
    shine = rect(31, 8, 138, 56, 9, 'none', stroke=down('#ffffff@.75', '#ffffff@.1', '#ffffff@.25'), stroke_width=2.2)
    shine += rect(35, 11, 130, 19, 8, down('#ffffff@.5', '#ffffff@.08'))
    return sides + plate + shine


def ribbons(atlas):
    for colour in ('red', 'blue', 'yellow', 'green', 'purple'):
        tone = TONES[colour]
        atlas.sketch(f'ribbon_{colour}', ribbon(mixed(tone.light, tone.base, .45), tone.base, tone.deep, tone.rim),
                     200, 84, (60, 36, 60, 36))
    atlas.alias('ribbon', 'ribbon_red')


# ---- bars, sliders, switches

def bars(atlas):
    trough = rect(0, 0, 40, 30, 15, '#0a1838', opacity=.88)
    trough += rect(1.2, 1.2, 37.6, 27.6, 13.8, 'none', stroke=down('#000000@.3', '#ffffff@.6'), stroke_width=1.8)
    atlas.sketch('bar_back', trough, 40, 30, (17, 14, 17, 14))
    for colour, tone in TONES.items():
        fill = rect(0, 0, 32, 22, 11, down(mixed(tone.light, tone.base, .25), tone.base, tone.deep))
        fill += rect(4, 2.6, 24, 7, 3.5, down('#ffffff@.9', '#ffffff@.25'))
        fill += rect(5, 17, 22, 2, 1, WHITE, opacity=.28)
        atlas.sketch(f'bar_{colour}', fill, 32, 22, (13, 10, 13, 10))
    groove = rect(0, 0, 32, 18, 9, '#8a6426') + rect(1.5, 2.5, 29, 14.5, 7.5, '#d8bb84')
    atlas.sketch('slider_back', groove, 32, 18, (13, 8, 13, 8))
    knob = circle(24, 27, 21, '#081230', opacity=.3) + circle(24, 23, 22, TONES['yellow'].rim)
    knob += circle(24, 23, 19, down('#fff6a8', '#ffb11c', '#e8860f')) + circle(24, 22, 11, down('#f09a14', '#ffe873'))
    knob += ellipse(17, 12, 5, 2.6, WHITE, opacity=.95, transform='rotate(-30 17 12)')
    atlas.sketch('slider_knob', knob, 48, 50)
    for name, tone, x in (('toggle_on', TONES['green'], 64), ('toggle_off', TONES['grey'], 24)):
        track = rect(0, 2, 88, 46, 23, tone.rim) + rect(3, 5, 82, 40, 20, down(tone.deep, tone.base))
        track += rect(9, 8, 70, 9, 4.5, '#000000', opacity=.14)
        thumb = circle(x, 26, 22.5, tone.rim) + circle(x, 24.5, 19.5, down(WHITE, '#dfe8f5'))
        thumb += ellipse(x - 7, 13, 5, 2.6, WHITE)
        atlas.sketch(name, track + thumb, 88, 50)
    box = rect(1, 1, 46, 46, 13, '#8a6426') + rect(4, 4, 40, 40, 10, down('#e9d4a4', '#fff7e2'))
    atlas.sketch('check_off', box, 48, 48)
    tick = 'M13 25L21 33L36 14'
    atlas.sketch('check_on', box + line(tick, TONES['green'].rim, 12) + line(tick, down('#b6f25a', '#3fae26'), 7), 48,
                 48)
    for name, fill in (('page_dot', '#0d2148@.55'), ('page_dot_on', '#ffd84a')):
        atlas.sketch(name, circle(15, 15, 13, WHITE, opacity=.85) + circle(15, 15, 9.5, down(fill, fill)), 30, 30)


# ---- slots for things

def slots(atlas):
    for number, tone in enumerate(QUALITIES, 1):
        body = rect(2, 6, 92, 89, 20, '#081230', opacity=.32) + rect(1, 1, 94, 91, 20, tone.rim)
        body += rect(4, 4, 88, 85, 17, down(tone.light, tone.base, tone.deep))
        body += rect(5.2, 5.2, 85.6, 82.6, 15.8, 'none', stroke=down('#ffffff@.9', '#ffffff@.15'), stroke_width=2)
        body += rect(10, 10, 76, 73, 12, tone.rim, opacity=.55)
        body += rect(12, 12, 72, 69, 10.5, radial(mixed(tone.light, WHITE, .25), mixed(tone.base, tone.light, .35),
            mixed(tone.base, tone.deep, .45), at=(.5, .42), reach=.75))
        atlas.sketch(f'slot_{number}', body, 96, 96, (26, 26, 26, 30))
    atlas.alias('slot', 'slot_3')
    empty = rect(1, 1, 94, 94, 20, '#0a1838', opacity=.5)
    empty += rect(3.5, 3.5, 89, 89, 17.5, 'none', stroke='#cfe6ff', stroke_opacity=.55, stroke_width=2.5,
                  stroke_dasharray='10 7')
    atlas.sketch('slot_empty', empty, 96, 96)
    picked = rect(3, 3, 106, 106, 25, 'none', stroke='#7a3d08', stroke_width=5)
    picked += rect(5, 5, 102, 102, 23, 'none', stroke=down('#fffbd0', '#ffc928', '#ff9a14'), stroke_width=5.5)
    picked += rect(7.5, 7.5, 97, 97, 20.5, 'none', stroke=WHITE, stroke_width=1.6, opacity=.85)
    atlas.sketch('slot_picked', picked, 112, 112, (34, 34, 34, 34))
    ring = circle(64, 66, 60, '#081230', opacity=.35) + circle(64, 62, 61, '#7a3d08')
    ring += path('M64 4A58 58 0 1 0 64 120A58 58 0 1 0 64 4ZM64 15A47 47 0 1 1 64 109A47 47 0 1 1 64 15Z',
                 down(*GOLD[:3]), fill_rule='evenodd')
    ring += circle(64, 62, 47, '#7a3d08')
    ring += circle(64, 62, 44.5, radial('#bff0ff', '#4aa8f0', '#2468c0', at=(.5, .4), reach=.7))
    ring += ellipse(38, 17, 11, 4, WHITE, opacity=.8, transform='rotate(-36 38 17)')
    atlas.sketch('portrait_ring', ring, 128, 128)


# names under which older screens and lists ask for pictures of the kit
OTHER_NAMES = {
    'select': 'page_dot', 'select_ok': 'page_dot_on', 'hero_point': 'page_dot', 'hero_pointok': 'page_dot_on',
    'button_back': 'btn_yellow', 'button_unclick': 'btn_disabled', 'qh_button': 'btn_blue', 'button_red': 'btn_red',
    'select_bg': 'card_blue', 'select_topbg': 'card', 'selecttitle_bg': 'small_blue', 'selecttitle_bg1': 'small_red',
    'open_bg': 'small_yellow', 'open_finish': 'small_grey', 'collect_bg_3': 'slot_3', '人民币不显示': 'clear',
}


def build(atlas):
    for part in (buttons, panels, ribbons, bars, slots):
        part(atlas)
    atlas.sketch('clear', '', 8, 8)
    for name, target in OTHER_NAMES.items():
        atlas.alias(name, target)
