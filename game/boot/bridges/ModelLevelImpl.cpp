#include "game/boot/bridges/ModelLevelImpl.h"
#include "engine/widgets/Label.h"
#include "game/activities/channel/UIChannelActivityMainPanel.h"
#include "game/activities/cups/PrizeCupMainPanel.h"
#include "game/activities/rules/PrizeCupDataManager.h"
#include "game/ads/IosFreeVideoManager.h"
#include "game/ads/OrrinSDKAssist.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Tips.h"
#include "game/dialogs/NoticeUI.h"
#include "game/events/anniversary/UIActivityTwoYears.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/growth/GrowLineMainPanel.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include "game/heroes/HeroDeals.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/loading/LoadingInGame.h"
#include "game/pets/rules/PetManager.h"
#include "game/prompts/NoteBuyWeaponUI.h"
#include "game/prompts/NoteUpgradeUI.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/rules/BufferManager.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/RankManager.h"
#include "game/shop/LevelOffers.h"
#include "game/shop/PriceWords.h"
#include "game/shop/ShopUI.h"
#include "game/shop/gifts/DoubleGiftBoxManager.h"
#include "game/sounds/UIMusicManager.h"
#include "game/story/ModelLevel_StoryCheck.h"
#include "game/title/SelectModePanel.h"
#include "game/title/UIOnlineComplain.h"
#include "game/ui/UIManager.h"
#include "game/weapons/WeaponPropertyPanel.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "game/weapons/rules/WeaponEnchantManager.h"

using Data = GameDataManager;
static constexpr const char* FLYING_STARS = "needFlyStarNum";              // saved
static constexpr int GREAT_BLOW = 180, SKILL_BLOW = 50, PLAIN_TOUCH = 10;  // hit points of the holiday boss
static constexpr HeroId HELPER{105};                                       // helps against that boss, unless he is the one who fights it
static constexpr int LAST_ADVISED_LEVEL = 9;                               // of a value of the growth line: above it no badge urges training

static bool inRun() { return Data::status() != GameStatus::Menu; }
static WeaponId weapon() { return RoleConfig::getRoleWeaponId(HeroDeals::currentHero()); }
static PetId pet() {
    const int id = Data::getCurrentPetId();
    return id < ItemID::Pet1 ? idOf(PetIndex(id)) : PetId(id);
}

ModelLevelImpl::ModelLevelImpl() { ModelLevel_Interface::RegisterGame_UI_Connector(*this); }

// --- Sounds ---

void ModelLevelImpl::PlayChiristmasActivitySound(EActivityVoiceType eType, bool play) {
    UIMusicManager::instance->PlayActivityLevelVoice(eType, play);
}
void ModelLevelImpl::PlayAnimEffect(int index) { UIMusicManager::instance->PlaySprineBossVoice(index); }
void ModelLevelImpl::PlayResultMusic(bool isSuccess, bool stop) { UIMusicManager::instance->PlayLevelResult(isSuccess, !stop); }
void ModelLevelImpl::PlayNoteMusic(int noteType) { UIMusicManager::instance->PlayNoteMusic(noteType); }
void ModelLevelImpl::PlayButtonTip() { UIMusicManager::instance->PlayButton(); }
void ModelLevelImpl::PlayOpenNewLevel() { UIMusicManager::instance->PlayOpenNewLevel(); }

// --- The holiday boss ---

static int oneKeyPriceOf(WeaponId weapon) {
    const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon);
    return row ? row->oneKeyUpgradeConfigId : 0;
}
static int priceOf(EQuenthHelpType help) {
    using enum EQuenthHelpType;
    switch (help) {
    case RoleWakeUp: return RoleConfig::getRoleShownConfig(HeroDeals::currentHero()).wakeUpPayConfigId;
    case UpgradeRole: return RoleConfig::getRoleShownConfig(HeroDeals::currentHero()).oneKeyPayConfigId;
    case EnchantWeapon: return oneKeyPriceOf(RoleConfig::getRoleWeaponIdByIndex(HeroDeals::currentHero(), 0));
    case UpgradeWeapon: return oneKeyPriceOf(weapon());
    case BuyPet: {
        const Row<Pet> offered = PetManager::getPet(PetId(ItemID::Pet2));
        return offered ? offered->unlockPayConfigId : 0;
    }
    case UpgradePet: {
        const Row<EvolveInfo> stage = PetManager::getEvolutionData(pet(), ItemManager::instance->level(pet().value));
        return stage ? stage->quickEvolvePayConfigId : 0;
    }
    default: return 0;
    }
}
float ModelLevelImpl::GetQuenthHelpPrice(int nType) {
    const int id = priceOf(EQuenthHelpType(nType));
    const Row<PayConfigItem> price = id > 0 ? PayManager::getConfig(id) : nullptr;
    return price ? price->priceInMoney : 0;
}
int ModelLevelImpl::GetCurBossTouchAttack(int ntype) {
    switch (BossAttackType(ntype)) {
    case BossAttackType::ATK_YJBS: return GREAT_BLOW;
    case BossAttackType::ATK_SKILL: return SKILL_BLOW;
    case BossAttackType::ATK_TOUCH: {
        const Row<RoleLevelProperty> level = RoleConfig::getRoleLevelInfo(HeroDeals::currentHero());
        return level ? level->TouchAttack : PLAIN_TOUCH;
    }
    }
    return 0;
}
const char* ModelLevelImpl::GetQuenthHelpRoleSpriteAtlas() {
    return HeroDeals::currentHero() == HELPER ? SelectModePanel::OldHeroAtlas : SelectModePanel::NewHeroAtlas;
}
std::string ModelLevelImpl::GetQuenthHelpRoleSpriteName() { return HeroDeals::currentHero() == HELPER ? "enter_hero2_icon" : "enter_hero6_icon"; }
void ModelLevelImpl::resetPetSKillIconOnly() {
    if (GameRunUI::instance)
        GameRunUI::instance->resetPetSKillIconOnly();
}
void ModelLevelImpl::PlayQuenthHelpBtnBack_() {
    if (GameRunUI::instance)
        GameRunUI::instance->PlayQuenthHelpBtnOutFromScreen();
}

// --- Hero, weapon and pet ---

int ModelLevelImpl::GetCurRoleID() { return HeroDeals::currentHero().value; }
int ModelLevelImpl::GetCurRoleWeaponID() { return weapon().value; }
std::string ModelLevelImpl::GetCurRoleWeaponName() {
    return ItemManager::instance->has(weapon().value) ? ItemManager::instance->GetItem(weapon().value).name : "";
}
void ModelLevelImpl::ActivePet(int petID) {
    Data::setVal(G_DataType::Pet_ID, petID);
    if (GameRunUI::instance)
        GameRunUI::instance->initPetSkill(PetId(petID));
    PetManager::ActivatePet(PetId(petID));
}
bool ModelLevelImpl::IsWeaponEnchantable() {
    const Row<WeaponEnchantConfig> config = WeaponEnchantManager::instance->getConfig(weapon());
    return config && WeaponEnchantInfo::hasOpenStage(*config);
}
bool ModelLevelImpl::isWeaponOneKeyUpgradable() { return WeaponConfig::HasNextWeapon(weapon()); }
bool ModelLevelImpl::isPetOneKeyUpgradable() {
    const Row<Pet> row = PetManager::getPet(pet());
    return row && row->canOneKeyUpgrade();
}

int ModelLevelImpl::getLevels(int itemID) {
    ItemManager& items = ItemManager::current();
    if (itemID < 1)
        return -1;
    if (!items.owns(itemID) || !items.isA(itemID, "weapon"))
        return 0;
    const HeroId owner = WeaponConfig::FindWeaponOwner(WeaponId(itemID));
    int levels = 0;
    for (int place = 0; place < WeaponConfig::WeaponCount(); ++place) {
        const WeaponId link = RoleConfig::getRoleWeaponIdByIndex(owner, place);
        if (!link || !items.owns(link.value))
            break;
        levels += items.level(link.value);
    }
    return levels;
}
bool ModelLevelImpl::isRoleWeaponMax(int itemId) { return !WeaponConfig::isCanUpgradeWeapon(WeaponId(itemId)); }
bool ModelLevelImpl::CheckWeaponInfo(int weaponId) {
    const HeroId owner = WeaponConfig::FindWeaponOwner(WeaponId(weaponId));
    return RoleConfig::getRoleWeaponIndex(owner) < 1 || RoleConfig::getRoleWeaponId(owner).value == weaponId;
}
int ModelLevelImpl::getRoleFirstWeaponId(int roleId) { return RoleConfig::getRoleShownConfig(HeroId(roleId)).startWeaponId; }
int ModelLevelImpl::getRolePet(int roleId) { return RoleConfig::getRoleShownConfig(HeroId(roleId)).petId; }

// --- A run ---

// Who was chosen since the last start sets out now. False: the same hero runs again.
static bool changeHero() {
    const HeroId before(Data::getCurrentRoleId()), next = DataController::instance->nextHero();
    DataController::instance->InitUserData(RoleConfig::owns(next) ? next : before);
    return Data::getCurrentRoleId() != before.value;
}
void ModelLevelImpl::GameLevelDescPlay(bool) {
    changeHero();
    Data::setVal(G_DataType::Task_Progress, 0);
    Data::setVal(G_DataType::Game_Time_Remain, 0);
    LoadingInGame::Show(LoadingInGame::Start_Game);
}
void ModelLevelImpl::ReStartGame() {
    if (changeHero())
        return GameLevelDescPlay(false);  // his figure and skills have to be loaded
    PlayResultMusic(true, true);          // as the loading screen does for other runs
    NimUIInterface::gameInterface->StartRun();
}
void ModelLevelImpl::NextLevel() { LoadingInGame::Show(LoadingInGame::Next_Level); }
void ModelLevelImpl::GameLevelOnBack() {
    if (!inRun())
        return RolePropertyPanel::Show(SELECT_INDEX::NORMAL, SelectModePanel::Name, {}, true, false);
    GameRunUI::Hide(true);
    LoadingInGame::Show(LoadingInGame::Menu);
}
void ModelLevelImpl::OnLevelResult(bool success) {
    RankManager::recordRun();
    DataController::instance->SaveGameData();
    LogSender::sendResultLog(success);
}
void ModelLevelImpl::PauseGame(bool isPause) { NimUIInterface::instance->setGameRunPause(isPause); }
bool ModelLevelImpl::PlayModelLevelStory() { return ModelLevel_StoryCheck::instance && ModelLevel_StoryCheck::instance->PlayStory(); }
void ModelLevelImpl::clearHollinSave() { NimUIInterface::gameInterface->ResetHollinDungeonsSave(); }
int ModelLevelImpl::GetRealCoin(int coin) { return BufferManager::CalcCoin(coin); }

// --- Purchases ---

void ModelLevelImpl::BuyCrystalStone(const NewYearPurchaseMessage& packMsg, const CallBack_Void& call) {
    if (LevelOffers::pack(packMsg, HeroDeals::currentHero()))
        call();
}
void ModelLevelImpl::BuyCurRoleWeapon(const CallBack_Void_B& call) {
    if (LevelOffers::firstWeapon(HeroId(Data::getCurrentRoleId())))
        call(true);
}
void ModelLevelImpl::EnchantCurRoleWeapon(const CallBack_Void_B& call) {
    if (!WeaponConfig::IsRoleHasWeapon(weapon()) || LevelOffers::enchantment(weapon()))
        call(true);
}
void ModelLevelImpl::OneKeyUpgradeWeapon(const CallBack_Void& call) {
    if (!WeaponConfig::IsRoleHasWeapon(weapon()) || LevelOffers::nextWeapon(weapon()))
        call();
}
void ModelLevelImpl::OneKeyUpgradePet(const CallBack_Void& call) {
    const PetId along = pet();
    if (along && !LevelOffers::nextStage(along))
        return;
    if (along)
        ActivePet(along.value);
    call();
}
void ModelLevelImpl::WakeCurRole(const CallBack_Void& call) {
    if (LevelOffers::awakening(HeroDeals::currentHero()))
        call();
}
void ModelLevelImpl::OneKeyUpgradeRole(const CallBack_Void& call) {
    if (LevelOffers::highestLevel(HeroDeals::currentHero()))
        call();
}
void ModelLevelImpl::OnToolsAdd(ItemID::Id item, int, const CallBack_Void& callback, int) {
    if (LevelOffers::topUp(item))
        callback();
}
int ModelLevelImpl::payForStars(const CallBack_Void_BII& callback, int) {
    const bool paid = LevelOffers::topUp(ItemID::Diamond);
    if (!paid)
        Tips::show("钻石不足");
    callback(paid, -1, -1);
    return 1;
}
void ModelLevelImpl::TryShowPaymentNote(const Ref<Label>& lab, float price) {
    if (lab)
        showMoneyNote(*lab, price);
}

// --- The growth line ---

static GrowLineDataManager& growth() { return GrowLineDataManager::current(); }
void ModelLevelImpl::resetPrevData() {
    growth().setPrevExpRation();
    growth().SetTrainLevelPrev();
}
float ModelLevelImpl::GetTrainExpRationCur() { return growth().GetPrevExpRation(); }
int ModelLevelImpl::GetTrainLevelCur() { return growth().GetTrainLevelPrev(); }
int ModelLevelImpl::GetTrainLevelAdd() { return growth().GetTrainLevel() - growth().GetTrainLevelPrev(); }
// A whole bar for each level: three stars in the first level are worth two.
float ModelLevelImpl::GetTrainExpRationAdd() {
    const int level = growth().GetTrainLevel();
    const float now =
        level >= GrowLineDataManager::TRAIN_ITEM_SIZE ? 1 : float(growth().GetExpNumByLevel(level)) / float(growth().GetExpMaxByLevel(level));
    return float(max(GetTrainLevelAdd(), 0)) - growth().GetPrevExpRation() + now;
}
int ModelLevelImpl::GetTrainCanUpgradeNum() {
    int count = 0, type = 0;
    for (const int item : GrowLineDataManager::GrowValueIdList) {
        const int level = ItemManager::instance->level(item);
        count += level <= LAST_ADVISED_LEVEL && growth().canGrow(GrowType(type), level - 1);
        ++type;
    }
    return count;
}
int ModelLevelImpl::GetOwnCupNum() {
    PrizeCupDataManager& cups = *PrizeCupDataManager::instance;
    const int owned = cups.getOwnCupNum(true);
    return owned < int(cups.vecPrizeCupVO().size()) ? owned : -1;
}
bool ModelLevelImpl::NeedChangeSummonToUnLock() { return DataController::NeedChangeSummonToUnLock(); }
void ModelLevelImpl::SetNeedFlyStarNum(int needFlyStarNum) { PlayerUtils::Save(FLYING_STARS, needFlyStarNum); }
int ModelLevelImpl::GetNeedFlyStarNum() { return PlayerUtils::GetInt(FLYING_STARS); }

// --- Other screens ---

static void leadToWeapon(WeaponId weapon, bool guided) {
    if (const Ref<ModelLevel_Gamelevel> map = ModelLevel_Gamelevel::self; map && map->node().shown()) {
        map->SetSelfValid(false);
        map->isFromLevelToWeaponUI = true;
    }
    WeaponPropertyPanel::ShowForce(EnterWeaponFrom::Normal, "", {}, guided, weapon);
}
// The page shows the hero who was won. The player's own, who may be far stronger, runs on until he chooses another.
static void leadToHero(HeroId hero, bool guided, const CallBack_Void& onClose) {
    if (ItemManager::instance->owns(hero.value))
        DataController::instance->showHero(hero);
    const auto comeBack = [onClose] {
        DataController::instance->showHero(DataController::instance->nextHero());
        onClose();
    };
    RolePropertyPanel::Show(SELECT_INDEX::UPGRADE, "", comeBack, false, guided);
}
void ModelLevelImpl::ShowPage(int pageType, bool guid, const CallBack_Void& callback, const PageTopic& param) {
    const auto note = [&](NoteUIType type, ShowReason reason = ShowReason::Game_Level) {
        NoteUpgradeUI::Show(type, type == NoteUIType::Random ? -1 : param.itemId, true, callback, reason, param.text);
    };
    switch (pageType) {
    case WeaponPage: return leadToWeapon(WeaponId(param.itemId), guid);
    case HeroUpgradePage: return leadToHero(HeroId(param.itemId), guid, callback);
    case BuyWeaponNote: return NoteBuyWeaponUI::Show(WeaponId(param.itemId), {});
    case HeroNote: return note(NoteUIType::Role);
    case WeaponNote: return note(NoteUIType::Weapon);
    case PetNote: return note(NoteUIType::Pet);
    case AnyNoteAtStart: return note(NoteUIType::Random);
    case AnyNoteAtRestart: return note(NoteUIType::Random, ShowReason::ReStart_Level);
    }
}
Ref<Node> ModelLevelImpl::AddItemModel(const Item& item, Node& parent) { return DataController::InitItemModel(item.itemId, parent); }
void ModelLevelImpl::showNoticeUIWithSingleButton(const CallBack_Void_B& callback, const std::string& message, const std::string& confirm,
                                                  const std::string& cancel, bool singleButton, int) {
    NoticeUIParam param(singleButton ? NoticePanelType::SingleButton_Close : NoticePanelType::DoubleButton, message);
    param.confirmButtonTitle = confirm;
    param.cancelButtonTitle = cancel;
    NoticeUI::Show(callback, param);
}
void ModelLevelImpl::ShowWeaponUIFromGasStation(const std::string& fromName, const CallBack_Void& callBack) {
    WeaponPropertyPanel::Show(EnterWeaponFrom::Normal, fromName, callBack, false);
}
void ModelLevelImpl::showWeaponUI(int type) { WeaponPropertyPanel::Show(EnterWeaponFrom(type), "", {}, false); }
void ModelLevelImpl::OpenWeaponEnchantUI() { WeaponPropertyPanel::Show(EnterWeaponFrom::GameLevelPanel, ModelLevel_Gamelevel::Name, {}, false); }
void ModelLevelImpl::ShowRoleLevelUpUI(const std::string& name, const CallBack_Void& onClose) {
    RolePropertyPanel::Show(SELECT_INDEX::UPGRADE, name, onClose, false, false);
}
void ModelLevelImpl::ShowTrainUI(bool isFromInGame) { GrowLineMainPanel::Show(isFromInGame, Depth::Page); }
void ModelLevelImpl::ShowPrizeCupUI() { PrizeCupMainPanel::Show(); }
void ModelLevelImpl::EnterPVE() { UIActivityTwoYears::Show(); }
void ModelLevelImpl::ShowChannelActivityUI() {
    UIChannelActivityMainPanel::Show(false);
    LogSender::SendTmpLog(-100);
}
void ModelLevelImpl::OnToolsAdd1() { ShopUI::Show("", Depth::Shop, {}); }
void ModelLevelImpl::ShowComplainUI() { UIOnlineComplain::Show(); }
void ModelLevelImpl::TryOpenDoubleGiftBoxUI() { DoubleGiftBoxManager::Instance().TryShow(GiftPushPageId::选关界面); }

// --- Videos: each brings the same, whatever the caller names ---

bool ModelLevelImpl::GetIsIos() { return DataController::IsIos(); }
bool ModelLevelImpl::GetIsCanShowAd() { return IosFreeVideoManager::IsCanShowAd(); }
void ModelLevelImpl::PlayVideo(int pos, int, int, const CallBack_Void& callBack) {
    IosFreeVideoManager::PlayVideo(pos, ItemID::Diamond, VIDEO_DIAMONDS, callBack);
}
void ModelLevelImpl::PlayAndroidVideo(int pos, int, int, const CallBack_Void_B& callBack) {
    OrrinSDKAssist::AndroidPlayVideo(pos, ItemID::Diamond, VIDEO_DIAMONDS, callBack);
}
bool ModelLevelImpl::IsCanPlayAndroidVideo() { return OrrinSDKAssist::isADVideoOpen(IosVideoType::在线奖励); }  // the map's key goes by it, too
