#include "game/activities/promotion/PromotionBtn.h"
#include "engine/base/Logging.h"
#include "engine/draw/Image.h"
#include "engine/scene/Description.h"
#include "engine/widgets/TextureWidget.h"
#include "game/activities/promotion/PromotionDetailUI.h"
#include "game/activities/promotion/PromotionManager.h"
#include "game/ads/publishing/OrrinSDK.h"
#include "game/core/ItemManager.h"
#include "game/facade/DataController.h"

void PromotionBtn::enabled() {
    if (!DataController::IsIos())
        return;
    PromotionManager::setShowPromotion(ItemManager::instance->count(ItemID::GameLevel) >= 1);
    logDetail("Promotion Init");
    OrrinSDK::GetGamePromotionData(true, 0, {this, &PromotionBtn::onList});
}

void PromotionBtn::onList(const std::vector<GameShowData>* list) {
    if (!list)
        return logDetail("_list is null");
    logDetail("PromotionBtn Init _list.Count :{}", list->size());
    if (!list->empty() && PromotionManager::Is_ShowPromotion())
        StartDownImg(PromotionDataVO::of(list->front()), {this, &PromotionBtn::onPicture});
}

void PromotionBtn::StartDownImg(Promotion tempData, CallBack_Void callback) {
    data = std::move(tempData);
    hasPromotion = false;
    endRoutines();
    run(PromotionDataVO::download(data, std::move(callback)));
}

void PromotionBtn::onPicture() {
    logDetail("Down Image Complete");
    const bool banner = btnType == PromotionType::BANNER, hasLarge = !data->imgTexture.empty();
    const Image& picture = banner ? data->bannerTexture : data->iconTexture;
    hasPromotion = !banner && hasDetail ? hasLarge : !picture.empty();
    if (!picture.empty() && usePromotionTex)
        img->setPicture(picture);
    if (!picture.empty() && (banner || usePromotionTex))
        img->node().setActive(true);
    if (is_ShowFather && (banner || !picture.empty()))
        objFather->setActive(!picture.empty());
    OrrinSDK::SendGamePromotionLog(int(pos), data->id);
}

void PromotionBtn::OnBtnClick() {
    if (hasPromotion && hasDetail)
        PromotionDetailUI::OpenUI(pos, data);
    else if (hasPromotion)
        PromotionManager::OpenUrl(pos, data);
}

void PromotionBtn::describe(Description<PromotionBtn>& d) {
    FIELDS(d, img, objFather, is_ShowFather, pos, btnType, hasDetail, usePromotionTex);
    MESSAGES(d, OnBtnClick);
}
