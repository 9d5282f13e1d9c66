#include "game/events/rules/OnlineRewardData.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"

static constexpr int LONGEST_WAIT = 24 * 60;  // minutes; the count starts again each day

const OnlineRewardData::Group& OnlineRewardData::getRewards() const { return Random::current().pick(onlineRewards); }
const OnlineRewardData::Group& OnlineRewardData::getDoubleRewards() const { return Random::current().pick(onlineDoubleRewards); }

std::vector<OnlineRewardData::Group> OnlineRewardData::explainString(std::string_view rewards) {
    std::vector<Group> groups;
    for (const std::string_view text : Parts(rewards, '#'))
        if (Group group = itemStacksOf(text, "Online_Reward_Config"); !group.empty())
            groups.push_back(std::move(group));
    return groups;
}

const char* OnlineRewardData::anaylseData(OnlineRewardData& row) {
    row.onlineRewards = explainString(row.rewards);
    row.onlineDoubleRewards = explainString(row.doubleRewards);
    if (row.time < 0 || row.time > LONGEST_WAIT)
        return "time";
    return row.onlineRewards.empty() ? "rewards" : row.onlineDoubleRewards.empty() ? "doubleRewards" : nullptr;
}

void OnlineRewardData::describe(Description<OnlineRewardData>& d) { FIELDS(d, index, time, rewards, doubleRewards); }
