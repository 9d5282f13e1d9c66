"""By taps alone a player gets a second hero and makes her strong. The run has what the screens promised, and so has the next start."""
import tempfile

from stranger import Stranger

DIAMONDS, COINS, NINJA, KNIFE, KATANA, FRAGMENT, FIRST_STAGE = 1, 2, 101, 1102, 1103, 1040, 1203
HERO, WEAPON, ATTACK, WEAPON_ATTACK = 101, 102, 109, 112    # cells of the game's data
TITLE, HEROES, WEAPONS, TRAINING, MAP = 'SelectModePanel', 'RolePropertyPanel', 'WeapPropertyPanel', 'UIGrowLineMainPanel', 'Game_LevelPanel'
OPTIONS = ('--set', 'payments=refuse')


def read(he, path):
    return next(text for at, text in he.texts().items() if at.endswith(path))


def cell(he, number):
    return he.say(f'cell {number}')['value']


def go_back(he, screen):
    he.tap('top/btnBack', then=screen)


def choose_ninja(he):
    """Offers that come unasked are turned down."""
    he.wait(lambda: he.top() == TITLE and he.reads('冒险模式'))
    he.tap('btnAdventure')
    he.decline_offers(HEROES)
    if not he.reads('忍者岚'):
        he.tap('btnRight')


def raise_her(he):
    he.tap('btnUnlock')
    he.tap('btnShowUpgrade')
    for button in ('btnLevelUp',) * 4 + ('wakeup',):
        he.tap(button)
    go_back(he, HEROES)
    he.say('seconds 1')
    return int(read(he, 'attack/figure'))


def forge(he):
    he.tap('btnWeapon', then=WEAPONS)
    for button in ('objBtnUpgrade', 'objBtnUpgrade', 'btnOneKeyUpgrade'):
        he.tap(button)
    he.say('seconds 1')
    attack = int(read(he, 'rlBefore/labPower'))
    he.tap('enchantEntry')
    he.tap('btnEnchant')
    he.say('seconds 1')
    he.tap('superEnchantBtn')
    he.say('seconds 1')
    go_back(he, WEAPONS)
    he.tap('top/btnBack')
    he.decline_offers(HEROES)
    return attack


def set_out(he):
    he.tap('btnStartGame', then=MAP)
    he.say('seconds 20')                # for the story


def train(he):
    he.tap('btnTrain', then=TRAINING)
    he.tap('Score/card/UpgradeButtonObj')
    he.say('seconds 3')
    he.tap('RightButtonObj')
    he.say('seconds 4')
    shown = read(he, 'Score/card/LevelLabel')
    go_back(he, MAP)
    return shown


def run(he):
    he.tap('level1', then='GameLevelDescPanel')
    he.tap('btnStar')
    he.wait(lambda: he.top() == 'GameRunUI', 30)                # the first run begins with a movie
    return [cell(he, number) for number in (HERO, WEAPON, ATTACK, WEAPON_ATTACK)]


with tempfile.TemporaryDirectory() as data:
    with Stranger(data, *OPTIONS) as he:
        he.wait(lambda: he.reads('隐私'))
        for button in ('toggle', 'btnStart'):
            he.tap(button)
        for savings in (f'{COINS} 60000', f'{DIAMONDS} 600', f'{FRAGMENT} 5'):
            he.say(f'give {savings}')
        choose_ninja(he)
        promised = [NINJA, KATANA, raise_her(he), forge(he)]
        set_out(he)
        trained = train(he)
        assert int(trained) > 0
        assert run(he) == promised
        he.play(he.dodge)
        assert he.hero()['goal']['completed']

    with Stranger(data, *OPTIONS) as he:
        he.wait(lambda: he.reads('开始游戏'))
        he.tap('btnStart')
        he.decline_offers(TITLE)
        choose_ninja(he)
        assert [he.say(f'item {item}')['level'] for item in (NINJA, KNIFE)] == [6, 5] and he.owned(FIRST_STAGE) > 0
        set_out(he)
        for button in ('btnBottomToCenter', 'btnGet'):      # the starter gift for the first win
            he.tap(button)
            he.say('seconds 2')
        he.decline_offers(MAP)
        he.tap('btnTrain', then=TRAINING)
        he.say('seconds 3')
        assert read(he, 'Score/card/LevelLabel') == trained
        go_back(he, MAP)
        assert run(he) == promised
