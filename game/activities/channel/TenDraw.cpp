#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "game/activities/channel/UIChannelActivityMainPanel.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigItem.h"
#include "game/core/PayConfigManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/Purchase.h"
#include "game/events/rules/WantedPet.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/eggs/EggRewardUI.h"
#include "game/pets/rules/OpenEggConfig.h"
#include "game/pets/rules/OpenEggData.h"
#include "game/pets/rules/PetEnums.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetRewardManager.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/ServerData.h"
#include "game/shop/PriceWords.h"
#include <algorithm>

// The ten-draw of the channel's activity screen: one advanced egg, for a pet or for the hero's weapon.

static constexpr int CLICK_LOG = -102, INTENT_STEP = 6;
static constexpr int PET_EGG = 2, WEAPON_EGG = 10;  // in the logs

// Null if the tables have no pack for the request.
static OpenEggData::Packs* packsFor(const OpenEggParam& request) {
    OpenEggData& eggs = PetRewardManager::current().GetOpenEggData();
    const bool pet = request.from == OpenEggFrom::Exchange_Pet;
    auto& lists = pet ? eggs.m_PetRewardPacks : eggs.m_WeaponRewardPacks;
    const auto found = lists.find(request.requireItemId);
    if (found == lists.end() || int(found->second.size()) <= (pet ? 0 : request.fragmentId + 1))
        return nullptr;
    const bool isEmpty = std::ranges::any_of(found->second, [](const EggRewardPack& pack) { return pack.items.empty(); });
    return isEmpty ? nullptr : &found->second;
}

static Row<PayConfigItem> priceOf(OpenEggFrom from) {
    return PayConfigManager::getPayConfig(PetRewardManager::current().getOpenEggInfo(from).configSuperId);
}
// One tap pays, and chance decides on the kind of egg, so the entry names the price of both.
std::string UIChannelActivityMainPanel::tenDrawPrice() {
    const std::string pet = priceWords(priceOf(OpenEggFrom::Exchange_Pet)), weapon = priceWords(priceOf(OpenEggFrom::Weapon_Page));
    return pet == weapon ? textOf("每次{}", pet) : textOf("每次{}\n或{}", pet, weapon);
}

void UIChannelActivityMainPanel::OnOpenShiLianChou() {
    if (ServerData::skips(ServerData::Skipped::TenDraw))
        return;
    LogSender::SendTmpLog(CLICK_LOG);
    if (Random::current().happens(50) || PetManager::mInf->isWeaponMax())
        doPetShiLianChou();
    else
        doWeapenShiLianChou();
}

void UIChannelActivityMainPanel::doPetShiLianChou() {
    logDetail("Pet10连");
    param = WantedPet::eggFor(WantedPet::choose());
    OnGetEgg(false);
}
void UIChannelActivityMainPanel::doWeapenShiLianChou() {
    logDetail("Weapon10连");
    param = {.from = OpenEggFrom::Weapon_Page, .requireItemId = GameDataManager::getCurrentRoleId()};
    OnGetEgg(false);
}

void UIChannelActivityMainPanel::OnGetEgg(bool force) {
    if (param.from == OpenEggFrom::Weapon_Page)  // the last draw may have brought the hero a weapon: this one holds the next
        param.fragmentId = RoleConfig::getRoleWeaponIndex(HeroId(param.requireItemId));
    const Row<PayConfigItem> price = priceOf(param.from);
    if (!price || !packsFor(param))
        return logWarning("the ten-draw for {} lacks its price or its pack", param.requireItemId);
    const int eggId = param.from == OpenEggFrom::Exchange_Pet ? PET_EGG : WEAPON_EGG;
    const Sale sale = buy(price, {.money = !force, .free = false, .afterTopUp = PurchasePolicy::OneMoreTry},
                          {PayReason::Buy, ItemID::Egg, eggId, INTENT_STEP, PayPos::十连抽界面}, [&](Sale) { OpenEgg(price, eggId); });
    if (!sold(sale) && force && price->priceInMoney > 0)
        OpenEgg(price, eggId);
}

void UIChannelActivityMainPanel::OpenEgg(Row<PayConfigItem> configSuper, int eggId) {
    OpenEggData::Packs& packs = *packsFor(param);
    const std::size_t pets = PetRewardManager::current().GetOpenEggData().m_PetRewardPacks.size();
    const std::size_t index = eggId == PET_EGG ? std::size_t(PetRewardManager::GetNextEggRewardPackIndex(param.requireItemId)) % pets % packs.size()
                                               : std::size_t(param.fragmentId + 1);
    std::vector<ItemStack> items = packs[index].getItems();
    for (ItemStack& item : items) {
        item = PetRewardManager::withFragment(item, param);
        ItemManager::instance->AddItem(item.itemId, item.count);
    }
    LogSender::SendCollectInfo(items, eggId);
    EggRewardUI::Show(param.from, configSuper, items, param.requireItemId, param.fragmentId, param.fragmentCout, {}, {}, false, true);
}
