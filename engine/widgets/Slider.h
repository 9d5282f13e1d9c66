#pragma once
#include "engine/scene/Handlers.h"
#include "engine/widgets/TouchArea.h"

class ProgressBar;

// A value from 0 to 1 that a finger sets along the longer side. A ProgressBar on the same node shows it, and so does the
// position of `knob`.
class Slider : public TouchArea {
public:
    Handlers changed;  // called at each change, by touch or by code. A handler may take the Slider&
    Ref<Node> knob;

    float value() const { return now; }
    void setValue(float value);
    void created() override { show(); }
    void press(bool down) override;
    void drag(Vec2 by) override;
    bool keepsDrag() const override { return true; }
    static void describe(Description<Slider>& d);

private:
    void show();
    float now = 0, finger = 0;  // finger: the dragged value, which may pass the ends
};
