"""What the documents name exists: the files behind their links, the names in backticks, and clips that last as long as they say.
CONTRIBUTING.md explains each variable that turns a test into a longer one."""
import pathlib
import re
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
sys.path.insert(0, str(ROOT / 'art'))
sys.dont_write_bytecode = True

from kit.glb import Glb                                                             # noqa: E402

FOLDERS = 'art', 'bench', 'content', 'design', 'engine', 'game', 'packaging', 'scripts', 'tests'
TEXTS = '.cpp', '.h', '.py', '.xml', '.txt', '.json', '.cmake', '.clips', '.sh'
LINK = re.compile(r'\]\(([^)#:]+)\)|src="([^":]+)"')
BLOCK = re.compile(r'```.*?```', re.DOTALL)                                            # of code, where ](…) is no link
QUOTED = re.compile(r'`([^`\n]+)`')
NAME = re.compile(r'(?<![\w…])(?!\w*_[A-Z]+\b)[A-Za-z]+(?=\w*(?:_[a-z0-9]|[a-z][A-Z]))\w+')     # some_name or someName, but no word and no road_N
CLIP = re.compile(r'`(\w+)`(?:-`\d`)? \((\d\.\d+(?:, \d\.\d+)*)')                    # `jump` (0.66), or `run0`-`3` (0.38, 0.38, 0.40, 0.40)
WORD = re.compile(r'\w+')
SWITCH = re.compile(r"""(?:os\.getenv\(|os\.environ(?:\.get\(|\[))'([A-Z_]+)'|std::getenv\("([A-Z_]+)"\)""")
USUAL = {'JOBS', 'DISPLAY'}


def names():
    """Every word of the sources and of the paths, also of what the art's programs have made."""
    paths = [path for folder in (*FOLDERS, 'build/art') for path in (ROOT / folder).rglob('*')]
    texts = [path.read_text() for path in paths if path.suffix in TEXTS and 'build' not in path.parts[len(ROOT.parts):]]
    return {*re.findall(r'\w+', ' '.join([*texts, *(path.name for path in paths)]))}


def clip_lengths():
    """Each model's name, and the seconds that its clips last."""
    for path in (ROOT / 'build/art/models').rglob('*.glb'):
        model = Glb(path)
        yield path.stem, {clip: round(model.length(clip), 2) for clip in model.clips}


def lengths_of(clip, line):
    """Those in the models that the line names; if none of them has it, in all."""
    having = [(model, clips[clip]) for model, clips in LENGTHS if clip in clips]
    return {length for model, length in having if f'`{model}`' in line} or {length for _, length in having}


def faults(document):
    text = document.read_text()
    for link in (one or other for one, other in LINK.findall(BLOCK.sub('', text))):
        if not (document.parent / link).exists():
            yield f'there is no {link}'
    for name in sorted({name for quoted in QUOTED.findall(text) for name in NAME.findall(quoted)} - KNOWN):
        yield f'nothing is called {name}'
    for line in text.splitlines():
        for clip, seconds in CLIP.findall(line):
            for number, length in enumerate(map(float, seconds.split(', '))):
                name = clip[:-1] + str(number) if ',' in seconds else clip
                if length not in lengths_of(name, line):
                    yield f'no clip {name} lasts {length} s, but {sorted(lengths_of(name, line))}'


def unexplained():
    """The variables that a test reads, and no line of CONTRIBUTING.md explains."""
    lines = (ROOT / 'CONTRIBUTING.md').read_text().splitlines()
    for test in sorted([*(ROOT / 'tests').rglob('check_*.py'), *(ROOT / 'tests').rglob('*Test.cpp')]):
        for switch in sorted({one or other for one, other in SWITCH.findall(test.read_text())} - USUAL):
            if not any(f'{switch}=' in line and test.stem in WORD.findall(line) for line in lines):
                yield f'CONTRIBUTING.md: {test.stem} reads {switch}, which no line explains'


KNOWN, LENGTHS = names(), [*clip_lengths()]
DOCUMENTS = [*ROOT.glob('*.md'), *(path for folder in FOLDERS for path in (ROOT / folder).rglob('*.md'))]
FAULTS = [*(f'{document.relative_to(ROOT)}: {fault}' for document in DOCUMENTS for fault in faults(document)), *unexplained()]
sys.exit('\n'.join(FAULTS) or 0)
