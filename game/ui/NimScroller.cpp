#include "game/ui/NimScroller.h"
#include "engine/scene/Description.h"

void NimScroller::created() {
    ScrollView::created();
    beginning = {window().low.x, window().high.y};
}
void NimScroller::setTarget(Component* listOwner, Scrollable* list) {
    owner = listOwner;
    target = list;
    horizontal = list->isHorizon();
    vertical = !horizontal;
}
void NimScroller::generalCollider(float size) {
    const Vec2 seen = window().size();
    const Vec2 all = horizontal ? Vec2{size, seen.y} : Vec2{seen.x, size};
    setContent({{beginning.x, beginning.y - all.y}, {beginning.x + all.x, beginning.y}});
}
void NimScroller::setPosition(float x, float y, bool immediate) {
    if (immediate)
        moveTo({x, y});
    else
        springTo({x, y});
}
void NimScroller::animationStep(float dt) {
    ScrollView::animationStep(dt);
    const Vec3 place = node().localPosition();
    if (!owner || place == reportedPlace)
        return;
    reportedPlace = place;
    target->onScroller(horizontal ? window().size().x : window().size().y);
}
void NimScroller::describe(Description<NimScroller>& d) { d.plain(); }
