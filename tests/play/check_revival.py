"""A hero who fell runs on after each kind of revival, stronger by what he bought, and a declined one ends the run."""
import tempfile

from player import Player

DIAMONDS, HERO = 1, 100
FREE_REVIVALS, TAPS = 3, 12             # at each start of the game; content/service/package.json
FIGHTS = 5, 8                           # levels, by different enemies
GROVES = {25: 1470, 43: 970}            # levels, and where a hero has just beaten the last enemy before the boss
STRONG = 5                              # and not awakened: his wing would revive him
LONGEST_WAIT = 10                       # seconds without anything to strike


def fall(player):
    """Answers the screen that comes of it."""
    player.say('fall')
    player.say('seconds 3')
    return next(name for name in reversed(player.say('screens')['screens']) if name != 'AlertTip')


def runs_on(player):
    before = player.say('hero')['hero']
    player.say('seconds 1')
    after = player.say('hero')['hero']
    return before['hp'] == before['maxHp'] and after['state'] == 'normal' and after['at'][2] > before['at'][2]


def die_first(player):
    """As far as the page that sells a revival."""
    player.say('level 4')
    player.say('seconds 8')
    assert fall(player) == 'NoteUpgradeUI'
    player.say('seconds 1')


def tap(player, button):
    player.say(f'tap {button}')
    player.say('seconds 2')


def wait_after_revival(player):
    """The longest time without anything to strike or to avoid."""
    player.say('seconds 3')
    player.say(f'hide {player.say("screens")["screens"][-1]} destroy')      # the offer
    player.say('revive')
    player.say('autoplay on')
    player.say('seconds 20')
    return player.say('watched')['wait']


# Where no video loads, its button once stayed there for good, and nobody could revive.
for platform, video in ('android', 'objAndroidVideoBtn'), ('ios', 'objIosVideoBtn'):
    with tempfile.TemporaryDirectory() as folder, Player(folder, '--set', f'platform={platform}', '--set', 'advert_trouble=fail',
                                                         '--set', 'service_params=isOpenClickResurrection=0',
                                                         expected='广告未正常播放') as player:
        player.say(f'upgrade {HERO} 2')
        player.say(f'give {DIAMONDS} 10')
        die_first(player)
        assert player.owned(DIAMONDS) == 10
        tap(player, video)
        tap(player, 'button1')
        assert runs_on(player) and player.owned(DIAMONDS) == 0, platform

# In this edition no button leads a beginner to the upgrade that others advise, so he must be free to decline.
with tempfile.TemporaryDirectory() as folder, Player(folder, '--set', 'channel_id=3000000') as player:
    die_first(player)
    page = {widget['name']: widget.get('text', '') for widget in player.say('widgets NoteUpgradeUI')['widgets']}
    assert '小伙伴选择升级' in page['labRate'] and 'button2' not in page, page
    tap(player, 'btnClose')
    assert 'NoteUpgradeUI' not in player.say('screens')['screens']

# All enemies in sight are gone then. The next ones must not be far.
for level in FIGHTS:
    with tempfile.TemporaryDirectory() as folder, Player(folder) as player:
        player.strengthen(level)
        player.start(level)
        player.say('autoplay on')
        player.say('seconds 15')
        player.say('autoplay off')
        assert player.finish(lambda he: he.say('seconds 1')['time'], 60)['state'] == 'dead', level
        wait = wait_after_revival(player)
        assert 0 < wait < LONGEST_WAIT, f'level {level}: {wait} seconds'

# Nobody stands any more where he has been. He must not run there again.
for level, beaten in GROVES.items():
    with tempfile.TemporaryDirectory() as folder, Player(folder) as player:
        player.say(f'upgrade {HERO} {STRONG}')
        player.start(level)
        player.say('autoplay on')
        while player.hero()['at'][2] < beaten:
            player.say('seconds 0.1')
        player.say('fall')
        wait = wait_after_revival(player)
        assert 0 < wait < LONGEST_WAIT, f'level {level}: {wait} seconds'

with tempfile.TemporaryDirectory() as folder, Player(folder, '--seed', '1', '--set', 'payments=refuse') as player:
    player.say(f'give {DIAMONDS} 10')
    player.say('level 4')
    assert fall(player) == 'NoteUpgradeUI'
    for button in ('button2', 'btnLevelUp', 'top/btnBack', 'objAndroidVideoBtn'):       # his first level is a present
        player.say('seconds 0.6')
        player.say(f'tap {button}')
    player.say('seconds 4')
    assert runs_on(player)
    assert player.owned(DIAMONDS) == 10 and player.say(f'item {HERO}')['level'] == 2

    for _ in range(FREE_REVIVALS):
        assert fall(player) == 'Panel_NewResurrectionUI'
        for _ in range(TAPS):
            assert '购' not in ''.join(widget.get('text', '') for widget in player.say('widgets')['widgets']), 'a gift must not cost anything'
            player.say('tap btnFill')
            player.say('seconds 0.12')
        assert runs_on(player)

    assert fall(player) == 'NoteUpgradeUI'
    player.say('tap objAndroidVideoBtn')
    while 'NoteUpgradeUI' in player.say('screens')['screens']:
        player.say('seconds 0.25')
    assert runs_on(player)

    assert fall(player) == 'NoteUpgradeUI'
    player.say('key Escape')
    player.say('seconds 1')
    assert {'ScoreCountUI', 'GameLevelOverPanel'} & set(player.say('screens')['screens'])
