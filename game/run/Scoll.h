#pragma once
#include "engine/scene/Component.h"

// Reads what the player does in a run: swipes, taps and keys become the hero's gestures; on roads with
// enemies a finger that slides over them strikes.
class Scoll : public Component {
public:
    static Ref<Scoll> self;
    bool isGameTouchClosed = false;    // no swipes and keys: the hero runs to the door by himself. Cleared by each run and revival
    void created() override { self = this; }
    static void describe(Description<Scoll>& d);
};
