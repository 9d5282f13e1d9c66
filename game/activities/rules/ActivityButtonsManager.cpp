#include "game/activities/rules/ActivityButtonsManager.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/core/FileUtil.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/SDKManager.h"
#include "game/sdk/ServerData.h"
#include "game/sdk/TarnellSDK.h"
#include <algorithm>

static const std::vector<ActivityButtonConfig> NO_ROWS;
static constexpr const char* KEY_LOGGED_IN = "HasLogin";

static bool isChannel(GameChannel channel) { return GameDataManager::getCurrentChannel() == channel; }
static bool isPartner() { return isChannel(GameChannel::HOLLIN) || isChannel(GameChannel::HOLLIN_SPECIAL); }

bool ActivityButtonConfig::NeedShow() const {
    if (ButtonType != "Login")
        return ServerData::GetIntParam(ControlString, 0) == 1;
    if (isChannel(GameChannel::PALLOR) || isChannel(GameChannel::Veltis包))
        return !ActivityButtonsManager::isLoggedIn();
    return isPartner() && GameDataManager::getVali(G_DataType::Channel_Icon) == 1;
}

bool ActivityButtonsManager::isLoggedIn() { return PlayerUtils::GetInt(KEY_LOGGED_IN) != 0; }
void ActivityButtonsManager::noteLogin(bool isIn) { PlayerUtils::Save(KEY_LOGGED_IN, int(isIn)); }

void ActivityButtonConfig::act() const {
    if (ButtonType == "Login")
        SDKManager::channel().Login();
    else
        TarnellSDK::openOldRank("", Params_OpenURL);
}

void ActivityButtonConfig::describe(Description<ActivityButtonConfig>& d) {
    FIELDS(d, id, ChannelType, ButtonType, iconName, Params_OpenURL, ControlString, Desc);
}

ActivityButtonsManager::ActivityButtonsManager() : ActivityButtonConfigList("ChannelButtonConfigList", NO_ROWS, &ActivityButtonConfig::id) {}

std::vector<ActivityButtonConfig> ActivityButtonsManager::rowsOfChannel() const {
    if (ActivityButtonConfigList.rows().empty())
        logWarning("加载ActivityButtonConfigListError!");
    const std::string word = channelWord();
    std::vector<ActivityButtonConfig> rows;
    for (const ActivityButtonConfig& row : ActivityButtonConfigList.rows())
        if (row.ChannelType == "ALL" || row.ChannelType == word)
            rows.push_back(row);
    std::stable_sort(rows.begin(), rows.end(), [](const auto& a, const auto& b) { return a.id < b.id; });
    return rows;
}

void ActivityButtonsManager::CreateChannelButtonXml() const {
    FileUtil::writeConfigToFile(ActivityButtonConfigList.name, std::vector<ActivityButtonConfig>(1), false);
}

static std::string firstThatHolds(std::initializer_list<std::pair<bool, const char*>> choices) {
    for (const auto& [holds, text] : choices)
        if (holds)
            return text;
    return "";
}

std::string ActivityButtonsManager::channelWord() {
    return firstThatHolds({{isChannel(GameChannel::PALLOR), "Pallor"},
                           {isChannel(GameChannel::HOLLIN), "Hollin"},
                           {isChannel(GameChannel::HOLLIN_SPECIAL), "Yarrow"},
                           {isChannel(GameChannel::Veltis包), "Veltis"},
                           {TarnellSDK::IsPimlet(), "Mirrek"},
                           {TarnellSDK::isDorv(), "Dorv"},
                           {TarnellSDK::isZandry(), "Zandry"},
                           {TarnellSDK::getChannelID() == "0001671", "Tolvan"}});
}

std::string ActivityButtonsManager::channelIcon() {
    return firstThatHolds({{isChannel(GameChannel::PALLOR), "ChannelIcon_Pallor"},
                           {isPartner(), "ChannelIcon_Hollin"},
                           {isChannel(GameChannel::OSKER), "ChannelIcon_Osker"},
                           {isChannel(GameChannel::Veltis包), "ChannelIcon_Veltis"},
                           {TarnellSDK::IsPimlet(), "ChannelIcon_Pimlet"},
                           {TarnellSDK::isDorv(), "ChannelIcon_Dorv"},
                           {TarnellSDK::isZandry(), "ChannelIcon_Zandry"}});
}

void ActivityButtonsManager::describe(Description<ActivityButtonsManager>& d) { d.plain(); }
