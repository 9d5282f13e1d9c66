/*
 * Keeps the progress and the completed flag of a mission under keys made from its id, and pays the
 * rewards when the progress is met.
 */
#include "game/track/records/MissionItem.h"
#include "game/core/PlayerUtils.h"
#include "game/track/records/ConsumerItem.h"

using Saved = ScrambledPreferences;

int MissionItem::CurProgress() const { return Saved::GetInt(id + "_cur_progress"); }
void MissionItem::SetCurProgress(int value) const {
    Saved::Save(id + "_cur_progress", value);
    // Only equality pays: with a `progress` of 10, going from 9 to 11 pays nothing, and writing 10
    // twice pays twice.
    if (value == progress)
        MissionComplete();
}

int MissionItem::Completed() const { return Saved::GetInt(id + "_completed"); }
void MissionItem::SetCompleted(int value) const { Saved::Save(id + "_completed", value); }
void MissionItem::SetCompleteById(const std::string& id) { Saved::Save(id + "_completed", 1); }

// Leaves the completed flag alone; that is set separately.
void MissionItem::MissionComplete() const {
    for (const RewardItem& reward : rewards)
        ConsumerItem::AddAmountById(reward.id, reward.amount);
}
