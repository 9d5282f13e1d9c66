"""All models, pictures and sounds that the build made are sound, and together small enough to ship.
The programs called say what sound means."""
import pathlib
import subprocess
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
BUILT = ROOT / 'build/art'
MOST_MEGABYTES = 95


def megabytes():
    """Of what the build names and what lies beside it; its own notes and the contact sheets aren't shipped."""
    folders = {(BUILT / name).parent for name in (BUILT / 'names.txt').read_text().splitlines()}
    return sum(path.stat().st_size for folder in folders for path in folder.iterdir() if path.is_file() and path.suffix != '.d') / 1e6


results = [subprocess.run([sys.executable, check]).returncode for check in sorted((ROOT / 'art').rglob('check.py'))]
print(f'{megabytes():.1f} MB in all, at most {MOST_MEGABYTES}')
sys.exit(any(results) or not results or megabytes() >= MOST_MEGABYTES)
