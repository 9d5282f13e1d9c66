#include "game/run/AudioManager.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"

Ref<AudioManager> AudioManager::self;
void AudioManager::PlayEffect(int) {}
void AudioManager::StopEffect(int) {}
void AudioManager::AddSound(Ref<AudioSource>) {}
void AudioManager::ClearAll() {}
void AudioManager::describe(Description<AudioManager>& d) { d.field("effects", &AudioManager::effects); }
