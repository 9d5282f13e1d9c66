#!/usr/bin/env python3
"""Makes the texts that come with each hero's model: his clips, his sounds, and the parts of him that the game shows and hides."""
import cast
import table_file

TIERS = range(4)                        # without a weapon, and with each of the three
# How each one jumps, slides, and plays about while he just runs. One of a list is drawn each time.
STYLE = {
    100: (('jump', 'jump_flip'), ('slide', 'slide_dive'), ('run_happy',)),
    101: (('jump_flip',), ('slide',), ('run_spin',)),
    102: (('jump',), ('slide',), ('run_happy', 'run_spin')),
    103: (('jump',), ('slide_dive',), ('run_happy',)),
    104: (('jump', 'jump_flip'), ('slide_dive',), ('run_spin',)),
    105: (('jump', 'jump_flip', 'jump_flip'), ('slide', 'slide_dive'), ('run_happy', 'run_spin')),
}


def by_tier(clip):
    return [f'{clip}{tier}' for tier in TIERS]


def variants(clips):
    return [clip for clip in clips for _ in TIERS]


def sounds(number):
    own = {'attack': 'attack', 'hitWall': 'hurt', 'fall': 'hurt', 'change': 'change', 'win': 'win'}
    shared = {'slide': 'slide', 'run': 'steps', 'skill': 'skill', 'hit': 'hit'}
    return {f'{name}SoundName': sound for name, sound in shared.items()} | {f'{name}SoundName': f'hero{number}_{sound}' for name, sound in own.items()}


def parts(model):
    weapons = [f'{model}/weapon{tier}/model' for tier in TIERS[1:]]
    paths = {
        'wing': f'{model}/wing', 'wingVisible': f'{model}/wing/solid', 'wingInvisible': f'{model}/wing/ghost',
        'heroVisible': [f'{model}/solid'], 'heroInvisible': [f'{model}/ghost'],
        'weapon': [f'{weapon}/solid' for weapon in weapons], 'weaponInvisible': [f'{weapon}/ghost' for weapon in weapons],
        'weaponEffect': [('WeaponEffectPath', [f'{weapon}/glint']) for weapon in weapons],
        'handEffect': f'{model}/hand',
    }
    for tier, weapon in enumerate(weapons, 1):
        paths[f'weapon{tier}EnchantList'] = [('WeaponEffectPath', [f'{weapon}/enchant{stage}']) for stage in (1, 2, 3)]
    return paths


def description(hero):
    jumps, slides, plays = STYLE[hero]
    return {
        'runName': by_tier('run'), 'jumpName': variants(jumps), 'jumpGroundName': variants(['land'] * len(jumps)), 'slipeName': variants(slides),
        'attackName': by_tier('attack'), 'selectedName': by_tier('select'), 'standName': by_tier('stand'),
        'turnLeftName': by_tier('shift_left'), 'turnRightName': by_tier('shift_right'), 'skillName': 'skill',
        'flyStartName': 'fly_start', 'flyName': 'fly', 'flyGroundName': 'fly_land', 'changeName': 'change', 'changeStayName': 'change_stay',
        'speedUpName': 'speedup', 'randomRunName': variants(plays), 'winName': 'win', 'standAttackName': 'stand_attack',
        'qteName': 'qte', 'failedName': 'qte_failed', 'deadName': ['death' for _ in TIERS], 'flyKeyFrame': 10, 'flyTotalFrame': 15,
        'selectName': 'select_attack',
    } | sounds(hero - 99) | parts(f'Player{hero - 99}')


def element(name, value):
    if isinstance(value, list):
        value = ''.join(f'<{entry[0]}>{element("path", entry[1])}</{entry[0]}>' if isinstance(entry, tuple) else f'<string>{entry}</string>'
                        for entry in value)
    return f'<{name}>{value}</{name}>'


for number in cast.HEROES:
    lines = [f'  {element(name, value)}' for name, value in description(number).items()]
    text = '\n'.join([*table_file.head(), '<ModelControlData>', *lines, '</ModelControlData>', ''])
    table_file.write(f'RoleModelControlData_{number - 99}', text, 'data')


def prefab_config():
    """Where the menus find the parts of world/figures/hero.xml and weapon.xml, which all heroes share."""
    tiers, stages = TIERS[1:], (1, 2, 3)
    lines = [element(f'mWeapon{tier}Path', f'weapon{tier}') for tier in tiers] + [element('wingAnimaPath', 'wing')]
    for tier in tiers:
        groups = ''.join(element('TempStringList', element('paths', [f'weapon{tier}/model/enchant{stage}'])) for stage in stages)
        lines.append(element(f'weapon{tier}EnchantPathList', groups))
    lines += [element(f'weapon{tier}PathEffect', [f'weapon{tier}/model/glint']) for tier in tiers]
    lines += [element(f'weapon{tier}EnchantEffectPaths', [f'enchant{stage}' for stage in stages]) for tier in tiers]
    return '\n'.join([*table_file.head(), '<UIRoleontrollerConfigData>', *(f'  {line}' for line in lines), '</UIRoleontrollerConfigData>', ''])


for number in cast.HEROES:
    table_file.write(f'RolePrefabConfig_{number - 99}', prefab_config())
