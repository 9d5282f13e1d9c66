"""The two halves of the map's ground join without a line, also in the small window of a laptop without a graphics card."""
import pathlib
import tempfile

from PIL import Image
from visitor import Visitor

LEVEL = 28                              # where the halves meet, and differ most
MOVES, STEP = 12, 7.3                   # of the finger, in units
STANDS_OUT, SHARE = 3, 0.4              # how much brighter a pixel is than those above and below it; of a row


class Owner(Visitor):
    command = (*Visitor.command[:-2], '360', '640')


def has_line(picture):
    width, height = picture.size
    rows = [picture.crop((0, y, width, y + 1)).tobytes() for y in range(height // 6, height * 3 // 4)]
    return any(sum(pixel >= max(around) + STANDS_OUT for pixel, *around in zip(row, above, below)) > SHARE * width
               for above, row, below in zip(rows, rows[1:], rows[2:]))


with tempfile.TemporaryDirectory() as data, Owner(data) as he:
    he.start_game()
    he.say(f'testing unlockLevelTo {LEVEL - 1}')
    he.open_map()
    he.say('seconds 5')                 # until the tip about the newcomer's gift has gone
    he.say('touch down 0 0')
    for move in range(MOVES):
        he.say(f'touch move 0 {-STEP * move}')
        he.say('frames 1')
        he.say(f'plainshot {data}/map.png')
        assert not has_line(Image.open(pathlib.Path(data, 'map.png')).convert('L')), f'after {move} moves'
