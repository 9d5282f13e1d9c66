#include "game/track/pickups/ItemTreeToolTrigger.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/events/rules/ActivityChristmasManager.h"

void ItemTreeToolTrigger::taken() {
    int left = Random::current().range(0, 100), amount = 1;
    for (const int chance : chances) {
        if (left < chance)
            break;
        left -= chance;
        ++amount;
    }
    ActivityChristmasManager::instance->AddTool(tool, amount);
}
void ItemTreeToolTrigger::describe(Description<ItemTreeToolTrigger>& d) { FIELDS(d, tool, chances); }
