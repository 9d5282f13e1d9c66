"""A game that was left open over night, and over the levels that open something, looks like one that was started again.

Both go through the same screens and must find the same texts and keys there. A screen that is itself left open over
night must look like one that is opened in the morning. No setting switches anything on.
"""
import datetime
import re
import shutil
import tempfile

from customer import HEROES
from regular import Regular
from visitor import MAP, TITLE

LAST_LEVEL = 8
COMES_WITH = {2: 'btnBattle', 4: 'btnTree', 7: 'btnBoss'}              # level: the key that it brings to the map
ENERGY = 240
START = datetime.datetime(2026, 5, 1, 12)
# Up to the evening of the VIP's last day, and over midnight
STAY, NIGHT = datetime.timedelta(days=6, hours=10), datetime.timedelta(hours=3)
DAY = datetime.timedelta(days=1)
AS_PLAYERS_HAVE_IT = '--set', 'service_params=', '--set', 'payments=grant'
WAYS = {TITLE: 'btnAdventure', HEROES: 'btnStartGame', MAP: None}      # the places, and the key that leads from each to the next
SCREENS = {                             # what opens each screen of a place
    TITLE: ('', 'vip', 'signIn', 'events', 'events, btnLottery', 'gems/btnMore', 'energy/btnMore'),
    HEROES: ('', 'btnWeapon', 'btnSprite'),
    MAP: ('', 'btnCups', 'btnTrain', 'btnSevenDays', 'btnChannel', 'btnBattle', 'btnBoss', 'btnEgg', 'btnEnchant', 'energy/btnMore', 'btnTree'),
}
COUNTDOWN = re.compile(r'\d+:\d+(:\d+)?')


class Owner(Regular):
    def __init__(self, data, now):
        super().__init__(data, 1, *AS_PLAYERS_HAVE_IT, '--date', str(now))
        self.start = now
        self.start_game()

    def now(self):
        return self.start + datetime.timedelta(seconds=int(self.say('frames 1')['time']))

    def leave_open(self, time):
        self.say(f'clock {time.total_seconds():.0f}')
        self.start += time
        self.say('seconds 2')

    def play_first_evening(self):
        """Each key comes with its level."""
        self.to_map()
        for level in range(1, LAST_LEVEL + 1):
            self.say(f'result {level} 1')
            self.reach(MAP)
            for opens, key in COMES_WITH.items():
                assert self.sees(key) == (level >= opens), f'{key} after level {level}'
        for steps in SCREENS[MAP][:-1]:     # with their lessons, which can't be left
            self.open(steps)
            self.reach(MAP)

    def open(self, steps):
        for key in filter(None, steps.split(', ')):
            self.tap(key)
            self.say('seconds 2')

    def look(self, where):
        return {f'{where}: {widget["path"]}': COUNTDOWN.sub('…', widget.get('text', 'a key'))
                for widget in self.widgets() if 'text' in widget or 'enabled' in widget}

    def sleep_before_each_screen(self):
        evening, morning = {}, {}
        for steps in [*filter(None, SCREENS[TITLE]), 'btnAdventure']:
            self.use_up_videos()        # The new day offers others.
            self.open(steps)
            self.leave_open(DAY)
            evening |= self.look(steps)
            self.back_to(TITLE)
            self.open(steps)
            morning |= self.look(steps)
            self.back_to(TITLE)
        return evening, morning

    def look_round(self):
        seen = {}
        for place, leads_on in WAYS.items():
            for steps in SCREENS[place]:
                self.back_to(place)
                self.say('seed 1')      # of offers and advice
                self.open(steps)
                seen |= self.look(steps or place)
            if leads_on:                # The last screen, the tree, can't be left before its long lesson is over.
                self.back_to(place)
                self.tap(leads_on)
        return seen


def compare(one, other, when):
    different = [f'{what}: "{one.get(what)}", but {when} "{other.get(what)}"'
                 for what in dict.fromkeys([*one, *other]) if one.get(what) != other.get(what)]
    assert not different, '\n'.join(different)


with tempfile.TemporaryDirectory() as folder:
    running, copy = f'{folder}/running', f'{folder}/copy'
    with Owner(running, START) as he:
        he.open('vip, btnGet')
        he.back_to(TITLE)
        he.play_first_evening()
        he.leave_open(STAY)
        he.say(f'give {ENERGY} -60')
        he.leave_open(NIGHT)
        he.back_to(TITLE)
        shutil.copytree(running, copy)
        now, left_open = he.now(), he.look_round()
    with Owner(copy, now) as he:
        started_again = he.look_round()
    compare(left_open, started_again, 'after a restart')
    with Owner(f'{folder}/sleeper', START) as he:
        he.open('vip, btnGet, btnGet')  # today's gifts, too
        he.back_to(TITLE)
        compare(*he.sleep_before_each_screen(), 'when it is opened again')
