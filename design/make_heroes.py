#!/usr/bin/env python3
"""Makes the tables of heroes: "role_shown_config_" and "role_level_config_". Who they are stands in cast.py."""
import cast
import ids
import table_file

NORMAL, TOP = 5, 10                     # from level 6 a hero is woken and has wings
# In a run, at level 1 and for each further one, of a hero whose strength is 1. A crow has about 20 hit points.
ATTACK, DEFENCE, TAP = (20, 8), (5, 3), (28, 8)
# In the battle mode, where the knight with his first sword passes the first mark, 1,500, and a grown team of two the last, 10,000.
FIGHT, WING_FIGHT = (1050, 30), (200, 100)


def at(curve, level):
    return curve[0] + curve[1] * (level - 1)


def shown(number, hero):
    return {'roleId': number, 'logoName': f'hero{number}', 'largeLogoName': f'hero{number}_large', 'middleLogoName': f'hero_head_{number}',
            'logoNameAtDisable': f'hero{number}_off', 'prefabName': f'Role{number - 99}', 'shortDesc': hero.element, 'startWeaponId': ids.CHAINS[number][0],
            'oneKeyPayConfigId': ids.hero_step(number, 'one_key'), 'm_Flag': hero.flag, 'minLevel': hero.joins, 'petId': hero.pet,
            'wakeUpPayConfigId': ids.hero_step(number, 'wake_up'), 'wingUpPayConfigId': ids.hero_step(number, 'wing_up'),
            'wakeupDesc': hero.woken[0], 'wakeupPower': hero.woken[1], 'wakeupScore': hero.woken[2], 'wakeupID': cast.WINGS[hero.wings][0],
            'attackInit': round(FIGHT[0] * hero.strength), 'attackLevelUp': round(FIGHT[1] * hero.strength),
            'wingAttackInit': round(WING_FIGHT[0] * hero.strength), 'wingAttackLevelUp': round(WING_FIGHT[1] * hero.strength)}


def levels(number, hero):
    """Level 0 is the hero before he joins: he is shown as he will be then."""
    for level in range(TOP + 1):
        real = max(level, 1)
        bar, woken = min(real, NORMAL) - 1, max(level - NORMAL, 0)
        yield {'itemId': number, 'level': level, 'attackLevel': int(hero.attack[bar]), 'defenseLevel': hero.defence, 'lifeLevel': int(hero.life[bar]),
               'attack': round(at(ATTACK, real) * hero.strength), 'defense': at(DEFENCE, real) + hero.defence, 'coinAddRate': 2 * (real - 1),
               'payConfigId': ids.hero_level(number, real), 'skillLevel': woken, 'powerLevel': woken, 'additionLevel': woken,
               'skillRate': cast.WINGS[hero.wings][1][woken - 1] if woken else 0, 'TouchAttack': round(at(TAP, real) * hero.strength)}


HEROES = cast.HEROES.items()
table_file.write('role_shown_config_', table_file.table('RoleShownConfig', [shown(number, hero) for number, hero in HEROES]))
table_file.write('role_level_config_', table_file.table('RoleLevelProperty', [row for number, hero in HEROES for row in levels(number, hero)]))
