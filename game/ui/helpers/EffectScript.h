#pragma once
#include "engine/scene/Component.h"

// Destroys its node a second and a half after it was first shown: for effects that play once.
class EffectScript : public Component {
public:
    void created() override;
    static void describe(Description<EffectScript>& d);

private:
    void end() { node().destroy(); }
};
