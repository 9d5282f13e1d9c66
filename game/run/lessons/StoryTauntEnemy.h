#pragma once
#include "game/runner/PlayerPart.h"

class ModelControl;

// Somebody who waits on the road, mocks the hero and runs off with what he carries, until he is out of sight.
class StoryTauntEnemy : public PlayerPart {
public:
    float runSpeed = 200;  // more than the hero's
    Ref<ModelControl> modelControl;
    Ref<Node> heroParent, carried;  // what he carries, or null, and the node to which it returns

    void Reset();  // shows him
    void StartRun();
    void DestroyHero();  // he drops it
    void leave();
    bool runs() const { return isStartRun; }
    void fixedStep(float dt) override;
    static void describe(Description<StoryTauntEnemy>& d);

private:
    bool isStartRun = false;
};
