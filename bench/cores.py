"""How fast the busiest screens draw on a weak machine with two cores, and on all cores. A second build runs in turns with the
first, so that whatever else the machine does slows both alike.

    [PLACES=run,map] [CORES=2] [LAPS=8] [SHEET=FILE.png] python3 bench/cores.py [PROGRAM] [PROGRAM BEFORE]

median, p95, p99: of the milliseconds between two frames that are drawn without a pause.
CPU: of such a frame, over all threads. share: of what the build before needed. On a busy machine only these mean something.
differ: pixels that look different from that build's, by more than 8 of 255.
SHEET gets both builds' pictures side by side, and the pixels that differ.
The place "window" is the run in a real window on a virtual desktop, on all cores and without a limit.
"""
import contextlib
import os
import pathlib
import statistics
import subprocess
import sys
import tempfile
import time

import numpy
from PIL import Image

sys.path.insert(0, str(pathlib.Path(__file__).parent.parent / 'tests' / 'play'))
from customer import IN_BATTLE, ON_HEROES, ON_MAP, ON_PETS, ON_SHOP, ON_WEAPONS, START, Customer

FRAMES = 100                            # in a lap
CPU = 3                                 # its place among the figures of a lap
VISIBLE = 8                             # of 255, a difference of colours
PLACES = {'run': f'{START}, level endless, autoplay on, seconds 20',
          'fight': f'{START}, upgrade 100 9, level 30, autoplay on, seconds 16',
          'battle': f'{IN_BATTLE}, seconds 4',
          'map': ON_MAP, 'heroes': ON_HEROES, 'weapons': ON_WEAPONS, 'pets': ON_PETS, 'shop': ON_SHOP}
WINDOW = 'window'
ALL = len(os.sched_getaffinity(0))


class Racer(Customer):
    """A game on so many cores, offscreen or in a window on a virtual desktop."""

    def __init__(self, program, data, cores, window=False):
        chosen = ','.join(map(str, sorted(os.sched_getaffinity(0))[:cores]))
        options = [option for option in Customer.command[1:] if not (window and option == '--offscreen')]
        self.command = 'taskset', '--cpu-list', chosen, program, *options
        super().__init__(data, '--size', '720', '1280', longest=1800)
        self.laps = []

    def cpu(self):
        return sum(int(thread.read_text().split()[0]) for thread in pathlib.Path(f'/proc/{self.game.pid}/task').glob('*/schedstat')) / 1e6

    def lap(self):
        self.say('stats')
        cpu = self.cpu()
        self.say(f'frames {FRAMES}')
        cpu, stats = (self.cpu() - cpu) / FRAMES, self.say('stats')
        self.laps.append((*stats['frameMs'].values(), cpu, stats['memoryMB']))

    def rate(self):
        """Frames a second when each follows the one before at once."""
        start = time.monotonic()
        self.say(f'frames {FRAMES} unlimited')
        return FRAMES / (time.monotonic() - start)

    def figures(self):
        return [statistics.median(figures) for figures in zip(*self.laps)]

    def picture(self, folder):
        path = pathlib.Path(folder, 'shot.png')
        self.say(f'plainshot {path}')
        return Image.open(path).convert('RGB')


def difference(pictures):
    """The share of pixels that look different, and a picture of them."""
    new, old = (numpy.asarray(picture).astype(int) for picture in pictures)
    differs = abs(new - old).max(2) > VISIBLE
    return differs.mean(), Image.fromarray((differs * 255).astype('uint8')).convert('RGB')


def race(place, cores, laps):
    """Answers the pictures of each build and of their difference."""
    with contextlib.ExitStack() as stack:
        racers = []
        for program in programs:
            data = stack.enter_context(tempfile.TemporaryDirectory())
            racers.append((stack.enter_context(Racer(program, data, cores)), data))
            racers[-1][0].take(PLACES[place])
        for _ in range(laps):
            for racer, _ in racers:
                racer.lap()
        pictures = [racer.picture(data) for racer, data in racers]
        share = ''
        if len(pictures) > 1:
            differing, shown = difference(pictures)
            pictures.append(shown)
            less = statistics.median(new[CPU] / old[CPU] for new, old in zip(*(racer.laps for racer, _ in racers)))
            share = f'{less:7.2f}{100 * differing:7.2f} %'
        for name, (racer, _) in zip(('', '  before'), racers):
            print(f'{name or place:10}{cores:5}' + '{:8.1f}{:7.1f}{:7.1f}{:7.1f}{:6.0f}'.format(*racer.figures()) + (share if not name else ''), flush=True)
    return pictures


@contextlib.contextmanager
def desktop():
    server = subprocess.Popen(['Xvfb', '-displayfd', '1', '-screen', '0', '1000x1400x24'], text=True, stdout=subprocess.PIPE, stderr=subprocess.DEVNULL)
    os.environ.update(DISPLAY=':' + server.stdout.readline().strip(), SDL_VIDEODRIVER='x11')
    try:
        yield
    finally:
        server.terminate()
        server.wait()


def race_in_windows(laps):
    """The endless run on all cores. In a window a game goes on between two commands, so there is only one at a time."""
    with desktop():
        for name, program in zip((WINDOW, '  before'), programs):
            with tempfile.TemporaryDirectory() as data, Racer(program, data, ALL, window=True) as racer:
                racer.take('gradual off, level endless, autoplay on, seconds 12')
                rate = statistics.median(racer.rate() for _ in range(laps))
            print(f'{name:10}{ALL:5}{rate:8.0f} frames a second', flush=True)


def save_sheet(rows, path):
    wide, high = rows[0][0].size
    sheet = Image.new('RGB', (wide * len(rows[0]), high * len(rows)))
    for y, row in enumerate(rows):
        for x, picture in enumerate(row):
            sheet.paste(picture, (x * wide, y * high))
    sheet.save(path)


programs = sys.argv[1:] or ['build/release/threelanes']
places = os.getenv('PLACES', ','.join((*PLACES, WINDOW))).split(',')
laps = int(os.getenv('LAPS', '8'))
print('ms        cores  median    p95    p99    CPU    MB' + ('  share   differ' if len(programs) > 1 else ''))
sheet = []
for cores in map(int, os.getenv('CORES', f'2,{ALL}').split(',')):
    rows = [race(place, cores, laps) for place in places if place != WINDOW]
    sheet = sheet or rows
if WINDOW in places:
    race_in_windows(laps)
if sheet and 'SHEET' in os.environ:
    save_sheet(sheet, os.environ['SHEET'])
