#!/usr/bin/env python3
"""Remakes all generated content from the designers' sources in this folder. With --check it only compares."""
import pathlib
import subprocess
import sys

FOLDER = pathlib.Path(__file__).resolve().parent
FIRST = ['make_heroes.py', 'make_weapons.py']               # enemies' hit points follow from these tables


def generators():
    return sorted(FOLDER.glob('make_*.py'), key=lambda program: (program.name not in FIRST, program.name))


if __name__ == '__main__':
    failed = [program.name for program in generators()
              if subprocess.run([sys.executable, '-B', program, *sys.argv[1:]], check=False).returncode]
    sys.exit(f'failed: {" ".join(failed)}' if failed else 0)
