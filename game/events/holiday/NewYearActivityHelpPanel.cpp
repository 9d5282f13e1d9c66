#include "game/events/holiday/NewYearActivityHelpPanel.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigItem.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/level_map/rules/ModelLevel_Game_UI_Connector.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/shop/LevelOffers.h"
#include "game/shop/PriceTag.h"
#include "game/ui/Depth.h"

using enum EQuenthHelpType;
static constexpr int HELPER = 105, HELPERS_HELPER = 101, PET = ItemID::Pet2;

static ModelLevel_Game_UI_Connector& game() { return *ModelLevel_Interface::getInterface(); }
static std::string nameOf(int item) { return ItemManager::instance->has(item) ? ItemManager::instance->GetItem(item).name : ""; }

namespace {
struct Offer {
    std::string text;
    int item;  // whose picture is shown
};
}  // namespace

static Offer offerOf(EQuenthHelpType kind, const NewYearPurchaseMessage& pack) {
    const int hero = game().GetCurRoleID(), weapon = game().GetCurRoleWeaponID();
    switch (kind) {
    case RoleWakeUp: return {"超级觉醒", hero};
    case BuyPet: return {"召唤" + nameOf(PET), PET};
    case BuyWeapon: return {"召唤" + game().GetCurRoleWeaponName(), weapon};
    case EnchantWeapon: return {"武器附魔", weapon};
    case UpgradePet: return {"精灵进化", GameDataManager::getCurrentPetId()};
    case UpgradeWeapon: return {"武器进化", weapon};
    case UpgradeRole: return {nameOf(hero) + "满级", hero};
    default: return {pack.firecrackName, pack.packageRewards.empty() ? ItemID::None : pack.packageRewards.front().id};
    }
}

void NewYearActivityHelpPanel::Show(EQuenthHelpType kind, CallBack_Void callback) {
    NewYearActivityHelpPanel& screen = *open(Depth::Dialog);
    screen.eHelpType = kind;
    screen.callFunc = callback;
    screen.fill();
}

void NewYearActivityHelpPanel::fill() {
    const Offer offer = offerOf(eHelpType, PackMsg);
    labBtnTxt->setText("接受帮助");
    labDescTxt->setText(offer.text);
    labDescTxt2->setText(eHelpType == None ? "可以对年兽王产生巨大伤害！" : "快来使用吧！");
    spOffer->setPicture(ItemManager::instance->has(offer.item) ? ItemManager::instance->GetItem(offer.item).spriteName : "gift");
    labTitle->setText(nameOf(game().GetCurRoleID() == HELPER ? HELPERS_HELPER : HELPER) + "帮助");
    spRoleImg->setPicture(game().GetQuenthHelpRoleSpriteName());
    refresh();
}
void NewYearActivityHelpPanel::refresh() {
    const PayConfigItem cost = LevelOffers::priceOfHelp(eHelpType, HeroId(game().GetCurRoleID()), PetId(GameDataManager::getCurrentPetId()), PackMsg);
    price->show(&cost);
}

static bool givePet() {
    if (ItemManager::instance->owns(PET) || !PetModelManager::HasPetGameModel(PetId(PET)))
        return false;
    ItemManager::instance->AddItem(PET, 1);
    game().ActivePet(PET);
    game().resetPetSKillIconOnly();
    return true;
}

void NewYearActivityHelpPanel::OnClickAcceptHelp() {
    const CallBack_Void granted{this, &NewYearActivityHelpPanel::afterHelp};
    const CallBack_Void_B answered{this, &NewYearActivityHelpPanel::onAnswer};
    switch (eHelpType) {
    case RoleWakeUp: return game().WakeCurRole(granted);
    case BuyPet: return onAnswer(givePet());
    case BuyWeapon: return game().BuyCurRoleWeapon(answered);
    case EnchantWeapon: return game().EnchantCurRoleWeapon(answered);
    case UpgradePet: return game().OneKeyUpgradePet(granted);
    case UpgradeWeapon: return game().OneKeyUpgradeWeapon(granted);
    case UpgradeRole: return game().OneKeyUpgradeRole(granted);
    default: return game().BuyCrystalStone(PackMsg, granted);
    }
}

void NewYearActivityHelpPanel::onAnswer(bool granted) {
    if (granted)
        afterHelp();
}

void NewYearActivityHelpPanel::afterHelp() {
    game().PlayQuenthHelpBtnBack_();
    OnClose();
}

void NewYearActivityHelpPanel::OnClose() {
    close();
    std::exchange(callFunc, {})();
}

void NewYearActivityHelpPanel::describe(Description<NewYearActivityHelpPanel>& d) {
    FIELDS(d, PackMsg);
    d.child("window/ribbon/labTitle", &NewYearActivityHelpPanel::labTitle);
    CHILDREN(d, labBtnTxt, labDescTxt, labDescTxt2, spRoleImg, spOffer, price);
    MESSAGES(d, OnClickAcceptHelp);
}
