"""The program either starts as it was asked to, or ends with one sentence and an exit code that says so."""
import json
import os
import pathlib
import re
import subprocess
import tempfile

from player import PROGRAM, Player

BAD_OPTION, FAILURE = 2, 1
OFFSCREEN = ('--drive', '--offscreen', '--size', '90', '160')
NO_DISPLAY = {'DISPLAY': ':4711', 'WAYLAND_DISPLAY': 'none', 'XDG_RUNTIME_DIR': '/nonexistent',
              'PATH': '/nonexistent'}   # nor zenity, which SDL may ask to show a message, and which complains as well


def start(*options, program=PROGRAM, **environment):
    return subprocess.run([program, *options], input='frames 2\nquit\n', text=True, capture_output=True, timeout=120, cwd='/',
                          env={**os.environ, **environment})


def keys_in(text):
    """The keys that a text names. All that a player reads of them must agree."""
    return {{'空格': 'Space', 'Escape': 'Esc', 'left': 'arrow', '方向键': 'arrow'}.get(key, key) for key in re.findall(r'\b[A-Z]\b|Space|空格|Escape|Esc|arrow|left|方向键', text)}


def refused(result, code, words):
    assert result.returncode == code and words in result.stderr and result.stderr.count('\n') == 1, result


with tempfile.TemporaryDirectory() as folder:
    folder = pathlib.Path(folder)
    data = ('--data', folder / 'data')
    for options, words in ((('--date', 'tomorrow'), '--date'), (('--seed', 'abc'), '--seed'), (('--size', '-5', 'abc'), '--size'),
                           (('--size', '100000', '100000'), '--size'), (('--size', '90'), '--size'), (('--data', ''), '--data'), (('--data=',), '--data'), (('--drive=on',), 'on'),
                           (('--set', 'colour=red'), 'colour'), (('--set', 'payments=refused'), 'grant refuse'),
                           (('--set', 'sound=no'), 'sound'), (('--die-at-save', '1', 'soon'), 'before or after'), (('--fly',), '--fly')):
        refused(start(*OFFSCREEN, *data, *options), BAD_OPTION, words)
    assert not (folder / 'data').exists(), 'a refused start leaves nothing behind'
    told = start('--help').stdout
    assert told == start('-h').stdout
    assert all(words in told for words in ('Escape', '--seed', 'payments=grant'))
    in_game = json.loads(pathlib.Path('content/service/pages.json').read_text())['howToPlay']['text']
    keys = [keys_in(text) for text in (told.split('Options:')[0].partition('Keys')[2], in_game.partition('键盘')[2],
                                       re.search('With a keyboard(.*)', pathlib.Path('README.md').read_text())[1])]
    assert keys[0] == keys[1] == keys[2] and len(keys[0]) == 8, keys

    (folder / 'file').touch()
    refused(start(*OFFSCREEN, '--data', folder / 'file'), FAILURE, f"存档打不开：the save in {folder / 'file'}/save can't be opened")
    with Player(folder / 'data') as first:
        first.say('frames 1')
        refused(start(*OFFSCREEN, *data), FAILURE, 'another copy of the game is running')
    refused(start(*data, **NO_DISPLAY, SDL_VIDEODRIVER='x11'), FAILURE, 'no window can be opened')
    refused(start(*data, **NO_DISPLAY, SDL_VIDEODRIVER=''), FAILURE, 'no display can be opened')

    (folder / 'linked').symlink_to(pathlib.Path(PROGRAM).resolve())
    quiet = start(*OFFSCREEN, f"--data={folder / 'other'}", program='linked', PATH=str(folder))
    assert (folder / 'other/save').is_dir()
    assert quiet.returncode == 0 and quiet.stderr == '', quiet
