#pragma once
#include "engine/widgets/TouchArea.h"

class ScrollView;

// Its child "knob" shows which part of a list is visible, and dragging it scrolls the list. It is hidden while the whole
// list fits.
class ScrollBar : public TouchArea {
public:
    Ref<ScrollView> view;
    void drag(Vec2 by) override;
    bool keepsDrag() const override { return true; }
    void animationStep(float dt) override;
    static void describe(Description<ScrollBar>& d);

private:
    Ref<Widget> knob;
    float part = 1;
};
