#pragma once
#include "engine/scene/Component.h"

// The chapter map, home of the adventure. There is no `self` before its first showing: test it.
//
//     ModelLevel_Gamelevel::Show(false, false);
class ModelLevel_Gamelevel : public Component {
public:
    static constexpr const char* Name = "Game_LevelPanel";
    static Ref<ModelLevel_Gamelevel> self;
    static void Show(bool isHollin, bool isFromRolePanel);

    // What other screens tell the map, and one another
    int curSelectLevelId = 0;          // tapped last
    bool isInStory = false;            // a story plays on the map; it clears this at its end
    bool isInForce = false;            // the guide to the first special level waits for its tap
    bool isFromRolePanel = false;
    bool isFromLevelToWeaponUI = false;        // the weapon screen shows the map again when it closes
    bool showFingerInLevelDesc = false;        // a finger points at the start button of the first level
    bool ToLittleScroll = false, showScrollAnima = false;
    Ref<Node> spCoverForLevelRewardUI; // keeps fingers off while a level's gift is shown

    void SetSelfValid(bool state) { node().setActive(state); }     // out of sight and back, as it was
    void RefershNewLevelPage(bool /*isFirstEnter*/) {}
    void OpenLittleFingerById(int /*id*/) {}                       // a finger points at this level
    void AddLittleFingerAfterFreshManGift() {}                     // at the second one
    void ShowOpenNewLevelEffect(int /*levelID*/) {}

    void created() override { self = this; }
    static void describe(Description<ModelLevel_Gamelevel>& d);
};
