#pragma once
#include "engine/scene/Component.h"

// The ear of the world. Sources with a reach are heard from here; with several on, the one shown last
// counts. With none everything is heard as if it were near.
class AudioListener : public Component {
public:
    void enabled() override;
    void disabled() override;
    static void describe(Description<AudioListener>& d);
};
