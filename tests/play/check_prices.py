"""Newer prices from the configuration server count at once, on the screen that is open, and after the next start. And whatever
they are, what a key says is what is paid.

For the second, each price rises by 3, and by 3 more when the player stands before the key. The deals of deals.py
are played like that; those of the pages that may have a discount also while it runs.
"""
import dataclasses
import http.server
import re
import threading

from customer import params
from deals import DEALS, SAVINGS
from player import LONGEST, dearer_prices
from trials import Buyer, play_deals

QUICK = {'hero', 'hero: wake', 'hero: level, beside his wings', 'weapon: upgrade', 'pet', 'egg: for diamonds', 'shop: coins', 'lottery', 'training',
         'training: one key', 'energy: for a level', 'VIP: beside a result', 'weapon: its hero, when asked',
         'skill: unlock on the weapon page, beside discount 14',
         'weapon: one key on the enchanting page, beside discount 13'}
BESIDE = 'beside discount'
DISCOUNTS = {'hero': (1, 2), 'weapon': (13, 14), 'skill': (13, 14), 'pet': (6,), 'egg': (11, 12)}        # by the first word of a deal
RISE = 3
TAG = 60                                # units below a key, where its price may hang
MEANS = 'item 1', 'item 2', 'item 240', 'item 1040', 'yuan'            # diamonds, coins, energy and fragments
FIXED = {'lottery': 2000}               # The wheel costs what Lottery::PRICE says, and its row must say the same.
WHEEL = 20                              # that row

LIST = '''<UpdateInfo><version>7</version><items><UpdateItem><fileName>pay_config</fileName><id>1</id><version>3</version>
    <url>{}prices</url><type>XML</type></UpdateItem></items></UpdateInfo>'''
named = threading.Event()               # the server tells of the new version only then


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
        self.answer({'/qel/0/updateConfig7.xml': LIST.format(address), '/prices': dearer_prices(RISE)}[self.path])

    def log_message(self, *_):
        pass


server = http.server.ThreadingHTTPServer(('127.0.0.1', 0), Server)
server.daemon_threads = True
threading.Thread(target=server.serve_forever, daemon=True).start()
address = f'http://127.0.0.1:{server.server_port}/'
SETTINGS = ('--set', 'platform=test', '--set', f'test_server={address}', '--set', f'config_server={address}qel/')


def coins(player, row=2):
    return player.say(f'price {row}')['coins']


def save_with_newer_prices(saved):
    with Buyer(saved, *SETTINGS) as player:
        player.say('notice 1 要购买吗？')
        assert coins(player) == 1000 and coins(player, WHEEL) == FIXED['lottery']
        named.set()
        player.until(lambda: coins(player) == 1000 + RISE)
        assert player.say('screens')['screens'][-1] == 'NoticeUI'
    server.shutdown()
    with Buyer(saved) as player:
        assert coins(player) == 1000 + RISE
        player.take(SAVINGS)


def numbers(text):
    """Those that the player reads, without the codes of colours."""
    return {float(number) for number in re.findall(r'\d+(?:\.\d+)?', re.sub(r'\[\w{6}\]', '', text).replace(',', ''))}


def words_on(he, key):
    """The numbers on a key and on the tag below it, or all on the screen if it names none."""
    widgets = he.widgets()
    texts = [widget for widget in widgets if widget.get('text')]
    near = []
    for left, bottom, right, top in (widget['box'] for widget in widgets if f'/{widget["path"]}'.endswith(f'/{key}')):
        near = [text for text in texts if left <= text['at'][0] <= right and bottom - TAG <= text['at'][1] <= top]
    return set().union(*(numbers(text['text']) for text in near)) or set().union(*(numbers(text['text']) for text in texts))


class Lucky(Buyer):
    """The session's discount has been announced to him already, and runs."""

    def start_game(self):
        super().start_game()
        self.take('panel LuckyComeAni, seconds 4, panel SelectModePanel, seconds 1')


def said_and_paid(he, deal):
    he.take(f'{deal.way}, seconds 1, @raise_prices {2 * RISE}, seconds 1.1')            # A discount names its price anew with each second.
    said = words_on(he, deal.key)
    he.say('payments')
    he.take(f'{deal.key}, seconds 1')   # An egg of the reward screen is paid for when the last one has gone.
    paid = he.say('payments')
    return said, {round(paid[means], 2) for means in MEANS if paid.get(means)}


def trial(deal, saved):
    beside = BESIDE in deal.name
    with (Lucky if beside else Buyer)(saved, *deal.options) as he:
        try:
            said, paid = said_and_paid(he, deal)
        except AssertionError as failure:
            if beside and 'nothing to tap' in str(failure):
                return 'its key gives way to the discount'
            raise
    if deal.name in FIXED:
        assert paid == {FIXED[deal.name]}, f'{paid} is paid'
    assert paid <= said, f'the key says {said or "nothing"}, and {paid} is paid'
    return f'{paid or "nothing"} is paid'


def beside_discounts(deal):
    """The same deal while a discount runs on its page."""
    for place in () if 'discount' in deal.name else DISCOUNTS.get(deal.name.split(':')[0], ()):
        yield dataclasses.replace(deal, name=f'{deal.name}, {BESIDE} {place}', settings=f'{deal.settings} {params(f"ShowCheapPos={place}")}')


if __name__ == '__main__':
    sold = [deal for deal in DEALS if deal.key and not deal.newcomer]
    play_deals(trial, QUICK, sold + [beside for deal in sold for beside in beside_discounts(deal)], save_with_newer_prices)
