#pragma once
#include "engine/scene/Component.h"

// A finger that points at a button of its screen (screens/kit/guide_finger). With a shade, that button is
// lifted above it and is the only one that can be tapped.
class GuideFinger : public Component {
public:
    void pointAt(Node& button, Vec3 offset, bool shaded);  // the offset is in the units of the button
    void hide();
    bool isShown() const { return node().active(); }

    void interfaceStep(float) override;
    static void describe(Description<GuideFinger>& d);

private:
    void lift(int by);

    Ref<Node> shade, finger, target;
    Vec3 offset;
    bool lifted = false;
};
