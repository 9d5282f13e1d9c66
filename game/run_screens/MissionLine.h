#pragma once
#include "engine/scene/Component.h"
class Label;
class ProgressBar;
class Sprite;

// The goal of the level on a run's display: so many of how many, or the time that is left. Runs without a
// goal have none.
class MissionLine : public Component {
public:
    void enabled() override;
    void frameStep(float) override;
    static void describe(Description<MissionLine>& d);
private:
    void RefreshTaskInfo(int value, int total);
    Ref<Node> line;
    Ref<Sprite> icon;
    Ref<Label> labTarget;
    Ref<ProgressBar> bar;
    bool hasGoal = false, isTimed = false;
    int shown = -1, shownTotal = -1;
};
