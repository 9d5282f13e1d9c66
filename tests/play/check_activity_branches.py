"""What the activities show only in another edition or with another server parameter."""
import tempfile

from visitor import Visitor

COINS = 2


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


for check in (channel_list, double_online_reward):
    with tempfile.TemporaryDirectory() as folder:
        check(folder)
