#pragma once
#include "engine/scene/Component.h"

// The base of what hurts the hero on the road: tells whoever steers him how to get by.
class Hazard : public Component {
public:
    enum class Pass { Beside, Jumping, Sliding, Anyhow };
    virtual Pass pass() const { return Pass::Beside; }
    static void describe(Description<Hazard>& d);
};
