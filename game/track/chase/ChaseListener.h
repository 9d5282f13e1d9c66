#pragma once
#include "engine/scene/Component.h"

class ChaseTrigger;

// Passes what enters its own volume on to a marker elsewhere.
class ChaseListener : public Component {
public:
    Ref<ChaseTrigger> trigger;
    void volumeEntered(Volume& other) override;
    static void describe(Description<ChaseListener>& d);
};
