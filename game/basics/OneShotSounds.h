#pragma once
#include "engine/scene/Node.h"
#include "engine/sound/Sounds.h"
#include <array>

class AudioSource;

// Short sounds that overlap and can all be stopped. The sources are made once and used in turns: the thirteenth sound ends the first.
class OneShotSounds {
public:
    void create(Node& owner);
    void play(SoundClip clip);  // if sound is on
    void stop();
    bool isPlaying() const;

private:
    std::array<Ref<AudioSource>, 12> sources;
    std::size_t next = 0;
};
