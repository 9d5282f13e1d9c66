"""Energy in the real program: a kill while it is bought loses nothing, and no calendar locks or multiplies it."""
import pathlib
import shutil
import tempfile

from player import Player

DIAMONDS, ENERGY = 1, 240
QUIET = ('--set', 'platform=desktop')   # nothing comes from services, so each start saves the same
TODAY = '2026-05-02'


def on_map(data, day, *options):
    player = Player(data, *QUIET, '--date', day, *options)
    for command in ('panel SelectModePanel', 'frames 2', 'tap btnAdventure', 'seconds 0.6', 'tap btnStartGame'):
        player.say(command)
    return player


def owned(data, day=TODAY):
    with on_map(data, day) as player:
        return player.owned(DIAMONDS), player.owned(ENERGY)


def refill(data, *options):
    """Answers the numbers of the saves that belong to the purchase; None: it was killed."""
    with on_map(data, TODAY, *options) as player:
        player.say('panel AddPhysiclePanel 200')
        player.say('frames 20')
        start = player.say('stats')
        player.say('tap btnRefill')
        end = player.say('stats')
    return range(start['saves'] + 1, end['saves'] + 1) if end else None


with tempfile.TemporaryDirectory() as folder:
    folder = pathlib.Path(folder)
    with on_map(folder / 'tired', TODAY) as player:
        player.say('frames 30')
        player.say(f'give {ENERGY} -60')

    def copy(name):
        return shutil.copytree(folder / 'tired', folder / name)

    saves = refill(copy('whole'))
    assert saves and owned(folder / 'whole') == (10, 50)
    for moment, save, left in (('before', saves[0], (20, 40)), ('after', saves[0], (10, 50))):
        assert refill(copy(moment), '--die-at-save', str(save), moment) is None, 'it should have died'
        assert owned(folder / moment) == left, moment

    assert owned(copy('ahead'), '2036-05-02') == (20, 100)
    with on_map(copy('back'), '2016-05-02') as player:
        assert player.owned(ENERGY) == 40
        player.say('clock +310')
        player.say('frames 1')
        assert player.owned(ENERGY) == 41
