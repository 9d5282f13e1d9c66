/*
 * Copies the three waking texts of one hero from his shown config into the labels; each call
 * replaces the texts of the hero before.
 */
#include "game/heroes/RoleWakeTexts.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/heroes/rules/RoleConfig.h"

void RoleWakeTexts::show(HeroId hero) {
    const RoleShownConfig& config = RoleConfig::getRoleShownConfig(hero);
    skillText->setText(config.wakeupDesc);
    powerText->setText(config.wakeupPower);
    additionText->setText(config.wakeupScore);
}

void RoleWakeTexts::describe(Description<RoleWakeTexts>& d) { CHILDREN(d, skillText, powerText, additionText); }
