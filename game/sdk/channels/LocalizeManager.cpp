#include "game/sdk/channels/LocalizeManager.h"
#include "engine/data/Files.h"
#include "game/core/FileUtil.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include <set>

const std::vector<Localize> LocalizeManager::NONE;

void LocalizeManager::load() {
    if (std::exchange(loaded, true))
        return;
    const std::string& channel = GameDataManager::getValstr(G_DataType::Channel_ID);
    for (const Localize& row : table.rows())
        if (row.channel == channel || row.channel == DefaultChannel)
            for (const LocalizeItem& item : row.items)
                (row.channel == channel ? mLocalizeMap : mDefaultLocalizeMap).emplace(item.key, item.value);
}

std::string LocalizeManager::GetString(const std::string& key, const std::string& defaultVal) {
    current().load();
    for (const auto* texts : {&current().mLocalizeMap, &current().mDefaultLocalizeMap})
        if (const auto found = texts->find(key); found != texts->end() && !found->second.empty())
            return found->second;
    return defaultVal;
}

void LocalizeManager::CreateDefault() {
    const std::vector<LocalizeItem> blanks(2);
    FileUtil::writeConfigToFile(current().table.name, std::vector<Localize>{{"0002160", blanks}, {DefaultChannel, blanks}}, false);
}

void LocalizeManager::CreateResCls(const std::string& clsPath) {
    std::set<std::string> seen;
    std::string source = "struct Res {\n";
    for (const Localize& row : current().table.rows())
        for (const LocalizeItem& item : row.items)
            if (seen.insert(item.key).second)
                source += textOf("    static constexpr const char* {} = \"{}\";\n", item.key, item.key);
    Files::current().write(clsPath + "/Res", source + "};\n");
}

void LocalizeItem::describe(Description<LocalizeItem>& d) { FIELDS(d, key, value); }
void Localize::describe(Description<Localize>& d) { FIELDS(d, channel, items); }
