#include "game/heroes/HeroOffers.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Grid.h"
#include "game/ads/IosFreeVideoManager.h"
#include "game/ads/OrrinSDKAssist.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/facade/DataController.h"
#include "game/heroes/PetDoubleGiftUI.h"
#include "game/heroes/RoleDoubleGiftUI.h"
#include "game/heroes/RoleGiftUI.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/ServerData.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/CheapBuy.h"
#include "game/shop/gifts/DoubleGiftBoxManager.h"
#include "game/shop/gifts/PackagePushManage.h"
#include "game/shop/gifts/UIBigGifts.h"
#include "game/shop/packs/UIPackageMech.h"
#include "game/shop/packs/UIPackageMonth.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "game/title/UIOnlineComplain.h"

static constexpr float GIFT_BOX_AFTER = 0.2f, PACK_AFTER = 0.1f;  // seconds
static constexpr int ADVERT_POSITION = 3;
static constexpr int LOG_PACK_KEY = -117;
static constexpr GameChannel WESSA_CHANNEL{9};

bool HeroOffers::isWessaMonthBtnShow() {
    return UIPackageMonth::isCardWessa() && (!DataController::isYunYingShang() || GameDataManager::getCurrentChannel() == WESSA_CHANNEL);
}

void HeroOffers::pushWarriorGift() {
    if (!ServerData::skips(ServerData::Skipped::HeroScreenOffer))
        UIBigGifts::push(BigGiftsShowPostion::RoleChooseUI);
}

void HeroOffers::enabled() {
    objIosVideoBtn->setActive(DataController::IsIos());
    m_objectMonth->setActive(UIPackageMonth::isCardWessa());
    OnlineComplainBtnObj->setActive(!TarnellSDK::IsFeldra());
    ObjLiBaoTeJia->setActive(GameDataManager::getCurrentChannel() == GameChannel::纯净包);

    after(GIFT_BOX_AFTER, &HeroOffers::ShowDoubleGiftBox);
    after(PACK_AFTER, &HeroOffers::invoke_showPackage);
    OrrinSDKAssist::showAdvert(ADVERT_POSITION);
}

// A player who has set out already gets no pack over his run.
void HeroOffers::disabled() {
    cancel(&HeroOffers::ShowDoubleGiftBox);
    cancel(&HeroOffers::invoke_showPackage);
}

void HeroOffers::ShowDoubleGiftBox() { DoubleGiftBoxManager::Instance().TryShow(GiftPushPageId::选人界面); }
void HeroOffers::invoke_showPackage() { PackagePushManage::Show(TypePos::角色选择界面); }

void HeroOffers::refresh() {
    rlButtonRoleFlag->setActive(!RoleConfig::hasOwnedAllRole() || !PetManager::hasOwnedAllPet());
    mechPackageButton->setActive(UIPackageMech::s_item().Count() < 1);
    objAndroidVideoBtn->setActive(!DataController::IsIos() && OrrinSDKAssist::isADVideoOpen(IosVideoType::选人界面));
    objRedPoint->setActive(videoBadge.isDue());
    for (const Ref<Node>& key : {mechPackageButton, objAndroidVideoBtn})  // the others of its column move up
        key->parent()->component<Grid>()->layOut();
}

void HeroOffers::showDiscounts(HeroId hero, bool onNormalPage, bool onSuperWakePage) {
    const int index = indexOf(hero).value, position = CheapPos::SecondHero + index - 1;
    const bool forSale = onNormalPage && !RoleConfig::owns(hero);
    CheapBuy_UnLock->offerAt(position, forSale && position >= CheapPos::SecondHero && position <= CheapPos::FifthHero);
    CheapBuy_WakeUp->offerAt(CheapPos::SuperWake, onSuperWakePage && (index == 0 || index == 2));
}

bool HeroOffers::discountsUnlock() const { return CheapBuy_UnLock->inForce(); }
bool HeroOffers::discountsWake() const { return CheapBuy_WakeUp->inForce(); }

void HeroOffers::OnClickBuyRoleGift() {
    const bool lacksHeroes = !RoleConfig::hasOwnedAllRole(), lacksPets = !PetManager::hasOwnedAllPet();
    if (lacksHeroes == lacksPets ? Random::current().chance(0.5f) : lacksHeroes)
        RoleDoubleGiftUI::Show();
    else
        PetDoubleGiftUI::Show();
    LogSender::SendTmpLog(LOG_PACK_KEY);
}

void HeroOffers::OnClickMorePacks() { RoleGiftUI::Show({}, {}); }
void HeroOffers::OnClickMonth() { UIPackageMonth::Show(); }
void HeroOffers::OnClickMech() { UIPackageMech::Show(); }
void HeroOffers::OnClickComplain() { UIOnlineComplain::Show(); }

void HeroOffers::OnClickPlayAndroidVideoBtn() {
    OrrinSDKAssist::AndroidPlayVideo(int(IosVideoType::选人界面), ItemID::Diamond, VIDEO_DIAMONDS, [self = Ref(this)](bool watched) {
        if (watched && self)
            self->videoWatched();
    });
}

void HeroOffers::OnClickPlayVideoBtn() {
    IosFreeVideoManager::PlayVideo(int(IosVideoType::选人界面), ItemID::Diamond, VIDEO_DIAMONDS, {this, &HeroOffers::videoWatched});
}

void HeroOffers::describe(Description<HeroOffers>& d) {
    CHILDREN(d, rlButtonRoleFlag, ObjLiBaoTeJia, mechPackageButton, m_objectMonth, OnlineComplainBtnObj, objAndroidVideoBtn, objIosVideoBtn,
             objRedPoint, CheapBuy_UnLock, CheapBuy_WakeUp);
    MESSAGES(d, OnClickBuyRoleGift, OnClickMorePacks, OnClickMonth, OnClickMech, OnClickComplain, OnClickPlayAndroidVideoBtn, OnClickPlayVideoBtn);
}
