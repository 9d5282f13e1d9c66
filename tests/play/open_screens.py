"""The screens that a player can leave open while something changes, with the way to each. check_open_screens.py goes there."""
import dataclasses
import os
import pathlib
import shutil
import tempfile
from dataclasses import replace

from customer import *
from visitor import MAP, TITLE


@dataclasses.dataclass
class Scene:
    name: str
    home: str                           # the screen from which it is opened
    opening: str = ''                   # the way from there; none for a home itself
    past: str = ''                      # played on the saved game beforehand
    used: str = ''                      # played on the open screen before midnight: then it has given what the day gives there
    until: str = ''                     # the change after which this way leads elsewhere, or nowhere
    settings: str = ''


HEROES_ANEW = f'key Escape, @back_to {TITLE}, btnAdventure'

# The way from the start of the program to each home, and the way that leaves it and comes back
HOMES = {
    TITLE: (START, f'btnAdventure, @back_to {HEROES}, key Escape'),
    HEROES: (ON_HEROES, HEROES_ANEW),
    MAP: (ON_MAP, f'@press top/btnBack, @back_to {HEROES}, btnStartGame, seconds 12'),
    RUN: ('@to_run endless, autoplay on', ''),
}
MIDDLE = ('@to_map, testing unlockLevelTo 12, testing SkipBossMovie, testing SaveLevelTutorial, testing PVECancelTeach, give 1 600, give 2 30000, '
          'give 1100 1, upgrade 1100 1, give 1195 30, give 240 -50, @back_to Game_LevelPanel')        # a player who can afford some things and owns few

REGISTERED = f'{ON_MAP}, btnBattle, seconds 1, @write m_input 追风大侠, seconds 2, @back_to {MAP}'
CUPS_TAKEN = f'{ON_CUPS}, @collect_all, @back_to {MAP}'
IN_TRAINING = f'{ON_TRAINING}, Score/card/UpgradeButtonObj, seconds 3, @back_to {MAP}'
TREE_GROWS = f'{ON_TREE}, toolBucket/pulse/button, seconds 4, toolBucket/pulse/button, seconds 4, @back_to {MAP}'
LOBBY = 'btnBattle, seconds 2, btnSure, seconds 1'

PAGES = [
    Scene('title', TITLE),
    Scene('vip', TITLE, 'vip'),
    Scene('sign-in', TITLE, 'signIn'),
    Scene('activity centre', TITLE, 'events'),
    Scene('lottery', TITLE, 'events, btnLottery'),
    Scene('exchange', TITLE, 'events, btnExchange'),
    Scene('toys', TITLE, 'events, btnToys'),
    Scene('shop', TITLE, 'gems/btnMore'),
    Scene('energy', TITLE, 'energy/btnMore'),
    Scene('settings', TITLE, 'settings'),
    Scene('mail', TITLE, 'mail'),

    Scene('heroes', HEROES),
    Scene('another hero', HEROES, 'btnRight', until='all heroes ordered'),
    Scene('hero: levels', HEROES, 'btnShowUpgrade'),
    Scene('hero: super wake', HEROES, 'btnShowSuperWake'),
    Scene('pack of heroes', HEROES, f'{HEROES_ANEW}, btnLeft', until='all heroes ordered'),
    Scene('all packs', HEROES, f'{HEROES_ANEW}, btnLeft, btnMorePacks', until='all heroes ordered'),
    Scene('double pack', HEROES, 'rlButtonRoleFlag', until='all pets ordered'),
    Scene('weapons', HEROES, 'btnWeapon'),
    Scene('enchantment', HEROES, 'btnWeapon, @back_to WeapPropertyPanel, enchantEntry'),
    Scene('pets', HEROES, 'btnSprite'),
    Scene('own pet', HEROES, 'btnSprite', past=f'{START}, pet 31 1'),
    Scene('eggs of a pet', HEROES, 'btnSprite, @back_to UIPetMain, rlOpenEgg', until='a pet ordered'),
    Scene('arena', HEROES, 'btnArena'),

    Scene('map', MAP),
    Scene('cups', MAP, 'btnCups', CUPS_TAKEN),
    Scene('training', MAP, 'btnTrain, seconds 3', IN_TRAINING),
    Scene('sign-in on the map', MAP, 'btnSevenDays'),
    Scene('channel', MAP, 'btnChannel, seconds 2'),
    Scene('wheel', MAP, 'btnChannel, seconds 2, column/row0'),
    Scene('holiday boss', MAP, 'btnBoss, seconds 10'),
    Scene('eggs', MAP, 'btnEgg', until='a pet ordered'),
    Scene('energy on the map', MAP, 'energy/btnMore'),
    Scene('tree', MAP, 'btnTree, seconds 4', TREE_GROWS),
    Scene('tools of the tree', MAP, 'btnTree, seconds 4, btnPackage', TREE_GROWS),
    Scene('online reward', MAP, 'btnOnline/key'),
    Scene('level', MAP, 'entry 5'),
    Scene('locked level', MAP, 'entry 14'),
    Scene('ranks of the battle', MAP, 'btnBattle, seconds 2', REGISTERED),
    Scene('lobby', MAP, LOBBY, REGISTERED),
    Scene('lobby: heroes', MAP, f'{LOBBY}, HeroInfo', REGISTERED),
    Scene('lobby: pets', MAP, f'{LOBBY}, PetInfo', REGISTERED),
    Scene('result', MAP, 'result 3 1, seconds 6, @collect_all, @back_to GameLevelOverPanel'),

    Scene('pause', RUN, 'btnPause'),
    Scene('props', RUN, 'btnPause, btnProps'),
    Scene('mech', RUN, 'btnMech', until='the mech ordered'),
    Scene('prop', RUN, 'offer prop'),
]

VIDEOS = '@use_up_videos'
SPENT = [
    Scene('spent sign-in', TITLE, 'signIn', used='BtnGetReward'),
    Scene('spent vip', TITLE, 'vip', past=f'{START}, vip, btnGet, seconds 2', used='@maybe btnGet', until='a month'),
    Scene('spent lottery', TITLE, 'events, btnLottery', used='btnStart, seconds 8'),
    Scene('spent shop', TITLE, 'gems/btnMore', used=f'rlVideo/objAndroidVideoBtn, seconds 7, {VIDEOS}'),
    Scene('spent privilege', TITLE, 'gems/btnMore', past=f'{START}, {VIDEOS}, gems/btnMore, btnPrivilege, seconds 2', used=VIDEOS),
    Scene('spent title', TITLE, used=f'signIn, BtnGetReward, seconds 2, @back_to {TITLE}, {VIDEOS}'),
    Scene('spent heroes', HEROES, used=VIDEOS),
    Scene('spent weapons', HEROES, 'btnWeapon', used=VIDEOS),
    Scene('spent eggs', MAP, 'btnEgg', used='mNormal, seconds 6, @back_to OpenEggUI', until='a pet ordered'),
    Scene('spent map', MAP, used=f'btnVideo, seconds 7, {VIDEOS}'),
    Scene('spent wheel', MAP, 'btnChannel, seconds 2, column/row0',             # opened anew, its marker begins at the first prize again
          used=f'@spin, seconds 12, @back_to {MAP}, btnChannel, seconds 2, column/row0'),
    Scene('spent month card', TITLE, 'month', used='btnBuy, seconds 2', settings='sim_carrier=Wessa'),
    Scene('spent partner page', MAP, '@maybe modelLevelTitle, seconds 1', used='daily/button, @collect_all', settings='edition=yarrow'),
]

ELSEWHERE = [replace(scene, name=f'{scene.name} with {settings}', settings=settings)
             for settings in ('platform=ios', 'platform=desktop', 'sim_carrier=Feldra', 'service=off')
             for scene in PAGES if scene.name in ('title', 'heroes', 'map', 'shop', 'weapons', 'pets')]

SCENES = PAGES + SPENT + ELSEWHERE


def ordered(goods, count=1):
    """What he has paid for may arrive late, and on any screen."""
    return f'service deliverOrders {{"{goods}": {count}}}'


CHANGES = {
    'some hours': '@later 5',
    'midnight': '@later 24, @later 1',  # The day's first online reward is ready, too.
    'a month': '@later 720, @later 1',
    'energy bought above': '@at_energy btnRefill',
    'endless energy bought above': '@at_energy btnEndless',
    'VIP bought above': '@at_energy btnVip',
    'the videos used up': VIDEOS,
    'a letter': 'service setUnread 3',
    'newer prices': '@raise_prices 3',
    'diamonds ordered': ordered(6, 5),
    'coins ordered': ordered(27),
    'medals ordered': ordered(28),
    'a hero ordered': ordered(7),
    'a pet ordered': ordered(16),
    'the mech ordered': ordered(33),
    'the warrior gift ordered': ordered(26),
    'all heroes ordered': ordered(13),
    'all pets ordered': ordered(22),
}


def chosen(variable, things, name=str, usual='all'):
    """Those whose names contain one of the words in that environment variable."""
    words = os.getenv(variable, usual).split(',')
    found = [thing for thing in things if words == ['all'] or any(word in name(thing) for word in words)]
    assert found, f'{variable}: no such name'
    return found


def copy_of(saved):
    return shutil.copytree(saved, pathlib.Path(tempfile.mkdtemp(dir=saved.parent), 'data'))
