#pragma once
#include "game/ui/GameScreen.h"
class NoticeInfoUI;
class RunTally;

// The pause of a run: what it has brought so far, what to improve, and the ways on. The run stands still
// while it is shown. Other screens ask `instance` before they let it go on.
class GamePauseUI : public GameScreen<GamePauseUI> {
public:
    static constexpr const char* Name = "GamePauseUI";

    static void Show();
    void OnClose() override;  // the run goes on
    void OnRestartGame();     // back to the menus
    void onBackEvt();         // the player returns from the screen that was suggested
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
