/*
 * Turns the server's JSON list into activities and a lucky wheel, and holds the wheel's data for
 * its screens. readList walks the entries and hands a wheel to readWheel, which saves its spins,
 * period and ID and passes its offers to readOffers. The helpers throw on a missing or malformed
 * value, and readList catches that and returns false. The slots go to the caller's map first; they
 * reach LuckyWheelConfigDict when GetLuckyImages is called with them, which also starts fetching
 * their pictures.
 */
#include "game/activities/rules/UIChannelActivityManager.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "game/activities/rules/ImageCache.h"
#include "game/core/FileUtil.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/SDKUtils.h"
#include "game/sdk/WheelSpins.h"
#include <stdexcept>

static constexpr const char* KEY_START = "LuckyStartTime";
static constexpr const char* KEY_END = "LuckyEndTime";
static constexpr const char* KEY_ID = "ActivityID";
static constexpr int REPEATABLE = 1;  // of "chargeType"
static const std::vector<ChannelActivityConfig> NO_ROWS;

UIChannelActivityManager::UIChannelActivityManager() : ChannelActivityDefaultConfigList("ChannelActivityDefaultConfigList", NO_ROWS) {}

UIChannelActivityManager::Activities UIChannelActivityManager::ChannelActivityDefaultConfigDict() const {
    Activities activities;
    // If two rows share a sequenceId, the later one replaces the earlier. The server's list is
    // stricter: addOnce refuses a repeated number.
    for (const ChannelActivityConfig& row : ChannelActivityDefaultConfigList.rows())
        activities[row.sequenceId] = row;
    if (activities.empty())
        logError("加载DefalutConfigError!");
    return activities;
}

void UIChannelActivityManager::CreateChannelActivityDefaultXml() const {
    FileUtil::writeConfigToFile(ChannelActivityDefaultConfigList.name, std::vector<ChannelActivityConfig>(1), false);
}
void UIChannelActivityManager::CreateLuckyWheelConfigXml() {
    FileUtil::writeConfigToFile("LuckyWheelConfigList", std::vector<LuckyWheelConfig>(1), false);
}

int UIChannelActivityManager::times() { return WheelSpins::left(); }
void UIChannelActivityManager::setTimes(int spins) { WheelSpins::set(spins); }
std::string UIChannelActivityManager::LuckyStartTime() { return PlayerUtils::GetString(KEY_START); }
std::string UIChannelActivityManager::LuckyEndTime() { return PlayerUtils::GetString(KEY_END); }
int UIChannelActivityManager::ActivityID() { return PlayerUtils::GetInt(KEY_ID); }

// --- Reading the list. Damage ends it by an exception. ---

static const Json& valueAt(const Json& object, const char* key) {
    // An absent key gives a value that tests as false, not an exception, so the check has to be
    // made here for everything that is required.
    if (!object[key])
        throw std::runtime_error(textOf("\"{}\" is missing", key));
    return object[key];
}
static const std::string& textAt(const Json& object, const char* key) { return valueAt(object, key).text(); }
static int intAt(const Json& object, const char* key) {
    // The text is checked before the conversion because intOf has no way to report a failure: it
    // would simply return some number.
    if (!SDKUtils::isWhole(valueAt(object, key)))
        throw std::runtime_error(textOf("\"{}\" is not an integer", key));
    return intOf(textAt(object, key));
}
template <class Record> static void addOnce(std::map<int, Record>& records, int key, const Record& record) {
    // emplace leaves an existing entry alone and says so in second, which is how a repeated key is
    // noticed instead of overwriting the first.
    if (!records.emplace(key, record).second)
        throw std::runtime_error(textOf("the number {} is given twice", key));
}

// The whole body is a try block, so an exception from any helper below it, however deep, ends in
// the handler at the bottom. Activities added before the damage stay in the caller's map, so after
// false it may be partly filled.
bool UIChannelActivityManager::readList(const std::string& text, Activities& activities, Wheel& wheel) try {
    Json list;
    // The message is preset for text that parses but holds something other than a list. If parsing
    // itself fails, read can put its own reason there through the pointer.
    if (std::string fault = "it is not a list"; !Json::read(text, list, &fault) || list.kind != Json::List)
        throw std::runtime_error(fault);
    for (int i = 0; i < list.size(); ++i) {
        const Json& entry = list[i];
        const ChannelActivityConfig activity{intAt(entry, "sequenceId"), intAt(entry, "activityType"), textAt(entry, "imgUrl"),
                                             intAt(entry, "isOpen"), textAt(entry, "moreUrl")};
        addOnce(activities, activity.sequenceId, activity);
        if (activity.ActivityType == ChannelActivityConfig::LuckyWheel && !readWheel(entry, activity.isOpen != 0, wheel))
            return false;
    }
    return true;
} catch (const std::runtime_error& damage) {
    logError("检测资源出错==>{}", damage.what());
    return false;
}

bool UIChannelActivityManager::readWheel(const Json& entry, bool open, Wheel& wheel) {
    // Each wheel entry starts afresh, so if the list has two wheels, the slots of the last one
    // remain.
    wheel.clear();
    // Both parts are fetched before open is tested, so even a closed wheel must have them.
    const Json &config = valueAt(entry, "config"), &slots = valueAt(config, "luckyWheel");
    if (!open) {
        // A closed wheel drops only the bonuses of the packs. The saved spins, period and ID, the
        // titles and the other offers stay as they were.
        ChargeIdAddTimesConfigDict.clear();
        return true;
    }
    for (int i = 0; i < slots.size(); ++i) {
        const LuckyWheelConfig slot{intAt(slots[i], "sequenceId"), intAt(slots[i], "isInGame"), textAt(slots[i], "imgUrl"), textAt(slots[i], "name")};
        addOnce(wheel, slot.sequenceId, slot);
    }
    // The keys are distinct and the map is sorted, so ten of them with 0 first and 9 last can only
    // be 0 to 9. No gap needs to be looked for.
    if (wheel.size() != SLOTS || wheel.begin()->first != 0 || wheel.rbegin()->first != SLOTS - 1) {
        logWarning("幸运转盘Item配置数量不为10！");
        return false;
    }
    // Prizes are set in a second pass, once the slots are known to be complete. Each slot is found
    // by its sequenceId, not by i, because the list may be in any order: an entry with sequenceId
    // 7 that comes first still sets slot 7. The lookup cannot fail, as the first pass added every
    // one of these keys.
    for (int i = 0; i < SLOTS; ++i)
        wheel.at(intAt(slots[i], "sequenceId")).setPrize(intAt(slots[i], "itemId"), intAt(slots[i], "num"));
    // From here each value is stored as soon as it is read. If "endTime" is missing, the new spins
    // and start time are already saved.
    setTimes(intAt(config, "times"));
    PlayerUtils::Save(KEY_START, textAt(config, "startTime"));
    PlayerUtils::Save(KEY_END, textAt(config, "endTime"));
    logDetail("starttime:{} endtime:{}", LuckyStartTime(), LuckyEndTime());
    PlayerUtils::Save(KEY_ID, intAt(entry, "id"));
    ActivityTitle = textAt(entry, "title");
    ActivityLabelText = textAt(entry, "digest");
    readOffers(config);
    return true;
}

// The wheel may be open, so what it offers now stays until the new list is known to be whole.
void UIChannelActivityManager::readOffers(const Json& config) {
    // "chargeTimes" is required, while the other two are fetched without valueAt and so may be
    // absent.
    const Json &spins = valueAt(config, "chargeTimes"), &charges = config["charge"], &terms = config["conditionTimes"];
    std::map<int, ChargeIdAddTimesConfig> bonuses;
    for (int i = 0; i < spins.size(); ++i) {
        const ChargeIdAddTimesConfig bonus{intAt(spins[i], "chargeId")};
        // This comes before setTimes, so a pack that is listed twice throws before its second
        // value is set.
        addOnce(bonuses, bonus.chargeId, bonus);
        bonus.setTimes(intAt(spins[i], "times"));
    }
    std::vector<ChargeMissionConfig> offers;
    for (int i = 0; i < charges.size(); ++i) {
        // A chargeType of 1 gives false here and any other number true. The offer's number is its
        // place in the list.
        offers.push_back({i, intAt(charges[i], "chargeType") != REPEATABLE, intAt(charges[i], "chargeTimes"), textAt(charges[i], "chargeText")});
        offers.back().setChargeData(textAt(charges[i], "chargeData"));
    }
    std::vector<ChargeConditionConfig> conditions;
    for (int i = 0; i < terms.size(); ++i)
        conditions.push_back({i, textAt(terms[i], "condition"), intAt(terms[i], "complete")});
    // All the reading is done by now, so damage in the data can no longer leave one of the three
    // replaced and another not.
    ChargeIdAddTimesConfigDict = std::move(bonuses);
    ChargeMissionConfigList = std::move(offers);
    ChargeConditionConfigList = std::move(conditions);
}

// --- The slots' pictures ---

void UIChannelActivityManager::GetLuckyImages(const Wheel& ConfigDict, CallBack_Void done) {
    // A running fetch walks through LuckyWheelConfigDict and writes into DownLoadedLuckyImageDict.
    // Both are replaced next, so it has to end first.
    stopFetching();
    LuckyWheelConfigDict = ConfigDict;
    DownLoadedLuckyImageDict.clear();
    run(DownLoadLuckyImages(std::move(done)));
}
Routine UIChannelActivityManager::DownLoadLuckyImages(CallBack_Void done) {
    // The pictures come one after another, as each fetch is awaited. A slot whose isInGame is not
    // 0 is skipped and gets no entry among the pictures. The address of an entry stays good while
    // others are added, because a std::map does not move its elements.
    for (const auto& [index, slot] : LuckyWheelConfigDict)
        if (slot.isInGame == 0)
            AWAIT(ImageCache::fetch(slot.ImgUrl, &DownLoadedLuckyImageDict[index]));
    done();
}

void UIChannelActivityManager::describe(Description<UIChannelActivityManager>& d) { d.plain(); }
