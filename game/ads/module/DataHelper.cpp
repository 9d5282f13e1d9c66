/*
 * Keeps integers as text in a map, which is filled from a JSON file on first use and written back
 * when a value differs. GetInt() and SetInt() load the map themselves, so the caller needs no
 * order of calls. With USE_CUSTOM_SAVER off, both bypass the map.
 */
#include "game/ads/module/DataHelper.h"
#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/data/Preferences.h"
#include "game/ads/module/AdModule.h"
#include "game/core/Counting.h"
#include <utility>

static constexpr const char* FILE_NAME = "files/configs/__sdk_ads.conf";
static constexpr const char* LAST_DAY = "ads__last_day";

int DataHelper::GetInt(std::string_view key, int defaultValue) {
    if (!USE_CUSTOM_SAVER)
        return Preferences::current().getInt(key, defaultValue);
    const auto found = getMap().find(key);
    return found == configMap.end() ? defaultValue : intOf(found->second);
}

void DataHelper::SetInt(std::string_view key, int value) {
    if (!USE_CUSTOM_SAVER)
        return Preferences::current().setInt(key, value);
    load();
    const std::string text = std::to_string(value);
    // exchange() stores the new text and returns the old one, so writing 3 over 3 sets no flag. A
    // new key had an empty text and counts as a change.
    changed |= std::exchange(configMap[std::string(key)], text) != text;
}
int DataHelper::increase(std::string_view key) {
    const int value = sumWithin(GetInt(key), 1);
    SetInt(key, value);
    return value;
}

const DataHelper::Map& DataHelper::getMap() {
    load();
    return configMap;
}

void DataHelper::load() {
    if (std::exchange(loaded, true))
        return;
    const std::string last = Preferences::current().getText(LAST_DAY), today = AdHelper::GetDayKey();
    // No day is stored before the first load, and then no key is dropped.
    const bool dayChanged = !last.empty() && last != today;
    Json stored;
    if (const std::string text = Files::current().text(FILE_NAME); !text.empty() && (!Json::read(text, stored) || stored.kind != Json::Object))
        ads().log.logE("e: {} is damaged", FILE_NAME);
    // A key of one day has that day within its text, so a search for the last day finds it; keys
    // without it survive.
    for (int i = 0; stored.kind == Json::Object && i < stored.size(); ++i)
        if (const std::string& key = stored.keyAt(i); dayChanged && key.find(last) != key.npos) {
            ads().log.logI("skip: {}", key);
            changed = true;
        } else
            configMap[key] = stored[i].text();
    Preferences::current().setText(LAST_DAY, today);
}

void DataHelper::save() {
    if (!std::exchange(changed, false))
        return;
    Json stored = Json::object();
    for (const auto& [key, value] : configMap)
        stored.set(key, value);
    Files::current().write(FILE_NAME, stored.write());
}
