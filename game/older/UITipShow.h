#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/ui/GameScreen.h"

class Label;

// The dialog of the older screens, with two buttons whose meaning depends on the tip that it shows.
class UITipShow : public GameScreen<UITipShow> {
public:
    static constexpr const char* Name = UIPanelNames::TipsShowPanel;
    enum {
        SHOWINDEX_HEROLOCK,
        SHOWINDEX_MISSIONLOCK,
        SHOWINDEX_GAMEQUIT,
        SHOWINDEX_BOSS_SO_STRONG,
        SHOWINDEX_NoNetworkAlter,
        SHOWINDEX_MISSIONUNCOMPLETE,
        SHOWINDEX_HEROSKILLLOCK
    };
    int showIndex = -1;

    static void Show(int index);
    void FlushAll(int index);
    void onSureClick() { answer(true); }
    void onCancleClick() { answer(false); }
    void OnClose() override { answer(false); }
    static void describe(Description<UITipShow>& d);

private:
    void answer(bool sure);

    Ref<Label> tipshowLable;
};
