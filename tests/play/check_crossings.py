"""Two things at once: whatever a hero does or gets at a special place of the road, the run goes on to its end, and he and his view
are then as they are without it.

A crossing of a deed and a place (crossings.py) is a run of its own. The same level is first played without any deed; that run
tells when the place comes, and how a running hero is seen. The road is drawn anew in each run, so only what holds on any road is
compared.

CROSSINGS=all plays the whole table; CROSSINGS="giant/fork; pet 35/*" those so named. A failure tells its moment and both values.
"""
import collections
import concurrent.futures
import contextlib
import fnmatch
import os
import sys
import tempfile

from crossings import DEEDS, NOTHING, PLACES
from player import Player

CALM = 2                                # seconds after the last effect
LONGEST, LONGER = 240, 120              # seconds of a run without a deed, and how much that may add
ENDLESS = 40, 25                        # the same where no run ends: there he only has to run on
OFTEN, SOMETIMES, SELDOM = 0.1, 0.25, 1         # seconds between two looks: to find a place, after a deed, and before it
ALONE = 1.5                             # seconds before a deed in which nobody steers, where that matters
STEP, JUMP = 0.02, 2.5                  # the same while he jumps, and for how long
TAKE_OFF, MOST_FALL = 10, 5             # steps after a swipe in which he may jump; units from one step to the next
RETRIES = 60                            # for what is refused, half a second apart: a lesson or a whole transformation may be in its way
LONGEST_EFFECT = 15                     # seconds
LASTING = 3                             # looks in a row that differ: a short halt may have come between two looks
HARMLESS = {'lane change', 'blow', 'prop'}      # effects that change neither view nor pace
STANDS = {'stop'}                       # what holds him for a whole fight, in which all is calm
MOST_OFF, MOST_OFF_AT_STOP = 1.5, 4     # units; a camera that is held stays where it just was
MOST_OFF_PACE = 0.08                    # a share
SAME_STOP = 5                           # units between two who stand at the same one
STRENGTH = {100: 9, 101: 5, 102: 5, 103: 5, 104: 5, 105: 5}     # levels of the heroes: not awakened, but for a wing that only revives
MOST_IN_ONE = 40                        # crossings of one process
CHOSEN = 'giant/fork; jump/springboard; jump/bend; giant/crow lesson; pet 35/crow lesson; wing of 103/tree; wing of 103/elder; giant/waves; ' \
    'hero 101 weapon 2 skill 2/waves; death/tree; mech/pet lesson; super skill/escort; giant/exit door; away/toad; death/lesson of lanes; death/waves'


class Runner(Player):
    """Plays run after run, and looks at each several times a second."""

    def __init__(self, data):
        super().__init__(data)
        self.say('drawing off')
        self.say('autoplay on')
        for hero, level in STRENGTH.items():
            self.say(f'upgrade {hero} {level}')

    def run(self, level, crossing=None, begins=None, longest=LONGEST):
        """All moments of a run, with the deed after so many seconds."""
        self.moments, self.jump, self.passed, self.attended, self.refused = [], [], 0, 0, ''
        deed = crossing.deed if crossing else NOTHING
        for command in filter(None, [*deed.before.split(', '), 'seed 1', f'level {level} {deed.hero}']):
            assert self.say(command) == {'ok': True}, command
        if crossing:
            self.reach(begins, crossing)
            self.do(deed)
            if deed is DEEDS['jump'] and not crossing.place.first:
                self.watch()
            self.say('autoplay on')
        while self.passed < longest and not self.over():
            self.look(SOMETIMES if crossing else OFTEN)
        self.ends = self.over() or (level == 'endless' and self.moments[-1]['speed'] > 0)
        return self.moments

    def reach(self, begins, crossing):
        """The moment of the deed. Where he has to learn or touch something, nobody steers him past it."""
        place = crossing.place
        early = ALONE if place.waits or place.lays else 0
        while self.passed < begins - early - OFTEN / 2:
            self.look(min(SELDOM, begins - early - self.passed))
        if early:
            self.say('autoplay off')
            if place.lays:
                now = self.say('view')
                self.say(f'lay {place.lays} {now["lane"]} {now["pace"] * (early - crossing.after):.0f}')
            self.look(early)

    def look(self, seconds):
        self.say(f'seconds {seconds:.2f}')
        self.passed += seconds
        self.moments.append({**self.say('view'), 'after': self.passed})
        if self.passed > self.attended + SELDOM - OFTEN / 2:
            self.attended = self.passed
            if self.moments[-1]['speed'] == 0 or 'pause' in self.moments[-1]['holds']:
                self.attend()

    def watch(self):
        """His jump, step by step and without another."""
        self.say('autoplay off')
        for _ in range(round(JUMP / STEP)):
            self.say(f'seconds {STEP}')
            self.jump.append(self.say('view'))
        self.passed += JUMP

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
        """Whether the run accepts it. The display hides the pet's key now and then, or answers with a tip."""
        key = command.removeprefix('tap ')
        if key == command:
            return self.say(command).get('ok', True)
        if not any(widget['name'] == key for widget in self.say('widgets')['widgets']):
            return False
        try:
            self.say(command)
        except AssertionError:          # a lesson covers it
            return False
        self.say('frames 2')
        return 'skill' in self.say('view')['effects']

    def do(self, deed):
        for command in filter(None, deed.does.split(', ')):
            for _ in range(RETRIES):
                now = self.say('view')
                if now['won'] or self.may(command.replace('LANE', str(now['lane']))):
                    break               # a won run refuses nearly everything
                self.say('autoplay on')
                self.look(0.5)
            else:
                self.refused = command


CLOSES = {'GamePauseUI': 'tap btnContinue', 'NewYearActivityHelpPanel': 'tap btnClose'}


def calm(moments, begins=0):
    """Those in which nothing has been going on for a while, neither by him nor by the road. A won run hurries to its door."""
    busy, before = begins, None
    for moment in moments[next((number for number, moment in enumerate(moments) if moment['after'] >= begins), 0):]:
        there = moment['distance there'], moment['above there'], moment['speed'] == 0
        if (set(moment['effects']) - HARMLESS or set(moment['holds']) - STANDS or moment['bent'] or not moment['grounded'] or there != before):
            busy = moment['after']
        before = there
        if moment['after'] - busy >= CALM and not moment['won']:
            yield moment


def seen(moment):
    """How far the camera is from where zone and place want it: it trails him by his pace, and looks at his head."""
    return moment['distance'] - moment['distance there'], moment['above'] - moment['above there']


def difference(moment, plain):
    """Of a calm moment from all those of a run without a deed; empty if one of them is the same."""
    if moment['size'] != 1 or moment['time scale'] != 1:
        return 'he is {size} times as large, and time runs {time scale} times as fast'.format(**moment)
    if moment['locks lanes'] or (moment['speed'] > 0 and moment['holds camera']):
        return 'his lanes are still locked by {locks lanes}, the camera is held by {holds camera}'.format(**moment)
    others = [other for other in plain if (other['speed'] == 0) == (moment['speed'] == 0)]
    most = MOST_OFF
    if moment['speed'] == 0:
        most = MOST_OFF_AT_STOP
        others = [other for other in others if abs(other['at'] - moment['at']) < SAME_STOP]
        if not others:
            return 'he stands where nothing holds him'
    elif abs(moment['speed'] / moment['pace'] - 1) > MOST_OFF_PACE:
        return 'he runs at {speed} instead of {pace}'.format(**moment)
    views = {tuple(round(value) for value in seen(other)) for other in others}
    if views and not any(abs(a - c) <= most and abs(b - d) <= most for a, b in [seen(moment)] for c, d in views):
        return f'his camera is off by {seen(moment)} instead of {views}'
    return ''


def faults_of_jump(steps):
    """He leaves the ground by his jump and by springboards only; he falls no faster than from a jump, and doesn't falter."""
    for number, (before, step, after) in enumerate(zip(steps, steps[1:], steps[2:])):
        if step['speed'] == 0 < min(before['speed'], after['speed']):
            yield f'he stands for a step at {step["at"]}'
        if step['height'] - after['height'] > MOST_FALL and 'springboard' not in after['effects']:
            yield f'he drops from {step["height"]} to {after["height"]} at {step["at"]}'
        if number > TAKE_OFF and before['height'] >= step['height'] < after['height'] and 'springboard' not in after['effects']:
            yield f'he is thrown up at {step["at"]}'


def never_ending(moments, begins):
    """What has gone on for so long when the run is won that nothing else would have ended it."""
    under_way = [moment for moment in moments if moment['after'] >= begins and not moment['won']]
    if not under_way or under_way[-1]['after'] - begins < LONGEST_EFFECT:
        return set()
    last = [moment for moment in under_way if moment['after'] >= under_way[-1]['after'] - LONGEST_EFFECT]
    return set.intersection(*({*moment['effects'], *moment['holds'], *moment['locks lanes']} for moment in last)) - HARMLESS - STANDS


def faults(runner, plain, begins):
    """Of one run, in words."""
    last = runner.moments[-1]
    if runner.refused:
        yield f'the run refuses "{runner.refused}"'
    if not runner.ends:
        yield f'the run never ends: at {last["at"]}, speed {last["speed"]}, held by {last["holds"]}, doing {last["effects"]}'
    elif last['size'] != 1 or last['time scale'] != 1:
        yield f'he wins {last["size"]} times as large, and time runs {last["time scale"]} times as fast'
    if endless := never_ending(runner.moments, begins):
        yield f'only his win ends {endless}'
    usual, off = list(calm(plain)), 0
    for moment in calm(runner.moments, begins):
        fault = difference(moment, usual)
        off = off + 1 if fault else 0
        if off == LASTING:
            yield f'at {moment["at"]} on {moment["road"]}, after {moment["after"]:.1f} s: {fault}'
            break
    yield from list(faults_of_jump(runner.jump))[:1]


def play(level, crossings):
    """Answers the faults of crossings on one level, in one process, and what that complains about."""
    found = []
    try:
        cross(level, crossings, found)
    except AssertionError as failure:
        found.append(f'level {level}, {crossings[0].name} to {crossings[-1].name}: {failure}')
    return found


def cross(level, crossings, found):
    first, endless = crossings[0].place.first, level == 'endless'
    with tempfile.TemporaryDirectory() as data, Runner(data) as runner:
        for _ in range(1 if first else 2):              # what is told or taught only once is over in the second
            plain = runner.run(level, longest=ENDLESS[0] if endless else LONGEST)
        if not runner.ends:
            raise AssertionError(f'it never ends by itself: {plain[-1]}')
        for crossing in crossings:
            begins = max(next(moment['after'] for moment in plain if crossing.place.when(moment)) + crossing.after, OFTEN)
            longest = begins + ENDLESS[1] if endless else plain[-1]['after'] + LONGER
            with tempfile.TemporaryDirectory() as again, Runner(again) if first else contextlib.nullcontext(runner) as player:
                player.run(level, crossing, begins, longest)
                found += [f'{crossing.name}, {crossing.after} s: {fault}' for fault in faults(player, plain, begins)]


Crossing = collections.namedtuple('Crossing', 'name deed place after')


def crossings_of(names):
    """Each deed crosses one place of each kind, and a thorough one all places. They take turns with a place's moments."""
    patterns = ['*' if names == 'all' else name.strip() for name in names.split(';')]
    for kind, places in PLACES.items():
        for number, (what, deed) in enumerate(DEEDS.items()):
            for turn, (where, place) in enumerate(places.items()):
                asked = any(fnmatch.fnmatch(f'{what}/{where}', pattern) for pattern in patterns)
                if asked and (names != 'all' or deed.thorough or turn == number % len(places)):
                    moments = place.after if names != 'all' or (deed.thorough and kind == 'road') else [place.after[number % len(place.after)]]
                    yield from (Crossing(f'{what}/{where}', deed, place, after) for after in moments)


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
