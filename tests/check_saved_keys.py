"""Each value of the saved game has one owner. Fails when two sources name the same key: one of them has to ask the other."""
import collections
import pathlib
import re
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
STORES = r'\b(?:PlayerUtils|ScrambledPreferences|ScrambledValues|SavedFlag|Saved|Preferences::current\(\))'
CALL = re.compile(STORES + r'(?:::|\.)(?:Get(?:Int|Float|String|Key)|HasKey|Save|Delete|read|save|remove|has|[gs]et(?:Int|Float|Text))\(')
TEXT = re.compile(r'"((?:[^"\\]|\\.)*)"')
CONSTANT = re.compile(r'\b(\w+) = "([^"]+)"')
FUNCTION = re.compile(r'^(?:static |inline )*std::string (?:\w+::)*(\w+)\([^;]*?\) (?:const )?\{(.*?)\}$', re.M | re.S)


def first_argument(text, start):
    """What stands between `start` and the comma or bracket that ends the argument."""
    depth = 0
    for end in range(start, len(text)):
        depth += (text[end] in '([{') - (text[end] in ')]}')
        if depth < 0 or (depth == 0 and text[end] == ','):
            return text[start:end]
    return text[start:]


def names_in(path, text):
    """The constants and functions of a source that stand for keys: name -> [(key, source)]."""
    named = {name: [(key, path)] for name, key in CONSTANT.findall(text)}
    return named | {name: [(key, path) for key in TEXT.findall(body)[:1]] for name, body in FUNCTION.findall(text)}


def keys_used(path, text, shared):
    """Which keys the source uses, each with the source in which it is written down."""
    named = shared | names_in(path, text)
    for call in CALL.finditer(text):
        argument = first_argument(text, call.end())
        yield from ((key, path) for key in TEXT.findall(argument)[:1])
        for word in re.findall(r'\w+', TEXT.sub('', argument)):
            yield from named.get(word, [])


def main():
    sources = {path.relative_to(ROOT).as_posix(): re.sub(r'(?<!:)//.*', '', path.read_text())
               for path in sorted((ROOT / 'game').rglob('*')) if path.suffix in ('.h', '.cpp')}
    shared = {}
    for path, text in sources.items():
        if path.endswith('.h'):
            shared |= names_in(path, text)
    owners = collections.defaultdict(set)
    for path, text in sources.items():
        for key, owner in keys_used(path, text, shared):
            if key.replace('{}', ''):
                owners[key].add(owner)
    faults = [f'"{key}" is a key in {" and in ".join(sorted(where))}' for key, where in sorted(owners.items()) if len(where) > 1]
    print('\n'.join(faults) or f'each of {len(owners)} saved keys has one owner')
    return bool(faults)


sys.exit(main())
