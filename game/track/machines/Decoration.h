#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

class ClipPlayer;

// A pot or crate that does no harm: it breaks at whatever touches it, and is whole again when it is shown anew.
class Decoration : public Component {
public:
    Ref<ClipPlayer> ani;
    std::string standName = "stand", brokeName = "break";
    SoundClip sound;
    void SetBroke();
    void Reset();
    void PlayBroke();
    void PlayStand();
    void enabled() override { Reset(); }
    void volumeEntered(Volume&) override { SetBroke(); }
    static void describe(Description<Decoration>& d);

private:
    bool isBroken = false;
};
