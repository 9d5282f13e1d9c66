#pragma once
#include "engine/scene/Component.h"

// For developers: a scene that carries it starts without the title screen.
class tests : public Component {
public:
    void started() override;
    static void describe(Description<tests>& d);
};
