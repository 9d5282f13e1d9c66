"""The partner edition's page: its daily gift, and a level of its chain."""
import tempfile

from visitor import MAP, REWARD, Visitor

COINS, PET = 2, 31
ENTRY, RESULT = 'GameLevelDescPanel', 'GameLevelOverPanel'

with tempfile.TemporaryDirectory() as data, Visitor(data, '--set', 'edition=yarrow') as he:
    he.start_game()
    he.open_map()
    if he.sees('modelLevelTitle'):
        he.tap('modelLevelTitle')
    he.tap('daily/button', then=REWARD)
    assert he.gains(COINS, lambda: he.back_to(MAP)) > 0

    he.tap('dungeon/button', then=ENTRY)
    he.tap('btnStar', then='NoticeUI')
    assert he.reads('武器进化')
    he.back_to(MAP)

    he.say(f'pet {PET}')
    assert he.reads('当前进度：0/10')
    he.tap('mission/button', then=ENTRY)
    he.tap('btnStar')
    he.wait(lambda: he.top() == 'GameRunUI', 30)    # a movie comes before the very first run
    he.say('autoplay on')
    he.wait(lambda: RESULT in he.screens(), 120)
    he.say('seconds 6')
    he.back_to(RESULT)
    he.tap('btnRight', then=MAP)
    he.wait(lambda: he.reads('当前进度：1/10'))
