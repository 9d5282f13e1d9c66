#include "game/facade/PVEMusicManager.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "game/facade/NimUIInterface.h"

Ref<PVEMusicManager> PVEMusicManager::instance;

void PVEMusicManager::created() {
    instance = this;
    bgSource = node().add<AudioSource>();
    bgSource->loop = true;
}
void PVEMusicManager::started() { if (bg && NimUIInterface::soundOn()) bgSource->play(bg); }
void PVEMusicManager::PlayEffect(SoundClip clip) {
    if (!clip || !NimUIInterface::soundOn()) return;
    Ref<AudioSource> idle;
    for (const Ref<AudioSource>& source : AllSource)
        if (!source->isPlaying()) idle = source;
    if (!idle) {
        idle = node().add<AudioSource>();
        AllSource.push_back(idle);
    }
    idle->play(clip);
}
void PVEMusicManager::describe(Description<PVEMusicManager>& d) {
    d.field("bg", &PVEMusicManager::bg).field("pveTeachAudio", &PVEMusicManager::pveTeachAudio)
        .field("pveStartWarning", &PVEMusicManager::pveStartWarning).field("pveTeachPlayerHurt", &PVEMusicManager::pveTeachPlayerHurt)
        .field("pveBossSkill", &PVEMusicManager::pveBossSkill).field("pveBossEffect", &PVEMusicManager::pveBossEffect)
        .field("pveBossHurt", &PVEMusicManager::pveBossHurt).field("pveGamePlayerWin", &PVEMusicManager::pveGamePlayerWin)
        .field("pveGamePlayerDefeat", &PVEMusicManager::pveGamePlayerDefeat).field("pveFingerHit", &PVEMusicManager::pveFingerHit)
        .field("pveOpenGiftBox", &PVEMusicManager::pveOpenGiftBox);
}
