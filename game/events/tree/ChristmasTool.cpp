/*
 * Spends one tool from the player's stock when its button is used, and runs the button's count,
 * its pulse and the action over the tree. Without stock the use goes to the panel's package
 * handler, and nothing is logged or spent.
 */
#include "game/events/tree/ChristmasTool.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Tween.h"
#include "game/core/ItemManager.h"
#include "game/events/tree/ActivityChristmasMainPanel.h"
#include "game/sdk/LogSender.h"

bool ChristmasTool::UseTool(ETreeToolEffectType, const std::string& strExtra) {
    if (!ItemManager::instance->owns(ItemID)) {
        ActivityChristmasMainPanel::instance->OnClickOpenPackage();
        return false;
    }
    LogSender::SendPageLog(false, ActivityChristmasMainPanel::LOG_NAME, strExtra);
    const bool used = ItemManager::instance->UseItem(ItemID, 1);
    // Refreshed whatever UseItem returned, so the label follows the stock.
    showCount();
    return used;
}

void ChristmasTool::showCount() { labNum->setText(textOf("x {}", ItemManager::instance->count(ItemID))); }

void ChristmasTool::highlight(bool on) {
    // Rewound in both cases, so a pulse switched off rests at its beginning.
    pulse->rewind();
    pulse->switchOn(on);
}

void ChristmasTool::playAction() {
    action->setActive(true);
    Tween::restartBelow(*action);
}
void ChristmasTool::endAction() { action->setActive(false); }

void ChristmasTool::describe(Description<ChristmasTool>& d) {
    CHILDREN(d, labNum, pulse);
    FIELDS(d, ItemID, action);
}
