#include "game/run/LevelManager.h"
#include "game/track/MapRandom.h"
#include "engine/scene/Description.h"

Ref<LevelManager> LevelManager::self;
bool LevelManager::loaded() const { return true; }
void LevelManager::ReadGameLevel() {}
void LevelManager::ReadEnemyAttribute() {}
const LevelAttribute* LevelManager::levelOf(int) const { return nullptr; }
void LevelManager::Reset() { isCompleted = false; }
void LevelManager::Logic(float) {}
void LevelManager::StartCountdown() {}
void LevelManager::Revive() {}
void LevelManager::LevelCompleted() { isCompleted = true; }
void LevelManager::LevelFailed() {}
void LevelManager::ShowReverseEnemy(float) {}
int LevelManager::GetCollectItemRange(int) const { return 0; }
int LevelManager::GetTmpCurLevelStars() const { return -1; }
void LevelManager::describe(Description<LevelManager>& d) {
    d.field("level", &LevelManager::level).field("endlessLevel", &LevelManager::endlessLevel);
}
