"""Makes files by name. A program of the art ends with

    if __name__ == '__main__':
        build.main({'models/heroes/hero100.glb': make_knight, ...})

and is then called as `python3 heroes.py build/art/models/heroes/hero100.glb ...`, or with `--list` for the
names it can make. A maker takes nothing and returns a thing with `save(path)` (a Model, a picture), or bytes
or text. What its `save` writes beside the named file belongs to the result.

Beside each file stands NAME.d, which tells the build from what it was made: every module and every other
file below art/ that was read. With ART_CACHE=DIR a result is taken from there when all of these are unchanged.
"""
import hashlib
import json
import os
import pathlib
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
    """Answers the program's command line; ends it with 2 where a name is unknown."""
    arguments = sys.argv[1:] if arguments is None else arguments
    if arguments == ['--list']:
        print('\n'.join(makers))
        return
    if not arguments:
        sys.exit('say which files to make, or --list')
    for path in map(pathlib.Path, arguments):
        name = _name_of(path, makers)
        make(name, makers[name], path.resolve())


def make(name, maker, path):
    """Makes one file, or fetches it from the cache, and writes its list of sources."""
    path.parent.mkdir(parents=True, exist_ok=True)
    cache = _Cache(name)
    sources = cache.fetch(path.parent)
    if sources is None:
        with tempfile.TemporaryDirectory(dir=path.parent, prefix='.making-') as folder:
            folder = pathlib.Path(folder)
            _store(maker(), folder / path.name)
            sources = _sources()
            cache.keep(folder, sources)
            for made in folder.iterdir():
                os.replace(made, path.parent / made.name)
    listed = ' '.join(os.path.normpath(ART / source).replace(' ', '\\ ') for source in sources)
    path.with_name(path.name + '.d').write_text(f'{str(path).replace(" ", chr(92) + " ")}: {listed}\n')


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
        from .png import tighten                       # here: models and sounds need no Pillow
        tighten(picture)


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
    """Hash of a source's content; none where it is gone."""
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
        """Copies the fitting result into the folder and returns its sources; none where nothing fits."""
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
