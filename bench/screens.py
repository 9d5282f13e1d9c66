"""How fast the real program starts, opens each screen and draws it, on a new player's way through the game.

    python3 bench/screens.py [PROGRAM]

opens: from the lifted finger, or from the frame in which a screen comes unasked, until its first picture is complete.
longest: the longest frame from then until it has come to rest. median: of the frames after that, drawn without a pause.
CPU: of such a frame, over all cores; the only figure that means something on a busy machine.
"""
import pathlib
import statistics
import sys
import tempfile
import time

sys.path.insert(0, str(pathlib.Path(__file__).parent.parent / 'tests' / 'play'))
import player
from challenger import FIGHT, LOBBY, OFFER, PAUSE, RANKS, RESULT as CHEST, STANDING, Challenger

player.LONGEST = 600
HEROES = 'RolePropertyPanel'
COMING, STEADY = 30, 90                 # frames
FRAME = 1000 / 60                       # milliseconds
PET, GIFT_LEVEL, BUSY_LEVEL = 31, 3, 8
TITLE, MAP, ENTRY, RUN, RESULT = 'SelectModePanel', 'Game_LevelPanel', 'GameLevelDescPanel', 'GameRunUI', 'GameLevelOverPanel'
PROMPT, TAPS = 'NoteUpgradeUI', 'Panel_NewResurrectionUI'


class Timekeeper(Challenger):
    def timed(self, command):
        """Answers its milliseconds."""
        start = time.perf_counter()
        self.say(command)
        return (time.perf_counter() - start) * 1000

    def cpu(self):
        """Milliseconds that all threads of the game have worked so far."""
        return sum(int(task.read_text().split()[0]) for task in pathlib.Path(f'/proc/{self.game.pid}/task').glob('*/schedstat')) / 1e6

    def paced(self):
        """One frame, and the rest of its 1/60 s."""
        spent = self.timed('frames 1')
        time.sleep(max(FRAME - spent, 0) / 1000)
        return spent

    def linger(self, seconds):
        """At real speed and drawn, so that the game can prepare what it prepares while a player looks."""
        for _ in range(int(seconds * 1000 / FRAME)):
            self.paced()

    def lift(self, name):
        """Presses that button; answers the command that lets go of it."""
        widgets = self.say(f'widgets {self.top()}')['widgets']
        x, y = next(widget['at'] for widget in widgets if 'enabled' in widget and f'/{widget["path"]}'.endswith(f'/{name}'))
        self.say(f'touch down {x} {y}')
        self.say('frames 3')
        return f'touch up {x} {y}'

    def frames_until(self, screen, command):
        """The times of the command, and of each frame until that screen is shown."""
        times = [self.timed(command)]
        while screen not in self.screens():
            assert len(times) < 1000, f'{screen} never came: {self.screens()}'
            times.append(self.timed('frames 1'))
        return times

    def row(self, title, times, steady=STEADY):
        """A picture is complete when the frame after it ends."""
        coming = [self.timed('frames 1') for _ in range(COMING)]
        line = f'{title:20}{sum(times) + coming[0]:7.0f}{max(times + coming):9.0f}'
        if steady:
            self.say('stats')
            cpu = self.cpu()
            self.say(f'frames {steady}')
            cpu, stats = (self.cpu() - cpu) / steady, self.say('stats')
            line += f'{stats["frameMs"]["median"]:8.1f}{cpu:6.0f}{stats["allocations"]:13}{stats["memoryMB"]:6}'
        print(line, flush=True)

    def opens(self, title, screen, button):
        self.row(title, self.frames_until(screen, self.lift(button)))

    def comes(self, title, screen, command='frames 1'):
        self.row(title, self.frames_until(screen, command)[-1:])

    def starts(self, title, button):
        """The loading screen counts as waiting: its frames take at least their 1/60 s."""
        times = self.frames_until('LoadingInGameUI', self.lift(button))
        while 'LoadingInGameUI' in self.screens():
            times.append(self.paced())
        print(f'{title + ": loading":20}{sum(times[:2]):7.0f}{max(times):9.0f}')
        self.row(title, [max(each, FRAME) for each in times])

    def runs(self, title):
        self.row(title, [0], 3 * STEADY)

    def closes(self, title, button='btnClose'):
        self.row(title, [self.timed(self.lift(button))], 0)


def pets_and_shop(he):
    """From the hero screen, and back to it."""
    he.opens('pets', 'UIPetMain', 'btnSprite')
    he.opens('eggs', 'OpenEggUI', 'rlOpenEgg')
    he.opens('a draw', 'EggRewardUI', 'mNormal')
    he.wait(lambda: he.reads('幸运指数'))
    he.tap('btnOneDone', then='OpenEggUI')
    he.opens('shop', 'StoreUI', 'gems/btnMore')
    for screen in ('OpenEggUI', 'UIPetMain', HEROES):
        he.say('key Escape')
        he.wait(lambda: he.top() == screen)
    for title, screen, command in (('VIP', 'VIPShowPanel', 'panel VIPShowPanel 900'), ('pack of heroes', 'UIPackageRole', 'offer heroes'),
                                   ('pack of pets', 'UIPackagePet', 'offer pets'), ('warrior gift', 'UIBigGifts', 'offer warrior'),
                                   ('gift box', 'DoubleGiftBoxUI', 'offer box')):
        he.comes(title, screen, command)
        he.say(f'hide {screen} destroy')


def menus(he):
    he.linger(3)
    for button in ('btnAgree', 'toggle'):
        he.tap(button)
    he.opens('title', TITLE, 'btnStart')
    he.tap('settings')
    he.linger(1)
    for title, button in (('help', 'btnHelp'), ('about', 'btnAbout')):
        he.opens(title, 'NotePanelUI', button)
        he.closes('  closed')
    he.opens('heroes', HEROES, 'btnAdventure')
    he.linger(1)
    he.opens('  the next hero', HEROES, 'btnRight')
    he.tap('btnLeft')
    he.opens('weapons', 'WeapPropertyPanel', 'btnWeapon')
    he.tap('top/btnBack', then=HEROES)
    pets_and_shop(he)
    he.linger(1)
    he.opens('map', MAP, 'btnStartGame')
    he.wait(lambda: he.reads('交给我吧'))
    he.wait(lambda: not he.reads('交给我吧'))
    he.linger(1)
    he.opens('energy', 'AddPhysiclePanel', 'energy/btnMore')
    he.closes('  closed')
    he.opens('training', 'UIGrowLineMainPanel', 'btnTrain')
    he.tap('Score/card/UpgradeButtonObj')
    he.linger(2)
    he.tap('top/btnBack', then=MAP)
    he.comes('gift', 'LevelRewardUI', f'gift {GIFT_LEVEL}')
    he.say('hide LevelRewardUI')


def activities(he):
    """From the map. What has no button there is opened by name."""
    for button, screen in (('btnSevenDays', 'SevenDayLoginPanel'), ('btnOnline/key', 'Online_Reward_Panel'), ('btnCups', 'UIPrizeCupMainPanel')):
        he.opens(screen[:19], screen, button)
        he.say('key Escape')
        he.linger(1)
    he.opens('channel activities', 'UIChannelActivityMainPanel', 'btnChannel')
    he.opens('channel wheel', 'UIChannelActivityLuckyPanel', 'column/row0')
    he.say('key Escape')
    for screen in ('ActivityUI', 'LotteryUI', 'ExchangeUI', 'UpdateNicknamePanel', 'Online_activity_Panel', 'ActivityChristmasMainPanel', 'RankUI'):
        he.comes(screen[:19], screen, f'panel {screen} 300')
        he.say(f'hide {screen} destroy')
    he.say('hide UpdateNicknamePanel destroy')


def first_level(he):
    he.opens('level entry', ENTRY, 'level1')
    he.starts('first run', 'btnStar')
    he.say('autoplay on')
    he.linger(3)
    he.wait(lambda: he.hero()['goal']['completed'], 60)
    he.comes('result', RESULT)
    he.comes('rewards', 'LevelOverRewardUI')
    he.comes('experience', 'UIGrowLineChangePlayPanel', he.lift('btnCollect'))
    he.say('seconds 3')
    he.tap('btnGoOn', then=RESULT)
    he.linger(1)
    he.starts('map again', 'btnRight')
    he.wait(lambda: he.top() == 'UIBigGiftCome', 20)
    he.linger(1.5)
    he.opens('starter gift', 'UIBigGifts_FreshMan', 'btnBottomToCenter')
    he.tap('btnGet')
    he.comes('warrior gift', 'UIBigGifts')
    he.tap('btnClose', then=MAP)
    he.linger(1)


def second_level(he):
    he.say(f'pet {PET} 6')
    he.decline_offers(MAP)              # the map pushes packs by chance
    he.tap('level2', then=ENTRY)
    he.starts('second run', 'btnStar')
    he.say('gradual off')
    he.say(f'level {BUSY_LEVEL}')
    he.say('gradual on')
    he.say('autoplay on')
    he.linger(3)
    he.say('skill 1')
    he.runs('with pet and skill')
    he.opens('pause', 'GamePauseUI', 'btnPause')
    he.closes('  closed', 'btnContinue')
    he.linger(4)
    he.comes('prompt with guide', PROMPT, 'fall')
    he.opens('heroes in a run', HEROES, 'button2')
    he.tap('btnLevelUp')
    he.tap('top/btnBack', then=PROMPT)
    he.tap('button1', then=RUN)
    he.linger(2)
    he.comes('tap to revive', TAPS, f'panel {TAPS}')
    he.comes('prompt', PROMPT)          # when the time for the taps is over
    he.say(f'hide {PROMPT}')
    he.comes('settlement', 'ScoreCountUI', 'panel ScoreCountUI')
    he.say('hide DoubleGiftBoxUI')      # it comes by chance
    he.starts('title again', 'btnOk')


def battle(he):
    he.start_game()
    he.to_lobby()
    he.say('key Escape')
    he.tap('btnBattle', then=RANKS)
    he.say('gradual on')
    he.linger(1)
    he.opens('battle lobby', LOBBY, 'btnSure')
    for title, button in (('  hero cards', 'HeroInfo'), ('  with a helper', 'heroCards/row3'), ('  pet cards', 'PetInfo'), ('  with a pet', 'petCards/row1')):
        he.opens(title, LOBBY, button)
    he.starts('battle', 'btnChallenge')
    he.wait(lambda: he.say('fight')['ended'], 120, he.attack)
    he.comes('battle result', CHEST)
    he.tap('btnBox')
    he.linger(2)
    he.opens('  puzzle', CHEST, 'btnTake')
    he.opens('help offer', OFFER, 'btnAgain')
    he.tap('btnAgain', then=STANDING)
    he.starts('heroes again', 'btnBack')
    he.to_lobby()
    he.starts('second battle', 'btnChallenge')
    he.opens('battle pause', PAUSE, 'btnPause')
    he.tap('btnContinue', then=FIGHT)
    he.comes('arena page', 'Arena01_PvpMainPanel', 'panel Arena01_PvpMainPanel 300')


def bosses(he):
    """Each fight at its height. The autoplayer fights."""
    he.say('upgrade 100 9')
    for level, seconds in ((6, 8), (11, 12), (16, 8), (20, 11), (25, 22), (30, 16), (35, 12), (40, 17), (43, 22), ('boss', 19)):
        he.start(level)
        he.say('autoplay on')
        he.say(f'seconds {seconds}')
        he.runs(f'fight of level {level}')


def older(he):
    he.comes('older menu', 'MainMenuPanel', 'panel MainMenuPanel')
    he.opens('older heroes', 'UpdatePropertyPanel', 'btnPlay')
    for title, screen, button in (('older level-up', 'RoleupdatePanel', 'btnLevel'), ('older equipment', 'ItemClickToPanel', 'item1')):
        he.opens(title, screen, button)
        he.tap('btnClose', then='UpdatePropertyPanel')


with tempfile.TemporaryDirectory() as data:
    begun = time.perf_counter()
    with Timekeeper(data, '--size', '720', '1280', '--seed', '1') as keeper:
        keeper.say('gradual on')
        keeper.say('frames 2')
        print(f'{"ms":20}  opens  longest  median   CPU  allocations    MB')
        print(f'{"start":20}{(time.perf_counter() - begun) * 1000:7.0f}')
        menus(keeper)
        activities(keeper)
        first_level(keeper)
        second_level(keeper)
    with Timekeeper(data, '--size', '720', '1280') as keeper:
        battle(keeper)
    with tempfile.TemporaryDirectory() as fresh, Timekeeper(fresh, '--size', '720', '1280') as keeper:
        bosses(keeper)
    with Timekeeper(data, '--size', '720', '1280', '--set', 'menus=older') as keeper:
        keeper.say('gradual on')
        older(keeper)
