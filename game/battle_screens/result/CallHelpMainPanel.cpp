/*
 * Puts one of four displays on show for a help offer. show() first empties or hides them all, then
 * the offer's condition picks a hero, a weapon or a pet. Pets have two displays, a model or a
 * skeleton animation, depending on what exists for them.
 */
#include "game/battle_screens/result/CallHelpMainPanel.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Skeleton2D.h"
#include "game/heroes/HeroView.h"
#include "game/heroes/rules/UIRoleController.h"
#include "game/pets/PetView.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/pets/rules/PetSpineAnimationManager.h"
#include "game/weapons/WeaponView.h"

static constexpr int LAST_ENCHANT_STAGE = 2;

void CallHelpMainPanel::show(CallHelpDate offer, HeroId mainHero) {
    // The panel can be shown again with another kind of offer, and the previous goods would
    // otherwise stand beside the new ones.
    panel_Help3D->clear();
    panel_Help3D->node().setActive(false);
    panel_HelpWeapon->clear();
    panel_HelpPet->hide();
    panel_HelpPetSpine->node().setActive(false);
    if (offer.condition == CallHelpCondition::推送主将武器一键满级)
        ShowDefeatCallHelpWeaponModel(WeaponId(offer.id));
    else if (offer.condition == CallHelpCondition::推送随机宠物)
        ShowDefeatCallHelpPetModel(PetId(offer.id));
    else
        ShowDefeatCallHelpRoleModel(offer.hasGoods() ? HeroId(offer.id) : mainHero);
}

void CallHelpMainPanel::ShowDefeatCallHelpRoleModel(HeroId id) {
    panel_Help3D->node().setActive(true);
    panel_Help3D->show(id);
    // Without a controller the hero still appears, just without the weapon and the waking
    // animation.
    if (const Ref<UIRoleController> hero = panel_Help3D->controller()) {
        hero->showWeaponForGoodEffect();
        hero->PlayWakeUp();
    }
}

void CallHelpMainPanel::ShowDefeatCallHelpWeaponModel(WeaponId id) {
    panel_HelpWeapon->show(id);
    panel_HelpWeapon->showEnchantment(LAST_ENCHANT_STAGE);
}

void CallHelpMainPanel::ShowDefeatCallHelpPetModel(PetId id) {
    // A model is preferred. The skeleton is the fallback for pets without one.
    if (PetModelManager::HasPetModel(id))
        return panel_HelpPet->show(id);
    // The node was hidden by show() and is activated only after loading succeeds, so a failure
    // leaves the place empty and a warning in the log.
    if (!PetSpineAnimationManager::current().LoadPetSpineAnimAsset(*panel_HelpPetSpine, indexOf(id)))
        return logWarning("this pet has no skeleton animation: {}", id.value);
    panel_HelpPetSpine->node().setActive(true);
    panel_HelpPetSpine->play(PetSpineAnimationManager::IDLE, true);
}

void CallHelpMainPanel::describe(Description<CallHelpMainPanel>& d) {
    CHILDREN(d, panel_Help3D, panel_HelpWeapon, panel_HelpPet, panel_HelpPetSpine);
}
