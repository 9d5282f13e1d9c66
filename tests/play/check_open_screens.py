"""What a screen says is so, also while it stays open: over midnight, when something is bought on a page above it, and when a newer
table arrives.

By default a player meets the cases in which a screen once told old facts. SCENES=all also takes every screen of open_screens.py
through all changes there, and compares it with itself opened anew, and in the end with a game that was started again.
SCENES=shop,map takes the screens so named, and CHANGES=midnight these changes.
"""
import datetime
import os
import pathlib
import re
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor

from customer import *
from open_screens import CHANGES, HOMES, MIDDLE, REGISTERED, SCENES, chosen, copy_of
from visitor import MAP, TITLE

AT_ONCE = min(3, int(os.getenv('JOBS', 3)))
START_DAY = datetime.datetime(2026, 5, 6, 12)
WHEEL, BOSS, LOBBY, ENERGY = 'UIChannelActivityLuckyPanel', 'NewYearActivityPanel', 'UIPVESelect', 'AddPhysiclePanel'
COUNTDOWN = re.compile(r'\d+:\d\d(:\d+)?')


class Idler(Customer):
    """He leaves the game open. Nobody looks at what he sees, so nothing is drawn."""

    def __init__(self, data, now=START_DAY, settings=''):
        super().__init__(data, '--set', 'payments=grant', '--date', str(now), *options_of(settings.split()))
        self.since = now
        self.say('drawing off')

    def now(self):
        return self.since + datetime.timedelta(seconds=int(self.say('frames 1')['time']))

    def later(self, hours):
        self.say(f'clock {int(hours) * 3600}')
        self.since += datetime.timedelta(hours=int(hours))
        self.say('seconds 3')

    def press(self, name):
        """That key of the top screen, whatever else has its name below."""
        self.tap_at(self.find(name))

    def at_energy(self, key):
        """Buys on the page of energy, if a key of the top screen leads there."""
        if self.top() != ENERGY and self.find('energy/btnMore'):
            self.take('@press energy/btnMore, seconds 1')
        if self.top() == ENERGY and self.find(key):
            self.take(f'@press {key}, seconds 2')

    def look(self, screen):
        """What can be read on that screen, and where its keys are, by the path of the widget."""
        return {widget['path']: ' '.join([COUNTDOWN.sub('…', widget.get('text', '')), widget.get('picture', ''),
                                          f'{widget["enabled"]} {widget["at"]}' if 'enabled' in widget else ''])
                for widget in self.say(f'widgets {screen}')['widgets']}


# --- The cases. Each returns what he sees, and what is so. ---

def cups_won(he):
    return he.find('btnCups/badge/count')['text']


def login_days(saved):
    """Six days with a level each: in one game that is left open, and in one that is started each morning."""
    level = f'give 240 20, entry 1, btnStar, @await_screen {RUN}, @reach_goal, @leave_result, seconds 12, @back_to {MAP}'
    with Idler(copy_of(saved)) as he:
        he.take(f'{ON_MAP}, ' + ', @later 24, '.join([level] * 6))
        left_open = cups_won(he)
    data = copy_of(saved)
    for day in range(6):
        with Idler(data, START_DAY + datetime.timedelta(days=day)) as he:
            he.take(f'{ON_MAP}, {level}')
            started_daily = cups_won(he)
    return left_open, started_daily


def last_video(home, way, key):
    """He watches the day's last video in the shop, above that screen."""
    def case(saved):
        with Idler(copy_of(saved)) as he:
            he.take(f'{way}, @back_to {home}, gems/btnMore, seconds 1')
            while video := he.find('rlVideo/objAndroidVideoBtn'):
                he.tap_at(video)
                he.say('seconds 7')
            he.back_to(home)
            return he.find(key), None
    return case


def video_badge(way, key, settings=''):
    """It goes when a video was watched there, and calls for the next day's."""
    def case(saved):
        with Idler(copy_of(saved), settings=settings) as he:
            he.take(f'{way}, {key}, seconds 7')
            badge = f'{key}/badge' if he.top() == MAP else 'objRedPoint'
            after_video = bool(he.find(badge))
            he.later(24)
            return (after_video, bool(he.find(badge))), (False, True)
    return case


def wheel_spins(saved):
    with Idler(copy_of(saved)) as he:
        he.take(f'{ON_WHEEL}, @spin, seconds 12, @back_to {WHEEL}, @later 24')
        shown = he.find('btnStart/TimeLabel')['text']
        he.take(f'@back_to {MAP}, btnChannel, seconds 2, column/row0, seconds 1')
        return shown, he.find('btnStart/TimeLabel')['text']


def pet_in_lobby(saved):
    """A pet hatches on the map; then he goes to the battle's lobby, and into the battle."""
    with Idler(copy_of(saved)) as he:
        he.take(f'{REGISTERED}, btnEgg, give 1046 99, mAdvance, seconds 12, @maybe btnTake, seconds 3, @back_to {MAP}, '
                'btnBattle, seconds 2, btnSure, seconds 1')
        shown = he.find('TotalFight')['text']
        he.take('btnChallenge, @await_screen UIPVEGameRun, seconds 6')
        return shown, str(he.say('fight')['value'])


def warrior_gift(saved):
    """It is sold once in a player's life, in the shop or as a hero's discount."""
    with Idler(copy_of(saved), settings=params('ShowCheapPos=2') + ' platform=ios') as he:
        he.take(f'{ON_HEROES}, btnRight, seconds 6, @back_to {HEROES}, gems/btnMore, seconds 1, @turn_to 勇士, =勇士, seconds 2, '
                f'@press btnBuy, seconds 3, @back_to {HEROES}, seconds 1')
        return he.find('btnCheap'), None


def season_of_snow(saved):
    with Idler(copy_of(saved), datetime.datetime(2026, 12, 18, 12)) as he:
        he.take(f'{START}, @later 24')
        return 'snowfall' in he.look(TITLE), True


def online_reward(saved):
    """Each day begins with the first reward, which always holds 300 coins."""
    with Idler(copy_of(saved)) as he:
        he.take(f'{ON_MAP}, btnOnline/key, seconds 1')
        he.take(', '.join(['clock 7200, seconds 1, btnTake, seconds 1'] * 4))
        he.later(24)
        return he.reads('X 300'), True


def price_of_boss(saved):
    with Idler(copy_of(saved)) as he:
        he.take(f'{ON_MAP}, give 1 600, give 240 {3 - he.owned(240)}, btnBoss, seconds 13, btnEnter, seconds 1, btnEndless, seconds 2, @back_to {BOSS}')
        return he.find('btnEnter/labEnergy')['text'], '0'


def newer_price(saved):
    with Idler(copy_of(saved)) as he:
        he.take(f'{ON_WEAPONS}, @raise_prices 3, seconds 1')
        shown = he.find('objBtnUpgrade/price/labPrice')['text']
        he.say('payments')
        he.take('objBtnUpgrade, seconds 1')
        return shown, str(he.say('payments')['item 2'])


CASES = {
    'login days in a game that stays open': login_days,
    "the hero screen's video after the day's last": last_video(HEROES, ON_HEROES, 'objAndroidVideoBtn'),
    "the map's video after the day's last": last_video(MAP, ON_MAP, 'btnVideo'),
    "the badge on the map's video key": video_badge(ON_MAP, 'btnVideo'),
    "the badge on the shop's video": video_badge(ON_SHOP, 'rlVideo/objAndroidVideoBtn'),
    "the badge on the heroes' video key": video_badge(ON_HEROES, 'objIosVideoBtn', 'platform=ios'),
    "the wheel's spins after midnight": wheel_spins,
    'the fight value in the lobby with a new pet': pet_in_lobby,
    'the warrior gift after it was bought': warrior_gift,
    'snow on the title when its season begins': season_of_snow,
    'the online reward after midnight': online_reward,
    "the holiday boss's price after endless energy was bought": price_of_boss,
    'what a weapon costs after newer prices have arrived': newer_price,
}


def holds(name, saved):
    try:
        seen, true = CASES[name](saved)
        assert seen == true, f'he sees {seen}, and it is {true}'
        print(f'{name}: {seen}', flush=True)
        return True
    except AssertionError as failure:
        print(f'FAILED {name}: {failure}', flush=True)
        return False


# --- The comparison ---

class Visit:
    """One game at one screen."""

    def __init__(self, he, scene):
        self.he, self.scene, self.screen, self.restless = he, scene, None, set()
        he.take(HOMES[scene.home][0])
        self.open()
        self.screen = he.top()
        seen = self.look()
        for _ in range(3):
            he.say('seconds 9')
            self.note_restless(seen)
        self.open()
        self.note_restless(seen)

    def open(self):
        self.he.back_to(self.scene.home)
        if self.screen == self.scene.home:
            self.he.take(HOMES[self.screen][1])
            self.he.back_to(self.screen)
        self.he.say('seed 1')
        self.he.take(self.scene.opening)
        self.he.say('seconds 4')

    def look(self):
        return self.he.look(self.screen)

    def note_restless(self, seen):
        """Widgets that have changed without any reason, such as cards that turn."""
        self.restless |= {path for path, *_ in differences(seen, self.look())}

    def changed(self, change):
        """What the screen says after it, and what it says when it is opened anew."""
        self.he.take(CHANGES[change] + ', seconds 1')
        if self.screen not in self.he.screens():
            self.open()                 # The purchase has closed it.
        self.he.back_to(self.screen)
        self.he.say('seconds 3')
        left_open = self.look()
        self.open()
        assert self.he.top() == self.screen, f'after {change} the same way leads to {self.he.top()}'
        anew = self.look()
        self.open()
        self.note_restless(anew)
        return left_open, anew


def differences(one, other):
    return [(path, one.get(path), other.get(path)) for path in sorted({*one, *other}) if one.get(path) != other.get(path)]


def compare(scene, saved):
    data, faults = copy_of(saved), []

    def note(when, one, other, restless):
        faults.extend(f'{scene.name}, {when}: {path} says "{old}", and then "{new}"'
                      for path, old, new in differences(one, other) if path not in restless)
    if scene.past:
        with Idler(data, settings=scene.settings) as he:
            he.take(f'{scene.past}, seconds 1')
    with Idler(data, settings=scene.settings) as he:
        visit, seen = Visit(he, scene), None
        for change in chosen('CHANGES', CHANGES):
            if change == scene.until:
                break
            if change == 'midnight' and scene.used:
                he.take(f'{scene.used}, seconds 3')
            seen = visit.changed(change)
            note(change, *seen, visit.restless)
        he.say('seconds 1')
        twin, now = copy_of(data), he.now()
    with Idler(twin, now, scene.settings) as he:
        again = Visit(he, scene)
        note('after a restart', seen[1], again.look(), visit.restless | again.restless)
    return faults


def faults_of(scene, saved):
    try:
        faults = compare(scene, saved)
    except AssertionError as failure:
        faults = [f'{scene.name}: {failure}']
    print('\n'.join([f'{scene.name}: {"FAILED" if faults else "right"}', *faults]), flush=True)
    return faults


with tempfile.TemporaryDirectory() as folder, ThreadPoolExecutor(AT_ONCE) as games:
    saved = pathlib.Path(folder, 'saved')
    with Idler(saved) as he:
        he.take(f'{MIDDLE}, seconds 1')
    if os.getenv('SCENES'):
        scenes = chosen('SCENES', SCENES, lambda scene: scene.name)
        wrong = [scene.name for scene, faults in zip(scenes, games.map(lambda scene: faults_of(scene, saved), scenes)) if faults]
    else:
        wrong = [name for name, held in zip(CASES, games.map(lambda name: holds(name, saved), CASES)) if not held]
    sys.exit(f'wrong: {wrong}' if wrong else 0)
