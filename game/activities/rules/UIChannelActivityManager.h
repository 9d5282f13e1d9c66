#pragma once
#include "engine/data/Table.h"
#include "engine/draw/Image.h"
#include "engine/scene/Component.h"
#include "game/activities/rules/ChannelActivityConfig.h"
#include "game/core/Callback.h"
#include <map>

class Json;

// Keeps the channel's activities while their screens come and go: the packaged list, and the wheel with its prizes,
// pictures, offers and saved state. It lives in the boot scene.
class UIChannelActivityManager : public Component {
public:
    using Activities = std::map<int, ChannelActivityConfig>;  // by position
    using Wheel = std::map<int, LuckyWheelConfig>;            // by slot
    static constexpr int SLOTS = 10;
    static inline Ref<UIChannelActivityManager> instance;

    Wheel LuckyWheelConfigDict;
    std::map<int, Image> DownLoadedLuckyImageDict;  // by slot
    std::string ActivityTitle, ActivityLabelText;
    std::vector<ChargeMissionConfig> ChargeMissionConfigList;
    std::vector<ChargeConditionConfig> ChargeConditionConfigList;
    std::map<int, ChargeIdAddTimesConfig> ChargeIdAddTimesConfigDict;  // by pack

    UIChannelActivityManager();
    Activities ChannelActivityDefaultConfigDict() const;  // for when the server cannot be reached

    // Reads the server's list and keeps what it says of the wheel, whose slots go to `wheel`. False: it is damaged,
    // and the log says how; what was saved before the damage stays.
    bool readList(const std::string& text, Activities& activities, Wheel& wheel);

    // Takes the wheel and fetches the pictures of its slots, in place of a fetch that is still running.
    void GetLuckyImages(const Wheel& ConfigDict, CallBack_Void done);
    void stopFetching() { endRoutines(); }

    // Saved at once
    static int times();  // spins left
    static void setTimes(int spins);
    static std::string LuckyStartTime();
    static std::string LuckyEndTime();
    static int ActivityID();

    // For authors: each writes a table with one default row into the persistent folder.
    void CreateChannelActivityDefaultXml() const;
    static void CreateLuckyWheelConfigXml();

    void created() override { instance = this; }
    static void describe(Description<UIChannelActivityManager>& d);

private:
    bool readWheel(const Json& entry, bool open, Wheel& wheel);
    void readOffers(const Json& config);
    Routine DownLoadLuckyImages(CallBack_Void done);

    Table<ChannelActivityConfig> ChannelActivityDefaultConfigList;
};
