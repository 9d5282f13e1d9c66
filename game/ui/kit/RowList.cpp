#include "game/ui/kit/RowList.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/ScrollView.h"
#include <algorithm>
#include <cmath>

static Vec2 flat(Vec3 place) { return {place.x, place.y}; }

void RowList::showNodes(int count, std::function<void(Node&, int)> filler) {
    total = max(count, 0);
    fill = std::move(filler);
    if (const Ref<ScrollView> view = scrollView())
        setContentOf(*view);
    refresh();
}

void RowList::refresh() {
    for (Kept& one : kept)
        one.index = -1;
    first = last = -1;
    follow();
}

void RowList::scrollTo(int index) {
    const Ref<ScrollView> view = scrollView();
    if (!view)
        return;
    const Vec2 way = view->window().centre() - flat(node().localPosition()) - placeOf(index);
    view->moveTo(flat(view->node().localPosition()) + (columns > 0 ? Vec2{0, way.y} : Vec2{way.x, 0}));
    view->pullBack(true);
    follow();
}

Ref<Node> RowList::rowAt(int index) const {
    const auto found = std::ranges::find(kept, index, &Kept::index);
    return found == kept.end() ? nullptr : found->node;
}

Ref<ScrollView> RowList::scrollView() const { return node().parent()->component<ScrollView>(); }

Vec2 RowList::placeOf(int index) const {
    if (columns <= 0)
        return {(float(index) - (centred ? float(total - 1) / 2 : 0)) * cell.x, 0};
    return {(float(index % columns) - float(columns - 1) / 2) * cell.x, -float(index / columns) * cell.y};
}

// Most rows don't exist, so the view can't measure them.
void RowList::setContentOf(ScrollView& view) const {
    const Vec2 origin = flat(node().localPosition()), half = cell * 0.5f;
    const Vec2 begin = placeOf(0), end = placeOf(max(total - 1, 0));
    const float right = columns > 0 ? -begin.x : end.x;
    view.setContent({origin + Vec2{begin.x, end.y} - half, origin + Vec2{right, 0} + half});
    view.pullBack(true);
}

void RowList::follow() {
    int from = 0, to = total;
    if (const Ref<ScrollView> view = scrollView()) {
        const Area window = view->window();
        const Vec2 origin = flat(node().localPosition()) + placeOf(0);
        const float begin = columns > 0 ? (origin.y - window.high.y) / cell.y : (window.low.x - origin.x) / cell.x;
        const float end = columns > 0 ? (origin.y - window.low.y) / cell.y : (window.high.x - origin.x) / cell.x;
        from = clamp(int(std::floor(begin)) * max(columns, 1), 0, total);
        to = clamp((int(std::ceil(end)) + 1) * max(columns, 1), 0, total);
    }
    if (from == first && to == last)
        return;
    first = from;
    last = to;
    for (Kept& one : kept)
        if (one.index < first || one.index >= last)
            one.index = -1;
    for (int index = first; index < last; ++index)
        if (!rowAt(index))
            fillRow(index);
    for (Kept& one : kept)
        one.node->setActive(one.index >= 0);
}

void RowList::fillRow(int index) {
    auto spare = std::ranges::find(kept, -1, &Kept::index);
    if (spare == kept.end())
        spare = kept.insert(spare, {Templates::current().copy(row, node())});
    spare->index = index;
    Node& filled = *spare->node;
    const Vec2 place = placeOf(index);
    filled.name = textOf("row{}", index);
    filled.setLocalPosition({place.x, place.y, 0});
    filled.setActive(true);
    fill(filled, index);
}

void RowList::describe(Description<RowList>& d) { FIELDS(d, row, cell, columns, centred); }
