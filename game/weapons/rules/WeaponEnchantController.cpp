#include "game/weapons/rules/WeaponEnchantController.h"
#include "engine/scene/Description.h"

void WeaponEnchantController::SetEnchantShow(int showindex) {
    curIndex = showindex;
    for (std::size_t i = 0; i < EffectList.size(); ++i)
        if (EffectList[i])
            EffectList[i]->setActive(int(i) <= showindex);
    if (glint)
        glint->setActive(showindex < 0);
}
void WeaponEnchantController::describe(Description<WeaponEnchantController>& d) { FIELDS(d, EffectList, glint); }
