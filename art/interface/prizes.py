"""Cups, medals, marks of rank and level, badges of elements, and other signs of what has been reached."""
import treasures
from drawings import artwork
from lettering import GOLD, PURPLE, RED, WHITE, Style, word
from pictures import fitted, grey, layered, rim, sticker
from skills import ELEMENTS
from tones import NAVY, QUALITIES, TONES
from vector import circle, down, draw, ellipse, line, path, radial, rect, rimmed, slant

METALS = {
    'bronze': ('#ffd9b0', '#d98a4a', '#8a4a1c'), 'silver': ('#ffffff', '#c2cedf', '#74839c'),
    'gold': ('#fffbd0', '#ffc42c', '#c8740e'), 'diamond': ('#e6fbff', '#6fc8f4', '#2a6cc0'),
    'ruby': ('#ffd8e0', '#f0587c', '#96204c'),
}
# what each of the twenty cups is for, as a picture on its bowl
CUPS = {
    1: ('bronze', 'calendar'), 2: ('gold', 'sword'), 3: ('diamond', 'crystal_ball'), 4: ('ruby', 'crown'), 5: ('bronze', 'chart'),
    6: ('gold', 'egg'), 7: ('silver', 'boot'), 8: ('diamond', 'swords'), 9: ('diamond', 'flame'), 10: ('gold', 'castle'),
    11: ('silver', 'growth'), 12: ('gold', 'paw'), 13: ('gold', 'calendar'), 14: ('ruby', 'castle'), 15: ('diamond', 'big_star'),
    16: ('bronze', 'sprout'), 17: ('bronze', 'target'), 18: ('silver', 'chart'), 19: ('silver', 'calendar'), 20: ('gold', 'target'),
}


def cup(metal):
    light, base, deep = METALS[metal]
    handles = line('M24 24Q4 22 8 42T32 58M88 24Q108 22 104 42T80 58', deep, 11)
    handles += line('M24 23Q6 22 9.5 41T32 57M88 23Q106 22 102.5 41T80 57', base, 6)
    bowl = path('M20 10H92L88 44Q82 72 56 74T24 44Z', slant(light, base, deep), stroke=deep, stroke_width=2,
                stroke_linejoin='round')
    bowl += rect(17, 6, 78, 11, 5.5, down(light, base))
    foot = path('M49 72H63L67 90H45Z', down(base, deep)) + rect(34, 88, 44, 10, 4, down(light, base))
    foot += rect(28, 97, 56, 14, 5, down('#a86a3a', '#6a3a18'))
    return rimmed(handles + foot + bowl + path('M28 20Q28 44 38 56Q31 46 33 20Z', '#ffffff', opacity=.7), NAVY, 3,
                  120) + circle(56, 42, 22, deep, opacity=.5) + circle(56, 41, 20.5,
                      radial('#ffffff', light, at=(.5, .3), reach=.8))


def cups(atlas):
    k = atlas.scale
    bowls = draw({metal: (cup(metal), 112, 116) for metal in METALS}, k)
    calendar = draw({'calendar': (treasures.calendar(), 96, 96)}, 1.4)['calendar']
    for number, (metal, sign) in CUPS.items():
        picture = calendar if sign == 'calendar' else rim(pad(artwork(sign)), 5)
        atlas.picture(f'cup_{number}', layered(bowls[metal], (picture, 56 * k, 41 * k, 36 * k)))


def pad(image, room=12):
    wide = fitted(image, 110)
    base = draw({'clear': (rect(0, 0, 1, 1, 0, 'none'), 110 + 2 * room, 110 + 2 * room)}, 1)['clear']
    base.alpha_composite(wide, (room + (110 - wide.width) // 2, room + (110 - wide.height) // 2))
    return base


def plaque(tone, w=72, h=84):
    """A shield-shaped badge."""
    shape = f'M6 8H{w - 6}V{h * .58}Q{w - 8} {h * .82} {w / 2} {h - 5}Q8 {h * .82} 6 {h * .58}Z'
    fill = down(tone.light, tone.base, tone.deep)
    body = path(shape, tone.rim, stroke=tone.rim, stroke_width=9, stroke_linejoin='round')
    body += path(shape, fill, stroke=fill, stroke_width=2, stroke_linejoin='round')
    return body + path(f'M11 13H{w - 11}V{h * .36}Q{w / 2} {h * .5} 11 {h * .36}Z', '#ffffff', opacity=.35)


def label(tone):
    """A small lozenge for a word."""
    body = rect(1, 3, 90, 36, 12, tone.rim) + rect(4, 5, 84, 30, 9, down(tone.light, tone.base, tone.deep))
    return body + rect(8, 8, 76, 10, 5, '#ffffff', opacity=.35)


def marked(atlas, name, ground, text, style, size, lift=0):
    """A word in the middle of a ground picture."""
    sign = word(text, round(size * atlas.scale), style)
    atlas.picture(name, layered(ground, (sign, ground.width / 2, ground.height / 2 - lift * atlas.scale,
                                         max(sign.size))))


LABELS = {                                 # elements of heroes and pets, tags of goods: (word, colour)
    'flag_fire': ('火焰', 'fire'), 'flag_light': ('圣光', 'light'), 'flag_night': ('暗影', 'night'),
    'flag_wind': ('疾风', 'wind'), 'flag_ice': ('寒冰', 'ice'), 'flag_bolt': ('雷电', 'bolt'),
    'flag_earth': ('大地', 'earth'), 'flag_steel': ('机械', 'steel'), 'flag_rose': ('治愈', 'rose'),
    'tag_free': ('免费', 'earth'), 'tag_sale': ('特惠', 'light'),
}


def badges(atlas):
    k = atlas.scale
    shields = draw({i: (plaque(tone), 72, 84) for i, tone in enumerate(QUALITIES, 1)}, k)
    for i, letter in enumerate('DCBAS', 1):
        marked(atlas, f'grade_{i}', shields[i], letter, WHITE._replace(edge=QUALITIES[i - 1].rim), 44, 4)
    for i in range(1, 7):
        crown = sticker(artwork('crown'), round(84 * k))
        marked(atlas, f'vip_{i}', layered(crown), f'V{i}', GOLD if i < 4 else RED, 34, -18)
    labels = draw({name: (label(tone), 92, 40) for name, tone in ELEMENTS.items()}, k)
    for name, (text, element) in LABELS.items():
        marked(atlas, name, labels[element], text, WHITE._replace(edge=ELEMENTS[element].rim), 24)


def criticals(atlas):
    for times, style in ((2, GOLD), (3, RED), (5, PURPLE), (100, PURPLE),
                         (10, Style(('#ffffff', '#ffe45a', '#f5483e'), '#5e0f14', '#ffe45a'))):
        atlas.picture(f'Crit{times}', word(f'暴击×{times}', round(60 * atlas.scale), style))


def signs(atlas):
    for name, lit in (('level_bar', True), ('level_bar_black', False)):
        face = ('#fffbd0', '#ffc42c', '#ee8a12') if lit else ('#6d7ea6', '#4c5c86', '#3a4870')
        body = path('M9 2H27L21 34H3Z', '#6e3206' if lit else '#232f56', stroke='#6e3206' if lit else '#232f56',
                    stroke_width=3, stroke_linejoin='round')
        body += path('M10.5 4H24.5L19 32H5.5Z', down(*face))
        body += path('M12 6H17L13.5 24H9Z', '#ffffff', opacity=.55 if lit else .15)
        atlas.sketch(name, body, 30, 36)
    red = TONES['red']
    atlas.sketch('dieover_lose', line('M14 14L50 50M50 14L14 50', red.rim, 17)
                 + line('M14 14L50 50M50 14L14 50', down('#ff9377', '#f03440', '#d01c38'), 10), 64, 64)
    ember = radial('#fffbd0', '#ffb11c', '#f5483e', at=(.45, .35))
    spark = circle(22, 23, 20, '#5e0f14') + circle(22, 21, 17, ember) + ellipse(16, 12, 5, 3, '#ffffff', opacity=.9)
    atlas.sketch('carbon-jindu1', spark, 44, 44)
    ash = radial('#7f92c0', '#4c5c86', '#34406a', at=(.45, .35))
    atlas.sketch('carbon-jindu2', circle(22, 23, 20, '#1a2a58') + circle(22, 21, 17, ash), 44, 44)
    medal = sticker(artwork('medal'), round(64 * atlas.scale))
    atlas.picture('huizhang', medal)
    atlas.picture('huizhang_off', grey(medal))


def build(atlas):
    for part in (cups, badges, criticals, signs):
        part(atlas)
