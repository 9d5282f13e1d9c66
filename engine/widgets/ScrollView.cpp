#include "engine/widgets/ScrollView.h"
#include "engine/scene/Description.h"
#include "engine/widgets/CentreOnChild.h"
#include "engine/widgets/Panel.h"
#include <climits>
#include <cmath>

static constexpr float STILL = 0.5f;    // units from its target at which it has arrived
static constexpr float SLOW = 20;       // units a second: too slow to glide
static constexpr float FAST = 300;      // units a second: a touch on a list this fast only stops it
static constexpr float FRICTION = 3;    // while gliding; per second
static constexpr float BRAKE = 20;      // while gliding past the content; per second
static constexpr float PULL = 13;       // strength of the spring that brings it back
static constexpr float STRETCH = 0.4f;  // how much of a drag past the content it follows
static constexpr float NOTCH = 160;     // units for each notch of the mouse wheel

static Vec2 flat(Vec3 v) { return {v.x, v.y}; }
static float length(Vec2 v) { return std::hypot(v.x, v.y); }

void ScrollView::created() {
    depth = INT_MIN / 2;  // behind everything that it contains
    beginning = {window().low.x, window().high.y};
}

Panel& ScrollView::panel() const { return *node().component<Panel>(); }
Area ScrollView::window() const { return panel().window(); }
Vec2 ScrollView::place() const { return flat(node().localPosition()); }

void ScrollView::shift(Vec2 way) {
    const Vec3 at = node().localPosition(), scale = node().localScale();
    node().setLocalPosition({at.x + way.x, at.y + way.y, at.z});
    if (scale.x != 0 && scale.y != 0)
        panel().offset = panel().offset - Vec2{way.x / scale.x, way.y / scale.y};
}
void ScrollView::moveTo(Vec2 place) {
    shift(place - this->place());
    node().setLocalPosition({place.x, place.y, node().localPosition().z});  // exactly
    motion = Resting;
}
void ScrollView::springTo(Vec2 place, float strength) {
    target = place;
    this->strength = strength;
    motion = Springing;
}

// --- The content ---

static void add(Area& sum, const Area& more) {
    if (more.empty())
        return;
    if (sum.empty())
        sum = more;
    else
        sum = {{min(sum.low.x, more.low.x), min(sum.low.y, more.low.y)}, {max(sum.high.x, more.high.x), max(sum.high.y, more.high.y)}};
}
// These bounds of a node, in the units of `view`.
static Area seenFrom(const Placement& view, const Node& node, const Area& room) {
    Area seen{{HUGE_VALF, HUGE_VALF}, {-HUGE_VALF, -HUGE_VALF}};
    for (const Vec2 corner : {room.low, room.high, Vec2{room.low.x, room.high.y}, Vec2{room.high.x, room.low.y}}) {
        const Vec3 at = view.toLocal(node.placement().point({corner.x, corner.y, 0}));
        seen = {{min(seen.low.x, at.x), min(seen.low.y, at.y)}, {max(seen.high.x, at.x), max(seen.high.y, at.y)}};
    }
    return seen;
}
static void measureBelow(const Node& node, const Placement& view, Area& sum) {
    for (Node& child : node.children()) {
        if (!child.shown())
            continue;
        const Ref<Panel> panel = child.component<Panel>();
        if (panel && panel->clip) {  // only its window is visible
            add(sum, seenFrom(view, child, panel->window()));
            continue;
        }
        for (Component* component : child.parts())
            if (component->inPlay() && component->is(typeOf<Widget>))
                if (const Area room = static_cast<Widget*>(component)->area(); !room.empty())
                    add(sum, seenFrom(view, child, room));
        measureBelow(child, view, sum);
    }
}
void ScrollView::measure() {
    byHand = stale = false;
    filled = {};
    measureBelow(node(), node().placement(), filled);
    if (!filled.empty())
        filled = {{min(filled.low.x, beginning.x), filled.low.y - margin.y}, {filled.high.x + margin.x, max(filled.high.y, beginning.y)}};
}
void ScrollView::setContent(Area content) {
    filled = content;
    byHand = true;
}
bool ScrollView::fits() const {
    const Vec2 all = filled.size(), seen = window().size();
    return (!horizontal || all.x <= seen.x + STILL) && (!vertical || all.y <= seen.y + STILL);
}
Vec2 ScrollView::part() const {
    const Vec2 all = filled.size(), seen = window().size();
    return {all.x > seen.x ? seen.x / all.x : 1, all.y > seen.y ? seen.y / all.y : 1};
}
Vec2 ScrollView::progress() const {
    const Area seen = window();
    const Vec2 free = filled.size() - seen.size();
    return {free.x > 0 ? (seen.low.x - filled.low.x) / free.x : 0, free.y > 0 ? (filled.high.y - seen.high.y) / free.y : 0};
}
void ScrollView::setProgress(Vec2 wanted) {
    const Vec2 free = filled.size() - window().size(), way = wanted - progress(), scale = flat(node().localScale());
    shift({horizontal && free.x > 0 ? -way.x * free.x * scale.x : 0, vertical && free.y > 0 ? way.y * free.y * scale.y : 0});
    motion = Resting;
}
// How far the content must move along one axis. Content that is shorter than the window stays at the start.
static float pastEnd(float low, float high, float from, float to, bool beginsHigh) {
    if (high - low <= to - from)
        return beginsHigh ? to - high : from - low;
    return low > from ? from - low : high < to ? to - high : 0;
}
Vec2 ScrollView::past() const {
    if (!restricted || filled.empty())
        return {};
    const Area seen = window();
    const Vec2 scale = flat(node().localScale());
    return {horizontal ? scale.x * pastEnd(filled.low.x, filled.high.x, seen.low.x, seen.high.x, false) : 0,
            vertical ? scale.y * pastEnd(filled.low.y, filled.high.y, seen.low.y, seen.high.y, true) : 0};
}
void ScrollView::pullBack(bool atOnce) {
    if (!byHand)
        measure();
    const Vec2 way = past();
    if (way == Vec2{})
        return;
    if (atOnce)
        moveTo(place() + way);
    else
        springTo(place() + way, PULL);
}
void ScrollView::centreOn(Node& item, float strength) {
    if (!byHand)
        measure();
    const Vec2 at = flat(node().placement().toLocal(item.worldPosition())), scale = flat(node().localScale());
    Vec2 way = window().centre() - at;
    way = {horizontal ? way.x * scale.x : 0, vertical ? way.y * scale.y : 0};
    const Vec2 before = place();
    shift(way);
    const Vec2 end = place() + past();  // not past the content
    shift(before - place());
    springTo(end, strength);
}

// --- A finger ---

bool ScrollView::halt() {
    const bool fast = motion == Gliding && length(speed) > FAST;
    if (motion != Dragged)
        motion = Resting;
    if (!byHand)
        measure();
    return fast;
}
bool ScrollView::follows(Vec2 way) const {
    if (onlyWhenNeeded && fits())
        return false;
    return horizontal && vertical ? true : horizontal ? std::fabs(way.x) > std::fabs(way.y) : vertical && std::fabs(way.y) >= std::fabs(way.x);
}
void ScrollView::beginDrag() {
    motion = Dragged;
    speed = dragged = {};
    dragBegan.call(*this);
}
void ScrollView::dragBy(Vec2 way) {
    way = {horizontal ? way.x : 0, vertical ? way.y : 0};
    const Vec2 past = this->past();
    if (past.x * way.x < 0)
        way.x *= STRETCH;
    if (past.y * way.y < 0)
        way.y *= STRETCH;
    shift(way);
    dragged = dragged + way;
}
void ScrollView::settle(Vec2 speed) {
    if (Ref<CentreOnChild> centring = node().componentBelow<CentreOnChild>(false); centring && centring->inPlay())
        centring->settle(*this, speed);
}
void ScrollView::endDrag() {
    motion = Gliding;
    settle(speed);
    dragEnded.call(*this);
}
bool ScrollView::scrolls() {
    if (!byHand)
        measure();
    return !fits();
}
void ScrollView::turn(float notches) {
    const Vec2 now = place(), from = motion == Springing ? target : now;  // quick notches add up
    shift(from + (vertical ? Vec2{0, -NOTCH * notches} : Vec2{NOTCH * notches, 0}) - now);
    springTo(place() + past());
    settle({});
    shift(now - place());
}
void ScrollView::enabled() { stale = true; }
void ScrollView::disabled() {
    if (motion == Dragged || motion == Gliding)
        moveTo(place() + past());
}

void ScrollView::animationStep(float dt) {
    if (stale && !byHand)
        measure();
    if (dt <= 0)
        return;
    if (motion == Dragged) {  // averages the speed over the last 50 ms or so, for the glide
        const float share = 1 - std::exp(-dt * 30);
        speed = speed * (1 - share) + dragged * (share / dt);
        dragged = {};
    } else if (motion == Springing) {
        const Vec2 left = target - place();
        if (length(left) < STILL)
            moveTo(target);
        else
            shift(left * (1 - std::exp(-strength * dt)));
    } else if (motion == Gliding)
        glide(dt);
}
void ScrollView::glide(float dt) {
    shift(speed * dt);
    const Vec2 past = this->past();
    speed = {speed.x * std::exp(-dt * (past.x != 0 ? BRAKE : FRICTION)), speed.y * std::exp(-dt * (past.y != 0 ? BRAKE : FRICTION))};
    if (length(speed) > SLOW)
        return;
    motion = Resting;
    if (!(past == Vec2{}))
        springTo(place() + past, PULL);
}

void ScrollView::describe(Description<ScrollView>& d) { FIELDS(d, horizontal, vertical, restricted, onlyWhenNeeded, margin, dragBegan, dragEnded); }
