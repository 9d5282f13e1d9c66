#include "game/activities/channel/UIChannelActivityLuckyLiBaoDragControll.h"
#include "engine/scene/Description.h"
#include "game/activities/channel/UIChannelActivityLuckyPanel.h"
#include <utility>

static constexpr float LEAST_MOVE = 0.5f;

void UIChannelActivityLuckyLiBaoDragControll::OnDrag(Vec2 delta) {
    if (std::exchange(isTouch, true))
        return;
    isLeft = delta.x < -LEAST_MOVE;
    isRight = delta.x > LEAST_MOVE;
}

void UIChannelActivityLuckyLiBaoDragControll::OnPress(bool) {
    if (isLeft)
        UIChannelActivityLuckyPanel::instance->DoLiBaoTurnLeft();
    if (isRight)
        UIChannelActivityLuckyPanel::instance->DoLiBaoTurnRight();
    isTouch = isLeft = isRight = false;
}

void UIChannelActivityLuckyLiBaoDragControll::describe(Description<UIChannelActivityLuckyLiBaoDragControll>& d) { MESSAGES(d, OnDrag, OnPress); }
