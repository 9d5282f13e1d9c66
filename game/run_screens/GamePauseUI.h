#pragma once
#include "game/ui/GameScreen.h"
class NoticeInfoUI;
class RunTally;

// The pause screen of a run: its counters so far, a suggestion what to upgrade, and the buttons to go on or to leave.
// The run is paused while it is shown.
class GamePauseUI : public GameScreen<GamePauseUI> {
public:
    static constexpr const char* Name = "GamePauseUI";

    static void Show();
    void OnClose() override;  // the run goes on
    void OnRestartGame();     // back to the menus
    void onBackEvt();         // the player returns from the suggested upgrade screen
    void OnClickPropShop();
    void RefreshInfo();

    void enabled() override;
    void started() override;
    void removed() override;
    static void describe(Description<GamePauseUI>& d);

private:
    Ref<RunTally> tally;
    Ref<NoticeInfoUI> mInfo;
};
