#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/run_end/RunPanel.h"
#include "game/ui/GameScreen.h"

// The pause of an older run.
class UIGamePause : public GameScreen<UIGamePause, RunPanel> {
public:
    static constexpr const char* Name = UIPanelNames::GamePausePanel;
    static void Show();

    void onContinueGame();
    void OnClose() override { onContinueGame(); }
    void onBackMenu();
    void onClickToUpdate();
    static void describe(Description<UIGamePause>& d);
};
