"""Eight days of activities, by taps alone. Only the runs are played by the computer."""
import tempfile

from visitor import MAP, REWARD, TITLE, Visitor

DIAMONDS, COINS, TICKET, DOUBLE_ATTACK, RUNE, MATURED = 1, 2, 801, 1000, 1040, 1330
TOOLS = {'Spade': 1322, 'Magnifier': 1321, 'Bucket': 1320}
LOGIN_REWARDS = [(COINS, 2000), (DIAMONDS, 10), (TICKET, 2), (DIAMONDS, 20), (COINS, 5000), (1051, 10), (1111, 1), (COINS, 3000)]
CENTRE, TREE, CUPS = 'ActivityUI', 'ActivityChristmasMainPanel', 'UIPrizeCupMainPanel'


def sign_in(he, item, count):
    def reminded():
        return any('signIn/badge' in path for path in he.texts())
    assert reminded()
    he.tap('signIn', then='SevenDayLoginPanel')
    assert he.gains(item, lambda: he.tap('BtnGetReward')) == count
    assert he.gains(item, lambda: he.tap('BtnGetReward')) == 0
    he.back_to(TITLE)
    assert not reminded()


def code_and_exchange(he):
    he.tap('events', then=CENTRE)
    for runes in (20, 0):               # a code counts once
        he.tap('cdKeyCode', then='InputCodeView')
        assert he.gains(RUNE, lambda: he.write('inputText', 'xiaolong')) == runes
    he.tap('btnExchange', then='ExchangeUI')
    assert he.gains(DOUBLE_ATTACK, lambda: he.tap('row0/btnExchange')) == 1 and he.owned(RUNE) == 0
    he.back_to(TITLE)


def run(he, level, seconds):
    he.start(level)
    he.say('autoplay on')
    he.say(f'seconds {seconds}')
    he.say('autoplay off')


def give_up(he):
    if he.top() == 'GameRunUI':
        he.say('fall')
    else:
        he.say('key Escape')
    he.say('seconds 3')


def own_rank(he):
    run(he, 'endless', 20)
    he.say('fall')
    he.wait(lambda: he.top() == 'NoteUpgradeUI')
    he.tap('button2')                   # the first death leads to a present, and can be declined only then
    he.tap('btnLevelUp')
    he.tap('top/btnBack', then='NoteUpgradeUI')
    he.wait(lambda: he.top() == 'ScoreCountUI', 2, lambda: give_up(he))
    he.say('seconds 3')
    he.tap('btnRank', then='UpdateNicknamePanel')
    he.write('input', '追风小侠')
    he.wait(lambda: he.top() == 'RankUI' and any(path.endswith('scoreLabel') and int(text) > 0 for path, text in he.texts().items()))


def spin(he):
    he.tap('events', then=CENTRE)
    he.tap('btnLottery', then='LotteryUI')
    assert he.reads('免费抽奖')
    assert he.gains(TICKET, lambda: he.tap('btnStart')) == -1
    he.wait(lambda: any('恭喜您获得' in widget.get('text', '') for widget in he.say('widgets')['widgets']))
    he.back_to(TITLE)


def online_rewards(he):
    he.open_map()
    he.tap('btnOnline/key', then='Online_Reward_Panel')
    for wait, coins in ((0, 0), (60, 300), (0, 0), (300, 500)):
        he.say(f'clock +{wait}')
        assert he.gains(COINS, lambda: he.tap('btnTake')) == coins
    he.back_to(MAP)


def channel_wheel(he):
    he.tap('btnChannel', then='UIChannelActivityMainPanel')
    he.wait(lambda: he.reads('更多活动'))
    he.tap('column/row0', then='UIChannelActivityLuckyPanel')
    he.tap('btnStart')
    he.wait(lambda: he.top() == 'UIChannelActivityLuckyGetItemPanel', 15)
    he.back_to('UIChannelActivityLuckyPanel')
    assert he.texts()['MainObjects/wheel/btnStart/TimeLabel'] == '0'
    he.back_to(MAP)


def anniversary(he):
    he.tap('btnBattle', then='Online_registered_Panel')
    he.write('m_input', '追风大侠')
    he.wait(lambda: he.top() == 'Online_activity_Panel' and he.reads('追风大侠') and he.reads('龙吟九霄'))


def tools(he):
    return sum(map(he.owned, TOOLS.values()))


def find_tools(he):
    before = tools(he)
    for _ in range(20):
        run(he, 2, 25)
        if tools(he) > before:
            return
    raise AssertionError('no enemy dropped a tool')


def grow_and_harvest(he):
    he.open_map()
    he.tap('btnTree', then=TREE)
    he.say('seconds 4')
    for name, item in TOOLS.items():
        while he.owned(item) and not he.owned(MATURED):
            assert he.gains(item, lambda: he.tap(f'tool{name}/pulse/button'), 3) == -1
    assert he.reads('100/100')
    for _ in range(10):
        assert he.gains(COINS, lambda: he.tap('btnTree')) >= 200
    assert he.reads('0/100')
    he.say('seconds 6')
    he.back_to(MAP)


def cups(he):
    """The streak has won three of them by now."""
    he.open_map()
    he.tap('btnCups', then=REWARD)
    assert he.gains(COINS, lambda: he.back_to(CUPS)) == 5000
    he.say('drag 200 0 -200 0 0.2')
    he.wait(lambda: any(widget['path'].endswith('cup06') and abs(widget['at'][0]) < 300 for widget in he.say(f'widgets {CUPS}')['widgets']))
    he.back_to(MAP)


DAYS = [[code_and_exchange], [own_rank], [spin], [online_rewards, channel_wheel, anniversary], [find_tools], [grow_and_harvest], [], [cups]]

with tempfile.TemporaryDirectory() as data:
    for day, (reward, visits) in enumerate(zip(LOGIN_REWARDS, DAYS)):
        with Visitor(data, '--set', 'payments=refuse', '--date', f'2026-05-{day + 1:02}') as visitor:
            visitor.start_game()
            sign_in(visitor, *reward)
            for visit in visits:
                visit(visitor)
