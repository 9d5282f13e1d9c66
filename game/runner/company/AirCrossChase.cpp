#include "game/runner/company/AirCrossChase.h"
#include "game/runner/company/Chase.h"

void AirCrossChase::SetStartPosition(Point place) {
    const Vec3 side = thief.node().right();
    const Point line = thief.node().worldPosition() + side * -thief.naviShift;
    startPosition = place + side * dot(side, line - place);
}

void AirCrossChase::SetTime(float seconds) {
    curTime = 0;
    totalTime = seconds;
}

void AirCrossChase::SetAttribute(float upwards, float pull, float ahead) {
    startSpeed = upwards;
    gravity = pull;
    levelSpeed = ahead;
    thief.isFlyStop = true;
    thief.doingJump = false;
    thief.downLastTime = -1;
}

void AirCrossChase::Logic(float dt) {
    thief.isFlyStop = curTime < totalTime;
    if (!thief.isFlyStop)
        return;
    curTime = min(curTime + dt, totalTime);
    Node& node = thief.node();
    const float height = startSpeed * curTime + gravity * curTime * curTime / 2;
    node.moveToWorld(startPosition + (node.right() * thief.naviShift + node.up() * height + node.ahead() * (levelSpeed * curTime)));
}
