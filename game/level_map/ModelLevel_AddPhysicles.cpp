#include "game/level_map/ModelLevel_AddPhysicles.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameEvents.h"
#include "game/core/PayLogInfo.h"
#include "game/core/Tips.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/shop/PriceTag.h"
#include "game/vip/rules/VipManager.h"
#include <cmath>

static constexpr const char* FULL = "体力已达上限！";
static constexpr float BAR_FOLLOWS = 9;                                 // how quickly
static constexpr float BOLT_SWELLS_TO = 1.45f, BOLT_SETTLES_IN = 0.4f;  // seconds

static float shareOfCap() { return min(float(LevelEnergy::count()) / ModelLevel_AddPhysicles::MaxPHY, 1.0f); }
static void tellShort(int currency) {
    if (currency == ItemID::Diamond || currency == ItemID::Coin)
        Tips::show(currency == ItemID::Diamond ? "钻石不足!" : "金币不足!");
}
static void logShort(int currency) { logInfo("the CostItem Count is unenough! ItemID:{}", currency == ItemID::Coin ? "Coin" : "Diamond"); }

// --- What is shown ---

void ModelLevel_AddPhysicles::setUp() { GameEventDispatcher::addListener(this, &ModelLevel_AddPhysicles::OnItemChange); }
void ModelLevel_AddPhysicles::enabled() {
    bar->fill = shareOfCap();
    price->show(CostItem, COSTValue);
    passPrice->show(CostItem_6, COSTValue_6);
    vipAnswered = false;
    purchasePhysical->restart();
}
void ModelLevel_AddPhysicles::refresh() {
    setPercent(LevelEnergy::count());
    spOwned->setActive(isEndless());
    purchasePhysical->node().setActive(VipManager::instance->getVipLevel() == 0 && !vipAnswered);
    vipLabel->setText(textOf("{}元 购买", VipManager::instance->getVIPShowMessage(1).price));
}
void ModelLevel_AddPhysicles::disabled() { purchasePhysical->rewind(); }
void ModelLevel_AddPhysicles::OnClose() { hide(); }

void ModelLevel_AddPhysicles::setPercent(int count) { curPhys->setText(textOf("{}/{}", count, MaxPHY)); }
void ModelLevel_AddPhysicles::OnItemChange(ItemCountChangeEvent& event) {
    if (event.itemId != ItemID::Physical || !inPlay())
        return;
    bolt->setLocalScale(BOLT_SWELLS_TO);
    ScaleTween::begin(*bolt, {1, 1, 1}, BOLT_SETTLES_IN, Ease::OutBack);
}
void ModelLevel_AddPhysicles::animationStep(float dt) { bar->fill = mix(shareOfCap(), bar->fill, std::exp(-BAR_FOLLOWS * dt)); }

// --- Purchases ---

void ModelLevel_AddPhysicles::FillPhy() {
    const LevelEnergy::Bought bought = LevelEnergy::refill(CostItem, COSTValue);
    if (bought == LevelEnergy::Full)
        Tips::show(FULL);
    if (bought != LevelEnergy::Short)
        return;
    tellShort(CostItem);
    ModelLevel_Interface::getInterface()->OnToolsAdd(CostItem, COSTValue, {this, &ModelLevel_AddPhysicles::paycallBack}, LevelEnergy::PLACE);
}
void ModelLevel_AddPhysicles::paycallBack() {
    if (LevelEnergy::refill(CostItem, COSTValue) == LevelEnergy::Short)
        logShort(CostItem);
}

void ModelLevel_AddPhysicles::BuyEndless() {
    if (isEndless())
        return Tips::show(FULL);
    if (ItemManager::instance->count(CostItem_6) >= COSTValue_6)
        return endlessCallback();
    tellShort(CostItem_6);  // the top-up may not be enough, and then nothing else would tell of it
    ModelLevel_Interface::getInterface()->BuyPhysic({this, &ModelLevel_AddPhysicles::endlessCallback}, LevelEnergy::PLACE);
}
void ModelLevel_AddPhysicles::endlessCallback() {
    if (LevelEnergy::buyEndless(CostItem_6, COSTValue_6) == LevelEnergy::Short)
        logShort(CostItem_6);
    else
        OnClose();
}

void ModelLevel_AddPhysicles::OnClickBuyVIP() {
    VipManager::instance->BuyVIP(PayReason::Buy, -1, PayPos::VIP界面);
    vipAnswered = true;
    refresh();  // a refused purchase has changed nothing that would bring it about
}

void ModelLevel_AddPhysicles::describe(Description<ModelLevel_AddPhysicles>& d) {
    FIELDS(d, CostItem, COSTValue, CostItem_6, COSTValue_6);
    CHILDREN(d, curPhys, bar, bolt, price, passPrice, spOwned, purchasePhysical, vipLabel);
    MESSAGES(d, FillPhy, BuyEndless, OnClickBuyVIP);
}
