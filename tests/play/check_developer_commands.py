"""The commands with which a developer sets up a game do what they say, and refuse what they can't do."""
import json
import pathlib
import re
import tempfile
import xml.etree.ElementTree as ET

from player import Player

COIN, FIRST_HERO, FURTHEST_LEVEL, REWARDED_WEAPON = 2, 100, 1150, 1101
SPARE_CELL = 97


def is_refused(player, command):
    player.game.stdin.write(command + '\n')
    player.game.stdin.flush()
    return 'error' in json.loads(player.game.stdout.readline())


def values(table, field):
    return [node.text for node in table.iter(field)]


def samples_fit_together(folder):
    """Whoever copies the sample of a hero or a weapon gets all that it names."""
    heroes, weapons, skills = (ET.parse(f'{folder}/files/XML/{table}.xml').getroot() for table in ('role_level_config', 'WEAPON_CONFIG', 'Skill_Config'))
    levels = ','.join(values(weapons, 'levelInfoIds')).split(',')
    return (set(values(heroes, 'itemId')) == set(values(heroes, 'roleId')) and set(values(heroes, 'startWeaponId')) < set(values(weapons, 'weaponId'))
            and len(levels) == 50 and set(levels) < set(values(weapons, 'levelId')) and set(values(weapons, 'skillId')) == set(values(skills, 'skillId')))


def lessons_hold_the_hero(*commands):
    with tempfile.TemporaryDirectory() as folder, Player(folder) as player:
        for command in commands:
            player.say(command)
        player.start('endless')
        for _ in range(40):
            before = player.hero()
            player.say('seconds 0.5')
            if player.hero()['hp'] == before['maxHp'] and player.hero()['at'][2] - before['at'][2] < 10:
                return True
    return False


def enters(player, place):
    player.start('test')
    player.say(f'lay {place} 1 300')
    for _ in range(20):
        player.say('seconds 0.2')
        if any(thing['name'].endswith(('Enemy', 'Bomb')) for thing in player.say('things')['things']):
            return True
    return False


with tempfile.TemporaryDirectory() as data, Player(data, expected='the number of a cell') as developer:
    developer.say('entry 1')                                     # as the very first command, too
    for asked, reached in ((12, 12), (86, 12), (0, 12), (10, 10)):
        developer.say(f'testing unlockLevelTo {asked}')
        assert developer.owned(FURTHEST_LEVEL) == reached, asked

    developer.say(f'testing AddItem {COIN} 500')
    developer.say(f'testing UpgradeItem {FIRST_HERO} 2')
    developer.say(f'testing SetGameDataValue {SPARE_CELL} 7')
    assert (developer.owned(COIN), developer.say(f'item {FIRST_HERO}')['level'], developer.say(f'cell {SPARE_CELL}')['value']) == (500, 3, 7)

    for component in developer.say('components')['components']:  # Each is made once, only to be asked.
        assert developer.say('components ' + component)['component'] == component

    developer.start(2)
    assert developer.owned(REWARDED_WEAPON) == 0
    developer.say('testing GiveUserReward')
    developer.say('seconds 1')
    assert developer.owned(REWARDED_WEAPON) == 1

    for wrong in ('testing', 'testing Nothing', 'testing SetGameDataValue 99999 1', 'testing ClearLevelRewardCollected 9999'):
        assert is_refused(developer, wrong), wrong

with tempfile.TemporaryDirectory() as data, Player(data, expected='更新配置文件损坏|two rows have the key') as author:
    author.game.stdin.write('sample ?\n')
    author.game.stdin.flush()
    for sample in re.search('the samples are: (.+)"', author.game.stdout.readline())[1].split():
        author.say(f'sample {sample}')
    assert samples_fit_together(data)
    author.say('reload exchange_config')
    author.say('panel ExchangeUI')
    author.say('seconds 1')
    offers = [widget['text'] for widget in author.say('widgets')['widgets'] if widget['name'] == 'labProgress']
    assert offers == ['0/20', '0/30', '0/50', '0/80', '0/100', '0/200'], offers

assert lessons_hold_the_hero() and not lessons_hold_the_hero('testing SaveLevelTutorial')

with tempfile.TemporaryDirectory() as data, Player(data) as spectator:
    for entrance in pathlib.Path('content/world/places').glob('*.xml'):
        assert enters(spectator, entrance.stem), f'no enemy comes from {entrance}'
