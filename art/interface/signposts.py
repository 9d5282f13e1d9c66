"""Drawings for menu buttons and for the sights of the map, in fields of 96 x 96 and without a rim."""
from paints import (BLUE, GOLD, GREEN, INK, IRON, ORANGE, PAPER, PINK, PURPLE, RED, STEEL, TEAL, WHITE, WOOD, bar, gloss, lit, mirrored, solid,
                    star, turned, twinkle)
from vector import circle, down, ellipse, line, path, rect


def letter():
    body = rect(7, 20, 82, 58, 8, lit(PAPER)) + line('M11 74L38 47M85 74L58 47', PAPER[2], 3)
    body += path('M9 23L48 57L87 23Z', PAPER[0], stroke=PAPER[2], stroke_width=3, stroke_linejoin='round')
    return turned(body + circle(48, 54, 12, lit(RED)) + star(48, 54, 6.5), -8)


def popper():
    body = solid('M9 88L28 34L63 69Z', GOLD) + line('M22 55L42 75M16 72L25 81', RED[1], 6) + ellipse(46, 51, 25, 9, ORANGE[2], transform='rotate(45 46 51)')
    body += line('M44 46Q58 34 48 24T54 8', PINK[1], 6) + line('M52 54Q66 42 74 52T90 50', BLUE[1], 6)
    return body + star(74, 24, 14) + circle(28, 16, 5, GREEN[1]) + circle(80, 74, 5, PURPLE[1])


def trophy():
    body = mirrored(line('M26 20H11Q9 46 32 50', GOLD[2], 7)) + rect(42, 54, 12, 20, 2, GOLD[2]) + solid('M24 10H72Q74 58 48 60Q22 58 24 10Z', GOLD)
    return body + rect(26, 72, 44, 17, 4, lit(WOOD)) + rect(37, 77, 22, 7, 2, GOLD[0]) + star(48, 32, 12, RED) + gloss(31, 22, 7, 85)


def slots():
    body = line('M78 58H87V30', STEEL[2], 5) + circle(87, 26, 7, lit(RED)) + rect(6, 16, 72, 70, 12, lit(RED)) + rect(12, 33, 60, 30, 5, lit(GOLD))
    reels = ''.join(rect(x - 8, 37, 16, 22, 2, WHITE) + star(x, 48, 6.5, ORANGE) for x in (24, 42, 60))
    return body + reels + rect(24, 70, 36, 8, 4, RED[2]) + ''.join(circle(x, 24, 3, GOLD[0]) for x in (24, 36, 48, 60))


def cog():
    teeth = ''.join(turned(rect(39, 6, 18, 84, 4, STEEL[1]), 45 * i) for i in range(4))
    return teeth + circle(48, 48, 32, lit(STEEL)) + circle(48, 48, 18, lit(BLUE)) + circle(48, 48, 9, INK)


def stall():
    body = rect(15, 34, 66, 50, 2, WOOD[2]) + circle(36, 58, 10, lit(GOLD)) + solid('M52 50H68L73 57L60 70L47 57Z', BLUE, 1) + rect(10, 64, 76, 23, 4, lit(WOOD))
    for i in range(5):
        top, low = 16 + 12.8 * i, 6 + 16.8 * i
        body += path(f'M{top} 11h12.8L{low + 16.8} 36a8.4 8.4 0 0 1 -16.8 0Z', down(*RED[:2]) if i % 2 == 0 else WHITE)
    return body


def chart():
    body = solid('M7 22L34 14L62 22L89 14V74L62 82L34 74L7 82Z', PAPER) + path('M34 14L62 22V82L34 74Z', PAPER[2], opacity=.45)
    body += path('M12 44Q24 24 40 34T56 62Q36 56 30 66T12 72Z', GREEN[1], opacity=.75) + path('M62 62Q74 52 85 58V70L62 77Z', BLUE[1], opacity=.7)
    return body + line('M20 62Q34 44 46 52T66 42', RED[2], 4, stroke_dasharray='1 8') + line('M68 26L81 39M81 26L68 39', RED[1], 6)


def bell():
    body = circle(48, 12, 7, 'none', stroke=GOLD[2], stroke_width=5) + circle(48, 80, 10, lit(ORANGE))
    body += solid('M48 15Q72 16 73 48Q74 62 85 72H11Q22 62 23 48Q24 16 48 15Z', GOLD, 6) + line('M21 62H75', RED[1], 5)
    return turned(body + gloss(34, 34, 10, -70), 12)


def target():
    rings = ''.join(circle(45, 52, r, lit(RED) if i % 2 == 0 else WHITE) for i, r in enumerate((39, 30, 21, 12)))
    return rings + circle(45, 52, 6, GOLD[1]) + line('M46 51L80 17', WOOD[2], 5) + solid('M70 27V15L81 5L83 14L92 16L82 27Z', BLUE, 2)


def stopwatch():
    body = rect(38, 4, 20, 10, 4, lit(RED)) + line('M48 12V20M74 22L70 27', GOLD[2], 8) + circle(48, 54, 37, lit(GOLD)) + circle(48, 54, 29, WHITE)
    return body + path('M48 54V27A27 27 0 0 1 72 66Z', BLUE[0]) + line('M48 33V54L63 62', INK, 5) + circle(48, 54, 5, RED[1])


def medal():
    body = solid('M20 6H42L58 42H38Z', BLUE, 1) + solid('M76 6H54L38 42H58Z', RED, 1)
    return body + circle(48, 62, 29, lit(GOLD)) + circle(48, 62, 21, GOLD[2], opacity=.55) + star(48, 62, 16)


def paw():
    toes = mirrored(ellipse(16, 44, 9, 13, lit(PINK), transform='rotate(-24 16 44)') + ellipse(36, 23, 10, 15, lit(PINK), transform='rotate(-8 36 23)'))
    return toes + solid('M48 44Q60 44 66 58Q82 70 72 82Q64 88 48 82Q32 88 24 82Q14 70 30 58Q36 44 48 44Z', PINK) + gloss(40, 56, 6)


def castle():
    wall = ('#ffffff', '#f0e8dc', '#b8a8b4')
    tower = rect(8, 44, 22, 44, 2, lit(wall)) + solid('M5 45L19 20L33 45Z', BLUE, 2) + rect(16, 54, 6, 11, 3, INK)
    body = line('M48 4V18', WOOD[2], 2.5) + path('M49 2L64 7L49 12Z', RED[1]) + rect(35, 34, 26, 30, 0, lit(wall)) + solid('M31 37L48 13L65 37Z', RED, 2)
    body += path('M26 88V56H34V61H44V56H52V61H62V56H70V88Z', down(*wall[1:])) + circle(48, 46, 4, INK)
    return body + mirrored(tower) + path('M38 88V77A10 10 0 0 1 58 77V88Z', lit(WOOD))


def headset():
    body = bar('M17 52Q16 12 48 12T79 52', BLUE, 10) + line('M78 66Q76 84 54 84', IRON[1], 5) + rect(42, 77, 18, 13, 6, lit(RED))
    body += rect(29, 32, 38, 30, 11, WHITE) + path('M38 60L36 71L50 60Z', WHITE) + ''.join(circle(x, 47, 3.2, BLUE[2]) for x in (39, 48, 57))
    return body + mirrored(rect(6, 42, 19, 30, 8, lit(ORANGE)))


def flag():
    return bar('M22 12V88', WOOD, 8) + solid('M26 14Q46 6 58 16T88 18V54Q70 62 58 52T26 52Z', BLUE) + star(55, 34, 12) + circle(22, 10, 6, lit(GOLD))


def crown_of_leaves(x, y, size):
    puffs = ((-.55, .2, .55), (.55, .2, .55), (0, .3, .6), (0, -.3, .68))
    return ''.join(circle(x + dx * size, y + dy * size, r * size, lit(GREEN)) for dx, dy, r in puffs) + gloss(x - size * .25, y - size * .6, size * .2)


def mound():
    return solid('M22 88Q48 68 74 88Z', WOOD)


def sprout():
    return bar('M48 80V52', GREEN, 7) + mirrored(solid('M47 56Q18 58 16 30Q44 28 47 56Z', GREEN, 1)) + mound()


def tree():
    return solid('M41 50H55Q54 78 66 89H30Q42 78 41 50Z', WOOD) + crown_of_leaves(48, 40, 37)


def ruin():
    stone = ('#f4ecdc', '#c4b8a8', '#847888')
    body = mirrored(rect(16, 30, 15, 54, 1, lit(stone)) + line('M17 48H30M17 66H30', stone[2], 2)) + solid('M8 34V24L48 8L88 24V34Z', stone)
    return body + rect(7, 81, 82, 9, 3, lit(stone)) + circle(48, 23, 6, lit(TEAL)) + line('M13 27Q22 34 18 50M80 82Q74 72 80 62', GREEN[1], 5)


def island():
    frond = solid('M40 26Q20 8 6 30Q22 22 40 26Z', GREEN) + solid('M40 26Q18 28 18 48Q26 34 40 26Z', GREEN)
    palm = bar('M34 72Q32 46 40 26', WOOD, 8) + frond + f'<g transform="translate(80 0) scale(-1 1)">{frond}</g>' + solid('M40 26Q34 10 48 5Q48 18 40 26Z', GREEN)
    return ellipse(48, 78, 44, 12, lit(BLUE)) + solid('M13 77Q46 50 83 77Q48 87 13 77Z', GOLD) + palm


def saucer():
    body = ellipse(48, 62, 22, 10, GOLD[0]) + ellipse(48, 52, 44, 16, down(*PURPLE)) + path('M27 44Q28 18 48 18T69 44Q48 54 27 44Z', lit(BLUE))
    return turned(body + gloss(39, 28, 7) + ''.join(circle(x, y, 3.6, GOLD[0]) for x, y in ((15, 52), (35, 59), (61, 59), (81, 52))), -10)


def boat():
    sails = solid('M52 10Q78 32 82 60H52Z', ('#ffffff', '#ffffff', '#c0d8f0')) + solid('M43 22Q22 40 16 60H43Z', RED)
    return line('M48 6V70', WOOD[2], 4) + sails + solid('M8 68H88Q82 88 66 88H28Q14 88 8 68Z', WOOD) + line('M14 74H82', GOLD[0], 2.5)


def tent():
    body = line('M48 4V20', WOOD[2], 2.5) + path('M49 3L64 8L49 13Z', GOLD[1]) + solid('M15 52H81L86 87H10Z', RED) + mirrored(path('M24 52H34L32 88H21Z', WHITE))
    body += solid('M48 17Q62 40 88 52H8Q34 40 48 17Z', RED) + mirrored(path('M48 17Q38 42 24 53H38Z', WHITE))
    return body + path('M48 60L60 88H36Z', INK) + bar('M8 54H88', GOLD, 6)


def butterfly():
    wing = solid('M46 48Q34 8 8 16Q2 48 46 52Z', BLUE) + solid('M46 52Q14 52 18 78Q40 88 46 52Z', PINK) + circle(23, 31, 6, WHITE)
    return mirrored(wing + line('M47 30Q44 18 38 14', INK, 2.5)) + line('M48 32V70', INK, 7)


def present():
    bows = mirrored(line('M47 30Q24 2 22 20Q24 30 47 30', GOLD[1], 7))
    body = rect(15, 42, 66, 46, 5, lit(RED)) + rect(15, 44, 66, 8, 0, RED[2]) + rect(9, 29, 78, 18, 5, down(*RED[:2]))
    return bows + body + rect(40, 29, 16, 59, 0, lit(GOLD)) + twinkle(26, 66, 7)


def padlock():
    body = bar('M31 46V30A17 17 0 0 1 65 30V46', STEEL, 11) + rect(16, 41, 64, 48, 11, lit(GOLD))
    return body + circle(48, 60, 7, INK) + path('M45 62H51L53 77H43Z', INK) + gloss(27, 51, 6)


def big_star():
    return star(48, 50, 39) + gloss(40, 36, 7)


DRAWINGS = {make.__name__: make for make in (
    letter, popper, trophy, slots, cog, stall, chart, bell, target, stopwatch, medal, paw, castle, headset, flag, sprout,
    tree, ruin, island, saucer, boat, tent, butterfly, present, padlock, big_star)}
