"""What a run shows of the heroes: their heads, the mech and the mount. Apart from `figures`, which it needn't hold."""
from figures import HEROES, armed, framed, head, posed, render, thing
from pictures import grey, sticker

# older panels know the first four heroes by other names
OTHER_NAMES = {f'{old}{number}': f'{new}{hero}' for old, new in (('hero_touxiang', 'hero_head_'), ('renwutouxiang', 'hero'))
               for number, hero in (('', 100), (2, 101), (3, 102), (4, 103))}


def build(atlas):
    size = round(96 * atlas.scale)
    for hero in HEROES:
        figure = posed(hero)
        icon = head(hero, figure, size)
        atlas.picture(f'hero{hero}', icon)
        atlas.picture(f'hero{hero}_off', grey(icon))
        atlas.picture(f'hero_head_{hero}', framed(hero, figure, size))
    runner = render(armed(100, 'run1', .15, 1), size * 2, size * 2, .72, 1.7, yaw=-62)
    atlas.picture('runner', sticker(runner.crop(runner.getbbox()), size))
    atlas.picture('mech', thing('heroes/mech', size, clip='stand'))
    atlas.picture('mount', thing('heroes/mount', size, yaw=35, clip='stand'))
    for name, target in OTHER_NAMES.items():
        atlas.alias(name, target)
