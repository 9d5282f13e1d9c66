#include "game/facade/DataController.h"
#include "engine/base/Clock.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/Preferences.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Label.h"
#include "game/ads/OrrinSDKAssist.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/MD5Code.h"
#include "game/core/PaidDay.h"
#include "game/core/PayConfigManager.h"
#include "game/core/PendingRewards.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Tips.h"
#include "game/events/login/Online_Reward_Mananger.h"
#include "game/events/rules/SevenDayLoginManager.h"
#include "game/events/rules/UIDataSever.h"
#include "game/facade/GameConst.h"
#include "game/facade/UnsettledRun.h"
#include "game/heroes/rules/ChosenHero.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/pets/rules/PetManager.h"
#include "game/run_screens/rules/BufferManager.h"
#include "game/run_screens/rules/PropManager.h"
#include "game/sdk/RankManager.h"
#include "game/sdk/ServerData.h"
#include "game/sdk/ServiceBridge.h"
#include "game/sdk/StepLoggers.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/NoticeManager.h"
#include "game/shop/rules/SessionDiscount.h"
#include "game/title/SelectModePanel.h"
#include "game/vip/rules/VipManager.h"
#include "game/weapons/rules/SkillConfig.h"
#include "game/weapons/rules/WeaponConfig.h"
#include <algorithm>

static constexpr float FIRST_SUGGESTION = 1;                             // seconds after the start
static constexpr const char* WEAPONS_REPAIRED = "datacontroller_times";  // saved
static constexpr int VIP_DAYS = 6;                                       // after the day of the purchase
static constexpr const char* GIFTS_OF_WEEK = "vip_gifts_of_week";        // saved
static constexpr ItemStack VIP_GIFT[] = {{ItemID::Diamond, 100}, {ItemID::Shield, 5}, {ItemID::DoubleAttack, 5}};

Ref<DataController> DataController::instance;
bool DataController::s_Is_LoginSuccess() { return instance && instance->loggedIn; }

// --- The start ---

void DataController::created() {
    instance = this;
    day = Clock::now().date().ticks;
    StepLoggerManager::SendStep(1);
    CheckIsHairtailScreen();
}
void DataController::CheckIsHairtailScreen() {
    if (!Screen::present())
        return;
    const int width = Screen::current().width(), height = Screen::current().height();
    Is_HairtailScreen = width == 2 * height || height == 2 * width;
}

void DataController::started() {
    GameEventDispatcher::addListener(this, &DataController::OnItemCountChangeEvent);
    GameEventDispatcher::addListener(this, &DataController::OnItemUpgradeEvent);
    GameEventDispatcher::addListener(this, &DataController::onPetChange);
    if (TarnellSDK::instance)
        TarnellSDK::instance->OnChannelLoginListener.add(this, &DataController::OnLogin);
    readyCatalogues();
    chooseHero(ChosenHero::kept());
    after(FIRST_SUGGESTION, &DataController::CheckWeaponInfo);
    SessionDiscount::reset();
    FixData();
    UnsettledRun::bookKeptWin();
    UIDataSever::initData({}, testData);
    OrrinSDKAssist::InitSDK();
}
// Heroes before weapons before levels: each asks those before it.
void DataController::readyCatalogues() {
    PayConfigManager::Initialize();
    RoleConfig::Initialize();
    WeaponConfig::Initialize();
    ModelLevel_ReadDatas::Initialize();
    NoticeManager::Initialize();
    PropManager::getInstance().Initialize();
    SkillConfig::current().Initialize();
    PetManager::Initialize();
}
void DataController::OnLogin(bool isSuccess) {
    loggedIn = isSuccess;
    if (isSuccess && SelectModePanel::instance)
        SelectModePanel::instance->CheckLoginBtn();
}

void DataController::FixData() {
    constexpr int TOP_LEVEL = 5;
    if (PlayerUtils::GetInt(WEAPONS_REPAIRED) > 0)
        return;
    for (int id = ItemID::Role1; id <= ItemID::Role5; ++id) {
        if (RoleConfig::getRoleWeaponIndex(HeroId(id)) < 2)
            continue;
        const int first = RoleConfig::getRoleShownConfig(HeroId(id)).startWeaponId;
        if (!ItemManager::instance->owns(first))
            ItemManager::instance->SetItemCount(first, 1);
        ItemManager::instance->UpgradeItemTo(first, TOP_LEVEL);
    }
    PlayerUtils::Save(WEAPONS_REPAIRED, 1);
}

// --- A run ---

void DataController::chooseHero(HeroId hero) {
    showHero(hero);
    ChosenHero::keep(hero);
    if (GameDataManager::status() != GameStatus::Menu)
        return;
    InitUserData(ChosenHero::kept());
    GameEventDispatcher::dispatcherEvent(HeroChosenEvent());
}
void DataController::showHero(HeroId hero) {
    if (!RoleConfig::isHero(hero))
        return logWarning("no hero has the id {}", hero.value);
    CurSelectRoleIdInUI = hero.value;
}
HeroId DataController::nextHero() const {
    const HeroId shown(CurSelectRoleIdInUI);
    return RoleConfig::owns(shown) ? ChosenHero::kept() : shown;
}

// What the escorted bus can take, in this run and after a revival in it.
static void setBusHealth() {
    const bool armoured = ItemManager::instance->owns(ItemID::Car);
    GameDataManager::setVal(G_DataType::Car_Blood, armoured ? GameConst::Car_Max_Blood : GameConst::Car_Min_Blood);
}
void DataController::InitUserData(HeroId selectRole) {
    using Data = GameDataManager;
    const HeroId hero = selectRole ? selectRole : HeroId(Data::getCurrentRoleId());
    const Row<RoleLevelProperty> level = RoleConfig::getRoleLevelInfo(hero);
    Data::setVal(G_DataType::Role_Id, hero.value);
    Data::setVal(G_DataType::Health_Max, level ? level->lifeLevel : 1);
    Data::setVal(G_DataType::Pet_ID, PetManager::m_ActivePetId().value);
    Data::setVal(G_DataType::Role_Attack, level ? level->attack : 0);
    Data::setVal(G_DataType::Role_Defense, level ? level->defense : 0);
    setBusHealth();

    BufferManager::ResetBuffer();
    InitWeaponData(hero);
    CalcVIPBuffer();
}
void DataController::InitWeaponData(HeroId hero) {
    using Data = GameDataManager;
    const WeaponId weapon = RoleConfig::getRoleWeaponId(hero);
    const int index = RoleConfig::getRoleWeaponIndex(hero);
    const WeaponId carried = index < 1 ? WeaponId() : weapon;
    const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(weapon);
    Data::setVal(G_DataType::Weapon_Id, carried.value);
    Data::setVal(G_DataType::Weapon_Index, index);
    Data::setVal(G_DataType::Weapon_Attack, level ? level->attackAdd : 0);
    Data::setVal(G_DataType::Weapon_Attack_Range, level ? level->powerAdd : 0);
    WeaponConfig::CalcBuffer(carried);
}
// A weapon that the current hero gets or improves counts at once, wherever that happens.
static void followWeapon(int itemId) {
    const HeroId hero(GameDataManager::getCurrentRoleId());
    if (ItemManager::instance->isA(itemId, "weapon") && WeaponConfig::isWeaponOwnerTo(WeaponId(itemId), hero))
        DataController::InitWeaponData(hero);
}
void DataController::OnItemUpgradeEvent(ItemUpgradeEvent& event) { followWeapon(event.itemId); }
// So does a pet. In a run or a battle, its buttons decide.
void DataController::onPetChange(PetEquipeStatusChangeEvent&) {
    if (GameDataManager::status() == GameStatus::Menu)
        GameDataManager::setVal(G_DataType::Pet_ID, PetManager::m_ActivePetId().value);
}
void DataController::CalcVIPBuffer() {
    const VipManager& vip = VipManager::current();
    BufferManager::SetBuffer(BufferType::SCORE, BufferManager::VIP, vip.getBuffScoreAdd());
    BufferManager::SetBuffer(BufferType::COIN, BufferManager::VIP, vip.getBuffCoinAdd());
    BufferManager::SetBuffer(BufferType::PROP, BufferManager::VIP, vip.getBuffPropTimeAdd());
}
void DataController::KeepGameData() {
    if (!keptRun)
        keptRun = PendingRewards::add("run", UnsettledRun::findings());
    UnsettledRun::settle();
}
void DataController::SaveGameData() {
    KeepGameData();
    PendingRewards::collect(std::exchange(keptRun, 0));
    if (RankManager::instance)
        RankManager::instance->SaveDistance(int(GameDataManager::getValf(G_DataType::Distance_Highest)));
}

Ref<Node> DataController::InitItemModel(int itemId, Node& parent) {
    if (ItemManager::instance->isA(itemId, "weapon"))
        return RoleModelManager::instance->loadWeaponModel(WeaponId(itemId), parent);
    if (ItemManager::instance->isA(itemId, "role"))
        return RoleModelManager::instance->loadRoleModel(HeroId(itemId), parent).prefab;
    return {};
}

// --- VIP: the date is written 2024-3-5 ---

static std::string dateText(DateTime day) { return textOf("{}-{}-{}", day.year(), day.month(), day.day()); }

std::string DataController::getVipKey(const std::string& tag) { return MD5Code::Decode("vip_key_for_game_" + tag); }
static void saveVipDay(DateTime day) { ScrambledValues::Save(DataController::getVipKey("data"), dateText(day)); }
void DataController::saveVip(const char* flag) {
    saveVipDay(PaidDay::today());
    ScrambledValues::Save(GIFTS_OF_WEEK, 0);
    ScrambledValues::Save(getVipKey("flag"), std::string(flag));
}
// The first day of the week; 0 ticks: none was saved.
static DateTime vipDay() {
    DateTime day;
    DateTime::read(ScrambledValues::GetString(DataController::getVipKey("data")), day);
    PaidDay::begins(day);
    return day;
}
int DataController::getVIPDaysRemain() const {
    const DateTime first = vipDay();
    if (ScrambledValues::GetString(getVipKey("flag")) == FORGOTTEN || first == DateTime())
        return -1;
    const long long gone = (Clock::now().date().ticks - first.date().ticks) / DateTime::DAY;
    return int(std::min<long long>(VIP_DAYS - gone, VIP_DAYS));
}
bool DataController::tryGiveReward() {
    if (getVIPDaysRemain() < 0)
        return false;
    saveVipDay(vipDay());  // what was bought while the clock was behind may begin only today
    const std::string key = getVipKey("last_reward_day"), today = dateText(Clock::now());
    // The week has a gift for each of its days. So a clock that was wrong costs none of them, and a clock that is turned
    // brings no more.
    const int gifts = ScrambledValues::GetInt(GIFTS_OF_WEEK);
    if (ScrambledValues::GetString(key) == today || gifts > VIP_DAYS) {
        logInfo("give reward failed");
        return false;
    }
    for (const ItemStack& gift : VIP_GIFT)
        ItemManager::instance->AddItem(gift.itemId, gift.count);
    Tips::show("特权用户每日领取钻石x100,护盾x5,双倍攻击x5");
    ScrambledValues::Save(key, today);
    ScrambledValues::Save(GIFTS_OF_WEEK, gifts + 1);
    addGetRewardTimes();
    return true;
}
void DataController::addGetRewardTimes() { ScrambledValues::Save("v_r_t_", getRewardTimes() + 1); }
int DataController::getRewardTimes() const { return ScrambledValues::GetInt("v_r_t_"); }

// --- Counters ---

// The date is kept as yyyymmdd. Older versions kept only the day of the month, which counts as a day of this month.
static int dateNumber(DateTime day) { return (day.year() * 100 + day.month()) * 100 + day.day(); }
static bool isToday(int saved) {
    const DateTime now = Clock::now();
    return saved == dateNumber(now) || saved == now.day();
}
void DataController::AddTimesForDay(int type) {
    ScrambledValues::Save(textOf("d_r_c_{}", type), getTimesForDay(type) + 1);
    ScrambledValues::Save(textOf("d_r_c_d_{}", type), dateNumber(Clock::now()));
}
int DataController::getTimesForDay(int type) {
    return isToday(ScrambledValues::GetInt(textOf("d_r_c_d_{}", type))) ? ScrambledValues::GetInt(textOf("d_r_c_{}", type)) : 0;
}
int DataController::getValuei(const std::string& key) { return intOf(Preferences::current().getText(key)); }
void DataController::setValue(const std::string& key, int value) { Preferences::current().setText(key, textOf("{}", value)); }
void DataController::addValue(const std::string& key, int value) { setValue(key, getValuei(key) + value); }

void DataController::saveData(const std::string& key, const std::string& value) { ScrambledPreferences::Save(key, value); }
std::string DataController::getString(const std::string& key) { return ScrambledPreferences::GetString(key); }
int DataController::getInt(const std::string& key) { return ScrambledPreferences::GetInt(key, -1); }
float DataController::getFloat(const std::string& key) { return ScrambledPreferences::GetFloat(key, -1); }

// Writing in the middle of a frame would split its transaction, so the write waits for the next frame's start.
void DataController::Save() { saveWanted = true; }
void DataController::inputStep() {
    if (std::exchange(saveWanted, false))
        Preferences::current().secure();
    if (const long long today = Clock::now().date().ticks; std::exchange(day, today) != today)
        beginDay();
    if (giftWaits && GameDataManager::status() == GameStatus::Menu) {
        giftWaits = false;
        tryGiveReward();
    }
}
// What the start of the program and the title do for the day, for whoever leaves the game open over night. Open screens follow
// what it saves.
void DataController::beginDay() {
    PaidDay::noteToday();
    GameDataManager::setVal(G_DataType::Activity_ID, GameDataManager::getActivityId());
    Online_Reward_Mananger::startFirstWait();
    if (SevenDayLoginManager::instance)
        SevenDayLoginManager::instance->ResetData();
    giftWaits = true;
    GameEventDispatcher::dispatcherEvent(NewDayEvent());
}

// --- Upgraded items: "102,100,101", the newest last ---

static constexpr std::string_view PETS = "QUICKUPGRADE_PET";

static std::string_view listOf(DealReason reason, int itemId, int toLevel) {
    const ItemManager& items = ItemManager::current();
    const bool hero = items.isA(itemId, "role");
    if (reason == DealReason::QuickEnchant)
        return hero ? "QUICKENCHANT_ROLE" : items.isA(itemId, "enchant") ? "QUICKENCHANT_WEAPON" : "";
    if (reason == DealReason::QuickUpgrade)
        return hero ? "QUICKUPGRADE_ROLE" : items.isA(itemId, "weapon") ? "QUICKUPGRADE_WEAPON" : items.isA(itemId, "pet") ? PETS : "";
    if (reason == DealReason::Upgrade)
        return !hero ? "" : toLevel == 5 ? "UPGRADE_ROLE_5" : toLevel == 4 ? "UPGRADE_ROLE_4" : "";
    logError("reason  :{}", reason == DealReason::Unlock ? "Unlock" : "Other");
    return "";
}
void DataController::SaveUpgradeItemId(DealReason reason, int itemId, int toLevel) {
    if (IsIos())
        return;
    const std::string_view key = listOf(reason, itemId, toLevel);
    if (key.empty())
        return;
    const std::string before = PlayerUtils::GetString(key), id = textOf("{}", itemId);
    std::string list;
    for (const std::string_view entry : Parts(before, ','))
        if (!entry.empty() && !(key == PETS && entry == id))
            list.append(entry).append(",");
    PlayerUtils::Save(key, list + id);
}
std::vector<int> DataController::GetUpgradeItemId(const std::string& key, int count, UIItemType itemType, DealReason reason, int toLevel) {
    const std::string list = PlayerUtils::GetString(key);
    if (list.empty()) {
        logError("为空则表示出错，无存储的数据");
        return {};
    }
    const bool enchanted = reason == DealReason::QuickEnchant;
    if (!(enchanted && itemType != UIItemType::PET) && reason != DealReason::QuickUpgrade && reason != DealReason::Upgrade)
        return {};
    std::vector<int> ids, chosen;
    for (const std::string_view entry : Parts(list, ','))
        if (const int id = intOf(entry, -1); id >= 0)
            ids.push_back(id);
    if (!(enchanted && itemType == UIItemType::WEAPON))
        std::ranges::reverse(ids);  // the newest first
    for (const int id : ids) {
        if (ItemManager::instance->level(id) < toLevel)
            chosen.push_back(id);
        if (int(chosen.size()) >= count)
            break;
    }
    return chosen;
}

// --- Editions and prices ---

bool DataController::IsIos() { return Platform::isIos(); }
bool DataController::IsQuarleChannel() { return TarnellSDK::IsQuarleChannel(); }
bool DataController::GetBoolParam(const std::string& key, bool defaultVal) { return ServerData::GetBoolParam(key, defaultVal); }
bool DataController::isYunYingShang() { return TarnellSDK::isOperators(); }
bool DataController::IsShowCodeBtn() { return ServerData::GetIntParam("showCDKey", 0) == 1; }
void DataController::TryShowPaymentNote(const Ref<Label>& label, float price, int type) const {
    if (!label)
        return;
    const bool shown = price > 0 && showAnnotate;
    label->node().setActive(shown);
    if (shown && (type == 2 || type == 3))
        label->setText(textOf("{}{}", price, type == 2 ? "钻石" : "金币"));
}

// --- Atlases ---

static std::vector<std::string> packagedAtlases() {
    std::vector<std::string> names;
    for (const std::string& file : Files::current().list("art/pictures"))
        if (file.ends_with(".json"))
            names.push_back(file.substr(0, file.rfind('.')));
    return names;
}
std::string DataController::GetAtlasByName(const std::string& spName) {
    if (spName.empty()) {
        logError("图片名称不能为空字符 /");
        return "";
    }
    if (instance->AllAtlas.empty())
        instance->AllAtlas = packagedAtlases();
    for (const std::string& atlas : instance->AllAtlas)
        if (Atlases::present() && std::ranges::binary_search(Atlases::current().names(atlas), spName))
            return atlas;
    logError("所有图集中均没有该图片{}", spName);
    return "";
}

// --- The hero to suggest ---

void DataController::OnItemCountChangeEvent(ItemCountChangeEvent& event) {
    const bool weapon = ItemManager::instance->isA(event.itemId, "weapon");
    if (weapon)
        WeaponConfig::checkWeapon(WeaponId(event.itemId));
    followWeapon(event.itemId);
    if (event.itemId == ItemID::Car)
        setBusHealth();
    if (event.itemId == CurSelectRoleIdInUI && !event.isConsume)
        chooseHero(HeroId(event.itemId));  // the player has looked at him and now bought him
    if (weapon || ItemManager::instance->isA(event.itemId, "role"))
        CheckWeaponInfo();
}
void DataController::CheckWeaponInfo() {
    std::vector<int> weapons;
    for (int i = 0; i < RoleConfig::RoleCount(); ++i)
        if (const HeroId hero = idOf(HeroIndex(i)); !ItemManager::instance->owns(hero.value) && RoleConfig::IsRoleHasWeapon(hero))
            weapons.push_back(RoleConfig::getRoleShownConfig(hero).startWeaponId);
    if (std::ranges::count(weapons, noteWeaponId))
        return;  // what was suggested still holds
    const int pick = weapons.empty() ? -1 : Random::current().pick(weapons);
    if (pick == noteWeaponId)
        return;
    noteWeaponId = pick < 1 ? -1 : pick;
    GameEventDispatcher::dispatcherEvent(NoteUnlockRoleStateEvent(pick > 0));
}

void DataController::describe(Description<DataController>& d) { FIELDS(d, testData, AllAtlas); }
