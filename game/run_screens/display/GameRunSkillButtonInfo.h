#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class RunButton;
struct WeaponUpgradeEvent;

// The button of a weapon's skill on the display of a run. A player without the weapon is offered it, unless a pickup
// has lent him the skill for the rest of the run, at its full strength.
class GameRunSkillButtonInfo : public Component {
public:
    Ref<RunButton> button;

    void init(WeaponId weapon);  // for a new run; an empty id hides the button
    void RefreshSkill();
    void lend(int step);  // pauses the run with that step of RunGuide until the button is tapped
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
