#include "game/older/helpers/MoveUV.h"
#include "engine/base/Area.h"
#include "engine/scene/Description.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/TextureWidget.h"
#include "game/older/OlderMenus.h"
#include "game/older/helpers/RotateObj.h"

static constexpr float SLOWING = 300;  // of the speed, a second

void MoveUV::animationStep(float dt) {
    upTime += dt;
    Vec2 way;
    if (ConnectedWithNoPlane) {
        Enable = Enable && upTime < moveTime;
        way.y = (upTime - moveTime / 2) * SLOWING * speedY * dt;
    } else if (tp) {
        Enable = Enable && !OlderMenus::get().dialogOver;
        way = Vec2{speedX, speedY} * -RotateObj::advance(*tp, upTime, currentOffset);
    }
    if (!Enable)
        return;
    Area& part = node().component<TextureWidget>()->part;
    part = {part.low + way, part.high + way};
}

void MoveUV::describe(Description<MoveUV>& d) { FIELDS(d, Enable, ConnectedWithNoPlane, speedX, speedY, moveTime, tp); }
