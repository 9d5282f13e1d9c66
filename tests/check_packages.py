"""`./play` says what it fetches when packages are missing, and what to do where it can't install them."""
import os
import pathlib
import subprocess
import tempfile

TOOLS = 'bash', 'cat', 'comm', 'dirname', 'env', 'grep', 'nproc', 'sed', 'sort', 'true'
SCRIPTS = {'dpkg-query': 'echo installed cmake', 'id': 'echo 1000',        # somebody who isn't root, with hardly any package
           'apt-get': 'echo "$@" >>"$ASKED"; case "$*" in *--assume-no) echo "Need to get 300 MB of archives."; exit 1; esac'}


def start(sudo):
    """What is said, and what apt-get is asked for."""
    with tempfile.TemporaryDirectory() as folder:
        folder = pathlib.Path(folder)
        for tool in TOOLS:
            (folder / tool).symlink_to(pathlib.Path('/usr/bin') / tool)
        for name, lines in {**SCRIPTS, **sudo}.items():
            (folder / name).write_text(f'#!/bin/bash\n{lines}\n')
            (folder / name).chmod(0o755)
        (folder / 'asked').touch()
        told = subprocess.run(['/bin/bash', '-c', 'source scripts/build.sh; install_missing', './play'], text=True, capture_output=True,
                              env={**os.environ, 'PATH': str(folder), 'ASKED': str(folder / 'asked')})
        return told, (folder / 'asked').read_text().splitlines()


for refuses in {}, {'sudo': 'exit 1'}:
    told, asked = start(refuses)
    assert told.returncode == 1 and not asked, (told, asked)
    assert 'as root, then ./play again' in told.stdout and not told.stderr, told
    assert {'apt-get', 'install', 'g++', 'ninja-build'} <= {*told.stdout.split()} and 'cmake' not in told.stdout, told
told, asked = start({'sudo': '"$@"'})
assert told.returncode == 0 and '300 MB' in told.stdout and not told.stderr, told
assert [line.split()[0] for line in asked] == ['update', 'install', 'install'] and '-y' in asked[-1] and 'ninja-build' in asked[-1], asked
