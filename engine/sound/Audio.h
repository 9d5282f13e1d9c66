#pragma once
#include "engine/base/Current.h"
#include "engine/sound/Sounds.h"

class AudioSource;

// The sound device. Where there is none it is silent, and everything else goes on as if there were one:
// a clip ends after its length of real time.
class Audio : public Current<Audio> {
public:
    Audio();
    ~Audio();
    void play(SoundClip clip, float volume = 1);            // once, beside everything else
    void playMusic(SoundClip clip, float fadeSeconds = 0.5f);       // one at a time, again and again; none ends it
    SoundClip music() const;
    void setVolume(float sounds, float music);         // 0 … 1
    void pass(double seconds);                         // the game calls it each frame with real seconds
private:
    friend class AudioSource;
    struct Inner;
    Inner* inner;
};
