#include "game/runner/figure/WingControl.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include <cmath>
#include <utility>

static constexpr float RISE_RATE = 10, NEAR = 0.05f;  // shares of the way that is left, a second

void WingControl::Initalization() {
    if (wingType != WING_NONE)  // the last run ended meanwhile
        CloseWingEffect();
    lift(0);
}
void WingControl::SetWingType(WingType type, float value) {
    wingType = type;
    wingValue = value;
    StartWingEffect(type);
}
void WingControl::ReduceWingValue(float value) {
    wingValue -= value;
    if (wingValue <= 0)
        CloseWingEffect();
}
void WingControl::CloseWingEffect() {
    wingValue = 0;
    ResetWingEffect(std::exchange(wingType, WING_NONE));
}

Ref<Node> WingControl::effectOf(WingType type) const {
    const std::size_t at = std::size_t(type) - 1;  // past the end for WING_NONE, too
    return at < effect.size() ? effect[at] : Ref<Node>();
}
void WingControl::StartWingEffect(WingType type) {
    if (const Ref<Node> shown = effectOf(type))
        shown->setActive(true);
    if (type != WING_RUSH)
        return;
    Player::self->modelControl->PlayChange();
    placeFigure(true);
}
void WingControl::ResetWingEffect(WingType type) {
    const bool shared = type == WING_PROTECTED && ItemsFactory::factory->IsItemProtected();  // the shield of the pickup looks the same
    if (const Ref<Node> shown = effectOf(type); shown && !shared)
        shown->setActive(false);
    if (type != WING_RUSH)
        return;
    placeFigure(false);
    Player::self->modelControl->SetPlayerHurt();  // he lands safely, whatever stands there
}
void WingControl::placeFigure(bool rushing) {
    if (ItemsFactory::factory && ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED))
        return;
    const Player& hero = *Player::self;
    hero.playerCollider->setActive(!rushing);
    hero.bossTarget->setActive(rushing);
    const float height = rushing ? rushHeight : 0;
    const float rise = height - hero.m_playerContainer->localPosition().y;
    hero.m_playerContainer->setLocalPosition({0, height, 0});
    lift(behind + rise);
}
// Only what is seen of him takes its time.
void WingControl::frameStep(float dt) {
    if (behind != 0)
        lift(std::abs(behind) > NEAR ? behind * (1 - min(dt * RISE_RATE, 1.0f)) : 0);
}
void WingControl::lift(float left) {
    const Ref<Node> figure = Player::self ? Player::self->curRoleTrans : nullptr;
    if (std::exchange(behind, left) != left && figure)
        figure->setLocalPosition({figure->localPosition().x, -left, 0});
}

void WingControl::describe(Description<WingControl>& d) { FIELDS(d, rushSpeed, rushHeight, rushDistance, effect); }
