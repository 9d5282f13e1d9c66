"""Newer prices from the configuration server count at once, on the screen that is open, and after the next start."""
import http.server
import pathlib
import tempfile
import threading

from player import LONGEST, Player

named = threading.Event()               # the server tells of the new version only then
TABLE = pathlib.Path('content/tables/pay_config.xml').read_text().replace('<priceInCoin>1000<', '<priceInCoin>750<', 1)
LIST = '''<UpdateInfo><version>7</version><items><UpdateItem><fileName>pay_config</fileName><id>1</id><version>3</version>
    <url>{}prices</url><type>XML</type></UpdateItem></items></UpdateInfo>'''


class Server(http.server.BaseHTTPRequestHandler):
    def answer(self, text):
        self.send_response(200)
        self.send_header('Content-Length', str(len(text.encode())))
        self.end_headers()
        self.wfile.write(text.encode())

    def do_POST(self):
        self.rfile.read(int(self.headers['Content-Length']))
        named.wait(LONGEST)
        self.answer('{"status": 1, "param": {"configVerV2": 7}}')

    def do_GET(self):
        self.answer({'/qel/0/updateConfig7.xml': LIST.format(address), '/prices': TABLE}[self.path])

    def log_message(self, *_):
        pass


server = http.server.ThreadingHTTPServer(('127.0.0.1', 0), Server)
server.daemon_threads = True
threading.Thread(target=server.serve_forever, daemon=True).start()
address = f'http://127.0.0.1:{server.server_port}/'
SETTINGS = ('--set', 'platform=test', '--set', f'test_server={address}', '--set', f'config_server={address}qel/')


def price(player):
    return player.say('price 2')['coins']


with tempfile.TemporaryDirectory() as data:
    with Player(data, *SETTINGS) as player:
        player.say('notice 1 要购买吗？')
        assert price(player) == 1000
        named.set()
        player.until(lambda: price(player) == 750)
        assert player.say('screens')['screens'][-1] == 'NoticeUI'
    server.shutdown()
    with Player(data) as player:
        assert price(player) == 750
