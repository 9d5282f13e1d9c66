"""What stands beside the road, one file each: programs/props by place."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parent.parent))

import palace
import props_cherry
import props_meadow
import props_royal
import props_snow
import props_volcano
from kit import build
from themes import PALETTES

PROPS = dict(meadow=props_meadow.ALL, cherry=props_cherry.ALL, volcano=props_volcano.ALL, snow=props_snow.ALL, royal=props_royal.ALL)

for _props in PROPS.values():
    _props.update(palace=palace.palace, plaza=palace.plaza, start_line=palace.start_line)

if __name__ == '__main__':
    build.main({f'models/props/{theme}/{name}.glb': lambda make=make, c=PALETTES[theme]: make(c)
                for theme, props in PROPS.items() for name, make in props.items()})
