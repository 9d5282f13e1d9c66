#include "game/weapons/rules/WeaponEnchantController.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"

void WeaponEnchantController::SetEnchantShow(int showindex) {
    curIndex = showindex;
    for (std::size_t i = 0; i < EffectList.size(); ++i)
        if (EffectList[i])
            EffectList[i]->setActive(int(i) <= showindex);
    if (!glint)
        return;
    glint->setActive(showindex < 0);
    if (const Ref<Model> weapon = node().component<Model>())
        glint->setLocalPosition({0, 0, weapon->high().z});  // the tip of the blade
}
void WeaponEnchantController::describe(Description<WeaponEnchantController>& d) { FIELDS(d, EffectList, glint); }
