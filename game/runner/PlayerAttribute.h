#pragma once
#include "engine/scene/Component.h"

// The counters of one run. What the display and the result screens read lies in the typed values; the
// rest are plain fields, written by the code that counts. ResetAttribute clears them when a run opens.
class PlayerAttribute : public Component {
public:
    int armor = 0;
    int ComboCount = 0, MaxComboCount = 0;  // kills in a row; the best of the run
    int WolfCount = 0, ShiguiCount = 0, ShuguaiCount = 0, FlyEnemyCount = 0, KillBossCount = 0;
    int CollectPropCount = 0;                     // dropped by the fleeing boss
    int maxStoneCount = 0;                        // lost stones that may still drop; no reset touches it
    float RealDistance = 0, MaxRealDistance = 0;  // units
    int WaveDefendCount = 0;
    float WaveDefendProgress = 0;
    int ChaseCount = 0;

    float Energy() const { return energy; }
    void SetEnergy(float value) { energy = value < 0 ? 0 : value > 100 ? 100 : value; }

    // In the typed values
    int CurCoin() const;
    void AddCoin(int count);
    float CurDistance() const;  // as shown: a twentieth of the units
    void AddDistance(float shown);
    int CollectItemCount() const;
    void AddItemCount(int count);
    int LostEnemy() const;
    void AddLostEnemy(int count);  // passed alive
    int MaxHp() const;
    int CurHp() const;
    void SetCurHp(int value);
    void SetLastTime(int seconds);  // what the countdown shows

    // Kills by the kind of enemy, 1 to 9 (LevelEnemyAttribute). The cell itself counts all.
    void AddEnemyCount(int kind, int count);
    int GetKillEnemyCount(int kind) const;
    int allKills() const;

    void ResetAttribute();
    static void describe(Description<PlayerAttribute>& d);

private:
    float energy = 100;
};
