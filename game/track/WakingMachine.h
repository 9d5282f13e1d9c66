#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

class ClipPlayer;

// A machine beside the road that wakes when the hero passes its mark: it strikes down into a lane, and from then on it is in
// the way there. Each time it is shown it waits anew. Its volume lies on the layer "Marker", far before it.
class WakingMachine : public Component {
public:
    Ref<ClipPlayer> ani;
    std::string wakeName, rollName;    // clips: once, then again and again; the second may be empty
    Ref<Node> normalCollider;          // what hurts, once it is down
    SoundClip clip;
    void enabled() override;
    void disabled() override;
    void volumeEntered(Volume& other) override;
    void OpenNormalAttack();
    static void describe(Description<WakingMachine>& d);
private:
    bool isActive = false;
};
