"""Every purchase and claim in the game, with the way to it in the steps of customer.py. trials.py plays them."""
import dataclasses

from challenger import OFFER
from customer import *


@dataclasses.dataclass
class Deal:
    name: str
    way: str                            # from the start of the program to the moment before the deal
    steps: str                          # the deal itself, until its goods are handed out
    past: str = ''                      # played on the saved game beforehand
    settings: str = ''
    once: bool = False                  # It can't be had again on the same day.
    newcomer: bool = False              # He has no saved game, instead of SAVINGS.
    running: bool = False               # What he has found on the road is not his yet, so an early kill leaves him less of it.
    day: int = 1

    @property
    def options(self):
        return ['--date', f'2026-05-{self.day:02}', *options_of(self.settings.split())]

    @property
    def key(self):
        """What he taps to begin it; None if it begins otherwise."""
        first = self.steps.split(', ')[0]
        return None if first.startswith('@') or ' ' in first else first


def claim(*what, **more):
    return Deal(*what, once=True, **more)


# The saved game of most deals: a rich player who has seen the first stories and died before.
SAVINGS = ('@to_map, give 1 5000, give 2 500000, testing SkipBossMovie, testing SaveLevelTutorial, testing PVECancelTeach, '
           '@back_to Game_LevelPanel')

PENNILESS, SWORD, WOKEN, PET = 'give 1 -5020, give 2 -505000', 'give 1100 1, upgrade 1100 1', 'upgrade 100 6', 'pet 31 1'
BEST_SWORD = ', '.join(f'give {sword} 1, upgrade {sword} 5' for sword in (1100, 1101, 1110))
ENCHANTED = ', '.join(f'give {stage} 1, upgrade {stage} 9999' for stage in (1200, 1201, 1202))
EVOLVED = 'give 1100 1, upgrade 1100 5, give 1101 1, upgrade 1101 1'
NO_TICKET = 'give 1160 -1'
RESULT_TO_MAP = '@collect_all, @maybe btnGoOn, @maybe btnRight, @maybe btnMiddle, @collect_all'
TRAINED = f'give 1195 40, {ON_TRAINING}, Score/card/UpgradeButtonObj'
ALL_HEROES, ALL_PETS = f'{START}, offer heroes, btnBuy', f'{START}, offer pets, btnBuy'
TOOL = 'toolBucket/pulse/button, seconds 4'
OLDER, IOS, PARTNER = 'menus=older', 'platform=ios', 'edition=yarrow'
VIDEO, WITHOUT_VIDEOS = 'seconds 5', f'{START}, @use_up_videos'

DEALS = [
    # Gifts of the title
    claim('first gifts', 'seconds 6', '@consent', past='seconds 6, toggle', newcomer=True),
    claim('gift for going online', 'seconds 6, btnStart, @await_screen NetworkLinkPanel', 'btnLink', settings='platform=test testHaveInternet=off'),
    claim('seven days', f'{START}, signIn', 'BtnGetReward'),
    Deal('seven days: VIP', f'{START}, signIn', 'BtnBuyVIP'),

    # The shop, packs and offers
    Deal('shop: diamonds', ON_SHOP, '=180钻石'),
    Deal('shop: coins', ON_SHOP, '=3万金币'),
    Deal('shop: large pack', f'{ON_SHOP}, @turn_to 888', '=888'),
    claim('shop: privilege', f'{WITHOUT_VIDEOS}, gems/btnMore', 'btnPrivilege'),
    Deal('shop: video', ON_SHOP, f'objAndroidVideoBtn, {VIDEO}'),
    Deal('top-up and purchase', START, 'buy 2 3', past=PENNILESS),
    claim('pack: heroes', f'{START}, offer heroes', 'btnBuy'),
    claim('pack: pets', f'{START}, offer pets', 'btnBuy'),
    claim('pack: mech', f'{START}, @maybe mech', 'btnBuy'),
    claim('pack: month card', f'{START}, month', 'btnBuy', settings='sim_carrier=Wessa'),
    claim('pack: second day of the month card', f'{START}, month', 'btnBuy', settings='sim_carrier=Wessa', day=2,
          past=f'clock -86400, {START}, month, btnBuy'),
    Deal('pack: cheap', f'{START}, offer cheap', 'btnBuy'),
    Deal('pack: warrior', f'{START}, offer warrior', 'btnBuy'),
    Deal('pack: starter', f'{START}, offer starter, seconds 2, btnBottomToCenter, seconds 1', 'btnGet'),
    Deal('pack: one of three, heroes', f'{START}, offer packs', 'heroPack'),
    Deal('pack: one of three, pets', f'{START}, offer packs', 'petPack'),
    Deal('pack: one of three, mech', f'{START}, offer packs', 'mechPack'),
    Deal('pack: double, heroes', f'{ON_HEROES}, rlButtonRoleFlag', 'btnBuy', past=ALL_PETS),
    Deal('pack: double, pets', f'{ON_HEROES}, rlButtonRoleFlag', 'btnBuy', past=ALL_HEROES),
    Deal('gift box: free pack', f'{START}, offer box', 'btnTake'),
    Deal('gift box: warrior', f'{START}, offer box, btnTake', 'btnTake'),
    claim('shop: second day of the privilege', 'seconds 6', START, past=f'clock -86400, {WITHOUT_VIDEOS}, gems/btnMore, btnPrivilege', day=2),
    claim('video gift', f'{START}, offer video', f'btnPlay, {VIDEO}', settings=IOS),
    Deal('delivered order', START, 'service deliverOrders {"1": 3}'),
    Deal('VIP', f'{START}, vip', 'btnGet'),
    Deal('VIP: dialog', f'{START}, panel VIPPurchasePanel 900', 'btnBuy'),
    claim('VIP: daily gift', f'{START}, vip', 'btnGet', past=f'{START}, vip, btnGet', settings='payments=refuse'),
    Deal('VIP: beside a level', f'{START}, entry 3', 'vipButton', past='testing unlockLevelTo 2', settings=params('ShowBtUI=0')),
    Deal('VIP: beside a result', f'{START}, result 7 1, seconds 6, @collect_all, @back_to GameLevelOverPanel', 'vipButton, @collect_all',
         past='testing unlockLevelTo 6', settings=params('ShowBtUI=0')),
    Deal('VIP: discount', f'{START}, vip, seconds 6', 'btnCheap', settings=params('ShowCheapPos=10')),

    # Heroes
    Deal('hero', f'{ON_HEROES}, btnRight', 'btnUnlock'),
    Deal('hero: at the start of a run, when asked', f'{ON_HEROES}, btnRight, btnStartGame', 'btnConfirm', settings=params('ShowBtUI=0')),
    Deal('hero: level', f'{ON_HEROES}, btnShowUpgrade', 'btnLevelUp'),
    Deal('hero: wake', f'{ON_HEROES}, btnUpgrade', 'wakeup', past='upgrade 100 5'),
    Deal('hero: level, beside his wings', f'{ON_HEROES}, btnUpgrade, wakeUpIcon', 'wakeButton', past=WOKEN),
    Deal('hero: super wake', f'{ON_HEROES}, btnShowSuperWake', 'superWakeup'),
    Deal('hero: top level', f'{ON_HEROES}, btnUpgrade', 'btnQuickUpgrade', past=WOKEN),
    Deal('hero: discount', f'{ON_HEROES}, btnRight, seconds 6', 'btnCheap', settings=params('ShowCheapPos=2')),
    Deal('hero: discount on the wake', f'{ON_HEROES}, btnShowSuperWake, seconds 6', 'btnCheap', settings=params('ShowCheapPos=1')),
    Deal('hero: all of them', f'{ON_HEROES}, btnLeft', 'btnBuyAll'),
    Deal('hero: video', ON_HEROES, f'objAndroidVideoBtn, {VIDEO}'),

    # Weapons and skills
    Deal('weapon', ON_WEAPONS, 'objBtnUpgrade'),
    Deal('weapon: upgrade', ON_WEAPONS, 'objBtnUpgrade', past=SWORD),
    Deal('weapon: evolution', ON_WEAPONS, 'objBtnUpgrade', past='give 1100 1, upgrade 1100 5'),
    Deal('weapon: one key', ON_WEAPONS, 'btnOneKeyUpgrade', past=SWORD),
    Deal('weapon: discount', f'{ON_HEROES}, btnWeapon, seconds 6', 'btnCheap', settings=params('ShowCheapPos=14')),
    Deal('weapon: enchantment', f'{ON_WEAPONS}, enchantEntry', 'btnEnchant', past=f'{SWORD}, give 1043 50'),
    Deal('weapon: super enchantment', f'{ON_WEAPONS}, enchantEntry', 'superEnchantBtn', past=SWORD),
    Deal('weapon: one key on the enchanting page', f'{ON_WEAPONS}, enchantEntry', 'superEnchantBtn', past=f'{SWORD}, give 1200 1, upgrade 1200 9999'),
    Deal('weapon: its hero, from the badge', f'{ON_HEROES}, btnRight, btnWeapon, objBtnUpgrade, seconds 1, btnUnlockRole', 'btnUnlock'),
    Deal('weapon: its hero, when asked', f'{ON_HEROES}, btnRight, btnWeapon, objBtnUpgrade, btnBack, btnWeapon', 'btnConfirm'),
    Deal('weapon: found on the road', f'{IN_RUN}, offer weapon', 'btnBuy'),
    Deal('skill: unlock in a run', f'{IN_RUN}, btnLeft', 'btnDeal'),
    Deal('skill: unlock on the weapon page', f'{ON_WEAPONS}, skill1, seconds 1', 'btnDeal'),
    Deal('skill: upgrade on its page', f'{START}, prompt 3 1100 6', 'button2', past=SWORD),
    Deal('skill: one key on its page', f'{START}, prompt 3 1100 6', 'button1', past=SWORD),

    # Pets and eggs
    Deal('pet', ON_PETS, 'rlCallPay'),
    Deal('pet: for fragments', ON_PETS, 'rlCallPay', past='give 1046 99'),
    Deal('pet: upgrade', ON_PETS, 'rlUpgradePay', past=PET),
    Deal('pet: quick evolution', ON_PETS, 'btnQuick', past=PET),
    Deal('pet: all of them', f'{ON_PETS}, btnPrev', 'btnAllPets'),
    Deal('pet: discount', f'{ON_HEROES}, btnSprite, seconds 6', 'btnCheap', settings=params('ShowCheapPos=6')),
    Deal('pet: in a run', f'{IN_RUN}, btnPet', 'btnBuy'),
    Deal('egg: free', ON_EGGS, 'mNormal', past=f'clock -172800, {ON_EGGS}', day=3),
    Deal('egg: for coins', ON_EGGS, 'mNormal'),
    Deal('egg: for a ticket', ON_EGGS, 'mAdvance, seconds 8'),
    Deal('egg: for diamonds', ON_EGGS, 'mAdvance, seconds 8', past=NO_TICKET),
    Deal('egg: another one', f'{ON_EGGS}, mNormal, seconds 4', 'btnNormal, seconds 4'),
    Deal('egg: a better one', f'{ON_EGGS}, mNormal, seconds 4', 'btnAdvanced, seconds 8', past=NO_TICKET),
    Deal('egg: the same again', f'{ON_PETS}, btnNext, rlOpenEgg, mAdvance, seconds 12', 'btnRetry, seconds 8', past=NO_TICKET),
    Deal('egg: discount', f'{ON_EGGS}, seconds 6', 'btnCheap, seconds 8', past='give 1160 -1', settings=params('ShowCheapPos=11')),
    Deal('egg: fragments become the pet', f'{ON_EGGS}, give 1046 99, mAdvance, seconds 12', 'btnTake'),
    Deal('egg: from the saucer', f'{ON_MAP}, btnEgg, seed 2', 'mNormal, seconds 4'),          # It holds fragments.
    Deal('egg: for a first weapon', f'{ON_WEAPONS}, btnEgg', 'mAdvance, seconds 12', past='give 1160 -1'),
    Deal('egg: for a better weapon', f'{ON_WEAPONS}, btnEgg', 'mAdvance, seconds 12', past=f'give 1160 -1, {SWORD}'),

    # Training
    Deal('training', ON_TRAINING, 'Score/card/UpgradeButtonObj', past='give 1195 40'),
    Deal('training: one key', ON_TRAINING, 'RightButtonObj, seconds 5', past=TRAINED),
    Deal('training: super wake', f'{ON_TRAINING}, LeftButtonObj', 'btnWake', past=TRAINED),
    Deal('training: top level', ON_TRAINING, 'LeftButtonObj', past=f'{WOKEN}, {TRAINED}'),
    Deal('training: stars for money', f'{ON_TRAINING}, Crit/card/UnLockButtonObj', 'btnBuy', past=f'{ON_TRAINING}, Score/card/UpgradeButtonObj'),
    Deal('training: cheap stars', f'{ON_TRAINING}, Crit/card/UnLockButtonObj', 'btnBuy', past=f'{ON_TRAINING}, Score/card/UpgradeButtonObj',
         settings=params('ShowCheapRmbStar=1')),
    Deal('training: stars for coins', f'{ON_TRAINING}, Crit/card/UnLockButtonObj, btnLeft', 'btnBuy',
         past=f'{ON_TRAINING}, Score/card/UpgradeButtonObj'),

    # The map and its levels
    Deal('energy: refill', f'{ON_MAP}, energy/btnMore', 'btnRefill', past='give 240 -60'),
    claim('energy: endless', f'{ON_MAP}, energy/btnMore', 'btnEndless', past='give 240 -60'),
    Deal('energy: for a level', f'{START}, entry 6, btnUnlock', 'btnStar', past=f'testing unlockLevelTo 4, {START}, result 5 0'),
    Deal('map: video', ON_MAP, f'btnVideo, {VIDEO}'),
    Deal('map: video on iOS', ON_MAP, f'btnIosVideo, {VIDEO}', settings=IOS),
    claim('level: unlocked without its stars', f'{START}, entry 6', 'btnUnlock', past=f'testing unlockLevelTo 4, {START}, result 5 0'),
    claim('level: stars, their rewards and its gift', ON_MAP, f'result 3 9999, {RESULT_TO_MAP}', past='testing unlockLevelTo 2'),
    Deal("level: a VIP's rewards", ON_MAP, f'result 3 9999, {RESULT_TO_MAP}', past=f'testing unlockLevelTo 2, {START}, vip, btnGet'),
    Deal('level: from the goal to the result', '@to_run 4, @reach_goal, seconds 2', f'seconds 10, {RESULT_TO_MAP}', running=True),

    # In a run
    Deal('run: prop shop', f'{IN_RUN}, btnPause, btnProps', 'row0/btnBuy'),
    Deal('run: props on the spot', f'{IN_RUN}, offer prop', 'btnBuy'),
    Deal('run: mech', f'{IN_RUN}, btnMech', 'btnBuy'),
    Deal('run: armour for the bus', f'{IN_RUN}, prompt 6', 'button2'),
    Deal('run: coins of an abandoned run', '@to_run 3, autoplay on, seconds 12, btnPause', 'btnHome'),
    Deal('run: coins of the endless run', '@to_run endless, autoplay on, seconds 12, @die NoteUpgradeUI', 'btnClose, seconds 5, btnOk', past=WOKEN,
         settings=params('isOpenClickResurrection=0', 'DoubleGiftBox=')),
    Deal('revival: gift pack', f'{IN_RUN}, @die_for Panel_NewResurrectionUI, @fill_until_offer', 'btnConfirm', past=WOKEN,
         settings=params('DeadGiftBox=100_12_3', 'ClickLimitCounts=20')),
    Deal('revival', f'{IN_RUN}, @die NoteUpgradeUI', 'button1', past=WOKEN, settings='platform=desktop'),

    # Activities
    claim('gift code', f'{ON_EVENTS}, cdKeyCode', '@write inputText hero666'),
    Deal('exchange', f'{ON_EVENTS}, btnExchange', 'row0/btnExchange', past='give 1040 50'),
    Deal('lottery', f'{ON_EVENTS}, btnLottery', 'btnStart, seconds 8'),
    Deal('lottery: for a ticket', f'{ON_EVENTS}, btnLottery', 'btnStart, seconds 8', past='give 801 1'),
    claim('wheel', ON_WHEEL, '@spin, seconds 12'),
    Deal('wheel: pets', ON_WHEEL, 'Pets/btnBuy'),
    Deal('wheel: heroes', ON_WHEEL, 'Roles/btnBuy', past=ALL_PETS),
    Deal('wheel: mission', ON_WHEEL, 'mission1/ButtonObj'),
    Deal('ten-draw', ON_CHANNEL, 'column/row1, seconds 12'),
    claim('online reward', f'{ON_ONLINE}, clock +70', 'btnTake'),
    Deal('online reward: double', f'{WITHOUT_VIDEOS}, @open_map, btnOnline/key', 'objBuyDoubleBtn', settings=params('ShowBtUI=0')),
    Deal('online reward: video', ON_ONLINE, f'objAndroidVideoBtn, {VIDEO}', settings=params('ShowBtUI=0')),
    claim('cups: reward', ON_MAP, 'btnCups, @collect_all', past=f'{WOKEN}, {EVOLVED}, give 803 1'),
    *(Deal(f'cups: shortcut {cup}', f'{ON_CUPS}, @to_cup {cup}', f'cup{cup:02}', past=past)
      for cup, past in ((2, ''), (6, ''), (7, ''), (9, ''), (11, ''), (12, SWORD), (14, PET), (17, SWORD))),
    claim('tree: first tools', ON_MAP, 'btnTree'),
    Deal('tree: growth', f'{ON_TREE}, {TOOL}, {TOOL}', TOOL),
    Deal('tree: harvest', f'{ON_TREE}, @grow_tree', 'btnTree'),
    Deal('tree: the rest of the harvest', f'{ON_TREE}, @grow_tree', 'btnBack'),
    Deal('tree: a tool', f'{ON_TREE}, btnPackage', 'Spade/btnBuy', past=f'{ON_TREE}, {TOOL}'),
    Deal('tree: pack of tools', f'{ON_TREE}, btnPackage', 'btnPack', past=f'{ON_TREE}, {TOOL}'),
    Deal('holiday boss: energy', f'{ON_MAP}, btnBoss, seconds 10', 'btnEnter'),
    *(Deal(f'holiday boss: help with {what}', ASKING_HELP, 'btnAccept', past=past) for what, past in (
        ('the wake', ''),
        ('a pet', WOKEN),
        ('a weapon', f'{WOKEN}, {PET}'),
        ('an enchantment', f'{WOKEN}, {PET}, {SWORD}'),
        ("the pet's stage", f'{WOKEN}, {PET}, {SWORD}, {ENCHANTED}'),
        ("the weapon's evolution", f'{WOKEN}, pet 31 15, {SWORD}, {ENCHANTED}'),
        ('the top level', f'{WOKEN}, pet 31 15, {BEST_SWORD}, {ENCHANTED}'))),
    Deal('holiday boss: firecrackers', f'{AT_HOLIDAY_BOSS}, panel NewYearActivityBuyPanel 900', 'btnSingle'),
    Deal('holiday boss: pack', f'{AT_HOLIDAY_BOSS}, panel NewYearActivityBuyPanel 900', 'btnPack'),
    Deal('holiday boss: reward', f'{AT_HOLIDAY_BOSS}, cell 42 500, @die NoteUpgradeUI', 'btnClose, seconds 12', past=WOKEN, running=True),
    claim('championship: reward of a rank', ON_MAP, 'btnBattle, seconds 3', day=3,
          past=f'clock -172800, {WOKEN}, {ON_LOBBY}, @challenge, seconds 8, testing PVEGameWin, seconds 10, key Escape, btnAgain, seconds 3'),
    claim('partner: daily gift', f'{ON_MAP}, @maybe modelLevelTitle', 'daily/button, @collect_all', settings=PARTNER),
    Deal('partner: reward of the chain', f'{ON_MAP}, @run_partner_levels 1, seconds 2', f'seconds 10, {RESULT_TO_MAP}',
         past=f'upgrade 100 10, pet 31 15, {ON_MAP}, @run_partner_levels 9, @leave_result', settings=PARTNER, running=True),

    # The battle
    Deal('battle: hero in the lobby', f'{ON_LOBBY}, HeroInfo', 'heroCards/row0'),
    Deal('battle: pet in the lobby', f'{ON_LOBBY}, HeroInfo, heroCards/row0, seconds 1, heroCards/row0, seconds 1, PetInfo', 'petCards/row0'),
    Deal('battle: reward', IN_BATTLE, 'testing PVEGameWin, seconds 10'),
    *(Deal(f'battle: help with {what}', f'{IN_BATTLE}, testing PVEGameOver, @await_screen {OFFER}', 'btnCallHelp', past=past) for what, past in (
        ('a hero', ''),
        ('the wake', ALL_HEROES),
        ('the weapon', f'{WOKEN}, {SWORD}, {ALL_HEROES}'),
        ('a pet', f'{WOKEN}, {BEST_SWORD}, {ALL_HEROES}'),
        ('a revival', f'{WOKEN}, {BEST_SWORD}, {ALL_HEROES}, offer pets, btnBuy'))),
    Deal('battle: puzzle', f'{START}, give 1053 3, give 1054 1', 'offer puzzle'),

    # The older menus
    Deal('older: diamonds', f'{IN_OLDER}, btnShop', 'Stone80/btnBuy', settings=OLDER),
    *(Deal(f'older: {name}', f'{IN_OLDER}, {way}', button, settings=OLDER, past=f'{IN_OLDER}, btnShop, Stone240/btnBuy') for name, way, button in (
        ('coins', 'btnShop', 'Coins2000/btnBuy'),
        ('hero', 'btnRight', 'start_buyhero'),
        ('level', 'btnLevel', 'btnOne'),
        ('top level', 'btnLevel', 'ClicktoTop'),
        ('skill level', 'skill1', 'btnOne'),
        ('top skill level', 'skill1', 'ClicktoTop'),
        ('skill draw', 'btnLevel, btnOne, key Escape, seconds 1, skill2', 'skillRefreshBtn, seconds 5'),
        ('equipment', 'item3', 'quickone'),
        ('all equipment', 'item3', 'buy'))),
    Deal('older: lottery', f'@consent, @await_screen {OLDER_MENU}', 'btnActivity, btnLottery, btnStart, seconds 8, key Escape, seconds 1, key Escape',
         settings=OLDER, past=f'{IN_OLDER}, btnShop, Stone240/btnBuy, Coins2000/btnBuy'),
    Deal('older: tools', f'{IN_OLDER_RUN}, btnToolShop', 'offer2/btnBuy', settings=OLDER),
    Deal('older: pack of tools', f'{IN_OLDER_RUN}, btnToolShop', 'offer1/btnBuy', settings=OLDER),
    Deal('older: killing the chaser', f'{IN_OLDER_RUN}, effect chase, seconds 1', 'btnChase', settings=OLDER),
    Deal('older: going on', f'{IN_OLDER_RUN}, @die GameDieOverPanel', 'btnContinue', settings=OLDER),
    Deal('older: settlement', f'{IN_OLDER_RUN}, autoplay on, seconds 25, @die GameDieOverPanel', 'btnClose, seconds 8', settings=OLDER),
    Deal('older: revival dialog', f'{IN_RUN}, panel ResurrectUI 900', 'btnContinue', past=WOKEN),
    Deal('older: reward of a level', f'{START}, cell 38 1', 'older result 3'),
]
