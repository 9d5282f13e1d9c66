#include "game/runner/figure/WingControl.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/CameraGlide.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include <utility>

static constexpr float CLIMB = 50;  // units a second, up and down

static bool isGiant() { return ItemsFactory::factory && ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED); }

void WingControl::Initalization() {
    if (wingType != WING_NONE)  // the last run ended meanwhile
        CloseWingEffect();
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
    if (smoothfollow::self)
        smoothfollow::self->glide->begin();  // it falls back with him
}
void WingControl::placeFigure(bool rushing) {
    height = rushing ? rushHeight : 0;
    if (isGiant())
        return;
    const Player& hero = *Player::self;
    hero.playerCollider->setActive(!rushing);
    hero.bossTarget->setActive(rushing);
}
// His colliders change at once; only his figure takes its time. A giant's and one in the mech have another place.
// He also lands while the super skill holds the world, or he would strike its pose in the air.
void WingControl::fixedStep(float dt) {
    const Player& hero = *Player::self;
    Node& figure = *hero.m_playerContainer;
    const float way = height - figure.localPosition().y;
    if (way != 0 && !isGiant() && figure.parent().get() == &hero.node() && !hero.CheckGamePause())
        figure.move({0, clamp(way, -CLIMB * dt, CLIMB * dt), 0});
}

void WingControl::describe(Description<WingControl>& d) { FIELDS(d, rushSpeed, rushHeight, rushDistance, effect); }
