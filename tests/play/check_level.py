"""A kill while a level is paid for, won or rewarded loses nothing that was earned, and gives nothing twice."""
import concurrent.futures
import pathlib
import shutil
import tempfile

from player import Player

DIAMONDS, COINS, SHIELD, ENERGY = 1, 2, 3, 240
QUIET = ('--set', 'platform=desktop', '--seed', '1', '--date', '2026-05-01')       # each game saves the same
WIN = 'result 3 9999'                   # three stars in a level with a gift
STEPS = ('entry 1', 'frames 20', 'tap btnStar', 'until panel GameRunUI 20', 'hide GameRunUI',
         WIN, 'seconds 4', 'tap btnCollect', 'hide GameLevelOverPanel destroy', 'seconds 0.5',
         'gift 3', 'seconds 0.5', 'tap btnCollect', 'frames 2')


def owned(player):
    return {item: player.owned(item) for item in (DIAMONDS, COINS, SHIELD, ENERGY)}


def play(data, *options):
    """Answers the number of saves after each step, and what he owns at the end; None: the game was killed."""
    with Player(data, *QUIET, *options) as player:
        saves = []
        for step in ('frames 2', *STEPS):
            answer, stats = player.say(step), player.say('stats')
            if not stats:
                return None
            assert answer.get('ok', True), step
            saves.append(stats['saves'])
        return saves, owned(player)


def found(data):
    """What the next start finds; and what he owns when he has won that level (again) and ended the game once more."""
    with Player(data, *QUIET) as player:
        first = owned(player)
        player.say('frames 2')
        player.say(WIN)
    with Player(data, *QUIET) as player:
        return first, owned(player)


with tempfile.TemporaryDirectory() as folder:
    folder = pathlib.Path(folder)
    with Player(folder / 'new', *QUIET) as player:
        player.say(f'give {ENERGY} 50')
        new = owned(player)

    def copy(name):
        return shutil.copytree(folder / 'new', folder / name)

    saves, rewarded = play(copy('whole'))
    paid = {**new, ENERGY: rewarded[ENERGY]}
    assert paid[ENERGY] < new[ENERGY] and all(rewarded[item] > new[item] for item in (DIAMONDS, COINS, SHIELD)), rewarded

    def kill(save, moment):
        data = copy(f'{moment}{save}')
        assert play(data, '--die-at-save', str(save), moment) is None, 'it should have died'
        first, again = found(data)
        assert {**again, ENERGY: 0} == {**rewarded, ENERGY: 0}, f'killed {moment} save {save}, then won: {again}'
        assert first in (new, paid, rewarded), f'killed {moment} save {save}: {first}'
        return (new, paid, rewarded).index(first)

    # Before one save is after the one before it.
    kills = [(saves[0] + 1, 'before')] + [(save, 'after') for save in range(saves[0] + 1, saves[-1] + 1)]
    with concurrent.futures.ThreadPoolExecutor(2) as pool:
        stages = list(pool.map(lambda when: kill(*when), kills))
    assert stages == sorted(stages) and set(stages) == {0, 1, 2}, stages
    won = saves[STEPS.index(WIN) + 2]
    assert stages[won - saves[0]] == 2, 'the rewards are his before he takes them'
