"""How loud a sound is to the ear, in LUFS: by the weights and gates of ITU-R BS.1770.

A mono sound counts as it is heard, from both sides.
"""
import numpy as np

from sound.waves import RATE

FLOOR = 1e-12
PHONE_FROM = 500                       # hertz; below them a phone's loudspeaker loses 24 decibels an octave


def ear(hertz):
    """The ear's weight of a pitch: a shelf for the head and a filter for what is too deep."""
    turn = np.exp(-2j * np.pi * hertz / RATE)

    def response(middle, sharpness, decibels=None):
        k = np.tan(np.pi * middle / RATE)
        below = 1 + k / sharpness + k * k
        if decibels is None:
            above = 1 - 2 * turn + turn ** 2
        else:
            high = 10 ** (decibels / 20)
            mid = high ** .4996667741545416
            above = (high + mid * k / sharpness + k * k + 2 * (k * k - high) * turn + (high - mid * k / sharpness + k * k) * turn ** 2) / below
        return np.abs(above / (1 + (2 * (k * k - 1) * turn + (1 - k / sharpness + k * k) * turn ** 2) / below))
    return response(1681.974450955533, .7071752369554196, 3.999843853973347) * response(38.13547087602444, .5003270373238773)


def phone(hertz):
    return 1 / np.sqrt(1 + (PHONE_FROM / np.maximum(hertz, 1)) ** 8)


def everything(hertz):
    return np.ones_like(hertz)


def filtered(samples, weight):
    """With each pitch as strong as `weight` says of its hertz. What rings on is kept."""
    count = len(samples) + RATE // 4
    count += -count % (RATE // 10)                             # numbers without large factors are transformed fastest
    weights = weight(np.fft.rfftfreq(count, 1 / RATE))
    if samples.ndim > 1:
        weights = weights[:, None]
    return np.fft.irfft(np.fft.rfft(samples, count, axis=0) * weights, count, axis=0)


def decibels(power):
    return 10 * np.log10(power + FLOOR)


def powers(samples, span=.1, through=everything):
    """The weighted power of every such span of seconds, at each sample."""
    heard = filtered(samples, lambda hertz: ear(hertz) * through(hertz)) ** 2
    total = np.concatenate([[0], np.cumsum(2 * heard if heard.ndim == 1 else heard.sum(1))])
    window = min(int(span * RATE), len(samples))
    return (total[window:] - total[:-window]) / window * 10 ** -.0691


def loudest(samples, through=everything, span=.1):
    return decibels(powers(samples, span, through).max())


def movement(samples):
    """By how much a song's loudness moves as it goes on: from the quietest tenth of its moments to the loudest twentieth."""
    quiet, loud = np.percentile(decibels(powers(samples, 3)[::RATE // 10]), (10, 95))
    return loud - quiet


def loudness(samples):
    """Of a whole piece, without its pauses."""
    blocks = powers(samples, .4)[:len(samples):RATE // 10]
    blocks = blocks[decibels(blocks) > -70]
    if not len(blocks):
        return decibels(0)
    return decibels(blocks[decibels(blocks) > decibels(blocks.mean()) - 10].mean())
