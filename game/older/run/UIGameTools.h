#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"
#include "game/facade/DataController.h"
#include <string>
#include <vector>

class AlphaTween;
class FingerTrail;
class Sprite;
class Tween;

// Lies over the older run display: the clocks on tools and skills, the lessons' tips, the combo, the red flash of a hit
// and the finger's trail.
class UIGameTools : public Component {
public:
    static inline Ref<UIGameTools> self;
    static constexpr float COMBO_TIME = 1.2f;  // real seconds after a hit in which the next one adds to the combo

    float getComboShowTime() const { return comboShowtime; }
    void setSkillRefreshTime(bool due) { skillrefresh = due; }
    void resetPlayerTuowei(int hero);
    void TweenAlphaOver() { combo->setActive(false); }

    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<UIGameTools>& d);

private:
    void updateBackFillAmount(int index);
    void TutorialsCheck(int index);
    void Tutorial(Tween& stroke);  // has ended, and is repeated
    Routine delay_(Ref<Node> tip);
    void hurtRedShineCheck();
    void TweenOver();
    void updateComBoCheck(float dt);
    void showCombo(int count);
    void hideCombo();

    std::vector<Ref<Sprite>> gameTools, gameSkills;
    std::vector<Ref<Node>> tips, attacktips;
    std::vector<std::string> particleName;  // by hero: his effect below an attack tip
    Ref<Node> wenbenDesc, combo, comboNum;
    Ref<AlphaTween> hurtEffect;
    Ref<FingerTrail> trail;
    float comboShowtime = COMBO_TIME, Combo_curshowTime = 0;
    int combos = -1;  // as shown
    bool skillrefresh = true;
};
