"""A win against the holiday boss counts from the moment it is reached. Whatever way the player then leaves, he has what the result page
gives, once, and the next boss waits for him; also if he comes back on another day, when the event is over.
"""
import pathlib
import shutil
import tempfile

from visitor import TITLE, Visitor

HERO, ENERGY = 100, 240
HELP, PAUSE, RESULT, PAGE = 'NewYearActivityHelpPanel', 'GamePauseUI', 'NewYearActivityResultPanel', 'NewYearActivityPanel'
LONGEST = 120                           # seconds of the fight
EVENT_OVER = '--date', '2026-07-15', '--set', 'service_params=isOpenBossActivity=0'


def beat_boss(he):
    he.say('drawing off')
    he.start('boss')
    he.say('autoplay on')
    he.wait(lambda: he.hero()['goal']['completed'], LONGEST, lambda: he.say('key Escape') if he.top() == HELP else he.follow_guide())


def saves(he):
    return he.say('stats')['saves']


def go_home(he):
    he.say('key Escape')
    he.wait(lambda: he.top() == PAUSE)
    he.tap('btnHome', then=TITLE)


def to_result(he):
    he.wait(lambda: he.top() == RESULT)


def to_end(he):
    """The chest is open, or he has been killed on the way."""
    for _ in range(20):
        if not he.say('seconds 1'):
            return


def close(he):
    pass                                # as the end of "with" does


def kill(he):
    he.game.kill()


def belongings(he):
    return {name: count for name, count in he.say('belongings').items() if name != f'item {ENERGY}'}


def left(saved, *steps, options=()):
    """What he owns when he comes back after these steps from the goal on."""
    data = shutil.copytree(saved, tempfile.mkdtemp(dir=saved.parent), dirs_exist_ok=True)
    with Visitor(data, *options) as he:
        beat_boss(he)
        for step in steps:
            step(he)
    with Visitor(data, *EVENT_OVER) as he:
        he.say('frames 2')
        found = belongings(he)
    with Visitor(data) as he:
        he.say('frames 2')
        assert belongings(he) == found, 'it is given again'
        he.start_game()
        he.open_map()
        he.tap('btnBoss', then=PAGE)
        assert he.reads('第2关'), he.texts()
    return found


with tempfile.TemporaryDirectory() as folder:
    start = pathlib.Path(folder, 'saved')
    with Visitor(start) as player:
        player.start_game()
        player.say(f'upgrade {HERO} 10')
        player.open_map()
        player.tap('btnBoss', then=PAGE)        # which shows what is in the chest
    with Visitor(shutil.copytree(start, start.with_name('patient'))) as player:
        before = belongings(player)
        beat_boss(player)
        first = saves(player) + 1
        to_end(player)
        last = saves(player)
    rewarded = left(start, to_end)
    assert rewarded != before and last >= first
    ways = {'closed': [close], 'killed': [kill], 'gone home': [go_home], 'closed at the result': [to_result, close]}
    for way, steps in ways.items():
        assert left(start, *steps) == rewarded, way
    for save in range(first, last + 1):
        for moment in ('before', 'after'):
            assert left(start, to_end, options=('--die-at-save', str(save), moment)) == rewarded, f'killed {moment} save {save}'
