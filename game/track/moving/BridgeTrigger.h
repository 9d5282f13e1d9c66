#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

// A mark far ahead of a bridge. When the hero passes it, the bridge may break, unless he has a shield. It is whole again when
// the goal is reached, the hero is revived or the piece is laid anew. On the layer "Marker".
class BridgeTrigger : public Component {
public:
    Ref<Node> bridge, breakBridge;  // one of the two is shown
    int rate_percentage = 50;
    SoundClip sound;
    void Reset();
    void enabled() override { Reset(); }
    void frameStep(float dt) override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<BridgeTrigger>& d);

private:
    void show(bool broken);
    bool isBroken = false;  // the draw is made, whatever came of it
};
