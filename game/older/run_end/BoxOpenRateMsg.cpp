#include "game/older/run_end/BoxOpenRateMsg.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "engine/scene/Description.h"

static constexpr int COINS[] = {0, 50, 100, 200, 500, 1000};  // by goods; after them come one and two of each rune

BoxOpenRateMsg::Reward BoxOpenRateMsg::getBoxReward(int goodsId) {
    if (goodsId < 0 || goodsId >= GOODS)
        return {};
    return goodsId < Box_CyanBlue ? Reward{0, COINS[goodsId]} : Reward{(goodsId - Box_CyanBlue) / 2 + 1, goodsId % 2 + 1};
}
int BoxOpenRateMsg::levelFor(int chests) const {
    for (int level = 0; level < LEVELS; ++level)
        if (BoxNumberopen[level] >= chests)
            return level;
    return -1;
}
BoxOpenRateMsg::Reward BoxOpenRateMsg::draw(int gift, int level, int roll) const {
    for (int goods = 0; goods < GOODS; ++goods)
        if ((roll -= BoxOpenRate[gift][level][goods]) < 0)
            return getBoxReward(goods);
    return {};
}
void BoxOpenRateMsg::InitDropListTable(const Json& table) {
    const auto take = [](const Json& list, int* into, int most) {
        for (int i = 0; i < min(list.size(), most); ++i)
            into[i] = list[i].integer();
    };
    take(table["level"], BoxNumberopen, LEVELS);
    for (int gift = 0; gift < GIFTS; ++gift)
        for (int level = 0; level < LEVELS; ++level) {
            const Json& rates = table[textOf("rate{}", gift + 1)][textOf("{}", level)];
            if (rates && rates.size() < GOODS)
                logInfo(" the config table  rate's length is unenough!");
            take(rates, BoxOpenRate[gift][level], GOODS);
        }
}

void BoxOpenRateMsg::describe(Description<BoxOpenRateMsg>& d) { d.plain(); }
