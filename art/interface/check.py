"""Checks the finished atlases: every name once, places and borders inside their pictures, and all sprites that the
game's code asks for by name.

    python3 art/interface/check.py [FOLDER]          FOLDER: build/art/pictures

Prints one line a fault and ends with 1 when there are any.
"""
import json
import pathlib
import sys

from PIL import Image

LARGEST = 2048
APART = 'effects'                          # particles ask this atlas by its name; for screens it comes after all others
PICTURES = pathlib.Path(__file__).resolve().parent.parent.parent / 'build/art/pictures'

# Names that stand in the game's code or that it puts together. What tables and screens name is checked with them.
NEEDED = '''
main_music main_unmusic select select_ok smallstart smallxiaoxinxin game_start open_hero openhero hero_lvup four three two one null
equip equipalready button_back button_unclick toplevel upgrade skillall1 skillall2 enter_hero2_icon enter_hero6_icon
geme_level geme_levelbg defend_win progress progress_bg touch touch_down huizhang dieover_lose
level_boss red_star blue_star red_line yellow_line blue_line star star_black special_1 special_2 YaoQS_Enter YaoQS_End
geted_icon nogeted_icon reached winner Notreached open_finish open_bg select_bg select_topbg selecttitle_bg selecttitle_bg1 qh_button button_red
coin demon yuan xr_zuanshi shop_1 shop_2 shop_4 shop_5 shop_6 collect_bg_3 hero_point hero_pointok level_bar level_bar_black
main-jingling main-jingling-normal 人民币不显示 Yarrowupdate_icon skill_Yarrow gold silver bronze carbon-jindu1 carbon-jindu2
christ_kettle christ_magnifier christ_shovel toolsscrystal tools_gift tools_protect tools_doubleattack tools_hprecover tools_yjbsha
Item2 Item4 Item5 Item6 Scroll1 Scroll2 Scroll3
'''.split() + ['zuanshi  4']
SERIES = {                                 # pattern: the values of its fields
    '{}': (range(10),), 'm_{}': (range(10),), 'combo_{}': (range(10),), 'BattlePoints_{}': (range(10),
        ), 'rank_{}': (range(1, 4),), 'cup_{}': (range(1, 21),),
    'hero_touxiang{}': (('', 2, 3, 4),), 'renwutouxiang{}': (('', 2, 3, 4),), '{}heroskill{}': (range(1, 5),
        (1, 2)), '{}item{}{}': (range(4), range(1, 7), ('', '_close')),
    'skill{}_{}': (range(1, 7), (1, 2)), 'hero_head_{}': (range(100, 106),), 'weap{}_{}': (range(1, 7),
        range(1, 4)), 'pet{}icon{}': (range(1, 9), ('', 'up')),
    'petsuipian_{}': (range(1, 9),), 'mission_{}': (range(1, 20),), 'pvesuipian_{}_{}': (('zq', 'vqx', 'jzrk'),
        ('', 0, 1, 2, 3, 4)), 'btn_{}{}': (('green', 'yellow', 'blue', 'red', 'purple', 'grey'),
                                           ('', '_hover', '_pressed', '_disabled')),
}


def series(pattern, fields):
    names = [()]
    for values in fields:
        names = [name + (value,) for name in names for value in values]
    return [pattern.format(*name) for name in names]


def faults_of(file, owners):
    """Sentences on one atlas; enters its names into `owners`."""
    table = json.loads(file.read_text(encoding='utf-8'))
    width, height = Image.open(file.with_suffix('.png')).size
    if max(width, height) > LARGEST:
        yield f'{width} x {height} pixels are too many'
    for name, (x, y, w, h) in table['sprites'].items():
        if x < 0 or y < 0 or x + w > width or y + h > height:
            yield f'"{name}" lies outside the picture'
        left, top, right, bottom = table.get('slice', {}).get(name, (0, 0, 0, 0))
        if left + right >= w or top + bottom >= h:
            yield f'the borders of "{name}" leave nothing to stretch'
    for name, target in table.get('alias', {}).items():
        if target not in table['sprites']:
            yield f'"{name}" means "{target}", which is not in this atlas'
    for name in [*table['sprites'], *table.get('alias', {})]:
        if file.stem != APART and owners.setdefault(name, file.stem) != file.stem:
            yield f'"{name}" is also in {owners[name]}'


def main():
    folder = pathlib.Path(sys.argv[1]) if len(sys.argv) > 1 else PICTURES
    owners, faults = {}, []
    files = sorted(folder.glob('*.json'))
    for file in files:
        faults += [f'{file.stem}: {fault}' for fault in faults_of(file, owners)]
    needed = NEEDED + [name for pattern, fields in SERIES.items() for name in series(pattern, fields)]
    faults += [f'no atlas has "{name}"' for name in needed if name not in owners]
    print('\n'.join(faults) if faults else f'{len(owners)} names in {len(files)} atlases are sound')
    sys.exit(bool(faults))


if __name__ == '__main__':
    main()
