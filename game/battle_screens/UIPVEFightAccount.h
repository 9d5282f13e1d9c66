#pragma once
#include "game/battle/rules/HeroPuzzle.h"
#include "game/ui/GameScreen.h"
class ClipPlayer;
class PingTuUI;

// The result of a won battle: a chest that opens at a tap, the rewards, and then the hero puzzle. The rewards were
// granted before Show, and Show settles the puzzle in the same frame, so leaving early or a kill loses nothing.
class UIPVEFightAccount : public GameScreen<UIPVEFightAccount> {
public:
    static constexpr const char* Name = "UIPVEFightAccount";

    static void Show(bool ret, const std::string& reward);  // "2_2000,1000_1": items and counts
    void OnClickWinGetBox();
    void OnClickWinCloseBox();
    void OnClickAgain() { OnClose(); }
    void OnClose() override;  // on to the help offer

    static void describe(Description<UIPVEFightAccount>& d);

private:
    Routine BoxComeOut();
    Routine BoxClickOpen();
    void RewardSet();

    std::string reward;
    HeroPuzzle puzzle;
    bool m_isWin = false, isClickOpenBox = false;

    std::string AniName_Stand, AniName_Open;
    float startSpeed = 100, startAccelerate = 200;  // of a reward on its way out of the chest
    Ref<ClipPlayer> Box;
    Ref<Node> panel_GetBox, panel_ShowBox, panel_ShowBox_Contains, hint;
    Ref<PingTuUI> panel_Again;
};
