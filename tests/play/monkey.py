"""Somebody who has no idea what he is doing, and no patience. Whatever he does, the game must stay whole."""
import collections
import random
import re

from stranger import Stranger

START, TITLE, RUN = 'LoadingGame', 'SelectModePanel', 'GameRunUI'
MENUS = {TITLE, 'Game_LevelPanel', 'RolePropertyPanel', 'WeapPropertyPanel'}
COUNTED = (1, 2, 3, 4, 240, 800, 804, 1000, 1001, 1002, 1003)      # money, energy, stars and props
HOUR, DAY = 3600, 86400
PATIENCE = 12                           # seconds that a show may hide all screens or hold the hero up
STEPS_HOME = 80
LONGEST = 900                           # seconds of a long life under sanitizers; then the program hangs
ONWARD = re.compile(r'btnStart?|btnUnlock|btnRefill|btnMiddle|special\w+|btnAdventure|btnStartGame|level\d+|btnCollect|btnGoOn|btnLeft|btnRight|button1')
CLOSED = ('blue_star', 'btn_grey')      # pictures of a level that he hasn't reached
NONSENSE = re.compile(r'[{}]|\bnan\b|\binf\b|\d{10}')


class Gone(Exception):
    """He has closed the game."""


class Monkey(Stranger):
    """One life of the program. His moves come from `dice` alone; a failure tells the last of them."""

    def __init__(self, dice: random.Random, data, *options):
        self.dice, self.story = dice, collections.deque(maxlen=40)
        super().__init__(data, *options, longest=LONGEST)

    def __exit__(self, kind, failure, _):
        """Never a proper end: he pulls the battery out."""
        self.game.kill()
        try:
            super().__exit__()
            assert kind in (None, Gone), repr(failure)
        except AssertionError as complaint:
            raise AssertionError('\n'.join([*self.story, str(complaint)])) from failure
        return True

    def say(self, command):
        answer = super().say(command)
        if answer is None and command != 'quit':
            assert self.game.wait() == 0, f'the program died of "{command}" with {self.game.returncode}'
            raise Gone
        return answer

    def do(self, command, why=''):
        self.story.append(f'{self.screens()}: {command} {why}')
        return self.say(command)

    def widgets(self):
        return self.say(f'widgets {self.top()}')['widgets'] if self.top() else []

    def buttons(self):
        return [widget for widget in self.widgets() if widget.get('enabled') and abs(widget['at'][1]) < 640]

    def running(self):
        return self.top() == RUN and self.hero()['state'] == 'normal'

    # --- His moves

    def somewhere(self):
        return f'{self.dice.randint(-360, 360)} {self.dice.randint(-640, 640)}'

    def press(self, button, times=1):
        for _ in range(times):
            self.do('tap {} {}'.format(*button['at']), button['path'])

    def press_any(self, times=1):
        if buttons := self.buttons():
            self.press(self.dice.choice(buttons), times)

    def press_twice(self):
        self.press_any(2)

    def press_on(self):
        """What leads on: among all the other buttons he would seldom get as far as a run."""
        if self.running():
            self.dice.choice([self.fall, self.play_well, self.play_well, self.press_any])()
            return self.dice.choice([self.go_back, self.dawdle])()
        if onward := [button for button in self.buttons() if ONWARD.fullmatch(button['name']) and button.get('picture') not in CLOSED]:
            self.press(self.dice.choice(onward))
        self.do('seconds 0.5')

    def hold_and_go_back(self):
        """The button is let go when its screen may be gone."""
        if buttons := self.buttons():
            button = self.dice.choice(buttons)
            self.do('touch down {} {}'.format(*button['at']), button['path'])
            self.go_back()
            self.do('touch up {} {}'.format(*button['at']))

    def go_back(self):
        if self.top() not in (START, TITLE) or self.dice.random() < 0.1:       # there it closes the game
            self.do('key Escape')

    def poke(self):
        self.do(f'tap {self.somewhere()}')

    def swipe(self):
        self.do('swipe ' + self.dice.choice(['left', 'right', 'up', 'down']))

    def drag(self):
        self.do(f'drag {self.somewhere()} {self.somewhere()} 0.1')

    def dawdle(self):
        self.do(f'seconds {self.dice.choice([0.3, 1, 4]) * self.dice.random():.2f}')

    def set_clock(self):
        self.do(f'clock {self.dice.choice([-40 * DAY, -DAY, -HOUR, HOUR, DAY, 40 * DAY])}')

    def fall(self):
        self.do('fall')
        self.dawdle()

    def play_well(self):
        """To the goal, or until the moment before the result shows."""
        hasty = self.dice.random() < 0.5
        self.do('autoplay on')
        for _ in range(self.dice.choice([5, 90])):
            self.say('seconds 1')
            self.follow_guide()
            if self.top() not in (RUN, None) or hasty and self.hero()['goal']['completed']:
                break
        self.do('autoplay off')

    MOVES = {press_any: 18, press_on: 35, press_twice: 8, hold_and_go_back: 3, go_back: 7, poke: 3, swipe: 4, drag: 3, dawdle: 12, set_clock: 1}

    def fool_about(self, moves):
        for move in self.dice.choices(list(self.MOVES), self.MOVES.values(), k=moves):
            move(self)
            self.check()

    def money(self):
        return [self.owned(item) for item in COUNTED[:2]]

    # --- What must hold

    def check(self):
        screens = self.screens()
        assert len(MENUS & set(screens)) + (RUN in screens) <= 1, f'one lies forgotten under another: {screens}'
        for widget in self.widgets():
            assert not NONSENSE.search(widget.get('text', '')), widget
        if self.is_covered():
            self.check_stopped()
        if self.dice.random() < 0.1:
            if MENUS & set(screens):
                self.check_pace()
            assert min(map(self.owned, COUNTED)) >= 0, {item: self.owned(item) for item in COUNTED}
            self.check_alive()

    def is_covered(self):
        return RUN in self.screens()[:-1] and self.hero()['state'] == 'normal'

    def check_stopped(self):
        before = self.hero()
        self.say('seconds 0.05')
        assert not self.is_covered() or self.hero()['at'] == before['at'], f'the run goes on behind {self.top()}'

    def check_pace(self):
        """No pause or slow motion has come along from a run."""
        start = self.say('seconds 0')['time']
        assert self.say('seconds 0.1')['time'] - start > 0.09, 'time is slow in a menu'

    def check_alive(self):
        """Something shows; and if it is the run, it goes on or says what it waits for."""
        def sight():
            return self.top(), self.hero(), self.say('things') if self.hero() else None

        before = sight()
        for _ in range(PATIENCE * 2):
            if self.top() not in (RUN, None):
                return
            self.say('seconds 0.5')
            if self.running() and (sight() != before or self.is_taught()):
                return
        raise AssertionError(f'nothing happens: {self.screens()}, {self.hero()}')

    def is_taught(self):
        return self.reads('滑动') or self.reads('划过') or any(widget['path'].endswith('pointer/ring') for widget in self.widgets())

    def go_home(self):
        """By the back key, and by any button where that doesn't help."""
        for _ in range(STEPS_HOME):
            top = self.top()
            if top == TITLE:
                assert self.screens() == [TITLE] and not self.hero(), f'left over: {self.screens()}, {self.hero()}'
                return
            home = [button for button in self.buttons() if button['name'] == 'btnHome']
            if home:
                self.press(home[0])
            else:
                self.go_back()
            self.say('seconds 0.5')
            if self.top() == top:
                self.dice.choice([self.press_any, self.swipe, self.follow_guide])()
                self.say('seconds 0.5')
        raise AssertionError('no way leads home')
