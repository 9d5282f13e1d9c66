#include "game/ui/kit/RedDot.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"

void RedDot::show(bool waiting) {
    count->setText("!");
    node().setActive(waiting);
}
void RedDot::describe(Description<RedDot>& d) { CHILDREN(d, count); }
