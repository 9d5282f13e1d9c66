"""A kill at any save of a purchase for a hero leaves the player with the price or with the goods, never with both or neither."""
import pathlib
import shutil
import tempfile

from stranger import Stranger

DIAMONDS, COINS, KNIGHT, NINJA, SWORD, GREAT_SWORD, FIRST_STAGE = 1, 2, 100, 101, 1100, 1101, 1200
QUIET = ('--set', 'platform=desktop')   # nothing comes from services, so each start saves the same
PURCHASES = {'hero': (['btnRight'], 'btnUnlock'), 'super wake': (['btnShowSuperWake'], 'superWakeup'),
             'evolution': (['btnWeapon'], 'btnOneKeyUpgrade'), 'enchantment': (['btnWeapon', 'enchantEntry'], 'superEnchantBtn')}


def to_heroes(he):
    he.say('panel SelectModePanel')
    he.tap('btnAdventure')


def belongings(data):
    with Stranger(data, *QUIET) as he:
        he.say('panel SelectModePanel')
        return [he.say(f'item {item}') for item in (DIAMONDS, COINS, KNIGHT, NINJA, SWORD, GREAT_SWORD, FIRST_STAGE)]


def buy(data, way, button, *options):
    """Answers the numbers of the saves that belong to the purchase; None: it was killed."""
    with Stranger(data, *QUIET, *options) as he:
        to_heroes(he)
        for step in way:
            he.tap(step)
        he.say('seconds 1')
        start = he.say('stats')
        he.tap(button)
        he.say('seconds 3')
        end = he.say('stats')
    return range(start['saves'] + 1, end['saves'] + 1) if end else None


with tempfile.TemporaryDirectory() as folder:
    folder = pathlib.Path(folder)
    with Stranger(folder / 'rich', *QUIET) as stranger:
        to_heroes(stranger)
        for gift in (f'{DIAMONDS} 500', f'{SWORD} 1'):
            stranger.say(f'give {gift}')
    before = belongings(folder / 'rich')

    def copy(name):
        return shutil.copytree(folder / 'rich', folder / name)

    for what, taps in PURCHASES.items():
        saves = buy(copy(what), *taps)
        after = belongings(folder / what)
        assert saves and after != before, what
        for save in saves:
            for moment in ('before', 'after'):
                killed = copy(f'{what} {moment} {save}')
                assert buy(killed, *taps, '--die-at-save', str(save), moment) is None, 'it should have died'
                assert belongings(killed) in (before, after), (what, moment, save)
