"""What a player hears: five levels, a giant, a boss fight, a battle and the menus are played and recorded, and their mix is measured.

    python3 bench/mix.py [PROGRAM]

peak, loudest: of everything together before the limiter, which takes what is above 0; the latter in LUFS of the loudest tenth of a second.
busiest: the same of the loudest ten seconds. A fight mustn't be much louder than a run.
clicks: what sounds above 18.5 kHz, where there is nothing else.
enters: at which of its own seconds a song is first heard, of the songs that begin in the scene the latest.
coins: against the music that sounds meanwhile. speech, shouts: against all else that sounds meanwhile, between 300 and 4000 Hz.
Each of these parts is what the mix lacks when the same game is played again with its files silent.
A figure that misses its aim has a "!" behind it.
"""
import pathlib
import re
import shutil
import subprocess
import sys
import tempfile

import numpy as np

ROOT = pathlib.Path(__file__).resolve().parent.parent
sys.path[:0] = str(ROOT / 'tests/play'), str(ROOT / 'art')
from challenger import FIGHT, Challenger                                            # noqa: E402
from player import PROGRAM, samples_of                                              # noqa: E402
from sound.loudness import decibels, everything, filtered, loudest, movement, phone, powers     # noqa: E402
from sound.recording import load                                                    # noqa: E402
from sound.songs import Song                                                        # noqa: E402
from sound.waves import RATE                                                        # noqa: E402

SECONDS = 45                            # of a level, a fight
GIANT = 6                               # that one lasts
RUN = 35                                # seconds that a won run takes
PARTS = {'music': 'music/', 'coins': 'run/coin', 'speech': 'talk/|roleSound/', 'shouts': 'roleSkill/'}
SONGS = ROOT / 'art/sound/finished'
KNOWN_BY = 6                            # seconds
AUDIBLE = -45                           # LUFS
WORDS = 300, 4000                       # hertz
HIGHEST = 18500                         # hertz that any sound has
EDGE = RATE // 20                       # samples: a recording begins and ends in the midst of a wave
FIGHTS = 'level 5', 'level 6', 'level 30'
RUNS = 'level 1', 'level 3', 'level 12'
MOST_BETWEEN = 4                        # decibels from the softest run to the loudest fight

# What is measured: the least and the most that it may be.
AIMS = {'peak': (-99, 3), 'loudest': (-99, -7), 'busiest': (-99, -13.5), 'clicks': (-99, -55), 'enters': (0, .05),
        'coins': (-99, -1), 'speech': (6, 99), 'shouts': (3, 99)}
ON_A_PHONE = {(-21, -19): 'run/land run/jump run/slide run/spring run/swing run/hit hero1/attack', (-18, -16): 'run/hit_wall hero1/hurt',
              (-25, -23): 'run/steps', (-27, -25): 'run/shift'}
MOST_ON_HEADPHONES = -9


def installed(folder, silent):
    """A copy of the game in which the sounds that match a pattern are silent, and as long as before."""
    built = pathlib.Path(PROGRAM).resolve().parents[1] / 'art'
    (folder / 'bin').mkdir(parents=True)
    shutil.copy(PROGRAM, folder / 'bin/threelanes')
    art = folder / 'share/threelanes/art'
    art.mkdir(parents=True)
    (art.parent / 'content').symlink_to(ROOT / 'content')
    for each in built.iterdir():
        if each.name != 'sounds':
            (art / each.name).symlink_to(each)
    for sound in (built / 'sounds').rglob('*.ogg'):
        name = sound.relative_to(built)
        (art / name).parent.mkdir(parents=True, exist_ok=True)
        if silent and re.match(silent, name.relative_to('sounds').as_posix()):
            subprocess.run(['sox', '-V1', sound, art / name, 'vol', '0'], check=True)
        else:
            (art / name).symlink_to(sound)
    return folder / 'bin/threelanes'


class Listener(Challenger):
    def __init__(self, program, data):
        self.command = [program, '--drive', '--offscreen', '--size', '180', '320']
        self.mix = f'{data}.wav'
        super().__init__(data, expected='.')

    def listen(self):
        """Forgets what was heard before."""
        self.say(f'record {self.mix} unlimited')

    def level(self, number):
        self.start(number)
        self.say('autoplay on')
        self.say(f'seconds {SECONDS}')

    def giant(self):
        self.start(12)
        self.say('autoplay on')
        for _ in range(SECONDS // GIANT):
            for lane in range(3):
                self.say(f'lay giant {lane} 25')
            self.say(f'seconds {GIANT}')

    def battle(self):
        self.start_game()
        self.to_lobby()
        self.follow_lobby_guide()
        self.listen()
        end = self.say('frames 1')['time'] + SECONDS
        while self.top() == FIGHT and self.say('seconds .1')['time'] < end:
            self.attack()

    def menus(self):
        self.start_game()
        self.open_map()
        for panel in 'RolePropertyPanel', 'WeapPropertyPanel', 'StoreUI':
            self.say(f'panel {panel} 3000')
            self.say('seconds 4')


SCENES = {name: lambda he, number=int(name.split()[1]): he.level(number) for name in (*RUNS, *FIGHTS)}
SCENES |= {'giant': Listener.giant, 'boss, level 20': lambda he: he.level(20), 'battle': Listener.battle, 'menus': Listener.menus}


def recorded(program, scene):
    with tempfile.TemporaryDirectory() as folder:
        with Listener(program, folder + '/data') as he:
            he.listen()
            scene(he)
            he.say('record')
        return np.frombuffer(samples_of(he.mix), 'f4').reshape(-1, 2).astype(float)


def against(part, rest, through=everything):
    """How much louder it is than the rest, in the moments in which it sounds."""
    part, rest = powers(part, .1, through)[::RATE // 20], powers(rest, .1, through)[::RATE // 20]
    sounds = decibels(part) > AUDIBLE
    return decibels(part[sounds].mean()) - decibels(rest[sounds].mean()) if sounds.any() else None


def clicks(samples):
    high = filtered(samples, lambda hertz: hertz > HIGHEST)[EDGE:len(samples) - EDGE]
    return decibels(np.abs(high).max() ** 2)


def entrances(music):
    """At which of its own seconds each song is first heard, of those that begin meanwhile."""
    music = music.mean(1)
    size = 1 << (len(music) + KNOWN_BY * RATE).bit_length()
    spectrum = np.fft.rfft(music, size)
    for path in SONGS.glob('*.ogg'):
        song = load(path)[:KNOWN_BY * RATE]
        song = song[:len(song) // EDGE * EDGE]
        start = np.fft.irfft(spectrum * np.fft.rfft(song[RATE:], size).conj(), size)[:len(music)].argmax() - RATE
        if 0 <= start <= len(music) - len(song):
            moments = zip(music[start:start + len(song)].reshape(-1, EDGE), song.reshape(-1, EDGE))
            alike = [one @ other > .5 * np.linalg.norm(one) * np.linalg.norm(other) for one, other in moments]
            if np.mean(alike) > .5:
                yield alike.index(True) * EDGE / RATE


def words(hertz):
    return (hertz > WORDS[0]) & (hertz < WORDS[1])


def figures(mixes):
    everybody = mixes.pop('')
    parts = {name: everybody - mix for name, mix in mixes.items()}
    yield 'peak', decibels(np.abs(everybody).max() ** 2)
    yield 'loudest', loudest(everybody)
    yield 'busiest', loudest(everybody, span=10)
    yield 'clicks', clicks(everybody)
    yield 'enters', max(entrances(parts['music']), default=None)
    yield 'coins', against(parts['coins'], parts['music'])
    for name in 'speech', 'shouts':
        yield name, against(parts[name], everybody - parts[name], words)


def shown(value, least, most):
    return f'{value:8.1f}' + (' ' if least <= value <= most else '!') if value is not None else f'{"–":>8} '


def measure_scenes():
    print(f'{"":16}' + ''.join(f'{name:>8} ' for name in AIMS))
    print(f'{"aim":16}' + ''.join(f'{"≥" if most == 99 else "≤"}{least if most == 99 else most:7} ' for least, most in AIMS.values()))
    with tempfile.TemporaryDirectory() as folder:
        programs = {name: installed(pathlib.Path(folder) / (name or 'all'), silent) for name, silent in {'': None, **PARTS}.items()}
        busiest = {}
        for scene, play in SCENES.items():
            measured = dict(figures({name: recorded(program, play) for name, program in programs.items()}))
            busiest[scene] = measured['busiest']
            print(f'{scene:16}' + ''.join(shown(value, *AIMS[name]) for name, value in measured.items()), flush=True)
    between = max(busiest[fight] for fight in FIGHTS) - min(busiest[run] for run in RUNS)
    print(f'from the softest run to the loudest fight: {shown(between, -99, MOST_BETWEEN).strip()} (≤ {MOST_BETWEEN})')


def measure_files():
    print('\nOn a phone, and on headphones')
    folder = pathlib.Path(PROGRAM).resolve().parents[1] / 'art/sounds'
    for aim, names in ON_A_PHONE.items():
        for name in names.split():
            samples = load(folder / f'{name}.ogg')
            print(f'{name:16}{shown(loudest(samples, phone), *aim)}{shown(loudest(samples), -99, MOST_ON_HEADPHONES)}')


def list_songs():
    print(f'\nsteps: the share of the tune\'s moves that go to a neighbouring note. moves: by how many decibels the song grows louder and softer.')
    print(f'{"song":12}{"key":10}{"opened by":11}{"drums":10}{"steps":>6}{"moves":>6}{"seconds":>8}  a run of {RUN} s hears')
    for path in sorted((ROOT / 'art/sound/songs').glob('*.song')):
        song = Song(path.read_text())
        heard = [f'{part.name} ({part.players[0]})' for part in song.order if part.bar * 240 / song.tempo < RUN]
        print(f'{path.stem:12}{song.key:10}{song.order[0].players[0]:11}{song.order[0].drums:10}{song.steps():6.0%}'
              f'{movement(load(SONGS / f"{path.stem}.ogg")):6.1f}{song.seconds():8.0f}  {", ".join(heard)}')


if __name__ == '__main__':
    measure_scenes()
    measure_files()
    list_songs()
