"""Makes files by name. A program of the art ends with

    if __name__ == '__main__':
        build.main({'models/heroes/hero100.glb': make_knight, ...})

and is then called as `python3 heroes.py build/art/models/heroes/hero100.glb ...`, or with `--list` for the
names it can make. A maker takes nothing and returns a thing with `save(path)` (a Model, a picture), or bytes
or text. What its `save` writes beside the named file belongs to the result.

Beside each file stands NAME.d, which tells the build from what it was made: every module and every other
file below art/ that was read. With ART_CACHE=DIR a result is taken from there when all of these are unchanged.
"""
import argparse
import hashlib
import json
import multiprocessing
import os
import pathlib
import re
import shutil
import sys
import tempfile

ART = pathlib.Path(__file__).resolve().parent.parent
BUILT = ART.parent / 'build/art'       # what one program made may be read by another: CMakeLists.txt orders them
MODES_OF_WRITING = set('wax+')

_read = set()                          # files opened for reading since this module was loaded


def _watch(event, arguments):
    """Notes what is read, so that makers needn't declare their data files."""
    if event == 'open' and isinstance(arguments[0], str) and not MODES_OF_WRITING & set(arguments[1] or ''):
        _read.add(arguments[0])


sys.addaudithook(_watch)


def note(path):
    """Tells the build of a file that only another program (rsvg-convert, say) has read."""
    _read.add(str(path))


def main(makers, arguments=None):
    """Runs the program's command line; exits with 2 when a name is unknown."""
    parser = argparse.ArgumentParser()
    parser.add_argument('files', nargs='*', type=pathlib.Path, help='the files to make')
    parser.add_argument('--list', action='store_true', help='print the names that can be made')
    parser.add_argument('--depfile', type=pathlib.Path,
                        help='for the build: skip files that are up to date, and write the sources of all here, or those of the list')
    options = parser.parse_args(arguments)
    if options.list:
        if options.depfile:
            options.depfile.write_text(''.join(f'{os.path.normpath(ART / source)}\n' for source in _sources()))
        print('\n'.join(makers))
        return
    if not options.files:
        parser.error('say which files to make, or --list')
    imported, sources = set(_read), set()
    for path in map(pathlib.Path.absolute, options.files):
        name = _name_of(path, makers)
        if not options.depfile or not _is_up_to_date(path):
            _make(name, makers[name], path, imported)
        sources.update(_recorded_sources(path))
    if options.depfile:
        _write_rule(options.depfile, options.files[0], sources)


def _make(name, maker, path, imported):
    """Fetches one file from the cache or makes it, and records its sources beside it."""
    path.parent.mkdir(parents=True, exist_ok=True)
    cache = _Cache(name)
    if (sources := cache.fetch(path.parent)) is not None:
        _record_sources(path, sources)
        return
    # A forked child shares the imports, which often take longer than the maker. What the maker loads
    # or changes ends with the child, so neither the result nor its sources depend on the rest of the batch.
    child = multiprocessing.get_context('fork').Process(target=_run_maker, args=(maker, path, cache, imported), name=name)
    child.start()
    child.join()
    if child.exitcode:
        sys.exit(f'{name} could not be made')


def _run_maker(maker, path, cache, imported):
    _read.intersection_update(imported)
    with tempfile.TemporaryDirectory(dir=path.parent, prefix='.making-') as folder:
        folder = pathlib.Path(folder)
        _store(maker(), folder / path.name)
        sources = _sources()
        cache.keep(folder, sources)
        for made in folder.iterdir():
            os.replace(made, path.parent / made.name)
    _record_sources(path, sources)


def _write_rule(depfile, target, sources):
    """Writes dependencies in the form that make and ninja read."""
    words = [os.path.normpath(path).replace(' ', '\\ ') for path in (target, *sorted(sources))]
    depfile.write_text(f'{words[0]}: {" ".join(words[1:])}\n')


def _record_sources(path, sources):
    _write_rule(path.with_name(path.name + '.d'), path, [ART / source for source in sources])


def _recorded_sources(path):
    words = re.split(r'(?<!\\) ', path.with_name(path.name + '.d').read_text().strip())
    return [pathlib.Path(word.replace('\\ ', ' ')) for word in words[1:]]


def _is_up_to_date(path):
    try:
        return all(source.stat().st_mtime_ns <= path.stat().st_mtime_ns for source in _recorded_sources(path))
    except FileNotFoundError:
        return False


def _name_of(path, makers):
    """The table's name with which the path ends."""
    for name in makers:
        if pathlib.PurePath(name).parts == path.parts[-len(pathlib.PurePath(name).parts):]:
            return name
    print(f'{path}: not made here; --list tells the names', file=sys.stderr)
    sys.exit(2)


def _store(result, path):
    if isinstance(result, bytes):
        path.write_bytes(result)
    elif isinstance(result, str):
        path.write_text(result)
    else:
        result.save(str(path))
    for picture in path.parent.glob('*.png'):
        from .png import finish                        # here: models and sounds need no Pillow
        finish(picture)


def _sources():
    """All files below art/, and finished models and pictures, that took part; relative to art/."""
    modules = {getattr(module, '__file__', None) for module in list(sys.modules.values())}
    found = set()
    for path in (modules | _read) - {None}:
        path = pathlib.Path(path).resolve()
        ours = path.is_relative_to(ART) and path.suffix != '.pyc' or path.is_relative_to(BUILT) and '/.making-' not in str(path)
        if ours and path.is_file():
            found.add(os.path.relpath(path, ART))
    return sorted(found)


def _mark(source):
    """Hash of a source's content, or None when it is gone."""
    path = ART / source
    return hashlib.sha256(path.read_bytes()).hexdigest() if path.is_file() else None


class _Cache:
    """Results kept by name and by the content of their sources, shared by all who build.

    An entry is a folder with the result's files and `sources.json`. Without ART_CACHE nothing is kept.
    """

    def __init__(self, name):
        root = os.environ.get('ART_CACHE')
        self.folder = pathlib.Path(root) / name.replace('/', '+') if root else None

    def fetch(self, target):
        """Copies the fitting result into the folder and returns its sources, or None when nothing fits."""
        if not self.folder or not self.folder.is_dir():
            return None
        for entry in sorted(self.folder.glob('[!.]*'), key=lambda e: -e.stat().st_mtime):
            sources = json.loads((entry / 'sources.json').read_text())
            if all(_mark(source) == mark for source, mark in sources.items()):
                for kept in (entry / 'made').iterdir():
                    fresh = target / f'.{kept.name}.{os.getpid()}'
                    shutil.copyfile(kept, fresh)
                    os.replace(fresh, target / kept.name)
                return list(sources)
        return None

    def keep(self, made, sources):
        if not self.folder:
            return
        marks = {source: _mark(source) for source in sources}
        content = json.dumps(marks, sort_keys=True)
        entry = self.folder / hashlib.sha256(content.encode()).hexdigest()[:24]
        self.folder.mkdir(parents=True, exist_ok=True)
        fresh = pathlib.Path(tempfile.mkdtemp(dir=self.folder, prefix='.new-'))
        shutil.copytree(made, fresh / 'made')
        (fresh / 'sources.json').write_text(content)
        try:
            fresh.rename(entry)                        # appears whole or not at all
        except OSError:
            shutil.rmtree(fresh)                       # another program was faster
