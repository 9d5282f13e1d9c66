#include "game/boot/bridges/PetInfImpl.h"
#include "engine/base/Logging.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/activities/channel/UIChannelActivityMainPanel.h"
#include "game/battle_screens/UIPVESelect.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/RunChoice.h"
#include "game/facade/DataController.h"
#include "game/heroes/HeroDeals.h"
#include "game/heroes/RoleDownloadUI.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/pets/UIPetMain.h"
#include "game/pets/eggs/EggRewardUI.h"
#include "game/pets/rules/PetManager.h"
#include "game/shop/PriceWords.h"
#include "game/shop/ShopUI.h"
#include "game/shop/gifts/LuckyComeAni.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "game/sounds/UIMusicManager.h"
#include "game/sounds/UIMusicManager2.h"
#include "game/ui/animations/NimRotateGUI.h"
#include "game/weapons/WeaponPropertyPanel.h"
#include "game/weapons/rules/WeaponConfig.h"

static constexpr int SHOP_ABOVE = 1000;  // the top panel
static constexpr int SUPER_EGG_TIP = 5;  // the number in the tip about the super egg

PetInfImpl::PetInfImpl() { PetManager::RegisterInf(this); }
PetInfImpl::~PetInfImpl() { PetManager::RegisterInf(nullptr); }

// --- Sounds ---

void PetInfImpl::PlayDownloadRole() { UIMusicManager::instance->PlayDownloadRole(); }
void PetInfImpl::PlayDownloadPet() { UIMusicManager::instance->PlayPetDowload(); }
void PetInfImpl::PlaySelectPet(PetId pet) { UIMusicManager::instance->PlayPetSelect(pet); }
void PetInfImpl::PlayUpgradePet() { UIMusicManager::instance->PlayPetUpgraded(); }
void PetInfImpl::PlaySkill(int skillId) { UIMusicManager::instance->PlayPetSkill(skillId); }
void PetInfImpl::PlayTenChouStart() { UIMusicManager2::instance->PlayStartTenChou(); }
void PetInfImpl::PlayDanChouEnd() { UIMusicManager::instance->PlayStartDanChou(); }
void PetInfImpl::PlayHeTi() { UIMusicManager::instance->PlayRoleGift(); }
void PetInfImpl::PlayCheapBuyBtn() { UIMusicManager2::instance->PlayEffect(UIMusicManager2::instance->cheapBuyBtnAudio); }

// --- Weapons ---

WeaponId PetInfImpl::getWeaponId(HeroId hero) { return RoleConfig::getRoleWeaponId(hero); }
int PetInfImpl::getWeaponIndex(HeroId hero) { return RoleConfig::getRoleWeaponIndex(hero ? hero : HeroDeals::currentHero()); }
bool PetInfImpl::isWeaponMax() { return !WeaponConfig::HasNextWeapon(getWeaponId(HeroDeals::currentHero())); }

// A weapon's model comes with that of its hero.
void PetInfImpl::CheckWeaponDownLoad(WeaponId weapon) {
    if (const HeroId owner = WeaponConfig::FindWeaponOwner(weapon); owner && !RoleModelManager::instance->HasRoleModel(owner))
        RoleDownloadUI::Show(owner);
}

static void showPicture(const WeaponProperty& weapon, Node& parent) {
    if (const Ref<NimRotateGUI> turning = parent.component<NimRotateGUI>())
        turning->switchOn(false);
    Templates::current().copy("screens/weapons/parts/absent_weapon", parent)->component<Sprite>()->setPicture(weapon.spriteName);
}
void PetInfImpl::showWeapon(HeroId hero, Node& parent) {
    for (Node& before : parent.children())
        before.destroy();
    const WeaponId weapon = getWeaponId(hero);
    const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon);
    if (!row)
        return;
    if (!RoleModelManager::instance->loadWeaponModel(weapon, parent))
        showPicture(*row, parent);
    UIMusicManager::instance->PlayWeapon(weapon.value);
}

void PetInfImpl::UpdateBeforeWeapon(HeroId hero) {
    const WeaponId best = getWeaponId(hero);
    for (int place = 0; place < RoleConfig::getRoleWeaponIndex(hero) - 1; ++place) {
        const Row<WeaponProperty> earlier = WeaponConfig::getWeaponVO(RoleConfig::getRoleWeaponIdByIndex(hero, place));
        logDetail("Id : {} 武器的最高等级是：{}", earlier->weaponId, earlier->maxLevel);
        ItemManager::instance->UpgradeItemTo(earlier->weaponId, earlier->maxLevel);
        ItemManager::instance->AddItem(earlier->weaponId, 1 - ItemManager::instance->count(earlier->weaponId));
        logDetail("升级了武器：{}", earlier->weaponId);
    }
    GameEventDispatcher::dispatcherEvent(WeaponUpgradeEvent::TAG, WeaponUpgradeEvent(best.value));
}

// --- Offers ---

bool PetInfImpl::CanBuyWarriorGift() { return UIBigGiftsManager::CanBuyWarriorGift(); }
void PetInfImpl::MarkBuyWarriorGift() { UIBigGiftsManager::MarkBuyWarriorGift(); }
void PetInfImpl::TryShowPaymentNote(Label& note, float price) { showMoneyNote(note, price); }
bool PetInfImpl::NeedChangeSummonToUnLock() { return DataController::NeedChangeSummonToUnLock(); }
bool PetInfImpl::isYunYingShang() { return DataController::isYunYingShang(); }
bool PetInfImpl::isCheapBuyShow() { return UIPetMain::isOpen() && UIPetMain::instance->isCheapBuyShow(); }

void PetInfImpl::BuyAllPet(PayPos pos) {
    UIMusicManager::instance->PlayButton();
    MoneyOffer::sell(MoneyOffer::AllPets, pos, [] {
        const PageMarked pack(PageMark::PetPack);  // by it the logs know where the pets came from
        Goods::ownAllPets();
    });
}

// --- Other screens ---

void PetInfImpl::OpenShop() { ShopUI::Show("", Depth::onTop(SHOP_ABOVE), {}); }
void PetInfImpl::ShowLuckyComeAni() { LuckyComeAni::Show(); }
void PetInfImpl::PetActivity() {
    if (RolePropertyPanel::instance)
        RolePropertyPanel::instance->RefreshActitvityPet();
}
void PetInfImpl::OpenChannelActivitySuperEgg() {
    if (EggRewardUI::instance)
        EggRewardUI::instance->numInTip = SUPER_EGG_TIP;
    UIChannelActivityMainPanel::instance->OnGetEgg(false);
}
void PetInfImpl::ChannelActivityShiLianChouRetry() { UIChannelActivityMainPanel::instance->Retry(false); }
void PetInfImpl::PVEPetDownloadResult() {
    if (UIPVESelect::isOpen())
        UIPVESelect::instance->DownFinishToHelp();
}
// The weapon screen starts afresh, and keeps the way by which the player had come to it.
void PetInfImpl::refreshWeaponPage() {
    if (WeaponPropertyPanel::isOpen()) {
        WeaponPropertyPanel::instance->ClearSnowTag();
        WeaponPropertyPanel::instance->node().setActive(false);
        WeaponPropertyPanel::instance->node().setActive(true);
    } else if (RolePropertyPanel::isOpen())
        RolePropertyPanel::instance->OnClickShowWeaponPage();
    else
        WeaponPropertyPanel::Show(EnterWeaponFrom::Normal, {}, {}, false);
}
