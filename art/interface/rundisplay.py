"""What the display of a run shows besides the standard kit: skill keys, wave track, warnings, targets, swipe tips."""
import math

from tones import GOLD, NAVY, NIGHT, TONES
from vector import (across, blur, circle, down, ellipse, group, line, path, polar, radial, rect, rimmed,
                    star_points)
from widgets import WHITE


def socket(metal, rim):
    """The ring of a skill key; `metal` runs from its lightest tone to that of its studs."""
    ring = circle(66, 69, 61, '#081230', opacity=.4) + circle(66, 65, 63, rim)
    ring += circle(66, 64.5, 60, down(*metal[:3])) + circle(66, 64, 51, rim)
    ring += ellipse(36, 20, 13, 4.5, WHITE, opacity=.85, transform='rotate(-35 36 20)')
    ring += circle(66, 64, 48.5, radial('#2f4f94', '#14275c', reach=.6))
    return ring + ''.join(circle(66 + 55.5 * math.cos(a), 64.5 + 55.5 * math.sin(a), 3.2, metal[3])
                          for a in (math.pi * .25, math.pi * .75, math.pi * 1.25, math.pi * 1.75))


def skill_keys(atlas):
    atlas.sketch('skill_socket', socket(GOLD, '#5e2c08'), 132, 132)
    atlas.sketch('skill_socket_off', socket(TONES['grey'], '#2b3550'), 132, 132)
    atlas.sketch('skill_wait', circle(48, 48, 45.5, '#081230', opacity=.72), 96, 96)
    ready = circle(80, 80, 62, 'none', stroke='#ffb11c', stroke_width=22, filter=blur(6))
    ready += circle(80, 80, 63, 'none', stroke='#fff6a8', stroke_width=9, filter=blur(1.5))
    atlas.sketch('skill_ready', ready, 160, 160)
    prop = rect(2, 6, 92, 88, 26, '#081230', opacity=.35) + rect(1, 1, 94, 90, 26, '#0e3272')
    prop += rect(4, 4, 88, 84, 23, down('#c8f0ff', '#5aa8f2'))
    prop += rect(9, 9, 78, 74, 18, radial('#4f86dc', '#23489a', at=(.5, .4), reach=.7))
    atlas.sketch('prop_key', prop, 96, 96)


def wave_track(atlas):
    dull = circle(24, 24, 21, '#1a2a58') + circle(24, 24, 17, down('#5f74a8', '#3c4f84'))
    dull += circle(24, 24, 8, '#233768')
    green = TONES['green']
    won = circle(24, 24, 21, green.rim) + circle(24, 24, 17.5, down(green.light, green.base, green.deep))
    won += line('M15 25L21.5 31.5L33 17', green.rim, 9) + line('M15 25L21.5 31.5L33 17', WHITE, 5.4)
    atlas.sketch('defend_point', dull, 48, 48)
    atlas.sketch('defend_win', won, 48, 48)
    atlas.sketch('defend_marker', rimmed(path('M60 8V52L14 30Z', down('#ffb199', '#f5483e', '#b91f31'),
        stroke='#f5483e', stroke_width=4, stroke_linejoin='round') + path('M54 16V30L26 29Z', WHITE,
            opacity=.5), NAVY, 3), 68, 60)
    atlas.sketch('defend_line', rect(0, 0, 16, 32, 8, NIGHT, opacity=.75) + rect(4, 4, 8, 24, 4, '#7fa8e8'), 16, 32,
                 (7, 10, 7, 10))
    for name, fill, edge in (('progress', ('#fffbd0', '#ffc928', '#f08f12'), '#6e3206'),
                             ('progress_bg', ('#5f74a8', '#45588c', '#34467a'), '#1a2a58')):
        atlas.sketch(name, rect(1, 1, 30, 30, 10, edge) + rect(4, 4, 24, 24, 7, down(*fill))
                     + rect(7, 6, 18, 7, 3.5, WHITE, opacity=.45), 32, 32)


def banners(atlas):
    stripes = ''.join(f'M{x} 0H{x + 14}L{x - 2} 12H{x - 16}Z' for x in range(0, 340, 28))
    body = rect(0, 0, 320, 96, 0, across('#c8142e@0', '#c8142e@.92', '#e8303a', '#c8142e@.92', '#c8142e@0'))
    hazard = path(stripes, across('#ffd84a@0', '#ffd84a', '#ffd84a@0'))
    for y in (6, 78):
        body += f'<svg x="0" y="{y}" width="320" height="12" viewBox="0 0 320 12">{hazard}</svg>'
    atlas.sketch('banner_danger', body, 320, 96)
    calm = rect(0, 0, 320, 84, 0, across(f'{NIGHT}@0', f'{NIGHT}@.88', f'{NIGHT}@.88', f'{NIGHT}@0'))
    gold = across('#ffd84a@0', '#ffe88a', '#ffd84a@0')
    atlas.sketch('banner_mission', calm + rect(0, 0, 320, 3.5, 0, gold) + rect(0, 80.5, 320, 3.5, 0, gold), 320, 84)
    frame = rect(2, 5, 236, 50, 25, '#081230', opacity=.4) + rect(1, 1, 238, 50, 25, '#4a0c1c')
    frame += rect(4, 4, 232, 44, 22, down('#ffe98a', '#f0a020', '#b8620a')) + rect(9, 9, 222, 34, 17, '#2a0812')
    atlas.sketch('boss_frame', frame, 240, 58, (34, 28, 34, 29))
    skull = circle(40, 42, 38, '#4a0c1c') + circle(40, 40, 35, down('#ffe98a', '#f0a020', '#b8620a'))
    skull += circle(40, 40, 29, radial('#f0525a', '#8a1428'))
    head = path('M40 18C26 18 21 27 21 36C21 43 25 46 28 48V56H52V48C55 46 59 43 59 36C59 27 54 18 40 18Z', WHITE)
    head += ellipse(32, 37, 5.6, 6.6, '#4a0c1c') + ellipse(48, 37, 5.6, 6.6, '#4a0c1c')
    head += path('M40 43L37 49H43Z', '#4a0c1c') + line('M35 52V56M40 52V56M45 52V56', '#4a0c1c', 2)
    atlas.sketch('boss_sign', skull + rimmed(head, '#4a0c1c', 2), 80, 82)


def tapping(atlas):
    border = circle(80, 80, 66, 'none', stroke='#5e0f14', stroke_width=16)
    border += circle(80, 80, 66, 'none', stroke=down('#fff27d', '#ffb11c', '#f5483e'), stroke_width=9.5)
    ticks = ''.join(line(f'M{polar(80, 80, 58, a)}L{polar(80, 80, 74, a)}', WHITE, 5)
                    for a in (0, math.pi / 2, math.pi, -math.pi / 2))
    atlas.sketch('target_border', border + ticks, 160, 160)
    disc = circle(56, 59, 50, '#081230', opacity=.4) + circle(56, 56, 52, '#5e0f14')
    disc += circle(56, 55.5, 48.5, down('#ffc4a0', '#f5483e', '#a8182e'))
    disc += circle(56, 55.5, 33, down('#ffffff', '#ffe6d8')) + circle(56, 55.5, 18, down('#ff9377', '#e02a3c'))
    disc += ellipse(34, 25, 12, 5, WHITE, opacity=.85, transform='rotate(-35 34 25)')
    atlas.sketch('target_bg', disc, 112, 112)
    splash = path(star_points(80, 60, 74, 46, 11, 4), '#6a0c1c')
    splash += path(star_points(80, 60, 66, 43, 11, 4), down('#fff3a0', '#ffb11c', '#f5603e'))
    atlas.sketch('combo_splash', f'<g transform="scale(1 .76) translate(0 19)">{splash}</g>', 160, 120)
    big = 'M76 138C10 92 10 56 17 41C30 12 64 14 76 42C88 14 122 12 135 41C142 56 142 92 76 138Z'
    fill = down('#ffa0a0', '#f7324a', '#b8123a')
    heart = path(big, '#5c0c22', stroke='#5c0c22', stroke_width=16, stroke_linejoin='round')
    heart += path(big, fill, stroke=fill, stroke_width=3)
    heart += ellipse(43, 45, 13, 9, WHITE, opacity=.8, transform='rotate(-40 43 45)')
    atlas.sketch('heart_big', heart + line('M24 74H52L62 54L76 100L88 66L95 74H128', WHITE, 6), 152, 152)


def swipes(atlas):
    """A trail that grows into an arrow head, for each way that a finger can go."""
    trail = path('M8 34Q70 30 104 30V12L148 40L104 68V50Q70 50 8 46Z', NAVY, stroke=NAVY, stroke_width=8,
                 stroke_linejoin='round')
    trail += path('M8 36Q70 32 107 33V18L142 40L107 62V47Q70 48 8 44Z', across('#f5603e', '#ffc02a', '#fff6a8'))
    for name, turn, w, h in (('right', 0, 156, 80), ('left', 180, 156, 80), ('up', -90, 80, 156),
                             ('down', 90, 80, 156)):
        atlas.sketch(f'swipe_{name}', group(group(trail, (-78, -40)), (w / 2, h / 2), turn=turn), w, h)


def veils(atlas):
    """The red edge of the whole screen, drawn small because it is soft."""
    red = '#e0102a'
    atlas.sketch('veil_hurt', rect(0, 0, 90, 160, 0, radial(f'{red}@0', f'{red}@0', f'{red}@.12', f'{red}@.5', f'{red}@.95', reach=.74)), 90, 160)


def build(atlas):
    for part in (skill_keys, wave_track, banners, tapping, swipes, veils):
        part(atlas)
