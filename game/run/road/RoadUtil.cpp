#include "game/run/road/RoadUtil.h"
#include "engine/scene/Description.h"
#include "engine/world/SplinePath.h"
#include "game/run/road/ObjectUtil.h"
#include <cmath>

void RoadUtil::created() { objUtil = node().component<ObjectUtil>(); }

Point RoadUtil::translateToParentPosition(Point place) const { return place + (node().worldPosition() - m_start->worldPosition()); }

Point RoadUtil::middleNear(Point place) const {
    Point nearest{m_start->worldPosition().x, m_start->worldPosition().y, place.z};
    for (const Ref<SplinePath>& way : ways) {
        const double from = way->pointAt(0).z, to = way->pointAt(1).z;
        const Point middle = way->pointAt(float((place.z - from) / (to - from)));
        if (way == ways.front() || std::abs(middle.x - place.x) < std::abs(nearest.x - place.x))
            nearest = middle;
    }
    return nearest;
}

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

void RoadUtil::describe(Description<RoadUtil>& d) { FIELDS(d, m_start, m_end, ways); }
