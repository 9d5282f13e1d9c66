"""The arena's duel: one that is left half way, then one that is fought to its end."""
import tempfile

from challenger import HEROES, MAP, Challenger

DUEL = 'ArenaDuelUI'

with tempfile.TemporaryDirectory() as data, Challenger(data) as he:
    he.start_game()
    for seconds, way_out in ((3, 'btnBack'), (40, 'btnDone')):
        he.say('duel 100')
        he.wait(lambda: he.top() == DUEL)
        he.say(f'seconds {seconds}')
        assert he.sees('won') == he.say('fight')['ended'] == (way_out == 'btnDone') and not he.sees('lost'), he.say('fight')
        he.tap(way_out)
        he.decline_offers(HEROES)
    assert DUEL not in he.screens()
    he.tap('btnStartGame')
    he.wait(lambda: MAP in he.screens())
