#include "game/runner/GuideSign.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"
#include <cmath>

static constexpr float SLOWEST = 1;  // units a second: a sign that leads less to the side puts him on his lane at once

void GuideSign::OnStart(int roadIndex, Vec3 direction, float wantedSpeed) {
    if (showEffect)
        return;
    Player& h = hero();
    showEffect = true;
    h.roadIndex = roadIndex;
    h.laneLocks.hold(LaneLock::Signpost);
    h.ResetHandShift();
    const float sideways = std::abs(h.shiftDistance) * float(roadIndex - 1) - h.naviShift;
    logDetail("shift: {}", sideways);
    m_moveDirection = direction;
    speed = sideways > 0 ? wantedSpeed : -wantedSpeed;
    curTime = 0;
    const float sidewaysSpeed = std::abs(dot(h.node().right(), direction) * speed);
    totalTime = sidewaysSpeed < SLOWEST ? 0 : std::abs(sideways) / sidewaysSpeed;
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
    hero().laneLocks.release(LaneLock::Signpost);
}

void GuideSign::describe(Description<GuideSign>& d) { d.plain(); }
