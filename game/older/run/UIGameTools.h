#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"
#include <string>
#include <vector>

class AlphaTween;
class FingerTrail;
class Sprite;

// The overlay of the older run display: the timers on tools and skills, the tutorial's tips, the combo, the red flash of a
// hit, and the finger's trail.
class UIGameTools : public Component {
public:
    static inline Ref<UIGameTools> self;
    static constexpr float COMBO_TIME = 1.2f;  // real seconds after a hit in which the next one adds to the combo

    float getComboShowTime() const { return comboShowtime; }
    void setSkillRefreshTime(bool due) { skillrefresh = due; }
    void resetPlayerTuowei(int hero);
    // The steps of each frame
    enum TipKind { NoTip = -1, NoteOnly, PlainTip, AttackTip };
    void updateBackFillAmount(int index);
    void updateSkillFillAmount(int index);  // only when a redraw is due
    void TutorialsCheck(int kind, int index);
    void hurtRedShineCheck();
    void updateComBoCheck(float dt);

    // Plays an attack tip's stroke again. Each tip's tween ends in one of the three handlers.
    void Tutorial(int index);
    void TutorialTweenOver() { Tutorial(0); }
    void TutorialTweenOver1() { Tutorial(1); }
    void TutorialTweenOver2() { Tutorial(2); }
    void TweenOver();  // the red flash has faded
    void TweenAlphaOver() { combo->setActive(false); }

    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<UIGameTools>& d);

private:
    Routine delay_(Ref<Node> tip);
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
