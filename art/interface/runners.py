"""Each hero from the front in six moments of a stride, for screens on which several of them run at once."""
from figures import HEROES, posed, render

MOMENTS = 6
SIZE = 124, 160                        # a picture; its lower edge lies just below the feet
TALL, MIDDLE = 1.88, .88               # metres of that height, and what stands in its middle


def build(atlas):
    for hero in HEROES:
        for i in range(MOMENTS):
            atlas.picture(f'runner{hero}_{i}', render(posed(hero, 'run0', i / MOMENTS), *SIZE, MIDDLE, TALL, yaw=0, pitch=8))
