"""Copies the finished tunes into the build. They are rendered by hand with compose.py and kept as sound files."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from kit import build                                                               # noqa: E402

FINISHED = pathlib.Path(__file__).resolve().parent / 'finished'

if __name__ == '__main__':
    build.main({f'sounds/music/{path.name}': path.read_bytes for path in sorted(FINISHED.glob('*.ogg'))})
