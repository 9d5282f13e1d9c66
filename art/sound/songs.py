"""Reads a song's text and says which notes it has.

    tempo 140                          quarters a minute
    key C major                        for whoever reads it, and for the table of the songs
    swing .25                          each second eighth comes so much of an eighth later; without it, all are even
    play A B A                         the order of its sections, which goes round and round
    once                               it doesn't: it begins, ends and rings out

    section A growing                  or quiet, or neither
    chords C G7 Am/C Em                one a bar; after the stroke, another bass
    lead flute 100 + marimba 92        who plays the tune, up to 127 loud beside each other; then its notes: eight places a
      E5 G5 C6 - D6 C6 G5 - | ...      bar, "-" holds the note before, also over the bar, "." is silence
    under strings 58                   sings below the lead, in its rhythm
    bass finger 92 octaves             what follows plays the chords in one of the ways below
    arp marimba 66 rolling
    strum muted 66 gallop
    pad strings 44
    drums run                          or "run ending": silent in its last bar, which otherwise leads on
"""
import re
from dataclasses import dataclass

EIGHTH = 240                           # ticks
BAR = 8 * EIGHTH
DRUMMER = 9                            # his channel

# General MIDI's numbers, and where each sits from left (0) to right (127).
INSTRUMENTS = dict(
    bells=(9, 84), vibraphone=(11, 52), marimba=(12, 46), xylophone=(13, 82), dulcimer=(15, 88),
    guitar=(24, 38), muted=(28, 34), upright=(32, 64), finger=(33, 64), picked=(34, 64), harp=(46, 90), shamisen=(106, 54),
    violins=(48, 46), celli=(48, 88), strings=(49, 76), fiddle=(110, 58),
    trumpet=(56, 56), horns=(60, 72), brass=(61, 84), clarinet=(71, 78), flute=(73, 58), panpipe=(75, 60))
KICK, STICK, SNARE, CLAP, CLOSED, OPEN, CRASH, SHAKER, LOW, MIDDLE, HIGH = 36, 37, 38, 39, 42, 46, 49, 70, 43, 45, 48
IRON, JINGLE = 53, 83                  # not 54: it whistles at 11 kHz
STEPS = dict(C=0, D=2, E=4, F=5, G=7, A=9, B=11)

LOWEST = dict(bass='E2', arp='G3', strum='G3', pad='G3')       # a bass has no deeper string
HIGHEST = dict(horns='A5', celli='A5', brass='D6')             # above, they would squeak: they play such a tune an octave lower

# Places of a bar (0 to 7), which note of the chord (0 root, 1 third, 2 fifth, 3 the root above), how long in places.
WAYS = {
    'octaves': [(0, 0, 1), (1, 3, .8), (2, 0, 1), (3, 3, .8), (4, 0, 1), (5, 3, .8), (6, 2, 1), (7, 3, .8)],
    'driving': [(i, 0 if i != 6 else 2, .9) for i in range(8)],
    'steps': [(0, 0, 1.8), (3, 0, .9), (4, 2, 1.8), (7, 1, .9)],
    'rolling': [(0, 0, 1.5), (1, 2, 1.5), (2, 3, 1.5), (3, 4, 1.5), (4, 5, 1.5), (5, 4, 1.5), (6, 3, 1.5), (7, 2, 1.5)],
    'hammering': [(i / 2, (0, 0, 3, 0, 2, 0, 1, 0)[i % 8], .4) for i in range(16)],
    'gallop': [(i, None, .35) for i in (0, 1.5, 2, 3, 4, 5.5, 6, 7)],
    'answers': [(3, None, .8), (6, None, .8)],
    'hits': [(0, None, 1.2), (3, None, .6), (6, None, .6)],
}
# Drum, places.
BEATS = {
    'run': [(KICK, 105, (0, 3, 4)), (SNARE, 92, (2, 6)), (CLOSED, 66, range(0, 8, 2)), (CLOSED, 44, range(1, 8, 2))],
    'half': [(KICK, 100, (0, 3)), (SNARE, 92, (4,)), (CLOSED, 58, range(0, 8, 2)), (SHAKER, 44, range(1, 8, 2))],
    'build': [(KICK, 104, (0, 2, 4, 6)), (CLAP, 74, (2, 6)), (CLOSED, 52, range(1, 8, 2)),
              (SHAKER, 42, [i / 2 for i in range(16)])],
    'soft': [(KICK, 80, (0, 5)), (STICK, 78, (4,)), (SHAKER, 66, range(0, 8, 2)), (SHAKER, 46, range(1, 8, 2))],
    'march': [(KICK, 78, (0, 4)), (SNARE, 62, (2, 3, 6, 6.5, 7)), (SHAKER, 62, range(0, 8, 2))],
    'ice': [(KICK, 92, (0, 5)), (STICK, 88, (4,)), (CLOSED, 62, range(0, 8, 2)), (SHAKER, 54, [i / 2 for i in range(16)])],
    'lanterns': [(KICK, 96, (0, 4)), (LOW, 88, (0, 3, 6)), (MIDDLE, 72, (1.5, 5)), (CLAP, 80, (4,)), (STICK, 56, range(1, 8, 2))],
    'parade': [(KICK, 102, (0, 4)), (SNARE, 82, (2, 3, 3.5, 6, 7, 7.5)), (CLOSED, 54, range(0, 8, 2))],
    'giant': [(KICK, 112, (0, .5, 5)), (SNARE, 104, (4,)), (LOW, 92, (2, 6.5, 7)), (CLOSED, 58, range(0, 8, 2))],
    'duel': [(KICK, 108, (0, 3, 6)), (SNARE, 96, (4,)), (HIGH, 66, (2, 7)), (CLOSED, 60, range(8))],
    'battle': [(KICK, 108, (0, 1.5, 3, 4, 5.5)), (SNARE, 96, (2, 6)), (CLOSED, 62, range(8)), (LOW, 60, (7,))],
    'reel': [(KICK, 106, (0, 3, 4)), (SNARE, 90, (2, 6)), (SHAKER, 74, range(0, 8, 2)), (SHAKER, 54, range(1, 8, 2)), (LOW, 70, (7, 7.5))],
    'anvils': [(KICK, 114, (0, .5, 3, 4)), (SNARE, 102, (2, 6)), (IRON, 88, (0, 3, 6)), (CLOSED, 58, range(1, 8, 2)), (LOW, 84, (5, 7))],
    'sleigh': [(KICK, 102, (0, 4)), (CLAP, 84, (2, 6)), (JINGLE, 46, range(0, 8, 2)), (SHAKER, 66, range(8)), (SHAKER, 50, [i + .5 for i in range(8)])],
    'guard': [(KICK, 106, (0, 4)), (SNARE, 92, (2, 6)), (SNARE, 60, (1, 1.5, 3, 5, 5.5, 7, 7.5)), (STICK, 62, range(0, 8, 2))],
}
# What the drums play in place of their beat from a place of the bar on: half-way through a section, and at its end the next of these.
TURN = 6, [(OPEN, 58, (6,)), (SNARE, 66, (7,)), (LOW, 78, (7.5,))]
FILLS = [
    [(HIGH, 86, (4, 4.5)), (MIDDLE, 90, (5, 5.5)), (LOW, 96, (6, 6.5, 7)), (SNARE, 84, (7.5,))],
    [(SNARE, 70, (4, 4.5, 5)), (SNARE, 84, (5.5, 6, 6.5)), (SNARE, 98, (7, 7.5))],
    [(SNARE, 92, (4, 7)), (HIGH, 84, (5, 5.5)), (LOW, 94, (6, 7.5))],
    [(SNARE, 90, (6, 6.5)), (OPEN, 70, (4,)), (LOW, 92, (7, 7.5))],
]
# How loud a section begins and ends, in decibels: a song breathes.
SWELLS = {'': (0, 0), 'quiet': (-3, -2), 'growing': (-2, .5)}


@dataclass
class Note:
    start: int                         # ticks
    length: int
    channel: int
    pitch: int
    loudness: int
    accompanies: bool = False


@dataclass
class Section:
    """One turn of it, as the song is played."""
    name: str
    bar: int                           # its first
    players: list                      # of the tune
    drums: str
    swell: tuple                       # decibels at its start and its end


def tone(word):
    """Halftones above C."""
    return STEPS[word[0]] + {'#': 1, 'b': -1, '': 0}[word[1:]]


def pitch(word):
    return tone(word[:-1]) + 12 * (int(word[-1]) + 1)


class Chord:
    """Its notes are halftones above C."""
    def __init__(self, word):
        root, minor, seventh, bass = re.fullmatch(r'([A-G][#b]?)(m?)(7?)(?:/([A-G][#b]?))?', word).groups()
        root = tone(root)
        three = root, root + (3 if minor else 4), root + 7
        self.rising = *three, *(note + 12 for note in three)
        self.struck = *three, *([root + 10] if seventh else [])
        low = tone(bass) if bass else root
        self.bass = low, *sorted(_from(low + 1, note) for note in three if (note - low) % 12)[:2], low + 12

    def __contains__(self, pitch):
        return any((pitch - note) % 12 == 0 for note in (*self.struck, self.bass[0]))


def _from(lowest, note):
    """The same note in the octave that begins at `lowest`."""
    return lowest + (note - lowest) % 12


class Song:
    def __init__(self, text):
        self.channels = {}                                     # of instruments
        self.notes = []
        self.loops = True
        self.swing = 0
        self.chords = []                                       # of each bar
        self.order = []                                        # of its sections
        self.tune = []                                         # (place, length in places, pitch) of each note
        sections, swells, order = {}, {}, []
        for line in text.splitlines():
            word, _, rest = line.partition(' ')
            if not line.strip() or line.startswith('#'):
                continue
            if line.startswith(' '):
                parts[-1] = (parts[-1][0], parts[-1][1] + '\n' + line)
            elif word == 'tempo':
                self.tempo = int(rest)
            elif word == 'key':
                self.key = rest
            elif word == 'swing':
                self.swing = float(rest)
            elif word == 'play':
                order = rest.split()
            elif word == 'once':
                self.loops = False
            elif word == 'section':
                name, _, swell = rest.partition(' ')
                sections[name], swells[name] = (parts := []), SWELLS[swell]
            else:
                parts.append((word, rest))
        self.bars = 0
        for i, name in enumerate(order):
            players = next((rest.partition('\n')[0] for kind, rest in sections[name] if kind == 'lead'), '')
            players = [player.split()[0] for player in players.split('+')]
            self.order.append(Section(name, self.bars, players, dict(sections[name])['drums'], swells[name]))
            self._play(sections[name], i)

    def seconds(self):
        return self.bars * 4 * 60 / self.tempo

    def steps(self):
        """The share of the tune's moves that go to a neighbouring note. What can be sung moves mostly so."""
        moves = [abs(there - here) for (*_, here), (*_, there) in zip(self.tune, self.tune[1:]) if there != here]
        return sum(move <= 2 for move in moves) / len(moves)

    def _play(self, parts, number):
        harmony = [Chord(word) for word in dict(parts)['chords'].split()]
        tune = []
        for kind, rest in parts:
            if kind == 'lead':
                players, _, text = rest.partition('\n')
                tune = self._tune(text.replace('\n', ' | '))
                self.tune += [(8 * self.bars + place, length, note) for place, length, note in tune]
                for player in players.split('+'):
                    self._sing(player.split(), tune)
            elif kind == 'under':
                self._sing(rest.split(),
                           [(place, length, self._below(note, harmony[int(place) // 8])) for place, length, note in tune])
            elif kind == 'drums':
                beat, *ending = rest.split()
                self._drum(BEATS[beat], len(harmony), number, bool(ending))
            elif kind != 'chords':
                self._accompany(kind, rest.split(), harmony)
        self.bars += len(harmony)
        self.chords += harmony

    @staticmethod
    def _tune(text):
        """(place, length in places, pitch) of each note."""
        tune = []
        bars = [bar.split() for bar in text.split('|') if bar.strip()]
        for i, words in enumerate(bars):
            if len(words) != 8:
                raise ValueError(f'eight places a bar, not {len(words)}: {" ".join(words)}')
            for k, word in enumerate(words):
                if word == '-':
                    place, length, note = tune[-1]
                    tune[-1] = place, length + 1, note
                elif word != '.':
                    tune.append((8 * i + k, 1, pitch(word)))
        return tune

    @staticmethod
    def _below(note, harmony):
        """The highest note of the chord that lies a third or more below."""
        return max(below for below in range(note - 14, note - 2) if below in harmony)

    def _channel(self, instrument):
        free = (channel for channel in range(16) if channel != DRUMMER and channel not in self.channels.values())
        if instrument not in self.channels:
            self.channels[instrument] = next(free)
        return self.channels[instrument]

    def _time(self, place):
        """In ticks."""
        beat, eighths = divmod(place, 2)
        late = self.swing * (eighths if eighths < 1 else 2 - eighths)
        return round(self.bars * BAR + (2 * beat + eighths + late) * EIGHTH)

    def _add(self, place, length, channel, note, loudness, accompanies=False):
        start = self._time(place)
        self.notes.append(Note(start, self._time(place + length) - start, channel, note, max(1, min(127, round(loudness))), accompanies))

    def _sing(self, player, tune):
        instrument, loudness = player
        notes = [note for *_, note in tune]
        middle = sum(notes) / len(notes)
        lower = 12 if instrument in HIGHEST and max(notes) > pitch(HIGHEST[instrument]) else 0
        for place, length, note in tune:
            accent = 6 if place % 4 == 0 else -5 if place % 2 else 0
            rise = (note - middle) / 3                         # a voice grows as it climbs
            self._add(place, length * .93, self._channel(instrument), note - lower, int(loudness) + accent + rise)

    def _accompany(self, kind, words, harmony):
        instrument, loudness, *way = words
        channel, loudness = self._channel(instrument), int(loudness)
        lowest = pitch('C3' if instrument == 'celli' and kind == 'arp' else LOWEST[kind])
        for bar, chord in enumerate(harmony):
            if kind in ('pad', 'strum'):                       # within one octave, so that the voices hardly move
                notes = [_from(lowest, note) for note in chord.struck]
            else:
                notes = chord.bass if kind == 'bass' else chord.rising
                notes = [_from(lowest, notes[0]) + note - notes[0] for note in notes]
            if kind == 'pad':
                for note in notes:
                    self._add(8 * bar, 7.9, channel, note, loudness, True)
                continue
            for place, which, length in WAYS[way[0]]:
                accent = 8 if place % 4 == 0 else 0 if place % 2 == 0 else -8
                for note in notes if which is None else [notes[which]]:
                    self._add(8 * bar + place, length, channel, note, loudness + accent, True)

    def _drum(self, beat, bars, number, ending):
        loud = beat[0][1]
        for bar in range(bars - ending):
            until, strokes = (4, FILLS[number % len(FILLS)]) if bar == bars - 1 else TURN if bar % 4 == 3 else (8, [])
            for drum, loudness, places in beat:
                for place in places:
                    if place < until or drum == KICK:
                        self._add(8 * bar + place, .4, DRUMMER, drum, loudness)
            for drum, loudness, places in strokes:
                for place in places:
                    self._add(8 * bar + place, .4, DRUMMER, drum, loudness * loud / 105)
        if loud > 90:
            self._add(0, 4, DRUMMER, CRASH, loud - (22 if number else 10))
