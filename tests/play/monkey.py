"""Somebody who has no idea what he is doing, and no patience. Whatever he does, the game must stay whole."""
import collections
import random
import re

from challenger import FIGHT, HEROES, LOBBY, MAP
from customer import OLDER_HEROES, OLDER_MENU, OLDER_RUN, RUN, Customer

START, TITLE = 'LoadingGame', 'SelectModePanel'
WEAPONS = 'WeapPropertyPanel'
MENUS = {TITLE, MAP, HEROES, WEAPONS}
PARTNERS = {'edition=hollin', 'edition=yarrow'}
MONEY = ('item 1', 'older currency 1'), ('item 2', 'older currency 0')      # diamonds and coins, in today's purse and in the older one
HOUR, DAY = 3600, 86400
PATIENCE = 12                           # seconds that a show may hide all screens or hold the hero up
STEPS_HOME = 80
ONWARD = re.compile(r'btnStart?|btnUnlock|btnRefill|btnMiddle|special\w+|btnAdventure|btnStartGame|level\d+|btnCollect|btnGoOn|btnLeft|btnRight|button1'
                    r'|btnSure|btnChallenge|btnBox|btnTake|btnAgain|btnContinue')
LEAVING = re.compile(r'btn(Close|Back|Home|Cancel|Exit|Quit)\w*')
CLOSED = ('blue_star', 'btn_grey')      # pictures of a level that he hasn't reached
EXPECTED = '广告未正常播放|neither http nor https'     # an advert may fail, and platform=test is given no web server
NONSENSE = re.compile(r'[{}]|\bnan\b|\binf\b|\d{10}|[xX×]-\d')


class Gone(Exception):
    """He has closed the game."""


class Monkey(Customer):
    """One life of the program. His moves come from `dice` alone; a failure tells the last of them."""

    HOME = TITLE
    seen = collections.Counter()        # in how many lives each screen was on top

    def __init__(self, dice: random.Random, data, *options, program=None, expected=EXPECTED):
        self.dice, self.story = dice, collections.deque(maxlen=40)
        self.pressed, self.met = collections.Counter(), set()
        self.has_partner_page = bool(PARTNERS & set(options))
        self.command = (program or self.command[0], *self.command[1:])
        super().__init__(data, *options, expected=expected)

    def __exit__(self, kind, failure, _):
        """Never a proper end: he pulls the battery out."""
        self.game.kill()
        self.seen.update(self.met)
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

    def screens(self):
        screens = super().screens()
        self.met.update(screens[-1:])
        return screens

    def buttons(self):
        return [widget for widget in self.widgets() if widget.get('enabled') and abs(widget['at'][1]) < 640]

    def open_map(self):
        """With his settings, a pack may be pushed at him on the hero screen."""
        self.take(f'btnAdventure, @back_to {HEROES}, btnStartGame, seconds 15, @back_to {MAP}')

    def running(self):
        return self.top() == RUN and self.hero()['state'] == 'normal'

    # --- His moves

    def somewhere(self):
        return f'{self.dice.randint(-360, 360)} {self.dice.randint(-640, 640)}'

    def press(self, button, times=1):
        self.pressed[self.top(), button['path']] += 1
        for _ in range(times):
            self.do('tap {} {}'.format(*button['at']), button['path'])

    def press_any(self, times=1):
        if buttons := self.buttons():
            self.press(self.dice.choice(buttons), times)

    def press_new(self):
        """What he has pressed least, and the way out last: that leads him deep into the menus."""
        top = self.top()
        if buttons := self.buttons():
            self.press(min(buttons, key=lambda button: self.pressed[top, button['path']] + self.dice.random()
                           + bool(LEAVING.fullmatch(button['name'])) / 2))
        self.do('seconds 0.4')

    def press_twice(self):
        self.press_any(2)

    def press_on(self):
        """What leads on: among all the other buttons he would seldom get as far as a run."""
        if self.running():
            self.dice.choice([self.fall, self.play_well, self.play_well, self.press_any])()
            return self.dice.choice([self.go_back, self.dawdle])()
        if self.top() == FIGHT:
            return self.dice.choice([self.fight_well, self.stand_by, self.go_back])()
        if ring := self.top() == LOBBY and self.find('/ring'):
            self.press(ring)
        elif onward := [button for button in self.buttons() if ONWARD.fullmatch(button['name']) and button.get('picture') not in CLOSED]:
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
        if self.top() not in (START, self.HOME) or self.dice.random() < 0.1:       # there it leads out of the game
            self.do('key Escape')

    def poke(self):
        self.do(f'tap {self.somewhere()}')

    def swipe(self):
        self.do('swipe ' + self.dice.choice(['left', 'right', 'up', 'down']))

    def drag(self):
        self.do(f'drag {self.somewhere()} {self.somewhere()} 0.1')

    def dawdle(self):
        self.do(f'seconds {self.dice.choice([0.3, 1, 4]) * self.dice.random():.2f}')

    def look_away(self):
        self.do('away')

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

    def fight_well(self):
        self.story.append('fights')
        for _ in range(self.dice.choice([20, 200])):
            if self.top() != FIGHT:
                break
            self.attack()
            self.say('seconds 0.1')

    def stand_by(self):
        self.do(f'seconds {self.dice.randint(3, 15)}')

    MOVES = {press_any: 10, press_new: 20, press_on: 25, press_twice: 8, hold_and_go_back: 3, go_back: 7, poke: 3, swipe: 3, drag: 3, dawdle: 10,
             look_away: 3, set_clock: 2}

    def fool_about(self, moves):
        for move in self.dice.choices(list(self.MOVES), self.MOVES.values(), k=moves):
            move(self)
            self.check()

    def look_around(self, moves):
        """Tries the buttons of the screen that he has just come to."""
        for _ in range(moves):
            self.dice.choice([self.press_new, self.press_new, self.press_twice, self.dawdle])()
            self.check()

    def money(self):
        """All diamonds and all coins: the older menus lend theirs to the activity centre."""
        belongings = self.say('belongings')
        return [sum(int(str(belongings[purse]).split()[0]) for purse in purses) for purses in MONEY]

    # --- What must hold

    def check(self):
        screens = self.screens()
        menus = MENUS - {MAP} if self.has_partner_page and WEAPONS in screens else MENUS      # The weapons open over that page.
        assert len(menus & set(screens)) + (RUN in screens) + (FIGHT in screens) <= 1, f'one lies forgotten under another: {screens}'
        for widget in self.widgets():
            assert not NONSENSE.search(widget.get('text', '')), widget
        if self.is_covered():
            self.check_stopped()
        if FIGHT in screens[:-1]:
            self.check_fight_stopped()
        if self.dice.random() < 0.1:
            if MENUS & set(screens):
                self.check_pace()
            self.check_counts()
            self.check_alive()

    def check_counts(self):
        debts = {name: count for name, count in self.say('belongings').items() if str(count).startswith('-')}
        assert not debts, debts
        assert not any(path.endswith('/amount') and text.startswith('-') for path, text in self.texts().items()), self.texts()

    def is_covered(self):
        return RUN in self.screens()[:-1] and self.hero()['state'] == 'normal'

    def check_stopped(self):
        before = self.hero()
        self.say('seconds 0.05')
        assert not self.is_covered() or self.hero()['at'] == before['at'], f'the run goes on behind {self.top()}'

    def check_fight_stopped(self):
        before = self.say('fight')
        self.say('seconds 0.5')
        assert before.get('ended') or FIGHT not in self.screens()[:-1] or self.say('fight') == before, f'the fight goes on behind {self.top()}'

    def check_pace(self):
        """No pause or slow motion has come along from a run."""
        start = self.say('seconds 0')['time']
        self.say('seconds 0.1')
        assert self.say('seconds 0')['time'] - start > 0.09, 'time is slow in a menu'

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
        """In words, or by a finger that taps or strikes."""
        return self.reads('滑动') or self.reads('划过') or any(widget['path'].endswith(('pointer/ring', 'point/ring')) for widget in self.widgets())

    def agree(self):
        """The game starts now, or with his next try."""
        for name in ('btnStart', 'toggle'):
            if button := self.find(name):
                self.press(button)

    def go_home(self):
        """By the back key, and by any button where that doesn't help."""
        self.pressed.clear()
        top = None
        for _ in range(STEPS_HOME):
            before, top = top, self.top()       # The key may also open a question and close it in turn.
            if top == self.HOME:
                assert self.screens() == [self.HOME] and not self.hero(), f'left over: {self.screens()}, {self.hero()}'
                return
            home = [button for button in self.buttons() if button['name'] in ('btnHome', 'btnMenu', 'btnLeave')]
            if home:
                self.press(home[0])
            elif top == START:                  # He would tick the terms and untick them again.
                self.agree()
            else:
                self.go_back()
            self.say('seconds 0.5')
            if self.top() in (top, before) and self.dice.random() < 0.7:    # Else he could reopen for ever what the key has closed.
                self.dice.choice([self.press_on] if top in (LOBBY, FIGHT) else [self.press_new, self.press_new, self.swipe, self.follow_guide])()
                self.say('seconds 0.5')
        raise AssertionError('no way leads home')


class OlderMonkey(Monkey):
    """He plays with menus=older."""

    HOME = OLDER_MENU

    def press_on(self):
        if self.top() == OLDER_RUN and self.hero()['state'] == 'normal':
            self.dice.choice([self.fall, self.run_well, self.press_any])()
        elif self.top() in (OLDER_MENU, OLDER_HEROES):
            self.do('tap btnPlay' if self.top() == OLDER_MENU else 'tap start_buyhero')
        else:
            self.dice.choice([self.press_any, self.go_back])()
        self.do('seconds 0.5')

    def run_well(self):
        self.do('autoplay on')
        self.do(f'seconds {self.dice.randint(3, 30)}')
        self.do('autoplay off')

    def go_back(self):
        if self.top() != OLDER_MENU:
            self.do('key Escape')

    MOVES = {Monkey.press_any: 15, Monkey.press_new: 20, press_on: 30, Monkey.press_twice: 10, Monkey.hold_and_go_back: 3, go_back: 7, Monkey.poke: 3,
             Monkey.dawdle: 12, Monkey.look_away: 2, Monkey.set_clock: 1}

    def check(self):
        screens = self.screens()
        assert len({OLDER_MENU, OLDER_HEROES, OLDER_RUN} & set(screens)) <= 1, f'one lies forgotten under another: {screens}'
        assert not any(NONSENSE.search(widget.get('text', '')) for widget in self.widgets()), self.texts()
        if OLDER_RUN in screens[:-1] and self.hero()['state'] == 'normal':
            before = self.hero()['at']
            self.say('seconds 0.05')
            assert OLDER_RUN not in self.screens()[:-1] or self.hero()['at'] == before, f'the run goes on behind {self.top()}'
        if self.dice.random() < 0.1:
            self.check_counts()
        self.wait(self.top, PATIENCE)
