#include "game/track/pickups/TreasureItem.h"
#include "game/core/PlayerUtils.h"

static std::string keyOf(std::string_view id) { return std::string(id) + "_unlocked"; }

bool TreasureItem::Unlocked(std::string_view id) { return ScrambledPreferences::GetInt(keyOf(id)) == 1; }
int TreasureItem::CurTreasure() { return ScrambledPreferences::GetInt("current_treasure"); }
void TreasureItem::SetUnlockById(std::string_view id) {
    if (Unlocked(id))
        return;
    ScrambledPreferences::Save(keyOf(id), 1);
    ScrambledPreferences::Save("current_treasure", CurTreasure() + 1);
}
