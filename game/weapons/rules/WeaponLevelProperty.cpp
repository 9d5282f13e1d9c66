#include "game/weapons/rules/WeaponLevelProperty.h"
#include "engine/scene/Description.h"

void WeaponLevelProperty::describe(Description<WeaponLevelProperty>& d) {
    FIELDS(d, weaponId, levelId, attackLevel, powerLevel, attackAdd, powerAdd, upgradeTimes, cdTimes, duration, timeBetween, playTimes, payConfigId,
           level, scoreAddRate, coinAddRate, PropertyText1, PropertyText2);
}
