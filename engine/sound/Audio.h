#pragma once
#include "engine/base/Current.h"
#include "engine/sound/Sounds.h"
#include <vector>
union SDL_Event;

// What is heard, for AudioSource. Without a sound device it is silent, and everything else goes on as if there were one: a
// clip ends after its length of real time. What plays when a device appears is heard from there on.
//
// Short sounds are mixed, as many as come. Of the long ones, which are music, the one started last is heard: another fades
// out first, and goes on when that one ends.
//
// Equal sounds that begin together are heard as one. While somebody speaks, all else steps back.
class Audio : public Current<Audio> {
public:
    explicit Audio(bool silent = false);  // opens no device when it is silent, or when the setting "sound" is off
    ~Audio();
    void pass(double seconds);          // the game calls it each frame with real seconds
    void take(const SDL_Event& event);  // Opens a device that appears, if there is none yet, and looks for a new one when its own has gone.
    void suspend(bool suspended);       // Silences the device while the game is in the background; everything resumes where it was.

    // Writes what a player would hear into a WAV file instead, in the time that pass() is given: also without a device, and
    // faster than real time. Without the limiter, levels above 1 show how loud the sounds are together. Throws Fault when the
    // file can't be written.
    void record(const std::string& path, bool limited = true);
    void endRecording();

    std::vector<std::string> speech;  // folders of sounds with words: "talk/"

    // Returns a voice, or 0 for a null clip. One of several parts begins with the part that is nearest to where it was last stopped, but
    // never with the same one twice running: a player who stays briefly each time would hear nothing else.
    int start(SoundClip clip, bool loop, float volume, int parts = 1);
    void stop(int voice);  // one that has ended, or 0, is no error
    void pause(int voice, bool paused);
    void setVolume(int voice, float volume);  // 0 … 1
    bool isPlaying(int voice) const;          // not while paused
    float time(int voice) const;              // seconds into the clip
    float volume(int voice) const;

    struct Playing {
        SoundClip clip;
        bool loops;
        float time;  // seconds into the clip
    };
    std::vector<Playing> playing() const;  // all voices but the paused ones, in the order of their start

private:
    friend class Sounds;
    void prepare(Sound& sound);  // decodes it in the background, once
    void forget(Sound& sound);   // stops it and frees its samples
    bool hasVoice(const Sound& sound) const;
    struct Voice;
    struct Inner;
    Inner* inner;
};
