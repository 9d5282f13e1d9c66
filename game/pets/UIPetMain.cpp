#include "game/pets/UIPetMain.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/PayManager.h"
#include "game/core/Payments.h"
#include "game/core/Tips.h"
#include "game/facade/ItemCount.h"
#include "game/pets/PetButtonsArea.h"
#include "game/pets/PetDescriptInfo.h"
#include "game/pets/PetDownloadUI.h"
#include "game/pets/PetLogoInfo.h"
#include "game/pets/PetModelInfo.h"
#include "game/pets/PetTopInfo.h"
#include "game/pets/SkillUI.h"
#include "game/pets/eggs/OpenEggUI.h"
#include "game/pets/rules/PetAnimaCtrl.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/pets/rules/PetUpgradeController.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/CheapBuy.h"
#include "game/shop/packs/UIPackagePet.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/ui/animations/NimAnimation.h"
#include "game/ui/kit/RowList.h"

using enum PetUIPosition;
static constexpr int GAP = 1500, SKILL_GAP = 700;
static constexpr int SILENT_UPGRADES = 41;  // percent
static constexpr int ADVERT_POSITION = 4;

const Pet& UIPetMain::pet() const { return *PetManager::getPet(mPetId); }
PetId UIPetMain::extraPageId() { return idOf(PetIndex(PetManager::GetPetTotalCount())); }
PetId UIPetMain::lastPageId() { return PetId(extraPageId().value - int(!isPackOpen())); }
bool UIPetMain::isPackOpen() { return !PetManager::hasOwnedAllPet() && !PetManager::hasBoughtPetGift(); }

// --- Opening and closing ---

void UIPetMain::Show(EnterPetFrom from, PetId petId, HeroId heroId, int depth, bool isFromRoleUI, const CallBack_Void& callBack,
                     const CallBack_Void& callBack2) {
    UIPetMain& screen = *open(depth < 0 ? Depth::onTop(GAP) : depth);
    screen.callBack = callBack;
    screen.callBack2 = callBack2;
    screen.ShowPage(from, petId, heroId, isFromRoleUI);
}
void UIPetMain::ShowPage(EnterPetFrom source, PetId petId, HeroId heroId, bool isFromChooseRolePanel) {
    enterHeroId = heroId;
    from = source;
    const bool packFirst = isFromChooseRolePanel && GameDataManager::getCurrentChannel() == GameChannel::HOLLIN_SPECIAL;
    setCurrentChoicePet(packFirst ? extraPageId() : PetId(max(petId.value, int(ItemID::Pet1))));
}
void UIPetMain::OnClose() {
    ClearSnowTag();
    hide();
    const CallBack_Void second = std::exchange(callBack2, nullptr);
    std::exchange(callBack, nullptr)();
    second();
}

void UIPetMain::setUp() {
    PetManager::hasBoughtPetGift();  // saves its answer when it is asked for the first time, which refresh() may not do
    for (Node* area :
         {&mTop->mCurLogo->node(), &mTop->mNextLogo->node(), &*mDescript->mDesc, &*mDescript->mUpgrade, &*mTop->rlQuick, &mButtons->node()})
        petUIParts.emplace_back(area, area->component<NimAnimation>());
}
void UIPetMain::enabled() {
    GameEventDispatcher::addListener(this, &UIPetMain::OnPetUpgradeEvent);
    GameEventDispatcher::addListener(this, &UIPetMain::OnItemCountChange);
    GameEventDispatcher::addListener(this, &UIPetMain::OnPetEquipeStatueChangeEvent);
    GameEventDispatcher::addListener(this, &UIPetMain::OnPetModelDownloadEvent);
    TarnellSDK::ShowInitAdBuyPosition(ADVERT_POSITION);
    ObjLiBaoTeJia->setActive(GameDataManager::getCurrentChannel() == GameChannel::纯净包);
    mTop->resetQuickText();
    UpdateCoinNumAndDiamondNum();
}
void UIPetMain::refresh() {
    InitPetsPoints();
    if (mPetId && normalPage->active())
        showPrices();
}
void UIPetMain::disabled() {
    GameEventDispatcher::removeListener(this, &UIPetMain::OnPetUpgradeEvent);
    GameEventDispatcher::removeListener(this, &UIPetMain::OnItemCountChange);
    GameEventDispatcher::removeListener(this, &UIPetMain::OnPetEquipeStatueChangeEvent);
    GameEventDispatcher::removeListener(this, &UIPetMain::OnPetModelDownloadEvent);
}

// --- Browsing ---

void UIPetMain::setCurrentChoicePet(PetId curId) {
    isSuperView = false;
    mPetId = curId;
    if (curId < extraPageId())
        PetManager::mInf->PlaySelectPet(curId);
    RefreshPage();
}
void UIPetMain::OnClickPrevPet() { setCurrentChoicePet(mPetId.value <= ItemID::Pet1 ? lastPageId() : PetId(mPetId.value - 1)); }
void UIPetMain::OnClickNextPet() { setCurrentChoicePet(PetId(mPetId.value >= lastPageId().value ? ItemID::Pet1 : mPetId.value + 1)); }

void UIPetMain::OnClickRightLogo() {
    if (isSuperView || (mStep != PetUpgradeStep::HAS_NORMAL_NEXT && mStep != PetUpgradeStep::HAS_EVOLVE_NEXT))
        return;
    if (mModel->needsDownload())
        return Tips::show("请先下载宠物模型!");
    isSuperView = true;
    RefreshPage();
    PlayEvolveAnima();
    PlayStopAnima();
}
void UIPetMain::OnClickLeftLogo() {
    if (mStep != PetUpgradeStep::None) {
        if (std::exchange(isSuperView, false))
            RefreshPage();
    } else if (mPetId.value <= PetTopInfo::LAST_PET_WITH_EGGS && !TarnellSDK::UseValidateUI())
        OnClickOpenEgg();
}

// --- The page ---

void UIPetMain::RefreshPage() {
    const bool pack = mPetId == extraPageId() && (isPackOpen() || PetManager::GetPetTotalCount() == 0);
    if (!pack && !PetManager::getPet(mPetId))
        mPetId = PetId(ItemID::Pet1);  // the pack's page is gone, or a newer table has fewer pets
    extraPage->setActive(pack);
    normalPage->setActive(!pack);
    RefreshPetsPoints();
    if (pack)
        return showPackPage();
    mStep = PetUpgradeController::getPetCurrStep(mPetId);
    RefreshLogos(pet().m_Level());
    layOutAreas();
    RefreshPayInfo();
    RefreshModels(mPetId, isSuperView);
    RefreshStatus();
    ShowSnow();
}
void UIPetMain::showPackPage() {
    PetManager::mInf->PlayHeTi();
    mModel->hideModel();
    labGiftPayAnnotate->setText(textOf("仅需 {:g} 元", MoneyOffer::yuan(MoneyOffer::AllPets)));
}
void UIPetMain::RefreshPetsPoints() { pointContainer->refresh(); }

void UIPetMain::UpdateCoinNumAndDiamondNum() { ItemCount::refreshAllBelow(node()); }

void UIPetMain::InitPetsPoints() {
    pointContainer->show<Sprite>(PetManager::GetPetTotalCount() + int(isPackOpen()), [this](Sprite& point, int index) {
        point.setPicture(idOf(PetIndex(index)) == mPetId ? "hero_pointok" : "hero_point");
    });
}

void UIPetMain::layOutAreas() {
    const bool owned = mStep != PetUpgradeStep::None, stageAhead = mStep != PetUpgradeStep::HAS_NORMAL_END && mStep != PetUpgradeStep::END;
    for (const PetUIPosition area : {LeftTop, RightTop, QuickButton})
        SetPositionVisiable(area, stageAhead);
    SetPositionVisiable(DescInfo, !owned);
    SetPositionVisiable(UpgradeInfo, owned);
    SetPositionVisiable(Buttons, true);
    if (!owned)
        RefreshDescInfo();
    else
        RefreshLevelInfo(isSuperView && stageAhead ? pet().stageAhead(pet().m_Level())->level : pet().m_Level());
}
void UIPetMain::SetPositionVisiable(PetUIPosition position, bool visiable, bool force) {
    if (std::size_t(position) < petUIParts.size())
        petUIParts[std::size_t(position)].setVisible(visiable, force);
}

void UIPetMain::RefreshLevelInfo(int curLevel) { mDescript->RefreshLevelInfo(pet(), curLevel, mStep == PetUpgradeStep::END); }
void UIPetMain::RefreshDescInfo() { mDescript->RefreshDescInfo(pet(), enterHeroId); }
void UIPetMain::showPrices() {
    const bool forMoney = mButtons->RefreshPayInfo(pet(), mStep, isSuperView);
    mDescript->setDescName((forMoney ? "召唤" : "") + pet().m_Name());
    mTop->showQuickPrice(pet());
}
void UIPetMain::RefreshPayInfo() {
    showPrices();
    checkDiscount();
}
void UIPetMain::RefreshStatus() {
    mModel->showStatus(pet());
    mButtons->showEquipped(PetManager::IsPetActivated(mPetId));
}
void UIPetMain::RefreshLogos(int curLevel) {
    mTop->RefreshLogos(pet(), curLevel, mStep);
    mModel->showButtons(pet());
}
void UIPetMain::RefreshModels(PetId petId, bool isNext) { mModel->RefreshModels(*PetManager::getPet(petId), isNext); }
void UIPetMain::RefreshModelsInNext(PetId petId) { mTop->mNextLogo->RefreshModelsInNext(petId, PetManager::getPet(petId)->EvolveLevel() + 1); }
void UIPetMain::PlayAnima() { mTop->mNextLogo->PlayAnima(); }

void UIPetMain::PlayEvolveAnima() {
    if (const Ref<PetAnimaCtrl> model = mModel->modelOf(mPetId))
        model->PlayEvolve();
}
void UIPetMain::PlayLevelUpAnima() {
    if (const Ref<PetAnimaCtrl> model = mModel->modelOf(mPetId))
        model->PlayLevelUp();
}
void UIPetMain::PlayStopAnima() { mTop->mNextLogo->stopModel(mPetId); }
void UIPetMain::SetPetModelValid(bool state) { mModel->setModelValid(state); }
void UIPetMain::ShowSnow() { mButtons->ShowSnow(); }
void UIPetMain::ClearSnowTag() { mButtons->ClearSnowTag(); }

// --- The discount ---

bool UIPetMain::ShowCurPetCheapBuy() const {
    const int position = CheapPos::FirstPet + indexOf(mPetId).value;
    return position <= CheapPos::FifthPet && CheapBuy::isDue(position);
}
bool UIPetMain::isCheapBuyShow() const { return CheapBuy_BuyPet->isOffered(); }
void UIPetMain::RefreshCheapBtnRemainTime() { CheapBuy_BuyPet->RefreshRemainTime(); }
void UIPetMain::CheapBuyAniEnd() { CheapBuy_BuyPet->CheapBuyAniEnd(); }
// A pet who would come for his fragments isn't sold: the discount would hide the key that calls him.
void UIPetMain::checkDiscount() {
    if (mStep == PetUpgradeStep::None && ShowCurPetCheapBuy() && !PetUpgradeController::comesForFragments(mPetId)
        && PetManager::mInf->CanBuyWarriorGift() && !Payments::hasEverPaid())
        CheapBuy_BuyPet->offer();
    else
        CheapBuy_BuyPet->withdraw();
}
void UIPetMain::OnClickCheapBuy() { CallPet(MoneyOffer::WarriorGift); }

// --- Actions ---

void UIPetMain::CallPet(int payConfigId) {
    const Row<PayConfigItem> price = PayManager::getConfig(payConfigId >= 1 ? payConfigId : pet().unlockPayConfigId);
    if (!price || mStep != PetUpgradeStep::None)
        return;
    const bool fragmentsOnly = price->priceInMoney <= 0 && price->priceInCoin < 1 && price->priceInDiamond < 1 && price->buyInFragmentId > 0;
    if (fragmentsOnly && ItemManager::instance->count(price->buyInFragmentId) < price->priceInFragment)
        return OnClickOpenEgg();
    PayIntent::save({PayReason::Buy, mPetId.value, 1, -1, PayPos::宠物界面});
    PetUpgradeController::dealPay(price, mPetId, true, false, false, 1, false);
}
void UIPetMain::OnClickUpgradePet() {
    const int level = pet().m_Level();
    PetUpgradeController::deal(PetDeal::Upgrade, mPetId,
                               {PayReason::Upgrade_Role, mPetId.value, level, pet().getSecondLevel(level) + 1, PayPos::宠物界面});
}
void UIPetMain::OnClickQuickUpgrade() {
    const PetDeal deal = mStep == PetUpgradeStep::None ? PetDeal::Unlock : PetDeal::QuickUpgrade;
    if (!PetUpgradeController::priceOf(deal, mPetId))
        return logError("宠物一键进化--获取计费点失败");
    PetUpgradeController::deal(deal, mPetId, {PayReason::Upgrade_Role, mPetId.value, pet().m_Level(), -1, PayPos::宠物界面});
}

void UIPetMain::OnClickActivityPet() {
    const bool equipped = PetManager::IsPetActivated(mPetId);
    if (!equipped && !PetModelManager::HasPetModel(mPetId))
        return CheckPetModelExist(true);
    PetManager::ActivatePet(equipped ? PetId() : mPetId);
    PetManager::mInf->PetActivity();
}
void UIPetMain::CheckPetModelExist(bool needEquipe) {
    if (!PetModelManager::HasPetModel(mPetId))
        PetDownloadUI::Show(mPetId, needEquipe);
}
void UIPetMain::OnClickDownLoadPetModel() {
    if (DeviceServices::isHaveInternet())
        CheckPetModelExist(false);
    else
        Tips::show("网络异常，模型下载失败！");
}

void UIPetMain::OnClickOpenEgg() {
    const Row<PayConfigItem> price = PayManager::getConfig(pet().unlockPayConfigId);
    if (!price || price->buyInFragmentId <= 0)
        return;  // his eggs would hold fragments of nothing
    OpenEggUI::Show({OpenEggFrom::Exchange_Pet, mPetId.value, price->buyInFragmentId, price->priceInFragment, from}, -1,
                    {this, &UIPetMain::comeBack});
    node().setActive(false);
}
void UIPetMain::comeBack() {
    node().setActive(true);
    RefreshPage();
}

void UIPetMain::OnClickCallAllPet() {
    if (PetManager::hasOwnedAllPet())
        Tips::show("已购买全部精灵!");
    else
        PetManager::mInf->BuyAllPet(PayPos::宠物界面);
}
void UIPetMain::OnClickPack() { UIPackagePet::Show(); }
void UIPetMain::OnClickBuyDimond() { PetManager::mInf->OpenShop(); }
void UIPetMain::OnClickShowSkill() { SkillUI::Show(*PetManager::getPetSkill(mPetId), Depth::onTop(SKILL_GAP)); }

// --- Events ---

void UIPetMain::OnPetUpgradeEvent(PetUpgradeEvent& event) {
    if (!isShown(event.petId))
        return;
    isSuperView = false;
    if (!Random::current().happens(SILENT_UPGRADES))
        PetManager::mInf->PlayUpgradePet();
    RefreshPage();
    event.isEvolve ? PlayEvolveAnima() : PlayLevelUpAnima();
    mModel->showLevelUpEffect(pet(), event.isEvolve);
}

void UIPetMain::OnItemCountChange(ItemCountChangeEvent& event) {
    if (extraPage->active()) {
        if (!PetManager::hasOwnedAllPet())
            return;
        btnAllPets->setText(!PetManager::mInf->NeedChangeSummonToUnLock() ? "已召唤" : TarnellSDK::UseValidateUI() ? "已购买" : "已解锁");
        labGiftPayAnnotate->node().setActive(false);
    } else if (isShown(event.itemId))
        welcomePet();
    else if (mPetId && ItemManager::instance->isA(event.itemId, "fragment")) {
        RefreshLogos(pet().m_Level());
        checkDiscount();
    }
}
// The first two pets always come with the game. Any other may have to be downloaded, and is equipped then.
void UIPetMain::welcomePet() {
    isSuperView = false;
    PetManager::mInf->PlayUpgradePet();
    PetManager::mInf->PlaySelectPet(mPetId);
    CheckPetModelExist(true);
    if (mPetId.value <= ItemID::Pet2) {
        PetManager::ActivatePet(mPetId);
        PetManager::mInf->PetActivity();
    } else if (PetModelManager::HasPetModel(mPetId))
        OnClickActivityPet();
    else
        PetManager::DeactivatePet();
    RefreshPage();
    mModel->showLevelUpEffect(pet(), true);
}

void UIPetMain::OnPetEquipeStatueChangeEvent(PetEquipeStatusChangeEvent&) {
    if (mPetId && normalPage->active())
        RefreshStatus();
    PetManager::mInf->RefreshRoleUIPetModel();
}
void UIPetMain::OnPetModelDownloadEvent(PetModelDownloadEvent& event) {
    if (isShown(event.petId))
        RefreshModels(mPetId, false);
}

void UIPetMain::describe(Description<UIPetMain>& d) {
    CHILDREN(d, mTop, mModel, mDescript, mButtons, CheapBuy_BuyPet, pointContainer, normalPage, extraPage, ObjLiBaoTeJia, btnAllPets,
             labGiftPayAnnotate);
    MESSAGES(d, OnClickPrevPet, OnClickNextPet, OnClickLeftLogo, OnClickRightLogo, OnClickCallPet, OnClickCheapBuy, OnClickUpgradePet,
             OnClickQuickUpgrade, OnClickActivityPet, OnClickDownLoadPetModel, OnClickOpenEgg, OnClickCallAllPet, OnClickPack, OnClickBuyDimond,
             OnClickBuyCoin, OnClickShowSkill, SetPetModelValid, ShowSnow, ClearSnowTag);
}
