"""What the hero collects. The middle of each floats at its origin, so that it can turn in place; chests stand."""
import math
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from forms import block, cone, loft, prism
from kit import build
from kit.outlines import star
from kit.solids import flat, lathe, plate, put
from thing import Thing

GOLD, GOLD2, PALE = '#ffae12', '#ffe45a', '#fff6b0'


def coin(size=.275):
    """Thick gold coin with a star, seen from both faces."""
    t = Thing(outline=True)
    s = size / .275
    rim = [(0, -.03), (.19, -.03), (.205, -.055), (.255, -.055), (.275, -.035), (.275, .035), (.255, .055), (.205, .055), (.19, .03), (0, .03)]
    t.add(put(lathe([(r * s, y * s) for r, y in rim], 16, crease=30), (0, 0, 0), (90, 0, 0)), GOLD, top=GOLD2)
    t.add(plate(star(.15 * s), .05 * s, .012 * s), PALE)
    return t


MAKERS = dict(coin=coin)

if __name__ == '__main__':
    build.main({f'models/pickups/{name}.glb': make for name, make in MAKERS.items()})
