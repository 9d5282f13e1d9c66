"""In no other edition, and with no other setting, does a text or a key lie on one that lies free in the default game.

A player with a pet goes where one tap or two lead from the title and the map; then each layout is opened by its name. A failure names
the setting, the screen and both widgets: look at the screen first, because a box may be larger than what it holds.
SETTINGS="edition=pure platform=ios" checks only those.
"""
import itertools
import os
import pathlib
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor

from stranger import overlap
from visitor import MAP, TITLE, Visitor

SETTINGS = ('edition=pure', 'edition=pallor', 'edition=osker', 'edition=hollin', 'edition=yarrow', 'edition=brisa', 'edition=marrowby', 'edition=dorv',
            'edition=veltis', 'platform=ios', 'platform=desktop', 'service=off', 'payments=refuse', 'sim_carrier=Wessa', 'channel_id=3000000',
            'channel_id=0002275', 'channel_id=0000699', 'service_params=ShowBtUI=0')
GOODS = 'give 1 500', 'give 2 50000', 'give 1100 1', 'pet 31 3'
HEROES = 'btnAdventure'
WAYS = {TITLE: ('', 'settings', 'events', 'vip', 'mech', 'signIn', HEROES, f'{HEROES} btnSprite', f'{HEROES} btnWeapon',
                f'{HEROES} rlButtonRoleFlag', f'{HEROES} btnArena'),
        MAP: ('', 'btnEgg', 'btnSevenDays', 'btnChannel', 'btnBoss', 'btnBattle', 'btnEnchant', 'btnVip', 'btnCups', 'level1')}
ELSEWHERE = {'kit', 'samples', 'run_screens', 'story', 'title'}     # need a run, or a start of their own
PRIORITY = 3000                         # above whatever else is open
TOUCHING = 8                            # units by which two boxes may overlap
GROUND = 560                            # units: a wider widget is what others lie on


def on_each_other(widgets):
    """Pairs of widgets, neither of which belongs to the other."""
    seen = [widget for widget in widgets if (widget.get('text') or '').strip() or widget.get('enabled')]
    narrow = [widget for widget in seen if widget['box'][2] - widget['box'][0] < GROUND]
    for one, other in itertools.combinations(narrow, 2):
        paths = f'{one["path"]}/', f'{other["path"]}/'
        if min(overlap(one, other)) > TOUCHING and not paths[0].startswith(paths[1]) and not paths[1].startswith(paths[0]):
            yield (one['path'], other['path']), f'{one.get("text") or ""}, {other.get("text") or ""}'


def succeeds(step, *arguments):
    """An edition may hide a key, and some pages open only from another one."""
    try:
        return step(*arguments) or True
    except AssertionError:
        return False


def look(setting):
    """All such pairs by their screens."""
    found = {}

    def note(screen):
        found.setdefault(screen, {}).update(on_each_other(he.say(f'widgets {screen}')['widgets']))

    with tempfile.TemporaryDirectory() as data, Visitor(data, *(('--set', setting) if setting else ()), expected='.') as he:
        he.start_game()
        for command in GOODS:
            he.say(command)
        for home, ways in WAYS.items():
            if home == MAP:
                he.open_map()
            for way in ways:
                he.back_to(home)
                if all(succeeds(he.tap, key) and he.say('seconds 2') for key in way.split()) and he.top():
                    note(he.top())
            he.back_to(home)
        for layout in sorted(pathlib.Path('content/screens').glob('*/*.xml')):
            if layout.parent.name not in ELSEWHERE and succeeds(he.say, f'panel {layout.stem} {PRIORITY}'):
                he.say('seconds 1.5')
                if layout.stem in he.screens():
                    note(layout.stem)
                succeeds(he.say, f'hide {layout.stem} destroy')
    return found


settings = os.getenv('SETTINGS', ' '.join(SETTINGS)).split()
with ThreadPoolExecutor(3) as games:
    usual, *others = games.map(look, ('', *settings))
sys.exit('\n'.join(f'{setting} {screen}: {" | ".join(pair)}: {texts}' for setting, screens in zip(settings, others)
                   for screen, pairs in screens.items() for pair, texts in pairs.items() if pair not in usual.get(screen, {})) or 0)
