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
    if (percent != int(progress * 100))
        labProgress->setText(textOf("{}%", percent = int(progress * 100)));
}
void LoadingBar::describe(Description<LoadingBar>& d) {
    CHILDREN(d, spProgress, labProgress, tran);
    FIELDS(d, divider, drop);
}
