#pragma once
#include "engine/base/Current.h"
#include "engine/sound/Sounds.h"

// The sound device, for AudioSource. Without a device it is silent, and everything else goes on as if
// there were one: a clip ends after its length of real time.
//
// Short sounds are mixed, as many as come, through a Limiter. Of the long ones, which are music, the one started last is
// heard: another fades out first, and goes on when that one ends.
class Audio : public Current<Audio> {
public:
    explicit Audio(bool silent = false);
    ~Audio();
    void pass(double seconds);     // the game calls it each frame with real seconds
    void suspend(bool suspended);  // Silences the device while the game is in the background; everything resumes where it was.

    int start(SoundClip clip, bool loop, float volume);  // returns a voice, or 0 for a null clip
    void stop(int voice);                                // one that has ended, or 0, is no error
    void pause(int voice, bool paused);
    void setVolume(int voice, float volume);  // 0 … 1
    bool isPlaying(int voice) const;          // not while paused
    float time(int voice) const;              // seconds into the clip
    float volume(int voice) const;

private:
    friend class Sounds;
    void prepare(Sound& sound);  // decodes it in the background, once
    void forget(Sound& sound);   // stops it and frees its samples
    bool hasVoice(const Sound& sound) const;
    struct Voice;
    struct Inner;
    Inner* inner;
};
