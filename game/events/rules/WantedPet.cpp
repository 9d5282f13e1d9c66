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

static std::vector<PetId> withFragments(bool owned) {
    std::vector<PetId> pets;
    for (int i = 0; i < PetManager::GetPetTotalCount(); ++i)
        if (const PetId pet = idOf(PetIndex(i)); PetManager::hasOwnedPet(pet) == owned && WantedPet::eggFor(pet).fragmentId > 0)
            pets.push_back(pet);
    return pets;
}
std::vector<PetId> WantedPet::missing() { return withFragments(false); }

PetId WantedPet::choose() {
    const PetId own(ModelLevel_Interface::getInterface()->getRolePet(GameDataManager::getCurrentRoleId()));
    std::vector<PetId> pets = missing();
    if (pets.empty())
        pets = withFragments(true);
    return pets.empty() || std::ranges::find(pets, own) != pets.end() ? own : Random::current().pick(pets);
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
