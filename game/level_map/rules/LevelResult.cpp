/*
 * Settles a finished level in the saved game. finish() counts the try, rates a win, keeps the
 * level's gift, opens the next level and gathers the rewards, in an order where each step relies
 * on the one before. Rewards aren't granted here: keep() puts them into PendingRewards, and the
 * number it returns is what collects them later. Gifts go the same way, but their numbers are held
 * in waitingGifts until takeGift() is called from the map.
 */
#include "game/level_map/rules/LevelResult.h"
#include "engine/base/Logging.h"
#include "game/core/Counting.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PendingRewards.h"
#include "game/events/rules/HollinProgress.h"
#include "game/events/rules/Hollin_ReadDatas.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/level_map/rules/StarRule.h"
#include "game/vip/rules/VipManager.h"
#include <algorithm>

static constexpr int ALL_STARS = 3;

// Only the Condition_Value of each condition counts here, not its type. An id without a row is
// skipped and leaves fewer thresholds.
static int starsOfRun(const LittleLevelData& level, int measure) {
    std::vector<int> thresholds;
    for (const int id : level.levelConditionsIds)
        if (const Row<LevelConditions> condition = ModelLevel_ReadDatas::Alldata->conditions.row(id))
            thresholds.push_back(condition->Condition_Value);
    return starsFor(measure, thresholds);
}
int LevelResult::keep(const std::vector<DropItem>& drops) {
    std::vector<ItemStack> items;
    for (const DropItem& drop : drops)
        items.push_back({drop.Item_ID, drop.Item_num});
    return items.empty() ? 0 : PendingRewards::add("level", items);
}
static bool openNext(const LittleLevelData& level) {
    // The next level is the one with the next id; after the last there is none. Only a level that
    // is still Close is changed, so winning level 6 again doesn't touch a level 7 that is open or
    // complete.
    const Row<LittleLevelData> next = ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(level.id + 1));
    if (!next || next->LevelStatue() != LockState::Close)
        return false;
    // Lock means that the level was reached but stars are lacking. This too counts as newly
    // reached, and refresh() in LevelStart opens it once there are enough.
    next->SaveState(LevelStart::starsMissing(*next) ? LockState::Lock : LockState::Open);
    return true;
}

// A level without a place on the map can always be played again, and each win brings all its rewards.
static bool hasPlace(const LittleLevelData& level) { return level.id >= -1; }
// Levels 0 and -1 have a place on the map, yet pay for each win, as do all levels of an edition.
bool LevelResult::paysOnce(const LittleLevelData& level) { return !level.isOfEdition && level.id > 0; }

LevelResult::Outcome LevelResult::Outcome::ofRun() {
    return {.won = GameDataManager::getVali(G_DataType::Game_Result) >= 1, .measure = GameDataManager::getVali(G_DataType::Tmp_Data1)};
}

void LevelResult::checkStar(const LittleLevelData& level, int measure) {
    stars = starsOfRun(level, measure);
    // Only the difference is added to the player's stars: 3 after an earlier 1 gains 2. It has to
    // be taken before SaveStar() replaces the old rating.
    if (!level.isOfEdition && stars > level.Star()) {
        starsGained = stars - level.Star();
        ModelLevel_Interface::AddStars(starsGained);
        level.SaveStar(stars);
    }
    // Read after the save, so for a level of the map the cell holds the best rating so far, which
    // may be more than this run's.
    GameDataManager::setVal(G_DataType::Game_Star, hasPlace(level) ? level.Star() : ALL_STARS);
}

LevelResult LevelResult::finish(const LittleLevelData& level, Outcome outcome) {
    const bool ofMap = !level.isOfEdition;
    LevelResult result;
    result.won = outcome.won;
    if (ofMap) {
        level.SaveChallengeTimes(level.ChallengeTimes() + 1);
        result.won ? level.SaveSuccessTimes(level.SuccessTimes() + 1) : level.SaveFailedTimes(level.FailedTimes() + 1);
    }
    // A lost run ends here: it has been counted, but brings no stars, rewards or gift, and opens
    // nothing.
    if (!result.won) {
        GameDataManager::setVal(G_DataType::Game_Star, 0);
        return result;
    }
    result.checkStar(level, outcome.measure);
    // Such a level is rated in full, whatever was measured, so addRewards() goes through all its
    // star rewards.
    if (!hasPlace(level))
        result.stars = ALL_STARS;
    else if (ofMap) {
        // The state Complete is what marks an earlier win, so the gift must be kept before that
        // state is saved. Otherwise no win would count as the first.
        if (level.LevelStatue() != LockState::Complete)
            keepGift(level);
        level.SaveState(LockState::Complete);
        // Comes after checkStar(), so the stars just gained already count towards what the next
        // level asks for.
        result.openedNext = openNext(level);
    }
    result.addRewards(level, paysOnce(level));
    return result;
}

// The rewards of several stars are handed out together, so an item that more than one of them brings is listed once.
static void join(std::vector<DropItem>& rewards, const DropItem& drop) {
    // Two drops of the same item, 5 and 10, become one entry of 15, which keeps the Item_Index of
    // the first.
    const auto same = std::ranges::find(rewards, drop.Item_ID, &DropItem::Item_ID);
    if (same == rewards.end())
        rewards.push_back(drop);
    else
        same->Item_num = sumWithin(same->Item_num, drop.Item_num);
}
// Marked as taken in the frame in which they start to wait for the player: no kill loses them or gives them twice.
void LevelResult::addRewards(const LittleLevelData& level, bool once) {
    // Goes up to the stars of this run, not the best ever. If star 1 was collected before and this
    // run has 3, the rewards of stars 2 and 3 are added. Star 1 stands at index 0.
    for (int star = 1; star <= stars && star <= int(level.levelRewardIds.size()); ++star) {
        if (once && level.HasCollectRewardForStar(star))
            continue;
        for (const DropItem& drop : ModelLevel_ReadDatas::Alldata->drops(level.levelRewardIds[std::size_t(star - 1)]))
            join(rewards, drop);
        if (once)
            level.SaveCollectedRewardForStar(star, true);
    }
    if (LevelStart::inDungeon(level))
        addDungeonPrize();
    // Once for all rewards, the dungeon prize included, so that a single number collects them
    // together.
    pending = keep(rewards);
}
// The first win of each day is sure to bring it.
void LevelResult::addDungeonPrize() {
    // Read before the count goes up, so that 0 still marks the first win of the day below.
    const int wins = HollinProgress::today(HollinProgress::DungeonWins);
    HollinProgress::setToday(HollinProgress::DungeonWins, sumWithin(wins, 1));
    // An item of 0 or less means that there is no prize this time.
    if (const int item = Hollin_ReadDatas::current().hollinExclusiveDungeons()->getReward(wins == 0); item > 0)
        join(rewards, {0, item, 1});
}

std::vector<DropItem> LevelResult::vipRewards(const LittleLevelData& level, int vipLevel) {
    // VIP level 1 has the group at index 0. Level 0, or one beyond the table, gets nothing.
    if (vipLevel < 1 || vipLevel > int(level.vipRewardIds.size()))
        return {};
    return ModelLevel_ReadDatas::Alldata->drops(level.vipRewardIds[std::size_t(vipLevel - 1)]);
}
void LevelResult::addVipRewards(const LittleLevelData& level) {
    // Drops that are already there show that an earlier call added them. While the player is no
    // VIP the list stays empty, so a later call can still fill it.
    if (!won || !vipDrops.empty())
        return;
    vipDrops = vipRewards(level, VipManager::instance->getVipLevel());
    vipPending = keep(vipDrops);
}

void LevelResult::keepGift(const LittleLevelData& level) {
    const Row<LevelGiftInfo> gift = ModelLevel_ReadDatas::Alldata->GetGiftInfo(level.levelGift);
    if (!gift)
        return;
    std::vector<DropItem> drops = ModelLevel_ReadDatas::Alldata->drops(gift->rewardIds);
    // What the player owns is removed before keep(), which may leave nothing and give the number
    // 0.
    if (gift->type == LevelGiftInfo::TYPE_GO_PAGE)
        std::erase_if(drops, [](const DropItem& drop) { return ItemManager::instance->owns(drop.Item_ID); });
    // A hero or weapon that the player has already still leads to its page.
    if (const int number = keep(drops); number || gift->type == LevelGiftInfo::TYPE_GO_PAGE)
        ModelLevel_ReadDatas::current().waitingGifts.push_back({level.id, number});
}
// Gives the end of the list if no gift of this level waits, so test with giftWaits() before using
// the result.
static auto giftOf(int level) { return std::ranges::find(ModelLevel_ReadDatas::current().waitingGifts, level, &ModelLevel_ReadDatas::Gift::level); }
bool LevelResult::giftWaits(LevelId level) { return giftOf(level.value) != ModelLevel_ReadDatas::current().waitingGifts.end(); }
std::string LevelResult::promiseOf(int item) {
    const DatasClass& map = *ModelLevel_ReadDatas::Alldata;
    if (ItemManager::instance->owns(item))
        return {};
    // The first level that fits decides. A level that is won counts only while its gift still
    // waits on the map; one that isn't won promises the gift for winning it.
    for (const LittleLevelData* level : map.littleDatas()) {
        const Row<LevelGiftInfo> gift = map.GetGiftInfo(level->levelGift);
        const bool won = level->LevelStatue() == LockState::Complete;
        if (!gift || (won && !giftWaits(LevelId(level->id))) || !std::ranges::count(map.drops(gift->rewardIds), item, &DropItem::Item_ID))
            continue;
        return won ? textOf("第{}关的礼物里就有，快去地图上领取！", level->id) : textOf("通过第{}关，就能免费得到！", level->id);
    }
    return {};
}
std::string LevelResult::withPromise(const std::string& description, int item, bool onLight) {
    const std::string promise = promiseOf(item);
    return promise.empty() ? description : textOf("{}\n[{}]{}[-]", description, onLight ? "2f9a1e" : "a8f07a", promise);
}
bool LevelResult::takeGift(const LittleLevelData& level) {
    if (!giftWaits(LevelId(level.id)))
        return false;
    // The number is read first, because erasing the entry makes it unreachable. It is 0 for a gift
    // that only leads to a page.
    const int number = giftOf(level.id)->pending;
    ModelLevel_ReadDatas::current().waitingGifts.erase(giftOf(level.id));
    return PendingRewards::collect(number);
}

int LevelResult::found(const DropItem& drop) {
    // Five runes have consecutive ids from FragmentStart, and the distance from it is the index of
    // the counter: FragmentStart + 2 reads counter 2. For other items this is logged and the cell
    // is read without an index.
    const int rune = drop.Item_ID - ItemID::FragmentStart;
    if (rune >= 0 && rune < 5)
        return GameDataManager::getVali(G_DataType::Collect_Fragment, rune);
    logInfo("Suipian ItemID is unSuiPian!!!");
    return GameDataManager::getVali(G_DataType::Collect_Fragment);
}
