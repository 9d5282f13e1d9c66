"""The arena, reached from the hero screen: a duel that is left half way, then one that is fought to its end."""
import tempfile

from challenger import HEROES, MAP, Challenger

ARENA, DUEL = 'Arena01_PvpMainPanel', 'ArenaDuelUI'
NINJA = 101

with tempfile.TemporaryDirectory() as data, Challenger(data) as he:
    he.say(f'give {NINJA} 1')
    he.start_game()
    he.tap('btnAdventure', then=HEROES)
    he.tap('btnRight')
    for seconds, way_out in ((3, 'btnBack'), (40, 'btnDone')):
        he.decline_offers(HEROES)
        he.tap('btnArena', then=ARENA)
        he.tap('btnRankList', then='Arena06_RankPanel')
        he.tap('btnBack', then=ARENA)
        he.tap('忍者岚')
        assert he.find('ourFigure')['picture'] == f'hero{NINJA}_large', 'the hero on the platform is the one who fights'
        he.tap('btnStart', then=DUEL)
        he.say(f'seconds {seconds}')
        assert he.sees('won') == he.say('fight')['ended'] == (way_out == 'btnDone') and not he.sees('lost'), he.say('fight')
        he.tap(way_out)
    he.decline_offers(HEROES)
    assert DUEL not in he.screens()
    he.tap('btnStartGame')
    he.wait(lambda: MAP in he.screens())
