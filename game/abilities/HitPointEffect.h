#pragma once
#include "engine/scene/Component.h"

// The flashes where a figure's blows land.
class HitPointEffect : public Component {
public:
    void Clear();
    static void describe(Description<HitPointEffect>& d);
};
