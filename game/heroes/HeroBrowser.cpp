#include "game/heroes/HeroBrowser.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "game/heroes/rules/RoleConfig.h"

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

void HeroBrowser::describe(Description<HeroBrowser>& d) { CHILDREN(d, PointCntrObj); }
