"""Writes the skeletons of pets, heroes and the holiday spirit into content/skeletons. Run it by hand, after the art
is built, when one of their models has changed its shape; small changes only stretch a piece a little.

    python3 art/interface/skeletons.py
"""
import pathlib

import numpy as np

import puppets
import runners

FOLDER = pathlib.Path(__file__).resolve().parents[2] / 'content/skeletons'
HEAD = '<!-- Made by art/interface/skeletons.py: change it there. -->'
STRIDE = .38                               # seconds of two steps
WHOLE = 'glow', 'leap', 'figure'           # bones that every figure has

# A movement: {bone: (field, values at even steps of time)}. Bones that a figure lacks are passed over.
IDLE = 1.6, {'figure': ('scale', '1', '1.025 0.975 1', '1', '0.99 1.02 1', '1'), 'head': ('turn', 0, 3, 0, -3, 0),
             'tail': ('turn', -5, 5, -5, 5, -5), 'wingL': ('turn', -6, 10, -6, 10, -6), 'wingR': ('turn', 6, -10, 6, -10, 6),
             'armL': ('turn', 0, 7, 0), 'armR': ('turn', 0, -7, 0), 'weapon': ('turn', 0, -7, 0)}
SUMMON = 1.2, {'figure': ('scale', '1', '1.14 0.84 1', '0.92 1.12 1', '1', '1.12 0.88 1', '0.98 1.03 1', '1'),
               'leap': ('at', '0 0', '0 0', '0 34', '0 44', '0 0', '0 0', '0 0'), 'head': ('turn', 0, -4, 8, -8, 4, -2, 0),
               'tail': ('turn', -5, -10, 12, -10, 12, 0, -5), 'wingL': ('turn', -6, -16, 24, -12, 24, 0, -6),
               'wingR': ('turn', 6, 16, -24, 12, -24, 0, 6), 'armL': ('turn', 0, -6, 50, 64, 10, 0, 0),
               'armR': ('turn', 0, 6, -50, -64, -10, 0, 0), 'weapon': ('turn', 0, 20, -40, -30, 0, 0, 0),
               'glow': ('alpha', 0, .2, 1, 1, .5, .2, 0)}
ARRIVAL = SUMMON[0], SUMMON[1] | {'figure': ('scale', '0', '0.5 0.4 1', '0.9 1.15 1', '1', '1.14 0.86 1', '0.98 1.03 1', '1')}


def pair(numbers):
    return ' '.join(str(round(number)) for number in numbers)


def bones(figure, layers, prefix=''):
    """{name: line}; every layer hangs on the whole figure."""
    return {prefix + layer.name: f'<bone name="{prefix}{layer.name}" at="{pair(layer.joint)}" picture="puppet_{figure}_{layer.name}" '
                                 f'offset="{pair(layer.middle - layer.joint)}" size="{pair(layer.picture.size)}"/>' for layer in layers}


def room(layers):
    """Width and height that the layers take round the feet."""
    return np.max([np.abs(layer.middle) + np.array(layer.picture.size) / 2 for layer in layers], 0) * (2, 1)


def clip(name, movement, known, prefix='', shown=None):
    seconds, tracks = movement
    lines = [f'    <node path="{shown}"> <key time="0" alpha="1"/> </node>'] if shown else []
    for bone, (field, *values) in tracks.items():
        path = bone if bone in WHOLE else prefix + bone
        if path not in (*WHOLE, *known):
            continue
        keys = ' '.join(f'<key time="{seconds * i / (len(values) - 1):.3g}" {field}="{value}"/>' for i, value in enumerate(values))
        lines.append(f'    <node path="{path}"> {keys} </node>')
    return [f'  <clip name="{name}">', *lines, '  </clip>']


def write(name, size, body, clips):
    glow = f'<bone name="glow" at="0 {size[1] / 2:.0f}" picture="rays" size="{pair([size[1] * 1.4] * 2)}" alpha="0"/>'
    lines = [HEAD, f'<skeleton size="{pair(size)}">', f'  {glow}', '  <bone name="leap"> <bone name="figure">',
             *(f'    {line}' for line in body), '  </bone> </bone>', *sum(clips, []), '</skeleton>', '']
    (FOLDER / f'{name}.xml').write_text('\n'.join(lines))


def companion(name, size, parts):
    """Screens take these two by their place."""
    write(name, size, parts.values(), [clip('daiji', IDLE, parts), clip('zhaohuan', SUMMON, parts)])


def hero(number):
    """His bust on a card, his weapon beside it: it stands in only while his model is missing."""
    companion(f'role{number}', (340, 270), {
        'card': '<bone name="card" at="0 126" picture="slot_5" size="252 252"/>',
        'bust': f'<bone name="bust" at="0 18" picture="hero{99 + number}_large" offset="0 120"/>',
        'weapon': f'<bone name="weapon" at="76 8" picture="weap{number}_3" offset="-42 48" size="130 130" scale="-1 1"/>'})


def spirit(figures):
    """Both colours in one figure; a clip shows its own. The fifth is asked for the length of an arrival."""
    body, clips = [], {}
    for colour, word in (('yellow', 'huangsejingling'), ('blue', 'lansejingling')):
        parts = bones(colour, figures[colour], f'{colour}_')
        body += [f'<bone name="{colour}" alpha="0">', *(f'  {line}' for line in parts.values()), '</bone>']
        for kind, movement in (('daiji', IDLE), ('zhaohuan', ARRIVAL)):
            clips[f'{kind}_{word}'] = clip(f'{kind}_{word}', movement, parts, f'{colour}_', colour)
    plain = clip('daiji', IDLE, bones('yellow', figures['yellow'], 'yellow_'), 'yellow_', 'yellow')
    write('holiday_boss', room(figures['yellow']), body, [plain, *(clips[name] for name in sorted(clips))])


def runner(hero):
    """One picture after the other."""
    (width, height), step = runners.SIZE, STRIDE / runners.MOMENTS
    bones = [f'  <bone name="{i}" picture="runner{hero}_{i}" offset="0 {height // 2}" alpha="0"/>' for i in range(runners.MOMENTS)]
    tracks = []
    for i in range(runners.MOMENTS):
        shown = {0: 0, i * step: 1, (i + 1) * step: 0}  # the first one from 0 on
        keys = ' '.join(f'<key time="{time:.4g}" alpha="{alpha}" way="jump"/>' for time, alpha in shown.items())
        tracks.append(f'    <node path="{i}"> {keys} </node>')
    lines = [HEAD, f'<skeleton size="{width} {height}">', *bones, '  <clip name="run">', *tracks, '  </clip>', '</skeleton>', '']
    (FOLDER / f'runner{hero}.xml').write_text('\n'.join(lines))


if __name__ == '__main__':
    cut = puppets.figures()
    for name, layers in cut.items():
        if name.startswith('pet'):
            companion(name, room(layers), bones(name, layers))
    for n in range(1, 7):
        hero(n)
    spirit(cut)
    for each in runners.HEROES:
        runner(each)
