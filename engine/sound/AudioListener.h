#pragma once
#include "engine/scene/Component.h"

// The ear of the world: sources with a reach are heard from here. Of several that are on the one shown
// last counts; with none everything is heard as if it were near.
class AudioListener : public Component {
public:
    static Ref<AudioListener> current();
    void enabled() override;
    static void describe(Description<AudioListener>& d);
};
