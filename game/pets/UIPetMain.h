#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/pets/rules/PetEnums.h"
#include "game/ui/GameScreen.h"
#include "game/ui/ObjectMap.h"
class Button;
class CheapBuy;
class Label;
class PetButtonsArea;
class PetDescriptInfo;
class PetModelInfo;
class PetTopInfo;
class RowList;
struct ItemCountChangeEvent;
struct Pet;
struct PetEquipeStatusChangeEvent;
struct PetModelDownloadEvent;
struct PetUpgradeEvent;

// The pet screen: one page for each pet, and a last one that offers all pets until they are all owned. The player calls,
// equips, upgrades and evolves pets here. It decides what a page shows and answers the taps; PetTopInfo, PetModelInfo,
// PetDescriptInfo and PetButtonsArea draw the page, and PetUpgradeController takes the prices.
class UIPetMain : public GameScreen<UIPetMain> {
public:
    static constexpr const char* Name = "UIPetMain";

    // Both callbacks come once, in this order, when the screen closes.
    static void Show(EnterPetFrom from, PetId petId, HeroId heroId, int depth = -1, bool isFromRoleUI = false, const CallBack_Void& callBack = {},
                     const CallBack_Void& callBack2 = {});
    void ShowPage(EnterPetFrom from, PetId petId, HeroId heroId, bool isFromChooseRolePanel);
    void OnClose() override;

    // Browsing
    void setCurrentChoicePet(PetId curId);
    void OnClickPrevPet();
    void OnClickNextPet();
    void OnClickLeftLogo();   // leaves the preview of the next stage
    void OnClickRightLogo();  // enters it

    // The page
    void RefreshPage();
    void SetPositionVisiable(PetUIPosition position, bool visiable, bool force = false);
    void RefreshLevelInfo(int curLevel);
    void RefreshDescInfo();
    void showPrices();
    void RefreshPayInfo();  // the prices, and a discount on them
    void RefreshStatus();
    void RefreshLogos(int curLevel);
    void RefreshModels(PetId petId, bool isNext);
    void RefreshModelsInNext(PetId petId);
    void PlayAnima();       // the idle cycle of the next stage's model
    void InitPetsPoints();  // one dot for each page
    void RefreshPetsPoints();
    void UpdateCoinNumAndDiamondNum();
    void PlayEvolveAnima();
    void PlayLevelUpAnima();
    void PlayStopAnima();
    void SetPetModelValid(bool state);
    void ShowSnow();
    void ClearSnowTag();

    // Actions
    void OnClickCallPet() { CallPet(-1); }
    void CallPet(int payConfigId);  // below 1: at the pet's own price
    void OnClickCheapBuy();
    void OnClickUpgradePet();
    void OnClickQuickUpgrade();
    void OnClickActivityPet();  // equips or unequips
    void CheckPetModelExist(bool needEquipe);
    void OnClickDownLoadPetModel();
    void OnClickOpenEgg();
    void OnClickCallAllPet();
    void OnClickPack();
    void OnClickBuyDimond();
    void OnClickBuyCoin() { OnClickBuyDimond(); }
    void OnClickShowSkill();

    bool ShowCurPetCheapBuy() const;  // the server puts this session's discount on the shown pet
    bool isCheapBuyShow() const;
    void RefreshCheapBtnRemainTime();
    void CheapBuyAniEnd();

    void setUp() override;
    void enabled() override;
    void refresh() override;
    void disabled() override;
    static void describe(Description<UIPetMain>& d);

private:
    const Pet& pet() const;
    static PetId extraPageId();
    static PetId lastPageId();
    static bool isPackOpen();
    void layOutAreas();
    void showPackPage();
    void checkDiscount();
    void comeBack();
    void welcomePet();

    void OnPetUpgradeEvent(PetUpgradeEvent& event);
    void OnItemCountChange(ItemCountChangeEvent& event);
    void OnPetEquipeStatueChangeEvent(PetEquipeStatusChangeEvent&);
    void OnPetModelDownloadEvent(PetModelDownloadEvent& event);
    bool isShown(int petId) const { return normalPage->active() && mPetId.value == petId; }

    Ref<PetTopInfo> mTop;
    Ref<PetModelInfo> mModel;
    Ref<PetDescriptInfo> mDescript;
    Ref<PetButtonsArea> mButtons;
    Ref<CheapBuy> CheapBuy_BuyPet;
    Ref<RowList> pointContainer;
    Ref<Node> normalPage, extraPage, ObjLiBaoTeJia;
    Ref<Button> btnAllPets;
    Ref<Label> labGiftPayAnnotate;
    std::vector<ObjectMap> petUIParts;  // by PetUIPosition

    PetId mPetId;
    PetUpgradeStep mStep = PetUpgradeStep::None;
    bool isSuperView = false;  // the next stage is previewed
    HeroId enterHeroId;
    EnterPetFrom from = EnterPetFrom::Normal;
    CallBack_Void callBack, callBack2;
};
