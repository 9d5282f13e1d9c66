#pragma once
#include "game/ui/GameScreen.h"
class NoticeInfoUI;
class RunTally;

// What a run outside the map has brought, and what to improve before the next. Closing it banks the run and
// leads back to the menus; should the game end before that, the next start banks it.
class ScoreCountUI : public GameScreen<ScoreCountUI> {
public:
    static constexpr const char* Name = "ScoreCountUI";
    void RefreshInfo();
    void ShowRank();
    void OnClose() override;
    void OnRestartGame() { OnClose(); }
    void ShowDoubleGiftBox();
    void onBackEvt();  // the player returns from the screen that was suggested

    void enabled() override;
    void disabled() override;
    void started() override;
    static void describe(Description<ScoreCountUI>& d);

private:
    void recordBests();
    Ref<RunTally> tally;
    Ref<NoticeInfoUI> mInfo;
    Ref<Node> newBest;
};
