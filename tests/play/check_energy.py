"""Energy in the real program: what is bought is there at the next start, and no calendar locks or multiplies it."""
import pathlib
import shutil
import tempfile

from player import Player

DIAMONDS, ENERGY = 1, 240
QUIET = ('--set', 'platform=desktop')   # nothing comes from services
TODAY = '2026-05-02'


def on_map(data, day):
    player = Player(data, *QUIET, '--date', day)
    for command in ('panel SelectModePanel', 'seconds 0.5', 'tap btnAdventure', 'seconds 0.6', 'tap btnStartGame'):
        player.say(command)
    return player


def owned(data, day=TODAY):
    with on_map(data, day) as player:
        return player.owned(DIAMONDS), player.owned(ENERGY)


def refill(data):
    with on_map(data, TODAY) as player:
        for command in ('panel AddPhysiclePanel 200', 'frames 30', 'tap btnRefill'):
            player.say(command)


with tempfile.TemporaryDirectory() as folder:
    folder = pathlib.Path(folder)
    with on_map(folder / 'tired', TODAY) as player:
        player.say('frames 30')
        player.say(f'give {ENERGY} -60')

    def copy(name):
        return shutil.copytree(folder / 'tired', folder / name)

    refill(copy('refilled'))
    assert owned(folder / 'refilled') == (10, 50)

    assert owned(copy('ahead'), '2036-05-02') == (20, 100)
    with on_map(copy('back'), '2016-05-02') as player:
        assert player.owned(ENERGY) == 40
        player.say('clock +310')
        player.say('frames 1')
        assert player.owned(ENERGY) == 41
