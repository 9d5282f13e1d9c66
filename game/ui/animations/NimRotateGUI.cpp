#include "game/ui/animations/NimRotateGUI.h"
#include "engine/scene/Description.h"

void NimRotateGUI::enabled() {
    angle = toAngle = 0;
    freeRot = true;
    Speed = origSpeed;
}
void NimRotateGUI::RotateFree() {
    freeRot = true;
    Speed = origSpeed;
    maxAngle = 360;
}
void NimRotateGUI::RotateTo(float to) {
    freeRot = false;
    toAngle = to;
    rotatedAngle = 0;
    maxAngle = 360;
    if ((Speed > 0 && to < angle) || (Speed < 0 && to > angle))
        greater = true;
}
void NimRotateGUI::RotateTo(float to, float newSpeed) {
    Speed = newSpeed;
    RotateTo(to);
}
float NimRotateGUI::RotateToAtLeastRound(float to, float newSpeed) {
    freeRot = greater = false;
    Speed = newSpeed;
    rotatedAngle = 0;
    if (to < 180) {
        maxAngle = 720;
        to += 360;
    }
    return toAngle = to;
}
void NimRotateGUI::animationStep(float dt) {
    const float by = Speed * dt;
    angle += by;
    if (angle < 0)
        angle = 360;
    if (angle > maxAngle)
        angle = 0;
    if (!freeRot) {
        const bool before = Speed > 0 ? rotatedAngle < toAngle : rotatedAngle > toAngle;
        if (greater)
            greater = !before;
        else if (!before) {
            Speed = 0;
            angle = toAngle;
        }
    }
    rotatedAngle += by;
    node().setLocalTurn(Turn::about(Axis, angle));
}

void NimRotateGUI::describe(Description<NimRotateGUI>& d) {
    FIELDS(d, Speed, Axis);
    MESSAGES(d, RotateFree);
}
