"""A newcomer's first evening: nobody loses the first level, the energy lasts, and nobody asks him for money."""
import re
import tempfile

from regular import RESULT, Regular
from stranger import Stranger

ENERGY, ENOUGH = 240, 60
LAST = 10                               # The balloon of the next level brings the first offer.
FALLS = 3, 6                            # levels in which he loses all his lives


class Newcomer(Regular):
    def get_past(self):
        asked = [text for text in self.texts().values() if re.search(r'\d *元', text)]
        assert not asked, f'{self.top()} asks for money: {asked}'
        super().get_past()


def lose_the_first_level(data):
    with Stranger(data) as he:
        he.say('testing SkipBossMovie')
        he.say('testing SaveLevelTutorial')                             # so he meets more obstacles, and runs into all of them
        he.start(1)
        he.play(he.blunder)
        assert he.top() == RESULT and he.hero()['goal']['completed'], he.screens()


def play_all_evening(data):
    with Newcomer(data, 1, '--set', 'service_params=') as he:
        he.consent()
        he.to_map()
        for level in range(1, LAST + 1):
            assert he.enter(level), f'level {level} is closed to him'
            if level in FALLS:
                he.say('seconds 4')
                he.say('fall')
            while not he.play_level():
                assert he.enter(level)
        assert he.owned(ENERGY) >= ENOUGH, he.owned(ENERGY)


for evening in lose_the_first_level, play_all_evening:
    with tempfile.TemporaryDirectory() as folder:
        evening(folder)
