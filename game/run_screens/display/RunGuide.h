#pragma once
#include "engine/scene/Component.h"
#include <vector>
class Label;

// One lesson: the button that it points at, and its text. "{}" stands for the name of what is taught.
struct RunLesson {
    Ref<Node> target;
    std::string words;
    static void describe(Description<RunLesson>& d);
};

// Teaches one button on the display of a run: a finger points at it, and the rest of the screen is shaded and takes
// no taps, except to decline a friend's help. The caller pauses the run, and hides the guide when the button was tapped.
class RunGuide : public Component {
public:
    enum Step { LeftSkill, RightSkill, Pet, OneHitKill, Mech, Friend };  // in the order of the layout

    void showGuide(int number, std::string_view name = {});
    void HideGuide();
    bool isShown() const { return bool(taught); }
    bool pointsAt(const Node& button) const { return taught.get() == &button; }

    void lateStep(float) override;
    static void describe(Description<RunGuide>& d);

private:
    Ref<Node> rlContent, btnDecline, pointer, rlFinger, taught;
    Ref<Label> labWords;
    std::vector<RunLesson> steps;
};
