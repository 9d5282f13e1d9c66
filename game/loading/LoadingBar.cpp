#include "game/loading/LoadingBar.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"

void LoadingBar::created() {
    startX = tran->localPosition().x;
    show(0);
}
void LoadingBar::show(float progress) {
    progress = clamp(progress, 0.0f, 1.0f);
    spProgress->fill = progress;
    tran->setLocalPosition({startX + spProgress->size.x * progress, tran->localPosition().y, 0});
    if (percent != int(progress * 100))
        labProgress->setText(textOf("{}%", percent = int(progress * 100)));
}
void LoadingBar::describe(Description<LoadingBar>& d) { CHILDREN(d, spProgress, labProgress, tran); }
