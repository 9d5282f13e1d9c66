/*
 * Holds the packaged growth tables against the rules that read them. The first case walks through
 * star counts and through the levels of five growth values, looking for jumps, falling bonuses and
 * free steps. The second gives the player each training and VIP level in turn and asks the buffer
 * calculation whether the promised percentage really arrives. Both keep the name of the record at
 * hand in row, so that a failure says where it happened.
 */
#include "game/growth/rules/GrowLineDataManager.h"
#include "game/level_map/rules/LevelRules.h"
#include "game/run_screens/rules/BufferManager.h"
#include "game/run_screens/rules/PropShopItem.h"
#include "game/vip/rules/VipManager.h"
#include "tests/game/ContentFixture.h"

TEST_CASE_FIXTURE(Content, "the growth line goes up to its end, and the map's stars lead nearly there") {
    LevelRules levels;
    GrowLineDataManager line;
    ModelLevel_ReadDatas::Initialize();
    for (const int value : GrowLineDataManager::GrowValueIdList)
        item(value);
    item(GrowLineDataManager::RmbStarItemId);

    int before = 0;
    // Three stars for each level of the map. From six stars on, one more star may raise the train
    // level by one at most; below that, jumps are allowed.
    for (int stars = 0; stars <= 3 * ModelLevel_ReadDatas::Alldata->getLevelLength(); ++stars) {
        const int level = line.GetTrainLevelByStarNum(stars, 0);
        CHECK_MESSAGE((level == before || level == before + 1 || stars < 6), stars << " stars skip a level");
        before = level;
    }
    // After the loop this is the level for all stars of the map, two short of the 30 reached in
    // the next check.
    CHECK(before == 28);
    CHECK(line.GetTrainLevelByStarNum(129, 100) == 30);

    for (int type = 0; type < 5; ++type)
        for (int level = 0; level <= GrowLineDataManager::TRAIN_ITEM_SIZE; ++level) {
            row = textOf("value {} at level {}", type, level);
            // At level 0 this asks for level -1 too, which has to yield a row because its AddValue
            // is read below.
            const Row<GrowData_DetailConfig> now = line.GetGrowData_DetailConfig(GrowType(type), level),
                                             last = line.GetGrowData_DetailConfig(GrowType(type), level - 1);
            REQUIRE_MESSAGE(bool(now), row);
            CHECK_MESSAGE(now->coinCostNum > 0, row);
            CHECK_MESSAGE(now->AddValue >= last->AddValue, row);
            CHECK_MESSAGE(now->UnLockStarNum <= 30, row);
        }
    CHECK(!line.IsLockedGrowValue(GrowType::Score, 0));  // there is something to train from the start
    CHECK(log.lines.empty());
}

// Only whole seconds count, so that a smaller bonus would be paid for and never come.
TEST_CASE_FIXTURE(Content, "whatever promises longer props lengthens them by all that it promises") {
    const float time = PropShopItem().time;
    const auto check = [&](float percent) { CHECK_MESSAGE(BufferManager::CalcPropTime(time) == doctest::Approx(time * (1 + percent / 100)), row); };
    {
        // The manager lives only in this block, since the VIP half expects the VIP percentage
        // alone.
        GrowLineDataManager line;
        const int item = GrowLineDataManager::GrowValueIdList[int(GrowType::ItemTime)];
        own(GrowLineDataManager::RmbStarItemId, 1);
        ItemManager::instance->GetItem(GrowLineDataManager::RmbStarItemId).setCount(1000);
        for (int level = 0; level <= GrowLineDataManager::TRAIN_ITEM_SIZE; ++level) {
            row = textOf("training at level {}", level);
            // The item stands one above the training level: 0 is kept as 1, and 9 as 10.
            own(item, level + 1);
            check(float(line.GetGrowData_DetailConfig(GrowType::ItemTime, level)->AddValue));
        }
    }
    VipManager vip;
    vip.LoadConfig();
    for (int level = 1; level <= vip.getVIPLevelNumber(); ++level) {
        row = textOf("VIP level {}", level);
        // Comes before the promise is asked, which takes no level and so depends on the one owned.
        own(ItemID::VIP, level);
        const std::string promise = vip.getBuffPropTimeAdd();
        BufferManager::SetBuffer(BufferType::PROP, BufferManager::VIP, promise);
        // The next line cuts off the last character unseen: "20%" becomes 20.
        REQUIRE_MESSAGE(promise.ends_with('%'), row);
        check(floatOf(promise.substr(0, promise.size() - 1)));
    }
}
