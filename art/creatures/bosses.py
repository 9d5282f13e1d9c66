"""Makes the bosses and what they throw, with all their clips."""
import pathlib
import sys
from functools import partial

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from creatures import cinder_king, enemies, feast_beast, forest, frost, mimic, stoneman, toad, wolf  # noqa: E402
from kit import budgets, build                                                                       # noqa: E402

moving = partial(enemies.moving, budget=budgets.BOSS)

BOSSES = {
    'feast_beast': moving(feast_beast.feast_beast, feast_beast.CLIPS),
    'cinder_king': moving(cinder_king.cinder_king, cinder_king.CLIPS),
    'toad': moving(toad.toad, toad.CLIPS), 'stone': moving(toad.stone),
    'mimic': moving(mimic.mimic, mimic.CLIPS),
    'stone_elder': moving(forest.stone_elder, forest.ELDER_CLIPS),
    'stone_king': moving(partial(forest.stone_elder, forest.AT_COURT), forest.ELDER_CLIPS),
    'fig_queen': moving(partial(forest.fig_tree, forest.IN_SILK), forest.TREE_CLIPS),
    'fig_tree': moving(forest.fig_tree, forest.TREE_CLIPS), 'sprout': moving(forest.sprout, forest.SPROUT_CLIPS),
    'wolf': moving(wolf.wolf, wolf.CLIPS),
    'ice_giant': moving(frost.ice_giant, stoneman.CLIPS), 'ice_blocks': moving(frost.ice_blocks),
    'snowman': moving(frost.snowman), 'rime': moving(frost.rime),
}

if __name__ == '__main__':
    build.main({f'models/bosses/{name}.glb': make for name, make in BOSSES.items()})
