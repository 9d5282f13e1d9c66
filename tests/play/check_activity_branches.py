"""What the activities show only in another edition or with another server parameter, and a kill during the channel's wheel."""
import tempfile

from visitor import Visitor

COINS = 2
WHEEL = 'UIChannelActivityLuckyPanel'
WHEEL_PRIZES = (1, 2, 3, 240, 801, 1046, 1047)


def channel_list(data):
    """The tap that folds the list out once also ran the first entry, which logged in and closed the list again."""
    with Visitor(data, '--set', 'edition=pallor') as he:
        he.start_game()
        he.tap('channel/home')
        he.say('seconds 2')
        assert he.sees('objPallorLoginBtn')
        he.tap('ButtonListObj/row1', then='ServicePage')


def double_online_reward(data):
    with Visitor(data, '--set', 'service_params=ShowBtUI=0') as he:
        he.start_game()
        he.open_map()
        he.tap('btnOnline/key', then='Online_Reward_Panel')
        assert he.gains(COINS, lambda: he.tap('objAndroidVideoBtn'), 2) == 0    # not before the video has ended
        assert he.gains(COINS, lambda: None, 4) > 0


def killed_wheel(data):
    def goods_and_spins(he):
        he.start_game()
        he.open_map()
        he.tap('btnChannel')
        he.wait(lambda: he.reads('更多活动'))
        he.tap('column/row0', then=WHEEL)
        return sum(map(he.owned, WHEEL_PRIZES)), he.texts()['MainObjects/wheel/btnStart/TimeLabel']

    with Visitor(data) as he:
        before, _ = goods_and_spins(he)
        he.tap('btnStart')
        he.say('seconds 2')
        he.game.kill()
    with Visitor(data) as he:
        after, spins = goods_and_spins(he)
        assert after > before and spins == '0'
    with Visitor(data) as he:
        assert goods_and_spins(he) == (after, '0')


for check in (channel_list, double_online_reward, killed_wheel):
    with tempfile.TemporaryDirectory() as folder:
        check(folder)
