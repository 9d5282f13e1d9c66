"""Our own drawings of what players collect: coins, diamonds, energy, chests, stones, tickets. Fields of 96 x 96."""
from tones import NAVY
from vector import circle, down, ellipse, line, path, radial, rect, rimmed, slant, star_points

WHITE = '#ffffff'
EDGE = 3.3                                 # the rim that the whole set shares


def drawn(body):
    return rimmed(body, NAVY, EDGE)


def coin():
    body = ellipse(51, 50, 38, 39, '#a8560a') + ellipse(46, 48, 38, 39, slant('#fff4a0', '#ffcf33', '#f08f12'))
    body += ellipse(46, 48, 29.5, 30.5, '#c8700c') + ellipse(46.8, 49, 28.6, 29.6, slant('#ffc02a', '#ffe266'))
    body += path(star_points(46, 48.5, 19, 10), '#b8620a', stroke='#b8620a', stroke_width=5, stroke_linejoin='round')
    body += path(star_points(46, 47, 18.5, 10), down('#fffce0', '#ffe87a'), stroke='#fff3b0', stroke_width=3,
                 stroke_linejoin='round')
    return drawn(body + ellipse(25, 25, 9, 4.5, WHITE, opacity=.85, transform='rotate(-45 25 25)'))


def gem(light, base, deep, dark):
    """A cut stone seen from the side: table, crown and pavilion in facets."""
    body = path('M26 16H70L90 39L48 86L6 39Z', base, stroke=base, stroke_width=3, stroke_linejoin='round')
    body += path('M26 16L6 39H28Z', light) + path('M70 16L90 39H68Z', deep)
    body += path('M26 16H70L68 39H28Z', down(WHITE, light))
    body += path('M26 16L48 39H28Z', light, opacity=.6) + path('M70 16L48 39H68Z', base, opacity=.55)
    body += path('M6 39H28L48 86Z', base) + path('M28 39H68L48 86Z', down(light, base))
    body += path('M68 39H90L48 86Z', dark)
    return drawn(body + path('M30 20H48L40 34H29Z', WHITE, opacity=.75) + line('M14 39L24 27', WHITE, 3, opacity=.9))


def bolt():
    shape = 'M57 6L18 52H42L34 90L78 40H53Z'
    body = path(shape, down('#fff9a8', '#ffd021', '#ff8e12'), stroke=down('#fff3a0', '#ffb01c', '#ff8e12'),
                stroke_width=6, stroke_linejoin='round')
    return drawn(body + path('M55 12L28 46H40Z', WHITE, opacity=.65))


def rune(light, base, deep, sign):
    """A round-cut fragment stone with a glowing sign."""
    stone = path(star_points(48, 49, 39, 36.5, 4, -67), deep, stroke=deep, stroke_width=6, stroke_linejoin='round')
    face = path(star_points(47, 46, 32, 30, 4, -67), slant(light, base), stroke=base, stroke_width=4,
                stroke_linejoin='round')
    return drawn(stone + face + line(sign, deep, 9) + line(sign, WHITE, 5)
                 + ellipse(30, 26, 8, 4, WHITE, opacity=.8, transform='rotate(-40 30 26)'))


ENCHANTMENTS = {                           # stones that are set into a weapon, one for each stage
    'enchant_1': ('#d8f2ff', '#4a9ff0', '#1c4f9c', 'M48 30V64M34 42L48 30L62 42'),
    'enchant_2': ('#f0d4ff', '#a55cf2', '#552398', 'M48 28V66M34 40L48 28L62 40M34 56L48 44L62 56'),
    'enchant_3': ('#fff6b8', '#ffb422', '#a85a0a', 'M48 26L54 42L70 43L57 53L62 68L48 59L34 68L39 53L26 43L42 42Z'),
}
RUNES = {
    'cyan': ('#d0fff8', '#2fd6c8', '#0f7f86', 'M36 34Q48 26 60 34T36 50T60 62'),
    'green': ('#dcff9e', '#58cc2e', '#247a1c', 'M48 64V32M48 44Q34 42 34 30M48 52Q62 50 62 38'),
    'blue': ('#c0efff', '#3a9ff4', '#1656ac', 'M48 28Q62 46 60 54A12 12 0 0 1 36 54Q34 46 48 28Z'),
    'red': ('#ffc6b0', '#f2483e', '#991a2c', 'M48 64Q32 58 38 44Q44 42 46 28Q62 42 60 52Q58 62 48 64Z'),
    'yellow': ('#fff7b4', '#ffbe22', '#b8680c', 'M52 28L36 50H48L44 66L60 44H48Z'),
}


def chest(wood, band, lock, open=False):
    """A treasure chest; `wood` and `band` are (light, base, deep)."""
    body = ''
    if open:
        body += path('M12 44L20 14Q48 4 76 14L84 44Z', wood[2], stroke=wood[2], stroke_width=3,
                     stroke_linejoin='round')
        body += path('M18 40L25 18Q48 10 71 18L78 40Z', '#4a230c')
        body += ellipse(48, 45, 34, 13, radial('#fffbd0', '#ffd84a', '#ff9a14'))
        body += ''.join(circle(x, y, 7, '#ffd84a') + circle(x - 1, y - 1, 4.5, '#fff2a0') for x,
                        y in ((28, 42), (42, 37), (56, 38), (68, 43)))
    else:
        body += path('M10 46V34Q12 14 34 13H62Q84 14 86 34V46Z', down(wood[0], wood[1]), stroke=wood[1],
                     stroke_width=2)
        body += path('M20 46V32Q21 18 32 13H40Q30 20 30 34V46ZM76 46V32Q75 18 64 13H56Q66 20 66 34V46Z', down(*band))
        body += path('M16 28Q20 18 32 17H62Q50 20 34 21T16 28Z', WHITE, opacity=.45)
    body += rect(9, 46, 78, 38, 7, down(wood[1], wood[2])) + rect(9, 44, 78, 7, 2, wood[2])
    body += rect(20, 46, 10, 38, 0, down(*band)) + rect(66, 46, 10, 38, 0, down(*band))
    body += rect(9, 78, 78, 6, 3, band[2], opacity=.8)
    return drawn(body + rect(37, 39, 22, 23, 6, lock[2]) + rect(39, 40, 18, 19, 5, down(*lock))
                 + circle(48, 48, 3.6, NAVY) + rect(46.4, 48, 3.2, 8, 1.5, NAVY))


GOLDEN = ('#fff6a8', '#ffc52c', '#d97a0c')
SILVER = ('#ffffff', '#c6d2e2', '#7c8ca6')
CHESTS = {
    'chest_wood': (('#e0a060', '#b06a30', '#7a4218'), SILVER, SILVER),
    'chest_silver': (('#8fd0ff', '#3f88dc', '#1f529c'), SILVER, GOLDEN),
    'chest_gold': (('#ff9a8a', '#dc3a44', '#92182c'), GOLDEN, GOLDEN),
}


def ticket(light, base, deep, sign):
    shape = 'M10 28H86V40A8 8 0 0 0 86 56V68H10V56A8 8 0 0 0 10 40Z'
    body = path(shape, down(light, base), stroke=base, stroke_width=4, stroke_linejoin='round')
    body += path('M18 34H78V38H18ZM18 58H78V62H18Z', deep, opacity=.35)
    body += path(star_points(48, 48, 12, 6.4), sign, stroke=sign, stroke_width=3, stroke_linejoin='round')
    body += line('M30 36V60M66 36V60', WHITE, 2, stroke_dasharray='3 4')
    return f'<g transform="rotate(-14 48 48)">{drawn(body)}</g>'


def banknote():
    """The sign of prices in money."""
    body = circle(48, 48, 38, slant('#ffb0a0', '#ee3a3c', '#b41a30'))
    body += circle(48, 48, 30, 'none', stroke='#ffd84a', stroke_width=3.5)
    return drawn(body + line('M35 27L48 44L61 27M48 44V70M35 48H61M35 58H61', '#7a1020', 10)
                 + line('M35 27L48 44L61 27M48 44V70M35 48H61M35 58H61', '#fff3b0', 6))


def money_bag():
    body = path('M34 30Q10 46 9 68Q9 88 48 88T87 68Q86 46 62 30Z', slant('#ffd890', '#e89a3c', '#a8601c'),
                stroke='#c47a2a', stroke_width=3)
    body += path('M30 12Q48 22 66 12Q68 22 60 30H36Q28 22 30 12Z', down('#ffd890', '#d08834'), stroke='#c47a2a',
                 stroke_width=3, stroke_linejoin='round')
    body += rect(31, 27, 34, 8, 4, '#c8342e')
    star = star_points(48, 61, 16, 8.4)
    return drawn(body + path(star, '#8a4410', stroke='#8a4410', stroke_width=7, stroke_linejoin='round')
                 + path(star, down('#fffbd0', '#ffc42c'), stroke='#ffe27a', stroke_width=2,
                        stroke_linejoin='round') + ellipse(24, 56, 4, 10, WHITE, opacity=.55,
                                                           transform='rotate(24 24 56)'))


def calendar():
    body = rect(10, 15, 76, 72, 12, '#c2cde0') + rect(10, 13, 76, 70, 12, WHITE)
    body += path('M10 37V25Q10 13 22 13H74Q86 13 86 25V37Z', down('#ff8a72', '#ee3a44'))
    body += ''.join(rect(x, 7, 8, 16, 4, '#dfe8f5', stroke=NAVY, stroke_width=2) for x in (26, 62))
    body += ''.join(rect(x, y, 11, 9, 2.5, '#cfdcf0') for x in (19, 34, 50, 65) for y in (43, 56, 69))
    return drawn(body + line('M30 60L43 73L68 44', '#1c6a1c', 13)
                 + line('M30 60L43 73L68 44', down('#b6f25a', '#3fae26'), 8))


def build(atlas):
    add = lambda name, body: atlas.sketch(name, body, 96, 96)
    add('coin', coin())
    add('diamond', gem('#c8f7ff', '#3fb8f8', '#1d7fe0', '#1558b4'))
    add('gem_purple', gem('#f0d4ff', '#b066fa', '#7a36cc', '#562098'))
    add('energy', bolt())
    add('money_bag', money_bag())
    add('icon_calendar', calendar())
    add('yuan', banknote())
    for colour, parts in RUNES.items():
        add(f'rune_{colour}', rune(*parts))
    for name, parts in ENCHANTMENTS.items():
        add(name, rune(*parts))
    for name, parts in CHESTS.items():
        add(name, chest(*parts))
        add(f'{name}_open', chest(*parts, open=True))
    add('ticket', ticket('#ffd9a0', '#ff8f3a', '#a83c0c', '#fff3b0'))
    add('ticket_blue', ticket('#c0ecff', '#3f9ff4', '#12478c', '#fff3b0'))
