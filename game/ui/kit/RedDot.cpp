#include "game/ui/kit/RedDot.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"

static constexpr int MOST = 99;

void RedDot::show(bool waiting) {
    count->setText("!");
    node().setActive(waiting);
}
void RedDot::setCount(int value) {
    count->setText(value > MOST ? textOf("{}+", MOST) : textOf("{}", value));
    node().setActive(value > 0);
}
void RedDot::describe(Description<RedDot>& d) { CHILDREN(d, count); }
