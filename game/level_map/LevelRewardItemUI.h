#pragma once
#include "game/level_map/LevelDropItemUI.h"

// A reward as the player is handed it: large, shining and with its name. screens/level_map/parts/reward_cell
class LevelRewardItemUI : public LevelDropItemUI {
public:
    // Puts these in a row around the container's place, in place of what it held. They spring up one after the other.
    static void layOut(Node& container, const std::vector<DropItem>& rewards);
    static constexpr float TIP_AT = 556;                                       // over the heading, clear of all buttons
    static void tell(const std::vector<DropItem>& granted, float y = TIP_AT);  // in one tip
    static std::string pictureOf(const DropItem& reward);                      // coins are shown as a pile

    void Show(std::string_view spriteName, int nums, Vec3 pos);
    static void describe(Description<LevelRewardItemUI>& d);
};
