"""A stranger's first day, by taps and swipes alone, and what he finds of it on the next. A life begins so."""
from stranger import Stranger

DIAMONDS, COINS, HERO, ENERGY, SWORD = 1, 2, 100, 240, 1100
TITLE, MAP, ENTRY, RUN, RESULT = 'SelectModePanel', 'Game_LevelPanel', 'GameLevelDescPanel', 'GameRunUI', 'GameLevelOverPanel'
HEROES, WEAPONS = 'RolePropertyPanel', 'WeapPropertyPanel'
OPTIONS = ('--seed', '1', '--set', 'payments=refuse', '--set', 'service_params=')


def consent(he):
    he.wait(lambda: he.reads('隐私'))
    he.tap('btnStart')
    assert he.top() != TITLE, 'not before the box is ticked'
    he.tap('toggle')
    he.tap('btnStart', then=TITLE)


def open_map(he):
    he.wait(lambda: he.top() == TITLE and he.reads('冒险模式'))
    he.tap('btnAdventure', then=HEROES)
    he.tap('btnStartGame', then=MAP)


def hear_story(he, first_words, answer):
    he.wait(lambda: he.reads(first_words))
    he.wait(lambda: he.reads(answer))
    he.wait(lambda: not he.reads(answer))


def enter(he, level, goal):
    he.tap(f'level{level}', then=ENTRY)
    assert he.reads(goal)
    assert he.reads('消耗0点'), 'the first levels cost nothing'
    he.tap('btnStar')
    he.wait(lambda: he.top() == RUN, seconds=30)      # a movie comes before the very first run
    assert he.owned(ENERGY) == 100


def take_the_win(he):
    assert he.top() == RESULT and he.hero()['goal']['completed'], he.screens()
    he.wait(lambda: he.top() == 'LevelOverRewardUI')
    coins = he.owned(COINS)
    he.tap('btnCollect')
    he.say('seconds 1')
    assert he.owned(COINS) > coins
    if he.top() != RESULT:              # his stars have raised the train level
        he.say('seconds 3')
        he.tap('btnGoOn', then=RESULT)
    he.tap('btnRight')


def take_starter_gift(he):
    he.wait(lambda: he.top() == 'UIBigGiftCome')
    he.say('seconds 1')
    diamonds = he.owned(DIAMONDS)
    he.tap('btnBottomToCenter', then='UIBigGifts_FreshMan')
    he.tap('btnGet', then=MAP)          # and no offer comes behind it
    assert he.owned(DIAMONDS) > diamonds


def take_sword(he):
    he.wait(lambda: he.top() == 'LevelRewardUI')
    he.tap('btnCollect', then=WEAPONS)  # a finger shows him how to temper it, and the way back
    he.tap('objBtnUpgrade')
    he.tap('top/btnBack', then=MAP)
    assert he.owned(SWORD) == 1


def revive(he):
    assert he.hero()['state'] == 'dead' and he.top() == 'NoteUpgradeUI', he.screens()
    diamonds = he.owned(DIAMONDS)
    he.tap('button2', then=HEROES)      # a finger shows him his first upgrade, which is a present
    he.tap('btnLevelUp')
    he.tap('top/btnBack', then='NoteUpgradeUI')
    pointed = [widget['path'] for widget in he.say(f'widgets {he.top()}')['widgets'] if widget['name'] == 'finger']
    assert he.owned(DIAMONDS) == diamonds and not pointed, 'nobody presses him to pay for his revival'
    he.tap('objAndroidVideoBtn')
    he.wait(lambda: he.top() == RUN)
    hero = he.hero()
    assert hero['state'] == 'normal' and hero['hp'] == hero['maxHp'], hero


def pause_and_go_home(he):
    he.tap('btnPause', then='GamePauseUI')
    hero, coins = he.hero(), he.owned(COINS)
    he.say('seconds 2')
    assert he.hero()['at'] == hero['at']
    he.tap('btnHome', then=TITLE)
    assert he.owned(COINS) >= coins + hero['coins'] > coins


def stars(he):
    return next(text for text in he.texts().values() if text.endswith('/60'))


def places(he):
    """Of the map's buttons, those that wait until he has won some levels."""
    return {widget['name'] for widget in he.say(f'widgets {MAP}')['widgets']} & {'btnBattle', 'btnTree', 'btnBoss'}


def first_day(he):
    consent(he)
    open_map(he)
    assert not places(he), 'the first evening has enough to discover'
    assert stars(he) == '0/60'
    he.tap('level4', then=ENTRY)
    assert he.reads('暂未开启')
    he.tap('btnClose', then=MAP)

    enter(he, 1, '跑完250米')
    he.play(he.dodge)
    take_the_win(he)
    hear_story(he, '跑得真快', '交给我吧')
    take_starter_gift(he)
    assert stars(he) != '0/60'

    enter(he, 2, '打败20只乌鸦')
    he.play(he.strike)
    take_the_win(he)
    take_sword(he)
    he.say('seconds 4')                 # the path grows to the next level
    won = stars(he)

    enter(he, 3, '收集120枚金币')
    hear_story(he, '怪物搬宝藏，金币撒了一路', '一枚也不会落下')
    he.play(he.blunder)
    revive(he)
    pause_and_go_home(he)
    return won, he.owned(COINS), he.owned(DIAMONDS)


def next_day(he, won, coins, diamonds):
    he.wait(lambda: he.reads('开始游戏'))
    he.tap('btnStart', then=TITLE)
    open_map(he)
    he.say('seconds 2')
    assert places(he) == {'btnBattle'}, 'one after the other'
    assert (stars(he), he.owned(COINS), he.owned(DIAMONDS)) == (won, coins, diamonds)
    assert he.say(f'item {HERO}')['level'] == 2
    enter(he, 3, '收集120枚金币')
    assert not he.reads('怪物搬宝藏，金币撒了一路'), 'a story is told once'


def begin(data):
    """Plays both days on that saved game. The second is the first of May, and levels 1 and 2 are won."""
    with Stranger(data, *OPTIONS, '--date', '2026-04-30') as stranger:
        earned = first_day(stranger)
    with Stranger(data, *OPTIONS, '--date', '2026-05-01') as stranger:
        next_day(stranger, *earned)
