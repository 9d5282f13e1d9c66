"""Damage, a full disk and an early end lose nothing without a word."""
import pathlib
import resource
import shutil
import tempfile

from stranger import Stranger
from visitor import Visitor

COINS, SHIELD = 2, 3
PRICE = 2                               # 1000 coins; who is short gets 10000
LEVEL = 3                               # its goal is to collect coins
FIRST_COINS = 5000                      # from the title, to a new player
WRITE_VERSION = 18                      # a byte of the database's header


def coins_and_stars(data):
    with Stranger(data) as he:
        he.say('frames 1')
        return he.owned(COINS), he.say('stars')['stars']


def damaged_header(data):
    """SQLite opens such a file read-only, which once stopped all saving for good. The copy dates from the last orderly end."""
    with Stranger(data) as he:
        he.say(f'give {COINS} 100')
    with open(data / 'save/current/save.db', 'r+b') as file:
        file.seek(WRITE_VERSION)
        file.write(b'\3')
    with Stranger(data, expected='damaged') as he:
        assert he.owned(COINS) == 100
        he.wait(lambda: he.reads('已从备份恢复'))
        he.tap('btnMiddle')
        he.say(f'give {COINS} 5')
    assert coins_and_stars(data)[0] == 105


def tips(he):
    return str(he.say('widgets AlertTip')) if 'AlertTip' in he.say('screens')['screens'] else ''


def taken_folder(data):
    """A program that synchronises folders takes the open save away; what he owned and earns must not go with it."""
    with Stranger(data, expected='written again') as he:
        he.say(f'give {COINS} 100')
        he.say('seconds 1')
        shutil.move(data / 'save', data / 'elsewhere')
        he.say(f'give {COINS} 20')
        he.wait(lambda: '已重新保存' in tips(he))
        he.game.kill()
    assert coins_and_stars(data)[0] == 120


def full_disk(data):
    def limit_files_to(size):
        resource.prlimit(he.game.pid, resource.RLIMIT_FSIZE, (size, resource.RLIM_INFINITY))

    with Stranger(data, expected="can't be saved") as he:
        he.say('seconds 1')
        limit_files_to((data / 'save/current/save.db-wal').stat().st_size)
        he.say(f'give {COINS} 100')
        he.wait(lambda: '无法保存' in tips(he))
        limit_files_to(resource.RLIM_INFINITY)
        he.wait(lambda: '已重新保存' in tips(he))
        he.game.kill()
    assert coins_and_stars(data)[0] == 100


def top_up(data):
    """Who is short of a price gets a pack of coins first, unless payments are refused."""
    for payments, sold in (('refuse', False), ('grant', True)):
        with Stranger(data / payments, '--set', f'payments={payments}') as he:
            he.say(f'give {COINS} 400')
            assert he.say(f'buy {PRICE} {SHIELD}') == {'ok': sold}
        with Stranger(data / payments) as he:
            assert (he.owned(COINS), he.owned(SHIELD)) == ((9400, 1) if sold else (400, 0))


def run_until(he, true):
    he.start(LEVEL)
    he.say('autoplay on')
    he.wait(true, 90, he.follow_guide)


def at_result(he):
    return he.top() == 'GameLevelOverPanel'


def closed_in_a_run(data):
    with Stranger(data) as he:
        run_until(he, lambda: he.hero()['coins'] >= 10)
        coins = he.hero()['coins']
    assert coins_and_stars(data) == (coins, 0)


def close(he):
    pass                                # as the end of "with" does


def go_home(he):
    he.say('key Escape')
    he.wait(lambda: he.top() == 'GamePauseUI')
    he.tap('btnHome')
    he.wait(lambda: he.top() == 'SelectModePanel')


def ended_after_the_goal(data):
    """Each early end leaves the stars and rewards of the result screen, once; only coins on the last stretch may be missing."""
    with Stranger(data / 'patient') as he:
        run_until(he, lambda: at_result(he))
        last_coins, door = he.hero()['coins'], he.hero()['at'][2]
    all_coins, all_stars = coins_and_stars(data / 'patient')
    assert all_stars > 0 and all_coins > last_coins

    at_goal, at_door = lambda: he.hero()['goal']['completed'], lambda: he.hero()['at'][2] >= door - 1
    for name, moment, end, given in (('closed at the goal', at_goal, close, 0),
                                     ('killed at the goal', at_goal, lambda he: he.game.kill(), 0),
                                     ('gone home from the goal', at_goal, go_home, FIRST_COINS),
                                     ('killed at the door', at_door, lambda he: he.game.kill(), 0),
                                     ('gone home from the door', at_door, go_home, FIRST_COINS)):
        with Stranger(data / name) as he:
            run_until(he, moment)
            assert not at_result(he), name
            missed = last_coins - he.hero()['coins']
            end(he)
        coins, stars = coins_and_stars(data / name)
        assert stars == all_stars and abs(coins - given + missed - all_coins) <= 1, (name, coins, missed, all_coins)       # His bonus is rounded.
        assert coins_and_stars(data / name) == (coins, stars), name


def gift_after_going_home(data):
    """The gift of a level that he has left at its goal is handed over on the map, as after every win."""
    with Visitor(data) as he:
        he.start_game()
        he.say('testing unlockLevelTo 2')
        he.open_map()
        he.say('entry 2')
        he.tap('btnStar', then='GameRunUI')
        he.say('autoplay on')
        he.wait(lambda: he.hero()['goal']['completed'], 90, he.follow_guide)
        go_home(he)
        he.tap('btnAdventure')
        he.tap('btnStartGame', then='LevelRewardUI')


for check in (damaged_header, taken_folder, full_disk, top_up, closed_in_a_run, ended_after_the_goal, gift_after_going_home):
    with tempfile.TemporaryDirectory() as folder:
        check(pathlib.Path(folder))
