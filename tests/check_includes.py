"""Fails when a source includes something from a library above its own (see libraries.cmake)."""
import pathlib
import re
import sys

ROOT = pathlib.Path(__file__).parent.parent


def folders_with_rank():
    """Every folder of libraries.cmake with the rank of its library, the longest folder first."""
    text = (ROOT / 'libraries.cmake').read_text()
    order = re.search(r'set\(LIBRARIES ([^)]*)\)', text)[1].split()
    listed = [(folder, order.index(library))
              for library, folders in re.findall(r'set\(LIBRARY_(\w+)\s+([^)]*)\)', text) for folder in folders.split()]
    return sorted(listed, key=lambda entry: -len(entry[0]))


def main():
    ranks = folders_with_rank()

    def rank(path):
        return next((rank for folder, rank in ranks if path.startswith(folder + '/')), None)

    faults = []
    for source in sorted([*ROOT.glob('engine/**/*.[ch]*'), *ROOT.glob('game/**/*.[ch]*')]):
        name = source.relative_to(ROOT).as_posix()
        if rank(name) is None:
            faults.append(f'{name}: its folder stands in no library of libraries.cmake')
            continue
        for number, line in enumerate(source.read_text().splitlines(), 1):
            included = re.match(r'\s*#include "([^"]+)"', line)
            if included and (rank(included[1]) or 0) > rank(name):
                faults.append(f'{name}:{number}: includes {included[1]}, which lies above it')
    print('\n'.join(faults) or 'includes go down only')
    return bool(faults)


sys.exit(main())
