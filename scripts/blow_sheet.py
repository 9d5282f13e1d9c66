"""A sheet of what a hero who does nothing sees before each blow that hurts him: one row a heart, the last picture is the blow.

    /usr/bin/python3 scripts/blow_sheet.py 8/crow 15/stone_man 25        an enemy of world/places laid into a level, or a level's own

Goes to build/blows.png. Whoever adds an enemy sees here whether its blow can be read.
"""
import pathlib
import sys
import tempfile

from PIL import Image, ImageDraw

ROOT = pathlib.Path(__file__).resolve().parent.parent
sys.path.insert(0, str(ROOT / 'tests/play'))
import player                                                                       # noqa: E402

PICTURES, BETWEEN = 10, 4               # a row, and frames between two of them
ROWS_OF_LEVEL, LONGEST = 5, 60          # of a level's own enemies; seconds without a blow
AHEAD = 300


class Filmed(player.Player):
    command = ('build/release/threelanes', '--drive', '--offscreen', '--size', '240', '427')


def blows(game, most, folder):
    """The pictures before each lost heart."""
    film, hearts, rows, waited = [], game.hero()['hp'], 0, 0
    while rows < most and waited < LONGEST * 60:
        game.say(f'frames {BETWEEN}')
        game.say(f'shot {folder}/now.png')
        film = [*film, Image.open(f'{folder}/now.png').convert('RGB')][-PICTURES:]
        waited += BETWEEN
        hero = game.hero()
        if hero['hp'] < hearts:
            yield film
            rows, waited = rows + 1, 0
        if hero['state'] == 'dead':
            return
        hearts = hero['hp']


def sheet(cases):
    with tempfile.TemporaryDirectory() as folder, Filmed(folder + '/data', expected='.') as game:
        for case in cases:
            level, _, enemy = case.partition('/')
            if level.isdigit():
                game.strengthen(int(level))
            game.start(level)
            if enemy:
                game.say('seconds 1')
                game.say(f'lay {enemy} 1 {AHEAD}')
            for film in blows(game, 1 if enemy else ROWS_OF_LEVEL, folder):
                yield case, film


if __name__ == '__main__':
    if len(sys.argv) == 1:
        sys.exit(__doc__)
    found = list(sheet(sys.argv[1:]))
    if not found:
        sys.exit('nothing has hurt the hero')
    wide, high = found[0][1][0].size
    whole = Image.new('RGB', (wide * PICTURES, high * len(found)))
    for row, (case, film) in enumerate(found):
        for column, picture in enumerate(film, PICTURES - len(film)):
            whole.paste(picture, (column * wide, row * high))
            before = (PICTURES - 1 - column) * BETWEEN / 60
            pen, foot = ImageDraw.Draw(whole), (row + 1) * high
            pen.rectangle((column * wide, foot - 14, (column + 1) * wide, foot), fill='black')
            pen.text((column * wide + 6, foot - 13), f'{case}  -{before:.2f} s', fill='white')
    whole.save(ROOT / 'build/blows.png')
