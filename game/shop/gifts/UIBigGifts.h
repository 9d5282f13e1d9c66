#pragma once
#include "game/prompts/ResurrectParams.h"
#include "game/shop/packs/UIPackageBase.h"
#include "game/shop/rules/UIBigGiftsManager.h"
class RowList;

// Sells the warrior gift. What follows when it closes depends on where it was offered: the revival prompt or the revival
// itself after a death, the result after a won level, the guide to the second level after the starter gift.
class UIBigGifts : public GameScreen<UIBigGifts, UIPackageBase> {
public:
    static constexpr const char* Name = "UIBigGifts";

    static void Show(BigGiftsType type, BigGiftsShowPostion pos);
    static bool push(BigGiftsShowPostion pos);  // shows it and counts the push, if the server allows one at this position now
    static bool s_isGetPackage();               // it was bought on this screen
    static void setGetPackage(bool bought);

    void RefreshPage(BigGiftsType type, BigGiftsShowPostion pos);
    std::vector<BigGiftsItem> GetGiftsItemList() const;
    // After a push at a death: the prompt that comes when the player declines.
    void SaveResurrectParams(NoteUIType type, int itemId, bool canBack, const CallBack_Void& callback, ShowReason reason);
    bool isGet() const override { return s_isGetPackage(); }
    void OnClose() override;
    static void describe(Description<UIBigGifts>& d);

private:
    void onAnswer(bool sold);

    Ref<RowList> contents;
    Ref<Node> restartLabel;
    BigGiftsShowPostion curPostion = BigGiftsShowPostion::None;
    std::vector<BigGiftsItem> BigGiftsItemList;
    ResurrectParams resurrectParams{.type = NoteUIType::Random, .reason = ShowReason::Resurrect};
    bool revived = false;
};
