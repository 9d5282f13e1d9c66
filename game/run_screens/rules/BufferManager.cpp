#include "game/run_screens/rules/BufferManager.h"
#include "engine/base/Text.h"
#include "game/core/Counting.h"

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
float BufferManager::with(BufferType type, float value, float growth) {
    float sum = value, rates = 1;
    for (const Bonus& bonus : current().items[int(type)]) {
        sum += bonus.num;
        rates += bonus.rate;
    }
    return sum * rates + growth * value;
}
float BufferManager::CalcScore(float score) { return with(BufferType::SCORE, score, 0); }
int BufferManager::CalcCoin(int coins) { return withinInt((long long)with(BufferType::COIN, float(coins), 0)); }
float BufferManager::CalcPropTime(float seconds) { return float(int(with(BufferType::PROP, seconds, 0))); }
