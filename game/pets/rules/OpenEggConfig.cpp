/*
 * Lists the price and items fields of all four egg kinds for reading the table.
 */
#include "game/pets/rules/OpenEggConfig.h"
#include "engine/scene/Description.h"

void OpenEggConfig::describe(Description<OpenEggConfig>& d) {
    FIELDS(d, roleEggPrice, roleEggItems, petEggPrice, petEggItems, evolveEggPrice, evolveEggItems, weaponEggPrice, weaponEggItems);
}
