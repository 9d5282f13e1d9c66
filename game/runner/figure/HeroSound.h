#pragma once
#include "engine/scene/Ref.h"
#include <string>
class AudioSource;

// One of the hero's sounds, which are sources below the scene's node "Music". It stays silent if the source is missing
// or the player has switched sound off.
class HeroSound {
public:
    HeroSound() = default;
    explicit HeroSound(const std::string& name);
    void play() const;  // unless it is playing already
    void restart() const;
    void stop() const;

private:
    Ref<AudioSource> source;
};
