#include "game/older/run_end/RunPanel.h"
#include "engine/base/Ease.h"
#include "engine/scene/Description.h"
#include "engine/widgets/PositionTween.h"
#include "game/older/Older.h"
#include "game/older/heroes/UIGameRunUpdateRole.h"
#include <utility>

static constexpr float SLIDE = 0.3f;

void RunPanel::enabled() {
    sliding = false;
    PositionTween::begin(*tp, rest, SLIDE, Ease::OutCubic);
}
bool RunPanel::rests() const { return !tp->component<PositionTween>()->on(); }
bool RunPanel::leave(Vec3 to, const CallBack_Void& then) {
    if (std::exchange(sliding, true))
        return false;
    Older::dialogSound();
    next = then;
    PositionTween::begin(*tp, to, SLIDE, Ease::InCubic).finished.add(this, &RunPanel::onTweenPositionFinished);
    return true;
}
void RunPanel::onTweenPositionFinished() {
    hidePanel(panelName(), false);
    if (const CallBack_Void then = std::exchange(next, {}))
        then();
}
void RunPanel::openHeroUpgrade() {
    if (leave(LEFT))
        UIGameRunUpdateRole::open(UPGRADE_DEPTH);
}

void RunPanel::describe(Description<RunPanel>& d) {
    FIELDS(d, rest);
    CHILDREN(d, tp);
}
