#include "game/basics/OneShotSounds.h"
#include "engine/sound/AudioSource.h"
#include "game/basics/IGameInterface.h"

void OneShotSounds::create(Node& owner) {
    for (Ref<AudioSource>& source : sources)
        source = owner.add<AudioSource>();
}

void OneShotSounds::play(SoundClip clip) {
    if (clip && IGameInterface::current().IsOpenMusic())
        sources[next++ % sources.size()]->play(clip);
}

void OneShotSounds::stop() {
    for (const Ref<AudioSource>& source : sources)
        source->stop();
}

bool OneShotSounds::isPlaying() const {
    for (const Ref<AudioSource>& source : sources)
        if (source->isPlaying())
            return true;
    return false;
}
