#pragma once
#include "game/events/rules/ECtrlEnemyType.h"
#include <string>
#include <vector>
template <class T> class Description;

struct QuenthRwdVO {
    int ID = 0, Num = 0;
    std::string Desc, SpName;  // "金币 x500" and its sprite; empty for an item that isn't there
};

// The holiday boss at one level, from the table "QuenthConfig".
struct QuenthVO {
    int index = 0;  // from 1
    int BossHP = 0;
    int LastBeatHP = 0;                        // with so few left the last great blow may come
    int PhysicalNeed = 0;                      // energy for a fight
    int qteFailAttack = 0, BossComAttack = 0;  // not used
    int ExpNeed = 0;                           // experience that completes the level
    int ExpRatBoss = 0, ExpRatFreak = 0;       // of a lost fight: for each hit point taken, for each minion
    std::string strAngryHP;                    // "800_400": hit points at which it turns angry
    std::string ExpRewards;                    // "item_count,item_count;…": groups, of which one is drawn

    std::vector<int> vecAngryHP;  // the same, read
    std::vector<std::vector<QuenthRwdVO>> vecRewardLsts;
    static const char* ParseVO(QuenthVO& row);
    static void describe(Description<QuenthVO>& d);
};

struct BossEnemyInfo {
    ECtrlEnemyType type = ECtrlEnemyType::Type_Enemy_Crow;
    int hp = 0, level = 0, attack = 0;
    float attackDis = 0, runSpeed = 0;
};
// The minions it calls while it has at least so many hit points, from the table "QuenthSmartBossCfg".
struct BossStepConfig {
    int nIndex = 0;  // of the boss's level
    int bossLastHp = 0;
    float interval = 0;                         // seconds between two of them
    int maxEnemyCount = 0;                      // in one wave
    std::string strEnemyAttribute;              // "kind_hp_level_attack_distance_speed", with "," between them
    std::vector<BossEnemyInfo> enemyAttribute;  // the same, read; never empty
    static const char* ParseVO(BossStepConfig& row);
    static void describe(Description<BossStepConfig>& d);
};
