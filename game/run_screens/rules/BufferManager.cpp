#include "game/run_screens/rules/BufferManager.h"
#include "engine/base/Text.h"
#include "game/core/Counting.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include <cmath>

static bool known(BufferType type) { return type >= BufferType::SCORE && type < BufferType::COUNT; }

void BufferManager::SetBuffer(BufferType type, int source, float rate, float num) {
    if (!known(type))
        return;
    std::vector<Bonus>& bonuses = current().items[int(type)];
    std::erase_if(bonuses, [=](const Bonus& bonus) { return bonus.source == source; });
    bonuses.push_back({source, rate, num});
}
void BufferManager::SetBuffer(BufferType type, int source, std::string_view bonus) {
    if (bonus.ends_with('%'))
        SetBuffer(type, source, floatOf(bonus.substr(0, bonus.size() - 1)) / 100, 0);
    else
        SetBuffer(type, source, 0, floatOf(bonus));
}
void BufferManager::ResetBuffer() {
    for (std::vector<Bonus>& bonuses : current().items)
        bonuses.clear();
}
void BufferManager::ResetBuffer(BufferType type) {
    if (known(type))
        current().items[int(type)].clear();
}

// Amounts first, then shares of the sum; the growth line adds its share of the plain value.
float BufferManager::with(BufferType type, float value, float (GrowLineDataManager::*growth)() const) {
    float sum = value, rates = 1;
    for (const Bonus& bonus : current().items[int(type)]) {
        sum += bonus.num;
        rates += bonus.rate;
    }
    const float grown = GrowLineDataManager::present() ? (GrowLineDataManager::current().*growth)() : 0;
    return sum * rates + grown * value;
}
float BufferManager::CalcScore(float score) { return with(BufferType::SCORE, score, &GrowLineDataManager::GetScoreAddRate); }
int BufferManager::CalcCoin(int coins) { return withinInt((long long)with(BufferType::COIN, float(coins), &GrowLineDataManager::GetCoinAddRate)); }
float BufferManager::CalcPropTime(float seconds) { return std::trunc(with(BufferType::PROP, seconds, &GrowLineDataManager::GetItemTimeAddRate)); }
