"""Portraits of who speaks in stories, rendered from their models. A run shows them too."""
from figures import render, rounded
from foes import BOSS, head
from pictures import RIM_WIDTH, centred, fitted, rim
from stage import model

SIZE = 150
# name: (height of the picture's middle, its span) in metres
PEOPLE = {'elder': (.97, 1.0), 'king': (1.03, 1.0), 'fairy': (.98, 1.02), 'cook': (1.06, 1.06), 'captain': (1.06, 1.06)}


def build(atlas):
    size = round(SIZE * atlas.scale)
    for name, (middle, span) in PEOPLE.items():
        bust = render(model(f'people/{name}').pose(None, 0), size, size, middle, span * 1.06, yaw=-14)
        bust = rounded(bust, (0, -size, size, size * .97), size * .3)
        atlas.picture(f'npc_{name}', rim(centred(fitted(bust.crop(bust.getbbox()), size * .93), size), size * RIM_WIDTH * .7))
    ninja = render(model('heroes/hero101').pose(None, 0), size, size, 1.06, 1.06, yaw=-14)
    atlas.picture('npc_ninja', rim(centred(fitted(ninja.crop(ninja.getbbox()), size * .93), size), size * RIM_WIDTH * .7))
    atlas.picture('npc_demon', head('bosses/feast_beast', None, 0, 2.25, 2.3, size))
    atlas.picture('npc_warlord', head(*BOSS, size))
