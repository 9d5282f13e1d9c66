#pragma once
#include "engine/scene/Component.h"
#include "game/facade/ConstClass.h"
#include "game/facade/RunDisplay.h"
#include "game/facade/UI_Game_Interface.h"
#include "game/older/progress/StoredProgress.h"

// What all screens share: the way to the running game, whether a screen holds the run, what the interface
// is showing, the sound switch, and the wallet and progress of the older screens. One for the whole program; it
// hangs in the boot scene.
//
//     NimUIInterface::instance->setGameRunPause(true, this);
//     NimUIInterface::gameInterface->Revive();
class NimUIInterface : public Component, public RunDisplay, public StoredProgress {
public:
    static Ref<NimUIInterface> instance;
    // What a mission within a run counts.
    enum { GameMission_Enemies = 1, GameMission_Enemies_Wolfes, GameMission_Enemies_Ghosts, GameMission_EnemiesTree, GameMission_Distance };

    // The game behind the screens; one that does nothing until there is one.
    struct Gate {
        UI_Game_Interface* operator->() const;
        explicit operator bool() const;
    };
    static constexpr Gate gameInterface{};
    static UI_Game_Interface* getInterface();                             // none before it was registered
    static void RegisterGameInterface(UI_Game_Interface& gameInterface);  // until it is destroyed or another one is

    // What the interface shows: one of the GS_GAME numbers of UIconfig.
    int getState() const { return GameState; }
    int getPreState() const { return GamePreState; }  // a dialog that closes goes back to it
    void setState(int gamestate) {
        GamePreState = GameState;
        GameState = gamestate;
    }

    // The run stands still while anybody holds it, so an offer over the pause screen can't let it go on.
    // A holder releases only its own hold, and one that is destroyed has released it. Callers that name no
    // holder share one hold: the lessons of the run's display, of which one is shown at a time.
    void setGameRunPause(bool pauseGame, const Component* holder = nullptr);
    bool getGamePauseState() const;
    void stopRun() { setGameRunPause(true, this); }  // for screens that end a run: it stands until resumeRun()
    void resumeRun();                                // drops every hold: a revival, a new run, another scene

    bool IsMute = true;  // true means that sound is ON
    static bool soundOn() { return !instance || instance->IsMute; }

    // The older screens' own wallet, apart from the items.
    int GetPlayerCurrency(UICurrencyType type) const;
    void AddPlayerCurrency(UICurrencyType type, int num);  // never below 0
    bool CostCurrency(UICurrencyType type, int num);       // false, and nothing happens, when there is less
    void PlayerAddTools(UICurrencyType type, int num);     // Tools_all: four kinds of them
    int getHeroDiamonts() const { return GetPlayerCurrency(UICurrencyType::Diamond); }
    void addHeroDiamonts(int delta) { AddPlayerCurrency(UICurrencyType::Diamond, delta); }
    void setHeroDiamonts(int diamonts);
    int getHeroCoins() const { return GetPlayerCurrency(UICurrencyType::Coin); }
    void addHeroCoins(int delta) { AddPlayerCurrency(UICurrencyType::Coin, delta); }
    void setHeroCoins(int number);

    static std::string GetHelpInfo();
    static std::string GetAboutInfo();
    void GotoMenuScene(const std::string& towhere);
    float GetLevelLoadProgress() const;

    void created() override { instance = this; }
    void started() override;
    static void describe(Description<NimUIInterface>& d);

private:
    int GameState = 0, GamePreState = 0;
    bool isGamePause = false;  // the shared hold
    std::vector<Ref<const Component>> holders;
    ConstClass flags;
};
