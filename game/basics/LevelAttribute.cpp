#include "game/basics/LevelAttribute.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"

const char* LevelEnemyAttribute::GetEnemyName() const {
    switch (enemyType) {
    case Type_Enemy_Crow: return Constants::CROW;
    case Type_Enemy_Bomb: return Constants::BOMB_CARRIER;
    case Type_Enemy_Plane: return Constants::PLANE;
    case Type_Enemy_Stone: return Constants::STONE_MAN;
    case Type_Enemy_Fly: return Constants::FLYER;
    default: return "";
    }
}

const LevelEnemyAttribute* LevelAttribute::GetEnemyAttribute(std::string_view enemyName) const {
    for (const LevelEnemyAttribute& enemy : enemys)
        if (!enemyName.empty() && enemy.GetEnemyName() == enemyName)
            return &enemy;
    return nullptr;
}
const LevelEnemyAttribute* LevelAttribute::GetEnemyAttribute(LevelEnemyAttribute::EnemyType type) const {
    for (const LevelEnemyAttribute& enemy : enemys)
        if (enemy.enemyType == type)
            return &enemy;
    return nullptr;
}

void GameLevelData::describe(Description<GameLevelData>& d) {
    FIELDS(d, id, type, target, sceneId, moveSpeed, cameraFar, skyScale, attackDistance, storyId, loop, other, lostType, lostRandom, putWeapon,
           skillRandom, skillRange, giftPackage, addObject);
}
void EnemyAttributeData::describe(Description<EnemyAttributeData>& d) {
    FIELDS(d, levelId, id, level, attack, hp, activeDis, moveDis, attackDis, actionSpeed, runSpeed);
}
