#include "game/run/LevelAttribute.h"
#include "game/run/Constants.h"
#include "engine/scene/Description.h"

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
    using T = GameLevelData;
    d.field("id", &T::id).field("type", &T::type).field("target", &T::target).field("sceneId", &T::sceneId)
        .field("moveSpeed", &T::moveSpeed).field("cameraFar", &T::cameraFar).field("skyScale", &T::skyScale)
        .field("attackDistance", &T::attackDistance).field("storyId", &T::storyId).field("loop", &T::loop).field("other", &T::other)
        .field("lostType", &T::lostType).field("lostRandom", &T::lostRandom).field("putWeapon", &T::putWeapon)
        .field("skillRandom", &T::skillRandom).field("skillRange", &T::skillRange).field("giftPackage", &T::giftPackage)
        .field("addObject", &T::addObject);
}
void EnemyAttributeData::describe(Description<EnemyAttributeData>& d) {
    using T = EnemyAttributeData;
    d.field("levelId", &T::levelId).field("id", &T::id).field("level", &T::level).field("attack", &T::attack).field("hp", &T::hp)
        .field("activeDis", &T::activeDis).field("moveDis", &T::moveDis).field("attackDis", &T::attackDis)
        .field("actionSpeed", &T::actionSpeed).field("runSpeed", &T::runSpeed);
}
