"""A stranger who comes for the activities. Offers that the game pushes at him, he declines."""
from stranger import Stranger

TITLE, MAP, REWARD = 'SelectModePanel', 'Game_LevelPanel', 'LevelOverRewardUI'


class Visitor(Stranger):
    def sees(self, name):
        return any(widget['name'] == name for widget in self.say(f'widgets {self.top()}')['widgets'])

    def back_to(self, screen):
        """Closes what lies in front of that screen."""
        for _ in range(12):
            self.say('seconds 1')
            if self.top() == screen:
                return
            if self.sees('btnCollect'):
                self.tap('btnCollect')
            elif self.sees('objComfirmBtn'):        # a carrier's notice ignores the back key
                self.tap('objComfirmBtn')
            else:
                self.say('key Escape')
        raise AssertionError(f'{screen} never came back: {self.screens()}')

    def consent(self):
        self.wait(lambda: self.sees('btnStart'))
        if self.sees('finger'):         # it points at the box until that is ticked
            self.tap('toggle')
        self.tap('btnStart')

    def start_game(self):
        self.consent()
        self.back_to(TITLE)

    def open_map(self):
        """By way of the hero screen, and past the map's story."""
        self.tap('btnAdventure')
        self.wait(lambda: MAP in self.screens(), meanwhile=lambda: self.sees('btnStartGame') and self.tap('btnStartGame'))
        self.say('seconds 15')
        self.back_to(MAP)

    def gains(self, item, action, seconds=1):
        """How many of an item he has more after the action."""
        before = self.owned(item)
        action()
        self.say(f'seconds {seconds}')
        return self.owned(item) - before

    def use_up_videos(self):
        """Some offers take the place of a video when the day has none left."""
        self.wait(lambda: not self.say('advert -7')['ok'], meanwhile=lambda: self.say('seconds 6'))

    def write(self, field, text):
        self.tap(field)
        for _ in range(12):
            self.say('key Backspace')
        self.say(f'type {text}')
        self.say('key Enter')
