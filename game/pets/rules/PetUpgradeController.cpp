#include "game/pets/rules/PetUpgradeController.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Purchase.h"
#include "game/pets/rules/PetManager.h"
#include "game/sdk/LogSender.h"

static constexpr const char* KEY_DISCOUNT = "NeedShowCheapBtn";
static constexpr int CALLED_WITH_FRAGMENTS = 9;  // in the log of goods

PetUpgradeStep PetUpgradeController::getPetCurrStep(PetId id) {
    const Row<Pet> pet = PetManager::IsPetUnlock(id) ? PetManager::getPet(id) : nullptr;
    if (!pet)
        return PetUpgradeStep::None;
    const int level = pet->m_Level();
    if (!pet->stageAhead(level))
        return level < pet->MaxLevel() ? PetUpgradeStep::HAS_NORMAL_END : PetUpgradeStep::END;
    const Row<PetLevelConfig> config = PetManager::getLevelConfig(id, level);
    const bool waits = PetManager::IsEvolveLevel(id, level) && config && pet->getSecondLevel(level) >= config->upgradeTimes;
    return waits ? PetUpgradeStep::HAS_EVOLVE_NEXT : PetUpgradeStep::HAS_NORMAL_NEXT;
}

static int priceOfStep(PetId id) {
    const Row<EvolveInfo> stage = PetManager::getEvolutionData(id, PetManager::getPet(id)->m_Level());
    switch (PetUpgradeController::getPetCurrStep(id)) {
    case PetUpgradeStep::HAS_EVOLVE_NEXT: return stage->payConfigItemId;
    case PetUpgradeStep::HAS_NORMAL_NEXT:
    case PetUpgradeStep::HAS_NORMAL_END: {
        const Row<PetLevelConfig> level = PetManager::getLevelConfig(id, PetManager::getPet(id)->m_Level());
        return level ? level->upgradePayConfigId : -1;
    }
    default: return -1;
    }
}
Row<PayConfigItem> PetUpgradeController::priceOf(PetDeal deal, PetId id) {
    const Row<Pet> pet = PetManager::getPet(id);
    if (!pet || PetManager::IsPetUnlock(id) == (deal == PetDeal::Unlock))
        return {};
    if (deal == PetDeal::Unlock)
        return PayConfigManager::getPayConfig(pet->unlockPayConfigId);
    if (deal == PetDeal::Upgrade)
        return PayConfigManager::getPayConfig(priceOfStep(id));
    const EvolveInfo* const stage = pet->stageAhead(pet->m_Level());
    return stage ? PayConfigManager::getPayConfig(stage->quickEvolvePayConfigId) : nullptr;
}

static void unlock(PetId pet, Sale sale, bool discount) {
    if (sale == Sale::Money && discount && PlayerUtils::GetInt(KEY_DISCOUNT) == 1) {
        PetManager::mInf->MarkBuyWarriorGift();
        PlayerUtils::Save(KEY_DISCOUNT, 0);
    }
    ItemManager::instance->AddItem(pet.value, 1);
    if (sale == Sale::Fragments)
        LogSender::SendCollectInfo({pet.value, 1}, CALLED_WITH_FRAGMENTS);
}
// Fragments buy steps, whatever was asked for: as many as there are levels on the way.
static void quickUpgrade(PetId id, Sale sale) {
    const Row<Pet> pet = PetManager::getPet(id);
    const int toLevel = pet->stageAhead(pet->m_Level())->level + 1;
    if (sale == Sale::Fragments)
        PetManager::UpgradePet(id, toLevel - pet->m_Level());
    else
        PetManager::QuickUpgradePet(id, toLevel);
}

bool PetUpgradeController::dealPay(PetDeal deal, PetId pet, const PayLogInfo& intent, bool discount) {
    const PurchasePolicy policy{.fragments = true, .money = deal != PetDeal::Upgrade, .topUp = PurchasePolicy::rowsOrPack};
    return sold(buy(priceOf(deal, pet), policy, intent, [=](Sale sale) {
        switch (deal) {
        case PetDeal::Unlock: return unlock(pet, sale, discount);
        case PetDeal::Upgrade: return PetManager::UpgradePet(pet, 1);
        case PetDeal::QuickUpgrade: return quickUpgrade(pet, sale);
        }
    }));
}
