"""How much memory the real program holds while one player sees every screen, every level and a battle.

    python3 bench/memory.py [PROGRAM]

Each line names the place of a tour that held most once it had come to rest. The figure is resident memory, the
software driver and its compiler included.
"""
import pathlib
import re
import sys
import tempfile

sys.path.insert(0, str(pathlib.Path(__file__).parent.parent / 'tests' / 'play'))
from challenger import Challenger
from player import map_levels

NO_SCREENS = {'kit', 'samples'}
IN_A_RUN = {'run_screens', 'prompts'}   # subjects whose screens lie over a run
LAYOUTS = [each for each in sorted(pathlib.Path('content/screens').glob('*/*.xml')) if each.parent.name not in NO_SCREENS]
LEVELS = [*(level for level in map_levels() if level > 0), 'boss', 'endless']


class Tourist(Challenger):
    def rest(self):
        """Answers the megabytes after two seconds, of which every sixth frame is drawn."""
        for _ in range(20):
            self.say('seconds 0.08')
            self.say('frames 1')
        return self.say('stats')['memoryMB']

    def peak(self):
        return int(re.search(r'VmHWM:\s*(\d+)', pathlib.Path(f'/proc/{self.game.pid}/status').read_text())[1]) >> 10

    def screens_of(self, layouts):
        below = self.screens()
        for layout in layouts:
            if layout.stem not in below:
                self.say(f'panel {layout.stem} 3000')
                yield self.rest(), layout.stem
                for opened in set(self.screens()).difference(below):
                    self.say(f'hide {opened}')

    def levels(self):
        for level in LEVELS:
            self.start(level)
            self.say('autoplay on')
            self.say('seconds 8')
            yield self.rest(), f'level {level}'

    def battle(self):
        self.say('battle')
        self.say('seconds 5')
        yield self.rest(), 'battle'


def report(tour, places):
    places = sorted(places)
    print(f'{tour:28}{places[len(places) // 2][0]:7}{places[-1][0]:6}  {places[-1][1]}', flush=True)


with tempfile.TemporaryDirectory() as data, Tourist(data, '--size', '720', '1280', expected='.', longest=3600) as he:
    print(f'{"MB":28} median  most')
    menus = [each for each in LAYOUTS if each.parent.name not in IN_A_RUN | {'loading', 'title'}]
    he.start_game()
    report('screens of the menus', he.screens_of(menus))
    report('levels', he.levels())
    report('battle', he.battle())
    he.start(2)
    report('screens over a run', he.screens_of(each for each in LAYOUTS if each.parent.name in IN_A_RUN))
    he.say('panel ScoreCountUI 3000')
    he.tap('btnOk')
    he.wait(lambda: 'SelectModePanel' in he.screens())
    report('screens of the menus again', he.screens_of(menus))
    print(f'{"for a moment, while loading":35}{he.peak():6}')
