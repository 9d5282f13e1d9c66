#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Handlers.h"

// Shakes its node around its resting position or rotation with falling amplitude, and leaves it exactly at rest. If other
// code moves the node meanwhile, that becomes the resting place. A new shake replaces a running one.
class Shake : public Component {
public:
    Handlers finished;

    // `amount` is the greatest offset to each side, in world units: 0.02 is 13 canvas units.
    static Shake& position(Node& node, Vec3 amount, float seconds);
    static Shake& turn(Node& node, Vec3 degrees, float seconds);
    void stop();

    void disabled() override;
    void animationStep(float dt) override;
    static void describe(Description<Shake>& d);

private:
    static Shake& begin(Node& node, bool turns, Vec3 amount, float seconds);
    void show(Vec3 offset);
    bool turns = false;
    Vec3 amount, restPlace, shownPlace;
    Turn restTurn, shownTurn;  // shown: as the last step left it
    float seconds = 0, at = 0;
};
