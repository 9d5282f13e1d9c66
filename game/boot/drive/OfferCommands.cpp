#include "game/boot/drive/OfferCommands.h"
#include "engine/app/Driver.h"
#include "game/battle_screens/UIPVEFightAccount.h"
#include "game/battle_screens/UIPVEGiftPush.h"
#include "game/core/ItemID.h"
#include "game/core/ItemManager.h"
#include "game/dialogs/NoticeUI.h"
#include "game/facade/DataController.h"
#include "game/heroes/RoleGiftUI.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/pets/PetDownloadUI.h"
#include "game/prompts/CollectWeaponUI.h"
#include "game/shop/NoticeBuyPetUI.h"
#include "game/shop/NoticeBuyPropUI.h"
#include "game/shop/gifts/DoubleGiftBoxUI.h"
#include "game/shop/gifts/IosVideoGiftUI.h"
#include "game/shop/gifts/LuckyComeAni.h"
#include "game/shop/gifts/UIBigGiftCome.h"
#include "game/shop/gifts/UIBigGifts.h"
#include "game/shop/gifts/UISuperCheap.h"
#include "game/shop/packs/UIPackagePet.h"
#include "game/shop/packs/UIPackageRole.h"

static void showShortage() {
    NoticeUI::Is_BuyCoinAndDiamond = true;
    NoticeUI::m_BuyItemId = ItemID::Diamond;
    NoticeUI::Show({}, {NoticePanelType::DoubleButton, "钻石不足"});
}

// Every hero starts at level 1, and this page is for a fifth hero without a level.
static void showFifthHero() {
    ItemManager::instance->GetItem(ItemID::Role5).setLevel(0);
    DataController::instance->chooseHero(HeroId(ItemID::Role5));
    RolePropertyPanel::Show(SELECT_INDEX::ROLE5, "", {}, true);
}

static constexpr struct {
    const char* name;
    void (*show)();
} OFFERS[] = {
    {"heroes", UIPackageRole::Show},
    {"pets", UIPackagePet::Show},
    {"packs", [] { RoleGiftUI::Show("", {}); }},
    {"fifth", showFifthHero},
    {"weapon", [] { CollectWeaponUI::Show(WeaponId(ItemID::WeaponStart)); }},
    {"cheap", UISuperCheap::Show},
    {"lucky", LuckyComeAni::Show},
    {"starter", [] { UIBigGiftCome::Show(BigGiftComeFrom::FirstGuide); }},
    {"warrior", [] { UIBigGifts::Show(BigGiftsType::Warrior, BigGiftsShowPostion::SelectModelUI); }},
    {"box", [] { DoubleGiftBoxUI::Show(GiftPushPageId::主界面, true, true, false); }},
    {"video", [] { IosVideoGiftUI::Show(IosVideoType::视频礼包); }},
    {"pet", [] { NoticeBuyPetUI::Show(PetId(ItemID::Pet2), false, false); }},
    {"shortage", showShortage},
    {"download", [] { PetDownloadUI::Show(PetId(ItemID::Pet3), false); }},
    {"prop", [] { NoticeBuyPropUI::Show(1, 3); }},
    {"help", [] { UIPVEGiftPush::Show(false, ""); }},
    {"puzzle", [] { UIPVEFightAccount::Show(true, "1_20,2_3000,1000_4,1053_1,1054_1"); }},
};

void addOfferCommands(Driver& driver) {
    driver.add("offer NAME", "opens an offer; a wrong name lists them all", [](const Driver::Arguments& given) {
        std::string names;
        for (const auto& [name, show] : OFFERS) {
            if (given.text(0) == name) {
                show();
                return Driver::ok();
            }
            names += std::string(" ") + name;
        }
        return Json::object().with("error", "the offers are:" + names);
    });
}
