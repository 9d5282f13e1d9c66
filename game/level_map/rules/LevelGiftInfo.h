#pragma once
#include <string>
#include <vector>
template <class T> class Description;

// A gift that waits on the map for the winner of a level, from the table "GiftConfig".
struct GiftConfigTmp {
    int giftId = 0, type = 0, pageType = 0;
    std::string showMsg;
    std::string rewardIds;  // of "DropConfig", with "," between them
    int isGuide = 0;
    static void describe(Description<GiftConfigTmp>& d);
};
struct LevelGiftInfo {
    static constexpr int TYPE_NORMAL = 1, TYPE_GO_PAGE = 2;  // things; a hero or weapon, whose page opens then
    int giftId = 0, type = TYPE_NORMAL;
    int pageId = 0;              // for ShowPage of the connector
    std::string showMsg;         // while it can't be had yet
    std::vector<int> rewardIds;  // drops
    bool isGuid = false;         // the player must take it
    LevelGiftInfo() = default;
    explicit LevelGiftInfo(const GiftConfigTmp& row);
    static void describe(Description<LevelGiftInfo>& d);
};
