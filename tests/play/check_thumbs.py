"""A thumb that slides while it taps does what a still one does, and a swipe over a key presses nothing. Players have paid for both.

By default the pages in USUAL_PAGES are played. SCENES=all plays all PAGES of open_screens.py, and SCENES=shop,map those whose name
contains one of these.
"""
import os
import pathlib
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor

from customer import Customer, options_of
from open_screens import HOMES, MIDDLE, PAGES, chosen, copy_of

AT_ONCE = min(3, int(os.getenv('JOBS', 3)))
USUAL_PAGES = 'another hero,cups,shop'
SAVINGS = f'{MIDDLE}, seconds 1, give 1 5000, give 2 500000'
SLIDE = 19                              # units, during a tap. From 20 on, a finger on an empty place turns some pages.
SHORTEST, USUAL = 50, 200               # units of a swipe
SCREEN = -360, -640, 360, 640


class Thumb(Customer):
    """He has that page open. Nobody looks at what he sees, so nothing is drawn."""

    def __init__(self, scene, saved):
        super().__init__(copy_of(saved), '--size', '1080', '1920', '--set', 'payments=grant', *options_of(scene.settings.split()))
        self.say('drawing off')
        self.take(HOMES[scene.home][0])
        self.back_to(scene.home)
        self.take(f'{scene.opening}, seconds 2')
        self.say('payments')
        self.page = self.screens()

    def keys(self):
        """What a finger reaches in its middle, by the path."""
        areas = [widget for widget in self.widgets() if widget.get('enabled')]     # from the farthest to the nearest
        return {area['path']: area for at, area in enumerate(areas)
                if holds(SCREEN, middle(area['box'])) and not any(holds(nearer['box'], middle(area['box'])) for nearer in areas[at + 1:])}

    def outcome(self):
        self.say('seconds 0.8')
        return {what: count for what, count in self.say('payments').items() if count}, self.screens()

    def press(self, path, slide):
        """What comes of that tap; nothing if the key has gone along with the finger, as in a list that scrolls."""
        key = self.keys()[path]
        x, y = middle(key['box'])
        self.say(f'touch down {x + slide / 2} {y}')
        for part in 0.25, 0, -0.25, -0.5:       # In a run, a finger that goes as far in one frame steers.
            self.say(f'touch move {x + slide * part} {y}')
        follows = self.keys().get(path, key)['at'] != key['at']
        self.say(f'touch up {x - slide / 2} {y}')
        outcome = self.outcome()
        return None if follows else outcome


def middle(box):
    return (box[0] + box[2]) / 2, (box[1] + box[3]) / 2


def holds(box, point):
    return box[0] < point[0] < box[2] and box[1] < point[1] < box[3]


def swipes(box):
    """Sideways and upwards, if there is room on the key for the whole way."""
    x, y = middle(box)
    across, up = (min(0.8 * (box[side + 2] - box[side]), USUAL) for side in (0, 1))
    if across >= SHORTEST:
        yield f'drag {x + across / 2} {y} {x - across / 2} {y} 0.1'
    if up >= SHORTEST:
        yield f'drag {x} {y - up / 2} {x} {y + up / 2} 0.1'


def pressed_by_swipes(scene, saved):
    with Thumb(scene, saved) as he:
        for path, key in he.keys().items():
            for swipe in swipes(he.keys().get(path, key)['box']):
                he.say(swipe)
                paid, screens = he.outcome()
                if paid or screens != he.page:
                    yield f'a swipe over {path} pays {paid} and leads to {screens}'
                    he.page = screens


def changed_by_sliding(scene, saved):
    """Two players tap the same keys, and one's thumb slides. They open the page anew when a key has led elsewhere."""
    left = None
    while left is None or left:
        with Thumb(scene, saved) as still, Thumb(scene, saved) as sliding:
            left = left or list(still.keys())
            while left and still.screens() == sliding.screens() == still.page:
                path = left.pop(0)
                if path in still.keys() and path in sliding.keys() and (slid := sliding.press(path, SLIDE)):
                    if slid != (tapped := still.press(path, 0)):
                        yield f'a tap on {path} leads to {tapped}, and with a thumb that slides to {slid}'
                        break


def faults_of(scene, saved):
    data = copy_of(saved)
    if scene.past:
        with Customer(data, *options_of(scene.settings.split())) as he:
            he.take(f'{scene.past}, seconds 1')
    faults = [*pressed_by_swipes(scene, data), *changed_by_sliding(scene, data)]
    print('\n'.join([f'{scene.name}: {"FAILED" if faults else "right"}', *faults]), flush=True)
    return faults


scenes = chosen('SCENES', PAGES, lambda scene: scene.name, USUAL_PAGES)
with tempfile.TemporaryDirectory() as folder, ThreadPoolExecutor(AT_ONCE) as games:
    saved = pathlib.Path(folder, 'saved')
    with Customer(saved) as he:
        he.take(SAVINGS)
    wrong = [scene.name for scene, faults in zip(scenes, games.map(lambda scene: faults_of(scene, saved), scenes)) if faults]
    sys.exit(f'wrong: {wrong}' if wrong else 0)
