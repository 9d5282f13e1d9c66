#include "engine/sound/AudioListener.h"
#include "engine/scene/Description.h"

static Ref<AudioListener> latest;

void AudioListener::describe(Description<AudioListener>& d) { d.plain(); }
void AudioListener::enabled() { latest = this; }
Ref<AudioListener> AudioListener::current() { return latest && latest->inPlay() ? latest : nullptr; }
