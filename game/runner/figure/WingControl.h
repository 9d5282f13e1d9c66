#pragma once
#include "engine/scene/Component.h"

enum class WingType { WING_NONE, WING_PROTECTED, WING_ATTACK, WING_RUSH, WING_MAGNET, WING_REVIVE };
using enum WingType;

// What an awakened hero's wing does for him in a run, and how much of it is left: hits it absorbs, damage
// it adds, units of rush, seconds of magnet, lives. Code that uses it up calls ReduceWingValue.
//
// In the rush he flies above the road at `rushSpeed`, nothing touches him, and pickups up to `rushDistance`
// ahead fly to him.
class WingControl : public Component {
public:
    float rushSpeed = 300, rushHeight = 12, rushDistance = 150;
    std::vector<Ref<Node>> effect;  // of each kind, from WING_PROTECTED; shown while it lasts

    void Initalization();  // a new run begins without one
    void SetWingType(WingType type, float value);
    bool CheckWingType(WingType type) const { return wingType == type; }
    float GetWingValue() const { return wingValue; }
    void ReduceWingValue(float value);  // at 0 it ends
    void CloseWingEffect();
    void StartWingEffect(WingType type);  // its look, and the flight of a rush
    void ResetWingEffect(WingType type);  // takes that back
    void placeFigure(bool rushing);       // in its flight or on the road, unless he is a giant: whoever ends that calls this
    void EndRush() {
        if (wingType == WING_RUSH)
            CloseWingEffect();
    }  // any other wing stays
    void fixedStep(float dt) override;
    static void describe(Description<WingControl>& d);

private:
    Ref<Node> effectOf(WingType type) const;
    WingType wingType = WING_NONE;
    float wingValue = 0;
    float height = 0;  // to which his figure rises or sinks
};
