#include "game/run/SkillCamera.h"
#include "game/enemies/EnemySquare.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"

void SkillCamera::SetSkillEvent(int, CallBack_Void, bool, int) {}
void SkillCamera::SetGamePause(bool) {}
void SkillCamera::Init() {}
void SkillCamera::describe(Description<SkillCamera>& d) { d.plain(); }
