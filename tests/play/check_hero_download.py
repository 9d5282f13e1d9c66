"""A hero who doesn't come with the game is fetched from the model server, fights with all he has, and stays when the server is gone."""
import http.server
import pathlib
import tempfile
import threading

import player
from installed import install_without_models, pack_hero
from stranger import Stranger

WITCH, CROWS = 102, 2
HEROES = 'RolePropertyPanel'
BUNDLE = pack_hero.bundle(WITCH)
halfway = threading.Event()             # the second half of the bundle waits for this


class Server(http.server.BaseHTTPRequestHandler):
    def do_GET(self):
        assert self.path == '/225/Role_3.archive', self.path
        self.send_response(200)
        self.send_header('Content-Length', str(len(BUNDLE)))
        self.end_headers()
        self.wfile.write(BUNDLE[:len(BUNDLE) // 2])
        halfway.wait(player.LONGEST)
        self.wfile.write(BUNDLE[len(BUNDLE) // 2:])

    def log_message(self, *_):
        pass


def fights(he):
    for weapon in (1, 2):
        assert he.say(f'level {CROWS} {WITCH} {weapon}') == {'ok': True}
        he.say('autoplay on')
        assert he.say(f'skill {weapon}') == {'ok': True}
        he.wait(lambda: he.hero()['goal']['completed'], 90, he.follow_guide)


server = http.server.ThreadingHTTPServer(('127.0.0.1', 0), Server)
server.daemon_threads = True
threading.Thread(target=server.serve_forever, daemon=True).start()
OPTIONS = ('--set', f'model_server=http://127.0.0.1:{server.server_port}/225/')

with tempfile.TemporaryDirectory() as place:
    place = pathlib.Path(place)
    Stranger.command = (install_without_models(place, heroes=[WITCH]), *Stranger.command[1:])
    with Stranger(place / 'data', *OPTIONS) as he:
        for command in (f'give {WITCH} 1', 'panel SelectModePanel'):
            he.say(command)
        he.tap('btnAdventure')
        he.decline_offers(HEROES)
        for button in ('btnRight', 'btnRight', 'btnStartGame', 'btnConfirm'):
            he.tap(button)
        he.until(lambda: he.reads('50.00%'))
        halfway.set()
        he.until(lambda: he.top() == HEROES)
        he.tap('btnStartGame', then='Game_LevelPanel')
        fights(he)
    server.shutdown()
    server.server_close()
    with Stranger(place / 'data', *OPTIONS) as he:
        fights(he)
