#include "game/run_screens/rules/BufferManager.h"
#include "engine/base/Text.h"
#include "game/core/Counting.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include <cmath>

static bool known(BufferType type) { return type >= BufferType::SCORE && type < BufferType::COUNT; }

void BufferManager::SetBuffer(BufferType type, int source, float rate, float num) {
    if (!known(type))
        return;
    BufferItem& item = current().items[int(type)];
    item.rates[source] = rate;
    item.nums[source] = num;
}
void BufferManager::SetBuffer(BufferType type, int source, std::string_view bonus) {
    if (bonus.ends_with('%'))
        SetBuffer(type, source, floatOf(bonus.substr(0, bonus.size() - 1)) / 100, 0);
    else
        SetBuffer(type, source, 0, floatOf(bonus));
}
void BufferManager::ResetBuffer() {
    for (BufferItem& item : current().items)
        item = {};
}
void BufferManager::ResetBuffer(BufferType type) {
    if (known(type))
        current().items[int(type)] = {};
}

float BufferManager::CalcResult(const BufferItem& item, bool add, float value) {
    float shares = 0;
    for (const auto& [source, num] : item.nums)
        value += add ? num : -num;
    for (const auto& [source, rate] : item.rates)
        shares += rate;
    return add ? value * (1 + shares) : shares >= 1 ? 0 : value * (1 - shares);
}
// The growth line's share is that of the value without other bonuses.
float BufferManager::with(BufferType type, float value, float (GrowLineDataManager::*growth)() const) {
    const float grown = GrowLineDataManager::present() ? (GrowLineDataManager::current().*growth)() : 0;
    return CalcResult(current().items[int(type)], true, value) + grown * value;
}
float BufferManager::CalcScore(float score) { return with(BufferType::SCORE, score, &GrowLineDataManager::GetScoreAddRate); }
int BufferManager::CalcCoin(int coins) { return withinInt((long long)with(BufferType::COIN, float(coins), &GrowLineDataManager::GetCoinAddRate)); }
float BufferManager::CalcPropTime(float seconds) { return std::trunc(with(BufferType::PROP, seconds, &GrowLineDataManager::GetItemTimeAddRate)); }
