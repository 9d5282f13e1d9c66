"""Sounds of the run: what the hero does, what stands in its way, enemies and bosses."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from kit import build                                                               # noqa: E402
from sound.recording import table                                                   # noqa: E402
from sound.waves import *                                                           # noqa: E402, F403


# ---- the hero

# Who takes one coin after the other hears them climb. These notes fit the keys of all lands.
LADDER = 79, 81, 84, 86, 88, 91, 93, 96


def coin(number, note):
    def make():
        return layers((0, .6, bell(note - 5, .12, 14)), (.065, .8, bell(note, .42, 8)))
    make.__name__ = f'coin{number}' if number > 1 else 'coin'
    return make


def takes(make, count=3):
    """The same thing happens again, and never sounds quite the same. The game chooses among these."""
    def another(number):
        def take():
            return make(number)
        take.__name__ = f'{make.__name__}~{number + 1}' if number else make.__name__
        return take
    return [another(number) for number in range(count)]


def varied(make):
    """Takes of a sound that has none of its own: with other noise, and a little lower and higher."""
    def take(number):
        return slower(make(), (1, 1.07, .94)[number])
    take.__name__ = make.__name__
    return takes(take)


def jump():
    return layers((0, .7, triangle(glide(330, 960, .22, .7)) * fade(.22, .006, 9)),
                  (0, .25, moving(noise(.2), 600, 2600) * fade(.2, .03, 15)))


def land():
    return layers((0, .7, thump(190, 70, .18, 18)), (0, 1.4, click(800, 3000, .1, 40)))


def giant_step():
    """Of the hero when he has become a giant: more ground than shoe."""
    return layers((0, 1.2, thump(120, 34, .34, 10)), (0, .5, click(300, 1400, .1, 30)), (.02, .35, crackle(.28, 110, 100) * fade(.28, .004, 12)))


def slide():
    scrape = moving(noise(.55), 2600, 900, .6) * shape(.55, (0, 0), (.04, 1), (.35, .5), (.55, 0))
    return layers((0, 1, scrape), (0, .25, crackle(.5, 90) * fade(.5, .01, 5)))


def shift():
    """A change of lanes: a breath of air, hardly more."""
    return moving(noise(.2), 900, 2200, .5) * shape(.2, (0, 0), (.07, 1), (.2, 0))


def steps(take=0):
    """Two steps of the run, to be played round and round: 0.38 s as the clip of running."""
    foot = layers((0, .5, thump(190 + 12 * take, 90, .09, 35)), (.004, 1.2, click(800, 3000 + 300 * take, .07, 55)))
    return layers((0, 1, foot), (.19, .85, slower(foot, .94 - .03 * take)), (0, 0, np.zeros(int(.38 * RATE))))[:int(.38 * RATE)]


def swing():
    return moving(noise(.24), 900, 4600, .45) * fade(.24, .05, 16)


def hit(take=0):
    start, crack, knock = ((320, 6000, 620), (380, 4800, 540), (280, 7200, 700))[take]
    return layers((0, .9, thump(start, 70, .22, 15)), (0, .8, click(700, crack, .14, 34)),
                  (.012 * take, .3, square(glide(knock, 180, .09)) * fade(.09, .001, 25)))


def hit_wall():
    return layers((0, 1, thump(210, 48, .4, 9)), (0, .7, click(400, 3500, .16, 26)),
                  (.03, .4, crackle(.35, 120) * fade(.35, .002, 9)),
                  (.02, .25, fm(tone(310, .5), 2.76, 2) * fade(.5, .001, 9)))


def death():
    """His last heart is gone: a crash, a gong, and everything winds down."""
    down = triangle(wobble(glide(740, 110, 1.1, .8), 6, .7)) * shape(1.1, (0, 0), (.05, 1), (.7, .6), (1.1, 0))
    gong = fm(tone(note(50), 1.5), 1.41, 2.5) * fade(1.5, .003, 3)
    return room(layers((0, 1, hit_wall()), (.04, .5, gong), (.14, .7, down), (1.05, .8, thump(150, 45, .3, 11))), .3, .5)


def skill():
    rise = saw(glide(110, 660, .5, 1.3), 8) * shape(.5, (0, 0), (.4, 1), (.5, .6))
    burst = layers((0, 1, thump(180, 45, .6, 7)), (0, .8, moving(noise(.7), 6000, 500, .7) * fade(.7, .004, 5)),
                   (.02, .4, bell(76, .7, 5)), (.02, .3, bell(83, .7, 5)))
    return room(layers((0, .35, rise), (.1, .3, moving(noise(.4), 700, 5000) * shape(.4, (0, 0), (.4, 1))), (.48, 1, burst)), .25)


def speed_up():
    return layers((0, .5, saw(glide(140, 900, .5, .8), 6) * shape(.5, (0, 0), (.1, 1), (.5, 0))),
                  (0, 1, moving(noise(.7), 500, 5500, .5) * shape(.7, (0, 0), (.25, 1), (.7, 0))))


def shield():
    return room(layers((0, .6, fm(glide(300, 620, .35), 1.5, 1.5) * fade(.35, .02, 6)), (.1, .5, bell(79, .6, 6)),
                       (.16, .4, bell(86, .6, 6))), .3)


def power_up():
    return room(tune(bell, .055, (76, 79, 83, 88), length=.35), .2)


def heal():
    def warm(n):
        return sine(tone(note(n), .5)) * fade(.5, .03, 5) + .3 * bell(n + 12, .5)
    return room(.6 * tune(warm, .09, (67, 71, 74)), .35)


def revive():
    swell = sum(horn(n, 1., 5, 1) for n in (60, 64, 67)) * shape(1., (0, 0), (.6, 1), (1, .3))
    return room(layers((0, .3, swell), (.5, 1, tune(bell, .07, (72, 76, 79, 84), length=.6))), .35, .6)


# ---- what stands on the road

def spring():
    boing = sine(wobble(glide(170, 520, .5, .5), 24, .9)) * fade(.5, .003, 6)
    return layers((0, .9, boing), (0, .5, click(800, 4000, .06)), (0, .7, triangle(glide(510, 1560, .35, .5)) * fade(.35, .003, 8)))


def snail():
    """Kicked away: a squeak and a hollow knock that flies off."""
    return layers((0, .8, thump(420, 160, .12, 22)),
                  (.02, .6, triangle(wobble(glide(700, 1500, .4, .7), 30, .5)) * fade(.4, .01, 6)),
                  (0, .3, moving(noise(.4), 1200, 4000) * fade(.4, .02, 8)))


def bomb():
    return layers((0, 1.2, thump(150, 28, .9, 5)),
                  (0, 1.3, crushed(moving(noise(1.1), 2600, 160, .8), 2.5) * fade(1.1, .003, 4.2)),
                  (.02, .5, click(1500, 9000, .3, 16)), (.1, .4, crackle(.8, 60) * fade(.8, .01, 4)))


def roll():
    """Something heavy rolls by, to be played round and round."""
    length = 1.2
    bumps = 1 + .5 * np.sin(tone(5 / 1.2 * 2, length))
    rumble = band(noise(length + .2), 50, 420) * 2 + .4 * band(noise(length + .2), 400, 1800)
    return around(rumble, length) * bumps


def around(samples, length):
    """The part behind `length` runs into the start, so that the end meets the start."""
    count = int(length * RATE)
    rest = len(samples) - count
    part = np.linspace(0, 1, rest)
    result = samples[:count].copy()
    result[:rest] = result[:rest] * np.sqrt(part) + samples[count:] * np.sqrt(1 - part)
    return result


def dragon():
    growl = crushed(saw(wobble(glide(95, 60, 1.1, .6), 27, 1.2), 20) + .5 * band(noise(1.1), 200, 2500), 3)
    return room(layers((0, 1, band(growl, 90, 3200) * shape(1.1, (0, 0), (.15, 1), (.7, .8), (1.1, 0))),
                       (.15, .8, moving(noise(1.1), 900, 3200, .6) * shape(1.1, (0, 0), (.3, 1), (1.1, 0)))), .25)


def obstacle():
    """Wood gives way."""
    return layers((0, .9, thump(260, 90, .2, 16)), (0, .8, crackle(.3, 200, 200) * fade(.3, .001, 10)),
                  (0, .6, click(500, 4500, .12, 30)), (.05, .4, pluck(45, .2, 14, .5)))


def saw_blade():
    whine = fm(wobble(tone(640, 1.), 12, .4), 1.007, 3) * .5 + .5 * band(noise(1.), 2500, 9000)
    return whine * shape(1., (0, 0), (.12, 1), (.75, 1), (1, 0)) * (.75 + .25 * np.sign(np.sin(tone(46, 1.))))


def wood_pail():
    knock = layers((0, 1, fm(tone(240, .2), 1.6, 1.2) * fade(.2, .001, 20)), (0, .6, click(600, 3000, .05)))
    return layers((0, .8, knock), (.13, 1, slower(knock, 1.1)), (.24, .6, slower(knock, .92)), (.31, .4, knock))


def stone_break():
    return layers((0, 1, thump(130, 40, .35, 10)), (0, .9, crackle(.6, 160, 120) * fade(.6, .001, 6)),
                  (0, .7, moving(noise(.5), 2200, 350, .7) * fade(.5, .002, 8)))


def machine():
    clank = fm(tone(190, .5), 2.41, 3) * fade(.5, .001, 8)
    return layers((0, .8, clank), (0, .6, click(900, 5000, .08)), (.09, .5, slower(clank, .8)), (0, .6, thump(120, 55, .2, 14)))


# ---- enemies and bosses

def crow_dies():
    caw = crushed(saw(wobble(glide(820, 430, .3, .8), 60, .8), 9), 2) * fade(.3, .012, 7, .06)
    return layers((0, .8, band(caw, 500, 4500)), (.24, .45, band(slower(caw, 1.15), 400, 3500)),
                  (0, .5, hit()[:int(.2 * RATE)]), (.1, .3, moving(noise(.4), 900, 3000) * fade(.4, .05, 8)))


def stone_dies():
    groan = crushed(saw(wobble(glide(120, 55, .7), 18, .8), 12), 2)
    return layers((0, .6, band(groan, 70, 900) * fade(.7, .02, 4)), (.12, 1, stone_break()), (.4, .5, slower(stone_break(), 1.3)))


def flyer_dies():
    return layers((0, .8, triangle(wobble(glide(1400, 260, .55, 1.4), 26, .9)) * fade(.55, .005, 3)),
                  (.46, .8, thump(200, 60, .25, 14)), (.46, .4, crackle(.3, 100) * fade(.3, .001, 10)))


def boss_lands():
    return layers((0, 1.3, thump(110, 24, 1.1, 4)), (0, .9, moving(noise(.9), 1400, 120, .8) * fade(.9, .002, 5)),
                  (.05, .5, crackle(.9, 70, 100) * fade(.9, .01, 4)))


def stone_flies():
    return layers((0, .9, moving(noise(.6), 350, 1300, .6) * shape(.6, (0, 0), (.3, 1), (.6, 0))),
                  (0, .5, thump(140, 60, .2, 14)))


def boss_dies():
    fall = crushed(saw(wobble(glide(160, 42, 1.5, 1.2), 22, 1.1), 16), 2.5) * shape(1.5, (0, 0), (.1, 1), (1.2, .6), (1.5, 0))
    return room(layers((0, .8, band(fall, 60, 1800)), (.3, .5, bomb()), (.75, .6, bomb()), (1.35, 1.1, boss_lands())), .2, .5)


def boss_roars():
    return room(layers((0, 1, slower(dragon(), 1.35)), (0, .6, thump(90, 40, .9, 4))), .3, .6)


def fire_breath():
    """A jet of flame that burns for half a second."""
    jet = crushed(moving(noise(.9), 600, 2400, .8), 2) * shape(.9, (0, .5), (.06, 1), (.5, .85), (.9, 0))
    return layers((0, 1, jet), (0, .6, thump(140, 45, .35, 8)), (.1, .4, crackle(.7, 130) * fade(.7, .02, 3)))


def boss_hurt():
    """His growl alone: the blow has a sound of its own."""
    return band(crushed(saw(wobble(glide(190, 100, .3), 30, 1), 14), 3), 400, 2400) * fade(.3, .01, 12)


def cue():
    """Now! Two calls on one note, unlike a coin's climbing bells. It fits the bosses' song, and the tap answers it (screens/tap)."""
    def call(length):
        return horn(81, length, 12) + .4 * square(tone(note(81), length)) * fade(length, .004, 4)
    return layers((0, .8, call(.05)), (.06, 1, call(.16)))


def firecracker():
    bangs = [(t, l, layers((0, 1, click(700, 9000, .09, 45)), (0, .8, thump(260, 70, .1, 25)))) for t, l in
             ((0, .8), (.07, .6), (.13, 1), (.21, .7), (.26, .9), (.35, 1), (.40, .6), (.49, .9), (.57, 1), (.66, .7))]
    return room(layers(*bangs), .2)


def chest_opens():
    creak = fm(glide(210, 330, .3), 1.01, 4) * shape(.3, (0, 0), (.1, .6), (.3, 0))
    return room(layers((0, .4, band(creak, 300, 2500)), (0, .6, wood_pail()[:int(.1 * RATE)] * shape(.1, (0, 1), (.08, 1), (.1, 0))),
                       (.25, .8, tune(bell, .05, (79, 83, 86, 91, 95), length=.5))), .3)


def treasure():
    return layers(*[(i * .06 + (i % 3) * .011, .5, bell(LADDER[i * 3 % 8], .2, 12)) for i in range(10)])


SOUNDS = {
    'coins': [coin(number, note) for number, note in enumerate(LADDER, 1)],
    'soft': varied(shift),
    'steps': takes(steps),
    'rapid': varied(boss_hurt),
    'often': [*takes(hit), *varied(slide), swing, *varied(land), *varied(jump), roll, spring],
    'normal': [*varied(giant_step), hit_wall, skill, speed_up, shield, power_up, heal, snail, saw_blade, wood_pail,
               *varied(obstacle), *varied(stone_break), *varied(crow_dies), *varied(stone_dies), *varied(flyer_dies), stone_flies,
               firecracker, chest_opens, treasure],
    'strong': [death, revive, *varied(bomb), dragon, boss_lands, boss_dies, boss_roars, fire_breath, cue],
}
LOOPS = [roll, *SOUNDS['steps']]       # their whole length counts

if __name__ == '__main__':
    build.main(table('run', SOUNDS, LOOPS))
