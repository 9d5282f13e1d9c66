#pragma once
#include "game/core/GameEventDispatcher.h"
#include <string>

// What a battle's scene and its display tell each other.

enum class EArenaData { BEG, ARENA_阵营_敌方, ARENA_阵营_我方, ARENA_类型_初始血量, ARENA_类型_战斗力, ARENA_类型_暴击概率, END };

enum class EAttackType {
    BEG,
    技能_角色1技能1 = 10,
    技能_角色1技能2,
    技能_角色2技能1,
    技能_角色2技能2,
    技能_宠物1技能,
    技能_宠物2技能,
    攻击_普通 = 21,
    攻击_暴击,
    Boss_攻击_普通 = 50,
    Boss_攻击_暴击,
    Boss_技能,
    END
};

// The player has started an attack.
struct ArenaAttackEvent : GameEvent {
    static constexpr const char* TAG = "ArenaAttackEvent";
    EAttackType eType;
    explicit ArenaAttackEvent(EAttackType type) : GameEvent(TAG), eType(type) {}
};

// Somebody of a camp has lost `nBlood`, or, with ARENA_类型_初始血量, starts with that much.
struct ArenaBloodEvent : GameEvent {
    static constexpr const char* TAG = "ArenaBloodEvent";
    static constexpr int ENEMY = 0;  // the heroes' sides are 1 and 2
    EArenaData eCamp;
    int nBlood;
    bool bIsByCrit;
    int chooseSide;
    ArenaBloodEvent(EArenaData camp, int blood, bool crit, int side)
        : GameEvent(TAG), eCamp(camp), nBlood(blood), bIsByCrit(crit), chooseSide(side) {}
};

struct PVEUIEvent : GameEvent {
    static constexpr const char* TAG = "UIAndGameEvent";
    static constexpr const char *START = "gamestart", *OVER = "gameover";  // from the display; from the battle
    std::string message;
    explicit PVEUIEvent(std::string msg) : GameEvent(TAG), message(std::move(msg)) {}
};

// A skill is to be shown. Its damage follows in an ArenaAttackEvent.
struct BTSkillEvent : GameEvent {
    static constexpr const char* TAG = "BTUseSkill";
    int id;          // the hero's or the pet's item
    int skillIndex;  // 1 for a hero's second skill, else 0
    float effectTime;
    BTSkillEvent(int id, int skillIndex, float effectTime) : GameEvent(TAG), id(id), skillIndex(skillIndex), effectTime(effectTime) {}
};
