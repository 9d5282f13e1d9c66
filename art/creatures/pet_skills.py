"""Makes what the pets throw down the road. The game moves it, and adds flames, sparks and lightning."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from kit import *                                                                   # noqa: E402
from kit import build                                                               # noqa: E402

STILL = {'root': (None, (0, 0, 0))}


def bun():
    """Doudou's fireball: he hatched in a baker's oven."""
    m = Model('bun', STILL)
    m.add(ball((0, 0, 0), (.36, .29, .36)), '#e02808', tris=120, top='#ff9a28')
    for x in (-.15, 0, .15):
        high = .29 * math.sqrt(1 - (x / .36) ** 2)
        m.add(rod([(x, high * .62, -.26), (x, high, 0), (x, high * .62, .26)], [.015, .045, .015], 5, 2), '#fff6d0')
    return m


def foxfire():
    """One flame for each of Jiu'er's tails."""
    m = Model('foxfire', STILL)
    flame = rod([(0, 0, 0), (.06, -.01, 0), (.18, -.03, -.02), (.42, -.04, -.10), (.72, -.24, -.3)], [.03, .15, .21, .13, .005], 7, 1)
    core = put(lathe([(0, -.11), (.09, -.07), (.11, 0), (.09, .07), (0, .11)], 6), (.17, -.03, -.15), scale=(1.3, 1, 1))
    m.mark(outline=False, glow=True)
    for tail in range(9):
        def in_ring(mesh, turn=40 * tail):
            return put(put(mesh, (0, 1.3, 0)), rot=(0, 0, turn))
        m.add(in_ring(flame), '#2050ff', top='#28b4ff', ao=0)
        m.add(in_ring(core), '#e8ffff', ao=0)
    return m


def hammer():
    """Nuonuo's, as large as she believes it to be. Rice cake sticks to its face."""
    m = Model('hammer', STILL)
    head = 2.3
    m.add(rod([(0, 0, 0), (0, head, 0)], .11, 8, 1), '#9a5a2a', top='#e0a060')
    m.add(ball((0, 0, 0), .19), '#ff8ab0', tris=60, top='#ffc8d8')
    m.add(put(lathe([(0, -.95), (.58, -.95), (.70, -.78), (.74, 0), (.70, .78), (.58, .95), (0, .95)], 14, crease=30), (0, head, 0), (90, 0, 0)),
          '#c07a3a', top='#f4c080')
    for side in (1, -1):
        m.add(put(lathe([(.70, -.09), (.79, 0), (.70, .09)], 14), (0, head, side * .62), (90, 0, 0)), '#ffc42e', top='#fff0a0')
    m.add(put(plate(star(.42, 5, .5), .04, .02), (0, head, -.97)), '#ff8ab0', top='#ffc8d8')
    m.add(ball((0, head, .98), (.66, .66, .22)), '#ffffff', tris=120)
    return m


def cloud():
    """The one that Jiujiu fell out of."""
    m = Model('cloud', STILL)
    heaps = ((0, .18, 0, .72), (-.85, 0, .1, .55), (.9, .02, -.05, .58), (-1.5, -.1, 0, .36), (1.55, -.1, .05, .38), (.35, -.08, -.5, .46),
             (-.45, -.1, -.48, .42))
    m.add(blend(.08, *[ball((x, y, z), (r, r * .8, r)) for x, y, z, r in heaps]), '#3c3478', tris=700, top='#a8a8e8')
    return m


def tide():
    """Bobo's wave of clouds, seen from behind: a back of water that rolls over in foam."""
    m = Model('tide', STILL)

    def water(u, v):
        across = 2 * u - 1
        high = (1.25 + .10 * math.cos(across * 9)) * (1 - .55 * across ** 4)
        return 2.2 * across, high * math.sin(v * 2.0) ** 1.6, -1.7 + 2.3 * v - .5 * across ** 2

    m.add(sheet(water, 18, 7, .10), '#1668e0', top='#58d8ff', ao=0)
    foam = [ball(np.array(water(k / 12, .80)) + (0, .04, 0), .26 + .07 * (k % 2)) for k in range(13)]
    m.add(blend(.06, *foam), '#c8f0ff', tris=800, top='#ffffff', ao=.4)
    return m


def comet():
    """One of Xingling's old neighbours. Nearly white, to be tinted."""
    m = Model('comet', STILL)
    m.add(plate(star(.62, 5, .5), .07, .05), '#e4e4f4', top='#ffffff', ao=0)
    return m


if __name__ == '__main__':
    build.main({f'models/pets/{make.__name__}.glb': make for make in (bun, foxfire, hammer, cloud, tide, comet)})
