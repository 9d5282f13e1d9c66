#pragma once
#include "engine/scene/Component.h"
class Label;
class LittleLevelData;

// What each win of a level brings a VIP besides, and the button that buys the next VIP level.
// screens/parts/vip_reward
class VIPRewardUI : public Component {
public:
    void show(const LittleLevelData& level, int vipLevel, bool forSale);
    static void describe(Description<VIPRewardUI>& d);
private:
    Ref<Label> vipName;
    Ref<Node> vipRewards, vipButton;
};
