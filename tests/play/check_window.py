"""The game from its Debian package is played in a real window on a virtual desktop, with mouse and keys, by a user who is not root.

The driver's pipe only watches: all input comes through the X server.
"""
import contextlib
import ctypes
import os
import pathlib
import re
import signal
import subprocess
import tempfile
import time

import player
from PIL import Image, ImageChops, ImageGrab, ImageStat
from stranger import Stranger

DESKTOP = (1920, 1080)
TITLE = '三路英雄'
NOBODY = ('setpriv', '--reuid=65534', '--regid=65534', '--clear-groups') if os.getuid() == 0 else ()
PATIENCE = 120                          # seconds of real time, on a busy machine
COINS = 2
VISIBLE = 8                             # of 255, a difference of colours
MOST_MOVING = 0.1                       # share of a picture that may have changed a moment later
# Preloaded into the game, this simulates an ARM machine with memory pages of 64 KB, which has slept for an hour once the file SLEPT exists.
OTHER_MACHINE = r"""
#define _GNU_SOURCE
#include <dlfcn.h>
#include <stdlib.h>
#include <sys/syscall.h>
#include <time.h>
#include <unistd.h>
int clock_gettime(clockid_t clock, struct timespec *time) {
    int answer = syscall(SYS_clock_gettime, clock, time);
    if (clock == CLOCK_BOOTTIME && !access(getenv("SLEPT"), F_OK))
        time->tv_sec += 3600;
    return answer;
}
enum { PAGE = 65536 };
long sysconf(int name) {
    long (*usual)(int) = dlsym(RTLD_NEXT, "sysconf");
    return name == _SC_PAGESIZE ? PAGE : usual(name);
}
int madvise(void *at, size_t size, int advice) {
    return (size_t)at % PAGE ? -1 : syscall(SYS_madvise, at, (size + PAGE - 1) / PAGE * PAGE, advice);
}
"""
ONWARD = {'SelectModePanel': 'btnAdventure', 'RolePropertyPanel': 'btnStartGame', 'Game_LevelPanel': 'level1', 'GameLevelDescPanel': 'btnStar'}


def output(*command):
    return subprocess.run([*map(str, command)], text=True, capture_output=True, timeout=PATIENCE).stdout.strip()


def eventually(true, what):
    end = time.monotonic() + PATIENCE
    while not (result := true()):
        assert time.monotonic() < end, f'it never came: {what}'
        time.sleep(0.1)
    return result


def active_window(title):
    eventually(lambda: output('xdotool', 'getactivewindow', 'getwindowname') == title, f'the window {title}')
    return output('xdotool', 'getactivewindow')


@contextlib.contextmanager
def running(*command, stderr=subprocess.DEVNULL, **how):
    with subprocess.Popen(command, stderr=stderr, text=True, start_new_session=True, **how) as process:
        try:
            yield process
        finally:
            if process.poll() is None:
                os.killpg(process.pid, signal.SIGKILL)


@contextlib.contextmanager
def desktop():
    with running('Xvfb', '-displayfd', '1', '-ac', '-noreset', '-screen', '0', '{}x{}x24'.format(*DESKTOP), stdout=subprocess.PIPE) as server:
        os.environ.update(DISPLAY=':' + server.stdout.readline().strip(), SDL_VIDEODRIVER='x11', LC_ALL='C.UTF-8',
                          SDL_AUDIODRIVER='alsa', ALSA_CONFIG_PATH=os.devnull)      # a machine without a sound card
        with running('openbox', stdout=subprocess.DEVNULL):
            eventually(lambda: 'window id' in output('xprop', '-root', '_NET_SUPPORTING_WM_CHECK'), 'the window manager')
            yield server


class ScreenSaver:
    """Asks the X server whether it blanks an idle screen."""
    SOON, SHOWN = 1, 1                  # seconds; the state when it blanks

    class Info(ctypes.Structure):
        _fields_ = [('window', ctypes.c_ulong), ('state', ctypes.c_int), ('kind', ctypes.c_int),
                    ('until', ctypes.c_ulong), ('idle', ctypes.c_ulong), ('events', ctypes.c_ulong)]

    def __enter__(self):
        self.x, self.saver = ctypes.CDLL('libX11.so.6'), ctypes.CDLL('libXss.so.1')
        self.x.XOpenDisplay.restype = ctypes.c_void_p
        self.display = ctypes.c_void_p(self.x.XOpenDisplay(None))
        self.x.XSetScreenSaver(self.display, self.SOON, 0, 0, 0)
        return self

    def __exit__(self, *_):
        self.x.XSetScreenSaver(self.display, 0, 0, 0, 0)
        self.wake()
        self.x.XCloseDisplay(self.display)

    def wake(self):
        self.x.XForceScreenSaver(self.display, 0)
        self.x.XSync(self.display, 0)

    def blanks(self):
        info = self.Info()
        self.saver.XScreenSaverQueryInfo(self.display, self.x.XDefaultRootWindow(self.display), ctypes.byref(info))
        return info.state == self.SHOWN


class AtDesk(Stranger):
    def __init__(self, program, data):
        machine = data.parent / 'machine.so'
        subprocess.run(['gcc', '-xc', '-', '-shared', '-fPIC', '-o', machine], input=OTHER_MACHINE, text=True, check=True)
        self.slept = data.parent / 'slept'
        self.command = [*NOBODY, 'env', f'LD_PRELOAD={machine}', f'SLEPT={self.slept}', program, '--drive']
        super().__init__(data, longest=10 * PATIENCE)
        self.say('screens')
        self.window = active_window(TITLE)

    def area(self):
        """Left, top, width and height of the picture."""
        told = output('xwininfo', '-id', self.window)
        return [int(re.search(name + r': +(-?\d+)', told)[1]) for name in ('Absolute upper-left X', 'Absolute upper-left Y', 'Width', 'Height')]

    def click(self, name):
        """Clicks once the widget has come to rest, unless another screen has covered it by then."""
        def place():
            return next((widget['at'] for widget in self.say('widgets ' + (self.top() or ''))['widgets'] if widget['name'] == name), None)

        screen = self.top()
        eventually(lambda: place() or screen and self.top() != screen, name)
        self.say('seconds 0.7')
        if at := place():
            _, _, width, height = self.area()
            x, y = round(width / 2 + at[0] * height / 1280), round(height / 2 - at[1] * height / 1280)
            output('xdotool', 'mousemove', '--window', self.window, x, y, 'click', 1)

    def sees(self, screen):
        eventually(lambda: self.top() == screen, screen)

    def game_time(self):
        return self.say('frames 0')['time']

    def stands_still(self):
        before = self.game_time()
        time.sleep(1)
        return self.game_time() == before


def pack(build, folder):
    """Returns the package and its version."""
    subprocess.run(['cpack', '--config', build / 'CPackConfig.cmake', '-B', folder], check=True, stdout=subprocess.DEVNULL)
    package, = folder.glob('*.deb')
    return package, output('dpkg-deb', '--field', package, 'Version')


def unpack(build, folder):
    """Makes a package and unpacks it below this folder, after a look inside."""
    (_, before), (package, version) = pack(build, folder / 'package'), pack(build, folder / 'package')
    subprocess.run(['dpkg', '--compare-versions', version, 'gt', before], check=True)      # else an upgrade would keep the older game
    needed = re.findall(r'[\w.+-]+(?= \(|,|$)', output('dpkg-deb', '--field', package, 'Depends'))
    assert {'libsdl2-2.0-0', 'libgl1', 'libegl1', 'libgles2'} <= {*needed}, needed

    root = folder / 'installed'
    subprocess.run(['dpkg-deb', '--extract', package, root], check=True)
    assert version.startswith(output(root / 'usr/bin/threelanes', '--version').split()[-1] + '+')
    entry = (root / 'usr/share/applications/threelanes.desktop').read_text()
    assert all((root / re.search(rf'^{key}="?/([^"\n]+)', entry, re.M)[1]).is_file() for key in ('Exec', 'Icon')), entry
    assert (root / 'usr/share/doc/threelanes/licences/fonts-smiley-sans.txt').read_text()
    return root / 'usr/bin/threelanes'


def check_shape(he):
    left, top, width, height = he.area()
    border, _, title_bar, bottom = map(int, re.findall(r'\d+', output('xprop', '-id', he.window, '_NET_FRAME_EXTENTS')))
    assert left >= border and top >= title_bar and top + height + bottom <= DESKTOP[1] and height > 0.9 * DESKTOP[1], he.area()
    assert abs(width / height - 9 / 16) < 0.01
    assert output('xprop', '-id', he.window, '-notype', '-f', '_NET_WM_ICON', '32c', ' = $0', '_NET_WM_ICON').endswith('= 256')


def check_picture(he, folder):
    """The window shows what the game has drawn."""
    def differing():
        left, top, width, height = he.area()
        seen = ImageGrab.grab((left, top, left + width, top + height), xdisplay=os.environ['DISPLAY']).convert('RGB')
        he.say(f'plainshot {folder}/drawn.png')
        drawn = Image.open(folder / 'drawn.png').convert('RGB')
        if drawn.size != seen.size:
            return 1
        return ImageStat.Stat(ImageChops.difference(seen, drawn).convert('L').point(lambda level: level > VISIBLE)).mean[0]

    eventually(lambda: differing() < MOST_MOVING, 'the picture')


def check_second_start(program, data):
    """It says in a message box why it can't run. After a double click the box would lie behind the first copy's window."""
    os.utime(data / 'save/lock')
    with running(*NOBODY, program, '--data', data) as second:
        assert second.wait(PATIENCE) == 1
    os.utime(data / 'save/lock', (0, 0))                # as if the first one had begun long ago
    with running(*NOBODY, program, '--data', data) as second:
        active_window('游戏已经在运行')
        output('xdotool', 'key', 'Return')
        assert second.wait(PATIENCE) == 1


def go_on(he, screen):
    """He clicks on, again if a story or a transition took the click, and turns down whatever is offered on the way."""
    def step():
        top = he.top()
        if top in ONWARD:
            he.click(ONWARD[top])
        elif top not in (None, 'LoadingGame', 'LoadingInGameUI', 'GameRunUI'):
            output('xdotool', 'key', 'Escape')
        he.say('seconds 0.7')
        return he.top() == screen

    eventually(step, screen)


def check_typing(he):
    """An input method sees the keys only while he writes. Else it would keep those that steer."""
    assert not he.say('typing')['typing']
    he.say('panel InputCodeView 300')
    he.click('inputText')
    eventually(lambda: he.say('typing')['typing'], 'text input')
    output('xdotool', 'key', 'Escape')
    eventually(lambda: not he.say('typing')['typing'], 'the end of text input')
    assert he.top() == 'InputCodeView', 'the same key closed the screen'
    he.say('hide InputCodeView')
    he.say('panel SelectModePanel')


def check_wheel(he):
    def height():
        return next(widget['at'][1] for widget in he.say('widgets Game_LevelPanel')['widgets'] if widget['name'] == 'level5')

    before, (*_, width, tall) = height(), he.area()
    output('xdotool', 'mousemove', '--window', he.window, width // 2, tall // 2, 'click', 4)
    eventually(lambda: height() < before - 100, 'the way up the map')
    output('xdotool', 'click', 5)
    eventually(lambda: height() > before - 5, 'the way back')


def check_background(he, folder):
    with ScreenSaver() as saver:
        output('xdotool', 'windowminimize', '--sync', he.window)
        eventually(he.stands_still, 'the standstill')
        he.say('stats')
        assert he.stands_still() and he.say('stats')['draws'] == 0
        eventually(saver.blanks, 'the screen saver')
        output('xdotool', 'windowactivate', '--sync', he.window)
        he.sees('GamePauseUI')
        saver.wake()
        time.sleep(2 * saver.SOON)
        assert not saver.blanks(), 'it blanks the screen while somebody plays'
    output('xdotool', 'windowsize', '--sync', he.window, 500, 700)
    check_picture(he, folder)
    output('xdotool', 'key', 'Escape')
    he.sees('GameRunUI')


def check_sleep(he):
    """The machine sleeps for an hour while somebody runs, and again while he is about to do something else."""
    he.slept.touch()
    he.sees('GamePauseUI')
    output('xdotool', 'key', 'Escape')
    he.sees('GameRunUI')
    he.slept.unlink()
    he.say('frames 1')
    he.game.send_signal(signal.SIGSTOP)
    output('xdotool', 'windowminimize', he.window)
    he.slept.touch()
    he.game.send_signal(signal.SIGCONT)
    eventually(he.stands_still, 'the standstill after a sleep')
    output('xdotool', 'windowactivate', '--sync', he.window)
    output('xdotool', 'key', 'Escape')
    he.sees('GameRunUI')


def check_lost_display(server, program, data):
    """When the desktop goes, the game ends at once. It used to destroy what its sound still needed, and mostly crashed."""
    sound = os.environ | {'SDL_AUDIODRIVER': 'dummy'}
    with running(*NOBODY, program, '--data', data, env=sound, stderr=subprocess.PIPE) as game:
        active_window(TITLE)
        time.sleep(3)                   # until it plays
        server.kill()
        assert game.wait(PATIENCE) == 1
        assert 'AL lib' not in game.stderr.read()


with tempfile.TemporaryDirectory() as folder, desktop() as server:
    folder = pathlib.Path(folder)
    folder.chmod(0o777)
    (folder / 'link').symlink_to(unpack(pathlib.Path(player.PROGRAM).resolve().parent, folder))
    os.environ.update(HOME=str(folder), XDG_CACHE_HOME=str(folder / 'cache'))

    with AtDesk(folder / 'link', folder / 'data') as he:
        check_shape(he)
        check_picture(he, folder)
        check_second_start(folder / 'link', folder / 'data')
        output('xdotool', 'windowactivate', '--sync', he.window)
        for button in ('toggle', 'btnStart'):
            he.click(button)
        he.sees('SelectModePanel')
        check_typing(he)
        go_on(he, 'Game_LevelPanel')
        check_wheel(he)
        go_on(he, 'GameRunUI')
        eventually(lambda: he.hero()['coins'] > 0, 'a coin')
        check_background(he, folder)
        check_sleep(he)
        lane = he.hero()['lane']
        eventually(lambda: output('xdotool', 'key', 'a') or he.hero()['lane'] < lane, 'the change of lane')
        at_least = he.owned(COINS) + he.hero()['coins']
        output('xdotool', 'key', 'alt+F4')
        assert he.game.wait(PATIENCE) == 0
        assert not any('ALSA' in line or 'AL lib' in line for line in he.logged())
    with Stranger(folder / 'data') as he:
        assert he.owned(COINS) >= at_least
    check_lost_display(server, folder / 'link', folder / 'data')
