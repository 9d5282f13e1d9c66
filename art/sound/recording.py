"""A finished sound: brought to the loudness of its kind and written as Ogg Vorbis.

All sounds of a kind are equally loud to the ear, not to the meter: measured is the loudest tenth of a
second, with the weight that the ear gives to each pitch.
"""
import pathlib
import subprocess
import tempfile
import wave

import numpy as np

from sound.waves import RATE, band, seed

# Decibels below full scale by the ear's measure.
LOUD = {
    'steps': -33,                      # heard all the time
    'coins': -21,                      # the run's reward: not far below a blow
    'often': -26,                      # moves, buttons
    'normal': -22,
    'voice': -20,
    'strong': -17,                     # once in a while: a win, an explosion, a boss
}
HIGHEST = .89                          # peaks are bent below it
ONSET, RELEASE = .002, .012            # seconds
QUALITY = 4                            # of Vorbis: 128 kbit/s in stereo


def heard(samples, span=.1):
    """How loud the ear finds it, in decibels: A-weighted power of the loudest tenth of a second, or other span."""
    mono = samples if samples.ndim == 1 else samples.mean(1)
    squares = np.fft.rfftfreq(len(mono), 1 / RATE) ** 2 + 1e-9
    weight = 12194 ** 2 * squares ** 2 / ((squares + 20.6 ** 2) * (squares + 12194 ** 2))
    weight /= np.sqrt((squares + 107.7 ** 2) * (squares + 737.9 ** 2))
    weighted = np.fft.irfft(np.fft.rfft(mono) * weight * 1.26, len(mono))
    window = min(int(span * RATE), len(mono))
    total = np.concatenate([[0], np.cumsum(weighted ** 2)])
    return 10 * np.log10((total[window:] - total[:-window]).max() / window + 1e-12)


class Recording:
    def __init__(self, samples, kind='normal', loop=False):
        room = 0 if loop else RATE // 5                        # a filter goes in a circle: the start would leak into the end
        samples = band(np.pad(samples, (0, 2 * room)), 60, 16000)[:len(samples) + room]    # what no phone can tell goes
        if not np.abs(samples).max() > 0:
            raise ValueError('silence')                        # or not a number: one division too many
        loud = samples * 10 ** ((LOUD[kind] - heard(samples)) / 20)
        if not loop:
            loud = _from_and_to_silence(loud)
        over = np.abs(loud) > HIGHEST / 2                      # above half the sound is bent, not cut
        bent = HIGHEST / 2 * (1 + np.tanh((np.abs(loud) - HIGHEST / 2) / (HIGHEST / 2)))
        self.samples = np.where(over, np.sign(loud) * bent, loud)

    def save(self, path):
        save(self.samples, path)


def _from_and_to_silence(samples):
    """Without the tail that nobody hears, and without a click at either end."""
    samples = samples[:np.flatnonzero(np.abs(samples) > np.abs(samples).max() / 400)[-1] + 1]
    rise = np.arange(len(samples)) / RATE
    return samples * np.minimum(rise / ONSET, 1) * np.minimum(rise[::-1] / RELEASE, 1)


def save(samples, path, quality=QUALITY):
    channels = 1 if samples.ndim == 1 else samples.shape[1]
    with tempfile.TemporaryDirectory() as folder:
        plain = str(pathlib.Path(folder) / 'plain.wav')
        with wave.open(plain, 'wb') as file:
            file.setnchannels(channels)
            file.setsampwidth(2)
            file.setframerate(RATE)
            file.writeframes((np.clip(samples, -1, 1) * 32767).astype('<i2').tobytes())
        subprocess.run(['sox', '-D', plain, '-C', str(quality), str(path)], check=True)


def load(path):
    """The samples of a file, both sides as one."""
    plain = subprocess.run(['sox', '-V1', str(path), '-t', 'f64', '-c', '1', '-'], check=True, capture_output=True)
    return np.frombuffer(plain.stdout)


def maker(name, make, kind, loop=False):
    """For the table of a program: makes the sound of that name when it is asked for."""
    def record():
        seed(name)
        return Recording(make(), kind, loop)
    return record


def table(folder, sounds, loops=()):
    """What a program can make: the functions by their kind, each named as its file."""
    return {f'sounds/{folder}/{make.__name__}.ogg': maker(make.__name__, make, kind, make in loops)
            for kind, makers in sounds.items() for make in makers}
