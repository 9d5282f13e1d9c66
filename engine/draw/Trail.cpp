#include "engine/draw/Trail.h"
#include "engine/draw/DrawList.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Atlases.h"
#include <algorithm>

void Trail::describe(Description<Trail>& d) {
    FIELDS(d, picture, life, width, endWidth, edge, colour, endColour, additive, growing, order, carrier);
    d.message("Clear", &Trail::clear);
}

// The newest place goes with the node; one is left behind each time its share of the life has passed.
void Trail::animationStep(float dt) {
    const Point with = carrier ? carrier->worldPosition() : Point{};
    for (int i = 0; i < count; ++i) {
        places[i].age += dt;
        places[i].at = places[i].at + (with - carried);
    }
    carried = with;
    while (count > 0 && places[count - 1].age >= life)
        --count;
    if (!growing)
        return;
    const Placement& now = node().placement();
    const Place fresh{now.at, now.direction(edge), 0};
    const bool leave = count < 2 || places[1].age >= life / (MOST - 2);
    if (leave) {
        count = min(count + 1, MOST);
        std::copy_backward(places, places + count - 1, places + count);
    }
    places[0] = fresh;
}

// The two edges of the ribbon at a place, from the eye.
void Trail::corners(int i, const View& view, Vec3& low, Vec3& high) const {
    const Vec3 at = places[i].at - view.eye;
    if (edge != Vec3{}) {
        low = at;
        high = at + places[i].edge;
        return;
    }
    const Vec3 along = places[max(i - 1, 0)].at - places[min(i + 1, count - 1)].at;
    const Vec3 side = normalised(cross(view.flat ? view.ahead : at, along));
    const float half = mix(width, endWidth, places[i].age / life) / 2 * length(node().placement().y);
    low = at - side * half;
    high = at + side * half;
}
void Trail::draw(DrawList& list) {
    if (count < 2)
        return;
    const Cutout& cut = cutout.get(picture);
    QuadCorner* corner = list.quads(count - 1, *cut.page, places[0].at, 0, order);
    Vec3 low, high;
    corners(0, list.view, low, high);
    auto put = [&](float up, int place) {  // from the lower edge to the upper one
        const float t = min(places[place].age / life, 1.0f);
        corner->at = mix(low, high, up);
        corner->uv = {mix(cut.uv.high.x, cut.uv.low.x, t), mix(cut.uv.high.y, cut.uv.low.y, up)};
        DrawList::bytes(corner++->colour, mix(colour, endColour, t), additive);
    };
    for (int i = 1; i < count; ++i) {
        put(cut.shown.low.y, i - 1);
        put(cut.shown.high.y, i - 1);
        corners(i, list.view, low, high);
        put(cut.shown.high.y, i);
        put(cut.shown.low.y, i);
    }
}
