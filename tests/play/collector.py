"""A regular who collects what each day gives away, and turns all that he earns into heroes, weapons, pets and training."""
import itertools
import re

from challenger import HEROES
from regular import Regular
from visitor import MAP, TITLE

DIAMONDS, COINS, TICKET = 1, 2, 801
HERO_NAMES = {100: '骑士炎', 101: '忍者岚', 102: '魔女星', 103: '机甲叮', 104: '熊猫团', 105: '龙女珑'}
FAVOURITE, TOP_LEVEL, PETS = 101, 10, range(31, 39)
VALUES = 'Attack', 'Coin', 'Crit', 'ItemTime', 'Score'
TOOLS = {'Spade': 1322, 'Magnifier': 1321, 'Bucket': 1320}
WEAPONS, PET_HOUSE, EGGS, DRAW, TRAINING = 'WeapPropertyPanel', 'UIPetMain', 'OpenEggUI', 'EggRewardUI', 'UIGrowLineMainPanel'
CENTRE, TREE, CUPS = 'ActivityUI', 'ActivityChristmasMainPanel', 'UIPrizeCupMainPanel'
PRICE_LABELS = 'labPrice', 'labPay1'
POCKET_MONEY, POCKET = 0.06, 1000       # the share of his coins that small steps may take after one run, and the most
VIDEOS = 2                              # a day, for their diamonds; he keeps the others for revivals
RESERVE = 2000                          # coins that a large purchase leaves for those


class Collector(Regular):
    """Every errand begins and ends on the map. He reads prices from the buttons, and never taps one that he can't pay."""

    def level(self, item):
        return self.say(f'item {item}')['level']

    def heroes(self):
        return [hero for hero in HERO_NAMES if self.owned(hero)]

    def pets(self):
        return [pet for pet in PETS if self.owned(pet)]

    def runner(self):
        return FAVOURITE if self.owned(FAVOURITE) else min(HERO_NAMES)

    def price(self, button):
        """The currency and the amount on a button, or None if it is absent or names none."""
        parts = [widget for widget in self.widgets() if f'/{button}/' in f'/{widget["path"]}']
        amounts = [int(found[0]) for widget in parts if widget['name'] in PRICE_LABELS and (found := re.match(r'\d+', widget['text']))]
        in_diamonds = any(widget.get('picture') in ('diamond', 'demon') for widget in parts)
        return (DIAMONDS if in_diamonds else COINS, amounts[0]) if amounts else None

    def buy(self, button, reserve=0):
        """Taps the button if he can pay and keep that many coins. It must take what it asks for."""
        currency, amount = self.price(button) or (None, 0)
        if not currency or self.owned(currency) < amount + (reserve if currency == COINS else 0):
            return False
        paid = -self.gains(currency, lambda: self.tap(button), 1.5)
        assert paid == amount, f'{button} asks for {amount} and takes {paid}: {self.screens()}'
        return True

    def take_steps(self, button):
        """One step if he can pay for it at all, and more as far as his pocket money goes."""
        reserve = self.owned(COINS) - min(POCKET_MONEY * self.owned(COINS), POCKET)
        if not self.buy(button):
            return False
        while self.buy(button, reserve):
            pass
        return True

    # Small steps

    def grow(self, turn):
        """Spends pocket money at the first of the three places that has something for him. Answers whether one had."""
        places = [self.forge, self.train, self.raise_pet]
        grew = any(place() for place in places[turn % 3:] + places[:turn % 3])
        self.to_map()
        return grew

    def show_hero(self, hero):
        self.to_heroes()
        for _ in range(len(HERO_NAMES) + 1):
            if self.read('ribbon/labName') == HERO_NAMES[hero]:
                return
            self.tap('btnRight')
        raise AssertionError(f'hero {hero} is not on the hero screen')

    def forge(self):
        """The runner's weapon comes first, and the others' when that is at its best."""
        for hero in sorted(self.heroes(), key=lambda hero: hero != self.runner()):
            self.show_hero(hero)
            self.go('btnWeapon', WEAPONS)
            finished = not self.price('objBtnUpgrade')
            grew = self.take_steps('objBtnUpgrade') | self.enchant()
            self.reach(HEROES)
            if grew or not finished:
                break
        self.show_hero(self.runner())
        return grew

    def enchant(self):
        if not self.sees('enchantEntry'):
            return False
        self.tap('enchantEntry')
        self.say('seconds 1')
        for steps in itertools.count():
            if not self.sees('btnEnchant') or int(self.read('curNumLabel')) < int(self.read('needNumLabel')):
                return steps > 0
            self.tap('btnEnchant')
            self.say('seconds 1.5')

    def train(self):
        """The value that is cheapest now."""
        self.to_map()
        self.go('btnTrain', TRAINING)
        self.say('seconds 2')
        prices = {button: price for value in VALUES if (price := self.price(button := f'{value}/card/UpgradeButtonObj'))}
        grew = bool(prices) and self.take_steps(min(reversed(prices), key=prices.get))
        self.reach(MAP)
        return grew

    def visit_pets(self):
        """Yields with the page of each pet in turn, the runner's own first."""
        self.to_heroes()
        self.go('btnSprite', PET_HOUSE)
        for _ in range(len(PETS) + 1):
            yield
            self.tap('btnNext')
            self.say('seconds 0.5')

    def raise_pet(self):
        if not self.pets():
            return False
        grew = any(self.take_steps('rlUpgradePay') for _ in self.visit_pets())
        self.reach(HEROES)
        return grew

    # Large purchases

    def invest(self):
        """Buys a hero's next level or a new hero, whichever is cheaper, until he can't. Diamonds go into new pets and heroes."""
        while True:
            newcomers = {hero: self.hero_price(hero) for hero in HERO_NAMES if not self.owned(hero)}
            for hero, (currency, _) in newcomers.items():
                if currency == DIAMONDS and len(self.pets()) > 1:
                    self.call_hero(hero)
            amount, hero = min(((amount, hero) for hero, (currency, amount) in newcomers.items() if currency == COINS), default=(float('inf'), None))
            if not (self.raise_hero(self.pupil(), amount) or hero and self.call_hero(hero)):
                break
        self.show_hero(self.runner())
        self.adopt()
        self.to_map()

    def hero_price(self, hero):
        self.show_hero(hero)
        return self.price('btnUnlock')

    def call_hero(self, hero):
        self.show_hero(hero)
        called = self.buy('btnUnlock', RESERVE)
        self.reach(HEROES)
        return called

    def pupil(self):
        """The runner until he is at the top, then the others."""
        return min(self.heroes(), key=lambda hero: (self.level(hero) >= TOP_LEVEL, hero != self.runner()))

    def raise_hero(self, hero, most):
        self.show_hero(hero)
        self.tap('btnShowUpgrade' if self.sees('btnShowUpgrade') else 'btnUpgrade')
        self.say('seconds 1')
        button = 'wakeup' if self.sees('wakeup') else 'btnLevelUp'
        raised = bool(price := self.price(button)) and price[1] <= most and self.buy(button, RESERVE)
        self.go('top/btnBack', HEROES)
        return raised

    def adopt(self):
        for _ in self.visit_pets():
            if self.sees('rlCallPay') and self.call_pet():
                self.reach(PET_HOUSE)
        self.reach(HEROES)

    def call_pet(self):
        """For fragments if he has them all, else for diamonds."""
        have, need = map(int, self.read('labFragmentNums').split('/'))
        if have < need:
            return self.buy('rlCallPay')
        self.tap('rlCallPay')
        return True

    # What each day gives away

    def sign_in(self):
        self.go('btnSevenDays', 'SevenDayLoginPanel')
        self.tap('BtnGetReward')
        self.reach(MAP)

    def spin(self):
        if not self.owned(TICKET):
            return
        self.to_heroes()
        self.go('top/btnBack', TITLE)
        self.go('events', CENTRE)
        self.go('btnLottery', 'LotteryUI')
        while self.owned(TICKET):
            assert self.gains(TICKET, lambda: self.tap('btnStart'), 10) == -1
        self.reach(TITLE)
        self.to_map()

    def try_luck(self):
        """The free turn of the map's own wheel."""
        self.go('btnChannel', 'UIChannelActivityMainPanel')
        self.go('column/row0', 'UIChannelActivityLuckyPanel')
        self.tap('btnStart')
        self.wait(lambda: self.top() == 'UIChannelActivityLuckyGetItemPanel', 15)
        self.reach(MAP)

    def open_eggs(self):
        self.go('btnEgg', EGGS)
        while free := next((path for path, text in self.texts().items() if text == '免费探险'), None):
            self.tap(free.rsplit('/', 1)[0].removesuffix('/face'), then=DRAW)
            self.say('seconds 5')
            self.reach(EGGS, MAP)
        self.reach(MAP)

    def tend_tree(self):
        self.go('btnTree', TREE)
        self.say('seconds 4')
        for name, item in TOOLS.items():
            while self.owned(item) and self.read('LabPowerNum') != '100/100':
                assert self.gains(item, lambda: self.tap(f'tool{name}/pulse/button'), 5) == -1
        if self.read('LabPowerNum') == '100/100':
            self.wait(lambda: self.read('LabPowerNum') == '0/100', meanwhile=lambda: self.tap('btnTree'))
            self.say('seconds 6')
        self.reach(MAP)

    def fetch_cups(self):
        if self.find('btnCups/badge'):
            self.go('btnCups', CUPS)
            self.reach(MAP)

    def watch_videos(self):
        for _ in range(VIDEOS):
            assert self.gains(DIAMONDS, lambda: self.watch('btnVideo')) > 0
            self.reach(MAP)

    def take_online_reward(self):
        if ':' not in (self.read('btnOnline/key/title') or ':'):
            self.go('btnOnline/key', 'Online_Reward_Panel')
            self.tap('btnTake')
            self.reach(MAP)
