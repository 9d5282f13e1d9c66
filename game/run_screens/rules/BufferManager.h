#pragma once
#include "engine/base/Current.h"
#include <map>
#include <string>
class GrowLineDataManager;

enum class BufferType { NONE = -1, SCORE, COIN, PROP, COUNT = 10 };

// The bonuses of one kind, by their source. A source is in both maps or in neither.
struct BufferItem {
    std::map<int, float> rates, nums;
};

// The bonuses of a run: more score, more coins, props that last longer. Each source (the weapon, the VIP
// level) sets its own share without touching the others. The growth line's shares come on top.
//
//     BufferManager::SetBuffer(BufferType::COIN, BufferManager::VIP, 0.12f, 0);      // 12 % more
//     BufferManager::CalcCoin(100)
class BufferManager : public Current<BufferManager> {
public:
    static constexpr int WEAPON = 1100, VIP = 803;  // sources

    static void SetBuffer(BufferType type, int source, float rate, float num);   // adds `num`, and the share `rate`: 0.1 is a tenth more
    static void SetBuffer(BufferType type, int source, std::string_view bonus);  // "12%" or "5"; anything else is no bonus
    static void ResetBuffer();                                                   // before a run's bonuses are set anew
    static void ResetBuffer(BufferType type);

    // Adds the amounts first, then the shares of the sum. With `add` false it subtracts both; shares of 1 or more leave 0.
    static float CalcResult(const BufferItem& item, bool add, float value);
    static float CalcScore(float score);
    static int CalcCoin(int coins);
    static float CalcPropTime(float seconds);  // whole seconds
private:
    static float with(BufferType type, float value, float (GrowLineDataManager::*growth)() const);
    BufferItem items[int(BufferType::COUNT)];
};
