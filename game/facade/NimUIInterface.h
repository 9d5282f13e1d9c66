#pragma once
#include "engine/scene/Component.h"
#include "game/facade/ConstClass.h"
#include "game/facade/RunDisplay.h"
#include "game/facade/UI_Game_Interface.h"
#include "game/facade/progress/StoredProgress.h"

// What all screens share: access to the running game, the run's pause, the state of the interface, the sound switch, and
// the wallet and progress of the older menus. There is one for the whole program, in the boot scene.
//
//     NimUIInterface::instance->setGameRunPause(true, this);
//     NimUIInterface::gameInterface->Revive();
class NimUIInterface : public Component, public RunDisplay, public StoredProgress {
public:
    static Ref<NimUIInterface> instance;
    // What a mission of a run counts.
    enum { GameMission_Enemies = 1, GameMission_Enemies_Wolfes, GameMission_Enemies_Ghosts, GameMission_EnemiesTree, GameMission_Distance };

    // The running game. Without one, calls do nothing and return neutral values.
    struct Gate {
        UI_Game_Interface* operator->() const;
        explicit operator bool() const;
    };
    static constexpr Gate gameInterface{};
    static UI_Game_Interface* getInterface();                             // null if none is registered
    static void RegisterGameInterface(UI_Game_Interface& gameInterface);  // valid until it is destroyed or replaced

    // The state of the interface, one of the GS_GAME numbers of UIconfig.
    int getState() const { return GameState; }
    int getPreState() const { return GamePreState; }  // to which a dialog returns when it closes
    void setState(int gamestate) {
        GamePreState = GameState;
        GameState = gamestate;
    }

    // The run is paused while anyone holds it, so that an offer on top of the pause screen can't resume it. A holder
    // releases only its own hold, and does so when it is destroyed. Callers that pass no holder share one hold; these are
    // the lessons of the run's display, of which only one is shown at a time.
    void setGameRunPause(bool pauseGame, const Component* holder = nullptr);
    bool getGamePauseState() const;
    void stopRun() { setGameRunPause(true, this); }  // for screens that end a run: it stays paused until resumeRun()
    void resumeRun();                                // releases every hold: for a revival, a new run or another scene

    bool IsMute = true;  // despite its name, true means that sound is on
    static bool soundOn() { return !instance || instance->IsMute; }
    bool switchSound();  // The player's choice, which the device remembers for the next start. Returns whether sound is on now.

    static bool hasOlderMenus();  // the game shows them: the setting menus=older
    static std::string GetHelpInfo();
    static std::string GetAboutInfo();
    void GotoMenuScene(const std::string& towhere);  // to the older menus; there is only one place to go
    float GetLevelLoadProgress() const;

    void created() override { instance = this; }
    void started() override;
    static void describe(Description<NimUIInterface>& d);

private:
    int GameState = 0, GamePreState = 0;
    bool isGamePause = false;  // the hold of callers without a holder
    std::vector<Ref<const Component>> holders;
    ConstClass flags;
};
