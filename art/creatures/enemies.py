"""Makes the enemies of the road, with all their clips."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from creatures import bat, bomb, carrier, crow, plane, stoneman                     # noqa: E402
from kit import budgets, build                                                      # noqa: E402


def moving(maker, text=None, budget=budgets.ENEMY):
    """The model with the clips of a pose text."""
    def make():
        m = maker()
        m.budget = budget
        if text:
            m.animate(text)
        return m
    return make


ENEMIES = {
    'crow': moving(crow.crow, crow.CLIPS),
    'carrier': moving(carrier.carrier, carrier.CLIPS),
    'plane': moving(plane.plane, plane.CLIPS), 'bomber': moving(plane.bomber, plane.BOMBER_CLIPS),
    'bat': moving(bat.bat, bat.CLIPS), 'shards': moving(bat.shards),
    'stone_man': moving(stoneman.stone_man, stoneman.CLIPS), 'rubble': moving(stoneman.rubble),
    'bomb': moving(bomb.bomb, bomb.CLIPS), 'bomb_mark': moving(bomb.mark, bomb.MARK_CLIPS),
    'aim_mark': moving(bomb.aim, bomb.AIM_CLIPS), 'aim_mark_high': moving(bomb.aim_high, bomb.AIM_CLIPS),
}

if __name__ == '__main__':
    build.main({f'models/enemies/{name}.glb': make for name, make in ENEMIES.items()})
