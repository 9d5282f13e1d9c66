#include "game/pets/rules/PetUpgradeController.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigManager.h"
#include "game/pets/rules/PetManager.h"
#include "game/sdk/LogSender.h"
#include "game/shop/rules/SessionDiscount.h"

static constexpr int CALLED_WITH_FRAGMENTS = 9;  // in the log of goods
static constexpr int SMALL_TOP_UP = 70, LARGE_TOP_UP = 180;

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

// --- What is sold ---

static Row<PayConfigItem> priceOfStep(const Pet& pet) {
    const PetUpgradeStep step = PetUpgradeController::getPetCurrStep(pet.id());
    if (step == PetUpgradeStep::HAS_EVOLVE_NEXT)
        return PayConfigManager::getPayConfig(pet.stageAhead(pet.m_Level())->payConfigItemId);
    const Row<PetLevelConfig> level = step == PetUpgradeStep::END ? nullptr : PetManager::getLevelConfig(pet.id(), pet.m_Level());
    return level ? PayConfigManager::getPayConfig(level->upgradePayConfigId) : nullptr;
}
PetOrder PetUpgradeController::orderOf(PetDeal deal, PetId id) {
    const Row<Pet> pet = PetManager::getPet(id);
    if (!pet || PetManager::IsPetUnlock(id) == (deal == PetDeal::Unlock))
        return {};
    if (deal == PetDeal::Unlock)
        return {.config = PayConfigManager::getPayConfig(pet->unlockPayConfigId), .petId = id, .unlock = true};
    if (deal == PetDeal::Upgrade)
        return {.config = priceOfStep(*pet), .petId = id, .toLevel = pet->m_Level() + 1};
    const EvolveInfo* const stage = pet->stageAhead(pet->m_Level());
    if (!stage)
        return {};
    return {.config = PayConfigManager::getPayConfig(stage->quickEvolvePayConfigId), .petId = id, .quick = true, .toLevel = stage->level + 1};
}
bool PetUpgradeController::comesForFragments(PetId id) {
    const Row<PayConfigItem> price = priceOf(PetDeal::Unlock, id);
    return price && price->buyInFragmentId > 0 && ItemManager::instance->count(price->buyInFragmentId) >= price->priceInFragment;
}

void PetOrder::grant(Sale paidBy) const {
    const bool fragments = paidBy == Sale::Fragments;
    if (unlock) {
        ItemManager::instance->AddItem(petId.value, 1);
        if (fragments)
            LogSender::SendCollectInfo({petId.value, 1}, CALLED_WITH_FRAGMENTS);
    } else if (fragments)  // they buy steps, whatever was asked for: as many as there are levels on the way
        PetManager::UpgradePet(petId, toLevel - ItemManager::instance->level(petId.value));
    else if (quick)
        PetManager::QuickUpgradePet(petId, toLevel);
    else
        PetManager::UpgradePet(petId, 1);
}

// --- How it is paid ---

static int topUpOf(const PayConfigItem& price, int itemId, int missing) {
    if (price.priceInLess > 0)
        return price.priceInLess;
    const int missingDiamonds = itemId == ItemID::Diamond ? missing : price.priceInDiamond - ItemManager::instance->count(ItemID::Diamond);
    return missingDiamonds <= SMALL_TOP_UP ? SMALL_TOP_UP : LARGE_TOP_UP;
}
static PurchasePolicy policyOf(const PetOrder& order, bool force) {
    return {.fragments = true, .money = order.unlock || order.quick, .moneyPaid = force, .topUp = topUpOf};
}

bool PetUpgradeController::sellsAtDiscount(const PetOrder& order) {
    return order.unlock && SessionDiscount::isInForce() && PetManager::mInf->isCheapBuyShow();
}
void PetUpgradeController::markDiscountBought() {
    PetManager::mInf->MarkBuyWarriorGift();
    SessionDiscount::take();
}

Sale PetUpgradeController::settle(PetOrder order, bool force) {
    current().pending = order;
    if (!PetManager::getPet(order.petId))
        return Sale::NoGoods;
    return buy(order.config, policyOf(order, force), PayIntent::current().last, [&](Sale sale) {
        if (sale != Sale::Money || force)
            order.grant(sale);
        else if (sellsAtDiscount(order))
            OnPayCheapCallPetResult(true);
        else
            OnPayResult(true);
    });
}
void PetUpgradeController::OnPayResult(bool result, int, int) {
    if (result)
        settle(current().pending, true);
}
void PetUpgradeController::OnPayCheapCallPetResult(bool result, int, int) {
    if (result)
        markDiscountBought();
    OnPayResult(result);
}

bool PetUpgradeController::dealPay(Row<PayConfigItem> config, PetId petId, bool unlock, bool quick, bool evolve, int toLevel, bool force) {
    const PetOrder order{config, petId, unlock, quick, evolve, toLevel};
    const bool atOnce = canPayAtOnce(config, policyOf(order, force));
    return sold(settle(order, force)) && atOnce;
}
bool PetUpgradeController::deal(PetDeal deal, PetId pet, const PayLogInfo& intent) {
    PayIntent::save(intent);
    return sold(settle(orderOf(deal, pet), false));
}
