#include "game/ui/kit/CentredRow.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"

// A label's own box may be wider than its text.
static float widthOf(const Node& item) {
    if (!item.active())
        return 0;
    if (const Ref<Label> label = item.component<Label>())
        return label->printed().x;
    const Ref<Widget> widget = item.component<Widget>();
    return widget ? widget->room().x * item.localScale().x : 0;
}

void CentredRow::layOut() {
    float whole = -gap;
    for (const Node& item : node().children())
        if (const float size = widthOf(item); size > 0)
            whole += size + gap;
    float x = -whole / 2;
    for (Node& item : node().children()) {
        const float size = widthOf(item);
        if (size <= 0)
            continue;
        item.setLocalPosition({x + size / 2, item.localPosition().y, 0});
        x += size + gap;
    }
    node().setLocalScale(width > 0 && whole > width ? width / whole : 1);
}

void CentredRow::describe(Description<CentredRow>& d) { FIELDS(d, gap, width); }
