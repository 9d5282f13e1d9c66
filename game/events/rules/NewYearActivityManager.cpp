#include "game/events/rules/NewYearActivityManager.h"

struct NewYearActivityManager::Inner {};
NewYearActivityManager::NewYearActivityManager() : inner(new Inner) {}
NewYearActivityManager::~NewYearActivityManager() { delete inner; }
int NewYearActivityManager::CurQuenthLevel() const { return 0; }
void NewYearActivityManager::setCurQuenthLevel(int) {}
int NewYearActivityManager::CurQuenthExp() const { return 0; }
void NewYearActivityManager::setCurQuenthExp(int) {}
int NewYearActivityManager::CurQuenthBlood() { return 1; }
void NewYearActivityManager::setCurQuenthBlood(int) {}
int NewYearActivityManager::CurQuenthBloodMax() const { return 1; }
int NewYearActivityManager::CurQuenthExpNeed() const { return 1; }
int NewYearActivityManager::GetCurPhysicalNeed() const { return 0; }
int NewYearActivityManager::GetCurLastBeatHP() const { return 500; }
const std::vector<int>* NewYearActivityManager::GetCurVecAngryHP() const { return nullptr; }
std::vector<QuenthRwdVO> NewYearActivityManager::GetCurQuenthRwdVO() const { return {}; }
Row<QuenthVO> NewYearActivityManager::GetQuenthVOByIndex(int) const { return {}; }
const std::vector<BossStepConfig>* NewYearActivityManager::GetBossStepCfgVO(int) const { return nullptr; }
int NewYearActivityManager::GetQuenthExpMax(int) const { return 0; }
int NewYearActivityManager::GetBossLevelAttack(BossAttackType) const { return 0; }
EQuenthHelpType NewYearActivityManager::GetQuenthHelpType() const { return EQuenthHelpType::None; }
