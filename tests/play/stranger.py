"""Somebody who has only his eyes and a finger: he reads what is shown, taps, swipes and waits."""
from player import Player

LANE = 12                               # units from one lane's middle to the next
GLANCE = 0.1                            # seconds between two looks
SWIPES = {'向左滑动': 'left', '向右滑动': 'right', '向上滑动': 'up', '向下滑动': 'down'}


def lanes_of(obstacle):
    half = (3 if obstacle['name'].endswith('_wide') else 2 if obstacle['name'].endswith('_two') else 1) * LANE / 2
    return {lane for lane in range(3) if abs((lane - 1) * LANE - obstacle['at'][0]) < half}


def overlap(one, other):
    """The width and height of the place that two widgets share."""
    left, bottom, right, top = (choose(pair) for choose, pair in zip((max, max, min, min), zip(one['box'], other['box'])))
    return right - left, top - bottom


class Stranger(Player):
    def screens(self):
        return [name for name in self.say('screens')['screens'] if name != 'AlertTip']

    def top(self):
        return ([None] + self.screens())[-1]

    def texts(self):
        """All that the top screen says, by the path of its widget."""
        widgets = self.say(f'widgets {top}')['widgets'] if (top := self.top()) else []
        return {widget['path']: widget['text'] for widget in widgets if widget.get('text')}

    def reads(self, words):
        return any(words in text for text in self.texts().values())

    def wait(self, true, seconds=10, meanwhile=lambda: None):
        for _ in range(int(seconds / GLANCE)):
            if true():
                return
            meanwhile()
            self.say(f'seconds {GLANCE}')
        raise AssertionError(f'it never came; he sees {self.screens()}: {self.texts()}, {self.hero()}')

    def tap(self, name, then=None):
        """Taps when the screen has come to rest, and waits for the screen that should follow."""
        self.say('seconds 0.6')
        self.say(f'tap {name}')
        if then:
            self.wait(lambda: self.top() == then)

    def decline_offers(self, screen):
        """Waits for that screen, and closes with the back key what comes over it unasked."""
        self.wait(lambda: screen in self.screens())
        self.say('seconds 0.6')
        self.wait(lambda: self.top() == screen, meanwhile=lambda: self.say('key Escape'))

    def play(self, move, seconds=90):
        """Makes that move again and again, until another screen covers the run."""
        self.wait(lambda: self.top() not in ('GameRunUI', None), seconds, move)

    def row_ahead(self):
        """The nearest obstacles, and the seconds until he is there."""
        hero = self.hero()
        ahead = [thing for thing in self.say('things')['things']
                 if thing['at'][2] > hero['at'][2] - 5 and any(f'_{way}_' in thing['name'] for way in ('jump', 'slide', 'round'))]
        first = min((thing['at'][2] for thing in ahead), default=float('inf'))
        return [thing for thing in ahead if thing['at'][2] < first + 20], (first - hero['at'][2]) / max(hero['speed'], 1)

    def go_to(self, lanes):
        lane = self.hero()['lane']
        if lanes and lane not in lanes:
            self.say('swipe left' if min(lanes, key=lambda other: abs(other - lane)) < lane else 'swipe right')

    def dodge(self):
        """Does what a lesson says; else he goes round blocks, jumps low bars and slides under high ones."""
        for words, way in SWIPES.items():
            if self.top() and self.reads(words):
                return self.say(f'swipe {way}')
        row, seconds = self.row_ahead()
        if 0 < seconds < 0.9:
            self.go_to({0, 1, 2}.difference(*(lanes_of(thing) for thing in row if '_round_' in thing['name'])))
        for thing in row:
            if 0.1 < seconds < 0.35 and self.hero()['lane'] in lanes_of(thing) and '_round_' not in thing['name']:
                self.say('swipe up' if '_jump_' in thing['name'] else 'swipe down')

    def blunder(self):
        self.go_to(set().union(*map(lanes_of, self.row_ahead()[0])))

    def strike(self):
        """Slides his finger across the nearest crow."""
        here = self.hero()['at'][2]
        near = [crow for crow in self.say('things CrowEnemy')['things'] if 0 < crow['at'][2] - here < 250]
        if near:
            x, y = min(near, key=lambda crow: crow['at'][2])['canvas']
            self.say(f'drag {x - 100} {y + 20} {x + 100} {y + 20} 0.1')
