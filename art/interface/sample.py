"""Composes sample screens from the finished atlases, so that one can judge the look without the game:
    python3 sample.py build/art FOLDER [menu dialog run result map]"""
import json
import pathlib
import sys

from PIL import Image, ImageDraw, ImageFont

from lettering import FONT

WIDTH, HEIGHT = 720, 1280
FINER = 2                                  # drawn at this size and scaled down


class Sprites:
    """All atlases of a folder, read the way the game reads them."""

    def __init__(self, folder):
        self.atlases = {}
        self.aliases = {}
        for file in sorted(set(pathlib.Path(folder).glob('*.json')) - {pathlib.Path(folder) / 'effects.json'}):
            table = json.loads(file.read_text())
            sheet = Image.open(file.with_suffix('.png')).convert('RGBA')
            for name, box in table['sprites'].items():
                if name in self.atlases:
                    raise ValueError(f'two sprites are called "{name}"')
                self.atlases[name] = sheet, box, table['slice'].get(name), table['scale']
            self.aliases |= table['alias']

    def find(self, name):
        """(picture, slice borders or none, pixels for one unit)"""
        sheet, (x, y, w, h), borders, scale = self.atlases[self.aliases.get(name, name)]
        return sheet.crop((x, y, x + w, y + h)), borders, scale


class Screen:
    """A canvas of 720 x 1280 with the origin in the middle and y upwards, as the game has it."""

    def __init__(self, sprites, pictures):
        self.sprites, self.pictures = sprites, pictures
        self.image = Image.new('RGBA', (WIDTH * FINER, HEIGHT * FINER), '#3b8fe8')

    def picture(self, name):
        """A large single picture over the whole canvas."""
        self.image.paste(Image.open(self.pictures / f'{name}.png').convert('RGBA').resize(self.image.size,
            Image.LANCZOS))

    def place(self, picture, x, y):
        left = round((WIDTH / 2 + x) * FINER - picture.width / 2)
        top = round((HEIGHT / 2 - y) * FINER - picture.height / 2)
        if -picture.width < left < self.image.width and -picture.height < top < self.image.height:
            self.image.alpha_composite(picture, (max(left, 0), max(top, 0)), (max(-left, 0), max(-top, 0)))

    def sprite(self, name, x, y, w=None, h=None, alpha=1, tint=None):
        """Width alone keeps the shape; width and height stretch, between the borders where the sprite has them."""
        picture, borders, scale = self.sprites.find(name)
        k = FINER / scale
        if w and not h:
            h = w * picture.height / picture.width
        size = (round((w or picture.width / scale) * FINER), round((h or picture.height / scale) * FINER))
        picture = sliced(picture, borders, k, size) if borders and w else scaled(picture, size)
        if tint:
            flat = Image.new('RGBA', picture.size, tint)
            flat.putalpha(picture.getchannel('A'))
            picture = flat
        if alpha < 1:
            picture.putalpha(picture.getchannel('A').point(lambda v: round(v * alpha)))
        self.place(picture, x, y)

    def text(self, text, x, y, size, colour='#ffffff', rim='#1c2f66', anchor='mm', width=None):
        """Text as the game draws it: with a dark rim and a short drop, or plain where `rim` is none."""
        font = ImageFont.truetype(FONT, size * FINER)
        pen, at = ImageDraw.Draw(self.image), ((WIDTH / 2 + x) * FINER, (HEIGHT / 2 - y) * FINER)
        thick = round((width or max(1.6, size / 13)) * FINER) if rim else 0
        if rim:
            drop = max(1, round(size * FINER / 18))
            pen.text((at[0], at[1] + drop), text, font=font, fill=rim, stroke_width=thick, stroke_fill=rim,
                     anchor=anchor)
            pen.text(at, text, font=font, fill=rim, stroke_width=thick, stroke_fill=rim, anchor=anchor)
        pen.text(at, text, font=font, fill=colour, anchor=anchor)

    def button(self, tone, text, x, y, w, h, size, state='', icon=None):
        from tones import TONES
        self.sprite(f'btn_{tone}{state}', x, y, w, h)
        shift = 0
        if icon:
            self.sprite(icon, x - w / 2 + h * .55, y + 4, h * .62)
            shift = h * .28
        self.text(text, x + shift, y + 4, size, rim=TONES[tone].rim)

    def bar(self, tone, x, y, w, h, share, text=''):
        self.sprite('bar_back', x, y, w, h)
        inner = max((w - 8) * share, h)
        self.sprite(f'bar_{tone}', x - (w - 8 - inner) / 2, y, inner, h - 8)
        if text:
            self.text(text, x, y, round(h * .68))

    def save(self, path):
        self.image.convert('RGB').resize((WIDTH, HEIGHT), Image.LANCZOS).save(path)


def scaled(picture, size):
    return picture.convert('RGBa').resize(size, Image.LANCZOS).convert('RGBA')


def sliced(picture, borders, k, size):
    """Stretches the middle and keeps the borders; where the target is too small for them they shrink."""
    (w, h), (left, top, right, bottom) = size, borders
    fit = min(1, w / ((left + right) * k), h / ((top + bottom) * k)) * k
    out = Image.new('RGBA', size)
    columns = ((0, left, 0, round(left * fit)),
               (left, picture.width - right, round(left * fit), w - round(right * fit)), (picture.width - right,
                picture.width, w - round(right * fit), w))
    rows = ((0, top, 0, round(top * fit)), (top, picture.height - bottom, round(top * fit), h - round(bottom * fit)),
            (picture.height - bottom, picture.height, h - round(bottom * fit), h))
    for x0, x1, u0, u1 in columns:
        for y0, y1, v0, v1 in rows:
            if u1 > u0 and v1 > v0 and x1 > x0 and y1 > y0:
                out.paste(scaled(picture.crop((x0, y0, x1, y1)), (u1 - u0, v1 - v0)), (u0, v0))
    return out


def currencies(s):
    for i, (icon, amount) in enumerate((('energy', '30/30'), ('coin', '128,560'), ('diamond', '2,450'))):
        x = -105 + i * 184
        s.sprite('pill', x, 582, 156, 46)
        s.sprite(icon, x - 72, 582, 62)
        s.text(amount, x + 4, 583, 26)
        s.sprite('plus', x + 76, 582, 40)


def hero_on(s, hero, clip, moment, x, y, height, yaw=16, tier=2):
    """The game's own model, as it stands in a menu or runs."""
    import figures
    figure = figures.armed(hero, clip, moment, tier)
    size = round(height * FINER * 1.5)
    picture = figures.shot(figure, size, size, yaw, 5, look=(0, .75, 0), span=2.25, alpha=True, ground=False, ss=2,
                           outline=.0115)
    s.place(picture, x, y)


def menu(s, plain=False):
    if not plain:
        s.picture('backdrop_meadow')
        hero_on(s, 100, 'select1', .62, 0, 18, 640)
    s.sprite('panel_dark', -284, 582, 132, 92)
    s.sprite('hero_head_100', -304, 582, 78, 78)
    s.text('Lv.', -246, 600, 20)
    s.text('28', -244, 572, 30, '#ffe873')
    currencies(s)
    s.sprite('ribbon_red', 0, 478, 400, 84)
    s.text('烈焰骑士', 0, 484, 42, rim='#630f20')
    for i in range(5):
        s.sprite('star' if i < 4 else 'star_off', -96 + i * 48, 412, 50)
    doors = ((-300, 310, 'icon_calendar', '签到', 1), (-300, 192, 'scroll', '任务', 3), (-300, -60, 'icon_mail', '邮件', 0),
             (-300, -178, 'icon_events', '活动', 1), (300, 310, 'gift', '礼包', 0), (300, 192, 'icon_trophy', '排行', 0),
             (300, 74, 'icon_slots', '抽奖', 2), (300, -44, 'icon_gear', '设置', 0))
    for x, y, icon, text, count in doors:
        s.sprite(icon, x, y, 86)
        s.text(text, x, y - 47, 27)
        if count:
            s.sprite('badge', x + 36, y + 36)
            s.text(str(count), x + 36, y + 37, 20, rim=None)
    s.sprite('panel', -114, -394, 436, 124)
    s.text('攻击力', -300, -364, 28, '#3d4a7a', None, 'lm')
    s.text('1,280', 72, -364, 30, '#d8431f', None, 'rm')
    s.text('经验', -300, -412, 28, '#3d4a7a', None, 'lm')
    s.bar('green', -74, -412, 304, 34, .67, '670/1000')
    s.button('yellow', '出 发！', 224, -394, 236, 126, 54)
    s.sprite('panel_dark', 0, -552, 704, 152)
    pages = ('icon_heroes', '英雄'), ('egg', '宠物'), ('backpack', '背包'), ('icon_shop', '商城'), ('icon_map', '冒险')
    for i, (icon, text) in enumerate(pages):
        x, tone = -276 + i * 138, 'yellow' if i == 0 else 'blue'
        s.button(tone, '', x, -552, 128, 132, 10)
        s.sprite(icon, x, -528, 80)
        s.text(text, x, -588, 29, rim='#6e3206' if i == 0 else '#0e3272')


def dialog(s):
    menu(s)
    s.sprite('shade', 0, 0, WIDTH, HEIGHT, .62)
    s.sprite('panel', 0, 20, 600, 520)
    s.sprite('ribbon_blue', 0, 268, 420, 92)
    s.text('每日奖励', 0, 274, 42, rim='#0e3272')
    s.sprite('btn_close', 284, 262, 68)
    s.text('连续登录三天，获得以下奖励', 0, 176, 28, '#5a4630', None)
    for i, (icon, text) in enumerate((('coin', '×2000'), ('chest_gold', '×1'), ('diamond', '×20'))):
        x = -170 + i * 170
        s.sprite(f'slot_{(3, 5, 4)[i]}', x, 70, 132, 132)
        s.sprite(icon, x, 76, 92)
        s.text(text, x + 8, 24, 28)
    s.sprite('inset', 0, -62, 500, 66)
    s.sprite('check_on', -200, -62, 42)
    s.text('下次自动领取', -166, -61, 27, '#7a5a2c', None, 'lm')
    s.sprite('toggle_on', 190, -62, 80)
    s.button('green', '双倍领取', 130, -158, 236, 92, 38)
    s.button('blue', '领 取', -130, -158, 236, 92, 38)


def ground_of(pictures, theme, low):
    """What a scrolled map shows: 1280 units of its 2560, from `low` up."""
    halves = [Image.open(pictures / f'map_{theme}_{number}.png') for number in (2, 1)]
    whole = Image.new('RGB', (halves[0].width, halves[0].height * 2))
    for i, half in enumerate(halves):
        whole.paste(half, (0, i * half.height))
    k = halves[0].width / WIDTH
    top = whole.height - round((low + HEIGHT) * k)
    return whole.crop((0, top, whole.width, top + round(HEIGHT * k)))


def level_map(s, low=60, newest=7):
    from mapground import NODES
    s.image.paste(ground_of(s.pictures, 'chapter1', low).resize(s.image.size, Image.LANCZOS).convert('RGBA'))
    places = [(x, y - low - HEIGHT / 2) for x, y in NODES]
    for i, ((x, y), (u, v)) in enumerate(zip(places, places[1:])):
        away = ((u - x) ** 2 + (v - y) ** 2) ** .5
        for k in range(1, int(-(-away // 50))):
            colour = 'yellow' if i < newest - 1 else 'red' if i == newest - 1 else 'blue'
            s.sprite(f'{colour}_line', x + (u - x) / away * 50 * k, y + (v - y) / away * 50 * k)
    for i, (x, y) in reversed(list(enumerate(places))):
        if not -760 < y < 760:
            continue
        if i == newest:
            s.sprite('node_glow', x, y + 6)
        s.sprite('red_star' if i <= newest else 'blue_star', x, y, 112)
        s.sprite(f'mission_{(1, 2, 3, 10, 4, 17, 2, 5, 9, 3, 1)[i % 11]}' if (i + 1) % 10 else 'level_boss', x, y
                 + 26)
        s.text(str(i + 1), x, y - 26, 30, '#00267a' if i <= newest else '#333333', '#8ee2fe' if i <= newest
               else '#afafaf')
        if i < newest:
            for k in range(3):
                s.sprite('star' if k < 2 + i % 2 else 'star_black', x - 32 + k * 32, y - 54 + 5 * (k != 1), 36)
    s.sprite('finger', places[newest][0] + 58, places[newest][1] - 30, 78)
    s.sprite('fade_down', 0, 560, WIDTH, 170, .55)
    currencies(s)
    s.sprite('btn_back', -312, 582, 72)
    s.sprite('sign_board', 0, 500, 280, 76)
    s.text('风车村', 0, 504, 36, '#fff3d0', '#5a3212')
    s.sprite('arrow_right', 200, 500, 54)
    for x, icon, text, count in ((-300, 'icon_tools', '训练', 2), (-180, 'crystal_ball', '附魔', 0),
                                 (180, 'icon_trophy', '奖杯', 1), (300, 'YaoQS_Enter', '摇钱树', 0)):
        s.sprite(icon, x, -556, 88)
        s.text(text, x, -606, 27)
        if count:
            s.sprite('badge', x + 38, -520)
            s.text(str(count), x + 38, -519, 20, rim=None)


def title(s):
    s.picture('title')
    logo = Image.open(s.pictures / 'logo.png').resize((640 * FINER, 360 * FINER), Image.LANCZOS)
    s.place(logo, 0, 440)
    s.sprite('fade_up', 0, -480, WIDTH, 320, .6)
    s.button('yellow', '冒 险', 150, -470, 270, 116, 50)
    s.button('blue', '无 尽', -150, -470, 270, 116, 50)
    s.text('健康游戏忠告：适度游戏益脑，沉迷游戏伤身', 0, -594, 20, '#e6f3ff')
    for y, name in ((590, 'btn_settings'), (506, 'btn_help')):
        s.sprite(name, 316, y, 66)


def number(s, prefix, value, x, y, height):
    """Digits side by side; returns their width."""
    pictures = [s.sprites.find(prefix + digit)[0] for digit in str(value)]
    k = height * FINER / pictures[0].height
    for picture in pictures:
        picture = scaled(picture, (round(picture.width * k), round(picture.height * k)))
        s.place(picture, x + picture.width / 2 / FINER, y)
        x += picture.width / FINER * .86
    return x


def run(s):
    import figures
    from stage import place
    coin = figures.model('pickups/coin').pose()
    things = [(figures.armed(100, 'run2', .6), (0, 0, .15), 0, 1),
              (figures.model('obstacles/meadow/jump_a').pose(), (-1.2, 0, 9), 0,
               1), (figures.model('obstacles/meadow/round_b').pose(), (1.2, 0, 13), 0, 1)]
    things += [(coin, (0, .7, 4 + i * 2.4), 20 * i, 1) for i in range(5)]
    ground = place('meadow', things)
    s.image.paste(ground.convert('RGBA').resize(s.image.size, Image.LANCZOS))
    s.sprite('fade_down', 0, 560, WIDTH, 170, .4)
    s.sprite('hero_head_100', -308, 584, 84)
    for i in range(4):
        s.sprite('geme_level' if i < 3 else 'geme_levelbg', -236 + i * 42, 602, 44)
    s.bar('blue', -174, 562, 168, 26, .7)
    for y, icon, value in ((602, 'coin', '1,286'), (552, 'icon_target', '35,420')):
        s.sprite('pill', 130, y, 176, 42)
        s.sprite(icon, 50, y, 52)
        s.text(value, 140, y + 1, 27)
    s.sprite('btn_pause', 306, 584, 76)
    s.sprite('banner_mission', 0, 480, 420, 62)
    s.sprite('mission_4', -150, 480, 50)
    s.text('击败乌鸦  12/30', 22, 481, 30)
    s.sprite('combo_splash', 236, 330, 190)
    end = number(s, 'combo_', 27, 190, 340, 88)
    s.sprite('word_combo', end - 40, 282, 100)
    s.sprite('prop_key', -306, 150, 88, 88)
    s.sprite('double_coin', -306, 152, 64)
    s.text('×3', -288, 118, 24)
    s.sprite('prop_key', -306, 50, 88, 88)
    s.sprite('shield', -306, 52, 64)
    s.text('×1', -288, 18, 24)
    s.sprite('prop_key', -306, -50, 88, 88)
    s.sprite('one_hit', -306, -48, 64)
    s.text('×5', -288, -82, 24)
    for x, skill, wait in ((-272, 'skill1_1', None), (272, 'skill1_2', 5)):
        if not wait:
            s.sprite('skill_ready', x, -520, 176)
        s.sprite('skill_socket', x, -520, 140)
        s.sprite(skill, x, -516, 108)
        if wait:
            s.sprite('skill_wait', x, -516, 106)
            s.text(str(wait), x, -516, 52)
    s.sprite('skill_socket', 0, -552, 100)
    s.sprite('mech', 0, -549, 70)


def result(s):
    s.picture('backdrop_meadow')
    s.sprite('shade', 0, 0, WIDTH, HEIGHT, .35)
    s.sprite('rays', 0, 330, 980, alpha=.5, tint='#ffe9a0')
    hero_on(s, 100, 'win', .55, 0, 250, 430)
    s.sprite('title_win', 0, 552)
    s.sprite('panel', 0, -160, 640, 560)
    for i, (x, y, size) in enumerate(((-150, 128, 132), (0, 158, 168), (150, 128, 132))):
        s.sprite('star_big' if i < 2 else 'star_big_off', x, y, size)
    for i, (icon, text, value) in enumerate((('icon_target', '得分', '35,420'), ('shoe', '距离', '1,860 米'),
        ('icon_heroes', '击败', '30'))):
        y = 22 - i * 58
        s.sprite('inset', 0, y, 540, 50)
        s.sprite(icon, -238, y, 46)
        s.text(text, -200, y, 28, '#7a5a2c', None, 'lm')
        s.text(value, 250, y, 30, '#d8431f', None, 'rm')
    s.sprite('new_best', 120, 46, 120)
    for i, (icon, count, quality) in enumerate((('coin', 1286, 2), ('rune_red', 3, 4), ('diamond', 20, 3),
        ('chest_gold', 1, 5))):
        x = -198 + i * 132
        s.sprite(f'slot_{quality}', x, -212, 112, 112)
        s.sprite(icon, x, -206, 80)
        s.text(f'×{count}', x + 4, -250, 25)
    s.button('blue', '再来一次', -146, -358, 260, 98, 38)
    s.button('yellow', '下一关', 146, -358, 260, 98, 42)
    s.sprite('btn_home', -300, 590, 70)


SCREENS = {'title': title, 'menu': menu, 'dialog': dialog, 'map': level_map, 'run': run, 'result': result}


def main(art, folder, *names):
    sprites = Sprites(pathlib.Path(art) / 'pictures')
    for name in names or SCREENS:
        screen = Screen(sprites, pathlib.Path(art) / 'pictures')
        SCREENS[name](screen)
        screen.save(pathlib.Path(folder) / f'{name}.png')


if __name__ == '__main__':
    main(*sys.argv[1:])
