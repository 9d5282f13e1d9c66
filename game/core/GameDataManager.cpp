/*
 * Keeps the values that modules share in one vector of cells, numbered by G_DataType, each with an
 * int, a float and a text side and a list of inner cells. Writing a value stores it, raises the
 * event of the cell if it has one, and lets a number for the run's distance or score lift the best
 * result. Resets write directly and raise nothing. For a run, StartGame() clears everything and
 * stores the choice; ResetInGame() then clears only the results, so it can set up the same choice
 * again.
 */
#include "game/core/GameDataManager.h"
#include "engine/base/Clock.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "game/core/Counting.h"
#include "game/core/G_DataType.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/RunChoice.h"

// Position 0 in a list is a real choice, so a negative number has to stand for none.
static constexpr int NOTHING_CHOSEN = -1;
static constexpr const char *KEY_LAST_LEVEL = "last_game_level__", *KEY_ENTERED_LEVELS = "is_user_has_enter_level_mode";

// The one cell beyond the named values, number Count, holds the flag of CurrentGaming(). The body
// already uses setVal(), which finds the cells through current(), so this object must be the
// current one by then.
GameDataManager::GameDataManager() : mData(int(G_DataType::Count) + 1) {
    setVal(G_DataType::Activity_ID, getActivityId());
    for (const G_DataType chosen : {G_DataType::Weapon_Id, G_DataType::Pet_ID, G_DataType::Rider_ID, G_DataType::Snow_Board_Index})
        setVal(chosen, NOTHING_CHOSEN);
    setVal(G_DataType::Game_Level, NO_LEVEL);
    setCurrentGaming(false);
}
GameDataManager::~GameDataManager() = default;
G_Data& GameDataManager::cell(Cell type) {
    std::vector<G_Data>& data = current().mData;
    // As unsigned, a negative number becomes huge, so one comparison rejects both ends. Count
    // itself is valid.
    if (unsigned(type.number) >= data.size())
        fail("there is no typed value %g", "", type.number);
    return data[std::size_t(type.number)];
}

// --- Reading ---

int GameDataManager::getVali(Cell type, int index) {
    const G_Data& data = cell(type);
    // A negative index means the cell itself. An index past the list reads as 0 and doesn't
    // lengthen the list, unlike a write.
    return index < 0 ? data.iVal : index < int(data.list.size()) ? data.list[std::size_t(index)].iVal : 0;
}
float GameDataManager::getValf(Cell type, int index) {
    const G_Data& data = cell(type);
    return index < 0 ? data.fVal : index < int(data.list.size()) ? data.list[std::size_t(index)].fVal : 0;
}
int GameDataManager::getVali(Cell type, bool tryParse) {
    const G_Data& data = cell(type);
    return tryParse && data.mType == G_ValueType::String ? intOf(data.sVal) : data.iVal;
}
float GameDataManager::getValf(Cell type, bool tryParse) {
    const G_Data& data = cell(type);
    // With tryParse, a cell that isn't text gives its int side and not fVal, so a value stored as
    // an int can be read as a float.
    return !tryParse ? data.fVal : data.mType == G_ValueType::String ? floatOf(data.sVal) : float(data.iVal);
}
std::string GameDataManager::getValstr(Cell type, bool tryParse) {
    const G_Data& data = cell(type);
    return tryParse && data.mType == G_ValueType::Int ? std::to_string(data.iVal) : data.sVal;
}

// --- Writing ---

// Calls `use` with the event of the cell. Returns false if the cell has none.
template <class Use> static bool withEventOf(GameDataManager::Cell type, Use use) {
    // hasEvent() and raiseEventOf() share this list, so a cell added here is known to both.
    switch (G_DataType(type.number)) {
    case G_DataType::Game_Status: use(G_GameStatusEvent()); break;
    case G_DataType::Last_Consume_Prop: use(G_ConsumeEvent()); break;
    case G_DataType::Health: use(G_HealthEvent()); break;
    case G_DataType::Coin_Collection: use(G_CollectionCoinEvent()); break;
    case G_DataType::Kill_NPC: use(G_KillNpcEvent()); break;
    case G_DataType::Task_Progress: use(G_TaskProgressChangeEvent()); break;
    case G_DataType::Game_Time_Remain: use(G_TimeRemainChangeEvent()); break;
    default: return false;
    }
    return true;
}
bool GameDataManager::hasEvent(Cell type) {
    return withEventOf(type, [](const GameEvent&) {});
}
static void raiseEventOf(GameDataManager::Cell type) {
    withEventOf(type, [](GameEvent&& event) { GameEventDispatcher::dispatcherEvent(event); });
}

// A distance or score of the run that exceeds the best one becomes the best.
template <class Number> static void raiseBest(GameDataManager::Cell type, Number G_Data::* side) {
    const bool distance = type.number == int(G_DataType::Distance_Game);
    if (!distance && type.number != int(G_DataType::Score_Game))
        return;
    const G_DataType best = distance ? G_DataType::Distance_Highest : G_DataType::Score_Highest;
    const Number value = GameDataManager::getData(type).*side;  // a listener may have changed it
    // The int and float sides have separate bests: an int distance of 120 lifts only iVal of
    // Distance_Highest. An equal result writes nothing. The inner setVal() comes back here with
    // the best cell, which the test above turns away.
    if (GameDataManager::getData(best).*side < value)
        GameDataManager::setVal(best, value);
}

void GameDataManager::setVal(Cell type, int value) {
    // Stored before the event, so that listeners find the new value in the cell. The event comes
    // even if the value is the same as before.
    cell(type).iVal = value;
    raiseEventOf(type);
    if (type.number == int(G_DataType::Game_Level))
        PlayerUtils::Save(KEY_LAST_LEVEL, value);
    raiseBest(type, &G_Data::iVal);
}
void GameDataManager::setVal(Cell type, float value) {
    cell(type).fVal = value;
    raiseEventOf(type);
    raiseBest(type, &G_Data::fVal);
}
void GameDataManager::setVal(Cell type, std::string_view value) {
    G_Data& data = cell(type);
    // Only this overload sets the type; numbers and resets leave it alone. It is what makes
    // tryParse read the text.
    data.mType = G_ValueType::String;
    data.sVal = value;
    raiseEventOf(type);
}
void GameDataManager::addVal(Cell type, int value) {
    int& number = cell(type).iVal;
    // Stops at the limits of int: 2147483640 plus 10 gives 2147483647.
    number = sumWithin(number, value);
    raiseEventOf(type);
    raiseBest(type, &G_Data::iVal);
}
void GameDataManager::addVal(Cell type, float value) {
    cell(type).fVal += value;
    raiseEventOf(type);
    raiseBest(type, &G_Data::fVal);
}

// Returns the inner cell for writing and lengthens the list as needed: index 3 on an empty list
// makes four cells. Null means that only the cell itself is to be written. The pointer holds until
// the list grows again.
static G_Data* child(G_Data& data, int index) {
    static constexpr int MOST = 10'000;  // a greater index is a mistake of the caller
    if (index < 0)
        return nullptr;
    require(index < MOST, "a typed value has no index %g", index);
    if (index >= int(data.list.size()))
        data.list.resize(std::size_t(index) + 1);
    return &data.list[std::size_t(index)];
}
// The cell itself takes the value too, so it shows what was set last at whichever index. The inner
// cell comes first, so that listeners of the event see both.
void GameDataManager::setVal(Cell type, int index, int value) {
    if (G_Data* data = child(cell(type), index))
        data->iVal = value;
    setVal(type, value);
}
void GameDataManager::setVal(Cell type, int index, float value) {
    if (G_Data* data = child(cell(type), index))
        data->fVal = value;
    setVal(type, value);
}
// Here the cell gathers a total: from 0, adding 2 at index 1 and 3 at index 4 leaves 2 and 3 there
// and 5 in the cell.
void GameDataManager::addVal(Cell type, int index, int value) {
    if (G_Data* data = child(cell(type), index))
        data->iVal = sumWithin(data->iVal, value);
    addVal(type, value);
}
void GameDataManager::addVal(Cell type, int index, float value) {
    if (G_Data* data = child(cell(type), index))
        data->fVal += value;
    addVal(type, value);
}

// --- The run ---

static void reset(G_Data& data) {
    data.iVal = 0;
    data.fVal = 0;
    data.sVal.clear();
    // Inner cells are set to 0 in place, so the list keeps its length.
    for (G_Data& inner : data.list)
        reset(inner);
}
void GameDataManager::resetVal(Cell type) { reset(cell(type)); }

// Both ends are included. The cost items and the dynamic values go as well, whatever the range.
void GameDataManager::resetFrom(G_DataType first, G_DataType last) {
    GameDataManager& data = current();
    for (int number = int(first); number <= int(last); ++number)
        reset(data.mData[number]);
    data.costItems.clear();
    data.dynamic.Clear();
}
void GameDataManager::Reset() { resetFrom(G_DataType::Var_Start, G_DataType::Var_End); }
void GameDataManager::StartGame(int roleId, int weaponId, int levelId, int maxHealth) {
    // Must come first, since the cells written below lie in the range that it clears.
    Reset();
    setVal(G_DataType::Role_Id, roleId);
    setVal(G_DataType::Weapon_Id, weaponId);
    setVal(G_DataType::Game_Level, levelId);
    // Stored before Health, whose event may make a listener read the maximum.
    setVal(G_DataType::Health_Max, maxHealth);
    setVal(G_DataType::Health, maxHealth);
}
void GameDataManager::ResetInGame() {
    const int level = getVali(G_DataType::Game_Level);
    logInfo("加载关卡 ： {}, 游戏模式 : {}", level, getVali(G_DataType::Game_Mode));
    // Ends before Role_Id, so the role, weapon, level and health from StartGame() survive.
    resetFrom(G_DataType::Var_Start, G_DataType::Tmp_Data3);
    // This cell lies in the range just cleared, so it can't be filled earlier.
    setVal(G_DataType::Game_Time_Start, Clock::now().text());  // an uploaded score names it
    // Listeners run before the flag is set below, so CurrentGaming() still gives them its earlier
    // value.
    GameEventDispatcher::dispatcherEvent(G_StartGameEvent::TAG, G_StartGameEvent(level));
    if (level >= 0)
        setHasEnterLevelMode();
    setCurrentGaming(true);
}
bool GameDataManager::HasEnterLevelMode() { return PlayerUtils::GetInt(KEY_ENTERED_LEVELS) == 1; }
void GameDataManager::setHasEnterLevelMode() { PlayerUtils::Save(KEY_ENTERED_LEVELS, 1); }
bool GameDataManager::CurrentGaming() { return getVali(G_DataType::Count) == 1; }
void GameDataManager::setCurrentGaming(bool gaming) {
    logInfo("CurrentGaming : {}", gaming ? "True" : "False");
    setVal(G_DataType::Count, int(gaming));
}

void GameDataManager::addCostItem(int itemId, int nums) {
    std::vector<Item>& list = current().costItems;
    std::size_t at = 0;
    while (at < list.size() && list[at].itemId != itemId)
        ++at;
    // A new entry starts at 0, so that the addition below serves both cases: 2 and then 3 of an
    // item leave one entry of 5.
    if (at == list.size())
        list.push_back(ItemManager::instance->CloneItem(itemId, 0));
    list[at].setCount(sumWithin(list[at].Count(), nums));
}
// This is the live list, which the next reset of a run empties; copy it to keep it longer.
const std::vector<Item>& GameDataManager::getCostItems() { return current().costItems; }

GameParam GameDataManager::getGameParam() {
    GameParam param;
    param.roleId = getVali(G_DataType::Role_Id);
    param.levelId = getVali(G_DataType::Game_Level);
    param.weaponId = getVali(G_DataType::Weapon_Id);
    // These four read the float side, so a strength stored as an int doesn't show up here.
    param.heroAttack = getValf(G_DataType::Role_Attack);
    param.heroDefense = getValf(G_DataType::Role_Defense);
    param.weaponAttack = getValf(G_DataType::Weapon_Attack);
    param.weaponPower = getValf(G_DataType::Weapon_Attack_Range);
    return param;
}

// These cells may hold either the position in the list or the item's id.

static constexpr int FIRST_ROLE = 100, FIRST_PET = 31, FIRST_RIDER = ItemID::Rider_Start, FIRST_SNOW_BOARD = ItemID::Snow_Board;
// With first id 100, both 102 and 2 give position 2. This works only while positions stay below
// the first id.
static int indexFrom(int value, int first) { return value >= first ? value - first : value; }
static int idFrom(int value, int first) { return value < first ? value + first : value; }
static int indexOrNone(int value, int first) { return value < 0 ? -1 : indexFrom(value, first); }
// Without the test, -1 for no pet would become -1 + 31 = 30, which looks like an id.
static int idOrNone(int value, int first) { return value < 0 ? -1 : idFrom(value, first); }

int GameDataManager::getCurrentRoleIndex() { return indexFrom(getVali(G_DataType::Role_Id), FIRST_ROLE); }
int GameDataManager::getCurrentRoleId() { return idFrom(getVali(G_DataType::Role_Id), FIRST_ROLE); }
// A negative value is below the first id and passes through unchanged, so no choice stays -1.
int GameDataManager::getCurrentPetIndex() { return indexFrom(getVali(G_DataType::Pet_ID), FIRST_PET); }
int GameDataManager::getCurrentPetId() { return idOrNone(getVali(G_DataType::Pet_ID), FIRST_PET); }
int GameDataManager::getCurrentRiderIndex() { return indexOrNone(getVali(G_DataType::Rider_ID), FIRST_RIDER); }
int GameDataManager::getCurrentRiderId() { return idOrNone(getVali(G_DataType::Rider_ID), FIRST_RIDER); }
int GameDataManager::getCurrentSnowboardIndex() { return indexOrNone(getVali(G_DataType::Snow_Board_Index), FIRST_SNOW_BOARD); }
int GameDataManager::getCurrentSnowboardId() { return idOrNone(getVali(G_DataType::Snow_Board_Index), FIRST_SNOW_BOARD); }

GameStatus GameDataManager::status() { return GameStatus(getVali(G_DataType::Game_Status)); }
void GameDataManager::setStatus(GameStatus status) { setVal(G_DataType::Game_Status, int(status)); }
GameChannel GameDataManager::getCurrentChannel() { return GameChannel(getVali(G_DataType::GAME_CHANNEL)); }
void GameDataManager::setCurrentChannel(GameChannel channel) { setVal(G_DataType::GAME_CHANNEL, int(channel)); }

float GameDataManager::getPropAddedTime(G_Prop_Type prop, float otherwise) {
    // Sums the seconds for all props, the caller's own and those for this prop; the rates add up
    // likewise before they multiply. With 2, 10 and 3 seconds and rates of 0.5 and 0.25, it is 15
    // * 1.75 = 26.25.
    const float seconds = getValf(G_DataType::Prop_Add_Time) + otherwise + getValf(G_DataType::Prop_Add_Time, int(prop));
    return seconds * (getValf(G_DataType::Prop_Add_Rate) + 1 + getValf(G_DataType::Prop_Add_Rate, int(prop)));
}

int GameDataManager::getActivityId() {
    const DateTime today = Clock::now();
    // Month and day as one number make a season a plain range: 31 October is 1031. The constructor
    // stores the result, so a game left running past the end of a season keeps it until the cell
    // is set again.
    const int day = today.month() * 100 + today.day();
    const ActivityIdD season = (day == 1031 || (day >= 1101 && day <= 1106)) ? ActivityIdD::Activity_Wanshengji
                               : day >= 1219 && day <= 1231                  ? ActivityIdD::Activity_Christmas
                                                                             : ActivityIdD::Normal;
    return int(season);
}
