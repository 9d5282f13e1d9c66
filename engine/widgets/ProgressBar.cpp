#include "engine/widgets/ProgressBar.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"

void ProgressBar::setValue(float value) {
    now = value > 0 ? min(value, 1.0f) : 0;  // not a number: 0
    show();
}
void ProgressBar::show() {
    bar->fill = now;
    bar->node().setActive(now > 0);
}
void ProgressBar::describe(Description<ProgressBar>& d) {
    d.field("value", &ProgressBar::now);
    CHILDREN(d, bar);
}
