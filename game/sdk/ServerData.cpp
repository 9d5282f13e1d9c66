/*
 * Holds the server's package of drop tables, lottery odds and named parameters. apply() checks the
 * status, then fills box, lottery and Dynamicparams and copies some values into GameDataManager
 * cells; change() merges in further parameters. The static getters read the current() object and
 * give their default or an empty table while present() is false, so they can be called before an
 * answer. Parameters stay text in Dynamicparams and are converted at each lookup.
 */
#include "game/sdk/ServerData.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Settings.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "game/core/ConfigUpdateManager.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PayConfigManager.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/SDKUtils.h"
#include "game/sdk/ServiceBridge.h"
#include "game/sdk/StepLoggers.h"
#include <algorithm>
#include <stdexcept>

// --- Reading ---

const std::string* ServerData::find(std::string_view key) const {
    const auto at = Dynamicparams.find(key);
    return at != Dynamicparams.end() ? &at->second : nullptr;
}
// The default passes through as 0 or 1. A stored "2" gives true and "0" or "-1" false; text that
// is no number gives the default.
bool ServerData::GetBoolParam(std::string_view key, bool defaultVal) { return GetIntParam(key, defaultVal) > 0; }
int ServerData::GetIntParam(std::string_view key, int defaultVal) {
    const std::string* value = present() ? current().find(key) : nullptr;
    return value ? intOf(*value, defaultVal) : defaultVal;
}
std::string ServerData::GetStringParam(std::string_view key, std::string_view defaultVal) {
    const std::string* value = present() ? current().find(key) : nullptr;
    return std::string(value ? *value : defaultVal);
}
bool ServerData::skips(Skipped what) {
    static constexpr std::size_t PLACES = 6;
    const std::vector<int> percent = Parts(GetStringParam("islotteryopen", "0:0:0:0:0:0"), ':').ints();
    // With "0:25:0:0:0:0" the place 1 skips on a draw of 24 but not of 25, and a 0 never skips. A
    // list without exactly six numbers skips nothing.
    return percent.size() == PLACES && Random::current().range(1, 100) < percent[std::size_t(what)];
}
const std::vector<float>& ServerData::lotteryProperties() {
    static const std::vector<float> NONE;
    return present() ? current().lottery : NONE;
}
const ServerData::TreasureBox& ServerData::treasureBox() {
    static const TreasureBox NONE;
    return present() ? current().box : NONE;
}

// --- Applying an answer ---
// Damage throws, so that nothing after it is applied.

static int wholeOf(const Json& value) {
    if (!SDKUtils::isWhole(value))
        throw std::runtime_error("\"" + value.text() + "\" is no whole number");
    return intOf(value.text());
}
static const Json& listOf(const Json& value) {
    if (value.kind != Json::List)
        throw std::runtime_error("a list is missing");
    return value;
}
// The numbers are returned only when all have been read, so a throw halfway leaves the caller's
// table as it was. With float the entries must still be whole numbers; they are converted
// afterwards.
template <class Value = int> static std::vector<Value> wholesOf(const Json& list) {
    std::vector<Value> numbers;
    for (int i = 0; i < listOf(list).size(); ++i)
        numbers.push_back(Value(wholeOf(list[i])));
    return numbers;
}
static std::vector<std::vector<int>> rowsOf(const Json& list) {
    std::vector<std::vector<int>> rows;
    for (int i = 0; i < listOf(list).size(); ++i)
        rows.push_back(wholesOf(list[i]));
    return rows;
}
// These three give 500 of item 2, item 2 with count 0, and item 0 with count 0. An item 0 keeps
// count 0 whatever follows the mark.
static ItemStack stackOf(const std::string& entry) {  // "2_500", "2", ""
    const std::size_t mark = entry.find('_');
    const int itemId = intOf(std::string_view(entry).substr(0, mark));
    return {itemId, itemId && mark != entry.npos ? intOf(std::string_view(entry).substr(mark + 1)) : 0};
}

ServerData::Outcome ServerData::apply(const std::string& text) {
    Json answer;
    Json::read(text, answer);
    SDKUtils::Print(answer);
    // Text that can't be read has no status either, gets -1 and is refused before anything is
    // stored.
    if (SDKUtils::GetVal(answer, "status", -1) < 1)
        return Refused;
    GameDataManager::setVal(G_DataType::PackageList_Data, text);
    try {
        // The order matters on damage: parts applied before the throw stay, so Damaged can mean a
        // package that is half applied.
        if (const Json& list = SDKUtils::GetVal(answer, "dropList", Json::Object))
            applyDropList(list);
        if (const Json& odds = answer["probability"])
            lottery = wholesOf<float>(odds);
        if (answer["param"])
            applyParameters(answer);
        constexpr struct {
            const char* key;
            G_DataType cell;
        } DISTANCES[] = {{"cardMinDis", G_DataType::Card_Min_Distance},
                         {"cardMaxDis", G_DataType::Card_Max_Distance},
                         {"randomCardNum", G_DataType::Random_Card_Num},
                         {"petDistance", G_DataType::Get_Pet_Distance}};
        // -1 stands for missing, so a key that is absent or negative keeps the cell, while 0 is a
        // valid distance.
        for (const auto& [key, cell] : DISTANCES)
            if (const int distance = intOf(answer[key].text(), -1); distance >= 0)
                GameDataManager::setVal(cell, distance);
        return Applied;
    } catch (const std::exception& damage) {
        logError("the server's package is damaged: {}", damage.what());
        return Damaged;
    }
}
void ServerData::applyDropList(const Json& list) {
    // A table that the reply leaves out keeps its earlier content.
    if (list["rate1"])
        box.TresureBoxDropTable1 = rowsOf(list["rate1"]);
    if (list["rate2"])
        box.TresureBoxDropTable2 = rowsOf(list["rate2"]);
    if (list["rate3"])
        box.TresureBoxDropTable3 = rowsOf(list["rate3"]);
    if (list["level"])
        box.TresureBoxNumTable = wholesOf(list["level"]);
    if (const Json& items = list["items"]) {
        std::vector<ItemStack> slots;
        for (int i = 0; i < listOf(items).size(); ++i)
            slots.push_back(stackOf(items[i].text()));
        box.TresureBoxItemTable = std::move(slots);
    }
}

// The server names the price table. Only a plain name is accepted, as a path could lead to any file.
static void takePriceTable(const std::string& name) {
    // The cast is needed because std::isalnum is undefined for negative char values. "pay_v2"
    // passes, "a.b" doesn't.
    const auto plain = [](char c) { return std::isalnum(std::uint8_t(c)) || c == '_' || c == '-'; };
    if (!name.empty() && std::all_of(name.begin(), name.end(), plain))
        PayConfigManager::useTable(name);
}
static void takeCell(const Json& value, G_DataType cell) {
    // A missing or unreadable value keeps the cell and doesn't stop the rest, whereas wholeOf
    // alone would throw.
    if (value && SDKUtils::isWhole(value))
        GameDataManager::setVal(cell, wholeOf(value));
}

// What the game acts on at once. Other parameters are looked up when they are needed.
static void takeSettings(const Json& param) {
    takePriceTable(param["payShowCfg"].text());
    if (const Json& skip = param["skipPropPage"])
        GameDataManager::setVal(G_DataType::SKIP_PROP_PAGE, intOf(skip.text(), -1));
    if (const Json& close = param["closeGiftConfirm"])
        GameDataManager::setVal(G_DataType::CLOSE_GIFT_CONFIRM, int(intOf(close.text()) >= 1));
    // showConfigDialog takes precedence over isShowCostConfirm. The cell gets 1 or -1, never 0.
    if (const Json& ask = param["showConfigDialog"] ? param["showConfigDialog"] : param["isShowCostConfirm"])
        GameDataManager::setVal(G_DataType::Need_Confirm_Currency, intOf(ask.text()) >= 1 ? 1 : -1);
    takeCell(param["pushType"], G_DataType::PUSH_TYPE);
    takeCell(param["advanceButtonPosition"], G_DataType::AdvanceButtonPosition);
    takeCell(param["OpenGiftReward"], G_DataType::Open_Gift_Reward);
    takeCell(param["VipBtnShowAsCollection"], G_DataType::VIP_Button_Collection);
    // Written on each call, so a package without deviceLog replaces the earlier value.
    PlayerUtils::Save("device_log", param["deviceLog"].text());
    if (const Json& log = param["appLog"])
        DevieceLogManager::joinCampaign(intOf(log.text()));
    if (const int version = intOf(param["configVerV2"].text()); version > 0) {
        GameDataManager::setVal(G_DataType::CONFIG_VERSION, version);
        if (ConfigUpdateManager::instance)
            ConfigUpdateManager::instance->Initialize();
    }
    takeCell(param["openActivity"], G_DataType::Open_Activity);
    takeCell(param["channelIcon"], G_DataType::Channel_Icon);
}

void ServerData::store(const Json& param) {
    for (int i = 0; i < param.size(); ++i) {
        // Entries before a null have already been stored when this throws.
        if (!param[i])
            throw std::runtime_error("the parameter " + param.keyAt(i) + " is null");
        if (!param.keyAt(i).empty())
            Dynamicparams[param.keyAt(i)] = param[i].kind < Json::List ? param[i].text() : param[i].write();
    }
}
void ServerData::change(const std::string& parameters) {
    Json param;
    // Just the lookup table changes here; takeSettings() doesn't run, so the cells keep their
    // values.
    if (Json::read(parameters, param) && param.kind == Json::Object)
        store(param);
}
void ServerData::applyParameters(const Json& answer) {
    Json param = SDKUtils::GetVal(answer, "param", Json::Object);
    if (!param)
        throw std::runtime_error("\"param\" is no object");
    const std::string& given = Settings::current().text("test_parameter");
    // In test mode a setting of "speed=3" adds or overrides the parameter speed. It is set before
    // store(), so both the later lookups and takeSettings() see it.
    if (const std::size_t mark = given.find('='); Platform::isTestMode() && mark != given.npos)
        param.set(given.substr(0, mark), given.substr(mark + 1));
    store(param);
    // Once true, withdrawn stays true here; a later answer without "kill" doesn't clear it.
    withdrawn = withdrawn || answer["kill"];
    takeSettings(param);
}
