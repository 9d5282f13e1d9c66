#!/usr/bin/python3
"""Packs a folder into one archive that the game can download: pack_archive.py FOLDER FILE

A first line with the SHA-256 sum of all that follows it; a line "SIZE NAME" for each file; an empty
line; the files, one behind the other."""
import hashlib
import pathlib
import sys


def pack(folder):
    files = sorted(path for path in folder.rglob('*') if path.is_file())
    lines = [f'{path.stat().st_size} {path.relative_to(folder).as_posix()}\n'.encode() for path in files]
    body = b''.join(lines) + b'\n' + b''.join(path.read_bytes() for path in files)
    return b'archive 1 ' + hashlib.sha256(body).hexdigest().encode() + b'\n' + body


if __name__ == '__main__':
    if len(sys.argv) != 3 or not pathlib.Path(sys.argv[1]).is_dir():
        sys.exit(__doc__)
    pathlib.Path(sys.argv[2]).write_bytes(pack(pathlib.Path(sys.argv[1])))
