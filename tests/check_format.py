"""Fails when a C++ file differs from what .clang-format asks for. `clang-format-19 -i FILE` mends it."""
import pathlib
import subprocess
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
FOLDERS = ('engine', 'game', 'tests', 'bench')

sources = sorted(path.relative_to(ROOT) for folder in FOLDERS for path in (ROOT / folder).rglob('*') if path.suffix in ('.cpp', '.h'))
sys.exit(subprocess.run(['clang-format-19', '--dry-run', '--Werror', '--ferror-limit=1', *sources], cwd=ROOT).returncode)
