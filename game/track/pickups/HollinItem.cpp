#include "game/track/pickups/HollinItem.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/basics/RunLevel.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/RunChoice.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/track/pickups/LostItem.h"
#include "game/track/records/SavedTriple.h"

static constexpr const char* SCHEDULE_KEY = "HollinItem";
static constexpr int LEVEL = 10;

DropSchedule HollinItem::ReadStoneData() {
    const auto [last, interval, found] = SavedTriple::read(SCHEDULE_KEY);
    return {last, interval, found};
}
void HollinItem::SaveStoneData(int last, int interval, int found) { SavedTriple{last, interval, found}.save(SCHEDULE_KEY); }

// Both partner editions have the dungeon and promise its finds.
bool HollinItem::placesHere() const {
    const bool partner = GameConfig::IsYarrowVersion() || GameDataManager::getCurrentChannel() == GameChannel::HOLLIN_SPECIAL;
    return partner && RunChoice::current().kind == RunChoice::EditionLevel && RunLevel::self && RunLevel::self->levelId == LEVEL
           && ObjectPool::self->Getprogress() == 1;
}

void HollinItem::enabled() {
    if (!placesHere())
        return;
    DropSchedule schedule = ReadStoneData();
    if (schedule.isDue(GameDataManager::getVali(G_DataType::Game_Level_Times), YarrowStoneData, maxCount))
        CreateLostItem(LostItem::EDITION_FIND);
    else if (const LevelAttribute* level = RunLevel::self->GetLevelAttribute())
        if (Random::current().happens(level->lostRandom) && !level->lostType.empty())
            CreateLostItem(Random::current().pick(level->lostType));
    SaveStoneData(schedule.last, schedule.interval, schedule.found);
}

void HollinItem::CreateLostItem(int lostType) {
    const std::string_view name = LostItem::nameOf(lostType);
    if (name.empty())
        return;
    lostItem = ObjectPool::self->getObject(name);
    if (!lostItem)
        return;
    lostItem->setWorldPosition(node().worldPosition());
    lostItem->setWorldTurn(node().worldTurn());
    lostItem->setActive(true);
}
void HollinItem::disabled() {
    if (lostItem && ObjectPool::self)
        ObjectPool::self->addObject(*lostItem);
    lostItem = nullptr;
}
void HollinItem::describe(Description<HollinItem>& d) {
    d.field("interval", &HollinItem::YarrowStoneData);
    FIELDS(d, maxCount);
}
