/*
 * Fills one slot of the lobby with a hero or pet, or marks it as vacant. Both methods set the same
 * five widgets, so either may follow the other and nothing of the former state stays behind.
 */
#include "game/battle_screens/lobby/LobbySlot.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/battle_screens/lobby/PVEItem.h"

void LobbySlot::show(const PVEItem& item, std::string_view note) {
    background->setPicture("slot_5");
    icon->setPicture(item.spriteName);
    empty->setActive(false);
    labName->setText(item.name);
    labNote->setText(note);
}

void LobbySlot::showEmpty(std::string_view caption) {
    background->setPicture("slot_empty");
    icon->setPicture("");
    empty->setActive(true);
    labName->setText(caption);
    labNote->setText("点击选择");
}

void LobbySlot::describe(Description<LobbySlot>& d) { CHILDREN(d, background, icon, empty, labName, labNote); }
