"""Two things at once: whatever a hero does or gets at a special place of the road, the run goes on to its end, and he and his view
are then as they are without it.

Each crossing of a deed and a place (crossings.py) is a run of its own, and so is the same run without the deed, which tells where
the place is and how it looks there.

CROSSINGS=all plays the whole table; CROSSINGS="giant/fork; pet 35/*" those so named. A failure tells its moment and both values.
"""
import concurrent.futures
import fnmatch
import functools
import os
import sys
import tempfile
import threading

from crossings import DEEDS, PLACES, Deed
from player import Player

STEP = 0.1                              # seconds between two looks
GUIDE_EVERY = 5                         # looks
CALM = 2                                # seconds after the last effect
RETRIES = 8                             # for what is refused, half a second apart
LONGER = 100                            # seconds that a deed may add to a run
NEAR = 100                              # so far from a spot the road still looks the same
LEGAL = {'lane change', 'blow', 'prop'}         # effects that change neither camera nor pace
TOLERANCE = {'distance': 5, 'above': 5, 'size': 0.01, 'time scale': 0.01}
SLOWER = 0.08                           # share by which his pace may differ
CHOSEN = 'giant/fork; jump/springboard'


class Runner(Player):
    """Looks at the run every tenth of a second."""

    def __init__(self, data, level, deed):
        super().__init__(data, '--seed', '1')
        for command in ['drawing off', 'upgrade 100 9', *filter(None, deed.before.split(', ')), f'level {level} {deed.hero}', 'autoplay on']:
            assert self.say(command) == {'ok': True}, command
        self.moments = []

    def top(self):
        return next((name for name in reversed(self.say('screens')['screens']) if name != 'AlertTip'), None)

    def attend(self):
        """Answers screens and lessons. Returns whether the run is over."""
        top = self.top()
        if top == 'GamePauseUI':
            self.say('tap btnContinue')
        elif top == 'NewYearActivityHelpPanel':
            self.say('seconds 0.6')
            self.say('tap btnClose')
        elif self.moments and 'win' in self.moments[-1]['holds'] and top not in ('GameRunUI', None):
            return True
        elif len(self.moments) % GUIDE_EVERY == 0:
            self.follow_guide()
        return False

    def look(self):
        """One more moment. Returns whether the run is over."""
        now = self.say(f'seconds {STEP}')['time']
        hero = self.hero()
        self.moments.append({**self.say('view'), 'time': now, 'won': hero['goal']['completed'], 'state': hero['state']})
        if hero['state'] == 'dead':
            self.say('seconds 3')
            self.say('revive')
        return self.attend()

    def do(self, deed):
        """Returns whether it was allowed."""
        for command in deed.does.split(', '):
            if not self.try_to(command):
                return False
        return True

    def try_to(self, command):
        for _ in range(RETRIES):
            if self.say(command.replace('LANE', str(self.hero()['lane']))).get('ok', True):
                return True
            for _ in range(5):
                if self.look():
                    return False
        return False


def run(level, deed, begins=None, longest=300):
    """All moments of a run, with the deed after that many of them."""
    with tempfile.TemporaryDirectory() as data, Runner(data, level, deed) as runner:
        while len(runner.moments) * STEP < longest:
            if len(runner.moments) == begins:
                runner.allowed = runner.do(deed)
                runner.moments[-1]['done'] = True
            if runner.look():
                runner.moments[-1]['over'] = True
                break
        return runner.moments


class Plain:
    """The runs without a deed; each is played once."""
    locks, lock = {}, threading.Lock()

    @classmethod
    def run(cls, level, before, hero):
        with cls.lock:
            lock = cls.locks.setdefault((level, before, hero), threading.Lock())
        with lock:
            return cls.play(level, before, hero)

    @staticmethod
    @functools.cache
    def play(level, before, hero):
        return run(level, Deed('', before, hero))


def near(moment, plain):
    """What the run without the deed was like at the same spot."""
    return [other for other in plain if abs(other['at'] - moment['at']) < NEAR] or sorted(plain, key=lambda other: abs(other['at'] - moment['at']))[:1]


def same(moment, other):
    return all(abs(moment[key] - other[key]) <= most for key, most in TOLERANCE.items()) and abs(moment['speed'] - other['speed']) <= SLOWER * max(moment['speed'], other['speed'])


KEYS = (*TOLERANCE, 'speed')


def faults(moments, plain, begins):
    """Of one run, in words."""
    if not moments[-1].get('over'):
        last = moments[-1]
        yield f'the run never ends: at {last["at"]}, speed {last["speed"]}, held by {last["holds"]}'
    calm_since = 0
    for number, moment in enumerate(moments):
        if set(moment['effects']) - LEGAL or moment['state'] != 'normal' or not moment['grounded']:
            calm_since = number
        if number < begins or moment['won'] or (number - calm_since) * STEP < CALM:
            continue
        others = near(moment, plain)
        if not any(same(moment, other) for other in others):
            closest = min(others, key=lambda other: sum(abs(moment[key] - other[key]) for key in KEYS))
            yield f'at {moment["at"]} ' + ', '.join(f'{key} {moment[key]} instead of {closest[key]}' for key in KEYS if moment[key] != closest[key])
            return
    if moments[-1]['size'] != 1 or moments[-1]['time scale'] != 1:
        yield f'at the end he is {moments[-1]["size"]} times as large, and time runs {moments[-1]["time scale"]} times as fast'


def cross(crossing):
    """Answers its faults."""
    name, deed, place, after = crossing
    try:
        plain = Plain.run(place.level, '' if deed.awakened else deed.before, deed.hero)
        found = next((number for number, moment in enumerate(plain) if place.when(moment)), None)
        assert found is not None, 'the place is not reached without it'
        begins = max(found + round(after / STEP), 1)
        moments = run(place.level, deed, None if deed.awakened else begins, len(plain) * STEP + LONGER)
        return [f'{name} ({after} s): {fault}' for fault in faults(moments, plain, 0 if deed.awakened else begins)]
    except AssertionError as failure:
        return [f'{name} ({after} s): {failure}']


def wanted(names):
    patterns = ['*/*' if names == 'all' else pattern.strip() for pattern in names.split(';')]
    for place_name, place in PLACES.items():
        for deed_name, deed in DEEDS.items():
            name = f'{deed_name}/{place_name}'
            if any(fnmatch.fnmatch(name, pattern) for pattern in patterns):
                for after in place.after[:1] if deed.awakened else place.after:
                    yield name, deed, place, after


if __name__ == '__main__':
    crossings = list(wanted(os.getenv('CROSSINGS', CHOSEN)))
    with concurrent.futures.ThreadPoolExecutor(int(os.getenv('JOBS', 3))) as games:
        found = [fault for found in games.map(cross, crossings) for fault in found]
    print(f'{len(crossings)} crossings, {len(found)} faults')
    sys.exit('\n'.join(found) or 0)
