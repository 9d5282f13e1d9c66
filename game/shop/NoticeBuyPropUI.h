#pragma once
#include "game/core/PayConfigItem.h"
#include "game/ui/GameScreen.h"
class Label;
class PriceFace;
class Sprite;

// Sells a few of one prop when the player taps its empty key. The run stands still while it is shown.
class NoticeBuyPropUI : public GameScreen<NoticeBuyPropUI> {
public:
    static constexpr const char* Name = "NoticeBuyPropUI";

    static void Show(int propId, int nums);
    void setData(int propId, int nums);
    void Buy();
    void OnClose() override { hide(); }

    void refresh() override;
    void disabled() override;
    static void describe(Description<NoticeBuyPropUI>& d);

private:
    PayConfigItem total() const;  // for all of them
    Ref<Sprite> spLogo;
    Ref<Label> labName, labDesc, labNums;
    Ref<PriceFace> face;
    int id = 0, itemId = 0, num = 0;  // of the prop
};
