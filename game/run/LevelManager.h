#pragma once
#include "engine/scene/Component.h"
#include "game/run/LevelTable.h"

class MapRandom;

// The current level of a run: its record, its goal and its countdown, and what the road may carry in this run.
// Reached as RoadManager::self->levelManager. The endless run has no record: all tests answer no.
//
// A run: Reset → the hero steps it while he runs → LevelCompleted, and the way to the exit door remains; or
// time runs out, and he dies.
class LevelManager : public Component {
public:
    static Ref<LevelManager> self;

    // Set in the run scene
    Ref<Node> roads;               // below it the sequences of all roads, in the order of sceneId; the last is "endless"
    std::vector<Ref<Node>> level;  // entry sceneId − 1 carries that scene's MapRandom
    Ref<Node> endlessLevel;

    int levelId = -1;  // from 0; −1 the endless run, −15 the holiday boss
    bool isCreateLostItems = false, isCreateSkillItems = false, isCreateRewardItems = false;
    bool isPetTutorial = false, isSkillTutorial = false;  // set for each level; the pickup that teaches it clears it
    std::vector<float> waveStopDistance;                  // between wave stops; 0 until the road has laid them
    bool isCompleted = false;                             // the goal is reached; the way to the door remains

    // The tables. The preloader reads them once in each run scene.
    bool loaded() const { return levels.loaded(); }
    void ReadGameLevel() { levels.ReadGameLevel(); }
    void ReadEnemyAttribute() { levels.ReadEnemyAttribute(); }
    const LevelAttribute* levelOf(int id) const { return levels.of(id); }     // by the table's id, levelId + 1; null if there is none
    int waveDefendTutorialId() const { return levels.waveDefendTutorialId; }  // the first wave-defend level, from 0

    void Reset();          // sets up the level of the game's parameters
    void Logic(float dt);  // the hero calls it in each fixed step in which he runs
    void StartCountdown();
    void Revive();
    void LevelCompleted();
    void LevelFailed();
    void LevelAccount();   // writes the value by which the stars are counted
    void keepWin() const;  // what is won and found so far, should the game end before the result
    void ShowReverseEnemy(float distance);

    const LevelAttribute* GetLevelAttribute() const { return attribute; }  // null in the endless run
    Ref<MapRandom> GetMapRandom() const { return mapRandom; }
    int GetLevelLoop() const { return attribute ? attribute->loop : 0; }
    int GetCollectItemRange(int end) const { return collectItemRange[end != 0]; }  // 0: first piece, 1: behind the last
    bool CheckStoryExist() const { return hasStory; }
    bool IsEnemyRoadTouchMode() const { return touchMode; }
    bool IsCompleted() const { return isCompleted; }
    int GetTmpCurLevelStars() const;  // what the stars are counted by, as it stands now; −1: nothing

    static bool CheckStoryUsed(int id);  // saved: the story was shown on this device
    static void SaveStoryId(int id);

    bool is(LevelType type) const { return attribute && attribute->levelType == type; }
    bool IsKillLevel() const { return attribute && attribute->levelType >= Type_KillEnemy && attribute->levelType <= Type_KillFly; }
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

    void created() override;
    static void describe(Description<LevelManager>& d);

private:
    void setUp(const LevelAttribute& level);
    void setUpEndless();
    void placeHero();
    int GetCurValue() const;  // of the goal; −1: time alone counts
    void UpdateTargetCount();
    void countTime(float dt);
    void showTime();

    LevelTable levels;
    const LevelAttribute* attribute = nullptr;
    Ref<MapRandom> mapRandom;
    bool touchMode = false, hasStory = false;
    int targetCount = 0, preValue = 0;  // of the goal; what was shown last
    int collectItemRange[2] = {};
    float curTime = -1, totalTime = 0;  // seconds left, of all; 0: no countdown
    bool startCountdown = false;
    int preTime = 0;  // whole seconds shown last
};
