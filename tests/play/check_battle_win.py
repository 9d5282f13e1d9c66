"""A won battle counts from the moment in which the boss falls. Whenever the player closes the game then, he has his reward, his place
in the competition and the next battle when he comes back, as if he had seen the result to its end.
"""
import pathlib
import shutil
import tempfile

from challenger import LOBBY, RANKS, RESULT, STANDING, Challenger

LEVEL = 40                              # whose heroes are strong enough for the day's third boss
PIECE_WIN = 3                           # the day's third one, which brings a piece of a puzzle, too


def win(he):
    """As far as the boss's fall."""
    he.say('drawing off')
    he.start_game()
    he.to_lobby()
    he.challenge()
    he.wait(lambda: he.say('fight')['won'], 120, he.attack)


def to_result(he):
    he.wait(lambda: he.top() == RESULT)


def to_end(he):
    to_result(he)
    he.open_chest()
    he.tap('btnAgain', then=STANDING)
    he.say('seconds 1')


def close(he):
    pass                                # as the end of "with" does


def kill(he):
    he.game.kill()


def visit(he):
    """What he owns, and what he reads on the competition's page and in the lobby."""
    he.start_game()
    he.open_map()
    found = he.say('belongings')
    he.tap('btnBattle', then=RANKS)
    he.say('seconds 1')
    found |= {path: text for path, text in he.texts().items() if 'Time' not in path}
    he.tap('btnSure', then=LOBBY)
    return found | he.texts()


def left(saved, *steps):
    """What he finds when he comes back after these steps from the win on."""
    data = shutil.copytree(saved, tempfile.mkdtemp(dir=saved.parent), dirs_exist_ok=True)
    with Challenger(data) as he:
        win(he)
        for step in steps:
            step(he)
    with Challenger(data) as he:
        return visit(he)


with tempfile.TemporaryDirectory() as folder:
    start = pathlib.Path(folder, 'saved')
    with Challenger(start) as player:
        player.start_game()
        player.say('testing PVECancelTeach')
        player.strengthen(LEVEL)
    for _ in range(1, PIECE_WIN):
        with Challenger(start) as player:
            win(player)
            to_end(player)
    with Challenger(start) as player:
        before = visit(player)
    patient = left(start, to_end)
    assert patient != before
    for way, steps in {'closed': [close], 'killed': [kill], 'closed at the result': [to_result, close], 'killed there': [to_result, kill]}.items():
        found = left(start, *steps)
        different = {what: (patient.get(what), found.get(what)) for what in patient | found if patient.get(what) != found.get(what)}
        assert not different, f'{way}: {different}'
