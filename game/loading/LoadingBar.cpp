#include "game/loading/LoadingBar.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"

void LoadingBar::created() {
    start = tran->localPosition();
    show(0);
}
void LoadingBar::show(float progress) {
    progress = clamp(progress, 0.0f, 1.0f);
    spProgress->fill = progress;
    const float x = start.x + spProgress->size.x * progress;
    tran->setLocalPosition({x, x < divider ? start.y : start.y - drop, 0});
    const int now = int(progress * 100 + (rounded ? 0.5f : 0));
    if (percent != now)
        labProgress->setText(textOf("{}%", percent = now));
}
void LoadingBar::describe(Description<LoadingBar>& d) {
    CHILDREN(d, spProgress, labProgress, tran);
    FIELDS(d, rounded, divider, drop);
}
