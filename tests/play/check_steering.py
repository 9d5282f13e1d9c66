"""Swipes, keys and a finger that slides across an enemy, given as a player gives them, move the hero of the real program."""
import tempfile

from customer import ON_CUPS, ON_HEROES, Customer
from player import Player

LEFT, MIDDLE, RIGHT = range(3)
CARRIERS = 5                            # a level with crows and bomb carriers, and without a lesson


def lane_after(player, *commands):
    for command in commands:
        player.say(command)
        player.say('seconds 0.3')
    return player.hero()['lane']


def lives_lost(player, obstacle, *commands):
    """At that obstacle, laid close before him in the middle lane."""
    before = player.hero()['hp']
    player.say(f'lay {obstacle} {MIDDLE} 70')
    for command in commands:
        player.say(command)
    player.say('seconds 1')
    return before - player.hero()['hp']


def check_moves(player):
    player.start('test')
    assert lane_after(player, 'swipe left') == LEFT
    assert lane_after(player, 'swipe left') == LEFT, 'there is no lane beyond the kerb'
    assert lane_after(player, 'key D', 'key Right', 'key D') == RIGHT
    assert lane_after(player, 'drag 100 -200 -150 -180 0.1') == MIDDLE, 'one touch is one move, however long'
    for move in ('swipe up', 'key W'):
        assert lives_lost(player, 'meadow_jump_a', move) == 0, move
    for move in ('swipe down', 'key S'):
        assert lives_lost(player, 'meadow_slide_a', move) == 0, move
    assert lives_lost(player, 'meadow_jump_a', 'swipe down') == 1, 'no slide passes a low bar'


def check_jump_buffer(player):
    """A swipe just before he lands is kept for the ground; an earlier one is lost."""
    for wait, again in ((0.58, True), (0.3, False)):
        player.start('test')
        player.say('key W')
        player.say(f'seconds {wait}')
        player.say('key W')
        player.say(f'seconds {0.9 - wait}')
        assert (player.hero()['at'][1] > 5) == again, wait


def check_slide_in_jump(player):
    player.start('test')
    player.say('key W')
    player.say('seconds 0.3')
    player.say(f'lay meadow_slide_a {MIDDLE} 65')
    player.say('swipe down')
    player.say('seconds 1')
    assert player.hero()['hp'] == 3


def check_strikes(player):
    player.start(CARRIERS)
    assert lane_after(player, 'swipe left', 'key D') == MIDDLE, 'where fingers strike, they do not steer'
    for _ in range(300):
        near = [target for target in player.say('targets')['targets'] if target['name'] == 'BombEnemy']
        if near:
            break
        player.say('seconds 0.1')
    left, bottom, right, top = near[0]['box']
    x, y = (left + right) / 2, (bottom + top) / 2
    before = player.hero()['kills']
    player.say(f'drag {x - 120} {y - 400} {x + 120} {y - 400} 0.08')
    assert player.hero()['kills'] == before, 'a slide beside it does nothing'
    player.say(f'drag {x - 120} {y} {x + 120} {y} 0.1')
    assert player.hero()['kills'] > before


def check_keys_strike(player):
    for key in ('J', 'Space'):
        player.start(CARRIERS)
        for _ in range(100):
            player.say(f'key {key}')
            player.say('seconds 0.1')
        assert player.hero()['kills'] > 0, key


def check_pages(data):
    """The keys that change lanes also lead from hero to hero, and from one page of medals to the next."""
    for place, shown_dot in ((ON_HEROES, 'hero_pointok'), (ON_CUPS, 'page_dot_on')):
        with Customer(data) as he:
            def page():
                dot, = [widget['at'][0] for widget in he.widgets() if widget.get('picture') == shown_dot]
                return dot

            he.take(f'{place}, seconds 2')
            pages = [page()]
            for key in ('Right', 'D', 'Left', 'A'):
                he.take(f'key {key}, seconds 2')
                pages.append(page())
            assert pages[0] == pages[4] < pages[1] == pages[3] < pages[2], (place, pages)


with tempfile.TemporaryDirectory() as data:
    with Player(data, '--seed', '1') as player:
        for check in (check_moves, check_jump_buffer, check_slide_in_jump, check_strikes, check_keys_strike):
            check(player)
    check_pages(data)
