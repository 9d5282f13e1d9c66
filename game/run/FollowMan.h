#pragma once
#include "engine/scene/Component.h"

class ModelControl;

// The companion hero who runs beside the hero where a run has one.
class FollowMan : public Component {
public:
    Ref<ModelControl> modelControl;

    void Initalization();
    void Logic(float dt);              // the hero calls it in each fixed step
    void PlayAttack();
    Ref<Node> GetPlayerTransform();    // whom an enemy aims at: him or the hero, each as often
    static void describe(Description<FollowMan>& d);
};
