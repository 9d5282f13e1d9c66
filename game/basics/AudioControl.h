#pragma once
#include "engine/scene/Component.h"
#include "game/basics/OneShotSounds.h"

// The sounds of skills and clip events, in a run or a battle. A pause and the start of the next skill stop them.
class AudioControl : public Component {
public:
    static inline Ref<AudioControl> self;

    void PlaySound(SoundClip clip) { sound.play(clip); }
    void StopSound() { sound.stop(); }
    bool isPlaying() const { return sound.isPlaying(); }
    void created() override;
    static void describe(Description<AudioControl>& d);

private:
    OneShotSounds sound;
};
