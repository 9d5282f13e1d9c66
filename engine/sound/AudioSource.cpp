#include "engine/sound/AudioSource.h"
#include "engine/scene/Description.h"
#include "engine/sound/Audio.h"
#include "engine/sound/AudioListener.h"

void AudioSource::describe(Description<AudioSource>& d) {
    FIELDS(d, clip, loop, parts, reach);
    d.field("volume", &AudioSource::loudness);
}

void AudioSource::play() {
    if (!inPlay() || !Audio::present())
        return;
    if (paused)
        Audio::current().pause(voice, false);
    else {
        Audio::current().stop(voice);
        voice = Audio::current().start(clip, loop, heard(), parts);
    }
    paused = false;
}
void AudioSource::play(SoundClip other) {
    stop();
    clip = other;
    play();
}
void AudioSource::playOnce(SoundClip other, float volume) {
    if (inPlay() && Audio::present())
        Audio::current().start(other, false, heard() * volume);
}
void AudioSource::pause() {
    if (!isPlaying())
        return;
    Audio::current().pause(voice, true);
    paused = true;
}
void AudioSource::stop() {
    if (Audio::present())
        Audio::current().stop(voice);
    voice = 0;
    paused = false;
}
bool AudioSource::isPlaying() const { return Audio::present() && Audio::current().isPlaying(voice); }
float AudioSource::time() const { return Audio::present() ? Audio::current().time(voice) : 0; }
void AudioSource::setVolume(float volume) {
    loudness = volume;
    if (Audio::present())
        Audio::current().setVolume(voice, heard());
}

float AudioSource::heard() const {
    const Ref<AudioListener> ear = reach > 0 ? AudioListener::current() : nullptr;
    const float away = ear ? length(node().worldPosition() - ear->node().worldPosition()) / reach : 0;
    return loudness * max(0.0f, 1 - away);
}
void AudioSource::disabled() { stop(); }
void AudioSource::lateStep(float) {
    if (reach > 0 && isPlaying())
        Audio::current().setVolume(voice, heard());
}
