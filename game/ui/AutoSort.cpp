#include "game/ui/AutoSort.h"
#include "engine/scene/Description.h"
#include <algorithm>

static Vec3 wayOf(SortDirect direct) {
    static constexpr Vec3 WAYS[] = {{0, -1, 0}, {0, 1, 0}, {1, 0, 0}, {-1, 0, 0}};
    return WAYS[int(direct)];
}

void AutoSort::created() {
    for (Node& child : node().children())
        sorts.push_back(&child);
    const Vec3 way = wayOf(direct);
    std::stable_sort(sorts.begin(), sorts.end(),
                     [&](const Ref<Node>& a, const Ref<Node>& b) { return dot(a->localPosition(), way) < dot(b->localPosition(), way); });
    if (!sorts.empty())
        anchorPos = sorts.front()->localPosition();
}
void AutoSort::GOPositionAdaption() {
    Vec3 place = anchorPos;
    for (const Ref<Node>& child : sorts) {
        if (!child || !child->active())
            continue;
        child->setLocalPosition(place);
        place = place + wayOf(direct) * float(itemSize);
    }
}
void AutoSort::describe(Description<AutoSort>& d) { FIELDS(d, itemSize, direct); }
