"""The day's best score counts as soon as a run can only end: at a level's goal, and when the hero of an endless run has fallen. Whoever
closes the game then finds it in the ranks, as if he had seen the result. Either way it is uploaded once.
"""
import pathlib
import shutil
import tempfile

from customer import RUN, Customer

BEST = 1                                # the cell with the best score, which each run reads
LEVEL, SECONDS = 4, 12                  # of the endless run
RESULTS = 'ScoreCountUI', 'GameLevelOverPanel'
LOG = '--set', 'log=detail'


def win(he):
    he.start(LEVEL)
    he.reach_goal()


def fall(he):
    he.start('endless')
    he.say('autoplay on')
    he.say(f'seconds {SECONDS}')
    he.die('NoteUpgradeUI')


def see_result(he):
    he.wait(lambda: he.top() in RESULTS, 30, lambda: he.top() not in (None, RUN) and he.say('key Escape'))


def kill(he):
    he.game.kill()


def best_after(saved, *steps):
    data = shutil.copytree(saved, tempfile.mkdtemp(dir=saved.parent), dirs_exist_ok=True)
    with Customer(data, *LOG) as he:
        he.say('drawing off')
        for step in steps:
            step(he)
        he.say('quit')
        he.game.wait()
        uploads = uploads_of(he)
    with Customer(data, *LOG) as he:
        he.start('endless')
        uploads += uploads_of(he)
        assert uploads == 1, f'{uploads} uploads'
        return he.say(f'cell {BEST}')['value']


def uploads_of(he):
    return sum('uploadScore:{' in line for line in he.logged())


with tempfile.TemporaryDirectory() as folder:
    start = pathlib.Path(folder, 'saved')
    with Customer(start) as player:
        player.take('@to_heroes, upgrade 100 6, testing SaveLevelTutorial')
    assert best_after(start, fall) == best_after(start, fall, see_result) > 0
    assert 0 < best_after(start, win) == best_after(start, win, kill) <= best_after(start, win, see_result)     # The last coins lie behind the goal.
