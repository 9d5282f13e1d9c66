"""Icons of skills: a thing on a round shield in the colour of its element. 96 x 96."""
import functools

import treasures
from drawings import artwork
from pictures import fitted, rim
from tones import Tone
from vector import across, circle, down, draw, ellipse, line, path, radial, star_points

ELEMENTS = {
    'fire': Tone('#ffe08a', '#ff7a2e', '#b5231c', '#5e0f14'),
    'light': Tone('#fffbd0', '#ffc62e', '#c86a0c', '#6a3306'),
    'night': Tone('#e2a8ff', '#8a3fe0', '#3f1a92', '#22104f'),
    'wind': Tone('#dffff4', '#3fd0b0', '#12786e', '#0a3f40'), 'ice': Tone('#f0fcff', '#5cc0ff', '#1f6ad0', '#103a78'),
    'bolt': Tone('#d8f6ff', '#3f8cf4', '#2438a8', '#121c5c'),
    'earth': Tone('#eaffb0', '#7ac63a', '#2f7a2a', '#17421a'),
    'steel': Tone('#f4f8ff', '#9ab0cc', '#50688c', '#27354f'),
    'rose': Tone('#ffe0ec', '#ff6fa6', '#b8286a', '#5c1036'),
}

BLADE = path('M48 6Q56 34 90 48Q56 56 48 90Q40 56 6 48Q40 40 48 6Z', '#dfe8f4', stroke='#2b3350', stroke_width=4,
             stroke_linejoin='round')
SHURIKEN = BLADE + path('M48 6Q56 34 90 48L48 48ZM48 90Q40 56 6 48L48 48Z', '#8fa2c0', opacity=.8)
SHURIKEN += circle(48, 48, 9, '#2b3350') + circle(48, 48, 5, '#f04a6a')
SLASH = ''.join(path(f'M{2 + i * 15} {86 - i * 2}Q{44 + i * 10} {60 - i * 5} {62 + i * 14} {8 + i * 3}'
                     f'Q{60 + i * 12} {66 - i * 2} {2 + i * 15} {86 - i * 2}Z', down('#ffffff', '#c0f6ff')) for i in range(3))
WAVE = ''.join(line(f'M{48 - r} {74 - r * .25}A{r} {r * .95} 0 0 1 {48 + r} {74 - r * .25}', '#ffffff', 9)
               for r in (16, 30, 44))
WAVE += path(star_points(48, 78, 12, 6), '#ffffff', stroke='#ffffff', stroke_width=4)
METEOR = (path('M92 4L24 52A20 20 0 1 0 46 76Z', across('#ff8a2e', '#ffe45a'))
          + path('M88 8L34 50L52 66Z', '#fff3a0', opacity=.7) + circle(34, 64, 22, '#8a4a9a')
          + circle(34, 64, 18, down('#e6a0e0', '#8a4ab0')) + circle(28, 58, 5, '#5a2a80') + circle(42, 70, 4,
              '#5a2a80'))
FIREBALL = (path('M30 -22L-8 -11A13 13 0 1 0 11 7Z', across('#ffb02e', '#fff3a0')) + circle(0, 0, 13, down('#ffffff', '#ffd84a')))
FIREBALLS = ''.join(f'<g transform="translate({x} {y}) scale({size})">{FIREBALL}</g>'
                    for x, y, size in ((18, 32, .95), (64, 80, .95), (38, 56, 1.5)))
DRAWN = {'fireballs': FIREBALLS, 'shuriken': SHURIKEN, 'slash': SLASH, 'wave': WAVE, 'meteor': METEOR, 'coin': treasures.coin()}

# heroes in order: knight, ninja, mage, robot, panda, dragon girl; two skills each, then the pets' skills
SKILLS = {
    'skill1_1': ('flame', 'fire'), 'skill1_2': ('wave', 'light'), 'skill2_1': ('shuriken', 'night'),
    'skill2_2': ('slash', 'rose'), 'skill3_1': ('meteor', 'night'), 'skill3_2': ('snowflake', 'ice'),
    'skill4_1': ('rocket', 'steel'), 'skill4_2': ('satellite', 'bolt'), 'skill5_1': ('fist', 'earth'), 'skill5_2': ('bamboo', 'wind'),
    'skill6_1': ('breaker', 'ice'), 'skill6_2': ('dragon', 'wind'), 'skill_attack': ('swords', 'fire'),
    'skill_coins': ('coin', 'light'), 'skill_giant': ('growth', 'earth'), 'skill_wave': ('blast', 'fire'),
    'skill_change': ('sparkles', 'night'), 'skill_thunder': ('bolt', 'bolt'), 'skill_storm': ('whirlwind', 'wind'),
    'skill_foxfire': ('spirit_flame', 'ice'), 'skill_tide': ('whale', 'ice'), 'skill_stars': ('comet', 'night'),
    'skill_fireballs': ('fireballs', 'fire'),
}


# older panels know the first four heroes' skills by other names
HERO_SKILLS = (('skill1_2', 'skill1_1'), ('skill2_1', 'skill_giant'), ('skill3_1', 'skill_change'), ('skill4_1', 'skill4_2'))   # as in the skill table
OTHER_NAMES = {f'{hero}heroskill{slot}': name for hero, names in enumerate(HERO_SKILLS, 1) for slot, name in enumerate(names, 1)}
OTHER_NAMES |= {'skillall1': 'skill_thunder', 'skillall2': 'skill_wave', 'skill_Yarrow': 'skill_storm'}


def shield(tone):
    body = circle(48, 50, 44, '#081230', opacity=.35) + circle(48, 47, 45.5, tone.rim)
    body += circle(48, 46.5, 42.5, down(tone.light, tone.base, tone.deep))
    body += circle(48, 46.5, 36.5, tone.rim, opacity=.75)
    body += circle(48, 46.5, 35, radial(tone.light, tone.base, tone.deep, at=(.5, .36), reach=.72))
    return body + ellipse(48, 26, 25, 12, down('#ffffff@.5', '#ffffff@.02'))


@functools.lru_cache
def thing(name):
    return draw({name: (DRAWN[name], 96, 96)}, 3)[name] if name in DRAWN else artwork(name)


def build(atlas):
    size = round(96 * atlas.scale)
    shields = draw({element: (shield(tone), 96, 96) for element, tone in ELEMENTS.items()}, atlas.scale)
    for name, (sign, element) in SKILLS.items():
        icon = shields[element].copy()
        small = fitted(thing(sign), size * .6)
        layer = icon.copy()
        layer.paste((0, 0, 0, 0), (0, 0, *layer.size))
        layer.alpha_composite(small, ((size - small.width) // 2, round(size * .485 - small.height / 2)))
        icon.alpha_composite(rim(layer, size * .018,
                                 tuple(int(ELEMENTS[element].rim[i:i + 2], 16) for i in (1, 3, 5))))
        atlas.picture(name, icon)
    for name, target in OTHER_NAMES.items():
        atlas.alias(name, target)
