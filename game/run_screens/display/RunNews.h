#pragma once
#include "engine/scene/Component.h"
class Label;
class Shout;
struct AmbushEvent;

// Short messages over the road: a reward, the distance to the thief in a chase, the call for help in an escort, and
// the warning of an ambush. Enemies that ask for it show the damage of a blow.
class RunNews : public Component {
public:
    void showRewardTips(int value, std::string_view type);  // "金币+20"
    void SetChasePosition(Vec2 ofCanvas, int metres);       // −1 hides it
    void showDamage(Vec2 ofCanvas, int lost);               // where an enemy was struck
    void ShowHelpMe(bool shown) { helpMe->setActive(shown); }
    void Reset();

    void created() override;
    void enabled() override { SetChasePosition({}, -1); }
    void disabled() override;
    static void describe(Description<RunNews>& d);

private:
    void OnAmbush(AmbushEvent&);
    Ref<Shout> rewardTip, ambush;
    Ref<Label> labReward, chaseLabel;
    Ref<Node> chase, helpMe, damages;  // the last: a few numbers that take turns
    std::string words;                 // kept, so that rewriting it doesn't allocate
};
