"""A pet that is bought from its empty key joins the run or the battle at once, and its key then uses its skill."""
import tempfile

from stranger import Stranger

DIAMONDS, DRAGON, FOX = 1, 31, 32
OFFER, RUN, BATTLE = 'NoticeBuyPetUI', 'GameRunUI', 'UIPVEGameRun'


def use(he, key):
    he.say(f'tap {key}')
    assert he.top() != OFFER, 'the key offers the pet again'


with tempfile.TemporaryDirectory() as data, Stranger(data, '--set', 'payments=refuse') as he:
    he.start(4)
    he.tap('btnPet', then=OFFER)
    place = he.hero()['at']
    he.tap('btnBuy')
    assert he.top() == OFFER and he.owned(DRAGON) == 0 and he.hero()['at'] == place, 'too few diamonds, and the run waits'
    he.say(f'give {DIAMONDS} 200')
    he.tap('btnBuy', then=RUN)
    he.wait(lambda: any(path.endswith('btnPet/labCooldown') for path in he.texts()), meanwhile=lambda: (he.dodge(), use(he, 'btnPet')))
    assert he.hero()['at'] != place

    he.say('testing PVECancelTeach')
    he.say('battle 100 -1 101 -1')
    he.wait(lambda: he.say('fight')['started'] and he.top() == BATTLE, 20)
    he.tap('Pet2Skill', then=OFFER)
    he.tap('btnBuy', then=BATTLE)
    assert he.owned(FOX) == 1
    he.wait(lambda: 'UIUsePetSkill' in he.say('fight')['events'], 20, lambda: use(he, 'Pet2Skill'))
