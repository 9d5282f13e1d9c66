"""A challenger who follows written directions.

Steps are separated by commas. A step is one of:
    btnBuy          a tap on that widget
    =180钻石        a tap on that text
    give 1 500      a command of the driver
    @to_map         a method of Customer; words after it are its arguments
"""
from challenger import FIGHT, HEROES, Challenger
from player import ALL_BUTTONS

RUN, OLDER_MENU, OLDER_HEROES, OLDER_RUN = 'GameRunUI', 'MainMenuPanel', 'UpdatePropertyPanel', 'GameRunPanel'
GROWN_TREE = 1330

# The ways from the start of the program to the usual places
START, ON_HEROES, ON_MAP, IN_OLDER = '@start_game', '@to_heroes', '@to_map', '@to_older'
ON_WEAPONS, ON_PETS = f'{ON_HEROES}, btnWeapon, @back_to WeapPropertyPanel', f'{ON_HEROES}, btnSprite, @back_to UIPetMain'
ON_SHOP, ON_EVENTS, ON_EGGS = f'{START}, gems/btnMore', f'{START}, events', f'{ON_PETS}, rlOpenEgg'
ON_TRAINING, ON_TREE, ON_CUPS = f'{ON_MAP}, btnTrain, seconds 3', f'{ON_MAP}, btnTree, seconds 4', f'{ON_MAP}, btnCups, seconds 2'
ON_CHANNEL, ON_LOBBY = f'{ON_MAP}, btnChannel, seconds 2', f'{START}, @to_lobby'
ON_WHEEL, ON_ONLINE = f'{ON_CHANNEL}, column/row0', f'{ON_MAP}, btnOnline/key'
IN_RUN, IN_OLDER_RUN = '@to_run 4', f'{IN_OLDER}, start_buyhero, @await_screen {OLDER_RUN}, seconds 1'
AT_HOLIDAY_BOSS = f'{ON_MAP}, btnBoss, seconds 10, btnEnter, @await_screen {RUN}, seconds 8'
IN_BATTLE = f'{START}, battle 100 -1 -1 -1, @await_screen {FIGHT}, seconds 8'
ASKING_HELP = f'{AT_HOLIDAY_BOSS}, display angry, seconds 3, BtnQuenthHelp'


def params(*pairs):
    """The setting that makes the local service answer with these parameters."""
    return 'service_params=' + ','.join([ALL_BUTTONS, *pairs])


def options_of(settings):
    return [word for setting in settings for word in ('--set', setting)]


class Customer(Challenger):
    def take(self, steps):
        for step in filter(None, steps.split(', ')):
            if step.startswith('@'):
                method, *arguments = step[1:].split()
                getattr(self, method)(*arguments)
            elif step.startswith('='):
                self.tap_text(step[1:])
            elif ' ' in step or step == 'fall':
                self.say(step)
            else:
                self.tap(step)

    def tap(self, name, then=None):
        try:
            super().tap(name, then)
        except AssertionError as failure:
            buttons = [widget['path'] for widget in self.widgets() if widget.get('enabled')]
            raise AssertionError(f'{failure} He sees {self.screens()}: {buttons}') from None

    def tap_text(self, words):
        self.say('seconds 0.6')
        found = [widget for widget in self.widgets() if words in widget.get('text', '')]
        assert found, f'no "{words}" in {self.texts()}'
        self.tap_at(found[0])

    def maybe(self, name):
        """Taps in the moment in which he sees it: a little later, rewards may lie over it."""
        self.say('seconds 0.6')
        if self.top() and self.sees(name):
            self.say(f'tap {name}')

    def await_screen(self, screen):
        self.wait(lambda: self.top() == screen, 30)

    def to_heroes(self):
        self.start_game()
        self.tap('btnAdventure')
        self.back_to(HEROES)

    def to_map(self):
        self.start_game()
        self.open_map()

    def to_run(self, level):
        self.to_heroes()                # where the first hero becomes his
        self.start(level)
        self.say('seconds 1')

    def to_older(self):
        self.consent()
        self.await_screen(OLDER_MENU)
        self.tap('btnPlay', then=OLDER_HEROES)

    def die(self, screen):
        self.wait(lambda: screen in self.screens(), 30, lambda: self.top() in (RUN, OLDER_RUN) and self.say('fall'))
        self.say('seconds 1')

    def die_for(self, screen):
        """Chance decides which revival is offered; he pays for the other kind until this one comes."""
        def move():
            if self.top() == RUN:
                self.take('fall, seconds 2')
            else:
                self.take('@maybe objAndroidVideoBtn, @maybe button1, seconds 4')
        self.wait(lambda: self.top() == screen, 3, move)

    def fill_until_offer(self):
        self.wait(lambda: self.top() == 'NoticeUI', meanwhile=lambda: self.say('tap btnFill'))
        self.say('seconds 1')

    def reach_goal(self):
        self.say('autoplay on')
        self.wait(lambda: self.hero()['goal']['completed'], 90, self.follow_guide)

    def turn_to(self, words):
        """The shop's page that has them."""
        self.wait(lambda: any(words in widget.get('text', '') and abs(widget['at'][0]) < 360 for widget in self.widgets()),
                  meanwhile=lambda: self.take('btn_Right, seconds 1'))

    def to_cup(self, number):
        cup = f'cup{int(number):02}'
        self.wait(lambda: any(widget['name'] == cup and abs(widget['at'][0]) < 300 for widget in self.widgets()),
                  meanwhile=lambda: (self.tap('BtnNext'), self.say('seconds 1')))

    def spin(self):
        """Without a spin left, the button would take an offer."""
        assert self.texts()['MainObjects/wheel/btnStart/TimeLabel'] != '0'
        self.tap('btnStart')

    def grow_tree(self):
        self.wait(lambda: self.owned(GROWN_TREE), meanwhile=lambda: self.take('toolSpade/pulse/button, seconds 4'))
        self.say('seconds 3')

    def take_weapon(self):
        """Runs until one lies on the road, and through it."""
        def ahead():
            return [thing for thing in self.say('things')['things'] if thing['name'].startswith('WP') and thing['at'][2] > self.hero()['at'][2]]

        def steer():
            if weapons := [weapon for weapon in ahead() if weapon['at'][2] < self.hero()['at'][2] + 70]:
                self.say('autoplay off')
                self.go_to({weapons[0]['lane']})
        self.say('autoplay on')
        self.wait(ahead, 60, self.follow_guide)
        self.wait(lambda: not ahead(), meanwhile=steer)

    def tap_prop(self, place):
        self.say('seconds 1')
        self.follow_guide()
        self.tap_at([widget for widget in self.widgets() if 'rlProps' in widget['path'] and widget.get('enabled')][int(place) - 1])

    def leave_result(self):
        self.wait(lambda: 'Game_LevelPanel' in self.screens(), 3,
                  lambda: self.take('seconds 1, @maybe btnCollect, @maybe btnGoOn, @maybe btnRight, @maybe btnMiddle'))

    def run_partner_levels(self, count):
        """Each as far as its goal; all but the last are left for the map."""
        for left in reversed(range(int(count))):
            self.take(f'give 240 20, @maybe modelLevelTitle, mission/button, btnStar, @await_screen {RUN}, @reach_goal')
            self.take('@leave_result, seconds 3, @back_to Game_LevelPanel' if left else '')

    def collect_all(self):
        for _ in range(8):
            self.say('seconds 1')
            self.maybe('btnCollect')
