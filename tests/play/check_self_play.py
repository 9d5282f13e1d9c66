"""Without a display, ./play leads a new player from the title to the stars of the first level."""
import subprocess

played = subprocess.run(['scripts/play_offscreen.sh'], text=True, capture_output=True, timeout=300)
assert played.returncode == 0 and '250 of 250: reached' in played.stdout, played
