/*
 * Saves a flag for each treasure and one count of those found, which move together in
 * `SetUnlockById`.
 */
#include "game/track/records/TreasureItem.h"
#include "game/core/PlayerUtils.h"

static std::string keyOf(const std::string& id) { return id + "_unlocked"; }

int TreasureItem::Unlocked() const { return ScrambledPreferences::GetInt(keyOf(id)); }
int TreasureItem::CurTreasure() { return ScrambledPreferences::GetInt("current_treasure"); }
void TreasureItem::SetCurTreasure(int count) { ScrambledPreferences::Save("current_treasure", count); }

void TreasureItem::SetUnlockById(const std::string& id) {
    // Finding a treasure again must not raise the count, so the flag is checked before anything is
    // written.
    if (ScrambledPreferences::GetInt(keyOf(id)) == 1)
        return;
    ScrambledPreferences::Save(keyOf(id), 1);
    SetCurTreasure(CurTreasure() + 1);
}
