#pragma once
#include "game/ui/GameScreen.h"

class Label;

// The activity centre: the ways to the wheel, the gift codes, the exchanges, the rank list and the award page.
class ActivityUI : public GameScreen<ActivityUI> {
public:
    static constexpr const char* Name = "ActivityUI";

    void OnClickShowLottery();
    void OnClickShowExchangeCodePanel();
    void OnClickShowExchangeCenter();
    void OnClickShowToyExchange();
    void OnClickShowAwardRankPanel();
    void OnClickShowAcceptAwardCenter();

    void enabled() override;
    static void describe(Description<ActivityUI>& d);

private:
    static bool isCodeOpen();

    Ref<Label> uidLabel;
    Ref<Node> objActivity, cdKeyCode;
};
