"""Every layout opens by its name alone and is left by the back key, without a fault or a complaint in the log.
In the tallest of usual windows each of its keys lies wholly inside, and no text lies on another.

A new layout is found by itself. SCREENS="ShopUI NoticeUI" checks only those.
"""
import itertools
import os
import pathlib
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor

from stranger import Stranger, overlap

PRIORITY = 3000                         # above whatever else is open
WINDOW = 180, 420
EDGE = 360                              # of the canvas, to both sides of its middle
PRESSES = 12                            # one each second: a screen may first finish its show
NO_SCREENS = {'kit', 'samples'}
IN_A_RUN = {'run_screens', 'prompts'}   # subjects whose screens lie over a run
STAYING = {                             # The back key does not close these, and why.
    'ActivityChristmasMainPanel': 'its first showing teaches how to shake the tree',
    'AlertTip': 'it is no screen of its own',
    'LevelOverRewardUI': 'it points at the button that collects',
    'LevelRewardUI': 'opened without a level, it is a guide\'s gift, which must be collected',
    'LoadingGame': 'it asks whether to quit',
    'MainMenuPanel': 'it asks whether to quit',
    'ModelLevel_Stroy': 'a story is told to its end',
    'NewYearActivityPanel': 'it is locked until the summoning that Show starts has ended',
    'NewYearActivityResultPanel': 'it is locked until the settlement that Show starts has ended',
    'SelectModePanel': 'it asks whether to quit',
    'WessaUserPanel': 'it must be confirmed',
    'UIPVEGameRun': 'it pauses the battle',
    'GameRunUI': 'it pauses the run',
    'GameRunPanel': 'it pauses the run',
    'ResurrectUI': 'a beginner is led through his first upgrade and revival',
}
LAYERED = {                             # In these, texts may lie on each other, and why.
    'Game_LevelPanel': 'its story covers the map',
    'LevelLayoutPanel': 'two kinds of special levels share a place',
    'NoteUpgradeUI': 'its class puts the two buttons side by side',
    'Online_activity_Panel': 'its class shows one of the reasons why the list is empty',
    'UIChannelActivityLuckyPanel': 'its class shows one of the packs',
    'UIPetMain': 'its class shows the skill or the eggs',
}
TOUCHING = 4                            # units by which the boxes of two texts may overlap without touching letters


def beyond_edge(widgets):
    """What fills the window from side to side isn't a key, but a ground that takes touches."""
    for widget in widgets:
        left, _, right, _ = widget['box']
        if widget.get('enabled') and left < right and (left <= -EDGE) != (right >= EDGE):
            yield f'{widget["path"]} ends at the edge of the window'


def covered(widgets):
    texts = [widget for widget in widgets if widget.get('text', '').strip()]
    for one, other in itertools.combinations(texts, 2):
        if min(overlap(one, other)) > TOUCHING:
            yield f'{one["path"]} and {other["path"]} lie on each other: {one["text"]}, {other["text"]}'


def open_and_leave(layout):
    name = layout.stem
    with tempfile.TemporaryDirectory() as data, Stranger(data, '--size', *map(str, WINDOW)) as he:
        if layout.parent.name in IN_A_RUN:
            he.start(2)
        he.say(f'panel {name} {PRIORITY}')
        he.say('seconds 1')
        if name in he.screens():
            widgets = he.say(f'widgets {name}')['widgets']
            faults = [*beyond_edge(widgets), *([] if name in LAYERED else covered(widgets))]
            assert not faults, '\n'.join(faults)
        for _ in range(2 if name in STAYING else PRESSES):
            he.say('seconds 1')
            if name not in he.screens():
                return
            he.say('key Escape')
        assert name in STAYING or name not in he.screens(), f'the back key does not leave it: {he.screens()}'


def failure_of(layout):
    try:
        open_and_leave(layout)
    except AssertionError as failure:
        return f'{layout}: {failure}'
    return None


layouts = [each for each in sorted(pathlib.Path('content/screens').glob('*/*.xml'))
           if each.parent.name not in NO_SCREENS and each.stem in os.getenv('SCREENS', each.stem).split()]
with ThreadPoolExecutor(3) as games:
    sys.exit('\n'.join(filter(None, games.map(failure_of, layouts))) or 0)
