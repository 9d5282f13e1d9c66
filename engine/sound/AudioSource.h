#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

// Plays one clip at a time. Hiding or destroying the node ends it. The scale of time doesn't touch it.
//
// It knows nothing of the player's sound switch. Whoever starts it asks, so content can't start it by itself.
class AudioSource : public Component {
public:
    SoundClip clip;
    bool loop = false;
    int parts = 1;    // equal ones, of a song: it begins with the one nearest to where it last stopped, or the next, so that all of it is heard
    float reach = 0;  // heard up to here from the listener, fading; 0: everywhere alike

    void play();                                      // from the start; a paused one goes on where it stood
    void play(SoundClip clip);                        // ends what it plays
    void playOnce(SoundClip clip, float volume = 1);  // beside what it plays; goes on by itself
    void pause();
    void stop();
    bool isPlaying() const;  // not while paused
    bool isPaused() const { return paused; }
    float time() const;  // seconds into the clip
    float volume() const { return loudness; }
    void setVolume(float volume);  // 0 … 1

    void disabled() override;
    void lateStep(float dt) override;
    static void describe(Description<AudioSource>& d);

private:
    float heard() const;  // volume at the listener's place
    float loudness = 1;
    int voice = 0;
    bool paused = false;
};
