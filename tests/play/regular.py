"""A regular finds his way through the menus and plays runs and battles, whatever the game puts in front of him."""
import random
import re

from challenger import FIGHT, HEROES, OFFER, RESULT as VICTORY, STANDING, Challenger
from visitor import MAP, TITLE

ENTRY, RUN, RESULT, SCORE = 'GameLevelDescPanel', 'GameRunUI', 'GameLevelOverPanel', 'ScoreCountUI'
PROMPT, HEARTBEAT = 'NoteUpgradeUI', 'Panel_NewResurrectionUI'
STARS = 37                              # the cell with the stars of the level that was just played
MOMENT = 0.5                            # seconds
SPELL, ABSENT = 3, 0.2                  # his attention comes and goes in spells of so many moments; the share of those without it
WATCHES = 0.3                           # how often he cares to watch a video for a revival
TAP_EVERY = 0.12                        # seconds between two taps of a drumming finger, beside the tap itself
LONGEST_RUN, LONGEST_ENDLESS = 400, 120  # seconds
PRESENTS = 'btnCollect', 'btnGet', 'btnBottomToCenter', 'btnLeftToCenter', 'btnGoOn', 'specialGuide'
RUN_KEYS = 'btnLeft', 'btnRight', 'btnPet', 'btnProp1', 'btnProp2', 'btnProp3', 'btnProp4'
BATTLE_SKILLS = 'Role1Skill2', 'Role2Skill2', 'Pet1Skill', 'Pet2Skill', 'Role1Skill1', 'Role2Skill1'


class Regular(Challenger):
    """The driver's autoplay steers and strikes for him, but only while he pays attention. All else he does by taps."""

    def __init__(self, data, seed, *options):
        super().__init__(data, '--seed', str(seed), '--set', 'payments=refuse', *options)
        self.luck = random.Random(seed)
        self.say('drawing off')

    def read(self, path):
        return next((text for at, text in self.texts().items() if at.endswith(path)), None)

    # The way through the menus

    def get_past(self):
        """One move against the top screen: he takes what is given, follows a guide's finger, and else goes back."""
        shown = {widget['name']: widget for widget in self.widgets()}
        if present := next((shown[name] for name in PRESENTS if name in shown), None):
            self.tap_at(present)
        elif 'shade' in shown and 'ring' in shown:
            self.tap_at(shown['ring'])
        else:
            self.say('key Escape')

    def reach(self, *screens):
        """Gets past everything that comes before one of these screens or lies over it, until that stays on top."""
        for _ in range(40):
            arrived = self.top() in screens
            self.say('seconds 1')
            if self.top() in screens and not self.sees('specialGuide'):
                if arrived and not self.find('story/'):
                    return
            elif self.top() not in (None, 'LoadingInGameUI', 'ModelLevel_Stroy'):
                self.get_past()
        raise AssertionError(f'he is stuck on his way to {screens}: {self.screens()}, {self.texts()}')

    def go(self, button, *screens):
        self.tap(button)
        self.reach(*screens)

    def to_heroes(self):
        if self.top() == MAP:
            self.tap('top/btnBack')
            self.reach(HEROES, TITLE)
        if self.top() == TITLE:
            self.go('btnAdventure', HEROES)

    def to_map(self):
        if self.top() != MAP:
            self.to_heroes()
            self.go('btnStartGame', MAP)
        self.say('seconds 3')           # for the path to a new level, and what comes after it
        self.reach(MAP)

    def scroll_to(self, level):
        for _ in range(20):
            stones = {int(found[1]): widget['at'][1] for widget in self.widgets() if (found := re.fullmatch(r'level(\d+)', widget['name']))}
            if level not in stones and self.sees(arrow := 'btnLastChapter' if level < min(stones) else 'btnNextChapter'):
                self.tap(arrow)
            elif abs(height := stones.get(level, 500)) > 400:
                self.say(f'drag 0 0 0 {max(-400, min(-height, 400))} 0.8')
            else:
                return
            self.say('seconds 1')
        raise AssertionError(f'he never finds level {level}')

    # Runs

    def enter(self, level):
        """Starts the level from the map. Answers False if it needs more stars or more energy than he has."""
        self.scroll_to(level)
        return self.enter_by(f'level{level}')

    def enter_secret_place(self):
        """Starts the level of a place beside the trail, if he sees one."""
        sign = self.find('vanishing/body/levelName')
        return bool(sign) and abs(sign['at'][1]) < 400 and self.enter_by(sign['path'].split('/vanishing')[0])

    def enter_by(self, button):
        self.tap(button, then=ENTRY)
        if not self.sees('btnUnlock'):
            self.tap('btnStar')
            self.say('seconds 0.6')
            if self.top() == PROMPT:    # he is advised to get stronger first
                self.tap('button1')
            if self.top() != 'AddPhysiclePanel':
                self.wait(lambda: self.top() == RUN, 30)
                return True
        self.reach(MAP)
        return False

    def run(self, seconds=LONGEST_RUN):
        """Plays until the result shows. When the seconds are over he lets the hero run to his end."""
        for moment in range(int(2 * LONGEST_RUN / MOMENT)):
            keen = moment * MOMENT < seconds
            if moment % SPELL == 0:
                self.say(f'autoplay {"on" if keen and self.luck.random() > ABSENT else "off"}')
            self.say(f'seconds {MOMENT}')
            top = self.top()
            if top in (RESULT, SCORE) or RESULT in self.screens():
                return self.say('autoplay off')
            if top == RUN:
                self.follow_guide()
                if keen and moment % 8 == 7:
                    self.use_key(self.luck.sample(RUN_KEYS, len(RUN_KEYS)))
            elif top == HEARTBEAT and keen:
                self.drum()
            elif top == PROMPT and self.sees('objAndroidVideoBtn') and keen and self.luck.random() < WATCHES:
                self.watch('objAndroidVideoBtn')
            elif top == PROMPT and self.sees('finger'):
                self.take_guided_revival()
            elif top not in (None, 'ModelLevel_Stroy'):
                self.get_past()
        raise AssertionError(f'the run never ends: {self.screens()}, {self.hero()}')

    def use_key(self, keys):
        """Taps the first of these keys that is ready: a skill that glows, or a prop that is in stock. Answers whether one was."""
        shown = self.widgets()
        for key in keys:
            parts = {widget['name']: widget for widget in shown if key in widget['path'].split('/')}
            if 'glow' in parts or 'labName' in parts and parts['labName']['text'] != 'x0':
                self.tap_at(parts[key])
                return True
        return False

    def drum(self):
        while self.top() == HEARTBEAT:
            self.say('tap btnFill')
            self.say(f'seconds {TAP_EVERY}')

    def watch(self, button):
        self.tap(button)
        self.say('seconds 4')

    def take_guided_revival(self):
        self.tap('button2', then=HEROES)
        self.tap('btnLevelUp')
        self.tap('top/btnBack', then=PROMPT)
        self.watch('objAndroidVideoBtn')

    def play_level(self):
        """From the start of a run back to the map. Answers the level's stars, or 0 if he has lost."""
        self.run()
        self.say('seconds 4')           # the stars land
        self.reach(RESULT)
        stars = self.say(f'cell {STARS}')['value']
        self.say('key Escape')
        self.reach(MAP)
        self.to_map()
        return stars

    def play_endless(self):
        self.to_heroes()
        self.tap('top/btnBack')
        self.reach(TITLE)
        self.go('btnClassic', HEROES)
        self.tap('btnStartGame')
        self.wait(lambda: self.top() == RUN, 30)
        self.run(LONGEST_ENDLESS)
        self.say('seconds 3')
        self.reach(SCORE)
        self.go('btnOk', TITLE, HEROES)
        if self.top() == HEROES:
            self.go('top/btnBack', TITLE)
        self.to_map()

    # Battles

    def battle(self):
        """From the map and back. Answers whether he has won."""
        self.to_lobby()
        if self.find('/ring'):
            self.follow_lobby_guide()
        else:
            self.call_helper('HeroInfo', 'heroCards')
            self.call_helper('PetInfo', 'petCards')
            self.challenge()
        self.wait(lambda: self.top() in (VICTORY, OFFER), 300, self.fight)
        won = self.top() == VICTORY
        if won:
            self.open_chest()
            self.tap('btnAgain', then=STANDING)
            self.tap('btnBack')
        else:
            self.tap('btnClose')
        self.reach(HEROES)
        self.to_map()
        return won

    def call_helper(self, slot, cards):
        """Takes the last of his own who is in sight on the list; the later ones are stronger."""
        self.tap(slot)
        self.say('seconds 1')
        free = [re.search(rf'{cards}/row\d+', path)[0] for path, text in self.texts().items() if cards in path and text == '出战']
        if in_sight := [card for card in free if abs(self.find(card)['at'][0]) < 300]:
            self.tap(in_sight[-1])
        else:
            self.say('key Escape')

    def fight(self):
        if self.top() != FIGHT:
            return
        if self.luck.random() > 0.1 or not self.use_key(BATTLE_SKILLS):
            self.attack()
