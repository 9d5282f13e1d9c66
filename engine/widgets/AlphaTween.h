#pragma once
#include "engine/widgets/Tween.h"

// Fades its node and all below it: the alpha of the node's first widget. A node without one gets a plain Widget.
class AlphaTween : public Tween {
public:
    float from = 1, to = 1;

    static AlphaTween& begin(Node& node, float to, float seconds, Ease ease = Ease::Line, float delay = 0);
    static void describe(Description<AlphaTween>& d);

protected:
    void apply(float t) override;
};
