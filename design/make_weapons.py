#!/usr/bin/env python3
"""Makes the tables of weapons, their levels, skills and enchantments. Names and stories stand in cast.py."""
import cast
import ids
import table_file

LEVELS = 5
CLICKS = (8, 10, 12, 15, 15)                # by level: upgrade clicks to the next one
# by the weapon's place in its chain, at level 1 and for each further one
ATTACK = (8, 2), (20, 4), (40, 8)
COINS, SCORE = ((0, .01), (.05, .02), (.15, .04)), ((.02, .02), (.12, .03), (.28, .06))       # bonus of a run: .1 is a tenth more
FIGHT = ((400, 40), (400, 80), (600, 130))                                                    # in the battle mode, from level 0


def at(curve, level):
    return round(curve[0] + curve[1] * (level - 1), 2)


def between(ends, level):
    """From one end at level 1 to the other at the highest."""
    return ends[0] + (ends[1] - ends[0]) * (level - 1) / (LEVELS - 1)


def level_id(weapon, level):
    return 10 * (weapon - 1099) + level


def weapon_row(hero, tier, weapon):
    """The first weapon carries the first skill, the others the second one."""
    number, (name, story) = 2 * (hero - 100) + min(tier, 1), cast.HEROES[hero].weapons[tier]
    chain = ids.CHAINS[hero]
    return {'weaponId': weapon, 'weaponName': name, 'spriteName': f'weap{hero - 99}_{tier + 1}', 'prefabName': f'weapons/weapon{hero - 99}_{tier + 1}',
            'maxLevel': LEVELS, 'weaponShortDesc': story, 'levelInfoIds': ','.join(str(level_id(weapon, level)) for level in range(1, LEVELS + 1)),
            'nextLevelWeaponId': chain[tier + 1] if tier + 1 < len(chain) else 0, 'oneKeyUpgradeConfigId': ids.weapon_step(weapon, 'one_key'),
            'callPayConfigId': ids.weapon_step(weapon, 'call'), 'skillId': number, 'showText1': '技能冷却', 'showText2': '武器攻击',
            'levelSpriteName': f'grade_{2 * tier + 1}', 'attackInit': FIGHT[tier][0], 'attackLevelUp': FIGHT[tier][1]}


def level_rows(hero, tier, weapon):
    """No blow reaches further for its weapon, so the prompts' "power" is the bonus of the score, in percent."""
    skill = cast.HEROES[hero].skills[min(tier, 1)]
    for level in range(1, LEVELS + 1):
        timing = LEVELS if tier == 2 else level            # what the second weapon has reached stays
        cooldown, attack = round(between(skill.cooldown, timing)), round(at(ATTACK[tier], level) * cast.HEROES[hero].strength)
        yield {'weaponId': weapon, 'levelId': level_id(weapon, level), 'attackAdd': attack, 'powerAdd': round(100 * at(SCORE[tier], level)),
               'upgradeTimes': CLICKS[level - 1], 'cdTimes': cooldown, 'duration': round(between(skill.seconds, timing), 2),
               'timeBetween': skill.between, 'playTimes': round(between(skill.shots, timing)),
               'payConfigId': ids.weapon_click(weapon, level), 'level': level, 'scoreAddRate': at(SCORE[tier], level), 'coinAddRate': at(COINS[tier], level),
               'PropertyText1': f'{cooldown}秒', 'PropertyText2': f'+{attack}'}


def skills():
    for hero in ids.HEROES:
        for slot, skill in enumerate(cast.HEROES[hero].skills):
            yield {'skillId': 2 * (hero - 100) + slot, 'spriteName': skill.icon, 'skillName': skill.name, 'longDesc': skill.story, 'prefabName': skill.model}


def enchantments():
    """A chain shares its stages, so that they outlive an evolution; each weapon opens one more."""
    for hero, chain in ids.CHAINS.items():
        for tier, weapon in enumerate(chain):
            yield {'WeaponId': weapon, 'WeaponEnchantIds': ','.join(map(str, ids.enchant_stages(hero)[:tier + 1])),
                   'costFragmentId': ids.RUNES[cast.HEROES[hero].rune], 'PayId': ids.weapon_step(weapon, 'enchant')}


PLACES = [(hero, tier, weapon) for hero, chain in ids.CHAINS.items() for tier, weapon in enumerate(chain)]
table_file.write('weapon_property_', table_file.table('WeaponProperty', [weapon_row(*place) for place in PLACES]))
table_file.write('weapon_level_property_', table_file.table('WeaponLevelProperty', [row for place in PLACES for row in level_rows(*place)]))
table_file.write('Skill_Config', table_file.record('SkillData', 'skillInfos', 'SkillProperty', skills()))
table_file.write('WeaponEnchantConfigList', table_file.table('WeaponEnchantConfig', enchantments()))
