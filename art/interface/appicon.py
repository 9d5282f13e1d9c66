"""The icon of the window and of the desktop entry: the first hero's head above three lanes."""
import figures
from pictures import layered
from tones import TONES
from vector import down, draw, path, rect

from kit import build

SIZE = 256


def icon():
    tone = TONES['blue']
    tile = rect(8, 8, 240, 240, 54, tone.rim) + rect(15, 15, 226, 226, 47, down(tone.light, tone.base))
    lanes = ''.join(path(f'M{128 + 22 * lane - 9} 150h18L{128 + 62 * lane + 27} 232h-54Z', TONES['yellow'].base) for lane in (-1, 0, 1))
    ground = draw({'ground': (tile + lanes, SIZE, SIZE)}, 1)['ground']
    return layered(ground, (figures.head(100, figures.posed(100), SIZE), 128, 114, 200))


if __name__ == '__main__':
    build.main({'icon/threelanes.png': icon})
