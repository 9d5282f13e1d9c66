#pragma once
#include "engine/scene/Component.h"

// On the volume of a thrown stone: it hits the hero, and skills break it.
class SmallStoneTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<SmallStoneTrigger>& d);
};
