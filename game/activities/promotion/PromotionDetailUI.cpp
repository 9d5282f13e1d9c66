#include "game/activities/promotion/PromotionDetailUI.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/TextureWidget.h"
#include "game/activities/promotion/PromotionManager.h"
#include "game/ui/Depth.h"

static constexpr int GAP = 1000;  // of depth

void PromotionDetailUI::OpenUI(PromotionPos pos, const Promotion& data) {
    logDetail("PromotionDetailUI OpenUI");
    if (!data || !open(Depth::onTop(GAP)))
        return;
    instance->pos = pos;
    instance->data = data;
    instance->img->setPicture(data->imgTexture);
    instance->labText->setText(data->description);
}

void PromotionDetailUI::OnClickOpen() {
    close();
    PromotionManager::OpenUrl(pos, data);
}

void PromotionDetailUI::describe(Description<PromotionDetailUI>& d) {
    CHILDREN(d, img, labText);
    MESSAGES(d, OnClickOpen);
}
