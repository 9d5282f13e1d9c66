"""A steady frame takes nothing from the heap, on any screen, in any kind of run, and while a list scrolls.

A frame is steady unless it writes the save, makes or destroys an object, loads an asset, or keeps what it allocates, as
when a pooled object is first used or a list reaches a new size (engine/app/SteadyFrames.h). Such frames must be rare, or a
place could hide its allocations in them.

PLACES=all adds every level and every errand; PLACES=battle,level takes the places so named.
"""
import dataclasses
import math
import os
import pathlib
import re
import subprocess
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor

from customer import *
from errands import ERRANDS, OLDER, PAST
from player import PROGRAM, map_levels

SETTLING, WATCHING, RUNNING = 4, 6, 20  # seconds
STEADY_SHARE = 0.75                     # of all frames, at least
MOST_GROWING = 4                        # frames of a screen at rest: less than one for each second watched
NO_SCREENS = {'kit', 'samples'}
IN_A_RUN = {'run_screens', 'prompts'}   # subjects whose screens lie over a run
STRONG = 'upgrade 100 9, pet 31 6'
ONE_OF_EACH_GOAL = (1, 3, 6, 7, 8, 11, 16, 19, 20, 22, 25, 35, 39, 40, 43, -2, 'boss', 'endless')


class Auditor(Customer):
    def __init__(self, *arguments):
        super().__init__(*arguments)
        self.findings = []
        self.say('drawing off')

    def spend(self, seconds, move=lambda: None):
        """One frame a second is drawn, since drawing takes most of the time."""
        for _ in range(seconds):
            move()
            self.take('seconds 0.98, drawing on, frames 1, drawing off')

    def audit(self, what, work, most_growing=math.inf):
        self.say('stats')
        work()
        heap = self.say('stats')['heap']
        if heap['allocations'] or heap['growing'] > most_growing or heap['steady'] < STEADY_SHARE * heap['frames']:
            self.findings.append(f'{what}: {heap["allocations"]} allocations; {heap["steady"]} of {heap["frames"]} frames were steady, '
                                 f'{heap["growing"]} growing')
            self.findings += map(names_of, heap['callers'])

    def look(self, what='at rest'):
        self.spend(SETTLING)
        self.audit(what, lambda: self.spend(WATCHING), math.inf if self.hero() or self.top() == 'ArenaDuelUI' else MOST_GROWING)

    def look_at(self, *screens):
        for screen in screens:
            self.say(f'panel {screen} 3000')
            self.look(screen)
            self.say(f'hide {screen}')

    def run(self):
        self.say('autoplay on')
        self.spend(SETTLING, self.follow_guide)
        self.audit('running', lambda: self.spend(RUNNING, self.follow_guide))

    def fight(self):
        self.spend(SETTLING, self.attack)
        self.audit('fighting', lambda: self.spend(RUNNING, lambda: self.top() == FIGHT and self.attack()))

    def scroll(self, *way):
        """Drags from one point to the other several times. The first drags make the rows that the view needs."""
        def drags(count):
            for _ in range(count):
                self.take(f'drawing on, drag {" ".join(way)} 0.2')
                self.take('frames 10, drawing off, seconds 0.5')
        self.spend(1)
        before = self.widgets()
        drags(1)
        assert self.widgets() != before, 'nothing scrolls'
        self.audit('scrolling', lambda: drags(6))


def names_of(stack):
    lines = subprocess.run(['addr2line', '-Cfse', PROGRAM, *stack.split()[1:]], capture_output=True, text=True).stdout.splitlines()
    calls = [f'{function.split("(")[0][-50:]} {place.split()[0]}' for function, place in zip(lines[::2], lines[1::2])]
    return '    ' + ' < '.join([call for call in calls if not re.search(r'Allocations\.cpp|std::|fmt::|\.tcc', call)][:5])


@dataclasses.dataclass
class Place:
    name: str
    steps: str
    settings: str = ''


def level(number):
    return Place(f'level {number}', f'{STRONG}, level {number}, @run')


def layouts_of(subject):
    screens = ' '.join(sorted(layout.stem for layout in subject.glob('*.xml')))
    return Place(f'layouts of {subject.name}', f'{IN_RUN if subject.name in IN_A_RUN else START}, @look_at {screens}')


PLACES = [
    Place('consent', 'seconds 3, @look'),
    Place('title', f'{START}, @look'),
    Place('heroes', f'{ON_HEROES}, @look'),
    Place('weapons', f'{ON_WEAPONS}, @look'),
    Place('pets', f'pet 31 6, {ON_PETS}, @look'),
    Place('eggs', f'{ON_EGGS}, @look'),
    Place('shop', f'{ON_SHOP}, @look'),
    Place('map', f'{ON_MAP}, give 240 -95, @look, @scroll 0 100 0 -200'),
    Place('training', f'{ON_TRAINING}, @look'),
    Place('money tree', f'{ON_TREE}, @look'),
    Place('battle lobby', f'{ON_LOBBY}, @look'),
    Place('battle', f'{STRONG}, {START}, battle 100 31 101 32, @await_screen {FIGHT}, seconds 4, @fight'),
    Place('duel', f'{START}, duel 100, seconds 4, @look'),
    Place('older menus', f'{IN_OLDER}, @look', OLDER),
    Place('older run', f'{IN_OLDER_RUN}, @run', OLDER),
    Place('rank list', f'{START}, panel RankUI 300, @write input 猴子, seconds 3, ranks 1000, @scroll 0 -300 0 300'),
    Place('older rank list', f'{IN_OLDER}, panel UIRankPanel 300, @write input 猴子, seconds 3, ranks 1000, @scroll 0 -200 0 200', OLDER),
    *map(level, ONE_OF_EACH_GOAL),
    *(layouts_of(subject) for subject in sorted(pathlib.Path('content/screens').glob('*/')) if subject.is_dir() and subject.name not in NO_SCREENS),
]
MORE_PLACES = [
    *(level(number) for number in map_levels() if number > 0 and number not in ONE_OF_EACH_GOAL),
    *(Place(f'errand {errand.screen}', f'{errand.way}, @look', errand.settings) for errand in ERRANDS if not errand.downloads),
]


def failure_of(place):
    try:
        with tempfile.TemporaryDirectory() as data, Auditor(data, *options_of(place.settings.split())) as he:
            he.take(f'{PAST}, {place.steps}')
            assert not he.findings, '\n  '.join(he.findings)
    except AssertionError as failure:
        return f'{place.name}, {failure}'
    return None


wanted = os.getenv('PLACES')
places = [place for place in PLACES + MORE_PLACES if wanted == 'all' or place.name.startswith(tuple(wanted.split(',')))] if wanted else PLACES
with ThreadPoolExecutor(int(os.getenv('JOBS', 3))) as games:
    sys.exit('\n'.join(filter(None, games.map(failure_of, places))) or 0)
