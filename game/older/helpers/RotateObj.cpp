#include "game/older/helpers/RotateObj.h"
#include "engine/base/Ease.h"
#include "engine/scene/Description.h"
#include "engine/widgets/PositionTween.h"
#include "game/older/OlderMenus.h"
#include <cmath>
#include <utility>

static constexpr float GEAR = 5000, FREE_SPEED = 500;  // the latter in degrees a second

float RotateObj::advance(const PositionTween& slide, float upTime, float& currentOffset) {
    const float now = eased(slide.ease, min(upTime / slide.duration, 1.0f)), way = slide.to.x - slide.from.x;
    const float step = now - std::exchange(currentOffset, now);
    return way == 0 ? 0 : step * GEAR / way;
}
void RotateObj::animationStep(float dt) {
    upTime += dt;
    const float turn = tp ? rotateSpeedZ * advance(*tp, upTime, currentOffset) : FREE_SPEED * dt;
    Enable = Enable && !OlderMenus::get().dialogOver;
    if (!Enable)
        return;
    angle = std::fmod(angle + turn, 360.0f);
    node().setLocalDegrees({0, 0, angle});
}

void RotateObj::describe(Description<RotateObj>& d) { FIELDS(d, Enable, rotateSpeedZ, tp); }
