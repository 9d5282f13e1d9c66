#include "engine/widgets/Canvas.h"
#include "engine/base/Fault.h"
#include "engine/draw/Drawable.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Screen.h"
#include "engine/widgets/Afterimages.h"
#include "engine/widgets/Font.h"
#include "engine/widgets/Panel.h"
#include "engine/widgets/Pen.h"
#include <algorithm>
#include <cmath>
#include <cstdint>

static constexpr float SAME_DEPTH = 0.5f;  // panels closer than this count as at the same z

// The result of one walk over the tree: a group of widgets and scenes for each panel. A nested group takes the place of
// its panel's entry in the outer one.
struct Canvas::Inner {
    struct Entry {
        int group, depth, index;
        int inside = -1;
        Node* scene = nullptr;
        Shown shown;
    };
    struct Group {
        float z;
        int index;
        int first = 0, end = 0;
        bool nested = false;
    };
    struct Above {
        int group;
        const Panel* panel;
        Area clip;
        Colour fade;
        int depth = 0;
        bool inScene = false, answers = true;
    };

    const Canvas& canvas;
    std::vector<Entry> entries;
    std::vector<Group> groups, order;
    std::vector<const Entry*> sequence;
    std::vector<Shown> widgets;
    Afterimages afterimages;
    Painter* painter = nullptr;  // the one that drew last

    void arrange();
    void walk(Node& node, Above above);
    void addWidget(Widget& widget, Above& above, Colour fade);
    void enter(Panel& panel, Above& above);
    void emit(const Group& group);
    Area clipOf(const Panel& panel) const;
};

Canvas::Canvas(Node& root, const Screen& screen) : top(&root), screen(screen), inner(new Inner{*this}) { root.setLocalScale(1 / UNITS_IN_WORLD); }
Canvas::~Canvas() { delete inner; }

Vec2 Canvas::fromWorld(Point place) const {
    const Vec3 at = place - top->worldPosition();
    return Vec2{at.x, at.y} * UNITS_IN_WORLD;
}
Point Canvas::toWorld(Vec2 point, float z) const { return top->worldPosition() + Vec3{point.x, point.y, z} * (1 / UNITS_IN_WORLD); }

bool Canvas::Shown::holds(Vec2 point) const {
    const Vec3 inside = widget->node().placement().toLocal(Canvas::current().toWorld(point));
    return clip.holds(point) && widget->area().holds({inside.x, inside.y});
}

const std::vector<Canvas::Shown>& Canvas::arrange() {
    inner->arrange();
    inner->widgets.clear();
    for (const Inner::Entry* entry : inner->sequence)
        if (!entry->scene)
            inner->widgets.push_back(entry->shown);
    return inner->widgets;
}

void Canvas::draw(Painter& painter) {
    if (Font::present())
        Font::current().clean();
    inner->arrange();
    inner->painter = &painter;
    paint(painter, nullptr);
}
static bool lies(const Node& node, const Node& below) {
    for (Ref<Node> at = const_cast<Node*>(&node); at; at = at->parent())
        if (at.get() == &below)
            return true;
    return false;
}
static float depthOf(const Node& node, const Node& root) { return (node.worldPosition() - root.worldPosition()).z * Canvas::UNITS_IN_WORLD; }
void Canvas::leaveShade(Node& node, Colour colour, float seconds) {
    if (inner->painter)
        inner->afterimages.addShade({depthOf(node, *top), {}, seconds, 1}, colour);
}
float Canvas::takeShades() { return inner->afterimages.takeShades(); }
void Canvas::cutShades() { inner->afterimages.cutShades(); }
bool Canvas::cutsShades() const { return inner->afterimages.cutsShades(); }
void Canvas::leaveImage(Node& node, float seconds, float scale) {
    if (!inner->painter)
        return;  // nothing has been drawn yet
    inner->arrange();
    inner->afterimages.begin(screen, {depthOf(node, *top), fromWorld(node.worldPosition()), seconds, scale});
    paint(*inner->painter, &node);
    inner->afterimages.end();
}
void Canvas::releaseUnused() { inner->afterimages.releaseUnused(); }
void Canvas::paint(Painter& painter, const Node* only) {
    painter.begin(top->placement());
    Pen pen(painter, screen);
    const Area all = screen.visible();
    Area clip = all;
    for (const Inner::Entry* entry : inner->sequence) {
        const Shown& shown = entry->shown;
        if (only && !lies(entry->scene ? *entry->scene : shown.widget->node(), *only))
            continue;
        const float z = inner->groups[std::size_t(entry->group)].z;
        const bool images = !only && inner->afterimages.waitBehind(z);
        if (images) {
            if (!(clip == all))
                painter.popClip();
            clip = all;
            inner->afterimages.drawBehind(z, painter, all);
        }
        if (shown.fade.a <= 0 || shown.clip.empty())
            continue;
        if (!(shown.clip == clip)) {
            if (!(clip == all))
                painter.popClip();
            clip = shown.clip;
            if (!(clip == all))
                painter.pushClip(clip.low, clip.high);
        }
        if (entry->scene) {
            painter.scene(*entry->scene, shown.fade.a);
            continue;
        }
        pen.standOn(shown.widget->node(), top->placement());
        pen.fade = shown.fade;
        guarded(shown.widget, [&] { shown.widget->draw(pen); });
    }
    if (!(clip == all))
        painter.popClip();
    if (!only)
        inner->afterimages.drawBehind(-HUGE_VALF, painter, all);
    painter.end();
    if (!only)
        inner->afterimages.endFrame();  // not earlier: the painter uses their textures until end()
}

void Canvas::Inner::arrange() {
    entries.clear();
    groups.clear();
    sequence.clear();
    groups.push_back({0, 0});
    walk(canvas.root(), {0, nullptr, canvas.screen.visible(), {}});
    std::sort(entries.begin(), entries.end(), [](const Entry& a, const Entry& b) {
        return a.group != b.group ? a.group < b.group : a.depth != b.depth ? a.depth < b.depth : a.index < b.index;
    });
    for (int i = 0; i < int(entries.size()); ++i) {
        Group& group = groups[std::size_t(entries[std::size_t(i)].group)];
        if (group.first == group.end)
            group.first = i;
        group.end = i + 1;
    }
    order.assign(groups.begin(), groups.end());
    std::sort(order.begin(), order.end(), [](const Group& a, const Group& b) { return a.z != b.z ? a.z > b.z : a.index < b.index; });
    for (const Group& group : order)
        if (!group.nested)
            emit(group);
}
void Canvas::Inner::emit(const Group& group) {
    for (int i = group.first; i < group.end; ++i) {
        const Entry& entry = entries[std::size_t(i)];
        sequence.push_back(&entry);
        if (entry.inside >= 0)
            emit(groups[std::size_t(entry.inside)]);
    }
}
void Canvas::Inner::walk(Node& node, Above above) {
    bool first = true;
    for (Component* component : node.parts()) {
        if (!component->alive())
            continue;
        if (component->is(typeOf<Widget>)) {
            Widget& widget = static_cast<Widget&>(*component);
            Colour fade = above.fade * widget.shade;
            fade.a *= widget.alpha;
            if (first)
                above.fade = fade;
            first = false;
            if (widget.inPlay())
                addWidget(widget, above, fade);
        } else if (!above.inScene && component->inPlay() && component->is(typeOf<Drawable>)) {
            above.inScene = true;
            entries.push_back({above.group, above.depth, int(entries.size()), -1, &node, {nullptr, above.panel, above.clip, above.fade}});
        }
    }
    if (above.fade.a <= 0 || above.clip.empty())
        return;
    for (Node& child : node.children())
        if (child.shown())
            walk(child, above);
}
void Canvas::Inner::addWidget(Widget& widget, Above& above, Colour fade) {
    entries.push_back({above.group, widget.depth, int(entries.size()), -1, nullptr, {&widget, above.panel, above.clip, fade, above.answers}});
    above.depth = widget.depth;
    if (widget.is(typeOf<Panel>))
        enter(static_cast<Panel&>(widget), above);
}
void Canvas::Inner::enter(Panel& panel, Above& above) {
    const float z = depthOf(panel.node(), canvas.root());
    const int own = int(groups.size());
    const bool nested = above.panel && std::fabs(z - groups[std::size_t(above.group)].z) < SAME_DEPTH;
    if (nested)
        entries.back().inside = own;
    else {
        entries.back().group = own;
        entries.back().depth = INT32_MIN;  // the panel itself is drawn before its contents
    }
    groups.push_back({z, own, 0, 0, nested});
    above.group = own;
    above.panel = &panel;
    above.answers = above.answers && panel.answers;
    above.depth = 0;
    if (panel.clip)
        above.clip = above.clip & clipOf(panel);
}
Area Canvas::Inner::clipOf(const Panel& panel) const {
    const Placement& place = panel.node().placement();
    const Area window = panel.window();
    const Vec2 a = canvas.fromWorld(place.point({window.low.x, window.low.y, 0}));
    const Vec2 b = canvas.fromWorld(place.point({window.high.x, window.high.y, 0}));
    return {{min(a.x, b.x), min(a.y, b.y)}, {max(a.x, b.x), max(a.y, b.y)}};
}
