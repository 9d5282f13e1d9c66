#include "game/run/LevelTable.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Table.h"
#include "game/core/Limits.h"
#include "game/core/RunChoice.h"
#include "game/run/LevelManager.h"

// Beyond these a level can't be played. The packaged ones run at 60 to 200 and prepare a few dozen extras.
static constexpr float FASTEST = 2000, FARTHEST = 10'000, NEAREST_START = 100;
static constexpr int MOST_EXTRAS = 500, MOST_WAVES = 100, MOST_LIFE = 10'000'000;
static constexpr Limit<GameLevelData> LEVEL_LIMITS[] = {
    {"type", &GameLevelData::type, int(Type_Coin), int(Type_Chast)},
    {"target", &GameLevelData::target, 0, 1'000'000},
    {"moveSpeed", &GameLevelData::moveSpeed, 10, FASTEST},
    {"cameraFar", &GameLevelData::cameraFar, 50, 100'000},
    {"attackDistance", &GameLevelData::attackDistance, -int(FARTHEST), int(FARTHEST)},
    {"loop", &GameLevelData::loop, 0, 1000},
};
static constexpr Limit<EnemyAttributeData> ENEMY_LIMITS[] = {
    {"id", &EnemyAttributeData::id, 0, LevelEnemyAttribute::Type_Enemy_SpringBoss - 1},
    {"attack", &EnemyAttributeData::attack, 0, 1'000'000},
    {"activeDis", &EnemyAttributeData::activeDis, -FARTHEST, FARTHEST},
    {"moveDis", &EnemyAttributeData::moveDis, -FARTHEST, FARTHEST},
    {"attackDis", &EnemyAttributeData::attackDis, -FARTHEST, FARTHEST},
    {"actionSpeed", &EnemyAttributeData::actionSpeed, -FASTEST, FASTEST},
    {"runSpeed", &EnemyAttributeData::runSpeed, -FASTEST, FASTEST},
};

static const std::vector<GameLevelData> ONE_LEVEL = {{1, int(Type_Distance), 250}};
static const std::vector<EnemyAttributeData> NO_ENEMIES;

static bool isEdition() { return RunChoice::current().kind == RunChoice::EditionLevel; }

// "CrowEnemy,12;feathers,3": how many more of each the loading prepares.
static bool isLoadable(std::string_view extras) {
    for (const std::string_view entry : Parts(extras, ';'))
        if (const std::size_t comma = entry.find(','); comma != entry.npos && longOf(entry.substr(comma + 1)) > MOST_EXTRAS)
            return false;
    return true;
}
// A scene without any roads for levels, such as the test road, can't tell.
static bool hasRoad(int sceneId) {
    const int roads = LevelManager::self ? int(LevelManager::self->level.size()) : 0;
    return sceneId >= 1 && (roads == 0 || sceneId <= roads);
}

static const char* broken(const GameLevelData& row) {
    if (const char* field = firstOutside(LEVEL_LIMITS, row))
        return field;
    if (!hasRoad(row.sceneId))
        return "sceneId";
    if (row.type == int(Type_WaveDefend) && row.target > MOST_WAVES)
        return "target";
    if (row.attackDistance == 0 && row.type >= int(Type_KillEnemy) && row.type <= int(Type_KillFly))
        return "attackDistance";  // No enemy could be struck.
    return isLoadable(row.addObject) ? nullptr : "addObject";
}

// An enemy that sets off only when the hero is nearer than he ever comes would keep a wave from ending.
static const char* keepsAway(const EnemyAttributeData& row) {
    const bool forestBoss = row.id + 1 == LevelEnemyAttribute::Type_Enemy_Stone && row.activeDis == 0 && row.moveDis == 0;  // his road starts him
    if (forestBoss)
        return nullptr;
    return std::abs(row.activeDis) < NEAREST_START ? "activeDis" : std::abs(row.moveDis) < NEAREST_START ? "moveDis" : nullptr;
}
static const char* broken(const EnemyAttributeData& row) {
    const bool whole = Tables::current().checksDownloads;  // The small tables of tests leave out what they don't need.
    for (const std::string_view life : Parts(row.hp, ','))
        if (longOf(life) < (whole ? 1 : 0) || longOf(life) > MOST_LIFE)
            return "hp";
    const char* outside = firstOutside(ENEMY_LIMITS, row);
    return outside || !whole ? outside : keepsAway(row);
}

static LevelAttribute levelFrom(const GameLevelData& row) {
    LevelAttribute level;
    level.levelType = LevelType(row.type);
    level.targetCount = row.target;
    level.sceneId = row.sceneId;
    level.moveSpeed = row.moveSpeed;
    level.cameraFar = row.cameraFar;
    const Parts sky(row.skyScale, ',');
    auto part = sky.begin();
    level.skyScale = floatOf(*part);
    if (++part != sky.end())
        level.skyHeight = floatOf(*part);
    level.attackDistance = row.attackDistance;
    level.storyId = row.storyId;
    level.loop = row.loop;
    level.other = row.other;
    level.lostType = Parts(row.lostType, ',').ints();
    level.lostRandom = row.lostRandom;
    level.putWeapon = row.putWeapon;
    level.skillRandom = row.skillRandom;
    if (!row.skillRange.empty())
        level.skillRange = Parts(row.skillRange, ',').ints();
    level.giftPackage = Parts(row.giftPackage, ',').ints();
    level.addObject = row.addObject;
    return level;
}

void LevelTable::ReadGameLevel() {
    levels.clear();
    waveDefendTutorialId = -1;
    const Table<GameLevelData> table{isEdition() ? "Yarrowgamelevel" : "gamelevel", ONE_LEVEL, &GameLevelData::id, broken};
    for (const GameLevelData& row : table.rows()) {
        if (waveDefendTutorialId == -1 && row.type == int(Type_WaveDefend) && row.id > 0 && !isEdition())
            waveDefendTutorialId = row.id - 1;
        if (!levels.emplace(row.id, levelFrom(row)).second)
            logError("two levels {}: the first counts", row.id);
    }
}

void LevelTable::ReadEnemyAttribute() {
    const Table<EnemyAttributeData> table{isEdition() ? "YarrowEnemyAttribute" : "EnemyAttribute", NO_ENEMIES, nullptr, broken};
    for (const EnemyAttributeData& row : table.rows()) {
        const auto level = levels.find(row.levelId);
        if (level == levels.end()) {
            logError("enemies of level {}, which isn't there", row.levelId);
            continue;
        }
        LevelEnemyAttribute& enemy = level->second.enemys.emplace_back();
        enemy.enemyType = LevelEnemyAttribute::EnemyType(row.id + 1);
        enemy.actionSpeed = row.actionSpeed;
        enemy.runSpeed = row.runSpeed;
        enemy.attack = row.attack;
        enemy.waveHp = Parts(row.hp, ',').ints();
        enemy.waveLevel = Parts(row.level, ',').ints();
        enemy.hitpoint = enemy.waveHp.front();
        enemy.level = enemy.waveLevel.front();
        enemy.activeDistance = row.activeDis;
        enemy.moveDistance = row.moveDis;
        enemy.attackDistance = row.attackDis;
    }
}

const LevelAttribute* LevelTable::of(int id) const {
    const auto level = levels.find(id);
    return level == levels.end() ? nullptr : &level->second;
}
