#pragma once
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/pets/rules/OpenEggConfig.h"

class HollinUIContext;
struct NewDayEvent;
struct RunChoice;

// The chapter map with the partner edition's page: a daily gift, a chain of levels, a dungeon and an egg. In every
// other edition it is the plain map. The static methods are the rules that the level screens apply to the edition's
// levels; its progress is saved under keys that carry the day.
class HollinUI : public ModelLevel_Gamelevel {
public:
    static bool enterExclusive(int id);             // false: the level may not start, and a notice says why
    static void enterGame(int levelId);             // a level has started; acts only on the edition's dungeon
    static void gameOverSave(int levelId);          // a level was won; acts only on the edition's chain
    static void bookKeptWin(const RunChoice& run);  // the same at a start, for a win whose result was never shown
    static void completeExclusiveMission();
    static void completeExclusiveDungeons();
    static void changeToWeaponPage(bool ischange);
    static void changeToPetPage(bool ischange);

    void ShowPage(bool isHollin) override;
    void channelOnEnable(bool isHollin) override;
    void changeTitle(bool isHollin);
    void OpenNormal() { changeTitle(false); }
    void OpenHollin() { changeTitle(true); }
    void FlushPanel();

    void OnClickDailyReward();
    void OnClickEnterMission();
    void OnClickEnterChallengeLevel();
    void OnClickDropEgg();
    void getDailyReward();
    void getMissionReward();
    void trueGetMissionReward();
    void checkShowEvlovePet();
    bool EvolvePet();  // false: no pet is along, or it can't evolve any further
    void OnOpenEggConfirmResult(bool result);
    static bool HasNoteOpenEgg();

    void enabled() override;
    void frameStep(float) override;
    static void describe(Description<HollinUI>& d);

private:
    void onNewDay(NewDayEvent&) { stale = true; }
    void Check();
    void enterLevel(int levelId);

    Ref<HollinUIContext> hollinUI;        // null in other editions
    OpenEggParam param;                   // of the last reminder
    bool arrives = false, stale = false;  // stale: the page must be filled, on arrival or because a day has begun
};
