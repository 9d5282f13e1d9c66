/*
 * Shows one hero's wings and a button whose words and price follow his level. Show() opens the
 * screen and hands it the hero; refresh() then redraws only the button part, with the level read
 * anew from ItemManager. The button itself sells nothing here: a click goes on to the hero screen,
 * whose wake state also decides whether the super wake is offered.
 */
#include "game/heroes/RoleWakeUI.h"
#include "engine/base/Logging.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/facade/DataController.h"
#include "game/heroes/HeroDeals.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/heroes/rules/HeroBundle.h"
#include "game/heroes/rules/RoleLevelProperty.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/shop/PriceFace.h"

using Level = RoleLevelProperty;
static constexpr int DEPTH = 1500;

void RoleWakeUI::Show(HeroId hero) { open(max(DEPTH, Depth::onTop(0)))->Initalization(hero); }

void RoleWakeUI::Initalization(HeroId hero) {
    curRoleId = hero;
    // The entries follow the hero index. A negative index turns into a huge unsigned number, so
    // this one comparison rejects it too.
    if (const std::size_t index = std::size_t(indexOf(hero).value); index < wings.size()) {
        nameLabel->setText(wings[index].wingName);
        descLabel->setText(wings[index].describeText);
    }
    showWing();
    RefreshPage(ItemManager::instance->level(hero.value));
}

void RoleWakeUI::refresh() {
    // Before Initalization has set a hero there is no level to look up.
    if (curRoleId)
        RefreshPage(ItemManager::instance->level(curRoleId.value));
}

void RoleWakeUI::showWing() {
    const bool hasModel = RoleModelManager::instance->HasRoleModel(curRoleId);
    // Either the model or the flat picture is shown, so the other one is emptied each time.
    wingPicture->setPicture(hasModel ? "" : textOf("wing{}", modelOf(curRoleId).value));
    wing->component<Model>()->model = hasModel ? wingModelOf(curRoleId) : "";
    wing->setActive(hasModel);
}

void RoleWakeUI::RefreshPage(int level) {
    // Hidden first, because only the super wake branch below shows it again.
    superPrice->hide();
    // This comes before the level checks, so the super wake is offered even to a hero at the
    // highest level.
    if (RolePropertyPanel::instance && RolePropertyPanel::instance->GetWakeState() == 1) {
        superPrice->show(HeroDeals::priceOfSuperWake(curRoleId));
        return showWords(DataController::isYunYingShang() ? "购买超级觉醒" : "超级觉醒", true);
    }
    if (level >= Level::HIGHEST)
        return showWords("已 满 级", false);
    if (level < Level::BEFORE_WAKING)  // the layout's button says when he can wake, and is switched off
        return logDetail("Role Wake UI error");
    wakeUp->setActive(false);
    levelUp->setActive(true);
    // Needed after showWords has switched the button off for a hero at the highest level.
    wakeButton->setEnabled(true);
    // The price is that of the level to be reached: at BEFORE_WAKING it is for BEFORE_WAKING + 1,
    // and that step is called waking; later steps are upgrades.
    price->show(HeroDeals::priceOfLevel(curRoleId, level + 1), level == Level::BEFORE_WAKING ? "觉醒" : "升级");
}

void RoleWakeUI::showWords(const char* words, bool enabled) {
    wakeUp->setActive(true);
    levelUp->setActive(false);
    buttonLabel->setText(words);
    wakeButton->setEnabled(enabled);
}

void RoleWakeUI::OnClickWakeUp() {
    if (RolePropertyPanel::isOpen())
        RolePropertyPanel::instance->WakeUpRole();
}

void UIWingIntroduce::describe(Description<UIWingIntroduce>& d) { FIELDS(d, wingName).field("describe", &UIWingIntroduce::describeText); }
void RoleWakeUI::describe(Description<RoleWakeUI>& d) {
    d.field("wings", &RoleWakeUI::wings);
    CHILDREN(d, wing, wakeUp, levelUp, wingPicture, nameLabel, descLabel, buttonLabel, wakeButton, price, superPrice);
    MESSAGES(d, OnClickWakeUp);
}
