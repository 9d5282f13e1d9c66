#pragma once
#include "engine/scene/Component.h"

class Sprite;

// A skill's button in a battle: its icon, whether the player owns what it needs, and its cool-down in game time.
class ArenaSkillVO : public Component {
public:
    float fCDTime = 0;
    bool bIsCDing = false;
    int nSkillID = 0;
    bool isHasWeapon = false;  // the player owns the weapon, or the pet, whose skill it is
    int nPlayTimes = 0;
    float fTimeBetween = 0;  // seconds between the skill's plays; while it cools down, the seconds left

    void SetData(const std::string& skillIcon, float cdtime, bool isCDing, int id, bool isWeapon, int times, float between);
    void setOwned(bool owned);

    void frameStep(float dt) override;
    static void describe(Description<ArenaSkillVO>& d);

private:
    void showState();

    Ref<Sprite> spCDIcon, spSkillIcon;
    Ref<Node> glow, lock;
};
