#include "game/older/run_end/UICard.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/older/Older.h"
#include "game/older/OlderMenus.h"
#include "game/older/progress/Equipment.h"
#include "game/older/run_end/UIGameAccount.h"
#include <utility>

void UICard::frameStep(float) {
    OlderMenus& menus = OlderMenus::get();
    if (Cardsystem->active() || !std::exchange(menus.missionComplate, false))
        return;
    const Equipment won{Older::hero(), shown = menus.openCardId};
    if (won.claimed())
        return;
    cardName->setText(won.name());
    cardIcon->setPicture(won.picture());
    Cardsystem->setActive(true);
    card->restart();
}
void UICard::setOpenId(int equipment) { OlderMenus::get().openCardId = equipment; }
void UICard::GetAllReward(int equipment) { Equipment{Older::hero(), equipment}.claim(); }

void UICard::Card_EquipOn() {
    if (shown < 0)
        return;
    GetAllReward(shown);
    reset();
    UIGameAccount::instance->missionShow();
}
void UICard::reset() {
    shown = -1;
    Cardsystem->setActive(false);
}

void UICard::describe(Description<UICard>& d) {
    CHILDREN(d, Cardsystem, card, cardIcon, cardName);
    MESSAGES(d, Card_EquipOn);
}
