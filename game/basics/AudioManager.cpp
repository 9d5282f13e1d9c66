#include "game/basics/AudioManager.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "game/basics/AudioControl.h"
#include "game/basics/IGameInterface.h"

Ref<AudioManager> AudioManager::self;

void AudioManager::created() {
    self = this;
    oneShots.create(node());
    node().add<AudioControl>();
    for (const RunEffect& effect : effects) {
        sources.resize(max(sources.size(), std::size_t(effect.number) + 1));
        sources[std::size_t(effect.number)] = node().add<AudioSource>();
        sources[std::size_t(effect.number)]->clip = effect.clip;
    }
}

Ref<AudioSource> AudioManager::effect(int id) {
    return self && std::size_t(id) < self->sources.size() ? self->sources[std::size_t(id)] : Ref<AudioSource>();
}
void AudioManager::PlayEffect(int id) {
    const Ref<AudioSource> sound = effect(id);
    if (!sound || !IGameInterface::current().IsOpenMusic())
        return;
    sound->stop();
    sound->play();
}
void AudioManager::StopEffect(int id) {
    if (const Ref<AudioSource> sound = effect(id))
        sound->stop();
}

void AudioManager::AddSound(Ref<AudioSource> source) {
    if (self)
        self->soundList.push_back(source);
}
void AudioManager::frameStep(float) {
    std::erase_if(soundList, [](const Ref<AudioSource>& sound) {
        if (sound && sound->isPlaying())
            return false;
        if (sound)
            sound->node().destroy();
        return true;
    });
}
void AudioManager::PlayOnce(SoundClip clip) {
    if (self)
        self->oneShots.play(clip);
}
void AudioManager::ClearAll() {
    if (!self)
        return;
    for (const Ref<AudioSource>& sound : self->soundList)
        if (sound)
            sound->node().destroy();
    self->soundList.clear();
    self->oneShots.stop();
    AudioControl::self->StopSound();
}

void RunEffect::describe(Description<RunEffect>& d) { FIELDS(d, number, clip); }
void AudioManager::describe(Description<AudioManager>& d) { d.field("effect", &AudioManager::effects); }
