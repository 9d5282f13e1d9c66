#include "game/basics/AudioControl.h"
#include "engine/scene/Description.h"

void AudioControl::created() {
    self = this;
    sound.create(node());
}

void AudioControl::describe(Description<AudioControl>& d) { d.plain(); }
