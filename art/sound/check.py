"""Listens to every sound that was made, as far as numbers can, and reads the songs for wrong notes.

    python3 art/sound/check.py [FOLDER]          FOLDER: build/art/sounds

Prints one line a fault and ends with 1 when there are any.
"""
import pathlib
import sys

HERE = pathlib.Path(__file__).resolve().parent
sys.path[0] = str(HERE.parent)

import numpy as np                                                                  # noqa: E402

from sound import run, screens                                                      # noqa: E402
from sound.recording import LOUD, heard, load                                       # noqa: E402
from sound.songs import BAR, DRUMMER, Song                                          # noqa: E402
from sound.waves import RATE                                                        # noqa: E402

LOOPS = {f'{folder}/{make.__name__}' for folder, loops in (('run', run.LOOPS), ('screens', screens.LOOPS)) for make in loops}
HIGHEST = .95
MOST_OFFSET = .002
CLICK = .02                            # a step from or to silence that can be heard
STINGING, MOST_STINGING = 6000, .25    # hertz, and the share of a sound's power that may lie above
SECONDS_OF_MUSIC = 40, 60
IN_CHORD = .94                         # least share of a song's sounding time; the rest is the tune passing by


def main():
    folder = pathlib.Path(sys.argv[1]) if len(sys.argv) > 1 else HERE.parents[1] / 'build/art/sounds'
    files = {path.relative_to(folder).with_suffix('').as_posix(): path for path in sorted(folder.rglob('*.ogg'))}
    faults = [] if files else [f'{folder}: no sounds']
    for name, path in files.items():
        faults += [f'{name}: {fault}' for fault in faults_of(name, load(path))]
    for path in sorted((HERE / 'songs').glob('*.song')):
        faults += [f'{path.name}: {fault}' for fault in song_faults(Song(path.read_text()))]
    print('\n'.join(faults) if faults else f'{len(files)} sounds are sound')
    sys.exit(bool(faults))


def faults_of(name, samples):
    music = name.startswith('music/')
    if np.abs(samples).max() > HIGHEST:
        yield 'it is cut at full scale'
    if abs(samples.mean()) > MOST_OFFSET:
        yield 'it swings round another line than silence'
    if music or name in LOOPS:
        yield from seam_faults(samples)
    elif max(abs(samples[0]), abs(samples[-1])) > CLICK:
        yield 'it begins or ends with a click'
    if music and not SECONDS_OF_MUSIC[0] <= len(samples) / RATE <= SECONDS_OF_MUSIC[1]:
        yield f'{len(samples) / RATE:.0f} seconds long'
    yield from tone_faults(samples[:8 * RATE])


def seam_faults(samples):
    """The step from the end to the start must be one like those around it."""
    around = np.abs(np.diff(np.r_[samples[-RATE // 100:], samples[:RATE // 100]]))
    if abs(samples[0] - samples[-1]) > max(CLICK, 1.5 * np.percentile(around, 99)):
        yield 'it clicks where it begins again'


def tone_faults(samples):
    if not min(LOUD.values()) - 2 < heard(samples) < max(LOUD.values()) + 2:
        yield f'{heard(samples):.0f} decibels to the ear, unlike any kind of sound'
    power = np.abs(np.fft.rfft(samples)) ** 2
    if power[np.fft.rfftfreq(len(samples), 1 / RATE) > STINGING].sum() > MOST_STINGING * power.sum():
        yield 'its highs sting'


def song_faults(song):
    """Arpeggios and pads once played a fifth above their chords, in another key than the tune."""
    notes = [note for note in song.notes if note.channel != DRUMMER]
    fitting = [note for note in notes if note.pitch % 12 in {tone % 12 for tone in song.chords[note.start // BAR]}]
    share = sum(note.length for note in fitting) / sum(note.length for note in notes)
    if share < IN_CHORD:
        yield f'only {share:.0%} of what sounds belongs to its chords'


if __name__ == '__main__':
    main()
