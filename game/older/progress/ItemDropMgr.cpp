#include "game/older/progress/ItemDropMgr.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/ServerData.h"
#include "game/sdk/TarnellSDK.h"
#include <algorithm>
#include <utility>

void ItemDropMgr::LevelInit() {
    setOwnBox(1);
    instance->boxDropRate = instance->BoxDropRate;
}
bool ItemDropMgr::IsDropBox() { return float(Random::current().range(0, 100)) < instance->boxDropRate; }
int ItemDropMgr::GetBoxCount() { return ScrambledValues::GetInt("ownBox"); }
void ItemDropMgr::setOwnBox(int count) { ScrambledValues::Save("ownBox", count); }

int ItemDropMgr::indexForRoll(const std::vector<int>& weights, int roll) {
    for (std::size_t i = 0; i < weights.size(); ++i)
        if ((roll -= weights[i]) <= 0)
            return int(i);
    return 0;
}
int ItemDropMgr::GetDropItemID(const std::vector<int>& weights) {
    const int index = indexForRoll(weights, Random::current().range(1, 101));
    logDetail("targetID:{}", index);
    return index;
}
ItemStack ItemDropMgr::GetDropItem(const std::vector<int>& weights) {
    const std::vector<ItemStack>& items = ServerData::TresureBoxItemTable();
    const auto index = std::size_t(GetDropItemID(weights));
    return index < items.size() && items[index].itemId ? items[index] : ItemStack{};
}

void ItemDropMgr::OpenTresureBox(IOpenTresureBox& target) {
    const std::vector<int>& thresholds = ServerData::TresureBoxNumTable();
    const auto reached = std::ranges::find_if(thresholds, [](int most) { return most >= GetBoxCount(); });
    const std::size_t tier = reached == thresholds.end() ? 0 : std::size_t(reached - thresholds.begin());
    openTresurBoxTarget = &target;
    DropItems.clear();
    for (const auto* table : {&ServerData::TresureBoxDropTable1(), &ServerData::TresureBoxDropTable2(), &ServerData::TresureBoxDropTable3()})
        DropItems.push_back(tier < table->size() ? GetDropItem((*table)[tier]) : ItemStack{});
    waitServerCallback = false;
    target.GetItems(DropItems);
}
Routine ItemDropMgr::askServer() {
    isClientCallback = false;
    TarnellSDK::getPuzzlePieceData({this, &ItemDropMgr::ServerCallback});
    AWAIT(seconds(delayTime));
    ServerCallback(false);
}
void ItemDropMgr::ServerCallback(bool granted) {
    if (!waitServerCallback || !openTresurBoxTarget || std::exchange(isClientCallback, true))
        return;
    if (!granted)
        DropItems.back() = {};
    openTresurBoxTarget->GetItems(DropItems);
}

std::vector<float> ItemDropMgr::getLotteryProbebility() { return TarnellSDK::getLotteryProbebility(); }
int ItemDropMgr::GetNextCardDistance() {
    return Random::current().range(GameDataManager::getVali(G_DataType::Card_Min_Distance), GameDataManager::getVali(G_DataType::Card_Max_Distance));
}

void ItemDropMgr::describe(Description<ItemDropMgr>& d) { FIELDS(d, BoxDropRate, delayTime, waitServerCallback); }
