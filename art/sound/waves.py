"""Building blocks of sounds: arrays of samples, 44100 a second, made from waves and noise.

A sound is a few of them laid over each other: `layers((0, .6, bell(83, .12)), (.065, .8, bell(88, .42)))`.
"""
import numpy as np

RATE = 44100
SHRILL = 1300                          # hertz; higher bells get fewer overtones, which would sting

_chance = np.random.default_rng(1)


def seed(text):
    """What follows draws the same noise whenever it is made for the same name."""
    global _chance
    _chance = np.random.default_rng(list(text.encode()))


def times(length):
    """The time of each sample of a sound so many seconds long."""
    return np.arange(int(length * RATE)) / RATE


# ---- how loud it is as it goes on

def fade(length, attack=.004, decay=6., hold=0.):
    """Rises for `attack` seconds, stays for `hold`, then dies away; `decay` 6 leaves 1/400 after a second."""
    t = times(length)
    end = np.minimum((length - t) / .008, 1)                   # no click at the end
    return np.minimum(t / attack, 1) * np.exp(-decay * np.maximum(t - attack - hold, 0)) * end


def shape(length, *points):
    """Straight lines between (second, loudness) points."""
    seconds, levels = zip(*points)
    return np.interp(times(length), seconds, levels)


# ---- pitch: every wave takes a phase

def note(number):
    """Hertz of a note; 60 is middle C, 69 the A of 440."""
    return 440 * 2 ** ((number - 69) / 12)


def tone(hertz, length):
    return 2 * np.pi * hertz * times(length)


def glide(start, end, length, curve=1.):
    """From one pitch to another; a `curve` below 1 hurries at first."""
    part = times(length) / length
    return 2 * np.pi * np.cumsum(start * (end / start) ** part ** curve) / RATE


def wobble(phase, rate, depth):
    """The same pitch, trembling `rate` times a second by `depth` radians."""
    return phase + depth * np.sin(2 * np.pi * rate * np.arange(len(phase)) / RATE)


# ---- waves

sine = np.sin


def triangle(phase):
    return 2 / np.pi * np.arcsin(np.sin(phase))


def square(phase, width=.5):
    return np.tanh(4 * (np.sin(phase) + (width - .5)))


def saw(phase, brightness=12):
    """A saw of so many overtones, softer the higher they are."""
    return sum(np.sin(k * phase) / k * (1 - k / (brightness + 1)) for k in range(1, brightness + 1))


def fm(phase, ratio, index):
    """One sine trembling at the pitch of another: bells, glass, machines."""
    return np.sin(phase + index * np.sin(phase * ratio))


# ---- noise

def noise(length):
    return _chance.standard_normal(int(length * RATE))


def band(samples, low, high, softness=.25):
    """Only what lies between two pitches, in hertz."""
    spectrum = np.fft.rfft(samples)
    hertz = np.fft.rfftfreq(len(samples), 1 / RATE) + 1e-3
    power = 2 / softness
    return np.fft.irfft(spectrum / (1 + (low / hertz) ** power) / (1 + (hertz / high) ** power), len(samples))


def moving(samples, start, end, width=.5, steps=24):
    """A band whose middle moves from one pitch to another: wind, a blade, fire."""
    count = len(samples)
    step = count / (steps - 1)
    result = np.zeros(count)
    for i in range(steps):
        middle = start * (end / start) ** (i / (steps - 1))
        window = np.clip(1 - abs(np.arange(count) - i * step) / step, 0, 1)
        result += band(samples, middle * (1 - width), middle * (1 + width)) * window
    return result


def crackle(length, rate, sharpness=300, low=400, high=6000):
    """Single clicks, `rate` a second: fire, gravel, breaking things."""
    clicks = np.zeros(int(length * RATE))
    places = _chance.integers(0, len(clicks), int(rate * length))
    clicks[places] = _chance.uniform(-1, 1, len(places))
    tail = np.exp(-sharpness * times(.03)) * noise(.03)
    return band(np.convolve(clicks, tail)[:len(clicks)], low, high)


# ---- putting together

def layers(*parts):
    """Sounds over each other: (second of its start, loudness, samples)."""
    count = max(int(start * RATE) + len(samples) for start, _, samples in parts)
    result = np.zeros(count)
    for start, loudness, samples in parts:
        first = int(start * RATE)
        result[first:first + len(samples)] += loudness * samples
    return result


def room(samples, wet=.2, length=.35, low=500, high=7000):
    """The same sound in a room: a short bright tail."""
    tail = band(noise(length) * np.exp(-times(length) * 5 / length), low, high)
    tail *= np.clip((length - times(length)) / .1, 0, 1) / np.sqrt((tail ** 2).sum())
    count = len(samples) + len(tail)
    result = np.fft.irfft(np.fft.rfft(samples, count) * np.fft.rfft(tail, count), count) * wet
    result[:len(samples)] += samples
    return result


def even(samples):
    """As loud as everything else that is laid over it."""
    return samples / np.abs(samples).max()


def slower(samples, factor):
    """As a tape that runs slower: longer and deeper."""
    return np.interp(np.arange(0, len(samples) - 1, 1 / factor), np.arange(len(samples)), samples)


def crushed(samples, drive):
    """Overdriven: thicker and rougher."""
    return np.tanh(drive * samples / np.abs(samples).max())


# ---- things that ring, beat and sing

def bell(number, length=.5, decay=7., index=1.6):
    phase = tone(note(number), length)
    index *= min(1, (SHRILL / note(number)) ** 1.5)
    ring = fm(phase, 3.5, index * np.exp(-9 * times(length))) * fade(length, .002, decay)
    return ring + .35 * sine(2 * phase) * fade(length, .002, decay * 1.6)


def thump(start, end, length, decay=9.):
    """A blow. Small loudspeakers lose its deep tone, so it is overdriven and has a second one above, which dies sooner."""
    deep = np.tanh(2.5 * sine(glide(start, end, length, .45)) * fade(length, .002, decay)) * fade(length, .002, decay * .3)
    return deep + .5 * triangle(glide(2.5 * start, 2.5 * end, length, .45)) * fade(length, .001, 1.5 * decay)


def click(low, high, length=.05, decay=60.):
    return band(noise(length), low, high) * fade(length, .001, decay)


def horn(number, length, brightness=9, decay=2.):
    """A brassy note that opens and closes."""
    phase = wobble(tone(note(number), length), 5.5, .12)
    open_, dull = saw(phase, brightness), saw(phase, 3)
    mix = shape(length, (0, .2), (.06, 1), (length, .25))
    return (open_ * mix + dull * (1 - mix)) * fade(length, .018, decay, .05)


def pluck(number, length=.6, decay=4., softness=.5):
    """A string: a burst of noise that runs round and loses its edges."""
    period = int(RATE / note(number))
    ring = band(noise(.2), 100, 9000)[:period]
    rounds = [ring]
    for _ in range(int(length * RATE / period) + 1):
        ring = (1 - softness) * ring + softness * np.roll(ring, 1)
        rounds.append(ring)
    # the pitch between two whole periods
    string = slower(np.concatenate(rounds), RATE / note(number) / period)[:int(length * RATE)]
    return string / np.abs(string).max() * fade(length, .001, decay)


def tune(player, step, numbers, **how):
    """Notes one after another, `step` seconds apart; none is a rest."""
    return layers(*[(i * step, 1, player(number, **how)) for i, number in enumerate(numbers) if number])
