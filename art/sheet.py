"""Contact sheets: one command for a look at everything that was made.

    python3 art/sheet.py heroes                    build/art/sheets/heroes.png: each model from both sides
    python3 art/sheet.py heroes --clips hero100    one row a clip, eight moments each
    python3 art/sheet.py heroes --run              as the run's camera sees them

A family is a folder of build/art/models. `--clips-from hero_clips` takes the clips from another file of the
family, `--hold weapons/weapon1_1` puts a model on the joint "weapon".
"""
import argparse
import json
import pathlib
import sys

ART = pathlib.Path(__file__).resolve().parent
sys.path.insert(0, str(ART))

import numpy as np                                                                  # noqa: E402
from PIL import ImageDraw                                                           # noqa: E402

from kit.viewer import Glb, join, moved, sheet, shot                                # noqa: E402

OUTPUT = ART.parent / 'build/art'
MOMENTS, ROWS = 8, 12                  # pictures a clip, clips a sheet
TALLER = .45                           # of the span: height of the picture's middle


def main():
    options = _options()
    folder = OUTPUT / 'models' / options.family
    names = options.names or sorted(path.stem for path in folder.glob('*.glb'))
    files = {name: Glb(folder / f'{name}.glb') for name in names}
    files = {name: file for name, file in files.items() if file.g.get('meshes')}
    if not files:
        sys.exit(f'no models in {folder}')
    held = Glb(OUTPUT / 'models' / f'{options.hold}.glb').pose() if options.hold else None
    shared = Glb(folder / f'{options.clips_from}.glb') if options.clips_from else None
    target = OUTPUT / 'sheets'
    target.mkdir(parents=True, exist_ok=True)
    if options.clips:
        for name, file in files.items():
            for page, picture in enumerate(_clip_sheets(file, shared or file, held), 1):
                _save(picture, target / f'{options.family}-{name}-clips{page}.png')
    elif options.run:
        pictures = [_named(_from_run(_posed(f, shared or f, 'run', .1, held, _looks(f)[-1])), n) for n, f in files.items()]
        _save(sheet(pictures, min(6, len(pictures))), target / f'{options.family}-run.png')
    else:
        pictures = [picture for name, file in files.items() for look in _looks(file)
                    for picture in _both_sides(name, file, held, look)]
        _save(sheet(pictures, min(8, len(pictures))), target / f'{options.family}.png')


def _options():
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument('family')
    parser.add_argument('names', nargs='*')
    parser.add_argument('--clips', action='store_true')
    parser.add_argument('--run', action='store_true')
    parser.add_argument('--clips-from')
    parser.add_argument('--hold')
    return parser.parse_args()


def _save(picture, path):
    picture.save(path)
    print(path)


def _named(picture, name):
    ImageDraw.Draw(picture).text((4, 3), name, fill='#203050')
    return picture


def _looks(file):
    """What to hide, for each look of a file: pets hold a figure for each stage."""
    stages = [node['name'] for node in file.g['nodes'] if 'mesh' in node and node['name'].startswith('level')]
    return [[other for other in stages if other != stage] for stage in stages] or [()]


def _posed(file, clips, clip, t, held, hidden=()):
    figure = file.pose(clip if clip in clips.clips else None, t, clips, hidden)
    return join([figure, moved(held, file.world['weapon'])]) if held and 'weapon' in file.world else figure


def _both_sides(name, file, held, hidden):
    figure = _posed(file, file, None, 0, held, hidden)
    return [_named(shot(figure, 260, 300, yaw), name) for yaw in (25, 205)]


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


if __name__ == '__main__':
    main()
