#include "game/run_screens/display/PropButtInfo.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/display/RunButton.h"
#include "game/run_screens/display/RunGuide.h"
#include "game/run_screens/display/RunTips.h"
#include "game/run_screens/rules/BufferManager.h"
#include "game/run_screens/rules/PropManager.h"

static constexpr const auto& game = NimUIInterface::gameInterface;
static constexpr int USES_A_DAY = 31;  // in the endless run, where ranks are at stake

static constexpr Colour IN_STOCK{1, 1, 1}, SOLD_OUT{0.62f, 0.68f, 0.82f};

void PropButtInfo::init(const PropShopItem& item) {
    propId = item.id;
    Refresh();
}
void PropButtInfo::clear() {
    propId = 0;
    Refresh();
}
void PropButtInfo::updateTime(float time) { button->advanceCooldown(time); }
void PropButtInfo::Reset() {
    teaching = false;
    button->endCooldown();
}
void PropButtInfo::Refresh() {
    const Row<PropShopItem> prop = PropManager::getInstance().getPropItem(propId);
    const bool limited = DataController::instance->CurSelectGameMode == GameMode::Classic && !teaching;
    node().setActive(prop && !(limited && DataController::getTimesForDay(prop->itemId) >= USES_A_DAY));
    if (!node().active())
        return;
    const Item& item = ItemManager::instance->GetItem(prop->itemId);
    const int count = item.Count() + teaching;
    button->setIcon(item.spriteName);
    labName->setText(textOf("x{}", count));
    labName->colour = count > 0 ? IN_STOCK : SOLD_OUT;
}

void PropButtInfo::teach() {
    teaching = true;
    button->endCooldown();  // a paused run would never end it
    Refresh();
    if (!node().active())
        return;
    NimUIInterface::instance->setGameRunPause(true);
    GameRunUI::instance->showGuide(RunGuide::OneHitKill);
}

void PropButtInfo::OnClick() {
    GameRunUI& display = *GameRunUI::instance;
    switch (propId) {
    case PropShopItem::DoubleCoin: return display.OnClickDoubleCoin();
    case PropShopItem::DoubleAttack: return display.OnClickDoubleAttack();
    case PropShopItem::Shield: return display.OnClickShield();
    case PropShopItem::OneHitKill:
    case PropShopItem::Firecracker: return display.OnClickYJBS();
    }
}

// The run numbers its items from 0, the table its props from 1.
void PropButtInfo::UseProp() {
    const PropShopItem& prop = *PropManager::getInstance().getPropItem(propId);
    if (teaching)
        endLesson();
    if (button->isCoolingDown())
        return RunTips::show(RunTips::PROP_COOLING_DOWN);
    if (!teaching && !ItemManager::instance->owns(prop.itemId))
        return;
    const float seconds = BufferManager::CalcPropTime(prop.time);
    if (!game->UseItem(propId - 1, seconds) && !teaching)
        return RunTips::show(RunTips::PROP_REFUSED);
    if (std::exchange(teaching, false))
        ItemManager::instance->AddItem(prop.itemId, 1);
    DataController::AddTimesForDay(prop.itemId);
    ItemManager::instance->UseItem(prop.itemId, 1);
    GameDataManager::addCostItem(prop.itemId, 1);
    button->breathe(false);
    button->startCooldown(seconds);
}
void PropButtInfo::endLesson() {
    NimUIInterface::instance->setGameRunPause(false);
    GameRunUI::instance->guide->HideGuide();
    GameRunUI::endYJBSActivityGuide();
}

void PropButtInfo::describe(Description<PropButtInfo>& d) {
    FIELDS(d, button);
    CHILDREN(d, labName);
    MESSAGES(d, OnClick);
}
