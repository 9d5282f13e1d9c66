#pragma once
#include "game/run/LevelAttribute.h"
#include "engine/scene/Component.h"

class MapRandom;

// The level that is run: its record, its goal and its countdown, and what the road may carry in this run.
// Reached as RoadManager::self->levelManager. The endless run has no record: all tests answer no.
class LevelManager : public Component {
public:
    static Ref<LevelManager> self;

    // Set in the run scene
    std::vector<Ref<Node>> level;                      // entry sceneId − 1 carries that scene's MapRandom
    Ref<Node> endlessLevel;

    int levelId = -1;                                  // from 0; −1 the endless run, −15 the holiday boss
    int waveDefendTutorialId = -1;                     // the first wave-defend level
    bool isCreateLostItems = false, isCreateSkillItems = false, isCreateRewardItems = false;
    bool isPetTutorial = false, isSkillTutorial = false;       // set with each level; whoever has taught it clears it
    std::vector<float> waveStopDistance;               // between wave stops; 0 until the road has laid them
    bool isCompleted = false;                          // the goal is reached; the way to the door remains

    // The tables. The preloader reads them once in each run scene.
    bool loaded() const;
    void ReadGameLevel();
    void ReadEnemyAttribute();
    const LevelAttribute* levelOf(int id) const;       // by the table's id, levelId + 1; none when the table lacks it

    void Reset();                                      // sets up the level of the game's parameters
    void Logic(float dt);                              // the hero calls it in each fixed step in which he runs
    void StartCountdown();
    void Revive();
    void LevelCompleted();
    void LevelFailed();
    void ShowReverseEnemy(float distance);

    const LevelAttribute* GetLevelAttribute() const { return attribute; }      // none in the endless run
    Ref<MapRandom> GetMapRandom() const { return mapRandom; }
    int GetLevelLoop() const { return attribute ? attribute->loop : 0; }
    int GetCollectItemRange(int end) const;            // 0: first piece, 1: behind the last
    bool CheckStoryExist() const { return hasStory; }
    bool IsEnemyRoadTouchMode() const { return touchMode; }
    bool IsCompleted() const { return isCompleted; }
    int GetTmpCurLevelStars() const;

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

    void created() override { self = this; }
    static void describe(Description<LevelManager>& d);
private:
    const LevelAttribute* attribute = nullptr;
    Ref<MapRandom> mapRandom;
    bool touchMode = false, hasStory = false;
};
