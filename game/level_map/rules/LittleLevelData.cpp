/*
 * Turns a table row into a level and keeps the player's progress in it in step with the saved
 * game. parse copies the row, splits the lists of ids and, for levels of the map, ends with Init,
 * which loads the progress into mutable members. Later changes go to member and saved game
 * together. SaveState also tells the loaded tables, moves the item GameLevel on and sends an
 * event.
 */
#include "game/level_map/rules/LittleLevelData.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/level_map/rules/LittleConfigTmp.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"

// The item GameLevel counts the levels that play has opened, but no further than this.
static constexpr int LAST_COUNTED_LEVEL = 144;

// Keys of the saved game: most are numbered from 0 and scrambled, two from 1 and plain.

static constexpr const char *STATE = "LittleLevelState", *STARS = "LittleLevel_level";
// Level 1 has the number 0 here: its state stands under "LittleLevelState_0".
static std::string keyOf(std::string_view name, int level) { return textOf("{}_{}", name, level - 1); }
static std::string giftKey(int level) { return textOf("level_gift_flag_{}", level); }
static std::string rewardKey(int level, int star) { return textOf("l_r_f_s_{}_{}", level, star); }
static void save(const char* name, int level, int value) { ScrambledPreferences::Save(keyOf(name, level), value); }

std::string LittleLevelData::getKey(std::string_view name, int levelId) { return ScrambledPreferences::GetKey(keyOf(name, levelId)); }
std::string LittleLevelData::getStateKey(int levelId) { return getKey(STATE, levelId); }
std::string LittleLevelData::getStarKey(int levelId) { return getKey(STARS, levelId); }

void LittleLevelData::Init() {
    const auto saved = [&](const char* name, int otherwise = 0) { return ScrambledPreferences::GetInt(keyOf(name, id), otherwise); };
    // The default must be Close, because 0, the usual one, would make a level that was never saved
    // count as Lock.
    levelState = LockState(saved(STATE, int(LockState::Close)));
    star = saved(STARS);
    starTimes = saved("starTimes");
    failedTimes = saved("failedTimes");
    successTimes = saved("successTimes");
    failedCombo = saved("failedCombo");
    isLastFailed = saved("isLastFailed") > 0;
    hasNoteUpgrade = saved("hasNoteUpgrade") > 0;
    hasShown = ScrambledValues::GetInt(giftKey(id)) > 0;
}

// --- The row ---

static std::vector<int> idsOf(std::string_view text) {
    // An entry that intOf makes 0 or less is dropped and the later ones move up: "5,0,7" gives {5,
    // 7}.
    std::vector<int> ids;
    for (const std::string_view part : Parts(text, ','))
        if (const int id = intOf(part); id > 0)
            ids.push_back(id);
    return ids;
}
void LittleLevelData::parse(const LittleConfigTmp& row, bool isHollin) {
    id = row.levelID;
    isOfEdition = isHollin;
    bigLevelId = row.bigLevelId;
    levelName = row.levelName;
    levelDifficult = row.levelDifficult;
    spriteName = row.spriteName;
    levelcost = row.levelcost;
    levelGift = row.levelGift;
    levelOpenCondition = row.levelOpenCondition;
    minRoleLevel = row.minRoleLevel;
    minWeaponLevel = row.minWeaponLevel;
    minFailedTime = row.minFailedTime;
    minPetLevel = row.minPetLevel;
    rateToNoteAtFistTimes = row.rateToNoteAtFistTimes;
    levelConditionsIds = idsOf(row.condition);
    unDoneMissionIds = idsOf(row.missionString);
    curDropItemIds = idsOf(row.droplist);
    noticeUpgradeTypes = idsOf(row.noticeUpgradeTypes);
    levelRewardIds = {idsOf(row.star1RewardIds), idsOf(row.star2RewardIds), idsOf(row.star3RewardIds)};
    // Groups are appended, so parsing the same level again would double them without this. "5,6#7"
    // gives {{5, 6}, {7}}.
    vipRewardIds.clear();
    if (!row.vipRewardIds.empty())
        for (const std::string_view group : Parts(row.vipRewardIds, '#'))
            vipRewardIds.push_back(idsOf(group));
    // Init builds its keys from id, so the row must be copied first.
    if (!isHollin)
        Init();
}

// --- Progress ---

void LittleLevelData::SaveState(LockState state, bool sendEvent) const {
    // Winning a level that is Complete already therefore sends no second event.
    if (state == levelState)
        return;
    // Set before the calls below, so that code they reach sees the new state.
    levelState = state;
    save(STATE, id, int(state));
    if (ModelLevel_ReadDatas::present())
        ModelLevel_ReadDatas::Alldata->progressChanged();
    if (state == LockState::Open && id >= 1 && id <= LAST_COUNTED_LEVEL) {
        const int counted = ItemManager::instance->count(ItemID::GameLevel);
        // The item rises to the number of levels before this one: with 6 counted, opening level 10
        // adds 3 and makes 9. The mark is set only if an item is added, since the next change uses
        // it up.
        if (counted < id - 1 && ItemManager::instance->has(ItemID::GameLevel)) {
            PlayerUtils::Save(ModelLevel_ReadDatas::IGNORE_NEXT_COUNT, 1);  // or the change would open levels
            ItemManager::instance->AddItem(ItemID::GameLevel, id - 1 - counted);
        }
    }
    if (!sendEvent)
        return;
    LevelStatueEvent event(id, state == LockState::Complete);
    event.isLast = ModelLevel_ReadDatas::present() && id == ModelLevel_ReadDatas::Alldata->getLevelLength();
    GameEventDispatcher::dispatcherEvent(event);
}
void LittleLevelData::SaveStar(int stars) const {
    // The assignment sets the member and hands the same value to save, as in the methods below.
    if (stars > star)
        save(STARS, id, star = stars);
}
void LittleLevelData::SaveChallengeTimes(int times) const { save("starTimes", id, starTimes = times); }
void LittleLevelData::SaveSuccessTimes(int times) const {
    save("successTimes", id, successTimes = times);
    SaveIsLastFailed(false);
}
void LittleLevelData::SaveFailedTimes(int times) const {
    // Must look at isLastFailed before it is set below, or a first failure would count as a row.
    // Three failures from a fresh start give 0, 2, 3; after a win the next failure leaves the 3,
    // and the one after that makes 4.
    if (isLastFailed)
        SaveFailedComboTimes(failedCombo > 0 ? failedCombo + 1 : 2);
    save("failedTimes", id, failedTimes = times);
    SaveIsLastFailed(true);
}
void LittleLevelData::SaveFailedComboTimes(int times) const { save("failedCombo", id, failedCombo = times); }
void LittleLevelData::SaveIsLastFailed(bool failed) const { save("isLastFailed", id, isLastFailed = failed); }
void LittleLevelData::SaveHasNoteUpgrade(bool noted) const { save("hasNoteUpgrade", id, hasNoteUpgrade = noted); }
// −1 isn't above 0, so Init reads it as not shown.
void LittleLevelData::SaveHasShown(bool shown) const { ScrambledValues::Save(giftKey(id), (hasShown = shown) ? 1 : -1); }
bool LittleLevelData::HasCollectRewardForStar(int star) const { return ScrambledValues::GetInt(rewardKey(id, star)) > 0; }
void LittleLevelData::SaveCollectedRewardForStar(int star, bool collected) const { ScrambledValues::Save(rewardKey(id, star), int(collected)); }

void LittleLevelData::describe(Description<LittleLevelData>& d) {
    FIELDS(d, id, bigLevelId, levelcost, levelDifficult, levelGift, levelName, levelOpenCondition, levelState, curDropItemIds, levelConditionsIds,
           unDoneMissionIds, levelRewardIds);
}
