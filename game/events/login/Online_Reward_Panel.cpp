#include "game/events/login/Online_Reward_Panel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Grid.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Tween.h"
#include "game/ads/OrrinSDKAssist.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigItem.h"
#include "game/core/PayConfigManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/Purchase.h"
#include "game/core/RunChoice.h"
#include "game/core/Tips.h"
#include "game/events/login/Online_Reward_Mananger.h"
#include "game/events/rules/OnlineRewardData.h"
#include "game/level_map/rules/ModelLevel_Game_UI_Connector.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/pets/rules/PetManager.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/PriceFace.h"
#include "game/ui/Depth.h"
#include "game/ui/UIManager.h"
#include "game/ui/kit/CentredRow.h"
#include "game/ui/kit/DialogFrame.h"
#include "game/ui/kit/ItemSlot.h"

static constexpr int GAP = 100;  // of depth, above the top screen
static constexpr int CLAIM_LOG = -115, VIDEO_POSITION = int(IosVideoType::在线奖励);
static constexpr float FULL_HEIGHT = 850, SHORT_HEIGHT = 520, NORMAL_BELOW_TOP = 212;  // of the dialog, with and without the double reward
static constexpr float TIP_BELOW = 80;                                                 // the window
static constexpr PayPos SPENT_AT{33};
static const PayConfigItem DOUBLE_PRICE{.priceInDiamond = 50, .priceInLess = 70};

static ModelLevel_Game_UI_Connector& game() { return *ModelLevel_Interface::getInterface(); }

void Online_Reward_Panel::GetRewards(const OnlineRewardData::Group& group) {
    std::string tip;
    for (const ItemStack& stack : group) {
        ItemManager::instance->AddItem(stack.itemId, stack.count);
        tip += textOf("获得{} {}个！\n", ItemManager::instance->GetItem(stack.itemId).name, stack.count);
    }
    UIManager::instance->showAlertTipAt(tip, -window->size.y / 2 - TIP_BELOW);
}

// Unlocks every pet whose fragments are complete.
static void CheckPetFragment() {
    ItemManager& items = ItemManager::current();
    std::string tip;
    for (int i = 0; i < PetManager::GetPetTotalCount(); ++i) {
        const PetId pet = idOf(PetIndex(i));
        const Row<PayConfigItem> price = PayConfigManager::getPayConfig(PetManager::getPet(pet)->unlockPayConfigId);
        if (items.owns(pet.value) || !price || price->buyInFragmentId < 1 || !items.UseItem(price->buyInFragmentId, price->priceInFragment))
            continue;
        items.AddItem(pet.value, 1);
        tip += textOf("碎片集齐，{} 自动解锁\n", items.GetItem(pet.value).name);
    }
    if (!tip.empty())
        Tips::show(tip);
}

static void fill(Node& cells, const OnlineRewardData::Group& group) {
    std::size_t next = 0;
    cells.eachBelow<ItemSlot>([&](ItemSlot& cell) {
        cell.node().setActive(next < group.size());
        if (next >= group.size())
            return;
        cell.show(group[next].itemId);
        cell.setCountText(textOf("X {}", group[next++].count));
    });
    cells.component<Grid>()->layOut();
}

void Online_Reward_Panel::Show(Online_Reward_Mananger& manager, int depth) {
    if (const Ref<Online_Reward_Panel> screen = open(depth < 0 ? max(Depth::onTop(GAP), GAP) : depth)) {
        screen->manager = &manager;
        screen->RefreshRewards();
    }
}

void Online_Reward_Panel::enabled() {
    const bool sells = GameDataManager::getCurrentChannel() == GameChannel::OSKER || game().NeedChangeSummonToUnLock();
    doublePrice->show(&DOUBLE_PRICE, sells ? "购买" : "领取");
}
void Online_Reward_Panel::refresh() {
    CheckIosHandle();
    if (manager && Online_Reward_Mananger::claimsToday() != claimsShown)
        RefreshRewards();
}

void Online_Reward_Panel::CheckIosHandle() {
    const bool ios = game().GetIsIos() && game().GetIsCanShowAd(), android = !game().GetIsIos() && game().IsCanPlayAndroidVideo();
    objIosVideoBtn->setActive(ios);
    objAndroidVideoBtn->setActive(android);
    objBuyDoubleBtn->setActive(!ios && !android);
}

void Online_Reward_Panel::frameStep(float) {
    if (!manager)
        return;
    const bool ready = manager->isReady();
    const std::string_view picture = ready ? "btn_green" : "btn_grey";
    if (remainTime->text() == manager->countdown() && btnTake->picture() == picture)
        return;
    remainTime->setText(manager->countdown());
    remainTime->node().setActive(!ready);
    hourglass->setActive(!ready);
    face->layOut();
    btnTake->setPicture(picture);
    pulse->rewind();
    ready ? pulse->play() : pulse->stop();
}

void Online_Reward_Panel::RefreshRewards() {
    claimsShown = Online_Reward_Mananger::claimsToday();
    if (const Row<OnlineRewardData> reward = manager->offered()) {
        fill(*normalRewards, reward->getRewards());
        fill(*doubleRewards, reward->getDoubleRewards());
    }
    const bool offersDouble = !TarnellSDK::UseValidateUI();
    objDoubleReWard->setActive(offersDouble);
    window->setSize({window->size.x, offersDouble ? FULL_HEIGHT : SHORT_HEIGHT});
    normal->setLocalPosition({0, window->size.y / 2 - NORMAL_BELOW_TOP, 0});
}

void Online_Reward_Panel::OnClickNormalRewards() {
    if (!manager)
        return;
    manager->RefreshTime();
    if (!manager->isReady())
        return Tips::show("时间未到，不可领取");
    const Row<OnlineRewardData> reward = manager->offered();
    Online_Reward_Mananger::TrueGetNormalReward();
    GetRewards(reward->getRewards());
    manager->RefreshTime();
    LogSender::SendTmpLog(CLAIM_LOG);
}

void Online_Reward_Panel::OnClickDoubleRewards() {
    if (manager && manager->offered())
        buy(&DOUBLE_PRICE, {.afterTopUp = PurchasePolicy::OneMoreTry},
            {PayReason::Buy, ItemID::Diamond, GameDataManager::getCurrentRoleId(), -1, SPENT_AT}, [this](Sale) { grantDouble(); });
}

void Online_Reward_Panel::grantDouble() {
    if (const Row<OnlineRewardData> reward = manager ? manager->offered() : nullptr) {
        Online_Reward_Mananger::TryeGetDoubleReward();
        GetRewards(reward->getDoubleRewards());
        CheckPetFragment();
    }
}

void Online_Reward_Panel::OnClickPlayAndroidVideoBtn() {
    game().PlayAndroidVideo(VIDEO_POSITION, 0, 0, {this, &Online_Reward_Panel::onAndroidVideo});
}
void Online_Reward_Panel::OnClickPlayVideoBtn() { game().PlayVideo(VIDEO_POSITION, 0, 0, {this, &Online_Reward_Panel::onVideo}); }
void Online_Reward_Panel::onAndroidVideo(bool watched) {
    if (watched)
        grantDouble();
}

void Online_Reward_Panel::OnClose() {
    markPage(PageMark::Map);
    hide();  // kept, so that a video which is still playing finds it
}

void Online_Reward_Panel::describe(Description<Online_Reward_Panel>& d) {
    CHILDREN(d, window, normal, normalRewards, doubleRewards, objDoubleReWard, objAndroidVideoBtn, objIosVideoBtn, objBuyDoubleBtn, hourglass,
             btnTake, face, pulse, remainTime, doublePrice);
    MESSAGES(d, OnClickNormalRewards, OnClickDoubleRewards, OnClickPlayAndroidVideoBtn, OnClickPlayVideoBtn);
    d.message("OnClickClose", &Online_Reward_Panel::OnClose);
}
