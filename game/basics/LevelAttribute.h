#pragma once
#include "engine/scene/Ref.h"
#include <string>
#include <vector>

template <class T> class Description;

// What a level asks for. Tables store the numbers.
enum class LevelType {
    Type_None,
    Type_Coin,
    Type_Distance,
    Type_KillEnemy,
    Type_KillCrow,
    Type_KillBomb,
    Type_KillPlane,
    Type_KillStone,
    Type_KillFly,
    Type_Boss,
    Type_Collection,
    Type_Defend,
    Type_RunAfter,
    Type_Protected,
    Type_StoneDefend,
    Type_WaveDefend,
    Type_BossQTE,
    Type_Reward,
    Type_SpringBoss,
    Type_Chast
};
using enum LevelType;

// A row of the table "gamelevel". Its id is the number on the map; the run counts from 0.
struct GameLevelData {
    int id = 0, type = 0, target = 0;
    int sceneId = 1;  // which of the run scene's road sequencers, from 1
    float moveSpeed = 150;
    int cameraFar = 1200;
    std::string skyScale = "1";  // "scale,height"
    int attackDistance = 250;
    int storyId = -1, loop = 0;
    std::string other;  // by type, see LevelAttribute
    std::string lostType = "-1";
    int lostRandom = 0, putWeapon = 0, skillRandom = 0;
    std::string skillRange, giftPackage = "0", addObject;
    static void describe(Description<GameLevelData>& d);
};

// A row of the table "EnemyAttribute": one kind of enemy on one level.
struct EnemyAttributeData {
    int levelId = 0;    // the id of the level's row
    int id = 0;         // kind − 1
    std::string level;  // "1,2,3": of each wave
    int attack = 0;
    std::string hp;
    float activeDis = 0, moveDis = 0, attackDis = 0, actionSpeed = 0, runSpeed = 0;
    static void describe(Description<EnemyAttributeData>& d);
};

struct LevelEnemyAttribute {
    enum EnemyType {
        Type_Enemy_None,
        Type_Enemy_Crow,
        Type_Enemy_Bomb,
        Type_Enemy_Plane,
        Type_Enemy_Stone,
        Type_Enemy_Fly,
        Type_Enemy_Change,
        Type_Enemy_Boss,
        Type_Enemy_Reverse,
        Type_Enemy_SpringBoss
    };
    EnemyType enemyType = Type_Enemy_None;
    float actionSpeed = 0, runSpeed = 0;
    int hitpoint = 0, attack = 0, level = 0;
    float activeDistance = 0, moveDistance = 0, attackDistance = 0;
    std::vector<int> waveHp, waveLevel;
    const char* GetEnemyName() const;  // "CrowEnemy" …; empty for kinds that stand in no pool
};

// A level as the run uses it.
struct LevelAttribute {
    LevelType levelType = Type_None;
    std::vector<LevelEnemyAttribute> enemys;
    int targetCount = 0;  // of the goal; on timed levels seconds
    int sceneId = 1;
    float moveSpeed = 150;
    int cameraFar = 1200;
    float skyScale = 1, skyHeight = 0;
    int attackDistance = 250;
    int storyId = -1;
    int loop = 0;  // how often the road is laid before the exit; 0: without end
    // By type: 7, with a forest boss, "expected attack" · 10 "from,to" · 11 "enemies,interval" · 12 "3,6,9" · 14 "enemies,schedule"
    // · 15 "enemies,interval,all/…"
    std::string other;
    std::vector<int> lostType;     // 17 to 21 stones, 22 the edition's item; first below 0: none
    int lostRandom = 0;            // percent
    int putWeapon = 0;             // bits: 1 weapon, 2 pet
    int skillRandom = 0;           // percent
    std::vector<int> skillRange;   // pieces, end excluded; may be empty
    std::vector<int> giftPackage;  // on, piece
    std::string addObject;         // "name,count;name,count"

    const LevelEnemyAttribute* GetEnemyAttribute(std::string_view enemyName) const;  // null if the level has none of that kind
    const LevelEnemyAttribute* GetEnemyAttribute(LevelEnemyAttribute::EnemyType type) const;
};
