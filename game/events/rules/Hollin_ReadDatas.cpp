#include "game/events/rules/Hollin_ReadDatas.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/NumberList.h"
#include "game/events/rules/HollinProgress.h"
#include "game/events/rules/Hollin_DatasClass.h"
#include "game/level_map/rules/LittleConfigTmp.h"
#include <algorithm>
#include <memory>

static constexpr const char *ACTIVITIES = Hollin_ReadDatas::Hollin_Activity_File, *LEVELS = Hollin_ReadDatas::Hollin_Activity_Level;
static constexpr int LAST_MISSION = 9;
template <class T> static const std::vector<T> NONE;

// --- Chance ---

int Hollin_Exclusive_Dungeons::getReward(bool firstTime) const { return firstTime || Random::current().happens(itemRate) ? itemID : -1; }
std::vector<int> Hollin_Exclusive_Reward::getExclusiveReward() const {
    std::vector<int> drops;
    for (const Group& group : rewardItems) {
        const int drawn = Random::current().range(0, 100);
        long long end = 0;
        for (std::size_t i = 0; i < group.drops.size(); ++i)
            if (drawn < (end += group.weights[i])) {
                drops.push_back(group.drops[i]);
                break;
            }
    }
    return drops;
}

// --- Reading ---

namespace {
enum Activity { DailyReward = 1, Dungeon, Mission, HappyHit };
struct Activities {
    std::vector<LittleLevelData> levels;
    std::unique_ptr<Hollin_Exclusive_Reward> reward;
    std::unique_ptr<Hollin_Exclusive_Dungeons> dungeon;
    std::unique_ptr<Hollin_Exclusive_Mission> mission;
    std::unique_ptr<Hollin_Exclusive_HappyHit> happyHit;
};
}  // namespace

// A drop with a label of its own begins a group; one whose label was there before joins the last group.
static std::unique_ptr<Hollin_Exclusive_Reward> rewardOf(const Hollin_DatasClass& row) {
    auto reward = std::make_unique<Hollin_Exclusive_Reward>(row.activityName, row.spriteName, "", row.descUp);
    const std::vector<int> drops = numbersOf(row.rewardStr, ',', 1, ACTIVITIES, row.id, "rewardStr");
    const std::vector<int> weights = numbersOf(row.rewardRateStr, ',', 0, ACTIVITIES, row.id, "rewardRateStr");
    std::size_t at = 0;
    for (const std::string_view label : Parts(row.rewardDescStr, ',')) {
        if (at >= drops.size() || at >= weights.size())
            break;
        if (reward->rewardItems.empty() || reward->description.find(label) == std::string::npos) {
            reward->description.append(reward->rewardItems.empty() ? "" : "\n").append(label);
            reward->rewardItems.emplace_back();
        }
        reward->rewardItems.back().drops.push_back(drops[at]);
        reward->rewardItems.back().weights.push_back(weights[at++]);
    }
    if (at < drops.size() || at < weights.size())
        logWarning("{}, {}: rewardStr, rewardRateStr and rewardDescStr differ in length", ACTIVITIES, row.id);
    return reward;
}

struct Hollin_ReadDatas::Inner final : TableListener {
    Table<Hollin_DatasClass> datas{ACTIVITIES, NONE<Hollin_DatasClass>, &Hollin_DatasClass::id};
    Table<LittleConfigTmp> levelRows{LEVELS, NONE<LittleConfigTmp>, &LittleConfigTmp::levelID};
    std::unique_ptr<Activities> all, before;  // those from before can be read until the next reload

    Inner() {
        datas.mayShrink = levelRows.mayShrink = true;
        datas.listeners.push_back(this);
        levelRows.listeners.push_back(this);
    }
    void reloaded(AnyTable&) override {
        if (all)
            before = std::move(all);
    }
    const Activities& read() {
        if (all)
            return *all;
        all = std::make_unique<Activities>();
        for (const LittleConfigTmp& row : levelRows.rows())
            all->levels.emplace_back().parse(row, true);
        for (const Hollin_DatasClass& row : datas.rows())
            add(row);
        return *all;
    }
    void add(const Hollin_DatasClass& row) {
        const std::vector<LittleLevelData>& levels = all->levels;
        const Row<LittleLevelData> last = levels.empty() ? nullptr : &levels.back();
        if (row.id == DailyReward)
            all->reward = rewardOf(row);
        else if (row.id == Dungeon && last)
            all->dungeon = std::make_unique<Hollin_Exclusive_Dungeons>(row.activityName, row.spriteName, row.descUp, row.descDown,
                                                                       intOf(row.rewardStr, -1), intOf(row.rewardRateStr), last);
        else if (row.id == Mission && levels.size() > 1) {
            all->mission = std::make_unique<Hollin_Exclusive_Mission>(row.activityName, row.spriteName, row.descUp);
            for (std::size_t i = 0; i + 1 < levels.size(); ++i)
                all->mission->levelData.push_back(&levels[i]);
            all->mission->rewardItem = numbersOf(row.rewardStr, ',', 1, ACTIVITIES, row.id, "rewardStr");
        } else if (row.id == HappyHit)
            all->happyHit = std::make_unique<Hollin_Exclusive_HappyHit>(row.activityName, row.spriteName, row.descUp, row.descDown);
    }
};

Hollin_ReadDatas::Hollin_ReadDatas() : inner(new Inner) {}
Hollin_ReadDatas::~Hollin_ReadDatas() { delete inner; }
void Hollin_ReadDatas::LoadConfig() {
    inner->datas.reload();
    inner->levelRows.reload();
    inner->read();
}

void Hollin_ReadDatas::changeChannelToHollin() { GameDataManager::setCurrentChannel(GameChannel::HOLLIN_SPECIAL); }
void Hollin_ReadDatas::changeActivityToChristmas() { GameDataManager::setVal(G_DataType::Activity_ID, int(ActivityIdD::Activity_Christmas)); }
void Hollin_ReadDatas::changeMissionToLast() { HollinProgress::setToday(HollinProgress::DailyMission, LAST_MISSION); }

const std::vector<LittleLevelData>& Hollin_ReadDatas::exclusiveLevelData() const { return inner->read().levels; }
Row<LittleLevelData> Hollin_ReadDatas::exclusiveLevel(LevelId level) const {
    const std::vector<LittleLevelData>& levels = inner->read().levels;
    return level.value >= 1 && level.value <= int(levels.size()) ? &levels[std::size_t(level.value - 1)] : nullptr;
}
Row<Hollin_Exclusive_Reward> Hollin_ReadDatas::hollinExclusiveReward() const { return inner->read().reward.get(); }
Row<Hollin_Exclusive_Dungeons> Hollin_ReadDatas::hollinExclusiveDungeons() const { return inner->read().dungeon.get(); }
Row<Hollin_Exclusive_Mission> Hollin_ReadDatas::hollinExclusiveMission() const { return inner->read().mission.get(); }
Row<Hollin_Exclusive_HappyHit> Hollin_ReadDatas::hollinExclusiveHappyHit() const { return inner->read().happyHit.get(); }
