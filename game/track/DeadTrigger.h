#pragma once
#include "game/track/Hazard.h"

// An obstacle that has to be avoided: it costs a hit point. Strong blows throw it aside.
class DeadTrigger : public Hazard {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<DeadTrigger>& d);

protected:
    virtual bool passed() const { return false; }  // the hero gets by it
};
