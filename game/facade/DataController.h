#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
#include <string>
#include <vector>
class Label;
struct ItemCountChangeEvent;
struct ItemUpgradeEvent;
struct PetEquipeStatusChangeEvent;
enum class GameMode;

// Why an item was upgraded, and what kind of item it is. Together they select the list that records its id.
enum class DealReason { Unlock, Upgrade, QuickUpgrade, QuickEnchant, Other };
constexpr const char* namesOf(DealReason) { return "Unlock Upgrade QuickUpgrade QuickEnchant Other"; }
enum class UIItemType { ROLE, PET, WEAPON };

// What the menus remember across scenes, and small services that many screens share. There is one for the whole program,
// in the boot scene; it loads all catalogues when it starts.
//
//     DataController::instance->InitUserData();          // before every run: writes the hero's values into the cells
class DataController : public Component {
public:
    static Ref<DataController> instance;
    static constexpr const char *K_Game_time = "game_time", *K_Die_time = "die_time";

    int CurSelectRoleIdInUI = 100;  // the hero whom the menus show, owned or not: set by chooseHero() and showHero()
    GameMode CurSelectGameMode{};
    int ResurrectCount = 0;           // revivals that the older dialog granted in this run
    int isGoGame = 3;                 // where the loading screen leads: a flag of LoadingInGame
    bool IsNextLevel = false;         // the next menu is the level map, not the title
    int noteWeaponId = 0;             // the first weapon of the hero that is suggested now; −1: none is
    bool showAnnotate = true;         // shows prices beside buttons
    bool Is_HairtailScreen = false;   // the window's sides are in the ratio of exactly 2 to 1
    std::string testData;             // stands in for the competition's data where no service answers
    static bool s_Is_LoginSuccess();  // the channel's last login

    // The player turns to this hero. If he owns him, that is saved, and the next run is his. The cell Role_Id then names
    // him in the menus, too. During a run it keeps the one who runs. An id that is no hero's is ignored.
    void chooseHero(HeroId hero);
    void showHero(HeroId hero);  // on the pages that open now. Who runs stays the same.
    HeroId nextHero() const;     // who was chosen last; or a hero whom the player lacks, while the menus show one

    // A run
    void InitUserData(HeroId selectRole = {});  // writes his values and all bonuses of the run; by default those of the current hero
    static void InitWeaponData(HeroId hero);    // the part of it that depends on his weapon
    void CalcVIPBuffer();
    void SaveGameData();  // grants what a finished run has earned
    void KeepGameData();  // postpones that: SaveGameData() grants it, or else the next start

    // Creates the model of a hero or weapon for a screen, below `parent`. The caller owns it. Null for other items, and
    // for a weapon whose model isn't installed.
    static Ref<Node> InitItemModel(int itemId, Node& parent);

    // An older kind of VIP, which lasts a week and gives a present each day.
    bool tryGiveReward();          // false: already given today, or no VIP
    int getVIPDaysRemain() const;  // 6 on the day of the purchase; below 0 if it is over or was never bought
    static std::string getVipKey(const std::string& tag);
    void saveBuyVip() { saveVip("1"); }
    void forgetVip() { saveVip(FORGOTTEN); }  // ends it at once
    void addGetRewardTimes();
    int getRewardTimes() const;

    // Counts what was done today. The type is 1 for a revival, or the id of a used item.
    static void AddTimesForDay(int type);
    static int getTimesForDay(int type);

    // Unscrambled counters, and how often a page was opened.
    static void addValue(const std::string& key, int value);
    static void setValue(const std::string& key, int value);
    static int getValuei(const std::string& key);
    static bool isFirstEnterPage(const std::string& pageName) { return getValuei(pageName) < 1; }
    static int getEnterPageTime(const std::string& pageName) { return getValuei(pageName); }
    static void saveEnterPage(const std::string& pageName) { addValue(pageName, 1); }

    // Scrambled values. A number that was never saved reads as −1.
    static void saveData(const std::string& key, const std::string& value);
    static std::string getString(const std::string& key);
    static int getInt(const std::string& key);
    static float getFloat(const std::string& key);
    void Save();  // writes the saved game to the disk once this frame's changes are complete

    // The items that were upgraded, for missions of the server.
    static void SaveUpgradeItemId(DealReason reason, int itemId, int toLevel);
    static std::vector<int> GetUpgradeItemId(const std::string& key, int count, UIItemType itemType, DealReason reason, int toLevel);

    // Editions
    static bool IsIos();
    static bool IsQuarleChannel();
    static bool GetBoolParam(const std::string& key, bool defaultVal);  // a parameter of the server
    static bool isHideAnnotate() { return false; }
    static bool isYunYingShang();  // an edition of a phone carrier
    static bool IsShowCodeBtn();   // whether gift codes can be entered
    static bool NeedChangeSummonToUnLock() { return true; }
    void TryShowPaymentNote(const Ref<Label>& label, float price, int type) const;  // type 2: diamonds, 3: coins. Hidden without a price

    void CheckWeaponInfo();  // looks for a hero to suggest: one whose weapon the player owns, but not him

    void CheckIsHairtailScreen();
    // Returns the first atlas that contains this sprite, for Sprite::setPicture. Empty, and logged, if none does.
    static std::string GetAtlasByName(const std::string& spName);
    // Runs once per installation: a hero with a later weapon also gets his first one, at its highest level.
    static void FixData();

    void created() override;
    void started() override;
    void inputStep() override;
    static void describe(Description<DataController>& d);

private:
    static void readyCatalogues();
    void OnLogin(bool isSuccess);
    void OnItemCountChangeEvent(ItemCountChangeEvent& event);
    void OnItemUpgradeEvent(ItemUpgradeEvent& event);
    void onPetChange(PetEquipeStatusChangeEvent&);
    static constexpr const char* FORGOTTEN = "-1";
    void saveVip(const char* flag);
    void beginDay();
    std::vector<std::string> AllAtlas;  // in search order; if the scene names none, all atlases
    bool loggedIn = false, saveWanted = false;
    long long day = 0;       // today, for noticing the next one
    bool giftWaits = false;  // the day has begun, and its gift comes in the menus
    int keptRun = 0;         // the number of a postponed reward in PendingRewards; 0: none
};
