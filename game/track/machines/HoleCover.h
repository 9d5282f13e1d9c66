#pragma once
#include "engine/scene/Component.h"

// The lid of a shaft: its model is dull and mostly see-through.
class HoleCover : public Component {
public:
    void started() override;
    static void describe(Description<HoleCover>& d);
};
