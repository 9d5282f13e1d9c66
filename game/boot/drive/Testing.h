#pragma once
#include "engine/scene/Component.h"
class Driver;

// Commands with which a developer sets up a running game. Only the driver makes this component, so a player can't come
// upon them: `testing unlockLevelTo 10`, `testing AddItem 2 500`.
class Testing : public Component {
public:
    int itemId = 0, nums = 0;  // the arguments
    std::string reward = R"({"data":["1_1101_1" , "1_1103_1" , "1_1104_1" , "3_1_14"],"status":1})";
    Ref<Node> particleEffect;

    void TestNianShou();  // saves 50 hit points for the holiday boss; his fight doesn't read them
    void unlockLevelTo();
    void SaveLevelTutorial();  // marks all lessons as learnt
    void ClearLevelRewardCollected();
    void AddItem();
    void UpgradeItem();
    void CloseMusic();
    void GiveUserReward();
    void CollectWeapon();
    void SetGameDataValue();
    void SkipBossMovie();
    void PVECancelTeach();
    void PVEGameOver();  // ends the battle as lost
    void PVEGameWin();
    void unlockFightCount();  // sets the day's count of won battles
    void OnReduceBlood();     // plays the particles below `particleEffect` again
    static void describe(Description<Testing>& d);
};

void addTestingCommands(Driver& driver);
