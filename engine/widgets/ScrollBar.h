#pragma once
#include "engine/widgets/TouchArea.h"

class ScrollView;

// Shows by its child "knob" which part of a list is seen, along its longer side, and moves the list when
// it is dragged. Hidden while the whole list is seen.
class ScrollBar : public TouchArea {
public:
    Ref<ScrollView> view;
    float shownPart() const { return part; }  // of the list, 0 to 1
    void drag(Vec2 by) override;
    bool keepsDrag() const override { return true; }
    void animationStep(float dt) override;
    static void describe(Description<ScrollBar>& d);

private:
    Ref<Widget> knob;
    float part = 1;
};
