"""A skin and a module from a web server change the title screen, last without the server, and give way to newer ones.
A bundle that brings code and a damaged one change nothing. SHOTS=FOLDER keeps the pictures."""
import http.server
import io
import json
import os
import pathlib
import sys
import tempfile
import threading

from PIL import Image

from player import Player

sys.path.insert(0, 'scripts')
from pack_archive import pack

served, asked = {}, []


class Server(http.server.BaseHTTPRequestHandler):
    def do_GET(self):
        asked.append(self.path)
        self.send_response(200)
        self.send_header('Content-Length', str(len(served[self.path])))
        self.end_headers()
        self.wfile.write(served[self.path])

    def log_message(self, *_):
        pass


server = http.server.ThreadingHTTPServer(('127.0.0.1', 0), Server)
threading.Thread(target=server.serve_forever, daemon=True).start()


def serve(path, files):
    """Packs the files into a bundle, and returns its address."""
    with tempfile.TemporaryDirectory() as folder:
        for name, content in files.items():
            file = pathlib.Path(folder, name)
            file.parent.mkdir(exist_ok=True)
            file.write_bytes(content.encode() if isinstance(content, str) else content)
        served[path] = pack(pathlib.Path(folder))
    return f'http://127.0.0.1:{server.server_port}{path}'


def square(colour):
    png = io.BytesIO()
    Image.new('RGBA', (64, 64), colour).save(png, 'PNG')
    return png.getvalue()


def atlas(name, sprite, colour):
    return {f'atlases/{name}.json': json.dumps({'sprites': {sprite: [8, 8, 48, 48]}}), f'atlases/{name}.png': square(colour)}


def buttons(*records):
    rows = ''.join('<GameUIPageButtonConfig>' + ''.join(f'<{key}>{value}</{key}>' for key, value in record.items()) + '</GameUIPageButtonConfig>'
                   for record in records)
    return {'buttons.xml': f'<ArrayOfGameUIPageButtonConfig>{rows}</ArrayOfGameUIPageButtonConfig>'}


def settings(version, module, skin):
    """The options of a game whose server names these two bundles."""
    item = f'<GameModuleConfigItem><configUrl>{serve(f"/module{version}", module)}</configUrl></GameModuleConfigItem>'
    listed = serve(f'/list{version}', {'ModulesConfig.xml': f'<GameModuleConfig><items>{item}</items></GameModuleConfig>'})
    return '--set', f'modules_config={listed}', '--set', f'skinResUrl={serve(f"/skin{version}", skin)}'


def title(player):
    """The title's widgets by name, after it was left and shown again."""
    player.say('frames 1')
    player.say('tap btnClassic')
    player.say('seconds 1')
    player.say('key Escape')
    player.say('seconds 1')
    return {widget['name']: widget for widget in player.say('widgets SelectModePanel')['widgets']}


def colour_at(player, widget, name):
    with tempfile.TemporaryDirectory() as folder:
        file = pathlib.Path(os.environ.get('SHOTS', folder), f'{name}.png')
        player.say(f'shot {file}')
        picture = Image.open(file).convert('RGB')
        x, y = widget['at']
        return picture.getpixel(((x + 360) * picture.width // 720, (640 - y) * picture.height // 1280))


def start(player):
    player.say('seconds 6')
    if 'finger' in [widget['name'] for widget in player.say('widgets')['widgets']]:       # it points at the box until that is ticked
        player.say('tap toggle')
    player.say('tap btnStart')
    player.say('seconds 20')
    while player.say('screens')['screens'][-1] != 'SelectModePanel':       # the day's gifts
        player.say('key Escape')
        player.say('seconds 1')


def settle(player):
    """Lets the downloads under way end."""
    player.until(lambda: not player.say('bundles')['loading'])


RED, GREEN, BLUE = (255, 0, 0), (0, 255, 0), (0, 0, 255)
with tempfile.TemporaryDirectory() as data:
    with Player(data) as player:
        start(player)
        plain = title(player)
        assert colour_at(player, plain['logo'], 'plain') != RED
    mail, exit_key = (f'SelectModePanel/{plain[name]["path"]}' for name in ('mail', 'closeBtn'))

    def look(options, name, expected=None):
        """The colours of the logo, of the coin and of the mail button, and whether the exit button is there."""
        with Player(data, *options, expected=expected) as player:
            start(player)
            settle(player)
            seen = title(player)
            coin = next(widget for widget in player.say('widgets')['widgets'] if widget['path'].endswith('coins/icon'))
            return [colour_at(player, widget, name) for widget in (seen['logo'], coin, seen['mail'])], 'closeBtn' in seen

    def version(number, colour):
        module = atlas('extra', 'letter', BLUE) | buttons({'buttonPath': mail, 'buttonImgAtlas': 'extra', 'buttonImagePic': 'letter'},
                                                          {'buttonPath': exit_key, 'isHideBtnForce': 1})
        return settings(number, module, atlas('things', 'coin', colour) | {'pictures/logo.png': square(colour)})

    first = version(1, RED)
    assert look(first, 'first') == ([RED, RED, BLUE], False)
    asked.clear()
    assert look(first, 'cached') == ([RED, RED, BLUE], False) and not asked
    assert look(version(2, GREEN), 'second') == ([GREEN, GREEN, BLUE], False)

    code = {'modules.xml': '<ArrayOfModuleInitConfig><ModuleInitConfig><fileName>code</fileName></ModuleInitConfig></ArrayOfModuleInitConfig>', 'code': 'x'}
    hostile = settings(3, code | buttons({'buttonPath': exit_key, 'isHideBtn': 1}), atlas('things', 'coin', RED) | {'atlases/things.png': 'no picture'})
    for _ in range(2):
        colours, has_exit = look(hostile, 'hostile', expected='is refused')
        assert has_exit and RED not in colours
    assert asked.count('/module3') == 2, 'a refused bundle is fetched anew at the next start'

    server.shutdown()
    server.server_close()
    assert look(first, 'offline') == ([RED, RED, BLUE], False)
