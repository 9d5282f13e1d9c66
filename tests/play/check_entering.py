"""No screen stays over a run or battle that begins: neither one that lay open in the menus, nor one that has opened since."""
import tempfile

from challenger import FIGHT, Challenger
from stranger import Stranger

SHOP, LOADING = 'StoreUI', 'LoadingInGameUI'
DISPLAYS = {'present': 'GameRunUI', 'older': 'GameRunPanel'}

with tempfile.TemporaryDirectory() as folder, Stranger(folder) as he:
    he.say('entry 1')
    he.say(f'panel {SHOP} 100')                         # behind the level's page
    he.tap('btnStar')
    he.wait(lambda: not {'GameLevelDescPanel', LOADING} & set(he.screens()))
    assert not he.screens(), he.screens()

for menus, display in DISPLAYS.items():
    with tempfile.TemporaryDirectory() as folder, Stranger(folder, '--set', f'menus={menus}') as he:
        he.say('entrance 1')
        he.say(f'panel {SHOP} 300')
        he.wait(lambda: display in he.screens(), 30)
        assert he.screens() == [display], he.screens()

with tempfile.TemporaryDirectory() as folder, Challenger(folder) as he:
    he.start_game()
    he.to_lobby()
    while he.screens() != [LOADING]:
        he.say('seconds 1')
        he.tap_at(he.find('/ring'))
    he.say(f'panel {SHOP} 300')
    he.wait(lambda: LOADING not in he.screens())
    assert he.screens() == [FIGHT], he.screens()
