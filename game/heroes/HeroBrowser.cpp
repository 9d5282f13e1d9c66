#include "game/heroes/HeroBrowser.h"
#include "engine/app/Input.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Fingers.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/TouchArea.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/ui/UIManager.h"
#include <cmath>

static constexpr float SWIPE_LENGTH = 20;  // pixels
static constexpr float STEEPEST = 0.6f;    // the share of a swipe's length that may go up or down
static constexpr float DOT_STEP = 50, SHIFT_WITHOUT_PACK = 20;

static bool packIsOffered() { return !RoleConfig::hasOwnedAllRole() && !RoleConfig::hasBoughtRoleGift(); }
static int pageCount() { return RoleConfig::RoleCount() + packIsOffered(); }

HeroId HeroBrowser::neighbour(HeroId hero, int by) {
    const int index = indexOf(hero).value + by;
    return idOf(HeroIndex(index < 0 ? pageCount() - 1 : index >= pageCount() ? 0 : index));
}

void HeroBrowser::InitRolePoint() {
    const int count = pageCount();
    if (count == PointCntrObj->children().count())
        return;
    for (Node& dot : PointCntrObj->children())
        dot.destroy();
    const float shift = (packIsOffered() ? 0 : SHIFT_WITHOUT_PACK) + float(count % 2) * DOT_STEP / 2;
    for (int i = 0; i < count; ++i) {
        Node& dot = *new Node(textOf("point_{}", i));
        dot.add<Sprite>()->setPicture("hero_point");
        dot.setLocalPosition({shift + DOT_STEP * float(i - count / 2), 0, 0});
        dot.setLayer(PointCntrObj->layer());
        dot.setParent(*PointCntrObj);
    }
}

void HeroBrowser::UpdateRoleRoint(int focused) {
    int place = 0;
    for (Node& dot : PointCntrObj->children())
        dot.component<Sprite>()->setPicture(place++ == min(focused, PointCntrObj->children().count() - 1) ? "hero_pointok" : "hero_point");
}

void HeroBrowser::inputStep() {
    if (!listens || UIManager::instance->GetTopPanel() != UIManager::instance->GetContainerPanel(node())) {
        mouse.reset();
        active = false;
        return;
    }
    const Input& input = Input::current();
    if (input.wentDown(Key::A) || input.wentDown(Key::Left))
        previous.call(*this);
    if (input.wentDown(Key::D) || input.wentDown(Key::Right))
        next.call(*this);
    followFinger();
}

void HeroBrowser::followFinger() {
    const std::vector<Touch>& touches = Input::current().touches();
    if (touches.empty() || touches[0].phase == Touch::Began) {
        mouse.reset();
        active = true;
    }
    if (touches.size() != 1 || !active || Fingers::current().lastPressed() == turner)
        return;
    if (!mouse)
        mouse = touches[0].at;
    const Vec2 way = touches[0].at - *mouse;
    if (std::abs(way.x) < SWIPE_LENGTH || std::abs(way.y) >= STEEPEST * std::hypot(way.x, way.y))
        return;
    active = false;
    (way.x < 0 ? next : previous).call(*this);
}

void HeroBrowser::describe(Description<HeroBrowser>& d) {
    FIELDS(d, previous, next);
    CHILDREN(d, PointCntrObj, turner);
}
