"""A finished sound: brought to the loudness of its kind and written as Ogg Vorbis.

All sounds of a kind are equally loud through a phone's loudspeaker, which most players hear. Headphones give them their
depth, but never more of it than is good for the ears.
"""
import pathlib
import subprocess
import tempfile
import wave

import numpy as np

from sound.loudness import loudest, phone
from sound.waves import RATE, band, seed

# LUFS of the loudest tenth of a second, on a phone.
LOUD = {
    'soft': -26,                       # hardly noticed: a change of lanes
    'steps': -24,                      # heard all the time; the game plays them at half their volume
    'rapid': -22.5,                    # five a second: blows of a tapping finger
    'coins': -20.5,                    # below the music: there are many
    'often': -20,                      # moves, buttons
    'normal': -17,
    'voice': -14.4,
    'strong': -13.5,                   # once in a while: a win, an explosion, a boss
}
LOUDEST = -9                           # on headphones
HIGHEST = .89                          # peaks are bent below it
LOWEST, BRIGHTEST = 100, 16000         # hertz; what no phone can tell goes
DEEP, DEEP_LOSES = 400, 18             # hertz, and the decibels that it loses at most where headphones would boom
ONSET, RELEASE = .002, .012            # seconds
QUALITY = 4                            # of Vorbis: 128 kbit/s in stereo


class Recording:
    def __init__(self, samples, kind='normal', loop=False):
        room = 0 if loop else RATE // 5                        # a filter goes in a circle: the start would leak into the end
        samples = band(np.pad(samples, (0, 2 * room)), LOWEST, BRIGHTEST)
        if not np.abs(samples).max() > 0:
            raise ValueError('silence')                        # or not a number: one division too many
        high = band(samples, DEEP, 2 * BRIGHTEST)
        samples, high = samples[:len(samples) - room], high[:len(samples) - room]
        for lost in range(0, DEEP_LOSES, 2):
            self.samples = _levelled(high + (samples - high) * 10 ** (-lost / 20), LOUD[kind], loop)
            if loudest(self.samples) <= LOUDEST:
                return
        self.samples *= 10 ** ((LOUDEST - loudest(self.samples)) / 20)

    def save(self, path):
        save(self.samples, path)


def _levelled(samples, level, loop):
    loud = samples * 10 ** ((level - loudest(samples, phone)) / 20)
    if not loop:
        loud = _from_and_to_silence(loud)
    over = np.abs(loud) > HIGHEST / 2                          # above half the sound is bent, not cut
    bent = HIGHEST / 2 * (1 + np.tanh((np.abs(loud) - HIGHEST / 2) / (HIGHEST / 2)))
    return np.where(over, np.sign(loud) * bent, loud)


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
