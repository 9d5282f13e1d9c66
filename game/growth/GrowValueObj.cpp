/*
 * Draws one row of the training screen from a status that is either read from the live items or
 * loaded from what was saved at an earlier visit. show decides between open, locked and top level
 * and fills in the rest of the row; showLevel alone changes the number, note and bonus while the
 * bar runs. The row keeps the type and level it was last shown with, and showPrices works from
 * these. The figures come from the detail row of that type and level.
 */
#include "game/growth/GrowValueObj.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Shake.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/growth/GrowLineUpgradeAnimControll.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include "game/run_screens/rules/PropShopItem.h"
#include "game/shop/PriceFace.h"

using Line = GrowLineDataManager;
static constexpr Vec3 SHAKE{0.02f, 0, 0};

static const Item& itemOf(GrowType type) { return ItemManager::instance->GetItem(Line::GrowValueIdList[int(type)]); }
// Score's level is saved under "OldGrowValue_0_Level". The number is the place in GrowType, so a
// new order there would mix up what players have saved.
static std::string keyOf(GrowType type, const char* field) { return textOf("OldGrowValue_{}_{}", int(type), field); }

GrowValuesStatus GrowValuesStatus::current(GrowType type) {
    const int level = Line::instance->GetGrowLevel(type);
    // Asking for the lock also stores it as open once the train level suffices, so reading the
    // present status can write to the saved data.
    return {level, Line::instance->IsLockedGrowValue(type, level), itemOf(type).Count()};
}

GrowValuesStatus GrowValuesStatus::remembered(GrowType type) {
    const int level = PlayerUtils::GetInt(keyOf(type, "Level"));
    // A value that was never saved counts as locked. Score at level 0 is the exception: it shows
    // as open even if it was saved as locked.
    const bool firstOfAll = type == GrowType::Score && level == 0;  // the guide begins there
    return {level, PlayerUtils::GetInt(keyOf(type, "isLock"), 1) == 1 && !firstOfAll, PlayerUtils::GetInt(keyOf(type, "Count"))};
}

void GrowValuesStatus::remember(GrowType type) const {
    PlayerUtils::Save(keyOf(type, "Level"), Level);
    PlayerUtils::Save(keyOf(type, "isLock"), int(isLock));
    PlayerUtils::Save(keyOf(type, "Count"), Count);
}

void GrowValueObj::show(GrowType type, const GrowValuesStatus& status) {
    shownType = type;
    shownLevel = status.Level;
    NameLabel->setText(itemOf(type).name);
    icon->setPicture(itemOf(type).spriteName);
    showLevel(status.Level);
    // This has to follow showLevel, which has just written the bonus of level 0; a value that is
    // still locked there gives nothing yet.
    if (status.isLock && status.Level < 1)
        showBonus(0);

    const Row<GrowData_DetailConfig> detail = Line::instance->GetGrowData_DetailConfig(type, status.Level);
    // The top level wins over the lock, as nothing is left to open there. Below it, a level
    // without a detail row is shown as locked.
    const bool top = status.Level >= Line::TRAIN_ITEM_SIZE, locked = !top && (status.isLock || !detail);
    LevelMaxObj->setActive(top);
    ProcessBarObj->setActive(!locked);
    UnLockBarObj->setActive(locked);
    UnLockButtonObj->setActive(locked);
    UpgradeButtonObj->setActive(!top && !locked);
    DiamondSprite->setActive(useDiamondLock);
    DiamondCostNum->node().setActive(useDiamondLock);
    if (!detail)
        return;
    // 3 clicks of 12 fill the bar to 0.25. The limits in GrowData.cpp ask for at least one click a
    // level, which keeps the divisor above zero.
    LevelProcess->setValue(top ? 1 : float(status.Count) / float(detail->NeedUpgradeTime));
    NeedStarNum->setText(textOf("等级{}", detail->UnLockStarNum));
    showPrices();
}

void GrowValueObj::showPrices() {
    const Row<GrowData_DetailConfig> detail = Line::instance->GetGrowData_DetailConfig(shownType, shownLevel);
    if (!detail)
        return;
    DiamondCostNum->setText(textOf("{}", detail->ForceUnlockDiamondNum));
    CoinCostNumLabel->show(ItemID::Coin, detail->coinCostNum);
}

// Only whole seconds count, so the row says which step brings the next one.
static std::string secondsOfProps(int level) {
    // The cast cuts off the fraction: for a prop time of 10, a bonus of 5 percent gives 0 seconds
    // and one of 10 percent gives 1. A level without a row counts as 0.
    const auto secondsAt = [](int of) {
        const Row<GrowData_DetailConfig> detail = Line::instance->GetGrowData_DetailConfig(GrowType::ItemTime, of);
        return detail ? int(PropShopItem().time * float(detail->AddValue) / 100) : 0;
    };
    const int now = secondsAt(level);
    // Steps over the levels that add no whole second. If none up to the top does, next ends one
    // past it and the second half of the text is left out.
    int next = level + 1;
    while (next <= Line::TRAIN_ITEM_SIZE && secondsAt(next) <= now)
        ++next;
    const std::string further = next <= Line::TRAIN_ITEM_SIZE ? textOf("，{}级多{}秒", next, secondsAt(next)) : "";
    return textOf("道具多{}秒{}", now, further);
}
static std::string noteOf(GrowType type, int level) {
    switch (type) {
    case GrowType::ItemTime: return secondsOfProps(level);
    case GrowType::Crit: return textOf("每级训练评分+{}", Line::GetFightPointRate(type));
    default: return "";
    }
}

void GrowValueObj::showLevel(int level) {
    const Row<GrowData_DetailConfig> detail = Line::instance->GetGrowData_DetailConfig(shownType, level);
    LevelLabel->setText(textOf("{}", level));
    note->setText(noteOf(shownType, level));
    showBonus(detail ? detail->AddValue : 0);
}

void GrowValueObj::showBonus(int bonus) { AddValueLabel->setText(textOf("+{}{}", bonus, shownType == GrowType::Attack ? "" : "%")); }

void GrowValueObj::shake(float seconds) { Shake::position(*card, SHAKE, seconds); }

// Takes the words from the labels, so the row must have been shown, and showLevel called for a new
// level, before this is asked.
std::string GrowValueObj::gainWords() const { return (shownType == GrowType::ItemTime ? "道具时间" : NameLabel->text()) + AddValueLabel->text(); }

void GrowValueObj::describe(Description<GrowValueObj>& d) {
    FIELDS(d, animator, useDiamondLock);
    CHILDREN(d, LevelProcess, LevelLabel, NameLabel, AddValueLabel, note, NeedStarNum, DiamondCostNum, CoinCostNumLabel, icon, ProcessBarObj,
             UnLockBarObj, UnLockButtonObj, UpgradeButtonObj, DiamondSprite, LevelMaxObj, card);
}
