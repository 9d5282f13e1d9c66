#pragma once
#include "engine/scene/Component.h"
#include "game/basics/LevelAttribute.h"

// What the hero, the enemies and the things of the road ask of the level that is run. `LevelManager` is all of it, and directs
// it. The endless run has no record: all tests answer no.
class RunLevel : public Component {
public:
    static Ref<RunLevel> self;  // the same object as LevelManager::self

    int levelId = -1;                                     // from 0; −1 the endless run, −15 the holiday boss
    bool isPetTutorial = false, isSkillTutorial = false;  // set for each level; the pickup that teaches it clears it
    std::vector<float> waveStopDistance;                  // between wave stops; 0 until the road has laid them
    bool isCompleted = false;                             // the goal is reached; the way to the door remains

    const LevelAttribute* GetLevelAttribute() const { return attribute; }  // null in the endless run
    bool IsEnemyRoadTouchMode() const { return touchMode; }
    bool IsCompleted() const { return isCompleted; }
    void StartCountdown() { startCountdown = true; }
    virtual void Revive() = 0;  // the hero is back on his feet: his time goes on

    bool is(LevelType type) const { return attribute && attribute->levelType == type; }
    bool IsCollectionLevel() const { return is(Type_Collection); }
    bool IsDefendLevel() const { return is(Type_Defend); }
    bool IsRunAfterLevel() const { return is(Type_RunAfter); }
    bool IsProtectedLevel() const { return is(Type_Protected); }
    bool IsStoneDefendLevel() const { return is(Type_StoneDefend); }
    bool IsWaveDefendLevel() const { return is(Type_WaveDefend); }
    bool IsQTEBossLevel() const { return is(Type_BossQTE); }
    bool IsRewardLevel() const { return is(Type_Reward); }
    bool IsSpringBossLevel() const { return is(Type_SpringBoss); }
    bool IsChastLevel() const { return is(Type_Chast); }
    bool IsBossLevel() const { return is(Type_Boss) || is(Type_BossQTE); }
    bool IsDefendLevelAll() const { return is(Type_Defend) || is(Type_StoneDefend) || is(Type_WaveDefend); }
    bool hasBus() const { return IsProtectedLevel() || IsBossLevel(); }
    static void describe(Description<RunLevel>& d);

protected:
    const LevelAttribute* attribute = nullptr;
    bool touchMode = false, startCountdown = false;
};
