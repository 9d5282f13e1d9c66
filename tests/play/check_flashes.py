"""While one screen takes the place of another, the picture is never much darker or brighter than both of them."""
import tempfile

from customer import HEROES, RUN, Customer
from PIL import Image, ImageStat
from visitor import MAP

BACKDROP = 0, 24, 180, 32               # of the picture, in pixels: below the top bar, above most windows
SWORD = 1100                            # an item
FRAMES = 20                             # in which a screen appears
MOST = 1.2                              # times as bright as the brighter one, or as dark as the darker one


class Observer(Customer):
    def brightness(self):
        self.say(f'plainshot {self.data}/seen.png')
        return ImageStat.Stat(Image.open(self.data / 'seen.png').convert('L').crop(BACKDROP)).mean[0]

    def change(self, command):
        """Gives the command on a screen that has come to rest, and looks at each frame until the next one has."""
        self.say('seconds 2')
        before, seen = self.brightness(), []
        self.say(command)
        for _ in range(FRAMES):
            seen.append(self.brightness())
            self.say('frames 1')
        self.say('seconds 2')
        after = self.brightness()
        assert min(before, after) / MOST < min(seen) <= max(seen) < max(before, after) * MOST, \
            f'{self.top()} flashes after "{command}": {before:.0f}, {[round(each) for each in seen]}, {after:.0f}'


with tempfile.TemporaryDirectory() as data, Observer(data) as he:
    he.take(f'@to_map, give 1100 1, result 2 1, seconds 6, @back_to {MAP}, panel UIBigGiftCome 300')
    he.change('tap btnBottomToCenter')
    he.take(f'@back_to {MAP}, gift 2')
    he.change('tap btnCollect')
    he.take(f'@back_to {MAP}, btnCups, @collect_all, @back_to {MAP}')
    he.change('tap btnCups')
    he.back_to(MAP)
    he.change('tap top/btnBack')
    he.change('tap btnSprite')
    he.change('tap rlOpenEgg')
    he.take(f'@back_to {HEROES}, btnStartGame, @back_to {MAP}')
    he.change('tap btnTree')
    he.take(f'level 4, @await_screen {RUN}, seconds 1, prompt 2 {SWORD} 2, button2')
    he.change('tap top/btnBack')
