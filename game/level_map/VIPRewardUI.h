#pragma once
#include "engine/scene/Component.h"
class Label;
class LittleLevelData;
class Widget;

// What each win of a level brings a VIP besides, and the button that buys the next VIP level.
// screens/level_map/parts/vip_reward
//
// Where the publisher allows no such offers it hides itself and shortens its screen's window.
class VIPRewardUI : public Component {
public:
    void show(const LittleLevelData& level, int vipLevel, bool forSale);
    void created() override;
    static void describe(Description<VIPRewardUI>& d);

private:
    Ref<Label> vipName;
    Ref<Node> vipRewards, vipButton;
    Ref<Widget> back;        // on which it lies: it hangs from its upper edge, and becomes shorter
    Ref<Node> lower, whole;  // moves up; stays in the middle of the screen
};
