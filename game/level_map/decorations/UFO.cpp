#include "game/level_map/decorations/UFO.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/widgets/PositionTween.h"
#include "game/core/GameDataManager.h"
#include "game/core/PayManager.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/pets/rules/OpenEggConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/sdk/LogSender.h"
#include "game/ui/UIManager.h"

static constexpr const char* EGG_SCREEN = "OpenEggUI";

void UFO::enabled() {
    other->setActive(false);
    flight->restart();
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

void UFO::OnClickDropEgg() {
    UIManager::instance->ShowPanel(EGG_SCREEN, Depth::onTop());
    UIManager::instance->CallPanelFunction(EGG_SCREEN, "OnRequest", eggOnOffer());
}
void UFO::OnClickChannelActivity() { LogSender::SendPageLog(false, "关卡选择界面", "摇摇乐按钮"); }

void UFO::describe(Description<UFO>& d) {
    FIELDS(d, flight);
    CHILDREN(d, other);
    MESSAGES(d, TrueIn, OnClickDropEgg, OnClickChannelActivity);
}
