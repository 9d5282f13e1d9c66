"""Contact sheets: one command for a look at everything that was made. They go to build/art/sheets.

    python3 art/sheet.py heroes                    each model of a folder of build/art/models from both sides
    python3 art/sheet.py heroes --clips hero100    one row a clip, eight moments each
    python3 art/sheet.py heroes --run              as the run's camera sees them
    python3 art/sheet.py themes cherry             the places of a theme, from the same camera
    python3 art/sheet.py interface things          the sprites of an atlas, with their names
    python3 art/sheet.py sounds run                spectrum and wave of each sound of a folder
    python3 art/sheet.py all                       every one of these

Without names all of the family are shown. `--hold weapons/weapon1_1` puts a model on the joint "weapon", and
`--clips hero100 --play heroes/battle_clips` shows the clips of another file than the usual one.
"""
import argparse
import itertools
import json
import pathlib
import sys

ART = pathlib.Path(__file__).resolve().parent
sys.path[:0] = [str(ART), str(ART / 'road')]

import numpy as np                                                                  # noqa: E402
from PIL import Image, ImageDraw                                                    # noqa: E402

import scene                                                                        # noqa: E402
from kit.glb import Glb, join, moved                                                # noqa: E402
from kit.viewer import sheet, shot                                                  # noqa: E402
from sound.recording import load                                                    # noqa: E402

OUTPUT = ART.parent / 'build/art'
MODELS = OUTPUT / 'models'
MOMENTS, ROWS = 8, 12                  # pictures a clip, clips a sheet
TALLER = .45                           # of the span: height of the picture's middle
CLIPS_OF = {'hero1': 'heroes/hero_clips', 'wing1': 'heroes/wing_clips'}    # of models whose names begin so
VIEWS = 'side_a,side_b', 'side_b,side_c', 'side_c,side_d', 'bridge+river,side_d', 'gap+rift,end'
PAPER = '#8fb4d8'


def main():
    options = _options()
    others = dict(themes=_theme_sheets, interface=_sprite_sheets, sounds=_sound_sheets)
    if options.family == 'all':
        families = sorted({path.parent.relative_to(MODELS).as_posix() for path in MODELS.rglob('*.glb')})
        makers = [make([]) for make in others.values()]
        makers += [_model_sheets(family, [], way) for family in families for way in ('sides', 'clips')]
    elif options.family in others:
        makers = [others[options.family](options.names)]
    else:
        makers = [_model_sheets(options.family, options.names, options.way, options.hold, options.play)]
    (OUTPUT / 'sheets').mkdir(exist_ok=True)
    for name, picture in itertools.chain(*makers):
        path = OUTPUT / 'sheets' / f'{name.replace("/", "-")}.png'
        picture.save(path)
        print(path)


def _options():
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument('family')
    parser.add_argument('names', nargs='*')
    parser.add_argument('--clips', dest='way', action='store_const', const='clips', default='sides')
    parser.add_argument('--run', dest='way', action='store_const', const='run')
    parser.add_argument('--hold')
    parser.add_argument('--play')
    return parser.parse_intermixed_args()


def _named(picture, name):
    ImageDraw.Draw(picture).text((4, 3), name, fill='#203050')
    return picture


def _rows(pictures, most):
    return sheet(pictures, min(most, len(pictures)))


# ---------------------------------------------------------------- models

def _model_sheets(family, names, way, hold=None, play=None):
    names = names or sorted(path.stem for path in (MODELS / family).glob('*.glb'))
    files = {name: file for name in names if (file := Glb(MODELS / family / f'{name}.glb')).g.get('meshes')}
    if not files:
        sys.exit(f'no models in {MODELS / family}')
    held = Glb(MODELS / f'{hold}.glb').pose() if hold else None
    clips = {name: Glb(MODELS / f'{others}.glb') if (others := play or CLIPS_OF.get(name[:5])) else file for name, file in files.items()}
    if way == 'clips':
        for name, file in files.items():
            for page, picture in enumerate(_clip_sheets(file, clips[name], held), 1):
                yield f'{family}-{name}-clips{page}', picture
    elif way == 'run':
        figures = {name: _posed(file, clips[name], 'run0' if 'run0' in clips[name].clips else 'run', .1, held, _looks(file)[-1])
                   for name, file in files.items()}
        yield f'{family}-run', _rows([_named(_from_run(figure), name) for name, figure in figures.items()], 6)
    else:
        yield family, _rows([picture for name, file in files.items() for look in _looks(file)
                             for picture in _both_sides(name, file, held, look)], 8)


def _looks(file):
    """What to hide, for each look of a file: pets hold a figure for each stage."""
    stages = [node['name'] for node in file.g['nodes'] if 'mesh' in node and node['name'].startswith('level')]
    return [[other for other in stages if other != stage] for stage in stages] or [()]


def _posed(file, clips, clip, t, held, hidden=()):
    figure = file.pose(clip if clip in clips.clips else None, t, clips, hidden)
    return join([figure, moved(held, file.world['weapon'])]) if held and 'weapon' in file.world else figure


def _both_sides(name, file, held, hidden):
    figure = _posed(file, file, None, 0, held, hidden)
    wide, high, deep = np.ptp(figure[0], axis=0)
    span = max(high * 1.15, np.hypot(wide, deep) * 1.25)
    return [_named(shot(figure, 260, 300, yaw, span=span), name) for yaw in (25, 205)]


def _clip_sheets(file, clips, held):
    """A row a clip, with one scale for all pictures so that jumps show; one picture for each dozen clips."""
    hidden = _looks(file)[-1]
    span = np.ptp(file.pose(hidden=hidden)[0], axis=0).max() * 1.5
    for first in range(0, len(clips.clips), ROWS):
        pictures = []
        for clip in clips.clips[first:first + ROWS]:
            for i in range(MOMENTS):
                figure = _posed(file, clips, clip, i / (MOMENTS - 1), held, hidden)
                picture = shot(figure, 150, 170, 35, span=span, look=(0, span * TALLER, 0))
                pictures.append(_named(picture, f'{clip} {clips.length(clip):.2f} s' if i == 0 else ''))
        yield sheet(pictures, MOMENTS)


def _from_run(figure):
    """The figure where the run's camera has the hero, cut out of the whole screen."""
    scale = json.loads((ART / 'scale.json').read_text())
    camera, metre = scale['camera'], scale['unitsPerMetre']
    eye = np.array([0, camera['above'] / metre, -camera['behind'] / metre])
    down = np.radians(camera['down'])
    look = eye + [0, -np.sin(down), np.cos(down)]
    picture = shot(figure, 720, 1280, cam=eye, look=look, fov=camera['fieldOfView'], bg=('#58b7f5', '#f2d9a0'))
    return picture.crop((210, 560, 510, 1000))


# ---------------------------------------------------------------- themes, sprites, sounds

def _theme_sheets(names):
    for theme in names or scene.PALETTES:
        yield f'themes-{theme}', _rows([_named(scene.view(theme, pieces.split(',')).reduce(2), pieces) for pieces in VIEWS], 5)


def _sprite_sheets(names, cell=128):
    for atlas in names or sorted(path.stem for path in (OUTPUT / 'pictures').glob('*.json')):
        page, pictures = Image.open(OUTPUT / f'pictures/{atlas}.png'), []
        for name, (x, y, w, h) in json.loads((OUTPUT / f'pictures/{atlas}.json').read_text())['sprites'].items():
            sprite, picture = page.crop((x, y, x + w, y + h)), Image.new('RGB', (cell, cell), PAPER)
            sprite.thumbnail((cell - 8, cell - 20))
            picture.paste(sprite, ((cell - sprite.width) // 2, (cell + 14 - sprite.height) // 2), sprite)
            pictures.append(_named(picture, name.encode('ascii', 'replace').decode()))
        yield f'interface-{atlas}', _rows(pictures, 14)


def _sound_sheets(names):
    for folder in names or sorted(path.name for path in (OUTPUT / 'sounds').iterdir() if path.is_dir()):
        paths = sorted((OUTPUT / 'sounds' / folder).glob('*.ogg'))
        yield f'sounds-{folder}', _rows([_named(_spectrum(load(path)), path.stem) for path in paths], 7)


def _spectrum(samples, width=256, height=128, window=1024):
    """Pitches up to 11000 hertz over time, darker where they are loud; below them the wave."""
    starts = np.linspace(0, len(samples), width).astype(int)
    slices = np.pad(samples, window // 2)[starts[:, None] + np.arange(window)] * np.hanning(window)
    decibels = 20 * np.log10(np.abs(np.fft.rfft(slices)[:, :2 * height]).reshape(width, height, 2).max(2) + 1e-9)
    picture = Image.new('RGB', (width + 4, height + 64), PAPER)
    picture.paste(Image.fromarray(np.uint8(255 * np.clip((30 - decibels.T[::-1]) / 70, 0, 1))), (0, 16))
    for x, part in enumerate(np.array_split(samples, width)):
        ImageDraw.Draw(picture).line((x, height + 40 - 24 * part.max(), x, height + 40 - 24 * part.min()), '#203050')
    return picture


if __name__ == '__main__':
    main()
