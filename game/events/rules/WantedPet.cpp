#include "game/events/rules/WantedPet.h"
#include "engine/base/Random.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigItem.h"
#include "game/core/PayConfigManager.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/pets/rules/Pet.h"
#include "game/pets/rules/PetEnums.h"
#include "game/pets/rules/PetManager.h"
#include <algorithm>

std::vector<PetId> WantedPet::missing() {
    std::vector<PetId> pets;
    for (int i = 0; i < PetManager::GetPetTotalCount(); ++i)
        if (const PetId pet = idOf(PetIndex(i)); !PetManager::hasOwnedPet(pet) && eggFor(pet).fragmentId > 0)
            pets.push_back(pet);
    return pets;
}

PetId WantedPet::choose() {
    const PetId own(ModelLevel_Interface::getInterface()->getRolePet(GameDataManager::getCurrentRoleId()));
    const std::vector<PetId> others = missing();
    return others.empty() || std::ranges::find(others, own) != others.end() ? own : Random::current().pick(others);
}

OpenEggParam WantedPet::eggFor(PetId pet) {
    OpenEggParam egg{.from = OpenEggFrom::Exchange_Pet, .requireItemId = pet.value, .fragmentCout = -1};
    const Row<Pet> row = PetManager::getPet(pet);
    if (const Row<PayConfigItem> price = row ? PayConfigManager::getPayConfig(row->unlockPayConfigId) : nullptr) {
        egg.fragmentId = price->buyInFragmentId;
        if (!PetManager::hasOwnedPet(pet))
            egg.fragmentCout = price->priceInFragment - ItemManager::instance->count(egg.fragmentId);
    }
    return egg;
}
