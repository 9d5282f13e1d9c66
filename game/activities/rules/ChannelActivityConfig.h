#pragma once
#include <string>

template <class T> class Description;

// The records of the channel's activity list. What the wheel must remember is held in the saved game, not in them.

// One entry of the activity screen.
struct ChannelActivityConfig {
    enum Type { TenDraw, LuckyWheel, MoreActivities };

    int sequenceId = 0;  // its position, from 0
    int ActivityType = LuckyWheel;
    std::string ImgUrl;
    int isOpen = 0;
    std::string moreUrl;  // the page that MoreActivities opens

    static void describe(Description<ChannelActivityConfig>& d);
};

// One slot of the wheel.
struct LuckyWheelConfig {
    int sequenceId = 0;
    int isInGame = 1;  // 1: an item; 0: a picture, claimed on the services' reward page
    std::string ImgUrl, name;

    int ItemId() const;
    int Nums() const;
    void setPrize(int itemId, int nums) const;
    static void describe(Description<LuckyWheelConfig>& d);
};

// Spins that come with a pack.
struct ChargeIdAddTimesConfig {
    int chargeId = 0;

    int Times() const;
    void setTimes(int times) const;
};

// An offer below the wheel that brings a reward and more spins.
struct ChargeMissionConfig {
    int id = 0;
    bool singleCharge = false;  // it can be taken only while the player lacks its item
    int chargeTimes = 0;
    std::string chargeLabel;

    std::string chargeData() const;  // JSON, for TarnellSDK::CallDiscount
    void setChargeData(const std::string& data) const;
};

// A condition below the wheel, which the server reports as reached or not.
struct ChargeConditionConfig {
    int id = 0;
    std::string conditiontext;
    int complete = 0;
};
