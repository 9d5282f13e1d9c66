#!/usr/bin/env python3
"""Makes the tables of pets, their levels and skills. Who they are stands in companions.py."""
import companions
import ids
import table_file

STEPS = (2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7)   # by level: steps to the next one. Nobody takes the last ones, but without them the pet page knows no such level
GROWN = len(STEPS)                      # the level after the last evolution
STAGES = (0, 5, 10)                     # a pet waits at these levels until it is evolved
PORTRAITS = ('icon', 'iconup', 'icontop')
FIGHT = (300, 40)                       # in the battle mode, at level 0 and for each further one


def listed(numbers):
    return ','.join(map(str, numbers))


def stages(pet):
    for stage, (level, portrait) in enumerate(zip(STAGES, PORTRAITS), 1):
        prices = [ids.pet_step(pet, f'{step}{stage}') if stage > 1 else 0 for step in ('evolve', 'quick')]
        yield '_'.join(map(str, (level, *prices, f'pet{pet - 30}{portrait}')))


def pet_row(number, pet):
    return {'m_PetId': number, 'm_SkillId': skill_id(number), 'mExclusiveHeroId': pet.hero, 'm_ModelPrefabName': f'pet{number - 30}', 'm_Flag': pet.flag,
            'unlockPayConfigId': ids.pet_step(number, 'call'), 'levelStr': listed(range(1, GROWN + 1)), 'evolveLevelStr': listed(stages(number)),
            'attackInit': round(FIGHT[0] * pet.strength), 'attackLevelUp': round(FIGHT[1] * pet.strength)}


def skill_id(number):
    """A run counts the heroes' skills first, two each, then the pets'."""
    return 2 * len(ids.HEROES) + number - 31


def skill_level(number, level):
    return 100 * (number - 30) + level


def skill_row(number):
    return {'m_Id': skill_id(number), 'itemId': ids.pet_skill(number), 'unlockPayConfigId': ids.pet_step(number, 'skill'),
            'levelStrs': listed(skill_level(number, level) for level in range(1, GROWN + 1))}


def skill_levels(number, pet):
    for level in range(1, GROWN + 1):
        grown = (level - 1) / (GROWN - 1)
        seconds, cooldown = (round(first + (last - first) * grown, 1) for first, last in (pet.seconds, pet.cooldown))
        yield {'id': skill_level(number, level), 'duration': seconds, 'cdTime': cooldown}


PETS = companions.PETS.items()
TABLES = {
    'petList': ('Pet', [pet_row(number, pet) for number, pet in PETS]),
    'petSkillList': ('PetSkill', [skill_row(number) for number, _ in PETS]),
    'petLevelConfig': ('PetLevelConfig', [{'id': level, 'upgradeTimes': steps, 'upgradePayConfigId': ids.pet_level(level)} for level, steps in enumerate(STEPS, 1)]),
    'petSkillLevelList': ('PetSkillLevelConfig', [row for number, pet in PETS for row in skill_levels(number, pet)]),
}
for name, (record, rows) in TABLES.items():
    table_file.write(name, table_file.table(record, rows))
