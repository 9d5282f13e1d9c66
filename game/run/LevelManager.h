#pragma once
#include "game/basics/RunLevel.h"
#include "game/run/LevelTable.h"

class MapRandom;

// The current level of a run: its record, its goal and its countdown, and what the road may carry in this run.
// Libraries below this one know it as RunLevel::self.
//
// A run: Reset → RunDirector steps it while the hero runs → LevelCompleted, and the way to the exit door remains; or
// time runs out, and he dies.
class LevelManager : public RunLevel {
public:
    static Ref<LevelManager> self;

    // Set in the run scene
    Ref<Node> roads;               // below it the sequences of all roads, in the order of sceneId; the last is "endless"
    std::vector<Ref<Node>> level;  // entry sceneId − 1 carries that scene's MapRandom
    Ref<Node> endlessLevel;

    bool isCreateLostItems = false, isCreateSkillItems = false, isCreateRewardItems = false;

    // The tables. The preloader reads them once in each run scene.
    bool loaded() const { return levels.loaded(); }
    void ReadGameLevel() { levels.ReadGameLevel(); }
    void ReadEnemyAttribute() { levels.ReadEnemyAttribute(); }
    const LevelAttribute* levelOf(int id) const { return levels.of(id); }     // by the table's id, levelId + 1; null if there is none
    int waveDefendTutorialId() const { return levels.waveDefendTutorialId; }  // the first wave-defend level, from 0

    void Reset();          // sets up the level of the game's parameters
    void Logic(float dt);  // RunDirector calls it in each fixed step in which he runs
    void Revive() override;
    void LevelCompleted();
    void LevelFailed();
    void LevelAccount();   // writes the value by which the stars are counted
    void keepWin() const;  // what is won and found so far, should the game end before the result
    void ShowReverseEnemy(float distance);

    Ref<MapRandom> GetMapRandom() const { return mapRandom; }
    int GetLevelLoop() const { return attribute ? attribute->loop : 0; }
    int GetCollectItemRange(int end) const { return collectItemRange[end != 0]; }  // 0: first piece, 1: behind the last
    bool CheckStoryExist() const { return hasStory; }
    int GetTmpCurLevelStars() const;  // what the stars are counted by, as it stands now; −1: nothing

    static bool CheckStoryUsed(int id);  // saved: the story was shown on this device
    static void SaveStoryId(int id);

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
    Ref<MapRandom> mapRandom;
    bool hasStory = false;
    int targetCount = 0, preValue = 0;  // of the goal; what was shown last
    int collectItemRange[2] = {};
    float curTime = -1, totalTime = 0;  // seconds left, of all; 0: no countdown
    int preTime = 0;                    // whole seconds shown last
};
