#pragma once
#include "engine/scene/Component.h"
class Label;

// Teaches one key of a run's display: all else lies in the shade and takes no tap, and a finger points at it.
// Who shows it holds the run, and hides it when the key was tapped.
class RunGuide : public Component {
public:
    void showGuide(Node& key, std::string_view words);
    void HideGuide();
    bool isShown() const { return bool(taught); }
    bool pointsAt(const Node& key) const { return taught.get() == &key; }

    void lateStep(float) override;
    static void describe(Description<RunGuide>& d);

private:
    Ref<Node> rlContent, pointer, rlFinger, taught;
    Ref<Label> labWords;
};
