#pragma once
#include "engine/scene/Component.h"
struct LittleConfigTmp;

// A developer's converter. It writes level tables in their parsed form, and samples to start a new table from,
// into the folder of downloaded tables. The parsed form takes the table's own name: use a throwaway data folder.
class ConfigParser : public Component {
public:
    std::string giftConfigName = "GiftConfig", littleLevelConfigName = "littleLevel";
    std::string giftConfigPath, littleLevelConfigPath;  // the packaged tables to read

    void ParseGiftConfig();
    void ParseLittleLevelConfig();
    void CreateSampleGiftConfig();
    void OnLittleDataLoadResult(std::vector<LittleConfigTmp> rows, bool flag);  // writes them with sample upgrade hints
    static void describe(Description<ConfigParser>& d);
};
