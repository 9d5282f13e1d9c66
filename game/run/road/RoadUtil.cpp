/*
 * Works out where a piece of road and its middle line lie, and passes skill, safe and weapon icon
 * requests to the ObjectUtil looked up in created(). Without one, those requests do nothing.
 */
#include "game/run/road/RoadUtil.h"
#include "engine/scene/Description.h"
#include "engine/world/SplinePath.h"
#include "game/run/road/ObjectUtil.h"
#include <algorithm>
#include <cmath>

void RoadUtil::created() { objUtil = node().component<ObjectUtil>(); }

// Adds the offset from the start marker to the piece's origin: with the origin at z 10 and the
// start at z 4, a start wanted at z 100 needs the piece at 106.
Point RoadUtil::translateToParentPosition(Point place) const { return place + (node().worldPosition() - m_start->worldPosition()); }

RoadUtil::Away RoadUtil::away(Point place, Point middle) { return {std::abs(middle.z - place.z), std::abs(middle.x - place.x)}; }

// The middle of this way abreast of a place, or its nearer end.
static Point abreast(Point place, const SplinePath& way) {
    const Point on = way.pointAt(way.abreast(place));
    // The way must run towards growing z, as std::clamp needs its lower bound first.
    return {on.x, on.y, std::clamp(place.z, way.pointAt(0).z, way.pointAt(1).z)};
}
Point RoadUtil::middleNear(Point place, const Ref<SplinePath>& chosen) const {
    if (chosen && std::ranges::find(ways, chosen) != ways.end())
        return abreast(place, *chosen);
    const Point begin = m_start->worldPosition();
    Point nearest{begin.x, begin.y, std::clamp(place.z, begin.z, m_end->worldPosition().z)};
    for (const Ref<SplinePath>& way : ways) {
        const Point middle = abreast(place, *way);
        // The first way always replaces the straight-line guess; a later one must be strictly
        // nearer.
        if (way == ways.front() || away(place, middle) < away(place, nearest))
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
