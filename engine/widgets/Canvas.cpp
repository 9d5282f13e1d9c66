#include "engine/widgets/Canvas.h"
#include "engine/base/Fault.h"
#include "engine/draw/Screen.h"
#include "engine/widgets/Panel.h"
#include <algorithm>
#include <cmath>

static constexpr float SAME_DEPTH = 0.5f;              // panels closer than this lie at the same z
static Canvas* now = nullptr;

// What is found in one walk over the tree. Widgets stand in groups, one a panel; a group inside
// another one stands there as the entry of its panel.
struct Canvas::Inner {
    struct Entry { int group, depth, index; int inside = -1; Shown shown; };
    struct Group { float z; int index; int first = 0, end = 0; bool nested = false; };
    struct Above { int group; const Panel* panel; Area clip; Colour fade; };

    const Canvas& canvas;
    std::vector<Entry> entries;
    std::vector<Group> groups, order;
    std::vector<Shown> shown;

    void walk(Node& node, Above above);
    void enter(Panel& panel, Above& above);
    void emit(const Group& group);
    Area clipOf(const Panel& panel) const;
    const std::vector<Shown>& arrange();
};

Canvas& Canvas::current() {
    require(now, "a canvas");
    return *now;
}
Canvas::Canvas(Node& root, const Screen& screen) : top(&root), screen(screen), inner(new Inner{*this, {}, {}, {}, {}}) {
    now = this;
    root.setLocalScale(1 / UNITS_IN_WORLD);
}
Canvas::~Canvas() {
    delete inner;
    if (now == this) now = nullptr;
}

Area Canvas::visible() const { return screen.visible(); }
Vec2 Canvas::fromWorld(Point place) const {
    const Vec3 at = place - top->worldPosition();
    return Vec2{at.x, at.y} * UNITS_IN_WORLD;
}
Point Canvas::toWorld(Vec2 point, float z) const { return top->worldPosition() + Vec3{point.x, point.y, z} * (1 / UNITS_IN_WORLD); }

bool Canvas::Shown::holds(Vec2 point) const {
    const Vec3 inside = widget->node().placement().toLocal(Canvas::current().toWorld(point));
    return clip.holds(point) && widget->area().holds({inside.x, inside.y});
}

const std::vector<Canvas::Shown>& Canvas::arrange() { return inner->arrange(); }

const std::vector<Canvas::Shown>& Canvas::Inner::arrange() {
    entries.clear();
    groups.clear();
    shown.clear();
    groups.push_back({0, 0});
    walk(canvas.root(), {0, nullptr, canvas.visible(), {}});
    std::sort(entries.begin(), entries.end(), [](const Entry& a, const Entry& b) {
        return a.group != b.group ? a.group < b.group : a.depth != b.depth ? a.depth < b.depth : a.index < b.index;
    });
    for (int i = 0; i < int(entries.size()); ++i) {
        Group& group = groups[std::size_t(entries[std::size_t(i)].group)];
        if (group.first == group.end) group.first = i;
        group.end = i + 1;
    }
    order.assign(groups.begin(), groups.end());
    std::sort(order.begin(), order.end(), [](const Group& a, const Group& b) { return a.z != b.z ? a.z > b.z : a.index < b.index; });
    for (const Group& group : order)
        if (!group.nested) emit(group);
    return shown;
}
void Canvas::Inner::emit(const Group& group) {
    for (int i = group.first; i < group.end; ++i) {
        const Entry& entry = entries[std::size_t(i)];
        shown.push_back(entry.shown);
        if (entry.inside >= 0) emit(groups[std::size_t(entry.inside)]);
    }
}
void Canvas::Inner::walk(Node& node, Above above) {
    bool first = true;
    for (Component* component : node.parts()) {
        if (!component->alive() || !component->is(typeOf<Widget>)) continue;
        Widget& widget = static_cast<Widget&>(*component);
        Colour fade = above.fade * widget.shade;
        fade.a *= widget.alpha;
        if (first) above.fade = fade;
        first = false;
        if (!widget.inPlay()) continue;
        entries.push_back({above.group, widget.depth, int(entries.size()), -1, {&widget, above.panel, above.clip, fade}});
        if (widget.is(typeOf<Panel>)) enter(static_cast<Panel&>(widget), above);
    }
    if (above.fade.a <= 0 || above.clip.empty()) return;
    for (Node& child : node.children())
        if (child.shown()) walk(child, above);
}
void Canvas::Inner::enter(Panel& panel, Above& above) {
    const float z = (panel.node().worldPosition() - canvas.root().worldPosition()).z * UNITS_IN_WORLD;
    const int own = int(groups.size());
    const bool nested = above.panel && std::fabs(z - groups[std::size_t(above.group)].z) < SAME_DEPTH;
    if (nested) entries.back().inside = own;
    else entries.back().group = own, entries.back().depth = INT32_MIN;     // the panel itself lies under all that it holds
    groups.push_back({z, own, 0, 0, nested});
    above.group = own;
    above.panel = &panel;
    if (panel.clip) above.clip = above.clip & clipOf(panel);
}
Area Canvas::Inner::clipOf(const Panel& panel) const {
    const Placement& place = panel.node().placement();
    const Area window = panel.window();
    const Vec2 a = canvas.fromWorld(place.point({window.low.x, window.low.y, 0}));
    const Vec2 b = canvas.fromWorld(place.point({window.high.x, window.high.y, 0}));
    return {{min(a.x, b.x), min(a.y, b.y)}, {max(a.x, b.x), max(a.y, b.y)}};
}
