"""Plays the real program through its pipe, the way a person would with --drive."""
import json
import os
import pathlib
import re
import resource
import select
import signal
import subprocess
import sys
import tempfile
import time
from array import array
from xml.etree import ElementTree

sys.path.insert(0, 'design')
import strength

# Tests compare pictures, so the game draws on the processor, also where there is a graphics card. The benches measure that, too.
os.environ.update(line.split('=') for line in pathlib.Path('tests/environment.txt').read_text().splitlines())

PROGRAM = sys.argv[1] if len(sys.argv) > 1 else 'build/release/threelanes'
WAV_HEADER = 46                         # bytes
LONGEST = 300                           # seconds that one answer may take on a busy machine; then the program hangs
MOST_MEMORY = 3000                      # MB, of which a game uses 250 and the sanitizers some more; then it never stops filling it
CPU_SHARE = 4                           # A whole game may use so many times that of the processors, whatever else they do.
ALL_BUTTONS = 'isPVEBtnShow=1,isChristmasBtnShow=1,isOpenBossActivity=1'      # of the map, which else come with the levels
# On whatever day and machine it is played. A test's own options come later and hold.
SAME_GAME = ('--seed', '1', '--date', '2026-05-01', '--set', 'network=on', '--set', f'service_params={ALL_BUTTONS}')
SANITIZER = re.compile(r'Sanitizer|runtime error')
MOST_LINES = 40                         # of the log, in a failure
# What keys cost, by the table that says it
PRICES = {'pay_config': 'priceIn(?:Coin|Diamond|Money|Fragment)', 'shopConfig': 'money', 'VipLevelMessage': 'price',
          'exchange_config': 'amount', 'GrowData_DetailConfigList': 'coinCostNum', 'QuenthConfig': 'PhysicalNeed',
          'littleLevel': 'levelcost', 'Hollin_Activity_Level_Config': 'levelcost'}
FIRST_HERO, WEAPON_LEVELS = 100, 5
WEAPONS = {100: (1100, 1101, 1110), 101: (1102, 1103, 1111), 102: (1104, 1105, 1112),       # of each hero, the first to the best
           103: (1106, 1107, 1113), 104: (1108, 1109, 1114), 105: (1115, 1116, 1117)}


def map_levels():
    """The rows of the map's levels by their numbers. Those below 0 lie beside the trail."""
    return {int(row.findtext('levelID')): row for row in ElementTree.parse('content/tables/littleLevel.xml').getroot()}


def dearer_prices(rise, table='pay_config'):
    """The table with each price raised by that much."""
    return re.sub(rf'(<{PRICES[table]}>)([\d.]+)', lambda price: f'{price[1]}{float(price[2]) + rise:g}',
                  pathlib.Path(f'content/tables/{table}.xml').read_text())


def samples_of(recording):
    """What the command `record` has written, also what is above 1, where sox would cut it."""
    return array('f', pathlib.Path(recording).read_bytes()[WAV_HEADER:])


class Player:
    """A game on the saved data of a folder. Answers of the program are dictionaries; None means that it has ended.

    A warning, an error or a sanitizer's report in the log fails the test, unless it matches the pattern `expected`.
    """

    command = (PROGRAM, '--drive', '--offscreen', '--size', '180', '320')

    def __init__(self, data, *options, expected=None, longest=LONGEST):
        self.data, self.expected, self.longest = pathlib.Path(data), expected, longest
        self.log = tempfile.TemporaryFile('a+', encoding='utf-8', errors='replace')
        limit = 'prlimit', f'--cpu={CPU_SHARE * longest}:'
        self.game = subprocess.Popen([*limit, *self.command, '--data', str(data), *SAME_GAME, *options],
                                     text=True, encoding='utf-8', stdin=subprocess.PIPE, stdout=subprocess.PIPE, stderr=self.log)

    def __enter__(self):
        return self

    def __exit__(self, *_):
        """Ends the game properly, unless it has ended already. Sanitizers report leaks only then."""
        alive = self.say('quit')
        self.game.communicate(timeout=self.longest)
        with self.log:
            complaints = self.complaints()
        assert not complaints, '\n'.join(['the log says:', *complaints[:MOST_LINES]])
        assert self.game.returncode in ((0,) if alive else (0, -signal.SIGKILL)), f'it ended with {self.game.returncode}'

    def logged(self):
        self.log.seek(0)
        return self.log.read().splitlines()

    def complaints(self):
        """The unexpected lines of the log, and all that follows a sanitizer's first."""
        lines = self.logged()
        report = next((at for at, line in enumerate(lines) if SANITIZER.search(line)), len(lines))
        return [line for line in lines[:report]
                if line.startswith(('error: ', 'warning: ')) and not (self.expected and re.search(self.expected, line))] + lines[report:]

    def say(self, command):
        try:
            self.game.stdin.write(command + '\n')
            self.game.stdin.flush()
        except BrokenPipeError:
            return None
        end = time.monotonic() + self.longest
        while not select.select([self.game.stdout], [], [], 1)[0]:
            fills_memory = self.memory() > MOST_MEMORY
            if fills_memory or time.monotonic() > end:
                self.game.kill()
                raise AssertionError(f'the program {"fills the memory" if fills_memory else "hangs"} in "{command}"')
        answer = self.game.stdout.readline()
        assert '"error"' not in answer, f'{command}: {answer}'
        return json.loads(answer) if answer else None

    def memory(self):
        """In MB; 0 once the program has ended."""
        pages = pathlib.Path(f'/proc/{self.game.pid}/statm').read_text().split()
        return int(pages[1]) * resource.getpagesize() / 1e6

    def raise_prices(self, rise):
        """An update puts newer tables in place while he plays."""
        updates = self.data / 'files/XML'
        updates.mkdir(parents=True, exist_ok=True)
        for table in PRICES:
            (updates / f'{table}.xml').write_text(dearer_prices(int(rise), table))
            self.say(f'reload {table}')

    def owned(self, item):
        return self.say(f'item {item}')['count']

    def hero(self):
        return self.say('hero')['hero']

    def strengthen(self, level, hero=FIRST_HERO):
        """Makes a hero and his weapon as strong as the level expects, and no stronger."""
        level = max(int(level), 1)      # the others lie beside the trail
        if not self.owned(hero):
            self.say(f'give {hero} 1')
        self.say(f'upgrade {hero} {strength.hero_level(level)}')
        levels = strength.weapon_level(level)  # of all his weapons together
        for weapon in WEAPONS[hero][:-(-levels // WEAPON_LEVELS)]:
            if not self.owned(weapon):
                self.say(f'give {weapon} 1')
            self.say(f'upgrade {weapon} {min(levels, WEAPON_LEVELS)}')
            levels -= WEAPON_LEVELS

    def start(self, level, hero=''):
        """A run of that level, as far as the hero's first steps; with the hero who was chosen last, or with this one."""
        assert self.say(f'level {level} {hero}') == {'ok': True}, level

    def follow_guide(self):
        """Taps where a lesson of the run's display points, if one does."""
        for widget in self.say('widgets')['widgets']:
            if widget['path'].endswith('pointer/ring'):
                self.say('tap {} {}'.format(*widget['at']))

    def finish(self, move, seconds):
        """Makes that move, which returns the time, until the level is won or lost, but no longer. Returns the hero as he is then."""
        end, hero = self.say('frames 1')['time'] + seconds, self.hero()
        while hero['state'] != 'dead' and not hero['goal']['completed'] and move(self) < end:
            self.follow_guide()
            hero = self.hero()
        return hero

    def until(self, true, seconds=LONGEST):
        """Lets the game go on until something is true that comes from outside."""
        end = time.monotonic() + seconds
        while not true():
            assert time.monotonic() < end, 'it never came'
            self.say('frames 1')
            time.sleep(0.01)
