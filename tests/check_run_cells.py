"""Who runs, and what, has one owner each. Fails when another source of the game writes what they keep."""
import pathlib
import re
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
TABLE = 'game/core/GameDataManager.cpp'
OWNERS = {                              # the sources that may write it, and what to call instead
    'Role_Id': ('game/facade/DataController.cpp', 'DataController::chooseHero()'),
    'Game_Level': ('game/core/RunChoice.cpp', 'RunChoice::begin() or markPage()'),
    'Game_Level_Type': ('game/core/RunChoice.cpp', 'RunChoice::announce()'),
    'CurSelectRoleIdInUI': ('game/facade/DataController.cpp', 'DataController::chooseHero() or showHero()'),
}
CELL = re.compile(r'(\w+)\(\s*G_DataType::(Role_Id|Game_Level_Type|Game_Level)\b|G_DataType::(Role_Id|Game_Level_Type|Game_Level)\b')
SHOWN = re.compile(r'(CurSelectRoleIdInUI)\s*=(?!=)')
START = re.compile(r'GameDataManager::StartGame\(')


def written(line):
    """What a line writes. A cell that is named outside of a reading may be written later, by a loop."""
    for match in CELL.finditer(line):
        if match[1] not in ('getVali', 'getValstr', 'cell'):
            yield match[2] or match[3]
    yield from SHOWN.findall(line)
    if START.search(line):
        yield from ('Role_Id', 'Game_Level')


def main():
    faults = []
    for source in sorted((ROOT / 'game').rglob('*.cpp')):
        name = source.relative_to(ROOT).as_posix()
        for number, line in enumerate(source.read_text().splitlines(), 1):
            for what in written(line.split('//')[0]):
                owner, instead = OWNERS[what]
                if name not in (owner, TABLE):
                    faults.append(f'{name}:{number}: writes {what}, which is kept by {owner}: call {instead}')
    print('\n'.join(faults) or 'the hero and the run are chosen in one place each')
    return bool(faults)


sys.exit(main())
