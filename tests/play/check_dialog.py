"""A dialog takes its answer from a tap and from the phone's back key, and is gone then."""
import tempfile

from player import Player

with tempfile.TemporaryDirectory() as data, Player(data) as player:
    for answer, confirmed in (('tap btnConfirm', True), ('tap btnCancel', False), ('key Escape', False)):
        player.say('notice 1 要解锁这位英雄吗？')
        assert player.say('screens')['screens'][-1] == 'NoticeUI'
        player.say('frames 30')        # It came by itself, so he has to have seen it.
        player.say(answer)
        assert player.say('confirmed') == {'ok': confirmed}, answer
        player.say('frames 30')
        assert 'NoticeUI' not in player.say('screens')['screens'], answer
