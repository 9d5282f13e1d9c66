#include "game/activities/ranks/RankSummary.h"
#include "engine/data/Preferences.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/sdk/RankManager.h"
#include "game/sdk/TarnellSDK.h"

static constexpr const char* KEY_OPENED = "firstOpenRank";

bool RankSummary::takeFirstOpening() {
    if (!TarnellSDK::isServed() || Preferences::current().getInt(KEY_OPENED) != 0)
        return false;
    Preferences::current().setInt(KEY_OPENED, 1);
    return true;
}

void RankSummary::show(const RankManager& ranks) {
    const TarnellUserInfo& own = ranks.mUserInfo;
    timeLabel->setText(ranks.overTime);
    rankLabel->setText(own.mySelf ? std::to_string(own.rank) : "");
    scoreLabel->setText(own.mySelf ? own.score : "");
}

void RankSummary::describe(Description<RankSummary>& d) { CHILDREN(d, timeLabel, rankLabel, scoreLabel); }
