"""How fast the real program starts, opens each screen and draws it: on a new player's way through the game, and then for
every layout that he didn't pass, opened by its name.

    [TOURS=battle,older] python3 bench/screens.py [PROGRAM]

opens: from the lifted finger, or from the frame in which a screen comes unasked, until its first picture is complete.
longest: the longest frame from then until it has come to rest. main: the most CPU time of the main thread in one of those.
median, p95: of the frames after that, drawn without a pause. CPU: of such a frame, over all cores.
heap: allocations in those of them that were steady.
A figure that is over its budget has a "!" behind it. On a busy machine only main and CPU mean something.
"""
import os
import pathlib
import sys
import tempfile
import time

sys.path.insert(0, str(pathlib.Path(__file__).parent.parent / 'tests' / 'play'))
from challenger import FIGHT, LOBBY, OFFER, PAUSE, RANKS, RESULT as CHEST, STANDING
from customer import Customer

HEROES = 'RolePropertyPanel'
COMING, STEADY = 30, 90                 # frames
FRAME = 1000 / 60                       # milliseconds
PET, GIFT_LEVEL, BUSY_LEVEL = 31, 3, 8
TITLE, MAP, ENTRY, RUN, RESULT = 'SelectModePanel', 'Game_LevelPanel', 'GameLevelDescPanel', 'GameRunUI', 'GameLevelOverPanel'
PROMPT, TAPS = 'NoteUpgradeUI', 'Panel_NewResurrectionUI'
NO_SCREENS = {'kit', 'samples'}
IN_A_RUN = {'run_screens', 'prompts'}   # subjects whose screens lie over a run
LAYOUTS = [each for each in sorted(pathlib.Path('content/screens').glob('*/*.xml')) if each.parent.name not in NO_SCREENS]

# Budgets, in milliseconds
FIRST_PICTURE, RUN_STARTS, OPENS, LONGEST = 400, 450, 100, 33
PLAYED_MEDIAN, PLAYED_P95 = 8, 12       # of runs and fights; other screens have only LONGEST

measured = set()                        # screens
over = []                               # titles of rows


def figure(value, width, budget=None, digits=0):
    return f'{value:{width}.{digits}f}' + ('!' if budget is not None and value > budget else ' ')


def report(title, figures):
    print(f'{title:36}{figures}', flush=True)
    if '!' in figures:
        over.append(title.strip())


class Timekeeper(Customer):
    def __init__(self, data, *options):
        super().__init__(data, '--size', '720', '1280', *options, longest=1800)
        self.threads = pathlib.Path(f'/proc/{self.game.pid}/task')
        self.busiest = []               # the main thread's CPU time in each timed command
        self.late = False               # The last timed frame lacked a texture that was still being read.
        self.say('gradual on')

    def cpu(self, thread='*'):
        """Milliseconds that the game's threads have worked so far."""
        return sum(int(task.read_text().split()[0]) for task in self.threads.glob(f'{thread}/schedstat')) / 1e6

    def timed(self, command):
        """Answers its milliseconds."""
        cpu, start = self.cpu(self.game.pid), time.perf_counter()
        self.late = self.say(command).get('late')
        spent = (time.perf_counter() - start) * 1000
        self.busiest.append(self.cpu(self.game.pid) - cpu)
        return spent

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

    def row(self, title, times, steady=STEADY, budget=OPENS, waited=None):
        """`times` are those of the latest timed commands. A picture is complete when the frame after it ends."""
        begun, coming = time.perf_counter(), [self.timed('frames 1')]
        while self.late:
            coming.append(self.paced())
        waited = (waited or sum(times)) + (time.perf_counter() - begun) * 1000
        coming += [self.timed('frames 1') for _ in range(COMING)]
        figures = (figure(waited, 6, budget) + figure(max(times + coming), 8, LONGEST)
                   + figure(max(self.busiest[-len(times + coming):]), 5))
        measured.add(self.top())
        report(title, figures + (self.steady_figures(steady) if steady else ''))

    def steady_figures(self, frames, work=None):
        played = self.top() in (RUN, FIGHT, 'GameRunPanel', 'ArenaDuelUI')
        self.say('stats')
        cpu = self.cpu()
        work() if work else self.say(f'frames {frames}')
        cpu, stats = self.cpu() - cpu, self.say('stats')
        times, heap = stats['frameMs'], stats['heap']
        return (figure(times['median'], 7, PLAYED_MEDIAN if played else LONGEST, 1) + figure(times['p95'], 6, PLAYED_P95 if played else LONGEST, 1)
                + figure(cpu / heap['frames'], 5) + figure(heap['allocations'], 5, 0) + figure(stats['memoryMB'], 5))

    def scrolls(self, title):
        stroke = ', '.join(['touch down 0 -300', *(f'touch move 0 {y}' for y in range(-250, 301, 50)), 'touch up 0 300', 'frames 10'])
        self.take(stroke)
        report(title, ' ' * 22 + self.steady_figures(0, lambda: self.take(', '.join([stroke] * 8))))

    def opens(self, title, screen, button):
        self.row(title, self.frames_until(screen, self.lift(button)))

    def comes(self, title, screen, command='frames 1'):
        self.row(title, self.frames_until(screen, command)[-1:])

    def starts(self, title, button):
        """The loading screen counts as waiting: its frames take at least their 1/60 s."""
        times = self.frames_until('LoadingInGameUI', self.lift(button))
        while 'LoadingInGameUI' in self.screens():
            times.append(self.paced())
        measured.add('LoadingInGameUI')
        self.row(title, times, budget=RUN_STARTS, waited=sum(max(each, FRAME) for each in times))

    def runs(self, title):
        self.row(title, [], 3 * STEADY)

    def passes_consent(self, title, screen):
        self.linger(3)
        self.take('toggle')
        self.opens(title, screen, 'btnStart')

    def closes(self, title, button='btnClose'):
        self.row(title, [self.timed(self.lift(button))], 0)


def pets_and_shop(he):
    """From the hero screen, and back to it."""
    he.opens('pets', 'UIPetMain', 'btnSprite')
    he.opens('eggs', 'OpenEggUI', 'rlOpenEgg')
    he.opens('a draw', 'EggRewardUI', 'mNormal')
    he.wait(lambda: he.reads('开心指数'))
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
    he.passes_consent('title', TITLE)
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
        he.opens(screen, screen, button)
        he.say('key Escape')
        he.linger(1)
    he.opens('channel activities', 'UIChannelActivityMainPanel', 'btnChannel')
    he.opens('channel wheel', 'UIChannelActivityLuckyPanel', 'column/row0')
    he.say('key Escape')
    for screen in ('ActivityUI', 'LotteryUI', 'ExchangeUI', 'UpdateNicknamePanel', 'Online_activity_Panel', 'ActivityChristmasMainPanel', 'RankUI'):
        he.comes(screen, screen, f'panel {screen} 300')
        he.say(f'hide {screen} destroy')
    he.say('hide UpdateNicknamePanel destroy')
    he.take('panel RankUI 300, seconds 2, ranks 1000, frames 30')
    he.scrolls('  1,000 rows scroll')
    he.say('hide RankUI destroy')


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
    he.tap('btnGet', then=MAP)
    he.linger(1)


def second_level(he):
    he.say(f'pet {PET} 6')
    he.decline_offers(MAP)              # the map pushes packs by chance
    he.tap('level2', then=ENTRY)
    he.starts('second run', 'btnStar')
    he.take(f'gradual off, level {BUSY_LEVEL}, gradual on')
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
    he.take(f'gradual off, level {BUSY_LEVEL}, gradual on')
    he.linger(2)
    he.comes('tap to revive', TAPS, f'panel {TAPS}')
    he.comes('prompt', PROMPT)          # when the time for the taps is over
    he.say(f'hide {PROMPT}')
    he.comes('settlement', 'ScoreCountUI', 'panel ScoreCountUI')
    he.say('hide DoubleGiftBoxUI')      # it comes by chance
    he.starts('title again', 'btnOk')


def battle(he):
    he.say('gradual off')
    he.linger(3)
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
    he.linger(3)
    for level, seconds in ((6, 8), (11, 12), (16, 8), (20, 11), (25, 22), (30, 16), (35, 12), (40, 17), (43, 22), ('boss', 19)):
        he.take(f'gradual off, level {level}, gradual on, autoplay on')
        for _ in range(seconds * 4):    # Some frames are drawn on the way, as a player's would be.
            he.take('seconds 0.23, frames 1')
        he.runs(f'fight of level {level}')


def older(he):
    he.passes_consent('older menu', 'MainMenuPanel')
    he.opens('older heroes', 'UpdatePropertyPanel', 'btnPlay')
    for title, screen, button in (('older level-up', 'RoleupdatePanel', 'btnLevel'), ('older equipment', 'ItemClickToPanel', 'item1')):
        he.opens(title, screen, button)
        he.tap('btnClose', then='UpdatePropertyPanel')
    he.starts('older run', 'start_buyhero')


def by_name(he, layouts):
    for name in (layout.stem for layout in layouts):
        if name not in measured and name not in he.screens():
            he.row(name, [he.timed(f'panel {name} 3000'), he.timed('frames 1')], STEADY // 3)
            he.say(f'hide {name} destroy')
            he.say('frames 5')


def other_menus(he):
    he.linger(3)
    he.start_game()
    by_name(he, (layout for layout in LAYOUTS if layout.parent.name not in IN_A_RUN | {'older', 'loading'}))


def other_older_screens(he):
    he.linger(3)
    he.to_older()
    by_name(he, (layout for layout in LAYOUTS if layout.parent.name == 'older'))


def other_run_screens(he):
    he.linger(3)
    he.take('gradual off, @to_run 2, gradual on, autoplay on, frames 30')
    by_name(he, (layout for layout in LAYOUTS if layout.parent.name in IN_A_RUN))


def new_player(he):
    he.say('frames 1')
    he.timed('frames 1')
    while he.late:
        he.paced()
    report('start', figure((time.perf_counter() - begun) * 1000, 6, FIRST_PICTURE))
    measured.add(he.top())
    for part in (menus, activities, first_level, second_level):
        part(he)


OLDER = ('--set', 'menus=older')
TOURS = {new_player: (), battle: (), bosses: (), older: OLDER, other_menus: (), other_older_screens: OLDER, other_run_screens: ()}

broken = []
report('ms', ' opens  longest  main  median    p95   CPU  heap    MB')
for tour, options in TOURS.items():
    if tour.__name__ not in os.getenv('TOURS', tour.__name__).split(','):
        continue
    begun = time.perf_counter()
    try:
        with tempfile.TemporaryDirectory() as data, Timekeeper(data, *options) as keeper:
            tour(keeper)
    except (AssertionError, StopIteration) as failure:      # The screens that it missed are opened by name.
        broken.append(f'the tour {tour.__name__} broke off: {failure!r}')
print(f'{len(over)} rows are over a budget:', ', '.join(over))
sys.exit('\n'.join(broken) or 0)
