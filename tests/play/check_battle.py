"""The battle mode by taps alone: the teaching battle, a team, a win, a defeat with a revival, and the next day."""
import tempfile

from challenger import FIGHT, HEROES, LOBBY, MAP, OFFER, PAUSE, Challenger

DIAMONDS, COINS, DRAGON, PANDA, SWORD = 1, 2, 31, 104, 1100
DAY = 24 * 60 * 60


def total(he):
    return float(next(text for path, text in he.texts().items() if path.endswith('TotalFight')))


def teaching_battle(he):
    he.to_lobby()
    he.follow_lobby_guide()
    he.say('key Escape')
    assert he.top() == FIGHT            # it can't be paused
    assert he.gains(COINS, he.win) == 2000 and he.owned(SWORD) == 1
    assert {'金币', 'x2000'} <= he.open_chest()
    assert he.reads('召唤熊猫团助战')
    he.tap('btnCallHelp')
    assert he.reads('已购买') and he.owned(PANDA) == 1
    he.leave_after_win()


def first_win(he):
    he.to_lobby()
    assert he.reads('今日第1战') and he.reads('熊猫团')     # the lent pet is gone; the hero was bought
    before = total(he)
    he.choose('PetInfo', 'petCards/row0')                   # buys it
    he.tap('petCards/row0')
    assert he.owned(DRAGON) == 1 and total(he) > before
    shown = total(he)
    he.challenge()
    assert he.say('fight')['value'] == shown
    assert he.gains(DIAMONDS, he.win) == 10
    assert {'钻石', 'x10'} <= he.open_chest()
    he.leave_after_win()


def defeat_and_revival(he):
    he.to_lobby()
    assert he.reads('今日第2战')
    he.challenge()
    assert he.gains(COINS, he.lose) == 0
    wounded = he.say('fight')['boss']
    assert he.reads('即可复活继续战斗')
    he.wait(lambda: he.reads('免费复活'), meanwhile=lambda: he.tap('btnCallHelp'))
    he.tap('btnCallHelp', then=FIGHT)
    fight = he.say('fight')
    assert fight['heroes'] == [1000, 1000] and 0 < fight['boss'] == wounded < 150000
    he.win()
    he.say('key Escape')                # the chest needn't be opened
    assert he.top() == OFFER
    he.leave_after_win()


def pause_and_leave(he):
    he.to_lobby()
    assert he.reads('今日第3战') and he.reads('助战角色')   # the helpers aren't saved
    he.challenge()
    he.wait(lambda: he.find('QTEContainer/'), 30)
    he.say('key Escape')
    held = he.say('fight')
    he.say('seconds 10')
    assert he.top() == PAUSE and he.say('fight') == held
    he.tap('btnContinue', then=FIGHT)
    he.wait(lambda: not he.fend_off())
    assert he.say('fight')['boss'] < held['boss']
    he.tap('btnPause', then=PAUSE)
    he.tap('btnLeave')
    he.wait(lambda: HEROES in he.screens())


def next_day(he):
    he.to_lobby()
    assert he.reads('今日第3战')
    he.tap('PetInfo')
    he.tap('petFrame/btnClose')
    he.tap('HeroInfo')
    he.say('drag 250 -200 -250 -200 0.3')
    assert he.reads('龙女珑')
    he.say('key Escape')
    assert he.top() == LOBBY
    he.say('key Escape')
    he.back_to(MAP)
    he.say(f'clock +{DAY}')
    he.to_lobby()
    assert he.reads('今日第1战')
    he.challenge()
    he.wait(lambda: he.reads('100000/100000'))


with tempfile.TemporaryDirectory() as data:
    with Challenger(data) as player:
        player.start_game()
        teaching_battle(player)
        first_win(player)
        defeat_and_revival(player)
    with Challenger(data) as player:
        player.start_game()
        pause_and_leave(player)
        next_day(player)
