"""The game is killed before and after every save of every purchase and claim in deals.py. Nothing is lost, and nothing doubled.

Each deal is first played to its end, which tells what the player owns before and after it and which saves belong to it.
After each kill the next start must find one of these two states. What can be had only once must still be on offer in the first
state, and no longer in the second.
"""
import shutil
import signal

from trials import SETTLING, Buyer, difference, play_deals

QUICK = {'top-up and purchase', 'hero', 'weapon: one key', 'energy: refill', 'wheel', 'tree: growth', 'older: settlement'}
ON_THE_ROAD = [f'item {item}' for item in (2, *range(1040, 1045), *range(1320, 1323))]     # coins, runes and the tree's tools


def count(belongings, name):
    return int(belongings[name].split()[0])


def with_the_road_of(found, before, after):
    """Rounds what is picked up on the road to the state that the other belongings are in, if it lies between the two."""
    state = before if all(found[name] == before[name] for name in found.keys() - ON_THE_ROAD) else after
    return found | {name: state[name] for name in ON_THE_ROAD if count(before, name) <= count(found, name) <= count(after, name)}


class Killed(Exception):
    """The program has ended at the save that it was told to die at."""


class Victim(Buyer):
    def say(self, command):
        answer = super().say(command)
        if answer is None and command != 'quit':
            assert self.game.wait() == -signal.SIGKILL, f'the program died of "{command}" with {self.game.returncode}'
            raise Killed
        return answer

    def gets_again(self, deal):
        self.take(deal.way)
        before = self.say('belongings')
        try:
            self.take(deal.steps)
        except AssertionError:          # Its button is gone.
            pass
        self.say(SETTLING)
        return self.say('belongings') != before


class Trial:
    """One deal, played again and again on copies of the same saved game."""

    def __init__(self, deal, saved):
        self.deal, self.saved, self.folder = deal, saved, saved.parent

    def play(self, name, *options):
        """Returns the belongings before and after the deal, and the numbers of its saves."""
        with Victim(shutil.copytree(self.saved, self.folder / name), *self.deal.options, *options) as he:
            he.take(self.deal.way)
            he.say('frames 1')          # which saves what the way has changed
            before, first = he.say('belongings'), he.say('stats')['saves'] + 1
            he.take(self.deal.steps)
            he.say(SETTLING)
            return before, he.say('belongings'), range(first, he.say('stats')['saves'] + 1)

    def kill(self, save, moment):
        """Returns what the next start finds, and for a deal that can be had once, whether it is still on offer."""
        try:
            self.play(f'{moment} {save}', '--die-at-save', str(save), moment)
            raise AssertionError(f'it outlived save {save}')
        except Killed:
            pass
        with Victim(self.folder / f'{moment} {save}', *self.deal.options) as he:
            he.say('seconds 1')
            return he.say('belongings'), self.deal.once and he.gets_again(self.deal)

    def run(self):
        before, after, saves = self.play('whole')
        assert saves and after != before, 'the deal did not take place'
        done = False
        for save in saves:
            for moment in ('before', 'after'):
                found, on_offer = self.kill(save, moment)
                when = f'killed {moment} save {save - saves[0] + 1} of {len(saves)}'
                if self.deal.running and save != saves[-1]:
                    found = with_the_road_of(found, before, after)
                done = done or found == after or (save, moment) == (saves[-1], 'after')
                assert found == (after if done else before), f'{when}: [{difference(before, found)}] instead of [{difference(before, after)}]'
                assert not self.deal.once or on_offer != done, f'{when}: it is {"doubled" if done else "lost"}'
        return f'{2 * len(saves)} kills, {difference(before, after)}'


if __name__ == '__main__':
    play_deals(lambda deal, saved: Trial(deal, saved).run(), QUICK)
