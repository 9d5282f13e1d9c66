"""The program either starts as it was asked to, or ends with one sentence and an exit code that says so."""
import os
import pathlib
import subprocess
import tempfile

from player import PROGRAM, Player

BAD_OPTION, FAILURE = 2, 1
OFFSCREEN = ('--drive', '--offscreen', '--size', '90', '160')
NO_DISPLAY = {'DISPLAY': ':4711', 'WAYLAND_DISPLAY': 'none', 'XDG_RUNTIME_DIR': '/nonexistent'}


def start(*options, program=PROGRAM, **environment):
    return subprocess.run([program, *options], input='frames 2\nquit\n', text=True, capture_output=True, timeout=120, cwd='/',
                          env={**os.environ, **environment})


def refused(result, code, words):
    assert result.returncode == code and words in result.stderr and result.stderr.count('\n') == 1, result


with tempfile.TemporaryDirectory() as folder:
    folder = pathlib.Path(folder)
    data = ('--data', folder / 'data')
    for options, words in ((('--date', 'tomorrow'), '--date'), (('--seed', 'abc'), '--seed'), (('--size', '-5', 'abc'), '--size'),
                           (('--size', '100000', '100000'), '--size'), (('--size', '90'), '--size'), (('--data', ''), '--data'),
                           (('--set', 'colour=red'), 'colour'), (('--set', 'payments=refused'), 'grant refuse'),
                           (('--set', 'sound=no'), 'sound'), (('--die-at-save', '1', 'soon'), 'before or after'), (('--fly',), '--fly')):
        refused(start(*OFFSCREEN, *data, *options), BAD_OPTION, words)
    assert not (folder / 'data').exists(), 'a refused start leaves nothing behind'
    assert all(words in start('--help').stdout for words in ('Escape', '--seed', 'payments=grant'))

    (folder / 'file').touch()
    refused(start(*OFFSCREEN, '--data', folder / 'file'), FAILURE, "the save can't be opened")
    with Player(folder / 'data') as first:
        first.say('frames 1')
        refused(start(*OFFSCREEN, *data), FAILURE, 'another copy of the game is running')
    refused(start(*data, **NO_DISPLAY, SDL_VIDEODRIVER='x11'), FAILURE, 'no window can be opened')
    refused(start(*data, **NO_DISPLAY), FAILURE, 'no display can be opened')

    (folder / 'linked').symlink_to(pathlib.Path(PROGRAM).resolve())
    quiet = start(*OFFSCREEN, *data, program='linked', PATH=str(folder))
    assert quiet.returncode == 0 and quiet.stderr == '', quiet
