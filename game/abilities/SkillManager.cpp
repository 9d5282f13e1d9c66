#include "game/abilities/SkillManager.h"
#include "engine/scene/Description.h"

bool SkillManager::CanPlaySkill(int, bool) const { return false; }
bool SkillManager::CharacterSkillEvent(int, int, float, float, bool, bool) { return false; }
void SkillManager::Logic(float) {}
void SkillManager::Reset() { playSkill = waitPlaySkill = false; }
int SkillManager::GetFirstPetIndex() const { return 0; }
bool SkillManager::CheckSkillInvisible() const { return false; }
bool SkillManager::CheckSkillPetCoin() const { return false; }
void SkillManager::describe(Description<SkillManager>& d) { d.plain(); }
