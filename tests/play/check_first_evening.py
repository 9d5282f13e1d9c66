"""A newcomer's first evenings: nobody loses the first level, the energy lasts, and nobody asks him for money."""
import re
import tempfile

from regular import RESULT, Regular
from stranger import Stranger

ENERGY, ENOUGH = 240, 60
HALF, LAST = 5, 10                      # The balloon of the next level brings the first offer.
FALLS = 3, 6                            # levels in which he loses all his lives


class Newcomer(Regular):
    def say(self, command):
        """Reads what he sees before he touches it. He never opens a shop himself."""
        if command.startswith(('tap', 'key')):
            asked = [text for text in self.texts().values() if re.search(r'\d *元', text)]
            assert not asked, f'{self.top()} asks for money: {asked}'
        return super().say(command)


def lose_the_first_level(data):
    with Stranger(data) as he:
        he.say('testing SkipBossMovie')
        he.say('testing SaveLevelTutorial')                             # so he meets more obstacles, and runs into all of them
        he.start(1)
        he.play(he.blunder)
        assert he.top() == RESULT and he.hero()['goal']['completed'], he.screens()


def play_levels(data, first, last, date):
    with Newcomer(data, first, '--set', 'service_params=', '--date', date) as he:
        he.start_game()
        he.to_map()
        for level in range(first, last + 1):
            assert he.enter(level), f'level {level} is closed to him'
            if level in FALLS:
                he.say('seconds 4')
                he.say('fall')
            while not he.play_level():
                assert he.enter(level)
        assert he.owned(ENERGY) >= ENOUGH, he.owned(ENERGY)
        he.play_endless()


def play_without_a_price(data):
    play_levels(data, 1, HALF, '2026-05-01')
    play_levels(data, HALF + 1, LAST, '2026-05-02')


for evening in lose_the_first_level, play_without_a_price:
    with tempfile.TemporaryDirectory() as folder:
        evening(folder)
