#pragma once
#include "engine/scene/Component.h"

// A short burst of stars over something that was just won. It removes itself.
class Celebration : public Component {
public:
    static void burst(Node& over);

    void started() override;
    static void describe(Description<Celebration>& d);

private:
    void end() { node().destroy(); }
};
