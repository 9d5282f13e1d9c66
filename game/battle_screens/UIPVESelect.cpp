#include "game/battle_screens/UIPVESelect.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Panel.h"
#include "engine/widgets/ScrollView.h"
#include "game/battle/rules/PVEFigterManager.h"
#include "game/battle_screens/lobby/LobbySlot.h"
#include "game/battle_screens/lobby/LobbyStage.h"
#include "game/battle_screens/lobby/PVEUIPrefabInfo.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/core/RunChoice.h"
#include "game/core/Tips.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/heroes/RoleDownloadUI.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/loading/LoadingInGame.h"
#include "game/pets/PetDownloadUI.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/pets/rules/PetUpgradeController.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/NewPayManager.h"
#include "game/shop/ShopUI.h"
#include "game/title/SelectModePanel.h"
#include "game/ui/kit/Effect.h"
#include "game/ui/kit/RowList.h"
#include <algorithm>
#include <ranges>

using enum PveUIPrefabType;
static constexpr const char *btHeroName = "助战角色", *btPetName = "助战精灵";
static constexpr int FIRST_ON_CARD = 101;                // the starting hero never assists
static constexpr int LENT_HERO = 104, SPARE_HERO = 101;  // the second is lent to a player who has the first as main hero
static constexpr int BATTLE_MODE = 4;                    // in the cell Game_Mode
static constexpr int MASK_DEPTH = 10, ABOVE_MASK = 11, BELOW_MASK = 8, WITHOUT_MASK = 6;

const std::vector<PVEItem> UIPVESelect::NO_ROWS;

static float fightOf(int hero, int pet) { return NimUIInterface::gameInterface->GetFightById(HeroId(hero), PetId(pet)); }

// --- The page ---

void UIPVESelect::Show() {
    if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->SetSelfValid(false);
    if (const Ref<UIPVESelect> lobby = open()) {
        lobby->formTeam();
        lobby->ShowPage();
    }
}

void UIPVESelect::setUp() { PVEItemList.listeners.push_back(this); }
void UIPVESelect::enabled() {
    GameEventDispatcher::addListener(this, &UIPVESelect::OnItemCountChange);
    GameEventDispatcher::addListener(this, &UIPVESelect::OnRoleModelDownload);
}
void UIPVESelect::disabled() {
    GameEventDispatcher::removeListener(this, &UIPVESelect::OnItemCountChange);
    GameEventDispatcher::removeListener(this, &UIPVESelect::OnRoleModelDownload);
}
void UIPVESelect::reloaded(AnyTable&) {
    heroCards->refresh();
    petCards->refresh();
}

PVEItem UIPVESelect::itemOf(int id) const {
    for (const PVEItem& row : PVEItemList.rows() | std::views::reverse)  // of two rows with one id, the later counts
        if (row.id == id)
            return row;
    const Item& item = ItemManager::instance->GetItem(id);
    return {.id = id, .name = item.name, .spriteName = item.spriteName};
}

void UIPVESelect::formTeam() {
    UnlockRole = UnlockPet = 0;
    roleId1 = GameDataManager::getCurrentRoleId();
    petId1 = GameDataManager::getCurrentPetId();
    step = isTeachFristEnterPVEUI() ? GuideStep::Over : GuideStep::Hero;
    TeachHeroId = roleId1 == LENT_HERO ? SPARE_HERO : LENT_HERO;
    for (int* helper : {&roleId2, &petId2})
        if (step != GuideStep::Over || (*helper > 0 && !ItemManager::instance->owns(*helper)))
            *helper = -1;
}

void UIPVESelect::ShowPage() {
    LoadingInGame::Prepare();  // Its picture takes the place of this page at once.
    UpdateUIInfo();
    FightShow();
    OnClickCloseHero();
    OnClickClosePet();
}

void UIPVESelect::UpdateUIInfo() {
    if (roleId2 == roleId1)
        roleId2 = -1;
    roleId2 < 0 ? HeroInfo->showEmpty(btHeroName) : HeroInfo->show(itemOf(roleId2), "点击更换");
    petId2 < 0 ? PetInfo->showEmpty(btPetName) : PetInfo->show(itemOf(petId2), roleId2 < 0 ? "还缺助战角色" : "点击更换");
    stage->showTeam({roleId1, petId1}, {roleId2, petId2});
}
void UIPVESelect::refresh() {
    stage->showBoss(PVEFigterManager::FigherCount());
    heroCards->refresh();
    petCards->refresh();
}

void UIPVESelect::FightShow() {
    const float total = fightOf(roleId1, petId1) + fightOf(roleId2, petId2);
    TotalFight->setText(textOf("{}", total));
    if (const float before = BattleSetup::fighting(); before > 0 && total > before) {
        growthValue->setText(textOf("+{}", total - before));
        growth->play();
    }
    BattleSetup::setFighting(total);
}

// Only the button that lies above the mask can be tapped. Its finger is gone while a list is open.
void UIPVESelect::showGuide() {
    const bool guiding = step != GuideStep::Over, choosing = PanelHero->active() || PanelPet->active();
    TeachMask->depth = guiding ? MASK_DEPTH : 0;
    TeachMask->node().setActive(guiding);
    const auto place = [&](GuideStep own, Panel& button, Node& finger) {
        button.depth = !guiding ? WITHOUT_MASK : step == own ? ABOVE_MASK : BELOW_MASK;
        finger.setActive(step == own && !choosing);
    };
    place(GuideStep::Hero, *MaskRoleBt, *FingerHero);
    place(GuideStep::Pet, *MaskPetBt, *FingerPet);
    place(GuideStep::Challenge, *MaskChallengeBt, *FingerChallenge);
}

void UIPVESelect::OnClose() {
    if (PanelHero->active() || PanelPet->active())
        return closeList(PanelHero->active() ? HERO : PET);
    hide();
    SelectModePanel::hide();
    if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->SetSelfValid(true);
}

void UIPVESelect::OnClickBuy() { ShopUI::Show({}, Depth::Shop); }

void UIPVESelect::OnClickEnterGame() {
    SelectModePanel::hide();
    OnSureEnter();
}

void UIPVESelect::OnSureEnter() {
    GameDataManager::setVal(G_DataType::Pet_ID, petId1);
    GameDataManager::setVal(G_DataType::参赛NPC, roleId2);
    BattleSetup::setHelpHeroPetId(petId2);
    logInfo("role1:{}/pet1:{}/role2:{}/pet2:{}", roleId1, petId1, roleId2, petId2);
    GameDataManager::setVal(G_DataType::Game_Mode, BATTLE_MODE);
    RunChoice{}.announce();
    DataController::instance->CurSelectGameMode = GameMode::FightPVE;
    DataController::instance->InitUserData(HeroId(roleId1));
    LoadingInGame::Show(LoadingInGame::Start_PVE);
    ModelLevel_Gamelevel::hide();
    hide();
}

// --- The lists ---

static bool isPetHaveMaster(int pet) {
    for (int i = 0; i < RoleConfig::RoleCount(); ++i)
        if (RoleConfig::getRoleShownConfig(idOf(HeroIndex(i))).petId == pet)
            return true;
    return false;
}

static std::vector<int> idsOnCards(PveUIPrefabType type) {
    std::vector<int> ids;
    for (int i = 0; i < (type == HERO ? RoleConfig::RoleCount() : PetManager::GetPetTotalCount()); ++i) {
        const int id = type == HERO ? idOf(HeroIndex(i)).value : idOf(PetIndex(i)).value;
        if (type == HERO ? id >= FIRST_ON_CARD : isPetHaveMaster(id))
            ids.push_back(id);
    }
    return ids;
}

void UIPVESelect::openList(PveUIPrefabType type) {
    Node& list = type == HERO ? *PanelHero : *PanelPet;
    if (list.active())
        return;
    closeList(type == HERO ? PET : HERO);
    list.setActive(true);
    if (type == PET && roleId2 < 0)  // he learns it before he buys one
        Tips::show("请先选择助战角色，精灵才会上场");
    showGuide();
    GeneratePrefabByType(type);
}

void UIPVESelect::closeList(PveUIPrefabType type) {
    (type == HERO ? PanelHero : PanelPet)->setActive(false);
    showGuide();
}

void UIPVESelect::GeneratePrefabByType(PveUIPrefabType type) {
    RowList& cards = type == HERO ? *heroCards : *petCards;
    ScrollView& view = *cards.node().componentAbove<ScrollView>();
    const std::vector<int> ids = idsOnCards(type);
    view.horizontal = true;
    view.setProgress({});
    cards.show<PVEUIPrefabInfo>(int(ids.size()), [this, type, ids](PVEUIPrefabInfo& card, int index) {
        card.Show(cardOf(type, ids.at(std::size_t(index))), step != GuideStep::Over);
    });
    if (step == GuideStep::Over)
        return;
    if (const Ref<Node> lent = type == HERO ? cards.rowAt(TeachHeroId - FIRST_ON_CARD) : nullptr)
        view.centreOn(*lent);
    view.horizontal = false;  // the guide's card can't be dragged out of sight
}

UIPrefabInfoShow UIPVESelect::cardOf(PveUIPrefabType type, int id) const {
    using enum PveUISelectState;
    const bool inTeam = id == roleId1 || id == roleId2 || id == petId1 || id == petId2;
    return {type, id, int(type == HERO ? fightOf(id, -1) : fightOf(-1, id)), inTeam ? 已出战 : ItemManager::instance->owns(id) ? 出战 : 助战};
}

// --- Choosing and buying ---

static void Download(bool isPet, int itemId) {
    if (!TarnellSDK::IsHaveInternet())
        Tips::show("网络异常，模型下载失败！");
    else if (isPet)
        PetDownloadUI::Show(PetId(itemId), false);
    else
        RoleDownloadUI::Show(HeroId(itemId));
}

void UIPVESelect::OnClickUnlockHero(int item) {
    UnlockRole = item;
    ItemManager::instance->owns(item) ? OnClickSureHero(item) : dealUnlockRole(HeroId(item));
}
void UIPVESelect::OnClickUnlockPet(int item) {
    UnlockPet = item;
    ItemManager::instance->owns(item) ? OnClickSurePet(item) : dealPay(PetId(item));
}

void UIPVESelect::OnClickTeachHero(int roleId) {
    UnlockRole = roleId;
    OnClickSureHero(roleId);
}
void UIPVESelect::OnClickTeachPet(int petId) {
    step = GuideStep::Challenge;
    UnlockPet = petId;
    showGuide();
    OnClickSurePet(petId);
}

void UIPVESelect::OnClickSureHero(int roleId) {
    if (!RoleModelManager::instance->HasRoleModel(HeroId(roleId)))
        return Download(false, roleId);
    roleId2 = roleId;
    if (step == GuideStep::Hero)  // not before his model is there: only his skill can win the teaching battle
        step = GuideStep::Pet;
    ShowPage();
}
void UIPVESelect::OnClickSurePet(int petId) {
    if (!PetModelManager::HasPetModel(PetId(petId)))
        return Download(true, petId);
    petId2 = petId;
    ShowPage();
}

void UIPVESelect::DownFinishToHelp() {
    // A card whose payment failed was tapped as well, and must not join for nothing.
    const auto mayJoin = [this](int item) { return item > 0 && (ItemManager::instance->owns(item) || step != GuideStep::Over); };
    if (mayJoin(UnlockRole))
        OnClickSureHero(UnlockRole);
    if (mayJoin(UnlockPet))
        OnClickSurePet(UnlockPet);
}

Row<PayConfigItem> UIPVESelect::unlockPriceOf(PveUIPrefabType type, int id) {
    if (type == PET)
        return PetUpgradeController::priceOf(PetDeal::Unlock, PetId(id));
    const Row<RoleLevelProperty> first = RoleConfig::getRoleLevelInfo(HeroId(id), 1);
    return first ? PayManager::getConfig(first->payConfigId) : nullptr;
}

void UIPVESelect::dealUnlockRole(HeroId hero) {
    const Row<PayConfigItem> price = unlockPriceOf(HERO, hero.value);
    const bool forMoney = price && price->priceInMoney > 0 && !canPayAtOnce(price, {});
    NewPayManager::dealUnlockRole(hero, false, [&](bool) {
        if (!RoleModelManager::instance->HasRoleModel(hero))
            Download(false, hero.value);
        else if (forMoney)
            DownFinishToHelp();
    });
}

void UIPVESelect::dealPay(PetId pet) {
    const PetOrder order = PetUpgradeController::orderOf(PetDeal::Unlock, pet);
    const Sale sale =
        buy(order.config, {.fragments = true}, {PayReason::Buy, pet.value, 1, 1, PayPos::选人界面}, [&](Sale paidBy) { order.grant(paidBy); });
    // Fragments are only a discount here: a pet without any other price is free.
    if (sale == Sale::Short && order.config->priceInCoin < 1 && order.config->priceInDiamond < 1)
        order.grant(Sale::Free);
    if (sale == Sale::Money)
        PetModelManager::HasPetModel(pet) ? DownFinishToHelp() : Download(true, pet.value);
}

void UIPVESelect::describe(Description<UIPVESelect>& d) {
    CHILDREN(d, stage, HeroInfo, PetInfo, TotalFight, growth, growthValue, PanelHero, PanelPet, FingerHero, FingerPet, FingerChallenge, heroCards,
             petCards, TeachMask, MaskRoleBt, MaskPetBt, MaskChallengeBt);
    MESSAGES(d, OnClickBuy, OnClickEnterGame, OnClickShowAllHero, OnClickShowAllPet, OnClickCloseHero, OnClickClosePet);
}
