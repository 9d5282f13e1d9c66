#pragma once
#include "engine/scene/Component.h"

// Marks the node of the publisher's services once they have been started.
class CheckLUG : public Component {
public:
    static inline Ref<CheckLUG> instance;

    void started() override { instance = this; }
    static void describe(Description<CheckLUG>& d);
};
