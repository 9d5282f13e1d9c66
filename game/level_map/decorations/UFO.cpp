#include "game/level_map/decorations/UFO.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "game/core/GameDataManager.h"
#include "game/core/PayManager.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/pets/rules/OpenEggConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/sdk/LogSender.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/pets/eggs/OpenEggUI.h"

void UFO::enabled() {
    shouldHiddenUFO = false;
    other->setActive(false);
}
void UFO::TrueIn() {
    ResetCollider();
    other->setActive(true);
}
void UFO::ResetCollider() {
    Button& egg = *other->componentBelow<Button>();
    egg.switchOn(false);
    egg.switchOn(true);
    ModelLevel_Gamelevel::self->ResetLittleLevelCollider();
}

int UFO::GetTotalTime() const {
    float minutes = 0;
    for (const UFOShowMessage& visit : messages)
        minutes += visit.continueTime + visit.distanceTime;
    return int(minutes * 60);
}

// The hero's own companion first. Who has them all is offered that again.
static PetId petOnOffer() {
    const PetId companion(ModelLevel_Interface::getInterface()->getRolePet(GameDataManager::getCurrentRoleId()));
    if (!PetManager::hasOwnedPet(companion))
        return companion;
    std::vector<PetId> missing;
    for (int i = 0; i < PetManager::GetPetTotalCount(); ++i)
        if (!PetManager::hasOwnedPet(idOf(PetIndex(i))))
            missing.push_back(idOf(PetIndex(i)));
    return missing.empty() ? companion : missing[std::size_t(Random::current().range(0, int(missing.size())))];
}
OpenEggParam UFO::eggOnOffer() {
    const PetId id = petOnOffer();
    OpenEggParam egg{.from = OpenEggFrom::Exchange_Pet, .requireItemId = id.value, .fragmentCout = -1};
    const Row<Pet> pet = PetManager::getPet(id);
    if (const Row<PayConfigItem> price = pet ? PayManager::getConfig(pet->unlockPayConfigId) : nullptr) {
        egg.fragmentId = price->buyInFragmentId;
        if (!PetManager::hasOwnedPet(id))
            egg.fragmentCout = price->priceInFragment - ItemManager::instance->count(egg.fragmentId);
    }
    return egg;
}

void UFO::OnClickDropEgg() { OpenEggUI::Show(eggOnOffer()); }
void UFO::OnClickChannelActivity() { LogSender::SendPageLog(false, "关卡选择界面", "摇摇乐按钮"); }

void UFOShowMessage::describe(Description<UFOShowMessage>& d) { FIELDS(d, continueTime, distanceTime); }
void UFO::describe(Description<UFO>& d) {
    d.field("message", &UFO::messages);
    CHILDREN(d, other);
    MESSAGES(d, OnClickDropEgg, OnClickChannelActivity);
}
