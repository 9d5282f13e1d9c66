#pragma once
#include "engine/scene/Component.h"

// On every node that the pool lends.
class Pooled : public Component {
public:
    bool parked = false;  // it is in the pool; returning it again does nothing
    static void describe(Description<Pooled>& d);
};
