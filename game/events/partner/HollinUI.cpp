#include "game/events/partner/HollinUI.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/TextureWidget.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/PendingRewards.h"
#include "game/core/PlayerUtils.h"
#include "game/core/RunChoice.h"
#include "game/core/Tips.h"
#include "game/events/partner/HollinUIContext.h"
#include "game/events/rules/HollinProgress.h"
#include "game/events/rules/Hollin_ReadDatas.h"
#include "game/events/rules/WantedPet.h"
#include "game/level_map/GameLevelDescUI.h"
#include "game/level_map/LevelOverRewardUI.h"
#include "game/level_map/rules/DropItem.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/level_map/rules/ModelLevel_Game_UI_Connector.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/pets/UIPetMain.h"
#include "game/pets/eggs/OpenEggUI.h"
#include "game/pets/rules/Pet.h"
#include "game/pets/rules/PetEnums.h"
#include "game/pets/rules/PetManager.h"
#include "game/sdk/LogSender.h"
#include "game/ui/Depth.h"
#include "game/ui/UIManager.h"

static constexpr const char* LAYOUT = "screens/events/parts/partner_page";
static constexpr const char* KEY_EGG_NOTED = "note_open_egg_";
static constexpr const char* KEY_PET_EVOLVED = "2014ChristmasPetLevelUpReward";
static constexpr const char* KEY_EVOLUTION_OWED = "Hollin_Prefix_Evolution_Owed";
static constexpr int EVOLVED_WEAPON = 2;                          // of the cell Weapon_Index
static constexpr int FRAGMENTS_TO_REMIND = 3, REMINDS_AGAIN = 5;  // the latter in percent
static constexpr PayPos SPENT_AT{35};

using Data = GameDataManager;
using Entry = HollinUIContext::Entry;
static ModelLevel_Game_UI_Connector& game() { return *ModelLevel_Interface::getInterface(); }
static Hollin_ReadDatas& tables() { return Hollin_ReadDatas::current(); }
static RunChoice editionLevel(int id) { return {RunChoice::EditionLevel, LevelId(id)}; }
static bool isEditionPlayed() { return RunChoice::current().kind == RunChoice::EditionLevel; }
static int levelType() { return Data::getVali(G_DataType::Game_Level_Type); }  // for the logs
static int missionLength() { return tables().hollinExclusiveMission() ? int(tables().hollinExclusiveMission()->levelData.size()) : 0; }
static int dungeonId() { return int(tables().exclusiveLevelData().size()); }
static std::vector<DropItem> missionDrops() { return ModelLevel_ReadDatas::Alldata->drops(tables().hollinExclusiveMission()->rewardItem); }

// --- The rules of the edition's levels ---

bool HollinUI::enterExclusive(int id) {
    const auto refuse = [](void (*remedy)(bool), const char* why) {
        game().showNoticeUIWithSingleButton(remedy, why, "确 定", "", true, 0);
        return false;
    };
    if (id == dungeonId() && Data::getVali(G_DataType::Weapon_Index) < EVOLVED_WEAPON)
        return refuse(&changeToWeaponPage, "勇士，当前活动需要武器进化后才有资格挑战！大奖在里面等着你呢，先去进化吧！");
    if (id < dungeonId() && !PetManager::m_ActivePetId())
        return refuse(&changeToPetPage, "这里是精灵的乐园，只有拥有精灵的勇士才有资格入内。快去召唤一只专属精灵吧！");
    return true;
}

void HollinUI::changeToWeaponPage(bool ischange) {
    if (!ischange)
        return;
    game().showWeaponUI(1);
    GameLevelDescUI::hide();
}
void HollinUI::changeToPetPage(bool ischange) {
    if (!ischange)
        return;
    UIPetMain::Show(EnterPetFrom::ACTIVITY_LEVEL, PetId(Data::getCurrentPetId()), HeroId(Data::getCurrentRoleId()), Depth::Shop);
    GameLevelDescUI::hide();
}

void HollinUI::enterGame(int levelId) {
    if (isEditionPlayed() && levelId == dungeonId())
        completeExclusiveDungeons();
}
void HollinUI::completeExclusiveDungeons() { HollinProgress::countDungeon(); }

void HollinUI::gameOverSave(int levelId) {
    if (isEditionPlayed() && levelId < dungeonId())
        completeExclusiveMission();
}
// A new day has a new chain, to which yesterday's level doesn't count.
void HollinUI::bookKeptWin(const RunChoice& run) {
    const int next = HollinProgress::today(HollinProgress::DailyMission) + 1;
    if (run != editionLevel(next) || next >= dungeonId())
        return;
    completeExclusiveMission();
    PendingRewards::collect(std::exchange(tables().pendingChainReward, 0));
}
void HollinUI::completeExclusiveMission() {
    const int progress = HollinProgress::today(HollinProgress::DailyMission) + 1;
    HollinProgress::setToday(HollinProgress::DailyMission, progress);
    if (progress == missionLength()) {
        tables().pendingChainReward = LevelResult::keep(missionDrops());
        PlayerUtils::Save(KEY_EVOLUTION_OWED, 1);  // until the reward has been collected
    } else
        LogSender::SendTmpLog(editionLevel(progress).levelType(), progress);
}

// --- The page ---

void HollinUI::enabled() {
    ModelLevel_Gamelevel::enabled();
    const GameChannel channel = Data::getCurrentChannel();
    if (channel != GameChannel::HOLLIN && channel != GameChannel::HOLLIN_SPECIAL)
        return;
    if (!hollinUI)
        hollinUI = Templates::current().copy(LAYOUT, node())->component<HollinUIContext>();
    arrives = stale = true;
    GameEventDispatcher::addListener(this, &HollinUI::onNewDay);
}

// The page is filled once it is the top screen: what it offers by itself must not come up behind another one.
void HollinUI::frameStep(float) {
    if (!hollinUI || !stale || UIManager::instance->GetTopPanel() != &node())
        return;
    stale = false;
    if (!std::exchange(arrives, false))
        return FlushPanel();
    const bool isHollin = Data::getCurrentChannel() == GameChannel::HOLLIN_SPECIAL;
    channelOnEnable(isHollin);
    ShowPage(isHollin);
}

void HollinUI::ShowPage(bool) {
    const int last = ConstType::current().Last_Enter_Type;
    const bool isNew = ModelLevel_Interface::GetGameStars() == 0;  // he belongs on the map, where his story begins
    changeTitle(last < 0 ? !isNew && Random::current().happens(50) : last == RunChoice{RunChoice::EditionLevel}.levelType());
}

void HollinUI::changeTitle(bool isHollin) {
    hollinUI->modelLevelTitle->setActive(!isHollin);
    hollinUI->hollinActivityTitle->setActive(isHollin);
    hollinUI->hollinLevel->setActive(isHollin);
    if (isHollin)
        Check();
}

void HollinUI::channelOnEnable(bool isHollin) {
    const auto entry = [this](Entry index, bool exists) {
        hollinUI->entry(index).node().setActive(exists);
        return exists ? &hollinUI->entry(index) : nullptr;
    };
    if (const auto row = tables().hollinExclusiveReward(); ExclusiveObject* object = entry(Entry::DailyReward, bool(row)))
        object->setTexts(row->activityName, row->descUp, row->description);
    if (const auto row = tables().hollinExclusiveDungeons(); ExclusiveObject* object = entry(Entry::Dungeon, bool(row)))
        object->setTexts(row->activityName, row->descUp, row->descDown);
    if (const auto row = tables().hollinExclusiveMission(); ExclusiveObject* object = entry(Entry::Mission, bool(row)))
        object->setTexts(row->activityName, row->descUp, "");
    if (const auto row = tables().hollinExclusiveHappyHit(); ExclusiveObject* object = entry(Entry::HappyHit, bool(row)))
        object->setTexts(row->activityName, row->descUp, row->descDown);
    changeTitle(false);
    for (int i = 0; i < Entry::ENTRIES; ++i)
        hollinUI->entry(i).activityTexture->setPicture(textOf("ActivityTexture/{}{}", isHollin ? "Hollin" : "Other", i));
    FlushPanel();
}

void HollinUI::FlushPanel() {
    const int progress = HollinProgress::today(HollinProgress::DailyMission), length = missionLength();
    const bool shouldShowMissionTween = tables().pendingChainReward != 0, taken = HollinProgress::today(HollinProgress::DailyReward) == 1;
    hollinUI->entry(Entry::Mission).showState(progress < length, progress >= length && !shouldShowMissionTween);
    hollinUI->entry(Entry::Mission).setProgress(textOf("当前进度：{}/{}", progress, length));
    hollinUI->entry(Entry::DailyReward).showState(!taken, taken);
    if (shouldShowMissionTween)
        getMissionReward();
    else if (PlayerUtils::GetInt(KEY_EVOLUTION_OWED) == 1)
        checkShowEvlovePet();  // The game ended before the reward was collected. The next start has handed out its items.
}

// --- The daily gift ---

void HollinUI::OnClickDailyReward() {
    if (HollinProgress::today(HollinProgress::DailyReward) == 1) {
        constexpr const char* TAKEN = "今日的Hollin专版奖励已经领取过了";
        logInfo(TAKEN);
        return Tips::show(TAKEN);
    }
    // The reward screen keeps the drops safe from this frame on, so the day is marked now: a kill must not bring a second gift.
    HollinProgress::setToday(HollinProgress::DailyReward, 1);
    LevelOverRewardUI::Show(ModelLevel_ReadDatas::Alldata->drops(tables().hollinExclusiveReward()->getExclusiveReward()),
                            {this, &HollinUI::getDailyReward}, RewardType::TypeYarrow, true);
}
void HollinUI::getDailyReward() {
    if (HollinProgress::today(HollinProgress::DailyReward) == 1)
        hollinUI->entry(Entry::DailyReward).stamp();
}

// --- The chain of levels and the dungeon ---

void HollinUI::enterLevel(int levelId) {
    curSelectLevelId = levelId;
    GameLevelDescUI::Show(editionLevel(levelId));
}
void HollinUI::OnClickEnterMission() {
    if (const int progress = HollinProgress::today(HollinProgress::DailyMission); progress < missionLength())
        enterLevel(progress + 1);
}
void HollinUI::OnClickEnterChallengeLevel() {
    Data::setVal(G_DataType::Game_Level_Times, HollinProgress::dungeonsEver() + 1);
    enterLevel(dungeonId());
}

void HollinUI::getMissionReward() {
    LevelOverRewardUI::Show(missionDrops(), {this, &HollinUI::trueGetMissionReward}, RewardType::TypeYarrow, false,
                            std::exchange(tables().pendingChainReward, 0));
}
void HollinUI::trueGetMissionReward() {
    std::vector<ItemStack> items;
    for (const DropItem& drop : missionDrops())
        items.push_back({drop.Item_ID, drop.Item_num});
    LogSender::SendTmpLog(levelType(), missionLength(), -1, items);
    hollinUI->entry(Entry::Mission).stamp();
    checkShowEvlovePet();
}

// Once in the player's life. The gift waits until a pet is along that can take it.
void HollinUI::checkShowEvlovePet() {
    PlayerUtils::Save(KEY_EVOLUTION_OWED, 0);
    if (PlayerUtils::GetInt(KEY_PET_EVOLVED) == 0 && EvolvePet())
        PlayerUtils::Save(KEY_PET_EVOLVED, 1);
}
bool HollinUI::EvolvePet() {
    const Row<Pet> pet = PetManager::getPet(PetId(Data::getCurrentPetId()));
    if (!pet)
        return false;
    const int level = pet->m_Level();
    const bool full = level >= pet->MaxLevel();
    if (full)
        Tips::show("您的宠物已满级！");
    const Row<EvolveInfo> stage = full ? nullptr : PetManager::getEvolutionData(pet->id(), level);
    if (!stage)
        return false;
    LogSender::SaveIntentPayInfo(PayReason::Upgrade_Role, pet->m_PetId, stage->evolveLevel - 1, level, SPENT_AT, "3");
    PetManager::EvolvePet(pet->id());
    Tips::show("你的宠物成功进化！");
    LogSender::SendTmpLog(levelType(), 0, pet->m_PetId);
    return true;
}

// --- Eggs ---

void HollinUI::OnClickDropEgg() { OpenEggUI::Show(WantedPet::eggFor(WantedPet::choose())); }

bool HollinUI::HasNoteOpenEgg() { return PlayerUtils::GetInt(KEY_EGG_NOTED) > 0; }

// Reminds the player of a pet of which he has some fragments.
void HollinUI::Check() {
    std::vector<PetId> begun = WantedPet::missing();
    std::erase_if(begun, [](PetId pet) { return ItemManager::instance->count(WantedPet::eggFor(pet).fragmentId) < FRAGMENTS_TO_REMIND; });
    if (begun.empty() || (HasNoteOpenEgg() && !Random::current().happens(REMINDS_AGAIN)))
        return;
    PlayerUtils::Save(KEY_EGG_NOTED, 1);
    param = WantedPet::eggFor(Random::current().pick(begun));
    if (param.fragmentCout < 1)
        return;
    const std::string& name = ItemManager::instance->GetItem(param.requireItemId).name;
    game().showNoticeUIWithSingleButton({this, &HollinUI::OnOpenEggConfirmResult},
                                        textOf("还差{}个碎片，即可获得{}，快来奇迹探险，必得碎片！", param.fragmentCout, name), "奇迹探险", "", false,
                                        0);
}
void HollinUI::OnOpenEggConfirmResult(bool result) {
    if (result)
        OpenEggUI::Show(param);
}

void HollinUI::describe(Description<HollinUI>& d) {
    MESSAGES(d, OpenNormal, OpenHollin, OnClickDailyReward, OnClickEnterMission, OnClickEnterChallengeLevel, OnClickDropEgg);
}
