#include "game/run_screens/rules/PropManager.h"
#include "game/core/FileUtil.h"
#include "game/core/ItemManager.h"
#include "game/core/Limits.h"
#include "game/core/RunChoice.h"

static constexpr int USUAL_PRICE = 8, CHEAP_PRICE = 9;

const std::vector<PropShopItem> PropManager::BUILT_IN = {
    {PropShopItem::DoubleCoin, ItemID::DoubleCoin, 1, CHEAP_PRICE},
    {PropShopItem::DoubleAttack, ItemID::DoubleAttack, 1, USUAL_PRICE},
    {PropShopItem::Shield, ItemID::Shield, 1, USUAL_PRICE},
    {PropShopItem::OneHitKill, ItemID::YiJiBiSha, 1, USUAL_PRICE},
};

const char* PropManager::broken(const PropShopItem& row) {
    static constexpr Limit<PropShopItem> LIMITS[] = {{"nums", &PropShopItem::nums, 1, 10'000}, {"time", &PropShopItem::time, 0, 3600}};
    const bool isPack = row.itemId == ItemID::None;  // it sells no single prop, and keeps its place
    return isPack || ItemManager::instance->has(row.itemId) ? firstOutside(LIMITS, row) : "itemId";
}

void PropManager::Initialize() {
    if (&props.rows() == &BUILT_IN)
        createDefaultConfig();
}
void PropManager::createDefaultConfig() {
    if (FileUtil::writeConfigToFile(props.name, BUILT_IN, false))
        props.reload();
}
std::vector<Row<PropShopItem>> PropManager::getItems(int itemId) const {
    std::vector<Row<PropShopItem>> found;
    for (const PropShopItem& prop : props.rows())
        if (prop.itemId == itemId)
            found.push_back(&prop);
    return found;
}
std::vector<Row<PropShopItem>> PropManager::getItems() const {
    const std::vector<PropShopItem>& rows = props.rows();
    std::vector<Row<PropShopItem>> offer;
    for (const std::size_t row : {0, 1, RunChoice::current().kind == RunChoice::HolidayBoss ? 3 : 2})
        if (row < rows.size())
            offer.push_back(&rows[row]);
    return offer;
}
