"""Plays the songs and keeps them as finished/NAME.ogg, which are part of the sources: so nobody else
needs the 200 MB of a player and its instruments.

    apt-get install fluidsynth musescore-general-soundfont-small
    python3 art/sound/compose.py [NAME ...]
"""
import pathlib
import struct
import subprocess
import sys
import tempfile
import wave

import numpy as np

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from sound.loudness import filtered, loudness, phone                                # noqa: E402
from sound.recording import save                                                    # noqa: E402
from sound.songs import BAR, DRUMMER, EIGHTH, INSTRUMENTS, Song                             # noqa: E402
from sound.waves import RATE                                                        # noqa: E402

HERE = pathlib.Path(__file__).parent
INSTRUMENT_FILE = '/usr/share/sounds/sf3/MuseScore_General_Lite.sf3'
LOUD = -19                             # LUFS, of a section that doesn't swell
TUNE_ABOVE = 3                         # decibels by which the tune is louder than all that accompanies it, on a phone
BLEND = .15                            # seconds from one section's volume to the next one's
WIDE = .25                             # of the middle's strength: on headphones a song shouldn't come from one point
WAVER = .008                           # seconds: nobody plays like a clock
WEIGHT = 9                             # of 127: nor is each stroke as strong as the last
# Volumes at which each can be heard beside the others; of a General MIDI set some are far louder than others.
MIX = dict(flute=71, panpipe=78, trumpet=74, horns=80, clarinet=88, violins=94, fiddle=98, marimba=86, bells=118,
           vibraphone=127, dulcimer=118, shamisen=126,
           xylophone=126, harp=112, guitar=112, muted=80, finger=88, picked=84, upright=104, celli=110, strings=98, brass=108)
DRUMS = 124
QUALITY = 2                            # of Vorbis
SEAM = RATE // 100
PASSES = 3                             # of a loop: the second is kept, so that tails of the end sound over the start
TAIL = 1.5                             # seconds in which a song that is played once rings out


def number(value):
    """MIDI's way to write a whole number: seven bits a byte."""
    return bytes([value & 127]) if value < 128 else bytes(b | 128 for b in number(value >> 7)) + bytes([value & 127])


def midi(song, tune):
    """Its tune alone, or all but its tune."""
    events = []
    second = song.tempo / 60 * 2 * EIGHTH                      # in ticks
    chance = np.random.default_rng(1)
    wavers = chance.uniform(-WAVER, WAVER, len(song.notes)) * second
    weights = chance.integers(-WEIGHT, WEIGHT + 1, len(song.notes))
    for turn in range(PASSES if song.loops else 1):
        for note, waver, weight in zip(song.notes, wavers, weights):
            if tune == (note.accompanies or note.channel == DRUMMER):
                continue
            start = max(turn * song.bars * BAR + note.start + round(waver), 0)
            events.append((start, 1, bytes([0x90 | note.channel, note.pitch, min(max(note.loudness + int(weight), 1), 127)])))
            events.append((start + note.length, 0, bytes([0x80 | note.channel, note.pitch, 0])))
    track = b'\0\xff\x51\3' + struct.pack('>I', 60_000_000 // song.tempo)[1:]
    for instrument, channel in song.channels.items():
        program, side = INSTRUMENTS[instrument]
        track += b'\0' + bytes([0xc0 | channel,
                                program]) + b'\0' + bytes([0xb0 | channel, 10,
                                                           side]) + b'\0' + bytes([0xb0 | channel, 7, MIX[instrument]])
    track += b'\0' + bytes([0xb0 | DRUMMER, 7, DRUMS])
    now = 0
    for time, _, event in sorted(events):
        track += number(time - now) + event
        now = time
    track += b'\0\xff\x2f\0'
    return b'MThd' + struct.pack('>IHHH', 6, 0, 1, 480) + b'MTrk' + struct.pack('>I', len(track)) + track


def play(song, tune):
    with tempfile.TemporaryDirectory() as folder:
        text, sound = f'{folder}/song.mid', f'{folder}/song.wav'
        pathlib.Path(text).write_bytes(midi(song, tune))
        subprocess.run(['fluidsynth', '-q', '-ni', '-o', 'synth.dynamic-sample-loading=1', '-g', '.35', '-r', str(RATE), '-F', sound,
                        INSTRUMENT_FILE, text], check=True, stderr=subprocess.DEVNULL)
        with wave.open(sound) as file:
            samples = np.frombuffer(file.readframes(file.getnframes()), '<i2').reshape(-1, 2) / 32768
    count = round(song.seconds() * RATE)
    if not song.loops:
        ringing = np.pad(samples, ((0, round(TAIL * RATE)), (0, 0)))[:count + round(TAIL * RATE)]
        return ringing * np.interp(np.arange(len(ringing)), (count, len(ringing)), (1, 0))[:, None] ** 2
    loop = samples[count:2 * count].copy()
    part = np.linspace(0, 1, SEAM)[:, None]
    # the end runs into what comes before the start
    loop[-SEAM:] = loop[-SEAM:] * (1 - part) + samples[count - SEAM:count] * part
    return loop


def brighter(loop):
    """For small loudspeakers: less below 160 hertz, a little more above 3000. As a circle, so that the seam stays closed."""
    spectrum = np.fft.rfft(loop, axis=0)
    hertz = np.fft.rfftfreq(len(loop), 1 / RATE)
    decibels = np.interp(hertz, (0, 40, 60, 160, 260, 2000, 4000), (-60, -24, -7, -4, 0, 0, 4))
    return np.fft.irfft(spectrum * 10 ** (decibels / 20)[:, None], len(loop), axis=0)


def wider(loop):
    """Brings what the two sides don't share up to WIDE. One loudspeaker plays the same as before."""
    middle, side = loop.mean(axis=1, keepdims=True), (loop[:, :1] - loop[:, 1:]) / 2
    return middle + max(1, WIDE * middle.std() / side.std()) * side * [1, -1]


def begin_at_rest(loop):
    """Begins within the last 10 ms before the first beat, where the wave is nearest to silence. A beat on the seam itself would click,
    since the encoder treats the end and the start apart."""
    last = np.abs(loop[-RATE // 100:]).max(axis=1)
    return np.roll(loop, len(last) - last.argmin(), axis=0)


def in_sections(song, count, decibels):
    """A gain for each sample: what `decibels` says of each section, blended from one to the next. The last one is followed by the first."""
    starts = [round(section.bar * BAR / EIGHTH / 2 * 60 / song.tempo * RATE) for section in song.order] + [count]
    gains = np.concatenate([10 ** (np.linspace(*decibels(section, slice(start, end)), end - start) / 20)
                            for section, start, end in zip(song.order, starts, starts[1:])])
    blend = int(BLEND * RATE)
    total = np.cumsum(np.concatenate([gains[-blend:], gains, gains[:blend]]))
    return ((total[2 * blend:] - total[:-2 * blend]) / (2 * blend))[:count, None]


def mixed(tune, rest, song):
    """The tune is equally clear in every section, whoever plays it: a marimba alone would drown among brass."""
    heard_tune, heard_rest = (filtered(samples, phone) for samples in (tune, rest))

    def missing(_, part):
        return [loudness(heard_rest[part]) + TUNE_ABOVE - loudness(heard_tune[part])] * 2
    return rest + tune * in_sections(song, len(tune), missing)


def level(loop, song):
    """Brings each section to its loudness."""
    return loop * in_sections(song, len(loop), lambda section, part: LOUD + np.array(section.swell) - loudness(loop[part]))


def compose(name):
    song = Song((HERE / f'songs/{name}.song').read_text())
    tune, rest = (brighter(play(song, tune)) for tune in (True, False))
    loop = level(wider(mixed(tune, rest, song)), song)
    if song.loops:
        loop = begin_at_rest(loop)
    (HERE / 'finished').mkdir(exist_ok=True)
    save(loop, HERE / f'finished/{name}.ogg', QUALITY)
    print(f'{name}: {song.bars} bars, {song.seconds():.1f} s, highest {np.abs(loop).max():.2f}')


if __name__ == '__main__':
    for name in sys.argv[1:] or sorted(path.stem for path in (HERE / 'songs').glob('*.song')):
        compose(name)
