"""The goals of levels: signs, and renders of enemies and bosses."""
import treasures
from drawings import artwork
from figures import render, rounded
from pictures import sticker
from stage import model
from vector import group

COINS = 1
SIGNS = {2: 'boot', 3: 'swords', 10: 'scroll', 11: 'stopwatch', 13: 'bus', 14: 'shield', 15: 'castle', 17: 'present', 19: 'flag'}
# goal: (model, clip, moment, height of the picture's middle, its span in metres)
GOALS = {
    4: ('enemies/crow', 'stand', .5, 1.06, 1.16), 5: ('enemies/carrier', 'stand', 0, .93, 1.60),
    6: ('enemies/plane', 'run', .12, .90, 1.3),
    7: ('enemies/stone_man', 'stand', 0, 1.12, 1.3), 8: ('enemies/bat', 'run', .2, .98, 1.3),
    9: ('bosses/ice_giant', 'stand', 0, 1.16, 1.6), 12: ('bosses/mimic', 'run', .4, .92, 1.9), 16: ('bosses/toad', None, 0, .90, 1.9),
    18: ('bosses/feast_beast', None, 0, 2.25, 2.3),
    'tree': ('bosses/fig_tree', None, 0, 2.2, 3.2), 'elder': ('bosses/stone_elder', None, 0, 1.9, 2.4),
}
BOSS = 'bosses/cinder_king', None, 0, 2.42, 2.1


def head(name, clip, t, middle, span, size):
    figure = model(name).pose(clip, t, hidden=('anger1', 'anger2'))
    picture = render(figure, size * 2, size * 2, middle, span, yaw=20, pitch=4)
    picture = rounded(picture, (0, -size, size * 2, size * 2), size * .5)
    return sticker(picture.crop(picture.getbbox()), size)


def build(atlas):
    atlas.sketch(f'mission_{COINS}', group(treasures.coin(), scale=64 / 96), 64, 64)
    for number, sign in SIGNS.items():
        atlas.picture(f'mission_{number}', sticker(artwork(sign), round(64 * atlas.scale), .86))
    for number, goal in GOALS.items():
        atlas.picture(f'mission_{number}', head(*goal, round(64 * atlas.scale)))
    atlas.picture('level_boss', head(*BOSS, round(76 * atlas.scale)))
