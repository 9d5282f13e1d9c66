"""Sounds of the heroes' skills: one for each thing that they let go, and those of the super skill."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from kit import build                                                               # noqa: E402
from sound.recording import table                                                   # noqa: E402
from sound.run import bomb, boss_lands, dragon, machine, stone_break, swing         # noqa: E402
from sound.waves import *                                                           # noqa: E402, F403


def rush(length, start, end, peak=.2):
    """Air that something passes through; loudest at that share of its length."""
    return moving(noise(length), start, end, .55) * shape(length, (0, 0), (peak * length, 1), (length, 0))


def holy_wave():
    chord = sum(bell(n, .9, 4) for n in (72, 79, 84, 88))
    return room(layers((0, .9, swing()), (.18, 1, thump(200, 50, .5, 8)), (.18, .3, chord), (.2, .7, rush(.9, 3500, 600, .1))), .3)


def fire_arrow():
    return layers((0, .7, pluck(50, .2, 16)), (0, 1, rush(.5, 3200, 700, .12)), (.05, .35, crackle(.45, 140) * fade(.45, .01, 5)))


def shuriken():
    whirr = rush(.5, 5200, 1800, .1) * (.6 + .4 * sine(tone(34, .5)))
    return layers((0, .4, bell(98, .2, 18)), (0, 1, whirr))


def meteor():
    """It falls for 0.3 s."""
    fall = sine(glide(2200, 600, .3)) * shape(.3, (0, 0), (.2, 1), (.3, .3))
    return layers((0, .25, fall), (0, .5, rush(.3, 3000, 900, .8)), (.3, .9, slower(bomb(), .7)), (.32, .25, tune(bell, .05, (88, 91, 95), length=.3)))


def missile():
    return layers((0, .8, thump(300, 90, .14, 20)), (.03, 1, crushed(rush(.7, 500, 2400, .15), 1.6) * fade(.7, .01, 3)),
                  (.03, .2, triangle(glide(500, 1500, .5)) * fade(.5, .05, 5)))


def satellite():
    return room(layers(*[(i * .09, .6, square(tone(note(n), .07)) * fade(.07, .002, 12)) for i, n in enumerate((84, 91, 88, 96))]), .3)


def thunder():
    """It strikes after 0.12 s."""
    buzz = saw(glide(300, 1400, .12), 8) * shape(.12, (0, 0), (.11, 1), (.12, 0))
    return room(layers((0, .2, buzz), (.12, 1, click(1200, 11000, .2, 18)), (.12, .8, crackle(.4, 300) * fade(.4, .001, 8)),
                       (.14, 1, crushed(moving(noise(.8), 900, 110, .8), 2) * fade(.8, .005, 5))), .25)


def quake():
    return layers((0, .5, rush(.22, 500, 1800, .8)), (.2, 1, boss_lands()), *[(.35 + .16 * i, .5 - .08 * i, stone_break()) for i in range(4)])


def whirlwind():
    gusts = rush(1.4, 500, 1900, .3) * (.65 + .35 * sine(tone(7, 1.4)))
    return layers((0, 1, gusts), (.1, .25, tune(pluck, .11, (69, 72, 74, 76, 81), length=.3)))


def tide():
    return layers((0, 1, rush(1.4, 300, 1500, .25)), (.2, .5, rush(1.2, 2500, 7000, .2)),
                  *[(.2 + .13 * i, .15, sine(glide(500 + 170 * (i * 3 % 5), 1500, .07)) * fade(.07, .004, 25)) for i in range(7)])


def water_dragon():
    return layers((0, .8, slower(dragon(), .75)), (0, .6, rush(1.1, 1200, 5000, .3)))


def charge():
    """The world goes dark, he gathers his strength, and at 0.8 s the words come down."""
    rise = saw(glide(70, 520, .8, 1.4), 9) * shape(.8, (0, 0), (.75, 1), (.8, 0))
    chord = sum(horn(n, 1.1, 8, 2) for n in (50, 57, 62, 69))
    return room(layers((0, .8, thump(140, 35, .5, 6)), (0, .35, rise), (0, .5, rush(.8, 400, 6000, .95)),
                       (.8, 1, thump(220, 40, .7, 6)), (.8, .3, chord), (.8, .4, click(3000, 11000, .7, 5))), .3, .6)


def great_blow():
    return room(layers((0, 1, slower(swing(), 1.4)), (.1, 1, bomb()), (.1, .9, rush(1.3, 4000, 300, .1))), .25)


def rocket_fists():
    return layers((0, .8, machine()), (.05, 1, bomb()), (.1, .9, slower(missile(), 1.9)))


SOUNDS = {
    'often': [fire_arrow, shuriken, missile, satellite],
    'normal': [holy_wave, meteor, thunder, whirlwind, tide, water_dragon],
    'strong': [quake, charge, great_blow, rocket_fists],
}

if __name__ == '__main__':
    build.main(table('skills', SOUNDS))
