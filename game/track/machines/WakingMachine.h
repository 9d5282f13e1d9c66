#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

class ClipPlayer;

// A machine beside the road that wakes when the hero passes its mark: it strikes down into a lane, and from then on it is in
// the way there. Each time it is shown it is whole and waits anew. Its volume lies on the layer "Marker", far before it.
class WakingMachine : public Component {
public:
    Ref<ClipPlayer> ani;
    std::string wakeName, rollName;  // clips: once, then again and again; the second may be empty
    Ref<Node> normalCollider;        // what hurts, once it is down
    Ref<Node> relive, deadMode;      // its model, and its wreck with a clip of its own; none: nothing breaks it
    SoundClip clip;
    void OpenNormalAttack();
    void Dead();
    void enabled() override;
    void disabled() override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<WakingMachine>& d);

private:
    void showWreck(bool broken);
    bool isActive = false;
};
