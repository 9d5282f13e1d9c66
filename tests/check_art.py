"""All models, pictures and sounds that the build made are sound. The programs called say what that means."""
import pathlib
import subprocess
import sys

ART = pathlib.Path(__file__).resolve().parent.parent / 'art'
results = [subprocess.run([sys.executable, check]).returncode for check in sorted(ART.rglob('check.py'))]
sys.exit(any(results) or not results)
