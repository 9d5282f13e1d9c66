"""A well-formed download that the game can't be played with gives way to the packaged table, with one line in the log.

One that it takes may still hold nonsense: the hero that a gift brings may be a pile of coins. So the deals of deals.py are played
with tables in which every id is 0, or below, or always the same one, and with such amounts. Nothing may hang, end or fill the memory.
"""
import dataclasses
import itertools
import pathlib
import re
import shutil
import tempfile
import threading
from xml.etree import ElementTree

from customer import ON_MAP
from deals import DEALS, RESULT_TO_MAP, claim
from player import Player
from trials import SETTLING, Buyer, play_deals

TABLES = pathlib.Path('content/tables')
REFUSED = '更新配置文件损坏'
ENERGY = 240

REFERENCE = re.compile(r'^(\S+) +(\S+) +[-=]> +(\S+) +(\S+)', re.MULTILINE)
KINDS = 'items', 'pay_config', 'others', 'amounts'      # Ids, by the table in which they are, and all other numbers.
NUMBERS = {'0': 0, '-1': -1, 'huge': 2_000_000_000, 'the first': min, 'the last': max}     # what stands in place of every one of a kind
NO_FAULT = '^(?!error: fault)'          # All else that the log says of such tables is expected.
LONGEST = 60                            # seconds
GIFTS = [claim(f'level: {gift} as its gift', ON_MAP, f'result {level} 9999, {RESULT_TO_MAP}, seconds 3', past=f'testing unlockLevelTo {level - 1}')
         for level, gift in ((2, 'a weapon'), (20, 'a hero'))]
GIVEN = ('level: a weapon as its gift', 'level: a hero as its gift', 'seven days', 'shop: coins', 'pack: warrior', 'VIP', 'pet', 'egg: for diamonds',
         'egg: for a first weapon', 'exchange', 'lottery', 'online reward', 'run: props on the spot', 'weapon: enchantment', 'holiday boss: reward')
QUICK = {**dict.fromkeys(('items 0', 'items -1', 'items the first', 'items the last'), GIVEN),
         **dict.fromkeys(('others 0', 'others the first', 'pay_config 0', 'amounts huge'), ('pet', 'egg: for a first weapon', 'battle: reward'))}
one_at_a_time = threading.Lock()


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


def ids():
    """The fields that hold ids, each with its column if it is a list such as "2_100,1_5#3_1", the ids' own table, and all of them."""
    for tables, fields, target, key in REFERENCE.findall(pathlib.Path('content/table_references.txt').read_text()):
        known = [int(field.text) for field in ElementTree.parse(TABLES / f'{target}.xml').getroot().iter(key)]
        for table, field in itertools.product(tables.split(','), fields.split(',')):
            name, _, column = field.partition(':')
            yield table, name, int(column or 0), target if target in KINDS else 'others', known


def amounts():
    named = {(table, field) for table, field, *_ in ids()}
    for file in sorted(TABLES.glob('*.xml')):
        for field in dict.fromkeys(each.tag for each in ElementTree.parse(file).iter() if re.fullmatch(r'[-\d._,#;]+', each.text or '')):
            yield file.stem, field, int((file.stem, field) in named), 'amounts', []


def changed(text, field, column, number):
    def entry(found):
        numbers = found[0].split('_')
        return '_'.join([*numbers[:column], str(number), *numbers[column + 1:]]) if column < len(numbers) else found[0]
    return re.sub(f'(?<=<{field}>)[^<]+', lambda found: re.sub('[^,#;]+', entry, found[0]), text)


def download(folder, kind, number):
    """Puts tables there with this in place of all numbers of that kind, as far as the game takes them, one field after the other."""
    with tempfile.TemporaryDirectory() as data, Player(data, expected=NO_FAULT, longest=LONGEST) as player:
        player.say('seconds 1')
        updates = pathlib.Path(data) / 'files/XML'
        updates.mkdir(parents=True)
        for table, field, column, of, known in itertools.chain(ids(), amounts()):
            if of != kind:
                continue
            taken, update = folder / f'{table}.xml', updates / f'{table}.xml'
            before = (taken if taken.exists() else TABLES / taken.name).read_text()
            update.write_text(changed(before, field, column, number(known) if callable(number) else number))
            player.say(f'reload {table}')
            if update.exists():                 # It deletes what it refuses.
                shutil.copy(update, taken)
            elif taken.exists():
                shutil.copy(taken, update)
    assert any(folder.iterdir()), 'it took none of them'


def made(folder):
    """Those tables, named such as "items -1", for whoever needs them first."""
    with one_at_a_time:
        if not folder.exists():
            folder.mkdir()
            kind, number = folder.name.split(' ', 1)
            download(folder, kind, NUMBERS[number])
    return folder


def trial(deal, saved):
    """He goes on when a key is gone: what is sold may have no price now, and a page nothing to show."""
    shutil.copytree(made(saved.parent.parent / deal.name.split(' | ')[1]), saved / 'files/XML', dirs_exist_ok=True)
    missed = []
    with Buyer(saved, *deal.options, expected=NO_FAULT, longest=LONGEST) as he:
        for step in f'{deal.way}, {deal.steps}, {SETTLING}'.split(', '):
            try:
                he.take(step)
            except (AssertionError, TypeError) as failure:
                assert he.say('frames 1'), f'the game ended at "{step}": {failure}'
                missed.append(step)
    return f'goes on without {missed}' if missed else 'played'


ALL = [f'{kind} {number}' for kind, number in itertools.product(KINDS, NUMBERS) if not (kind == 'amounts' and callable(NUMBERS[number]))]
play_deals(trial, {f'{deal} | {tables}' for tables, deals in QUICK.items() for deal in deals},
           [dataclasses.replace(deal, name=f'{deal.name} | {tables}') for deal in GIFTS + DEALS for tables in ALL])
