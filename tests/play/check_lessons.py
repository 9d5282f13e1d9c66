"""What the roads lend and teach is met in real levels, and the double attack can be used in a fight."""
import tempfile

from player import Player

MECH, DOUBLE_ATTACK = 110, 1000
LONGEST = 60                            # seconds until a lesson comes


def text(player, name):
    """Of the label whose path ends so; None when it isn't seen."""
    return next((widget.get('text') for widget in player.say('widgets')['widgets'] if widget['path'].endswith(name)), None)


def run_to_lesson(player, level):
    """Answers what it says."""
    player.strengthen(level)
    player.start(level)
    player.say('autoplay on')
    for _ in range(2 * LONGEST):
        player.say('seconds 0.5')
        if words := text(player, 'labWords'):
            held = player.hero()['at']
            player.say('seconds 1')
            assert player.hero()['at'] == held, f'level {level}: the lesson does not hold the run'
            return words
    raise AssertionError(f'level {level} teaches nothing')


def a_lent_skill(player):
    assert '新技能' in run_to_lesson(player, 10)
    player.follow_guide()
    player.say('seconds 4')
    player.say('tap btnRight')
    assert text(player, 'btnRight/labCooldown'), 'the lent skill does not fire'


def a_ride_in_the_mech(player):
    assert '守护机甲' in run_to_lesson(player, 12)
    player.follow_guide()
    player.say('seconds 9')
    assert text(player, 'btnMech/labCooldown') and player.owned(MECH) == 0, 'the ride is not free'
    before = player.hero()['at'][2]
    player.say('seconds 15')
    assert player.hero()['at'][2] > before + 500, 'the run does not go on'


def the_double_attack(player):
    player.say(f'give {DOUBLE_ATTACK} 2')
    player.start(8)
    player.say('seconds 3')
    had = player.owned(DOUBLE_ATTACK)
    player.say('tap btnProp4')
    assert player.owned(DOUBLE_ATTACK) == had - 1 and text(player, 'btnProp4/labCooldown')


for case in a_lent_skill, a_ride_in_the_mech, the_double_attack:
    with tempfile.TemporaryDirectory() as data, Player(data) as somebody:
        case(somebody)
