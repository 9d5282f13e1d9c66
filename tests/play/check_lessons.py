"""What the roads lend and teach is met in real levels, and the double attack can be used in a fight."""
import tempfile

from player import Player

MECH, DOUBLE_ATTACK = 110, 1000
STRIKES = 'boss', 2, 25, 30, 35         # levels where a finger shows how to strike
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


def a_finger_that_strikes(player):
    """It used to pass above the holiday boss, who waits in his lesson until he is struck, and above the crow."""
    player.say('drawing off')
    player.say('autoplay on')
    for level in STRIKES:
        player.start(level)
        for _ in range(10 * LONGEST):
            player.say('seconds 0.1')
            finger = next((widget['at'] for widget in player.say('widgets')['widgets'] if widget['path'].endswith('attackTip/point/ring')), None)
            if finger:
                break
        assert finger, f'level {level} shows no finger'
        boxes = [target['box'] for target in player.say('targets')['targets'] if target['worthABlow']]
        assert any(bottom < finger[1] < top for _, bottom, _, top in boxes), f'level {level}: the finger at {finger} misses {boxes}'


def the_keys_of_the_first_moves(player):
    """Somebody who only presses the keys that he is shown passes the obstacles behind them. A touch screen shows none."""
    player.start(1)
    shown = []
    for _ in range(10 * LONGEST):
        if (key := text(player, 'cap/letter')) and key not in shown:
            shown.append(key)
            player.say(f'key {key}')
        player.say('seconds 0.1')
        if len(shown) == 4:
            break
    player.say('seconds 1')
    assert sorted(shown) == ['A', 'D', 'S', 'W'] and player.hero()['hp'] == player.hero()['maxHp'], (shown, player.hero())
    player.say('tap 0 0')
    player.start(1)
    player.say('until text 滑动 30')
    assert text(player, 'plate/words') and not text(player, 'cap/letter')


for case in the_keys_of_the_first_moves, a_lent_skill, a_ride_in_the_mech, the_double_attack, a_finger_that_strikes:
    with tempfile.TemporaryDirectory() as data, Player(data) as somebody:
        case(somebody)
