/*
 * Finds where touches count: the area's own size shifted by `centre`, or else the bounds of
 * another widget on the node.
 */
#include "engine/widgets/TouchArea.h"
#include "engine/scene/Description.h"

Area TouchArea::touched() const {
    if (size.x > 0 && size.y > 0) {
        const Area own = area();
        return {own.low + centre, own.high + centre};
    }
    // A button with a width alone is as high as its picture.
    for (Component* component : node().parts())
        if (component->alive() && component->is(typeOf<Widget>) && !component->is(typeOf<TouchArea>))
            return static_cast<Widget*>(component)->area();
    return {};
}
// The loop in touched() must skip touch areas: this one's area() would come back here and never
// end.
Vec2 TouchArea::room() const { return size.x > 0 && size.y > 0 ? size : touched().size(); }
void TouchArea::describe(Description<TouchArea>& d) { FIELDS(d, centre, quick, back); }
