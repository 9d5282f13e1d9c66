#include "game/weapons/rules/WeaponLevelProperty.h"
#include "engine/scene/Description.h"

void WeaponLevelProperty::describe(Description<WeaponLevelProperty>& d) {
    using W = WeaponLevelProperty;
    d.field("weaponId", &W::weaponId).field("levelId", &W::levelId).field("attackLevel", &W::attackLevel).field("powerLevel", &W::powerLevel)
        .field("attackAdd", &W::attackAdd).field("powerAdd", &W::powerAdd).field("upgradeTimes", &W::upgradeTimes).field("cdTimes", &W::cdTimes)
        .field("duration", &W::duration).field("timeBetween", &W::timeBetween).field("playTimes", &W::playTimes)
        .field("payConfigId", &W::payConfigId).field("level", &W::level).field("scoreAddRate", &W::scoreAddRate)
        .field("coinAddRate", &W::coinAddRate).field("PropertyText1", &W::PropertyText1).field("PropertyText2", &W::PropertyText2);
}
