#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
class AudioSource;

// The sounds of the battle mode. They overlap: there are as many voices as ever sounded at once.
//     PVEMusicManager::instance->PlayEffect(PVEMusicManager::instance->pveBossHurt)
class PVEMusicManager : public Component {
public:
    static Ref<PVEMusicManager> instance;
    SoundClip bg;                          // its music, which begins by itself
    int parts = 1;                         // of it, as an AudioSource has them
    std::vector<SoundClip> pveTeachAudio;  // by step of the teaching battle
    SoundClip pveStartWarning, pveTeachPlayerHurt, pveBossSkill, pveBossEffect, pveBossHurt, pveGamePlayerWin, pveGamePlayerDefeat, pveFingerHit,
        pveOpenGiftBox;
    void PlayEffect(SoundClip clip);
    void created() override;
    void started() override;
    static void describe(Description<PVEMusicManager>& d);

private:
    Ref<AudioSource> bgSource;
    std::vector<Ref<AudioSource>> AllSource;
};
