#pragma once
#include "engine/scene/Component.h"

// On every thing that the pool lends.
class Pooled : public Component {
public:
    bool parked = false;  // it lies in the pool; given back again, it stays there once
    static void describe(Description<Pooled>& d);
};
