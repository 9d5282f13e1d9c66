/*
 * Saves the level of each upgrade under its id, and two counters that all upgrades share.
 */
#include "game/track/records/UpgradeItem.h"
#include "game/core/PlayerUtils.h"

using Saved = ScrambledPreferences;

int UpgradeItem::GetLevelById(const std::string& id) { return Saved::GetInt(id + "_level"); }
void UpgradeItem::SetLevel(int level) const {
    Saved::Save(id + "_level", level);
    // The old level isn't looked at: going straight from 0 to 5 raises only the second counter,
    // and writing 5 twice raises it twice.
    if (level == 1)
        SetCurLevel1(CurLevel1() + 1);
    if (level == 5)
        SetCurLevel5(CurLevel5() + 1);
}

int UpgradeItem::CurLevel1() { return Saved::GetInt("current_level1"); }
void UpgradeItem::SetCurLevel1(int count) { Saved::Save("current_level1", count); }
int UpgradeItem::CurLevel5() { return Saved::GetInt("current_level5"); }
void UpgradeItem::SetCurLevel5(int count) { Saved::Save("current_level5", count); }
