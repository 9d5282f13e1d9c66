"""Hands out the finished music. It is composed and played by compose.py, by hand, and kept as sound."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

from kit import build                                                               # noqa: E402

FINISHED = pathlib.Path(__file__).resolve().parent / 'finished'

if __name__ == '__main__':
    build.main({f'sounds/music/{path.name}': path.read_bytes for path in sorted(FINISHED.glob('*.ogg'))})
