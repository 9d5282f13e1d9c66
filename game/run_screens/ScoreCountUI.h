#pragma once
#include "game/ui/GameScreen.h"
class NoticeInfoUI;
class RunTally;

// The settlement of a run outside the level map: its counters, and a suggestion what to upgrade. Closing it banks the
// run's coins and leads back to the menus; if the game ends before that, the next start banks them.
class ScoreCountUI : public GameScreen<ScoreCountUI> {
public:
    static constexpr const char* Name = "ScoreCountUI";
    void RefreshInfo();
    void ShowRank();
    void OnClose() override;
    void OnRestartGame() { OnClose(); }
    void ShowDoubleGiftBox();
    void onBackEvt();  // the player returns from the suggested upgrade screen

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
