#pragma once
#include "engine/scene/Component.h"
#include <vector>
class Label;

// One lesson: its key, and what it says. "{}" stands for the name of what is taught.
struct RunLesson {
    Ref<Node> target;
    std::string words;
    static void describe(Description<RunLesson>& d);
};

// Teaches one key of a run's display: all else lies in the shade and takes no tap, and a finger points at it.
// The caller holds the run, and hides it when the key was tapped.
class RunGuide : public Component {
public:
    enum Step { LeftSkill, RightSkill, Pet, OneHitKill, Mech, Friend };  // in the order of the layout

    void showGuide(int number, std::string_view name = {});
    void HideGuide();
    bool isShown() const { return bool(taught); }
    bool pointsAt(const Node& key) const { return taught.get() == &key; }

    void lateStep(float) override;
    static void describe(Description<RunGuide>& d);

private:
    Ref<Node> rlContent, pointer, rlFinger, taught;
    Ref<Label> labWords;
    std::vector<RunLesson> steps;
};
