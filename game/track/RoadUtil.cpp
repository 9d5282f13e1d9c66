#include "game/track/RoadUtil.h"
#include "engine/scene/Description.h"
#include "game/enemies/EnemySquare.h"
#include "game/track/ObjectUtil.h"

void RoadUtil::created() { objUtil = node().component<ObjectUtil>(); }

Point RoadUtil::translateToParentPosition(Point place) const { return place + (node().worldPosition() - m_start->worldPosition()); }

void RoadUtil::ShowSkill(const NewRoadInfo& info, int index) {
    if (objUtil)
        objUtil->ShowSkill(info, index);
}

void RoadUtil::ShowSafe() {
    if (objUtil)
        objUtil->ShowSafe();
}
void RoadUtil::ShowWeaponIcon(int bits) {
    if (!objUtil || !bits)
        return;
    Ref<Node> place = m_end;
    for (Node& child : m_end->children()) {
        place = &child;
        break;
    }
    objUtil->ShowWeaponIcon(bits, place->worldPosition(), -1, {});
}

void RoadUtil::describe(Description<RoadUtil>& d) { FIELDS(d, m_start, m_end); }
