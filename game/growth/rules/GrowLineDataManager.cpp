#include "game/growth/rules/GrowLineDataManager.h"

struct GrowLineDataManager::Inner {};
GrowLineDataManager::GrowLineDataManager() : inner(new Inner) {}
GrowLineDataManager::~GrowLineDataManager() { delete inner; }
int GrowLineDataManager::GetExpNumByGameStarNum(int) const { return 0; }
int GrowLineDataManager::GetRmbStarNum() const { return 0; }
int GrowLineDataManager::GetExpNumAll() const { return 0; }
int GrowLineDataManager::GetTrainLevel() const { return 1; }
int GrowLineDataManager::GetTrainLevelByStarNum(int, int) const { return 1; }
int GrowLineDataManager::GetExpNumByLevel(int) const { return 0; }
int GrowLineDataManager::GetExpMaxByLevel(int) const { return 1; }
float GrowLineDataManager::GetPrevExpRation() const { return 0; }
void GrowLineDataManager::setPrevExpRation() {}
int GrowLineDataManager::GetTrainLevelPrev() const { return 1; }
void GrowLineDataManager::SetTrainLevelPrev() {}
int GrowLineDataManager::GetGrowLevel(GrowType) const { return 0; }
Row<GrowData_DetailConfig> GrowLineDataManager::GetGrowData_DetailConfig(GrowType, int) const { return {}; }
bool GrowLineDataManager::IsLockedGrowValue(GrowType, int) const { return true; }
void GrowLineDataManager::UnLockGrowValue(GrowType, int) const {}
void GrowLineDataManager::UpgradeGrowValue(GrowType, int, int) {}
int GrowLineDataManager::GetOneKeyUpgradeNeedCoinAll() const { return 0; }
std::vector<int> GrowLineDataManager::DoOneKeyUpgradeGrowValues() { return {}; }
int GrowLineDataManager::GetFightPoint() const { return 0; }
float GrowLineDataManager::GetScoreAddRate() const { return 0; }
float GrowLineDataManager::GetItemTimeAddRate() const { return 0; }
float GrowLineDataManager::GetCoinAddRate() const { return 0; }
int GrowLineDataManager::GetAttackAddValue() const { return 0; }
