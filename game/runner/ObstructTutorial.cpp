#include "game/runner/ObstructTutorial.h"
#include "engine/scene/Description.h"
#include "game/basics/RunRoad.h"
#include "game/runner/Player.h"

bool ObstructTutorial::IsCurrentType(int moves) const { return !RunRoad::self->isPlayerProtect || (curType & moves); }

void ObstructTutorial::SetCurrentType(int moves) {
    curType = moves;
    SetSlowDown();
}

void ObstructTutorial::SetSlowDown() {
    isSlowDown = true;
    curTime = 0;
    initSpeed = hero().m_moveSpeed * hero().playTime;
}
float ObstructTutorial::GetSpeed(float dt) {
    curTime += dt;
    return curTime < totalTime ? initSpeed * (1 - curTime / totalTime) : 0;
}
void ObstructTutorial::Reset() {
    curType = 0;
    isSlowDown = false;
}
void ObstructTutorial::describe(Description<ObstructTutorial>& d) { FIELDS(d, totalTime); }
