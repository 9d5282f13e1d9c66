#pragma once
#include "game/track/Hazard.h"

// An obstacle that has to be avoided: it costs a hit point. Strong blows throw it aside.
class DeadTrigger : public Hazard {
public:
    Ref<Node> GetObstructObject() const;  // its parent, if that is an obstacle of a piece's group; otherwise null
    void volumeEntered(Volume& other) override;
    static void describe(Description<DeadTrigger>& d);

protected:
    virtual bool passed() const { return false; }  // the hero gets by it
};
