"""Sounds of the screens: buttons, gains, draws, and the battle's signals."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from kit import build                                                               # noqa: E402
from sound.recording import table                                                   # noqa: E402
from sound.run import LADDER, bomb, boss_roars, chest_opens, hit, varied                    # noqa: E402
from sound.waves import *                                                           # noqa: E402, F403


def chord(numbers, length, player=bell, **how):
    return sum(player(n, length, **how) for n in numbers)


def fanfare(step, melody, last, length=1.2):
    """Horns climb to a chord that stays."""
    climb = [(i * step, .5, horn(n, step * 1.15)) for i, n in enumerate(melody)]
    end = len(melody) * step
    return room(layers(*climb, (end, .4, chord(last, length, horn)),
                       (end, .3, chord([n + 24 for n in last[:2]], length, decay=4)),
                       (end, .3, click(3000, 11000, .6, 6)), (end, .5, thump(160, 60, .3, 10))), .3, .6)


# ---- touching

def button():
    return layers((0, .7, sine(glide(620, 880, .07)) * fade(.07, .002, 30)), (0, .35, bell(86, .09, 32)),
                  (0, .3, click(1500, 6000, .02)))


def page():
    return layers((0, 1, moving(noise(.25), 1500, 5000, .5) * fade(.25, .05, 14)), (.14, .25, click(1800, 6000, .04)))


def dialog():
    return layers((0, .8, moving(noise(.26), 500, 2600, .6) * shape(.26, (0, 0), (.12, 1), (.26, 0))),
                  (.12, .5, sine(glide(330, 660, .12)) * fade(.12, .01, 14)))


def tap():
    """A blow on a target: each tap counts."""
    return layers((0, .8, thump(380, 140, .1, 24)), (0, .7, bell(81, .16, 18)), (0, .4, click(1500, 8000, .04)))


# ---- buying and gaining

def buy():
    return layers((0, .4, click(3000, 9000)), (.04, .6, bell(79, .2, 12)), (.11, .7, bell(86, .2, 12)),
                  (.18, .8, bell(91, .5, 7)))


def coins():
    """They drop into the purse."""
    return layers(*[(i * .055 + i % 2 * .012, .7 - .04 * i, layers((0, 1, bell(n, .26, 12)), (0, .35, click(3000, 9000, .03))))
                    for i, n in enumerate((84, 88, 86, 91, 88, 93, 96))])


def diamonds():
    """Glass that rings, and a glint."""
    return room(layers((0, .9, tune(bell, .075, (88, 93, 100), length=.6, decay=5, index=.6)),
                       (.15, .3, moving(noise(.4), 4000, 9000, .3) * fade(.4, .1, 10))), .35)


def start():
    return room(layers((0, .8, tune(bell, .07, (72, 76, 79), length=.3)), (.21, 1, chord((84, 88, 91), .9, decay=4)),
                       (.05, .5, moving(noise(.5), 600, 6000) * shape(.5, (0, 0), (.3, 1), (.5, 0)))), .3, .5)


def ten_draw():
    """A drum roll that ends in stars."""
    drums = layers(*[(i * .045, .35 + i * .03,
                      thump(230 + i * 5, 120, .09, 30) + .5 * click(900, 5000, .09, 45)) for i in range(20)])
    return room(layers((0, 1, drums), (.92, 1, chord((72, 79, 84, 88), 1.2, decay=3.5)), (.92, .5, click(3000, 12000, .8, 5)),
                       (.95, .6, tune(bell, .05, (91, 95, 96, 100, 103), length=.5))), .3, .5)


def draw():
    return room(layers((0, .6, moving(noise(.35), 500, 5000) * shape(.35, (0, 0), (.25, 1), (.35, 0))),
                       (.28, 1, chord((76, 83, 88), .8, decay=5))), .3)


def level_up():
    return fanfare(.09, (67, 72, 76), (79, 84, 88), .9)


def new_level():
    return room(layers((0, .5, wind_up(.4)), (.36, .9, chord((74, 78, 81, 86), 1., decay=4)),
                       (.36, .5, thump(200, 80, .25, 12))), .3)


def wind_up(length):
    return triangle(glide(220, 880, length, 1.2)) * shape(length, (0, 0), (length * .9, 1), (length, 0))


def upgraded():
    return room(layers((0, .6, wind_up(.3)), (.26, .8, tune(bell, .06, (79, 84, 88, 91), length=.6))), .25)


def collected():
    return room(layers((0, .8, fm(tone(note(84), .8), 1.41, 1.5) * fade(.8, .002, 6)),
                       (.02, .6, moving(noise(.3), 3000, 9000) * fade(.3, .03, 12)),
                       (.1, .7, tune(bell, .07, (84, 91, 96), length=.5))), .3)


def gift():
    return room(layers((0, .7, tune(pluck, .08, (72, 76, 79, 84, 88), length=.5)), (.4, .7, chord((84, 88, 91), .8, decay=5))),
                .3)


def pack():
    return layers((0, .6, moving(noise(.22), 2500, 900, .7) * fade(.22, .02, 10)), (.16, 1, gift()))


def enchant():
    """One tap of many."""
    return layers((0, .7, bell(88, .14, 20)), (0, .4, fm(glide(500, 900, .12), 2, 1) * fade(.12, .004, 18)))


def cheap():
    return layers((0, .7, buy()), (.3, .7, tune(bell, .05, (91, 88, 91, 95), length=.3)))


def lucky():
    """Somebody comes with a surprise."""
    return room(layers((0, .7, tune(pluck, .1, (67, 71, 74, 79, None, 78, 79), length=.4)),
                       (.6, .6, chord((79, 83, 86), .7, decay=5))), .25)


def wheel():
    """One tooth of the wheel goes by: up to forty in a second."""
    return layers((0, .8, fm(tone(1100, .05), 1.7, 1) * fade(.05, .001, 60)), (0, .5, click(2000, 8000, .03)))


def cup():
    return fanfare(.12, (67, 67, 67, 72), (72, 79, 84), 1.5)


def counting():
    """Figures run up; played round and round."""
    return layers(*[(i * .06, .6, bell(86 + (i % 2) * 2, .06, 30)) for i in range(4)],
                  (0, 0, np.zeros(int(.24 * RATE))))[:int(.24 * RATE)]


def star():
    return room(layers((0, .8, thump(300, 150, .12, 20)), (0, .9, chord((84, 91, 96), .7, decay=6)),
                       (0, .4, click(4000, 12000, .2, 18))), .3)


def slammed(notes, ring):
    """A star of a result hits its place."""
    return room(layers((0, 1, thump(220, 70, .22, 14)), (0, .9, chord(notes, ring, decay=4.5)), (0, .4, click(4000, 12000, .3, 12)),
                       (.06, .4, tune(bell, .04, [n + 12 for n in notes], length=.3))), .3)


def star_1():
    return slammed((72, 79, 84), .7)


def star_2():
    return slammed((76, 84, 88), .7)


def star_3():
    return slammed((79, 84, 88, 91), 1.2)


def failure():
    def sad(n):
        return triangle(wobble(tone(note(n), .5), 5, .15)) * fade(.5, .01, 5)
    return room(.6 * tune(sad, .19, (67, 63, 60, 55)), .3, .5)


# ---- the tree that bears money

def water():
    places = (.05, 620), (.12, 880), (.2, 540), (.26, 990), (.34, 700), (.43, 820)
    drops = [(start, .5, sine(glide(hertz, hertz * 1.9, .09, .6)) * fade(.09, .004, 26)) for start, hertz in places]
    return layers((0, .5, moving(noise(.6), 1400, 3200, .6) * shape(.6, (0, 0), (.1, 1), (.6, 0))), *drops)


def dig():
    return layers((0, .8, moving(noise(.2), 900, 2600, .6) * fade(.2, .02, 12)), (.15, .7, thump(180, 90, .14, 18)),
                  (.16, .4, crackle(.2, 120)))


def grow():
    climb = layers(*[(i * .07, .5, pluck(n, .5)) for i, n in enumerate((60, 62, 64, 67, 69, 72, 74, 76, 79))])
    return room(layers((0, 1, climb), (.62, .7, chord((84, 88), .8, decay=5))), .3)


def gold_rain():
    return layers(*[(i * .05 + (i * 7 % 5) * .008, .45, bell(LADDER[i * 3 % 8], .22, 12)) for i in range(22)])


# ---- the battle

def warning():
    """Three rising howls of a siren."""
    howl = saw(wobble(glide(330, 620, .75, .7), 4, .3), 7) * shape(.75, (0, 0), (.08, 1), (.6, .9), (.75, 0))
    return layers(*[(i * .9, .6, howl) for i in range(3)], *[(i * .9, .6, thump(120, 50, .4, 8)) for i in range(3)])


def boss_skill():
    return room(layers((0, .9, boss_roars()[:int(1.2 * RATE)] * shape(1.2, (0, 1), (1.1, 1), (1.2, 0))),
                       (.1, .5, moving(noise(.6), 300, 5000) * shape(.6, (0, 0), (.5, 1), (.6, 0)))), .2)


def burst():
    return layers((0, 1, bomb()), (.16, .8, slower(bomb(), .85)), (.34, .8, bomb()))


def finger_hit():
    """A blow without its boom: there may be five in a second."""
    return layers((0, 1, band(hit(), 400, 9000)), (.02, .4, bell(79, .15, 22)))


def open_box():
    return chest_opens()


def battle_win():
    return fanfare(.11, (67, 72, 74, 76), (72, 76, 79, 84), 1.8)


SOUNDS = {
    'soft': [wheel],
    'rapid': varied(finger_hit),
    'often': [button, page, dialog, enchant, counting],
    'normal': [*varied(tap), buy, start, draw, new_level, upgraded, collected, gift, pack, cheap, lucky, star, water, dig, grow,
               gold_rain, coins, diamonds, open_box, failure, star_1, star_2, star_3],
    'strong': [ten_draw, level_up, cup, warning, boss_skill, *varied(burst), battle_win],
}
LOOPS = [counting]

if __name__ == '__main__':
    build.main(table('screens', SOUNDS, LOOPS))
