#pragma once
#include "engine/scene/Component.h"

// Destroys its node some seconds after it was first shown: for effects that are made, played once and forgotten.
class Fleeting : public Component {
public:
    void created() override { after(lifeTime, &Fleeting::vanish); }
    static void describe(Description<Fleeting>& d);

private:
    void vanish();

    float lifeTime = 1;
};
