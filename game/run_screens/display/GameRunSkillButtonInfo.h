#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class RunKey;
struct WeaponUpgradeEvent;

// The key of a weapon's skill on a run's display. Who doesn't have the weapon is offered it, unless the road has
// lent him the skill: then it is his for the rest of the run, at its best.
class GameRunSkillButtonInfo : public Component {
public:
    Ref<RunKey> key;

    void init(WeaponId weapon);  // a run begins. None: the hero has no such skill
    void RefreshSkill();
    void lend(int step);  // holds the run with that lesson until the key is tapped once
    void OnClick();

    void created() override;
    static void describe(Description<GameRunSkillButtonInfo>& d);

private:
    enum class Loan { None, Taught, Open };
    void OnEvent_Upgrade(WeaponUpgradeEvent& event);
    bool fireOnTrial() const;
    void useLent();
    void useOwn();
    WeaponId weapon;
    Loan loan = Loan::None;
};
