#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/ui/GameScreen.h"

class Label;
class ProgressBar;

// Shows how far the menu scene has loaded after a run, and then opens the hero screen.
class UILoadGameSceneUI : public GameScreen<UILoadGameSceneUI> {
public:
    static constexpr const char* Name = UIPanelNames::LoadGameScenePanel;
    void OnClose() override;  // not while it loads, nor when it has yet to open the hero screen

    void enabled() override;
    void animationStep(float dt) override;
    static void describe(Description<UILoadGameSceneUI>& d);

private:
    void show(float progress);

    Ref<Label> process;
    Ref<ProgressBar> processSlider;
    float uptime = 0;  // it creeps on by itself
};
