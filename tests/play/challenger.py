"""A visitor who comes for the battle mode."""
from visitor import MAP, Visitor

HEROES, RANKS, STANDING = 'RolePropertyPanel', 'Online_activity_Panel', 'UIGameOverTwoYears'
LOBBY, FIGHT, PAUSE, RESULT, OFFER = 'UIPVESelect', 'UIPVEGameRun', 'UIPVEPause', 'UIPVEFightAccount', 'UIPVEGiftPush'
BOSS = 0, 200                           # where he is on the screen


class Challenger(Visitor):
    def widgets(self):
        return self.say(f'widgets {self.top()}')['widgets'] if self.top() else []

    def find(self, path):
        return next((widget for widget in self.widgets() if path in widget['path']), None)

    def tap(self, name, then=None):
        if self.top() == OFFER:         # it ignores taps until he has noticed it
            self.say('seconds 0.3')
        super().tap(name, then)

    def tap_at(self, widget):
        self.say('tap {} {}'.format(*widget['at']))

    def to_lobby(self):
        """From the title, or from the hero screen, to which a battle returns."""
        if HEROES in self.screens():
            self.decline_offers(HEROES)
            self.tap('btnStartGame')
            self.back_to(MAP)
        elif self.top() != MAP:
            self.open_map()
        self.tap('btnBattle')
        self.say('seconds 1')
        if self.sees('m_input'):
            self.write('m_input', '追风大侠')
        self.wait(lambda: self.top() == RANKS)
        self.tap('btnSure', then=LOBBY)

    def follow_lobby_guide(self):
        for _ in range(5):
            self.say('seconds 1')
            self.tap_at(self.find('/ring'))
        self.wait(lambda: self.top() == FIGHT)

    def choose(self, slot, card):
        self.tap(slot)
        self.tap(card)

    def challenge(self):
        self.tap('btnChallenge', then=FIGHT)

    def fend_off(self):
        if target := self.find('QTEContainer/'):
            self.tap_at(target)
        return target

    def attack(self):
        """One move of a player who does what the display tells him, and else hits the boss."""
        if self.find('TeachSkillFinger'):
            self.say('tap Role2Skill1')
        elif not self.fend_off():
            self.say('tap {} {}'.format(*BOSS))

    def win(self):
        self.wait(lambda: self.top() in (RESULT, OFFER), 120, self.attack)
        assert self.top() == RESULT, self.say('fight')

    def lose(self):
        self.wait(lambda: self.top() == OFFER, 120, lambda: self.say('seconds 0.5'))

    def open_chest(self):
        """Answers what he reads on the rewards, and goes on to the offer."""
        self.tap('btnBox')
        self.say('seconds 2')
        rewards = set(self.texts().values())
        self.tap('btnTake')
        self.tap('btnAgain', then=OFFER)
        return rewards

    def leave_after_win(self):
        self.tap('btnAgain', then=STANDING)
        self.tap('btnBack')
        self.wait(lambda: HEROES in self.screens())
