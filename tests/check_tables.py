"""Tables made by programs are what those make, and the pictures that items name are there."""
import json
import pathlib
import re
import subprocess
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
faults = [script.name for script in sorted(ROOT.glob('scripts/make_*.py'))
          if subprocess.run([sys.executable, script, '--check'], check=False).returncode]

atlases = [json.loads(file.read_text()) for file in ROOT.glob('build/art/pictures/*.json')]
known = {name for atlas in atlases for name in (*atlas.get('sprites', ()), *atlas.get('alias', ()))}
items = (ROOT / 'content/tables/items.xml').read_text(encoding='utf-8')
if known:                               # a tree without art has nothing to compare
    faults += [f'no atlas has "{name}", which an item names' for name in sorted(set(re.findall('<spriteName>(.*?)<', items)) - known)]
print('\n'.join(faults) or 'tables are whole')
sys.exit(bool(faults))
