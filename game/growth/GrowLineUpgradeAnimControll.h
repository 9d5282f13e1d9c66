#pragma once
#include "engine/scene/Component.h"
class GrowValueObj;

// Runs the bar of one row of the training screen from its old level and fill to the new ones, and celebrates each
// level on the way. The value itself has been stored before. It sits beside the row's GrowValueObj.
class GrowLineUpgradeAnimControll : public Component {
public:
    void SetStart(int startLev, float startProcess);
    void SetTarget(int tarLev, float tarProcess);  // nothing moves unless it lies ahead
    bool isPlaying() const { return playing; }
    static void ShakeGrowValue(GrowValueObj& row);

    void animationStep(float dt) override;
    static void describe(Description<GrowLineUpgradeAnimControll>& d);

private:
    GrowValueObj& row() const;
    void levelUp();
    void finish();

    int preLevel = 0, targetLevel = 0;
    float preProcess = 0, targetProcess = 0;
    float travel = 0;  // bars
    float brake = 0;   // bars a second, growing with each frame; 0 for a travel at constant speed
    float pause = 0;   // seconds that the full bar still stands
    bool playing = false;
};
