#pragma once
#include "engine/scene/Component.h"
class Label;
class ProgressBar;

// The train level with its experience bar on the training screen. After stars were bought the bar runs up, level by level.
class TrainLevelBar : public Component {
public:
    void begin(int shownLevel);  // takes the present experience as the start of the next run
    void showLevel(int level);
    void runToPresent();
    bool isPlayingRationChange() const { return toGo > 0; }

    void animationStep(float) override;
    static void describe(Description<TrainLevelBar>& d);

private:
    void showPresent();

    float fExpRationSpeed = 0.02f;  // bars a frame
    float fill = 0, toGo = 0, fStep = 0;
    int level = 0;
    Ref<Label> StarNumLabel, ExpNumShow;
    Ref<ProgressBar> RationSprite;
};
