#pragma once
#include "engine/widgets/Tween.h"

// Changes the colour of its node's first widget.
class ColourTween : public Tween {
public:
    Colour from, to;

    static ColourTween& begin(Node& node, Colour to, float seconds, Ease ease = Ease::Line, float delay = 0);
    static void describe(Description<ColourTween>& d);

protected:
    void apply(float t) override;
};
