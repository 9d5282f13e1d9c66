#include "game/track/pickups/ItemTreeToolTrigger.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/events/rules/ActivityChristmasManager.h"

void ItemTreeToolTrigger::taken() {
    int left = Random::current().range(0, 100);
    amount = 1;
    for (const int chance : chances) {
        if (left < chance)
            break;
        left -= chance;
        ++amount;
    }
    ActivityChristmasManager::instance->AddTool(tool, amount);
}
void ItemTreeTool01Trigger::describe(Description<ItemTreeTool01Trigger>& d) { d.plain(); }
void ItemTreeTool02Trigger::describe(Description<ItemTreeTool02Trigger>& d) { d.plain(); }
void ItemTreeTool03Trigger::describe(Description<ItemTreeTool03Trigger>& d) { d.plain(); }
