#pragma once
#include "game/core/Callback.h"
#include <vector>
class Json;

// Kinds of adverts; each has a pool of units.
enum class AdType { Null = -1, AD, Video, Banner, ScreenVideo, NativeModel, NatveRendering, OpenScreen, InformationFlow, FloatIcon };

// One advert that a network can deliver, and how far its loading has come.
struct AdDetail {
    std::string mAdPlat, mAdAppID, mAdAppKey, mAdUnitID;
    AdType mAdUnitType = AdType::Null;
    int mAdUnitLimit = 0;   // plays a day
    float mAdUnitECPM = 0;  // what it earns: the best is loaded and shown first

    enum { Idle, Loading, Ready, Failed } state = Idle;
    double since = 0;            // seconds of interface time
    int failures = 0;            // without a success since
    int position = 0;            // of its last show
    double shown = 0;            // when that began
    CallBack_Void_B whenPlayed;  // who waits for its end

    std::string key() const { return mAdPlat + "_" + mAdUnitID; }
    Json toJson(AdType pool) const;  // networks send it back with each event
};
struct AdPool {
    AdType type = AdType::Null;
    std::vector<AdDetail> units;  // the dearest first
    std::string posControl;       // where it may be offered: "" or "all", "none", "3,7"
    int retryTimes = 3, batchSize = 3, cacheSize = 3;
    bool allows(int position) const;
};
// At one position: how often an advert between two screens comes, and how many a day.
struct AdCoverParam {
    int position = 0, mPushRate = 0, maxPlayTimeOneDay = 0;
};

// What the advert server wants: pools, limits, positions.
class AdConfig {
public:
    bool read(const Json& reply);  // false: refused, and all stays as it was. What is wrong in it is left out
    AdPool* pool(AdType type);
    AdDetail* unit(const Json& sentBack, AdType& pool);  // of an event; none when it isn't among ours
    const AdCoverParam* at(int position) const;
    std::vector<AdPool> pools;
    int resetDelay = 5;  // minutes until failures of a unit are forgotten
private:
    std::vector<AdCoverParam> positions;
};
