"""Drawings of what heroes own, wear and cast, in fields of 96 x 96 and without a rim."""
from paints import (BLUE, GOLD, GREEN, INK, IRON, ORANGE, PAPER, PINK, PURPLE, RED, STEEL, TEAL, WHITE, WOOD, bar, gloss, lit, mirrored, solid,
                    star, turned, twinkle)
from vector import circle, down, ellipse, group, line, path, radial, rect, star_points


def sword():
    body = solid('M48 -4L57 8V62H39V8Z', STEEL, 2) + path('M48 -4L57 8V62H48Z', STEEL[2], opacity=.45)
    return body + bar('M48 68V86', WOOD, 9) + bar('M33 65H63', GOLD, 9) + circle(48, 91, 6.5, lit(GOLD)) + circle(48, 65, 4, RED[1])


def swords():
    return turned(sword(), 42) + turned(path('M48 -7L60 7V62H36V7Z', INK) + sword(), -42)


def boot():
    wing = solid('M38 44Q14 44 4 16Q18 20 24 24Q20 16 20 8Q40 18 44 36Z', ('#ffffff', '#ffffff', '#a8d4f8'))
    body = solid('M30 24H62L63 50Q88 54 90 74H26Q24 60 30 48Z', RED) + rect(23, 72, 70, 11, 5, lit(WOOD))
    body += rect(26, 17, 40, 13, 6, lit(GOLD)) + line('M54 40H62M55 48H63M62 56L67 52', GOLD[0], 3.5) + gloss(77, 63, 6, 30)
    return body + group(line('M38 44Q14 44 4 16', INK, 6) + wing, (2, 16), .95) + circle(42, 55, 6, lit(GOLD))


def shield():
    outline = 'M48 6Q66 18 84 17Q88 70 48 91Q8 70 12 17Q30 18 48 6Z'
    return solid(outline, GOLD) + group(solid(outline, BLUE), (9.6, 9.6), .8) + star(48, 46, 17) + gloss(31, 31, 7)


def magnet():
    body = line('M26 30V52A22 22 0 0 0 70 52V30', RED[2], 23) + line('M25 30V51A22 22 0 0 0 69 51V30', RED[1], 18)
    return turned(body + mirrored(rect(14, 12, 24, 20, 3, lit(STEEL))) + line('M21 38V52Q22 62 28 68', RED[0], 4), 28)


def blast():
    return solid(star_points(48, 48, 45, 25, 9), RED, 2) + path(star_points(48, 48, 33, 18, 9, -70), lit(GOLD)) + circle(48, 48, 11, WHITE)


def bomb():
    body = line('M62 30Q68 14 78 18', WOOD[0], 5) + group(rect(-9, -8, 18, 16, 3, lit(GOLD)), (61, 31), turn=36) + circle(42, 57, 32, lit(IRON))
    return body + gloss(29, 42, 10) + path(star_points(80, 17, 14, 6, 7), ORANGE[1]) + circle(80, 17, 5, GOLD[0])


def rocket():
    body = solid('M39 70Q40 92 48 102Q56 92 57 70Z', GOLD) + mirrored(solid('M34 46Q18 58 20 78L37 68Z', RED))
    body += solid('M48 -2Q72 26 61 70H35Q24 26 48 -2Z', STEEL) + solid('M48 -2Q58 10 62 22H34Q38 10 48 -2Z', RED)
    return turned(body + circle(48, 40, 10, IRON[1]) + circle(48, 40, 7, lit(BLUE)), 42)


def potion():
    body = rect(39, 5, 18, 14, 4, lit(WOOD)) + solid('M39 18H57V33A30 30 0 1 1 39 33Z', STEEL) + rect(34, 15, 28, 8, 4, lit(STEEL))
    return body + path('M24 52Q36 46 48 52T72 52A26 26 0 1 1 24 52Z', lit(RED)) + line('M48 60V78M39 69H57', WHITE, 6) + gloss(32, 45, 6, -50)


def firecracker():
    stick = rect(37, 30, 22, 58, 5, lit(RED), stroke=RED[2], stroke_width=2) + rect(37, 38, 22, 6, 0, GOLD[1]) + rect(37, 74, 22, 6, 0, GOLD[1])
    body = group(stick, (-19, 4)) + group(stick, (19, 4)) + line('M48 30Q46 16 56 12', WOOD[0], 4) + stick
    return turned(body + path(star_points(59, 10, 14, 6, 7), ORANGE[1]) + circle(59, 10, 5, GOLD[0]), 24)


def melon():
    body = path('M4 34A44 44 0 0 0 92 34Z', lit(GREEN)) + path('M11 34A37 37 0 0 0 85 34Z', '#f4ffd8') + path('M15 34A33 33 0 0 0 81 34Z', lit(RED))
    return turned(body + ''.join(ellipse(x, y, 2.2, 3.6, INK) for x, y in ((30, 44), (41, 54), (55, 54), (66, 44), (48, 42))), -22)


def key():
    body = bar('M48 38V92M48 74H63M48 87H66', GOLD, 11) + circle(48, 21, 16, 'none', stroke=lit(GOLD), stroke_width=12)
    return turned(body + circle(48, 40, 6, lit(RED)), -42)


def red_packet():
    body = rect(18, 7, 60, 82, 9, lit(RED)) + path('M18 16Q18 7 27 7H69Q78 7 78 16V30Q48 50 18 30Z', RED[2]) + line('M19 30Q48 50 77 30', GOLD[1], 3)
    return turned(body + circle(48, 42, 14, lit(GOLD)) + rect(43.5, 37.5, 9, 9, 1, RED[2]) + line('M34 72H62M40 79H56', GOLD[1], 3), 10)


def scroll():
    body = rect(21, 16, 54, 62, 0, lit(PAPER)) + line('M31 34H65M31 44H65M31 54H50', WOOD[1], 4) + circle(62, 60, 8, lit(RED))
    rods = ''.join(bar(f'M12 {y}H84', GOLD, 8) + rect(18, y - 8, 60, 16, 6, down(*RED)) for y in (16, 80))
    return turned(body + rods, -10)


def book():
    body = rect(17, 12, 62, 74, 8, PURPLE[2]) + rect(24, 72, 54, 10, 3, PAPER[0]) + rect(17, 8, 62, 64, 8, lit(PURPLE))
    return turned(body + line('M27 11V70', PURPLE[2], 3) + star(52, 40, 16) + path('M58 76H69V93L63.5 88L58 93Z', RED[1]), -8)


def puzzle():
    return solid('M14 30H34Q26 10 43 10T52 30H70V47Q90 39 90 56T70 65V84H52Q58 66 43 66T34 84H14V65Q32 71 32 56T14 47Z', GREEN, 5) + gloss(42, 18, 5)


def clover():
    leaf = solid('M48 45Q22 28 30 14Q39 4 48 16Q57 4 66 14Q74 28 48 45Z', GREEN, 1) + line('M48 40V22', GREEN[0], 2.5)
    return line('M48 48Q56 76 74 88', GREEN[2], 6) + ''.join(turned(leaf, 90 * i + 12) for i in range(4))


def crystal_ball():
    body = solid('M30 68H66L75 87H21Z', GOLD, 5) + circle(48, 41, 34, radial(WHITE, *PURPLE, at=(.38, .32), reach=.75))
    return body + twinkle(56, 46, 14) + twinkle(36, 55, 6) + gloss(33, 23, 9)


def wand():
    return bar('M16 84L56 42', PURPLE, 10) + star(62, 34, 26) + twinkle(22, 26, 11, BLUE[0]) + twinkle(78, 74, 10, PINK[1])


def bone():
    knobs = ''.join(circle(x, y, 11, down(*PAPER)) for x in (14, 82) for y in (39, 57))
    return turned(knobs + rect(14, 39, 68, 18, 0, down(*PAPER)), -38)


def wheels(y, *places):
    return ''.join(circle(x, y, 10, IRON[2]) + circle(x, y, 5, lit(STEEL)) for x in places)


def bus():
    body = solid('M8 28Q8 21 15 21H70Q78 21 80 30L83 46Q90 48 90 56V70H8Z', GOLD) + rect(7, 54, 84, 6, 0, RED[1])
    return body + ''.join(rect(x, 29, 14, 17, 3, lit(BLUE)) for x in (13, 30, 47, 64)) + wheels(72, 27, 71)


def skateboard():
    return turned(wheels(60, 27, 69) + bar('M4 36Q10 45 20 45H76Q86 45 92 36', TEAL, 13) + star(48, 45, 7), -26)


def wings():
    wing = solid('M45 58Q40 26 5 16Q3 34 13 42Q8 46 10 50Q16 58 23 58Q22 64 26 68Q38 76 45 58Z', ('#ffffff', '#f0f8ff', '#98c4f0'))
    return mirrored(wing + line('M14 42L32 48M24 58L37 57', '#98b8e4', 2.5)) + circle(48, 60, 9, lit(GOLD))


def lantern():
    body = line('M48 4V16', GOLD[2], 4) + bar('M48 74V90', RED, 9) + ellipse(48, 44, 37, 28, radial(*ORANGE[:1], *RED[1:], reach=.62))
    body += ''.join(ellipse(48, 44, r, 28, 'none', stroke=GOLD[1], stroke_width=2) for r in (10, 25))
    return body + rect(33, 12, 30, 9, 3, lit(GOLD)) + rect(33, 67, 30, 9, 3, lit(GOLD))


def bow():
    body = line('M8 56L48 72L88 56', PAPER[0], 2.5) + bar('M6 58Q48 6 90 58', WOOD, 9) + line('M48 14V88', WOOD[0], 4.5)
    return turned(body + solid('M48 0L57 18H39Z', STEEL, 2) + solid('M48 76L56 84V94L48 88L40 94V84Z', RED, 1), 45)


def backpack():
    body = line('M37 18Q48 0 59 18', WOOD[2], 6) + rect(8, 50, 80, 30, 8, WOOD[2]) + rect(16, 15, 64, 73, 18, lit(WOOD))
    body += path('M16 34Q16 15 34 15H62Q80 15 80 34V44Q48 60 16 44Z', lit(RED)) + rect(30, 63, 36, 18, 5, WOOD[2], opacity=.6)
    return body + rect(41, 43, 14, 16, 4, lit(GOLD))


def compass():
    body = circle(48, 12, 7, 'none', stroke=GOLD[1], stroke_width=5) + circle(48, 53, 37, lit(GOLD)) + circle(48, 53, 29, lit(PAPER))
    return body + path('M66 34L54 59L42 47Z', RED[1]) + path('M30 72L54 59L42 47Z', BLUE[2]) + circle(48, 53, 4, GOLD[1])


def dice():
    pips = ''.join(circle(x, y, 6.5, INK) for x in (31, 65) for y in (30, 62)) + circle(48, 46, 7.5, RED[1])
    return turned(rect(13, 15, 70, 70, 15, STEEL[2]) + rect(13, 11, 70, 69, 15, down(WHITE, '#e2eaf6')) + pips, 14)


def crate():
    body = rect(11, 13, 74, 72, 5, WOOD[2]) + line('M20 76L76 22M20 22L76 76', WOOD[1], 11)
    return body + rect(16, 18, 64, 62, 1, 'none', stroke=lit(WOOD), stroke_width=12) + ''.join(circle(x, y, 2.6, STEEL[1]) for x in (16, 80) for y in (18, 80))


def egg():
    body = path('M48 6Q78 12 82 58Q80 90 48 90T14 58Q18 12 48 6Z', lit(PAPER))
    spots = circle(60, 36, 9, TEAL[1]) + circle(34, 60, 11, ORANGE[1]) + circle(64, 68, 7, PINK[1])
    return body + spots + gloss(35, 26, 9, -55)


def crown():
    body = solid('M16 74L9 30L31 47L48 19L65 47L87 30L80 74Z', GOLD) + rect(14, 68, 68, 14, 5, lit(ORANGE))
    return body + ''.join(circle(x, y, 6, lit(GOLD)) for x, y in ((10, 27), (48, 16), (86, 27))) + ellipse(48, 55, 7, 9, lit(RED))


def flame():
    body = solid('M50 4Q54 24 70 36Q70 28 74 24Q92 56 76 78Q66 92 48 92Q14 88 15 58Q16 42 28 30Q28 42 34 44Q32 20 50 4Z', (ORANGE[1], RED[1], RED[2]), 1)
    return body + path('M50 36Q54 52 66 62Q72 86 48 88Q26 86 30 64Q36 68 40 66Q38 48 50 36Z', down(GOLD[1], GOLD[0]))


def spirit_flame():
    return flame().replace(lit((ORANGE[1], RED[1], RED[2])), lit(PURPLE)).replace(down(GOLD[1], GOLD[0]), down(BLUE[0], WHITE))


def snowflake():
    arm = line('M48 48V7M37 14L48 25L59 14', '#e8faff', 7)
    return ''.join(turned(arm, 60 * i) for i in range(6)) + path(star_points(48, 48, 14, 12, 3), lit(BLUE))


def whirlwind():
    rows = ((48, 18, 38), (45, 35, 30), (50, 51, 22), (56, 66, 15), (50, 80, 8))
    return ''.join(ellipse(x, y, r, 11, down(WHITE, '#b8dcec'), stroke='#5f8cb0', stroke_width=2) for x, y, r in reversed(rows))


def breaker():
    body = solid('M6 84Q10 16 56 12Q84 12 88 38Q72 28 62 38Q52 62 90 68V84Z', BLUE)
    return body + line('M22 44Q34 14 58 15Q80 16 85 35', WHITE, 9) + line('M26 74Q28 48 44 38', BLUE[0], 4) + circle(78, 50, 4, WHITE)


def bolt():
    return solid('M57 6L18 52H42L34 90L78 40H53Z', GOLD, 6) + path('M55 12L28 46H40Z', WHITE, opacity=.65)


def heart():
    return solid('M48 86Q4 56 8 30Q14 8 34 12Q44 15 48 26Q52 15 62 12Q82 8 88 30Q92 56 48 86Z', RED) + gloss(25, 28, 9) + line('M48 40V62M37 51H59', WHITE, 8)


def sparkles():
    return twinkle(40, 52, 38, lit(GOLD)) + twinkle(75, 22, 19) + twinkle(76, 76, 14, PINK[0])


def comet():
    return path('M92 4L20 48L48 78Z', down(PINK[1], BLUE[0])) + path('M88 8L32 52L44 66Z', WHITE, opacity=.8) + star(32, 64, 27)


def fist():
    fingers = ''.join(rect(14 + 17 * i, 16 + 3 * abs(i - 1.5), 17, 36, 8, lit(GOLD), stroke=GOLD[2], stroke_width=2) for i in range(4))
    return rect(27, 70, 44, 20, 5, lit(RED)) + rect(15, 34, 66, 42, 16, lit(GOLD)) + fingers + rect(10, 48, 42, 17, 8, lit(GOLD), stroke=GOLD[2], stroke_width=2)


def growth():
    return solid('M48 6L86 46H64V66H32V46H10Z', GOLD, 5) + rect(31, 73, 34, 7, 3, GOLD[1]) + rect(31, 85, 34, 6, 3, GOLD[1]) + gloss(40, 26, 8, -45)


def bamboo():
    joints = ''.join(rect(36, y, 20, 27, 5, lit(GREEN)) + rect(33, y + 24, 26, 6, 3, GOLD[0]) for y in (2, 32, 62))
    return turned(joints + solid('M56 30Q70 6 92 14Q78 34 56 30Z', GREEN, 1) + solid('M36 60Q20 36 2 46Q16 66 36 60Z', GREEN, 1), 16)


def satellite():
    panel = rect(0, 34, 30, 28, 2, lit(BLUE)) + line('M10 35V61M20 35V61M1 48H29', WHITE, 1.5)
    return turned(line('M20 48H76', STEEL[2], 5) + mirrored(panel) + rect(36, 26, 24, 42, 7, lit(GOLD)) + solid('M32 84Q48 56 64 84Z', STEEL), -35)


def dragon():
    body = bar('M40 30Q30 16 14 12M28 19L30 6', GOLD, 7) + solid('M30 34L8 38L20 48L6 60L22 64L14 82L44 72Z', RED, 2)
    body += solid('M24 50Q26 24 52 28Q62 30 66 40L86 42Q94 52 86 60L58 60L80 72Q72 82 52 76Q26 74 24 50Z', TEAL)
    body += path('M64 60L68 67L72 60L77 66L81 60Z', WHITE) + ellipse(52, 43, 7, 6, WHITE) + circle(54, 43, 3.6, INK)
    return body + line('M43 34L61 40', INK, 3.5) + circle(83, 48, 2, INK)


def whale():
    body = solid('M6 56Q8 30 38 30Q62 32 70 54Q76 52 76 42Q66 36 68 26Q78 28 81 35Q86 28 93 29Q94 40 85 44Q86 84 40 84Q8 82 6 56Z', BLUE)
    body += path('M8 64Q36 74 66 76Q56 85 38 85Q14 83 8 64Z', WHITE) + circle(28, 53, 4.5, INK) + circle(26.5, 51.5, 1.6, WHITE)
    return body + line('M36 24Q34 10 24 12M38 24Q42 8 52 12', BLUE[0], 5)


DRAWINGS = {make.__name__: make for make in (
    swords, boot, shield, magnet, blast, bomb, rocket, potion, firecracker, melon, key, red_packet, scroll, book, puzzle, clover,
    crystal_ball, wand, bone, bus, skateboard, wings, lantern, bow, backpack, compass, dice, crate, egg, crown, flame, spirit_flame,
    snowflake, whirlwind, breaker, bolt, heart, sparkles, comet, fist, growth, bamboo, satellite, dragon, whale)} | {'sword': lambda: turned(sword(), 42)}
