"""Listens to every sound that was made, as far as numbers can, and reads the songs for wrong notes.

    python3 art/sound/check.py [FOLDER]          FOLDER: build/art/sounds

Prints one line a fault and ends with 1 when there are any.
"""
import itertools
import pathlib
import re
import sys
from xml.etree import ElementTree

HERE = pathlib.Path(__file__).resolve().parent
sys.path[0] = str(HERE.parent)

import numpy as np                                                                  # noqa: E402

from sound import run, screens, voices                                              # noqa: E402
from sound.loudness import decibels, loudest, movement, phone                                           # noqa: E402
from sound.recording import LOUD, LOUDEST, load                                     # noqa: E402
from sound.songs import BAR, Song                                          # noqa: E402
from sound.waves import RATE                                                        # noqa: E402

SONGS = {f'music/{path.stem}': Song(path.read_text()) for path in sorted((HERE / 'songs').glob('*.song'))}
LOOPS = {f'{folder}/{make.__name__}' for folder, loops in (('run', run.LOOPS), ('screens', screens.LOOPS)) for make in loops}
LOOPS |= {name for name, song in SONGS.items() if song.loops}
HIGHEST = .95
MOST_OFFSET = .002
CLICK = .02                            # a step from or to silence that can be heard
STINGING, MOST_STINGING = 6000, .25    # hertz, and the share of a sound's power that may lie above
SECONDS_OF_MUSIC = 40, 60
LEAST_MOVEMENT = 1.9                   # decibels; a song that is always equally loud tires
WHISTLING = range(8000, 14000, 200)    # hertz where a single band is heard as a whistle
BAND, MOST_WHISTLING = 400, 7          # hertz, and the decibels by which it may stand out
SECONDS_TO_SPEAK = {r'talk/story_1': 2.4, r'talk/story_\d+': 3, r'talk/answer_\d+': 2.5}       # the first that fits; then the words go
TOLERANCE = 1                          # decibels
TITLE, OPENING = HERE.parents[1] / 'content/screens/title/SelectModePanel.xml', 'music/opening'
WORLD = HERE.parents[1] / 'content/world'
LANDS = WORLD / 'themes'
STORIES = HERE.parents[1] / 'content/tables/gamestory.xml'
VOICES = WORLD / 'sounds.xml'
MOST_RUBBING = .25                     # share of the coins that may lie a halftone beside the chord
LEAST_STEPS = .4                       # share of a tune's moves that go to a neighbouring note; one that leaps more can't be hummed
IN_CHORD = .94                         # least share of the accompaniment's sounding time; the tune may pass by


def main():
    folder = pathlib.Path(sys.argv[1]) if len(sys.argv) > 1 else HERE.parents[1] / 'build/art/sounds'
    files = {path.relative_to(folder).with_suffix('').as_posix(): path for path in sorted(folder.rglob('*.ogg'))}
    faults = [] if files else [f'{folder}: no sounds']
    for name, path in files.items():
        faults += [f'{name}: {fault}' for fault in faults_of(name, load(path))]
    for name, song in SONGS.items():
        faults += [f'{name}: {fault}' for fault in song_faults(song)]
    faults += [*story_faults(), *opening_faults(), *land_faults(), *part_faults()]
    print('\n'.join(faults) if faults else f'{len(files)} sounds are sound')
    sys.exit(bool(faults))


def faults_of(name, samples):
    if np.abs(samples).max() > HIGHEST:
        yield 'it is cut at full scale'
    if abs(samples.mean()) > MOST_OFFSET:
        yield 'it swings round another line than silence'
    if name in LOOPS:
        yield from seam_faults(samples)
    elif max(abs(samples[0]), abs(samples[-1])) > CLICK:
        yield 'it begins or ends with a click'
    if name in SONGS and SONGS[name].loops and not SECONDS_OF_MUSIC[0] <= len(samples) / RATE <= SECONDS_OF_MUSIC[1]:
        yield f'{len(samples) / RATE:.0f} seconds long'
    if name in SONGS and SONGS[name].loops and movement(samples) < LEAST_MOVEMENT:
        yield 'it is always equally loud'
    if name in SONGS and whistle(samples) > MOST_WHISTLING:
        yield 'something whistles over it'
    time = next((time for names, time in SECONDS_TO_SPEAK.items() if re.fullmatch(names, name)), None)
    if time and len(samples) / RATE > time:
        yield f'{len(samples) / RATE:.1f} seconds of speech, but its words are shown for {time}'
    yield from tone_faults(samples[:8 * RATE])


def seam_faults(samples):
    """From the end to the start the wave must bend no more than around them. A steep step alone may be a string's attack."""
    bends = np.abs(np.diff(np.r_[samples[-RATE // 100:], samples[:RATE // 100]], 2))
    seam = len(bends) // 2
    if bends[seam - 1:seam + 1].max() > max(CLICK, 1.5 * np.percentile(bends, 99)):
        yield 'it clicks where it begins again'


def tone_faults(samples):
    on_phone, in_all = loudest(samples, phone), loudest(samples)
    if not min(LOUD.values()) - TOLERANCE < on_phone < max(LOUD.values()) + TOLERANCE:
        yield f'{on_phone:.0f} LUFS on a phone, unlike any kind of sound'
    if in_all > LOUDEST + TOLERANCE:
        yield f'{in_all:.0f} LUFS are too loud'
    power = np.abs(np.fft.rfft(samples)) ** 2
    if power[np.fft.rfftfreq(len(samples), 1 / RATE) > STINGING].sum() > MOST_STINGING * power.sum():
        yield 'its highs sting'


def whistle(samples):
    """By how much the strongest high band stands out from the others. A tambourine once did, over two songs."""
    power, hertz = np.abs(np.fft.rfft(samples)) ** 2, np.fft.rfftfreq(len(samples), 1 / RATE)
    bands = [power[(hertz >= start) & (hertz < start + BAND)].sum() for start in WHISTLING]
    return decibels(max(bands)) - decibels(np.median(bands))


def openings(text):
    """Its first sentence, its first two and so on, without punctuation: nobody stops in the midst of one."""
    return itertools.accumulate(re.sub(r'\W', '', sentence) for sentence in re.split('(?<=[。！？])', text))


def story_faults():
    """Whoever changes a story changes what is said, too."""
    written = [(row.findtext('NPCIcon').removeprefix('npc_'), row.findtext('NPCWords'), row.findtext('HeroWords'))
               for row in ElementTree.parse(STORIES).getroot()]
    spoken = list(voices.stories())
    said = [(speaker, words, answer) for (_, speaker, _, words), (_, _, _, answer) in zip(spoken[::2], spoken[1::2])]
    for number, (row, line) in enumerate(itertools.zip_longest(written, said), 1):
        if not (row and line and row[0] == line[0] and all(said in openings(text) for text, said in zip(row[1:], line[1:]))):
            yield f'story {number}: {row} is said as {line}'
    if ElementTree.parse(VOICES).find('.//UIMusicManager').get('storys').split() != [name for name, *_ in spoken]:
        yield f'{VOICES.name} names other voices of the stories'


def opening_faults():
    """The title's song enters where the opening leads into it."""
    waits = float(ElementTree.parse(TITLE).find('.//SelectModePanel').get('fVoiceLengthOfAnnimersory'))
    if abs(waits - SONGS[OPENING].seconds()) > .01:
        yield f'{TITLE.name} begins its song after {waits} seconds, but {OPENING} lasts {SONGS[OPENING].seconds():.2f}'


def land_faults():
    """A player hears where he is and what awaits him: songs that follow each other differ, and no land borrows one."""
    known = {}
    for path in sorted(LANDS.glob('*.xml')):
        sources = list(ElementTree.parse(path).iter('AudioSource'))
        if not sources:                                        # another light of a land
            continue
        clips = [source.get('clip') for source in sources]
        openings = [(song.key, song.order[0].players[0], song.order[0].drums) for song in map(SONGS.get, clips)]
        if any(one == other for one, other in zip(*openings)):
            yield f'{path.name}: its songs begin in the same key, with the same instrument or with the same drums'
        for clip in clips:
            if known.setdefault(clip, path.name) != path.name:
                yield f'{path.name}: {clip} is that of {known[clip]}'
            if (share := rubbing(SONGS[clip])) > MOST_RUBBING:
                yield f'{clip}: {share:.0%} of the coins rub against it'


def part_faults():
    """A song that goes on where it stopped begins with one of its sections."""
    for path in sorted(WORLD.rglob('*.xml')):
        for player in ElementTree.parse(path).iterfind('.//*[@parts]'):
            song, parts = player.get('clip') or player.get('bg'), int(player.get('parts'))
            if not {part * SONGS[song].bars / parts for part in range(parts)} <= {section.bar for section in SONGS[song].order}:
                yield f'{path.name}: {song} has no {parts} equal parts'


def rubbing(song):
    """The share of the coins' notes that are no part of a chord, but lie a halftone beside one."""
    return np.mean([note not in chord and (note - 1 in chord or note + 1 in chord) for chord in song.chords for note in run.LADDER])


def song_faults(song):
    """Arpeggios and pads once played a fifth above their chords, in another key than the tune."""
    notes = [note for note in song.notes if note.accompanies]
    fitting = [note for note in notes if note.pitch in song.chords[note.start // BAR]]
    share = sum(note.length for note in fitting) / sum(note.length for note in notes)
    if share < IN_CHORD:
        yield f'only {share:.0%} of what sounds belongs to its chords'
    if song.steps() < LEAST_STEPS:
        yield f'only {song.steps():.0%} of its tune moves by steps'
    for (place, _, note), (*_, following) in zip(song.tune, song.tune[1:]):
        if place % 4 == 0 and note not in song.chords[place // 8] and abs(following - note) > 2:
            yield f'in bar {place // 8 + 1} its tune leans on a note outside the chord and leaps away from it'


if __name__ == '__main__':
    main()
