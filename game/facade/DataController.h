#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
#include <string>
#include <vector>
class Label;
struct ItemCountChangeEvent;
struct ItemUpgradeEvent;
enum class GameMode;

// Why an item rose, and of which kind it is: together they name the list in which its id is kept.
enum class DealReason { Unlock, Upgrade, QuickUpgrade, QuickEnchant, Other };
constexpr const char* namesOf(DealReason) { return "Unlock Upgrade QuickUpgrade QuickEnchant Other"; }
enum class UIItemType { ROLE, PET, WEAPON };

// What the menus remember while scenes come and go, and small services that many screens share. One for
// the whole program; it hangs in the boot scene, and when it starts it readies all catalogues.
//
//     DataController::instance->InitUserData();          // before every run: the hero's values go into the cells
class DataController : public Component {
public:
    static Ref<DataController> instance;
    static constexpr const char *K_Game_time = "game_time", *K_Die_time = "die_time";

    int CurSelectRoleIdInUI = 100;  // the hero selected in the menus
    GameMode CurSelectGameMode{};
    int ResurrectCount = 0;           // revivals that the older dialog granted in this run
    int isGoGame = 3;                 // where the loading screen leads: one of LoadingInGame's flags
    bool IsNextLevel = false;         // the level map follows, not the title
    int noteWeaponId = 0;             // first weapon of the hero who is suggested now; −1: nobody is
    bool showAnnotate = true;         // prices are written beside buttons
    bool Is_HairtailScreen = false;   // the window is exactly twice as high as wide, or the reverse
    std::string testData;             // stands in for the competition's data where no service answers
    static bool s_Is_LoginSuccess();  // the channel's last login

    // A run
    void InitUserData(HeroId selectRole = {});  // none: the current hero. His values, and all bonuses of the run
    static void InitWeaponData(HeroId hero);    // the part of that which comes from his weapon
    void CalcVIPBuffer();
    void SaveGameData();  // banks what a finished run has brought
    void KeepGameData();  // the same later: by SaveGameData or, should that never come, by the next start

    // A hero or a weapon as screens show it, below `parent`; the caller owns it. None for other items, and for a weapon that isn't on this device.
    static Ref<Node> InitItemModel(int itemId, Node& parent);

    // The week that an older kind of VIP lasts, and its gift of each day.
    bool tryGiveReward();          // false: had today, or no VIP
    int getVIPDaysRemain() const;  // 6 on the day it was bought; below 0: over, or never bought
    static std::string getVipKey(const std::string& tag);
    void saveBuyVip() { saveVip("1"); }
    void forgetVip() { saveVip("-1"); }
    void addGetRewardTimes();
    int getRewardTimes() const;

    // How often something was done today: 1 is a revival, else an item that was used.
    static void AddTimesForDay(int type);
    static int getTimesForDay(int type);

    // Plain counters, and how often a page was entered.
    static void addValue(const std::string& key, int value);
    static void setValue(const std::string& key, int value);
    static int getValuei(const std::string& key);
    static bool isFirstEnterPage(const std::string& pageName) { return getValuei(pageName) < 1; }
    static int getEnterPageTime(const std::string& pageName) { return getValuei(pageName); }
    static void saveEnterPage(const std::string& pageName) { addValue(pageName, 1); }

    // Values whose key and text are scrambled. A number that was never stored reads as −1.
    static void saveData(const std::string& key, const std::string& value);
    static std::string getString(const std::string& key);
    static int getInt(const std::string& key);
    static float getFloat(const std::string& key);
    void Save();  // forces the saved game onto the disk, once this frame's changes are complete

    // Items that were upgraded, for the missions that the server orders.
    static void SaveUpgradeItemId(DealReason reason, int itemId, int toLevel);
    static std::vector<int> GetUpgradeItemId(const std::string& key, int count, UIItemType itemType, DealReason reason, int toLevel);

    // Editions
    static bool IsIos();
    static bool IsQuarleChannel();
    static bool GetBoolParam(const std::string& key, bool defaultVal);  // a switch of the server
    static bool isHideAnnotate() { return false; }
    static bool isYunYingShang();  // that of a phone carrier
    static bool IsShowCodeBtn();   // gift codes can be entered
    static bool NeedChangeSummonToUnLock() { return true; }
    void TryShowPaymentNote(const Ref<Label>& label, float price, int type) const;  // type 2: diamonds, 3: coins; no price hides it

    void CheckWeaponInfo();  // looks for a hero to suggest: his weapon is there, he isn't

    void CheckIsHairtailScreen();
    // The name of the first atlas that holds this sprite, for Sprite::setPicture. Empty, and logged, if none does.
    static std::string GetAtlasByName(const std::string& spName);
    // Once per installation: a hero who owns a later weapon gets his first one, at its top level.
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
    void saveVip(const char* flag);
    std::vector<std::string> AllAtlas;  // in the order of the search; if the scene names none, all that the game has
    bool loggedIn = false, saveWanted = false;
    int keptRun = 0;  // its number in PendingRewards; 0: none
};
