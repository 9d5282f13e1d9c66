"""Plays the real program through its pipe, the way a person would with --drive."""
import json
import os
import subprocess
import sys
import threading
import time

PROGRAM = sys.argv[1] if len(sys.argv) > 1 else 'build/release/threelanes'
LONGEST = 300                           # seconds that a whole game may take on a busy machine; then it is killed
SAME_GAME = ('--seed', '1', '--date', '2026-05-01')    # on whatever day it is played; a test's own options come later and hold


class Player:
    """A game on the saved data of a folder. Answers of the program are dictionaries; None: it is dead."""

    def __init__(self, data, *options, log=None, longest=LONGEST):
        self.game = subprocess.Popen([PROGRAM, '--drive', '--offscreen', '--size', '180', '320', '--data', str(data), *SAME_GAME, *options],
                                     text=True, encoding='utf-8', stdin=subprocess.PIPE, stdout=subprocess.PIPE, stderr=log,
                                     env={**os.environ, 'SDL_AUDIODRIVER': 'dummy'})
        self.alarm = threading.Timer(longest, self.game.kill)
        self.alarm.start()

    def __enter__(self):
        return self

    def __exit__(self, *_):
        """Ends the game properly, unless it is dead already. Sanitizers have their last word only then."""
        alive = self.say('quit')
        self.game.communicate()
        self.alarm.cancel()
        assert not alive or self.game.returncode == 0, f'it ended with {self.game.returncode}'

    def say(self, command):
        try:
            self.game.stdin.write(command + '\n')
            self.game.stdin.flush()
        except BrokenPipeError:
            return None
        answer = self.game.stdout.readline()
        assert '"error"' not in answer, f'{command}: {answer}'
        return json.loads(answer) if answer else None

    def owned(self, item):
        return self.say(f'item {item}')['count']

    def hero(self):
        return self.say('hero')['hero']

    def start(self, level):
        """A run of that level, as far as the hero's first steps."""
        assert self.say(f'level {level}') == {'ok': True}, level

    def follow_guide(self):
        """Taps where a lesson of the run's display points, if one does."""
        for widget in self.say('widgets')['widgets']:
            if widget['path'].endswith('pointer/ring'):
                self.say('tap {} {}'.format(*widget['at']))

    def until(self, true, seconds=20):
        """Lets the game go on until something is true that comes from outside."""
        end = time.monotonic() + seconds
        while not true():
            assert time.monotonic() < end, 'it never came'
            self.say('frames 1')
            time.sleep(0.01)
