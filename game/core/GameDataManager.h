#pragma once
#include "engine/base/Current.h"
#include <string>
#include <vector>

enum class G_DataType : int;  // all cells are listed in G_DataType.h: whoever names one includes it
enum class PickUpType : int;
enum class G_ValueType { Int, Float, String, UnKnown };
enum class G_Prop_Type { All = -1, Magnet, Shark, Shield, Double_Coin, Double_Attack };
enum class GameMode { Classic, Adventure, FightPVP, FightPVE, _END };  // of the menus; the cell Game_Mode holds other numbers
enum class GameStatus { Menu, Running, Paused, Dead };                 // of the cell Game_Status. Dead: a revival is on offer
enum class GameChannel {
    NORMAL,
    PALLOR,
    HOLLIN,
    HOLLIN_SPECIAL,
    OSKER,
    Feldra,
    Dalvo,
    Feldrix,
    TRINDLE,
    Wessa,
    Pimlet,
    Osker_Special,
    Marrowby,
    Dorv,
    纯净包,
    Veltis包,
    Nubbin包,
    Brisa
};
enum class ActivityIdD { Normal, Activity_Wanshengji, Activity_Christmas };

// One typed value: a number, a real number and a text side by side, and such values per index (per kind
// of prop, per slot). The writer of a cell decides which side is used.
struct G_Data {
    G_ValueType mType = G_ValueType::Int;  // String once a text was set
    int iVal = 0;
    float fVal = 0;
    std::string sVal;
    std::vector<G_Data> list;
};

struct GameParam {  // what a run starts with
    int roleId = 0;
    float heroAttack = 0, heroDefense = 0, weaponPower = 0, weaponAttack = 0;
    int life = 0, weaponId = 0, levelId = 0;
};
struct DynamicData {  // plain figures of the current run
    float RunTime = 0, RunDistance = 0, RunScore = 0, UsePropTime = 0;
    void Clear() { *this = {}; }
};
struct ConfigKeys {  // names in the saved game
    static constexpr const char *K_Resurrect_Count = "k_resurrect_count_", *K_High_Score = "k_high_score_", *K_High_Distance = "k_high_distance_",
                                *K_Last_High_Score_Day = "highestScoreDay";
};
class Item;

// The typed values that all modules share: best results, the server's parameters, the counters of the current run, and
// the choices for it. They last until the program ends.
//
//     GameDataManager::addVal(G_DataType::Coin_Collection, 1);
//     GameDataManager::getVali(G_DataType::Role_Id)
//
// Setting or adding to Game_Status, Health, Coin_Collection, Kill_NPC, Task_Progress, Game_Time_Remain or
// Last_Consume_Prop raises that cell's event at once, even if the value stays the same. A distance or score of the run
// above the best one raises that, too. Integers saturate instead of overflowing.
class GameDataManager : public Current<GameDataManager> {
public:
    struct Cell {  // can be named in both ways
        int number;
        Cell(G_DataType type) : number(int(type)) {}
        Cell(PickUpType type) : number(int(type)) {}
    };
    GameDataManager();  // all cells at their start values
    ~GameDataManager();

    static int getVali(Cell type) { return cell(type).iVal; }
    static int getVali(Cell type, int index);      // the value at that index: below 0 that of the cell itself, past the end 0
    static int getVali(Cell type, bool tryParse);  // true: a text is parsed
    static float getValf(Cell type) { return cell(type).fVal; }
    static float getValf(Cell type, int index);
    static float getValf(Cell type, bool tryParse);
    static const std::string& getValstr(Cell type) { return cell(type).sVal; }
    static std::string getValstr(Cell type, bool tryParse);  // true: a number is written as text
    static G_Data& getData(Cell type) { return cell(type); }

    static void setVal(Cell type, int value);
    static void setVal(Cell type, float value);
    static void setVal(Cell type, std::string_view value);
    static void setVal(Cell type, int index, int value);  // sets both the value at that index and the cell itself
    static void setVal(Cell type, int index, float value);
    static void addVal(Cell type, int value);
    static void addVal(Cell type, float value);
    static void addVal(Cell type, int index, int value);
    static void addVal(Cell type, int index, float value);
    static void setVal(Cell type, double value) = delete;  // say which side: 0.5f
    static void setVal(Cell type, int index, double value) = delete;
    static void addVal(Cell type, double value) = delete;
    static void addVal(Cell type, int index, double value) = delete;
    static void resetVal(Cell type);  // no event
    static bool hasEvent(Cell type);

    static void StartGame(int roleId, int weaponId, int levelId, int maxHealth);
    static void Reset();              // clears the run's counters and its set-up; no events
    static void ResetInGame();        // starts a run: clears its counters and raises G_StartGameEvent
    static bool HasEnterLevelMode();  // whether the player has ever entered a level of the map
    static void setHasEnterLevelMode();
    static bool CurrentGaming();  // whether a run is in progress
    static void setCurrentGaming(bool gaming);

    static void addCostItem(int itemId, int nums);  // counts what the player has used up in this run
    static const std::vector<Item>& getCostItems();
    static GameParam getGameParam();
    static DynamicData& dynamicData() { return current().dynamic; }

    static int getCurrentRoleIndex();  // 0, 1 …
    static int getCurrentRoleId();     // 100, 101 …
    static int getCurrentPetIndex();
    static int getCurrentPetId();  // 31, 32 …; −1: none
    static int getCurrentRiderIndex();
    static int getCurrentRiderId();
    static int getCurrentSnowboardIndex();
    static int getCurrentSnowboardId();
    static GameStatus status();
    static void setStatus(GameStatus status);
    static GameChannel getCurrentChannel();
    static void setCurrentChannel(GameChannel channel);
    static float getPropAddedTime(G_Prop_Type prop, float otherwise);  // seconds of one use, with all bonuses
    static int getActivityId();                                        // the season of today's date, an ActivityIdD
private:
    static G_Data& cell(Cell type);
    static void resetFrom(G_DataType first, G_DataType last);
    std::vector<G_Data> mData;  // by the number of the cell
    DynamicData dynamic;
    std::vector<Item> costItems;
};
