#include "game/shop/NoticeBuyPetUI.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/battle_screens/UIPVEGameRun.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/facade/GameUIManager.h"
#include "game/facade/NimUIInterface.h"
#include "game/pets/PetDownloadUI.h"
#include "game/pets/rules/PetAnimaCtrl.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/pets/rules/PetUpgradeController.h"
#include "game/run_screens/GameRunUI.h"
#include "game/shop/PriceWords.h"
#include "game/sounds/UIMusicManager.h"

static constexpr int LEAST_SHARE = 40, ABOVE_SHARE = 80;  // percent
static constexpr PayPos LOG_PATH = PayPos(36);

static bool inBattle() { return UIPVEGameRun::isOpen(); }
static bool inRun() { return !inBattle() && GameRunUI::instance; }  // the display is hidden, but kept, after a win

void NoticeBuyPetUI::Show(PetId petId, bool isEvolve, bool result, int depth) { open(Depth::orOnTop(depth))->ShowPage(petId, isEvolve, result); }

void NoticeBuyPetUI::ShowPage(PetId offered, bool wantsEvolve, bool afterRun) {
    NimUIInterface::gameInterface->SetBossStop(true);
    NimUIInterface::instance->setGameRunPause(true, this);
    const Row<Pet> pet = PetManager::getPet(offered);
    petId = offered;
    result = afterRun;
    isEvolve = wantsEvolve && PetManager::IsPetUnlock(petId) && pet->m_Level() < pet->MaxLevel();
    RefreshPage();
}
void NoticeBuyPetUI::OnClose() {
    hide();
    if (result)
        GameUIManager::ShowResult();
    else
        NimUIInterface::instance->setGameRunPause(false, this);
    NimUIInterface::gameInterface->SetBossStop(false);
}

void NoticeBuyPetUI::enabled() {
    GameEventDispatcher::addListener(this, &NoticeBuyPetUI::OnItemCountChange);
    GameEventDispatcher::addListener(this, &NoticeBuyPetUI::OnUpgradeEvent);
    GameEventDispatcher::addListener(this, &NoticeBuyPetUI::OnPetModelDownEvent);
}
void NoticeBuyPetUI::disabled() {
    petId = {};
    GameEventDispatcher::removeListener(this, &NoticeBuyPetUI::OnItemCountChange);
    GameEventDispatcher::removeListener(this, &NoticeBuyPetUI::OnUpgradeEvent);
    GameEventDispatcher::removeListener(this, &NoticeBuyPetUI::OnPetModelDownEvent);
}

// --- The page ---

void NoticeBuyPetUI::RefreshPage() {
    hasSkill = PetManager::IsPetUnlock(petId);
    showOffer();
    showPet();
}

void NoticeBuyPetUI::refresh() {
    if (!petId)
        return;
    if (!hasSkill)
        labBtn->setText(priceWords(PetUpgradeController::priceOf(PetDeal::Unlock, petId)) + (saysBuy() ? "购买" : "解锁"));
    else if (isEvolve)
        labBtn->setText(priceWords(PetUpgradeController::priceOf(PetDeal::QuickUpgrade, petId)) + "一键进化");
    else
        labBtn->setText("出 战");
}
void NoticeBuyPetUI::showOffer() {
    const int share = Random::current().range(LEAST_SHARE, ABOVE_SHARE);
    labRate->setText(textOf("{}%的小伙伴{}", share, !hasSkill ? "已经拥有" : isEvolve ? "已经进化" : "选择出战"));
    refresh();

    const Row<PetSkill> skill = PetManager::getPetSkill(petId);
    const Item& skillItem = ItemManager::instance->GetItem(skill ? skill->itemId : ItemID::None);
    labSkill->setText(textOf("[ffe873]{}[-]  {}", skillItem.name, skillItem.description));
    if (skill && hasSkill && !isEvolve && skillItem.Count() < 1)
        ItemManager::instance->AddItem(skill->itemId, 1);
}
void NoticeBuyPetUI::showPet() {
    const Pet& pet = *PetManager::getPet(petId);
    labName->setText(pet.m_Name());
    UIMusicManager::instance->PlayPetGetTip();
    if (const Ref<PetAnimaCtrl> model = models.show(petId, *rlModelContainer).petModel) {
        model->BindPet(petId, pet.EvolveLevel() + int(isEvolve));
        model->PlayWeaponSelect();
    }
}

// --- Buying and equipping ---

void NoticeBuyPetUI::OnBuy() {
    const Pet& pet = *PetManager::getPet(petId);
    if (!hasSkill)
        PetUpgradeController::deal(PetDeal::Unlock, petId, {PayReason::Buy, petId.value, 1, -1, LOG_PATH});
    else if (!isEvolve)
        CheckModel();
    else if (const EvolveInfo* const stage = pet.stageAhead(pet.m_Level()))
        PetUpgradeController::deal(PetDeal::QuickUpgrade, petId,
                                   {PayReason::Upgrade_Role, petId.value, stage->evolveLevel - 1, pet.m_Level(), LOG_PATH});
}
void NoticeBuyPetUI::CheckModel() {
    if (!PetModelManager::HasPetModel(petId))
        PetDownloadUI::Show(petId, true);
    else if (inRun())
        Equip();
    else if (inBattle())
        EquipPVE();
}
void NoticeBuyPetUI::Equip() {
    if (!PetModelManager::HasPetGameModel(petId))
        return;
    GameDataManager::setVal(G_DataType::Pet_ID, petId.value);
    GameRunUI::instance->initPetSkill(petId);
    PetManager::ActivatePet(petId);
    OnClose();
}
void NoticeBuyPetUI::EquipPVE() {
    if (!PetModelManager::HasPetGameModel(petId))
        return;
    GameEventDispatcher::dispatcherEvent(PetEquipeStatusChangeEvent(petId.value));
    OnClose();
}

void NoticeBuyPetUI::OnItemCountChange(ItemCountChangeEvent& event) {
    if (event.itemId != petId.value)
        return;
    CheckModel();
    if (isOpen())
        RefreshPage();
}
void NoticeBuyPetUI::OnUpgradeEvent(ItemUpgradeEvent& event) {
    if (event.itemId == petId.value)
        CheckModel();
}
void NoticeBuyPetUI::OnPetModelDownEvent(PetModelDownloadEvent& event) {
    if (event.petId == petId.value)
        inRun() ? Equip() : EquipPVE();
}

void NoticeBuyPetUI::describe(Description<NoticeBuyPetUI>& d) {
    CHILDREN(d, labName, labRate, labBtn, labSkill, rlModelContainer);
    MESSAGES(d, OnBuy);
}
