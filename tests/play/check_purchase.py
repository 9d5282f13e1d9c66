"""A purchase is there after the next start, whole or not at all, even when the program is killed in its middle."""
import pathlib
import shutil
import tempfile

from player import Player

COINS, SHIELD = 2, 3
PRICE = 2                               # 1000 coins; who is short gets 10000
QUIET = ('--set', 'platform=desktop')   # nothing comes from services, so each start saves the same


def owned(data):
    with Player(data, *QUIET) as player:
        return player.owned(COINS), player.owned(SHIELD)


def purchase(data, *options):
    """Buys a shield; answers how it went and the numbers of the saves that belong to it."""
    with Player(data, *QUIET, *options) as player:
        player.say('frames 5')
        start = player.say('stats')
        answer = player.say(f'buy {PRICE} {SHIELD}')
        player.say('frames 5')
        end = player.say('stats')
    return answer, range(start['saves'] + 1, end['saves'] + 1) if end else None


with tempfile.TemporaryDirectory() as folder:
    folder = pathlib.Path(folder)
    with Player(folder / 'poor', *QUIET) as player:
        player.say(f'give {COINS} 400')
    poor, rich = (400, 0), (9400, 1)

    def copy(name):
        return shutil.copytree(folder / 'poor', folder / name)

    refused = copy('refused')
    assert purchase(refused, '--set', 'payments=refuse')[0] == {'ok': False}
    assert owned(refused) == poor

    granted = copy('granted')
    answer, saves = purchase(granted, '--set', 'payments=grant')
    assert answer == {'ok': True} and saves
    assert owned(granted) == rich

    for save in saves:
        for moment in ('before', 'after'):
            killed = copy(f'{moment}{save}')
            assert purchase(killed, '--die-at-save', str(save), moment)[1] is None, 'it should have died'
            left = owned(killed)
            assert left in (poor, rich), f'killed {moment} save {save}: {left}'
            assert (save, moment) != (saves[0], 'before') or left == poor
            assert (save, moment) != (saves[-1], 'after') or left == rich
