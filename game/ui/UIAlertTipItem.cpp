#include "game/ui/UIAlertTipItem.h"
#include "engine/scene/Description.h"
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "game/ui/UIAlertItem.h"

static constexpr float MOVES = 0.3f, STAYS = 1.5f;  // seconds

void UIAlertTipItem::showTip(const std::string& tips) {
    Label& tipLabel = *node().component<Label>();
    tipLabel.setText(tips);
    tipLabel.alpha = 0;
    node().setLocalPosition(UIAlertItem::FROM);
    PositionTween::begin(node(), UIAlertItem::TO, MOVES);
    AlphaTween::begin(node(), 1, MOVES);
    phase = Phase::Up;
    left = STAYS;
}
void UIAlertTipItem::animationStep(float dt) {
    if (phase == Phase::Idle || (left -= dt) > 0)
        return;
    if (phase == Phase::Leaving)
        return node().destroy();
    PositionTween::begin(node(), UIAlertItem::END, MOVES);
    AlphaTween::begin(node(), 0, MOVES);
    phase = Phase::Leaving;
    left = MOVES;
}

void UIAlertTipItem::describe(Description<UIAlertTipItem>& d) { MESSAGES(d, showTip); }
