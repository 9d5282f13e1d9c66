#include "game/battle/BattleSound.h"
#include "engine/scene/Description.h"
#include "game/sounds/PVEMusicManager.h"

void BattleSound::enabled() {
    if (onShow)
        Play();
}
void BattleSound::Play() {
    if (PVEMusicManager::instance)
        PVEMusicManager::instance->PlayEffect(clip);
}
void BattleSound::describe(Description<BattleSound>& d) {
    FIELDS(d, clip, onShow);
    MESSAGES(d, Play);
}
