"""The ways to the screens that a monkey seldom finds by himself, in the steps of customer.py.

He goes there as a player does. The driver only gives him a past, starts a run, or takes the hero's last life.
"""
import dataclasses

from challenger import OFFER
from customer import *


@dataclasses.dataclass
class Errand:
    screen: str
    way: str
    settings: str = ''
    downloads: bool = False             # His copy of the game lacks the third hero and the third pet, and their server never answers.

    @property
    def steps(self):
        return f'{PAST}, {self.way}'


PAST = 'give 1 3000, give 2 200000, testing SkipBossMovie, testing SaveLevelTutorial, testing PVECancelTeach'
WOKEN, SWORD = 'upgrade 100 6', 'give 1100 1, upgrade 1100 1'
OLDER, OFFLINE = 'menus=older', 'network=off'
OLDER_DEATH = f'{IN_OLDER_RUN}, autoplay on, seconds 20, autoplay off, @die GameDieOverPanel'
ENDLESS_SCORE = f'{WOKEN}, @to_run endless, autoplay on, seconds 15, autoplay off, @die NoteUpgradeUI, btnClose, seconds 4'
BATTLE_WON = f'{ON_LOBBY}, @challenge, seconds 8, testing PVEGameWin, @await_screen UIPVEFightAccount'
FIRST_WIN = f'{ON_MAP}, level1, btnStar, @await_screen {RUN}, @reach_goal'
NO_TAP_REVIVAL = params('isOpenClickResurrection=0')


def pushed(screen, kind, *settings):
    """A pack that the server has pushed on the title."""
    return Errand(screen, '@consent', ' '.join([params(f'ShowGiftsbox={kind}_1_100_3'), *settings]))


BY_PLAYING = [
    Errand('GameAccountPanel', f'{OLDER_DEATH}, btnClose', OLDER),
    Errand('UIChannelActivityLuckyGetItemPanel', f'{ON_WHEEL}, btnStart'),
    Errand('AgeUI', 'seconds 6, btnAge'),
    Errand('ExitPage', f'{START}, closeBtn'),
    Errand('SettingUI', f'{START}, settings, btnAllSettings'),
    Errand('NotePanelUI', f'{START}, settings, btnHelp'),
    Errand('ServicePage', f'{START}, mail'),
    Errand('NetworkLinkPanel', '@consent', OFFLINE),
    Errand('WessaUserPanel', '@consent', 'sim_carrier=Wessa'),
    Errand('SevenDayLoginPanel', f'{START}, signIn'),
    Errand('UIPackageMonthDetail', f'{START}, month, btnDetail', 'sim_carrier=Wessa'),
    pushed('UIPackageRole', 1),
    pushed('UIPackagePet', 2),
    pushed('UIBigGifts', 3),
    pushed('IosVideoGiftUI', 100, 'platform=ios'),
    Errand('DoubleGiftBoxUI', '@consent', params('DoubleGiftBox=2_1_100_3')),
    Errand('UISuperCheap', f'{ON_SHOP}, @turn_to 超惠, =超惠', 'sim_carrier=Feldra'),
    Errand('LuckyComeAni', f'{ON_HEROES}, btnRight', params('ShowCheapPos=2')),
    Errand('PetDoubleGiftUI', '@consent, @await_screen RoleDoubleGiftUI, btnContinue', params('ShowGiftsbox=6_1_100_3')),
    Errand('RoleDoubleGiftUI', '@consent', params('ShowGiftsbox=6_1_100_3')),
    Errand('RoleGifUI', f'{ON_HEROES}, btnLeft, btnMorePacks'),
    Errand('RoleWakeUI', f'{ON_HEROES}, btnShowUpgrade, wakeUpIcon'),
    Errand('UIOnlineComplain', f'{ON_HEROES}, OnlineComplainBtnObj'),
    Errand('RoleDownloadUI', f'give 102 1, {ON_HEROES}, btnRight, btnRight, btnStartGame, btnConfirm', downloads=True),
    Errand('ConfirmDialogUI', f'{ON_PETS}, btnNext, btnNext, rlDownload, @await_screen PetDownloadUI, key Escape', downloads=True),
    Errand('NoteUnlockRoleUI', f'{ON_HEROES}, btnRight, btnWeapon, objBtnUpgrade, seconds 1, btnUnlockRole'),
    Errand('UIWeaponEnchantNeedEvoPanel', f'{SWORD}, {ON_WEAPONS}, enchantEntry, stage3/Lock'),
    Errand('SkillUI', f'pet 31 1, {ON_PETS}, rlSkill'),
    Errand('EggRewardUI', f'{ON_EGGS}, mAdvance'),
    Errand('UIGrowLineBuyRmbStarPanel', f'{ON_TRAINING}, Score/card/UpgradeButtonObj, seconds 3, Crit/card/UnLockButtonObj'),
    Errand('LotteryUI', f'{ON_EVENTS}, btnLottery'),
    Errand('ExchangeUI', f'give 1040 50, {ON_EVENTS}, btnExchange'),
    Errand('ToyExchangePanel', f'{ON_EVENTS}, btnToys'),
    Errand('InputCodeView', f'{ON_EVENTS}, cdKeyCode'),
    Errand('RankUI', f'{ENDLESS_SCORE}, @back_to ScoreCountUI, btnRank, @write input 猴子', NO_TAP_REVIVAL),
    Errand('PromotionDetailUI', f'testing unlockLevelTo 3, {ON_MAP}, promotion/father', 'platform=ios'),
    Errand('Online_Reward_Panel', ON_ONLINE, params('ShowBtUI=0')),
    Errand('Online_Networking_Panel', f'{ON_MAP}, btnBattle', f'platform=ios {OFFLINE}'),
    Errand('UIActivityAbout', f'{ON_MAP}, btnBattle, @write m_input 猴子, seconds 2, btnAbout'),
    Errand('UIActivityBoxTwoYears', f'{ON_MAP}, btnBattle, @write m_input 猴子, seconds 2, btnBox0'),
    Errand('UIPrizeCupMainPanel', ON_CUPS),
    Errand('ActivityChristmasBuyPanel', f'{ON_TREE}, toolBucket/pulse/button, seconds 4, btnPackage'),
    Errand('NewYearActivityHelpPanel', ASKING_HELP),
    Errand('NewYearActivityBuyPanel', f'{AT_HOLIDAY_BOSS}, give 1003 -2, @tap_prop 3'),
    Errand('NewYearActivityResultPanel', f'{WOKEN}, {AT_HOLIDAY_BOSS}, @die NoteUpgradeUI, btnClose'),
    Errand('UIBigGifts_FreshMan', f'{FIRST_WIN}, @leave_result, @await_screen UIBigGiftCome, btnBottomToCenter'),
    Errand('UIGrowLineChangePlayPanel', f'give 1195 2, {FIRST_WIN}, seconds 8, @collect_all'),
    Errand('LevelRewardUI', f'{ON_MAP}, level3'),
    Errand('CollectWeaponUI', '@to_run 4, @take_weapon, @reach_goal', params('ShowBtUI=0')),
    Errand('PropShopUI', f'{IN_RUN}, btnPause, btnProps'),
    Errand('UIBuyInGame', f'{IN_RUN}, btnMech'),
    Errand('NoticeBuyPetUI', f'{IN_RUN}, btnPet'),
    Errand('NoticeBuyPropUI', f'{IN_RUN}, give 4 -1, @tap_prop 1'),
    Errand('NoteUnlockSkillUI', f'{IN_RUN}, btnLeft'),
    Errand('Panel_NewResurrectionUI', f'{WOKEN}, {IN_RUN}, @die_for Panel_NewResurrectionUI'),
    Errand('Arena04_FightPreparePanel', f'{ON_HEROES}, btnArena, btnBatchUp'),
    Errand('UIPVEPause', f'{ON_LOBBY}, @challenge, seconds 8, btnPause'),
    Errand('UIPVEFightAccount', BATTLE_WON),
    Errand('UIGameOverTwoYears', f'{BATTLE_WON}, seconds 2, key Escape, @await_screen {OFFER}, btnAgain'),
    Errand('UIRankPanel', f'{OLDER_DEATH}, btnClose, seconds 6, @maybe card, seconds 2, btnRank, @write input 猴子', OLDER),
    Errand('GameRunUpdateItemPanel', f'{OLDER_DEATH}, btnEquip', OLDER),
    Errand('GameRunUpdateRolePanel', f'{IN_OLDER_RUN}, btnPause, btnUpdate', OLDER),
    Errand('GameRunToolsShopPanel', f'{IN_OLDER_RUN}, btnToolShop', OLDER),
    Errand('SkillClickToPanel', f'upgrade 100 2, {IN_OLDER}, skill2', OLDER),
    Errand('SkillUpdatePanel', f'{IN_OLDER}, skill1', OLDER),
    Errand('RoleupdatePanel', f'{IN_OLDER}, btnLevel', OLDER),
    Errand('MainHelpPanel', '@consent, seconds 2, btnSetting, btnHelp', OLDER),
    Errand('MainAboutPanel', '@consent, seconds 2, btnSetting, btnAbout', OLDER),
]

# No button leads to these, so the driver opens them.
WITHOUT_A_WAY_IN = [
    Errand('Arena02_PvpMainSub1Panel', f'{ON_HEROES}, panel Arena02_PvpMainSub1Panel 300'),
    Errand('Arena06_RankPanel', f'{ON_HEROES}, panel Arena06_RankPanel 300'),
    Errand('ArenaDuelUI', f'{START}, duel 100'),
    Errand('UICommonPackage', f'{ON_HEROES}, panel UICommonPackage 900'),
    Errand('VIPPurchasePanel', f'{ON_HEROES}, panel VIPPurchasePanel 900'),
    Errand('LevelListPanel', f'{ON_MAP}, panel LevelListPanel 300'),
    Errand('LevelLayoutPanel', f'{ON_MAP}, panel LevelLayoutPanel 300'),
    Errand('LevelDescPanel', f'{ON_MAP}, older level 1'),
    Errand('GameOverAccountPanel', f'{WOKEN}, {IN_RUN}, @die NoteUpgradeUI, hide NoteUpgradeUI destroy, panel ResurrectUI 900, seconds 1, '
           '@await_screen ResurrectUI, key Escape', NO_TAP_REVIVAL),
    Errand('ResurrectUI', f'{WOKEN}, {IN_RUN}, @die NoteUpgradeUI, hide NoteUpgradeUI destroy, panel ResurrectUI 900', NO_TAP_REVIVAL),
    Errand('GameRunUpdateSkillPanel', f'{IN_OLDER_RUN}, btnPause, seconds 1, hide GamePausePanel, panel GameRunUpdateSkillPanel 1000', OLDER),
    Errand('AdShow', '@consent, seconds 2, panel AdShow 300', OLDER),
]

ERRANDS = BY_PLAYING + WITHOUT_A_WAY_IN
