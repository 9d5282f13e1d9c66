"""A well-formed download that the game can't be played with gives way to the packaged table, with one line in the log."""
import itertools
import pathlib
import re
import tempfile
from xml.etree import ElementTree

from player import Player

TABLES = pathlib.Path('content/tables')
REFUSED = '更新配置文件损坏'
ENERGY = 240


def play(downloads):
    """Starts the first level with these downloads; returns the energy, whether the hero moves, and the tables that were refused."""
    with tempfile.TemporaryDirectory() as data:
        folder = pathlib.Path(data) / 'files/XML'
        folder.mkdir(parents=True)
        for name, text in downloads.items():
            (folder / f'{name}.xml').write_text(text)
        with Player(data, expected=REFUSED) as player:
            player.say(f'give {ENERGY} 5')
            player.start(1)
            start = player.hero()['at']
            player.say('seconds 1')
            return player.owned(ENERGY), player.hero()['at'] != start, [line.split()[1] for line in player.logged() if REFUSED in line]


def emptied(table):
    return f'<ArrayOf{ElementTree.parse(table).getroot().tag.removeprefix("ArrayOf")}/>'


energy, moves, refused = play({})
assert energy > 0 and moves and not refused

*outcome, refused = play({table.stem: emptied(table) for table in TABLES.glob('*.xml')})
assert outcome == [energy, True] and {'items', 'gamelevel'} <= set(refused) and len(refused) == len(set(refused)), (outcome, refused)

LEVELS = (TABLES / 'gamelevel.xml').read_text()
ABSURD = {
    'gamelevel': ((r'(?s)<GameLevelData>.*?</GameLevelData>', ''), (r'<sceneId>\d+', '<sceneId>9999'), (r'<moveSpeed>[\d.]+', '<moveSpeed>0'),
                  (r'CrowEnemy,\d+', 'CrowEnemy,9999999'), (r'<target>\d+', '<target>2000000000'), (r'<attackDistance>\d+', '<attackDistance>0')),
    'EnemyAttribute': ((r'<hp>\d+', '<hp>2000000000'), (r'<runSpeed>[\d.]+', '<runSpeed>1e30'), (r'<hp>\d+', '<hp>0'),
                       (r'<moveDis>\d+', '<moveDis>0'), (r'(?s)<EnemyAttributeData>.*?</EnemyAttributeData>', '')),
    'pay_config': ((r'<priceInCoin>\d+', '<priceInCoin>-500'), (r'<priceInMoney>[\d.]+', '<priceInMoney>1e9')),
    'littleLevel': ((r'<levelcost>\d+', '<levelcost>101'), (r'<levelOpenCondition>\d+', '<levelOpenCondition>500'),
                    (r'<bigLevelId>1', '<bigLevelId>77'), (r'<missionString>\d+', '<missionString>777')),
    'DropConfig': ((r'<Item_num>\d+', '<Item_num>2000000000'), (r'<Item_ID>\d+', '<Item_ID>777')),
}
for changes in itertools.zip_longest(*ABSURD.values()):      # One start tries one change of each table.
    chosen = {name: change for name, change in zip(ABSURD, changes) if change}
    *outcome, refused = play({name: re.sub(*change, (TABLES / f'{name}.xml').read_text(), count=1) for name, change in chosen.items()})
    assert outcome == [energy, True] and sorted(refused) == sorted(chosen), (chosen, outcome, refused)

assert play({'gamelevel': re.sub(r'<moveSpeed>[\d.]+', '<moveSpeed>99', LEVELS)}) == (energy, True, []), 'a playable download is kept'
