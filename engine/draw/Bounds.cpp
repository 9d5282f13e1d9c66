#include "engine/draw/Bounds.h"
#include "engine/draw/Mesh.h"

static constexpr int ROWS = 12;  // numbers of a bone

void Bounds::add(Point place) {
    const Vec3 at = view.toPixel(place);
    all = all || (!view.flat && at.z < view.nearest);
    area = {{min(area.low.x, at.x), min(area.low.y, at.y)}, {max(area.high.x, at.x), max(area.high.y, at.y)}};
}
void Bounds::add(const DrawItem& item, const float* bone, Vec3 low, Vec3 high) {
    for (int corner = 0; corner < 8; ++corner) {
        Vec3 at{corner & 1 ? low.x : high.x, corner & 2 ? low.y : high.y, corner & 4 ? low.z : high.z};
        const auto along = [&](const float* r) { return r[0] * at.x + r[1] * at.y + r[2] * at.z + r[3]; };
        if (bone)
            at = {along(bone), along(bone + 4), along(bone + 8)};
        add(item.place.point(at));
    }
}
void Bounds::add(const DrawItem& item, float outline) {
    all = all || item.flags & DrawItem::Backdrop;
    const Vec3 wider{outline, outline, outline}, low = item.mesh->low() - wider, high = item.mesh->high() + wider;
    if (!item.bones)
        return add(item, nullptr, low, high);
    const auto& boxes = item.mesh->boneBoxes();
    for (int i = 0; i < item.boneCount; ++i) {
        if (item.copies)
            add(item, item.bones + i * ROWS, low, high);
        else if (std::size_t(i) < boxes.size() && boxes[std::size_t(i)].low.x <= boxes[std::size_t(i)].high.x)
            add(item, item.bones + i * ROWS, boxes[std::size_t(i)].low - wider, boxes[std::size_t(i)].high + wider);
    }
}
