#pragma once
#include "engine/widgets/Tween.h"

// Changes the width of its node's first widget.
class WidthTween : public Tween {
public:
    float from = 0, to = 0;

    static WidthTween& begin(Node& node, float to, float seconds, Ease ease = Ease::Line, float delay = 0);
    static void describe(Description<WidthTween>& d);

protected:
    void apply(float t) override;
};
