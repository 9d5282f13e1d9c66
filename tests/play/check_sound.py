"""Who has turned the sound off hears nothing, wherever he goes, also after a restart."""
import tempfile

from challenger import MAP, Challenger
from player import samples_of


def heard(he, folder, play):
    """Whether anything sounds meanwhile."""
    he.say(f'record {folder}/heard.wav')
    play(he)
    he.say('record')
    recorded = samples_of(f'{folder}/heard.wav')
    assert recorded, 'nothing was recorded'
    return any(recorded)


def menus(he):
    he.open_map()
    he.say('panel StoreUI 3000')
    he.back_to(MAP)


def battle(he):
    he.to_lobby()
    he.follow_lobby_guide()
    he.win()


def level(number):
    def play(he):
        he.start(number)
        he.say('autoplay on')
        he.say('seconds 15')
    return play


PLACES = {'the title': Challenger.start_game, 'the menus': menus, 'the battle': battle,
          'a run': level(1), 'a fight': level(5), 'a boss fight': level(20)}

with tempfile.TemporaryDirectory() as folder:
    with Challenger(f'{folder}/data') as he:
        assert heard(he, folder, Challenger.start_game), 'not even the title is heard'
        he.tap('side/settings')
        he.tap('btnMusic')
    with Challenger(f'{folder}/data') as he:
        loud = [place for place, play in PLACES.items() if heard(he, folder, play)]
        assert not loud, f'the sound is off, but heard in {loud}'
