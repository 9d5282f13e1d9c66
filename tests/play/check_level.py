"""A kill while a level is paid for, won or rewarded loses nothing that was earned, and gives nothing twice."""
import pathlib
import shutil
import tempfile

from player import Player

DIAMONDS, COINS, SHIELD, ENERGY, LEVELS_OPEN = 1, 2, 3, 240, 1150
QUIET = ('--set', 'platform=desktop', '--seed', '1', '--date', '2026-05-01')       # each game saves the same
START = ('entry 7', 'seconds 0.5', 'tap btnStar', 'frames 2')
WIN = ('result 3 9999', 'frames 1')     # three stars in a level with a gift
TAKE = ('seconds 3.6', 'tap btnCollect', 'seconds 0.5', 'gift 3', 'seconds 0.5', 'tap btnCollect', 'frames 1')


def owned(player):
    return {item: player.owned(item) for item in (DIAMONDS, COINS, SHIELD, ENERGY)}


def play(data, steps, *options):
    """Answers what he owns before and after the steps, and the numbers of their saves; None: the game was killed."""
    with Player(data, *QUIET, *options) as player:
        player.say('frames 2')
        before, first = owned(player), player.say('stats')['saves'] + 1
        for step in steps:
            if player.say(step) is None:
                return None
        return before, owned(player), range(first, player.say('stats')['saves'] + 1)


with tempfile.TemporaryDirectory() as folder:
    folder = pathlib.Path(folder)
    new = play(folder / 'new', [f'give {ENERGY} 50', f'give {LEVELS_OPEN} 7'])[1]

    def copy():
        return shutil.copytree(folder / 'new', tempfile.mkdtemp(dir=folder), dirs_exist_ok=True)

    def killed(steps, saves):
        """The saved games that kills leave: before the first of the saves, and after each."""
        for save, moment in [(saves[0], 'before')] + [(save, 'after') for save in saves]:
            data = copy()
            assert play(data, steps, '--die-at-save', str(save), moment) is None, 'it should have died'
            yield data

    _, paid, saves = play(copy(), START)
    assert paid == {**new, ENERGY: 47}, paid
    found = [play(data, ())[0] for data in killed(START, saves)]
    assert found[0] == new and found[-1] == paid and all(left in (new, paid) for left in found), found

    _, rewarded, saves = play(copy(), WIN + TAKE)
    assert all(rewarded[item] > new[item] for item in (DIAMONDS, COINS, SHIELD)) and len(saves) >= 3, (rewarded, saves)
    for number, data in enumerate(killed(WIN + TAKE, saves)):
        # All is his with the first save, long before he takes it. Winning again makes up for a lost win, and adds nothing to a saved one.
        left = play(data, WIN)[0]
        assert left == (rewarded if number else new), f'kill {number}: {left}'
        left = play(data, ())[0]
        assert left == rewarded, f'kill {number}, then won again: {left}'
