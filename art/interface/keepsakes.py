"""The money tree's tools, toys, medals and the icons of the activities, 96 x 96 in design units."""
import math

from paints import turned
from pictures import sticker
from tones import NAVY, TONES
from treasures import drawn
from vector import circle, down, draw, ellipse, group, line, path, polar, radial, rect, slant, star_points

WHITE = '#ffffff'
RED, BLUE, GREEN, YELLOW, PURPLE = (TONES[name] for name in ('red', 'blue', 'green', 'yellow', 'purple'))
WOOD, STEEL = ('#f2c078', '#c98438', '#8a4f1c'), ('#ffffff', '#c6d2e2', '#7c8ca6')
METALS = (('#fffbd0', '#ffc42c', '#c8740e'), STEEL, ('#ffd9b0', '#d98a4a', '#8a4a1c'))


def lit(tone):
    return slant(*tone[:3])


def gloss(x, y, width, turn=-40):
    return ellipse(x, y, width, width / 2.4, WHITE, opacity=.75, transform=f'rotate({turn} {x} {y})')


def watering_can():
    body = line('M70 40Q92 34 88 56T70 72', BLUE.deep, 7) + line('M34 68L15 38', BLUE.base, 9)
    body += ellipse(14, 34, 11, 6, lit(YELLOW), transform='rotate(-32 14 34)')
    body += path('M32 32H72L76 78Q52 88 28 78Z', lit(BLUE)) + ellipse(52, 32, 20, 6, BLUE.light) + ellipse(52, 32, 15, 3.5, BLUE.rim)
    return body + path('M52 46Q64 62 52 70Q40 62 52 46Z', WHITE, opacity=.9)


def magnifier():
    body = line('M60 60L83 83', WOOD[2], 14) + line('M62 60L83 81', WOOD[0], 6) + circle(40, 40, 31, lit(YELLOW))
    return body + circle(40, 40, 23, radial(WHITE, '#9fe4ff', '#4ab0f0', at=(.35, .3), reach=.8)) + gloss(31, 29, 9)


def spade():
    body = line('M48 18V56', WOOD[1], 9) + line('M38 6H58L48 22Z', RED.base, 7)
    body += path('M30 52H66V72Q62 90 48 98Q34 90 30 72Z', lit(STEEL)) + line('M48 54V78', STEEL[2], 4)
    return turned(body, 40)


def bear():
    fur, pale = lit(WOOD), '#ffe8c4'
    body = ''.join(circle(x, y, r, fur) for x, y, r in ((24, 62, 9), (72, 62, 9), (48, 68, 21), (31, 83, 9), (65, 83, 9), (27, 17, 10), (69, 17, 10)))
    body += ellipse(48, 35, 26, 22, fur) + ellipse(48, 43, 11, 8, pale) + ellipse(48, 73, 11, 10, pale)
    body += circle(37, 32, 3, NAVY) + circle(59, 32, 3, NAVY) + ellipse(48, 40, 4, 3, NAVY)
    return body + path('M48 58L36 52V64ZM48 58L60 52V64Z', RED.base)


def balloon():
    return line('M48 70Q40 80 52 90', WHITE, 3) + path('M48 64L42 74H54Z', RED.deep) + ellipse(48, 37, 27, 31, lit(RED)) + gloss(36, 22, 9)


def candy():
    body = path('M48 48L10 30L15 48L10 66ZM48 48L86 30L81 48L86 66Z', lit(YELLOW)) + ellipse(48, 48, 24, 19, lit(PURPLE))
    return turned(body + line('M38 33Q46 48 38 63M52 31Q60 48 52 65', WHITE, 4), -30)


def lollipop():
    spiral = 'M' + 'L'.join(polar(48, 35, i * .55, i * .33) for i in range(44))
    return line('M48 56V88', '#fff3d8', 7) + circle(48, 35, 28, lit(RED)) + line(spiral, WHITE, 4.5)


def medal(place):
    digit = ('M43 55L49 50V72', 'M41 55Q48 46 54 54Q54 60 41 71H56', 'M41 53Q56 47 53 56L47 60Q58 62 54 69Q48 75 41 69')[place]
    metal = METALS[place]
    body = path('M20 7H40L54 38H38Z', RED.deep) + path('M76 7H56L42 38H58Z', lit(RED))
    return body + circle(48, 61, 28, lit(metal)) + circle(48, 61, 21, metal[2], opacity=.55) + line(digit, WHITE, 5.5)


def wedge(x, y, radius, begin, end):
    return f'M{x} {y}L{polar(x, y, radius, begin)}A{radius} {radius} 0 0 1 {polar(x, y, radius, end)}Z'


def wheel():
    body = path('M38 70H58L68 90H28Z', lit(PURPLE)) + circle(48, 46, 37, lit(YELLOW))
    for i, tone in enumerate((RED, BLUE, GREEN, PURPLE) * 2):
        body += path(wedge(48, 46, 30, i * math.pi / 4, (i + 1) * math.pi / 4), tone.base, stroke=WHITE, stroke_width=1.5)
    return body + path('M48 20L55 46H41Z', WHITE) + circle(48, 46, 8, lit(YELLOW))


def present(tone=RED, band=YELLOW):
    body = line('M48 32Q22 4 24 24Q26 32 48 32Q70 32 72 24Q74 4 48 32', band.base, 7)
    body += rect(17, 44, 62, 42, 5, lit(tone)) + rect(11, 31, 74, 18, 5, down(tone.light, tone.base))
    return body + rect(41, 31, 14, 55, 2, down(band.light, band.base))


def code_card():
    body = rect(7, 22, 82, 54, 9, lit(PURPLE)) + rect(15, 53, 66, 15, 5, WHITE)
    body += ''.join(circle(24 + 12 * i, 60.5, 3.4, PURPLE.deep) for i in range(5))
    return turned(body + group(present(), move=(33, 21), scale=.32), -10)


def exchange():
    arrow = line('M17 40Q26 12 60 16', GREEN.base, 9) + path('M56 4L76 20L53 29Z', GREEN.base)
    body = arrow + turned(arrow.replace(GREEN.base, YELLOW.base), 180)
    return body + path(star_points(48, 48, 21, 21, 3), lit(BLUE)) + path(star_points(48, 48, 12, 5, 4), WHITE)


def podium():
    body = rect(7, 58, 28, 30, 4, lit(BLUE)) + rect(61, 66, 28, 22, 4, lit(GREEN)) + rect(32, 46, 32, 42, 4, lit(RED))
    return body + path(star_points(48, 25, 20, 10), lit(YELLOW)) + line('M44 60L49 56V78', WHITE, 5)


def hourglass():
    body = path('M27 16H69Q69 38 53 48Q69 58 69 80H27Q27 58 43 48Q27 38 27 16Z', down('#e6fbff', '#9fe4ff'))
    body += path('M34 30H62Q58 40 48 46Q38 40 34 30ZM30 80Q48 52 66 80Z', lit(YELLOW))
    return body + rect(19, 8, 58, 11, 5, lit(RED)) + rect(19, 77, 58, 11, 5, lit(RED))


def phone():
    body = turned(rect(30, 12, 36, 72, 8, NAVY) + rect(34, 19, 28, 54, 3, lit(BLUE)) + circle(48, 78, 2.5, WHITE), 14)
    return body + line('M18 30Q10 44 14 58M78 66Q86 52 82 38', WHITE, 5)


def gate():
    body = path('M12 88V26H24V34H32V20H42V28H54V20H64V34H72V26H84V88Z', lit(PURPLE))
    return body + path('M32 88V62Q48 38 64 62V88Z', radial('#fff6a8', '#ff9d14', at=(.5, .8), reach=.8))


def pennant():
    return line('M24 12V86', WOOD[1], 7) + path('M27 14Q48 6 58 16T86 18L76 36L86 54Q68 62 58 52T27 52Z', lit(RED)) + path(star_points(50, 33, 11, 5), YELLOW.light)


def cracked_egg():
    body = path('M48 8Q78 14 80 58Q78 88 48 88Q18 88 16 58Q18 14 48 8Z', lit(YELLOW))
    return body + line('M18 52L32 44L42 56L54 42L64 54L78 46', YELLOW.rim, 3.5) + gloss(35, 26, 9, -55)


GOODS = {'bucket': watering_can, 'magnifier': magnifier, 'spade': spade, 'toy_bear': bear, 'balloon': balloon, 'candy': candy, 'lollipop': lollipop}
MEDALS = {f'rank_{place + 1}': lambda place=place: medal(place) for place in range(3)} | {'icon_wheel': wheel, 'icon_hourglass': hourglass}
SIGNS = {'icon_code': code_card, 'icon_exchange': exchange, 'icon_podium': podium, 'icon_award': lambda: present(BLUE), 'icon_phone': phone,
         'icon_toys': bear, 'icon_spin': wheel, 'tool_bucket': watering_can, 'tool_magnifier': magnifier, 'tool_spade': spade}


def add(atlas, icons, scale=1):
    for name, make in icons.items():
        atlas.sketch(name, group(drawn(make()), scale=scale), 96 * scale, 96 * scale)


def picture(make, size):
    """One of the drawings as a picture, for those who compose larger ones."""
    return sticker(draw({'icon': (make(), 96, 96)}, size / 64)['icon'], size)
