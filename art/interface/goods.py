"""Presents and what goes with them, in fields of 96 x 96, with enough detail for `shop.py` to draw them large."""
from paints import gloss
from treasures import GOLDEN, SILVER, WHITE, drawn
from vector import across, circle, down, ellipse, group, line, path, radial, rect, slant, star_points

RED = ('#ff8f7a', '#ee3440', '#a8142e')
GREEN = ('#b6f27a', '#46b83a', '#1f7a2a')


def star(x, y, size, fill=down('#fffce0', '#ffd23a')):
    return path(star_points(x, y, size, size * .52), fill, stroke='#ffe27a', stroke_width=size / 7, stroke_linejoin='round')


def shield():
    body = path('M48 7Q66 17 84 17Q87 66 48 90Q9 66 12 17Q30 17 48 7Z', slant(*GOLDEN))
    body += path('M48 16Q62 24 76 25Q76 61 48 80Q20 61 20 25Q34 24 48 16Z', down('#7fd4ff', '#2f86ea'))
    body += path('M48 16Q62 24 76 25Q76 61 48 80Z', '#1450b0', opacity=.35)
    return drawn(body + star(48, 46, 17) + gloss(30, 32, 7))


def gift(paper=RED):
    ribbon = across(GOLDEN[1], GOLDEN[0], GOLDEN[1])
    body = rect(16, 46, 64, 42, 5, slant(paper[1], paper[2])) + rect(16, 46, 64, 9, 0, paper[2], opacity=.7)
    body += ''.join(circle(x, y, 2.4, paper[0], opacity=.8) for x, y in ((24, 63), (33, 72), (24, 80), (72, 63), (63, 72), (72, 80)))
    body += rect(41, 46, 14, 42, 0, ribbon) + rect(41, 46, 14, 9, 0, GOLDEN[2], opacity=.6)
    body += rect(10, 32, 76, 18, 5, down(paper[0], paper[1])) + rect(40, 32, 16, 18, 0, ribbon) + rect(14, 35, 22, 3, 1.5, WHITE, opacity=.55)
    for side in (-1, 1):
        loop = f'M48 30C{48 + side * 10} 2 {48 + side * 38} 6 {48 + side * 30} 24Q{48 + side * 24} 33 48 30Z'
        body += path(loop, down(*GOLDEN), stroke='#b8620a', stroke_width=1.2)
        body += ellipse(48 + side * 15, 24, 7, 3, '#c8700c', transform=f'rotate({-side * 28} {48 + side * 15} 24)')
    return drawn(body + rect(41, 22, 14, 13, 5, down(*GOLDEN), stroke='#b8620a', stroke_width=1.2))


def crown():
    body = ellipse(48, 50, 28, 22, down(*RED))
    body += path('M15 72L9 30L30 48L48 18L66 48L87 30L81 72Z', down(*GOLDEN), stroke=GOLDEN[1], stroke_width=3, stroke_linejoin='round')
    body += ''.join(circle(x, y, 6, radial(WHITE, '#ffd84a', at=(.35, .3))) for x, y in ((10, 27), (48, 15), (86, 27)))
    body += rect(12, 68, 72, 15, 6, down(GOLDEN[0], GOLDEN[2])) + path('M48 42L56 53L48 64L40 53Z', down(*RED))
    return drawn(body + ''.join(circle(x, 75.5, 3.6, colour) for x, colour in ((27, '#3fb8f8'), (48, '#5fd648'), (69, '#3fb8f8'))))


def swords():
    sword = path('M0 -50L8 -38V18H-8V-38Z', across(*SILVER)) + line('M0 -38V14', '#8fa0bc', 1.5)
    sword += rect(-3.5, 22, 7, 16, 2, RED[2]) + rect(-16, 16, 32, 8, 4, down(*GOLDEN)) + circle(0, 41, 5.5, down(*GOLDEN))
    return drawn(group(sword, (48, 48), turn=-42) + group(sword, (48, 48), turn=42))
