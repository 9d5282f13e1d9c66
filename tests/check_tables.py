"""Tables made by programs are what those make, and the pictures that items name are there."""
import json
import pathlib
import re
import subprocess
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
stale = subprocess.run([sys.executable, ROOT / 'design/remake.py', '--check'], check=False).returncode
faults = ['generated content is out of date: run design/remake.py'] if stale else []

atlases = [json.loads(file.read_text()) for file in ROOT.glob('build/art/pictures/*.json')]
known = {name for atlas in atlases for name in (*atlas.get('sprites', ()), *atlas.get('alias', ()))}
PICTURE = re.compile('<(?:spriteName|Mission_Icon|NPCIcon|HeroIcon)>(.*?)<')
for table in sorted(ROOT.glob('content/tables/*.xml')) if known else ():                # a tree without art has nothing to compare
    faults += [f'no atlas has "{name}", which {table.name} names' for name in sorted(set(PICTURE.findall(table.read_text(encoding='utf-8'))) - known)]
print('\n'.join(faults) or 'tables are whole')
sys.exit(bool(faults))
