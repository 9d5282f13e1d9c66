#pragma once
#include "game/track/Hazard.h"

// A gap that kills a hero who doesn't jump. On the layer "Marker".
class JumpTrigger : public Hazard {
public:
    Pass pass() const override { return Pass::Jumping; }
    void volumeEntered(Volume& other) override;
    static void describe(Description<JumpTrigger>& d);
};
