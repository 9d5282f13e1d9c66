/*
 * Lists the fields of a level row for Description; a new field has to be added here, too.
 */
#include "game/heroes/rules/RoleLevelProperty.h"
#include "engine/scene/Description.h"

void RoleLevelProperty::describe(Description<RoleLevelProperty>& d) {
    FIELDS(d, itemId, level, attackLevel, defenseLevel, lifeLevel, attack, defense, life, mpValue, coinAddRate, scoreAddRate, payConfigId, skillLevel,
           skillRate, powerLevel, additionLevel, TouchAttack);
}
