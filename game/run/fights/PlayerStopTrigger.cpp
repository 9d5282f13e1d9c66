#include "game/run/fights/PlayerStopTrigger.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/GameEvents.h"
#include "game/enemies/EnemyBase.h"
#include "game/run/LevelManager.h"
#include "game/run/fights/DefendEnemyManager.h"
#include "game/run/fights/WaveDefendCamera.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/WaveDefend.h"
#include "game/runner/skills/SuperSkill.h"

static constexpr const char* LAST_STOP = "scene1_normal_defend3";

// The part at that place, or the last one.
static std::string_view partOf(std::string_view text, char mark, int place) {
    std::string_view found;
    for (const std::string_view part : Parts(text, mark)) {
        found = part;
        if (place-- == 0)
            break;
    }
    return found;
}

void PlayerStopTrigger::enabled() {
    isFirstGame = true;
    skillIcon = nullptr;
    isLastScene = level().IsWaveDefendLevel() && node().parent()->name == LAST_STOP;
    if (isLastScene)
        GameEventDispatcher::addListener(this, &PlayerStopTrigger::OnWaveDefendEvent);
}
void PlayerStopTrigger::disabled() {
    if (isLastScene)
        GameEventDispatcher::removeListener(this, &PlayerStopTrigger::OnWaveDefendEvent);
    isLastScene = false;
}

void PlayerStopTrigger::volumeEntered(Volume&) {
    if (!isFirstGame || level().IsCompleted() || !level().IsDefendLevelAll())
        return;
    isFirstGame = false;
    hero().stopToFight();
    if (level().IsWaveDefendLevel())
        return startWaves();
    const std::string& other = level().GetLevelAttribute()->other;
    const int enemies = intOf(partOf(other, ',', 0));
    if (level().IsStoneDefendLevel())
        return defendEnemyManager->OnStart(enemies, intOf(partOf(other, ',', 1)), -1);
    defendEnemyManager->interval = floatOf(partOf(other, ',', 1));
    level().StartCountdown();
    defendEnemyManager->OnStart(enemies, -1, -1);
}

void PlayerStopTrigger::startWaves() {
    if (hero().waveDefend)
        hero().waveDefend->Reset();
    if (isLastScene)
        return;
    if (!skillIcon)
        return startWave();
    waveCamera->OnStart({this, &PlayerStopTrigger::ReleaseSkill}, {this, &PlayerStopTrigger::CreateEnemy},
                        {this, &PlayerStopTrigger::StartStoneTutorial});
    skillIcon->setActive(false);
}

void PlayerStopTrigger::startWave() {
    const std::string_view wave = partOf(level().GetLevelAttribute()->other, '/', hero().attribute->WaveDefendCount);
    defendEnemyManager->interval = floatOf(partOf(wave, ',', 1));
    defendEnemyManager->OnStart(intOf(partOf(wave, ',', 0)), -1, intOf(partOf(wave, ',', 2)));
}
void PlayerStopTrigger::CreateEnemy() {
    defendEnemyManager->EnemyTutorialClearAll();
    startWave();
}
void PlayerStopTrigger::OnWaveDefendEvent(LastDefenseEvent&) { CreateEnemy(); }
void PlayerStopTrigger::ReleaseSkill() { SuperSkill::self->RotateIn(-1); }
void PlayerStopTrigger::StartStoneTutorial() {
    for (const Ref<EnemyBase>& enemy : defendEnemyManager->GetStoneEnemys())
        enemy->node().send("StartCameraTutorial");
}

void PlayerStopTrigger::describe(Description<PlayerStopTrigger>& d) { FIELDS(d, defendEnemyManager, waveCamera); }
