#pragma once
#include "engine/scene/Component.h"

// The position from which sources with a reach are heard. Of several, the one shown last is used; without any, everything
// sounds near.
class AudioListener : public Component {
public:
    static Ref<AudioListener> current();
    void enabled() override;
    static void describe(Description<AudioListener>& d);
};
