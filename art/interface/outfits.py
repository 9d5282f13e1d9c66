"""Drawings of the heroes' six pieces of equipment each, in fields of 96 x 96 and without a rim."""
import math

from paints import (BLUE, GOLD, GREEN, INK, IRON, ORANGE, PAPER, PINK, PURPLE, RED, STEEL, TEAL, WHITE, WOOD, bar, gloss, lit, mirrored, solid,
                    star, turned, twinkle)
from vector import circle, ellipse, group, line, path, polar, rect


def helmet():
    plume = solid('M46 28Q40 2 62 3Q80 4 84 24Q70 14 58 28Z', RED)
    body = solid('M20 58Q20 22 48 22T76 58V82L58 90V66H38V90L20 82Z', STEEL) + rect(27, 52, 42, 13, 5, IRON[2])
    return plume + body + bar('M21 47H75', GOLD, 8) + bar('M48 24V66', GOLD, 8) + gloss(33, 35, 6)


def breastplate():
    body = solid('M30 16Q48 30 66 16L74 44L68 84Q48 94 28 84L22 44Z', STEEL) + mirrored(solid('M30 14Q8 14 6 44L26 42Z', BLUE))
    return body + bar('M28 74Q48 82 68 74', GOLD, 8) + star(48, 48, 13) + gloss(34, 35, 5)


def gauntlet():
    fingers = ''.join(bar(f'M{x} {y}V48', STEEL, 12) for x, y in ((36, 18), (48, 12), (60, 15), (71, 24)))
    hand = bar('M34 60L17 42', STEEL, 13) + solid('M31 40H76L70 70H35Z', STEEL) + circle(53, 53, 7, lit(BLUE))
    return turned(fingers + hand + solid('M33 70H72L77 90H28Z', GOLD), -10)


def ring():
    gem = solid('M34 8H62L72 21L48 42L24 21Z', BLUE, 2) + path('M24 21H72L62 8H34Z', BLUE[0], opacity=.7) + line('M39 21L48 40L57 21', WHITE, 2)
    return circle(48, 62, 24, 'none', stroke=lit(GOLD), stroke_width=11) + gem + twinkle(74, 11, 9)


def necklace():
    beads = ''.join(group(circle(28, 0, 6.5, lit(GOLD)), (48, 36), turn=angle) for angle in range(0, 360, 24))
    return beads + solid('M48 58L63 74L48 93L33 74Z', RED) + gloss(43, 72, 4)


def ribbon():
    half = solid('M44 50L22 86L34 82L40 90L49 54Z', RED) + solid('M46 42Q14 8 8 26Q2 46 10 60Q18 68 46 50Z', PINK) + line('M42 45L24 38', PINK[2], 3)
    return mirrored(half) + rect(39, 35, 18, 22, 7, lit(RED)) + gloss(17, 31, 5)


def gown(cloth, trim):
    body = mirrored(solid('M34 14L6 36L14 62L34 48Z', cloth) + bar('M7 38L14 61', trim, 6)) + solid('M34 12H62L65 52L74 88H22L31 52Z', cloth)
    return body + path('M38 11H58L48 28Z', trim[2]) + bar('M37 13L48 31M59 13L39 48', trim, 6) + bar('M31 54H65M52 56L57 76', trim, 8)


def scarf():
    tail = solid('M52 36H72L80 80H58Z', RED) + line('M56 60H76M58 70H78', GOLD[1], 4) + line('M61 82V90M69 82V90M77 82V90', GOLD[1], 4)
    return ellipse(46, 22, 28, 12, RED[2]) + tail + solid('M16 22Q46 42 76 22Q82 50 46 52Q12 50 16 22Z', RED) + line('M24 36Q46 48 68 37', RED[0], 3)


def slipper():
    shoe = solid('M8 44Q30 58 54 50Q74 46 88 34Q94 66 66 72H12Z', PINK) + rect(8, 69, 66, 9, 4, lit(PAPER)) + bar('M9 44Q30 58 56 49', GOLD, 5)
    return group(shoe + circle(86, 30, 8, lit(GOLD)) + star(64, 60, 6, PAPER), (0, -4))


def fan():
    def at(radius, angle):
        return polar(48, 72, radius, math.radians(angle))
    folds = ''.join(path(f'M48 72L{at(56, angle)}A56 56 0 0 1 {at(56, angle + 20)}Z', RED[1 - index % 2])
                    for index, angle in enumerate(range(210, 330, 20)))
    edge = line(f'M{at(54, 210)}A54 54 0 0 1 {at(54, 330)}', GOLD[1], 5)
    return folds + edge + bar(f'M{at(56, 210)}L{at(12, 30)}M{at(56, 330)}L{at(12, 150)}', WOOD, 6) + circle(48, 72, 5, lit(GOLD))


def pointed_hat():
    cone = solid('M26 70Q36 40 44 16Q52 2 78 16Q62 16 62 28L70 70Q48 80 26 70Z', PURPLE)
    return ellipse(48, 73, 44, 15, lit(PURPLE)) + cone + bar('M28 64Q48 73 68 64', GOLD, 9) + star(50, 41, 9)


def heeled_boot():
    body = solid('M22 16H54L56 54Q72 66 90 62Q88 84 60 84L38 74V86H24Z', PURPLE) + solid('M17 8H59L55 28H21Z', PINK)
    return body + bar('M24 58H56', GOLD, 7) + circle(89, 60, 5, lit(GOLD)) + gloss(31, 40, 6, -80)


def dish():
    bowl = solid('M14 40Q48 86 82 40Z', STEEL) + ellipse(48, 40, 35, 9, STEEL[2]) + bar('M48 40V16', IRON, 6) + circle(48, 13, 7, lit(RED))
    return solid('M42 56H54L64 88H30Z', IRON) + turned(bowl, 32) + line('M76 6Q88 10 90 24', BLUE[1], 4)


def robot_arm():
    claw = line('M66 30Q52 20 60 7M68 30Q86 30 86 14', GOLD[2], 9) + line('M66 30Q52 20 60 7M68 30Q86 30 86 14', GOLD[1], 6)
    arm = bar('M18 74L60 76', STEEL, 20) + bar('M60 74L67 36', STEEL, 16) + rect(4, 60, 18, 28, 6, lit(ORANGE))
    return arm + claw + ''.join(circle(x, y, r, lit(IRON)) + circle(x, y, r * .45, TEAL[1]) for x, y, r in ((60, 75, 13), (67, 33, 9)))


def battery():
    body = rect(38, 5, 20, 12, 4, lit(GOLD)) + rect(24, 13, 48, 78, 9, lit(IRON)) + rect(29, 26, 38, 58, 5, lit(GREEN))
    return turned(body + path('M53 32L36 58H46L42 78L60 50H50Z', WHITE), 14)


def robot_leg():
    body = bar('M34 12L54 40', STEEL, 18) + bar('M54 40L38 72', STEEL, 14) + solid('M24 70H52Q76 72 78 88H22Z', ORANGE)
    return body + circle(54, 40, 12, lit(IRON)) + circle(54, 40, 5, TEAL[1]) + rect(20, 85, 60, 7, 3, IRON[1])


def chip():
    pins = ''.join(bar(f'M{at} 9V87M9 {at}H87', GOLD, 7) for at in (33, 48, 63))
    return pins + rect(20, 20, 56, 56, 9, lit(IRON)) + rect(33, 33, 30, 30, 5, lit(TEAL)) + twinkle(48, 48, 11)


def wrench():
    head = solid('M40 0Q24 8 28 26Q32 38 48 38T68 26Q72 8 56 0V18H40Z', STEEL)
    return turned(bar('M48 32V88', STEEL, 15) + head + bar('M48 58V88', ORANGE, 18) + circle(48, 87, 3.5, INK), 42)


DRAWINGS = {make.__name__: make for make in (
    helmet, breastplate, gauntlet, ring, necklace, ribbon, scarf, slipper, fan, pointed_hat, heeled_boot, dish, robot_arm, battery, robot_leg, chip,
    wrench)} | {'tunic': lambda: gown(PAPER, RED), 'robe': lambda: gown(PURPLE, GOLD)}
