#pragma once
#include "engine/scene/Component.h"
class Label;
class Shout;

// Small words over the road: what the hero has just won, how far away the one is whom he chases, and the call
// of those whom he escorts.
class RunNews : public Component {
public:
    void showRewardTips(int value, std::string_view type);  // "金币+20"
    void SetChasePosition(Vec2 ofCanvas, int metres);       // −1 hides it
    void ShowHelpMe(bool shown) { helpMe->setActive(shown); }
    void Reset();

    void enabled() override { SetChasePosition({}, -1); }
    static void describe(Description<RunNews>& d);

private:
    Ref<Shout> rewardTip;
    Ref<Label> labReward, chaseLabel;
    Ref<Node> chase, helpMe;
    std::string words;  // kept, so that writing allocates nothing
};
