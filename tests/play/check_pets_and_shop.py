"""By taps alone: a pet from its eggs to its skill in a run, props and packs, and a VIP's week."""
import tempfile

from stranger import Stranger

DIAMONDS, COINS, PET, MECH = 1, 2, 31, 110
TITLE, HEROES, PETS, EGGS, DRAW = 'SelectModePanel', 'RolePropertyPanel', 'UIPetMain', 'OpenEggUI', 'EggRewardUI'
SHOP, VIP, RUN, PAUSE = 'StoreUI', 'VIPShowPanel', 'GameRunUI', 'GamePauseUI'


def start(he):
    he.wait(lambda: he.reads('开始游戏'))
    if any(widget['name'] == 'finger' for widget in he.say('widgets')['widgets']):     # it points at the box until that is ticked
        he.tap('toggle')
    he.tap('btnStart', then=TITLE)


def back(he, then):
    he.say('seconds 0.6')
    he.say('key Escape')
    he.wait(lambda: he.top() == then)


def pet_level(he):
    return he.say(f'item {PET}')['level']


def buy_currency(he):
    he.tap('gems/btnMore', then=SHOP)
    for words, item, count in (('180钻石', DIAMONDS, 180), ('180钻石', DIAMONDS, 180), ('3万金币', COINS, 30000)):
        before = he.owned(item)
        path = next(path for path, text in he.texts().items() if text == words)
        he.tap(path.rsplit('/', 1)[0])
        assert he.owned(item) == before + count, words
    back(he, TITLE)


def hatch(he):
    he.tap('btnClassic', then=HEROES)
    he.tap('btnSprite', then=PETS)
    he.tap('rlOpenEgg', then=EGGS)
    coins = he.owned(COINS)
    he.tap('mNormal', then=DRAW)
    assert he.owned(COINS) != coins
    he.wait(lambda: he.reads('开心指数'))
    he.tap('btnOneDone', then=EGGS)
    he.tap('mAdvance', then=DRAW)
    he.wait(lambda: he.reads('收 下'))
    he.tap('btnTake')
    assert he.owned(PET) == 1, 'the first large egg hides a whole pet'
    he.say('seconds 1')
    if he.top() == EGGS:
        back(he, PETS)


def raise_pet(he):
    he.wait(lambda: he.reads('出战中'))
    he.tap('btnEquipe')
    assert not he.reads('出战中')
    he.tap('btnEquipe')
    coins = he.owned(COINS)
    he.tap('rlUpgradePay')
    he.tap('rlUpgradePay')
    assert pet_level(he) == 2 and he.owned(COINS) < coins
    assert he.reads('当前 1阶')
    he.tap('btnQuick')
    he.wait(lambda: he.reads('当前 2阶'))
    back(he, HEROES)


def run_with_it(he):
    he.tap('btnStartGame', then=RUN)
    he.wait(lambda: he.hero()['state'] == 'normal')
    he.say('seconds 1')

    def try_skill():                    # the pet holds back until the lessons of the first run are over
        he.dodge()
        he.say('tap btnPet')
    he.wait(lambda: any(path.endswith('btnPet/labCooldown') for path in he.texts()), seconds=60, meanwhile=try_skill)
    he.tap('btnPause', then=PAUSE)
    he.tap('btnProps', then='PropShopUI')
    path, count = next((path, text) for path, text in he.texts().items() if path.endswith('labNums'))
    purse = he.owned(COINS), he.owned(DIAMONDS)
    he.tap(next(path for path in he.texts() if path.endswith('labPrice')).rsplit('/', 1)[0])
    assert int(he.texts()[path]) > int(count) and (he.owned(COINS), he.owned(DIAMONDS)) < purse
    back(he, PAUSE)
    he.tap('btnHome', then=TITLE)


def daily_gift(he):
    """Taps the VIP screen's button and returns the coins that it brought."""
    he.tap('vip', then=VIP)
    coins = he.owned(COINS)
    he.tap('btnGet')
    back(he, TITLE)
    return he.owned(COINS) - coins


def month_card(he):
    """The same for the month card, in diamonds, with the day that it has reached."""
    he.tap('month', then='UIPackageMonth')
    diamonds = he.owned(DIAMONDS)
    he.tap('btnBuy')
    day = next(text for text in he.texts().values() if '/30' in text)
    back(he, TITLE)
    return he.owned(DIAMONDS) - diamonds, day


def on_day(day, payments, *options):
    return Stranger(data, '--date', f'2026-05-{day:02}', '--set', f'payments={payments}', *options)


with tempfile.TemporaryDirectory() as data:
    with on_day(1, 'grant') as he:
        start(he)
        buy_currency(he)
        hatch(he)
        raise_pet(he)
        run_with_it(he)
        he.tap('mech', then='UIPackageMech')
        he.tap('btnBuy', then=TITLE)
        assert not he.reads('机甲'), 'it is sold once'
        assert daily_gift(he) == 0, 'the first tap sells the level'
        assert daily_gift(he) == 500
        level = pet_level(he)
    with on_day(1, 'refuse') as he:
        start(he)
        assert (he.owned(MECH), he.owned(PET), pet_level(he)) == (1, 1, level)
        assert daily_gift(he) == 0
    with on_day(2, 'refuse') as he:
        start(he)
        assert (daily_gift(he), daily_gift(he)) == (500, 0)
    with on_day(10, 'refuse') as he:
        start(he)
        assert daily_gift(he) == 0, 'the week is over'
    for day in (11, 12):
        with on_day(day, 'grant', '--set', 'sim_carrier=Wessa') as he:
            he.wait(lambda: he.reads('开始游戏'))
            he.tap('btnStart')
            he.wait(lambda: TITLE in he.screens())
            he.say('hide WessaUserPanel')
            reached = f'已领取 {day - 10}/30 天'
            assert (month_card(he), month_card(he)) == ((10, reached), (0, reached))
    with on_day(13, 'refuse', '--set', 'platform=ios') as he:
        start(he)
        diamonds = he.owned(DIAMONDS)
        he.say('offer video')
        he.tap('btnPlay')
        he.wait(lambda: he.top() == TITLE and he.owned(DIAMONDS) == diamonds + 30)
        he.say('offer video')
        assert he.top() == TITLE, 'the video gift comes once'

with tempfile.TemporaryDirectory() as data, on_day(1, 'grant') as he:
    start(he)
    he.say('upgrade 100 10')
    he.start(11)
    for lane in range(3):
        he.say(f'lay map_balloon {lane} 60')
    he.say('autoplay on')
    he.wait(lambda: he.top() == 'UIBigGiftCome', seconds=90)
    he.say('seconds 1')
    he.tap('btnLeftToCenter', then='UIBigGifts')
    diamonds = he.owned(DIAMONDS)
    he.tap('btnBuy', then='GameLevelOverPanel')
    assert he.owned(DIAMONDS) > diamonds, 'a balloon brings the offer of the warrior gift between the win and its result'
