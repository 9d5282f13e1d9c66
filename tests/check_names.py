"""Every screen and every message that the sources name by a string exists. The compiler can't see a misspelt one,
and at run time it shows only when that very line is reached."""
import pathlib
import re
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
SOURCES = {path.relative_to(ROOT): path.read_text()
           for folder in ('engine', 'game') for path in sorted((ROOT / folder).rglob('*')) if path.suffix in ('.cpp', '.h')}

SCREEN_NAMES = (r'\b(?:ShowPanel|HidePanel|IsShown|GetPanel|Exists|CallPanelFunction)\w*\(\s*"(\w+)"',
                r'(?s)public GameScreen<(?:(?!\n\};).)*?\bName = "(\w+)"')
MESSAGE_NAMES = (r'(?:->|\.)send(?:Below)?\(\s*"(\w+)"', r'\bCallPanelFunction\([^,()]+,\s*"(\w+)"')


def screens():
    return {layout.stem for layout in ROOT.glob('content/screens/*/*.xml')}


def messages():
    code = '\n'.join(SOURCES.values())
    named = re.findall(r'\.message\(\s*"(\w+)"', code)
    lists = re.findall(r'\bMESSAGES\(d,([^)]*)\)', code) + re.findall(r'\{([^{}]*)\}\)\s*d\.message\(', code)
    return {*named, *re.findall(r'\w+', ' '.join(lists))}


def unknown(patterns, known, complaint):
    for path, text in SOURCES.items():
        for use in (use for pattern in patterns for use in re.finditer(pattern, text)):
            if use[1] not in known:
                line = text.count('\n', 0, use.start(1)) + 1
                yield f'{path}:{line}: {complaint} "{use[1]}"'


mistakes = [*unknown(SCREEN_NAMES, screens(), 'no layout is called'), *unknown(MESSAGE_NAMES, messages(), 'no component answers')]
sys.exit('\n'.join(mistakes) or 0)
