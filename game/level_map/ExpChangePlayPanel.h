#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"
class Label;
class Sprite;

// Shows how the train level of the growth line rose: the bar runs, and each time it is full the level
// counts up. `EndRation` counts whole bars: 1.2 is one level more and a fifth of the next.
class ExpChangePlayPanel : public GameScreen<ExpChangePlayPanel> {
public:
    static constexpr const char* Name = "UIGrowLineChangePlayPanel";
    // The callback gets true when the panel is closed, false when the player goes to train.
    static void Show(int nBegTrainLevel, int nEndTrainLevel, float begRation, float EndRation, const CallBack_Void_B& callback = {});

    float fStep = 0.02f;  // of the bar, in a frame
    void ShowPage();      // runs the bar from its start
    void OnClose() override { leave(true); }
    void OnClickTrain();

    static void describe(Description<ExpChangePlayPanel>& d);

private:
    Routine updateProgressBarAnim(float target);
    void celebrate();
    void leave(bool stays);
    Ref<Label> CurTrainLevel;
    Ref<Sprite> RationSprite;
    Ref<Node> badge;
    int nBegLevel = 0, nEndLevel = 0;
    float mBegRation = 0, mEndRation = 0;
    CallBack_Void_B callBackFunc;
};
