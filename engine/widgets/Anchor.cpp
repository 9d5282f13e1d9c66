#include "engine/widgets/Anchor.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"

void Anchor::created() { follow(); }

void Anchor::follow() {
    const Area now = Screen::current().visible();
    if (now == seen)
        return;
    const Vec2 place = placeOf(side), low = now.low - seen.low, high = now.high - seen.high;
    const Vec3 by{mix(low.x, high.x, place.x), mix(low.y, high.y, place.y), 0};
    node().setLocalPosition(node().localPosition() + by);  // not to a fixed place: rules may have moved it since
    seen = now;
    if (grow) {
        const float wanted = max(now.size().x / Screen::WIDTH, now.size().y / Screen::HEIGHT);
        node().setLocalScale(node().localScale() * (wanted / grown));
        grown = wanted;
    }
    Ref<Widget> widget = cover ? node().component<Widget>() : Ref<Widget>();
    if (widget)
        widget->size = now.size();
}
void Anchor::describe(Description<Anchor>& d) { FIELDS(d, side, cover, grow); }
