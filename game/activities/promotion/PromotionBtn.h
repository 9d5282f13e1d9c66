#pragma once
#include "engine/scene/Component.h"
#include "game/activities/promotion/PromotionDataVO.h"
#include "game/ads/publishing/GameShowData.h"
#include "game/core/Callback.h"

class TextureWidget;

// Shows another game of the publisher. It comes alive only on iOS, once the player has passed a level and the
// picture has arrived; until then it keeps the look of its layout.
class PromotionBtn : public Component {
public:
    static inline Ref<PromotionBtn> instance;

    void OnBtnClick();
    void StartDownImg(Promotion tempData, CallBack_Void callback);

    void created() override { instance = this; }
    void enabled() override;
    static void describe(Description<PromotionBtn>& d);

private:
    void onList(const std::vector<GameShowData>* list);
    void onPicture();

    Ref<TextureWidget> img;
    Ref<Node> objFather;
    bool is_ShowFather = false;  // objFather is shown with the picture
    PromotionPos pos = PromotionPos::NONE;
    PromotionType btnType = PromotionType::ICON;
    bool hasDetail = false;  // a tap opens the detail screen instead of the game's page
    bool usePromotionTex = true;

    Promotion data;
    bool hasPromotion = false;  // a tap does something
};
