"""The older menus, by taps alone: upgrades, a run, its end and a restart. Then monkeys play them."""
import random
import tempfile

from check_monkey import consent
from monkey import OLDER_HEROES as HEROES, OLDER_MENU as MENU, OLDER_RUN as RUN, OlderMonkey
from stranger import Stranger

OLDER = ('--set', 'menus=older')
DEATH, SETTLEMENT = 'GameDieOverPanel', 'GameAccountPanel'
MONKEYS, MOVES = 2, 150


def says(he, name):
    return next(text for path, text in he.texts().items() if path.endswith(name))


def visit(he, button, panel, *taps):
    """Opens a panel, taps there, and returns."""
    below = he.top()
    he.tap(button, then=panel)
    for name in taps:
        he.tap(name)
    he.say('seconds 0.6')
    he.wait(lambda: he.top() == below, meanwhile=lambda: he.top() == panel and he.say('key Escape'))


def improve(he):
    visit(he, 'btnShop', 'GameRunShopPanel', 'Stone80/btnBuy')
    visit(he, 'btnLevel', 'RoleupdatePanel', 'btnOne')
    visit(he, 'skill1', 'SkillUpdatePanel', 'btnOne')
    visit(he, 'skill2', 'SkillClickToPanel', 'skillRefreshBtn')
    visit(he, 'item3', 'ItemClickToPanel', 'quickone')
    assert (says(he, 'attackCur'), says(he, 'attackAdd'), says(he, 'gems/amount')) == ('500', '+50', '70'), he.texts()


def earn_the_helmet(he):
    """It asks for 100 metres and three beaten enemies."""
    he.say('autoplay on')
    he.wait(lambda: he.hero()['distance'] > 100 and he.hero()['kills'] > 2, 120)
    he.say('autoplay off')


def run_until_death(he):
    he.wait(lambda: he.top() == DEATH, 120, lambda: he.dodge() if he.reads('滑动') else he.blunder())


def run(he):
    he.tap('start_buyhero', then=RUN)
    he.tap('tool3')
    assert says(he, 'tool3/number') == '1', 'a potion is not spent on an unhurt hero'
    earn_the_helmet(he)
    visit(he, 'btnToolShop', 'GameRunToolsShopPanel', 'offer2/btnBuy')
    assert says(he, 'tool1/number') == '2'
    he.say('effect bursts')                                    # the endless road has no enemy that reports its damage
    he.say('frames 2')
    x, y = next(widget['at'] for widget in he.say(f'widgets {RUN}')['widgets'] if '/numbers/' in widget['path'])
    assert 0 < x < 360 and abs(y) < 640, (x, y)
    he.tap('btnPause', then='GamePausePanel')
    stands = he.hero()['at']
    visit(he, 'btnUpdate', 'GameRunUpdateRolePanel')
    assert he.hero()['at'] == stands
    he.tap('btnContinue', then=RUN)
    run_until_death(he)
    he.tap('btnContinue', then=RUN)
    run_until_death(he)
    he.tap('btnClose', then=SETTLEMENT)
    he.tap('card')
    he.tap('btnAgain', then=HEROES)
    assert he.screens() == [HEROES] and not he.hero()


def leave_in_haste(he):
    """The back key once closed the loader in the frame before it opens the hero screen, and left no screen at all."""
    he.tap('start_buyhero', then=RUN)
    he.say('seconds 3')
    he.tap('btnPause', then='GamePausePanel')
    he.tap('btnMenu')
    assert any(he.say('frames 1') and he.top() == 'LoadingGameResourcePanel' for _ in range(60))
    he.say('frames 1')                                         # in which the scene is loaded
    he.say('key Escape')
    he.wait(lambda: he.top() == HEROES)


def play():
    with tempfile.TemporaryDirectory() as data:
        with Stranger(data, *OLDER) as he:
            consent(he, MENU)
            he.tap('btnPlay', then=HEROES)
            improve(he)
            run(he)
            before = he.texts()
            assert says(he, 'attackAdd') == '+60', before
        with Stranger(data) as he:                             # the present menus share only the hero's level
            he.wait(lambda: he.reads('开始游戏'))
            assert he.say('item 100')['level'] == 2
        with Stranger(data, *OLDER) as he:
            he.wait(lambda: he.reads('开始游戏'))
            he.tap('btnStart', then=MENU)
            he.tap('btnPlay', then=HEROES)
            assert he.texts() == before, (before, he.texts())
            leave_in_haste(he)


def killed_before_the_card_is_taken():
    with tempfile.TemporaryDirectory() as data:
        with Stranger(data, *OLDER) as he:
            consent(he, MENU)
            he.tap('btnPlay', then=HEROES)
            he.tap('start_buyhero', then=RUN)
            earn_the_helmet(he)
            run_until_death(he)
            he.tap('btnClose', then=SETTLEMENT)
            he.wait(lambda: he.reads('点击装备'))
            coins = 1000 + he.hero()['coins']
            he.game.kill()
        with Stranger(data, *OLDER) as he:
            he.wait(lambda: he.reads('开始游戏'))
            he.tap('btnStart', then=MENU)
            he.tap('btnPlay', then=HEROES)
            visit(he, 'item1', 'ItemClickToPanel', 'acheiveBtn', 'acheiveBtn')
            assert says(he, 'attackAdd') == '+10' and int(says(he, 'coins/amount')) >= coins, he.texts()


def closed_in_mid_run():
    with tempfile.TemporaryDirectory() as data:
        with Stranger(data, *OLDER) as he:
            consent(he, MENU)
            he.tap('btnPlay', then=HEROES)
            before = int(says(he, 'coins/amount'))
            he.tap('start_buyhero', then=RUN)
            earn_the_helmet(he)
            found = he.hero()['coins']
        with Stranger(data, *OLDER) as he:
            he.wait(lambda: he.reads('开始游戏'))
            he.tap('btnStart', then=MENU)
            he.tap('btnPlay', then=HEROES)
            assert found and int(says(he, 'coins/amount')) >= before + found, (before, found, he.texts())


def defence():
    """Its last wave once waited for a warning that this display doesn't have."""
    with tempfile.TemporaryDirectory() as data, Stranger(data, *OLDER) as he:
        he.start(39)
        he.say('autoplay on')
        assert he.finish(lambda he: he.say('seconds 5')['time'], 250)['goal']['completed']


def let_loose(number):
    payments = ('grant', 'refuse')[number % 2]
    with tempfile.TemporaryDirectory() as data, OlderMonkey(random.Random(number), data, *OLDER, '--set', f'payments={payments}') as he:
        consent(he, MENU)
        he.fool_about(MOVES)


if __name__ == '__main__':
    play()
    killed_before_the_card_is_taken()
    closed_in_mid_run()
    defence()
    for monkey in range(MONKEYS):
        let_loose(monkey)
