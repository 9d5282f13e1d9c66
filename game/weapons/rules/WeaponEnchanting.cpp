#include "game/weapons/rules/WeaponEnchanting.h"
#include "engine/base/Logging.h"
#include "engine/base/Vec.h"
#include "game/core/ItemManager.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "game/weapons/rules/WeaponEnchantManager.h"
#include "game/weapons/rules/WeaponInf.h"

static constexpr int DEARER_AT[] = {200, 300};                                                // values of a stage
static constexpr int COSTS[WeaponEnchanting::STAGES][3] = {{1, 2, 4}, {4, 5, 6}, {5, 8, 8}};  // below, between and above those

int WeaponEnchanting::maxOf(int stage) { return Enchant_ValueMaxList[clamp(stage, 0, STAGES - 1)]; }

int WeaponEnchanting::GetCostFragmentNum(int stage, int value) {
    return stage < 0 || stage >= STAGES ? 1 : COSTS[stage][(value >= DEARER_AT[0]) + (value >= DEARER_AT[1])];
}

int WeaponEnchanting::highestFullStage(WeaponId weapon) {
    int highest = -1, stage = 0;
    if (const Row<WeaponEnchantConfig> config = WeaponEnchantManager::instance->getConfig(weapon))
        for (const int value : WeaponEnchantInfo(*config).EnchantLevelValues) {
            if (value >= maxOf(stage))
                highest = stage;
            ++stage;
        }
    return highest;
}

bool WeaponEnchanting::addValue(WeaponEnchantInfo& info, int value) {
    const std::size_t stage = std::size_t(info.curUnLockIndex);
    const int item = info.EnchantIdList.at(stage), most = maxOf(info.curUnLockIndex);
    int& now = info.EnchantLevelValues.at(stage);
    now = min(now + value, most);
    ItemManager::instance->UpgradeItemTo(item, now + 1);
    if (now < most)
        return false;
    if (WeaponInf::present())
        WeaponInf::current().stageEnchanted(item);
    logInfo("QuickEnchant  {}", item);
    ItemManager::instance->AddItem(item, 1);
    if (stage + 1 < info.EnchantIdList.size())
        ++info.curUnLockIndex;
    info.CheckEnchantStep();
    return true;
}
