#pragma once
#include "engine/data/Table.h"
#include <map>
template <class T> class Description;

struct LocalizeItem {
    std::string key, value;
    static void describe(Description<LocalizeItem>& d);
};
// A row of the table "localize": the texts of one channel.
struct Localize {
    std::string channel;
    std::vector<LocalizeItem> items;
    static void describe(Description<Localize>& d);
};

// Texts by key, in the wording of this edition's channel. The table is read once, at the first use.
class LocalizeManager : public Current<LocalizeManager> {
public:
    static constexpr const char* DefaultChannel = "9999999";
    static std::string GetString(const std::string& key, const std::string& defaultVal);  // the edition's, else the default channel's

    // For developers.
    static void CreateDefault();                           // writes a table to start from
    static void CreateResCls(const std::string& clsPath);  // writes "Res", a constant for each key, into that folder of Files

private:
    void load();
    static const std::vector<Localize> NONE;
    Table<Localize> table{"localize", NONE};
    std::map<std::string, std::string> mLocalizeMap, mDefaultLocalizeMap;
    bool loaded = false;
};
