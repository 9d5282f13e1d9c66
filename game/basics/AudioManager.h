#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
#include "game/basics/OneShotSounds.h"

class AudioSource;

struct RunEffect {  // <effect number="6" clip="run/stone_break"/>
    int number = 0;
    SoundClip clip;
    static void describe(Description<RunEffect>& d);
};

// The run's sounds: effects by number, and single sounds of things on the road.
class AudioManager : public Component {
public:
    static Ref<AudioManager> self;
    enum Effect { StoneBreaks = 6, Good = 20, Great, GoOn, Cue, BossLands, StoneFlies, BossDies, BossRoars, Swing, Firecracker };
    std::vector<RunEffect> effects;  // their sounds

    static void PlayEffect(int id);  // an Effect, from its start, if sound is on
    static void StopEffect(int id);
    static void AddSound(Ref<AudioSource> source);  // plays already; its node is destroyed when it has ended
    static void PlayOnce(SoundClip clip);           // beside all others, if sound is on
    static void ClearAll();                         // stops every one-shot sound
    bool playsOneShot() const { return oneShots.isPlaying(); }
    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<AudioManager>& d);

private:
    static Ref<AudioSource> effect(int id);  // null if there is no such number
    std::vector<Ref<AudioSource>> sources;   // by number
    std::vector<Ref<AudioSource>> soundList;
    OneShotSounds oneShots;
};
