"""No screen stays over a run that begins: neither one that lay open in the menus, nor one that has opened since."""
import tempfile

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
