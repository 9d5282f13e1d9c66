#pragma once
#include "game/activities/promotion/PromotionDataVO.h"
#include "game/ui/GameScreen.h"

class Label;
class TextureWidget;

// The poster of a promoted game, and the way to its page.
class PromotionDetailUI : public GameScreen<PromotionDetailUI> {
public:
    static constexpr const char* Name = "PromotionDetailUI";

    static void OpenUI(PromotionPos pos, const Promotion& data);  // nothing without an entry
    void OnClickOpen();
    static void describe(Description<PromotionDetailUI>& d);

private:
    Ref<TextureWidget> img;
    Ref<Label> labText;
    PromotionPos pos = PromotionPos::NONE;
    Promotion data;
};
