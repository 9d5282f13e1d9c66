#include "game/sounds/PVEMusicManager.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "game/facade/NimUIInterface.h"

Ref<PVEMusicManager> PVEMusicManager::instance;

void PVEMusicManager::created() {
    instance = this;
    bgSource = node().add<AudioSource>();
    bgSource->loop = true;
    bgSource->parts = parts;
}
void PVEMusicManager::started() {
    if (bg && NimUIInterface::soundOn())
        bgSource->play(bg);
}
void PVEMusicManager::PlayEffect(SoundClip clip) {
    if (!clip || !NimUIInterface::soundOn())
        return;
    Ref<AudioSource> idle;
    for (const Ref<AudioSource>& source : AllSource)
        if (!source->isPlaying())
            idle = source;
    if (!idle) {
        idle = node().add<AudioSource>();
        AllSource.push_back(idle);
    }
    idle->play(clip);
}
void PVEMusicManager::describe(Description<PVEMusicManager>& d) {
    FIELDS(d, bg, parts, pveTeachAudio, pveStartWarning, pveTeachPlayerHurt, pveBossSkill, pveBossEffect, pveBossHurt, pveGamePlayerWin,
           pveGamePlayerDefeat, pveFingerHit, pveOpenGiftBox);
}
