#include "engine/widgets/Fingers.h"
#include "engine/app/Input.h"
#include "engine/base/Fault.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Stage.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/DragItem.h"
#include "engine/widgets/ScrollView.h"
#include <algorithm>
#include <utility>

static constexpr float SCROLLS_BEYOND = 12;  // units that a finger may move on a list

Fingers::Fingers(const Input& input, Canvas& canvas, const Screen& screen) : input(input), canvas(canvas), screen(screen) {}

// Calls `work` for each area of the node that can be touched now. It may destroy them.
template <class Work> static void eachArea(Node& node, Work work) {
    const auto& parts = node.parts();
    for (std::size_t i = 0; i < parts.size(); ++i)
        if (parts[i]->inPlay() && parts[i]->is(typeOf<TouchArea>)) {
            TouchArea& area = static_cast<TouchArea&>(*parts[i]);
            guarded(&area, [&] { work(area); });
        }
}

static TouchArea* areaOn(const Node& node, Vec2 point) {
    for (Component* component : node.parts())
        if (component->inPlay() && component->is(typeOf<TouchArea>) && static_cast<TouchArea*>(component)->touched().holds(point))
            return static_cast<TouchArea*>(component);
    return nullptr;
}
Ref<TouchArea> Fingers::under(Vec2 point) const {
    const std::vector<Canvas::Shown>& shown = canvas.arrange();
    const Point place = canvas.toWorld(point);
    for (std::size_t i = shown.size(); i-- > 0;) {
        const Node& node = shown[i].widget->node();
        if (!shown[i].answers || shown[i].fade.a <= 0 || !shown[i].clip.holds(point))
            continue;
        const Vec3 scale = node.worldScale();
        if (scale.x == 0 || scale.y == 0)
            continue;  // invisible, and every point would be inside it
        const Vec3 inside = node.placement().toLocal(place);
        if (TouchArea* area = areaOn(node, {inside.x, inside.y}))
            return area;
    }
    return nullptr;
}

const Fingers::Hold* Fingers::holdOf(const Touch& touch) const {
    for (const std::vector<Hold>* some : {&holds, &released})
        if (const auto found = std::ranges::find(*some, touch.id, &Hold::id); found != some->end())
            return &*found;
    return nullptr;
}
bool Fingers::isBusy(const Touch& touch) const { return holdOf(touch); }
bool Fingers::isTapping(const Touch& touch) const {
    const Hold* const hold = holdOf(touch);
    return hold && hold->length() <= LONGEST_TAP;
}

void Fingers::step() {
    released.clear();
    const double now = Stage::current().interfaceTime, passed = now - std::exchange(lastStep, now);
    if (Pictures::present() && Pictures::current().pageWaits())
        for (Newcomer& newcomer : newcomers)
            newcomer.restsUntil += passed;  // nobody has seen it yet
    if (!input.touches().empty())
        lastTouch = now;
    for (const Touch& touch : input.touches()) {
        const Vec2 point = screen.toCanvas(touch.at);
        if (touch.phase == Touch::Began) {
            begin(touch, point);
            continue;
        }
        auto hold = std::find_if(holds.begin(), holds.end(), [&](const Hold& hold) { return hold.id == touch.id; });
        if (hold == holds.end())
            continue;
        if (touch.phase == Touch::Moved)
            move(*hold, point);
        if (touch.phase == Touch::Ended) {
            released.push_back(*hold);
            holds.erase(hold);
            end(released.back(), touch.lost);
        }
    }
    hoverAt(screen.toCanvas(input.pointer()));
    if (input.wheel() != 0 && holds.empty())
        turnWheel(screen.toCanvas(input.pointer()));
}

// The nearest list that a drag on this area may scroll and that passes the test.
template <class Test> static Ref<ScrollView> listFor(const TouchArea& area, Test test) {
    if (area.keepsDrag())
        return nullptr;
    if (Ref<DragItem> item = area.node().component<DragItem>()) {
        if (!item->on())
            return nullptr;
        if (item->view)
            return test(*item->view) ? item->view : nullptr;
    }
    for (Ref<Node> at = &area.node(); at; at = at->parent())
        if (Ref<ScrollView> view = at->component<ScrollView>(); view && view->inPlay() && test(*view))
            return view;
    return nullptr;
}

void Fingers::rest() {
    hasPaid = true;
    beginSeries();
}
void Fingers::rest(const Node& node, float seconds) {
    const double now = Stage::current().interfaceTime;
    std::erase_if(newcomers, [&](const Newcomer& other) { return other.restsUntil <= now || other.node == &node; });
    newcomers.push_back({&node, max(now + seconds, lastTouch + DOUBLE_TAP)});
}
bool Fingers::isResting(const Node& node) const {
    return std::ranges::any_of(
        newcomers, [&](const Newcomer& newcomer) { return newcomer.node == &node && Stage::current().interfaceTime < newcomer.restsUntil; });
}

void Fingers::beginSeries() {
    doubleTapEnd = Stage::current().interfaceTime + DOUBLE_TAP;
    seriesEnd = doubleTapEnd + LONGEST_DRUMMING;
}
void Fingers::drum(const TouchArea& area, Vec2 point) {
    const double now = Stage::current().interfaceTime;
    if (now >= doubleTapEnd) {
        tapped = nullptr;
        tapPlace = point;
        hasPaid = false;
        seriesEnd = now + LONGEST_DRUMMING;
    } else if (!isSecondTap(point) || area.back)
        return;
    doubleTapEnd = max(doubleTapEnd, min(now + DOUBLE_TAP, seriesEnd));
}
bool Fingers::isSecondTap(Vec2 point) const {
    return Stage::current().interfaceTime < doubleTapEnd && length({point.x - tapPlace.x, point.y - tapPlace.y, 0}) <= SAME_PLACE;
}
bool Fingers::isStray(const TouchArea& area, Vec2 point) const {
    if (Pictures::present() && Pictures::current().pageWaits())
        return true;  // The window still shows the page before.
    for (Ref<const Node> at = &area.node(); at && !area.quick; at = at->parent())
        if (isResting(*at))
            return true;
    if (!isSecondTap(point))
        return false;
    const Ref<TouchArea> there = under(tapPlace);
    return hasPaid || !(area.quick || tapped == &area.node() || (there && tapped == &there->node()));
}

void Fingers::begin(const Touch& touch, Vec2 point) {
    const Ref<TouchArea> area = under(point);
    const Ref<TouchArea> pressed = area && isStray(*area, point) ? nullptr : area;
    last = area;
    lastPlace = point;
    waits = false;
    if (!area)
        return;
    Hold hold{touch.id, pressed, nullptr, point, {}, true, false, pressed ? nullptr : area};
    if (!pressed) {  // the run behind the screens must not take it either
        if (!area->quick)
            drum(*area, point);
        return holds.push_back(hold);
    }
    hold.view = listFor(*area, [](ScrollView& view) { return view.halt(); });
    if (hold.view)  // it was gliding: this touch only stops it
        hold.view->beginDrag();
    holds.push_back(hold);
    Node& node = area->node();
    eachArea(node, [](TouchArea& area) { area.press(true); });
    node.send("OnPress", true);
}

void Fingers::move(Hold& hold, Vec2 point) {
    const Vec2 by = point - hold.at;
    hold.at = point;
    hold.way = hold.way + by;
    if (hold.area) {
        Node& node = hold.area->node();
        eachArea(node, [&](TouchArea& area) { area.drag(by); });
        node.send("OnDrag", by);
    }
    const Ref<TouchArea> dragged = hold.area ? hold.area : hold.stray;
    if (dragged && !hold.view && hold.length() > SCROLLS_BEYOND) {
        hold.view = listFor(*dragged, [&](ScrollView& view) { return view.follows(hold.way); });
        if (hold.view)
            hold.view->beginDrag();
    }
    if (hold.view)
        hold.view->dragBy(by);
    hold.swiped |= hold.length() > LONGEST_TAP;  // also if it comes back
    const bool inside = canTap(hold);
    if (inside != hold.inside && hold.area)
        eachArea(hold.area->node(), [&](TouchArea& area) { area.slide(inside); });
    hold.inside = inside;
}
bool Fingers::canTap(const Hold& hold) const {
    if (!hold.area || hold.view || (hold.swiped && !hold.area->quick))
        return false;
    const Ref<TouchArea> nearest = under(hold.at);
    return nearest && &nearest->node() == &hold.area->node();
}

void Fingers::end(const Hold& hold, bool lost) {
    if (hold.view)
        hold.view->endDrag();
    if (!hold.area)
        return;
    const bool isTap = !lost && canTap(hold) && !(hasPaid && isSecondTap(hold.at));  // another finger has paid there
    Node& node = hold.area->node();
    eachArea(node, [](TouchArea& area) { area.press(false); });
    node.send("OnPress", false);
    if (!isTap)
        return;
    tapped = &node;
    tapPlace = hold.at;
    hasPaid = false;
    waits = hold.area->is(typeOf<Button>) && !hold.area->quick;
    beginSeries();
    eachArea(node, [](TouchArea& area) { area.click(); });
}

void Fingers::hoverAt(Vec2 point) {
    const Ref<TouchArea> now = input.hovers() ? under(point) : nullptr;
    if (now == hovered)
        return;
    if (hovered)
        hovered->hover(false);
    hovered = now;
    if (hovered)
        hovered->hover(true);
}
void Fingers::turnWheel(Vec2 point) const {
    const Ref<TouchArea> area = under(point);
    if (const Ref<ScrollView> view = area ? listFor(*area, [](ScrollView& view) { return view.scrolls(); }) : nullptr)
        view->turn(input.wheel());
}
