#include "game/run/GuideSign.h"
#include "game/run/Player.h"
#include "engine/scene/Description.h"
#include <cmath>

void GuideSign::OnStart(int roadIndex, Vec3 direction, float wantedSpeed) {
    if (showEffect)
        return;
    Player& h = hero();
    showEffect = true;
    h.roadIndex = roadIndex;
    h.isRoadLocked = true;
    h.ResetHandShift();
    const float sideways = std::abs(h.shiftDistance) * float(roadIndex - 1) - h.naviShift;
    m_moveDirection = direction;
    speed = sideways > 0 ? wantedSpeed : -wantedSpeed;
    curTime = 0;
    totalTime = std::abs(sideways / dot(h.node().right(), direction) / speed);
    if (!std::isfinite(totalTime))
        totalTime = 0;                                 // the sign leads along the road, or nowhere: he stands there at once
}

void GuideSign::Logic(float dt) {
    if (!showEffect)
        return;
    if (curTime >= totalTime) {
        hero().AdjustPosition();
        return Reset();
    }
    hero().node().move(m_moveDirection * (speed * min(dt, totalTime - curTime)));
    curTime += dt;
}

void GuideSign::Reset() {
    showEffect = false;
    hero().isRoadLocked = false;
}

void GuideSign::describe(Description<GuideSign>& d) { d.plain(); }
