#include "game/abilities/SuperSkill.h"
#include "engine/scene/Description.h"

Ref<SuperSkill> SuperSkill::self;
void SuperSkill::RotateIn(float) {}
void SuperSkill::RotateInByMech(float) {}
bool SuperSkill::CheckUseSuperSkill() const { return false; }
void SuperSkill::Reset() {}
bool SuperSkill::CheckRotateCamera() const { return false; }
Point SuperSkill::GetCameraPosition() const { return {}; }
void SuperSkill::describe(Description<SuperSkill>& d) { d.field("m_skillTransform", &SuperSkill::m_skillTransform); }
