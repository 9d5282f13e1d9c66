#pragma once
#include "game/shop/rules/BigGiftsOtherConfig.h"
#include "game/ui/GameScreen.h"
class Sprite;
class UIBigGiftItem;

// The free starter gift on the level map. Its items fly to the coin counter; then the warrior gift is offered, or the guide
// goes on to the second level. The back key takes the gift too, without the flight.
class UIBigGifts_FreshMan : public GameScreen<UIBigGifts_FreshMan> {
public:
    static constexpr const char* Name = "UIBigGifts_FreshMan";

    static void Show();
    void RefreshPage();
    void RefreshItems(const std::vector<BigGiftsItem>& list);
    void OnGetButtonClick();
    void OnClose() override;
    static bool GetBoolParam(std::string_view key, bool defaultVal);
    static void describe(Description<UIBigGifts_FreshMan>& d);

private:
    bool take();  // false: it was taken before
    Routine ShowItemsFly();
    void announce() const;
    void goOn();

    Ref<Node> ItemsObj, btnGet;
    Ref<Sprite> bg;
    std::vector<BigGiftsItem> BigGiftsItemList;
    std::vector<Ref<UIBigGiftItem>> BigGiftsItemObjList;
};
