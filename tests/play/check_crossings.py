"""Two things at once: whatever a hero does or gets at a special place of the road, the run goes on to its end, and he and his view
are then as they are without it.

A crossing of a deed and a place (crossings.py) is a run of its own. The same level is first played without any deed; that run
tells when the place comes and how everything looks on its road.

CROSSINGS=all plays the whole table; CROSSINGS="giant/fork; pet 35/*" those so named. A failure tells its moment and both values.
"""
import collections
import concurrent.futures
import fnmatch
import itertools
import os
import sys
import tempfile

from crossings import DEEDS, NOTHING, PLACES
from player import Player

CALM = 2                                # seconds after the last effect
LONGEST, LONGER = 240, 120              # seconds of a run without a deed, and how much that may add
OFTEN, SOMETIMES, SELDOM = 0.1, 0.25, 1         # seconds between two looks: to find a place, after a deed, and before it
RETRIES = 8                             # for what is refused, half a second apart
NEAR = 100                              # so far from a spot the road still looks the same
HARMLESS = {'lane change', 'blow', 'prop'}      # effects that change neither view nor pace
MOST_OFF = {'distance': 5, 'above': 5, 'size': 0.01, 'time scale': 0.01}
MOST_OFF_PACE, MOST_OFF_ON_BEND = 0.08, 0.35    # shares
STRENGTH = {100: 9, 101: 5, 102: 5, 103: 5, 104: 5, 105: 5}     # levels of the heroes: not awakened, but for a wing that only revives
MOST_IN_ONE = 40                        # crossings of one process
CHOSEN = 'giant/fork; jump/springboard; jump/bend; giant/crow lesson; pet 35/crow lesson; wing of 103/tree; wing of 103/elder; giant/waves; ' \
    'hero 101 weapon 2 skill 2/waves; death/tree; mech/pet lesson; super skill/escort; giant/exit door; away/toad'


class Runner(Player):
    """Plays run after run, and looks at each ten times a second."""

    def __init__(self, data):
        super().__init__(data)
        self.say('drawing off')
        self.say('autoplay on')
        for hero, level in STRENGTH.items():
            self.say(f'upgrade {hero} {level}')

    def run(self, level, deed=NOTHING, begins=None, longest=LONGEST):
        """All moments of a run, with the deed after so many seconds."""
        self.moments, self.passed, self.attended = [], 0, 0
        for command in filter(None, ['seed 1', *deed.before.split(', '), f'level {level} {deed.hero}']):
            assert self.say(command) == {'ok': True}, command
        while begins and self.passed < begins - OFTEN / 2:
            self.look(min(SELDOM, begins - self.passed))
        self.do(deed)
        while self.passed < longest and not self.over():
            self.look(SOMETIMES if begins else OFTEN)
        return self.moments

    def look(self, seconds):
        self.say(f'seconds {seconds:.2f}')
        self.passed += seconds
        self.moments.append({**self.say('view'), 'after': self.passed})
        if self.passed > self.attended + SELDOM - OFTEN / 2:
            self.attended = self.passed
            if self.moments[-1]['speed'] == 0 or 'pause' in self.moments[-1]['holds']:
                self.attend()

    def top(self):
        return next((name for name in reversed(self.say('screens')['screens']) if name != 'AlertTip'), 'GameRunUI')

    def over(self):
        return self.moments and 'win' in self.moments[-1]['holds'] and self.top() != 'GameRunUI'

    def attend(self):
        """Answers what holds the run: a death, a screen, a lesson."""
        if 'death' in self.moments[-1]['holds']:
            self.say('seconds 3')
            self.say('revive')
        elif (top := self.top()) in CLOSES:
            self.say(CLOSES[top])
        else:
            self.follow_guide()

    def may(self, command):
        key = command.removeprefix('tap ')
        if key != command and not any(widget['name'] == key for widget in self.say('widgets')['widgets']):
            return False                # the display's keys go when the run is won
        return self.say(command).get('ok', True)

    def do(self, deed):
        for command in filter(None, deed.does.split(', ')):
            for _ in range(RETRIES):
                if self.may(command.replace('LANE', str(self.moments[-1]['lane']))):
                    break
                self.look(0.5)


CLOSES = {'GamePauseUI': 'tap btnContinue', 'NewYearActivityHelpPanel': 'tap btnClose'}


def steps(moment):
    """His speed for each unit of his pace: 1 on a straight road, 0 where he stands. On a bend it depends on his lane."""
    return moment['speed'] / moment['pace']


def same(moment, other):
    on_bend = 0.1 < abs(steps(other) - 1) < 0.5
    return (all(abs(moment[key] - other[key]) <= most for key, most in MOST_OFF.items())
            and abs(moment['pace'] - other['pace']) <= MOST_OFF_PACE * other['pace']
            and abs(steps(moment) - steps(other)) <= (MOST_OFF_ON_BEND if on_bend else MOST_OFF_PACE))


def calm(moments, begins=0):
    """Those in which nothing has been going on for a while. A won run hurries to its door."""
    busy = begins
    for moment in moments:
        if set(moment['effects']) - HARMLESS or {'pause', 'death', 'boss'} & set(moment['holds']) or not moment['grounded']:
            busy = moment['after']
        if moment['after'] - busy >= CALM and not moment['won']:
            yield moment


def difference(moment, plain):
    """From all calm moments of a run without a deed on that stretch of road; empty if one is the same, or there is none."""
    others = [other for other in plain if other['road'] == moment['road'] and abs(other['along'] - moment['along']) < NEAR]
    if not others or any(same(moment, other) for other in others):
        return ''
    keys = *MOST_OFF, 'speed', 'pace'
    closest = min(others, key=lambda other: sum(abs(moment[key] - other[key]) for key in keys))
    return f'at {moment["at"]} on {moment["road"]}: ' + ', '.join(f'{key} {moment[key]} instead of {closest[key]}' for key in keys
                                                                 if moment[key] != closest[key])


def faults(moments, plain, begins, ends):
    """Of one run, in words."""
    last = moments[-1]
    if not ends:
        yield f'the run never ends: at {last["at"]}, speed {last["speed"]}, held by {last["holds"]}, doing {last["effects"]}'
    elif last['size'] != 1 or last['time scale'] != 1:
        yield f'he wins {last["size"]} times as large, and time runs {last["time scale"]} times as fast'
    usual = list(calm(plain))
    yield from itertools.islice(filter(None, (difference(moment, usual) for moment in calm(moments, begins))), 1)


def play(level, crossings):
    """Answers the faults of crossings on one level, in one process, and what that complains about."""
    found = []
    try:
        cross(level, crossings, found)
    except AssertionError as failure:
        found.append(f'level {level}, {crossings[0].name} to {crossings[-1].name}: {failure}')
    return found


def cross(level, crossings, found):
    with tempfile.TemporaryDirectory() as data, Runner(data) as runner:
        for _ in range(1 if crossings[0].place.first else 2):           # what is told or taught only once is over in the second
            plain = runner.run(level)
        if not runner.over():
            raise AssertionError(f'it never ends by itself: {plain[-1]}')
        for crossing in crossings:
            begins = max(next(moment['after'] for moment in plain if crossing.place.when(moment)) + crossing.after, OFTEN)
            if crossing.place.first:
                with tempfile.TemporaryDirectory() as again, Runner(again) as newcomer:
                    moments, ends = newcomer.run(level, crossing.deed, begins, plain[-1]['after'] + LONGER), newcomer.over()
            else:
                moments, ends = runner.run(level, crossing.deed, begins, plain[-1]['after'] + LONGER), runner.over()
            found += [f'{crossing.name}, {crossing.after} s: {fault}' for fault in faults(moments, plain, begins, ends)]


Crossing = collections.namedtuple('Crossing', 'name deed place after')


def crossings_of(names):
    patterns = ['*' if names == 'all' else name.strip() for name in names.split(';')]
    for where, place in PLACES.items():
        for number, (what, deed) in enumerate(DEEDS.items()):
            if any(fnmatch.fnmatch(f'{what}/{where}', pattern) for pattern in patterns):
                for after in place.after if deed.thorough else [place.after[number % len(place.after)]]:
                    yield Crossing(f'{what}/{where}', deed, place, after)


def processes(crossings):
    """Levels with some of their crossings. Pets and awakened heroes stay with the player, so others aren't played after them."""
    groups = collections.defaultdict(list)
    for crossing in crossings:
        groups[crossing.place.level, crossing.place.first, bool(crossing.deed.before)].append(crossing)
    for (level, *_), group in sorted(groups.items(), key=lambda item: item[0][1]):
        for first in range(0, len(group), MOST_IN_ONE):
            yield level, group[first:first + MOST_IN_ONE]


if __name__ == '__main__':
    wanted = list(crossings_of(os.getenv('CROSSINGS', CHOSEN)))
    with concurrent.futures.ThreadPoolExecutor(int(os.getenv('JOBS', 3))) as games:
        found = []
        for some in games.map(lambda process: play(*process), processes(wanted)):
            print(*some, sep='\n', end='\n' if some else '', flush=True)
            found += some
    print(f'{len(wanted)} crossings, {len(found)} faults')
    sys.exit(bool(found))
