#pragma once
#include "engine/scene/Component.h"

// On the volume of a thrown stone or a hovering bomb: the stone hits the hero, and skills break both.
class SmallStoneTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<SmallStoneTrigger>& d);
};
