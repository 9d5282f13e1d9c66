#pragma once
#include "engine/scene/Component.h"

// Shakes the picture of the run's camera until Reset.
class ScreenShake : public Component {
public:
    static Ref<ScreenShake> self;
    void StartEffect();                // trembles
    void StartUpDownEffect();          // heavy steps
    void Reset();
    void created() override { self = this; }
    static void describe(Description<ScreenShake>& d);
};
