"""Whoever is chosen, in whatever way, is the same hero on every page and in the run, also after a restart."""
import re
import tempfile

from challenger import HEROES, LOBBY
from customer import RUN, Customer
from player import FIRST_HERO
from visitor import MAP, TITLE

COINS, NINJA, WITCH, ROBOT = 2, 101, 102, 103
WEAPONS, TRAINING, PROMPT = 'WeapPropertyPanel', 'UIGrowLineMainPanel', 'NoteUpgradeUI'
GIFT_LEVEL = 20                         # it brings the witch


class Chooser(Customer):
    def figures(self):
        """The heroes whom he sees as figures, by their weapons or on the map's pin."""
        shown = ' '.join(name for kind in ('heroes/hero', 'weapons/weapon') for name in self.say(f'models {kind}')['models'])
        pins = [widget['picture'] for widget in self.widgets() if widget['path'].endswith('pin/bob/face')]
        return {int(hero) for hero in re.findall(r'\bhero(\d+)', ' '.join([shown, *pins]))} | {
            FIRST_HERO - 1 + int(number) for number in re.findall(r'weapon(\d+)_', shown)}

    def meet(self, hero, page):
        self.wait(lambda: self.top() == page)
        self.say('seconds 1')
        assert self.figures() == {hero}, f'{page} shows {self.figures()} in place of {hero}'

    def leave_training(self):
        """Past the lesson of the first visit, which points at what to tap."""
        def leave():
            if ring := self.find('/ring'):
                self.tap_at(ring)
            else:
                self.say('key Escape')
            self.say('seconds 1')
        self.wait(lambda: self.top() == MAP, meanwhile=leave)

    def look_around(self, hero, level):
        self.meet(hero, TITLE)
        self.tap('btnAdventure')
        self.back_to(HEROES)
        self.meet(hero, HEROES)
        self.tap('btnWeapon')
        self.back_to(WEAPONS)
        self.meet(hero, WEAPONS)
        self.back_to(TITLE)
        self.open_map()
        self.meet(hero, MAP)
        self.tap('btnTrain')
        self.meet(hero, TRAINING)
        self.leave_training()
        self.to_lobby()
        self.meet(hero, LOBBY)
        self.back_to(MAP)
        self.say(f'entry {level}')
        self.tap('btnStar')
        self.meet(hero, PROMPT)         # for his own weapon
        self.tap('button1')
        self.meet(hero, RUN)

    def buy_ninja(self):
        self.say(f'give {COINS} 60000')
        self.tap('btnAdventure')
        self.back_to(HEROES)
        self.tap('btnRight')
        self.tap('btnUnlock')
        self.back_to(TITLE)

    def select_robot(self):
        """He owned him already, and walks past the witch, who isn't his."""
        self.say(f'give {ROBOT} 1')
        self.tap('btnAdventure')
        self.back_to(HEROES)
        self.tap('btnRight')
        self.tap('btnRight')
        self.back_to(TITLE)

    def win_witch(self):
        """The gift leads to her page, which gives her a level first. She is a beginner, and doesn't take his place."""
        self.open_map()
        self.say(f'result {GIFT_LEVEL} 1')
        self.wait(lambda: self.top() == HEROES, 60, lambda: self.take('seconds 1, @maybe btnCollect, @maybe btnRight'))
        self.meet(WITCH, HEROES)
        self.tap('btnLevelUp')
        self.back_to(MAP)

    def win_battle(self):
        """It lends him a second hero, and ends on the hero screen."""
        self.to_lobby()
        self.follow_lobby_guide()
        self.win()
        self.open_chest()
        self.leave_after_win()
        self.decline_offers(HEROES)


with tempfile.TemporaryDirectory() as data:
    ways = (NINJA, Chooser.buy_ninja), (ROBOT, Chooser.select_robot), (ROBOT, Chooser.win_witch), (ROBOT, Chooser.win_battle)
    for level, (hero, choose) in enumerate(ways, 21):
        with Chooser(data) as he:
            he.say('drawing off')
            he.start_game()
            choose(he)
            he.meet(hero, he.top())
        with Chooser(data) as he:
            he.say('drawing off')
            he.start_game()
            he.say('testing unlockLevelTo 25')
            he.look_around(hero, level)
