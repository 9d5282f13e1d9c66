#pragma once
#include "engine/scene/Component.h"

// The base of what moves on the road by itself. It stands still while the run does, so that a pause neither shuts the way that
// was open nor opens another. What goes to and fro by the clock takes GameControl::time.
class RoadMachine : public Component {
public:
    void fixedStep(float dt) final;

protected:
    virtual void work(float dt) = 0;  // a fixed step of the run
};
