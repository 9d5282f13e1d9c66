#include "game/events/login/SevenDayLoginPanel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Grid.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemID.h"
#include "game/core/PayLogInfo.h"
#include "game/core/Tips.h"
#include "game/events/rules/SevenDayLoginManager.h"
#include "game/level_map/MapButtons.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/pets/rules/PetManager.h"
#include "game/vip/rules/VipManager.h"

static constexpr int WEEK = SevenDayLoginManager::WEEK;

static SevenDayLoginManager& mngr() { return *SevenDayLoginManager::instance; }
static int placeOfToday() { return (mngr().nAlreadyLoginDayNum() - 1) % WEEK + 1; }
static bool isFirstWeek() { return mngr().nAlreadyLoginDayNum() <= WEEK; }
static Row<SevenDayRewardVO> rewardAt(int place) { return mngr().GetSevenDayRewardVO(isFirstWeek() ? place : place + WEEK); }
static bool isPetFragment(int itemId) { return itemId == 1051 || itemId == 1052; }

void SevenDayLoginPanel::refresh() {
    isVipDouble = VipManager::instance->getVipLevel() > 0;
    UpdateRewards();
}

void SevenDayLoginPanel::UpdateRewards() {
    const bool taken = mngr().bIsLoginRewardGotten();
    BtnBuyVIP->setActive(!isVipDouble && !PetManager::mInf->isYunYingShang());
    BtnBuyVIP->parent()->component<Grid>()->layOut();
    const Row<SevenDayRewardVO> today = rewardAt(placeOfToday());
    const bool doubles = today && today->countFor(true) > today->countFor(false);
    BtnBuyVIP->component<Button>()->setText(textOf("{}元 {}", VipManager::instance->nextLevelPrice(), doubles ? "贵客双倍" : "成为贵客"));
    BtnGetReward->setText(taken ? "已领取" : "领取奖励");
    BtnGetReward->setPicture(taken ? "btn_grey" : "btn_green");
    HandGuide->setActive(!taken);
    _7DayWeapon->setActive(isFirstWeek());
    int place = 0;
    for (Node& slot : days->children())
        showDay(++place, slot);
}

void SevenDayLoginPanel::showDay(int place, Node& slot) {
    const int today = placeOfToday();
    const bool taken = mngr().bIsLoginRewardGotten(), weapon = isFirstWeek() && place == WEEK;
    const Row<SevenDayRewardVO> reward = rewardAt(place);
    slot.child("cover")->setActive(place < today || (place == today && taken));
    slot.child("effect")->setActive(place == today && !taken && !weapon);
    slot.child("logo")->setActive(reward && !weapon);
    slot.child("count")->setActive(reward && !weapon && reward->nCount > 1);
    if (!reward)
        return;
    slot.child("logo")->component<Sprite>()->setPicture(reward->SpriteName);
    slot.child("count")->component<Label>()->setText(
        textOf("{}x{}", isPetFragment(reward->ItemId) ? "精灵碎片" : reward->ItemName, reward->countFor(isVipDouble)));
}

void SevenDayLoginPanel::OnClickGetReward() { Tips::show(mngr().claim(isVipDouble)); }

void SevenDayLoginPanel::OnClickBuyVIP() { VipManager::instance->BuyVIP(PayReason::Buy, -1, PayPos::VIP界面); }

void SevenDayLoginPanel::OnClose() {
    if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->node().component<MapButtons>()->showTreeButton(true);
    close();
}

void SevenDayLoginPanel::describe(Description<SevenDayLoginPanel>& d) {
    CHILDREN(d, days, _7DayWeapon, BtnBuyVIP, HandGuide, BtnGetReward);
    MESSAGES(d, OnClickGetReward, OnClickBuyVIP);
}
