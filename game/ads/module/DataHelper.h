#pragma once
#include <map>
#include <string>

// The advert module's counters and settings: integers by key, in a JSON file of its own. When it is loaded on a
// new day, the keys of the day of the last load are dropped. A damaged file counts as empty.
class DataHelper {
public:
    using Map = std::map<std::string, std::string, std::less<>>;
    bool USE_CUSTOM_SAVER = true;  // off: the values go to the plain preferences

    int GetInt(std::string_view key, int defaultValue = 0);  // a damaged value reads as 0
    void SetInt(std::string_view key, int value);
    int increase(std::string_view key);  // by 1; returns the new value
    const Map& getMap();
    void load();  // only the first call does anything
    void save();  // if anything has changed; the module calls it at the end of each frame

private:
    Map configMap;
    bool loaded = false, changed = false;
};
